/*
 * Builds the small flying things, a glint, a cloud, rabbit ears and bedding as Parts. The flying
 * ones are drawn about 0,0 in fixed colours, so they can be set down anywhere, while the quilt and
 * the pillow use Main and Trim and lie in the coordinates of the figure. Where a shape has two
 * like halves, one half is written out and Sides or Even supplies the other. Strokes are listed
 * from the lowest to the topmost.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Small things that clips let fly round her, and what they put on her for a while: a cloud, rabbit ears, a blanket and a pillow.</summary>
static class Sparks
{
    /// <summary>
    /// The spread runs Flying to its end, so each read builds every part anew.
    /// </summary>
    public static IEnumerable<Part> All => [.. Flying(), Twinkle(), Cloud(), RabbitEars(), Quilt(), Pillow()];

    /// <summary>
    /// An iterator, so a shape that needs working out first, like the swirl, can have its own local
    /// just before its yield.
    /// </summary>
    private static IEnumerable<Part> Flying()
    {
        // Form doubles the 3.2 to a line of 6.4 centred on the edge, then paints the body over the
        // inner half. What shows is 3.2 outside the star, and it must be counted in the room the
        // star takes.
        yield return new("any/spark/star") { Form(Star(0, 0, 17, 8), "#ffd95e", "#a86a1c", 3.2, Glint(-5, -5, 5, 3.4, -40)) };
        yield return new("any/spark/heart")
        {
            Foods.Shiny(Heart(0, 0, 15), new("#ff6f9c", "#a82a5e", "#ffb3cb", "#e0457c"), -4, -6, 20, 3.2, Glint(-6, -5, 4, 2.8, -40)),
        };
        // The cast makes the first + join outlines; without it C# would join the two strings as
        // text. Stem, flag and tilted head then share one fill and one line.
        yield return new("any/spark/note")
        {
            Form((Outline)"M5 -22L9 -22L9 8L5 8Z" + "M9 -22C18 -18 20 -10 15 -3C15 -9 12 -13 9 -13Z" + Oval(2, 9, 8, 6.2, -18), "#8a6cf0", "#4a2f96", 3),
            Dab(Oval(0, 7, 3, 2, -20), "#cbbcff"),
        };
        // One closed outline makes a single letter. With no strokes inside, Draw needs no clipping
        // and paints the line, then the fill.
        yield return new("any/spark/zzz") { Form("M-11 -13L12 -13L12 -7L-2 8L12 8L12 14L-12 14L-12 8L2 -7L-11 -7Z", "#a9c3ff", "#4f5fae", 3) };
        yield return new("any/spark/drop")
        {
            Form("M0 -17C6 -6 11 0 11 7C11 14 6 18 0 18C-6 18 -11 14 -11 7C-11 0 -6 -6 0 -17Z", "#9fdcff", "#3f86c2", 3, Glint(-4, 6, 3, 4.6, 0, .95)),
        };
        // The shadow oval reaches below the joined circles on purpose: it lies inside the Form,
        // which cuts it to their lower edge.
        yield return new("any/spark/puff")
        {
            Form(Oval(-10, 4, 10) + Oval(6, -4, 13) + Oval(14, 7, 8) + Oval(-2, 9, 10), WHITE, "#a9a0cf", 3, Dab(Oval(3, 14, 20, 8), "#dcd8f5", .9)),
        };
        // Blob rounds its plain points, and Corner keeps the tips of the flame sharp.
        yield return new("any/spark/fire")
        {
            Form(Blob(Corner(0, -20), (8, -7), Corner(13, -10), (13, 7), (0, 17), (-13, 7), Corner(-10, -8), (-5, -4)), "#ff8a2e", "#b33a1a", 3,
                Dab(Blob(Corner(0, -6), (6, 5), (0, 15), (-6, 5)), "#ffe07a")),
        };
        // The white line lies on the blue one and leaves (6.4 - 3) / 2 = 1.7 of blue on each side.
        // Its flake is also 1 smaller, so that blue shows at the ends.
        yield return new("any/spark/flake") { Line(Flake(0, 0, 17), 6.4, "#5f9fe0"), Line(Flake(0, 0, 16), 3, WHITE) };
        // A Dab and a Line instead of a Form, so that the body can be translucent under an opaque
        // rim. Nothing covers the inner half of this line, so it keeps its whole width of 2.8.
        yield return new("any/spark/bubble")
        {
            Dab(Oval(0, 0, 15), "#dff4ff", .6), Line(Oval(0, 0, 15), 2.8, "#6fb2dc"), Glint(-5, -6, 5, 3, -40, 1), Glint(6, 6, 2.6, 2),
        };

        // Twelve points on a widening spiral, .7 radians apart, which makes about one and a
        // quarter turns. The radius grows from 2.5 to 19.55, flattened to .8 in height, and the
        // width from 1.2 to 4.56 at i = 8, where Min holds it.
        var swirl = Strand([.. from i in Enumerable.Range(0, 12)
                               let r = 2.5 + i * 1.55
                               select (Cos(i * .7) * r, Sin(i * .7) * r * .8, 1.2 + Min(i, 8) * .42)]);
        // The fill hides the inner half of the line, so 2.25 of violet stays outside; the other
        // order would cover the thin start of the swirl.
        yield return new("any/spark/swirl") { Line(swirl, 4.5, "#6a4aa8"), Dab(swirl, "#ffe27a") };
        // Each crumb is a Form of its own and so has its own line, unlike the joined circles of
        // the puff.
        yield return new("any/spark/crumb")
        {
            from crumb in Spots((-9, -3, 4.5), (3, -8, 3.6), (9, 3, 5), (-2, 7, 3.4))
            select Form(Oval(crumb.X, crumb.Y, crumb.Size), "#f2c078", "#8a5426", 2.2),
        };
        yield return new("any/spark/petal")
        {
            Form(Blob((0, -15), (11, -3), (5, 13), (-5, 13), (-11, -3)), "#ff9fc0", "#b3426f", 3, Brush("#ffd3e0", 1, (0, -10, .5), (0, 0, 3), (0, 10, .5))),
        };
    }

    /// <summary>
    /// The glow fades to nothing at 15, the radius of its oval, so no edge shows. Change both radii
    /// together.
    /// </summary>
    private static Part Twinkle() => new("any/glint/star")
    {
        Dab(Oval(0, 0, 15), Around(0, 0, 15, 15, (0, "#fff6c9".Veil(.8)), (1, "#fff6c9".Veil(0)))),
        Sparkle(0, 0, 1),
    };

    /// <summary>
    /// The circles are added up from an empty Outline, so one line runs round the whole cloud. The
    /// shadow is wider and deeper than the cloud and is cut by it. A fold at -52, 26 of size 22
    /// runs from -74 24 to -30 28 and sags between.
    /// </summary>
    private static Part Cloud()
    {
        // Order matters: the first five are the upper row, and puffs[..5] gives those their
        // highlights. The other four fill the right end and the underside.
        var puffs = Spots((-96, 14, 28), (-62, -6, 36), (-18, -14, 40), (32, -12, 40), (76, 0, 34), (104, 18, 24), (58, 24, 32), (8, 28, 36), (-46, 26, 32));
        return new("any/cloud/puff")
        {
            Form(puffs.Aggregate(new Outline(), (edge, puff) => edge + Oval(puff.X, puff.Y, puff.Size, puff.Size * .9)), "#f6f3ff", "#9a8fc8", 4.2,
            [
                .. from puff in puffs[..5] select Dab(Oval(puff.X - 6, puff.Y - 8, puff.Size * .7, puff.Size * .55), "#fffdf6"),
                Dab("M-150 30C-90 44 -30 34 10 44C50 54 110 34 150 24L150 80L-150 80Z", "#d3cdf3", .9),
                .. from fold in Spots((-52, 26, 22), (14, 32, 26), (68, 28, 20))
                   let x = fold.X
                   let y = fold.Y
                   let r = fold.Size
                   select Line($"M{x - r} {y - 2}C{x - r * .7} {y + r * .5} {x + r * .4} {y + r * .6} {x + r} {y + 2}", 3.4, "#bdb4e6"),
            ]),
        };
    }

    /// <summary>
    /// Every x is multiplied by s, in the tint as well, so both ears are white on the inner side
    /// and darken outwards. The pink lies over the tint and the pale stroke over the pink.
    /// </summary>
    private static Part RabbitEars() => new("any/ears/bunny")
    {
        Sides.Select(s => Form(Blob((s * 16, 18), (s * 6, -30), (s * 20, -92), (s * 48, -124), (s * 66, -96), (s * 62, -32), (s * 46, 18)), "#fffaf6",
            "#a08a9e", 4,
            Tint(Between(s * 6, 0, s * 62, 0, (0, WHITE.Veil(.8)), (1, "#e6d8ea".Veil(.9)))),
            Dab(Blob((s * 23, 8), (s * 17, -32), (s * 29, -84), (s * 48, -106), (s * 55, -80), (s * 50, -30), (s * 39, 8)), "#ffb0c8"),
            Brush("#ffd0de", 1, (s * 27, -10, .5), (s * 30, -56, 7), (s * 42, -96, .5)))),
    };

    /// <summary>Lies on her from the chest down; drawn on the standing figure like a dress. She may lie on either side: both edges are alike.</summary>
    private static Part Quilt() => new("front/blanket/quilt")
    {
        Form(Even((0, -306), (60, -302), (98, -284), (106, -236), (116, -188), (106, -140), (116, -92), (106, -46), (114, -2), (102, 38), (56, 48), (0, 42)), Main, 4.5,
        [
            Tint(Between(-112, 0, 112, 0, (0, Main.Dark.Veil(.6)), (.22, Main.Veil(0)), (.5, Main.Light.Veil(.6)), (.78, Main.Veil(0)), (1, Main.Dark.Veil(.6)))),
            .. from star in Spots((-64, -226, 13), (0, -236, 14), (64, -226, 13), (-34, -176, 14), (34, -176, 14), (-66, -122, 13), (0, -124, 14), (66, -122, 13),
                (-34, -70, 14), (34, -70, 14), (-64, -18, 13), (0, -18, 14), (64, -18, 13))
               select Dab(Star(star.X, star.Y, star.Size, star.Size * .55), Trim.Light, .95),
            .. from s in Sides
               from fold in new[] { -188, -92, -2 }
               select Brush(Main.Dark, .4, (s * 116, fold, .5), (s * 86, fold - 7, 9), (s * 46, fold + 5, .5)),
            .. Sides.SelectMany(s => Band($"M{s * 95} -262C{s * 92} -226 {s * 105} -208 {s * 105} -188C{s * 105} -166 {s * 95} -158 {s * 95} -140C{s * 95} -122 {s * 105} -114 {s * 105} -92C{s * 105} -72 {s * 95} -64 {s * 95} -46C{s * 95} -28 {s * 103} -20 {s * 103} -2L{s * 98} 34", 8, Trim, 2)),
        ]),
        Form(Even((0, -324), (62, -320), (102, -300), (112, -278), (98, -252), (50, -266), (0, -270)), Trim, 4,
        [
            Tint(Between(-112, 0, 112, 0, (0, Trim.Shade), (.3, Trim.Veil(0)), (.5, Trim.Light), (.7, Trim.Veil(0)), (1, Trim.Shade))),
            Brush(Trim.Shade, .8, (-102, -260, .5), (0, -280, 9), (102, -260, .5)), Line("M-98 -292C-50 -314 50 -314 98 -292", 3, Main.Light),
        ]),
    };

    /// <summary>A pillow under her head and the shadow of all on the floor, for a nap anywhere.</summary>
    private static Part Pillow() => new("front/back/pillow")
    {
        Dab(Oval(0, -290, 176, 380), Around(0, -290, 176, 380, (0, "#5a2a66".Veil(.5)), (.6, "#5a2a66".Veil(.4)), (1, "#5a2a66".Veil(0)))),
        Form(Even((0, -614), (90, -618), (162, -628), (154, -560), (150, -490), (154, -420), (162, -356), (90, -366), (0, -370)), Trim, 4.5,
        [
            Tint(Between(-170, 0, 170, 0, (0, Trim.Shade), (.3, Trim.Veil(0)), (.5, Trim.Light), (.7, Trim.Veil(0)), (1, Trim.Shade))),
            .. Sides.SelectMany(s => new[]
            {
                Line($"M0 -594C{s * 60} -596 {s * 110} -600 {s * 144} -606C{s * 130} -550 {s * 130} -440 {s * 144} -378C{s * 110} -384 {s * 60} -388 0 -390", 3.4, Main.Light),
                Brush(Trim.Dark, .3, (s * 168, -632, .5), (s * 136, -590, 9), (s * 120, -552, .5)), Brush(Trim.Dark, .3, (s * 168, -352, .5), (s * 136, -394, 9), (s * 120, -434, .5)),
            }),
        ]),
    };
}
