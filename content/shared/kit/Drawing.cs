using SkiaSharp;
using static System.FormattableString;

namespace DrawingKit;

/// <summary>One picture. What is drawn later lies on top. Measures are pixels of a 1280x720 view; y runs down.</summary>
/// <param name="name">Folder and file without ending: "room/ball".</param>
/// <param name="left">The picture's left edge; 0 unless something reaches further out.</param>
/// <param name="top">Its upper edge.</param>
public sealed class Drawing(string name, double width, double height, string? title = null, double left = 0, double top = 0)
{
    private readonly List<string> definitions = [], elements = [];
    private readonly Dictionary<string, string> ids = [];
    private Color? silhouette;
    private int depth = 1;

    public string Name => name;
    public double Left => left;
    public double Right => left + width;

    /// <summary>How much of each side keeps its form when the game stretches the picture: left, top, right, bottom.</summary>
    public (double Left, double Top, double Right, double Bottom)? Border { get; init; }

    /// <summary>The point it is held by when it stands in the world; 0,0 unless set.</summary>
    public (double X, double Y)? Pivot { get; init; }

    /// <summary>A body: lit from the upper left, touched up as far as its edge, then outlined.</summary>
    public void Form(Shape shape, Material material, double outline, params ReadOnlySpan<Touch> touches) =>
        Form(shape, material, outline, material.Outline, touches);

    /// <summary>A body with an outline of another colour.</summary>
    public void Form(Shape shape, Material material, double outline, Color outlineColor, params ReadOnlySpan<Touch> touches)
    {
        Dab(shape, material.Paint);
        if (touches.Length > 0)
            using (Inside(shape))
                foreach (Touch touch in touches) Add(touch, material);
        Line(shape, outline, outlineColor);
    }

    /// <summary>A small piece in one colour, outlined: a sticker, a leaf, a buttonhole.</summary>
    public void Flat(Shape shape, Paint paint, double outline, Paint outlinePaint)
    {
        Dab(shape, paint);
        Line(shape, outline, outlinePaint);
    }

    public void Dab(Shape shape, Paint paint, double opacity = 1, double blur = 0) => Add(Kit.Dab(shape, paint, opacity, blur));

    public void Line(Shape line, double width, Paint paint, double opacity = 1, double blur = 0, string? stitches = null) =>
        Add(Kit.Line(line, width, paint, opacity, blur, stitches));

    /// <summary>A rope, a wire, a handle: a line with an outline.</summary>
    public void Cord(Shape line, double width, Paint paint, double outlineWidth, Paint outlinePaint)
    {
        Line(line, outlineWidth, outlinePaint);
        Line(line, width, paint);
    }

    /// <summary>The same small shape at many places: wallpaper, confetti. It is stored once.</summary>
    public void Stamp(Shape shape, double x, double y, Paint paint, double opacity = 1)
    {
        string stamp = Define($"<path id=\"*\" d=\"{shape}\"/>");
        Write(Invariant($"<use href=\"#{stamp}\" transform=\"translate({x:0.#} {y:0.#})\" fill=\"{paint.In(this)}\" opacity=\"{opacity:0.##}\"/>"));
    }

    /// <summary>The soft plum patch under everything that stands; its middle a little to the right.</summary>
    public void ContactShadow(double x, double y, double rx, double ry, double strength = .5) =>
        Dab(Kit.Oval(x, y, rx, ry), Blend.Round((0, "#5b2350".Veil(strength)), (.55, "#5b2350".Veil(strength * .6)), (1, "#5b2350".Veil(0))));

    /// <summary>Light round a lamp or a jewel, gone at the radius.</summary>
    public void Glow(double x, double y, double radius, Color middle, Color edge, double strength = .9) =>
        Dab(Kit.Oval(x, y, radius), Blend.Round((0, middle.Veil(strength)), (1, edge.Veil(0))));

    /// <summary>A named part that the game can move, swap or hide.</summary>
    /// <param name="pivot">The point it turns or grows about.</param>
    /// <param name="hidden">A later state: the game shows it when its time comes.</param>
    public Scope Group(string name, (double X, double Y)? pivot = null, bool hidden = false) => Open(
        silhouette != null ? "" : $" id=\"{name}\"",
        pivot is { } p ? Invariant($" data-pivot=\"{p.X:0.#} {p.Y:0.#}\"") : "",
        hidden ? " display=\"none\"" : "");

    /// <summary>Moves 0,0 here, turned clockwise by degrees, then scaled.</summary>
    public Scope Place(double x, double y, double turn = 0, double scale = 1, double? scaleY = null) => Open(
        Invariant($" transform=\"translate({x:0.##} {y:0.##})"),
        turn == 0 ? "" : Invariant($" rotate({turn:0.##})"),
        scale == 1 && scaleY == null ? "" : Invariant($" scale({scale:0.###} {scaleY ?? scale:0.###})"), "\"");

