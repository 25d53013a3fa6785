/// <summary>An item's skin, and who needs it.</summary>
public sealed class SkinRef(Skin skin)
{
    public Skin Skin => skin;
    public int PrincessRefsCount { get; set; } = 1;
    /// <summary>How often it was put on somebody in the running scene.</summary>
    public int UseRefsCount { get; set; } = 1;
}
