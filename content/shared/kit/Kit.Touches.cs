namespace DrawingKit;

/// <summary>What the brush can do.</summary>
public static partial class Kit
{
    /// <summary>The one bright patch, upper left.</summary>
    public static Touch Gloss(Shape shape, double opacity = .9, double blur = 3, Paint? paint = null) =>
        new() { Shape = shape, Opacity = opacity, Blur = blur, Paint = paint, IsLight = true };

    /// <summary>A broad soft patch of shade, right and below.</summary>
    public static Touch Shade(Shape shape, double opacity = .5, double blur = 8, Paint? paint = null) =>
        new() { Shape = shape, Opacity = opacity, Blur = blur, Paint = paint };

    /// <summary>A bright line just inside an edge that faces the sun.</summary>
    public static Touch Glint(Shape line, double width, double opacity = .9, double blur = 2, Paint? paint = null) =>
        new() { Shape = line, Width = width, Opacity = opacity, Blur = blur, Paint = paint, IsLight = true };

    /// <summary>A dark line: a fold, a gap between boards, an edge that turns away from the sun.</summary>
    public static Touch Crease(Shape line, double width, double opacity = .5, double blur = 3, Paint? paint = null) =>
        new() { Shape = line, Width = width, Opacity = opacity, Blur = blur, Paint = paint };

    /// <summary>A patch of any colour: a pattern, a dot, a glow.</summary>
    public static Touch Dab(Shape shape, Paint paint, double opacity = 1, double blur = 0) =>
        new() { Shape = shape, Paint = paint, Opacity = opacity, Blur = blur };

    /// <summary>A line of any colour.</summary>
    /// <param name="stitches">Lengths of stitch and gap, for seams: "5 5".</param>
    public static Touch Line(Shape line, double width, Paint paint, double opacity = 1, double blur = 0, string? stitches = null) =>
        new() { Shape = line, Width = width, Paint = paint, Opacity = opacity, Blur = blur, Stitches = stitches };

    /// <summary>Touches the game finds by name, to change or hide them.</summary>
    public static Touch Pattern(string name, params Touch[] parts) => new() { Name = name, Parts = parts };
}
