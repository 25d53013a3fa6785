using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of what is drawn. The colour is premultiplied; the mask point runs from 0 to 1 over the whole picture, from its upper left.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, uint color, Vector2 picture, Vector2 mask)
{
    public Vector3 Position = position;
    public uint Color = color;
    public Vector2 Picture = picture, Mask = mask;
}

/// <summary>
/// Where everything that is seen leaves its triangles, once for each camera. What is added in one call is sorted as a whole:
/// by layer, then order, then depth (far first), then the order of adding.
/// </summary>
public sealed class DrawList
{
    private static readonly ushort[] quad = [0, 1, 2, 0, 2, 3];

    private ushort[] quads = [0, 1, 2, 0, 2, 3];
    private Vertex[] points = new Vertex[4096];
    private int[] corners = new int[8192];
    private Piece[] pieces = new Piece[1024];
    private int pointCount, cornerCount, pieceCount;
    private readonly SortedItems items = new();
    private readonly Stack<int> openGroups = new();
    private readonly List<Limit> limits = [default];
    private readonly List<Shape> shapes = [];
    private Vector3 eye, axis;

    /// <summary>The camera that is drawing; none for what lies over all of them.</summary>
    public Camera? Camera { get; private set; }
    /// <summary>Another one for each camera and frame.</summary>
    internal int Number { get; private set; }

    /// <summary>What the next pieces are confined to, 0 for nothing. Remember it before narrowing it, and put it back afterwards.</summary>
    public int Limit { get; set; }

    /// <summary>Nothing that is added from now on shows outside this rectangle of pixels.</summary>
    public Rect? Clip
    {
        get => limits[Limit].Clip;
        set
        {
            if (limits[Limit].Clip == value) return;
            limits.Add(limits[Limit] with { Clip = value });
            Limit = limits.Count - 1;
        }
    }

    internal ReadOnlySpan<Piece> Pieces => pieces.AsSpan(0, pieceCount);
    internal ReadOnlySpan<Limit> Limits => CollectionsMarshal.AsSpan(limits);
    internal ReadOnlySpan<Shape> Shapes => CollectionsMarshal.AsSpan(shapes);
    internal Vertex[] Points => points;
    internal int PointCount => pointCount;
    internal int[] Corners => corners;
    internal int CornerCount => cornerCount;

    /// <summary>Empties the list for the next camera.</summary>
    public void Begin(Camera? camera)
    {
        Camera = camera;
        Number++;
        if (camera.IsAlive) (eye, axis) = (camera.Position, camera.Transform.Forward);
        else eye = axis = Vector3.Zero;
        pieces.AsSpan(0, pieceCount).Clear(); // lets go of materials that nothing else holds
        pointCount = cornerCount = pieceCount = 0;
        items.Clear();
        openGroups.Clear();
        limits.Clear();
        limits.Add(default);
        shapes.Clear();
        shapes.Add(default);
        Limit = 0;
    }

    /// <summary>How far a point lies from the camera, along its view axis.</summary>
    public float Depth(Vector3 point) => Vector3.Dot(point - eye, axis);

    /// <summary>Room for the points of one mesh. The corners of its triangles count from its own first point.</summary>
    /// <param name="picture">What is shown where the material brings no texture of its own.</param>
    public Span<Vertex> Add(Material material, int pointCount, ReadOnlySpan<ushort> triangles, int layer, int order, float depth, Texture? picture = null)
    {
        items.Add(SortedItems.Key(layer, order, depth), pieceCount);
        return AddPiece(material, picture, pointCount, triangles);
    }

    /// <summary>Room for four points: lower left, upper left, upper right, lower right.</summary>
    public Span<Vertex> AddQuad(Material material, Texture? picture, int layer, int order, float depth) => Add(material, 4, quad, layer, order, depth, picture);

    /// <summary>Room for many such quads, drawn one after the other.</summary>
    public Span<Vertex> AddQuads(Material material, int count, int layer = 0, int order = 0, float depth = 0)
    {
        while (quads.Length < count * 6)
        {
            int known = quads.Length / 6;
            Array.Resize(ref quads, quads.Length * 2);
            for (int i = known * 6; i < quads.Length; i++) quads[i] = (ushort)(quads[i % 6] + i / 6 * 4);
        }
        return Add(material, count * 4, quads.AsSpan(0, count * 6), layer, order, depth);
    }

    /// <summary>What is added until <see cref="CloseGroup"/> is sorted among itself only. Groups nest.</summary>
    public void OpenGroup() => openGroups.Push(items.Count);

