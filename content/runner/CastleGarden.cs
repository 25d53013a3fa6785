using static DrawingKit.Kit;

namespace World;

/// <summary>Lawns and roses behind the castle, in the morning.</summary>
sealed class CastleGarden() : Act("castle-garden")
{
    protected override void Far(Drawing art)
    {
        art.Air((0, "#3fa9e4"), (.24, "#86d2ee"), (.44, "#d2f0ea"), (.56, "#fff0cc"), (.7, "#ffd3bc"));
        art.SoftAcross(300, 300, 420, 300, "#fff6c8", .95);
        foreach ((int x, int y, double size) in new[] { (150, 130, .9), (470, 210, .7), (800, 110, 1.05), (1110, 190, .85), (1270, 90, .5) })
            foreach (var at in Landscape.Across(x, 170)) art.Cloud(at, y, size);
        art.Hill(372, [(26, 2, 0), (12, 3, 1.3)], "#b3a4ea", "#f6d4e4", 120);
        art.Hill(420, [(14, 1, 2), (10, 3, 0)], "#8fcbdc", "#cdeed6", 110);
        new Castle(art, haze: .22).Draw(660, 428, .62);
        foreach ((int x, int y, double size, string? color) in new[]
        {
            (40, 436, .9, "#7fcfa0"), (86, 440, 1.1, "#ffa9bc"), (140, 440, .9, "#6fc0a0"), (300, 440, .8, "#ffc59a"), (350, 444, 1.1, "#7fcfa0"), (400, 446, .9, "#6fc0a0"),
            (900, 446, 1, "#7fcfa0"), (950, 444, 1.2, "#ffa9bc"), (1010, 442, .9, "#6fc0a0"), (1170, 436, 1, "#ffc59a"), (1226, 436, 1.2, "#7fcfa0"),
        })
            art.Tree(x, y, size, color);
        art.Hill(446, [(7, 2, .4), (5, 5, 2)], "#a3e09a", "#8fd6a4", 120, "#fbffc0");
    }

    protected override void Middle(Drawing art)
    {
        art.Hill(478, [(10, 1, 0), (6, 3, 1)], "#8ddb84", "#5fc394", 110, "#f2ffb0");
        art.SoftAcross(240, 520, 220, 30, "#e6f78a", .8);
        art.SoftAcross(860, 530, 260, 34, "#e6f78a", .7);
        foreach (var x in new[] { 120, 760 }) Topiary(art, x, 500, 1, x == 120 ? 3 : 2);
        foreach (var x in new[] { 430, 1090 }) RoseArch(art, x, 506);
        Fountain(art, 590, 508);
        foreach ((int x, double size, string? color, string? petals) in new[] { (250, 1.1, "#55bd8a", "#ff9dba"), (930, 1.2, "#55bd8a", "#ffc59a"), (1250, 1, "#74cb80", "#fff0f0") })
            foreach (var at in Landscape.Across(x, 100)) art.Bush(at, 512, size, color, petals);
    }

    protected override void Near(Drawing art)
    {
        art.Hedge(566, 24, 44, 5, "#58c184", "#23897e", "#c8f08c", .3);
        var dice = new Dice(8);
        for (var i = 0; i < 260; i++)
        {
            double x = dice.Between(6, 1274), y = dice.Between(540, 640);
            art.Stamp("M0 0Q1 -6 8 -6Q7 1 0 0Z", x, y, y < 572 ? "#e2fba4" : "#1f7f78", y < 572 ? .6 : .4);
        }
        for (var i = 0; i < 46; i++)
        {
            double x = dice.Between(10, 1270), y = dice.Between(532, 600);
            Color petals = dice.Pick<Color>("#ff8fb0", "#ffd9e4", "#ffb37e", "#fff3c8");
            art.Dab(Oval(x + 1, y + 3, 7.5), "#1f7a74", .45);
            for (var turn = 0; turn < 360; turn += 72)
            {
                (double petalX, double petalY) = Around(x, y, 4.6, turn);
                art.Dab(Oval(petalX, petalY, 4), petals);
            }
            art.Dab(Oval(x, y, 2.6), "#ffd25a");
        }
    }

