/// <summary>A bubble that pops up with its one picture, and goes by itself or when it is tapped.</summary>
public sealed class SimpleBubble : Touchable
{
    public Collider2 bubbleCollider = null!;
    /// <summary>Seconds.</summary>
    public float displayTime = 3;
    public float maxScale = 2, smoothTime = 0.2f;

    private float displayTimer, scale, velocity;

    public MindBubbleDisplayState DisplayState { get; private set; }
    [Data] public Signal OnClick { get; private set; } = new();

    public override void OnCreated()
    {
        Transform.LocalScale = Vector3.Zero;
        bubbleCollider.Enabled = false;
    }

    public void ShowBubble(bool clickablePopUp) => Set(MindBubbleDisplayState.Show, clickablePopUp);
    public void HideBubble() => Set(MindBubbleDisplayState.Hide, false);

    /// <summary>
    /// Each call restarts the time, so a bubble shown again stays its full time. Scale and velocity
    /// carry on, so it turns smoothly at whatever size it has.
    /// </summary>
    private void Set(MindBubbleDisplayState state, bool isClickable)
    {
        (DisplayState, displayTimer) = (state, 0);
        bubbleCollider.Enabled = isClickable;
    }

    public override void OnFrame()
    {
        // Comes before the timer, so a tap that ends in the frame where the time runs out still
        // counts.
        if (activeTouch is { Active: false } finger) Release(finger);
        scale = Smooth.Follow(scale, DisplayState == MindBubbleDisplayState.Show ? maxScale : 0, ref velocity, smoothTime);
        Transform.LocalScale = new Vector3(scale);
        // Growing counts towards the time; while hidden, nothing is added.
        if (DisplayState == MindBubbleDisplayState.Show && (displayTimer += Clock.FrameTime) >= displayTime) HideBubble();
    }

    private void Release(KamoTouch finger)
    {
        OnTouchEnd(force: false);
        // A finger lifted after the bubble hid raises nothing, as hiding disabled the collider;
        // nor does one that slid off it.
        if (finger.Touch.Phase != TouchPhase.Ended || !bubbleCollider.Enabled || !bubbleCollider.Contains(new Vector2(finger.Pos.X, finger.Pos.Y))) return;
        // Hides first, so that a listener may show the bubble again without this undoing it.
        HideBubble();
        OnClick.Raise();
    }
}
