/// <summary>What she picks up: points, coins or a power.</summary>
public enum CollectibleType { None = -1, CommonCollectible = 0, RareCollectible = 1, PowerUpCollectible = 2 }

/// <summary>One thing to pick up or a group.</summary>
public abstract class RunnerCollectible : RunnerItem
{
    /// <summary>The next one of the group, or none when all were named.</summary>
    public abstract RunnerSingleCollectible? GetCollectible();
}

/// <summary>Things that lie in a row, an arch or a wave, placed about the middle of the group.</summary>
public sealed class RunnerMultipleCollectible : RunnerCollectible
{
    public List<RunnerSingleCollectible> runnerSingleCollectibles = [];
    public bool overwriteTotalLength;
    public int overwrittenTotalLength;

    private int currentSelectedObstacleIndex;

    public override void Initialize() => currentSelectedObstacleIndex = 0;
    public override int GetTotalLength() => overwriteTotalLength ? overwrittenTotalLength : SumLengths(runnerSingleCollectibles);
    public override RunnerSingleCollectible? GetCollectible() => Next(runnerSingleCollectibles, ref currentSelectedObstacleIndex);
}