    protected override void Soil(Drawing art, int number, Dice dice)
    {
        art.Dab($"M-20 0H{CHUNK + 20}V200H-20Z", Blend.Between(0, 0, 0, 180, (0, "#d98a5e"), (.5, "#b8646a"), (1, "#8a4674")));
        for (var i = 0; i < 9; i++)
        {
            double x = 60 + i * 80 + dice.Between(-14, 14), y = dice.Between(74, 126), size = dice.Between(13, 24);
            art.Form(Blob((x - size, y), (x - size * .5, y - size * .62), (x + size * .5, y - size * .66), (x + size, y), (x + size * .4, y + size * .6), (x - size * .5, y + size * .6)),
                new("#eab08a") { Shade = "#8a3f6c" }, 2.2, "#8f4a5e", Crease($"M{x - size} {y + size * .6}H{x + size}", size * .4, .5, 3), Glint($"M{x - size * .6} {y - size * .3}Q{x} {y - size * .7} {x + size * .5} {y - size * .4}", 3.4, .7, 1));
        }
        if (number == 3) Burrow(art, 410, 92);
        if (number is 2 or 4)
            art.Form(Egg(number * 170, 74, 34, 42), number == 2 ? "#ffb0c8" : "#a8ead6", 2.4, Dab(Oval(number * 170 - 6, 98, 4), White, .8), Dab(Oval(number * 170 + 7, 88, 3), White, .8), Shade(Oval(number * 170 + 12, 106, 14, 18), .5, 4));

        Shape lawn = Fringe(-14, 22, dice, 12, 34, 34);
        art.Dab(Fringe(-4, 30, new Dice(number), 14, 34, 44), "#7d3b62", .4);
        art.Form(lawn, new("#6fce6a") { Paint = Blend.Between(0, -14, 0, 54, (0, "#c2ee7c"), (.28, "#8edb72"), (.6, "#4fb873"), (1, "#2f9a80")) }, 2.6, "#2a7a6a",
            Dab($"M-20 -14H{CHUNK + 20}V6H-20Z", "#e4fa98", .55), Glint($"M-20 -11H{CHUNK + 20}", 4, .8, 1, "#fbffd0"));
        for (var i = 0; i < 16; i++) art.Tuft(dice.Between(30, 770), dice.Between(-8, 6), dice.Between(.6, 1), dice.Pick<Color>("#4fae6e", "#3f9f78", "#eaff9c"));
        for (var i = 0; i < 3 + number; i++)
            art.Flower(dice.Between(40, 760), dice.Between(-12, -8), dice.Between(.7, .95), dice.Pick<Color>("#ff8fb0", "#ffd9e4", "#ffb37e", "#b79cf2"));
    }

    /// <summary>A butterfly.</summary>
    protected override void Flyer(Drawing art)
    {
        Material wing = new("#ff9ec4") { Shade = "#b23a86" }, lower = new("#ffc98a") { Shade = "#c4602c" };
        using (art.Place(0, 0, -14))
        {
            art.Form("M4 2C14 -6 46 4 42 26C38 46 10 36 4 8Z", lower, 2.6, Gloss(Oval(26, 14, 7, 5), .7));
            art.Form("M2 -2C4 -36 40 -62 54 -40C62 -24 32 2 4 4Z", wing, 2.6, Dab(Oval(38, -34, 8), "#fff3c8", .9), Gloss(Oval(24, -34, 8, 6), .7));
            art.Form("M-2 4C-14 0 -40 14 -32 32C-24 46 -6 30 0 10Z", lower, 2.6);
            art.Form("M0 -2C-8 -34 -38 -50 -48 -32C-54 -16 -28 4 -2 4Z", wing, 2.6, Dab(Oval(-32, -26, 7), "#fff3c8", .9), Gloss(Oval(-22, -28, 7, 5), .7));
            art.Line("M-4 -14Q-12 -30 -22 -32M2 -14Q2 -32 -6 -38", 2.6, "#5c2a78");
            art.Form(Oval(0, 2, 6, 19), Lilac, 2.6, Gloss(Oval(-2, -4, 2, 5)));
            art.Form(Oval(-1, -16, 8), Lilac, 2.6);
            art.Dab(Oval(-4, -17, 2.4), "#2c1440");
        }
    }

