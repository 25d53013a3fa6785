/// <summary>A button on a machine in the room. A finger that slides off does not press it.</summary>
public class MachineButton : Touchable
{
    /// <summary>Pixels that a finger may slide.</summary>
    private const float SLIDE = 50;

    private bool isClicked;

    public override bool CameraMovementAllowed => false;

    public override void OnFrame()
    {
        if (activeTouch is not { Touch.Phase: TouchPhase.Ended } touch) return;
        isClicked |= Vector2.Distance(touch.ScreenPos, firstTouchPos) < SLIDE;
        OnTouchEnd(false);
    }

    /// <summary>Tells of each press once.</summary>
    public bool HasClicked()
    {
        bool wasClicked = isClicked;
        isClicked = false;
        return wasClicked;
    }
}
