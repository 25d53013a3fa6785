/// <summary>Shrinks under the finger, and tells in every frame that it is held.</summary>
public class HoldButton : Component, IPointerDown, IPointerUp
{
    /// <summary>Of its own size, while it is held.</summary>
    public float newScale = 0.7f;
    public float duration = 0.35f;
    /// <summary>What shrinks; its own object unless set.</summary>
    public SceneObject? customScalingObject;

    private Vector3 defaultScale;

    public bool IsPointerDown { get; set; }
    public Action? WhilePointerDown { get; set; }
    /// <summary>A finger came down on it.</summary>
    [Data] public Signal Pressed { get; private set; } = new();

    private Transform Scaled => (customScalingObject.OrNone ?? Object).Transform;

    public override void OnCreated() => defaultScale = Transform.LocalScale;

    public override void OnFrame()
    {
        if (IsPointerDown) WhilePointerDown?.Invoke();
    }

    public override void OnDisabled()
    {
        if (!IsPointerDown) return; // or nobody would tell it that the finger is gone
        Tween.CancelAll(Scaled.Object);
        (Scaled.LocalScale, IsPointerDown) = (defaultScale, false);
    }

    public virtual void OnPointerDown(Pointer pointer)
    {
        Hold(true, newScale);
        Pressed.Raise();
    }

    public virtual void OnPointerUp(Pointer pointer) => Hold(false, 1);

    private void Hold(bool isDown, float share)
    {
        if (defaultScale == Vector3.Zero) defaultScale = Transform.LocalScale; // it was made while it grew out of nothing
        Tween.CancelAll(Scaled.Object);
        Tween.Scale(Scaled, defaultScale * share, duration).With(Ease.OutBounce);
        IsPointerDown = isDown;
    }
}
