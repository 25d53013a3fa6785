/*
 * Draws what is worn on the head, mostly as single parts under any/crown that are placed from the
 * middle of the hairline. Hats with a wide brim yield a second part from BackBrim for the piece
 * behind the head, and the make-up band has a front and a side view instead. Beanie, Cuff,
 * PaddedBand and Roundness are shared building blocks, so a change to one shows on several hats.
 * Strokes run from back to front: what stands up usually comes first, and the brim, cuff, band or
 * ring that hides its foot follows.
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

/// <summary>Hats, headbands and crowns to choose from. 0,0 is the middle of the hairline; the head is 224 wide, its hair 250.</summary>
static class Headwear
{
    /// <summary>
    /// Methods that yield two parts are spread with two dots, the others go in singly. Ears is
    /// called twice: its first function gives the outer shape, the second the inner one. Both
    /// multiply x by s, so one formula serves both sides.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. SunHat(), .. BucketHat(), Beret(), BobbleHat(), Frog(), PartyHat(), Cap(), .. StrawHat(), Pirate(), Chef(), StrawberryCap(),
        Ears("kitty", (s, at) => Blob(Corner(s * 40, 14), (s * 50, -28), Corner(s * 78, -62), (s * 96, -16), Corner(s * 92, 32)),
            (s, at) => Blob(Corner(s * 56, 8), (s * 62, -18), Corner(s * 76, -38), (s * 84, -8), Corner(s * 82, 20))),
        Ears("bear", (s, at) => Oval(s * 70, -18, 29), (s, at) => Oval(s * 70, -14, 15)), BunnyEars(), Antlers(), Pompoms(), DaisyChain(), ButterflyClips(),
        Bandana(), .. MakeUpBand(), HeartBand(), Royal(), Pearls(), ButterflyTiara(), Sweets(), Stars(), Ribbons(), Rainbow(), FlowerCrown(),
    ];

    /// <summary>The brim of a hat behind her head.</summary>
    public static Part BackBrim(string name, double wide, Dye color) => new($"any/hat-back/{name}")
    {
        Form(
            Blob((-wide, 34), (-wide * .8, 4), (-wide * .4, -10), (0, -14), (wide * .4, -10), (wide * .8, 4), (wide, 34), (wide * .6, 56), (0, 62),
                (-wide * .6, 56)),
            color.Shade, color.Line, 4),
    };

    /// <summary>
    /// Light from the left, as a gradient from -wide to wide. Pass the half width of the hat: with
    /// 90 the lightest place is at x -36, the colour is plain at 18 and the right edge is darkest.
    /// Put it before patterns that should stay clear and after those that should be shaded.
    /// </summary>
    public static Stroke Roundness(double wide, Dye color) =>
        Tint(Between(-wide, 0, wide, 0, (0, color.Shade.Veil(.65)), (.3, color.Light.Veil(.45)), (.6, color.Veil(0)), (1, color.Shade.Veil(.95))));

    /// <summary>
    /// Two parts, because the head has to fit between the back of the brim and the rest of the hat.
    /// </summary>
    private static IEnumerable<Part> SunHat()
    {
        // The width stretches only x, and the height stays at y -14 to 62. 168 is a little less
        // than the 176 of the front brim, so the back does not stick out at the sides.
        yield return BackBrim("sun-hat", 168, Main);
        // The crown is drawn first with its weave and ribbon, then the brim over its lower edge,
        // and the flowers last, where the two meet. The three weave lines start 16 apart and sag
        // by 9 in the middle, as the pull of the curve is 18.
        yield return new("any/crown/sun-hat")
        {
            Form(Blob((-88, 16), (-86, -34), (-58, -74), (0, -86), (58, -74), (86, -34), (88, 16), (0, 30)), Main, 4.2,
            [
                Roundness(90, Main),
                .. from y in new[] { -66, -50, -34 } select Line($"M-90 {y}Q0 {y + 18} 90 {y}", 2.4, Main.Shade, .6),
                Dab("M-100 -20C-40 -2 40 -2 100 -20L100 24L-100 24Z", Gem),
            ]),
            Form(Blob((-176, 22), (-140, 0), (-86, 0), (0, 12), (86, 0), (140, 0), (176, 22), (130, 40), (60, 46), (0, 47), (-60, 46), (-130, 40)), Main, 4.2,
                Brush(Main.Light, .8, (-150, 18, .5), (-80, 22, 6), (0, 28, 7), (70, 22, .5)),
                Brush(Main.Shade, .7, (-100, 38, .5), (0, 44, 6), (130, 34, .5))),
            Flower(-58, 0, 21, Trim), Flower(-26, 8, 15, Main), Leaf(-84, 8, 28, 15, 170, Deco),
        };
    }

    /// <summary>
    /// Made like the sun hat, but with a narrow brim that slopes down, and with daisies on both
    /// pieces.
    /// </summary>
    private static IEnumerable<Part> BucketHat()
    {
        // 136 against 140 for the front brim, so it stays hidden at the sides.
        yield return BackBrim("bucket", 136, Main);
        // The daisies are inner strokes of the crown and the brim, not strokes laid over the whole
        // hat. A daisy on the crown can therefore be covered by the brim, as the one at y 2 partly
        // is.
        yield return new("any/crown/bucket")
        {
            Form(Blob(Corner(-88, 12), (-80, -46), (-58, -70), (0, -76), (58, -70), (80, -46), Corner(88, 12), (0, 28)), Main, 4.2,
            [
                Roundness(90, Main), .. Ornament(-38, -28, Daisy(13)), .. Ornament(24, -36, Daisy(14)), .. Ornament(66, -14, Daisy(12)),
                .. Ornament(-4, 2, Daisy(12)),
            ]),
            Form(Blob(Corner(-90, 8), (0, 26), Corner(90, 8), (124, 26), (140, 48), (72, 58), (0, 60), (-72, 58), (-140, 48), (-124, 26)), Main, 4.2,
            [
                .. Ornament(-90, 36, Daisy(12)), .. Ornament(-30, 44, Daisy(12)), .. Ornament(40, 43, Daisy(12)), .. Ornament(102, 34, Daisy(11)),
                Line("M-134 44Q0 66 134 44", 2.6, Main.Shade), Line("M-128 36Q0 56 128 36", 2.6, Main.Shade, .6),
            ]),
        };
    }

    /// <summary>
    /// The stalk goes first, in a dark and a light pass, so the beret hides its foot at y -70. The
    /// shape leans to the right, from -118 to 142, which is why the band is not even either.
    /// </summary>
    private static Part Beret() => new("any/crown/beret")
    {
        Line("M14 -70L18 -88", 9, Main.Line), Line("M14 -70L18 -88", 4.5, Main),
        Form(Blob((-116, 20), (-118, -22), (-60, -62), (20, -74), (100, -58), (142, -20), (134, 14), (90, 14), (0, 4), (-80, 18)), Main, 4.2,
            Roundness(126, Main), Dab(Oval(-40, -42, 30, 11, -20), Main.Light, .7)),
        Band("M-112 26C-70 2 70 -4 124 18", 9, Trim, 2.4), Ornament(70, -20, HeartPrint(14)),
    };

    /// <summary>The shape of a knitted cap, down to the brows' height at its sides.</summary>
    public static Outline Beanie =>
        Blob(Corner(-124, 62), (-122, -6), (-88, -58), (0, -80), (88, -58), (122, -6), Corner(124, 62), (78, 24), (0, 10), (-78, 24));

    /// <summary>
    /// The ribs follow the bend of the cuff by the term i * i * 1.4: the middle one runs from y -12
    /// to 36, the outermost from 38.4 to 86.4. They are longer than the cuff is high so that they
    /// reach both edges, and they lean inwards, from 18 to 17 for each step.
    /// </summary>
    private static Stroke[] Cuff(Dye color) =>
    [
        Form(Blob((-130, 72), (-126, 40), (-80, 8), (0, -8), (80, 8), (126, 40), (130, 72), (114, 74), (74, 42), (0, 26), (-74, 42), (-114, 74)), color, 4,
            from i in Enumerable.Range(-6, 13) select Line(Straight(i * 18, i * i * 1.4 - 12, i * 17, i * i * 1.4 + 36), 3, color.Shade)),
    ];

    /// <summary>
    /// The bobble reaches down to y -60 and the cap up to -80, so the cap, drawn second, makes it
    /// look sewn on. Nine tufts 40 degrees apart close the circle. The hearts drop towards the
    /// sides with the square of x: -44 in the middle and about -34.7 at x 72.
    /// </summary>
    private static Part BobbleHat() => new("any/crown/bobble")
    {
        Form(Oval(0, -94, 34), Trim, 4,
        [
            .. from i in Enumerable.Range(0, 9) let at = Around(0, -94, 26, i * 40) select Dab(Oval(at.X, at.Y, 8), i % 2 == 0 ? Trim.Light : Trim.Shade, .7),
            Dab(Oval(-10, -106, 9, 6, -30), WHITE, .8),
        ]),
        Form(Beanie, Main, 4.2,
        [
            Roundness(124, Main), Line("M-130 -20C-60 -52 60 -52 130 -20", 13, Deco),
            .. from x in new[] { -72, -36, 0, 36, 72 } from stroke in Ornament(x, -44 + x * x * .0018, Dab(Heart(0, 0, 7), WHITE)) select stroke,
        ]),
        Cuff(Trim),
    };

    /// <summary>
    /// The bumps for the eyes are added to the cap's outline before it is drawn, so one line runs
    /// round the whole head. The whites share their centres but have radius 19 against 30, which
    /// leaves a green or other Main rim.
    /// </summary>
    private static Part Frog() => new("any/crown/frog")
    {
        Form(Beanie + Oval(-52, -72, 30) + Oval(52, -72, 30), Main, 4.2, Roundness(124, Main), Line("M-36 -22Q0 -4 36 -22", 4.4, Main.Line),
            Dab(Oval(-66, -16, 15, 10), Gem, .8), Dab(Oval(66, -16, 15, 10), Gem, .8)),
        Sides.SelectMany<int, Stroke>(s =>
        [
            Form(Oval(s * 52, -72, 19), WHITE, Main.Line, 3), Dab(Oval(s * 49, -70, 9, 11), "#4a2a4a"), Glint(s * 45, -75, 4, 4),
        ]),
        Cuff(Main),
    };

    /// <summary>
    /// The leaves all grow from 0, -84 and are listed from the outer ones to the middle one, so 90
    /// degrees lies on top. The stalk follows them, and the cuff comes last to cover the edge of
    /// the cap.
    /// </summary>
    private static Part StrawberryCap() => new("any/crown/strawberry")
    {
        Form(Beanie, Main, 4.2,
        [
            Roundness(124, Main),
            .. from seed in Places((-76, -16), (-44, -38), (-14, -16), (18, -40), (46, -14), (78, -28), (-92, 14), (92, 10))
               from stroke in Ornament(seed.X, seed.Y, Dab(Blob(Corner(0, -8), (5, 1), (0, 6), (-5, 1)), Deco))
               select stroke,
        ]),
        from turn in new[] { 150, 30, 120, 60, 90 } select Leaf(0, -84, 48, 24, turn, Trim),
        Line("M0 -84Q4 -100 14 -106", 9, Trim.Line), Line("M0 -84Q4 -100 14 -106", 4.5, Trim),
        Cuff(Main),
    };

    /// <summary>
    /// The stripes are 34 apart and wider than the cone, and Roundness follows them so that it
    /// shades them too. The seven balls along the edge run from x -58 to 59.6; the sine lowers the
    /// middle one to y 24 while the ends stay at 12, like the curve of the rim.
    /// </summary>
    private static Part PartyHat() => new("any/crown/party")
    {
        Form(Blob(Corner(-58, 10), Corner(4, -132), Corner(62, 8), (0, 26)), Main, 4.2,
        [
            .. from i in Enumerable.Range(0, 5) select Line($"M-90 {-110 + i * 34}Q0 {-70 + i * 34} 90 {-110 + i * 34}", 12, i % 2 == 0 ? Trim : Gem),
            Roundness(62, Main),
        ]),
        Form(Star(4, -134, 21, 10), Deco, 3.6, Dab(Star(2, -136, 12, 6), Deco.Light)),
        from i in Enumerable.Range(0, 7) select Form(Oval(-58 + i * 19.6, 12 + 12 * Sin(PI * i / 6), 10), i % 2 == 0 ? Trim : Gem, 3.2),
    };

    /// <summary>
    /// The peak is drawn last because it covers the front edge of the crown. The button is a dark
    /// dot of 6 under a Gem dot of 4, which gives it an outline.
    /// </summary>
    private static Part Cap() => new("any/crown/cap")
    {
        Form(Blob(Corner(-112, 34), (-108, -16), (-72, -60), (0, -74), (72, -60), (108, -16), Corner(112, 34), (60, 14), (0, 8), (-60, 14)), Main, 4.2,
            Roundness(112, Main), Line("M0 -80L0 10M-46 -76Q-62 -30 -64 20M46 -76Q62 -30 64 20", 2.6, Main.Shade),
            Dab("M-44 -66C-52 -30 -52 0 -50 20L50 20C52 0 52 -30 44 -66Z", Trim)),
        Dot(0, -74, 6, Main.Line), Dot(0, -74, 4, Gem), Ornament(0, -30, StarPrint(20)),
        Form(Blob(Corner(-92, 22), (-40, 2), (0, -2), (40, 2), Corner(92, 22), (82, 46), (40, 54), (0, 56), (-40, 54), (-82, 46)), Gem, 4.2,
            Brush(Gem.Light, .8, (-70, 22, .5), (0, 12, 6), (60, 20, .5)), Line("M-78 40Q0 54 78 40", 2.4, Gem.Shade)),
    };

    /// <summary>Woven, with sunflowers and a ribbon under the chin's side.</summary>
    private static IEnumerable<Part> StrawHat()
    {
        // Slightly narrower than the front brim, which reaches 164.
        yield return BackBrim("straw", 158, Main);
        // The weave is 15 crossed pairs of lines, 16 apart. Each sunflower takes eleven strokes:
        // ten petals every 36 degrees and then the middle, which must stay the last to lie on top.
        // x is an int, so 8.0 keeps the fraction: x -54 gives a height of -2.75.
        yield return new("any/crown/straw")
        {
            Form(Blob((-84, 18), (-80, -44), (-50, -70), (0, -74), (50, -70), (80, -44), (84, 18), (0, 32)), Main, 4.2,
            [
                Roundness(86, Main),
                .. from i in Enumerable.Range(-7, 15)
                   select Line(Straight(i * 16 - 20, -90, i * 16 + 24, 40) + Straight(i * 16 + 20, -90, i * 16 - 24, 40), 2, Main.Shade, .7),
                Dab("M-100 -16C-40 2 40 2 100 -16L100 24L-100 24Z", Gem),
            ]),
            Form(Blob(Corner(-164, 4), (-128, 8), (-84, 2), (0, 12), (84, 2), (128, 8), Corner(164, 4), (134, 34), (70, 46), (0, 48), (-70, 46), (-134, 34)),
                Main, 4.2, Line("M-140 20Q0 44 140 20M-150 12Q0 34 150 12", 2.4, Main.Shade, .8)),
            from x in new[] { -54, -20 } from i in Enumerable.Range(0, 11) let at = i < 10 ? Around(x, x / 8.0 + 4, 15, i * 36) : (x, x / 8.0 + 4)
            select i < 10 ? Dab(Oval(at.X, at.Y, 9, 5, i * 36), Deco) : Form(Oval(at.X, at.Y, 9), "#8a4f2c", "#5a2f1c", 2),
        };
    }

    /// <summary>
    /// The gold line repeats the upper edge of the hat a little further in, at y -83 where the hat
    /// has -92, so both need the same change. The crossed bones lie over the heart-shaped face, in
    /// a dark pass and a white one. The feather's third numbers are widths, from 8 at its root
    /// through 30 to .5.
    /// </summary>
    private static Part Pirate() => new("any/crown/pirate")
    {
        Form(Blob(Corner(-138, 34), (-96, -26), (-44, -78), (0, -92), (44, -78), (96, -26), Corner(138, 34), (70, 16), (0, 14), (-70, 16)), Main, 4.4,
            Roundness(130, Main)),
        Line(Curve((-132, 27), (-92, -20), (-42, -70), (0, -83), (42, -70), (92, -20), (132, 27)), 6, Deco),
        Form(Heart(0, -28, 25), WHITE, Main.Line, 3, Sides.Select(s => Dab(Oval(s * 10, -32, 5, 6.5), Main))), Line("M-30 4L30 -8M30 4L-30 -8", 9, Main.Line),
        Line("M-30 4L30 -8M30 4L-30 -8", 5, WHITE),
        Form(Strand((70, -32, 8), (104, -82, 30), (140, -104, 20), (160, -92, .5)), Gem, 3.6,
            Brush(Gem.Light, .8, (76, -38, 1), (108, -84, 5), (144, -100, .5))),
    };

    /// <summary>
    /// Three ovals and a rectangle, given as a path string, are added into one outline, so the
    /// puffs show no lines where they meet. The folds spread as they rise: the one at x 40 goes to
    /// 48 and 52. The band follows and hides the rectangle's lower end at y 10.
    /// </summary>
    private static Part Chef() => new("any/crown/chef")
    {
        Form(Oval(-56, -66, 46) + Oval(0, -86, 54) + Oval(56, -66, 46) + "M-74 -60L74 -60L74 10L-74 10Z", WHITE, Main.Line, 4.4,
        [
            Dab(Oval(0, -26, 100, 26), Main.Light, .8),
            .. from x in new[] { -40, -14, 14, 40 } select Brush(Main.Light, 1, (x, -10, 5), (x * 1.2, -44, 5), (x * 1.3, -72, .5)),
        ]),
        Form("M-80 -14C-40 2 40 2 80 -14L80 16C40 32 -40 32 -80 16Z", WHITE, Main.Line, 4, Dab("M-90 6C-40 22 40 22 90 6L90 40L-90 40Z", Main.Light, .7)),
        Ornament(0, 8, HeartPrint(11)),
    };

    /// <summary>Ears on a padded band.</summary>
    private static Part Ears(string name, Func<int, int, Outline> ear, Func<int, int, Outline> inner) => new($"any/crown/{name}")
    {
        Sides.SelectMany<int, Stroke>(s => [Form(ear(s, 0), Main, 4, Brush(Main.Shade, .7, (s * 92, -20, 6), (s * 84, 20, 8))), Dab(inner(s, 0), Gem)]),
        PaddedBand(Main), Bow(-64, -4, 20, Trim),
    };

    /// <summary>
    /// An outline 18 wide under a stroke of 11.5 leaves an edge of 3.25, and a short light line on
    /// the left gives it shape. Call it after ears or antlers, whose feet it hides, but before
    /// things that stand in front of it, such as bows and hearts on springs.
    /// </summary>
    public static Stroke[] PaddedBand(Dye color) =>
    [
        Line("M-116 60C-96 -22 96 -22 116 60", 18, color.Line), Line("M-116 60C-96 -22 96 -22 116 60", 11.5, color),
        Line("M-92 22C-66 -8 -20 -10 10 -8", 3.4, color.Light, .9),
    ];

    /// <summary>
    /// The ears are drawn separately because they are no mirror image: the left one stands up to y
    /// -128, while the right one folds at about -108 and hangs outwards. The dark brush marks the
    /// fold.
    /// </summary>
    private static Part BunnyEars() => new("any/crown/bunny")
    {
        Form(Blob((-52, 10), (-62, -40), (-58, -100), (-40, -128), (-20, -104), (-18, -44), (-24, 6)), Main, 4,
            Dab(Blob((-44, 4), (-50, -40), (-47, -92), (-39, -108), (-30, -92), (-29, -42), (-33, 2)), Gem)),
        Form(Blob((24, 6), (18, -44), (30, -90), (66, -108), (106, -84), (100, -66), (72, -70), (56, -36), (52, 10)), Main, 4,
            Dab(Blob((33, 2), (29, -42), (42, -78), (66, -92), (58, -70), (46, -36), (43, 4)), Gem),
            Brush(Main.Shade, .8, (60, -104, 3), (72, -84, 7), (98, -76, 4))),
        PaddedBand(Main), Flower(-66, 2, 15, Trim),
    };

    /// <summary>
    /// Each side has a main branch and two smaller ones that start on it, written once for one side
    /// and mirrored by s. The third number is the width, so the main branch thins from 13 to 7. The
    /// light stroke is worked out from the same points and follows any change. The band then covers
    /// the roots.
    /// </summary>
    private static Part Antlers() => new("any/crown/antlers")
    {
        from s in Sides
        from branch in new (double X, double Y, double Width)[][]
        {
            [(44, 2, 13), (58, -44, 12), (50, -96, 7)], [(57, -40, 10), (84, -56, 9), (94, -84, 6)], [(54, -66, 8), (34, -82, 7), (30, -100, 5)],
        }
        select Form(Strand(Mirror(branch, s)), Main, 3.6, Brush(Main.Light, .7, Beside(Mirror(branch, s), -.3, .3))),
        PaddedBand(Trim), Sides.SelectMany<int, Stroke>(s => [Form(Oval(s * 44, 8, 9), Deco, 2.8), Dab(Oval(s * 44 - 3, 5, 3, 2), Deco.Light)]),
        Form(Oval(0, -6, 13), Gem, 3.4), Glint(-4, -11, 4, 3, -30),
    };

    /// <summary>
    /// The left ball takes Main and the right one Gem. The tufts stand 40 degrees apart and differ
    /// in strength by turns. The white spot is moved by -10 on both sides and not mirrored, so the
    /// light comes from the left on each ball.
    /// </summary>
    private static Part Pompoms() => new("any/crown/pompoms")
    {
        Sides.Select(
            s => Form(Oval(s * 74, -24, 34), s < 0 ? Main : Gem, 4,
            [
                .. from i in Enumerable.Range(0, 9) let at = Around(s * 74, -24, 25, i * 40)
                   select Dab(Oval(at.X, at.Y, 8.5), (s < 0 ? Main : Gem).Light, i % 2 == 0 ? .8 : .3),
                Dab(Oval(s * 74 - 10, -36, 9, 6, -30), WHITE, .8),
            ])),
        PaddedBand(Trim),
    };

    /// <summary>
    /// Eight daisies from x -98 to 98, 28 apart; the sine raises them from y 42 at the ends to
    /// about -5 beside the middle. They overlap, and the darker disc under each one sets it off
    /// from its neighbour.
    /// </summary>
    private static Part DaisyChain() => new("any/crown/daisies")
    {
        Line("M-116 60C-96 -22 96 -22 116 60", 9, Deco.Line), Line("M-116 60C-96 -22 96 -22 116 60", 4.4, Gem),
        from i in Enumerable.Range(0, 8) let x = -98 + 28.0 * i let y = 42 - 48 * Sin(PI * i / 7)
        from stroke in Ornament(x, y, [Dab(Oval(0, 0, 20), Main.Line, .55), .. Daisy(19)])
        select stroke,
    };

    /// <summary>Clips in every lock, as many as will hold.</summary>
    private static Part ButterflyClips() => new("any/crown/butterflies")
    {
        from clip in new (double X, double Y, double Size, double Turn, Dye Color)[]
        {
            (-88, 22, 20, -30, Main), (-50, -8, 23, -14, Gem), (-4, -20, 25, 4, Trim), (44, -10, 23, 16, Main), (86, 20, 20, 32, Gem),
        }
        from stroke in Butterfly(clip.Size, clip.Color, Deco) select stroke.Turned(clip.Turn).Moved(clip.X, clip.Y),
    };

    /// <summary>
    /// The tails of the scarf come first, then the scarf over their inner ends, and the knot at
    /// 104, 32 last, since it has to cover the place where they meet.
    /// </summary>
    private static Part Bandana() => new("any/crown/bandana")
    {
        Form(Blob(Corner(96, 20), Corner(138, -6), (126, 26), Corner(146, 50), (112, 44)), Main, 3.8),
        Form(Blob(Corner(-118, 62), (-112, 10), (-70, -36), (0, -50), (70, -36), (112, 10), Corner(118, 62), (72, 22), (0, 6), (-72, 22)), Main, 4.2,
            [
                Roundness(118, Main),
                .. from dot in Places((-84, 10), (-52, -16), (-18, -30), (18, -30), (52, -16), (84, 10), (-36, 4), (0, -10), (36, 4), (-66, 22), (66, 22))
                   select Dot(dot.X, dot.Y, 4.6, Trim),
                Line("M-108 50C-66 10 66 10 108 50", 3, Trim),
            ]), Form(Oval(104, 32, 11, 13),
            Main, 3.4),
    };

    /// <summary>
    /// Here the band comes first, because the springs stand in front of it. The hearts follow their
    /// springs and hide the upper ends. The tilt of s * 14 mirrors them, but the glint is always 11
    /// to the left of the heart.
    /// </summary>
    private static Part HeartBand() => new("any/crown/heart-band")
    {
        PaddedBand(Trim),
        Sides.SelectMany<int, Stroke>(s =>
        [
            Line(Curve((s * 36, -8), (s * 42, -36), (s * 54, -56)), 6, Trim.Line), Line(Curve((s * 36, -8), (s * 42, -36), (s * 54, -56)), 3, WHITE),
            Form(Heart(s * 56, -76, 25, s * 14), Main, 4, Dab(Heart(s * 55, -78, 16, s * 14), Main.Light, .6)), Glint(s * 56 - 11, -88, 6, 4, -30),
        ]),
    };

    /// <summary>Soft towelling that keeps her hair out of her face, however high it towers.</summary>
    private static IEnumerable<Part> MakeUpBand()
    {
        // Light at the top edge, plain colour in the middle and shade at the bottom, for the front
        // view only. The side view sits higher and has its own gradient.
        Stroke shade = Tint(Between(0, -610, 0, -556, (0, Main.Light), (.5, Main.Veil(0)), (1, Main.Shade.Veil(.7))));
        // Built once and then handed to the form together with the shade, which comes first so
        // that the loops stay bright.
        Stroke[] dots = [.. Enumerable.Range(0, 15).Select(Loop)];
        // This band has heights of about -500 to -650 and is not drawn around the hairline at 0,0
        // like the hats above. Keep to these numbers when changing it.
        yield return new("front/crown/make-up-band")
        {
            Form("M-123 -512C-118 -640 118 -640 123 -512C92 -584 -92 -584 -123 -512Z", Main, 4, [shade, .. dots]),
            Bow(0, -606, 40, Trim, hasEnds: false), Form(Oval(0, -606, 12, 14), Trim, 3, Dab(Oval(-2, -610, 6, 5), Trim.Light, .8)),
        };
        // The side shape is not even: it starts at -80, -578 and ends far lower, at 94, -466. That
        // is why the views cannot share one part.
        yield return new("side/crown/make-up-band")
        {
            Form("M-80 -578C-50 -654 92 -654 94 -466C66 -604 -24 -618 -80 -578Z", Main, 4, Tint(Between(0, -640, 0, -570, (0, Main.Light), (.6, Main.Veil(0)), (1, Main.Shade.Veil(.7))))),
            Bow(-22, -622, 32, Trim, hasEnds: false), Form(Oval(-22, -622, 10, 12), Trim, 3),
        };

        // Places one light loop of the towelling. i runs from 0 to 14, and 7 is the middle of the
        // band.
        static Stroke Loop(int i)
        {
            // 7.6 and not 7 keeps the loops off the very ends: i 0 gives about -.92 and i 14 gives
            // .92.
            double x = (i - 7) / 7.6;
            // Odd loops form an upper row and even ones a lower row, 18 apart. The square bends
            // both rows down at the sides by about 39: the middle loop is at y -598 and the first
            // at about -541.
            return Dab(Oval(x * 104, (i % 2 == 1 ? -598 : -580) + 46 * x * x, 3.6, 3.6), Main.Light);
        }
    }

    /// <summary>Gold arches over red velvet.</summary>
    private static Part Royal() => new("any/crown/royal")
    {
        Form(Blob((-68, 4), (-84, -42), (-44, -78), (0, -62), (44, -78), (84, -42), (68, 4), (0, 16)), Main, 4,
            Tint(Between(0, -80, 0, 10, (0, Main.Light.Veil(.7)), (1, Main.Shade.Veil(.8)))), Dab(Oval(-44, -52, 14, 8, -30), Main.Light, .8)),
        new Outline[] { "M-72 2C-96 -50 -44 -92 0 -74", "M72 2C96 -50 44 -92 0 -74", "M0 6L0 -72" }.SelectMany(arch => Band(arch, 8, Deco, 3)),
        Crowns.Ring(74, 16, 16, sag: 12),
        from i in Enumerable.Range(-2, 5) from stroke in Jewel(i * 31, 14 - i * i * 1.4, 7, i % 2 == 0 ? Gem : Trim) select stroke,
        Form(Oval(0, -84, 13), Deco, 3.6), Form(Star(0, -102, 13, 6), Deco, 3),
    };

    /// <summary>
    /// Seven pins whose height grows by the sine from 24 at the sides to 50 in the middle. Their
    /// tops lean out by a tenth, from x 66 to 72.6. Odd pins carry pearls of 11 and even ones of 8,
    /// so the middle one is large. The ring covers their feet, and the small pearls lie on the
    /// ring.
    /// </summary>
    private static Part Pearls() => new("any/crown/pearls")
    {
        from i in Enumerable.Range(0, 7) let x = -66 + 22.0 * i let height = 24 + 26 * Sin(PI * i / 6)
        from stroke in new[]
        {
            Line(Straight(x, 8, x * 1.1, -height), 5, Deco.Line), Line(Straight(x, 8, x * 1.1, -height), 2.6, Deco),
            Form(Oval(x * 1.1, -height - 8, 8 + (i % 2) * 3), "#fffaf4", Deco.Line, 3), Glint(x * 1.1 - 3, -height - 11, 2.6, 2),
        }
        select stroke,
        Crowns.Ring(72, 16, 8), from i in Enumerable.Range(-3, 7) select Form(Oval(i * 20, 17 - i * i * 1.1, 6), "#fffaf4", Deco.Line, 2.4),
    };

    /// <summary>
    /// The small butterflies are turned before they are moved, while they are still at 0,0, so the
    /// turn does not shift their place. They tilt by 18 degrees, away from each other, and lie over
    /// the large one.
    /// </summary>
    private static Part ButterflyTiara() => new("any/crown/butterfly-tiara")
    {
        Crowns.Ring(70, 16, 8), from wing in Butterfly(44, Main, Gem) select wing.Moved(0, -34),
        Sides.SelectMany(s => Butterfly(19, Trim, Gem).Select(stroke => stroke.Turned(s * 18).Moved(s * 58, -8))), Jewel(0, 17, 8),
    };

    /// <summary>Sweets on a ring of sugar.</summary>
    private static Part Sweets()
    {
        // The ring goes in first and the sweets are added in front of it, so the order of the Add
        // calls is the order of drawing.
        var part = new Part("any/crown/sweets") { Crowns.Ring(74, 18, 12, Trim) };
        // The large sweet in the middle is last because its wrapper reaches to x 51 and has to lie
        // over the outer two, which start at 39.
        foreach (var (x, y, r, color) in new (double, double, double, Dye)[] { (-56, -10, 17, Gem), (56, -10, 17, Gem), (0, -30, 27, Main) })
        {
            // The two ends of the wrapper begin at .8 of the radius, inside the ball, so the ball
            // drawn next hides where they start. They reach out to 1.9 of the radius.
            part.Add(
                Sides.Select(
                    s => Form(Blob(Corner(x + s * r * .8, y), Corner(x + s * r * 1.9, y - r * .7), (x + s * r * 1.5, y), Corner(x + s * r * 1.9, y + r * .7)),
                        color, 3.2)));
            // Six white swirls, 60 degrees apart. Each runs from the centre through a point turned
            // by a further 34 degrees, which bends it, and ends at 1.1 of the radius, so that it
            // reaches the edge.
            part.Add(
                Form(Oval(x, y, r), color, 3.8,
                    from i in Enumerable.Range(0, 6) let a = Around(x, y, r * 1.1, i * 60) let b = Around(x, y, r * .66, i * 60 + 34)
                    select Line(Curve((x, y), b, a), r * .26, WHITE, .9)));
            // Place and size are shares of the radius, so the shine fits both sizes of sweet: for
            // 27 it is about 9.7 to the left and 13 up.
            part.Add(Glint(x - r * .36, y - r * .48, r * .24, r * .15, -30));
        }
        // The beads rise towards the sides, from y 16 in the middle to 5.2 at the ends. The
        // remainder is compared with 0 because it is -1 for negative odd numbers.
        part.Add(from i in Enumerable.Range(-3, 7) select Dot(i * 21, 16 - i * i * 1.2, 5, i % 2 == 0 ? Deco : Gem));
        return part;
    }

    /// <summary>
    /// The third number is the size. The stars are listed from the small outer ones to the large
    /// one in the middle, which so lies on top, and the ring follows to cover the lowest points.
    /// The highlight is a smaller star moved 2 up and to the left.
    /// </summary>
    private static Part Stars() => new("any/crown/stars")
    {
        from star in Spots((-72, 0, 17), (72, 0, 17), (-40, -24, 22), (40, -24, 22), (0, -46, 31))
        from stroke in new[]
        {
            Form(Star(star.X, star.Y, star.Size), Deco, 3.8, Dab(Star(star.X - 2, star.Y - 2, star.Size * .6), Deco.Light, .9)),
            Dab(Oval(star.X, star.Y + 1, star.Size * .2), Gem),
        }
        select stroke,
        Crowns.Ring(76, 16, 8),
    };

    /// <summary>
    /// The bow needs the band behind it, and the heart hides the bow's knot.
    /// </summary>
    private static Part Ribbons() => new("any/crown/ribbons")
    {
        PaddedBand(Trim), Bow(0, -26, 46, Main), Form(Heart(0, -27, 13), Gem, 3), Glint(-5, -31, 3, 2, -30),
    };

    /// <summary>
    /// The tallest gem comes last and lies over its neighbours. Its width grows with its height,
    /// from about 14.9 at 32 to 17.6 at 76. The factors 1.12 and 1.16 lean the gems outwards, so
    /// the one at x 60 has its tip at 69.6. The white and the shaded facet reuse the outline's
    /// points and must change with them.
    /// </summary>
    private static Part Rainbow() => new("any/crown/gems")
    {
        from gem in new (double X, double Height, Dye Color)[] { (-60, 32, Main), (60, 32, Deco.Light), (-32, 52, Trim), (32, 52, Gem), (0, 76, Main) }
        let h = gem.Height
        let w = 13 + h * .06
        select Form(Facet((gem.X - w * .8, 8), (gem.X * 1.12 - w, -h * .6), (gem.X * 1.16, -h), (gem.X * 1.12 + w, -h * .6), (gem.X + w * .8, 8)), gem.Color,
            3.6, Dab(Facet((gem.X - w * .8, 8), (gem.X * 1.12 - w, -h * .6), (gem.X * 1.16, -h), (gem.X, 8)), WHITE, .5),
            Dab(Facet((gem.X * 1.12 + w, -h * .6), (gem.X + w * .8, 8), (gem.X + 2, 8)), gem.Color.Shade, .8)),
        Crowns.Ring(72, 17, 10), Jewel(0, 18, 7),
    };

    /// <summary>
    /// Nine leaves lie under the flowers, on an arc from y 46 at the ends to -8 in the middle. They
    /// fan out with x and turn 34 degrees to one side or the other by turns. The flowers go in
    /// pairs from the ends inwards, so the large rose in the middle covers its neighbours.
    /// </summary>
    private static Part FlowerCrown() => new("any/crown/garland")
    {
        from i in Enumerable.Range(0, 9) let x = -100 + 25.0 * i
        select Leaf(x, 46 - 54 * Sin(PI * i / 8), 30, 17, -90 + x * .8 + (i % 2 == 0 ? -34 : 34), Deco),
        Flower(-98, 44, 17, Gem), Flower(98, 44, 17, Gem), Rose(-70, 16, 21, Main), Rose(70, 16, 21, Main), Flower(-38, -4, 20, Trim), Flower(38, -4, 20, Trim),
        Rose(0, -14, 27, Main),
    };
}
