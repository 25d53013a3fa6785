/// <summary>What she picks up: points, coins or a power.</summary>
public enum CollectibleType { None = -1, CommonCollectible = 0, RareCollectible = 1, PowerUpCollectible = 2 }

/// <summary>One thing to pick up or a group, as a template of the way.</summary>
public abstract class RunnerCollectible : Component, IGenericItemSettings
{
    public abstract float? DisableAfterXDistance { get; set; }

    public abstract void Initialize();
    public abstract int GetTotalLength();
    public abstract Vector3 GetMiddlePoint();
    /// <summary>The next one of the group, or none when all were named.</summary>
    public abstract RunnerSingleCollectible? GetCollectible();
    public bool IsObjectActiveSelf() => Object.Active;
}

/// <summary>Things that lie in a row, an arch or a wave, placed about the middle of the group.</summary>
public sealed class RunnerMultipleCollectible : RunnerCollectible
{
    public List<RunnerSingleCollectible> runnerSingleCollectibles = [];
    public bool overwriteTotalLength;
    public int overwrittenTotalLength;

    private int currentSelectedObstacleIndex, totalLength;

    public override float? DisableAfterXDistance { get; set; }

    public override void Initialize()
    {
        currentSelectedObstacleIndex = 0;
        totalLength = overwriteTotalLength ? overwrittenTotalLength : 0;
        if (overwriteTotalLength) return;
        foreach (RunnerSingleCollectible one in runnerSingleCollectibles) totalLength += one.CollectibleLength;
    }

    public override int GetTotalLength() => totalLength;
    public override Vector3 GetMiddlePoint() => new(totalLength * 0.5f, 0, 0);
    public override RunnerSingleCollectible? GetCollectible() =>
        currentSelectedObstacleIndex < runnerSingleCollectibles.Count ? runnerSingleCollectibles[currentSelectedObstacleIndex++] : null;
}
