/*
 * Collects shapes and text during a frame and hands them to a draw list as one group. Line, Fill
 * and Label write to the lists in State through Sheet, which empties them at the first use in a
 * new frame. The internal Draw then turns them into quads, surfaces before labels. It has to run
 * in the same frame as the sketching, since it passes over lists from any other frame.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Lines, surfaces and labels for developer tools, drawn over everything in this frame alone. Places are pixels of the screen from its
/// lower left.
/// </summary>
public static class Sketch
{
    /// <summary>In quarters of a pixel.</summary>
    private const int OUTLINE = 8;

    private sealed class State
    {
        public readonly List<(Vector2 A, Vector2 B, Vector2 C, Vector2 D, Color Color)> Surfaces = [];
        /// <summary>
        /// First and Length mark a stretch of Letters, because the span given to Label cannot be
        /// kept in a list.
        /// </summary>
        public readonly List<(int First, int Length, Vector2 Place, float Size, Color Color, Color? Outline)> Labels = [];
        public readonly List<char> Letters = [];
        public long Frame;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>What was sketched in this frame; nothing where nothing is drawn.</summary>
    private static State? Sheet
    {
        // Emptying happens on access, so no call is needed at the start of a frame. Callers must
        // accept null while drawing is off.
        get
        {
            if (!Drawing.IsOn) return null;
            State now = state.Value;
            if (now.Frame == Clock.Frame) return now;
            now.Frame = Clock.Frame;
            now.Surfaces.Clear();
            now.Labels.Clear();
            now.Letters.Clear();
            return now;
        }
    }

    /// <summary>
    /// From (0, 0) to (10, 0) with width 2, side is (0, 1) and the corners are (0, -1), (0, 1),
    /// (10, 1) and (10, -1). A line without length has no direction, and normalizing it would give
    /// NaN.
    /// </summary>
    public static void Line(Vector2 from, Vector2 to, Color color, float width = 2)
    {
        Vector2 way = to - from;
        if (way == Vector2.Zero) return;
        Vector2 side = Vector2.Normalize(new Vector2(-way.Y, way.X)) * (width / 2);
        Sheet?.Surfaces.Add((from - side, from + side, to + side, to - side, color));
    }

    public static void Fill(Rect area, Color color) =>
        Sheet?.Surfaces.Add((area.Min, new Vector2(area.X, area.Max.Y), area.Max, new Vector2(area.Max.X, area.Y), color));

    /// <param name="place">Where its first line begins, on the line that letters stand on.</param>
    /// <param name="outline">Keeps it readable on any ground.</param>
    public static void Label(ReadOnlySpan<char> text, Vector2 place, Color color, float size = 18, Color? outline = null)
    {
        if (Sheet is not { } sheet) return;
        // The count is read before the letters are added, so it is where this text begins.
        sheet.Labels.Add((sheet.Letters.Count, text.Length, place, size, color, outline));
        sheet.Letters.AddRange(text);
    }

    internal static void Draw(DrawList list)
    {
        State now = state.Value;
        // Reads the state directly instead of through Sheet: if nothing was sketched in this
        // frame, the lists still hold older things, which must not appear.
        if (now.Frame != Clock.Frame || now.Surfaces.Count + now.Labels.Count == 0) return;
        list.OpenGroup();
        Material white = GlyphAtlas.Current.White.Plain;
        foreach ((Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color color) in now.Surfaces)
            Write(list.AddQuad(white, null, 0, 0, 0), a, b, c, d, color, GlyphAtlas.WhitePoint, GlyphAtlas.WhitePoint);
        foreach ((int first, int length, Vector2 place, float size, Color color, Color? outline) in now.Labels)
        {
            ReadOnlySpan<char> text = CollectionsMarshal.AsSpan(now.Letters).Slice(first, length);
            // The outline is the same text grown by OUTLINE, two pixels, and goes first so that
            // the letters lie on top of it.
            if (outline is { } edge) Draw(list, text, place, size, edge, OUTLINE);
            Draw(list, text, place, size, color, 0);
        }
        // Highest layer and order with the lowest depth is what SortedItems.Key puts last.
        list.CloseGroup(int.MaxValue, int.MaxValue, float.MinValue);
    }

    private static void Draw(DrawList list, ReadOnlySpan<char> text, Vector2 place, float size, Color color, int growth)
    {
        Font font = Font.Standard;
        // Whole pixels only: a size of 2.6 rounds to 3 and is then raised to 4. Advances and line
        // height use this number too, so that spacing fits the glyphs.
        int pixels = Math.Clamp((int)MathF.Round(size), 4, GlyphAtlas.LARGEST);
        Vector2 at = place;
        foreach (System.Text.Rune letter in text.EnumerateRunes())
        {
            if (letter.Value == '\n')
            {
                at = new Vector2(place.X, at.Y - font.LineHeight * pixels);
                continue;
            }
            Glyph glyph = font.GlyphOf(letter.Value);
            if (!glyph.Ink.IsEmpty)
            {
                GlyphPlace found = GlyphAtlas.Current.Find(glyph, pixels, growth);
                // Only the glyph's place is rounded; the pen keeps its fraction, so errors do not
                // add up along a line. With the pen at (10.4, 20), Left 1, Top 12, Width 8 and
                // Height 15, the glyph reaches from (11, 17) to (19, 32).
                Vector2 low = Round(at) + new Vector2(found.Left, found.Top - found.Height), high = low + new Vector2(found.Width, found.Height);
                Vector2 corner = new Vector2(found.X, found.Y) / found.Page.Size, end = corner + new Vector2(found.Width, found.Height) / found.Page.Size;
                Write(list.AddQuad(found.Page.Plain, null, 0, 0, 0), low, new Vector2(low.X, high.Y), high, new Vector2(high.X, low.Y), color, corner, end);
            }
            at.X += glyph.Advance * pixels;
        }

        static Vector2 Round(Vector2 point) => new(MathF.Round(point.X), MathF.Round(point.Y));
    }

    /// <summary>
    /// Corners come as lower left, upper left, upper right, lower right. Texture rows count from
    /// the top, so the lower corners take end.Y.
    /// </summary>
    private static void Write(Span<Vertex> points, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color color, Vector2 corner, Vector2 end)
    {
        uint shade = color.Premultiplied;
        points[0] = new Vertex(new Vector3(a, 0), shade, new Vector2(corner.X, end.Y), default);
        points[1] = new Vertex(new Vector3(b, 0), shade, corner, default);
        points[2] = new Vertex(new Vector3(c, 0), shade, new Vector2(end.X, corner.Y), default);
        points[3] = new Vertex(new Vector3(d, 0), shade, end, default);
    }
}