    /// <summary>A dandelion's parachutes.</summary>
    protected override void Floater(Drawing art)
    {
        foreach ((double x, double y, double size, double turn) in new[] { (-18.0, -8.0, 1.0, -12.0), (30, 14, .72, 10), (16, -38, .56, 20) })
            using (art.Place(x, y, turn, size))
            {
                art.Glow(0, -16, 34, White, "#fff6d8", .55);
                for (var spread = -70; spread <= 70; spread += 20)
                {
                    (double tipX, double tipY) = Around(0, 6, 34, spread - 90);
                    art.Line($"M0 6Q{tipX * .3} {tipY * .6} {tipX} {tipY}", 2.4, White, .95);
                    art.Dab(Oval(tipX, tipY, 3.6), White);
                }
                art.Line("M0 6V34", 2.6, "#e8d2a4");
                art.Dab(Oval(0, 38, 3.4, 6.5), "#a8704c");
            }
    }

    protected override void Above(Drawing art)
    {
        art.Dab($"M0 {-ABOVE}H{TILE}V4H0Z", Blend.Between(0, -ABOVE, 0, 0, (0, "#4a5cc4"), (.5, "#3f86d8"), (1, "#3fa9e4")));
        Strew(5, 5, -820, -130, (x, y, dice) => art.Cloud(x, y, dice.Between(.6, 1.1)));
    }

    protected override void Below(Drawing art)
    {
        art.Dab($"M0 0H{TILE}V{BELOW}H0Z", Blend.Between(0, 0, 0, BELOW, (0, "#8a4674"), (1, "#4a2a68")));
        Strew(9, 16, 60, BELOW - 60, (x, y, dice) =>
        {
            var size = dice.Between(16, 34.0);
            art.Form(Blob((x - size, y), (x - size * .5, y - size * .62), (x + size * .5, y - size * .66), (x + size, y), (x + size * .4, y + size * .6), (x - size * .5, y + size * .6)),
                new("#a86a88") { Shade = "#5a2a6c" }, 2.2, "#6a3568", Glint($"M{x - size * .6} {y - size * .3}Q{x} {y - size * .7} {x + size * .5} {y - size * .4}", 3.4, .5, 1));
        });
    }

    /// <summary>Petals.</summary>
    protected override void Air(Drawing art, int number) =>
        art.Dab("M-13 6C-14 -8 2 -16 14 -8C12 6 0 14 -13 6Z", number == 1 ? Blend.Slant(0, 0, 1, 1, (0, "#ffe4ea"), (1, "#ff9dba")) : Blend.Slant(0, 0, 1, 1, (0, "#fffbe8"), (1, "#ffc79a")));

    protected override void Low(Drawing art)
    {
        art.ContactShadow(8, 4, 70, 10);
        foreach ((int x, double size, Material? rose) in new[] { (-30, 1, Rose), (34, .84, new Material("#ffb25e") { Shade = "#b2433c" }) })
            using (art.Place(x, 0, scale: size))
            {
                foreach ((int leafX, int leafY, int turn) in new[] { (-22, -66, -30), (22, -66, 30), (0, -74, 0) })
                    art.Form($"M{leafX} -48Q{leafX - 22} {leafY - 6} {leafX} {leafY - 14}Q{leafX + 22} {leafY - 6} {leafX} -48Z", "#5cc080", 2.2, "#2f7a5c");
                foreach ((int roseX, int roseY, double bloom) in new[] { (-18, -66, .9), (17, -68, .85), (0, -80, 1.05) }) art.Rose(roseX, roseY, bloom, rose);
                art.Form("M-30 -44H30L22 -4Q0 4 -22 -4Z", new("#f2a27a") { Shade = "#9a3a5c" }, 3, Shade(Oval(24, -14, 18, 34), .5, 6), Line("M-30 -22Q0 -14 30 -22", 5, Cream), Glint("M-20 -34L-16 -10", 5));
                art.Form(Box(-34, -52, 68, 13, 5), new("#ffc090") { Shade = "#9a3a5c" }, 3, Crease("M-34 -40H34", 4), Glint("M-28 -48H20", 3.4));
                art.Dab(Heart(0, -23, 6), "#ff5d92");
            }
    }

