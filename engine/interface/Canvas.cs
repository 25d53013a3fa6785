namespace Engine;

/// <summary>
/// A sheet of interface over the game. Without a camera its world units are the window's pixels from the lower left;
/// with one it lies in the world, in front of that camera, and fills its view. One inside another only changes the order.
/// </summary>
public sealed class Canvas : Renderer, IRaycaster, ICanvasPart
{
    /// <summary>What canvases of windows and cameras are sorted by before their own layer: they lie over the world.</summary>
    public const int LAYER = 1000;

    private readonly CanvasParts parts = new();
    private bool isNested;

    /// <summary>The camera that shows it, instead of the window as a whole.</summary>
    public Camera? camera;
    /// <summary>How far in front of its camera it lies.</summary>
    public float distance = 5;
    /// <summary>It stays where its object is in the world, in the size that object has, like a sign on a wall.</summary>
    public bool isInWorld;
    /// <summary>The size at which its parts are drawn. It is enlarged or reduced to the window.</summary>
    public Vector2 referenceSize = new(2048, 1536);
    /// <summary>1: the height always fits the reference size, 0: the width does, between: something of both.</summary>
    public float matchHeight = 1;
    /// <summary>Units that it always has room for. In a window too narrow or too low for them all its parts shrink.</summary>
    [Data] public Vector2 SmallestSize
    {
        get;
        set
        {
            if (field == value) return; // a copy takes its values before it has a parent, and would be fitted to the window
            field = value;
            Fit();
        }
    }

    /// <summary>Higher ones are drawn later and hit first.</summary>
    [Data] public int Order { get => sortingOrder; set => sortingOrder = value; }
    public RectTransform RectTransform => (RectTransform)Transform;
    /// <summary>Pixels of the window that one of its units takes.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The camera through which it is seen; none for the window's own interface.</summary>
    internal Camera? Eye { get; private set; }

    public override Camera? OnlyFor => Root.camera.OrNone;
    public override bool IsOverlay => !Root.camera.IsAlive && !Root.isInWorld;

    /// <summary>The outermost canvas it lies in, or itself.</summary>
    public Canvas Root
    {
        get
        {
            Canvas root = this;
            if (isNested)
                for (Transform? at = Transform.Parent; at.IsAlive; at = at.Parent)
                    if (at.Object.GetComponent<Canvas>() is { } outer) root = outer;
            return root;
        }
    }

    /// <summary>A canvas of its own, in the active scene.</summary>
    public static Canvas Create(string name, int order = 0)
    {
        SceneObject root = SceneObject.Draft(name, new RectTransform());
        Canvas canvas = root.AddComponent<Canvas>();
        canvas.Order = order;
        root.Transform.SetParent(null, keepsPlace: false);
        return canvas;
    }

    public override void OnCreated() => Fit();

    public override void OnEnabled()
    {
        Fit(); // the window may have changed its size while nobody saw this
        Interface.Add(this);
    }

    public override void OnDisabled() => Interface.Remove(this);

    /// <summary>Takes the size and place that window and camera give it now.</summary>
    internal void Fit()
    {
        isNested = (Transform.Parent.OrNone?.Object.GetComponentInParents<Canvas>()).IsAlive;
        if (isNested)
        {
            Scale = Root.Scale;
            Eye = Root.Eye;
            return;
        }
        Eye = isInWorld ? camera.OrNone ?? Camera.Main : camera;
        if (isInWorld) return;
        Vector2 window = camera.IsAlive ? camera.PixelArea.Size : Screen.Size;
        if (window.X <= 0 || window.Y <= 0) return;
        Scale = MathF.Pow(2, float.Lerp(MathF.Log2(window.X / referenceSize.X), MathF.Log2(window.Y / referenceSize.Y), matchHeight));
        if (SmallestSize != default) Scale = MathF.Min(Scale, MathF.Min(window.X / SmallestSize.X, window.Y / SmallestSize.Y));
        RectTransform rect = RectTransform;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f, 0.5f);
        rect.SizeDelta = window / Scale;
        float size = Scale;
        if (camera.IsAlive)
        {
            Transform eye = camera.Transform;
            size = 2 * camera.HalfHeight(distance) / rect.SizeDelta.Y;
            rect.WorldRotation = eye.WorldRotation;
            rect.WorldPosition = eye.WorldPosition + eye.Forward * distance;
        }
        else rect.WorldPosition = new Vector3(window / 2, 0);
        rect.LocalScale = new Vector3(size);
    }

    /// <summary>Its layer among everything that the same camera draws.</summary>
    internal int SeenLayer => isInWorld ? sortingLayer : sortingLayer + LAYER;

    internal void Follow()
    {
        parts.Refresh(this);
        parts.Follow();
    }

    public override void Draw(DrawList list)
    {
        Eye = list.Camera;
        if (!isNested && camera.IsAlive) Fit(); // it may have moved since
        if (isInWorld && Eye.IsAlive) Scale = PixelsPerUnit(Eye);
        parts.Refresh(this);
        list.OpenGroup();
        parts.Draw(list);
        GlyphAtlas.Current.Fetch();
        list.CloseGroup(SeenLayer, sortingOrder, isInWorld ? list.Depth(Position) : distance);
    }

    /// <summary>What a finger at this pixel would meet, foremost first.</summary>
    public void Raycast(Vector2 pixel, List<Hit> hits)
    {
        if (!IsEffective) return;
        if (Root.isInWorld && !Eye.IsAlive) return;
        parts.Refresh(this);
        parts.Raycast(this, pixel, hits);
    }

    /// <summary>The point of a rectangle's own plane that lies under a pixel.</summary>
    public bool TryLocate(Vector2 pixel, Transform plane, out Vector2 point)
    {
        (Vector3 near, Vector3 far) = Eye.IsAlive ? (Eye.ScreenToWorld(pixel, Eye.near), Eye.ScreenToWorld(pixel, Eye.near + 10)) : (new Vector3(pixel, -1), new Vector3(pixel, 1));
        near = plane.ToLocal(near);
        far = plane.ToLocal(far);
        point = default;
        if (MathF.Abs(far.Z - near.Z) < 1e-9f) return false;
        Vector3 met = Vector3.Lerp(near, far, near.Z / (near.Z - far.Z));
        point = new Vector2(met.X, met.Y);
        return true;
    }

    /// <summary>Where a point of the canvas is seen in the window.</summary>
    public Vector2 ToPixel(Vector3 world)
    {
        if (Eye.IsAlive) world = Eye.WorldToScreen(world);
        return new Vector2(world.X, world.Y);
    }

    private float PixelsPerUnit(Camera eye)
    {
        float half = eye.HalfHeight(MathF.Max(eye.near, Vector3.Dot(Position - eye.Position, eye.Transform.Forward)));
        return eye.PixelArea.Height / (2 * half) * MathF.Abs(Transform.WorldScale.Y);
    }
}
