/// <summary>One thing to lay out on the way or a group, as a template.</summary>
public abstract class RunnerItem : Component, IGenericItemSettings
{
    public float? DisableAfterXDistance { get; set; }

    public abstract void Initialize();
    public abstract int GetTotalLength();
    public Vector3 GetMiddlePoint() => new(GetTotalLength() * 0.5f, 0, 0);
    public bool IsObjectActiveSelf() => Object.Active;

    /// <summary>The next one of a group, or none when all were named.</summary>
    protected static T? Next<T>(List<T> group, ref int index) where T : RunnerItem => index < group.Count ? group[index++] : null;

    protected static int SumLengths<T>(List<T> group) where T : RunnerItem
    {
        int total = 0;
        foreach (T one in group) total += one.GetTotalLength();
        return total;
    }
}
