namespace Engine;

/// <summary>Leaves a band behind its object that thins out and fades.</summary>
public sealed class TrailRenderer : Renderer, ICanvasPart
{
    /// <summary>Seconds until a part of it is gone.</summary>
    public float time = 0.5f;
    public float width = 0.3f;
    /// <summary>Its width from the object to the far end.</summary>
    public Curve widthOverLength = new((0, 1), (1, 0));
    public Color color = Color.White;
    /// <summary>Multiplied with its colour, from the object to the far end.</summary>
    public Gradient colors = new((0, Color.White), (1, Color.Clear));
    /// <summary>How far its object moves before the trail gets another point.</summary>
    public float step = 0.05f;
    public bool isEmitting = true;
    public Material? material;

    private readonly List<(Vector3 Place, double At)> passed = []; // oldest first
    private RibbonPoint[] band = [];

    public override Bounds? Bounds
    {
        get
        {
            Bounds box = new(Position, Position);
            foreach ((Vector3 place, _) in passed) box = box.With(place);
            return Engine.Bounds.Around(box.Center, box.Extents + new Vector3(width / 2));
        }
    }

    /// <summary>Forgets where it has been, for an object that jumps to another place.</summary>
    public void Clear() => passed.Clear();

    public override void OnDisabled() => Clear();

    public override void OnLateFrame()
    {
        double gone = Clock.ExactGameTime - time;
        int old = 0;
        while (old < passed.Count && passed[old].At < gone) old++;
        passed.RemoveRange(0, old);
        if (isEmitting && (passed.Count == 0 || Vector3.DistanceSquared(passed[^1].Place, Position) >= step * step)) passed.Add((Position, Clock.ExactGameTime));
    }

    public override void Draw(DrawList list)
    {
        if (passed.Count == 0) return;
        if (band.Length < passed.Count + 1) band = new RibbonPoint[passed.Count * 2 + 8];
        int count = 0;
        if (isEmitting && passed[^1].Place != Position) Add(Position, Clock.ExactGameTime);
        for (int i = passed.Count - 1; i >= 0; i--) Add(passed[i].Place, passed[i].At);
        Ribbon.Draw(list, material, band.AsSpan(0, count), sortingLayer, sortingOrder, list.Depth(Position));

        void Add(Vector3 place, double at)
        {
            float age = Math.Clamp((float)((Clock.ExactGameTime - at) / time), 0, 1);
            band[count++] = new RibbonPoint(place, width * widthOverLength.At(age), (color * colors.At(age)).Premultiplied);
        }
    }
}