    protected override void High(Drawing art)
    {
        art.ContactShadow(-88, 3, 26, 6);
        art.ContactShadow(100, 3, 26, 6);
        foreach (var x in new[] { -94, 94 })
        {
            art.Form(Box(x - 8, -284, 16, 286, 5), Cream, 2.8, Crease($"M{x + 6} -284V2", 6), Line($"M{x - 20} 0L{x + 20} -24M{x - 20} -40L{x + 20} -64M{x - 20} -80L{x + 20} -104M{x - 20} -120L{x + 20} -144M{x - 20} -160L{x + 20} -184", 6, "#ff9dba"));
            art.Knob(x, -292, 10);
        }
        // the sign hangs so low that only a slide leads under it
        art.Cord("M-60 -262V-206M60 -262V-206", 4, Gold, 8, "#8a4a3c");
        art.Form(Box(-86, -212, 172, 70, 18), new("#ff86ab") { Shade = "#a82a68" }, 3.4, Line(Box(-86, -212, 172, 70, 18), 15, Gold), Shade(Oval(80, -150, 70, 26), .45, 9), Glint("M-62 -196H30", 5));
        art.Form("M0 -152L-24 -178H-9V-198H9V-178H24Z", Cream, 2.6);
        art.Form("M-112 -262Q0 -316 112 -262L106 -240Q0 -286 -106 -240Z", "#5cc080", 3, "#2f7a5c", Shade("M-112 -240Q0 -280 112 -240V-230H-112Z", .5, 5), Glint("M-96 -264Q0 -304 80 -274", 5));
        foreach ((int x, int y, double size, Material? color) in new[] { (-98, -252, 1.15, Rose), (-62, -274, .95, Apricot), (-24, -284, 1.2, Rose), (18, -284, 1, new Material("#fff0e4")), (56, -275, 1.15, Rose), (96, -254, 1.1, Apricot) })
            art.Rose(x, y, size, color);
    }

    protected override void Wide(Drawing art)
    {
        art.ContactShadow(6, 6, 156, 12);
        var dice = new Dice(4);
        for (var i = 0; i < 11; i++)
        {
            double x = -124 + i * 25, top = -70 - dice.Between(0, 22);
            Material tulip = dice.Pick(Rose, Gold, Lilac, Raspberry);
            art.Line($"M{x} -30V{top}", 5, "#2f8a6c");
            art.Flat($"M{x} -34Q{x - 16} -48 {x - 13} -64Q{x} -56 {x} -34Z", "#5cc080", 2, "#2f7a5c");
            art.Form($"M{x - 12} {top - 10}Q{x - 5} {top - 6} {x} {top - 14}Q{x + 5} {top - 6} {x + 12} {top - 10}Q{x + 15} {top + 12} {x} {top + 12}Q{x - 15} {top + 12} {x - 12} {top - 10}Z", tulip, 2.4, Gloss(Oval(x - 5, top, 2.6, 5), .8, 1));
        }
        art.Form(Box(-146, -42, 292, 44, 12), Cream, 3.2, Crease("M-146 -4H146", 10), Line("M-98 -42V2M-49 -42V2M0 -42V2M49 -42V2M98 -42V2", 2.4, "#b88aa8"), Shade(Oval(146, -10, 60, 30), .4, 10), Glint("M-134 -34H120", 5));
        art.GoldBar(-150, -50, 300, 13, 2.4);
        foreach (var x in new[] { -122, 0, 122 }) art.Jewel(x, -20, 8, "#ff7aa8");
    }

    protected override void Moving(Drawing art)
    {
        art.ContactShadow(4, 4, 66, 9);
        using (art.Group("ride", pivot: (0, -10)))
        {
            Material yellow = new("#ffd45c") { Shade = "#c4552c" };
            art.Form("M34 -70Q66 -96 70 -72Q72 -40 34 -30Z", yellow, 3);
            art.Form("M-62 -58C-50 -74 -20 -70 6 -74C40 -80 62 -64 56 -42C50 -20 -44 -20 -56 -34Z", yellow, 3.2, Shade("M-60 -26H60V-50Q0 -20 -60 -40Z", .5, 7));
            art.Form(Oval(-34, -92, 34, 32), yellow, 3.2, Shade(Oval(-14, -76, 20, 18), .4, 7), Gloss(Oval(-46, -108, 11, 7)));
            art.Form("M-62 -92Q-88 -92 -84 -82Q-74 -74 -58 -80Z", "#ff9b4a", 2.8, Glint("M-78 -87H-66", 3));
            art.Dab(Oval(-46, -96, 5.5, 7.5), Ink);
            art.Dab(Oval(-48, -99, 2), White);
            art.Soft(-34, -82, 9, 6, "#ff7a6a", .7);
            art.Form("M2 -58Q30 -70 42 -50Q30 -34 10 -40Z", new("#ffe08a") { Shade = "#c4552c" }, 2.6, Crease("M14 -44Q30 -44 40 -52", 4));
            art.Form(Crown(-32, -118, 34, 24), Gold, 2.6, Glint("M-44 -122H-22", 3));
            art.Form(Box(-58, -32, 118, 14, 6), new("#ff86ab") { Shade = "#a82a68" }, 3, Glint("M-48 -28H40", 3));
        }
        foreach (var x in new[] { -36, 38 })
            using (art.Group(x < 0 ? "turn" : "turn-2", pivot: (x, -15)))
            {
                art.Form(Oval(x, -15, 16), Teal, 3, Line($"M{x - 16} -15H{x + 16}M{x} -31V1", 4, Cream));
                art.Knob(x, -15, 5);
            }
    }

