/// <summary>The princesses that are won with stickers.</summary>
public sealed class EggRewardsData : Asset
{
    public required IReadOnlyList<LockedEggRewardPrincess> LockedAnimals { get; init; }

    public IReadOnlyDictionary<PrincessType, LockedEggRewardPrincess> LockedPrincesses => field ??= LockedAnimals.ToDictionary(static one => one.Type);
}

/// <summary>A princess that hatches once so many of her stickers are collected.</summary>
public sealed record LockedEggRewardPrincess(PrincessType Type, int RequiredStickerCount);
