public enum ItemState { None = 0, Returning = 1, Dragging = 2, Hidden = 3 }

/// <summary>A thing at the edge of the screen that the player drags into the room. Let go, it glides back to its slot.</summary>
public class ItemBehaviour : Touchable
{
    public ItemType itemType;
    /// <summary>Where it rests.</summary>
    public RectTransform slot = null!;

    protected ItemState state;
    /// <summary>Seconds of the way back.</summary>
    protected float timer;

    /// <summary>Puts it away until it is needed.</summary>
    public virtual void Init()
    {
        MoveToSlot();
        Hide();
    }

    public void SetSlot(RectTransform _slot)
    {
        slot = _slot;
        MoveToSlot();
    }

    public virtual void Show()
    {
        Object.Active = true;
        MoveToSlot();
    }

    public virtual void Hide() => Object.Active = false;

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        state = ItemState.Dragging;
    }

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        CancelInteraction(force);
    }

    /// <param name="force">It is back at once.</param>
    public virtual void CancelInteraction(bool force)
    {
        (activeTouch, timer) = (null, 0);
        state = force ? ItemState.None : ItemState.Returning;
        if (force) MoveToSlot();
    }

    /// <summary>One frame of the way back.</summary>
    protected void GlideBack()
    {
        timer += Clock.FrameTime;
        Position = Vector3.Lerp(Position, slot.WorldPosition, MathF.Min(timer, 1));
        if (timer < 1) return;
        (timer, state) = (0, ItemState.None);
    }

    private void MoveToSlot() => Position = slot.WorldPosition;
}
