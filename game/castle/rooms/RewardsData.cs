/// <summary>How many coins the small rewards bring, and what waiting less costs.</summary>
public sealed class RewardsData : Asset
{
    /// <summary>In the daily gift box.</summary>
    public required int GiftBoxCoins { get; init; }
    public required int WatchAdCoins { get; init; }
    public required int EggHatchRewardCoins { get; init; }
    /// <summary>Coins for which an egg hatches sooner.</summary>
    public required int EggTimeSkipCost { get; init; }
    /// <summary>How much sooner.</summary>
    public required int SkipEggMinutes { get; init; }
    /// <summary>Coins for which a mini-game goes on after a fall.</summary>
    public required int RewindCost { get; init; }
    /// <summary>Coins for which the portal opens at once.</summary>
    public required int SkipPortalCost { get; init; }
    /// <summary>Share of the jumper's platforms with a coin in its first levels, and the most there ever is.</summary>
    public required float JumperBonusCoinsSpawnCof { get; init; }
    public required float JumperBonusCoinsSpawnCofCap { get; init; }
    /// <summary>Wait in the room after the first visit to the wardrobe and to the make-up table, where coins pay for everything.</summary>
    public required int FirstDressUpBonusCoins { get; init; }
    public required int FirstMakeUpBonusCoins { get; init; }
    /// <summary>Coins that open a picture to colour.</summary>
    public required int DrawingCost { get; init; }
    /// <summary>In the present for a picture that is finished for the first time.</summary>
    public required int NewPaintingFinishBonusCoins { get; init; }
    /// <summary>Wait in the room after the first visit to the nail salon, where coins pay for everything.</summary>
    public required int FirstNailsBonusCoins { get; init; }
    /// <summary>And after the first visit to the stage of one's own princess.</summary>
    public required int FirstAvatarBonusCoins { get; init; }
}
