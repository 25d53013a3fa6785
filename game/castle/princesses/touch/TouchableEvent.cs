/// <summary>Tells others of the finger that touches it.</summary>
public sealed class TouchableEvent : Touchable
{
    public event Action? TouchStartEvent, TouchEndEvent, TouchHoldEvent;
    public event Action<SceneObject>? TouchStartEventObjParam, TouchEndEventObjParam;

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        // Listeners run only after the base has handled the touch, those without a parameter
        // first.
        TouchStartEvent?.Invoke();
        TouchStartEventObjParam?.Invoke(Object);
    }

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        TouchEndEvent?.Invoke();
        TouchEndEventObjParam?.Invoke(Object);
    }

    /// <summary>
    /// Raises TouchHoldEvent each frame while the touch is active; a touch found inactive ends here
    /// through OnTouchEnd, which raises both end events.
    /// </summary>
    public override void OnFrame()
    {
        if (activeTouch is null) return;
        if (activeTouch.Active) TouchHoldEvent?.Invoke();
        else OnTouchEnd(force: false);
    }
}
