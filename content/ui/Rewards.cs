using DrawingKit;
using static System.Math;
using static DrawingKit.Palette;
using static DrawingKit.Shapes;
using static DrawingKit.Touch;

namespace World;

/// <summary>What is won, bought or still locked, and the signs that point at it.</summary>
static class Rewards
{
    public static Drawing[] All => [Coin(), GiftBox(), StarOf(true), StarOf(false), Lock(), BadgeNew(), BadgeDot(), Arrow()];

    private static Drawing Coin()
    {
        var art = new Drawing("ui/coin", 96, 100, "Coin");
        DrawCoin(art, 48, 47, 42);
        art.Dab(Star(25, 23, 8, .35, 4, .1), White);
        return art;
    }

    public static void DrawCoin(Drawing art, double x, double y, double radius)
    {
        var r = radius;
        art.Flat(Oval(x, y + r * .1, r), "#c4602a", r * .1, "#8a3a2a");
        art.Form(Oval(x, y, r), new("#ffc23a") { Sun = .5, Dusk = .2 }, r * .1, "#8a3a2a",
            Glint($"M{x - r} {y - r * .1}Q{x - r * .6} {y - r * .95} {x + r * .2} {y - r * .92}", r * .16, .95, r * .05, "#fffbe0"),
            Shade(Oval(x + r * .5, y + r * .6, r * .7, r * .45), .6, r * .14, "#ef8a2c"));
        art.Form(Oval(x, y, r * .7), new("#ffae2b") { Sun = .35, Dusk = .1 }, r * .05, "#d9792a",
            Crease(Oval(x, y - r * .08, r * .7), r * .1, .5, r * .05, "#b9582a"));
        art.Dab(Crown(x, y + r * .44, r * .86, r * .68, r * .08), "#b9582a");
        art.Dab(Crown(x, y + r * .36, r * .86, r * .68, r * .08), "#fff0a8");
    }

    private static Drawing GiftBox()
    {
        var art = new Drawing("ui/gift-box", 180, 190, "Gift box");
        var paper = new Material("#a07cf2") { Shade = "#3d1f82" };
        var silk = new Material("#ff6f9f") { Shade = "#8a1f5c", Light = "#ffe0e6" };
        art.ContactShadow(92, 170, 72, 12, .45);
        using (art.Group("box"))
        {
            art.Form("M30 82H150L145 162Q144 170 136 170H44Q36 170 35 162Z", paper, 4,
                Crease("M28 92H152", 14, .6, 5), Crease("M150 80L145 172", 16, .45, 6), Glint("M42 96L46 166", 7, .7, 3, "#ece0ff"));
            foreach ((int x, int y) in new[] { (54, 116), (58, 148), (126, 116), (122, 148) }) art.Dab(Star(x, y, 7, softness: .25), "#ffe9a8", .95);
            art.Form("M76 82H104L103 170H77Z", silk, 3, Glint("M81 84V170", 4, .9, 1.4), Crease("M102 84V170", 6, .5, 2));
        }
        using (art.Group("lid"))
        {
            art.Form(Box(20, 60, 140, 30, 9), paper, 4, Glint("M26 67H154", 6, paint: "#efe4ff"), Crease("M22 90H158", 9, .6));
            art.Form("M74 60H106V90H74Z", silk, 3, Glint("M79 60V90", 4, .9, 1.4));
            foreach (var side in Sides)
            {
                double X(double fromKnot) => 90 + side * fromKnot;
                art.Form($"M90 56C{X(8)} 26 {X(44)} 8 {X(58)} 26C{X(70)} 44 {X(36)} 60 90 58Z", silk, 3.6,
                    Glint($"M{X(54)} 30C{X(40)} 22 {X(20)} 36 {X(10)} 50", 6, paint: "#ffe6ea"), Crease($"M{X(58)} 46Q{X(30)} 62 90 58", 8, .55));
                art.Line($"M{X(14)} 50Q{X(26)} 42 {X(38)} 40", 3, "#a82a68", .7);
            }
            art.Form(Box(77, 42, 26, 23, 10), silk, 3.4, Gloss(Oval(86, 49, 5, 4), .95, 1, White));
        }
        return art;
    }

