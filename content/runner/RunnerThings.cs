/*
 * Paints what a runner collects, wears and reaches as vector drawings, from jewels and power-ups
 * to a chest, a portal and a progress ring. Reading All runs the private painters, which create a
 * Drawing under a path-like name, fill it and return it; Sign only adds to the drawing of PowerUp.
 * Later calls lie over earlier ones, so the order of statements is the order of depth. Named
 * groups with a pivot hold the parts that can move by themselves, and what is painted outside them
 * stays put. The table of power materials is shared and only read.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What the runner picks up, wears and reaches. Floating things lie about 0,0; standing ones stand on it.</summary>
static class RunnerThings
{
    /// <summary>
    /// The list is built anew on each read. A power in the inner array yields two drawings, sign
    /// first and aura second, so three names make six. A name added there needs an entry in powers
    /// too, or the lookup throws KeyNotFoundException.
    /// </summary>
    public static Drawing[] All =>
    [
        Jewel("story"), Jewel("endless"), RareCoin(), Marker("coins"), Marker("princess"),
        .. new[] { "boost", "magnet", "shield" }.SelectMany(power => new[] { PowerUp(power), Aura(power) }), ShieldBubble(), Chest(), Portal(), Ring("ring"), Ring("fill"),
    ];

    /// <summary>
    /// Read by PowerUp and Aura, so that a bubble and its aura agree in colour. Sign chooses by
    /// name alone: a new key shows the shield until it has a case of its own.
    /// </summary>
    private static readonly Dictionary<string, Material> powers = new()
    {
        ["boost"] = new("#ffb347") { Shade = "#c4452c" }, ["magnet"] = new("#ff6f9c") { Shade = "#a82a68" }, ["shield"] = new("#5fc8e8") { Shade = "#2f5fb0" },
    };

    /// <summary>Shows how much is missing to the next reward: the empty ring, and what fills it.</summary>
    private static Drawing Ring(string part)
    {
        var art = new Drawing($"ui/reward-{part}", 112, 112, left: -56, top: -56);
        if (part == "fill")
        {
            // Same radius as the dark groove of the empty ring, and 10 wide against its 11, so a
            // thin dark edge remains around the fill.
            art.Line(Oval(0, 0, 43), 10, "#ffc23a");
            art.Line(Oval(0, 0, 45), 3, "#fff6c4", .9);
            return art;
        }
        art.Dab(Oval(0, 4, 52), "#3a1560", .5);
        art.Form(Oval(0, 0, 51), new("#7a3fc0") { Shade = "#4a2478" }, 4, "#4a2478");
        art.Dab(Oval(0, 0, 37), "#fff0dc");
        art.Line(Oval(0, 0, 43), 11, "#3f1d70");
        return art;
    }

    private static Drawing Jewel(string look)
    {
        // Only "story" gives the crowned egg; any other look falls to the heart.
        var art = new Drawing($"runner/collectible/{look}", 72, 76, left: -36, top: -38);
        art.Glow(0, 0, 34, "#fff6c4", "#ffd257", .75);
        using (art.Group("jewel", pivot: (0, 0)))
            if (look == "story")
            {
                art.Form(Egg(0, -27, 40, 52), new("#ff8fb8") { Shade = "#a82a78" }, 3, Line("M-30 4L-15 -4L-5 6L6 -4L16 6L30 -4", 5, "#fff3d0"),
                    Shade(Oval(14, 12, 14, 22), .5, 5), Gloss(Oval(-8, -14, 5, 7)));
                art.Form(Crown(0, -17, 22, 16, 1.6), Gold, 2.2, Glint("M-8 -20H7", 2.4));
            }
            else
            {
                art.Form(Heart(0, 0, 27), new("#7f8cf6") { Shade = "#4a2aa0" }, 3, Dab(Polygon(2, (-14, -10), (0, -2), (14, -10), (0, 18)), "#b8c8ff", .55), Shade(Oval(16, 8, 14, 18), .5, 5), Gloss(Oval(-12, -12, 6, 5)));
                art.Twinkle(12, -12, 8, White);
            }
        return art;
    }

    private static Drawing RareCoin()
    {
        var art = new Drawing("runner/collectible/rare-coin", 104, 104, left: -52, top: -52);
        art.Glow(0, 0, 50, "#fff6c4", "#ffb83a", .95);
        using (art.Group("jewel", pivot: (0, 0)))
        {
            art.Form(Oval(0, 0, 36), Gold, 3.4, Line(Oval(0, 0, 28), 3, "#c4652c", .6), Shade(Oval(16, 18, 24, 20), .5, 8), Gloss(Oval(-15, -18, 10, 7)));
            art.Form(Crown(0, 13, 38, 28, 3), new("#ff6f9c") { Shade = "#a82a68" }, 2.6, Glint("M-13 8H10", 3.4));
            foreach ((int x, int y) in new[] { (-16, -10), (0, -17), (16, -10) }) art.Form(Oval(x, y, 4), Cream, 1.8);
        }
        foreach ((int x, int y, int size) in new[] { (-32, -30, 12), (34, -22, 9), (28, 32, 10) }) art.Twinkle(x, y, size, "#fffbe0");
        return art;
    }

    /// <summary>Stands where a reward waits: at the end of a level or between them.</summary>
    private static Drawing Marker(string prize)
    {
        var art = new Drawing($"runner/reward-marker/{prize}", 130, 200, left: -40, top: -190);
        art.ContactShadow(3, 2, 26, 6);
        art.Form(Box(-5, -176, 10, 178, 4), Cream, 2.8, Line("M-9 0L9 -16M-9 -30L9 -46M-9 -60L9 -76M-9 -90L9 -106M-9 -120L9 -136M-9 -150L9 -166", 5, "#ff9dba"), Crease("M4 -176V2", 4));
        art.Knob(0, -180, 8);
        // The pivot is at the pole, about halfway along the cloth's edge from -170 to -106, so the
        // flag can move without coming off.
        using (art.Group("flag", pivot: (4, -140)))
        {
            // "coins" gives teal cloth with a coin, any other prize raspberry with the crowned
            // egg. Both tests on prize have to agree, or cloth and sign no longer match.
            art.Form("M5 -170Q34 -182 52 -170T84 -166L72 -136L84 -108Q62 -102 46 -110T5 -106Z", prize == "coins" ? Teal : Raspberry, 3, Shade("M5 -106H90V-130Q40 -112 5 -126Z", .45, 6), Glint("M10 -162Q34 -172 54 -162", 4));
            if (prize == "coins")
            {
                art.Form(Oval(38, -138, 19), Gold, 2.6, Gloss(Oval(32, -146, 5, 4)));
                art.Dab(Crown(38, -130, 20, 14, 1.5), "#c4652c");
            }
            else
            {
                art.Form(Egg(38, -162, 34, 44), Cream, 2.6, Line("M14 -134L28 -142L38 -132L48 -142L62 -134", 4, "#ff8fb0"), Gloss(Oval(31, -150, 4, 5)));
                art.Form(Crown(38, -153, 20, 14, 1.5), Gold, 2);
            }
        }
        return art;
    }

    private static Drawing PowerUp(string power)
    {
        var art = new Drawing($"runner/power-up/{power}", 116, 116, left: -58, top: -58);
        Material color = powers[power];
        art.Glow(0, 0, 57, color.Color.Sunlit(.6), color.Color, .7);
        using (art.Group("bubble", pivot: (0, 0)))
        {
            // The body comes first, then the sign, then rims and highlights, so the sign seems to
            // be inside the bubble. The sign's nested group lets it move by itself and still go
            // along with the bubble.
            art.Dab(Oval(0, 0, 46), Blend.Round(.42, .38, .66, (0, White.Veil(.55)), (.7, color.Color.Sunlit(.5).Veil(.5)), (1, color.Color.Veil(.9))));
            using (art.Group("sign", pivot: (0, 0)))
                Sign(art, power);
            art.Line(Oval(0, 0, 46), 4.4, color.Outline);
            art.Line(Oval(0, 0, 43), 3, "#fff6c4", .9);
            art.Dab(Oval(-20, -29, 13, 7), White, .95);
            art.Dab(Oval(-33, -16, 4, 5), White, .85);
        }
        return art;
    }

    private static void Sign(Drawing art, string power)
    {
        switch (power)
        {
            case "boost":
                art.Form("M-30 14C-36 2 -24 -6 -16 -2C-12 -18 12 -18 15 -4C28 -8 36 6 28 16Q0 24 -30 14Z", Cream, 2.6, Shade("M-34 18H32V8Q0 18 -34 8Z", .35, 3));
                art.Form("M-2 -32H18L8 -14H22L-8 16L0 -6H-14Z", Gold, 2.8, Glint("M2 -28L-7 -10", 3.4));
                break;
            case "magnet":
                using (art.Place(0, 2, -28))
                {
                    art.Form("M-24 -24V4A24 24 0 0 0 24 4V-24H9V4A9 9 0 0 1 -9 4V-24Z", new("#ff4f78") { Shade = "#8a1f5c" }, 3, Shade("M10 -24V10L-10 26H30V-24Z", .35, 5), Glint("M-19 -8V6Q-18 14 -11 20", 4));
                    // The caps are 15 wide from -24 and from 9, just like the arms of the
                    // horseshoe, whose arcs have the radii 24 and 9.
                    foreach (var x in new[] { -24, 9 }) art.Form(Box(x, -27, 15, 13, 3), Cream, 2.6);
                }
                break;
            default:
                // The outline is given twice, as the shape and as the gold line along it; change
                // both together.
                art.Form("M0 -30Q14 -20 28 -22Q32 14 0 32Q-32 14 -28 -22Q-14 -20 0 -30Z", Sky, 3, Line("M0 -30Q14 -20 28 -22Q32 14 0 32Q-32 14 -28 -22Q-14 -20 0 -30Z", 9, Gold), Shade(Oval(18, 12, 14, 24), .45, 5), Glint("M-17 -10Q-18 4 -8 16", 4));
                art.Dab(Heart(0, -2, 10), Cream);
                break;
        }
    }

    /// <summary>Pulses behind her while the power lasts.</summary>
    private static Drawing Aura(string power)
    {
        var art = new Drawing($"runner/aura/{power}", 300, 300, left: -150, top: -150);
        Color color = powers[power].Color;
        art.Dab(Oval(0, 0, 146), Blend.Round((0, color.Sunlit(.8).Veil(.85)), (.5, color.Sunlit(.4).Veil(.6)), (.8, color.Veil(.3)), (1, color.Veil(0))));
        // Twelve rays, 30 degrees apart and 12 wide, by turns 144 and 124 long: i = 1 has its
        // corners at 24 and 36 degrees, 124 out.
        for (var i = 0; i < 12; i++)
        {
            ((double X, double Y) left, (double X, double Y) right) = (Around(0, 0, 144 - i % 2 * 20, i * 30 - 6), Around(0, 0, 144 - i % 2 * 20, i * 30 + 6));
            art.Dab($"M0 0L{left.X} {left.Y}L{right.X} {right.Y}Z", Blend.Around(0, 0, 142, 142, (0, White.Veil(0)), (.5, color.Sunlit(.8).Veil(.75)), (1, color.Veil(0))));
        }
        // Ten small signs, 36 degrees apart. The remainder scatters their distances between 96 and
        // 124 without chance, so the picture stays the same on each build: i = 5 gives 185 % 30 =
        // 5, so 101 out at 194 degrees.
        for (var i = 0; i < 10; i++)
        {
            (double x, double y) = Around(0, 0, 96 + i * 37 % 30, i * 36 + 14);
            if (power == "magnet") art.Dab(Heart(x, y, 8), "#fff0f4", .95);
            else if (power == "shield") art.Dab(Oval(x, y, 5), "#f0fcff", .95);
            else art.Twinkle(x, y, 12, "#fffbe0", .95);
        }
        return art;
    }

    private static Drawing ShieldBubble()
    {
        // The scope opened next lasts until the method returns, so the whole bubble is one group.
        var art = new Drawing("runner/bubble/shield", 290, 290, left: -145, top: -145);
        using Drawing.Scope _ = art.Group("bubble", pivot: (0, 0));
        art.Dab(Oval(0, 0, 138), Blend.Round(.42, .4, .64, (0, "#ffffff".Veil(.02)), (.66, "#bff0ff".Veil(.14)), (.88, "#a8c8ff".Veil(.4)), (1, "#e0b8ff".Veil(.7))));
        art.Line(Oval(0, 0, 137), 5, "#5f8fe0", .85);
        art.Line(Oval(0, 0, 132), 3.4, "#f4feff", .9);
        art.Line("M-112 -46A122 122 0 0 1 -50 -108", 13, White, .9);
        art.Line("M-118 -18A120 120 0 0 1 -118 -22", 12, White, .85);
        art.Line("M56 106A120 120 0 0 0 108 50", 8, "#ffd9f4", .75);
        foreach (var turn in new[] { -90, 0, 90, 180 })
        {
            (double x, double y) = Around(0, 0, 136, turn + 36);
            art.Form(Heart(x, y, 9), Rose, 2.4, Gloss(Oval(x - 4, y - 4, 2.6, 2), .95, .5));
        }
        return art;
    }

    private static Drawing Chest()
    {
        var art = new Drawing("runner/chest/chest", 300, 320, left: -150, top: -300);
        art.ContactShadow(8, 4, 124, 15);
        using (art.Group("glow", pivot: (0, -100)))
        {
            art.Glow(0, -120, 148, "#fff6c4", "#ffc04a", .9);
            // The rays point up, as y grows downwards: nine of them, 8 degrees wide at steps of
            // 20, go from -170 to -2.
            for (var i = 0; i < 9; i++)
            {
                ((double X, double Y) left, (double X, double Y) right) = (Around(0, -100, 176, -170 + i * 20), Around(0, -100, 176, -162 + i * 20));
                art.Dab($"M0 -100L{left.X} {left.Y}L{right.X} {right.Y}Z", Blend.Around(0, -100, 176, 176, (0, "#fffbe0".Veil(.9)), (1, "#fff0b8".Veil(0))));
            }
        }
        Material wood = new("#b98af0") { Shade = "#5a2f9a" };
        art.Form("M-100 -96H100L92 -70H-92Z", "#5a2f78", 3.2);
        // The treasure lies between the dark inside, painted just before, and the front, painted
        // after. The front hides its lower part, so moving this group alone lets the treasure rise
        // out of the chest.
        using (art.Group("treasure", pivot: (0, -80)))
        {
            art.Form("M-92 -78C-84 -112 -40 -128 0 -128C40 -128 84 -112 92 -78Z", Gold, 3, Shade(Oval(60, -84, 44, 24), .5, 8));
            foreach ((int x, int y) in new[] { (-64, -96), (-30, -110), (8, -116), (44, -106), (70, -92), (-46, -84), (-6, -92), (30, -86) })
                art.Form(Oval(x, y, 15, 12), Gold, 2.2, Line(Oval(x, y, 9, 7), 2, "#c4652c", .6), Gloss(Oval(x - 5, y - 5, 4, 2.6), .95, .8));
            art.Jewel(-18, -122, 13, "#ff5d92");
            art.Jewel(54, -118, 11, "#6fb7f2");
        }
        art.Form("M-104 -92H104L92 -12Q90 2 76 2H-76Q-90 2 -92 -12Z", wood, 3.4, Shade("M-110 6H110V-24H-110Z", .4, 9), Shade(Oval(96, -40, 36, 60), .4, 9), Line("M-60 -92L-54 4M60 -92L54 4", 3, "#5a2f9a", .5), Glint("M-92 -78L-84 -22", 5));
        art.GoldBar(-110, -100, 220, 18, 2.8);
        art.GoldBar(-96, -14, 192, 16, 2.8);
        // The pivot is on the lid's lower edge, so that it can open there; the crown and its
        // pearls go with it.
        using (art.Group("lid", pivot: (0, -98)))
        {
            art.Form("M-108 -98C-112 -160 -62 -186 0 -186C62 -186 112 -160 108 -98Q0 -84 -108 -98Z", wood, 3.4, Line("M-56 -94Q-60 -150 -40 -184M56 -94Q60 -150 40 -184", 13, Gold), Shade(Oval(92, -120, 36, 60), .45, 10), Gloss(Oval(-62, -152, 22, 12)));
            art.Form("M-110 -104Q0 -88 110 -104L108 -88Q0 -72 -108 -88Z", Gold, 2.8, Glint("M-100 -97Q0 -82 60 -92", 4));
            art.Form(Crown(0, -176, 66, 48, 5), Gold, 3, Glint("M-24 -186H20", 5));
            foreach ((int x, int y) in new[] { (-31, -212), (0, -226), (31, -212) }) art.Pearl(x, y, 6, "#ff8fb0");
        }
        using (art.Group("lock", pivot: (0, -82)))
            art.Form(Heart(0, -74, 25), Raspberry, 3.2, Gloss(Oval(-10, -82, 6, 5)), Dab("M-4 -74A5 5 0 1 1 4 -74L6 -60H-6Z", "#6d1f4c"));
        // A named point just above the lid's top at -186. It is in no group and so does not belong
        // to the lid.
        art.Mark("at-prize", 0, -190);
        return art;
    }

    private static Drawing Portal()
    {
        var art = new Drawing("runner/portal/portal", 340, 400, left: -170, top: -385);
        // Height of the door's middle, from which its parts are measured; the shadow and the
        // threshold are fixed to the ground instead.
        const double y = -190;
        art.ContactShadow(8, 4, 130, 16);
        using Drawing.Scope portal = art.Group("portal", pivot: (0, 0));
        using (art.Group("glow", pivot: (0, y))) art.Dab(Oval(0, y, 168, 190), Blend.Round((0, "#ffd9f4".Veil(.9)), (.6, "#c89cff".Veil(.5)), (1, "#8f6cf0".Veil(0))));
        Shape door = Oval(0, y, 112, 142);
        art.Dab(door, Blend.Round((0, "#fffbe8"), (.25, "#ffc4e8"), (.6, "#a86cf0"), (1, "#4a2f9c")));
        // the swirl turns freely: no longer than the frame is wide
        using (art.Group("swirl", pivot: (0, y)))
            for (var arm = 0; arm < 6; arm++)
            {
                // Six arms, 60 degrees apart. An arm goes out in 11 points from 6 to 116 while it
                // curls through 150 degrees, and narrows from 18 degrees at the start to 6 at the
                // tip (18 - 10 * 1.2).
                Color color = arm % 2 == 0 ? "#fff0b8" : "#8ff0f0";
                (double X, double Y)[] way = Enumerable.Range(0, 11).Select(i => Around(0, y, 6 + i * 11, arm * 60 + i * 15)).ToArray();
                (double X, double Y)[] back = Enumerable.Range(0, 11).Select(i => Around(0, y, 6 + i * 11, arm * 60 + i * 15 + 18 - i * 1.2)).Reverse().ToArray();
                // back is reversed, so the outline goes out along one edge and home along the
                // other; in plain order it would jump from the tip to the middle and cross itself.
                art.Dab(Blob([.. way, .. back]), Blend.Around(0, y, 122, 122, (0, White.Veil(.95)), (.45, color.Veil(.65)), (1, color.Veil(0))));
            }
        // Distance plus size comes to 108 at most (i = 7: 97 + 11), so the sparks keep within the
        // door's half width of 112 however far the group is turned.
        using (art.Group("sparks", pivot: (0, y)))
            for (var i = 0; i < 12; i++)
            {
                (double sparkX, double sparkY) = Around(0, y, 34 + i * 29 % 70, i * 67);
                art.Twinkle(sparkX, sparkY, 7 + i % 3 * 4, "#fffbe0");
            }
        art.Mark("at-in", 0, y + 40);
        using (art.Group("frame"))
        {
            // Painted after swirl and sparks, so that the frame covers the ends of the arms. The
            // gold line is 30 wide on a brown one of 37, which leaves a brown edge on both sides.
            art.Line(door, 37, "#8a4a2c");
            art.Line(door, 30, Blend.Between(-120, y - 140, 120, y + 150, (0, "#fff0b0"), (.4, "#f7b63a"), (1, "#c8663a")));
            art.Line(Oval(0, y, 104, 134), 3, "#8a4a2c", .7);
            art.Line($"M-116 {y - 30}A118 148 0 0 1 -40 {y - 140}", 6, "#fffbe0", .95);
            for (var i = 0; i < 8; i++)
            {
                // Cos and Sin take radians, and the door is no circle, hence the half axes 112 and
                // 142. The extra 22.5 degrees keep the pearls away from the very top, where the
                // crown sits, and the very bottom, where the threshold is.
                var turn = (i * 45 + 22.5) * PI / 180;
                art.Pearl(112 * Cos(turn), y + 142 * Sin(turn), 9, i % 2 == 0 ? "#ff8fb0" : "#8fe0e8");
            }
            art.Form("M-84 2L-66 -34H66L84 2Q0 10 -84 2Z", Lilac, 3.2, Crease("M-84 0H84", 9), Glint("M-58 -28H40", 4));
            art.Form(Crown(0, y - 138, 84, 58, 6), Gold, 3.2, Glint($"M-30 {y - 150}H24", 5));
            art.Jewel(0, y - 152, 11, "#ff5d92");
        }
        return art;
    }
}
