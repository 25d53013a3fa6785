/// <summary>Something that is laid out along the way, alone or as a group.</summary>
public interface IGenericItemSettings
{
    /// <summary>It can be laid out anew from now on.</summary>
    void Initialize();
    /// <summary>In world units.</summary>
    int GetTotalLength();
    bool IsObjectActiveSelf();
    Vector3 GetMiddlePoint();
    /// <summary>Once it lies to the left of this it is put away.</summary>
    float? DisableAfterXDistance { get; set; }
}
