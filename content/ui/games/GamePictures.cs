using DrawingKit;
using static System.Math;
using static DrawingKit.Palette;
using static DrawingKit.Shapes;
using static DrawingKit.Touch;

namespace World;

/// <summary>What the games list shows of each game: one look tells what is done there.</summary>
static class GamePictures
{
    private const double WIDTH = 172, HEIGHT = 176;

    private static readonly Shape window = Box(2, 2, WIDTH - 4, HEIGHT - 4, 20);

    public static Drawing[] All =>
    [
        Picture("jumper", "#5fb4f4", "#d8f2ff", Jumper), Picture("portal", "#4a2a9c", "#e07ad0", Portal), Picture("runner", "#8fd4f8", "#fff2c8", Runner), Picture("drawing", "#ffd98a", "#fff4d8", Colouring),
        Picture("dress-up", "#c9a4f6", "#f6e4ff", DressUp), Picture("y2k", "#ff7fc0", "#8fe0ff", Y2k), Picture("make-up", "#ff9dc0", "#ffe9ee", MakeUp),
        Picture("nails", "#7fd8cf", "#e4fff6", Nails), Picture("eating", "#ffb48a", "#fff0d0", Eating), Picture("ranch", "#7cc8f6", "#eafbff", Ranch),
        Picture("avatar", "#a58af0", "#ffd8f0", Avatar), Shade(), Stage(),
    ];

    private static Drawing Picture(string name, Color top, Color bottom, Action<Drawing> draw)
    {
        var art = new Drawing($"ui/games/{name}", WIDTH, HEIGHT);
        using (art.Inside(window))
        {
            art.Dab(Box(0, 0, WIDTH, HEIGHT, 0), Blend.Down((0, top), (1, bottom)));
            draw(art);
        }
        art.Line(window, 3, "#b98a76");
        return art;
    }

    /// <summary>Lies over the picture of a locked game.</summary>
    private static Drawing Shade()
    {
        var art = new Drawing("ui/games/shade", WIDTH, HEIGHT);
        art.Dab(window, "#3a1a66", .6);
        return art;
    }

    /// <summary>Where the princesses stand who may come along. It lies far behind them: few edges, no outlines.</summary>
    private static Drawing Stage()
    {
        const double WIDE = 440, HIGH = 240, FLOOR = 168;
        var art = new Drawing("ui/games/stage", WIDE, HIGH);
        using (art.Inside(Box(0, 0, WIDE, HIGH, 14)))
        {
            art.Dab(Box(0, 0, WIDE, HIGH, 0), Blend.Down((0, "#c9a4f2"), (.7, "#ffdcef")));
            for (var x = 20; x < WIDE; x += 40) art.Dab(Box(x, 0, 20, FLOOR, 0), White, .12);
            art.Dab(Box(0, FLOOR, WIDE, HIGH - FLOOR, 0), Blend.Down((0, "#e9a27c"), (1, "#f8c79c")));
            art.Dab(Box(0, FLOOR - 5, WIDE, 7, 0), "#fff1dc");
            art.Dab(Oval(WIDE / 2, 206, 190, 30), "#ff8fb8");
            art.Dab(Oval(WIDE / 2, 206, 176, 25), "#ffd6e6");
            art.Dab(Oval(WIDE / 2, 206, 96, 17), "#ffb3cf");
            art.Dab("M180 -10H260L330 206H110Z", "#fff6d0", .32, 5);
            foreach (var side in Sides)
                using (art.Place(WIDE / 2 + side * WIDE / 2, 0))
                {
                    double inward = -side;
                    art.Dab($"M0 0H{inward * 62}C{inward * 60} 70 {inward * 34} 104 {inward * 20} 122C{inward * 34} 150 {inward * 40} 176 {inward * 40} 196H0Z", "#2fa39c");
                    foreach (var fold in new[] { 12, 30, 46 }) art.Line($"M{inward * fold} 0C{inward * fold} 60 {inward * fold * .7} 100 {inward * fold * .36} 120", 5, "#1f7f86", .5, 1);
                    art.Dab(Box(inward > 0 ? 0 : -26, 114, 26, 12, 5), "#ffc84a");
                }
            for (var x = 0; x < WIDE; x += 44) art.Dab(Oval(x + 22, 0, 24, 17), "#ff8fb8");
        }
        return art;
    }

