/*
 * Builds the skirts as named parts, from the plain petticoat to ball gowns and a fish tail. A
 * skirt method cuts one or more outlines, fills them through Form with tints, folds and ornaments,
 * and hands the finished part with one guiding outline to Skirt, whose result it returns for All
 * to collect. Cut, Scallops and Tongues supply outlines, Folds and Roundness the shading, and Row
 * sets things side by side. Order matters throughout: what is added later lies on top, so lower
 * layers come first. The y axis points down, from the waist at -246 to the ground near 0.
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
/// Skirts hang from the waist, (-34, -246) to (34, -246). Each is drawn from the front; the side view is made from it.
/// </summary>
static class Skirts
{
    /// <summary>
    /// The spreads run all the methods whenever the property is read, so every read draws the
    /// skirts anew. A new skirt has to be spread here to be found.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Ball(), .. Flame(), .. Cloud(), .. Leaves(), .. Cupcake(), .. Mermaid(), .. Frost(), .. Facets(), .. Strewn(), .. Drape(), .. Hanfu(), .. Jelly(),
        .. Fur(), .. Cyber(), .. Feathers(), .. Column(), .. Petals(), .. Western(), .. Witch(), .. Tulle(), .. Petticoat(),
    ];

    /// <summary>A skirt's outline: from the waist down to (±wide, hem), with a hem of its own if given.</summary>
    /// <param name="flare">How wide it is half way down: 0 like the hip, 1 like the hem.</param>
    public static Outline Cut(double wide, double hem, Outline? edge = null, double flare = .5, double hip = 46)
    {
        // The share low, used at 74% of the height, lies 72% of the way from flare to 1, so the
        // side keeps widening towards the hem. With flare .5 it is .86.
        double height = hem + 246, low = flare + (1 - flare) * .72;
        // The side passes the hip at 14% of the height and the flare at 46%. For wide 120, hem -24
        // and flare .5 the half width is 46 at y -215, 83 at y -144, about 110 at y -82 and 120 at
        // the hem.
        var left = Curve((-34, -246), (-hip, -246 + height * .14), (-hip - (wide - hip) * flare, -246 + height * .46),
            (-hip - (wide - hip) * low, -246 + height * .74), (-wide, hem));
        // The same points as on the left, mirrored and in reverse order, because the path now
        // climbs from the hem to the waist. A change to one side must be made in the other too.
        var right = Curve((wide, hem), (hip + (wide - hip) * low, -246 + height * .74), (hip + (wide - hip) * flare, -246 + height * .46),
            (hip, -246 + height * .14), (34, -246));
        // The pieces join into one closed path: down the left, along the hem from left to right,
        // up the right and back over the waist. An edge passed in must therefore run from about
        // (-wide, hem) to (wide, hem). The waist line sags to -241.5 in the middle.
        return left.Then(edge ?? Straight(-wide, hem, wide, hem)).Then(right).Then("M34 -246C12 -240 -12 -240 -34 -246Z");
    }

    /// <summary>A hem of round bows.</summary>
    /// <param name="sag">How much lower its middle hangs.</param>
    public static Outline Scallops(double wide, double y, int count, double depth, double sag = 0)
    {
        var hem = new Outline();
        var width = 2 * wide / count;
        // Starts at the left end and at y itself, since the sag is zero at x = -wide. That is
        // where the left side of Cut ends if both get the same numbers.
        hem.MoveTo((-wide, y));
        for (var i = 0; i < count; i++)
        {
            double from = -wide + width * i, to = from + width;
            // Both control points lie depth below the ends, and such a curve comes down three
            // quarters of that, so depth 12 gives bows 9 deep. Setting them in by only 12% of the
            // width keeps the bows full and the notches between them narrow.
            hem.CurveTo((from + width * .12, Height(from) + depth), (to - width * .12, Height(to) + depth), (to, Height(to)));
        }
        return hem;

        // A parabola: nothing at the two sides, the whole sag in the middle. With wide 120, y -24
        // and sag 14 it gives -24 at x = ±120, about -16.2 at ±80 and -10 at 0.
        double Height(double x) => y + sag * (1 - x / wide * (x / wide));
    }

    /// <summary>A hem of pointed tongues, long and short in turn.</summary>
    public static Outline Tongues(double wide, double y, int count, double depth, double sag = 0, double lean = 0, double softness = .3)
    {
        var hem = new Outline();
        var width = 2 * wide / count;
        hem.MoveTo((-wide, y));
        for (var i = 0; i < count; i++)
        {
            // Even tongues get the full depth and odd ones 72% of it, so depth 20 gives 20 and
            // 14.4 in turn. An odd count makes both outermost tongues long. Lean moves only the
            // tip sideways; the roots stay where they are.
            double from = -wide + width * i, to = from + width, tip = (from + to) / 2 + lean, deep = depth * (i % 2 == 0 ? 1 : .72);
            // The curve runs down to the tip, and the next one climbs back to the following notch.
            // Softness sets how far the control points stand from the notch: at 0 they hang
            // straight below it and the slit is narrowest, while larger values open it.
            hem.CurveTo((from + width * softness * .2, Height(from) + deep * .5), (tip - width * .12, Height(tip) + deep * .8), (tip, Height(tip) + deep));
            hem.CurveTo((tip + width * .1, Height(tip) + deep * .62), (to - width * softness * .2, Height(to) + deep * .4), (to, Height(to)));
        }
        return hem;

        // The same sagging line as in Scallops. It is also asked at the tip, so a leaning tongue
        // hangs from the height of the place it points at.
        double Height(double x) => y + sag * (1 - x / wide * (x / wide));
    }

    /// <summary>Soft folds that fan out from the waist.</summary>
    public static IEnumerable<Stroke> Folds(double[] places, double top, double foot, double spread, Dye? shade = null, double opacity = .7,
        double width = 12) =>
        from x in places
        select Brush(shade ?? Main.Shade, opacity, (x, top, .5), (x * (1 + spread * .45), top + (foot - top) * .5, width * .6), (x * (1 + spread), foot, width),
            (x * (1 + spread * 1.1), foot + 34, width));

    /// <summary>Darker towards both sides, like everything round.</summary>
    public static Stroke Roundness(double halfWidth, Dye? cloth = null, double opacity = .85)
    {
        var shade = (cloth ?? Main).Shade;
        // The shade is full at both edges and fades to nothing at 30% and 72% of the width. For a
        // half width of 100 the cloth between x -40 and 44 keeps its own colour, so the clear
        // strip sits a little right of the middle.
        return Tint(Between(-halfWidth, 0, halfWidth, 0, (0, shade.Veil(opacity)), (.3, shade.Veil(0)), (.72, shade.Veil(0)), (1, shade.Veil(opacity))));
    }

    /// <summary>Ball gown: the upper skirt parts over a white one.</summary>
    private static IEnumerable<Part> Ball()
    {
        // The white skirt reaches the ground and carries the bowed hem. It is also the outline
        // given to Skirt, because the upper one parts in the middle and would not cover the whole
        // shape.
        var under = ((Outline)"M-34 -246C-50 -236 -96 -190 -124 -96C-134 -62 -138 -40 -139 -22").Then(Scallops(139, -20, 9, 13, 14))
            .Then("M139 -20C138 -40 134 -62 124 -96C96 -190 50 -236 34 -246C12 -240 -12 -240 -34 -246Z");
        // From the left hip the edge climbs to a point at (0, -232) and falls again on the right,
        // which leaves the gap for the white skirt. The pearls below use numbers taken from these
        // two curves, so they must be moved together.
        Outline over = "M-34 -246C-50 -236 -98 -196 -122 -112C-126 -98 -128 -90 -129 -84C-104 -84 -78 -100 -60 -134C-40 -172 -18 -208 0 -232" +
            "C18 -208 40 -172 60 -134C78 -100 104 -84 129 -84C128 -90 126 -98 122 -112C98 -196 50 -236 34 -246C12 -240 -12 -240 -34 -246Z";
        // The upper skirt's outline, moved down by 10, is laid on the white one as its shadow
        // before the upper skirt covers it. The pearls come in two runs for each side: seven with
        // both ends of the lower curve, then five that leave out the ends of the upper one.
        // Otherwise two would crowd at the joint, and both sides would put one on the same spot at
        // the top. Dividing by 6.0 keeps the fraction.
        return new Part("skirt/ball")
        {
            Form(under, Trim, 4.5,
            [
                Roundness(130, Trim), .. Folds([-20, -8, 5, 18], -220, -10, 2.4, Trim.Shade, .7, 14), Dab(over.Moved(0, 10), Trim.Shade, .9),
            ]),
            Form(over, Main, 3.5,
            [
                Tint(Between(0, -246, 0, -90, (0, Main.Shade.Veil(.75)), (.35, Main.Shade.Veil(0)), (1, Main.Light.Veil(.35)))),
                .. Sides.SelectMany<int, Stroke>(s =>
                [
                    Brush(Main.Shade, .75, (s * 26, -240, .5), (s * 58, -190, 7), (s * 92, -104, 12), (s * 104, -60, 12)),
                    Brush(Main.Shade, .7, (s * 32, -242, .5), (s * 84, -186, 6), (s * 116, -100, 9), (s * 126, -60, 9)),
                    Brush(Main.Light, .7, (s * 36, -232, .5), (s * 72, -184, 8), (s * 98, -120, .5)),
                ]),
            ]),
            // pearls along both edges of the upper skirt
            from s in Sides
            from i in Enumerable.Range(0, 7)
            let at = OnCurve((126, -83), (101, -83), (75, -99), (57, -133), i / 6.0)
            select Dot(s * at.X, at.Y, 5, Deco),
            from s in Sides
            from i in Enumerable.Range(1, 5)
            let at = OnCurve((60, -134), (40, -172), (18, -208), (0, -232), i / 6.0)
            select Dot(s * at.X, at.Y, 4.4, Deco),
        }.Skirt(under);
    }

    /// <summary>Three layers of flames, brighter towards the ground.</summary>
    private static IEnumerable<Part> Flame()
    {
        // Gives the same width and hem to Cut and to Tongues, so that the flames begin and end
        // just where the sides of the skirt do.
        Outline Layer(double wide, double hem, int count, double depth, double sag) => Cut(wide, hem, Tongues(wide, hem, count, depth, sag), .55);
        // From bottom to top the layers get narrower, shorter and poorer in tongues: 7, 6 and 5.
        // The different counts keep the tips of one layer from standing straight over those of the
        // next.
        Outline low = Layer(112, -74, 7, 52, 8), middle = Layer(108, -96, 6, 50, 8), top = Layer(102, -122, 5, 52, 8);
        // The lowest layer is drawn first and each later one covers its upper part, so only the
        // flames at its hem stay in view. Skirt gets the lowest outline, as it is the widest and
        // longest.
        return new Part("skirt/flame")
        {
            Form(low, Trim, Deco.Line, 4.5, Tint(Between(0, -120, 0, -24, (0, Deco.Shade.Veil(.8)), (1, Deco.Light.Veil(.3))))),
            Form(middle, Deco, 3, Tint(Between(0, -130, 0, -46, (0, Main.Veil(.75)), (1, Deco.Veil(0))))),
            Form(top, Main, 4,
            [
                Tint(Between(0, -246, 0, -70, (0, Main.Shade.Veil(.7)), (.4, Main.Veil(0)), (.75, Main.Veil(0)), (1, Deco.Veil(.9)))), Roundness(110, Main, .7),
                .. Folds([-24, -9, 8, 23], -238, -100, 2.2, Main.Shade, .7, 9),
                .. from x in new[] { -16, 15 } select Brush(Main.Light, .55, (x, -230, .5), (x * 2, -180, 7), (x * 2.9, -130, .5)),
            ]),
        }.Skirt(low, .92);
    }

    /// <summary>Five rings of cloud in the colours of a sunset.</summary>
    private static IEnumerable<Part> Cloud()
    {
        // Each ring holds its height, half width, number of puffs, puff size and glow. They are
        // listed from the ground up, because each ring is added over the one below it.
        var part = new Part("skirt/cloud");
        (double, double, int, double, Dye)[] rings =
            [(-66, 116, 8, 27, Deco), (-106, 98, 7, 26, Trim), (-145, 79, 6, 25, Gem), (-182, 61, 5, 23, Trim), (-216, 45, 4, 19, Deco)];
        foreach (var (y, wide, count, size, glow) in rings)
        {
            // The share runs from -1 to 1, so a ring needs at least two puffs. With five puffs and
            // half width 61 they stand at -61, -30.5, 0, 30.5 and 61. The middle hangs up to 7
            // lower, and every second puff, beginning with the first, is a tenth larger.
            var puffs = Spots([.. from i in Enumerable.Range(0, count)
                                  let share = 2.0 * i / (count - 1) - 1
                                  select (wide * share, y + 7 * (1 - Abs(share)), size * (i % 2 == 1 ? 1 : 1.1))]);
            // A block 46 high behind the puffs closes the gap up to the next ring, since the rings
            // are at most 40 apart.
            Outline edge = $"M{-wide} {y}L{-wide * .7} {y - 46}L{wide * .7} {y - 46}L{wide} {y}Z";
            // The puffs are added to the same outline, so the ring is filled and lined as one
            // cloud.
            foreach (var puff in puffs) edge += Oval(puff.X, puff.Y, puff.Size);
            // Each puff gets its own glow and glint. The dark strip comes last and fades out 16
            // above the ring's line, as a shadow from the ring overhead.
            part.Add(Form(edge, Main, 4,
            [
                .. puffs.SelectMany<(double X, double Y, double Size), Stroke>(puff =>
                [
                    Dab(Oval(puff.X, puff.Y, puff.Size),
                        Around(puff.X - 4, puff.Y - 8, puff.Size * 1.3, puff.Size * 1.3, (0, WHITE), (.5, Main.Veil(.7)), (1, glow.Veil(.95)))),
                    Glint(puff.X - 7, puff.Y - 9, 7, 5, -25),
                ]),
                Dab($"M-150 {y - 60}L150 {y - 60}L150 {y - 16}L-150 {y - 16}Z",
                    Between(0, y - 50, 0, y - 16, (0, Trim.Shade.Veil(.7)), (1, Trim.Shade.Veil(0)))),
            ]));
        }
        part.Add(Belt(Gem, 9));
        // The puffs are too bumpy to guide the side view, so Skirt gets a plain outline of about
        // the same size. It doesn't follow the rings by itself: if their widths or heights change,
        // change it too.
        return part.Skirt(Cut(118, -60, flare: .6));
    }

    /// <summary>
    /// A dark skirt lies beneath, so that no gap shows between the leaves. The rows follow from the
    /// lowest to the waist, each covering the stems of the one before. An angle of 90 points
    /// straight down: in the first row x = -1 gives 116, which leans out to the left, and a length
    /// of 74 instead of 92. Each berry is three dots, the dark rim first and the light last.
    /// </summary>
    private static IEnumerable<Part> Leaves() => new Part("skirt/leaves")
    {
        Form(Cut(90, -104, Scallops(90, -104, 6, 12, 8), .55), Main.Shade, Main.Line, 4),
        Row(8, x => Leaf(x * 66, -160, 92 - 18 * x * x, 38, 90 - x * 26, Trim)),
        Row(7, x => Leaf(x * 44, -206, 88 - 12 * x * x, 37, 90 - x * 30, Main)),
        Row(6, (x, i) => Leaf(x * 27, -246, 76 - 10 * x * x, 32, 90 - x * 34, i % 2 == 1 ? Main : Trim)),
        Places((-30, -150), (26, -176), (52, -118)).SelectMany<(double X, double Y), Stroke>(berry =>
            [Dot(berry.X, berry.Y, 6.5, Deco.Line), Dot(berry.X, berry.Y, 4.6, Deco), Dot(berry.X - 1.5, berry.Y - 1.5, 1.5, WHITE)]),
    }.Skirt(Cut(104, -82, flare: .55));

    /// <summary>Icing with sprinkles over a paper cup.</summary>
    private static IEnumerable<Part> Cupcake()
    {
        // The icing's hem lies about 50 above the cup's, and its larger flare and hip make it
        // bulge over the paper. It is used twice, once moved down by 9 as a shadow on the cup and
        // once as the icing itself.
        Outline cup = Cut(104, -98, Scallops(104, -98, 10, 13, 9), .72, 52), icing = Cut(98, -150, Scallops(98, -146, 7, 24, 6), .85, 56);
        Dye[] colors = [Deco, Gem, Trim.Light];
        // Only odd numbers from -9 to 9 make a stripe, which gives ten folds in the paper. Each
        // widens from 6 at the waist to 13 at y -70. The test is for not zero because the
        // remainder of a negative odd number is -1.
        return new Part("skirt/cupcake")
        {
            Form(cup, Trim, 4.5,
            [
                .. from i in Enumerable.Range(-9, 19)
                   where i % 2 != 0
                   select Dab(Facet((i * 5 - 3, -246), (i * 5 + 3, -246), (i * 12.4 + 6.5, -70), (i * 12.4 - 6.5, -70)), Trim.Shade, .85),
                Roundness(108, Trim), Dab(icing.Moved(0, 9), Trim.Shade, .9),
            ]),
            Form(icing, Main, 4,
            [
                Tint(Between(0, -246, 0, -130, (0, Main.Shade.Veil(.6)), (.5, Main.Light.Veil(.25)), (1, Main.Light.Veil(.5)))), Roundness(106, Main, .7),
                .. from spot in Places((-62, -186), (-20, -206), (34, -200)) select Glint(spot.X, spot.Y, 12, 6, -30, .6),
            ]),
            Spots((-74, -160, 30), (-48, -178, -40), (-40, -146, 70), (-16, -168, 10), (8, -190, -30), (14, -150, 50), (40, -172, -60), (62, -154, 20),
                (78, -172, 80), (-66, -200, 75), (52, -206, 15), (-8, -220, 60))
                .Select((sprinkle, i) =>
                {
                    // For the sprinkles the third number of a spot is an angle and not a size.
                    // This turns it into half a sprinkle, 5 long, which is then laid off to both
                    // sides of the spot.
                    var (x, y) = Around(0, 0, 5, sprinkle.Size);
                    // The colours go round in turn; the 3 must match the number of colours listed
                    // above.
                    return Line(Straight(sprinkle.X - x, sprinkle.Y - y, sprinkle.X + x, sprinkle.Y + y), 5, colors[i % 3]);
                }),
        }.Skirt(cup);
    }

    /// <summary>A fish tail: legs and shoes are left out with it.</summary>
    private static IEnumerable<Part> Mermaid()
    {
        // The fin flares from the ankles, and its tongues take up the same (±112, -16) at which
        // the two drawn sides end.
        var fin = ((Outline)"M-31 -112C-44 -84 -80 -54 -112 -16").Then(Tongues(112, -16, 7, 18, 12))
            .Then("M112 -16C80 -54 44 -84 31 -112C10 -100 -10 -100 -31 -112Z");
        Outline tail = "M-34 -246C-52 -232 -52 -200 -48 -176C-44 -146 -38 -126 -36 -100C-14 -86 14 -86 36 -100" +
            "C38 -126 44 -146 48 -176C52 -200 52 -232 34 -246C12 -240 -12 -240 -34 -246Z";
        // The fin comes first, so the tail covers its top, and the band hides the seam between
        // them near y -100. The rays fan out from the middle, dark for odd numbers and light for
        // even ones. Skirt gets the tail alone as its outline, and this is the only skirt that
        // sets isTail.
        return new Part("skirt/mermaid")
        {
            Form(fin, Trim, 4.5,
            [
                Tint(Between(0, -110, 0, 0, (0, Main.Shade.Veil(.8)), (.6, Trim.Veil(0)), (1, Trim.Light.Veil(.6)))),
                .. from i in Enumerable.Range(-5, 11)
                   select Brush(i % 2 != 0 ? Trim.Shade : Trim.Light, .85, (i * 4, -104, 1), (i * 12, -62, 3), (i * 21, -4, 4), (i * 23, 10, 4)),
            ]),
            Form(tail, Main, 4.5,
            [
                .. Scales(-244, 11, 15, 5, 16),
                Tint(Between(-50, 0, 50, 0, (0, Main.Dark.Veil(.75)), (.35, Main.Veil(0)), (.6, Main.Veil(0)), (1, Main.Dark.Veil(.75)))),
            ]),
            Band("M-36 -102C-14 -88 14 -88 36 -102", 5.5, Deco, 2.25),
        }.Skirt(tail, turn: .289, isTail: true);

        // Every second row is shifted by half a width, so each scale hangs between two of the row
        // above. The arcs reach 8 to either side and meet only at a width of 16; another width
        // needs another reach. The rows run from x -80 to 88, well past the tail, and Form has to
        // cut them off.
        static IEnumerable<Stroke> Scales(double top, int rows, double height, int side, double width) =>
            from row in Enumerable.Range(0, rows)
            from i in Enumerable.Range(-side, 2 * side + 1)
            let x = i * width + (row % 2 == 1 ? width / 2 : 0)
            let y = top + row * height
            from stroke in new[]
            {
                Line($"M{x - 8} {y}C{x - 7} {y + 11} {x + 7} {y + 11} {x + 8} {y}", 2.6, Main.Shade, .9), Dab(Oval(x - 1, y + 2, 3.4, 2.2), Main.Light, .55),
            }
            select stroke;
    }

    /// <summary>Splinters of ice for a hem, a clear panel in the middle.</summary>
    private static IEnumerable<Part> Frost()
    {
        // The low softness keeps the notches narrow, so the hem looks splintered, and the small
        // flare holds the skirt slim until far down.
        var ice = Cut(122, -28, Tongues(122, -28, 9, 20, 16, softness: .1), .42);
        Outline panel = "M-34 -246C-40 -236 -52 -170 -58 -60L-30 -92L0 -44L30 -92L58 -60C52 -170 40 -236 34 -246C12 -240 -12 -240 -34 -246Z";
        // The flakes are drawn around (0, 0) and carried to their places by Ornament. All six
        // stand at least 66 from the middle, outside the panel, which is drawn later and reaches
        // 58 at its widest.
        return new Part("skirt/frost")
        {
            Form(ice, Main, 4.5,
            [
                Tint(Between(0, -246, 0, 0, (0, Main.Shade.Veil(.7)), (.45, Main.Veil(0)), (1, Trim))), Roundness(124, Main, .7),
                .. Folds([-30, -22, 21, 30], -240, -20, 2.6, Main.Shade, .55, 12),
                .. from flake in Spots((-84, -66, 13), (84, -78, 12), (-66, -128, 9), (72, -132, 10), (-98, -30, 8), (100, -34, 8))
                   from stroke in Ornament(flake.X, flake.Y, Line(Flake(0, 0, flake.Size), 2.4, WHITE, .95))
                   select stroke,
            ]),
            Form(panel, Trim, Main.Line, 3,
                Tint(Between(0, -246, 0, -40, (0, Trim.Shade.Veil(.8)), (1, Trim.Light.Veil(.9)))),
                Dab(Facet((-8, -246), (8, -246), (22, -96), (0, -44), (-22, -96)), Trim.Shade, .35),
                Line(Flake(0, -120, 15), 3, Main, .95)),
        }.Skirt(ice);
    }

    /// <summary>A bell cut like a diamond: flat planes, and one slanting band of light across all of them.</summary>
    private static IEnumerable<Part> Facets()
    {
        // The number of planes counts from the middle to one side, so each ring is divided into
        // eight.
        const int PLANES = 4;
        (double Half, double Y)[] rings = [(34, -246), (94, -206), (116, -124), (124, 4)];
        // The outline cuts the planes to shape. They reach down to y 4, past its hem at -4, so no
        // bare strip is left at the bottom.
        var bell = Facet((-34, -246), (-72, -230), (-94, -206), (-112, -150), (-116, -100), (-118, -30), (-74, -12), (-26, -4), (26, -4), (74, -12), (118, -30), (116, -100), (112, -150), (94, -206), (72, -230), (34, -246));
        Dye[] tones = [Main, Main.Light, Trim, Main, Gem.Light, Main.Light, Main.Shade];
        // Triangles hanging from the upper ring alternate with ones standing on the lower, and
        // neighbours share an edge: in the first band i = 0 hangs from x ±8.5 to (0, -206), and i
        // = 1 stands on 0 and 47 with its tip at 8.5. Adding the ring to the test swaps the two
        // kinds in each band, so the corners meet. The range goes one step past each side to fill
        // the edges. The offset PLANES + 1 keeps the tone's index from going below 0.
        return new Part("skirt/facets")
        {
            Form(bell, Main, 4.5,
            [
                .. from ring in Enumerable.Range(0, rings.Length - 1)
                   from i in Enumerable.Range(-PLANES - 1, 2 * PLANES + 3)
                   let high = rings[ring]
                   let low = rings[ring + 1]
                   let hangs = (i + ring) % 2 == 0
                   select Dab(hangs ? Facet(At(high, i - 1), At(high, i + 1), At(low, i)) : Facet(At(low, i - 1), At(low, i + 1), At(high, i)),
                       tones[(i + PLANES + 1 + ring * 3) % tones.Length]),
                Roundness(124, Main, .6),
                Dab(Facet((2, -250), (34, -250), (-40, 10), (-98, 10)), WHITE, .5), Dab(Facet((42, -250), (50, -250), (-14, 10), (-28, 10)), WHITE, .45),
                .. from glint in Spots((66, -150, .9), (-70, -112, .8), (52, -52, 1.1), (-20, -196, .6)) select Sparkle(glint.X, glint.Y, glint.Size),
            ]),
            Belt(),
        }.Skirt(bell);

        // Here i = -4 is the left end of the ring, 0 the middle and 4 the right end; larger values
        // lie outside the bell.
        static (double, double) At((double Half, double Y) ring, int i) => (ring.Half * i / PLANES, ring.Y);
    }

    /// <summary>Long skirts that fade into their second colour, strewn with small ornaments.</summary>
    private static IEnumerable<Part> Strewn()
    {
        // Each line gives a name, whether white sparks are added, a hem or null for the usual one,
        // and a function that draws one ornament of a given size around (0, 0). Long does the
        // rest, so a new pattern needs only one more line.
        return
        [
            .. Long("starry", true, null, size => [Dab(Star(0, 0, size, size * .46), Deco)]),
            .. Long("hearts", false, Scallops(120, -24, 9, 14, 14), size => [Dab(Heart(0, 0, size * 1.15), Deco)]),
            .. Long("bolts", false, Tongues(120, -30, 7, 24, 14, softness: .05), size => [Dab(Bolt(0, 0, size * 1.7), Deco)]),
            .. Long("blossoms", false, null, Blossom),
            .. Long("bubbles", true, null,
                size => [Line(Oval(0, 0, size), 2.4, WHITE, .9), Dab(Oval(-size * .3, -size * .35, size * .3, size * .2, -30), WHITE)]),
        ];

        // Five petals, 72 degrees apart, beginning straight up at -90. The centre comes last to
        // cover their inner ends.
        static IEnumerable<Stroke> Blossom(double size) =>
        [
            .. from turn in new[] { -90, -18, 54, 126, 198 }
               let petal = Around(0, 0, size * .62, turn)
               select Dab(Oval(petal.X, petal.Y, size * .5), Gem),
            Dab(Oval(0, 0, size * .38), Deco),
        ];

        static IEnumerable<Part> Long(string name, bool hasSparks, Outline? hem, Func<double, IEnumerable<Stroke>> ornament)
        {
            // The usual hem has six wide bows. One passed in has to span the same 120 to either
            // side to meet the sides of the skirt.
            var skirt = Cut(120, -24, hem ?? Scallops(120, -24, 6, 12, 14));
            // The first colour holds down to y -150 and has turned into the second by -54. The
            // ornaments come after folds and shade, so they stay bright, and they thin out and
            // shrink towards the waist.
            return new Part($"skirt/{name}")
            {
                Form(skirt, Main, 4.5,
                [
                    Tint(Between(0, -246, 0, -6, (0, Main), (.4, Main), (.8, Trim), (1, Trim.Light))), Roundness(128, Main, .9),
                    .. Folds([-28, -17, -4, 9, 21], -240, -10, 2.7, Main.Shade, .6, 13),
                    .. from spot in Spots((-70, -62, 9), (-22, -88, 7), (34, -56, 10), (84, -72, 7), (-44, -140, 6), (20, -150, 7), (58, -112, 5),
                        (-92, -34, 6), (0, -34, 6), (-12, -196, 5), (32, -200, 4.5))
                       from stroke in Ornament(spot.X, spot.Y, ornament(spot.Size))
                       select stroke,
                    .. from spark in hasSparks ? Places((-52, -100), (4, -116), (64, -40), (-84, -96), (46, -170), (-30, -40), (-30, -176), (98, -44)) : []
                       select Dot(spark.X, spark.Y, 2.2, WHITE),
                ]),
            }.Skirt(skirt);
        }
    }

    /// <summary>Draped cloth with a woven border and a sash.</summary>
    private static IEnumerable<Part> Drape()
    {
        // The hem is a single smooth curve. Its ends repeat the width and height given to Cut, so
        // the numbers must be changed together.
        var cloth = Cut(82, -18, "M-82 -18C-40 -4 40 -4 82 -18", .55, 50);
        // Each fold has its own place at waist and hem, and its middle is pushed to the right:
        // from -26 to -74 it passes x -47 instead of -50, so the cloth seems to be pulled round.
        // The woven signs stand 14.5 apart and rise by 1.2 with each step from the middle, which
        // follows the curve of the border. The belt comes last and covers the upper end of the
        // sash.
        return new Part("skirt/drape")
        {
            Form(cloth, Main, 4.5,
            [
                Roundness(84),
                .. from fold in new (double Waist, double Hem)[] { (-26, -74), (-18, -48), (-8, -20), (4, 12), (16, 42), (26, 72) }
                   select Brush(Main.Shade, .9, (fold.Waist, -240, 1), ((fold.Waist + fold.Hem) * .52 + 5, -130, 4), (fold.Hem, -10, 7)),
                Dab("M-90 -46C-40 -32 40 -32 90 -46L90 -30C40 -16 -40 -16 -90 -30Z", Deco),
                .. from i in Enumerable.Range(-5, 11)
                   from stroke in Ornament(i * 14.5, -27 - Abs(i) * 1.2, Line("M-4 3L-4 -4L4 -4L4 2L0 2", 2.2, Trim))
                   select stroke,
            ]),
            Form(Blob((-30, -240), (-10, -232), (18, -190), (30, -130), Corner(26, -84), (12, -110), (-4, -170), (-26, -222)), Trim, 3.4,
                Brush(Trim.Light, .9, (-14, -230, .5), (8, -180, 5), (20, -110, .5))),
            Belt(Deco, 8),
        }.Skirt(cloth);
    }

    /// <summary>Silk with lotus flowers at the hem, a light panel and a wide sash.</summary>
    private static IEnumerable<Part> Hanfu()
    {
        var silk = Cut(104, -20, "M-104 -20C-50 -2 50 -2 104 -20", hip: 48);
        // The panel is not quite even: it hangs a little further to the left than to the right.
        Outline panel = "M-12 -246C-22 -180 -38 -90 -46 -8L40 -8C30 -90 14 -180 8 -246Z";
        // The petals of a lotus are drawn from the outside in, at 68 and 34 degrees to either side
        // of upright, so the middle one lies on top. Bands and bow follow the panel, since they
        // must cover its upper edge: first the wide sash, then the two ribbons, then the bow that
        // hides where they start.
        return new Part("skirt/hanfu")
        {
            Form(silk, Main, 4.5,
            [
                Tint(Between(0, -246, 0, 0, (0, Main), (.5, Main.Veil(0)), (1, Trim))), Roundness(106),
                .. Folds([-30, -24, 20, 28], -240, -10, 2.4, Main.Shade, .7, 11),
                .. from lotus in Spots((-78, -40, 12), (72, -52, 13), (84, -24, 8), (-60, -72, 8))
                   from stroke in Ornament(lotus.X, lotus.Y,
                       from turn in new[] { -2, 2, -1, 1, 0 } select Leaf(0, 6, lotus.Size * 1.9, lotus.Size, -90 + turn * 34, Gem, false))
                   select stroke,
            ]),
            Form(panel, Trim, Main.Line, 3,
            [
                Tint(Between(0, -246, 0, -10, (0, Trim.Shade.Veil(.8)), (1, Trim.Light.Veil(.6)))),
                .. from x in new[] { -7, -2, 3 } select Brush(Trim.Shade, .9, (x, -240, 1), (x * 3.4, -10, 3)),
            ]),
            Band("M-35 -236C-12 -226 12 -226 35 -236", 19, Deco),
            from s in Sides select Form(Strand((s * 2, -226, 6), (s * 8, -180, 8), (s * 5, -140, 8), (s * 12, -104, 10)), Gem, 3),
            Bow(0, -228, 17, Gem, false),
        }.Skirt(silk);
    }

    /// <summary>
    /// A clear dome with seven tentacles below it. They start at y -150, above the dome's hem at
    /// -138, and are drawn first, so the dome hides their upper ends.
    /// </summary>
    private static IEnumerable<Part> Jelly()
    {
        var dome = Cut(100, -138, Scallops(100, -138, 7, 18, 8), .82, 58);
        // Each tentacle swings 9 to the right, 7 to the left and 6 to the right while it thins
        // from 13 to a point. Trim and Gem alternate, and as there are seven, both outer ones are
        // Trim. Skirt gets only the dome, so the tentacles are no part of the guiding outline.
        return new Part("skirt/jelly")
        {
            Places((-84, -52), (-58, -30), (-30, -46), (0, -24), (30, -46), (58, -30), (84, -52)).Select((tip, i) =>
                Form(Strand((tip.X * .9, -150, 13), (tip.X * .98 + 9, -116, 12), (tip.X - 7, -82, 10), (tip.X + 6, tip.Y, .5)),
                    i % 2 == 0 ? Trim : Gem, Main.Line, 3)),
            Form(dome, Main, 4.5,
            [
                Tint(Around(0, -170, 120, 120, (0, WHITE.Veil(.75)), (.5, Trim.Veil(.5)), (1, Main.Shade.Veil(.6)))),
                .. from x in new[] { -60, -36, -12, 12, 36, 60 } select Brush(Gem, .55, (x * .4, -240, 1), (x, -180, 4), (x * 1.5, -122, 5)),
                .. from bubble in Spots((-40, -182, 7), (6, -200, 6), (44, -176, 8), (-10, -156, 5)) select Dot(bubble.X, bubble.Y, bubble.Size, WHITE, .8),
            ]),
            Belt(),
        }.Skirt(dome);
    }

    /// <summary>Spotted fur with a torn hem and a soft collar at the waist.</summary>
    private static IEnumerable<Part> Fur()
    {
        // Softness 0 and a lean of 5 turn the tongues into ragged tufts that all point the same
        // way.
        var skin = Cut(86, -122, Tongues(86, -122, 6, 30, 6, 5, 0), .6, 50);
        // Nine tufts, 9 apart, follow the sagging waist: y -236 in the middle and about -242.3 at
        // x ±36. The 1444 is 38 squared, the distance at which the sag would end. It is written as
        // 1444.0 because x is whole here, and a whole division would give 0 for every tuft.
        var tufts = from i in Enumerable.Range(-4, 9)
                    let x = i * 9
                    select (X: (double)x, Y: -243 + 7 * (1 - x * x / 1444.0));
        // Aggregate gathers the tufts into one outline, so the collar gets a single fill and line,
        // while each tuft keeps a shade of its own. The spots are built from their size r, a dark
        // blot with a patch of the fur's colour inside.
        return new Part("skirt/fur")
        {
            Form(skin, Main, 4.5,
            [
                Roundness(90),
                .. from spot in Spots((-50, -150, 9), (-14, -128, 8), (24, -152, 10), (58, -132, 8), (-30, -190, 8), (12, -196, 7),
                    (44, -182, 7), (-62, -122, 6))
                   let r = spot.Size
                   from stroke in Ornament(spot.X, spot.Y, Dab(Blob((-r, 0), (-r * .4, -r * .8), (r * .7, -r * .6), (r, r * .3), (0, r * .7)), Main.Dark),
                       Dab(Oval(0, 0, r * .4, r * .3), Main))
                   select stroke,
            ]),
            Form(tufts.Aggregate(new Outline(), (edge, tuft) => edge + Oval(tuft.X, tuft.Y, 8.5)), Trim, 3.2,
                tufts.Select(tuft => Dab(Oval(tuft.X, tuft.Y + 5, 6, 4), Trim.Shade, .7))),
        }.Skirt(skin);
    }

    /// <summary>Short pleats with two glowing stripes.</summary>
    private static IEnumerable<Part> Cyber()
    {
        var hem = new Outline();
        for (var i = 0; i < 9; i++)
        {
            // Nine points, 23 apart, from -92 to 92; odd ones hang 9 lower, which gives the
            // zigzag. The second point lies at x -69 and y -126 + 3.5 + 9 = -113.5. The first and
            // the last are even and lie on the sides, so both come out at -126, where Cut expects
            // them.
            double x = -92 + 23 * i, y = -126 + 8 * (1 - x / 92 * (x / 92)) + (i % 2 == 1 ? 9 : 0);
            if (i == 0) hem.MoveTo((x, y)); else hem.LineTo((x, y));
        }
        var pleats = Cut(92, -126, hem, .62, 50);
        // The pleats step by 23 near the hem, as the zigzag does, so their edges fall in line with
        // its corners. If one step changes, the other must follow. The two stripes are drawn over
        // the shade, which leaves their colours at full strength.
        return new Part("skirt/cyber")
        {
            Form(pleats, Main, 4.5,
            [
                .. from i in Enumerable.Range(-4, 9)
                   select Dab(Facet((i * 8, -246), (i * 8 + 4, -246), (i * 23 + 12, -100), (i * 23, -100)), i % 2 != 0 ? Main.Light : Main.Shade, .55),
                Roundness(94), Line("M-100 -146C-40 -130 40 -130 100 -146", 5, Gem), Line("M-100 -160C-40 -144 40 -144 100 -160", 4, Deco),
            ]),
            Belt(Gem, 7),
        }.Skirt(pleats);
    }

    private static IEnumerable<Part> Feathers()
    {
        // There is no cloth beneath, only three rows of feathers from the lowest up, each row
        // covering the quills of the one before. Skirt therefore gets a plain Cut, which has to be
        // kept near the size of the rows by hand.
        return new Part("skirt/feathers")
        {
            Row(8, x => Feather(x * 70, -150, 104 - 18 * x * x, 36, 90 - x * 24, Trim)),
            Row(7, x => Feather(x * 50, -194, 96 - 12 * x * x, 36, 90 - x * 26, Main)),
            Row(6, x => Feather(x * 28, -240, 84 - 10 * x * x, 32, 90 - x * 30, Main)),
            Belt(),
        }.Skirt(Cut(112, -46, flare: .62));

        static Stroke Feather(double x, double y, double length, double width, double turn, Dye color)
        {
            double l = length, w = width;
            // From here on points are given along the feather and across it, and at turns them
            // into places on the drawing. The shape can so be written once for every angle.
            var at = Along(x, y, turn);
            var tip = at(l, 0);
            // The feather is widest at 40% of its length and closes in a tip. The tint follows its
            // own direction, darkest at the root, so each row stands out from the one above. The
            // barbs leave the quill at 50% and 66% and slant towards the tip on both sides.
            return Form(Blob(at(0, -w * .2), at(l * .4, -w * .5), at(l * .85, -w * .4), tip, at(l * .85, w * .4), at(l * .4, w * .5), at(0, w * .2)), color,
                3.2,
            [
                Tint(Between(x, y, tip.X, tip.Y, (0, color.Shade.Veil(.9)), (.6, color.Veil(0)), (1, color.Light.Veil(.6)))),
                Brush(color.Shade, 1, at.Thick(0, 0, 2), at.Thick(l * .9, 0, .5)),
                .. from barb in new[] { .5, .66 }
                   from s in Sides
                   select Brush(color.Shade, .8, at.Thick(l * barb, 0, .5), at.Thick(l * (barb + .12), s * w * .3, 2),
                       at.Thick(l * (barb + .16), s * w * .44, .5)),
            ]);
        }
    }

    /// <summary>Narrow and straight, with fine pleats and a striped sash.</summary>
    private static IEnumerable<Part> Column()
    {
        Outline column = "M-34 -246C-52 -230 -54 -160 -56 -20C-30 -8 30 -8 56 -20C54 -160 52 -230 34 -246C12 -240 -12 -240 -34 -246Z";
        // The thirteen pleats spread only from about ±29 at the waist to ±54 at the foot, to stay
        // inside the narrow skirt. The sash has seven stripes, each 10 high and 27 apart, from y
        // -232 down to -60. They are wider than the sash and are cut by its outline.
        return new Part("skirt/column")
        {
            Form(column, Main, 4.5,
            [
                Roundness(58),
                .. from i in Enumerable.Range(-6, 13) select Brush(Main.Shade, .95, (i * 4.8, -240, 1), (i * 7.6, -130, 2.6), (i * 9, -4, 3)),
                Dab("M-70 -34C-30 -20 30 -20 70 -34L70 -22C30 -8 -30 -8 -70 -22Z", Deco), Line("M-70 -34C-30 -20 30 -20 70 -34", 2.5, Deco.Line),
            ]),
            Form("M-15 -244C-12 -240 12 -240 15 -244L20 -66L0 -48L-20 -66Z", Deco, 3.5,
                from i in Enumerable.Range(0, 7)
                select Dab($"M-30 {-232 + i * 27}L30 {-232 + i * 27}L30 {-222 + i * 27}L-30 {-222 + i * 27}Z", i % 2 == 1 ? Trim : Gem)),
            Belt(Deco, 9),
        }.Skirt(column, .96, 0, .289);
    }

    /// <summary>A flower upside down.</summary>
    private static IEnumerable<Part> Petals() => new Part("skirt/petals")
    {
        Row(5, x => Petal(x * 68, -150, 78, 118 - 16 * x * x, -x * 24, Trim)),
        Row(4, x => Petal(x * 54, -190, 80, 116 - 10 * x * x, -x * 24, Main)),
        from x in new[] { -1, 1, 0 } select Petal(x * 30, -236, 72, 112 - 6 * x * x, -x * 27, Main, .75),
        from x in new[] { -1, 0, 1 } select Leaf(x * 12, -248, 40, 18, 90 - x * 42, Deco, false),
    }.Skirt(Cut(114, -52, flare: .62));

    /// <summary>Denim with golden seams, a fringe and a star for a buckle.</summary>
    private static IEnumerable<Part> Western()
    {
        var denim = Cut(84, -126, "M-84 -126C-40 -112 40 -112 84 -126", .55, 50);
        // The fringe is drawn before the denim, which covers its upper ends. Its height follows
        // the hem's curve, with y -115 in the middle against the hem's -115.5, and each strand
        // starts 8 above that so that no gap shows. Dividing by 14.0 spreads the fifteen strands
        // evenly from -80 to 80.
        return new Part("skirt/western")
        {
            from i in Enumerable.Range(0, 15)
            let x = -80 + 160 * i / 14.0
            let y = -124 + 9 * (1 - x / 84 * (x / 84))
            select Form(Facet((x - 5, y - 8), (x + 5, y - 8), (x * 1.05 + 3, y + 20), (x * 1.05 - 2, y + 22)), Deco, 2.8),
            Form(denim, Main, 4.5,
            [
                Roundness(88), .. Folds([-22, 0, 22], -236, -112, 1.5, Main.Shade, .7, 8),
                Line("M-90 -136C-40 -121 40 -121 90 -136", 2.4, Deco.Light), Brush(Main.Light, .6, (-24, -230, .5), (-46, -180, 10), (-56, -140, .5)),
                .. from s in Sides select Line($"M{s * 20} -240L{s * 36} -212L{s * 58} -214", 2.4, Deco.Light),
            ]),
            Band("M-35 -244C-12 -234 12 -234 35 -244", 10, Trim),
            Form(Star(0, -236, 14, 7), Deco, 2.8),
        }.Skirt(denim);
    }

    /// <summary>
    /// Two ragged layers over each other. Under has eight tongues and over seven, so the tips of
    /// the lower one show between those of the upper.
    /// </summary>
    private static IEnumerable<Part> Witch()
    {
        Outline under = Cut(108, -86, Tongues(108, -86, 8, 26, 10), .6), over = Cut(106, -112, Tongues(106, -112, 7, 30, 8, softness: .05), .6);
        // The shadow is the upper layer's own outline, 9 lower. It has to be the last stroke on
        // the lower layer, or the shade of that layer would lie over it.
        return new Part("skirt/witch")
        {
            Form(under, Trim, 4.5, Roundness(110, Trim), Dab(over.Moved(0, 9), Trim.Shade, .9)),
            Form(over, Main, 4.5,
            [
                Tint(Between(0, -246, 0, -80, (0, Main.Shade.Veil(.8)), (.6, Main.Veil(0)), (1, Main.Light.Veil(.35)))), Roundness(110, Main, .8),
                .. Folds([-24, -9, 8, 23], -238, -100, 2.3, Main.Shade, .8, 10),
                .. Stars(-80, (-58, -122, 9), (8, -134, 10), (64, -128, 8), (-24, -168, 7), (36, -182, 6)),
            ]),
        }.Skirt(under);
    }

    /// <summary>Three short layers of tulle, each in a colour of its own.</summary>
    private static IEnumerable<Part> Tulle()
    {
        // The order is from the lowest layer to the top one, and the loop below depends on it,
        // both for what covers what and for the shadows.
        Outline Layer(double wide, double hem, int count) => Cut(wide, hem, Scallops(wide, hem, count, 15, 10), .74, 54);
        (Dye Color, Outline Edge)[] layers = [(Gem, Layer(120, -92, 9)), (Trim, Layer(112, -118, 8)), (Main, Layer(102, -146, 7))];
        var part = new Part("skirt/tulle");
        for (var i = 0; i < layers.Length; i++)
        {
            var (color, edge) = layers[i];
            // Each layer but the last carries the shadow of the one that will lie on it, taken
            // from the next entry. The 2 is the last index, so it must grow with the list. The
            // lowest layer gets the heavier line, as it makes the outer edge of the whole skirt.
            part.Add(Form(edge, color, i == 0 ? 4.2 : 3.2,
            [
                Tint(Between(0, -190, 0, -80, (0, color.Shade.Veil(.85)), (.55, color.Veil(0)), (1, color.Light.Veil(.7)))),
                .. Folds([-26, -14, -2, 11, 24], -238, -96, 2.6, color.Shade, .5, 8),
                .. i < 2 ? [Dab(layers[i + 1].Edge.Moved(0, 8), color.Shade, .85)] : Array.Empty<Stroke>(),
            ]));
        }
        part.Add(Stars(-90, (-66, -156, 8), (-28, -180, 7), (14, -160, 9), (60, -172, 7), (40, -208, 5)));
        return part.Skirt(layers[0].Edge);
    }

    /// <summary>Things side by side; the function gets their place, from -1 to 1, and their number.</summary>
    public static IEnumerable<Stroke> Row(int count, Func<double, int, Stroke> draw) =>
        Enumerable.Range(0, count).Select(i => draw(-1 + 2.0 * i / (count - 1), i));
    /// <summary>
    /// For those who need only the place and not the number. The places are -1, -.5, 0, .5 and 1
    /// for a count of 5. The count must be at least 2, since it is divided by count - 1.
    /// </summary>
    public static IEnumerable<Stroke> Row(int count, Func<double, Stroke> draw) => Row(count, (x, _) => draw(x));

    /// <summary>
    /// The point at t on the curve that starts at a, ends at d and is pulled towards b and c. It
    /// lets ornaments sit on an edge whose numbers are known. Equal steps of t are not quite equal
    /// distances.
    /// </summary>
    private static (double X, double Y) OnCurve((double X, double Y) a, (double X, double Y) b, (double X, double Y) c, (double X, double Y) d, double t)
    {
        var u = 1 - t;
        return (At(a.X, b.X, c.X, d.X), At(a.Y, b.Y, c.Y, d.Y));
        // The four weights add up to 1. At t = .5 they are 1/8, 3/8, 3/8 and 1/8, so the ball
        // gown's upper curve passes x (60 + 120 + 54 + 0) / 8 = 29.25.
        double At(double p, double q, double r, double s) => u * u * u * p + 3 * u * u * t * q + 3 * u * t * t * r + t * t * t * s;
    }

    /// <summary>Two white frills. She has it on under everything, and it is seen until something else covers her.</summary>
    private static IEnumerable<Part> Petticoat()
    {
        Outline low = Cut(80, -128, Scallops(80, -128, 8, 9, 10), .62), top = Cut(66, -166, Scallops(66, -166, 7, 8, 9), .62);
        // The lower frill is drawn first and holds the upper one's shadow, 9 below its edge. All
        // colours come from Slip, so it doesn't change with the colours of the other skirts. Its
        // folds start at -190, hidden under the upper frill.
        return new Part("skirt/petticoat")
        {
            Form(low, Slip, 4, [Roundness(80, Slip), .. Folds([-24, -9, 9, 24], -190, -126, 2, Slip.Shade, .8, 7), Dab(top.Moved(0, 9), Slip.Shade, .8)]),
            Form(top, Slip, 3.2, [Roundness(66, Slip), .. Folds([-22, -8, 8, 22], -240, -160, 1.7, Slip.Shade, .7, 7)]),
        }.Skirt(low);
    }
}
