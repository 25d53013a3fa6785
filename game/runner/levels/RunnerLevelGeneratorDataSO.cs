/// <summary>What the runner's way is made of.</summary>
public sealed class RunnerLevelGeneratorDataSO : PlaceData
{
    /// <summary>The end of every level: a chest, and behind it the way out.</summary>
    public required Template RunnerPortalTemplate { get; init; }
    public required Template RunnerChestTemplate { get; init; }
    public required LevelDataSO LevelDataSO { get; init; }
    public required IReadOnlyList<PowerUpDurationData> PowerUpDurationData { get; init; }
    public required IReadOnlyList<StoryLevelSet> StoryLevelSets { get; init; }
    public required EndlessLevelSetData EndlessLevelSetData { get; init; }
}

/// <summary>A scenery of the runner.</summary>
public enum ActType { None = -1, Act1 = 1, Act2 = 2, Act3 = 3, Act4 = 4, Act5 = 5 }

/// <summary>How many seconds a power lasts.</summary>
public sealed record PowerUpDurationData(PowerUpType PowerUpType, float Duration);

/// <summary>Some levels of one act that are equally hard.</summary>
public sealed record StoryLevelSet
{
    public required int LevelAmount { get; init; }
    public required RunnerActChunkDataSO ChunkDataSO { get; init; }
    public required SpawnData SpawnData { get; init; }
}

/// <summary>What comes after the story, for ever.</summary>
public sealed record EndlessLevelSetData
{
    /// <summary>The act of each set.</summary>
    public required IReadOnlyList<RunnerActChunkDataSO> EndlessChunks { get; init; }
    public required IReadOnlyList<EndlessLevelSets> EndlessLevelSets
    {
        get;
        init => field = value.Count <= EndlessChunks.Count ? value : throw new ContentError($"{value.Count} endless sets need as many acts, not {EndlessChunks.Count}");
    }
}

public sealed record EndlessLevelSets(int LevelAmount, SpawnData SpawnData);
