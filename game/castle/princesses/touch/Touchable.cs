/// <summary>Something a finger can touch. It ends its touch itself, once the finger is gone.</summary>
public abstract class Touchable : Component
{
    /// <summary>The finger that it follows now, or none.</summary>
    protected KamoTouch? activeTouch;
    /// <summary>Where that finger was when it came, in pixels.</summary>
    protected Vector2 firstTouchPos;

    /// <summary>The same finger may also pan the room.</summary>
    public virtual bool CameraMovementAllowed => true;
    /// <summary>The same finger also touches what lies behind.</summary>
    public virtual bool TransferTouch => false;
    /// <summary>A finger finds it even behind others.</summary>
    public virtual bool ComesFirst => false;
    /// <summary>Its area reaches past its picture: who stands behind it is seen there, and meant.</summary>
    public virtual bool GivesWay => false;

    public virtual void OnTouch(KamoTouch touch)
    {
        activeTouch = touch;
        firstTouchPos = touch.ScreenPos;
    }

    /// <param name="force">The game was left or came back; the finger was not lifted.</param>
    public virtual void OnTouchEnd(bool force)
    {
        activeTouch = null;
        firstTouchPos = default;
    }

    /// <summary>In the frame in which its finger goes: whether that was a tap, and not the way of a finger that pans the room.</summary>
    protected bool TakeTap()
    {
        if (activeTouch is not { Active: false } finger) return false;
        OnTouchEnd(force: false);
        return !finger.HasCarried && !IsRoomCovered;
    }

    /// <summary>A finger that is lifted now stayed while another one opened something over the room, and means no tap.</summary>
    protected static bool IsRoomCovered => InputManager.Instance is { IsRoomOpen: false };

    public override void OnPaused(bool isPaused) => EndHeldTouch();
    public override void OnFocused(bool hasFocus) => EndHeldTouch();

    private void EndHeldTouch()
    {
        if (activeTouch is not null) OnTouchEnd(force: true);
    }
}