    private static void Cloud(Drawing art, double x, double y, double size, double opacity = 1) =>
        art.Dab(Oval(x - size * .55, y, size * .5, size * .3) + Oval(x, y - size * .16, size * .55, size * .42) + Oval(x + size * .55, y, size * .5, size * .3), White, opacity);

    /// <summary>A small princess; she stands with her hem at the given point.</summary>
    private static void Princess(Drawing art, double x, double y, double scale, Color hair, Material dress, double turn = 0)
    {
        using (art.Place(x, y, turn, scale))
        {
            art.Form("M-24 -62C-30 -86 -18 -104 0 -104C18 -104 30 -86 24 -62C28 -44 24 -34 16 -34H-16C-24 -34 -28 -44 -24 -62Z", hair, 2.6);
            art.Form("M-9 -46H9L28 -4Q0 8 -28 -4Z", dress, 2.6, Glint("M-8 -38L-20 -8", 4, .6, 1));
            art.Cord("M-9 -42L-24 -28M9 -42L26 -54", 5, "#ffd2b4", 8.5, Ink);
            art.Form(Oval(0, -70, 19, 18), "#ffd8bc", 2.4);
            art.Dab("M-20 -72C-20 -92 -4 -92 4 -88C14 -88 21 -82 20 -70C12 -74 6 -78 2 -82C-4 -76 -12 -72 -20 -72Z", hair);
            art.Dab(Oval(-7, -67, 2.8, 3.8) + Oval(7, -67, 2.8, 3.8), Ink);
            art.Dab(Oval(-12, -60, 4, 2.6) + Oval(12, -60, 4, 2.6), "#ff8fa8", .8);
            art.Line("M-4 -59Q0 -55 4 -59", 2, "#b8305c");
            art.Form(Crown(0, -98, 26, 17, 2), Gold, 2);
        }
    }

    private static void Jumper(Drawing art)
    {
        foreach ((int x, int y, int size) in new[] { (30, 40, 22), (148, 74, 20), (20, 108, 16) }) Cloud(art, x, y, size, .7);
        art.Form(Star(134, 34, 17, softness: .3), Gold, 2.6);
        Princess(art, 82, 128, .92, "#8a4a2c", Raspberry, -6);
        art.Line("M60 138V150M82 142V156M104 138V150", 4, White, .9);
        Cloud(art, 84, 170, 46);
    }

    /// <summary>A glittering gate, and a star that flies out of it.</summary>
    private static void Portal(Drawing art)
    {
        foreach ((int x, int y, int size) in new[] { (22, 28, 10), (150, 26, 12), (26, 96, 8), (152, 96, 9) }) art.Dab(Star(x, y, size, .3, 4, .1), White, .9);
        art.Form(Oval(86, 86, 62, 70), Gold, 3.2, Glint("M34 62C42 36 62 22 84 20", 6, .9, 1));
        art.Form(Oval(86, 86, 48, 56), new("#7fe6f2") { Shade = "#5a3ad0", Outline = "#8a4a2c", Sun = .4 }, 2.8);
        art.Line("M86 88C78 78 96 66 108 78C124 94 104 122 80 118C52 112 46 74 70 56C88 44 112 48 122 62", 8, White, .75, 1);
        art.Form(Star(92, 90, 26, softness: .3), Gold, 3, Gloss(Oval(84, 80, 5, 4), .9, 1));
        Cloud(art, 40, 164, 44);
        Cloud(art, 128, 166, 48);
    }

