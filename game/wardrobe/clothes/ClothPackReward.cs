/// <summary>Clothes that are given together.</summary>
public sealed record ClothPackReward(IReadOnlyList<ClothReward> Rewards);

public readonly record struct ClothReward(ClothType Type, string Name);
