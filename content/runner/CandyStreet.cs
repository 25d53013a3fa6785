/*
 * Paints a world of sweets for the runner by filling in the painting methods of Act. Act opens
 * each canvas, sets its origin and calls the matching override; the methods here only add shapes.
 * Far, Middle and Near fill layers that must join with themselves, Soil paints pieces that must
 * fit end to end, and Above and Below continue the sky and the ground. The rest are obstacles and
 * things in the air. Chance comes from Dice with set seeds, so the pictures come out the same each
 * time, and a throw added in the middle changes those after it.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Gingerbread houses in the pink light of the afternoon.</summary>
sealed class CandyStreet() : Act("candy-street")
{
    /// <summary>
    /// Shared by the floss's cone, the canes and the icing on the wide cakes, so a change of colour
    /// shows in several drawings.
    /// </summary>
    private static readonly Material icing = new("#fff2ea") { Shade = "#c77ab0", Outline = "#a85c8c" };
    private static readonly Material biscuit = new("#e8a468") { Shade = "#9a4438", Outline = "#8a4440" };

    protected override void Far(Drawing art)
    {
        art.Air((0, "#ff9fc0"), (.25, "#ffc0cc"), (.5, "#ffe6cc"), (.66, "#fff3d4"));
        art.SoftAcross(340, 330, 460, 280, "#fff8d8", .95);
        // A cloud near the tile's edge is needed at both ends, or the join would cut it. The one
        // at x 90 is closer to the edge than its reach of 170, so Across gives a second place for
        // it.
        foreach ((int x, int y, double size) in new[] { (90, 120, .8), (420, 190, .95), (760, 90, .8), (1060, 200, 1.1), (1262, 110, .6) })
            foreach (var at in Landscape.Across(x, 170)) art.Cloud(at, y, size, "#fffdf6", "#ffb0ca");
        // scoops of ice cream are the mountains of this land
        foreach ((int x, double size, string? scoop) in new[] { (170, 1.2, "#cdb8f6"), (430, .9, "#ffd0b8"), (660, 1.35, "#bfeadc"), (930, 1, "#ffc0d6"), (1180, 1.25, "#d6c4f8") })
            foreach (var at in Landscape.Across(x, 260))
                using (art.Place(at, 440, scale: size))
                {
                    // Turns the text into a Color, which the lighter and darker steps of the blend
                    // are made from.
                    Color color = scoop;
                    art.Dab("M-170 30C-150 -90 -90 -150 0 -150C90 -150 150 -90 170 30Z", Blend.Round(.35, .2, .9, (0, color.Sunlit(.75)), (.6, color), (1, color.Mix("#e79ac0", .5))));
                    art.Dab("M-112 -84C-92 -130 -50 -152 0 -152C52 -152 92 -128 112 -82C100 -60 84 -66 78 -86C66 -52 40 -52 34 -84C22 -62 0 -62 -10 -88C-24 -48 -54 -52 -60 -84C-76 -62 -98 -64 -112 -84Z", "#fff6ee", .9);
                    art.Dab(Oval(0, -160, 17), Blend.Round(.35, .3, .8, (0, "#ffd0d8"), (1, "#f0688c")));
                }
        // Comes last so that the hill, set at 440, hides the flat lower edges of the scoops, which
        // lie 30 times their size below that line.
        art.Hill(440, [(8, 2, 0), (5, 3, 1)], "#ffd9dc", "#ffb9cc", 130, "#fffaf0");
    }

    protected override void Middle(Drawing art)
    {
        art.Hill(498, [(5, 2, 1), (3, 5, 0)], "#ffc8d4", "#f59fc0", 90, "#fff6ee");
        // pale, so that what she picks up stands out; nothing further away shows through
        using (art.Silhouette("#fff4ec")) Street(art);
        // The same street is painted again at .67 over its pale shape, so it mixes with that and
        // not with the hills. This works only while both calls draw identical outlines, which is
        // why Street must not throw dice of its own.
        using (art.Fade(.67)) Street(art);
        art.SoftAcross(640, 516, 640, 22, "#fff3e8", .5);
    }

    /// <summary>
    /// Nothing here is repeated across the tile's join, so each thing must fit inside the tile with
    /// its full width. The first house has its middle at 96 and eaves of 75 * 1.08 = 81, and so
    /// starts at 15.
    /// </summary>
    private static void Street(Drawing art)
    {
        foreach ((int x, int width, int height, string? roof, string? wall) in new[]
        {
            (96, 150, 120, "#ff8fb4", "#f3c08c"), (292, 120, 150, "#a8e0d0", "#f7d0a8"), (640, 170, 128, "#b7a0f0", "#f3c08c"), (832, 118, 158, "#ffb98a", "#f9d9b8"), (1120, 150, 134, "#ff9fb8", "#f3c08c"),
        })
            House(art, x, 504, width, height, roof, wall);
        // The sticks stand at 512, 8 lower than the houses at 504, and are painted after them, so
        // they appear nearer.
        foreach ((int x, int height, string? color) in new[] { (196, 150, "#ff7aa8"), (410, 180, "#7fd6c8"), (470, 130, "#b394f2"), (744, 140, "#ff9a6a"), (950, 190, "#ff7aa8"), (1012, 130, "#6fc8ea"), (1226, 170, "#b394f2") })
            Lollipop(art, x, 512, height, color);
    }

    protected override void Near(Drawing art)
    {
        // jelly hills, sugared on top
        var dice = new Dice(12);
        // The hills stand 80 apart and are at least 48 wide to each side, so neighbours overlap
        // and leave no gap.
        for (var x = 0; x < TILE; x += 80)
        {
            // Size, height and colour are thrown before the loop over the copies. A hill cut by
            // the tile's edge therefore has the same outline and colour at both ends.
            double size = dice.Between(48, 66), height = dice.Between(62, 96);
            Color color = ((Color)dice.Pick("#ff8db2", "#ffb07e", "#8fd9c6", "#bda2f4", "#ffd073")).Mix("#ffe8ee", .55);
            foreach (var at in Landscape.Across(x, 90))
                using (art.Place(at, 604))
                {
                    // The foot is 20 below the local 0, at y 624, where the band painted at the
                    // end already covers it.
                    art.Dab($"M{-size} 20C{-size} {-height * .8} {-size * .7} {-height} 0 {-height}C{size * .7} {-height} {size} {-height * .8} {size} 20Z",
                        Blend.Slant(.2, 0, .8, 1, (0, color.Sunlit(.65)), (.5, color), (1, color.Shaded(.28))));
                    art.Soft(-size * .38, -height * .66, size * .3, height * .2, "#ffffff", .95);
                    for (var i = 0; i < 9; i++) art.Dab(Oval(dice.Between(-size * .6, size * .6), dice.Between(-height * .8, -10), 2.2), White, .7);
                }
        }
        // Begins without colour at 610 and thickens downwards, so the hills sink into it softly.
        // It ends at 722, just past the layer's 720, to leave no open line below.
        art.Dab($"M0 610H{TILE}V722H0Z", Blend.Down((0, "#e888b4".Veil(0)), (.3, "#e07fb0"), (1, "#b8609c")));
    }

    /// <summary>
    /// Called once for each piece, 1 to 4, with dice seeded from that number. Pieces are laid end
    /// to end, so the bands and the icing run the full width in each of them, while the number
    /// decides the berries, the biscuit and the count of gumdrops.
    /// </summary>
    protected override void Soil(Drawing art, int number, Dice dice)
    {
        // Runs from -20 to 820 on a canvas of 0 to 800, so that no end of a band or outline shows
        // at a joint. The blend ends at 180, the canvas's lower edge: -80 + 260.
        art.Dab($"M-20 0H{CHUNK + 20}V200H-20Z", Blend.Between(0, 0, 0, 180, (0, "#e8a468"), (.5, "#cf7f58"), (1, "#a0526a")));
        // a cake: sponge with a layer of cream
        art.Dab($"M-20 90H{CHUNK + 20}V112H-20Z", "#ffe9d4");
        art.Line($"M-20 112H{CHUNK + 20}", 5, "#a85a66", .6);
        art.Line($"M-20 90H{CHUNK + 20}", 4, "#ff8fb0");
        // Even crumbs fall above the cream and odd ones below. With a half height of at most 4
        // they end at 88 or start at 118, clear of the cream between 90 and 112.
        for (var i = 0; i < 34; i++)
            art.Dab(Oval(dice.Between(20, 780), i % 2 == 0 ? dice.Between(60, 84) : dice.Between(122, 174), dice.Between(2.4, 6), dice.Between(2, 4.0)), "#a8545a", .45);
        // The first piece stays plain. In the others the berries shift by 18 per number: piece 2
        // has them at 176, 436 and 686, piece 4 at 212, 472 and 722, so that the pattern does not
        // repeat.
        if (number != 1)
            foreach (var x in new[] { 140, 400, 650 })
            {
                var at = x + number * 18.0;
                art.Form(Oval(at, 102, 19, 15), Raspberry, 2.4, Shade(Oval(at + 10, 110, 14, 12), .5, 4), Gloss(Oval(at - 7, 96, 6, 4), .9, 1));
            }

        // Only the third piece has a biscuit. It starts at 520 - 42 = 478, just right of that
        // piece's middle berry, which ends at 454 + 19 = 473.
        if (number == 3)
        {
            art.Form(Oval(520, 98, 42, 34), new("#f3bc7c") { Shade = "#9a4438" }, 2.8, biscuit.Outline, Shade(Oval(544, 114, 34, 24), .4, 7), Gloss(Oval(500, 84, 12, 6), .8));
            foreach ((int x, int y) in new[] { (500, 102), (520, 84), (542, 96), (526, 114), (508, 120), (548, 112) }) art.Form(Oval(x, y, 5.5, 4.5), "#7a3a3c", 1.6, "#4a1f3c");
        }
        // The shadow under the icing has dice of its own, so its throws do not use up those that
        // shape the icing and the sprinkles.
        art.Dab(Fringe(-4, 30, new Dice(number), 18, 46, 52), "#8a3a52", .4);
        // Each drip hangs .975 of its drop, since both handles of the curve lie at 1.3 times the
        // drop and it gets three quarters of the way to them. The longest reaches 20 + 48.75 =
        // 68.75, just inside the blend's end at 70.
        art.Form(Fringe(-14, 20, dice, 16, 50, 46), new("#ff9dc0") { Paint = Blend.Between(0, -14, 0, 70, (0, "#ffe3ea"), (.3, "#ffb4cc"), (1, "#f5709c")) }, 2.8, "#a83a70",
            Dab($"M-20 -14H{CHUNK + 20}V6H-20Z", "#fff6f2", .7), Glint($"M-20 -11H{CHUNK + 20}", 4, .9, 1));
        for (var i = 0; i < 34; i++)
        {
            double x = dice.Between(20, 780), y = dice.Between(10, 26), turn = dice.Between(-70, 70);
            using (art.Place(x, y, turn)) art.Cord("M-4 0H4", 3.4, dice.Pick<Color>("#fff3c0", "#7fd6c8", "#b394f2", "#ffd25a", "#ffffff"), 5.4, "#c24a80");
        }
        // A piece gets one gumdrop more than its number, each in its own share of 640. Piece 1 has
        // two, from 80 to 210 and from 400 to 530; in piece 4 the last stands at 722 at most, well
        // away from the joint.
        for (var i = 0; i < number + 1; i++)
        {
            var x = 80 + dice.Between(0, 130) + i * 640.0 / (number + 1);
            Material drop = dice.Pick(Mint, Lilac, Gold, Apricot);
            art.Form($"M{x - 13} -6C{x - 13} -34 {x + 13} -34 {x + 13} -6Q{x} 0 {x - 13} -6Z", drop, 2.4, Gloss(Oval(x - 5, -20, 3.6, 4), .95, 1));
        }
    }

    /// <summary>A wrapped sweet that flies on its paper.</summary>
    protected override void Flyer(Drawing art)
    {
        using Drawing.Scope place = art.Place(0, 0, -12);
        // The paper ends begin at 24, inside the sweet's half width of 31, and are painted first
        // so that it covers them. They reach 60, within the 70 that the canvas leaves on each
        // side.
        foreach (var side in new[] { -1, 1 })
            art.Form($"M{side * 24} 0L{side * 56} -24Q{side * 50} -8 {side * 60} 0Q{side * 50} 8 {side * 56} 24Z", Mint, 2.8, Line($"M{side * 28} 0L{side * 52} -10M{side * 28} 0L{side * 52} 10", 2.6, "#2f7a84", .5));
        art.Form(Oval(0, 0, 31, 27), Rose, 3, Line("M-18 -24Q-4 0 -18 24M4 -28Q18 0 4 28", 8, "#fff0f4", .95), Shade(Oval(10, 18, 30, 14), .4, 6), Gloss(Oval(-8, -14, 10, 6)));
        // Eyes and mouth are centred on x -3, left of the middle, as the flyer faces her.
        art.Dab(Oval(-12, -2, 3.6), "#2c1440");
        art.Dab(Oval(6, -2, 3.6), "#2c1440");
        art.Line("M-9 6Q-3 12 3 6", 2.8, "#2c1440");
    }

    /// <summary>Candy floss that got away.</summary>
    protected override void Floater(Drawing art)
    {
        // The cone goes first because the floss, scaled by 2.6, reaches down to 9 * 2.6 - 4 = 19.4
        // and covers its upper edge at 16.
        art.Form("M-13 16L0 64L13 16Z", icing, 2.6, Line("M-8 26L7 34M-4 40L4 45", 2.4, "#c77ab0", .6));
        Puff(art, -4, 2.6, new("#ff9ccf") { Shade = "#b23a86", Outline = "#a8508c" });
        // Each sprinkle's turn is twice its x, so the outer ones lean most: -44 degrees at -22 and
        // 48 at 24.
        foreach ((double x, double y, string color) in new[] { (-22.0, -8.0, "#ffe27a"), (4, -20, "#8fe0d0"), (24, -4, "#c8a0f4"), (-4, 4, "#ff8fb0") })
            using (art.Place(x, y, x * 2)) art.Dab(Box(-6, -2, 12, 4.4, 2.2), color);
    }

    protected override void Above(Drawing art)
    {
        // The last colour is the first one of the sky in Far, so the two meet without a visible
        // line. The fill goes 4 below 0 to overlap the joint. Coordinates are full size; Beyond
        // halves them.
        art.Dab($"M0 {-ABOVE}H{TILE}V4H0Z", Blend.Between(0, -ABOVE, 0, 0, (0, "#a884e4"), (.5, "#e48fce"), (1, "#ff9fc0")));
        Strew(5, 5, -820, -130, (x, y, dice) => art.Cloud(x, y, dice.Between(.6, 1.1), "#fffdf6", "#ffb0ca"));
    }

    protected override void Below(Drawing art)
    {
        // Starts with the colour that the ground's blend ends on in Soil, so the cake seems to go
        // on. Change both together.
        art.Dab($"M0 0H{TILE}V{BELOW}H0Z", Blend.Between(0, 0, 0, BELOW, (0, "#a0526a"), (1, "#5a2a5c")));
        // more layers of the cake
        foreach (var y in new[] { 150, 400, 650 })
        {
            art.Dab($"M0 {y}H{TILE}V{y + 26}H0Z", "#e8b4c0", .8);
            art.Line($"M0 {y}H{TILE}", 5, "#d8608c", .8);
        }
        // The dice passed in are fresh for each copy but have the same seed, so a sweet that is
        // repeated at the tile's edge has the same size and colour on both sides.
        Strew(9, 16, 40, BELOW - 40, (x, y, dice) =>
        {
            var size = dice.Between(11, 20.0);
            art.Form(Oval(x, y, size, size * .8), dice.Pick(Raspberry, Teal, Gold, Lilac).Color.Mix("#7a3a68", .35), 2.4, Gloss(Oval(x - size * .35, y - size * .35, size * .3, size * .2), .7, 1));
        });
    }

    /// <summary>Sugar strews.</summary>
    protected override void Air(Drawing art, int number) =>
        art.Dab(Box(-14, -4.5, 28, 9, 4.5), number == 1 ? Blend.Slant(0, 0, 0, 1, (0, "#fff6dc"), (1, "#ff9cba")) : Blend.Slant(0, 0, 0, 1, (0, "#f4fffa"), (1, "#8fdccc")));

    /// <summary>
    /// The smaller cake at the back comes first, and the larger overlaps it. The larger one's
    /// cherry ends at 110 * 1.04 = 114.4 above the ground, which leaves little room under the
    /// canvas top at 120.
    /// </summary>
    protected override void Low(Drawing art)
    {
        art.ContactShadow(8, 4, 74, 10);
        foreach ((int x, double size, Material? paper, Material? cream) in new[] { (36, .82, Teal, new Material("#ffe0c8") { Shade = "#c76a6a" }), (-24, 1.04, Lilac, new Material("#ffa8c6") { Shade = "#b23a80" }) })
            using (art.Place(x, 0, scale: size))
            {
                art.Form("M-33 -42H33L24 -3Q0 4 -24 -3Z", paper, 3, Line("M-22 -42L-16 2M-11 -42L-8 2M0 -42V2M11 -42L8 2M22 -42L16 2", 3, paper.Color.Shaded(.35), .7), Shade(Oval(28, -14, 16, 30), .4, 6));
                // The cream is painted over the paper's upper edge at -42, and the cherry then
                // hides the cream's tip at -96.
                art.Form("M-38 -42C-50 -58 -34 -68 -26 -66C-26 -82 -8 -86 0 -96C8 -86 26 -82 26 -66C34 -68 50 -58 38 -42Q0 -30 -38 -42Z", cream, 3, Crease("M-28 -62Q0 -50 30 -64M-16 -80Q4 -70 20 -80", 5, .5, 2), Shade(Oval(34, -48, 22, 20), .4, 6), Gloss(Oval(-18, -62, 9, 5)));
                art.Form(Oval(0, -100, 10), Raspberry, 2.6, Gloss(Oval(-3, -103, 3, 2.4), .95, .8));
            }
    }

    protected override void High(Drawing art)
    {
        art.ContactShadow(-92, 3, 24, 6);
        art.ContactShadow(98, 3, 24, 6);
        foreach (var side in Sides)
        {
            // Mirroring x also reverses the way an arc bends, so the sweep flags are swapped for
            // the left cane. Without that its bows would curve downwards.
            double s = side;
            (int outwards, int inwards) = side > 0 ? (0, 1) : (1, 0);
            // The outer bow runs from 105 to -3 and the inner from 83 to 19. Both are centred on
            // 51, with radii 54 and 32, so the cane stays 22 thick all the way round; the small
            // arc of 11 rounds its tip.
            Shape cane = $"M{s * 105} 2V-240A54 54 0 0 {outwards} {s * -3} -240V-232A11 11 0 0 {outwards} {s * 19} -232V-240A32 32 0 0 {inwards} {s * 83} -240V2Z";
            Shape stripes = "";
            // Stripes for the upright part, centred on 94, the middle between its edges at 83 and
            // 105. They are broader than the cane and rely on Form to trim them.
            for (var y = 16; y > -230; y -= 34) stripes += $"M{s * 94 - 16} {y}L{s * 94 + 16} {y - 20}";
            // The stripes go on round the bow. They run from radius 26 to 60, past both edges at
            // 32 and 54, and the outer end is 14 degrees ahead, which gives the slant.
            for (var turn = 8; turn < 180; turn += 34)
            {
                ((double X, double Y) from, (double X, double Y) to) = (Around(s * 51, -240, 26, -90 + s * (90 - turn)), Around(s * 51, -240, 60, -90 + s * (76 - turn)));
                stripes += $"M{from.X} {from.Y}L{to.X} {to.Y}";
            }
            // Shadow and highlight are set off by 9 and -5 without the side's sign, so the light
            // falls from the left on both canes.
            art.Form(cane, icing, 3, "#a03a62", Line(stripes, 13, "#ff5d84"), Crease($"M{s * 94 + 9} 4V-240", 5, .4, 2), Glint($"M{s * 94 - 5} -6V-236", 3.6));
        }
        art.Cord("M-56 -286V-206M56 -286V-206", 4, "#fff0d8", 8, "#a85c8c");
        // The plate's lower edge lies at -142, the value of DUCK, which is the height she slides
        // under. The path has the number written out, so a change to DUCK must be made here too.
        // The plate also covers the lower ends of the cords, at -206.
        art.Form("M-90 -206Q-90 -222 -74 -222H74Q90 -222 90 -206V-156Q90 -142 74 -142H-74Q-90 -142 -90 -156Z", biscuit, 3.2, Shade(Oval(84, -150, 70, 30), .45, 9), Glint("M-70 -212H40", 4));
        art.Line("M-78 -206Q-72 -212 -66 -206Q-60 -200 -54 -206Q-48 -212 -42 -206Q-36 -200 -30 -206Q-24 -212 -18 -206Q-12 -200 -6 -206Q0 -212 6 -206Q12 -200 18 -206Q24 -212 30 -206Q36 -200 42 -206Q48 -212 54 -206Q60 -200 66 -206Q72 -212 78 -206", 5, "#fff6ee");
        art.Form("M0 -148L-22 -172H-9V-194H9V-172H22Z", icing, 2.6);
        foreach ((int x, Material? color) in new[] { (-62, Raspberry), (62, Teal) }) art.Form(Oval(x, -174, 11), color, 2.4, Gloss(Oval(x - 4, -178, 3.4, 2.6), .95, .8));
        art.Form(Heart(0, -290, 24), Raspberry, 3, Gloss(Oval(-10, -298, 6, 4)));
    }

    protected override void Wide(Drawing art)
    {
        art.ContactShadow(6, 5, 158, 12);
        // The outer cakes come first and the middle one last, so that it stands in front. It spans
        // -58 to 58 and overlaps its neighbours, which end at -50 and begin at 52.
        foreach ((int x, int width, int height, Material? color) in new[]
        {
            (-98, 96, 60, new Material("#8ee0cc") { Shade = "#1f8a8c" }), (100, 96, 58, new Material("#ffc069") { Shade = "#c4552c" }), (0, 116, 76, new Material("#ff7aa8") { Shade = "#a82a68" }),
        })
        {
            // This divides whole numbers, so widths should be even: 96 gives 48, but 97 would give
            // 48 as well.
            double w = width / 2;
            art.Form($"M{x - w} -6L{x - w * .78} {-height + 10}Q{x - w * .74} {-height} {x - w * .6} {-height}H{x + w * .6}Q{x + w * .74} {-height} {x + w * .78} {-height + 10}L{x + w} -6Q{x} 8 {x - w} -6Z", color, 3.2,
                Line($"M{x - w * .4} {-height}L{x - w * .5} 4M{x} {-height}V6M{x + w * .4} {-height}L{x + w * .5} 4", 4, color.Color.Sunlit(.5), .6),
                Shade(Oval(x + w, -14, w * .7, height * .6), .5, 8), Gloss(Oval(x - w * .52, -height * .66, w * .16, height * .2)));
            art.Form($"M{x - w * .62} {-height - 1}C{x - w * .5} {-height - 16} {x + w * .5} {-height - 16} {x + w * .62} {-height - 1}Q{x + w * .4} {-height + 14} {x + w * .2} {-height + 3}Q{x} {-height + 16} {x - w * .2} {-height + 3}Q{x - w * .4} {-height + 14} {x - w * .62} {-height - 1}Z", icing, 2.6);
            art.Form(Oval(x, -height - 15, 8), Raspberry, 2.3, Gloss(Oval(x - 2, -height - 18, 2.4, 2), .95, .6));
        }
    }

    protected override void Moving(Drawing art)
    {
        art.ContactShadow(4, 4, 60, 9);
        // The ring turns about its own middle at -58, and the whole bobs in the outer group. The
        // shadow is outside both, so it stays on the ground.
        using (art.Group("ride", pivot: (0, -6)))
        using (art.Group("turn", pivot: (0, -58)))
        {
            art.Form(Oval(0, -58, 58).Without(Oval(0, -58, 17)), biscuit, 3.4);
            // The icing's hole is 22 wide to each side and the biscuit's is 17, so a ring of 5 of
            // bare biscuit shows round the hole.
            art.Form(Blob((-49, -58), (-40, -86), (-20, -100), (4, -108), (30, -98), (44, -78), (51, -54), (38, -32), (22, -12), (-4, -10), (-26, -18), (-42, -36)).Without(Oval(0, -58, 22)), new("#ff8fb8") { Shade = "#a82a68" }, 2.8,
                Gloss(Oval(-24, -88, 12, 7), .95, 2));
            var dice = new Dice(6);
            // Sixteen steps of 22.5 degrees go once round. The middles of the sprinkles lie 28 to
            // 43 from the centre, between the icing's hole at 22 and its outer points, the nearest
            // at about 46.
            for (var i = 0; i < 16; i++)
            {
                (double x, double y) = Around(0, -58, dice.Between(28, 43), i * 22.5);
                using (art.Place(x, y, dice.Between(0, 180))) art.Cord("M-4 0H4", 4, dice.Pick<Color>("#fff3c0", "#7fd6c8", "#b394f2", "#ffd25a"), 6.4, "#a8306c");
            }
            art.Line(Oval(0, -58, 17), 3.2, biscuit.Outline);
        }
    }

    protected override void Top(Drawing art)
    {
        art.ContactShadow(6, 5, 180, 12);
        art.Form(Box(-160, -98, 320, 100, 12), new("#ffd9a4") { Shade = "#b8603c", Outline = "#8a4440" }, 3.2,
            Dab("M-170 -52H170V-32H-170Z", "#fff6ee"), Dab("M-170 -38H170V-30H-170Z", "#ff8fb0"), Shade(Oval(180, -30, 90, 80), .45, 26), Crease("M-160 0H160", 9), Gloss(Oval(-110, -72, 30, 8), .8, 4));
        // Each repeat moves 44 + 40 = 84 to the left and ends at the height where it began. Four
        // of them make 336, exactly from 168 to -168, so another count needs other steps.
        art.Form($"M-168 -104H168V-92{Repeat(4, "c0 44 -44 44 -44 8c0 26 -40 26 -40 -8")}Z", new("#8a4a3c") { Shade = "#4a1f3c", Light = "#ffd0a8" }, 3, Glint("M-150 -94H140", 5, .8, 1.4));
        // The board she runs on. It spans -174 to 174 with its top at -116, which covers the level
        // that Act asks for, and its lower edge at -92 hides where the drips begin.
        art.Form(Box(-174, -116, 348, 24, 11), new("#a85c48") { Shade = "#5a2440", Light = "#ffd9b4" }, 3, Glint("M-158 -110H150", 5, .9, 1.4), Crease("M-174 -94H174", 6));
        foreach (var x in new[] { -120, -40, 40, 120 }) art.Form(Oval(x, -44, 13), Raspberry, 2.5, Shade(Oval(x + 6, -38, 9, 9), .5, 3), Gloss(Oval(x - 5, -49, 4, 3), .95, .8));
    }

    /// <summary>
    /// Paints with 0,0 at the middle of the foot, so x and foot only place the house. Walls and
    /// roof grow with width and height, while door and windows keep their size.
    /// </summary>
    private static void House(Drawing art, double x, double foot, double width, double height, Color roof, Color wall)
    {
        using Drawing.Scope _ = art.Place(x, foot);
        double w = width / 2;
        // With a width of 150 and a height of 120, w is 75: the walls stand at 63 to each side and
        // are 84 high, and the gable rises to 157.5. Height is thus not the top of the house.
        art.Dab($"M{-w * .84} 0V{-height * .7}L0 {-height - w * .5}L{w * .84} {-height * .7}V0Z", Blend.Slant(0, 0, 1, 1, (0, wall.Sunlit(.5)), (.5, wall), (1, wall.Mix("#d0708c", .5))));
        art.Dab($"M{-w * .84} -14H{w * .84}V0H{-w * .84}Z", "#fff6ee", .85);
        // icing runs down from the ridge
        art.Dab($"M0 {-height - w * .92}Q{w * .1} {-height - w * .9} {w * .16} {-height - w * .8}L{w * 1.06} {-height * .66}Q{w * 1.08} {-height * .52} {w * .92} {-height * .58}Q{w * .8} {-height * .5} {w * .72} {-height * .7}" +
            $"Q{w * .6} {-height * .66} {w * .5} {-height * .86}L0 {-height - w * .38}L{-w * .5} {-height * .86}Q{-w * .6} {-height * .66} {-w * .72} {-height * .7}Q{-w * .8} {-height * .5} {-w * .92} {-height * .58}Q{-w * 1.08} {-height * .52} {-w * 1.06} {-height * .66}L{-w * .16} {-height - w * .8}Q{-w * .1} {-height - w * .9} 0 {-height - w * .92}Z",
            Blend.Slant(0, 0, 1, 1, (0, roof.Sunlit(.7)), (.45, roof), (1, roof.Shaded(.25))));
        foreach ((double dotX, double dotY) in new[] { (-.72, .82), (-.42, 1.08), (.42, 1.08), (.72, .82) })
            art.Dab(Oval(dotX * w, -height * dotY, 6), Blend.Round(.35, .3, .8, (0, White), (1, "#fff0c0")));
        art.Dab(Box(-15, -54, 30, 54, 15, 1), "#b8607c");
        art.Dab(Box(-11, -50, 22, 50, 11, 1), Blend.Down((0, "#ffd98a"), (1, "#f59a7a")));
        art.Dab(Heart(0, -height + 4, 11), "#ff7aa0");
        foreach (var side in Sides)
        {
            // The window's inner edge lies at .55 * w - 11. In the narrowest house, with w 59,
            // that is 21.5, clear of the door's 15. Below a width of about 95 they would touch.
            art.Dab(Box(side * w * .55 - 11, -62, 22, 24, 8), "#fff6ee");
            art.Dab(Box(side * w * .55 - 7, -58, 14, 16, 5), "#ffd977");
        }
    }

    /// <summary>
    /// Height is measured to the middle of the disc, so the sweet ends 33 higher: with foot 512 and
    /// height 150 its top is at 329.
    /// </summary>
    private static void Lollipop(Drawing art, double x, double foot, double height, Color color)
    {
        art.Soft(x + 6, foot, 30, 7, "#b8609c", .5);
        art.Line($"M{x} {foot}V{foot - height}", 7, "#fff6ee");
        var y = foot - height;
        art.Dab(Oval(x, y, 33), Blend.Round(.35, .28, .8, (0, color.Sunlit(.7)), (.5, color), (1, color.Shaded(.3))));
        // The swirl starts in the middle and winds outwards. Its last point is about 25 away, so
        // the line stays on the disc of 33.
        art.Line(Curve((x, y), (x + 8, y - 4), (x + 6, y + 9), (x - 8, y + 9), (x - 14, y - 4), (x - 2, y - 17), (x + 17, y - 9), (x + 18, y + 11), (x, y + 24), (x - 22, y + 12)), 5, White, .8);
    }
}