    private static Drawing StarOf(bool won)
    {
        var art = new Drawing(won ? "ui/star" : "ui/star-empty", 104, 104);
        Shape star = Star(52, 54, 45, .56, softness: .36);
        if (won)
        {
            art.Form(star, "#ffcf4a", 4.6, "#a8482a", Gloss(Oval(38, 34, 16, 12), .95, 5, "#fffdf0"), Shade(Oval(66, 80, 34, 18), .6, 9, "#f27a2c"));
            art.Dab(Oval(36, 40, 5, 3.5), White);
        }
        else art.Form(star, new("#8d72b8") { Sun = .05, Dusk = .1 }, 4.6, "#4a2a78", Crease(star, 10, .7, 3, "#3d1f6c"));
        return art;
    }

    private static Drawing Lock()
    {
        var art = new Drawing("ui/lock", 96, 112, "Lock");
        using (art.Group("bow"))
        {
            art.Cord("M28 52V34C28 8 68 8 68 34V52", 11, "#cdbbe0", 19, "#5a3a78");
            art.Line("M31 46V34C31 14 54 12 61 24", 3.6, White, .9);
        }
        using (art.Group("body"))
        {
            art.Form("M48 104C20 92 10 74 14 56C18 42 34 42 48 46C62 42 78 42 82 56C86 74 76 92 48 104Z", Gold, 4.2, "#8a3a2a",
                Glint("M20 56Q28 48 46 52", 7, .95, 2, "#fffbe0"), Shade(Oval(66, 92, 26, 16), .6, 7, "#d9603a"));
            art.Dab("M48 64m-8.5 0a8.5 8.5 0 1 1 17 0q0 5 -4.5 7.5l3.5 15h-15l3.5 -15q-4.5 -2.5 -4.5 -7.5Z", "#6b2f5c");
        }
        return art;
    }

    private static Drawing BadgeNew()
    {
        var art = new Drawing("ui/badge-new", 120, 84, "Badge: new");
        var tips = new (double, double)[24];
        for (var i = 0; i < tips.Length; i++)
        {
            double turn = i * PI / 12, reach = i % 2 == 0 ? 1 : .86;
            tips[i] = (60 + 54 * reach * Cos(turn), 40 + 35 * reach * Sin(turn));
        }
        Shape burst = Polygon(5, tips);
        using (art.Place(0, 5)) art.Dab(burst, "#3a1458", .35, 2.5);
        art.Form(burst, "#ffcf3f", 3.8, "#a8482a", Gloss(Oval(46, 20, 34, 12), .9, 6, "#fffbe0"), Shade(Oval(76, 70, 44, 14), .6, 7, "#ff8a2c"));
        using (art.Place(60, 40, turn: -5))
            art.Cord("M-31 11V-11L-17 11V-11M5 -11H-7V11H5M-7 0H3M13 -11L18 11L24 -6L30 11L35 -11", 5.6, White, 11, "#b0206a");
        return art;
    }

    private static Drawing BadgeDot()
    {
        var art = new Drawing("ui/badge-dot", 44, 44, "Badge: something waits here");
        art.Form(Oval(22, 21, 16), "#ff3f6f", 4, "#fff6e6", Gloss(Oval(17, 14, 7, 4.5), .8, 1));
        return art;
    }

    private static Drawing Arrow()
    {
        var art = new Drawing("ui/arrow", 100, 112, "Hint arrow");
        Shape arrow = Polygon([9, 9, 5, 9, 11, 9, 5], (36, 8), (64, 8), (64, 50), (88, 50), (50, 98), (12, 50), (36, 50));
        using (art.Place(0, 6)) art.Dab(arrow, "#3a1458", .35, 3);
        art.Form(arrow, new("#ff6a9a") { Shade = "#a01f6c" }, 9, White,
            Glint("M42 14V54", 7, .9, 2.5, "#ffe6ea"), Crease("M62 10V56M86 54L52 96", 10, .5, 4));
        art.Line(arrow, 3, "#a01f6c");
        return art;
    }
}
