/// <summary>
/// Rides along with her. It rises with high jumps and shows more sky where that is not enough, keeps her shield whole in narrow windows, and
/// goes along to the portal.
/// </summary>
public sealed class RunnerCamera : Component
{
    /// <summary>World units that are always seen to her left and right, from her feet upwards, and below the way.</summary>
    private const float BEHIND = 1.9f, AHEAD = 3, ABOVE = 3.3f, BELOW = 0.7f;
    /// <summary>The share of an upright view that lies below the way.</summary>
    private const float SOIL = 0.25f;
    private const float RISING_TIME = 0.15f;

    public Camera view = null!;
    public CameraSizeAdjuster frame = null!;
    public Transform princess = null!;

    private Vector3 place;
    private float height, speed;

    public override void OnCreated() => place = Transform.LocalPosition;

    public override void OnLateFrame()
    {
        height = Smooth.Follow(height, princess.Position.Y, ref speed, RISING_TIME);
        frame.minY = BELOW + height + ABOVE;
        frame.UpdateCameraSize(view.Aspect);
        float half = view.size, halfWidth = half * view.Aspect;
        Transform.LocalPosition = place with
        {
            X = MathF.Max(MathF.Min(place.X, halfWidth - BEHIND), princess.LocalPosition.X + AHEAD - halfWidth),
            Y = MathF.Max(MathF.Max(place.Y, half * (1 - 2 * SOIL)), height + ABOVE - half),
        };
    }
}
