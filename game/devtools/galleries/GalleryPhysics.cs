/// <summary>Picks up the body under a finger, carries it on a spring and lets go with the speed it has.</summary>
public sealed class GalleryHand : Component
{
    public Dragging dragging = null!;

    private KamoTouch? finger;

    public override void OnFrame()
    {
        if (Touches.All is not [Touch touch, ..] || Camera.Main.OrNone is not { } camera) return;
        if (touch.Phase != TouchPhase.Began) finger?.Follow(touch);
        else
        {
            finger = new KamoTouch(touch, camera);
            if (World2.At(new Vector2(finger.Pos.X, finger.Pos.Y)).OrNone?.GetComponent<Body3>() is { } body)
            {
                dragging.z = body.Position.Z;
                dragging.dragObject(body, finger);
            }
        }
        if (touch.IsOver) dragging.stopDragging();
    }
}

/// <summary>Fills a space with copies of a ball, in all colours.</summary>
public sealed class GalleryBalls : Component
{
    private static readonly Color[] COLORS = [Color.Parse("#FF5D92"), Color.Parse("#FFC94D"), Color.Parse("#27A0A6"), Color.Parse("#B394F2"), Color.Parse("#7CC46B")];

    public Template ball = null!;
    public int count = 60;
    public Vector3 size = Vector3.One;
    public float scale = 1;

    public override void OnStarted()
    {
        for (int i = 0; i < count; i++)
        {
            Vector3 place = size * new Vector3(Chance.Range(-0.5f, 0.5f), Chance.Range(0f, 1f), Chance.Range(-0.5f, 0.5f));
            SceneObject copy = ball.Copy(Transform);
            copy.Transform.LocalPosition = place;
            copy.Transform.LocalScale = new Vector3(scale);
            copy.Transform.FindChild("Roll/Picture")!.GetComponent<SpriteRenderer>()!.color = Color.Lerp(Color.White, COLORS[i % COLORS.Length], 0.5f);
        }
    }
}

/// <summary>Shows where on the slanted floor something is, however high it flies and however it turns.</summary>
public sealed class GalleryShadow : Component
{
    private const float SLOPE = 2.7475f;

    public Transform of = null!;
    /// <summary>The floor is level and seen from above.</summary>
    public bool isFlat;

    public override void OnLateFrame()
    {
        Vector3 above = of.WorldPosition;
        float floor = isFlat ? 0.02f : above.Z / SLOPE;
        Transform.WorldRotation = isFlat ? Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2) : Quaternion.Identity;
        Position = above with { Y = floor, Z = above.Z + 0.1f };
        GetComponent<SpriteRenderer>()!.Alpha = 0.4f / (1 + MathF.Max(0, above.Y - floor));
    }
}

/// <summary>Turns a flat picture as if the ball it shows were rolling.</summary>
public sealed class GalleryRoll : Component
{
    public Transform of = null!;
    private float angle, lastX;

    public override void OnCreated() => lastX = of.WorldPosition.X;

    public override void OnLateFrame()
    {
        float x = of.WorldPosition.X, radius = of.GetComponent<SphereCollider>()!.Radius * of.WorldScale.X;
        angle -= (x - lastX) / radius;
        lastX = x;
        Transform.WorldRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle);
    }
}

/// <summary>Swells while a finger touches its shape.</summary>
public sealed class GalleryTouchArea : Component
{
    private Vector3 size;

    public override void OnCreated() => size = Transform.LocalScale;

    public override void OnFrame()
    {
        bool isTouched = false;
        foreach (Touch touch in Touches.All)
        {
            Vector3 finger = Camera.Main!.ScreenToWorld(touch.Position, 1);
            isTouched |= GetComponent<Collider2>()!.Contains(new Vector2(finger.X, finger.Y));
        }
        Transform.LocalScale = isTouched ? size * 1.3f : size;
    }
}
