/*
 * Builds the skirts, each drawn as one Part that Skirt then turns into a sequence of parts. Cloth
 * takes an Outline for the cut, a Fabric for the pattern and an Edge for the hem, and the fabrics
 * and edges written here are passed to it by name. Ball gowns, tutus, balloons, frills, pleats and
 * ivy have builders of their own that end in the same Skirt call. Heights are negative and grow
 * downwards, with the waist at about -246. Strokes go from back to front.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Prints;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>
/// Skirts by cut: medium, narrow (long and short), puffy (long and short), trapeze, and those without a family.
/// A cut, a fabric and an edge make a skirt; try other combinations.
/// </summary>
static class SkirtRack
{
    /// <summary>
    /// Built anew on each read, while the named cuts come from the static fields. Fabrics drawn at
    /// fixed heights are paired with the cut they fit: Sequins with Long, Denim and Tartan with
    /// Mini, Rainbows with Wide. Another pairing needs a look at their numbers.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        // to the knee
        .. Cloth("medium-daisies", Knee, Strewn(Daisy, 12, 42, .62), Lace), .. Cloth("medium-cherries", Knee, Strewn(Cherries, 12, 46, .64), Frill),
        .. Cloth("medium-check", Knee, Checked(Trim, 9, 11), RibbonEdge), .. Cloth("medium-kittens", Knee, Strewn(Kitten, 12, 46, .66), Lace),
        // long and close
        .. Cloth("narrow-sequins", Long, Sequins, NoEdge), .. Cloth("narrow-wrap", Long, Strewn(Blossom, 12, 46, .9), Wrapped),
        .. Cloth("narrow-stripes", Long, Banded(18, 0, Main, Trim, Gem, Deco), RibbonEdge),
        .. Cloth("narrow-moons", Long, Strewn(MoonPrint, 10, 44, .86), Tassels),
        // short and close
        .. Cloth("mini-denim", Mini, Denim, NoEdge), .. Cloth("mini-hearts", Mini, Strewn(size => [Dab(Heart(0, 0, size), Gem)], 8, 30, .56), Frill),
        .. Cloth("mini-tartan", Mini, Tartan, NoEdge), .. Cloth("mini-butterflies", Mini, Strewn(Butterfly, 11, 40, .7), RibbonEdge),
        // ball gowns
        .. Layers("gown-rainbow", 132, -22, 4, [Main, Trim, Gem, Deco]), .. Gown("gown-roses", Strewn(size => [Rose(0, 0, size, Gem)], 12, 52, .56)),
        .. Gown("gown-stars", Strewn(StarPrint, 8, 42, .5)), .. Gown("gown-bows", Bows),
        // tutus and balloons
        .. Tutu("tutu"), .. Balloon("balloon-dots", Dotted(WHITE, 7, 28)), .. Balloon("balloon-melons", Strewn(Melon, 12, 44, .6)),
        .. Layers("puffy-frills", 104, -140, 3, [Main, Trim, Main]),
        // wide from the waist
        .. Cloth("trapeze-strawberries", Wide, Strewn(Strawberry, 12, 46, .56), Lace), .. Cloth("trapeze-rainbow", Wide, Rainbows, NoEdge),
        .. Cloth("trapeze-felt", Wide, Poodle, RibbonEdge), .. Cloth("trapeze-clouds", Wide, Strewn(Cloud, 16, 48, .62), Lace),
        // the rest
        .. Pleated("pleated"), .. Cloth("apron", Knee, Dotted(WHITE, 4, 24), Apron), .. Layers("tiered", 100, -60, 4, [Main, Trim, Gem, Deco]), .. Leafy(),
    ];

    /// <summary>
    /// Shared between skirts, and an Outline can be changed by MoveTo and LineTo, so build a new
    /// one as Pleated does and leave these alone. A hem given to Cut runs from left to right
    /// between the corners named by the numbers before it, 92 and -104 for Knee. Long is written
    /// out whole: it is 50 to each side at both -190 and -76, then widens to 66.
    /// </summary>
    private static readonly Outline
        Knee = Skirts.Cut(92, -104, "M-92 -104C-40 -90 40 -90 92 -104", .55, 50),
        Long = "M-34 -246C-46 -238 -51 -216 -50 -190C-48 -140 -46 -110 -50 -76C-54 -52 -60 -38 -66 -26C-28 -10 28 -10 66 -26" +
            "C60 -38 54 -52 50 -76C46 -110 48 -140 50 -190C51 -216 46 -238 34 -246C12 -240 -12 -240 -34 -246Z",
        Mini = Skirts.Cut(60, -150, "M-60 -150C-26 -140 26 -140 60 -150", .5, 50),
        Wide = Skirts.Cut(124, -92, "M-124 -92C-60 -72 60 -72 124 -92", .5, 48),
        Floor = Skirts.Cut(136, -24, Skirts.Scallops(136, -24, 8, 13, 14), .6, 54),
        Bubble = Skirts.Cut(78, -136, "M-78 -136C-70 -118 -40 -114 0 -114C40 -114 70 -118 78 -136", 1.14, 58);

    /// <summary>What is drawn over the lower edge.</summary>
    private delegate IEnumerable<Stroke> Edge(Outline cut);

    private static Edge NoEdge => _ => [];

    /// <summary>
    /// The shadow follows the fabric, so the pattern is shaded with the cloth. The edge comes after
    /// the Form because frills and lace hang below the cut, and the belt comes last, over the
    /// waist. Skirt gets the lengthened cut, not the one that is drawn.
    /// </summary>
    private static IEnumerable<Part> Cloth(string name, Outline cut, Fabric fabric, Edge edge) => new Part($"skirt/{name}")
    {
        Form(cut, Main, 4.5,
        [
            Tint(Between(0, -246, 0, cut.Box.Bottom, (0, Main.Shade.Veil(.55)), (.3, Main.Veil(0)), (1, Main.Light.Veil(.4)))),
            .. fabric(cut), .. Shadow(cut, Main),
        ]),
        edge(cut), Belt(Trim, 7),
    }.Skirt(Lengthened(cut));

    /// <summary>The round body goes on below the hem, so that an edge turns with the rest.</summary>
    private static Outline Lengthened(Outline cut)
    {
        var (left, _, right, bottom) = cut.Box;
        // The added box goes from 18 above the lowest point to 40 below it. The 18 is needed
        // because these hems hang lower in the middle than at the corners, by 15 for Wide, and the
        // box has to overlap the cut there too.
        return cut + Facet((left, bottom - 18), (right, bottom - 18), (right, bottom + 40), (left, bottom + 40));
    }

    /// <summary>Folds and roundness, over the pattern: the pattern lies in the cloth.</summary>
    /// <summary>A line that follows the lower edge.</summary>
    /// <param name="up">How far above it.</param>
    private static Outline Along(Outline cut, double up)
    {
        // HalfWidth() gives a function from height to half the width. It is asked 12 higher than
        // the line, since the ends are raised by sag. At wide 90, sag is 14.4, the ends lie at y -
        // 14.4 and the middle at about y - 2.
        double y = cut.Box.Bottom - up, wide = cut.HalfWidth()(y - 12) + 1, sag = wide * .16;
        return $"M{-wide} {y - sag}C{-wide * .45} {y + 2} {wide * .45} {y + 2} {wide} {y - sag}";
    }

    private static IEnumerable<Stroke> RibbonEdge(Outline cut) => Band(Along(cut, 12), 8, Trim, 2);

    private static IEnumerable<Stroke> Lace(Outline cut)
    {
        var box = cut.Box;
        double wide = cut.HalfWidth()(box.Bottom - 14) - 2;
        // One scallop for about 16 units of hem. At wide 90 this is 11, so they stand 16.4 apart
        // and are 15.1 wide, which leaves a slit of 1.3. Below 8 the count is 0 and only the line
        // is drawn.
        var count = (int)(wide / 8);
        // x is the middle of the i-th share of the hem, and y rises with the square of x to follow
        // the curve. The line comes last to cover the tops of the scallops.
        return [.. from i in Enumerable.Range(0, count)
                   let x = -wide + (2 * i + 1) * wide / count
                   let y = box.Bottom - 6 - wide * .15 * (x / wide * (x / wide))
                   from stroke in new[] { Form(Oval(x, y, wide / count * .92, 9), Trim, Main.Line, 2.4), Dab(Oval(x, y + 2, 2.4), Main) }
                   select stroke, Line(Along(cut, 14), 5, Trim)];
    }

    private static IEnumerable<Stroke> Frill(Outline cut)
    {
        var box = cut.Box;
        var wide = cut.HalfWidth()(box.Bottom - 14) + 2;
        var y = box.Bottom - 16 - wide * .1;
        // Goes along the top from right to left, down the left side, back over the scallops and up
        // to the start. Each Then has to begin where the piece before it ended, the last one at
        // wide + 3, y + 14.
        var frill = ((Outline)$"M{wide - 3} {y - 4}C{wide * .4} {y + 12} {-wide * .4} {y + 12} {-wide + 3} {y - 4}L{-wide - 3} {y + 14}")
            .Then(Skirts.Scallops(wide + 3, y + 14, (int)(wide / 9), 9, 14))
            .Then($"M{wide + 3} {y + 14}L{wide - 3} {y - 4}Z");
        return
        [
            Form(frill, Trim, 3.4,
                from i in Enumerable.Range(-5, 11)
                select Brush(Trim.Shade, .8, (i * wide / 5.6, y - 2, .5), (i * wide / 5.4, y + 16, 3.4), (i * wide / 5.3, y + 30, .5))),
        ];
    }

    private static IEnumerable<Stroke> Tassels(Outline cut)
    {
        var wide = cut.HalfWidth()(cut.Box.Bottom - 14);
        // Nine tassels from 4 inside one end to 4 inside the other; i = 4 falls on 0. The band is
        // drawn last and covers their upper ends.
        return [.. from i in Enumerable.Range(0, 9)
                   let x = -wide + 4 + i * (wide - 4) / 4
                   let y = cut.Box.Bottom - 8 - wide * .16 * (x / wide * (x / wide))
                   select Form(Blob(Corner(x, y - 6), (x + 4, y + 6), Corner(x + 3, y + 16), Corner(x - 3, y + 16), (x - 4, y + 6)), Deco, 2.2),
                   .. Band(Along(cut, 10), 5, Deco, 2)];
    }

    /// <summary>One side lies over the other and is tied at the hip.</summary>
    private static IEnumerable<Stroke> Wrapped(Outline cut) =>
    [
        Line(Curve((30, -244), (8, -170), (-10, -90), (-14, -18)), 7, Trim), Line(Curve((34, -244), (13, -170), (-5, -90), (-9, -18)), 2.4, Main.Line, .7),
        .. Bow(30, -232, 17, Trim),
    ];

    /// <summary>
    /// Ignores the cut and fills a fixed field, at least 72 to each side, enough for Long. Odd rows
    /// are shifted by half a scale. Trim falls where row + 2 * i divides by 5: in row 0 at i = 0,
    /// in row 1 at -3 and 2.
    /// </summary>
    private static IEnumerable<Stroke> Sequins(Outline cut) =>
        from row in Enumerable.Range(0, 14)
        from i in Enumerable.Range(-4, 9)
        let x = i * 18 + (row % 2 == 1 ? 9 : 0)
        let y = -250 + row * 17
        from stroke in new[]
        {
            Line($"M{x - 9} {y}C{x - 8} {y + 14} {x + 8} {y + 14} {x + 9} {y}", 2.4, Main.Shade, .9),
            Dab(Oval(x - 2, y + 3, 4, 3), (row + 2 * i) % 5 == 0 ? Trim : Main.Light, .8),
        }
        select stroke;

    private static IEnumerable<Stroke> Rainbows(Outline cut)
    {
        string[] colors = ["#ff8fa6", "#ffbf7a", "#ffe98a", "#9fe3a8", "#9cc7ff", "#c4a8f8"];
        // Bands 27 wide at steps of 26 overlap by 1, so no cloth shows between them. They run from
        // -140 to 140, past the 124 of Wide.
        return colors.Select((color, i) => Line($"M-140 {-210 + i * 26}C-60 {-186 + i * 26} 60 {-186 + i * 26} 140 {-210 + i * 26}", 27, color));
    }

    private static IEnumerable<Stroke> Denim(Outline cut) =>
    [
        Line("M0 -250L0 -130", 2.4, Deco.Light),
        .. from y in new[] { -224, -206, -188, -170 } select Dot(0, y, 3.6, Deco),
        .. Sides.Select(s => Line($"M{s * 14} -244Q{s * 20} -222 {s * 52} -220", 2.4, Deco.Light)),
        Line(Along(cut, 14), 2.4, Deco.Light), .. Ornament(30, -182, HeartPrint(11)), .. Ornament(-32, -180, StarPrint(10)),
    ];

    private static IEnumerable<Stroke> Tartan(Outline cut) =>
    [
        .. Checked(Trim, 7, 10)(cut), .. Striped(7, .08, Gem)(cut),
        .. from y in new[] { -222, -190, -158 } select Line($"M-70 {y - 4}C-30 {y + 5} 30 {y + 5} 70 {y - 4}", 2.2, Gem),
    ];

    /// <summary>A felt kitten on a lead.</summary>
    private static IEnumerable<Stroke> Poodle(Outline cut) =>
    [
        .. Ornament(46, -130, Kitten(24)), Line(Curve((24, -236), (-6, -196), (8, -160), (-28, -136), (4, -112), (28, -118)), 3, Deco),
        .. Ornament(-58, -126, HeartPrint(10)), .. Ornament(-20, -176, HeartPrint(6)),
    ];

    /// <summary>
    /// Given as an Edge and not as a Fabric, so it lies over the dots and the shading. Its lowest
    /// point, -110, stays above the corners of Knee's hem at -104.
    /// </summary>
    private static IEnumerable<Stroke> Apron(Outline cut) =>
    [
        Form(Blob(Corner(-28, -240), (0, -234), Corner(28, -240), (46, -190), (50, -140), (30, -116), (0, -110), (-30, -116), (-50, -140), (-46, -190)), Trim,
            3.2, Brush(Trim.Shade, .7, (22, -236, 3), (38, -180, 7), (40, -120, 8)), Line("M-44 -136Q0 -108 44 -136", 3, Gem)),
        .. Ornament(0, -168, HeartPrint(17)), .. Bow(0, -240, 14, Gem, false),
    ];

    /// <summary>
    /// Unlike in Cloth, the folds lie under the fabric and only the roundness over it. No edge is
    /// added below the hem, so Skirt gets Floor itself.
    /// </summary>
    private static IEnumerable<Part> Gown(string name, Fabric fabric) => new Part($"skirt/{name}")
    {
        Form(Floor, Main, 4.5,
        [
            Tint(Between(0, -246, 0, -10, (0, Main.Shade.Veil(.6)), (.35, Main.Veil(0)), (1, Trim))),
            .. Skirts.Folds([-28, -17, -4, 9, 21], -240, -10, 3, Main.Shade, .5, 14), .. fabric(Floor), Roundness(Floor, Main),
        ]),
        Belt(Deco, 8),
    }.Skirt(Floor);

    /// <summary>Gathered up by bows, so that the white skirt below shows.</summary>
    private static IEnumerable<Stroke> Bows(Outline cut) =>
    [
        Dab(((Outline)"M-150 -84").Then("M-150 -84C-120 -50 -90 -50 -66 -92C-44 -52 -22 -44 0 -44C22 -44 44 -52 66 -92C90 -50 120 -50 150 -84L150 20L-150 20Z"),
            Trim.Light),
        Line("M-150 -84C-120 -50 -90 -50 -66 -92C-44 -52 -22 -44 0 -44C22 -44 44 -52 66 -92C90 -50 120 -50 150 -84", 3.4, Main.Line),
        .. Sides.SelectMany(s => Ornament(s * 66, -98, Bow(0, 0, 18, Gem))),
        .. from x in new[] { -96, -50, 0, 50, 96 } select Brush(Trim.Shade, .6, (x, -50, 1), (x * 1.06, -10, 7)),
    ];

    /// <summary>One frill under the other, from the waist to the hem.</summary>
    private static IEnumerable<Part> Layers(string name, double wide, double hem, int count, Dye[] colors)
    {
        var part = new Part($"skirt/{name}");
        Outline? lowest = null;
        // From the bottom up, so that each frill covers the top of the one below it. Count has to
        // be at least 1, or lowest stays null.
        for (var i = count - 1; i >= 0; i--)
        {
            // With hem -22, wide 132 and four frills, the top one has share .25, foot -190 and
            // half 74, and the lowest ends at -22 and 132. The power .8 makes upper frills wider
            // than even steps would, here 67.5.
            double share = (i + 1.0) / count, foot = -246 + (hem + 246) * share, half = 46 + (wide - 46) * Pow(share, .8);
            var layer = Skirts.Cut(half, foot, Skirts.Scallops(half, foot, 5 + i, 11, 10), .7, 44 + (wide - 46) * .08);
            // Set in the first pass only, so it keeps the lowest and widest frill for Skirt.
            lowest ??= layer;
            var color = colors[i % colors.Length];
            // The dab lies at foot - (hem + 246) / count, which is the foot of the frill above, so
            // it reads as that frill's shadow.
            part.Add(Form(layer, color, i == count - 1 ? 4.5 : 3.4,
                [
                    .. Skirts.Folds([-26, -14, -2, 11, 24], -250, foot - 4, half / 36 - .9, color.Shade, .5, 8),
                    Dab(Oval(0, foot - (hem + 246) / count, half * 1.1, 14), color.Shade, .55), Skirts.Roundness(half + 6, color, .7),
                ]));
        }
        part.Add(Belt(Deco, 8));
        return part.Skirt(lowest!);
    }

    /// <summary>Stands off like a dancer's.</summary>
    private static IEnumerable<Part> Tutu(string name)
    {
        // The three pieces run down the left side, along the hem and back up the right, and meet
        // at wide to either side and drop - 34.
        Outline Tulle(double wide, double drop) =>
            ((Outline)$"M-34 -246C-60 -240 {-wide * .8} -216 {-wide} {drop - 34}").Then(Skirts.Scallops(wide, drop - 34, 11, 9, 40))
                .Then($"M{wide} {drop - 34}C{wide * .8} -216 60 -240 34 -246C12 -240 -12 -240 -34 -246Z");
        var widest = Tulle(122, -150);
        return new Part($"skirt/{name}")
        {
            from layer in new[] { (Edge: widest, Color: Trim), (Edge: Tulle(116, -164), Color: Main), (Edge: Tulle(108, -178), Color: Trim) }
            select Form(layer.Edge, layer.Color, 3.6,
            [
                .. from i in Enumerable.Range(-7, 15) select Brush(layer.Color.Shade, .55, (i * 4.4, -242, .5), (i * 10, -208, 3), (i * 16.5, -140, 4)),
                Skirts.Roundness(126, layer.Color, .6),
            ]),
            Stars(-90, (-70, -196, 6), (-34, -184, 7), (4, -190, 6), (40, -184, 7), (74, -198, 5)),
            Form("M-36 -246C-20 -214 -10 -206 0 -204C10 -206 20 -214 36 -246C12 -238 -12 -238 -36 -246Z", Main, 3.2,
                Dab(Oval(-14, -230, 9, 5, 30), Main.Light, .7)),
            Belt(Deco, 6),
        }.Skirt(widest);
    }

    /// <summary>Gathered at the hem, like a balloon.</summary>
    private static IEnumerable<Part> Balloon(string name, Fabric fabric) => new Part($"skirt/{name}")
    {
        Form(Bubble, Main, 4.5,
        [
            Tint(Between(0, -246, 0, -110, (0, Main.Shade.Veil(.6)), (.35, Main.Light.Veil(.3)), (.6, Main.Veil(0)), (1, Main.Shade.Veil(.9)))),
            .. fabric(Bubble),
            .. from x in new[] { -52, -26, 0, 26, 52 } select Brush(Main.Shade, .7, (x * .9, -118, 1), (x * 1.06, -136, 5), (x * 1.1, -164, .5)),
            Roundness(Bubble, Main),
        ]),
        Line("M-74 -133C-60 -118 -30 -115 0 -115C30 -115 60 -118 74 -133", 6, Trim), Belt(Trim, 8), Bow(0, -240, 16, Gem),
    }.Skirt(Bubble);

    private static IEnumerable<Part> Pleated(string name)
    {
        var hem = new Outline();
        hem.MoveTo((-96, -120));
        // Sixteen steps of 12 go from -96 to 96. The square term lowers the hem by 0 at the ends
        // and 12 in the middle, and odd points hang 7 lower, which makes the zigzag: -110.2 at i =
        // 1, -114.75 at i = 2. The last point is back at -120, as the Cut below expects.
        for (var i = 1; i <= 16; i++) hem.LineTo((-96 + i * 12, -120 + 12 * (1 - Pow(-1 + i / 8.0, 2)) + (i % 2 == 1 ? 7 : 0)));
        var cut = Skirts.Cut(96, -120, hem, .62, 50);
        return new Part($"skirt/{name}")
        {
            Form(cut, Main, 4.5,
            [
                .. from i in Enumerable.Range(-4, 9) select Dab(Facet((i * 8, -248), (i * 8 + 4, -248), (i * 24 + 12, -96), (i * 24, -96)), Main.Shade, .6),
                Line(Along(cut, 22), 4, Trim), Line(Along(cut, 30), 2.6, Trim), Skirts.Roundness(100, Main, .7),
            ]),
            Belt(Trim, 8), Ornament(-34, -192, HeartPrint(8)),
        }.Skirt(cut);
    }

    /// <summary>Ivy, as if she had walked through the garden.</summary>
    private static IEnumerable<Part> Leafy()
    {
        // Four vines of five leaves, 26 apart in height. x spreads from the middle as i grows, and
        // the sway changes sides: the first vine gives -32, then -28. Flowers follow the leaves
        // and lie over them.
        return new Part("skirt/garden")
        {
            Form(Knee, Main, 4.5, Shadow(Knee, Main)),
            from vine in new (double X, double Sway)[] { (-24, -8), (-8, 6), (10, -6), (26, 8) }
            from i in Enumerable.Range(0, 5)
            let y = -232 + i * 26
            let x = vine.X * (1 + i * .5) + (i % 2 == 0 ? vine.Sway : -vine.Sway)
            select Leaf(x, y, 22, 13, i % 2 == 0 ? 50 : 130, Deco),
            from flower in Places((-52, -150), (-18, -128), (22, -146), (56, -122), (4, -190)) from stroke in Ornament(flower.X, flower.Y, Daisy(9))
            select stroke,
            Belt(Deco, 6),
        }.Skirt(Knee);
    }
}
