/*
 * Paints the things used to wash and comb a horse: dryer, towel, sponges, brushes, faucet with
 * pipe, bubbles and droplets. Reading All runs the painters; each makes its own Drawing, paints on
 * it and hands it back. What is painted later lies over what came before, so the order of the
 * calls is the order of depth. Named groups hold the parts that belong together, each with the
 * pivot it turns about.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Tools for washing and combing horses; the hand holds them at 0,0.</summary>
static class HorseCare
{
    private static readonly Material foam = new("#f0fbff") { Shade = "#6f9ce0", Outline = "#5f86c8", Dusk = .12 };

    /// <summary>
    /// Paints everything anew on each read, so hold on to the result instead of reading it in a
    /// loop. The numbers handed to Bubble pick a colour from a list of three and so must stay
    /// within 0 to 2.
    /// </summary>
    public static Drawing[] All =>
    [
        Tool("dryer", Dryer), Tool("towel", Towel), Tool("sponge-0", art => Sponge(art, new("#ffd257") { Shade = "#c4652c" }, 0)), Tool("sponge-1", art => Sponge(art, Rose, 1)), Tool("sponge-2", art => Sponge(art, Lilac, 2)),
        Brush("default", Rose, 0), Brush("ad", Teal, 1), Brush("radial", Lilac, 2), Brush("unicorn", new("#8fb8ff") { Shade = "#4a3fb0" }, 3),
        Faucet(), Pipe(), Bubble(0), Bubble(1), Bubble(2), Droplet(1), Droplet(2), Droplet(3),
    ];

    /// <summary>
    /// The frame runs from -85 to 85 both ways, which puts 0,0 in its middle. The group closes as
    /// soon as paint returns, before the drawing is handed back.
    /// </summary>
    private static Drawing Tool(string name, Action<Drawing> paint)
    {
        var art = new Drawing($"ranch/wash-tool/{name}", 170, 170, left: -85, top: -85);
        using (art.Group("tool", pivot: (0, 0))) paint(art);
        return art;
    }

    /// <summary>
    /// Painted from back to front: the handle covers the upper end of the cord, the barrel covers
    /// the top of the handle, and the dark opening goes onto the gold nozzle last.
    /// </summary>
    private static void Dryer(Drawing art)
    {
        art.Cord("M26 62Q40 84 62 70", 5, "#8a6cb8", 9, "#4b2146");
        art.Form("M4 6H38L34 62Q22 72 10 62Z", new("#7fd6c8") { Shade = "#1f6a8c" }, 3.2, Shade(Oval(34, 40, 10, 32), .45, 5), Glint("M12 14L15 54", 4));
        art.Form(Oval(22, 32, 6), Gold, 2.2);
        art.Form("M-34 -34Q0 -50 26 -46A35 35 0 0 1 26 24Q0 20 -34 8Z", new("#ff8fb4") { Shade = "#a82a68" }, 3.4, Shade(Oval(34, 12, 34, 22), .45, 8), Gloss(Oval(6, -34, 20, 7)));
        art.Form("M-34 -38L-64 -46V20L-34 12Z", Gold, 3, Glint("M-58 -38V10", 4), Crease("M-38 -36V10", 5));
        art.Form(Oval(-64, -13, 9, 33), "#5d3a6c", 2.8, "#8a4a2c", Line("M-72 -24H-56M-72 -13H-56M-72 -2H-56", 2.4, "#f7b63a"));
        art.Form(Heart(26, -12, 13), Cream, 2.4);
    }

    private static void Towel(Drawing art)
    {
        art.Form("M-58 -46Q-20 -60 14 -50Q44 -58 60 -44Q68 0 58 46Q20 60 -10 50Q-44 60 -60 44Q-68 0 -58 -46Z", Cream, 3.4, Line("M-64 22Q0 36 64 20M-64 34Q0 48 64 32", 7, "#ff8fb0"), Crease("M-20 -54Q-12 0 -22 52M22 -54Q30 0 20 52", 9, .35, 5), Shade(Oval(54, 10, 20, 60), .4, 10), Gloss(Oval(-40, -30, 10, 14), .8));
        art.Form(Crown(0, 4, 44, 32, 4), Gold, 2.6, Glint("M-14 0H12", 3.4));
        // Nine tassels, 12 apart. The remainder keeps the sign of x, so the start wavers around
        // 50: x -36 gives 48, x -24 gives 50 and x 36 gives 52.
        for (var x = -48; x <= 48; x += 12) art.Line($"M{x} {50 + x % 24 / 6}v9", 4, "#ffb0c4");
    }

    private static void Sponge(Drawing art, Material color, int kind)
    {
        Shape body = kind switch
        {
            0 => Blob((-56, -22), (-20, -42), (26, -40), (56, -20), (60, 16), (28, 38), (-22, 40), (-58, 18)),
            1 => Heart(0, 2, 52),
            _ => Star(0, 4, 62, .6, 5, .45),
        };
        art.Form(body, color, 3.4, Shade(Oval(36, 26, 50, 36), .4, 11), Gloss(Oval(-24, -20, 16, 8)));
        // The holes are clipped to the body. Each is a dark oval with a smaller light one low
        // inside it: the hole of size 8 at 18,4 gets its light at 19,7.2.
        using (art.Inside(body))
            foreach ((int x, int y, int size) in new[] { (-30, 6, 7), (-6, -14, 5), (18, 4, 8), (-10, 20, 6), (32, -14, 5), (4, 32, 5), (-42, -8, 4), (36, 18, 5), (14, -28, 4) })
            {
                art.Dab(Oval(x, y, size, size * .8), color.Color.Shaded(.55), .75);
                art.Dab(Oval(x + 1, y + size * .4, size * .7, size * .3), color.Color.Sunlit(.6), .7);
            }
        // Painted after the clip has closed, so that the suds can stick out over the sponge's
        // edge.
        foreach ((int x, int y, int size) in new[] { (-44, 34, 15), (-24, 44, 12), (-58, 20, 9), (44, -34, 11) }) art.Form(Oval(x, y, size), foam, 2.2, Gloss(Oval(x - size * .3, y - size * .35, size * .3, size * .25), 1, .5));
    }

    /// <summary>
    /// Kind 2 is a round brush and returns early; the other kinds share one long body and differ in
    /// bristles and ornament. Both scopes stay open until the method returns and close before the
    /// caller gets the drawing.
    /// </summary>
    private static Drawing Brush(string name, Material color, int kind)
    {
        var art = new Drawing($"ranch/brush/{name}", 190, 190, left: -95, top: -95);
        using Drawing.Scope _ = art.Group("brush", pivot: (0, 0));
        using Drawing.Scope turned = art.Place(kind == 3 ? 6 : 0, kind == 3 ? 6 : 0, -22, kind == 3 ? .94 : 1);
        if (kind == 2)
        {
            // Twenty-four bristles, from 26 to 44 out from the hub. The disc of radius 31 comes
            // after them and hides their roots, which leaves 13 showing.
            for (var turn = 0; turn < 360; turn += 15)
            {
                ((double X, double Y) from, (double X, double Y) to) = (Around(-34, 0, 26, turn), Around(-34, 0, 44, turn));
                art.Cord(Straight(from, to), 4, "#fff0dc", 7.4, color.Outline);
                art.Dab(Oval(to.X, to.Y, 3.6), "#ff9cc0");
            }
            art.Form(Oval(-34, 0, 31), color, 3.2, Shade(Oval(-20, 14, 22, 18), .45, 7), Gloss(Oval(-44, -12, 9, 7)));
            art.Form(Heart(-34, 1, 14), Gold, 2.6, Gloss(Oval(-40, -4, 3, 2.4), .9, .5));
            art.Form(Box(6, -9, 76, 18, 9), color, 3.2, Glint("M14 -4H64", 4), Crease("M8 7H78", 4));
            art.GoldBar(2, -12, 13, 24, 2.4);
            return art;
        }
        for (var i = 0; i < 9; i++)
        {
            double x = -72 + i * 11;
            // The row bulges: the middle bristle ends at 36, the outermost two at 32. All begin at
            // y 8, where the body painted next covers them.
            art.Cord($"M{x} 8V{36 - Abs(i - 4)}", 4, kind == 1 ? "#ffe08a" : "#fff0dc", 7.4, color.Outline);
            if (kind != 1) art.Dab(Oval(x, 37 - Abs(i - 4), 3.6), "#ff9cc0");
        }
        art.Form("M-84 -8C-84 -30 -60 -34 -28 -32C0 -30 14 -14 30 -12H70Q84 -12 84 0Q84 12 70 12H26C10 14 0 18 -20 18H-64Q-84 18 -84 -8Z", color, 3.4, Shade("M-90 20H90V4Q0 20 -90 4Z", .45, 6), Gloss(Oval(-50, -22, 20, 5)), Glint("M34 -7H66", 3.4));
        art.GoldBar(20, -14, 12, 28, 2.4);
        if (kind == 0) art.Form(Heart(-34, -7, 12), Cream, 2.4);
        if (kind == 1) art.Form(Star(-34, -7, 16), Gold, 2.4, Gloss(Oval(-38, -12, 3, 2.6), .9, .5));
        if (kind == 3)
        {
            // Turned by -22, the tip of this horn would leave the frame. The scale of .94 and the
            // shift of 6, used for kind 3 alone, keep it inside.
            art.Form("M-66 -28L-84 -74L-48 -32Z", Gold, 3, Line("M-82 -58L-68 -52M-76 -46L-58 -42M-72 -36L-52 -34", 3, "#c4652c"), Glint("M-80 -66L-66 -34", 2.6));
            for (var i = 0; i < 4; i++) art.Form(Oval(-40 + i * 15, -34 + i * 3, 11, 9), new[] { Rose, Gold, Mint, Lilac }[i], 2.2, Gloss(Oval(-44 + i * 15, -37 + i * 3, 3, 2), .9, .5));
            art.Dab(Oval(-56, -10, 3.6, 5), Ink);
            art.Soft(-46, -2, 9, 6, "#ff9cc0", .8);
        }
        return art;
    }

    /// <summary>Hangs from the ceiling: 0,0 is its middle at the upper edge. The handle turns, the water runs.</summary>
    private static Drawing Faucet()
    {
        var art = new Drawing("ranch/faucet/faucet", 340, 640, left: -170);
        using (art.Group("water", pivot: (0, 212)))
        {
            // Eleven jets fan out from 18 apart to 27 apart, so the outermost runs from x 90 to
            // 135. Even ones are broad with long stitches, odd ones thin with short stitches.
            for (var i = -5; i <= 5; i++)
                art.Line($"M{i * 18} 212L{i * 27} 620", i % 2 == 0 ? 9 : 5, Blend.Between(0, 210, 0, 620, (0, "#d8fbff".Veil(.95)), (.6, "#8fdcf4".Veil(.8)), (1, "#8fdcf4".Veil(.15))), stitches: i % 2 == 0 ? "90 24" : "40 30");
        }
        // Starts 12 above the upper edge, so the rounded end of the pipe stays out of sight.
        art.Form(Box(-13, -12, 26, 150, 8), Gold, 3.2, Crease("M9 -10V140", 7), Glint("M-6 -4V130", 4));
        art.GoldBar(-22, 60, 44, 15, 2.8);
        // One bar painted at 0 and at 90 degrees makes the cross. The pivot, the bars and the hub
        // share the centre 0,96; move them together or the handle wobbles as it turns.
        using (art.Group("handle", pivot: (0, 96)))
        {
            foreach (var turn in new[] { 0, 90 }) using (art.Place(0, 96, turn)) art.Form(Box(-42, -7, 84, 14, 7), Raspberry, 2.8, Glint("M-34 -3H20", 3));
            art.Form(Oval(0, 96, 14), Cream, 2.8, Dab(Heart(0, 97, 6), "#ff5d92"));
        }
        art.Form("M-24 136H24Q40 168 104 176Q124 184 116 200H-116Q-124 184 -104 176Q-40 168 -24 136Z", Gold, 3.4, Shade(Oval(80, 186, 70, 24), .45, 9), Glint("M-30 160Q-50 176 -96 184", 5));
        art.Form(Oval(0, 200, 116, 15), new("#ffe08a") { Shade = "#c4552c" }, 3);
        // The same step of 18 as the jets, so each hole sits over the start of one jet.
        for (var i = -5; i <= 5; i++) art.Dab(Oval(i * 18, 200 + (i % 2 == 0 ? 3 : -2), 4.4, 2.6), "#8a4a2c");
        art.Mark("at-drop", 0, 214);
        return art;
    }

    /// <summary>Leads up from the faucet where the room is higher: it is drawn out as long as need be, from 0,0 upwards.</summary>
    private static Drawing Pipe()
    {
        // The box reaches past the frame above and below, so no end line shows where pieces meet.
        // Width, crease and glint match the pipe in Faucet and have to change with it.
        var art = new Drawing("ranch/pipe/pipe", 34, 64, left: -17, top: -64);
        art.Form(Box(-13, -80, 26, 100, 0), Gold, 3.2, Crease("M9 -90V30", 7), Glint("M-6 -90V30", 4));
        return art;
    }

    private static Drawing Bubble(int kind)
    {
        var art = new Drawing($"ranch/bubble/bubble-{kind}", 88, 88, left: -44, top: -44);
        using Drawing.Scope _ = art.Group("bubble", pivot: (0, 0));
        Color color = new[] { "#8fdcff", "#ff9cd0", "#b8a0ff" }[kind];
        art.Dab(Oval(0, 0, 36), Blend.Round(.42, .38, .66, (0, White.Veil(.25)), (.7, color.Veil(.3)), (1, color.Veil(.85))));
        art.Line(Oval(0, 0, 36), 2.6, color.Shaded(.35));
        art.Dab(Oval(-13, -17, 10, 7), White, .95);
        art.Dab(Oval(15, 17, 4, 3), White, .8);
        if (kind == 1) art.Dab(Heart(3, 3, 10), White, .6);
        if (kind == 2) art.Dab(Star(3, 4, 13), White, .6);
        return art;
    }

    private static Drawing Droplet(int number)
    {
        double size = 14 + number * 5;
        var art = new Drawing($"ranch/droplet/droplet-{number}", 70, 80, left: -35, top: -46);
        using Drawing.Scope _ = art.Group("droplet", pivot: (0, 0));
        // The tip lies 1.5 sizes above 0,0. Number 3 has size 29 and its tip at -43.5, just inside
        // the frame's top at -46; a number 4 would reach -51 and be cut.
        art.Form($"M0 {-size * 1.5}Q{size * 1.05} {-size * .1} {size * .8} {size * .35}A{size * .85} {size * .85} 0 0 1 {-size * .8} {size * .35}Q{-size * 1.05} {-size * .1} 0 {-size * 1.5}Z", new("#6fcff4") { Shade = "#2f5fc0", Outline = "#3f78c4" }, 2.4, Gloss(Oval(-size * .3, size * .1, size * .2, size * .34), .95, 1));
        return art;
    }
}