    protected override void Top(Drawing art)
    {
        art.ContactShadow(6, 5, 180, 12);
        art.Form(Box(-160, -100, 320, 102, 10), Cream, 3.2, Dab("M-170 -100H170V4H-170Z", "#f6cdb8", .35), Crease("M-160 -4H160", 12), Shade(Oval(180, -30, 90, 80), .42, 26),
            Line("M-160 -64H160M-160 -30H160M-110 -100V-64M-30 -100V-64M60 -100V-64M124 -100V-64M-70 -64V-30M14 -64V-30M96 -64V-30M-118 -30V0M-30 -30V0M58 -30V0M128 -30V0", 2.4, "#b88aa8", .8),
            Gloss(Oval(-92, -80, 40, 10), .9, 4), Gloss(Oval(-28, -48, 30, 8), .8, 4));
        Shape ivy = $"M-166 -100H166V-92{Repeat(8, "c0 26 -41.5 26 -41.5 0")}Z";
        art.Form(ivy, new("#5cc080") { Outline = "#2f7a5c" }, 3, Shade("M-166 -76H166V-98H-166Z", .35, 5));
        art.Form(Box(-172, -116, 344, 24, 11), new("#8fdc78") { Outline = "#2f7a5c", Shade = "#1f7a74" }, 3, Glint("M-158 -110H150", 5, .9, 1.4, "#f6ffc0"), Crease("M-172 -94H172", 6));
        foreach ((int x, int y) in new[] { (-140, -76), (-62, -80), (22, -76), (104, -80) }) art.Rose(x, y, .8, Rose);
        art.Form("M-20 -54H20V-10L0 -24L-20 -10Z", Raspberry, 2.6, Glint("M-14 -48V-22", 4));
        art.Dab(Crown(0, -32, 22, 14, 1.5), "#ffe08a");
    }

    /// <summary>Somebody lives down here.</summary>
    private static void Burrow(Drawing art, double x, double y)
    {
        Shape room = Oval(x, y, 74, 33);
        art.Form(room, new("#5d2f5c") { Shade = "#2f1450" }, 3, "#6d3350");
        using (art.Inside(room))
        {
            art.Soft(x - 4, y, 70, 38, "#ffc46a", .9);
            art.Form(Oval(x, y + 36, 86, 18), "#e8a878", 2, "#8f4a5e");
            art.Form(Box(x - 56, y - 4, 10, 28, 4), Honey, 2.2);
            art.Form(Box(x - 48, y + 4, 52, 20, 7), Rose, 2.2, Dab(Box(x - 48, y + 4, 15, 20, 6), Cream), Dab(Heart(x - 14, y + 15, 5), Cream));
            art.Form(Box(x + 22, y + 2, 30, 6, 3), Honey, 2);
            art.Cord($"M{x + 37} {y + 8}V{y + 22}", 4, "#eda65c", 7.5, "#8a3f4a");
        }
        art.Cord($"M{x + 6} {y - 33}V{y - 22}", 2.4, "#f7b63a", 5, "#8a4a2c");
        art.Form(Oval(x + 6, y - 15, 8), "#fff6cc", 2.2, "#a8602c");
        using (art.Place(x + 37, y - 4, 80, .62))
        {
            art.Line("M0 -18L-6 -30M0 -18V-32M0 -18L7 -29", 5, "#5fc080");
            art.Form("M-9 -18Q0 -26 9 -18Q7 8 0 22Q-7 8 -9 -18Z", new("#ff9b4a") { Shade = "#b2433c" }, 3);
        }
    }

