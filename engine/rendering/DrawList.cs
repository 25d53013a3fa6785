namespace Engine;

/// <summary>One corner of what is drawn. The colour is premultiplied.</summary>
public record struct Vertex(Vector3 Position, uint Color, Vector2 Picture, Vector2 Mask);

/// <summary>Where everything that is seen leaves its triangles during a frame. Each item is sorted as a whole.</summary>
public sealed class DrawList
{
    private Vertex[] vertices = new Vertex[4096];
    private int[] corners = new int[8192];
    private readonly List<DrawItem> items = [];
    private int vertexCount, cornerCount;

    public IReadOnlyList<DrawItem> Items => items;
    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);
    public ReadOnlySpan<int> Corners => corners.AsSpan(0, cornerCount);

    public void Clear()
    {
        items.Clear();
        vertexCount = cornerCount = 0;
    }

    /// <summary>Room for the points of one mesh. The corners of its triangles count from its own first point.</summary>
    /// <param name="layer">Sorted by layer, then order, then depth (far first), then the order of adding.</param>
    public Span<Vertex> Add(Material material, int points, ReadOnlySpan<ushort> triangles, int layer, int order, float depth)
    {
        if (vertexCount + points > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2 + points);
        if (cornerCount + triangles.Length > corners.Length) Array.Resize(ref corners, corners.Length * 2 + triangles.Length);
        for (int i = 0; i < triangles.Length; i++) corners[cornerCount + i] = vertexCount + triangles[i];
        items.Add(new DrawItem(material, cornerCount, triangles.Length, layer, order, depth));
        cornerCount += triangles.Length;
        vertexCount += points;
        return vertices.AsSpan(vertexCount - points, points);
    }
}

public readonly record struct DrawItem(Material Material, int FirstCorner, int CornerCount, int Layer, int Order, float Depth);
