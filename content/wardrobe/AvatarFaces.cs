/*
 * Paints the irises and brows a child can choose for a princess. Irises are built through
 * Eyes.Iris from highlights and extra strokes placed around the iris's own centre, while brows are
 * single tapered brush strokes, the glitter one with stars on top. Colours other than the white
 * highlights come from dyes such as Eye, Deco and Hair, so one shape serves many colourings.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Eyes and brows for the princess a child designs.</summary>
static class AvatarFaces
{
    public static IEnumerable<Part> All => [.. Irises(), .. Brows()];

    /// <summary>
    /// The shared highlight; the defaults put it up and to the left, as y grows downwards. Galaxy
    /// shifts it to make room for its stars.
    /// </summary>
    private static Stroke Light(double x = -8.5, double y = -11) => Dab(Oval(x, y, 9, 11, 12), WHITE);

    /// <summary>
    /// Flower petals stand every 60 degrees and are turned by that same angle, so they point
    /// outwards. The sun's rays divide by 14.0 to stay evenly spaced: whole-number division would
    /// cut the 25.71 degree step to 25.
    /// </summary>
    private static IEnumerable<Part> Irises() =>
    [
        Eyes.Iris("cat", [Light()], Dab(Blob(Corner(0, -28), (6, 0), Corner(0, 28), (-6, 0)), Eye.Line)),
        Eyes.Iris("flower", [Light()],
        [
            .. from i in Enumerable.Range(0, 6) let at = Around(0, 2, 11, i * 60) select Dab(Oval(at.X, at.Y, 8, 6, i * 60), Eye.Light),
            Dab(Oval(0, 2, 8, 9), Eye.Line),
        ]),
        Eyes.Iris("moon", [Dab(Crescent(12.5).Moved(-8, -10), WHITE)]),
        Eyes.Iris("galaxy",
            [
                Light(-9, -13),
                .. from star in Spots((9, -14, 4), (14, 2, 3), (-14, 3, 3.4), (2, 20, 4))
                   select Dab(Star(star.X, star.Y, star.Size, star.Size * .34, -90, false, 4), WHITE),
            ],
            Tint(Between(-20, -30, 20, 30, (0, Eye.Line), (.5, Eye), (1, Deco))), Dab(Oval(0, 1, 11, 15), Eye.Line)),
        Eyes.Iris("sun", [Light()],
        [
            .. from i in Enumerable.Range(0, 14) let a = Around(0, 1, 12, i * 360 / 14.0) let b = Around(0, 1, 27, i * 360 / 14.0)
               select Line(Straight(a.X, a.Y * 1.2, b.X, b.Y * 1.2), 2.8, Eye.Light, .9),
            Dab(Oval(0, 1, 12, 15), Eye.Line),
        ]),
        Eyes.Iris("bubbles", [Light(), Dab(Oval(4, -18, 4), WHITE, .9), Dab(Oval(13, -6, 3), WHITE, .8), Dab(Oval(-13, 6, 3.6), WHITE, .8)]),
        Eyes.Iris("two", [Light()], Tint(Between(0, -32, 0, 32, (0, Eye), (.45, Eye), (.6, Deco), (1, Deco.Light))), Dab(Oval(0, 1, 12, 16), Eye.Line)),
    ];

    /// <summary>For the viewer's left eye: the inner end is at the right.</summary>
    private static IEnumerable<Part> Brows() =>
    [
        Brow("arched", (26, 6, 2), (8, -5, 7), (-12, -7, 6), (-32, 8, .5)), Brow("straight", (27, 0, 5), (6, -2, 7.4), (-14, -1, 6.4), (-32, 4, .5)),
        Brow("bold", (28, 4, 6), (8, -4, 10.5), (-14, -5, 9), (-33, 8, 1)),
        Brow("fine", (25, 5, .5), (6, -4, 3.6), (-14, -4, 3.6), (-31, 7, .5)), Brow("short", (16, 2, 4), (4, -3, 8.6), (-10, 0, 6)),
        Brow("lively", (24, -3, 2), (8, -5, 6.6), (-10, -1, 6.6), (-26, -4, 5), (-36, -12, .5)),
        new("any/brow/glitter")
        {
            Brush(Hair.Line, .85, (24, 4, 1.5), (6, -3, 7), (-14, -3, 6.4), (-30, 8, .5)),
            from star in Spots((14, -1, 4), (0, -4, 5), (-14, -3, 4)) select Dab(Star(star.X, star.Y, star.Size, star.Size * .4, -90, false, 4), Deco),
        },
    ];

    /// <summary>
    /// Points run from the inner end outwards as x, y and width; a last width of .5 gives the fine
    /// tip.
    /// </summary>
    private static Part Brow(string name, params (double X, double Y, double Width)[] points) => new($"any/brow/{name}") { Brush(Hair.Line, .85, points) };
}
