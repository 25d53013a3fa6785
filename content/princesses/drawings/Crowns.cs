/*
 * Draws headwear as parts such as any/crown/tiara, each a list of strokes in which later ones lie
 * over earlier ones. The property All calls one method per ornament, and these share Ring for the
 * band, Plume for feathers and Hat for both hats. Symmetrical pieces are written once and
 * multiplied by the sign s from Sides, while glints keep their offset to the left. y grows
 * downwards, so a turn of -90 points up. Dyes are filled in later by a style sheet, whereas
 * colours written as hex are the same in every palette.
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
/// What sits on the head, drawn about the middle of the hairline.
/// Hats have a second picture for the half of the brim that lies behind the head.
/// </summary>
static class Crowns
{
    /// <summary>
    /// Each read builds the parts anew. Headphones, Cowgirl and Witch give two parts each and are
    /// therefore spread into the list. Part names can differ from method names: Ribbon gives
    /// any/crown/bow.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        Tiara(), Flame(), Rainbow(), Leaves(), Ribbon(), Shells(), Icicles(), Diamonds(), Moon(), Sun(), Roses(), Horn(), CatEars(), DragonHorns(), Blossoms(), Laurel(),
        Lotus(), Antennae(), Bobbles(), Plumes(), Feathers(), Hearts(), Coral(), Twins(), .. Headphones(), Bolts(), Cherries(), Bone(), Sheep(),
        .. Cowgirl(), .. Witch(),
    ];

    /// <summary>The front of a crown's ring.</summary>
    /// <param name="sag">How much lower its middle hangs.</param>
    public static Stroke Ring(double wide, double foot, double height, Dye? color = null, double sag = 10)
    {
        // sag moves the two inner control points, and the middle of the curve follows by three
        // quarters: 10 lowers it by 7.5, and the Sun's -44 lifts it by 33, the same 33 its beads
        // are reckoned with. Whoever changes foot, height or sag must move the jewel or beads
        // along.
        double w = wide, top = foot - height;
        var gold = color ?? Deco;
        return Form($"M{-w} {top}C{-w * .5} {top + sag} {w * .5} {top + sag} {w} {top}L{w} {foot}C{w * .5} {foot + sag} {-w * .5} {foot + sag} {-w} {foot}Z",
            gold, 3.6,
            Tint(Between(-w, 0, w, 0, (0, gold.Shade.Veil(.9)), (.3, gold.Light.Veil(.6)), (.6, gold.Veil(0)), (1, gold.Shade.Veil(.9)))));
    }

    /// <summary>
    /// The pearls repeat the x of the five upper corners and lie 3 or 4 above them, as -66 over the
    /// corner at -62, so a moved spike needs its pearl moved too.
    /// </summary>
    private static Part Tiara() => new("any/crown/tiara")
    {
        Form(Blob(Corner(-58, 6), Corner(-56, -26), (-38, -10), Corner(-26, -40), (-12, -16), Corner(0, -62), (12, -16), Corner(26, -40), (38, -10),
            Corner(56, -26), Corner(58, 6), (0, 18)), Deco, 4,
            Tint(Between(0, -60, 0, 12, (0, Deco.Light.Veil(.9)), (.6, Deco.Veil(0)), (1, Deco.Shade.Veil(.9)))),
            Brush(Deco.Light, 1, (-56, 0, 3), (0, 11, 4), (56, 0, 3))),
        Spots((0, -22, 8), (-29, -12, 5.5), (29, -12, 5.5)).SelectMany<(double X, double Y, double Size), Stroke>(drop =>
        [
            Form(Oval(drop.X, drop.Y, drop.Size * .8, drop.Size * 1.15), Gem, Deco.Line, 2.4),
            Glint(drop.X - drop.Size * .2, drop.Y - drop.Size * .4, drop.Size * .25, drop.Size * .32, 0, .95),
        ]),
        from pearl in Places((-56, -29), (-26, -43), (0, -66), (26, -43), (56, -29)) select Form(Oval(pearl.X, pearl.Y, 5), Trim, Deco.Line, 2.6),
    };

    private static Part Flame()
    {
        Outline fire = "M-60 8C-66 -14 -56 -26 -58 -44C-44 -34 -40 -26 -36 -18C-34 -36 -26 -44 -28 -64C-14 -52 -8 -38 -8 -24C0 -46 8 -62 2 -88" +
            "C22 -68 24 -44 18 -24C24 -34 30 -42 28 -60C42 -46 42 -32 38 -18C44 -24 52 -32 54 -46C64 -26 64 -10 60 8C30 20 -30 20 -60 8Z";
        return new("any/crown/flame")
        {
            Form(fire, Deco, 4, Tint(Between(0, -80, 0, 12, (0, Gem.Light), (.35, Deco), (1, Main))), Dab(fire.Scaled(.62, .6).Moved(0, 8), Gem.Light, .85)),
            Ring(60, 12, 9, Gem, 12), Jewel(0, 14, 8, Main, Gem),
        };
    }

    /// <summary>A small rainbow that rests on two clouds.</summary>
    private static Part Rainbow()
    {
        string[] colors = ["#ff8fa3", "#ffc46b", "#fff08a", "#9fe3a8", "#9cc7ff"];
        // This broad stroke lies under all five bands and shows only as their edge: at the foot it
        // reaches from 23 to 69, while the bands fill 27.5 to 66.1.
        var part = new Part("any/crown/rainbow") { Line("M-46 4C-46 -62 46 -62 46 4", 46, Main.Line) };
        for (var i = 0; i < 5; i++)
        {
            // Radii go 62, 54.4, 46.8, 39.2, 31.6. The step of 7.6 is less than the stroke's 8.2,
            // so neighbours overlap by .6 and no gap opens between them.
            var r = 62 - i * 7.6;
            part.Add(Line($"M{-r} 4C{-r} {-r * 1.32} {r} {-r * 1.32} {r} 4", 8.2, colors[i]));
        }
        foreach (var s in Sides)
        {
            var puffs = Spots((s * 62, 2, 13), (s * 46, -4, 15), (s * 32, 4, 12), (s * 47, 8, 14));
            part.Add(
                Form(puffs.Aggregate(new Outline(), (edge, puff) => edge + Oval(puff.X, puff.Y, puff.Size)), Main, 3.8,
                    puffs.Select(puff => Dab(Oval(puff.X, puff.Y + 7, puff.Size), Trim, .55))));
        }
        return part;
    }

    /// <summary>A wreath with antlers and berries.</summary>
    private static Part Leaves()
    {
        // Plain colours, not dyes, so WithNames leaves them alone and the antlers look the same in
        // every palette.
        const string WOOD = "#a8744a", BARK = "#4d2f22";
        // Antlers come first, then the branch, the leaves over it and the berries on top. The
        // leaves follow a sine arch, y from 42 at the ends to 4 in the middle. Their turn leans
        // outwards by three quarters of x and tips 30 degrees to either side by turns: x = -15
        // gives -90 - 11.25 + 30 = -71.25.
        return new("any/crown/leaves")
        {
            Sides.SelectMany<int, Stroke>(s =>
            [
                Form(Strand((s * 40, -2, 8), (s * 52, -34, 7), (s * 48, -70, .5)), WOOD, BARK, 3),
                Form(Strand((s * 50, -32, 6), (s * 66, -48, 5), (s * 74, -66, .5)), WOOD, BARK, 3),
                Form(Strand((s * 51, -48, 5), (s * 38, -58, 4), (s * 32, -72, .5)), WOOD, BARK, 3),
            ]),
            Line("M-94 44C-70 -16 70 -16 94 44", 9, BARK), Line("M-94 44C-70 -16 70 -16 94 44", 4, WOOD),
            from i in Enumerable.Range(0, 13)
            let x = -90 + 15 * i
            let isOdd = i % 2 == 1
            select Leaf(x, 42 - 38 * Sin(PI * i / 12), 32, 19, -90 + x * .75 + (isOdd ? 30 : -30), isOdd ? Main : Trim),
            Places((-52, 4), (-4, -10), (4, 0), (46, 6), (-10, -2))
                .SelectMany<(double X, double Y), Stroke>(berry => [Form(Oval(berry.X, berry.Y, 5.6), Deco, 2.4), Glint(berry.X - 1.6, berry.Y - 2, 1.6, 1.6)]),
        };
    }

    /// <summary>A big bow with a sweet in the middle.</summary>
    private static Part Ribbon()
    {
        var part = new Part("any/crown/bow") { Bow(0, -14, 58, Gem, false), Form(Oval(0, -14, 19), WHITE, Gem.Line, 3.4) };
        for (var i = 0; i < 5; i++)
        {
            // ahead is in radians and is turned into degrees to fit Around: i = 1 and ahead = .25
            // give 72 + 14.3 = 86.3.
            string At(double radius, double ahead) =>
                $"{Around(0, -14, radius, i * 72 + ahead * 180 / PI).X} {Around(0, -14, radius, i * 72 + ahead * 180 / PI).Y}";
            // A blade starts and ends at the sweet's middle and meets the rim from .1 to .7
            // radians, about 34 of its 72 degrees, so white shows between the blades.
            part.Add(Dab($"M0 -14C{At(8, .1)} {At(14, .25)} {At(18, .1)}L{At(18, .7)}C{At(13, .9)} {At(7, .8)} 0 -14Z", Main));
        }
        part.Add(Glint(-6, -22, 6, 3.5, -30));
        return part;
    }

    private static Part Shells()
    {
        var part = new Part("any/crown/shells");
        foreach (var s in Sides)
            foreach (var (x, r, turn) in Spots((52, 17, 34), (30, 22, 18)))
            {
                double cx = s * x, cy = -2 - (52 - x) * .35;
                // at turns and moves the shell's own coordinates, in which the foot is at (0, r *
                // .5) and the rim at -r * 1.15. s also flips the turn, so the two sides lean
                // apart.
                var at = Along(cx, cy, s * turn);
                // Four ribs fan out from just above the foot, and rib sets how far each spreads:
                // for r = 22 the outermost ends 22 * .66 = 14.5 from the shell's middle line.
                part.Add(Form(Blob(Corner(at(0, r * .5)), at(-r * .9, -r * .2), at(-r * .8, -r * .8), at(-r * .35, -r * 1.15), at(r * .35, -r * 1.15),
                    at(r * .8, -r * .8), at(r * .9, -r * .2)), Trim, 3.2,
                [
                    Tint(Between(cx, cy - r, cx, cy + r * .4, (0, Trim.Light.Veil(.8)), (1, Trim.Shade.Veil(.9)))),
                    .. from rib in new[] { -1, -.35, .35, 1 }
                       select Brush(Trim.Shade, 1, at.Thick(0, r * .45, 1), at.Thick(rib * r * .42, -r * .4, 2), at.Thick(rib * r * .66, -r * 1.1, 2.4)),
                ]));
            }
        part.Add(Form(Star(0, -24, 33, 17, isSoft: true), Deco, 3.6, Dab(Star(-1, -26, 22, 9, isSoft: true), Deco.Light, .8)));
        // Dots at -90, -18, 54, 126 and 198 degrees; 270 would be the first again, hence the
        // strict bound. X may come from a circle about (0, 0), as the height of the centre does
        // not change it.
        for (var turn = -90; turn < 270; turn += 72) part.Add(Dab(Oval(Around(0, 0, 15, turn).X, Around(0, -24, 15, turn).Y, 2.2), Deco.Shade));
        for (var i = 0; i < 11; i++) part.Add(Form(Oval(-64 + 12.8 * i, 24 - 15 * Sin(PI * i / 10), 5), "#fffaf4", Trim.Line, 2.3));
        return part;
    }

    /// <summary>
    /// The list goes from the outer spikes to the middle one, so the tallest is drawn last and lies
    /// in front. Tips spread by 1.22, which takes 56 to 68.3. The facets are not mirrored: each
    /// spike has white on its left and shade on its right.
    /// </summary>
    private static Part Icicles() => new("any/crown/icicles")
    {
        from spike in new (double X, double Height, double Width)[]
        {
            (-56, 30, 13), (56, 30, 13), (-38, 48, 15), (38, 48, 15), (-19, 66, 16), (19, 66, 16), (0, 94, 19),
        }
        let x = spike.X
        let tip = x * 1.22
        let h = spike.Height
        let w = spike.Width
        select Form(Facet((x - w * .62, 8), (tip - w * .66, -h * .62), (tip, -h), (tip + w * .66, -h * .62), (x + w * .62, 8)), Main, 3.2,
            Dab(Facet((x - w * .62, 8), (tip - w * .66, -h * .62), (tip, -h), (tip - w * .05, -h * .55), (x, 8)), WHITE, .85),
            Dab(Facet((x + w * .62, 8), (tip + w * .66, -h * .62), (tip + w * .2, -h * .5), (x + w * .2, 8)), Main.Shade, .7)),
        Ring(62, 16, 10, Deco, 11), Jewel(0, 17, 8.5, Gem, Trim),
    };

    /// <summary>Five cut stones side by side, the largest in the middle.</summary>
    private static Part Diamonds() => new("any/crown/diamonds")
    {
        from stone in Spots((-70, -4, 16), (70, -4, 16), (-39, -9, 21), (39, -9, 21), (0, -14, 27))
        let x = stone.X
        let r = stone.Size
        let top = stone.Y - r
        let girdle = stone.Y - r * .45
        let tip = stone.Y + r
        select Form(Facet((x - r, girdle), (x - r * .6, top), (x + r * .6, top), (x + r, girdle), (x, tip)), Main.Light, Main.Line, 3.4,
            Dab(Facet((x - r, girdle), (x - r * .36, girdle), (x, tip)), Main),
            Dab(Facet((x + r * .36, girdle), (x + r, girdle), (x, tip)), Main.Shade),
            Dab(Facet((x - r * .36, girdle), (x + r * .36, girdle), (x, tip)), Gem.Light),
            Dab(Facet((x - r * .6, top), (x + r * .1, top), (x - r * .36, girdle), (x - r, girdle)), WHITE),
            Dab(Facet((x + r * .6, top), (x + r, girdle), (x + r * .36, girdle)), Main)),
        Ring(80, 20, 9, Deco, 13),
        Sparkle(-12, -34, .8), Sparkle(46, -24, .5),
    };

    /// <summary>
    /// The jewel sits where the ring hangs lowest: the band goes from 7 to 14 at its ends and, with
    /// three quarters of the sag of 12, from 16 to 23 in the middle, so 18 falls within it.
    /// </summary>
    private static Part Moon() => new("any/crown/moon")
    {
        Ring(66, 14, 7, Deco, 12),
        Form("M-4 -66C-40 -62 -44 -8 -2 2C22 6 38 -10 40 -26C28 -12 4 -14 -2 -32C-8 -48 -2 -60 -4 -66Z", Deco, 3.8,
            Tint(Between(-30, -60, 20, 4, (0, Deco.Light.Veil(.9)), (1, Deco.Shade.Veil(.8))))),
        Form(Star(19, -44, 14, 6.6), WHITE, Deco.Line, 3),
        Sides.Select(s => Form(Star(s * 53 + 1, -8, 11), Deco, 3)),
        Jewel(0, 18, 7),
    };

    /// <summary>A headband with a sun disc.</summary>
    private static Part Sun() => new("any/crown/sun")
    {
        from i in Enumerable.Range(0, 9)
        let turn = -180 + i * 22.5
        select Form(Facet(Around(0, -16, 20, turn - 7.4), Around(0, -16, 38, turn), Around(0, -16, 20, turn + 7.4)), Deco, 2.6),
        Form(Oval(0, -16, 21), Gem, Deco.Line, 3.4), Line(Oval(0, -16, 18.5), 5, Deco), Glint(-6, -23, 6, 3.6, -30, .75),
        Ring(104, 34, 15, Deco, -44),
        from i in Enumerable.Range(0, 13)
        let x = (i - 6) / 6.4
        select Dab(Oval(x * 96, 26.5 - 33 * (1 - x * x), 5, 4.6), i % 2 == 1 ? Trim : Gem),
    };

    /// <summary>
    /// Leaves lie behind, and the roses go from the outer ones inwards, so that the biggest is in
    /// front. 7.0 keeps x from being cut to whole numbers: the second leaf is at -57.1, not -58.
    /// </summary>
    private static Part Roses() => new("any/crown/roses")
    {
        from i in Enumerable.Range(0, 8)
        let x = -80 + 160 * i / 7.0
        select Leaf(x, 34 - 42 * Sin(PI * i / 7), 28, 17, -90 + x * .9 + (i % 2 == 1 ? 30 : -30), Deco),
        Rose(-62, 12, 15, Trim), Rose(62, 12, 15, Trim), Rose(-34, -4, 18), Rose(34, -4, 18), Rose(0, -13, 23),
    };

    /// <summary>A unicorn's horn, ears and blossoms.</summary>
    private static Part Horn() => new("any/crown/horn")
    {
        Sides.SelectMany<int, Stroke>(s =>
        [
            Form(Blob((s * 38, 10), (s * 46, -34), Corner(s * 66, -66), (s * 76, -30), (s * 72, 16)), "#fffafd", Main.Line, 3.8),
            Dab(Blob((s * 50, 6), (s * 54, -26), Corner(s * 64, -48), (s * 68, -22), (s * 66, 8)), Gem),
        ]),
        Form(Blob((-15, 8), (-9, -40), Corner(3, -98), (11, -40), (15, 8)), Deco, 3.8,
        [
            Tint(Between(-14, 0, 14, 0, (0, Deco.Light), (1, Deco.Shade.Veil(.9)))),
            .. from y in new[] { -4, -22, -40, -57, -72 } select Brush(Deco.Shade, 1, (-18, y, 2), (0, y + 6, 3.6), (18, y - 9, 2)),
        ]),
        Flower(-22, 8, 13, Gem), Flower(20, 9, 12, Trim), Flower(0, 14, 14, Main),
    };

    private static Part CatEars() => new("any/crown/ears")
    {
        Sides.SelectMany<int, Stroke>(s =>
        [
            Form(Blob((s * 36, 14), (s * 50, -34), Corner(s * 86, -62), (s * 98, -20), (s * 94, 34)), Hair, 4),
            Dab(Blob((s * 54, 8), (s * 62, -22), Corner(s * 82, -42), (s * 88, -12), (s * 84, 18)), Gem),
        ]),
    };

    /// <summary>
    /// For the small spikes Y is a height, not a place: the middle one, 36, stands at 10 and has
    /// its tip at 10 - 36 = -26.
    /// </summary>
    private static Part DragonHorns() => new("any/crown/horns")
    {
        Sides.Select(s => Form(Blob((s * 36, 14), (s * 40, -24), (s * 62, -56), Corner(s * 96, -74), (s * 88, -46), (s * 78, -20), (s * 72, 20)), Deco, 4,
            from y in new[] { 2, -16, -34, -52 } select Brush(Deco.Shade, 1, (s * 30, y, 2), (s * 58, y - 8, 4), (s * 90, y - 4, 2)))),
        from spike in Places((-18, 26), (0, 36), (18, 26)) select Form(Blob((spike.X - 10, 10), Corner(spike.X, 10 - spike.Y), (spike.X + 10, 10)), Gem, 3.4),
        Ring(40, 18, 8, Deco, 6),
    };

    private static Part Blossoms() => new("any/crown/blossoms")
    {
        Flower(-70, 24, 14, Trim), Flower(-44, 2, 17, Gem), Flower(-10, -10, 19, Main), Flower(24, -8, 16, Trim), Flower(52, 8, 18, Gem),
        Flower(76, 30, 13, Main),
    };

    /// <summary>
    /// Each half starts 10 from the middle and drops with the square of i, from -4 to 33.8 at x =
    /// 88. Every step has a flatter and a steeper leaf: on the right, i = 0 gives turns of -26 and
    /// -80. The jewel sits in the gap between the halves.
    /// </summary>
    private static Part Laurel() => new("any/crown/laurel")
    {
        from s in Sides
        from i in Enumerable.Range(0, 7)
        let x = s * (10 + i * 13)
        let y = -4 + i * i * 1.05
        from leaf in new[] { Leaf(x, y + 8, 30, 14, -90 + s * (64 + i * 4), Deco), Leaf(x, y + 6, 26, 13, -90 + s * (10 + i * 7), Deco) }
        select leaf,
        Jewel(0, 2, 9),
    };

    /// <summary>A comb with a lotus and hanging beads.</summary>
    private static Part Lotus() => new("any/crown/lotus")
    {
        Sides.SelectMany<int, Stroke>(s =>
        [
            .. from i in Enumerable.Range(0, 3)
               from stroke in new[]
               {
                   Line(Straight(s * (54 + i * 9), 8, s * (56 + i * 10), 46 + i * 5), 3, Deco.Line), Form(Oval(s * (56 + i * 10), 50 + i * 5, 5), Gem, 2.4),
               }
               select stroke,
            Form(Strand((s * 20, 0, 8), (s * 60, 4, 8), (s * 86, -4, 5)), Deco, 3),
        ]),
        from turn in new[] { -62, 62, -32, 32, 0 } select Leaf(0, 10, 50, 26, -90 + turn, Abs(turn) == 62 ? Trim : Gem, false),
        Form(Oval(0, 10, 15, 8), Deco, 3),
    };

    /// <summary>
    /// The ball at (79, -50) is drawn over the strand's end at (80, -48) and hides it, so the two
    /// must move together.
    /// </summary>
    private static Part Antennae() => new("any/crown/antennae")
    {
        Sides.SelectMany<int, Stroke>(s =>
        [
            Form(Strand((s * 22, 6, 7), (s * 34, -44, 6), (s * 66, -74, 5), (s * 86, -62, 5), (s * 80, -48, 4)), Main.Dark, Main.Line, 2.6),
            Form(Oval(s * 79, -50, 8), Gem, 3),
        ]),
        Ring(60, 16, 8), Jewel(0, 16, 8),
    };

    /// <summary>
    /// Only the 56 is mirrored for the glint, so it is 5 left of the middle on both balls, at -61
    /// and 51.
    /// </summary>
    private static Part Bobbles() => new("any/crown/bobbles")
    {
        Sides.SelectMany<int, Stroke>(s =>
        [
            Form(Strand((s * 26, 6, 7), (s * 36, -30, 6), (s * 52, -62, 6)), Trim, 2.8), Form(Oval(s * 56, -74, 17), Deco, 3.6),
            Glint(s * 56 - 5, -81, 5, 3.4, -30),
        ]),
        Ring(60, 16, 8, Trim), Jewel(0, 16, 8),
    };

    /// <summary>
    /// Draws one feather from its foot at (x, y) towards turn. It gives bare strokes rather than a
    /// part, so that Plumes and Feathers can lay several into one picture.
    /// </summary>
    private static IEnumerable<Stroke> Plume(double x, double y, double length, double width, double turn, params Paint[] eye)
    {
        double l = length, w = width;
        // at takes how far along the feather and how far across it, so the outline is written once
        // as if it lay flat and fits any turn.
        var at = Along(x, y, turn);
        var tip = at(l, 0);
        // Zip pairs the paints with radii from large to small and stops at the shorter list: no
        // paints give no eye, and a fourth would be dropped. A width of 32 gives 11.5, 8 and 4.2.
        return
        [
            Form(Blob(at(0, -2), at(l * .45, -w * .3), at(l * .8, -w * .5), tip, at(l * .8, w * .5), at(l * .45, w * .3), at(0, 2)), Main, 3.4,
                Tint(Between(x, y, tip.X, tip.Y, (0, Main.Shade.Veil(.9)), (1, Main.Light.Veil(.5)))),
                Brush(Main.Shade, 1, at.Thick(0, 0, 3), at.Thick(l * .9, 0, .5))),
            .. eye.Zip([.36, .25, .13], (color, radius) => Dab(Oval(at(l * .78, 0).X, at(l * .78, 0).Y, w * radius), color)),
        ];
    }

    /// <summary>
    /// The upright feather comes last, in front. Length shrinks by .3 a degree: 74 upright, 66.5 at
    /// 25 degrees and 59 at 50.
    /// </summary>
    private static Part Plumes() => new("any/crown/plumes")
    {
        new[] { -50, 50, -25, 25, 0 }.SelectMany(turn => Plume(0, 6, 74 - Abs(turn) * .3, 32, -90 + turn, Deco, Trim, Gem)), Ring(50, 16, 9, Deco, 9),
        Jewel(0, 16, 9),
    };

    /// <summary>
    /// Here X is an angle away from upright and Y a length: (86, 66) gives on the right a turn of
    /// -90 + 86 = -4, nearly level. No paints are passed, so these feathers have no eye.
    /// </summary>
    private static Part Feathers() => new("any/crown/feathers")
    {
        from s in Sides
        from feather in Places((86, 66), (62, 70), (38, 62))
        from stroke in Plume(s * 16, 8, feather.Y, 24, -90 + s * feather.X)
        select stroke,
        Ring(46, 16, 8, Deco, 8), Form(Blob(Corner(0, -34), (13, -8), (0, 8), (-13, -8)), Gem, Deco.Line, 3.2), Glint(-4, -10, 3, 6, 15, .8),
    };

    private static Part Hearts() => new("any/crown/heart")
    {
        Ring(60, 16, 8),
        from heart in Spots((-40, -6, 15), (40, -6, 15), (0, -24, 29))
        let x = heart.X
        let y = heart.Y
        let r = heart.Size
        select Form(Heart(x, y, r), Gem, 3.8,
            Tint(Between(x - r, y - r, x + r * .6, y + r, (0, Gem.Light.Veil(.8)), (.6, Gem.Veil(0)), (1, Gem.Shade.Veil(.9)))),
            Glint(x - r * .45, y - r * .5, r * .2, r * .13, -35, .95)),
    };

    /// <summary>
    /// The second and fourth branches are twigs that start on the first and the third, as (52, -16)
    /// is also the third's middle point, so a stem that moves must take its twig along. Mirror
    /// applies s to the whole branch, and way[^1] is its tip.
    /// </summary>
    private static Part Coral() => new("any/crown/coral")
    {
        from s in Sides
        from branch in new (double X, double Y, double Width)[][]
        {
            [(14, 10, 12), (22, -30, 11), (16, -66, 9)], [(22, -26, 9), (40, -44, 9), (42, -66, 8)], [(38, 10, 11), (52, -16, 10), (74, -28, 8)],
            [(52, -16, 8), (60, -36, 8), (58, -50, 7)],
        }
        let way = Mirror(branch, s)
        from stroke in new[] { Form(Strand(way), Gem, 3.2), Dab(Oval(way[^1].X - 2, way[^1].Y + 3, 2.4), Gem.Light) }
        select stroke,
        Ring(58, 17, 9),
        from x in new[] { -34, 0, 34 } select Form(Oval(x, 18 - Abs(x) * .07, 7), "#fffaf4", Deco.Line, 2.8),
    };

    private static Part Twins() => new("any/crown/twins")
    {
        Ring(62, 16, 8),
        Sides.Select(s => Form(Star(s * 24, -22, 27, 13), s < 0 ? Deco : Gem, 3.8, Dab(Star(s * 24 - 2, -24, 17, 8), (s < 0 ? Deco : Gem).Light, .7))),
    };

    /// <summary>From the side only the near cup shows.</summary>
    private static IEnumerable<Part> Headphones()
    {
        // The arch is stroked twice along one path, 20 wide and then 12, which leaves an edge of 4
        // on either side. The cups come later and hide its ends.
        yield return new("any/crown/headphones")
        {
            Line("M-122 118C-130 -36 130 -36 122 118", 20, Main.Line), Line("M-122 118C-130 -36 130 -36 122 118", 12, Gem),
            Line("M-108 60C-96 -18 96 -18 108 60", 3, Gem.Light, .8),
            Sides.SelectMany<int, Stroke>(s => [Form(Oval(s * 124, 126, 20, 31), Main, 4), Dab(Oval(s * 127, 126, 10, 20), Deco)]),
        };
        // The side view has y round -600 instead of near zero as in the front picture. The arch
        // ends at (84, -470), within the cup about (84, -458), so they must move together.
        Outline arch = "M-72 -590C-40 -640 84 -640 84 -470";
        yield return new("side/crown/headphones")
        {
            Line(arch, 20, Main.Line), Line(arch, 12, Gem), Form(Oval(84, -458, 25, 32), Main, 4), Dab(Oval(84, -458, 14, 20), Deco),
            Dab(Oval(79, -466, 5, 7), Deco.Light),
        };
    }

    /// <summary>
    /// Sign gives -1, 1 and 0, so the outer bolts turn 16 degrees to their sides, each about its
    /// own middle, and the middle one stays upright. The light reuses the turned outline.
    /// </summary>
    private static Part Bolts() => new("any/crown/bolts")
    {
        from bolt in Spots((-44, -10, 25), (44, -10, 25), (0, -34, 40))
        let edge = Bolt(bolt.X, bolt.Y, bolt.Size).Turned(Sign(bolt.X) * 16, bolt.X, bolt.Y)
        select Form(edge, Deco, 4, Dab(edge.Moved(-4, -3), Deco.Light, .7)),
        Ring(60, 17, 9, Trim),
    };

    /// <summary>
    /// Both stems start at (0, -26) in front of the leaves, whose turns lie 68 degrees to either
    /// side of straight up. Each cherry comes after its stem and covers the lower end at (22, 4).
    /// </summary>
    private static Part Cherries() => new("any/crown/cherries")
    {
        Leaf(0, -20, 56, 26, -158, Deco), Leaf(0, -20, 56, 26, -22, Deco),
        Sides.SelectMany<int, Stroke>(s =>
        [
            Form(Strand((0, -26, 5), (s * 14, -16, 5), (s * 22, 4, 5)), Deco.Dark, Deco.Line, 2.6),
            Form(Oval(s * 23, 16, 19), Gem, 3.8, Tint(Around(s * 23 - 6, 8, 28, 28, (0, Gem.Light.Veil(.7)), (.4, Gem.Veil(0)), (1, Gem.Shade)))),
            Glint(s * 23 - 7, 8, 5, 3.2, -35),
        ]),
    };

    /// <summary>
    /// Four knobs and a bar are joined into one outline. Nothing here is a dye, so the bone looks
    /// the same in every palette.
    /// </summary>
    private static Part Bone() => new("any/crown/bone")
    {
        Form(Oval(-52, -14, 12) + Oval(-48, 6, 12) + Oval(52, -14, 12) + Oval(48, 6, 12) + "M-50 -12L50 -12L50 4L-50 4Z", "#fff6e2", "#7a5a44", 3.8,
            Dab("M-70 4C-30 -2 30 -2 70 4L70 24L-70 24Z", "#e3cfae", .9)),
    };

    /// <summary>Curled horns and soft ears.</summary>
    private static Part Sheep() => new("any/crown/sheep")
    {
        Sides.SelectMany<int, Stroke>(s =>
        [
            Form(Blob((s * 92, 66), (s * 120, 54), (s * 158, 66), (s * 166, 84), (s * 136, 92), (s * 100, 88)), Skin, 3.8),
            Dab(Blob((s * 112, 70), (s * 140, 70), (s * 152, 80), (s * 128, 84)), Blush, .7),
            Form(Strand((s * 52, 16, 27), (s * 80, -12, 27), (s * 112, 4, 24), (s * 114, 36, 18), (s * 92, 44, 11), (s * 88, 30, 4)), Deco, 3.8,
                from rib in new[] { (56, -6, 74, 14), (76, -26, 86, 2), (104, -18, 100, 10), (128, 10, 102, 18), (126, 38, 104, 32) }
                select Brush(Deco.Shade, 1, (s * rib.Item1, rib.Item2, 2), (s * rib.Item3, rib.Item4, 4))),
        ]),
    };

    /// <summary>
    /// Both hats keep a rule that Hat relies on: the crown's foot, here 20 to 34, lies lower than
    /// the brim's upper edge, 14 to 18, and higher than its lower one, 38 to 40, so the brim hides
    /// it.
    /// </summary>
    private static IEnumerable<Part> Cowgirl() => Hat("cowgirl", Deco, Gem,
        Blob((-84, 20), (-78, -40), (-60, -80), (-34, -88), (0, -74), (34, -88), (60, -80), (78, -40), (84, 20), (0, 34)),
        Blob(Corner(-146, -6), (-132, 26), (-84, 38), (0, 40), (84, 38), (132, 26), Corner(146, -6), (118, 8), (80, 14), (0, 18), (-80, 14), (-118, 8)),
        [Brush(Deco.Shade, 1, (-20, -84, .5), (0, -52, 12), (20, -84, .5))], [Form(Star(0, 8, 15, 7.4), "#ffe08a", Deco.Line, 3)]);

    /// <summary>
    /// The point bends to the right, so crown and creases are not mirrored. The inside of the
    /// buckle has the ribbon's dye, Trim, as if the ribbon showed through; change both together.
    /// </summary>
    private static IEnumerable<Part> Witch() => Hat("witch", Main, Trim,
        Blob((-76, 20), (-52, -50), (-20, -100), (30, -132), Corner(84, -122), (54, -106), (48, -80), (60, -36), (78, 20), (0, 34)),
        Blob((-150, 14), (-120, 30), (-70, 39), (0, 42), (70, 39), (120, 30), (150, 14), (130, 8), (80, 12), (0, 18), (-80, 12), (-130, 8)),
        [Brush(Main.Shade, 1, (-30, -50, .5), (0, -62, 6), (40, -56, .5)), Brush(Main.Shade, 1, (0, -96, .5), (24, -100, 5), (50, -88, .5))],
        [Form("M-15 -4L15 -4L15 20L-15 20Z", Deco, 3.2), Dab("M-7 3L7 3L7 13L-7 13Z", Trim)]);

    /// <summary>A hat with a brim and a ribbon round its crown.</summary>
    /// <param name="buckle">What lies on the ribbon.</param>
    private static IEnumerable<Part> Hat(string name, Dye felt, Dye ribbon, Outline crown, Outline brim, Stroke[] creases, Stroke[] buckle)
    {
        // The half behind the head shares its last name with the front. Its fill is felt.Shade,
        // but its edge is felt.Line as on the front.
        yield return new($"any/hat-back/{name}")
        {
            Form(Blob((-142, 30), (-120, 2), (-60, -10), (0, -14), (60, -10), (120, 2), (142, 30), (80, 44), (0, 48), (-80, 44)), felt.Shade, felt.Line, 4),
        };
        // The order matters: tint, creases, ribbon and its edge are laid on the crown, then the
        // brim goes over the crown's foot and the ribbon's lower edge, and the buckle comes last
        // so that nothing covers it.
        yield return new($"any/crown/{name}")
        {
            Form(crown, felt, 4.2,
            [
                Tint(Between(-84, 0, 84, 0, (0, felt.Shade.Veil(.6)), (.3, felt.Light.Veil(.45)), (.6, felt.Veil(0)), (1, felt.Shade.Veil(.95)))), .. creases,
                Dab("M-90 -6C-40 10 40 10 90 -6L90 22C40 34 -40 34 -90 22Z", ribbon), Line("M-90 -6C-40 10 40 10 90 -6", 3, felt.Line),
            ]),
            Form(brim, felt, 4.2, Brush(felt.Light, .8, (-130, 12, .5), (-70, 26, 5), (0, 28, 6), (50, 27, .5))), buckle,
        };
    }
}
