/// <summary>The princesses that are won with stickers.</summary>
public sealed class EggRewardsData : Asset
{
    public required IReadOnlyList<LockedEggRewardPrincess> LockedAnimals { get; init; }

    public IReadOnlyDictionary<PrincessType, LockedEggRewardPrincess> LockedPrincesses => field ??= LockedAnimals.ToDictionary(static one => one.Type);
}

/// <summary>A princess that hatches once so many of her stickers are collected.</summary>
public sealed record LockedEggRewardPrincess(PrincessType Type, int RequiredStickerCount)
{
    /// <summary>Hangs on the chain round her egg.</summary>
    public Sprite? LockIcon { get; init; }
    /// <summary>What is collected for her.</summary>
    public Sprite? CollectableBarIcon { get; init; }
    public Sprite? AnimalEgg => Assets.Load<Sprite>($"princesses/egg/{Type}");
    /// <summary>Crowns the popup that tells how to win her.</summary>
    public Sprite? PopupLabel { get; init; }
}
