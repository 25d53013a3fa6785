/// <summary>Furniture that does not open yet. A tap shows that something is to come.</summary>
public abstract class ClosedItem : UnlockableItem
{
    public SkeletonRenderer figure = null!;
    public SpineAni locked = null!;

    protected SpineAnimationsController Animations { get; private set; } = null!;

    public override void OnStarted()
    {
        Animations = new SpineAnimationsController(figure.Skeleton);
        Animations.Loop(locked);
    }

    public override void OnFrame() => CheckForTouchEnd();

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        if (!force) Rattle();
    }

    protected abstract void Rattle();
}
