/// <summary>A stretch of the floor where not every height is free to stand on.</summary>
public sealed class RestricedArea
{
    public string name = "";
    public bool isActive = true;
    /// <summary>Where it begins and ends, from left to right.</summary>
    public Vector2 areaBounds;
    /// <summary>The lowest and the highest place where something may stand.</summary>
    public Vector2 yRangeInArea;
    /// <summary>How deep creatures stand there.</summary>
    public float zPos;
    public bool spawnablesAllowed = true;
    public bool isOnlyAppliedToTrash;

    public bool IsActive { get => isActive; set => isActive = value; }
    public Vector2 AreaBounds => areaBounds;
    public Vector2 YRangeInArea => yRangeInArea;
    public float ZPos => zPos;
    public bool SpawnablesAllowed => spawnablesAllowed;
    public bool IsOnlyAppliedToTrash => isOnlyAppliedToTrash;
}
