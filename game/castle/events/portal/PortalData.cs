/// <summary>How the portal opens, rests and gets harder.</summary>
public sealed class PortalData : Asset
{
    /// <summary>The kinds that open the locks of its box.</summary>
    public required PrincessType UnlockAfterPrincess1 { get; init; }
    public required PrincessType UnlockAfterPrincess2 { get; init; }
    public required PrincessLifeType UnlockAfterPrincessLifeType { get; init; }
    /// <summary>Who hatches from the egg with the stars.</summary>
    public required PrincessType SpawnEgg { get; init; }
    /// <summary>So many times, but one, the portal rests for the first time only; both in seconds.</summary>
    public required int TimesInitialPortalCooldown { get; init; }
    public required int InitialPortalCooldownTime { get; init; }
    public required int PortalCooldownTime { get; init; }
    /// <summary>The level of the climb behind it at first, and once the egg is out.</summary>
    public required int InitialPortalJumperDifficultyLevel { get; init; }
    public required int InitialPortalJumperStarDifficultyLevel { get; init; }
    public required int JumperDifficultyIncreasePerWin { get; init; }
    public required int JumperDifficultyDecreasePerLose { get; init; }
    /// <summary>Pictures to colour that carry a star.</summary>
    public IReadOnlyList<int> SpawnEggInPictureIndexes { get; init; } = [];
    public required int BoxUnlockBonusCoins { get; init; }
}