    private static void Runner(Drawing art)
    {
        art.Form("M96 92V54H108V44L118 32L128 44V54H140V40L150 26L160 40V92Z", Lilac, 2.4);
        art.Dab("M0 96Q60 78 172 92V176H0Z", "#8fd67a");
        art.Dab("M0 134Q80 120 172 130V176H0Z", "#f2c88a");
        art.Line("M6 92H30M0 108H24M8 124H30", 5, White, .9);
        Princess(art, 66, 154, .88, "#f2b84a", Teal, 12);
        foreach ((int x, int y) in new[] { (112, 106), (136, 92), (158, 106) }) Rewards.DrawCoin(art, x, y, 11);
    }

    private static void Colouring(Drawing art)
    {
        using (art.Place(20, 26, -4))
        {
            art.Form(Box(0, 0, 112, 118, 6), "#fffdf8", 2.6);
            art.Form(Heart(56, 52, 34), Raspberry, 3);
            art.Line("M20 98Q34 84 48 98T76 98T100 94", 6, "#3fb6e0");
        }
        foreach ((int x, int y, int turn, string color) in new[] { (124, 152, 24, "#3fb6e0"), (146, 146, 36, "#ffb02e"), (104, 158, 10, "#4fc06a") })
            using (art.Place(x, y, turn))
            {
                art.Form("M-9 18V-42L0 -62L9 -42V18Z", color, 2.6, Glint("M-4 12V-38", 3, .7, .8));
                art.Dab("M-4 -53L0 -62L4 -53Z", Ink);
            }
    }

    private static void DressUp(Drawing art)
    {
        art.Cord("M0 28H172", 6, Gold, 10, "#8a4a2c");
        art.Line("M86 48C86 38 98 40 96 31Q92 20 84 28M86 48L62 62M86 48L110 62", 4.5, "#8a4a2c");
        art.Form("M62 60Q74 70 86 70Q98 70 110 60L118 78L106 94L140 152Q86 172 32 152L66 94L54 78Z", Raspberry, 3.2,
            Line("M50 138Q86 152 122 138", 6, "#fff0c0"), Glint("M70 100L48 142", 6, .6, 2), Dab(Heart(86, 112, 11), "#ffe0ea"));
        art.Bow(86, 92, 17, Gold);
    }

    private static void Y2k(Drawing art)
    {
        foreach ((int x, int y, int size) in new[] { (24, 30, 14), (146, 140, 16), (150, 28, 10), (22, 146, 11) }) art.Dab(Star(x, y, size, .3), White, .9);
        Shape glasses = Star(52, 74, 37, .58, softness: .35) + Star(120, 74, 37, .58, softness: .35);
        art.Cord("M78 70Q86 62 94 70", 6, "#b04af0", 11, Ink);
        art.Form(glasses, "#b04af0", 3.2);
        art.Form(Star(52, 74, 25, .58, softness: .35) + Star(120, 74, 25, .58, softness: .35), "#ffe36a", 2, Gloss(Oval(44, 64, 8, 5) + Oval(112, 64, 8, 5), .9, 1));
        art.Form("M44 124H128L134 148H112L104 138H68L60 148H38Z", Sky, 3, Line("M48 131H124", 2.5, White, .9, stitches: "5 4"));
    }

    private static void MakeUp(Drawing art)
    {
        art.Form(Oval(70, 76, 50, 54), Gold, 3);
        art.Form(Oval(70, 76, 41, 45), "#dff4ff", 2.4, Gloss(Oval(52, 52, 12, 20), .8, 4));
        art.Form("M42 82Q56 64 70 72Q84 64 98 82Q70 112 42 82Z", "#e8336c", 2.6, Line("M44 82Q70 88 96 82", 2.5, "#8a1f4c"), Gloss(Oval(62, 92, 9, 3), .8, 1));
        art.Form(Box(60, 128, 20, 40, 6), Gold, 3);
        using (art.Place(134, 118, 14))
        {
            art.Form("M-10 0V-34Q-8 -48 10 -50V0Z", "#ff4f80", 2.8, Gloss(Oval(-3, -26, 3, 12), .9, 1));
            art.Form(Box(-14, -4, 28, 14, 3), Gold, 2.8);
            art.Form(Box(-17, 8, 34, 42, 5), Royal, 2.8, Glint("M-11 14V44", 4, .6, 1));
        }
    }

