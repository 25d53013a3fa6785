/// <summary>What lies on the way of a level, and how often. A padding is the weight of nothing at all.</summary>
public sealed class SpawnData : Asset
{
    public IReadOnlyList<ObstacleData> ObstaclesData { get; init; } = [];
    public int ObstacleSpawnWeightingPadding { get; init; }
    public IReadOnlyList<PowerUpData> PowerUpData { get; init; } = [];
    public int PowerUpSpawnWeightingPadding { get; init; }
    public IReadOnlyList<CollectibleData> CollectibleData { get; init; } = [];
    public int CollectibleSpawnWeightingPadding { get; init; }
}

public interface IWeighted
{
    int SpawnWeighting { get; }
}

/// <summary>One obstacle or a group. Some of what can be earned on it may be something rare.</summary>
public sealed record ObstacleData(Template RunnerObstacle, int SpawnWeighting) : IWeighted
{
    public IReadOnlyList<Template> RunnerRareSingleCollectibles { get; init; } = [];
    public float OddsToSpawnRareCollectible { get; init; }
}

/// <summary>One thing to pick up or a group. Any of it may be something rare.</summary>
public sealed record CollectibleData(Template RunnerCollectible, int SpawnWeighting) : IWeighted
{
    public IReadOnlyList<Template> RunnerRareSingleCollectibles { get; init; } = [];
    public float OddsToSpawnRareCollectible { get; init; }
}

public sealed record PowerUpData(Template RunnerSinglePowerUp, int SpawnWeighting) : IWeighted;
