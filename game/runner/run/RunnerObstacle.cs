/// <summary>What she jumps over or slides under.</summary>
public enum ObstacleType { None = -1, SmallSquareObstacle = 0, MediumRectangleObstacle = 1, PoolObstacle = 2, SmallRectangleObstacle = 3, LargeRectangleObstacle = 4 }

/// <summary>One obstacle or a group, as a template of the way.</summary>
public abstract class RunnerObstacle : Component, IGenericItemSettings
{
    public abstract float? DisableAfterXDistance { get; set; }

    public abstract void Initialize();
    public abstract int GetTotalLength();
    public abstract Vector3 GetMiddlePoint();
    /// <summary>The next one of the group, or none when all were named.</summary>
    public abstract RunnerSingleObstacle? GetObstacle();
    public bool IsObjectActiveSelf() => Object.Active;
}

/// <summary>Obstacles that always come together, placed about the middle of the group.</summary>
public sealed class RunnerMultipleObstacle : RunnerObstacle
{
    public List<RunnerSingleObstacle> runnerSingleObstacles = [];
    public bool overwriteTotalLength;
    public int overwrittenTotalLength;

    private int currentSelectedObstacleIndex, totalLength;

    public override float? DisableAfterXDistance { get; set; }

    public override void Initialize()
    {
        currentSelectedObstacleIndex = 0;
        totalLength = overwriteTotalLength ? overwrittenTotalLength : 0;
        if (overwriteTotalLength) return;
        foreach (RunnerSingleObstacle one in runnerSingleObstacles) totalLength += one.ObstacleLength;
    }

    public override int GetTotalLength() => totalLength;
    public override Vector3 GetMiddlePoint() => new(totalLength * 0.5f, 0, 0);
    public override RunnerSingleObstacle? GetObstacle() => currentSelectedObstacleIndex < runnerSingleObstacles.Count ? runnerSingleObstacles[currentSelectedObstacleIndex++] : null;
}