    private static void Topiary(Drawing art, double x, double y, double size, int balls)
    {
        using Drawing.Scope _ = art.Place(x, y, scale: size);
        art.Soft(10, 0, 60, 12, "#1f6f6a", .5);
        art.Line($"M0 -10V{-58 - (balls - 1) * 46}", 7, "#a5735a");
        for (var i = 0; i < balls; i++)
            art.Dab(Oval(0, -58 - i * 46, 34 - i * 7), Blend.Round(.3, .22, .85, (0, "#e0f79a"), (.5, "#63c487"), (1, "#2b8a86")));
        var dice = new Dice(balls);
        for (var i = 0; i < balls * 16; i++)
        {
            (double leafX, double leafY) = Around(0, -58 - i / 16 * 46, dice.Between(4, 29.0 - i / 16 * 7), dice.Between(0, 360.0));
            art.Stamp("M0 0Q1 -6 8 -6Q7 1 0 0Z", leafX - 4, leafY + 3, leafX + leafY + 58 + i / 16 * 46 < 4 ? "#ecffb4" : "#1f7f78", .55);
        }
        art.Dab(Crown(0, -58 - (balls - 1) * 46 - (34 - (balls - 1) * 7) + 5, 26, 20, 2), "#ffcf5a");
        art.Dab("M-24 -26H24L17 2H-17Z", Blend.Slant(0, 0, 1, 0, (0, "#fff3dc"), (1, "#d9a0bc")));
        art.Dab(Box(-27, -32, 54, 9, 4), "#ffe9c8");
    }

    private static void RoseArch(Drawing art, double x, double y)
    {
        using Drawing.Scope _ = art.Place(x, y);
        art.Line("M-52 0V-92Q-52 -150 0 -150Q52 -150 52 -92V0", 12, Blend.Between(-60, 0, 60, 0, (0, "#fff3dc"), (1, "#dba6c4")));
        art.Line("M-52 0V-92Q-52 -150 0 -150Q52 -150 52 -92V0", 16, "#5cc080", .8, stitches: "18 14");
        var dice = new Dice((int)x);
        for (var i = 0; i < 22; i++)
        {
            (double roseX, double roseY) = i < 5 ? (-52, -8 - i * 18.0) : i > 16 ? (52, -8 - (i - 17) * 18.0) : Around(0, -94, 53, 180 + (i - 5) * 16.4);
            art.Dab(Oval(roseX + dice.Between(-5, 5.0), roseY, dice.Between(6, 9.0)), Blend.Round(.35, .3, .8, (0, "#fff0f4"), (1, dice.Pick<Color>("#ff8fb0", "#ff9fae", "#ffb98a"))));
        }
    }

    private static void Fountain(Drawing art, double x, double y)
    {
        using Drawing.Scope _ = art.Place(x, y);
        Paint stone = Blend.Between(-80, 0, 80, 0, (0, "#fff6e4"), (.5, "#f3d6d4"), (1, "#c99cc8"));
        art.Soft(10, 2, 110, 16, "#1f6f6a", .5);
        art.Dab("M-10 -110H10L16 -16H-16Z", stone);
        art.Dab("M-86 -34H86Q80 0 50 2H-50Q-80 0 -86 -34Z", stone);
        art.Dab(Oval(0, -34, 86, 13), "#fff6e4");
        art.Dab(Oval(0, -33, 76, 9), Blend.Down((0, "#4fb6dc"), (1, "#a8eaf0")));
        art.Dab("M-42 -88H42Q34 -64 0 -64Q-34 -64 -42 -88Z", stone);
        art.Dab(Oval(0, -88, 42, 7), Blend.Down((0, "#6fcbe4"), (1, "#c8f4f4")));
        foreach (var side in Sides)
        {
            art.Line($"M{side * 36} -86Q{side * 58} -78 {side * 60} -38", 5, "#d8f8fa", .85);
            art.Line($"M0 -122Q{side * 20} -142 {side * 28} -92", 4, "#e4fbfb", .9);
        }
        art.Dab(Egg(0, -134, 20, 26), Blend.Round(.35, .3, .8, (0, "#fff0f4"), (1, "#ff94ba")));
    }
}
