using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of what is drawn. The colour is premultiplied; the mask point runs from 0 to 1 over the whole picture, from its upper left.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector3 Position, uint Color, Vector2 Picture, Vector2 Mask);

/// <summary>
/// Where everything that is seen leaves its triangles, once for each camera. What is added in one call is sorted as a whole:
/// by layer, then order, then depth (far first), then the order of adding.
/// </summary>
public sealed class DrawList
{
    private static readonly ushort[] quad = [0, 1, 2, 0, 2, 3];

    private Vertex[] points = new Vertex[4096];
    private int[] corners = new int[8192];
    private Piece[] pieces = new Piece[1024];
    private int pointCount, cornerCount, pieceCount;
    private readonly SortedItems items = new();
    private readonly Stack<int> openGroups = new();
    private readonly List<Rect> clips = [];
    private Vector3 eye, axis;

    /// <summary>The camera that is drawing; none for what lies over all of them.</summary>
    public Camera? Camera { get; private set; }

    /// <summary>Nothing that is added from now on shows outside this rectangle of pixels.</summary>
    public Rect? Clip
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value is { } rect) clips.Add(rect);
        }
    }

    internal Rect? ClipOf(in Piece piece) => piece.Clip < 0 ? null : clips[piece.Clip];
    internal ReadOnlySpan<Piece> Pieces => pieces.AsSpan(0, pieceCount);
    internal Vertex[] Points => points;
    internal int PointCount => pointCount;
    internal int[] Corners => corners;
    internal int CornerCount => cornerCount;

    /// <summary>Empties the list for the next camera.</summary>
    public void Begin(Camera? camera)
    {
        Camera = camera;
        if (camera.IsAlive) (eye, axis) = (camera.Position, camera.Transform.Forward);
        else eye = axis = Vector3.Zero;
        pieces.AsSpan(0, pieceCount).Clear(); // lets go of materials that nothing else holds
        pointCount = cornerCount = pieceCount = 0;
        items.Clear();
        openGroups.Clear();
        Clip = null;
        clips.Clear();
    }

    /// <summary>How far a point lies from the camera, along its view axis.</summary>
    public float Depth(Vector3 point) => Vector3.Dot(point - eye, axis);

    /// <summary>Room for the points of one mesh. The corners of its triangles count from its own first point.</summary>
    /// <param name="picture">What is shown where the material brings no texture of its own.</param>
    public Span<Vertex> Add(Material material, int pointCount, ReadOnlySpan<ushort> triangles, int layer, int order, float depth, Texture? picture = null)
    {
        int first = this.pointCount, firstCorner = cornerCount;
        this.pointCount += pointCount;
        cornerCount += triangles.Length;
        if (this.pointCount > points.Length) Array.Resize(ref points, this.pointCount * 2);
        if (cornerCount > corners.Length) Array.Resize(ref corners, cornerCount * 2);
        if (pieceCount == pieces.Length) Array.Resize(ref pieces, pieceCount * 2);
        Span<int> own = corners.AsSpan(firstCorner, triangles.Length);
        for (int i = 0; i < own.Length; i++) own[i] = first + triangles[i];
        items.Add(SortedItems.Key(layer, order, depth), pieceCount);
        pieces[pieceCount++] = new Piece(material, picture.OrNone, first, pointCount, firstCorner, triangles.Length, Clip is null ? -1 : clips.Count - 1);
        return points.AsSpan(first, pointCount);
    }

    /// <summary>Room for four points: lower left, upper left, upper right, lower right.</summary>
    public Span<Vertex> AddQuad(Material material, Texture? picture, int layer, int order, float depth) => Add(material, 4, quad, layer, order, depth, picture);

    /// <summary>What is added until <see cref="CloseGroup"/> is sorted among itself only. Groups nest.</summary>
    public void OpenGroup() => openGroups.Push(items.Count);

    /// <summary>The last opened group takes its place as one thing.</summary>
    public void CloseGroup(int layer, int order, float depth) => items.Fold(openGroups.Pop(), SortedItems.Key(layer, order, depth));

    /// <summary>The pieces in the order in which they are drawn.</summary>
    internal ReadOnlySpan<int> Sort() => items.Sort();
}

/// <summary>The triangles of one call.</summary>
internal readonly record struct Piece(Material Material, Texture? Picture, int FirstPoint, int PointCount, int FirstCorner, int CornerCount, int Clip);
