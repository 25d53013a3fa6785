/*
 * Draws a drop earring and glasses as named parts. Glasses takes the rim as a function of an eye's
 * x and a narrowing factor, so one shape serves both eyes in the front and the side view. All
 * joins the earring with two such rims, one round and one heart-shaped.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Earrings and glasses.</summary>
static class Jewellery
{
    /// <summary>
    /// The heart is narrowed while it still stands at 0 and moved afterwards; the other way round,
    /// narrowing would shift it sideways too.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        Drop(), .. Glasses("round", (x, narrow) => Oval(x, -446, 42 * narrow, 43)),
        .. Glasses("heart", (x, narrow) => Heart(0, 0, 47).Scaled(narrow, 1).Moved(x, -440)),
    ];

    /// <summary>Hangs from the earlobe at 0,0.</summary>
    private static Part Drop() => new("any/earring/drop")
    {
        Form(Oval(0, 2, 4.5), Deco, 2.6), Form(Blob(Corner(0, 8), (8, 22), (0, 30), (-8, 22)), Gem, Deco.Line, 2.8), Glint(-2.4, 19, 2, 3.4, 15),
    };

    /// <param name="rim">The rim round an eye at x; narrower for the far one.</param>
    /// <param name="glass">Clear unless given.</param>
    public static IEnumerable<Part> Glasses(string name, Func<double, double, Outline> rim, Paint? glass = null, double tint = .18)
    {
        foreach (var (view, far, farWidth, near, nearWidth) in new[] { ("front", -51, 1, 51, 1), ("side", -81, .72, -8, .96) })
        {
            // Where the bridge meets the rims: -51 + 40 = -11 and 11 in front, -52.2 and -46.4
            // from the side.
            double from = far + 40 * farWidth, to = near - 40 * nearWidth;
            Outline bridge = $"M{from} -452C{from + 6 * farWidth} -462 {to - 6 * nearWidth} -462 {to} -452", bow = "M30 -452L74 -458";
            var part = new Part($"{view}/glasses/{name}") { Line(bridge, 9, Gem.Line) };
            if (view == "side") part.Add([Line(bow, 8, Gem.Line), Line(bow, 4, Gem)]);
            foreach (var edge in new[] { rim(far, farWidth), rim(near, nearWidth) }) part.Add(
                [Dab(edge, glass ?? WHITE, tint), Line(edge, 10, Gem.Line), Line(edge, 5.5, Gem)]);
            // Added after the rims, to cover their dark edges at the joints.
            part.Add(Line(bridge, 4.5, Gem));
            yield return part;
        }
    }
}
