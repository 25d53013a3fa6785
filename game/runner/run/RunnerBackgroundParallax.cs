/// <summary>Drifts along by itself while the run goes on.</summary>
public sealed class RunnerBackgroundParallax : Component
{
    /// <summary>In world units a second.</summary>
    public float speed = 1.2f;
    /// <summary>It drifts to the right.</summary>
    public bool reverseDirection;

    private Vector3 initialLocalPosition;

    public bool IsParallaxEnabled { get; set; }

    public override void OnCreated() => initialLocalPosition = Transform.LocalPosition;

    public override void OnDisabled() => IsParallaxEnabled = false;

    public override void OnFrame()
    {
        if (IsParallaxEnabled) Transform.LocalPosition += (reverseDirection ? Vector3.UnitX : -Vector3.UnitX) * (speed * Clock.FrameTime);
    }

    public void ResetPosition() => Transform.LocalPosition = initialLocalPosition;
}
