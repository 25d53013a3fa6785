/// <summary>A body that a finger lifts and carries about over the floor; let go, it falls.</summary>
public sealed class touch_test : Component
{
    public float dragDamper = 5;
    /// <summary>How high it is lifted.</summary>
    public float addToY = 5;

    private Body3 body = null!;
    private bool isDragging;
    private float dragPlane;
    private Vector3 moveTo;

    public override void OnCreated() => body = GetComponent<Body3>()!;

    public override void OnFrame()
    {
        if (Touches.All.Count == 0 || Camera.Main.OrNone is not { } eye) return;
        Touch touch = Touches.All[0];
        // The way reaches from the near plane to the far one, so a share of 0 to 1 along it covers
        // the depth the camera sees.
        Vector3 from = eye.ScreenToWorld(touch.Position, eye.near), way = eye.ScreenToWorld(touch.Position, eye.far) - from;
        if (touch.Phase == TouchPhase.Began && World3.CastRay(from, way, -1, out _).OrNone?.Transform.Root == Transform)
        {
            isDragging = true;
            body.usesGravity = false;
            // The height is fixed when the finger lands; taken anew each frame it would climb with
            // the body. The target starts at the body's own place, in case the ray misses the
            // plane.
            dragPlane = Position.Y + addToY;
            moveTo = Position;
        }
        // This is where the ray meets the level plane: from height 10 with a way of -20, a plane
        // at 5 gives 0.25. A level ray or a plane behind the eye leaves the old target.
        if (isDragging && way.Y != 0 && (dragPlane - from.Y) / way.Y is > 0 and float share) moveTo = from + way * share;
        if (!isDragging || !touch.IsOver) return;
        isDragging = false;
        body.usesGravity = true;
    }

    public override void OnFixedStep()
    {
        // The velocity moves towards the remaining distance per second; the clamp keeps one step
        // from overshooting it.
        if (isDragging) body.Velocity += (moveTo - Position - body.Velocity) * Math.Clamp(dragDamper * Clock.FIXED_STEP, 0, 1);
    }
}
