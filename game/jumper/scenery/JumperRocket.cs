/// <summary>Cruises to and fro in the background.</summary>
public sealed class JumperRocket : Component
{
    public Vector3 speed = new(0.5f, 0, 0);
    /// <summary>It turns round at its bounds.</summary>
    public bool changeDirection = true;
    public Vector2 xBounds = new(-9, 9);
    /// <summary>It rises and sinks instead of climbing.</summary>
    public bool sinSpeed;

    private Vector3 initPos;
    private bool hasStarted;

    public override void OnStarted() => (initPos, hasStarted) = (Transform.LocalPosition, true);

    public override void OnDisabled()
    {
        if (hasStarted) Transform.LocalPosition = initPos;
    }

    public override void OnFrame()
    {
        float time = Clock.FrameTime;
        Transform.LocalPosition += new Vector3(speed.X * time, speed.Y * time * (sinSpeed ? MathF.Sin(Clock.GameTime) : 1), 0);
        if (!changeDirection) return;
        if (Transform.LocalPosition.X < xBounds.X) speed.X = MathF.Abs(speed.X);
        else if (Transform.LocalPosition.X > xBounds.Y) speed.X = -MathF.Abs(speed.X);
    }
}
