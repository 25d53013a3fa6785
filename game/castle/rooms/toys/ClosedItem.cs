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

/// <summary>Closed furniture whose locks rattle.</summary>
public abstract class LockedItem : ClosedItem
{
    public SpineAni click = null!;

    protected abstract MainRoomToysSounds ClickSound { get; }

    protected override void Rattle()
    {
        Animations.PlayAnimation(click, loop: false);
        Animations.AddToPlaySequence(locked, loop: true);
        SoundController.Instance.OrNone?.PlayMainRoomToySound(ClickSound, 1, true, Position.X);
    }
}
