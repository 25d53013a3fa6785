/*
 * Builds the winter feast outfits as lists of parts, and each part is a list of strokes laid from
 * back to front, with y growing downwards. All gathers them: the dress methods cut a skirt and a
 * neckline, fill them with details and hand the same outline on to Skirt or Bodice, the reindeer
 * goes through Costumes.Suit, and the hats are single parts. FurBrim and the local Wave turn a few
 * numbers into a repeated edge. Colours come from the shared dyes such as Main, Trim, Gem and
 * Deco, apart from a few fixed whites and pale shadows.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Clothes for the winter feast.</summary>
static class FeastWear
{
    /// <summary>
    /// Each read builds the parts anew. The methods that give several parts are spread with two
    /// dots, while the three hats go in as they are; a new garment has to be named here to join the
    /// list.
    /// </summary>
    public static IEnumerable<Part> All => [.. Elf(), .. Gingerbread(), .. Reindeer(), SantaHat(), ElfHat(), CookieBand()];

    /// <summary>Zigzags and bells.</summary>
    private static IEnumerable<Part> Elf()
    {
        // The cut is used three times below: as the shape that is filled, as the base for the
        // stripes and the roundness, and as the outline given to Skirt. There it is joined with a
        // rectangle from y -130 to -60, which takes in the bells, the lowest of which ends near
        // -73.
        var cut = Skirts.Cut(96, -120, Skirts.Tongues(96, -120, 6, 30, 8, 0, .05), .62, 52);
        var neck = Bodices.Cut(Bodices.RoundNeck);
        return
        [
            .. new Part("skirt/elf")
            {
                // Six bells hang at x -80 to 80, 32 apart, on a shallow arc that is 8 deeper in
                // the middle; 9216 is 96 squared, the half width of the cut. Even bells hang 8
                // lower than odd ones, so x -80 gives y of about -85.6 and x -48 gives -90. The
                // 32.0 makes x a double, so the division keeps its fraction.
                Form(cut, Main, 4.5, [.. Striped(12, .5, Trim.Veil(.9))(cut), Roundness(cut, Main)]),
                from i in Enumerable.Range(0, 6) let x = -80 + 32.0 * i let y = -120 + 8 * (1 - x * x / 9216) + (i % 2 == 0 ? 32 : 24)
                from bell in new[] { Form(Oval(x, y, 7), Deco, 2.6), Line(Straight(x - 4, y + 2, x + 4, y + 2), 1.8, Deco.Line) }
                select bell,
            }.Skirt(cut + Facet((-96, -130), (96, -130), (96, -60), (-96, -60))),
            .. new Part("bodice/elf")
            {
                // The collar points are listed from the outer pair to the inner pair, so the inner
                // ones lie on top where they overlap. A bell sits 2 below each tip: at x 32 the
                // tip is at -300.8 and the bell at -298.8.
                Form(neck, Main, 3.5, Tops.Body()), from y in new[] { -288, -268 } select Dot(0, y, 4, Deco),
                from x in new[] { -32, 32, -11, 11 } select Form(Blob(Corner(x - 13, -334), Corner(x, -304 + Abs(x) * .1), Corner(x + 13, -334)), Gem, 2.8),
                from x in new[] { -32, 32, -11, 11 } select Form(Oval(x, -302 + Abs(x) * .1, 4), Deco, 2),
                Belt(Deco, 8),
            }.Bodice(neck),
        ];
    }

    private static IEnumerable<Part> Gingerbread()
    {
        // Wave follows its own arc and not this cut, so its width and height have to be changed by
        // hand if the skirt is.
        var cut = Skirts.Cut(100, -104, "M-100 -104C-48 -84 48 -84 100 -104", .8, 56);
        var neck = Bodices.Cut(Bodices.RoundNeck);
        return
        [
            .. new Part("skirt/gingerbread")
            {
                // The third number of each spot chooses the sweet's colour here and is no size: 0
                // is Gem, 1 is Trim and anything else is Deco. The last spot is 0 again, so both
                // ends match.
                Form(cut, Main, 4.5,
                [
                    Tint(Between(0, -246, 0, -90, (0, Main.Shade.Veil(.6)), (.5, Main.Veil(0)))), Line(Wave(112, -112), 6, WHITE),
                    Line(Wave(104, -140), 3.4, WHITE),
                    .. Spots((-56, -172, 0), (-20, -166, 1), (20, -166, 2), (56, -172, 0))
                        .SelectMany(
                            sweet => Ornament(sweet.X, sweet.Y, Form(Oval(0, 0, 9), sweet.Size switch { 0 => Gem, 1 => Trim, _ => Deco }, 2.6),
                                Glint(-3, -3, 2.6, 1.8, -30))),
                    Roundness(cut, Main),
                ]),
            }.Skirt(cut),
            .. new Part("bodice/gingerbread")
            {
                Form(neck, Main, 3.5,
                [
                    .. Tops.Body(), Line("M-46 -322Q-36 -314 -26 -322Q-16 -314 -6 -320Q0 -314 6 -320Q16 -314 26 -322Q36 -314 46 -322", 4, WHITE),
                ]),
                Spots((0, -296, 0), (0, -274, 1)).Select(sweet => Form(Oval(sweet.X, sweet.Y, 7), sweet.Size == 0 ? Gem : Trim, 2.4)),
                Band("M-34 -244C-12 -234 12 -234 34 -244", 8, WHITE, Main.Line), Bow(0, -242, 15, Gem),
            }.Bodice(neck),
        ];

        // Icing as a curve through 21 knots from -wide to wide. The middle hangs 16 lower than the
        // ends, and odd and even knots go 5 up and 5 down. With wide 112 and y -112 the first knot
        // is at -107, the next near -114 and the middle one at -91.
        static Outline Wave(double wide, double y) =>
            Curve(
                [
                    .. Enumerable.Range(0, 21).Select(
                        i => { var x = -wide + wide * .1 * i; return (Knot)(x, y + 16 * (1 - x / wide * (x / wide)) + (i % 2 == 0 ? 5 : -5)); }),
                ]);
    }

    /// <summary>A furry suit with a pale chest; antlers are on the band.</summary>
    private static IEnumerable<Part> Reindeer() => Costumes.Suit("reindeer",
        [
            Form(Blob((0, -322), (24, -300), (26, -256), (0, -222), (-26, -256), (-24, -300)), Trim, Trim, 0,
                from y in new[] { -296, -276, -256 } select Line($"M-14 {y}L0 {y + 9}L14 {y}", 2.4, Trim.Shade)),
            .. Band("M-26 -346Q0 -326 26 -346", 8, Gem, 2.4), Form(Oval(0, -328, 8), Deco, 2.6), Line("M-5 -327L5 -327", 2, Deco.Line),
        ],
        [Dab(Blob((-98, -230), (-88, -220), (-72, -222), (-72, -212), (-86, -206), (-99, -216)), Main.Dark)],
        [Dab(Blob(Corner(-40, -34), (-22, -28), Corner(-4, -34), Corner(-3, -14), Corner(-42, -14)), Main.Dark)]);

    /// <summary>
    /// Eleven puffs of radius 18 stand 20.8 apart, so they overlap, and adding them into one
    /// outline gives the brim a single edge without lines between the puffs. The sine lifts the
    /// middle to y 10 while the ends stay at 52. The dye only colours the edge.
    /// </summary>
    private static Stroke[] FurBrim(Dye shade) =>
    [
        Form(Enumerable.Range(0, 11).Aggregate(new Outline(), (edge, i) => edge + Oval(-104 + i * 20.8, 52 - 42 * Sin(PI * i / 10), 18)), WHITE, shade.Line,
            3.8, from i in Enumerable.Range(0, 11) select Dab(Oval(-102 + i * 20.8, 62 - 42 * Sin(PI * i / 10), 13, 8), "#e4dcf0", .9)),
    ];

    /// <summary>
    /// The brim comes last because it has to cover the lower corners of the hat at y 48; the bobble
    /// comes after the hat so that it hides the tip.
    /// </summary>
    private static Part SantaHat() => new("any/crown/santa")
    {
        Form(
            Blob(Corner(-104, 48), (-98, -14), (-62, -70), (4, -96), (70, -86), (124, -44), Corner(150, 16), Corner(128, 30), (104, 6),
                Corner(104, 48), (0, 12)),
            Main, 4.2, Tint(Between(-104, 0, 140, 0, (0, Main.Shade.Veil(.8)), (.3, Main.Light.Veil(.4)), (.6, Main.Veil(0)), (1, Main.Shade.Veil(.9)))),
            Brush(Main.Shade, .9, (40, -78, .5), (88, -40, 8), (108, 8, .5))),
        Form(Oval(142, 34, 22), WHITE, Main.Line, 3.8, Dab(Oval(146, 42, 15, 10), "#e4dcf0")), FurBrim(Main),
    };

    /// <summary>
    /// The five points of the brim follow a parabola that is 20 higher in the middle: the tip is at
    /// 62 for x 80, at 47 for x 40 and at 42 for x 0. x is an int here, so 6400.0 is needed; with
    /// 6400 the fraction would be lost and the three inner points would stand level.
    /// </summary>
    private static Part ElfHat() => new("any/crown/elf")
    {
        Form(Blob(Corner(-104, 46), (-96, -16), (-52, -76), (0, -112), Corner(74, -146), (66, -96), (92, -30), Corner(104, 46), (0, 12)), Main, 4.2,
        [
            .. from i in Enumerable.Range(0, 4) select Line($"M-130 {-10 - i * 38}Q0 {-50 - i * 38} 130 {-10 - i * 38}", 14, Trim),
            Tint(Between(-104, 0, 104, 0, (0, Main.Shade.Veil(.7)), (.3, Main.Veil(0)), (1, Main.Shade.Veil(.8)))),
        ]),
        Form(Oval(78, -146, 13), Deco, 3.4), Line("M70 -144L86 -144", 2.4, Deco.Line),
        from x in new[] { -80, -40, 0, 40, 80 }
        select Form(
            Blob(Corner(x - 24, 22 - 20 * (1 - x * x / 6400.0)), Corner(x, 62 - 20 * (1 - x * x / 6400.0)), Corner(x + 24, 22 - 20 * (1 - x * x / 6400.0)),
                (x, 6 - 14 * (1 - x * x / 6400.0))),
            Gem, 3.4),
    };

    /// <summary>A gingerbread girl and two candy canes on a band.</summary>
    private static Part CookieBand()
    {
        // One cane drawn near 0,0. It is stroked 15 wide in the dark colour and then 10 wide in
        // white, which leaves an edge of 2.5 on both sides.
        var cane = Curve((0, 30), (0, -26), (6, -44), (22, -46), (30, -32));
        // Each pass over Sides gives the same seven strokes, two for the cane and five stripes,
        // and the index tells the canes apart: below 7 goes left, the rest right. Adding or
        // removing a stripe means changing that 7. Turning comes before moving, while the cane is
        // still near 0,0.
        return new("any/crown/cookie")
        {
            Sides.SelectMany<int, Stroke>(s =>
            [
                .. new[] { Line(cane, 15, Gem.Line), Line(cane, 10, WHITE) },
                .. from at in Places((0, 20), (0, 2), (0, -16), (8, -42), (27, -40)) select Line(Straight(at.X - 5, at.Y + 3, at.X + 5, at.Y - 3), 5, Gem),
            ])
                .Select((stroke, i) => i < 7 ? stroke.Turned(-24).Moved(-50, -16) : stroke.Turned(16).Moved(46, -14)),
            Band("M-116 60C-96 -22 96 -22 116 60", 11.5, Trim, 3.2),
            Form(
                Oval(0, -62, 22) + Oval(-24, -30, 15, 10, 20) + Oval(24, -30, 15, 10, -20) +
                    Blob((-14, -46), (14, -46), (20, -6), (26, 14), (8, 14), (0, 2), (-8, 14), (-26, 14), (-20, -6)),
                Main, 3.8, Sides.Select(s => Dab(Oval(s * 7, -65, 2.6, 3.4), Main.Line))),
            Line("M-8 -56Q0 -49 8 -56", 2.6, WHITE), Dot(0, -34, 3.6, Gem), Dot(0, -20, 3.6, Deco), Bow(14, -80, 12, Gem, false),
        };
    }
}