    private static void Nails(Drawing art)
    {
        string[] colors = ["#ff5d92", "#ffb02e", "#b06af0", "#3fb6e0"];
        for (var i = 0; i < 4; i++)
        {
            double x = 30 + i * 25, top = 64 - 14 * Sin(PI * (i + .7) / 4);
            art.Form(Box(x - 11, top, 22, 110, 11), "#ffd2b4", 2.6);
            art.Form(Box(x - 7.5, top - 10, 15, 28, 7.5), colors[i], 2.4, Gloss(Oval(x - 3, top - 2, 2, 6), .9, .6));
        }
        art.Form("M17 128H118V190H17Z", "#ffd2b4", 0);
        art.Line("M17 126V180M118 126V180", 2.6, Ink);
        art.Form(Box(130, 56, 16, 42, 5), Ink, 2.4);
        art.Form("M120 104Q120 94 130 94H146Q156 94 156 104V140Q156 150 146 150H130Q120 150 120 140Z", "#ff5d92", 3, Gloss(Oval(129, 116, 4, 14), .9, 1));
    }

    private static void Eating(Drawing art)
    {
        art.Form(Oval(86, 144, 74, 16), "#fff8f0", 3);
        art.Form("M36 138V96H136V138Q86 154 36 138Z", "#ffd48a", 3, Line("M36 118Q86 132 136 118", 7, "#fff4e0"));
        art.Form("M32 98C32 74 56 66 86 66C116 66 140 74 140 98C134 112 126 100 118 108C110 116 102 100 92 110C82 118 74 100 64 108C54 114 40 112 32 98Z", Raspberry, 3, Gloss(Oval(62, 80, 16, 5), .9, 2));
        art.Form(Oval(86, 54, 15), "#e8203c", 2.8, Gloss(Oval(81, 48, 4, 3), 1, .6));
        art.Line("M88 40Q92 24 106 22", 4, "#4f9a3c");
    }

    private static void Ranch(Drawing art)
    {
        art.Dab("M0 112Q70 88 172 108V176H0Z", "#8fd67a");
        art.Form("M104 108V62L132 38L160 62V108Z", "#e8506a", 2.8, Line("M100 64L132 36L164 64", 6, "#fff4e0"));
        art.Form(Box(120, 76, 24, 32, 4), "#fff4e0", 2);
        // a foal looks over the fence
        art.Form("M36 150C30 112 40 84 58 70L62 50L74 64C88 70 104 92 108 104Q106 120 92 118L76 108C80 124 82 138 84 150Z", "#fff0dc", 3);
        art.Form("M60 66C42 74 28 100 30 140C20 120 20 80 44 62Q54 56 60 66Z", "#ff8fb8", 2.6);
        art.Dab(Oval(76, 84, 4, 5.5), Ink);
        art.Dab(Oval(98, 108, 2.4), "#b86a7c");
        art.Cord("M0 134H172M0 156H172", 8, "#fff8ec", 13, "#a86a4c");
        foreach (var x in new[] { 14, 90, 160 }) art.Form(Box(x - 7, 118, 14, 70, 5), "#fff8ec", 2.6);
    }

    private static void Avatar(Drawing art)
    {
        Color[] rainbow = ["#ff6f8f", "#ffb44a", "#ffe36a", "#7fd88a", "#6fb8f6"];
        for (var i = 0; i < rainbow.Length; i++) art.Line($"M{8 + i * 8} 176V90A{78 - i * 8} {78 - i * 8} 0 0 1 {164 - i * 8} 90V176", 8.5, rainbow[i]);
        Princess(art, 86, 158, 1.16, "#6d3fae", Gold);
        foreach ((int x, int y) in new[] { (24, 24), (150, 22), (134, 150) }) art.Dab(Star(x, y, 10, .3, 4, .1), White);
    }
}
