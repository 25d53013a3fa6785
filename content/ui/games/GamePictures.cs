/*
 * Paints a small scene for each game in the list, a shade and the stage for choosing princesses.
 * Wide, Small and Tall fix the size and hand a painter to Picture, which clips it to a rounded
 * window and then draws the frame. The painters therefore may run over the edges, and many do.
 * Air, Beams and Hang are pieces they share, while Dark and Stage make their own drawings without
 * a frame. Scenes are built from back to front, so moving a line changes what covers what.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Where each game of the list is played, without those who play it. Few games have wide pictures or tall ones, many have small ones.</summary>
static class GamePictures
{
    /// <summary>
    /// Used for the windows and for the shade, whose corners have to match.
    /// </summary>
    private const double ROUND = 20;

    /// <summary>
    /// Painters are passed by name and run inside Picture. Indoors is called at once, but merely
    /// returns a painter, which makes its room when Picture runs it.
    /// </summary>
    public static Drawing[] All =>
    [
        Wide("jumper", Jumper), Wide("portal", Portal), Wide("drawing", Colouring), Wide("runner", Runner),
        Small("dress-up", DressUp), Small("make-up", MakeUp), Small("nails", Nails), Wide("y2k", Y2k), Wide("eating", Eating),
        Tall("ranch", Ranch), Tall("avatar", Avatar), Wide("ranch-dress-up", RanchNearby),
        Small("horse-wash", Indoors(HorseRooms.Wash)), Small("horse-salon", Indoors(HorseRooms.Salon)), Small("horse-dress-up", Indoors(HorseRooms.DressUp)),
        Dark(), Stage(),
    ];

    private static Drawing Wide(string name, Action<Drawing> draw) => Picture(name, 315, 185, draw);
    private static Drawing Small(string name, Action<Drawing> draw) => Picture(name, 196, 185, draw);
    private static Drawing Tall(string name, Action<Drawing> draw) => Picture(name, 315, 423, draw);

    /// <summary>
    /// Runs the painter inside the window and returns the framed picture. The name becomes the last
    /// part of the path, so it must differ from game to game.
    /// </summary>
    private static Drawing Picture(string name, double width, double height, Action<Drawing> draw)
    {
        var art = new Drawing($"ui/games/{name}", width, height);
        // Two units are left free around the window, so that the frame line, which is 3 wide and
        // runs along its edge, is not cut by the border of the picture.
        Shape window = Box(2, 2, width - 4, height - 4, ROUND);
        using (art.Inside(window)) draw(art);
        // Outside the clipping and after the painter, so that it lies whole upon the edge where
        // the scene is cut.
        art.Line(window, 3, "#b98a76");
        return art;
    }

    /// <summary>A room where horses are cared for, as far as a small picture can show it.</summary>
    private static Action<Drawing> Indoors(Func<Drawing> room) => art =>
    {
        // The room is painted whole and shown at a third. Of its own measure, the small window
        // lets us see about x 321 to 915, since 106 / .33 = 321 and (106 + 196) / .33 = 915, and y
        // 85 to 645.
        using (art.Place(-106, -28, scale: .33)) art.Put(room());
    };

    /// <summary>
    /// The box is larger than the tallest window, 315 by 423, so it fills each size. The colours,
    /// however, run from y 0 to 185, the height of the low pictures; Ranch and Avatar paint their
    /// own sky for that reason.
    /// </summary>
    private static void Air(Drawing art, params ReadOnlySpan<(double, Color)> stops) => art.Dab(Box(0, 0, 320, 430, 0), Blend.Between(0, 0, 0, 185, stops));

    /// <summary>Beams from a point, as behind everything that is great.</summary>
    private static void Beams(Drawing art, double x, double y, Color color, double strength, int count = 9)
    {
        // Each beam takes the first half of its step and leaves the other half free: nine beams
        // are 40 degrees apart and 20 wide. The 360.0 keeps fractions, which a count like 14
        // needs.
        for (var i = 0; i < count; i++)
        {
            (double ax, double ay) = Around(x, y, 460, i * 360.0 / count);
            (double bx, double by) = Around(x, y, 460, (i + .5) * 360.0 / count);
            // The colour thins out to three tenths of its strength at the outer end, .34 to about
            // .1 for example, so the beams stay faintly visible up to the edge.
            art.Dab($"M{x} {y}L{ax} {ay}L{bx} {by}Z", Blend.Round((0, color.Veil(strength)), (1, color.Veil(strength * .3))));
        }
    }

    /// <summary>Lies over the picture of a locked game.</summary>
    private static Drawing Dark()
    {
        // The border of 24 takes in the whole corner, which needs 2 + 20 = 22. What is left in the
        // middle, 32 by 32, is plain, so it can be stretched over windows of different sizes
        // without bending the corners.
        var art = new Drawing("ui/games/shade", 80, 80) { Border = (ROUND + 4, ROUND + 4, ROUND + 4, ROUND + 4) };
        art.Dab(Box(2, 2, 76, 76, ROUND), Ink, .42);
        return art;
    }

    /// <summary>Where the princesses stand who may come along. It lies far behind them: few edges, no outlines, but for the curtains.</summary>
    private static Drawing Stage()
    {
        // FLOOR is the y where wall and boards meet, and MIDDLE, 422, is the axis of the step, the
        // light and the curtains. The clipping scope opened below lasts to the end of the method,
        // so the whole stage is cut to the rounded box.
        const double WIDE = 844, HIGH = 464, FLOOR = 306, MIDDLE = WIDE / 2;
        var art = new Drawing("ui/games/stage", WIDE, HIGH);
        using Drawing.Scope window = art.Inside(Box(0, 0, WIDE, HIGH, 26));
        art.Dab(Box(0, 0, WIDE, HIGH, 0), Blend.Between(0, 0, 0, FLOOR, (0, "#a884ec"), (.6, "#e6b4f0"), (1, "#ffd4e4")));
        // Light and dark folds of the backdrop alternate: 12 to 32 is light, 40 to 60 dark, and at
        // 64 the next light one begins. The gradient is given in coordinates of the picture, so
        // each fold needs its own, running from clear to clear.
        for (var x = 12; x < WIDE; x += 52)
        {
            art.Dab($"M{x} 0h20v{FLOOR}h-20Z", Blend.Between(x, 0, x + 20, 0, (0, "#ffffff".Veil(0)), (.5, "#ffffff".Veil(.22)), (1, "#ffffff".Veil(0))));
            art.Dab($"M{x + 28} 0h20v{FLOOR}h-20Z", Blend.Between(x + 28, 0, x + 48, 0, (0, "#7a3fb0".Veil(0)), (.5, "#7a3fb0".Veil(.13)), (1, "#7a3fb0".Veil(0))));
        }
        art.Soft(MIDDLE, 170, 250, 210, "#fff4cc", .95);
        var dice = new Dice(3);
        // One dice serves all 26 stars. C# works out arguments from left to right, so x, y, size
        // and strength are taken in this order.
        for (var i = 0; i < 26; i++) art.Twinkle(dice.Between(130, 714), dice.Between(56, 250), dice.Between(3, 9), "#fffbe8", dice.Between(.5, .95));

        art.Dab(Box(0, FLOOR, WIDE, HIGH - FLOOR, 0), Blend.Between(0, FLOOR, 0, HIGH, (0, "#d98a5c"), (.3, "#f0ac72"), (1, "#ffd09a")));
        // The boards are 58 apart at the wall and 92 at the front, so they fan out towards the
        // viewer. Board 3 runs from x 596 to 698. The outermost ones lie beyond the edges and are
        // clipped.
        for (var i = -9; i <= 9; i++) art.Line($"M{MIDDLE + i * 58} {FLOOR}L{MIDDLE + i * 92} {HIGH}", 2.4, "#b8643c", .3);
        art.Dab(Box(0, FLOOR - 9, WIDE, 12, 0), Blend.Between(0, FLOOR - 9, 0, FLOOR + 3, (0, "#fff4dc"), (1, "#e8b890")));
        // a round step for whoever is in the middle
        art.Soft(MIDDLE + 8, 424, 236, 34, "#8a3f5c", .5);
        // The golden oval is the side of the step. The pink top painted next is of the same size
        // but 10 higher, which leaves a golden rim in front.
        art.Dab(Oval(MIDDLE, 414, 206, 34), Blend.Between(MIDDLE - 206, 0, MIDDLE + 206, 0, (0, "#ffcf5c"), (.3, "#fff0b0"), (.6, "#f7b63a"), (1, "#c9782c")));
        art.Dab(Oval(MIDDLE, 404, 206, 34), "#ff8fb8");
        art.Line(Oval(MIDDLE, 404, 188, 29.5), 4, "#fff0c8", .95);
        art.Dab(Oval(MIDDLE, 404, 172, 26), Blend.Round((0, "#fff0f4"), (.7, "#ffc8da"), (1, "#ffb0cc")));
        // A cone of light, 140 wide above and 380 on the step. It is half clear and comes after
        // the step, so that it brightens it.
        art.Dab($"M{MIDDLE - 70} -10H{MIDDLE + 70}L{MIDDLE + 190} 404Q{MIDDLE} 444 {MIDDLE - 190} 404Z", Blend.Between(0, 0, 0, 430, (0, "#fffbe0".Veil(.5)), (1, "#fffbe0".Veil(.12))));

        // Hung 22 outside the picture, at x 866 and -22. The scale across has the opposite sign of
        // side, so one and the same curtain is mirrored and both open towards the middle.
        foreach (var side in Sides)
            using (art.Place(MIDDLE + side * (MIDDLE + 22), -8, 0, -side * 1.08, 1.02)) Dressing.DrawCurtain(art);
        // Scallops 76 wide, begun at -30 and going on until the right edge is passed: the last
        // runs from 806 to 882. They follow the curtains, to hide their upper ends.
        for (var x = -30; x < WIDE; x += 76)
            art.Form($"M{x} -10H{x + 76}V26C{x + 70} 58 {x + 6} 58 {x} 26Z", Raspberry, 2.4, Line($"M{x} 26C{x + 6} 58 {x + 70} 58 {x + 76} 26", 9, Gold), Shade(Oval(x + 66, 20, 18, 40), .4, 6), Glint($"M{x + 14} 0Q{x + 14} 24 {x + 24} 36", 5, .5, 2));
        return art;
    }

    /// <summary>From cloud to cloud, ever higher.</summary>
    private static void Jumper(Drawing art)
    {
        Air(art, (0, "#3f9df0"), (.6, "#a8e2ff"), (1, "#ffe8f2"));
        art.Soft(60, 20, 150, 110, "#fff6c8", .9);
        Beams(art, 30, -10, "#fffbe0", .28, 14);
        foreach ((int x, int y, double size) in new[] { (286, 40, .3), (226, 96, .26), (28, 74, .22) }) art.Cloud(x, y, size);
        foreach ((int x, int y, int size) in new[] { (226, 66, 13), (286, 14, 12), (262, 128, 10), (28, 48, 9) }) art.GoldStar(x, y, size);
        // These larger clouds lie at the lower edge, near y 185, where the window cuts them, so
        // they seem closer than the small ones above.
        art.Cloud(104, 178, .62);
        art.Cloud(272, 184, .5);
        art.Cloud(8, 190, .5);
    }

    /// <summary>A glittering gate to the stars.</summary>
    private static void Portal(Drawing art)
    {
        Air(art, (0, "#2f1f86"), (.55, "#8a45c8"), (1, "#ff9ad0"));
        var dice = new Dice(5);
        for (var i = 0; i < 26; i++) art.Twinkle(dice.Between(8, 308), dice.Between(6, 130), dice.Between(2.5, 8), "#fffbe0", dice.Between(.5, .95));
        art.Moon(284, 36, 20);
        art.Soft(112, 92, 130, 110, "#ff9af0", .7);
        art.Form(Oval(112, 94, 78, 84), Gold, 3.2, Shade(Oval(150, 130, 60, 60), .5, 12), Glint("M44 66C52 34 78 18 108 16", 6, .9, 1.4));
        // The opening is 16 smaller than the golden oval in both radii. That leaves the ring on
        // which the pearls sit.
        art.Form(Oval(112, 94, 62, 68), new("#7fe6f2") { Shade = "#5a3ad0", Outline = "#8a4a2c", Sun = .4 }, 2.8);
        // One unit smaller than the opening, so that the shimmer and the long arms of the swirl
        // stay off its inner outline.
        using (art.Inside(Oval(112, 94, 61, 67)))
        {
            art.Dab(Oval(112, 94, 62, 68), Blend.Round((0, "#ffffff"), (.35, "#a4f2ff"), (.7, "#5aa0f0"), (1, "#6a3ad0")));
            for (var arm = 0; arm < 5; arm++)
                using (art.Place(112, 94, arm * 72)) art.Line("M8 0C22 -10 44 -6 52 18C56 32 52 50 40 62", 8, White, .4, 2);
        }
        for (var i = 0; i < 10; i++)
        {
            (double x, double y) = Around(112, 94, 71, i * 36 + 18);
            // Around gives a circle, but the ring is taller than wide. Times 1.08 the radius 71
            // becomes 76.7 in height, close to the ring's middle at 76, and taking off 7.5 brings
            // the centre back to 94 * 1.08 - 7.5 = 94.
            art.Pearl(x, y * 1.08 - 7.5, 4.6, i % 2 == 0 ? "#ff7ab0" : "#7fe0d8");
        }
        art.Cloud(40, 186, .5, "#fff0ff", "#c88af0");
        art.Cloud(176, 192, .56, "#fff0ff", "#c88af0");
        art.Cloud(300, 190, .42, "#fff0ff", "#c88af0");
    }

    /// <summary>Along the castle's path, after the coins.</summary>
    private static void Runner(Drawing art)
    {
        Air(art, (0, "#5fb8f6"), (.6, "#d8f4ff"));
        art.Cloud(50, 42, .3);
        art.Cloud(190, 26, .2);
        // Comes before the meadow, whose edge is near y 110 at this place and hides what reaches
        // below it.
        new Castle(art, .8, .15).Draw(246, 112, .25);
        art.Dab("M0 108Q80 88 170 104T320 98V190H0Z", Blend.Between(0, 92, 0, 185, (0, "#a8e87e"), (1, "#3fa884")));
        foreach ((int x, int y, double size) in new[] { (16, 112, .42), (166, 110, .34), (306, 112, .44) }) art.Bush(x, y, size, "#5fc06a", "#ff9ac0");
        art.Dab("M0 136Q90 124 170 132T320 128V176Q220 168 150 174T0 172Z", Blend.Between(0, 124, 0, 178, (0, "#fff0c8"), (1, "#f0bd8c")));
        // Repeats the upper edge of the path painted above. If one curve is changed, the other has
        // to follow, or the line leaves the path.
        art.Line("M0 136Q90 124 170 132T320 128", 2.6, "#d99a68", .7);
        // The heights 122, 104, 98, 104, 122 form an arch, as a jump would follow it.
        foreach ((int x, int y) in new[] { (166, 122), (196, 104), (230, 98), (264, 104), (294, 122) }) Rewards.DrawCoin(art, x, y, 13);
        art.Line("M4 96H34M0 114H22M6 132H40", 4.5, White, .85);
        foreach ((int x, double size) in new[] { (20, .5), (186, .46), (212, .58), (300, .5) }) art.Flower(x, 186, size, "#ffb0cc");
    }

    /// <summary>A castle, half of it coloured in already.</summary>
    private static void Colouring(Drawing art)
    {
        Air(art, (0, "#ffcf8a"), (1, "#ffedc4"));
        foreach (var y in new[] { 38, 84, 130, 176 }) art.Line($"M0 {y}H320", 2.4, "#e0995c", .45);
        // The origin moves to the corner of the sheet and is turned by -3 degrees, so paper and
        // drawing tilt together. The pencils are placed after this scope, in the measure of the
        // whole picture.
        using (art.Place(20, 16, -3))
        {
            art.Soft(84, 84, 110, 92, "#a8502c", .3);
            art.Form(Box(0, 0, 158, 146, 7), "#fffdf8", 2.4);
            // Three units inside the paper's edge, so that the colours leave a white margin and do
            // not cover the outline.
            using (art.Inside(Box(3, 3, 152, 140, 5)))
            {
                art.Dab("M0 116Q70 100 160 112V150H0Z", "#b4ec98");
                // The arcs have the radii 70, 63 and 56 and are 7 wide, so the three bands touch
                // without a gap.
                art.Line("M8 40A70 70 0 0 1 148 40", 7, "#ff8fae");
                art.Line("M15 44A63 63 0 0 1 141 44", 7, "#ffd25a");
                art.Line("M22 48A56 56 0 0 1 134 48", 7, "#7fd0f6");
                new Castle(art, 1.3).Draw(80, 126, .27);
            }
        }
        foreach ((int x, int y, int turn, string color) in new[] { (190, 160, 66, "#ff5d92"), (128, 178, 82, "#27a0a6"), (56, 182, 96, "#b06af0") })
            using (art.Place(x, y, turn))
            {
                art.Soft(4, 4, 14, 44, "#a8502c", .35);
                art.Form("M-8 40V-26L0 -46L8 -26V40Z", color, 2.4, Dab("M-10 -24H10V-50H-10Z", "#ffe8c8"), Shade(Box(2, -24, 8, 66, 0), .4, 2), Glint("M-4 34V-22", 2.6, .7, .8));
                // The lead shares the pencil's tip at (0, -46). At y -38 the point is 3.2 wide to
                // each side, so the 3 used here nearly fills it.
                art.Dab("M-3 -38L0 -46L3 -38Z", color);
            }
    }

    private static void DressUp(Drawing art)
    {
        Air(art, (0, "#c8a8f8"), (1, "#ffe4f4"));
        art.Soft(98, 96, 110, 100, "#fff8e0", .8);
        // At y 26, the height Hang counts on; rail and dresses have to be moved together. The rail
        // comes first, so the hooks lie over it.
        art.Cord("M-4 26H200", 5, Gold, 8.6, "#8a4a2c");
        Hang(art, 24, "#6fb7f2", "#fff0c0");
        Hang(art, 58, "#ffc84a", "#ff8fae");
        Hang(art, 142, "#5fcfc0", "#fff0f6");
        Hang(art, 174, "#b394f2", "#ffe08a");
        art.Dab(Oval(98, 176, 84, 16), "#ff9ac0", .75);
        art.Dab(Oval(98, 175, 68, 11), "#ffc8dc", .9);
    }

    /// <summary>A dress on a rail that is 26 from the top.</summary>
    private static void Hang(Drawing art, double x, Color cloth, Color trim)
    {
        using Drawing.Scope _ = art.Place(x, 26);
        art.Line("M0 10C0 4 6 5 5 0M0 10L-15 19M0 10L15 19", 3, "#8a4a2c");
        // The hem reaches 27 to each side. Dresses 34 apart, as the first two in DressUp, thus
        // overlap by 20, and the one hung later lies in front.
        art.Form("M-15 18Q0 27 15 18L18 30L11 44L27 98Q0 110 -27 98L-11 44L-18 30Z", new(cloth), 2.4, Line("M-25 92Q0 103 25 92", 5, trim), Shade(Oval(16, 80, 16, 40), .4, 5), Glint("M-7 50L-17 90", 4, .6, 1.4));
        art.Jewel(0, 44, 6, trim);
    }

    /// <summary>Colours and lights of the years when grandmother's telephone had a cord.</summary>
    private static void Y2k(Drawing art)
    {
        Air(art, (0, "#ff6fc0"), (.55, "#b58cff"), (1, "#6fd8ff"));
        Beams(art, 128, 96, White, .34, 14);
        art.Line("M252 -4V18", 2.4, "#8a3fb0");
        art.Form(Oval(252, 44, 27), new("#d8e4ff") { Shade = "#7a5ad0" }, 2.6,
            Line("M226 36H278M224 47H280M230 58H274M243 18Q233 44 243 70M252 17V71M261 18Q271 44 261 70", 1.6, "#8a8ae0", .8), Gloss(Oval(242, 31, 8, 5), .95, 1));
        foreach ((int x, int y, int size, string color) in new[] { (30, 34, 14, "#ffe36a"), (206, 96, 13, "#7ff0e0"), (34, 112, 12, "#ff8fd0"), (214, 28, 8, "#ffffff"), (292, 98, 10, "#ffe36a"), (62, 66, 7, "#ffffff") })
            art.Form(Star(x, y, size, .55, softness: .35), new(color), 2);
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 13; i++)
            {
                // Rows nearer to the viewer are larger, by 1, 1.34 and 1.68. Column 6 starts at x
                // 157 in each row and the others move away from it: column 0 starts at 1 in the
                // first row and at about -52 in the second.
                double near = 1 + row * .34, x = 157 + (i - 6) * 26 * near;
                // A tile is 24 wide in steps of 26, which leaves a thin gap. Adding the row to the
                // column shifts the three colours by one from row to row, so that no two tiles
                // above each other match.
                art.Dab($"M{x} {146 + row * 13}h{24 * near}l{(i - 5.5) * 5} 12h{-25 * near}Z", ((i + row) % 3) switch { 0 => "#ffe36a", 1 => "#ff7fd0", _ => "#7fe8ff" }, .85);
            }
    }

    private static void MakeUp(Drawing art)
    {
        Air(art, (0, "#ff9ec4"), (1, "#ffe0e6"));
        art.Form(Oval(98, 96, 92, 94), Gold, 3, Glint("M16 66C30 30 58 12 92 8", 6, .9, 1.4));
        art.Form(Oval(98, 96, 76, 80), new("#e4f6ff") { Shade = "#a0b4f0" }, 2.2, Gloss("M40 60L84 20H104L34 96Z", .8, 3));
        // Twelve lamps, 30 degrees apart. The radius 84 is halfway between the glass, 76, and the
        // outer edge of the frame, 92. The glow is painted before its bulb, so the bulb stays
        // bright.
        for (var i = 0; i < 12; i++)
        {
            (double x, double y) = Around(98, 96, 84, i * 30 + 15);
            art.Soft(x, y, 13, 13, "#fff6b0", .9);
            art.Dab(Oval(x, y, 5), "#fffbe0");
        }
    }

    private static void Nails(Drawing art)
    {
        Air(art, (0, "#5fcfc8"), (1, "#dcfff4"));
        art.Soft(98, 90, 110, 90, "#ffffff", .7);
        foreach ((int x, int y, double size) in new[] { (40, 36, 6), (158, 30, 7), (180, 78, 5), (16, 88, 5.0) }) art.Dab(Heart(x, y, size), "#ff8fb8", .8);
        art.Form(Box(-6, 154, 210, 40, 4), "#fff0dc", 2.2);
        using (art.Place(38, 80, 6, .5)) art.Put(NailThings.Polish("mint", "#7fe0c4"));
        // The larger bottle is put down last and stands in front where the two meet.
        using (art.Place(4, 72, -4, .66)) art.Put(NailThings.Polish("raspberry", "#ff3f7a"));
    }

    private static void Eating(Drawing art)
    {
        Air(art, (0, "#ffb07a"), (1, "#fff0cc"));
        art.Soft(120, 80, 150, 90, "#fffbe0", .8);
        // Ten strips of 32 reach from -2 to 318 and so span the window of 315. Their colours
        // alternate with the index.
        for (var i = 0; i < 10; i++) art.Form($"M{i * 32 - 2} -4h32V20q-16 20 -32 0Z", i % 2 == 0 ? "#ff6f9c" : "#fffaf0", 1.6);
        art.Cherries(40, 82, 15);
        // The cake is built around its own origin, from the plate up: the icing hides the upper
        // rim of the cup, and the cherry sits on the icing.
        using (art.Place(236, 120))
        {
            art.Form(Oval(0, 34, 66, 12), "#fff8f0", 2.6);
            art.Form("M-48 32V2H48V32Q0 46 -48 32Z", "#ffd48a", 2.6, Line("M-48 16Q0 30 48 16", 6, "#fff4e0"), Shade(Oval(40, 20, 24, 34), .4, 6));
            art.Form("M-52 4C-52 -18 -30 -24 0 -24C30 -24 52 -18 52 4C46 18 40 6 32 12C24 20 16 6 8 14C0 22 -8 6 -16 12C-24 18 -32 10 -38 14C-44 18 -50 14 -52 4Z", Raspberry, 2.6, Gloss(Oval(-20, -12, 16, 5), .9, 2));
            art.Form(Oval(0, -33, 12), "#e8203c", 2.4, Gloss(Oval(-4, -38, 4, 3), 1, .6));
            art.Line("M2 -44Q6 -56 16 -58", 3.4, "#4f9a3c");
        }
        // The plate ends at 120 + 34 + 12 = 166 and the table starts at 164. Painted last, the
        // table covers that little rest.
        art.Form(Box(-6, 164, 330, 40, 4), "#fff0dc", 2.2, Line("M0 170H320", 4, "#ff9ab8"));
    }

    /// <summary>
    /// RanchNearby paints this scene too, moved up by 136, and shows just y 136 to 321 of it.
    /// Whatever is changed in that strip, such as the stable and the trees, is seen in both
    /// pictures.
    /// </summary>
    private static void Ranch(Drawing art)
    {
        art.Dab(Box(0, 0, 320, 430, 0), Blend.Between(0, 0, 0, 240, (0, "#4fa8f0"), (.7, "#c8f0ff"), (1, "#fff4d8")));
        art.Soft(60, 50, 130, 110, "#fff6c8", .9);
        Beams(art, 30, 10, "#fffbe0", .25, 14);
        art.Cloud(236, 70, .42);
        art.Cloud(70, 128, .3);
        art.Dab("M0 214Q80 172 170 206T320 190V430H0Z", Blend.Between(0, 180, 0, 280, (0, "#b8a0f0"), (1, "#8ad0c0")));
        art.Dab("M0 244Q100 212 200 236T320 226V430H0Z", Blend.Between(0, 220, 0, 430, (0, "#b4ee84"), (1, "#2f9f80")));
        // the stable
        using (art.Place(246, 250))
        {
            art.Form("M-44 0V-52L0 -88L44 -52V0Z", new("#f0607c"), 2.6, Shade(Box(14, -90, 40, 92, 0), .4, 8));
            art.Line("M-52 -48L0 -91L52 -48", 8, "#a8305c");
            // The same roof line once more, narrower and lighter, so that the dark one below
            // remains as an edge on both sides.
            art.Line("M-52 -48L0 -91L52 -48", 4.6, "#fff4e4");
            art.Form(Box(-18, -40, 36, 42, 4), "#8a4a5c", 2.2, Line("M-18 0L18 -38M-18 -38L18 0", 4, "#fff4e4"));
            art.Form(Heart(0, -60, 8), "#fff4e4", 1.8);
        }
        foreach ((int x, int y, double size, string color) in new[] { (30, 246, .9, "#5fc06a"), (66, 242, .7, "#ff9f7a"), (184, 240, .6, "#5fc06a") }) art.Tree(x, y, size, color);
        art.Bush(300, 262, .6, "#5fc06a", "#ff9ac0");
        art.Bush(8, 268, .6, "#5fc06a", "#fff0a8");
        var dice = new Dice(9);
        // Grass is strewn from y 290 down and flowers from 380, so the flowers gather in front.
        // Both loops draw from the same dice, the grass first.
        for (var i = 0; i < 26; i++) art.Tuft(dice.Between(8, 310), dice.Between(290, 416), dice.Between(.6, 1.1), dice.Pick<Color>("#c9ee7a", "#57b87e", "#a4e078"));
        for (var i = 0; i < 12; i++) art.Flower(dice.Between(10, 305), dice.Between(380, 418), dice.Between(.6, .95), dice.Pick<Color>("#ff8fb0", "#ffb37e", "#b79cf2", "#fff0c0"));
    }

    /// <summary>Dresses hang in the fresh air.</summary>
    private static void RanchNearby(Drawing art)
    {
        // The shift holds for the ranch alone. The rail and the dresses that follow are painted
        // unshifted, at the height Hang expects.
        using (art.Place(0, -136)) Ranch(art);
        art.Cord("M-4 26H320", 5, Gold, 8.6, "#8a4a2c");
        Hang(art, 32, "#ff8fae", "#fff0c0");
        Hang(art, 78, "#6fb7f2", "#fff0f6");
        Hang(art, 236, "#ffc84a", "#ff6f9c");
        Hang(art, 282, "#b394f2", "#ffe08a");
    }

    /// <summary>Where a child makes a princess of her own: hair, skin and dress can have any colour.</summary>
    private static void Avatar(Drawing art)
    {
        art.Dab(Box(0, 0, 320, 430, 0), Blend.Between(0, 0, 0, 423, (0, "#7a5ae0"), (.5, "#e0a0f4"), (1, "#ffe0ec")));
        Beams(art, 158, 210, "#fffbe0", .3, 16);
        // The bands go inward from radius 142 in steps of 13 to 77. They are 13.6 wide, so
        // neighbours overlap a little and no sky shows between them.
        foreach ((int i, string color) in new[] { "#ff6f8f", "#ffb44a", "#ffe36a", "#7fd88a", "#6fb8f6", "#a88af4" }.Index()) art.Line(Arch(142 - i * 13), 13.6, color);
        art.Line(Arch(149), 2, "#fffbe0", .7);
        foreach ((int x, int y, int size) in new[] { (36, 60, 12), (284, 52, 13), (90, 30, 7), (226, 26, 8), (30, 190, 7), (290, 186, 8) }) art.Twinkle(x, y, size, "#fffbe0", .95);
        // The clouds come after the rainbow and lie over its feet, which end at y 350.
        art.Cloud(40, 352, .62);
        art.Cloud(280, 356, .62);
        art.Dab(Oval(158, 396, 124, 22), "#b06ad0", .45);
        art.Form(Oval(158, 388, 116, 22), new("#ffc0dc") { Shade = "#d070c0" }, 2.6, Line(Oval(158, 386, 98, 16), 3.4, "#fff4e0"));

        // A half circle around (158, 200) on two straight legs. Radius 142 gives a band from x 16
        // to x 300.
        static Shape Arch(int radius) => $"M{158 - radius} 350V200A{radius} {radius} 0 0 1 {158 + radius} 200V350";
    }
}
