/*
 * Builds wings and tails as Parts for the front and the side view. All passes the view to each
 * method, which puts it in the name of the part and, for the wings, asks Halves which sides to
 * draw. Shapes are written for positive x, and Turned and Mirror flip them by the sign. Within a
 * part, what is added later lies over what came before, so lower wings and outer feathers come
 * first.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Wings and tails, behind everything else. From the side only the near half shows.</summary>
static class Wings
{
    /// <summary>
    /// Six parts for the front, then six for the side. SelectMany is lazy, so each pass over the
    /// result builds new parts.
    /// </summary>
    public static IEnumerable<Part> All =>
        new[] { "front", "side" }.SelectMany<string, Part>(view => [Fairy(view), Dragon(view), Butterfly(view), Swan(view), Peacock(view), CatTail(view)]);

    /// <summary>
    /// Any view but "front" gets the half at positive x alone. The front gets Sides itself, so
    /// callers must not write to it.
    /// </summary>
    public static int[] Halves(string view) => view == "front" ? Sides : [1];

    /// <summary>
    /// Mirrors rather than rotates: with side -1, (16, -300) becomes (-16, -300). All else in a
    /// knot is kept, and so is the order of the points.
    /// </summary>
    public static Knot[] Turned(int side, params Knot[] points) => [.. points.Select(knot => knot with { X = side * knot.X })];

    /// <summary>A thin wing, bright at its root.</summary>
    /// <param name="veins">Strands of light.</param>
    public static Stroke Wing(int side, double opacity, Dye color, Knot[] points, (double X, double Y, double Width)[][] veins, params Stroke[] spots) =>
        Sheer(opacity, Form(Blob(Turned(side, points)), color, 4,
        [
            Tint(Around(side * points[0].X, points[0].Y, 190, 190, (0, WHITE.Veil(.75)), (.45, color.Veil(.2)), (1, color.Shade.Veil(.8)))),
            .. veins.Select(vein => Brush(WHITE, .8, Mirror(vein, side))), .. spots,
        ]));

    private static Part Fairy(string view)
    {
        var part = new Part($"{view}/back/fairy");
        // An extra, fainter wing without veins for the side view. It is added first so that the
        // others lie over it.
        if (view == "side") part.Add(Wing(1, .6, Gem, [(20, -310), (60, -400), (110, -440), (140, -420), (130, -360), (90, -310)], []));
        foreach (var s in Halves(view))
        {
            // The first knot must be the root, because Wing centres its glow on points[0]. Veins
            // are written for positive x and flipped inside Wing.
            part.Add(Wing(s, .82, Trim, [(16, -300), (70, -296), (124, -270), (140, -226), (112, -204), (70, -228), (30, -270)],
                [[(20, -294, .5), (70, -270, 4), (118, -228, .5)], [(20, -294, .5), (76, -284, 4), (124, -256, .5)]]));
            part.Add(Wing(s, .82, Gem, [(14, -312), (40, -380), (96, -430), (158, -446), (182, -410), (164, -350), (110, -306), (50, -298)],
                [
                    [(18, -312, .5), (80, -370, 5), (158, -428, .5)], [(18, -310, .5), (90, -344, 5), (166, -384, .5)],
                    [(18, -308, .5), (80, -320, 4), (136, -334, .5)],
                ]));
        }
        return part;
    }

    /// <summary>Skin between three fingers.</summary>
    private static Part Dragon(string view) => new($"{view}/back/dragon")
    {
        Halves(view).SelectMany<int, Stroke>(s =>
        [
            Form(Blob(Turned(s, (16, -320), (60, -400), Corner(112, -452), (150, -440), Corner(196, -420), (176, -376), Corner(178, -330), (140, -330),
                Corner(120, -290), (92, -300), Corner(60, -262), (36, -280))),
                Gem, Main.Line, 4.2, Tint(Around(s * 30, -310, 190, 190, (0, Main.Dark.Veil(.8)), (.7, Gem.Veil(0)), (1, Gem.Light.Veil(.6))))),
            .. from tip in Places((196, -420), (178, -330), (120, -290))
               select Form(Strand(Mirror([(108, -440, 8), ((108 + tip.X) / 2 + 6, (tip.Y - 440) / 2, 7), (tip.X, tip.Y, .5)], s)), Main, 2.6),
            Form(Strand(Mirror([(14, -312, 13), (60, -384, 12), (112, -454, 4)], s)), Main, 3.4),
        ]),
    };

    /// <summary>
    /// Wing flips the knots and the veins but takes spots as they are, so their x must be
    /// multiplied by s here. Spots lie over the veins.
    /// </summary>
    private static Part Butterfly(string view) => new($"{view}/back/butterfly")
    {
        Halves(view).SelectMany<int, Stroke>(s =>
        [
            Wing(s, .96, Trim, [(16, -296), (80, -290), (136, -252), (144, -200), (112, -176), (80, -196), (72, -232), (30, -268)],
                [[(20, -290, .5), (70, -260, 4), (112, -200, .5)]],
                Dab(Oval(s * 118, -206, 13, 10.4), Deco, .9), Dab(Oval(s * 112, -244, 8, 6.4), Gem, .9)),
            Wing(s, .96, Gem, [(14, -316), (50, -400), (112, -450), (176, -456), (196, -410), (176, -350), (124, -302), (50, -292)],
                [[(18, -314, .5), (90, -376, 5), (172, -440, .5)], [(18, -308, .5), (96, -338, 5), (180, -380, .5)]],
                Dab(Oval(s * 160, -424, 15, 12), Deco, .9), Dab(Oval(s * 164, -384, 10, 8), WHITE, .9), Dab(Oval(s * 132, -416, 9, 7.2), WHITE, .9)),
        ]),
    };

    /// <summary>
    /// Quills run from the lowest to the highest, and each covers part of the one before.
    /// </summary>
    private static Part Swan(string view)
    {
        (double X, double Y, double Width)[][] quills =
        [
            [(20, -290, 20), (70, -262, 32), (108, -226, 26), (120, -212, 10)], [(20, -296, 20), (86, -284, 36), (138, -254, 30), (152, -244, 12)],
            [(20, -304, 20), (96, -310, 40), (160, -296, 34), (176, -292, 13)],
            [(20, -310, 20), (100, -340, 40), (172, -346, 36), (190, -347, 14)], [(18, -314, 20), (90, -366, 38), (164, -396, 36), (182, -403, 14)],
        ];
        // The shade in a quill is its own strand, 6 lower and half as wide: (70, -262, 32) gives
        // (70, -256, 16). The shoulder comes last and hides the roots. Its down marks are
        // symmetrical, so s flips their middle and not their offsets.
        return new($"{view}/back/swan")
        {
            Halves(view).SelectMany<int, Stroke>(s =>
            [
                .. from quill in quills
                   let way = Mirror(quill, s)
                   select Form(Strand(way), Main, 3.6, Brush(Main.Shade, .8, [.. way.Select(p => (p.X, p.Y + 6, p.Width * .5))])),
                Form(Blob(Turned(s, (14, -296), (40, -350), (90, -390), (112, -376), (104, -340), (60, -306))), Main, 3.6,
                    from down in Places((50, -340), (68, -352), (86, -366), (60, -322), (78, -334), (94, -350))
                    let x = s * down.X
                    let y = down.Y
                    select Line($"M{x - 7} {y}C{x - 6} {y + 9} {x + 6} {y + 9} {x + 7} {y}", 2.6, Main.Shade)),
            ]),
        };
    }

    /// <summary>A fan of eyes that rises behind her.</summary>
    private static Part Peacock(string view)
    {
        var isFront = view == "front";
        var part = new Part($"{view}/back/peacock");
        // The outer ring comes first and the inner one over it. With 11 and 10 feathers at the
        // same step, the inner ones point between the outer ones.
        foreach (var (far, count, width, isInner) in new[] { (430, 11, 66, false), (330, 10, 58, true) })
            for (var i = 0; i < count; i++)
            {
                // The 2.0 keeps the half: ten feathers centre on 4.5. Feathers shorten as they
                // lean: the first of eleven in front leans -70 and is 430 - 175 = 255 long.
                double lean = (i - (count - 1) / 2.0) * (isFront ? 14 : 10), length = far - Abs(lean) * 2.5, l = length, w = width;
                // The angle -90 points up. From the side the root moves to x 40 and the fan turns
                // by 40, so it spreads over -100 to 0 degrees.
                var at = Along(isFront ? 0 : 40, -230, -90 + lean + (isFront ? 0 : 40));
                // These two points lay the blend along the feather, so it turns with the lean.
                var (x1, y1) = at(60, 0);
                var (x2, y2) = at(l, 0);
                // Widest at .86 of the length, where it reaches the full w, and 8 wide at its
                // root, 40 from the centre of the fan.
                part.Add(Form(Blob(at(40, -4), at(l * .6, -w * .34), at(l * .86, -w * .5), at(l, 0), at(l * .86, w * .5), at(l * .6, w * .34), at(40, 4)),
                    isInner ? Trim : Main, Main.Line, 3.4,
                    Tint(Between(x1, y1, x2, y2, (0, Main.Dark.Veil(.9)), (.7, Trim.Veil(0)), (1, Trim.Light.Veil(.7))))));
                var (x, y) = at(l * .82, 0);
                // Largest first, or the Deco oval would hide the others. For width 66 the radii
                // are about 21.8, 15.8 and 8.6.
                part.Add([Dab(Oval(x, y, w * .33), Deco), Dab(Oval(x, y, w * .24), Gem), Dab(Oval(x, y, w * .13), Main.Dark)]);
            }
        return part;
    }

    /// <summary>
    /// The tail does not use Halves: both views get the same curve at positive x.
    /// </summary>
    private static Part CatTail(string view)
    {
        (double X, double Y, double Width)[] way =
        [
            (16, -214, 20), (70, -190, 20), (124, -206, 19), (140, -262, 19), (122, -312, 18), (140, -348, 15), (152, -356, 6),
        ];
        // The shade follows the tail 4 to the right and 5 lower, at .45 of its width. The Trim
        // oval is larger than the tip, and Form cuts it to the tail.
        return new($"{view}/back/cat-tail")
        {
            Form(Strand(way), Hair, 4.2, Brush(Hair.Shade, .8, [.. way.Select(p => (p.X + 4, p.Y + 5, p.Width * .45))]), Dab(Oval(142, -350, 24, 20), Trim)),
        };
    }
}