    /// <summary>Shows what follows only where this shape is.</summary>
    public Scope Inside(Shape shape) => Open(
        $" clip-path=\"url(#{Define($"<clipPath id=\"*\"><path d=\"{shape}\"{(shape.HasHoles ? " clip-rule=\"evenodd\"" : "")}/></clipPath>")})\"");

    /// <summary>Makes what follows translucent as a whole.</summary>
    public Scope Fade(double opacity) => Open(Invariant($" opacity=\"{opacity:0.##}\""));

    /// <summary>Draws what follows in one colour, as its shadow.</summary>
    public Scope Silhouette(Color color)
    {
        Scope scope = Open();
        silhouette = color;
        return scope;
    }

    /// <summary>A named place without a picture: a seat, a pillow, the spot where an egg lies.</summary>
    public void Mark(string name, double x, double y) => Write(Invariant($"<g id=\"{name}\" transform=\"translate({x:0.#} {y:0.#})\"/>"));

    /// <summary>Lays another drawing on this one, at the same measures.</summary>
    public void Put(Drawing other)
    {
        definitions.AddRange(other.definitions);
        elements.AddRange(other.elements);
    }

    /// <summary>Puts a touch on the bare picture.</summary>
    public void Add(Touch touch) => Add(touch, Kit.Cream);

    /// <summary>The picture as SVG, with its named groups and marks.</summary>
    public string Svg => string.Join('\n', [
        Invariant($"<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"{width}\" height=\"{height}\" viewBox=\"{left} {top} {width} {height}\"{Held}>"),
        $"  <title>{title ?? name}</title>", "  <defs>", .. definitions, "  </defs>", .. elements, "</svg>", ""]);

    private string Held => (Border is { } b ? Invariant($" data-border=\"{b.Left} {b.Top} {b.Right} {b.Bottom}\"") : "")
        + (Pivot is { } p ? Invariant($" data-pivot=\"{p.X} {p.Y}\"") : "");

    /// <summary>Stores a blend, clip or filter once, however often it is used; * stands for its id.</summary>
    /// <param name="user">Part of what makes it different from others.</param>
    internal string Define(string definition, string user = "")
    {
        if (ids.TryGetValue(definition + user, out string? id)) return id;
        ids[definition + user] = id = $"{Path.GetFileName(name)}-{ids.Count + 1}";
        definitions.Add("    " + definition.Replace("\"*\"", $"\"{id}\""));
        return id;
    }

    private void Add(Touch touch, Material under)
    {
        if (touch.Name != null)
        {
            using (Group(touch.Name))
                foreach (Touch part in touch.Parts) Add(part, under);
            return;
        }
        if (touch.Width == 0) return;

        Paint paint = silhouette ?? touch.Paint ?? (touch.IsLight ? under.Light : under.Shade);
        string look = touch.Width is { } width
            ? Invariant($"fill=\"none\" stroke=\"{paint.In(this)}\" stroke-width=\"{width:0.##}\" stroke-linejoin=\"round\" stroke-linecap=\"round\"")
            : $"fill=\"{paint.In(this)}\"" + (touch.Shape.HasHoles ? " fill-rule=\"evenodd\"" : "");
        if (touch.Stitches != null) look += $" stroke-dasharray=\"{touch.Stitches}\"";
        if (touch.Opacity * paint.Opacity < 1) look += Invariant($" opacity=\"{touch.Opacity * paint.Opacity:0.###}\"");
        // each its own filter: Svg.Skia takes two blurred pieces of equal size and filter for one and the same, whatever their colours
        if (touch.Blur > 0) look += $" filter=\"url(#{Define(Soften(touch), $"{touch.Shape}{look}")})\"";
        Write($"<path d=\"{touch.Shape}\" {look}/>");
    }

    // the region is given in picture measures: one relative to the shape would drop upright and level lines;
    // no larger than the blurred shape, or each costs as much as the whole picture
    private static string Soften(Touch touch)
    {
        using SKPath path = SKPath.ParseSvgPathData(touch.Shape.ToString());
        SKRect box = path.TightBounds;
        float reach = (float)(3 * touch.Blur + (touch.Width ?? 0) / 2 + 1);
        box.Inflate(reach, reach);
        return Invariant($"<filter id=\"*\" filterUnits=\"userSpaceOnUse\" x=\"{box.Left:0}\" y=\"{box.Top:0}\" width=\"{box.Width + 1:0}\" height=\"{box.Height + 1:0}\"><feGaussianBlur stdDeviation=\"{touch.Blur:0.##}\"/></filter>");
    }

    private Scope Open(params string[] attributes)
    {
        Write($"<g{string.Concat(attributes)}>");
        depth++;
        return new(this, silhouette);
    }

    private void Write(string element) => elements.Add(new string(' ', 2 * depth) + element);

    /// <summary>Ends with the block of its using statement.</summary>
    public readonly struct Scope(Drawing drawing, Color? silhouette) : IDisposable
    {
        public void Dispose()
        {
            drawing.silhouette = silhouette;
            drawing.depth--;
            drawing.Write("</g>");
        }
    }
}
