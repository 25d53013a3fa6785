public enum TouchGesture { None = 0, Swipe = 1 }

/// <summary>A finger in a room: where it is in the world, and whether it swiped. All who follow it share this record.</summary>
public sealed class KamoTouch
{
    /// <summary>How far a finger has come by the time it is judged if it swipes, in world units.</summary>
    private const float SWIPE_DISTANCE = 0.2f;
    private const float SWIPE_TIME = 0.05f;
    private const float CARRY_DISTANCE = 0.4f;

    private readonly Camera camSpace;
    private readonly double startTime;
    private bool swipeTested;
    private Vector2 prevPos;

    public KamoTouch(Touch touch, Camera camera)
    {
        camSpace = camera;
        Touch = touch;
        startTime = Clock.ExactGameTime;
        Pos = StartPos = camera.ScreenToWorld(touch.Position, 0);
        prevPos = touch.Position;
    }

    /// <summary>What the finger does in this frame.</summary>
    public Touch Touch { get; private set; }
    /// <summary>The finger's place in the world.</summary>
    public Vector3 Pos { get; private set; }
    public Vector3 StartPos { get; }
    /// <summary>In pixels from the lower left corner of the window.</summary>
    public Vector2 ScreenPos => Touch.Position;
    /// <summary>False from the frame in which the finger is lifted or taken away.</summary>
    public bool Active { get; private set; } = true;
    /// <summary>Seconds since it came down.</summary>
    public double Age => Clock.ExactGameTime - startTime;
    /// <summary>It has been away from the edges of the screen.</summary>
    public bool HasLeftEdge { get; set; }
    /// <summary>Whoever hangs on it was carried about and not only tapped, though she may be back where she was.</summary>
    public bool HasCarried { get; private set; }
    public TouchGesture Gesture { get; private set; }
    /// <summary>Points from where a swipe went to where it came from.</summary>
    public Vector2 SwipeDirection { get; private set; }
    public float SwipeDistance { get; private set; }

    /// <summary>Takes over what the finger does in a new frame.</summary>
    public void Follow(Touch touch)
    {
        Touch = touch;
        Pos = camSpace.ScreenToWorld(touch.Position, 0);
        HasCarried |= Vector3.Distance(StartPos, Pos) >= CARRY_DISTANCE;
        // Judged once: whoever stays in place for the first moment and slides later drags, however far.
        if (!swipeTested && Age > SWIPE_TIME) TestSwipe();
        prevPos = touch.Position;
        Active = !touch.IsOver;
    }

    private void TestSwipe()
    {
        swipeTested = true;
        SwipeDistance = Vector2.Distance(new Vector2(StartPos.X, StartPos.Y), new Vector2(Pos.X, Pos.Y));
        if (SwipeDistance < SWIPE_DISTANCE) return;
        Vector2 way = prevPos - Touch.Position;
        SwipeDirection = way.Length() > 1e-5f ? Vector2.Normalize(way) : default;
        Gesture = TouchGesture.Swipe;
    }
}
