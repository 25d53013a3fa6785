/*
 * Supplies pictures as methods from a size to strokes, matching the Print delegate, so a caller
 * can hand one over by name to be strewn over cloth, or call it and place the result as an
 * ornament. Points are given as fractions of the size, with y growing downwards, and later strokes
 * lie over earlier ones. Some pictures take their colours from the dyes; others have fixed ones,
 * which do not follow the cloth.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>
/// Small pictures for cloth, shoes and cheeks, drawn about 0,0 and about as wide as 2 times their size. They have no outline of their own colour
/// beyond what makes them readable from afar.
/// </summary>
static class Prints
{
    /// <summary>
    /// A method fits only if the size is its single parameter. Petals and Rainbow are iterators, so
    /// their strokes are worked out again each time the sequence is walked.
    /// </summary>
    public delegate IEnumerable<Stroke> Print(double size);

    private const string INK = "#4a2a4a";

    public static IEnumerable<Stroke> HeartPrint(double size) =>
    [
        Form(Heart(0, 0, size), Gem, size * .12, Glint(-size * .4, -size * .45, size * .22, size * .13, -35)),
    ];

    public static IEnumerable<Stroke> StarPrint(double size) =>
    [
        Form(Star(0, 0, size * 1.1), Deco, size * .12, Dab(Star(-size * .06, -size * .08, size * .62), Deco.Light, .8)),
    ];

    public static IEnumerable<Stroke> Daisy(double size) => Petals(size, 7, WHITE, Deco);

    public static IEnumerable<Stroke> Blossom(double size) => Petals(size, 5, Gem, Deco);

    /// <summary>
    /// Daisy and Blossom differ only in count and petal colour. Petals sit .6 of the size from the
    /// middle and reach .42 further, so a flower ends at about 1.02 of the size.
    /// </summary>
    private static IEnumerable<Stroke> Petals(double size, int count, Paint petals, Paint middle)
    {
        for (var i = 0; i < count; i++)
        {
            // Starts at -90, straight up. 360.0 keeps the fraction: with seven petals the step is
            // 51.43 degrees, where whole numbers would give 51 and leave a wider last gap.
            var (x, y) = Around(0, 0, size * .6, -90 + 360.0 / count * i);
            // Turning by the same angle points the long axis outwards. The width follows the
            // spacing: seven petals stand .52 apart and are 2 * .26 wide, five stand .71 apart and
            // are 2 * .36 wide, so neighbours just meet.
            yield return Dab(Oval(x, y, size * .42, size * (count > 5 ? .26 : .36), -90 + 360.0 / count * i), petals);
        }
        // Last, as its radius of .3 covers the inner ends of the petals, which lie at .18.
        yield return Dab(Oval(0, 0, size * .3), middle);
    }

    /// <summary>
    /// Seeds are stored as fractions and multiplied by the size: at 10, (0, .14) becomes (0, 1.4).
    /// The leaves follow the fruit so that they cover its upper edge.
    /// </summary>
    public static IEnumerable<Stroke> Strawberry(double size)
    {
        var s = size;
        return
        [
            Form(Blob((0, -s * .6), (s * .7, -s * .55), (s * .62, s * .25), (0, s), (-s * .62, s * .25), (-s * .7, -s * .55)), "#ff4f6a", "#a81f42", s * .1,
                from seed in Places((-.32, -.2), (.3, -.16), (0, .14), (-.24, .46), (.24, .46))
                select Dab(Oval(seed.X * s, seed.Y * s, s * .07, s * .1), "#ffe9a8")),
            Dab(Star(0, -s * .62, s * .5, s * .2, -90), "#5fae4a"),
        ];
    }

    /// <summary>
    /// The side term lowers the right cherry by .06 of the size and raises the left one by as much.
    /// The stalks start inside the cherries, which are drawn later and hide those ends. The glint's
    /// offset is not mirrored, so both shine on the left.
    /// </summary>
    public static IEnumerable<Stroke> Cherries(double size)
    {
        var s = size;
        return
        [
            Line(Curve((-s * .45, s * .3), (-s * .1, -s * .5), (s * .25, -s * .85)) + Curve((s * .45, s * .4), (s * .4, -s * .3), (s * .25, -s * .85)),
                s * .13, "#4f8a3a"),
            Dab(Blob(Corner(s * .25, -s * .85), (s * .6, -s * 1.05), Corner(s * 1.05, -s * .75), (s * .6, -s * .62)), "#6fbf4a"),
            .. Sides.SelectMany<int, Stroke>(side =>
            [
                Form(Oval(side * s * .46, s * .48 + side * s * .06, s * .42), "#f0405a", "#9a1f3a", s * .09),
                Glint(side * s * .46 - s * .14, s * .36 + side * s * .06, s * .11, s * .08, -30),
            ]),
        ];
    }

    public static IEnumerable<Stroke> Rainbow(double size)
    {
        string[] colors = ["#ff7f9c", "#ffb86b", "#ffe97a", "#8fe0a0", "#8fc4ff"];
        for (var i = 0; i < colors.Length; i++)
        {
            // Radii run 1, .84, .68, .52 and .36 of the size. Bands are .19 wide at a step of .16,
            // so they overlap by .03 and no cloth shows between. An eighth colour would make the
            // radius negative.
            var r = size * (1 - i * .16);
            // A cubic curve rises to three quarters of the height of its handles, and .75 * 1.33
            // is about 1, so each arch is as high as its radius and looks like a half circle.
            yield return Line($"M{-r} {size * .45}C{-r} {-r * 1.33 + size * .45} {r} {-r * 1.33 + size * .45} {r} {size * .45}", size * .19, colors[i]);
        }
        // The clouds come last to hide the cut ends of the bands, which all stand at .45 of the
        // size.
        yield return Dab(
            Oval(-size * .78, size * .5, size * .34, size * .26) + Oval(-size * .5, size * .56, size * .26, size * .2) +
                Oval(size * .78, size * .5, size * .34, size * .26) + Oval(size * .5, size * .56, size * .26, size * .2),
            WHITE);
    }

    /// <summary>A kitten's face in the colour of the second cloth.</summary>
    public static IEnumerable<Stroke> Kitten(double size) =>
    [
        Form(
            Blob((0, -size * .62), (size * .42, -size * .6), Corner(size * .86, -size * .98), (size, -size * .1), (size * .66, size * .62), (0, size * .78),
                (-size * .66, size * .62), (-size, -size * .1), Corner(-size * .86, -size * .98), (-size * .42, -size * .6)),
            Trim, size * .13),
        .. Sides.SelectMany<int, Stroke>(s =>
        [
            Dab(Blob(Corner(s * size * .76, -size * .74), (s * size * .82, -size * .36), (s * size * .5, -size * .52)), "#ff9fb8"),
            Dab(Oval(s * size * .4, 0, size * .13, size * .17), INK), Dab(Oval(s * size * .62, size * .26, size * .16, size * .1), "#ff9fb8", .8),
        ]),
        Dab(Oval(0, size * .16, size * .1, size * .07), "#ff6f8f"),
        Line($"M{-size * .2} {size * .34}Q{-size * .1} {size * .44} 0 {size * .3}Q{size * .1} {size * .44} {size * .2} {size * .34}", size * .08, INK),
    ];

    /// <summary>
    /// The ears are joined to the head before it becomes a Form, so one line runs round all three.
    /// They rise to about 1.4 of the size while the chin ends at .84, so the picture stands higher
    /// than its centre.
    /// </summary>
    public static IEnumerable<Stroke> Bunny(double size) =>
    [
        Form(
            Sides.Aggregate(Oval(0, size * .14, size * .82, size * .7), (head, s) => head +
                Strand((s * size * .3, -size * .3, size * .42), (s * size * .42, -size * .9, size * .46), (s * size * .34, -size * 1.4, size * .2))),
            Trim, size * .13,
            from s in Sides
            let ear = Strand((s * size * .34, -size * .5, size * .16), (s * size * .42, -size * .9, size * .2), (s * size * .36, -size * 1.24, size * .06))
            select Dab(ear, "#ffb0c8")),
        .. Sides.SelectMany<int, Stroke>(s =>
        [
            Dab(Oval(s * size * .32, size * .04, size * .11, size * .15), INK), Dab(Oval(s * size * .54, size * .28, size * .15, size * .1), "#ff9fb8", .8),
        ]),
        Dab(Oval(0, size * .2, size * .1, size * .07), "#ff6f8f"),
        Line($"M{-size * .16} {size * .38}Q0 {size * .54} {size * .16} {size * .38}", size * .08, INK),
    ];

    /// <summary>A unicorn's head, seen from the side.</summary>
    public static IEnumerable<Stroke> Unicorn(double size)
    {
        var s = size;
        // The head looks to the left. The mane comes first, so that the neck covers its inner
        // edge; horn and ear are laid on afterwards.
        return
        [
            Dab(Strand((s * .1, -s * .9, s * .3), (s * .72, -s * .5, s * .44), (s * .74, s * .2, s * .44), (s * .9, s * .8, .4)), "#ff8fc0"),
            Dab(Strand((s * .2, -s * .7, s * .2), (s * .5, -s * .2, s * .3), (s * .46, s * .4, s * .28), (s * .6, s * .9, .4)), "#9fc4ff"),
            Form(
                Blob((s * .06, -s * .72), (s * .42, -s * .3), (s * .4, s * .3), (s * .56, s * .9), (-s * .1, s * .9), (-s * .14, s * .36), (-s * .6, s * .44),
                    (-s * .92, s * .2), (-s * .74, -s * .12), (-s * .36, -s * .52)),
                WHITE, "#7a5aa8", s * .1),
            Form(Blob(Corner(-s * .34, -s * .56), Corner(-s * .62, -s * 1.3), Corner(-s * .06, -s * .72)), "#ffd95e", "#a8741c", s * .08),
            Dab(Blob(Corner(s * .04, -s * .7), Corner(s * .3, -s * 1.06), Corner(s * .34, -s * .5)), "#ffd0e0"),
            Line($"M{-s * .34} {-s * .14}Q{-s * .2} {s * .02} {-s * .06} {-s * .1}", s * .1, INK), Dab(Oval(-s * .3, s * .16, s * .16, s * .1), "#ff9fb8", .8),
        ];
    }

    /// <summary>
    /// A method name converts to Print only if the parameters match, and defaults do not count, so
    /// the short form needs its own overload.
    /// </summary>
    public static IEnumerable<Stroke> Butterfly(double size) => [.. Butterfly(size, Gem, Deco)];

    public static IEnumerable<Stroke> Butterfly(double size, Dye wings, Dye spots)
    {
        var s = size;
        // The wings of both sides form one Outline. Their inner edges stop at .06 on each side,
        // and the body, .16 wide, covers the gap of .12.
        return
        [
            Form(Sides.Aggregate(new Outline(),
                (edge, m) =>
                    edge + Blob((m * s * .06, -s * .1), (m * s * .4, -s * .8), (m * s * .96, -s * .72), (m * s * .92, -s * .12), (m * s * .4, s * .06)) +
                    Blob((m * s * .06, s * .02), (m * s * .5, s * .06), (m * s * .7, s * .42), (m * s * .36, s * .72))),
                wings, s * .12,
                Sides.SelectMany<int, Stroke>(m =>
                [
                    Dab(Oval(m * s * .62, -s * .42, s * .2, s * .17), spots), Dab(Oval(m * s * .42, s * .34, s * .13), spots),
                ])),
            Line($"M0 {-s * .4}L0 {s * .46}", s * .16, wings.Line),
            Line($"M0 {-s * .4}Q{-s * .1} {-s * .8} {-s * .3} {-s * .9}M0 {-s * .4}Q{s * .1} {-s * .8} {s * .3} {-s * .9}", s * .07, wings.Line),
        ];
    }

    public static IEnumerable<Stroke> Smiley(double size) =>
    [
        Form(Oval(0, 0, size * .9), Deco, size * .11), .. Sides.Select(s => Dab(Oval(s * size * .3, -size * .18, size * .1, size * .18), INK)),
        Line($"M{-size * .46} {size * .18}Q0 {size * .66} {size * .46} {size * .18}", size * .12, INK),
    ];

    public static IEnumerable<Stroke> MoonPrint(double size) =>
        [Dab(Crescent(size), Deco), Dab(Star(size * .5, -size * .4, size * .36), Deco)];

    /// <summary>A little dinosaur in the accent colour.</summary>
    public static IEnumerable<Stroke> Dinosaur(double size)
    {
        var s = size;
        return
        [
            Dab(
                Facet((-s * .1, -s * .82), (s * .16, -s * 1.08), (s * .2, -s * .6)) +
                    Facet((s * .2, -s * .5), (s * .56, -s * .6), (s * .42, -s * .2)) + Facet((s * .36, -s * .14), (s * .8, -s * .08), (s * .56, s * .2)),
                Deco),
            Form(
                Blob((-s * .7, -s * .62), (-s * .2, -s * .86), (s * .14, -s * .6), (s * .2, -s * .1), (s * .56, s * .3), (s * 1.1, s * .4), (s * .7, s * .7),
                    (s * .4, s * .74), (s * .36, s), (s * .06, s), (0, s * .76), (-s * .2, s * .76), (-s * .24, s), (-s * .52, s), (-s * .5, s * .3),
                    (-s * .24, -s * .16), (-s * .72, -s * .26)),
                Gem, s * .11),
            Dab(Oval(-s * .3, -s * .54, s * .09, s * .12), INK), Line($"M{-s * .74} {-s * .36}L{-s * .4} {-s * .32}", s * .07, INK),
        ];
    }

    public static IEnumerable<Stroke> Bee(double size)
    {
        var s = size;
        // The stripes run from -.7 to .8, past the body, which ends at -.5 and .62, so they belong
        // among the Form's inner strokes. They leave the left side free for the face.
        return
        [
            Dab(Oval(-s * .1, -s * .56, s * .3, s * .44, -24) + Oval(s * .34, -s * .56, s * .3, s * .44, 24), "#dff4ff"),
            Form(Oval(0, s * .06, s * .86, s * .56), "#ffd23f", INK, s * .1,
                Line($"M{s * .04} {-s * .7}L{s * .04} {s * .8}M{s * .44} {-s * .7}L{s * .44} {s * .8}", s * .22, INK)),
            Dab(Oval(-s * .46, -s * .04, s * .09, s * .13), INK), Dab(Oval(-s * .5, s * .22, s * .13, s * .08), "#ff9fb8"),
        ];
    }

    /// <summary>
    /// Both paths are written for size 1 and then scaled. The flesh begins at -.6, above the rind's
    /// -.5, so green shows only along the curve, about .2 thick at the bottom.
    /// </summary>
    public static IEnumerable<Stroke> Melon(double size) =>
    [
        Form(((Outline)"M-1 -.5L1 -.5C1 .3 .5 .8 0 .8C-.5 .8 -1 .3 -1 -.5Z").Scaled(size), "#5fbf6a", "#2f6a3a", size * .1,
            Dab(((Outline)"M-.84 -.6L.84 -.6C.84 .2 .4 .6 0 .6C-.4 .6 -.84 .2 -.84 -.6Z").Scaled(size), "#ff6f7f"),
            Dab(Oval(-size * .36, -size * .12, size * .08, size * .13), INK), Dab(Oval(size * .36, -size * .12, size * .08, size * .13), INK),
            Dab(Oval(0, size * .2, size * .08, size * .13), INK)),
    ];

    public static IEnumerable<Stroke> Duck(double size)
    {
        var s = size;
        return
        [
            Form(
                Blob((-s * .2, -s * .9), (s * .2, -s * .66), (s * .12, -s * .2), (s * .6, -s * .08), Corner(s * 1, -s * .3), (s * .84, s * .5), (0, s * .74),
                    (-s * .66, s * .5), (-s * .6, s * .02), (-s * .62, -s * .5)),
                "#ffe05a", "#a8741c", s * .1),
            Dab(Blob((-s * .56, -s * .56), Corner(-s * 1.04, -s * .36), (-s * .56, -s * .22)), "#ff8f3a"), Dab(Oval(-s * .26, -s * .54, s * .1, s * .13), INK),
            Line($"M{s * .06} {s * .2}Q{s * .36} {s * .44} {s * .6} {s * .12}", s * .09, "#d9a02c"),
        ];
    }

    public static IEnumerable<Stroke> FlakePrint(double size) => [Line(Flake(0, 0, size), size * .2, WHITE)];

    /// <summary>
    /// Four ovals joined into one Outline and filled once, reaching from -.96 to 1 of the size
    /// across.
    /// </summary>
    public static IEnumerable<Stroke> Cloud(double size) =>
    [
        Dab(
            Oval(-size * .5, size * .1, size * .46) + Oval(size * .1, -size * .16, size * .58) +
                Oval(size * .6, size * .16, size * .4) + Oval(0, size * .28, size * .8, size * .3),
            WHITE),
    ];
}
