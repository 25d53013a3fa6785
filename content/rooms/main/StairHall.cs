/*
 * Paints the bay with the stairs as one wall tile, and two carpets for the floor, which All builds
 * afresh. Wall leans on Walls for paper, panelling, window and lanterns, then adds its own stairs,
 * banners and mirrors in painting order. Stairs holds the one formula for the width and height of
 * a step and hands it to Banister, so rails and steps keep together when it changes. Light works
 * apart from All: its caller hands it a Drawing, and it paints sun and faint streaks below the
 * floor line.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The bay with the great stairs, which lead up into the light.</summary>
static class StairHall
{
    private const double MIDDLE = 640, LANDING = 262;
    private static readonly Arch window = new(MIDDLE, 46, 230, LANDING - 6);

    public static Drawing[] All => [Wall(), HearthRug(), Runner()];

    private static Drawing Wall()
    {
        const int TILE = Walls.TILE;
        var art = new Drawing(Walls.FOLDER + "bg10", TILE, 720, "Hall of stairs");
        Walls.Wallpaper(art, "stairs", Blend.Down((0, "#b06f9c"), (.3, "#e08fa8"), (.65, "#f9b9a4"), (1, "#ffdcae")), window.Outline, Dab(window.Grow(160, up: 60, down: 60).Outline, "#fff0b0", .8, 34));
        Walls.Panelling(art);
        using (art.Group("window"))
        {
            Walls.LeadedGlass(art, window);
            Walls.StoneFrame(art, window, stones: 7);
        }
        // The stairs come after the window, as their backing starts at 254 and overlaps the
        // window's foot at 256.
        Stairs(art);
        foreach (int side in Sides)
        {
            Banner(art, MIDDLE + side * 268, side < 0 ? Teal : Lilac);
            Mirror(art, MIDDLE + side * 420, side);
            Walls.Lantern(art, side < 0 ? "lantern-left" : "lantern-right", MIDDLE + side * 528, 190);
        }
        return art;
    }

    private static void Stairs(Drawing art)
    {
        // At turns a step number into half width and height, with squares that make lower steps
        // wider and deeper as they come nearer. At(0) is (126, 262), the landing, and At(9) is
        // about (256, 451), just above FLOOR at 452; another count of steps needs new factors to
        // end there.
        const int STEPS = 9;
        using Drawing.Scope _ = art.Group("stairs");
        (double Half, double Y) At(double i) => (126 + i * 9.5 + i * i * .55, LANDING + i * 12.5 + i * i * .95);
        (double lastHalf, double lastY) = At(STEPS);
        art.Dab($"M{MIDDLE - 150} {LANDING}H{MIDDLE + 150}L{MIDDLE + lastHalf + 70} {Walls.FLOOR}H{MIDDLE - lastHalf - 60}Z", Walls.CastShadow, .4, 14);
        art.Dab($"M{MIDDLE - 130} {LANDING - 8}H{MIDDLE + 130}V{Walls.FLOOR}H{MIDDLE - 130}Z", "#c98a9c");
        for (int i = 0; i < STEPS; i++)
        {
            ((double half, double y), (double nextHalf, double next)) = (At(i), At(i + 1));
            // The riser takes 58 hundredths of a step's height and the tread what is left above
            // it. The first step runs from 262 to 275.45, so rise is about 7.8 and tread, the y
            // where the two meet, about 267.65.
            double rise = (next - y) * .58, tread = y + (next - y) - rise;
            art.Flat($"M{MIDDLE - half} {y}H{MIDDLE + half}L{MIDDLE + nextHalf} {tread}H{MIDDLE - nextHalf}Z", Blend.Down((0, "#fff6e6"), (1, "#ffe3cc")), 1.6, Walls.Lead);
            art.Flat($"M{MIDDLE - nextHalf} {tread}H{MIDDLE + nextHalf}V{next}H{MIDDLE - nextHalf}Z", Blend.Down((0, "#f6c9bd"), (1, "#dc9aa4")), 1.8, Walls.Lead);
            double carpet = half * .5, nextCarpet = nextHalf * .5;
            art.Dab($"M{MIDDLE - carpet} {y}H{MIDDLE + carpet}L{MIDDLE + nextCarpet} {tread}H{MIDDLE - nextCarpet}Z", Blend.Down((0, "#ff9db6"), (1, "#ff86a6")));
            art.Dab($"M{MIDDLE - nextCarpet} {tread}H{MIDDLE + nextCarpet}V{next}H{MIDDLE - nextCarpet}Z", Blend.Down((0, "#ec5f8c"), (1, "#c9457c")));
            foreach (int side in Sides) art.Line($"M{MIDDLE + side * (carpet - 5)} {y}L{MIDDLE + side * (nextCarpet - 5)} {tread}V{next}", 3, Gold);
            art.Line($"M{MIDDLE - nextCarpet} {tread}H{MIDDLE + nextCarpet}", 1.8, "#ffd9e2", .8);
        }
        foreach (int side in Sides) Banister(art, side, At, STEPS);
    }

    private static void Banister(Drawing art, int side, Func<double, (double Half, double Y)> at, int steps)
    {
        Shape rail = "";
        // Steps of .4 from -.2 reach 9 after 23 additions; the .01 keeps rounding from dropping
        // that last point. Only the first point lies below 0, and it opens the path with M.
        for (double i = -.2; i <= steps + .01; i += .4)
        {
            (double half, double y) = at(i);
            double size = .62 + i * .055, x = MIDDLE + side * (half + 8), top = y - 56 * size;
            rail += i < 0 ? $"M{x} {top}" : $"L{x} {top}";
            // Picks every second point for a baluster: i * 10 runs -2, 2, 6, 10, 14, and 2, 10, 18
            // leave 2 when divided by 8, while -2 leaves -2. Rounding comes first, since sums of
            // .4 are not exact.
            if ((int)Math.Round(i * 10) % 8 == 2)
                using (art.Place(x, y + 5, scale: size)) art.Form("M-5 -58C-5 -44 -10 -36 -10 -22C-10 -10 -6 -8 -6 0H6C6 -8 10 -10 10 -22C10 -36 5 -44 5 -58Z", Walls.Plaster, 2.6, Crease("M8 -56V0", 5, .5, 2));
        }
        // The rail is painted after the balusters and covers their tops.
        art.Cord(rail, 8, "#eda65c", 13, "#8a3f3c");
        using (art.Place(0, -2)) art.Line(rail, 2.6, "#fff0c4", .8);
        (double lastHalf, double lastY) = at(steps);
        double post = MIDDLE + side * (lastHalf + 14);
        art.Form(Box(post - 15, lastY - 82, 30, Walls.FLOOR - lastY + 84, 5), Walls.Plaster, 3, Shade(Box(post + 5, lastY - 82, 20, 140, 3), .45, 5), Gloss(Box(post - 12, lastY - 78, 6, 110, 3), .8, 2));
        art.Form(Box(post - 20, lastY - 90, 40, 13, 5), Gold, 2.6, Glint($"M{post - 16} {lastY - 86}H{post + 14}", 3, .9, 1));
        art.Form(Egg(post, lastY - 134, 34, 45), side < 0 ? "#bfe8de" : "#ffc2d4", 2.8, Gloss(Oval(post - 7, lastY - 118, 6, 9), .9, 2), Line($"M{post - 18} {lastY - 108}l6 -6l6 6l6 -6l6 6l6 -6l6 6", 3, Gold));
    }

    private static void Banner(Drawing art, double x, Material cloth)
    {
        using Drawing.Scope _ = art.Group($"banner-{x}");
        using (art.Place(8, 9)) art.Dab($"M{x - 40} 62H{x + 40}V214L{x} 246L{x - 40} 214Z", Walls.CastShadow, .35, 7);
        art.Form($"M{x - 40} 58H{x + 40}V214L{x} 246L{x - 40} 214Z", cloth, 3, Crease($"M{x + 22} 60V226", 14, .45, 6), Glint($"M{x - 24} 64V220", 9, .45, 4), Line($"M{x - 33} 58V211L{x} 237L{x + 33} 211V58", 3.4, Gold));
        art.Form(Crown(x, 150, 50, 38), Gold, 2.6, Gloss(Oval(x - 10, 138, 8, 4), .8, 2));
        art.Form(Heart(x, 182, 13), "#fff0e0", 2.2);
        // The rod follows the cloth so that it covers its upper edge at 58.
        art.Cord($"M{x - 50} 56H{x + 50}", 6, Gold, 10, Walls.Bronze);
        foreach (int side in Sides) art.Knob(x + side * 52, 56, 7);
        art.Form($"M{x - 7} 246H{x + 7}L{x + 9} 268H{x - 9}Z", Gold, 2.2);
    }

    /// <summary>
    /// side tells which of the two mirrors this is and picks the colour of its gems; at, further
    /// down, runs over the two gems of one mirror.
    /// </summary>
    private static void Mirror(Drawing art, double x, int side)
    {
        using Drawing.Scope _ = art.Group($"mirror-{x}");
        Shape frame = Oval(x, 204, 66, 94), glass = Oval(x, 204, 50, 78);
        using (art.Place(8, 10)) art.Dab(frame, Walls.CastShadow, .4, 7);
        art.Form(frame, Gold, 3.2, Walls.Bronze, Glint(frame, 9), Crease($"M{x + 20} 290Q{x + 64} 270 {x + 62} 190", 9, .6));
        art.Dab(glass, Blend.Slant(0, 0, .7, 1, (0, "#f2fbff"), (.45, "#c5e2f2"), (1, "#c9b2e4")));
        using (art.Inside(glass))
        {
            art.Dab($"M{x - 60} 262L{x + 22} 110H{x + 48}L{x - 30} 290Z", White, .5);
            art.Dab($"M{x - 16} 290L{x + 60} 140V164L{x + 2} 290Z", White, .35);
            art.Line(glass, 9, "#6a4a9c", .3, 4);
        }
        art.Line(glass, 2.6, Walls.Bronze);
        art.Form(Crown(x, 116, 46, 32), Gold, 2.8, Gloss(Oval(x - 9, 106, 7, 4), .8, 2));
        foreach (int at in Sides)
            using (art.Place(x + at * 46, 274, at * 30)) art.Form("M0 -14C10 -6 10 8 0 14C-10 8 -10 -6 0 -14Z", side < 0 ? Rose : Mint, 2.4);
    }

    /// <summary>Sun from the upper window runs down the steps.</summary>
    public static void Light(Drawing art)
    {
        // The beam fades out through Veil(0) at y 640, so its lower edge does not show.
        art.Dab($"M520 {Walls.FLOOR}H800L930 640H580Z", Blend.Between(0, Walls.FLOOR, 0, 640, (0, "#fff4c0".Veil(.75)), (1, "#fff0b0".Veil(0))), 1, 9);
        foreach (int x in new[] { 126, 1182 }) art.Dab(Oval(x, Walls.FLOOR + 34, 120, 34), Blend.Round((0, "#ffe7a0".Veil(.6)), (1, "#ffd98a".Veil(0))));
        var dice = new Dice(40);
        for (int i = 0; i < 14; i++)
        {
            double x = dice.Between(40, 1160), y = dice.Between(480, 690);
            art.Line($"M{x} {y}q30 -{dice.Between(4, 12)} {dice.Between(50, 100)} {dice.Between(-4, 6)}", 1.6, "#d98fa4", .35);
        }
    }

    private static Drawing Runner()
    {
        var art = new Drawing(Walls.FOLDER + "fg10", 480, 150, "Carpet that runs down from the stairs");
        art.Dab("M114 0H366L436 138H44Z", "#6a2458", .35, 7);
        // The carpet begins at -6, above the drawing's edge, so its upper outline is cut away. At
        // y 0 it is about 254 wide, close to the 256 of the carpet on the last stair.
        art.Form("M116 -6H364L430 130H50Z", "#ff86a6", 3, Line("M130 -6L68 130M350 -6L412 130", 5, Gold), Gloss("M150 0H210L170 130H90Z", .35, 10));
        using (art.Place(240, 66, scale: 1, scaleY: .42)) art.Form(Crown(0, 50, 130, 96, 8), "#ffd977", 5);
        for (int i = 0; i < 32; i++) art.Cord($"M{54 + i * 12} 131l{(i - 16) * .3} 11", 2.6, "#ffe0a0", 5, "#a8542a");
        return art;
    }

    private static Drawing HearthRug()
    {
        var art = new Drawing(Walls.FOLDER + "fg3", 500, 150, "Rug and firewood before the hearth");
        art.Dab(Box(26, 26, 420, 104, 30), "#6a2458", .35, 7);
        art.Form("M52 16H410L450 122H14Z", Lilac, 3, Line("M66 28H398L430 110H34Z", 6, "#fff0d8"), Line("M80 38H386L410 100H54Z", 3, Gold), Gloss("M60 18H180L140 120H20Z", .3, 12));
        foreach ((int x, bool heart) in new[] { (130, true), (232, false), (334, true) })
            using (art.Place(x, 68, scale: 1, scaleY: .42)) art.Dab(heart ? Heart(0, 0, 34) : Star(0, 0, 44, softness: .3), "#ffe9c4");
        // The fringes follow the slanting sides: on the left, eleven steps of 3.3 out and 9.2 down
        // lead from (51, 18) to (14.7, 119.2), along the rug's edge from (52, 16) to (14, 122).
        for (int i = 0; i < 12; i++)
        {
            art.Cord($"M{51 - i * 3.3} {18 + i * 9.2}l-10 2", 2.6, "#ffe0a0", 5, "#a8542a");
            art.Cord($"M{411 + i * 3.4} {18 + i * 9.2}l10 2", 2.6, "#ffe0a0", 5, "#a8542a");
        }
        return art;
    }
}
