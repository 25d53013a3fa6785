using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Patterns that cover a garment. They widen with it: on a skirt their rows fan out from the waist.</summary>
static class Fabrics
{
    public delegate IEnumerable<Stroke> Fabric(Outline cut);

    public static Fabric Plain { get; } = _ => [];

    /// <summary>Prints in rows, each row between the places of the one above.</summary>
    /// <param name="size">Of a print at the waist; below they grow a little.</param>
    public static Fabric Strewn(Prints.Print print, double size, double step = 34, double across = .5) => cut =>
    {
        var box = cut.Box;
        var halfWidth = cut.HalfWidth();
        List<Stroke> strokes = [];
        var row = 0;
        for (var y = box.Top + step * .62; y < box.Bottom - size * .4; y += step * (1 + .06 * row), row++)
        {
            var grown = size * (1 + .07 * row);
            for (var i = -4; i <= 4; i++)
            {
                var share = (i + (row % 2 == 0 ? 0 : .5)) * across;
                if (Abs(share) < 1.05) strokes.AddRange(Ornament(share * halfWidth(y), y + 4 * (1 - share * share), print(grown)));
            }
        }
        return strokes;
    };

    public static Fabric Dotted(Paint color, double size, double step = 22) => Strewn(radius => [Dab(Oval(0, 0, radius), color)], size, step, .34);

    /// <summary>Bands round the body that hang a little in the middle.</summary>
    public static Fabric Banded(double width, double gap, params Paint[] colors) => cut =>
    {
        var box = cut.Box;
        List<Stroke> strokes = [];
        var i = 0;
        for (var y = box.Top + gap; y < box.Bottom + width; y += width + gap, i++) strokes.Add(Line(Hoop(box, y), width, colors[i % colors.Length]));
        return strokes;
    };

    /// <summary>Stripes from the waist down.</summary>
    public static Fabric Striped(int count, double share, params Paint[] colors) => cut =>
    {
        var box = cut.Box;
        var halfWidth = cut.HalfWidth();
        double top = halfWidth(box.Top + 2), foot = halfWidth(box.Bottom - 14) * 1.04;
        return from i in Enumerable.Range(0, count)
               let a = -1 + 2.0 * (i + .5 - share / 2) / count
               let b = -1 + 2.0 * (i + .5 + share / 2) / count
               select Dab(Facet((a * top, box.Top - 4), (b * top, box.Top - 4), (b * foot, box.Bottom + 4), (a * foot, box.Bottom + 4)),
                   colors[i % colors.Length]);
    };

    /// <summary>Checks: stripes both ways, darker where they cross.</summary>
    public static Fabric Checked(Dye color, int columns, double step) => cut =>
    {
        var box = cut.Box;
        List<Stroke> strokes = [.. Striped(columns, .5, color.Veil(.55))(cut)];
        for (var y = box.Top + step * .5; y < box.Bottom + step; y += step * 2) strokes.Add(Line(Hoop(box, y), step, color, .55));
        return strokes;
    };

    /// <summary>Both patterns, the second over the first.</summary>
    public static Fabric With(this Fabric first, Fabric second) => cut => [.. first(cut), .. second(cut)];

    public static Fabric With(this Fabric first, params Stroke[] more) => cut => [.. first(cut), .. more];

    /// <summary>Soft folds from the waist, and darker towards both sides; a print lies in the same shadow as its cloth.</summary>
    public static IEnumerable<Stroke> Shadow(Outline cut, Dye cloth) =>
        [.. Skirts.Folds([-26, -9, 10, 25], -240, cut.Box.Bottom - 12, cut.Box.Right / 36 - .9, cloth.Line, .14, 9), Roundness(cut, cloth)];

    /// <summary>Darker towards both sides, prints too.</summary>
    public static Stroke Roundness(Outline cut, Dye cloth)
    {
        var (line, side) = (cloth.Line, cut.Box.Right);
        return Tint(Between(-side, 0, side, 0, (0, line.Veil(.22)), (.3, line.Veil(0)), (.72, line.Veil(0)), (1, line.Veil(.26))));
    }

    private static Outline Hoop(Box box, double y)
    {
        double wide = Max(-box.Left, box.Right) + 6, sag = wide * .12;
        return $"M{-wide} {y - sag * .4}C{-wide * .4} {y + sag} {wide * .4} {y + sag} {wide} {y - sag * .4}";
    }
}
