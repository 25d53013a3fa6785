/// <summary>All movements of one figure by name, and what plays them.</summary>
public abstract class AnimationListBase : Component
{
    public SpineAnimationsController Actions { get; protected set; } = null!;

    /// <summary>The figure is there: it can be moved from now on.</summary>
    public abstract SpineAnimationsController Init();
}
