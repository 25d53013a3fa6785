/// <summary>What she jumps over or slides under.</summary>
public enum ObstacleType { None = -1, SmallSquareObstacle = 0, MediumRectangleObstacle = 1, PoolObstacle = 2, SmallRectangleObstacle = 3, LargeRectangleObstacle = 4 }

/// <summary>One obstacle or a group.</summary>
public abstract class RunnerObstacle : RunnerItem
{
    /// <summary>The next one of the group, or none when all were named.</summary>
    public abstract RunnerSingleObstacle? GetObstacle();
}

/// <summary>Obstacles that always come together, placed about the middle of the group.</summary>
public sealed class RunnerMultipleObstacle : RunnerObstacle
{
    public List<RunnerSingleObstacle> runnerSingleObstacles = [];
    public bool overwriteTotalLength;
    public int overwrittenTotalLength;

    private int currentSelectedObstacleIndex;

    public override void Initialize() => currentSelectedObstacleIndex = 0;
    public override int GetTotalLength() => overwriteTotalLength ? overwrittenTotalLength : SumLengths(runnerSingleObstacles);
    public override RunnerSingleObstacle? GetObstacle() => Next(runnerSingleObstacles, ref currentSelectedObstacleIndex);
}
