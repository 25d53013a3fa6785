namespace Engine;

/// <summary>Draws a line through points, with colours along it and ends that can fade.</summary>
public sealed class LineRenderer : Renderer, ICanvasPart
{
    /// <summary>Into so many pieces at least is a line cut whose colour changes.</summary>
    private const int PIECES = 24;

    public List<Vector3> points = [];
    /// <summary>The points are places in the world; otherwise they belong to its object.</summary>
    public bool isInWorld;
    public bool isClosed;
    public float width = 0.1f;
    public Color color = Color.White;
    /// <summary>Multiplied with its colour, from the first point to the last.</summary>
    public Gradient? colors;
    /// <summary>This share of the line fades at each end.</summary>
    public float fadingEnds;
    public Material? material;

    private RibbonPoint[] band = [];

    public float Alpha
    {
        get => color.A;
        set => color = color.WithAlpha(value);
    }

    public override Bounds? Bounds
    {
        get
        {
            if (points.Count == 0) return new Bounds(Position, Position);
            Bounds box = new(points[0], points[0]);
            foreach (Vector3 point in points) box = box.With(point);
            if (!isInWorld) box = box.In(Transform.World);
            return Engine.Bounds.Around(box.Center, box.Extents + new Vector3(width));
        }
    }

    public override void Draw(DrawList list)
    {
        if (points.Count < 2 || color.A <= 0) return;
        int segments = isClosed ? points.Count : points.Count - 1, count = 0;
        float length = 0, at = 0;
        for (int i = 0; i < segments; i++) length += Length(i);
        if (length <= 0) return;
        bool isPlain = colors is null && fadingEnds <= 0;
        if (band.Length < PIECES + segments * 2 + 1) band = new RibbonPoint[PIECES + segments * 2 + 1];
        for (int i = 0; i < segments; i++)
        {
            int pieces = isPlain ? 1 : Math.Max(1, (int)MathF.Ceiling(PIECES * Length(i) / length));
            for (int piece = 0; piece < pieces; piece++) Add((float)piece / pieces, i);
            at += Length(i);
        }
        Add(1, segments - 1, isLast: true);
        Ribbon.Draw(list, material, band.AsSpan(0, count), sortingLayer, sortingOrder, list.Depth(Position));

        void Add(float share, int segment, bool isLast = false)
        {
            Vector3 place = Vector3.Lerp(points[segment], points[(segment + 1) % points.Count], share);
            float along = isLast ? 1 : (at + share * Length(segment)) / length;
            Color here = colors is null ? color : color * colors.At(along);
            if (fadingEnds > 0) here = here.WithAlpha(here.A * Math.Clamp(MathF.Min(along, 1 - along) / fadingEnds, 0, 1));
            band[count++] = new RibbonPoint(isInWorld ? place : Transform.ToWorld(place), width, here.Premultiplied);
        }
    }

    private float Length(int segment) => Vector3.Distance(points[segment], points[(segment + 1) % points.Count]);
}
