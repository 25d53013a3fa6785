/*
 * Draws the surfaces that hold words and values: popup parts, bars, fields, cards, switches and
 * plain helpers. Nearly all are built from the back forward, with a blurred shadow, a darker foot
 * or body, and a pale or coloured face on top. Many set a Border that must enclose the rounded
 * corners and fixed ornaments, so sizes, radii and borders have to change together. Parts that
 * need handling on their own, such as the fill of the progress bar or the knob of a switch, stand
 * in named groups.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What carries text and values: the popup with its ribbon and crest, bars, switches.</summary>
static class Panels
{
    // the game sets its words and icons in this tone too
    private static readonly Color paper = "#fffaf0";
    /// <summary>
    /// Serves as the outline of the bars and as the colour of many of the shadows, so a change here
    /// shifts both.
    /// </summary>
    private static readonly Color rim = "#3a1458";

    public static Drawing[] All =>
    [
        Panel(), PanelPattern(), Ribbon(), Crest(), CoinBar(), ProgressBar(), Toggle(true), Toggle(false), Check(true), Check(false),
        Field("field", 200, 66, (30, 0, 30, 0)), Field("digit-place", 72, 82, default), Card(), CardSign(), ToolPlate(), Plain(), Shimmer(),
    ];

    private static Drawing Panel()
    {
        // The borders leave a middle of 560 x 280. The corner hearts stay outside it: the upper
        // ones end near y = 98, above 130, and the lower ones begin near 442, below 410.
        var art = new Drawing("ui/panel", 760, 540, "Popup panel") { Border = (100, 130, 100, 130) };
        const double x = 20, y = 50, width = 720, height = 440;
        art.Dab(Box(x, y + 12, width, height, 52), "#2f1048", .45, 10);
        // The same box again, 9 lower, shows below the body as its thick foot; the shadow before
        // it lies 3 lower still.
        art.Flat(Box(x, y + 9, width, height, 52), "#4a2380", 4, "#35145c");
        art.Form(Box(x, y, width, height, 52), new("#8a5fe0") { Sun = .25, Dusk = .25 }, 4, "#35145c",
            Glint(Box(x + 4, y + 4, width - 8, height - 8, 48), 5, .9, 1.5, "#d5bcff"),
            Crease($"M{x} {y + height - 6}H{x + width}", 16, .5, 6, "#3d1f82"));
        // The radius shrinks by about as much as the box moves in, 52 to 40 for an inset of 13 and
        // to 34 for 19, so the bands keep an even width round the corners.
        art.Cord(Box(x + 13, y + 13, width - 26, height - 26, 40), 4, "#ffd56e", 6.5, "#a8542a");
        art.Form(Box(x + 19, y + 19, width - 38, height - 38, 34), new(paper) { Paint = Blend.Down((0, paper), (.6, "#fff1dc"), (1, "#ffe0cc")) }, 2.4, "#c48a5a",
            Crease(Box(x + 16, y + 14, width - 32, height - 30, 36), 14, .6, 6, "#d9a2b8"),
            Gloss(Oval(x + width / 2, y + 130, 330, 90), .7, 40, "#fffdf6"));

        // Each heart lies 40 in from both edges of the box, 20 + 40 = 60 and 740 - 40 = 700. These
        // are plain numbers, so they do not follow x, y, width or height.
        foreach (var cornerX in new[] { 60, 700 })
            foreach (var cornerY in new[] { 90, 450 })
                art.Form(Heart(cornerX, cornerY, 8), "#ff86ab", 2.2);
        return art;
    }

    /// <summary>Hearts and crowns that join with themselves, laid over a panel of any size.</summary>
    private static Drawing PanelPattern()
    {
        var art = new Drawing("ui/panel-pattern", 112, 112);
        // The second heart and crown lie 56 below the first, half the tile, so the rows keep an
        // even distance across the seam as well: 84 + 56 = 112 + 28.
        art.Dab(Heart(14, 28, 7) + Crown(70, 36, 20, 14, 2) + Crown(42, 92, 20, 14, 2) + Heart(98, 84, 7), "#f3b99a", .2);
        return art;
    }

    private static Drawing Ribbon()
    {
        var art = new Drawing("ui/ribbon", 520, 150, "Title ribbon for a panel");
        foreach (var side in Sides)
        {
            // Turns a distance from the middle into a place on either side: 196 becomes 456 for a
            // side of 1 and 64 for -1, so one path serves both tails.
            double X(double fromMiddle) => 260 + side * fromMiddle;
            art.Form($"M{X(196)} 60L{X(252)} 60L{X(236)} 86L{X(252)} 116H{X(186)}Z", "#e0417f", 3.8, "#7a1f54",
                Crease($"M{X(200)} 60V116", 16, .6, 5, "#5a1048"));
            // The dark fold starts at 474, where the band ends, and makes the tail seem to come
            // from behind it.
            art.Dab($"M{X(214)} 104L{X(186)} 116L{X(186)} 98Z", "#7a1f54");
        }
        Shape band = "M46 42Q260 20 474 42V100Q260 78 46 100Z";
        // Comes after the tails and before the band, so the shadow falls on the tails but not on
        // the band itself.
        using (art.Place(0, 8)) art.Dab(band, rim, .4, 5);
        art.Form(band, "#ff6598", 4, "#7a1f54",
            Glint("M52 50Q260 28 468 50", 5, .95, 1.5, "#ffe0e4"), Crease("M46 98Q260 76 474 98", 9, .55, 3, "#a01f6c"));
        art.Line("M56 91Q260 70 464 91", 2.6, "#ffe3a0", stitches: "2 9");
        return art;
    }

    private static Drawing Crest()
    {
        var art = new Drawing("ui/crest", 150, 110, "Crown on top of a panel");
        // Follows the plan of the cover's turning crown at about half the size: body, base, three
        // hearts, three pearls, each laid over the one before.
        art.Form(Crown(75, 88, 112, 74, 8), Gold, 4.4,
            Glint("M18 80H132", 7), Crease("M128 20V100", 18, .5, 8), Glint("M26 36L34 80", 6, .9, 2, "#fff8d0"));
        art.Form("M20 84Q75 74 130 84V98Q75 88 20 98Z", Gold, 4, Glint("M24 87Q75 78 126 87", 4, .95, 1));
        foreach ((int x, int y, int size, string? color) in new[] { (48, 66, 8, "#54cfc6"), (75, 58, 12, "#ff6f9c"), (102, 66, 8, "#54cfc6") })
            art.Form(Heart(x, y, size), color, 2.8, Gloss(Oval(x - 4, y - 6, 3, 2), 1, .5));
        // The outer pearls lie 56 to either side of the middle at 75; the hearts before them keep
        // 27.
        foreach ((int x, int y) in new[] { (19, 30), (75, 11), (131, 30) })
            art.Form(Oval(x, y, 8.5), "#fff0f4", 3, "#a8547c", Gloss(Oval(x - 3, y - 3, 3), 1, .6));
        return art;
    }

    private static Drawing CoinBar()
    {
        // The right border begins at 268 - 68 = 200, and the plus disc at 236 - 21 = 215, so the
        // disc lies wholly within it.
        var art = new Drawing("ui/coin-bar", 268, 88, "Coin bar") { Border = (90, 0, 68, 0) };
        art.Dab(Box(26, 19, 216, 54, 27), rim, .35, 4);
        art.Form(Box(26, 14, 216, 54, 27), new("#6a3a9e") { Sun = .05, Dusk = .2 }, 4, rim,
            Crease("M30 22H240", 14, .7, 5, "#2f1058"), Glint("M44 63H224", 4, .6, 2, "#c9a2f5"));
        art.Line(Box(29.5, 17.5, 209, 47, 23.5), 3, "#ffdc8a");
        using (art.Group("coin")) Rewards.DrawCoin(art, 42, 41, 35);
        using (art.Group("plus"))
        {
            art.Flat(Oval(236, 45, 21), "#12756f", 4, rim);
            art.Form(Oval(236, 41, 21), "#2fc9a8", 3.6, "#0f5a64", Gloss(Oval(236, 31, 13, 6), .6, 1.5));
            Shape plus = "M236 31V51M226 41H246";
            // The same sign 2.5 lower and fainter, drawn first, so the pale one seems raised.
            using (art.Place(0, 2.5)) art.Line(plus, 8, "#0f6a64", .35);
            art.Line(plus, 7, paper);
        }
        return art;
    }

    /// <summary>The game cuts the group "fill" to length; the spark rides on its end.</summary>
    private static Drawing ProgressBar()
    {
        // Track, fill and spark are separate groups, in this order, so that the fill can change
        // its length without touching the track and the spark stays on top.
        var art = new Drawing("ui/progress-bar", 420, 60, "Progress bar") { Border = (40, 0, 40, 0) };
        using (art.Group("track"))
        {
            art.Dab(Box(8, 12, 404, 40, 20), rim, .3, 3);
            art.Form(Box(8, 8, 404, 40, 20), new("#6a3a9e") { Sun = .02, Dusk = .1 }, 4, rim, Crease("M12 14H408", 12, .7, 4, "#2a0c50"));
            art.Line(Box(11.5, 11.5, 397, 33, 16.5), 3, "#ffdc8a");
        }
        using (art.Group("fill"))
        {
            Shape stripes = "";
            // One stripe every 36, each 14 wide and leaning 18 to the right, twelve in all. They
            // run from y = 12 to 44, more than the fill's 15.5 to 40.5, so their level ends never
            // show inside it.
            for (var x = 0; x < 404; x += 36) stripes += $"M{x} 44L{x + 18} 12H{x + 32}L{x + 14} 44Z";
            art.Form(Box(16, 15.5, 388, 25, 12.5), new("#ff6fa3") { Sun = .5 }, 2.4, "#a82a68",
                Dab(stripes, White, .22), Glint("M24 21H396", 4, .75, 1));
        }
        // The star's centre is 8 before the fill's right end at 404 and on its middle line, 15.5 +
        // 12.5 = 28.
        using (art.Group("spark"))
            art.Form(Star(396, 28, 19, .55, softness: .32), "#ffe08a", 3, "#a8542a", Gloss(Oval(390, 21, 6, 5), .95, 1.5, "#fffdf0"));
        return art;
    }

    /// <summary>Where the child writes.</summary>
    private static Drawing Field(string name, double width, double height, (double, double, double, double) border)
    {
        // The tuple cannot be null, so the default passed for "digit-place" sets a border of four
        // zeros. For "field" the corner ends at 5 + 22 = 27, inside the border of 30.
        var art = new Drawing($"ui/{name}", width, height) { Border = border };
        art.Dab(Box(5, 7, width - 10, height - 10, 22), rim, .3, 3);
        art.Form(Box(5, 4, width - 10, height - 10, 22), new(paper) { Sun = 0, Dusk = .05 }, 4, "#8a5fe0", Crease($"M8 8H{width - 8}", 12, .4, 5, "#b68ad0"));
        return art;
    }

    /// <summary>One of many that can be chosen.</summary>
    private static Drawing Card()
    {
        // The corners end at 8 + 30 = 38 from the side and 6 + 30 = 36 from the top, within 44 and
        // 52. Below, the foot's curve starts at 137, past 176 - 52 = 124.
        var art = new Drawing("ui/card", 160, 176, "Card of a list") { Border = (44, 52, 44, 52) };
        art.Dab(Box(8, 14, 144, 156, 30), "#2f1048", .35, 5);
        art.Flat(Box(8, 13, 144, 154, 30), "#5a2f94", 3.4, "#35145c");
        art.Form(Box(8, 6, 144, 154, 30), new("#a682ee") { Sun = .25, Dusk = .2 }, 3.4, "#4a2380", Glint(Box(11, 9, 138, 148, 27), 4, .8, 1.2, "#e6d6ff"));
        art.Form(Box(16, 14, 128, 138, 23), new(paper) { Paint = Blend.Down((0, "#fffdf6"), (1, "#ffeadb")) }, 2.4, "#c9a07a");
        return art;
    }

    /// <summary>Lies under a thing at the screen's edge that a finger takes into the room.</summary>
    private static Drawing ToolPlate()
    {
        var art = new Drawing("ui/tool-plate", 120, 124);
        art.Dab(Oval(60, 66, 52), "#2f1048", .38, 4);
        // Its radius of 53 against 44 for the pale plate leaves a violet ring, and the light
        // touches that ring only at the upper left.
        art.Form(Oval(60, 59, 53), new("#8a5ce0") { Sun = .25, Dusk = .25 }, 3.2, "#35145c", Glint("M14 44C22 22 40 11 62 10", 4, .8, 1.2, "#e6d6ff"));
        art.Form(Oval(60, 59, 44), new("#fff0dc") { Paint = Blend.Round(.5, .4, .62, (0, "#fffdf4"), (.6, "#ffeccb"), (1, "#f3cfae")) }, 2.6, "#f7b63a", Shade(Oval(60, 24, 44, 18), .25, 6));
        return art;
    }

    /// <summary>Lies on a card and says in pictures what it takes.</summary>
    private static Drawing CardSign()
    {
        // There is little to spare here: the lower corners of the golden box begin at 91 - 26 =
        // 65, and the border at 100 - 36 = 64. A larger radius needs a larger border.
        var art = new Drawing("ui/card-sign", 100, 100) { Border = (36, 40, 36, 36) };
        art.Dab(Box(7, 10, 86, 86, 26), "#2f1048", .5, 4);
        art.Form(Box(7, 5, 86, 86, 26), Gold, 2.8, "#8a3f2c", Glint(Box(10, 8, 80, 80, 23), 3, .8, 1, "#fff4c0"));
        art.Form(Box(13, 11, 74, 74, 20), new(paper) { Paint = Blend.Down((0, "#fffdf6"), (1, "#ffeadb")) }, 1.8, "#c98a4a");
        return art;
    }

    /// <summary>Round, and without a colour of its own, for switches and bars that change theirs.</summary>
    private static Drawing Plain()
    {
        // The borders leave only the middle 4 of 88. So near the top of the circle the curve drops
        // by less than .05, so stretching that strip gives an almost straight edge.
        var art = new Drawing("ui/plain", 88, 88) { Border = (42, 42, 42, 42) };
        art.Dab(Oval(44, 44, 43), White);
        return art;
    }

    /// <summary>A gleam that runs over the place of something that is still loading.</summary>
    private static Drawing Shimmer()
    {
        var art = new Drawing("ui/shimmer", 90, 64);
        // Clear at both ends, so the gleam has no visible edge while it moves.
        art.Dab("M0 0H90V64H0Z", Blend.Between(0, 0, 90, 0, (0, White.Veil(0)), (.5, White.Veil(.85)), (1, White.Veil(0))));
        return art;
    }

    private static Drawing Toggle(bool on)
    {
        var art = new Drawing($"ui/toggle-{(on ? "on" : "off")}", 132, 76);
        // The same recipe as the side colour of the buttons, which keeps the shading of both
        // alike.
        Color color = on ? "#2fc2ac" : "#b3a4c4", deep = color.Multiply("#b04a9c").Mix(Ink, .12);
        art.Form(Box(8, 10, 116, 54, 27), new(color) { Sun = .02, Dusk = 0 }, 4, deep.Mix(Ink, .35), Crease("M12 18H120", 12, .75, 4, deep));
        // The mark lies on the side the knob has left: the tick round x = 40 with the knob at 96,
        // the cross round 91 with the knob at 36.
        art.Line(on ? "M29 37L37 45L51 29" : "M84 30L98 44M98 30L84 44", 7, paper, .95);
        using (art.Group("knob"))
        {
            // Both places are 30 from the middle at 66, so the knob's travel is 60.
            var x = on ? 96 : 36;
            art.Dab(Oval(x, 41, 23), rim, .35, 2.5);
            art.Form(Oval(x, 36, 24), "#fff4e2", 3.8, "#7a4a8a",
                Gloss(Oval(x - 6, 26, 11, 7), 1, 2), Shade(Oval(x + 6, 54, 18, 10), .6, 5, "#c890b4"));
            art.Dab(Heart(x, 37, 9), on ? "#ff7fa8" : "#cfc2da");
        }
        return art;
    }

    private static Drawing Check(bool on)
    {
        var art = new Drawing($"ui/check-{(on ? "on" : "off")}", 76, 80);
        Shape box = Box(9, 8, 58, 58, 17);
        // Both states use one box and differ in colours, so they can replace each other without a
        // jump; the inner line follows that same box.
        art.Form(box, new(on ? "#2fc2ac" : "#fff1dc") { Dusk = .15 }, 4.2, on ? "#0f5a64" : "#8a5a94", Line(box, 7, on ? White : "#c890b4", .7, 2.5));
        // Drawn after the box, because the tick reaches from 22 to 58 across its face.
        if (on) art.Cord("M22 38L34 51L58 19", 9, White, 15, "#0f5a64");
        return art;
    }
}
