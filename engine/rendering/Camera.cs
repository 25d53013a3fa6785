namespace Engine;

/// <summary>Shows a part of the world on the screen or in a texture. It looks along its own z axis.</summary>
public sealed class Camera : Component
{
    private const string MAIN_TAG = "MainCamera";

    private sealed class State
    {
        /// <summary>The one with the tag, so that nobody has to look for it in every frame.</summary>
        public Camera? Main;
    }

    private static readonly PerRun<State> state = new();

    public bool isPerspective;
    /// <summary>Half the height of the view in world units, without perspective.</summary>
    public float size = 4.5f;
    /// <summary>The angle between the view's lower and upper edge in degrees, with perspective.</summary>
    public float fieldOfView = 60;
    public float near = 0.1f, far = 1000;
    /// <summary>Lower numbers are drawn first.</summary>
    public int order;
    /// <summary>One bit for each layer of objects that it shows.</summary>
    public int layers = -1;
    /// <summary>What the view is filled with before anything is drawn; with none, what was there stays.</summary>
    public Color? background;
    /// <summary>The texture it draws into; none for the screen.</summary>
    [NotData] public RenderTexture? target;
    /// <summary>The part of the screen or texture that it fills: from (0, 0) to (1, 1).</summary>
    public Rect area = new(0, 0, 1, 1);

    /// <summary>Just before it draws.</summary>
    public event Action? BeforeDrawing;

    /// <summary>Whether a place lies between the left and the right edge of the view, or no further than this beside it.</summary>
    public bool IsBetweenEdges(Vector3 place, float padding = 0) => MathF.Abs(place.X - Position.X) <= size * Aspect + padding;

    private Vector2 TargetSize => target.IsAlive ? target.Size : Screen.Size;
    /// <summary>The same in pixels.</summary>
    public Rect PixelArea
    {
        get
        {
            Vector2 whole = TargetSize;
            return new Rect(area.X * whole.X, area.Y * whole.Y, area.Width * whole.X, area.Height * whole.Y);
        }
    }

    public float Aspect => PixelArea.Width / PixelArea.Height;

    public Matrix4x4 View => Matrix4x4.CreateTranslation(-Position)
        * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.WorldRotation)) * Matrix4x4.CreateScale(1, 1, -1);

    public Matrix4x4 Projection => isPerspective
        ? Matrix4x4.CreatePerspectiveFieldOfView(fieldOfView * (MathF.PI / 180), Aspect, near, far)
        : Matrix4x4.CreateOrthographic(2 * size * Aspect, 2 * size, near, far);

    /// <summary>The camera whose object has the tag "MainCamera", or the first one there is.</summary>
    public static Camera? Main
    {
        get
        {
            State now = state.Value;
            if (now.Main is { IsDestroyed: false, Object: { ActiveInHierarchy: true, Tag: MAIN_TAG } } known) return known;
            now.Main = (SceneObject.FindWithTag(MAIN_TAG).OrNone?.GetComponent<Camera>()).OrNone;
            return now.Main.OrNone ?? SceneObject.FindFirst<Camera>();
        }
    }

    public override void OnDestroyed()
    {
        if (ReferenceEquals(state.Value.Main, this)) state.Value.Main = null;
    }

    /// <summary>The point of the world under a pixel.</summary>
    /// <param name="distance">Along the view axis.</param>
    public Vector3 ScreenToWorld(Vector2 pixel, float distance)
    {
        Rect pixels = PixelArea;
        return ViewportToWorld((pixel - pixels.Min) / pixels.Size, distance);
    }

    /// <summary>Where a point of the world is seen, in pixels; z is its distance along the view axis.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        Rect pixels = PixelArea;
        Vector3 seen = WorldToViewport(point);
        return new Vector3(pixels.X + seen.X * pixels.Width, pixels.Y + seen.Y * pixels.Height, seen.Z);
    }

    /// <param name="point">(0, 0) is the view's lower left corner, (1, 1) its upper right.</param>
    /// <param name="distance">Along the view axis.</param>
    public Vector3 ViewportToWorld(Vector2 point, float distance)
    {
        float half = HalfHeight(distance);
        return Position + Vector3.Transform(new Vector3((point.X * 2 - 1) * half * Aspect, (point.Y * 2 - 1) * half, distance), Transform.WorldRotation);
    }

    public Vector3 WorldToViewport(Vector3 point)
    {
        Vector3 seen = Vector3.Transform(point - Position, Quaternion.Inverse(Transform.WorldRotation));
        float half = HalfHeight(seen.Z);
        return new Vector3(seen.X / (half * Aspect) / 2 + 0.5f, seen.Y / half / 2 + 0.5f, seen.Z);
    }

    /// <summary>Half the height of what it sees at this distance, in world units.</summary>
    public float HalfHeight(float distance) => isPerspective ? MathF.Tan(fieldOfView * (MathF.PI / 360)) * distance : size;

    /// <summary>Draws into its texture now, whether it is enabled or not.</summary>
    public void DrawNow() => Drawing.Draw(this);

    internal void TellBeforeDrawing() => BeforeDrawing?.Invoke();
}
