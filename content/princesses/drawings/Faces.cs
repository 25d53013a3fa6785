/*
 * Builds the parts of the face, each named by view, kind and variant, such as front/paint/stars.
 * All gathers the heads, the small features and the marks, and a second read of it draws them
 * afresh. Heads and marks use the figure's own coordinates, where y grows downwards and the front
 * head runs from -590 to -351, while brow, nose and cheek are drawn around their own zero point
 * and serve both views. Marks works out both views in one loop from shared front coordinates.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Head, nose, cheeks, brows, and what is painted on the skin.</summary>
static class Faces
{
    public static IEnumerable<Part> All => [HeadFromTheFront(), HeadFromTheSide(), Brow(), Nose(), Cheek(), .. Marks()];

    /// <summary>The head's outline; hair casts its shadow inside it.</summary>
    public static Outline Front { get; } = Even((0, -590), (64, -575), (103, -530), (112, -476), (103, -430), (77, -391), (38, -362), (0, -351));

    /// <summary>Three-quarter view, towards the viewer's left.</summary>
    public static Outline Side { get; } = Blob((6, -592), (-50, -580), (-92, -545), (-109, -494), (-106, -458), (-110, -428), (-98, -394), (-68, -362),
        (-36, -352), (4, -362), (44, -384), (86, -420), (110, -474), (102, -534), (62, -578));

    /// <summary>
    /// The ears come first so that the head covers their inner halves. The tint leaves the middle
    /// clear up to .62 of its radius, about 77 units across, and then darkens towards the rim.
    /// </summary>
    private static Part HeadFromTheFront() => new("front/head/plain")
    {
        Form(Oval(-112, -452, 15, 21, 12) + Oval(112, -452, 15, 21, -12), Skin, 3.5),
        Sides.Select(s => Brush(Skin.Shade, 1, (s * 107, -464, .5), (s * 117, -458, 4), (s * 115, -446, 4), (s * 110, -442, .5))),
        Form(Front, Skin, 3.5, Tint(Around(0, -470, 125, 127.5, (0, Skin.Veil(0)), (.62, Skin.Veil(0)), (1, Skin.Shade.Veil(.75))))),
    };

    /// <summary>
    /// Only the near ear shows, and it follows the head so that it lies on top of it.
    /// </summary>
    private static Part HeadFromTheSide() => new("side/head/plain")
    {
        Form(Side, Skin, 3.5, Tint(Around(-20, -470, 130, 130, (0, Skin.Veil(0)), (.62, Skin.Veil(0)), (1, Skin.Shade.Veil(.75))))),
        Form(Blob((64, -466), (78, -474), (88, -462), (84, -442), (72, -430), (64, -438)), Skin, 3),
        Brush(Skin.Shade, 1, (72, -462, .5), (80, -460, 3), (78, -446, 3), (72, -440, .5)),
    };

    private static Part Brow() => new("any/brow/soft") { Brush(Hair.Line, .85, (24, 4, 1.5), (6, -3, 6.5), (-14, -3, 6), (-30, 8, .5)) };

    private static Part Nose() => new("any/nose/button")
    {
        Brush(Skin.Line, .8, (-6, 1, .5), (-1, 5, 3.2), (6, 2, .5)),
        Dab(Oval(-1, -5, 4.5, 3.5), Skin.Light, .7),
    };

    private static Part Cheek() => new("any/cheek/rosy")
    {
        Dab(Oval(0, 0, 23, 16), Around(0, 0, 23, 16, (0, Blush.Veil(.66)), (.5, Blush.Veil(.36)), (1, Blush.Veil(0)))),
    };

    /// <summary>Freckles and painted marks. From the side the far cheek is narrow and some of them are hidden.</summary>
    private static IEnumerable<Part> Marks()
    {
        const double Y = -408;
        foreach (var view in new[] { "front", "side" })
        {
            var isFront = view == "front";
            // Maps a front x to the current view. From the side the middle of the face moves to
            // -46, the near half shrinks to .96 and the far half to .6: 65 becomes 16.4, and -65
            // becomes -85.
            double Across(double x) => isFront ? x : -46 + x * (x > 0 ? .96 : .6);

            yield return new($"{view}/paint/freckles")
            {
                from s in Sides
                from spot in Spots((50, 1, 2.7), (63, -5, 2.5), (75, 2, 2.7), (60, 9, 2.4), (36, 5, 2.2))
                select Dab(Oval(Across(s * spot.X), Y + spot.Y, spot.Size), Skin.Dark, .75),
            };
            yield return new($"{view}/paint/beauty-spot") { Dab(Oval(Across(47), Y + 22, 3.4), Skin.Line) };
            yield return new($"{view}/paint/stars")
            {
                from star in Spots((-66, 3, 8), (-53, 13, 5), (66, 3, 8), (53, 13, 5))
                select Dab(Star(Across(star.X), Y + star.Y, star.Size, star.Size * .46), Deco),
            };
            // Each scale is an open arc 12 wide; its control points lie 8 lower, so the curve
            // itself dips 6.
            yield return new($"{view}/paint/scales")
            {
                from s in Sides
                from scale in Places((72, -2), (60, 2), (66, 11), (78, 8), (54, 12))
                let x = Across(s * scale.X)
                let y = Y + scale.Y
                select Line($"M{x - 6} {y}C{x - 5} {y + 8} {x + 5} {y + 8} {x + 6} {y}", 2.6, Main, .8),
            };
            // From the side only the near eye gets its stroke, which is shifted by -56 without
            // being squeezed: 82 becomes 26.
            yield return new($"{view}/paint/kohl")
            {
                from s in isFront ? Sides : [1]
                let x = isFront ? 0 : -56
                select Brush(Lash, 1, (s * 82 + x, Y - 28, 5), (s * 94 + x, Y - 33, 5), (s * 112 + x, Y - 44, .5)),
            };
            yield return new($"{view}/paint/hearts")
            {
                from s in Sides
                select Dab(Heart(Across(s * 65), Y + 3, s > 0 || isFront ? 9 : 7, s * 10), Gem, .9),
            };
            // The painted nose needs its own x, as Across(0) would give -46 from the side.
            var nose = isFront ? 0 : -58;
            // The middle point takes the mean height of root and tip, so a whisker stays straight:
            // the upper one runs through Y + 2, Y - 1 and Y - 4.
            yield return new($"{view}/paint/whiskers")
            {
                from s in Sides
                from whisker in new[] { new { Root = 2.0, Tip = -4.0 }, new { Root = 12.0, Tip = 13.0 } }
                select Brush(Skin.Line, .8, (Across(s * 58), Y + whisker.Root, .5), (Across(s * 78), Y + (whisker.Root + whisker.Tip) / 2, 3),
                    (Across(s * 98), Y + whisker.Tip, .5)),
                Form(Blob((nose - 7, Y - 7), (nose, Y - 9), (nose + 7, Y - 7), (nose, Y + 1)), Gem, 2),
            };
        }
    }
}
