using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;

namespace Princesses;

/// <summary>One stroke of the brush: a patch, a line, or a form with strokes inside it.</summary>
sealed record Stroke
{
    /// <summary>None: the whole form it lies in.</summary>
    private Outline? Outline { get; init; }
    private Paint? FillPaint { get; init; }
    private Paint? LinePaint { get; init; }
    private double Width { get; init; }

    private Outline? Edge { get; init; }
    private Stroke[] Inside { get; init; } = [];
    private double Opacity { get; init; } = 1;

    /// <summary>The middle of an ornament, which keeps its shape on cloth that is bent.</summary>
    private (double X, double Y)? Middle { get; init; }

    /// <summary>A body with a line round it in the deep tint of its colour, and strokes that end at its edge.</summary>
    /// <param name="width">Of the line, which lies outside the outline; 0 for none.</param>
    public static Stroke Form(Outline outline, Dye color, double width, params IEnumerable<Stroke> inside) => Form(outline, color, color.Line, width, inside);

    public static Stroke Form(Outline outline, Paint fill, Paint line, double width, params IEnumerable<Stroke> inside) =>
        new() { Outline = outline, FillPaint = fill, LinePaint = line, Width = 2 * width, Inside = [.. inside] };

    /// <summary>Open where it meets another form, as an arm is at the shoulder: it has its line only along the edge.</summary>
    public Stroke OpenBut(Outline edge) => this with { Edge = edge };

    /// <summary>Colour that covers the form it lies in.</summary>
    public static Stroke Tint(Paint paint, double opacity = 1) => new() { FillPaint = paint, Opacity = opacity };

    public static Stroke Dab(Outline outline, Paint paint, double opacity = 1) => new() { Outline = outline, FillPaint = paint, Opacity = opacity };

    /// <summary>A line that swells and thins; see <see cref="Strand"/>.</summary>
    public static Stroke Brush(Paint paint, double opacity, params ReadOnlySpan<(double X, double Y, double Width)> points) =>
        Dab(Strand(points), paint, opacity);

    public static Stroke Line(Outline line, double width, Paint paint, double opacity = 1) => new()
    {
        Outline = line, LinePaint = paint, Width = width, Opacity = opacity,
    };

    /// <summary>A ribbon, a cord, a belt: a line with an outline.</summary>
    public static Stroke[] Band(Outline line, double width, Dye color, double edge = 2.5) =>
    [
        Line(line, width + 2 * edge, color.Line), Line(line, width, color),
    ];
    public static Stroke[] Band(Outline line, double width, Paint paint, Paint edge) => [Line(line, width + 5, edge), Line(line, width, paint)];

    /// <summary>A round thing that stays round: a button, a berry.</summary>
    public static Stroke Dot(double x, double y, double radius, Paint paint, double opacity = 1) => Dab(Oval(x, y, radius), paint, opacity) with
    {
        Middle = (x, y),
    };

    /// <summary>An ornament, drawn about 0,0, set down on cloth. It moves with the cloth without being bent.</summary>
    public static IEnumerable<Stroke> Ornament(double x, double y, params IEnumerable<Stroke> strokes) => strokes.Select(stroke => stroke.Set(x, y));

    /// <summary>All of them translucent as one.</summary>
    public static Stroke Sheer(double opacity, Stroke form) => form with { Opacity = opacity };

    /// <summary>Strokes that show only on a body that is not drawn itself: a shadow on the face, paint on a cheek.</summary>
    public static Stroke On(Outline body, double opacity, IEnumerable<Stroke> strokes) => new() { Outline = body, Opacity = opacity, Inside = [.. strokes] };

    /// <summary>The form in one colour, lower by the drop.</summary>
    public Stroke Silhouette(Paint paint, double drop) => Dab(Outline!.Moved(0, drop), paint);

    /// <summary>The edge of a form that hides what lies behind it.</summary>
    public Outline? Body => FillPaint != null && LinePaint != null ? Outline : null;

    public Box Box
    {
        get
        {
            var room = Outline!.Box.Grown((LinePaint == null ? 0 : Width / 2) + 1);
            return Edge == null ? room : room.With(Edge.Box.Grown(Width / 2 + 1));
        }
    }

    private Stroke Set(double x, double y) => this with
    {
        Outline = Outline?.Moved(x, y), Edge = Edge?.Moved(x, y), Middle = (x, y), Inside = [.. Inside.Select(stroke => stroke.Set(x, y))],
    };

    public Stroke Moved(double x, double y) => this with
    {
        Outline = Outline?.Moved(x, y), Edge = Edge?.Moved(x, y), Middle = Middle is { } middle ? (middle.X + x, middle.Y + y) : null,
        Inside = [.. Inside.Select(stroke => stroke.Moved(x, y))],
    };

    /// <summary>Turned clockwise about 0,0.</summary>
    public Stroke Turned(double degrees) => this with
    {
        Outline = Outline?.Turned(degrees), Edge = Edge?.Turned(degrees), Inside = [.. Inside.Select(stroke => stroke.Turned(degrees))],
    };

    /// <summary>Moves with the cloth it is painted on.</summary>
    /// <param name="withPaint">So do its blends of colours.</param>
    public Stroke Bent(Func<double, double, (double X, double Y)> cloth, bool withPaint = false)
    {
        var place = cloth;
        if (Middle is { } middle)
        {
            var (x, y) = cloth(middle.X, middle.Y);
            // near the edge of a round body it is seen at a slant
            var narrow = Clamp((cloth(middle.X + 2, middle.Y).X - cloth(middle.X - 2, middle.Y).X) / 4, .3, 1);
            place = (px, py) => (x + (px - middle.X) * narrow, y + py - middle.Y);
        }
        return this with
        {
            Outline = Outline?.Bent(place), Edge = Edge?.Bent(place), Inside = [.. Inside.Select(stroke => stroke.Bent(cloth, withPaint))],
            FillPaint = withPaint ? FillPaint?.Bent(place) : FillPaint, LinePaint = withPaint ? LinePaint?.Bent(place) : LinePaint,
        };
    }

    /// <summary>Seen in a mirror, as the left sleeve is the right one.</summary>
    public Stroke Mirrored() => this with { Outline = Outline?.Mirrored(), Edge = Edge?.Mirrored(), Inside = [.. Inside.Select(stroke => stroke.Mirrored())] };

    public void Draw(Drawing art) => Draw(art, Outline!);

    private void Draw(Drawing art, Outline form)
    {
        var outline = Outline ?? form;
        if (Inside.Length == 0)
        {
            if (LinePaint != null) art.Line(Edge ?? outline, Width, LinePaint, Opacity);
            if (FillPaint != null) art.Dab(outline, FillPaint, Opacity);
            return;
        }
        if (Opacity < 1)
        {
            using (art.Fade(Opacity)) (this with { Opacity = 1 }).Draw(art, form);
            return;
        }
        if (LinePaint != null) art.Line(Edge ?? outline, Width, LinePaint);
        using (art.Inside(outline))
        {
            if (FillPaint != null) art.Dab(Room(outline), FillPaint);
            foreach (var stroke in Inside) stroke.Draw(art, Room(outline));
        }
    }

    // what is cut at the edge anyway need not follow it
    private static Outline Room(Outline outline)
    {
        var (left, top, right, bottom) = outline.Box.Grown(2);
        return Facet((left, top), (right, top), (right, bottom), (left, bottom));
    }
}
