/*
 * Turns a row of points into a strip of triangles, widened at right angles to the camera's view.
 * Draw reserves two corners per point in the list, takes their numbering from Triangles and fills
 * them in, carrying direction and side from point to point. State keeps the soft texture and the
 * numbering for later calls.
 */
namespace Engine;

/// <summary>A point of a ribbon, with its width and premultiplied colour there.</summary>
internal record struct RibbonPoint(Vector3 Position, float Width, uint Color);

/// <summary>Draws bands that always face the camera: lines and trails.</summary>
internal static class Ribbon
{
    /// <summary>
    /// Two corners per point must be numbered in a ushort: 16000 points need numbers up to 31999.
    /// Draw drops the points beyond.
    /// </summary>
    private const int LONGEST = 16000;

    private sealed class State
    {
        public ushort[] Triangles = [];
        public readonly Texture Soft = Texture.Of(1, 16, [.. Enumerable.Range(0, 64).Select(static i => (byte)(i / 4 is 0 or 15 ? 0 : 255))]);
    }

    private static readonly PerRun<State> state = new();

    /// <summary>White with soft edges, along which a band is drawn that has no picture of its own.</summary>
    public static Material Soft => state.Value.Soft.Plain;

    public static void Draw(DrawList list, Material? material, ReadOnlySpan<RibbonPoint> band, int layer, int order, float depth)
    {
        if (band.Length < 2) return;
        if (band.Length > LONGEST) band = band[..LONGEST];
        Vector3 axis = list.Camera.IsAlive ? list.Camera.Transform.Forward : Vector3.UnitZ;
        Span<Vertex> points = list.Add(material.OrNone ?? Soft, band.Length * 2, Triangles(band.Length - 1), layer, order, depth, state.Value.Soft);
        Vector3 side = Vector3.UnitY, before = default;
        // Several points may share the first place, so the first real direction found stands in
        // for theirs.
        for (int i = 0; before == default && i < band.Length - 1; i++) before = Direction(band, i);
        for (int i = 0; i < band.Length; i++)
        {
            Vector3 after = Direction(band, i);
            if (after == default) after = before; // the next point lies here too
            Vector3 across = Vector3.Cross(axis, before + after);
            // Where the band runs along the view or turns straight back, the cross product almost
            // vanishes; the previous side is kept.
            if (across.LengthSquared() > 1e-10f) side = Vector3.Normalize(across);
            // For a right-angled bend seen face on this is 0.71, which widens by 1.41; the floor
            // of 0.5 stops sharp bends at double.
            float corner = MathF.Abs(Vector3.Dot(side, Vector3.Cross(axis, after))); // a bend needs more to stay as wide
            before = after;
            Vector3 half = side * (band[i].Width / 2 / MathF.Max(corner, 0.5f));
            float along = (float)i / (band.Length - 1);
            points[i * 2] = new Vertex(band[i].Position + half, band[i].Color, new Vector2(along, 0), new Vector2(along, 0));
            points[i * 2 + 1] = new Vertex(band[i].Position - half, band[i].Color, new Vector2(along, 1), new Vector2(along, 1));
        }
    }

    private static Vector3 Direction(ReadOnlySpan<RibbonPoint> band, int from)
    {
        if (from >= band.Length - 1) return default;
        Vector3 way = band[from + 1].Position - band[from].Position;
        return way.LengthSquared() > 1e-12f ? Vector3.Normalize(way) : default;
    }

    /// <summary>
    /// Piece 1 is 2, 3, 4, 4, 3, 5 whatever the band's length, so shorter bands use the beginning
    /// of the same array.
    /// </summary>
    private static ReadOnlySpan<ushort> Triangles(int pieces)
    {
        State now = state.Value;
        if (now.Triangles.Length < pieces * 6)
        {
            now.Triangles = new ushort[Math.Min(pieces * 2, LONGEST) * 6];
            for (int i = 0; i < now.Triangles.Length / 6; i++)
            {
                int first = i * 2;
                ReadOnlySpan<ushort> two = [(ushort)first, (ushort)(first + 1), (ushort)(first + 2), (ushort)(first + 2), (ushort)(first + 1), (ushort)(first + 3)];
                two.CopyTo(now.Triangles.AsSpan(i * 6));
            }
        }
        return now.Triangles.AsSpan(0, pieces * 6);
    }
}
