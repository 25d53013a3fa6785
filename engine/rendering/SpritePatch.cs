/*
 * Turns places in a rectangle and shares of a sprite into vertices for a draw list. At does this
 * for one corner; Quad, NineParts and Tiles build on it and differ in how they divide the area.
 * Without a sprite, At and Quad still work and give plain white in the shade, but NineParts and
 * Tiles need one.
 */
namespace Engine;

/// <summary>Spreads a sprite over a rectangle of any size: places in the rectangle, shares of the picture from its lower left.</summary>
internal readonly ref struct SpritePatch(DrawList list, Matrix4x4 world, uint shade, Material material, Texture picture, Sprite? sprite)
{
    private const int MOST_TILES = 10000;

    /// <summary>
    /// Numbers for the 16 corners that NineParts writes, in rows of four from the bottom.
    /// </summary>
    private static readonly ushort[] nineParts = Grid(3, 3);

    /// <summary>
    /// The sprite's lower left corner in the texture, whose rows count from the top; hence the
    /// negative height in size. Corner (10, 20) and size (30, 40) in a texture of 100 by 200 give
    /// from (0.1, 0.3) and size (0.3, -0.2), so share (1, 1) lands on (0.4, 0.1).
    /// </summary>
    private readonly Vector2 from = sprite.IsAlive ? (sprite.Corner + new Vector2(0, sprite.Size.Y)) / picture.Size : GlyphAtlas.WhitePoint;
    private readonly Vector2 size = sprite.IsAlive ? sprite.Size * new Vector2(1, -1) / picture.Size : Vector2.Zero;

    public int Layer { get; init; }
    public int Order { get; init; }
    public float Depth { get; init; }

    public Span<Vertex> Points(int count, ReadOnlySpan<ushort> triangles) => list.Add(material, count, triangles, Layer, Order, Depth, picture);

    public Vertex At(Vector2 place, Vector2 share) => new(Vector3.Transform(new Vector3(place, 0), world), shade, from + size * share, new Vector2(share.X, 1 - share.Y));

    public void Quad(Vector2 low, Vector2 high, Vector2 shareLow, Vector2 shareHigh)
    {
        Span<Vertex> points = list.AddQuad(material, picture, Layer, Order, Depth);
        points[0] = At(low, shareLow);
        points[1] = At(new Vector2(low.X, high.Y), new Vector2(shareLow.X, shareHigh.Y));
        points[2] = At(high, shareHigh);
        points[3] = At(new Vector2(high.X, low.Y), new Vector2(shareHigh.X, shareLow.Y));
    }

    /// <summary>The picture's border keeps its size, the rest stretches.</summary>
    /// <param name="unit">How large a pixel of the border is.</param>
    public void NineParts(Rect area, float unit)
    {
        Vector4 border = sprite!.Border;
        Vector2 low = new Vector2(border.X, border.Y) * unit, high = new Vector2(border.Z, border.W) * unit;
        // Borders of 20 and 20 in a width of 20 give 0.5, so each becomes 10 and they meet without
        // crossing. The tiny minimum avoids dividing by zero where there is no border.
        float fit = MathF.Min(1, MathF.Min(area.Width / MathF.Max(low.X + high.X, 1e-6f), area.Height / MathF.Max(low.Y + high.Y, 1e-6f))); // a small one gets smaller corners
        ReadOnlySpan<float> xs = [area.X, area.X + low.X * fit, area.Max.X - high.X * fit, area.Max.X], ys = [area.Y, area.Y + low.Y * fit, area.Max.Y - high.Y * fit, area.Max.Y];
        Vector2 whole = sprite.Size;
        ReadOnlySpan<float> us = [0, border.X / whole.X, 1 - border.Z / whole.X, 1], vs = [0, border.Y / whole.Y, 1 - border.W / whole.Y, 1];
        Span<Vertex> points = Points(16, nineParts);
        for (int i = 0; i < 16; i++) points[i] = At(new Vector2(xs[i % 4], ys[i / 4]), new Vector2(us[i % 4], vs[i / 4]));
    }

    /// <summary>The picture is repeated from the lower left.</summary>
    /// <param name="unit">How large one of its pixels is.</param>
    public void Tiles(Rect area, float unit)
    {
        Vector2 tile = sprite!.Size * unit;
        // Too many tiles draw nothing at all. This also catches a tile of no size, with which the
        // loops would never advance.
        if (area.Width / tile.X * (area.Height / tile.Y) > MOST_TILES) return;
        // The thousandth of a tile keeps rounding in the sums from adding a sliver at the end.
        for (float y = area.Y; y < area.Max.Y - tile.Y * 1e-3f; y += tile.Y)
            for (float x = area.X; x < area.Max.X - tile.X * 1e-3f; x += tile.X)
            {
                // The last tiles are cut, not squeezed: 32 wide in an area of 80, the third is 16
                // wide and shows share 0.5.
                Vector2 low = new(x, y), high = Vector2.Min(low + tile, area.Max);
                Quad(low, high, Vector2.Zero, (high - low) / tile);
            }
    }

    private static ushort[] Grid(int columns, int rows)
    {
        List<ushort> corners = [];
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < columns; x++)
            {
                // In a grid of 3 by 3 the middle cell has low 5 and high 9, giving 5, 9, 10 and 5,
                // 10, 6.
                int low = y * (columns + 1) + x, high = low + columns + 1;
                corners.AddRange([(ushort)low, (ushort)high, (ushort)(high + 1), (ushort)low, (ushort)(high + 1), (ushort)(low + 1)]);
            }
        return [.. corners];
    }
}
