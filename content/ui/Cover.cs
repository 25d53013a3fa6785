/*
 * Draws the pieces of a scene change as separate pictures, to be laid over one another: a white
 * crown shape, its golden edge, a light, a turning crown with its side view, and three eggs. The
 * shape and the edge are built from the same Body and pearls on canvases of equal size, which is
 * what makes them fit. The crown and its side view share a canvas size for the same reason.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The cover between two scenes: a crown that grows over the screen, and what plays on it.</summary>
static class Cover
{
    /// <summary>
    /// Select hands HoppingEgg the colour together with its index from zero, so the order of the
    /// colours here decides which egg gets which number.
    /// </summary>
    public static Drawing[] All => [Hole(), Rim(), Glow(), TurningCrown(), CrownEdge(), .. new[] { "#ff7aa8", "#ffc23d", "#54cfc6" }.Select(HoppingEgg)];

    /// <summary>Its middle is solid far enough to hide a screen before it is fully grown.</summary>
    private static Shape Body => Polygon([50, 40, 46, 40, 46, 40, 50], (110, 560), (62, 170), (206, 212), (340, 62), (474, 212), (618, 170), (570, 560));
    /// <summary>
    /// The pearls sit on three corners of Body, within 4 units of (62, 170), (340, 62) and (618,
    /// 170). Whoever moves those corners must move these too.
    /// </summary>
    private static readonly (double X, double Y, double Radius, Color Color)[] pearls = [(62, 166, 46, "#54cfc6"), (340, 66, 54, "#ff7aa8"), (618, 166, 46, "#54cfc6")];

    private static Drawing Hole()
    {
        var art = new Drawing("ui/cover/hole", 680, 680, "Shape of the cover");
        art.Flat(Body, White, 12, White);
        // Uses the full radius and drops the colour, as only the outline counts here; Rim draws
        // the same pearls 6 smaller inside a line of 10.
        foreach ((double x, double y, double radius, Color _) in pearls) art.Dab(Oval(x, y, radius), White);
        return art;
    }

    private static Drawing Rim()
    {
        var art = new Drawing("ui/cover/rim", 680, 680, "Golden edge of the cover");
        art.Line(Body, 30, "#e0842c");
        // Each line is narrower than the one before and leaves some of it showing on both sides,
        // so the order from 30 to 6 matters.
        art.Line(Body, 22, "#ffc23d");
        art.Line(Body, 6, "#fff3c0");
        foreach ((double x, double y, double radius, Color color) in pearls)
            art.Form(Oval(x, y, radius - 6), new(color) { Sun = .6, Dusk = .3 }, 10, "#ffc23d", Gloss(Oval(x - radius * .28, y - radius * .32, radius * .3, radius * .22), .95, 3));
        return art;
    }

    private static Drawing Glow()
    {
        var art = new Drawing("ui/cover/glow", 640, 640, "Light behind the crown");
        art.Glow(320, 320, 310, "#ffd6f6", "#ffd6f6");
        return art;
    }

    /// <summary>It turns like a coin, so it is the same from both sides.</summary>
    private static Drawing TurningCrown()
    {
        var art = new Drawing("ui/cover/crown", 300, 250, "Turning crown");
        art.Form(Crown(150, 200, 236, 160, 15), Gold, 6, Glint("M36 172H264", 12), Crease("M254 60V220", 26, .45, 12), Glint("M52 86L66 168", 10, .9, 3, "#fff8d0"));
        art.Form("M40 190Q150 170 260 190V222Q150 202 40 222Z", Gold, 6, Glint("M48 197Q150 178 252 197", 8, .95, 2));
        // The gloss scales with the stone: for size 16 it sits 6.4 left and 8 up, for size 24 it
        // sits 9.6 left and 12 up.
        foreach ((int x, int y, int size, string color) in new[] { (92, 150, 16, "#54cfc6"), (150, 132, 24, "#ff5f92"), (208, 150, 16, "#54cfc6") })
            art.Form(Heart(x, y, size), color, 4.4, Gloss(Oval(x - size * .4, y - size * .5, size * .3, size * .2), 1, .8));
        foreach ((int x, int y) in new[] { (34, 82), (150, 34), (266, 82) })
            art.Form(Oval(x, y, 17), "#fff0f4", 5, "#a8547c", Gloss(Oval(x - 6, y - 6, 6), 1, 1));
        return art;
    }

    /// <summary>Hides behind the crown's middle point until the crown shows nothing but its edge.</summary>
    private static Drawing CrownEdge()
    {
        var art = new Drawing("ui/cover/crown-edge", 300, 250, "Turning crown from the side");
        art.Form("M143 48Q150 40 157 48L170 150L174 204Q150 214 126 204L130 150Z", Gold, 6, Glint("M143 66L138 190", 6, .9, 2, "#fff8d0"), Crease("M164 90L170 206", 10, .5, 4));
        art.Form(Heart(150, 140, 9), "#ff5f92", 3);
        // Same centre as the middle pearl of TurningCrown, but radius 15 against 17, so that pearl
        // covers this one.
        art.Form(Oval(150, 34, 15), "#fff0f4", 5, "#a8547c", Gloss(Oval(145, 28, 5), 1, 1));
        return art;
    }

    private static Drawing HoppingEgg(string color, int number)
    {
        // The index starts at zero, the names at egg-1.
        var art = new Drawing($"ui/cover/egg-{number + 1}", 64, 76, "Egg that hops while the next scene comes");
        art.Form(Egg(32, 6, 50, 62), new(color) { Sun = .4 }, 4,
            Dab(Oval(18, 46, 6) + Oval(40, 54, 7) + Oval(44, 30, 5) + Oval(26, 24, 4), White, .75), Shade(Oval(54, 52, 14, 24), .4, 6), Gloss(Oval(22, 26, 6, 9), .95, 1.5));
        return art;
    }
}
