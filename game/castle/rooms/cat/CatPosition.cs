/// <summary>What the cat does at a place of its house.</summary>
public enum CatHouseAnimationSequences { TopPlatform = 0, InHouse = 1, InFrontOfToy = 2, RightOfHouse = 3 }

/// <summary>A place of the cat's house.</summary>
public sealed record CatPosition
{
    public required Transform Place { get; init; }
    public required CatHouseAnimationSequences AnimationSequence { get; init; }
    public Vector3 CatScaleInHouse { get; init; } = Vector3.One;
    /// <summary>Where it looks there; otherwise on, as it came.</summary>
    public Direction? Looks { get; init; }
}
