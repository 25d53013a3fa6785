/// <summary>Where eggs are laid in a room.</summary>
public sealed class EggSpawnPositionsData : Asset
{
    /// <summary>In the order in which they are tried.</summary>
    public required IReadOnlyList<float> PositionsX { get; init; }
    // Eggs lie in front of what else stands in the room.
    public required float MinZ { get; init; }
    public required float MaxZ { get; init; }
}
