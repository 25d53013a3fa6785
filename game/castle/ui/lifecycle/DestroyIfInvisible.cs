/// <summary>Takes something away once nobody sees it any more.</summary>
public sealed class DestroyIfInvisible : Component
{
    /// <summary>Its own object unless set.</summary>
    public SceneObject? _objectToDestroy;

    private Renderer? seen;

    public override void OnEnabled()
    {
        seen = GetComponent<Renderer>();
        if (seen.IsAlive) seen.VisibilityChanged += Look;
    }

    public override void OnDisabled()
    {
        if (seen.IsAlive) seen.VisibilityChanged -= Look;
    }

    private void Look(bool isVisible)
    {
        if (!isVisible) (_objectToDestroy.OrNone ?? Object).Destroy();
    }
}
