/*
 * Paints the scenery behind the main room's windows, a sky layer and a land layer one tile wide,
 * and a wider meadow with a castle for the title menu. Reading All builds the three drawings
 * afresh through Sky, Land and Title, which put shapes on a Drawing from back to front, so the
 * order of statements decides what covers what. The two window layers must join at the tile's
 * ends, which OnTile and whole-numbered hill waves bring about; the title picture has fixed ends.
 * Balloon and Cloud draw onto whatever Drawing they are handed.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What one sees through the windows, and the title menu's meadow.</summary>
static class Outdoors
{
    public static Drawing[] All => [Sky(), Land(), Title()];

    private const int TILE = Walls.TILE;

    /// <summary>
    /// Offsets from the cloud's middle, then the radius, before scaling. The order carries meaning:
    /// later balls cover earlier ones, Cloud lights up the first six and shades just the third and
    /// fourth, so a ball inserted in front shifts both choices.
    /// </summary>
    private static readonly (double X, double Y, double Size)[] cloudBalls =
    [
        (-92, 10, 22), (-64, -8, 34), (-22, -36, 46), (30, -26, 44), (74, -4, 32), (104, 12, 20), (10, 4, 48), (-40, 10, 36), (56, 10, 34),
    ];

    private static Drawing Sky()
    {
        var art = new Drawing("rooms/main/sky", TILE, 720, "Sky, far layer");
        art.Dab($"M0 0H{TILE}V720H0Z", Blend.Down((0, "#3fa9e4"), (.2, "#7fd0ee"), (.36, "#c3ecec"), (.48, "#ffeccb"), (.62, "#ffc9b4")));
        art.Dab(Oval(300, 330, 380, 250), "#fff0b4", .85, 70);
        // No scale exceeds 1.25, so the widest cloud reaches 150 * 1.25 = 187.5 from its middle,
        // within the 200 given to OnTile. The cloud at 1225 is drawn a second time at -55, the one
        // at 130 again at 1410.
        foreach ((int x, int y, double size, double opacity) in new[]
        {
            (130, 112, .7, .9), (440, 176, 1.1, 1), (770, 96, .8, .95), (1030, 196, 1.25, 1), (1225, 96, .55, .85), (640, 262, .7, .85),
            (215, 262, .62, .8), (1180, 286, .7, .8), (850, 290, .5, .75),
        })
            foreach (var at in OnTile(x, 200)) Cloud(art, at, y, size, opacity, "#fffaf0", "#eeb0cf");
        foreach ((int x, int y) in new[] { (560, 90), (596, 76), (905, 60) })
            art.Line($"M{x - 11} {y - 3}Q{x - 5} {y - 10} {x} {y}Q{x + 6} {y - 10} {x + 12} {y - 4}", 2.6, "#7a62a8");
        return art;
    }

    /// <summary>Hills that close over the tile's ends, villages, and the castle beyond its lake.</summary>
    private static Drawing Land()
    {
        var art = new Drawing(Walls.FOLDER + "mainMapSeaPart6", TILE, 720, "Hills, lake and the egg-cup castle, middle layer");
        // Far hills come first, and nearer ones cover their feet. For each wave the numbers are
        // rise, count over the tile and shift.
        Hill(248, [(26, 2, 0), (16, 3, 1.3), (8, 7, 2)], "#a99be6", "#f9d2e2", 205, 330);
        Hill(292, [(15, 1, 2), (9, 4, 0)], "#86c3dc", "#c9ecd6", 270, 370);

        var village = new Castle(art, haze: .25);
        foreach ((int x, int foot, int width, int height, string? roof) in new[]
        {
            (186, 318, 17, 38, "#ff86ab"), (210, 322, 22, 58, "#9a7cf0"), (238, 322, 18, 44, "#6fa8f5"), (262, 326, 15, 30, "#ff86ab"),
            (1126, 322, 16, 34, "#ff86ab"), (1148, 324, 20, 52, "#6fa8f5"),
        })
            village.RoundTower(x, foot, width, height, roof);
        village.EggTower(1062, 326, 30, 70, "#ffb596", Castle.Eggshell.Zigzag, windows: 1);
        village.EggTower(300, 328, 22, 44, "#8fdcd0", Castle.Eggshell.Hearts, windows: 1);
        art.Dab(Curve((490, 372), (530, 344), (580, 334), (640, 332), (710, 334), (756, 346), (800, 372)) + "Z",
            Blend.Down((0, "#b9d98a"), (.5, "#7fbf9a"), (1, "#6aae9c")));
        new Castle(art, haze: .12).Draw(640, 346, .4);

        // This ridge passes in front of the castle. At x = 640 its height is 348 + 9 * sin(2 * PI
        // + .4) + 6 * sin(5 * PI + 2), about 346, the very y given to Draw, so other waves or
        // shifts can bury the castle's foot or lay it bare.
        Hill(348, [(9, 2, .4), (6, 5, 2)], "#7fd29a", "#c4e883", 330, 420, "#fff6b0");
        art.Dab("M436 384Q640 350 860 384Q740 420 640 420Q520 416 436 384Z", Blend.Down((0, "#e4fbf6"), (1, "#55c4dc")));
        art.Line("M540 386H620M655 396H746M580 404H640", 2.2, White, .9);
        foreach ((int x, int y, double size, string? color) in new[]
        {
            (60, 352, .5, "#ff8fb0"), (96, 356, .62, "#5fbf95"), (140, 354, .5, "#ffb07a"), (352, 360, .7, "#5fbf95"), (392, 364, .6, "#ff8fb0"),
            (438, 372, .55, "#7fcf8c"), (850, 372, .6, "#ffb07a"), (892, 366, .75, "#5fbf95"), (936, 362, .6, "#ff8fb0"), (984, 358, .55, "#7fcf8c"),
            (1188, 354, .6, "#5fbf95"), (1226, 352, .7, "#ff8fb0"),
        })
            Tree(x, y, size, color);

        Hill(408, [(9, 1, 1), (6, 3, 2.5)], "#55bd8a", "#a2da70", 385, 480, "#eaff9c");
        var dice = new Dice(9);
        (int X, int Y)[] wood = Enumerable.Range(0, 34).Select(_ => (X: dice.Between(0, TILE), Y: 416 + dice.Between(0, 44))).ToArray();
        // Lower on the picture means nearer: sorting by Y lets near trees cover far ones, and the
        // size grows with it, from .6 at y 416 to 1.0 at y 446.
        foreach ((int x, int y) in wood.OrderBy(tree => tree.Y))
            Tree(x, y, .6 + (y - 416) / 75.0, dice.Pick("#4fb58c", "#74cb80", "#ff86ab", "#ffa676", "#3fa79a"));
        Balloon(art, 410, 196, .9, "#ff6f96");
        Balloon(art, 905, 176, .74, "#5f9bf0");
        return art;

        // waves of a whole number over the tile, so that its ends meet
        void Hill(double height, (double Rise, int Waves, double Shift)[] waves, Color top, Color low, double from, double to, Color? rim = null)
        {
            // Samples the ridge at every 40 from -80 to 1360, 37 points in all. Two steps past
            // either end let the curve run on smoothly where the tile is cut.
            Shape ridge = Curve([.. Enumerable.Range(-2, TILE / 40 + 5).Select(i => (i * 40.0, Height(i * 40.0)))]);
            art.Dab(ridge + "V720H-80Z", Blend.Between(0, from, 0, to, (0, top), (1, low)));
            if (rim is { } light) art.Line(ridge, 5, light, .45);

            // With whole counts of waves the sine has the same value at x 0 and x 1280, as 2 * PI
            // * Waves makes full turns. That is why Waves is an int; a fraction would leave a step
            // at the joint.
            double Height(double x) => height + waves.Sum(wave => wave.Rise * Sin(2 * PI * wave.Waves * x / TILE + wave.Shift));
        }

        void Tree(double x, double y, double size, Color color)
        {
            foreach (var at in OnTile(x, 60))
                using (art.Place(at, y, scale: size))
                {
                    art.Line("M0 0V-16", 4, "#a5735a");
                    art.Dab(Blob((0, -62), (17, -40), (18, -18), (0, -9), (-18, -18), (-17, -40)),
                        Blend.Round(.35, .25, .8, (0, color.Sunlit(.6)), (.55, color), (1, color.Mix("#3a5a9e", .42))));
                }
        }
    }

    /// <summary>The castle on its hill before far hills, with 200 to spare on either side for wide windows, and 56 below for upright ones. The sky is not drawn.</summary>
    private static Drawing Title()
    {
        // The width comes to 1480 + 200 = 1680. Ridges meant to fill it must start at -200 and end
        // at 1480, and the ground must be closed below 776, as Meadow does at 800.
        const double left = -200, right = 1480, height = 776;
        var art = new Drawing("ui/title/background", right - left, height, "Title menu background", left);
        // Shared by Grass and then Flowers, so the number of tufts tried, or the order of the two
        // calls, also decides where the flowers stand.
        var dice = new Dice(21);
        Color sunnyGrass = "#e6f78a", coolGrass = "#1f8f8a";

        using (art.Group("far"))
        {
            art.Dab(Curve((-200, 400), (-40, 352), (120, 390), (280, 350), (480, 392), (700, 352), (900, 380), (1080, 330), (1260, 372), (1480, 340)) + "V740H-200Z",
                Blend.Between(0, 330, 0, 480, (0, "#a493e6"), (1, "#f6cfe0")));
            art.Dab(Curve((-200, 440), (0, 412), (200, 440), (420, 410), (660, 440), (900, 414), (1120, 440), (1300, 410), (1480, 430)) + "V740H-200Z",
                Blend.Between(0, 400, 0, 520, (0, "#7cc0dc"), (1, "#bfe8d0")));
        }

        using (art.Group("castle-hill"))
        {
            // Dab called without a drawing makes a Touch, which Meadow passes on to Form; art.Dab
            // paints at once.
            Meadow([(-200, 500), (-20, 484), (160, 486), (320, 462), (520, 452), (740, 462), (900, 488), (1080, 490), (1240, 470), (1480, 490)], "#9fe08c", "#5fc08c", 450, 560,
                Dab(Oval(260, 480, 260, 30), sunnyGrass, .7, 18), Dab(Oval(980, 520, 260, 30), coolGrass, .3, 22));
            foreach ((int x, int y, double size, string? color) in new[]
            {
                (-110, 506, 1.15, "#5fbf95"), (-60, 500, 1, "#ff8fb0"), (10, 496, 1.1, "#7fcf8c"), (70, 496, .9, "#ffb07a"),
                (126, 496, 1.05, "#5fbf95"), (860, 490, 1, "#7fcf8c"), (906, 494, .95, "#ff8fb0"), (956, 496, 1.25, "#5fbf95"),
                (1020, 494, 1, "#ffb07a"), (1080, 494, 1.2, "#7fcf8c"), (1180, 482, 1.1, "#5fbf95"), (1290, 482, 1.2, "#ff8fb0"),
                (1370, 490, 1.1, "#5fbf95"),
            })
                Tree(x, y, size, color);
            new Castle(art, outline: 1.7).Draw(520, 470, .88);
            Bush(300, 480, .85, "#55bd8a", "#ff9dba");
            Bush(366, 482, .7, "#74cb80");
            Bush(430, 480, .62, "#55bd8a", "#fff0f0");
            Bush(620, 480, .62, "#55bd8a", "#fff0f0");
            Bush(680, 484, .72, "#74cb80");
            Bush(748, 482, .9, "#55bd8a", "#ffb37e");
        }

        using (art.Group("meadow"))
        {
            Meadow([(-200, 520), (0, 506), (200, 500), (380, 484), (528, 478), (680, 484), (860, 506), (1100, 514), (1480, 516)], "#86d877", "#3fb088", 478, 680,
                Dab(Oval(120, 540, 300, 34), sunnyGrass, .8, 22), Dab(Oval(470, 520, 160, 16), sunnyGrass, .6, 14),
                Dab(Oval(1000, 600, 300, 50), coolGrass, .35, 30), Dab(Oval(760, 560, 120, 24), coolGrass, .28, 20),
                Dab(Oval(300, 640, 260, 30), coolGrass, .3, 26));
            Way();
            Bush(40, 560, 1.15, "#4fb58c", "#ff9dba");
            Bush(130, 548, .8, "#74cb80");
            Bush(760, 560, 1, "#4fb58c", "#fff0f0");
            Bush(850, 552, .8, "#74cb80");
            Bush(1010, 580, 1.3, "#4fb58c", "#ffb37e");
            Bush(1130, 572, 1, "#74cb80", "#ff9dba");
            // The two front slopes leave a gap for the way. At y 740 the left one ends at x 470
            // and the right one begins at 590, while the way spans 330 to 552, so 470 to 552
            // remains in sight.
            Meadow([(-200, 606), (-40, 592), (120, 606), (260, 640), (380, 690), (470, 740), (500, 800)], "#6fce7a", "#2f9f84", 596, 720,
                Dab(Oval(20, 640, 200, 24), sunnyGrass, .7, 18), Dab(Oval(240, 720, 160, 40), coolGrass, .35, 20));
            Meadow([(560, 800), (590, 740), (720, 676), (880, 634), (1060, 612), (1240, 606), (1480, 600)], "#6fce7a", "#2f9f84", 606, 720,
                Dab(Oval(860, 676, 150, 20), sunnyGrass, .65, 16), Dab(Oval(1100, 700, 260, 40), coolGrass, .4, 24));
            Grass();
            Flowers();
        }
        return art;

        // The ridge needs at least one point and must run from left to right: the outline drops
        // from the last point to 800 and returns to the x of the first, which also serves slopes
        // over part of the width. The glint follows the same points 3 lower, inside the edge.
        void Meadow((double X, double Y)[] ridge, Color top, Color low, double from, double to, params Touch[] patches) => art.Form(
            Curve(ridge) + $"V800H{ridge[0].X}Z", new(top) { Paint = Blend.Between(0, from, 0, to, (0, top), (1, low)) }, 0,
            [.. patches, Glint(Curve([.. ridge.Select(point => (point.X, point.Y + 3))]), 6, .75, 2, "#fbffc0")]);

        void Tree(double x, double y, double size, Color color)
        {
            using Drawing.Scope _ = art.Place(x, y, scale: size);
            art.Line("M0 0V-18", 6, "#8a5a5c");
            art.Dab(Blob((0, -66), (19, -42), (20, -18), (0, -8), (-20, -18), (-19, -42)),
                Blend.Round(.3, .25, .8, (0, color.Sunlit(.7)), (.5, color), (1, color.Mix("#2f5a9e", .5))));
        }

        void Bush(double x, double y, double size, Color color, Color? blossoms = null)
        {
            using Drawing.Scope _ = art.Place(x, y, scale: size);
            (double X, double Y, double Size)[] balls = [(-35, -12, 16), (-14, -21, 25), (14, -19, 24), (37, -11, 15), (0, -6, 27)];
            art.Dab(Oval(6, 3, 62, 9), "#1f6f6a", .35, 4);
            using Drawing.Scope trimmed = art.Inside("M-80 -70H80V1Q0 10 -80 1Z");
            Paint leaves = Blend.Between(-20, -44, 16, 10, (0, color.Sunlit(.6)), (.5, color), (1, color.Mix("#1f7a8a", .32)));
            // All leaves first, highlights in a second round: in a single loop a later ball would
            // cover the highlight of an earlier one.
            foreach ((double X, double Y, double Size) ball in balls) art.Dab(Oval(ball.X, ball.Y, ball.Size), leaves);
            foreach ((double X, double Y, double Size) ball in balls)
                art.Dab(Oval(ball.X - ball.Size * .25, ball.Y - ball.Size * .35, ball.Size * .5, ball.Size * .36), "#f6ffb8", .5, 3.5);
            if (blossoms is not { } petals) return;

            // The seed comes from the place, 40 * 7 + 560 = 840 for the meadow's first bush.
            // Blossoms thus leave the shared dice alone, but moving a bush rearranges them.
            var scatter = new Dice((int)(x * 7 + y));
            for (var i = 0; i < 11; i++)
            {
                (double X, double Y, double Size) ball = scatter.Pick(balls);
                double turn = scatter.Between(0, 6.3), reach = scatter.Between(.1, .8) * ball.Size;
                double blossomX = ball.X + reach * Cos(turn), blossomY = ball.Y + reach * .8 * Sin(turn);
                art.Flat(Oval(blossomX, blossomY, 4.6), petals, .9, petals.Outline);
                art.Dab(Oval(blossomX, blossomY, 1.6), "#ffd25a");
            }
        }

        void Way()
        {
            Shape way = "M500 470H556C560 492 596 506 640 530C700 562 712 590 672 616C620 648 560 664 552 740V800H330V740C330 690 380 648 450 622C520 598 566 584 548 560C528 534 496 520 500 470Z";
            using (art.Fade(.5)) art.Flat(way, "#3f9a70", 7, "#3f9a70");
            art.Form(way, new("#ffe3b4") { Sun = .1, Dusk = .12 }, 0,
                Crease(way, 14, .55, 4, "#c9824a"), Gloss(Oval(560, 500, 50, 14), .8, 8, "#fffbe8"),
                Gloss(Oval(450, 690, 70, 40), .7, 16, "#fff4d4"));
            foreach ((int x, int y, int size) in new[]
            {
                (530, 490, 7), (556, 510, 9), (600, 528, 10), (636, 552, 12), (662, 580, 13), (620, 606, 15), (560, 626, 17), (500, 650, 20),
                (560, 664, 16), (436, 690, 24), (500, 704, 22),
            })
                art.Form(Oval(x, y, size, size * .42), "#f3cf9c", 1.5, "#cf9a68",
                    Gloss(Oval(x - size * .2, y - size * .18, size * .6, size * .16), .9, 1, "#fffbe8"));
        }

        void Grass()
        {
            for (var i = 0; i < 150; i++)
            {
                double x = dice.Between(-150.0, 1420.0), y = dice.Between(515.0, 716.0), s = .4 + (y - 500) / 210;
                // Reads as (x is > 330 and < 740) || y < 574, which keeps the middle strip with
                // the way free. A skipped try still counts, so fewer than 150 tufts may appear.
                if (x is > 330 and < 740 || y < 574) continue;
                art.Line($"M{x - 5 * s} {y}q{-2 * s} {-8 * s} {-6 * s} {-12 * s}M{x} {y}q0 {-9 * s} {s} {-16 * s}" +
                    $"M{x + 5 * s} {y}q{2 * s} {-7 * s} {7 * s} {-11 * s}",
                    2.4 * s, dice.Pick("#c9ee7a", "#3f9f78", "#a4e078", "#57b87e"), .85);
            }
        }

        void Flowers()
        {
            var places = new List<(double X, double Y)>();
            // Tries go on until 46 flowers have found room. The loop has no other end, so count
            // and spacing must fit the ground allowed.
            while (places.Count < 46)
            {
                double x = dice.Between(-150.0, 1420.0), y = dice.Between(560.0, 712.0);
                // Doubling the distance in y keeps 46 clear to the sides but only 23 up and down,
                // as on ground seen at a slant. Neighbours 30 across and 20 down give 900 + 1600 =
                // 2500, above 2116, and may both stay.
                var crowded = places.Any(other => Pow(x - other.X, 2) + Pow((y - other.Y) * 2, 2) <= 46 * 46);
                // The pattern binds before &&, so a flower needs both an x outside 290 to 780 and
                // room around it, on either side.
                if (x is <= 290 or >= 780 && !crowded) places.Add((x, y));
            }
            foreach ((double x, double y) in places.OrderBy(place => place.Y))
                using (art.Place(x, y, scale: .42 + (y - 540) / 190)) Flower(dice.Pick("#ff8fb0", "#ffd9e4", "#ffb37e", "#b79cf2", "#fff0c0"));
        }

        void Flower(Color color)
        {
            art.Line("M0 0q-2 14 1 26", 3, "#2f8a6c");
            art.Flat("M0 18q8 -10 14 -4q-6 6 -14 4Z", "#57b87e", 1, "#2f8a6c");
            // Five petals at -90, -18, 54, 126 and 198 degrees; 270 would repeat the first.
            for (var turn = -90; turn < 270; turn += 72)
            {
                (double x, double y) = Around(0, 0, 7, turn);
                art.Flat(Oval(x, y, 5.8), Blend.Round(.35, .3, .8, (0, White), (1, color)), 1.3, color.Outline);
            }
            art.Flat(Oval(0, 0, 4.4), "#ffd25a", 1.2, "#c9782c");
        }
    }

    internal static void Balloon(Drawing art, double x, double y, double size, Color color)
    {
        using Drawing.Scope _ = art.Place(x, y, scale: size);
        art.Dab("M-30 0C-30 -44 30 -44 30 0C30 20 12 32 7 42H-7C-12 32 -30 20 -30 0Z",
            Blend.Slant(0, 0, 1, .6, (0, color.Sunlit(.5)), (.5, color), (1, color.Shaded(.3))));
        art.Dab("M-11 -31C-18 -10 -14 22 -4 42H4C14 22 18 -10 11 -31Q0 -36 -11 -31Z", "#fff3dc", .85);
        art.Line("M-6 44L-5 52M6 44L5 52", 1.6, "#a5735a");
        art.Dab(Box(-7, 51, 14, 10, 3), "#c98a5a");
    }

    /// <summary>
    /// Place, fade and trim hold for the rest of the method. The trim cuts the balls along a
    /// shallow arc, 18 below the middle at the sides and 26 at its centre, for a nearly flat
    /// underside.
    /// </summary>
    internal static void Cloud(Drawing art, double x, double y, double size, double opacity, Color top, Color low)
    {
        using Drawing.Scope place = art.Place(x, y, scale: size);
        using Drawing.Scope faded = art.Fade(opacity);
        using Drawing.Scope trimmed = art.Inside("M-150 -100H150V18Q0 34 -150 18Z");
        Paint fluff = Blend.Between(0, -84, 0, 30, (0, top), (.45, top.Mix(low, .12)), (.8, top.Mix(low, .6)), (1, low));
        foreach ((double X, double Y, double Size) ball in cloudBalls) art.Dab(Oval(ball.X, ball.Y, ball.Size), fluff);
        foreach ((double X, double Y, double Size) ball in cloudBalls[..6])
            art.Dab(Oval(ball.X - ball.Size * .15, ball.Y - ball.Size * .3, ball.Size * .6, ball.Size * .45), White, .8, 4);
        foreach ((double X, double Y, double Size) ball in cloudBalls[2..4])
            art.Dab(Oval(ball.X + ball.Size * .5, ball.Y + ball.Size * .55, ball.Size * .6, ball.Size * .35), "#d79ad2", .35, 6);
    }

    /// <summary>Where a thing is drawn so that it goes on across the tile's ends.</summary>
    private static IEnumerable<double> OnTile(double x, double reach)
    {
        // Gives x itself, then a copy one tile off if the thing could cross an end: with reach
        // 200, 1225 gives 1225 and -55, while 640 stays alone. A reach below half the drawn width
        // would cut the thing at the joint.
        yield return x;
        if (x < reach) yield return x + TILE;
        if (x > TILE - reach) yield return x - TILE;
    }
}