    /// <summary>The last opened group takes its place as one thing.</summary>
    public void CloseGroup(int layer, int order, float depth) => items.Fold(openGroups.Pop(), SortedItems.Key(layer, order, depth));

    /// <summary>
    /// Confines the next pieces to where a picture is more solid than not, within what confines them already. Write its four
    /// points as for <see cref="AddQuad"/>. The edge is hard: for a soft one, see <see cref="OpenLayer"/>.
    /// </summary>
    public Span<Vertex> LimitTo(Texture shape)
    {
        int outer = limits[Limit].Shape;
        shapes.Add(new Shape(pieceCount, outer, shapes[outer].Level + 1));
        limits.Add(limits[Limit] with { Shape = shapes.Count - 1 });
        Limit = limits.Count - 1;
        return AddPiece(shape.Plain, null, 4, quad);
    }

    /// <summary>What is added until <see cref="CloseLayer"/> is drawn onto a sheet of its own first, as large as the screen.</summary>
    public void OpenLayer()
    {
        OpenGroup();
        items.Add(ulong.MinValue, pieceCount);
        AddPiece(Material.SheetBegin, null, 0, []);
    }

    /// <summary>
    /// The sheet takes its place as one thing, seen through a shape with soft edges. Write its four points as for
    /// <see cref="AddQuad"/>; their picture points are filled in.
    /// </summary>
    public Span<Vertex> CloseLayer(Texture shape, int layer, int order, float depth)
    {
        items.Add(ulong.MaxValue, pieceCount);
        int own = pieceCount;
        AddPiece(Material.SheetEnd, shape, 4, quad);
        CloseGroup(layer, order, depth);
        return points.AsSpan(pieces[own].FirstPoint, 4);
    }

    /// <summary>Lets everything fade that was added since there were so many points.</summary>
    internal void Fade(int since, float alpha)
    {
        uint share = (uint)(Math.Clamp(alpha, 0, 1) * 256);
        foreach (ref Vertex point in PointsSince(since))
            point.Color = (point.Color & 0xFF00FF) * share >> 8 & 0xFF00FF | (point.Color >> 8 & 0xFF00FF) * share & 0xFF00FF00;
    }

    /// <summary>Everything that was added since there were so many points.</summary>
    internal Span<Vertex> PointsSince(int count) => points.AsSpan(count, pointCount - count);

    internal Span<Vertex> PointsOf(in Piece piece) => points.AsSpan(piece.FirstPoint, piece.PointCount);

    /// <summary>The pieces in the order in which they are drawn.</summary>
    internal ReadOnlySpan<int> Sort() => items.Sort();

    private Span<Vertex> AddPiece(Material material, Texture? picture, int pointCount, ReadOnlySpan<ushort> triangles)
    {
        int first = this.pointCount, firstCorner = cornerCount;
        this.pointCount += pointCount;
        cornerCount += triangles.Length;
        if (this.pointCount > points.Length) Array.Resize(ref points, this.pointCount * 2);
        if (cornerCount > corners.Length) Array.Resize(ref corners, cornerCount * 2);
        if (pieceCount == pieces.Length) Array.Resize(ref pieces, pieceCount * 2);
        Span<int> own = corners.AsSpan(firstCorner, triangles.Length);
        int i = 0;
        for (; i <= own.Length - Vector<ushort>.Count; i += Vector<ushort>.Count) // a figure has thousands
        {
            Vector.Widen(new Vector<ushort>(triangles[i..]), out Vector<uint> low, out Vector<uint> high);
            (Vector.AsVectorInt32(low) + new Vector<int>(first)).CopyTo(own[i..]);
            (Vector.AsVectorInt32(high) + new Vector<int>(first)).CopyTo(own[(i + Vector<int>.Count)..]);
        }
        for (; i < own.Length; i++) own[i] = first + triangles[i];
        pieces[pieceCount++] = new Piece(material, picture.OrNone, first, pointCount, firstCorner, triangles.Length, Limit);
        return points.AsSpan(first, pointCount);
    }
}

/// <summary>The triangles of one call.</summary>
internal readonly record struct Piece(Material Material, Texture? Picture, int FirstPoint, int PointCount, int FirstCorner, int CornerCount, int Limit);

/// <summary>What pieces are confined to.</summary>
/// <param name="Shape">The innermost shape around them; 0 for none.</param>
internal readonly record struct Limit(Rect? Clip, int Shape);

/// <summary>A piece that is not seen itself; others are seen only inside it.</summary>
/// <param name="Outer">The shape that lies around it; 0 for none.</param>
/// <param name="Level">How many shapes lie around each other here, itself included.</param>
internal readonly record struct Shape(int Piece, int Outer, int Level);
