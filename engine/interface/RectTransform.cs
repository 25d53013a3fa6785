namespace Engine;

/// <summary>
/// A rectangle of the interface. Its anchors are two points of the parent, from the lower left (0, 0) to the upper right (1, 1):
/// where they lie together it keeps its size, where they lie apart it stretches with the parent.
/// </summary>
public sealed class RectTransform : Transform
{
    private static readonly Vector2 MIDDLE = new(0.5f, 0.5f);

    private Vector2 anchorMin = MIDDLE, anchorMax = MIDDLE, pivot = MIDDLE, anchoredPosition, sizeDelta = new(100, 100);
    private float depth;

    [Data] public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }
    [Data] public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }
    /// <summary>The point of its own that it is held by, turned about and scaled from.</summary>
    [Data] public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }
    /// <summary>From the anchors' place for the pivot to the pivot.</summary>
    [Data] public Vector2 AnchoredPosition { get => anchoredPosition; set => Change(ref anchoredPosition, value); }
    /// <summary>What it is larger than the space between its anchors; with the anchors together, its size.</summary>
    [Data] public Vector2 SizeDelta { get => sizeDelta; set => Change(ref sizeDelta, value); }
    /// <summary>How far it lies behind its parent.</summary>
    [Data] public float Depth { get => depth; set { if (depth != value) { depth = value; MarkMoved(); } } }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            Vector2 grown = OffsetMin - value;
            SizeDelta += grown;
            AnchoredPosition -= grown * (Vector2.One - pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            Vector2 grown = value - OffsetMax;
            SizeDelta += grown;
            AnchoredPosition += grown * pivot;
        }
    }

    public Vector2 Size => anchorMin == anchorMax ? sizeDelta : ParentSize * (anchorMax - anchorMin) + sizeDelta;

    /// <summary>Its corners as it sees them itself: the pivot is (0, 0).</summary>
    public Rect Rect
    {
        get
        {
            Vector2 size = Size;
            return new Rect(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);
        }
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPlace + anchoredPosition, depth);
        set
        {
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPlace;
            Depth = value.Z;
        }
    }

    /// <summary>Gives it this width (axis 0) or height (axis 1) wherever its anchors are.</summary>
    public void SetSize(int axis, float size)
    {
        Vector2 delta = sizeDelta;
        delta[axis] = size - ParentSize[axis] * (anchorMax[axis] - anchorMin[axis]);
        SizeDelta = delta;
    }

    /// <summary>Stretches it over its parent, this far inside each edge.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = new Vector2(-left - right, -bottom - top);
        AnchoredPosition = new Vector2(left, bottom) + SizeDelta * pivot;
    }

    /// <summary>Lower left, upper left, upper right and lower right corner in the world.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        Rect rect = Rect;
        corners[0] = ToWorld(new Vector3(rect.Min, 0));
        corners[1] = ToWorld(new Vector3(rect.X, rect.Max.Y, 0));
        corners[2] = ToWorld(new Vector3(rect.Max, 0));
        corners[3] = ToWorld(new Vector3(rect.Max.X, rect.Y, 0));
    }

    private Vector2 ParentSize => Parent is RectTransform { IsDestroyed: false } parent ? parent.Size : Vector2.Zero;

    /// <summary>Where the anchors put the pivot, counted from the parent's pivot.</summary>
    private Vector2 AnchorPlace => Parent is RectTransform { IsDestroyed: false } parent
        ? parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot)
        : Vector2.Zero;

    /// <summary>The layout that arranges its children.</summary>
    internal Layout? Layout { get; set; }

    /// <summary>What it shows takes more or less room than before: a layout around it has to look again.</summary>
    internal void MarkLayout()
    {
        if (Layout.IsAlive || Parent is RectTransform { Layout.IsAlive: true }) Layouts.MarkChanged();
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkMoved();
        MarkLayout();
    }
}
