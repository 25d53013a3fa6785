/*
 * Paints the pictures of a climbing game: platforms, the pieces of the stalk and of its moonlit
 * counterpart, scenery, floating things, coins and gifts. All gathers them, and each is made by a
 * method that names it by path, sets its origin with left and top, and paints from back to front.
 * Plate and Float set up a common frame and hand it to a function that paints the content; Leaf,
 * Moonstone, Vines, Island and Planet paint into a drawing that others opened. The look, "day",
 * "bloom" or "night", is passed down as text and chooses shapes and colours.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The way up: by day on a beanstalk's leaves, at night on moonstones. She stands on 0,0 of a platform.</summary>
static class Beanstalk
{
    private const int TILE = Landscape.TILE;
    private static readonly string[] looks = ["day", "night"];
    /// <summary>By day, roses take turns with the green leaves.</summary>
    private static readonly string[] platformLooks = ["day", "bloom", "night"];
    private static readonly Material leaf = new("#a4e25c") { Shade = "#2f9a5c", Light = "#fbffd0", Outline = "#2f6f50" };
    private static readonly Material petal = new("#ff9cc4") { Shade = "#b04a9c", Light = "#fff0f4", Outline = "#8e2f6b" };
    private static readonly Material dry = new("#e8c46a") { Shade = "#a8603c", Light = "#fffbd8", Outline = "#9a6a3c" };
    private static readonly Material stone = new("#a996f4") { Shade = "#4a2fa0", Light = "#ffffff" };
    private static readonly Material ghost = new("#c8e4f8") { Shade = "#7f8cd8", Light = "#ffffff", Outline = "#7f86c8" };

    /// <summary>
    /// A property, not a field, so each read paints everything anew. The first four platforms come
    /// in three looks, twelve drawings; the gift platform goes through looks instead, because
    /// GiftPlatform takes whatever is not "day" for night and would paint "bloom" as crystals.
    /// </summary>
    public static Drawing[] All =>
    [
        .. platformLooks.SelectMany(look => new[] { Plain(look), Fake(look), Broken(look), Collapsing(look) }), .. looks.Select(GiftPlatform),
        Foot(), .. Enumerable.Range(1, 3).Select(Stem), Top(), Moonbeam(1), Moonbeam(2), MoonWell(),
        .. looks.SelectMany(look => Enumerable.Range(0, 4).Select(number => Background(look, number))), .. looks.Select(Meadow),
        .. Enumerable.Range(1, 3).Select(CloudPiece), Stars(), .. Floating, Coin(), CoinEdge(), Star(), Gift(),
    ];

    /// <summary>
    /// The origin lies in the middle of the width and 34 below the upper edge. At the usual size, x
    /// runs from -88 to 88 and y from -34 to 66; what the painters draw beyond that falls outside
    /// the picture. Everything goes into one group, so the platform can be moved as a whole.
    /// </summary>
    private static Drawing Plate(string kind, string look, Action<Drawing> paint, double width = 176, double height = 100)
    {
        var art = new Drawing($"jumper/platform-{kind}/{look}", width, height, left: -width / 2, top: -34);
        using (art.Group("platform", pivot: (0, 20))) paint(art);
        return art;
    }

    private static Drawing Plain(string look) => Plate("plain", look, art =>
    {
        // The question is whether it is night, not whether it is day: "bloom" shares the leaf's
        // shape and differs in colour alone.
        if (look != "night")
        {
            Leaf(art, look == "day" ? leaf : petal);
            art.Rose(-64, 10, .95, look == "day" ? Rose : Gold);
        }
        else Moonstone(art, stone);
    });

    /// <summary>Gives way at once. Pale, with holes: children learn to see it.</summary>
    private static Drawing Fake(string look) => Plate("fake", look, art =>
    {
        // The look is not asked for again inside this branch, so day and bloom get the same
        // withered leaf under two names.
        if (look != "night")
        {
            // The holes are cut out of the outline before it is filled, not painted on, so the
            // scenery behind shows through them.
            art.Form("M-78 -2C-60 -20 -30 -18 0 -16C34 -20 62 -18 78 -4C60 16 34 20 2 20C-34 22 -62 14 -78 -2Z".Holes(), dry, 3, Line("M-72 -2Q0 8 72 -4M-30 2L-44 14M-30 2L-42 -12M26 2L42 13M26 2L40 -12", 2.6, dry.Outline, .6), Shade("M-78 24H78V8Q0 16 -78 4Z", .4, 6), Gloss(Oval(-34, -8, 18, 4)));
            art.Cord("M-2 18Q-14 34 2 44Q12 50 8 58", 3.4, dry.Color, 7, dry.Outline);
        }
        else
        {
            // The veil grows from .2 in the middle to .9 at the rim, which makes a thin bubble
            // with a visible edge instead of a solid stone.
            art.Dab(Oval(0, 4, 78, 22), Blend.Round((0, "#ffffff".Veil(.2)), (.8, "#d0e4ff".Veil(.5)), (1, "#ffffff".Veil(.9))));
            art.Line(Oval(0, 4, 78, 22), 3.4, ghost.Outline, .9, stitches: "13 11");
            art.Dab(Oval(-36, -6, 20, 5), White, .9);
            foreach ((int x, int y, int size) in new[] { (-44, 12, 7), (10, 2, 9), (46, 10, 6) }) art.Twinkle(x, y, size, White);
        }
    });

    private static Drawing Broken(string look) => Plate("broken", look, art =>
    {
        if (look != "night")
        {
            Leaf(art, look == "day" ? leaf : petal);
            // The cracks run from y -24 to 40, further than the leaf reaches, and are cut off at
            // its edge here. The scope has to close before the plaster is painted, which is not
            // meant to be clipped.
            using (art.Inside(LEAF))
            {
                art.Line("M-22 -24L-12 -8L-26 6L-10 20L-18 40M32 -24L42 -6L30 8L44 20L36 40", 9, look == "day" ? "#1f5a5c" : "#7a2a6c");
                // The same zigzags moved 4 to the left, without their last points: a light edge
                // beside the dark crack. Both paths have to change together.
                art.Line("M-26 -24L-16 -8L-30 6L-14 20M28 -24L38 -6L26 8L40 20", 2.4, look == "day" ? "#e4ffb0" : "#ffe4f0", .8);
            }
            art.Form(Box(-40, -6, 34, 14, 6), Cream, 2.6, Crease("M-40 8H-6", 3));
            art.Line("M-34 1H-30M-16 1H-12", 3, "#c48a9a");
        }
        else
        {
            Moonstone(art, stone);
            art.Line("M-30 -16L-20 -4L-32 6L-18 18L-24 34M28 -18L36 -4L24 6L34 20", 7, "#3a2484");
            // The dark zigzags moved by 1 to the right and down. At 2.4 wide over 7, they leave a
            // dark rim on both sides, so the crack seems to glow from within.
            art.Line("M-29 -15L-19 -3L-31 7L-17 19M29 -17L37 -3L25 7L35 21", 2.4, "#ffd6f4", .9);
        }
    });

    /// <summary>Falls piece by piece. The second one lies under her feet and is the last to go.</summary>
    private static Drawing Collapsing(string look) => Plate("collapsing", look, art =>
    {
        // Clipping shapes from left to right. Neighbours share the points of their zigzag exactly,
        // such as 24,-16 to 31,-8 to 21,6 to 27,20 between the second and the third. If a point
        // moves in one alone, a gap or a doubled strip appears. The outer edges lie well beyond
        // the platform, so only the seams cut it.
        Shape[] pieces =
        [
            "M-100 -40H-24V-16L-31 -6L-21 7L-27 22L-25 70H-100Z", "M-24 -40H24V-16L31 -8L21 6L27 20L18 34V70H-25L-27 22L-21 7L-31 -6L-24 -16Z",
            "M24 -40H58V-14L52 -6L62 6L57 22L58 70H18V34L27 20L21 6L31 -8L24 -16Z", "M58 -40H100V70H58L57 22L62 6L52 -6L58 -14Z",
        ];
        // The x about which each piece turns, in the order of the shapes above and near the middle
        // of what is seen of each. Piece n uses entry n − 1 in both arrays.
        double[] middles = [-52, 0, 40, 72];
        Shape cracks = "M-24 -16L-31 -6L-21 7L-27 24M24 -16L31 -8L21 6L27 20L23 28M58 -14L52 -6L62 6L57 20";
        // The order of painting, not of the numbers: piece 2 comes last and so lies over the
        // others. Each round paints the entire platform and keeps what lies inside its own shape,
        // so that the four together look whole until they are moved apart.
        foreach (int number in new[] { 4, 1, 3, 2 })
            using (art.Group($"piece-{number}", pivot: (middles[number - 1], 4)))
            {
                using Drawing.Scope _ = art.Inside(pieces[number - 1]);
                if (look == "day") Leaf(art, new("#b8d65c") { Shade = "#6a8a3c", Light = "#fffbd0", Outline = "#5a7a3c" });
                else if (look == "bloom") Leaf(art, new("#f4b4a0") { Shade = "#b0607c", Light = "#fff4e4", Outline = "#9a4a5c" });
                else Moonstone(art, new("#f0a0d0") { Shade = "#8a2f8c" });
                art.Line(cracks, 4, look switch { "day" => "#5a6a34", "bloom" => "#8a3a54", _ => "#5a2478" });
            }
    });

    private static Drawing GiftPlatform(string look) => Plate("gift", look, art =>
    {
        if (look == "day")
        {
            // One path serves for both sides, as its x values are multiplied by side. The
            // highlight's extra -6 is not, so the light falls a little to the left on both leaves.
            foreach (var side in Sides) art.Form($"M{side * 30} 6C{side * 80} -30 {side * 120} -26 {side * 136} -4C{side * 116} 24 {side * 70} 28 {side * 30} 6Z", leaf, 3, Line($"M{side * 40} 4Q{side * 86} -4 {side * 130} -4", 2.6, leaf.Outline, .6), Gloss(Oval(side * 84 - 6, -10, 22, 4), .8));
            // Six petals along the front half of an ellipse. The added .26 radians are half a step
            // of 30 degrees and make the row even: x comes to about 85, 62, 23, -23, -62 and -85,
            // while y runs from about 20 at the ends to 35 in the middle.
            for (var turn = 0; turn < 180; turn += 30) art.Form(Oval(88 * Cos(turn * PI / 180 + .26), 14 + 22 * Sin(turn * PI / 180 + .26), 30, 17), Rose, 2.8, Gloss(Oval(88 * Cos(turn * PI / 180 + .26) - 8, 8 + 22 * Sin(turn * PI / 180 + .26), 8, 3), .8, 1));
        }
        else
        {
            foreach ((int x, int length) in new[] { (-70, 34), (-30, 56), (20, 64), (64, 40) }) art.Form(Polygon(3, (x - 15, 10), (x + 15, 10), (x + 9, 10 + length), (x, 24 + length), (x - 9, 10 + length)), stone, 2.8, Glint($"M{x - 5} 20V{8 + length}", 4, .9, 1));
            // Painted after the crystals, whose flat tops begin at y 10, so that they seem to hang
            // from beneath it.
            art.Form(Oval(0, 12, 124, 26), Lilac, 3.2, Shade(Oval(60, 26, 70, 16), .45, 7));
        }
        art.Form(Oval(0, 4, 104, 22), Gold, 3.2, Shade(Oval(50, 16, 60, 12), .45, 6), Glint("M-92 2Q-60 20 0 22", 4));
        art.Form(Oval(0, -1, 90, 17), look == "day" ? Cream : new("#dccfff") { Sun = .08, Dusk = .18 }, 2.6, Gloss(Oval(-34, -6, 34, 5)));
        // Lies 1 above the centre of the upper disc, which both looks share. If the disc moves,
        // the mark has to move with it.
        art.Mark("at-gift", 0, -2);
    }, 290, 150);

    /// <summary>
    /// The full body of a leaf. Its upper edge is the same as that of the top face in Leaf, but it
    /// reaches down to 32 instead of 20, and the strip between is seen as thickness. Broken also
    /// clips its cracks with it, so a change here shows in both places.
    /// </summary>
    private const string LEAF = "M-82 0C-62 -20 -30 -20 0 -18C34 -22 66 -20 82 -4C70 24 34 32 2 32C-36 34 -70 24 -82 0Z";

    private static void Leaf(Drawing art, Material color)
    {
        // Comes first, so that the body covers the place where the stem begins.
        art.Cord("M40 14Q58 34 40 46Q24 54 26 40Q30 34 36 38", 4, color.Color.Shaded(.2), 8, color.Outline);
        art.Form(LEAF, color.Color.Mix("#1f6a7c", .55), 3.2, color.Outline, Glint("M-70 12Q-36 26 0 26", 4, .5));
        art.Form("M-82 0C-62 -20 -30 -20 0 -18C34 -22 66 -20 82 -4C62 16 34 20 2 20C-34 22 -66 16 -82 0Z", color, 2.6,
            Line("M-74 0Q0 8 74 -4M-38 4L-54 14M-38 3L-50 -12M0 5L-12 18M0 5L-10 -14M36 3L50 13M36 2L48 -14", 2.8, color.Outline, .5), Shade(Oval(60, 12, 40, 14), .4, 6), Gloss(Oval(-34, -9, 26, 5)));
    }

    private static void Moonstone(Drawing art, Material color)
    {
        // The middle crystal is listed last and stands in front of the others. Each narrows from
        // its width to .6 of it at length and ends in a point 16 lower: the longest reaches y 60,
        // still within the 66 that Plate leaves below the origin.
        foreach ((int x, int length, int width) in new[] { (-44, 26, 24), (42, 28, 24), (0, 44, 32) })
            art.Form(Polygon(3, (x - width / 2.0, 6), (x + width / 2.0, 6), (x + width * .3, length), (x, length + 16), (x - width * .3, length)), color, 2.8, Glint($"M{x - width * .2} 16V{length}", 4, .9, 1), Shade($"M{x + 3} 0H{x + width}V{length + 16}H{x + 3}Z", .4, 3));
        // Reaches down to y 27, and the paler top painted over it only to 17, so a golden rim is
        // left in front.
        art.Form(Oval(0, 8, 80, 19), Gold, 3, Shade(Oval(44, 20, 50, 12), .5, 6), Glint("M-72 10Q-50 22 -10 24", 4));
        art.Form(Oval(0, 0, 77, 17), new(color.Color.Mix("#ffffff", .42)) { Sun = .08, Dusk = .2 }, 2.8, color.Outline, Dab(Oval(0, 0, 50, 10), color.Color.Mix("#ffffff", .72), .8), Gloss(Oval(-30, -7, 28, 4)));
    }

    // the stalk is 110 wide; every piece begins and ends at x 0, going straight up
    private static readonly Material stalk = new("#8fd6b0") { Shade = "#4a9aa8", Light = "#f4ffe0", Outline = "#5fa898" };

    /// <summary>
    /// Winds three strands upwards from y 0 to -height. The sine repeats after 9 steps and the
    /// height takes 18, so a strand makes two full waves and is at the same x below and above; that
    /// is why pieces of equal height can be stacked. Changing either number so that 18 is no longer
    /// a multiple of the other breaks the joints.
    /// </summary>
    private static void Vines(Drawing art, double height, double phase, bool toTop = false)
    {
        // The shifts are about a third of a turn apart, which keeps the strands from lying on each
        // other. They are not woven: each is finished before the next, so the third is in front
        // wherever they cross.
        foreach ((double shift, int width, Color color) in new[] { (0, 44, new Color(0x78, 0xc4, 0xa4)), (2.1, 36, new Color(0x9c, 0xdc, 0xae)), (4.2, 40, new Color(0x8a, 0xd0, 0xa8)) })
        {
            // The points run from step -2 to 20, two beyond each end. At height 360 that is y 40
            // to -400, so that the strands pass through the joint and do not end at it.
            Shape way = Curve([.. Enumerable.Range(-2, 23).Select(i => (30 * Sin(2 * PI * i / 9 + shift), -height * i / 18.0))]);
            art.Line(way, width + 4.5, stalk.Outline);
            art.Line(way, width, color);
            // Light and shadow are the same path again, thinner and moved sideways. For a width of
            // 40 they are 8 wide, one 8 to the left and one 11.2 to the right, which keeps both
            // within the strand.
            using (art.Place(-width * .2, 0)) art.Line(way, width * .2, "#ecfbd0", .6);
            using (art.Place(width * .28, 0)) art.Line(way, width * .2, "#4a9ca0", .35);
        }
    }

    private static Drawing Stem(int number)
    {
        var art = new Drawing($"jumper/beanstalk/stem-{number}", 380, 360, left: -190, top: -360);
        Vines(art, 360, 0);
        (double X, double Y, double Turn)[] leaves = number switch { 1 => [(46, -90, -20), (-48, -250, 200)], 2 => [(-48, -70, 200), (46, -210, -26), (-44, -300, 214)], _ => [(48, -180, -16)] };
        foreach ((double x, double y, double turn) in leaves)
            using (art.Place(x, y, turn))
            {
                // A leaf turned by 200 stands on its head. Its highlight then goes to y 12 of its
                // own coordinates instead of -22, which is the upper side once it is turned.
                var below = Abs(turn) > 90;
                Material pale = new("#9ad8a8") { Shade = "#4a9aa0", Outline = stalk.Outline };
                art.Form("M-10 0C10 -34 66 -44 112 -14C84 26 26 30 -10 0Z", pale, 2.4, Line("M-4 0Q50 -10 104 -13M34 -6L46 -24M34 -6L50 10M64 -10L76 -24M64 -10L78 2", 2.4, stalk.Outline, .6),
                    Gloss(below ? Oval(50, 12, 24, 5) : Oval(44, -22, 24, 5), .8));
            }
        if (number == 3)
            foreach ((int x, int y) in new[] { (-62, -110), (-70, -250) })
            {
                // The cord ends at y - 10 and the body, moved down by 14, begins at y - 8. The cap
                // is painted last and hides the place where they meet.
                art.Cord($"M{x + 30} {y - 14}Q{x} {y - 30} {x} {y - 10}", 4, stalk.Color, 8, stalk.Outline);
                using Drawing.Scope _ = art.Place(x, y + 14);
                art.Form("M0 -22C26 -20 26 16 0 36C-26 16 -26 -20 0 -22Z", new("#f0d4dc") { Shade = "#9a94b4", Outline = stalk.Outline }, 2.4, Line("M0 -14V30M-10 -12Q-14 10 -3 30M10 -12Q14 10 3 30", 2.2, stalk.Outline, .45), Gloss(Oval(-9, -4, 4, 8), .7));
                art.Form("M-18 -6C-18 -30 18 -30 18 -6Q10 -10 6 2Q0 -10 -6 2Q-10 -10 -18 -6Z", new("#9ad8a8") { Shade = "#4a9aa0", Outline = stalk.Outline }, 2.4);
            }
        else art.Cord("M50 -150Q90 -170 96 -140Q96 -118 78 -124Q70 -134 82 -138", 5, "#a8e4b4", 9, stalk.Outline);
        return art;
    }

    private static Drawing Foot()
    {
        var art = new Drawing("jumper/beanstalk/foot", 460, 400, left: -230, top: -360);
        art.ContactShadow(10, 12, 190, 26);
        foreach (var side in Sides)
        {
            // The path is mirrored by side, but the blend runs from -150 to 150 for both. The left
            // root therefore gets the lighter half of it and the right one the darker.
            art.Cord($"M{side * 20} -60Q{side * 60} -14 {side * 150} 6", 26, Blend.Between(-150, 0, 150, 0, (0, "#9cdcb0"), (1, "#6fb8a0")), 33, stalk.Outline);
            art.Cord($"M{side * 10} -40Q{side * 40} 0 {side * 80} 22", 22, Blend.Between(-100, 0, 100, 0, (0, "#a8e4b4"), (1, "#7fc4a8")), 29, stalk.Outline);
        }
        // After the roots, whose upper ends it covers, and before the bushes, which stand in
        // front.
        Vines(art, 360, 0);
        art.Bush(-130, 30, 1, "#63c487", "#ff9dba");
        art.Bush(130, 32, 1.1, "#74cb80", "#fff0f0");
        return art;
    }

    /// <summary>At night two ribbons of light wind upwards in the stalk's place.</summary>
    private static Drawing Moonbeam(int number)
    {
        var art = new Drawing($"jumper/moonbeam/stem-{number}", 380, 360, left: -190, top: -360);
        // Reaches 1 beyond the piece above and below, so that no seam shows in the veil where two
        // pieces meet.
        art.Dab("M-110 -361H110V1H-110Z", Blend.Slant(0, 0, 1, 0, (0, "#b8a0ff".Veil(0)), (.5, "#f4d8ff".Veil(.42)), (1, "#b8a0ff".Veil(0))));
        foreach ((double shift, string? color) in new[] { (0.0, "#8fe8f4"), (PI, "#ffb0dc") })
        {
            // One wave takes 18 steps of 20, which is just the 360 of the piece, so the ribbons go
            // on in the next one. Half a turn apart, they cross at x 0 at the heights 0, -180 and
            // -360.
            Shape way = Curve([.. Enumerable.Range(-2, 23).Select(i => (44 * Sin(2 * PI * i / 18 + shift), -20.0 * i))]);
            // Three strokes on one path, 30, 17 and 5 wide and ever less transparent, make a soft
            // glow with a bright core.
            art.Line(way, 30, color, .3);
            art.Line(way, 17, color, .55);
            art.Line(way, 5, White, .9);
        }
        var dice = new Dice(number + 80);
        // Only the place sideways, the size and the colour are left to chance. The heights are
        // spaced evenly from -14 to about -336, so there are no bare stretches and none lies on a
        // joint.
        for (var i = 0; i < 16; i++) art.Twinkle(dice.Between(-96, 96), -14 - i * 21.5, dice.Between(5, 12), dice.Pick<Color>("#fffbe0", "#ffffff", "#ffe08a"));
        for (var i = 0; i < 3; i++)
        {
            double x = dice.Between(-70, 70), y = -60 - i * 120;
            // Kit has to be named here, because this class has a Star method of its own that hides
            // the imported one.
            art.Form(Kit.Star(x, y, 15, turn: dice.Between(-120, -60)), new("#ffd257") { Shade = "#d0602c" }, 2.2, Gloss(Oval(x - 4, y - 5, 3, 2.4), .95, .6));
        }
        return art;
    }

    /// <summary>Where the ribbons rise from.</summary>
    private static Drawing MoonWell()
    {
        var art = new Drawing("jumper/moonbeam/foot", 460, 160, left: -230, top: -110);
        art.ContactShadow(10, 14, 200, 24);
        art.Form("M-176 -20C-176 10 -150 34 0 34C150 34 176 10 176 -20Z", stone, 3.2, Shade("M-180 40H180V10Q0 44 -180 10Z", .45, 9), Line("M-120 12V40M-60 20V44M0 22V44M60 20V44M120 12V40", 2.6, stone.Outline, .5));
        art.Form(Oval(0, -20, 178, 36), Gold, 3.2, Glint("M-160 -18Q-120 4 -20 8", 5));
        art.Dab(Oval(0, -20, 156, 27), Blend.Round((0, White), (.4, "#ffd9f4"), (.75, "#a88af0"), (1, "#5a3fb0")));
        // Goes up to -112, past the upper edge of the picture at -110, so that the beam does not
        // seem to end.
        art.Dab("M-120 -20L-100 -112H100L120 -20Q0 8 -120 -20Z", Blend.Down((0, "#f4d8ff".Veil(.2)), (1, "#fff0ff".Veil(.75))));
        // The cosine lets the jewels follow the curve of the bowl: y is 22 in the middle, about 19
        // at 76 and 11 at 150. -76, 0 and 76 can be divided by 4 and become pink; the two outer
        // ones, with a remainder of 2 or -2, become blue.
        foreach (var x in new[] { -150, -76, 0, 76, 150 }) art.Jewel(x, 8 + 14 * Cos(x / 110.0), 9, x % 4 == 0 ? "#ff8fb0" : "#8fe0e8");
        return art;
    }

    private static Drawing Top()
    {
        var art = new Drawing("jumper/beanstalk/top", 460, 420, left: -230, top: -400);
        Vines(art, 240, 0);
        foreach ((int turn, double size) in new[] { (-160, 1.2), (-20, 1.2), (-135, 1), (-45, 1), (-90, .9) })
            using (art.Place(0, -250, turn, size))
                art.Form("M-10 0C20 -44 90 -44 130 0C90 44 20 44 -10 0Z", leaf, 3, Line("M0 0H122M40 0L56 -20M40 0L56 20M76 0L90 -16M76 0L90 16", 2.6, leaf.Outline, .5));
        // Covers y -306 to -218, and with it the ends of the strands near -267 and the roots of
        // the five leaves at -250. It has to come after both.
        art.Form(Oval(0, -262, 62, 44), Gold, 3.2, Shade(Oval(30, -244, 40, 30), .45, 9), Gloss(Oval(-26, -280, 18, 8)));
        art.Form(Crown(0, -282, 70, 50, 5), Gold, 3, Glint("M-24 -292H20", 5));
        return art;
    }

    /// <summary>Scenery behind the climb: 0 is the ground, 1 to 3 follow each other for ever. The sky's colours come from the height.</summary>
    private static Drawing Background(string look, int number)
    {
        // The width is TILE, but the places below are written out as numbers up to 1270 and do not
        // follow it. Whoever changes TILE has to go through them.
        var art = new Drawing($"jumper/{look}/background-{number}", TILE, 720);
        var day = look == "day";
        // Numbers 40 to 43 by day and 60 to 63 at night, so no two backgrounds start from the same
        // one.
        var dice = new Dice(number + (day ? 40 : 60));
        Color top = day ? "#fffaf0" : "#e8d0ff", low = day ? "#eeb0cf" : "#8a6cd8";
        // The dots are at most 2.8 in radius and keep 6 away from the upper and lower edge, so
        // none is cut in two where pieces meet.
        if (!day) for (var i = 0; i < 46; i++) art.Dab(Oval(dice.Between(10, 1270), dice.Between(6, 714), dice.Between(1, 2.8)), "#fff6d8", dice.Between(.4, 1));
        if (number == 0)
        {
            // From far to near: the castle stands behind the second hill, the trees before it, and
            // the last hill with its plants comes over them.
            art.Hill(500, [(24, 2, 0), (12, 3, 1)], day ? "#a4b4ea" : "#6a54b8", day ? "#cfe8ee" : "#8f6cc8", 120);
            new Castle(art, haze: day ? .18 : .35).Draw(270, 560, .6);
            art.Hill(556, [(12, 1, 2), (8, 3, 0)], day ? "#9fe08c" : "#5f6cc8", day ? "#5fc394" : "#4a4aa8", 130, day ? "#fbffc0" : "#b8b8ff");
            // The colours are those of the day. At night each is mixed half and half with violet,
            // so one list serves both looks.
            foreach ((int x, double size, string? color) in new[] { (60, 1.1, "#5fbf95"), (120, .9, "#ff9fb8"), (480, 1, "#6fc88c"), (880, 1.1, "#5fbf95"), (940, .9, "#ffb98a"), (1180, 1.2, "#6fc88c"), (1240, .9, "#ff9fb8") })
                art.Tree(x, 572, size, day ? color : ((Color)color).Mix("#4a3f9c", .5));
            art.Hill(624, [(10, 1, 0), (6, 2, 1)], day ? "#86d877" : "#5a5cc0", day ? "#3fb088" : "#3a3a90", 110, day ? "#fbffc0" : "#a8a8ff");
            if (day)
            {
                for (var i = 0; i < 40; i++) art.Tuft(dice.Between(10, 1270), dice.Between(650, 714), dice.Between(.7, 1.2), dice.Pick<Color>("#4fae6e", "#c9ee7a", "#3f9f78"));
                for (var i = 0; i < 16; i++) art.Flower(dice.Between(10, 1270), dice.Between(660, 714), dice.Between(.8, 1.2), dice.Pick<Color>("#ff8fb0", "#ffd9e4", "#ffb37e", "#b79cf2"));
            }
            else for (var i = 0; i < 18; i++) { double x = dice.Between(20, 1260), y = dice.Between(650, 710); art.Soft(x, y, 24, 18, "#fff0a8", .6); art.Twinkle(x, y, 9, "#fff6c4"); }
        }
        // The ground has no clouds. Array.Empty also gives the whole switch its type, which the
        // bracketed lists of the other cases could not do by themselves.
        foreach ((int x, int y, double size) in number switch
        {
            0 => Array.Empty<(int, int, double)>(),
            1 => [(140, 130, 1.15), (1124, 330, 1.2), (330, 560, .75), (930, 640, .8)],
            2 => [(1140, 110, 1), (144, 380, 1.2), (420, 180, .6), (1010, 560, 1)],
            _ => [(200, 210, 1), (1080, 200, .7), (1124, 500, 1.2), (110, 620, .9)],
        })
            art.Cloud(x, y, size, top, low, .95);
        // Comes after the clouds and so lies over them. Pieces 2 and 3 have an island in both
        // looks; piece 1 has a planet at night and two winged strokes by day.
        if (number == 2) Island(art, 210, 590, .9, day);
        if (number == 3) Island(art, 1080, 380, 1, day);
        if (number == 1 && !day) Planet(art, 260, 330, 1.2);
        if (number == 1 && day) art.Line("M1010 130q14 -14 24 0q10 -14 24 0M1070 166q10 -10 18 0q8 -10 18 0", 4, "#7a62a8");
        return art;
    }

    /// <summary>Grows before the ground, where upright windows show more of it. Fits to itself on all sides.</summary>
    private static Drawing Meadow(string look)
    {
        var art = new Drawing($"jumper/meadow/{look}", 640, 400);
        var day = look == "day";
        var dice = new Dice(day ? 31 : 32);
        for (var i = 0; i < 22; i++) art.Tuft(dice.Between(16, 624), dice.Between(24, 394), dice.Between(.8, 1.3), day ? dice.Pick<Color>("#4fae6e", "#8fd87a", "#359a78") : dice.Pick<Color>("#5a5cc0", "#4a4aa8"));
        for (var row = 0; row < 4; row++)
            for (var column = 0; column < 3; column++)
            {
                // Every second row is moved 80 to the right, so that no columns show. With the
                // chance added, x stays between 16 and 608 and y between 42 and 386, inside the
                // 640 by 400 of the picture.
                double x = 60 + column * 212 + row % 2 * 80 + dice.Between(-44, 44), y = 70 + row * 96 + dice.Between(-28, 28);
                if (day) art.Flower(x, y, dice.Between(.9, 1.3), dice.Pick<Color>("#ff8fb0", "#ffd9e4", "#ffb37e", "#b79cf2"));
                else art.Twinkle(x, y, 9, "#fff6c4");
            }
        return art;
    }

    /// <summary>Comes out high up, where the day's sky gets dark. Fits to itself on all sides.</summary>
    private static Drawing Stars()
    {
        var art = new Drawing("jumper/stars/stars", 512, 512);
        var dice = new Dice(97);
        // Dots keep 6 from the edge with a radius of at most 2.6, and the twinkles below keep 20
        // with a size of at most 11. Nothing has to be continued on the opposite side.
        for (var i = 0; i < 46; i++) art.Dab(Oval(dice.Between(6, 506), dice.Between(6, 506), dice.Between(1, 2.6)), "#fff6d8", dice.Between(.5, 1));
        for (var i = 0; i < 7; i++) art.Twinkle(dice.Between(20, 492), dice.Between(20, 492), dice.Between(6, 11), "#fff6c4");
        return art;
    }

    /// <summary>
    /// The point x, y is the middle of the meadow's edge: before scaling, the rock hangs 108 below
    /// it and the grass reaches 136 to either side. The castle paints into the same drawing while
    /// the place is open, so its towers are moved and scaled along.
    /// </summary>
    private static void Island(Drawing art, double x, double y, double size, bool day)
    {
        using Drawing.Scope _ = art.Place(x, y, scale: size);
        art.Dab("M-130 0H130Q110 40 70 52Q40 96 4 108Q-36 92 -62 52Q-112 40 -130 0Z", Blend.Slant(.1, 0, .8, 1, (0, day ? "#e8b89a" : "#9a84e0"), (1, day ? "#9a6a9c" : "#4a3a9c")));
        art.Dab("M-136 0C-130 -20 -60 -26 0 -26C60 -26 130 -20 136 0C120 18 100 8 84 16C60 26 40 10 16 18C-10 28 -40 10 -60 18C-90 26 -120 16 -136 0Z", Blend.Down((0, day ? "#c8f08c" : "#a8a8f8"), (1, day ? "#5fc08c" : "#6a5cd0")));
        var castle = new Castle(art, haze: day ? .15 : .3);
        castle.RoundTower(-48, -14, 26, 74, "#9a7cf0");
        castle.RoundTower(52, -14, 24, 60, "#ff86ab");
        castle.EggTower(2, -12, 42, 78, day ? "#ffb596" : "#8fd8e8", Castle.Eggshell.Dots, windows: 1);
        art.Tree(-94, -12, .8, day ? "#5fbf95" : "#6a7cd0");
        art.Tree(94, -12, .7, day ? "#ff9fb8" : "#b07cd8");
    }

    private static void Planet(Drawing art, double x, double y, double size)
    {
        using Drawing.Scope _ = art.Place(x, y, -16, size);
        art.Dab(Oval(0, 0, 58), Blend.Round(.35, .28, .8, (0, "#ffe4d0"), (.5, "#ff9fb4"), (1, "#9a4fb0")));
        // The bands begin and end at 64, beyond the radius of 58, and are cut to the disc. The
        // ring comes after this scope, since it has to reach out over the edge.
        using (art.Inside(Oval(0, 0, 58)))
            foreach ((int bandY, int width, string? color) in new[] { (-26, 9, "#ffd0a8"), (4, 13, "#ffc0d8"), (32, 8, "#e87ab8") }) art.Line($"M-64 {bandY}Q0 {bandY + 12} 64 {bandY}", width, color, .6);
        // An open curve: it leads from the left around the front to the right and leaves out the
        // stretch that the planet would hide.
        art.Line("M-56 -14C-120 6 -110 30 0 24C110 18 128 -12 58 -20", 9, "#ffe08a", .9);
    }

    private static Drawing CloudPiece(int number)
    {
        // The three sizes share one frame and one origin, so one can take another's place without
        // a shift.
        var art = new Drawing($"jumper/cloud/cloud-{number}", 300, 150, left: -150, top: -108);
        using (art.Group("cloud", pivot: (0, 0))) art.Cloud(0, 0, number == 1 ? 1.2 : number == 2 ? .95 : .7);
        return art;
    }

    private static Drawing[] Floating =>
    [
        Float("day", "egg-balloon", art =>
        {
            // The ropes come first: the balloon covers their upper ends at 28 and the basket their
            // lower ones at 62.
            art.Line("M-24 28L-12 62M24 28L12 62", 3, "#a5735a");
            art.Form(Egg(0, -78, 92, 112), new("#ff8fb0") { Shade = "#8a2f78" }, 2.6, Dab("M-16 -78C-28 -30 -24 20 -8 40H8C24 20 28 -30 16 -78Z", "#fff3dc", .85), Shade(Oval(34, 6, 26, 54), .4, 9), Gloss(Oval(-26, -44, 9, 14)));
            art.Form(Box(-19, 60, 38, 26, 7), new("#d99a5f") { Shade = "#8a3f4a" }, 2.6, Line("M-19 70H19", 3, "#8a5a3c", .5));
        }),
        Float("day", "kite", art =>
        {
            art.Line("M4 40Q-16 60 6 74Q22 84 6 96", 3, "#a5735a");
            // The coloured fields reach 2 beyond the corners of the kite, so that no sliver of the
            // ground colour is left along its edge.
            art.Form(Polygon(5, (0, -58), (42, -10), (4, 42), (-42, -10)), Sky, 2.8, Dab("M0 -60L44 -10H0Z", "#ffd257"), Dab("M0 -10L4 44L-44 -10Z", "#ff8fb0"), Gloss(Oval(-16, -26, 6, 9), .8));
            // The remainder moves the knot: 60 gives x 0 and 82 gives x 2. The loops stay where
            // they are.
            foreach (var y in new[] { 60, 82 }) art.Form($"M{y % 4} {y}L-12 {y - 8}V{y + 8}ZM{y % 4} {y}L14 {y - 8}V{y + 8}Z", Rose, 2);
        }),
        Float("day", "butterfly", art =>
        {
            foreach (var side in Sides)
            {
                art.Form($"M0 0C{side * 14} -44 {side * 60} -48 {side * 56} -14C{side * 54} 4 {side * 24} 8 0 0Z", Lilac, 2.6, Dab(Oval(side * 36, -20, 9), "#ffe08a"), Gloss(Oval(side * 26 - 6, -28, 6, 4), .8));
                art.Form($"M0 2C{side * 20} 8 {side * 44} 16 {side * 34} 34C{side * 20} 46 {side * 6} 22 0 2Z", Rose, 2.6);
            }
            // Painted last, over the place at 0,0 where the wings meet.
            art.Cord("M0 -12V22M-2 -14Q-10 -26 -16 -28M2 -14Q10 -26 16 -28", 5, "#7a5a9c", 7, "#4b2146");
        }),
        Float("day", "owl", art => { using Drawing.Scope _ = art.Place(-10, 14, scale: .78); Residents.SnowyOwl(art); }),
        Float("day", "airship", art => { using Drawing.Scope _ = art.Place(-6, 0, scale: .66); Residents.Airship(art); }),
        Float("day", "ship", art => { using Drawing.Scope _ = art.Place(0, 4, scale: .74); Residents.Ship(art); }),
        Float("night", "moon", art =>
        {
            art.Glow(0, 0, 86, "#fff6c4", "#ffd257", .6);
            art.Form("M14 -58A60 60 0 1 0 56 26A48 48 0 0 1 14 -58Z", new("#ffe08a") { Shade = "#c4653c" }, 2.8, Gloss(Oval(-34, -18, 9, 18)));
            art.Line("M-34 6Q-28 12 -22 6", 3.4, "#8a4a3c");
            art.Line("M-16 24Q-8 30 0 24", 3.4, "#8a4a3c");
        }),
        Float("night", "rocket", art =>
        {
            art.Glow(0, 66, 40, "#fff0b0", "#ff8f6c", .8);
            art.Form("M-13 44Q-20 66 0 92Q20 66 13 44Z", new("#ffb04a") { Shade = "#d0452c" }, 2.6, Dab("M-6 46Q-9 60 0 74Q9 60 6 46Z", "#fff6c4", .95));
            foreach (var side in Sides) art.Form($"M{side * 20} 8Q{side * 46} 18 {side * 42} 54Q{side * 30} 40 {side * 18} 42Z", Rose, 2.8);
            // The hull comes after flame and fins and hides their inner edges; the golden bar at
            // its foot then covers the end of the hull at 46.
            art.Form("M0 -78C30 -52 36 0 20 46H-20C-36 0 -30 -52 0 -78Z", new("#fff0f6") { Shade = "#8a6cc0" }, 3, Dab("M-30 -34Q0 -24 30 -34Q22 -62 0 -80Q-22 -62 -30 -34Z", "#ff7aa8", .95), Shade(Oval(28, 6, 18, 56), .4, 8), Gloss(Oval(-15, -16, 5, 16)));
            art.Form(Oval(0, -6, 15), Gold, 2.6);
            art.Form(Oval(0, -6, 9.5), Sky, 2, Gloss(Oval(-3, -10, 3, 2.4)));
            art.GoldBar(-19, 38, 38, 10, 2.4);
        }),
        Float("night", "planet", art => Planet(art, 0, 0, .95)),
        Float("night", "lantern", art =>
        {
            art.Glow(0, 8, 84, "#fff0b0", "#ffb04a", .7);
            art.Cord("M0 -74V-40", 3, "#ffe08a", 7, "#8a4a3c");
            art.Form(Egg(0, -40, 62, 82), new("#ffc46a") { Shade = "#c4452c" }, 2.8, Line("M-14 -36C-26 -10 -24 24 -10 42M14 -36C26 -10 24 24 10 42", 3, "#c4652c", .5), Dab(Oval(0, 10, 16, 20), "#fffbe0", .9, 6), Gloss(Oval(-16, -14, 5, 10)));
            // The two bars close the lantern: this one covers the end of the cord and the top of
            // the body at -40, the next one its lower end at 42.
            art.GoldBar(-18, -46, 36, 11, 2.4);
            art.GoldBar(-16, 38, 32, 10, 2.4);
            art.Cord("M0 50V70", 5, "#ff8fb0", 9, "#a82a68");
        }),
    ];

    /// <summary>
    /// The origin is the middle of a square of 200, so there is room for 100 to each side. What is
    /// painted elsewhere in a larger size is scaled down by the caller to fit. The group turns
    /// about that middle.
    /// </summary>
    private static Drawing Float(string look, string name, Action<Drawing> paint)
    {
        var art = new Drawing($"jumper/float/{look}-{name}", 200, 200, left: -100, top: -100);
        using (art.Group("float", pivot: (0, 0))) paint(art);
        return art;
    }

    private static Drawing Coin()
    {
        var art = new Drawing("jumper/coin/coin", 76, 76, left: -38, top: -38);
        using Drawing.Scope _ = art.Group("coin", pivot: (0, 0));
        art.Form(Oval(0, 0, 31), Gold, 3.2, Line(Oval(0, 0, 23), 2.8, "#c4652c", .6), Shade(Oval(14, 14, 20, 18), .5, 7), Gloss(Oval(-12, -15, 8, 6)));
        art.Form(Crown(0, 11, 30, 23, 2.5), new("#ffd977") { Shade = "#c4552c" }, 2.4, Glint("M-10 7H8", 3));
        return art;
    }

    /// <summary>What is seen of a coin while it turns its side.</summary>
    private static Drawing CoinEdge()
    {
        // As high as the coin's picture and with the same top. The edge is 62 high like the disc
        // with its radius of 31, so the two can be exchanged during the turn without a jump.
        var art = new Drawing("jumper/coin/edge", 24, 76, left: -12, top: -38);
        art.Form(Box(-5, -31, 10, 62, 5), Gold, 3.2, Shade(Box(1, -31, 6, 62, 3), .5, 2), Glint("M-1.5 -22V14", 2.4));
        return art;
    }

    private static Drawing Star()
    {
        var art = new Drawing("jumper/gift/star", 170, 170, left: -85, top: -118);
        // Outside the group, so the glow stays where it is when the star is moved. The shadow in
        // Gift is kept apart in the same way.
        art.Glow(0, -40, 84, "#fffbe0", "#ffd257", .9);
        using Drawing.Scope _ = art.Group("gift", pivot: (0, 0));
        art.Form(Kit.Star(0, -42, 60, .54, 5, .36), new("#ffd257") { Shade = "#d0602c", Light = "#fffbe0" }, 3.4, Shade(Oval(26, -14, 36, 28), .42, 9), Gloss(Oval(-15, -64, 9, 12)));
        art.Form(Heart(0, -40, 17), Raspberry, 2.8, Gloss(Oval(-7, -45, 4, 3), .95, .8));
        return art;
    }

    private static Drawing Gift()
    {
        var art = new Drawing("jumper/gift/box", 170, 170, left: -85, top: -148);
        art.ContactShadow(5, 3, 60, 9);
        using (art.Group("gift", pivot: (0, 0)))
        {
            art.Form(Box(-52, -78, 104, 80, 9), Teal, 3.2, Dab("M-14 -80H14V4H-14Z", "#ffd257"), Shade(Oval(50, -24, 30, 50), .45, 9), Glint("M-42 -58V-16", 5), Crease("M-52 -72H52", 8));
            // A group within the group: the lid goes along with the box and can also be turned
            // alone about 0,-84. It reaches down to -72 and overlaps the box, which begins at -78,
            // so no gap shows while it is shut.
            using (art.Group("lid", pivot: (0, -84)))
            {
                art.Form(Box(-60, -98, 120, 26, 8), Teal, 3.2, Dab("M-14 -100H14V-70H-14Z", "#ffd257"), Glint("M-50 -91H-20", 4), Crease("M-60 -74H60", 5));
                foreach (var side in Sides) art.Form($"M0 -98C{side * 10} -134 {side * 52} -140 {side * 50} -116C{side * 48} -100 {side * 20} -96 0 -98Z", Gold, 3, Dab(Oval(side * 32, -116, 9, 6), "#c4652c", .6), Glint($"M{side * 14} -116Q{side * 26} -130 {side * 38} -130", 3.4));
                // Painted after the loops of the bow, which both begin at 0,-98, and hides that
                // point.
                art.Form(Oval(0, -102, 12, 11), Gold, 3, Gloss(Oval(-4, -106, 4, 3)));
            }
        }
        return art;
    }

    /// <summary>
    /// Joins four ovals and takes them out of the outline at once. Their places are fixed, x -47 to
    /// 50 and y -10 to 14, so they suit only a leaf of about the size of the withered one, which
    /// runs from -78 to 78.
    /// </summary>
    private static Shape Holes(this string leaf) => ((Shape)leaf).Without(Oval(-40, 3, 7, 4.5) + Oval(8, -5, 8, 5) + Oval(44, 6, 6, 4) + Oval(-12, 11, 5, 3));
}
