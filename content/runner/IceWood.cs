/*
 * Paints the pictures of a snow-covered act: the landscape layers, the ground, the strips above
 * and below, a bird, drifting flakes and the standing pieces of ice, wood and snow. Each override
 * is handed a Drawing and adds shapes to it, returning nothing. Later shapes cover earlier ones,
 * so the order of the calls is part of the picture. Scopes from Place and Group apply to what is
 * drawn until they are disposed. Far leans on Peak and Middle on Fir, while the two static
 * materials are shared by the ground and the standing pieces. The y axis grows downwards, so
 * heights above a foot line are negative.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>A snowed-up wood under northern lights.</summary>
sealed class IceWood() : Act("ice-wood")
{
    /// <summary>
    /// Shared by Soil, Low, High, Wide and Top, so a change of tint shows in all five. The snow
    /// cover in Soil builds its own material from the same base colour, because it also needs a
    /// Paint.
    /// </summary>
    private static readonly Material snow = new("#f4f8ff") { Shade = "#7f86d8", Outline = "#6a6cb8", Dusk = .16 };
    private static readonly Material ice = new("#8fd4f4") { Shade = "#3a5fc0", Light = "#ffffff", Outline = "#3f62a8" };

    protected override void Far(Drawing art)
    {
        // The light bands below multiply x / TILE by whole numbers, 2 for the path and 5 for the
        // thickness. The sine therefore has the same value at 0 and at TILE, and the bands meet at
        // the seam; a factor such as 2.5 would leave a step there. The thickness swings between 46
        // and 78.
        art.Air((0, "#3b53b4"), (.2, "#5a86d4"), (.4, "#96c8ea"), (.56, "#f0dcec"), (.68, "#ffe3d8"));
        // northern lights: bands of a whole wave over the tile
        foreach ((int y, int rise, int shift, string? color) in new[] { (150, 30, 0, "#7ff0d0"), (214, 24, 2, "#c8a0ff"), (96, 22, 4, "#8ae8f0") })
            for (var x = 0; x < TILE; x += 32)
                art.SoftAcross(x, y + rise * Sin(2 * PI * x / TILE * 2 + shift), 90, 62 + 16 * Sin(2 * PI * x / TILE * 5 + shift), color, .17);
        var dice = new Dice(3);
        for (var i = 0; i < 50; i++) art.Dab(Oval(dice.Between(6, 1274), dice.Between(10, 250), dice.Between(1.2, 2.8)), White, dice.Between(.5, 1));
        art.SoftAcross(330, 400, 420, 170, "#fff3dc", .9);
        // The widest peak reaches 170 to either side of its middle, which is less than the 240
        // handed to Across. Keep that margin above half the width when adding a broader one.
        foreach ((int x, int width, int height) in new[] { (90, 300, 170), (330, 260, 120), (560, 330, 205), (830, 280, 140), (1040, 340, 190), (1250, 260, 130) })
            foreach (var at in Landscape.Across(x, 240)) Peak(art, at, 450, width, height);
        // Comes after the peaks so that the snowfield covers their feet at 450.
        art.Hill(436, [(10, 2, 0), (5, 3, 1)], "#e4ecfc", "#b4c4ee", 130, "#ffffff");
    }

    protected override void Middle(Drawing art)
    {
        art.Hill(492, [(9, 1, 1), (5, 3, 0)], "#f2f6ff", "#a8bcee", 110, "#ffffff");
        var dice = new Dice(17);
        // Sorted by Y so that nearer trees, which stand lower, cover those behind. The query is
        // lazy: the dice are rolled when the loop below starts, and sorting reads all fifteen
        // trees first, so every place is rolled before the first Share. Going through the query a
        // second time would roll new places.
        IOrderedEnumerable<(double X, double Y)> trees = Enumerable.Range(0, 15).Select(i => (X: i * 86 + dice.Between(0, 50.0), Y: 496 + dice.Between(0, 26.0))).OrderBy(tree => tree.Y);
        foreach ((double x, double y) in trees)
            foreach (var at in Landscape.Across(x, 80)) Fir(art, at, y, .85 + (y - 496) / 60, dice.Share() < .3 ? "#7fb4e0" : "#5fa8b8");
        art.SoftAcross(500, 540, 260, 30, "#ffffff", .8);
    }

    protected override void Near(Drawing art)
    {
        // The upright shard comes last in the inner list, so it covers the roots of the two
        // leaning ones. The inner Place turns a shard about the cluster's own foot, as it is
        // nested in the scope that moved and scaled the cluster.
        foreach ((int x, double size) in new[] { (140, 1.1), (520, .8), (800, 1.2), (1110, .9) })
            using (art.Place(x, 566, scale: size * 1.15))
                foreach ((int turn, int length, int width) in new[] { (-28, 46, 15), (30, 40, 14), (0, 68, 19) })
                    using (art.Place(0, 0, turn))
                    {
                        // The shoulders lie 16 below the tip and are wider than the base. For
                        // width 19 and length 68 the base is 9.5 to each side at y = 10, the
                        // shoulders 11.78 at -52 and the tip is at -68. The colour stops at .45
                        // and .5 lie close together and so draw the edge between two faces.
                        art.Dab($"M{-width * .5} 10L{-width * .62} {-length + 16}L0 {-length}L{width * .62} {-length + 16}L{width * .5} 10Z", Blend.Slant(0, 0, 1, 0, (0, "#d8f6ff"), (.45, "#9fdcf6"), (.5, "#74bdee"), (1, "#5f94e0")));
                        art.Line($"M{-width * .3} 0V{-length + 18}", 2.4, White, .8);
                    }
        // Painted after the crystals, whose feet at 566 would otherwise stand on top of the snow,
        // and before the berries, which lie on it.
        art.Bank(580, 28, 50, 21, "#dfe9ff", "#8aa2e0", "#ffffff", .3);
        foreach ((int x, int y) in new[] { (300, 566), (960, 562), (640, 576) })
            foreach ((int dx, int dy) in new[] { (-9, 0), (7, -4), (0, 9) }) art.Dab(Oval(x + dx, y + dy, 7.5), Blend.Round(.35, .3, .8, (0, "#ffb8b8"), (.6, "#f0486c"), (1, "#b0306c")));
    }

    /// <summary>
    /// The number picks what is special about a piece of ground: 3 gets a fish, 4 a crown, and the
    /// count of snow heaps equals the number. The layers go from the ice up to the snow cover, so
    /// whatever is frozen in has to be drawn before the fringe.
    /// </summary>
    protected override void Soil(Drawing art, int number, Dice dice)
    {
        // Reaches 20 past both ends of the chunk, as do the bands on the snow cover, so that
        // neighbouring pieces overlap instead of leaving a gap.
        art.Dab($"M-20 0H{CHUNK + 20}V200H-20Z", Blend.Between(0, 0, 0, 180, (0, "#8fd0f2"), (.5, "#5f9fe4"), (1, "#5268c4")));
        for (var i = 0; i < 8; i++)
        {
            // Steps of 90 with a play of 20 to each side keep the middles of neighbouring lumps at
            // least 50 apart. The five corners that follow are repeated in part by the two lines,
            // which trace the upper edge and an inner crack; change them together.
            double x = 70 + i * 90 + dice.Between(-20, 20), y = dice.Between(70, 122), size = dice.Between(18, 36);
            art.Dab(Straight((x, y - size * .7), (x + size, y - size * .1), (x + size * .5, y + size * .8), (x - size * .7, y + size * .5), (x - size, y - size * .3)) + "Z", "#c4ecff", .32);
            art.Line(Straight((x - size, y - size * .3), (x, y - size * .7), (x + size, y - size * .1)), 2.6, White, .65);
            art.Line(Straight((x, y - size * .7), (x - size * .1, y + size * .1), (x + size * .5, y + size * .8)), 2, "#e4f8ff", .4);
        }
        for (var i = 0; i < 14; i++) art.Dab(Oval(dice.Between(20, 780), dice.Between(60, 170), dice.Between(2, 5)), White, .45);
        if (number == 3)
            using (art.Place(420, 96, 8, 1.1))
            {
                // The last argument is a rectangle in the colour of the ice, larger than the fish.
                // It counts on Form to keep such overlays within the shape, and it makes the fish
                // look sunk in the ice.
                art.Form("M-30 0Q-10 -22 20 -8L40 -20L36 2L42 18L20 8Q-8 20 -30 0Z", new("#ffb07e") { Shade = "#c4557c" }, 2.2, "#8f5a9c", Dab("M-60 -40H60V40H-60Z", "#8fd0f2", .38));
                art.Dab(Oval(-16, -3, 3), Ink, .8);
            }
        if (number == 4)
        {
            // a lost crown, frozen in
            art.Form(Crown(560, 118, 66, 46, 5), new("#ffd98a") { Shade = "#8a6cb0" }, 2.6, "#7a6cb0", Dab(Crown(560, 118, 66, 46, 5), "#8fd0f2", .3));
            art.Line("M516 82L540 64M580 126L610 104", 4, White, .7);
        }
        // The shadow of the snow edge has Dice of its own, so it takes no rolls from the ones
        // passed in, and the real edge below does not depend on it.
        art.Dab(Fringe(-4, 28, new Dice(number), 14, 40, 44), "#3a55b0", .35);
        art.Form(Fringe(-14, 20, dice, 12, 42, 40), new("#f4f8ff") { Paint = Blend.Between(0, -14, 0, 60, (0, "#ffffff"), (.4, "#eaf2ff"), (1, "#aebff2")) }, 2.6, "#5f74c0",
            Dab($"M-20 -14H{CHUNK + 20}V5H-20Z", White, .8), Shade($"M-20 8H{CHUNK + 20}V16H-20Z", .18, 4, "#7f86d8"));
        for (var i = 0; i < 12; i++) art.Twinkle(dice.Between(30, 770), dice.Between(-6, 18), dice.Between(3, 7), "#9fc8ff", .8);
        for (var i = 0; i < number; i++)
        {
            // The .0 keeps the division from dropping its remainder. With number 3 the heaps start
            // from 120, 320 and 520, each moved on by up to 110. With number 0 the loop does not
            // run, so nothing is divided by zero.
            var x = 120 + i * 600.0 / number + dice.Between(0, 110);
            art.Form($"M{x - 34} -8C{x - 30} -30 {x - 10} -34 {x} -28C{x + 14} -36 {x + 32} -24 {x + 34} -8Q{x} 0 {x - 34} -8Z", snow, 2.4, Gloss(Oval(x - 12, -22, 9, 4)));
        }
    }

    /// <summary>A robin with a scarf.</summary>
    protected override void Flyer(Drawing art)
    {
        // The tail goes first, so the body hides its root; scarf, wing and beak then lie on the
        // body. The beak ends at x = -50, which makes the bird look to the left.
        art.Form("M26 4L58 -8Q54 6 60 16L26 16Z", Sky, 2.8);
        art.Form(Blob((-34, -6), (-10, -30), (22, -18), (34, 8), (10, 30), (-22, 24)), Sky, 3, Dab(Oval(-18, 14, 24, 18), "#ff8f6c", .95, 3), Gloss(Oval(-8, -18, 12, 6), .8));
        art.Form("M-34 4Q-16 18 8 2Q16 6 14 14Q-12 30 -34 16Z", Rose, 2.6, Glint("M-28 10Q-12 18 6 9", 3));
        art.Form("M10 6Q26 4 40 12Q34 20 38 28Q24 24 12 16Z", Rose, 2.6);
        art.Form("M4 -10C14 -44 44 -52 50 -44C50 -20 30 4 8 6Z", Lilac, 2.8, Line("M18 -12Q32 -24 40 -36M24 -4Q38 -12 46 -26", 2.6, "#6a3fae", .5));
        art.Form("M-34 -8L-50 -2L-34 4Z", Gold, 2.4);
        art.Dab(Oval(-22, -8, 4.4), "#2c1440");
        art.Dab(Oval(-23.5, -9.6, 1.6), White);
    }

    /// <summary>Snow crystals.</summary>
    protected override void Floater(Drawing art)
    {
        art.Glow(0, 0, 64, White, "#bfe6ff", .5);
        // The two larger flakes are drawn twice at the same place, first blue with 9 and then
        // white with 5, which leaves a blue rim around the white. Move both calls together.
        art.Snowflake(-10, 4, 40, "#4f7fd0", 9);
        art.Snowflake(-10, 4, 40, White, 5);
        art.Snowflake(36, -30, 19, "#4f7fd0", 6);
        art.Snowflake(36, -30, 19, White, 3.2);
        art.Snowflake(38, 34, 13, White, 2.8);
    }

    protected override void Above(Drawing art)
    {
        // Ends at y = 0 in the colour with which the air in Far begins, so the two skies join
        // without an edge. The 4 below zero is overlap.
        art.Dab($"M0 {-ABOVE}H{TILE}V4H0Z", Blend.Between(0, -ABOVE, 0, 0, (0, "#232a74"), (1, "#3b53b4")));
        foreach ((int y, int rise, int shift, string? color) in new[] { (-180, 40, 0, "#7ff0d0"), (-420, 50, 2, "#c8a0ff"), (-640, 36, 4, "#8ae8f0") })
            for (var x = 0; x < TILE; x += 32) art.SoftAcross(x, y + rise * Sin(2 * PI * x / TILE * 2 + shift), 90, 90, color, .15);
        Strew(5, 70, -ABOVE + 10, -20, (x, y, dice) => art.Dab(Oval(x, y, dice.Between(1.6, 3.4)), White, dice.Between(.5, 1)));
    }

    protected override void Below(Drawing art)
    {
        // Starts with the colour in which the ice of Soil ends, so the ground seems to go on
        // downwards.
        art.Dab($"M0 0H{TILE}V{BELOW}H0Z", Blend.Between(0, 0, 0, BELOW, (0, "#5268c4"), (1, "#2f3484")));
        // With size at most 44 a lump reaches 30.8 above its middle and 35.2 below, which is
        // within the 50 kept free at the top and bottom.
        Strew(9, 16, 50, BELOW - 50, (x, y, dice) =>
        {
            var size = dice.Between(22, 44.0);
            art.Dab(Straight((x, y - size * .7), (x + size, y - size * .1), (x + size * .5, y + size * .8), (x - size * .7, y + size * .5), (x - size, y - size * .3)) + "Z", "#a8c8f8", .25);
            art.Line(Straight((x - size, y - size * .3), (x, y - size * .7), (x + size, y - size * .1)), 3, White, .45);
        });
    }

    protected override void Air(Drawing art, int number)
    {
        // Number 1 is a dot that fades towards its rim; any other number gives the snowflake.
        if (number == 1) art.Dab(Oval(0, 0, 12), Blend.Round((0, White), (.5, White.Veil(.9)), (1, White.Veil(0))));
        else art.Snowflake(0, 0, 15, White, 2.8);
    }

    protected override void Low(Drawing art)
    {
        art.ContactShadow(8, 4, 70, 10);
        // Listed from the outside inwards with the tallest last, so that it stands in front. The
        // snow painted after the loop hides the feet.
        foreach ((int x, int turn, int length, int width) in new[] { (-36, -22, 62, 26), (38, 24, 66, 26), (16, 8, 84, 28), (-10, -5, 104, 34) })
            using (art.Place(x, -9, turn))
            {
                // Both operands are whole numbers, so the half is cut off before it becomes a
                // double. The widths listed are even and lose nothing; 27 would give 13.
                double w = width / 2;
                art.Form(Polygon(3, (-w * .8, 4), (-w, -length + 22), (0, -length), (w, -length + 22), (w * .8, 4)), ice, 3,
                    Dab($"M{w * .2} 6V{-length + 24}L{w * 1.2} {-length + 16}V6Z", "#4a74d0", .45), Dab($"M{-w} {-length + 22}L0 {-length}L{w * .2} {-length + 24}L{-w * .5} {-length + 30}Z", White, .75), Glint($"M{-w * .5} -8V{-length + 34}", 4, .9, 1));
            }
        art.Form("M-64 2C-66 -14 -44 -20 -34 -12C-20 -24 2 -20 8 -12C22 -24 44 -18 46 -10C62 -16 70 -4 66 2Q0 8 -64 2Z", snow, 2.8, Gloss(Oval(-40, -8, 12, 3.6)));
    }

    protected override void High(Drawing art)
    {
        art.ContactShadow(-90, 3, 30, 6);
        art.ContactShadow(98, 3, 30, 6);
        Material bark = new("#b08aa8") { Shade = "#5a3a7c" };
        foreach (var x in new[] { -92, 92 })
        {
            art.Form($"M{x - 15} 2Q{x - 8} -20 {x - 9} -60V-250H{x + 9}V-60Q{x + 8} -20 {x + 15} 2Z", bark, 3, Crease($"M{x + 7} -250V2", 7), Glint($"M{x - 4} -240V-30", 3.4, .6));
            art.Form($"M{x - 20} 2Q{x - 18} -14 {x} -12Q{x + 18} -14 {x + 20} 2Z", snow, 2.4);
        }
        // Icicles hang from -222, and the beam painted next covers their roots. The tip lies at
        // length * 1.08, so the longest, 74, ends near -142; that is how far down the space
        // between the posts is filled. Halves use 2.0 because some widths are odd.
        foreach ((int x, int length, int width) in new[] { (-78, 34, 15), (-54, 48, 18), (-26, 62, 21), (4, 74, 24), (34, 56, 20), (60, 44, 17), (82, 30, 14) })
            art.Form($"M{x - width / 2.0} -222H{x + width / 2.0}Q{x + width * .3} {-222 + length * .6} {x} {-222 + length * 1.08}Q{x - width * .3} {-222 + length * .6} {x - width / 2.0} -222Z", ice, 2.7, Glint($"M{x - width * .22} -216V{-222 + length * .6}", 3.4, .95, .8));
        art.Form("M-122 -232Q-120 -252 -92 -252H96Q122 -252 122 -232Q120 -214 96 -216H-94Q-120 -214 -122 -232Z", bark, 3, Crease("M-116 -220H116", 8), Line("M-100 -232H-40M-20 -226H50", 2.4, "#7c5a90"));
        art.Form("M-124 -244C-130 -268 -98 -282 -84 -272C-70 -294 -34 -292 -24 -278C-6 -298 34 -294 42 -278C60 -292 92 -286 96 -270C118 -274 130 -256 122 -242Q100 -232 84 -240Q60 -228 36 -240Q6 -228 -18 -240Q-50 -228 -70 -240Q-104 -230 -124 -244Z", snow, 3, Gloss(Oval(-60, -272, 22, 6)), Shade("M-124 -238Q0 -250 124 -238V-228H-124Z", .35, 5));
        foreach ((int x, int y) in new[] { (-104, -246), (104, -246) })
        {
            art.Flat($"M{x} {y}Q{x - 20} {y - 16} {x - 28} {y + 2}Q{x - 12} {y + 10} {x} {y}ZM{x} {y}Q{x + 20} {y - 16} {x + 28} {y + 2}Q{x + 12} {y + 10} {x} {y}Z", "#4fa890", 2.4, "#2a5a7c");
            foreach ((int dx, int dy) in new[] { (-6, 3), (7, 2), (0, 11) }) art.Form(Oval(x + dx, y + dy, 7), Raspberry, 2.1, Gloss(Oval(x + dx - 2, y + dy - 2, 2, 1.6), .95, .5));
        }
    }

    protected override void Wide(Drawing art)
    {
        art.ContactShadow(6, 5, 158, 12);
        // The outer shards lean outwards and the inner ones only slightly. All have the same half
        // width of 16, so only place, turn and length vary.
        foreach ((int x, int turn, int length) in new[] { (-112, -24, 44), (-74, -8, 60), (-36, 6, 50), (4, -4, 66), (42, 8, 54), (80, -4, 62), (116, 22, 46) })
            using (art.Place(x, -14, turn))
                art.Form(Polygon(3, (-13, 8), (-16, -length + 16), (0, -length), (16, -length + 16), (13, 8)), ice, 2.8, Dab($"M3 8V{-length + 18}L18 {-length + 12}V8Z", "#4a74d0", .45), Glint($"M-8 -4V{-length + 22}", 3.6, .9, 1));
        art.Form("M-150 2C-154 -20 -126 -28 -112 -18C-96 -34 -62 -32 -52 -18C-36 -36 2 -34 10 -20C26 -38 62 -34 70 -20C88 -34 116 -30 122 -16C144 -24 156 -10 150 2Q0 12 -150 2Z", snow, 3, Gloss(Oval(-84, -20, 22, 5)), Shade("M-150 4H150V-6Q0 4 -150 -6Z", .35, 5));
    }

    protected override void Moving(Drawing art)
    {
        art.ContactShadow(4, 4, 60, 9);
        // The contact shadow stays outside both groups and so does not move with them. The inner
        // pivot is the middle of the ball, whose radius is also 58, so it can turn while still
        // touching y = 0. Twigs, leaves and berries belong to the inner group and roll along.
        using (art.Group("ride", pivot: (0, -6)))
        {
            using (art.Group("turn", pivot: (0, -58)))
            {
                // bluer than the snow around it: she must see it from afar
                art.Form(Oval(0, -58, 58), new("#b4d0f8") { Shade = "#4a5cbc", Outline = "#3f4a98" }, 3.8, Shade(Oval(30, -30, 54, 50), .4, 12), Gloss(Oval(-24, -86, 18, 11)),
                    Line("M-36 -52Q-30 -26 -4 -22M10 -92Q34 -84 36 -58M-14 -70Q4 -78 14 -62Q14 -46 -2 -46", 5, "#ffffff", .85));
                art.Cord("M44 -80L66 -100M58 -92L62 -104M-40 -30L-60 -14M-52 -20L-62 -24", 4, "#b08aa8", 8, "#5a3a6c");
                art.Flat("M-8 -98Q-28 -116 -34 -98Q-24 -86 -8 -98ZM-8 -98Q0 -122 16 -112Q12 -96 -8 -98Z", "#4fa890", 2.4, "#2a5a7c");
                foreach ((int x, int y) in new[] { (-14, -94), (0, -94), (-7, -84) }) art.Form(Oval(x, y, 7), Raspberry, 2.1, Gloss(Oval(x - 2, y - 2, 2, 1.6), .95, .5));
            }
        }
    }

    protected override void Top(Drawing art)
    {
        art.ContactShadow(6, 5, 180, 12);
        // Each block starts where the last one ends: -160 + 104 = -56, -56 + 112 = 56, and 56 +
        // 104 = 160. Change a width and the following x has to move too.
        foreach ((int x, int width) in new[] { (-160, 104), (-56, 112), (56, 104) })
            art.Form(Box(x, -98, width, 100, 12), ice, 3, Dab(Straight((x + 12, -90), (x + width * .5, -92), (x + 20, -36)) + "Z", White, .5), Dab(Straight((x + width, -60), (x + width, 4), (x + width * .4, 4)) + "Z", "#4a74d0", .4), Crease($"M{x} 0H{x + width}", 8), Glint($"M{x + 8} -84V-24", 4, .9, 1));
        art.Form(Star(0, -46, 24, .5, 6), "#e4f8ff", 2.2, "#5f94e0");
        // Each repeat goes 46 and then 39 to the left and comes back to the same height. Four
        // times 85 is 340, just the way from 170 to -170, so another count needs another step.
        art.Form($"M-170 -104H170V-92{Repeat(4, "c0 34 -46 34 -46 4c0 20 -39 20 -39 -4")}Z", snow, 3, Shade("M-170 -76H170V-94H-170Z", .3, 5));
        art.Form(Box(-174, -116, 348, 24, 12), snow, 3, Glint("M-158 -110H150", 5, 1, 1.4), Crease("M-174 -94H174", 5, .3));
    }

    private static void Peak(Drawing art, double x, double foot, double width, double height)
    {
        // For a foot of 450, a width of 260 and a height of 120, w is 130 and top is 330. The
        // other points are shares of these two, so a peak keeps its form at any size.
        double w = width / 2, top = foot - height;
        art.Dab(Polygon(10, (x - w, foot), (x - w * .42, top + height * .42), (x, top), (x + w * .36, top + height * .34), (x + w, foot)), Blend.Between(0, top, 0, foot, (0, "#c4d0f6"), (.5, "#a4b8ee"), (1, "#d8def8")));
        art.Dab(Straight((x, top + 3), (x + w * .36, top + height * .34), (x + w, foot), (x + w * .2, foot), (x + w * .1, top + height * .5)) + "Z", Blend.Between(0, top, 0, foot, (0, "#8490dc"), (1, "#b8c4f2".Veil(.3))), .7);
        // The cap must stay within the slopes. At .26 of the height the left slope is .26 * w from
        // the middle and the cap .24 * w; on the right it is about .275 against .26. Its lower
        // edge goes up and down between .22 and .36 of the height.
        art.Dab(Polygon(5, (x - w * .24, top + height * .26), (x, top), (x + w * .26, top + height * .26), (x + w * .14, top + height * .22), (x + w * .06, top + height * .36), (x - w * .06, top + height * .24), (x - w * .14, top + height * .34)), "#ffffff", .95);
    }

    private static void Fir(Drawing art, double x, double y, double size, Color color)
    {
        using Drawing.Scope _ = art.Place(x, y, scale: size);
        // The scope opened above lasts to the end of the method, so shadow, trunk and tiers share
        // one foot at 0,0 and one scale.
        art.Soft(8, 0, 46, 9, "#6f86d0", .6);
        art.Line("M0 0V-24", 9, "#8a6a94");
        // Built from the bottom up, each tier covering the tip of the one below. The first ends at
        // -16 - 52 = -68 while the second begins at -46, an overlap of 22; the next overlap is 18
        // and the treetop is at -122.
        foreach ((int low, int width, int height) in new[] { (-16, 44, 52), (-46, 35, 48), (-76, 26, 46) })
        {
            art.Dab($"M{-width} {low}Q{-width * .4} {low - height * .4} 0 {low - height}Q{width * .4} {low - height * .4} {width} {low}Q{width * .5} {low + 9} 0 {low + 2}Q{-width * .5} {low + 9} {-width} {low}Z",
                Blend.Slant(.1, 0, .9, 1, (0, color.Sunlit(.45)), (.5, color), (1, color.Mix("#4058a8", .55))));
            // The snow follows the left edge of the tier but stops at .7 of the width on the
            // right, which leaves the darker side of the tree showing.
            art.Dab($"M{-width * .98} {low - 1}Q{-width * .4} {low - height * .4} 0 {low - height}Q{width * .34} {low - height * .42} {width * .7} {low - 8}Q{width * .36} {low - 16} {width * .16} {low - 11}Q{-width * .1} {low - 22} {-width * .34} {low - 9}Q{-width * .66} {low - 12} {-width * .98} {low - 1}Z", "#ffffff", .92);
        }
    }
}
