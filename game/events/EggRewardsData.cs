/// <summary>The princesses that are won with stickers.</summary>
public sealed class EggRewardsData : Asset
{
    public required IReadOnlyList<LockedEggRewardPrincess> LockedAnimals { get; init; }

    public IReadOnlyDictionary<PrincessType, LockedEggRewardPrincess> LockedPrincesses => field ??= LockedAnimals.ToDictionary(static one => one.Type);
}

/// <summary>A princess that hatches once enough of her stickers are collected.</summary>
public sealed record LockedEggRewardPrincess
{
    public required PrincessType Type { get; init; }
    public required int RequiredStickerCount { get; init; }
}
