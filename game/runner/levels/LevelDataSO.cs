/// <summary>How long the runner's levels are, in world units. After the last one they stay that long.</summary>
public sealed class LevelDataSO : Asset
{
    public required int[] LevelLengths { get; init; }
}
