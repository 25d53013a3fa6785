/*
 * Paints the bath's wall, a strip of steam and a mat as separate drawings. Wall works from back to
 * front on one Drawing, tiles first, then Waves, Porthole, Towels, Shelf and Ceiling, so a later
 * call covers an earlier one. The portholes array ties the pieces together: Wall cuts the holes
 * and sets the frames from it, and Light places its pools on the floor from the same numbers.
 * Light makes no drawing of its own but paints on the one its caller hands in.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The bay to splash in: scales of tiles like a mermaid's tail, and portholes.</summary>
static class Bath
{
    /// <summary>
    /// Centres and radii in the wall's coordinates. Hole, glow and frame are read from the same
    /// entry and so move together; Light takes X and Radius but ignores Y.
    /// </summary>
    private static readonly (double X, double Y, double Radius)[] portholes = [(252, 204, 82), (640, 186, 112), (1028, 204, 82)];

    /// <summary>
    /// Builds new drawings at each read, so keep the result rather than reading it twice.
    /// </summary>
    public static Drawing[] All => [Wall(), Steam(), Mat()];

    private static Drawing Wall()
    {
        const int TILE = Walls.TILE, FLOOR = Walls.FLOOR;
        var art = new Drawing(Walls.FOLDER + "bg8", TILE, 720, "Bath");
        Shape openings = "";
        foreach ((double x, double y, double radius) in portholes) openings += Oval(x, y, radius);
        // The clip leaves out the openings, so tiles and glow stay off them. It must end before
        // Porthole runs, which paints its glass inside those openings.
        using (art.Group("tiles"))
        using (art.Inside(Walls.WallWithout(openings)))
        {
            art.Dab($"M0 0H{TILE}V{FLOOR}H0Z", "#7fc3c4");
            var dice = new Dice(17);
            string[] scales = ["#aee6dc", "#bdeee2", "#9fdcd8", "#c9f1e2", "#b4e2ea", "#f7dfe4"];
            Shape scale = "M-20 -24H20V0C20 11 11 20 0 20C-11 20 -20 11 -20 0Z";
            Paint[] glazes = [.. scales.Select(color => Blend.Slant(.1, 0, .7, 1, (0, ((Color)color).Mix(White, .55)), (.45, color), (1, ((Color)color).Mix("#3f8fa8", .28))))];
            // Rows go from the bottom up because a scale is 44 high while rows lie 24 apart. Row
            // 0, painted last, hangs down to y = 46 and covers the square top of row 1, which
            // begins at 26.
            for (int row = 15; row >= 0; row--)
                for (int i = 0; i <= TILE / 40; i++)
                {
                    // Both ends of a row take glaze 0, so the halves cut by the left and right
                    // edges have the same colour. Elsewhere the wide range up to 6 is used only
                    // when the inner draw gives 0, which makes the last colours rarer.
                    int glaze = i * 40 is 0 or TILE ? 0 : dice.Between(0, dice.Between(0, 4) == 0 ? 6 : 4);
                    art.Stamp(scale, i * 40 + row % 2 * 20, 26 + row * 24, glazes[glaze]);
                }
            art.Dab($"M0 0H{TILE}V200H0Z", Blend.Down((0, "#8a5ab0".Veil(.5)), (1, "#8a5ab0".Veil(0))));
            art.Dab($"M0 230H{TILE}V{FLOOR}H0Z", Blend.Down((0, "#ffd9b0".Veil(0)), (1, "#ffd9b0".Veil(.5))));
            foreach ((double x, double y, double radius) in portholes) art.Dab(Oval(x, y, radius + 60), "#fff6cc", .5, 20);
        }
        Waves(art);
        foreach ((double x, double y, double radius) in portholes) Porthole(art, x, y, radius);
        Towels(art, 446);
        Shelf(art, 834);
        Ceiling(art);
        return art;
    }

    private static void Ceiling(Drawing art)
    {
        using Drawing.Scope _ = art.Group("shells");
        art.Dab($"M0 0H{Walls.TILE}V20H0Z", Blend.Down((0, "#b983b8"), (.6, "#eabfcb"), (1, "#ffeedb")));
        // Counting up to TILE itself puts half a shell at either edge when TILE is a multiple of
        // 64. The two halves share a colour only if that multiple is even.
        for (int x = 0; x <= Walls.TILE; x += 64)
        {
            art.Form($"M{x - 30} 16C{x - 32} 36 {x - 12} 48 {x} 48C{x + 12} 48 {x + 32} 36 {x + 30} 16Z", x / 64 % 2 == 0 ? "#ffe6d6" : "#ffc9cf", 2.4,
                Line($"M{x} 14V48M{x - 12} 14Q{x - 12} 34 {x - 5} 47M{x + 12} 14Q{x + 12} 34 {x + 5} 47", 2, "#d98fa4"), Gloss(Oval(x - 12, 24, 8, 5), .7, 2));
        }
        art.Line($"M-9 17H{Walls.TILE + 9}", 5, Gold);
        art.Line($"M-9 20H{Walls.TILE + 9}", 1.8, Walls.Bronze);
    }

    /// <summary>White panels under a golden wave.</summary>
    private static void Waves(Drawing art)
    {
        const int TILE = Walls.TILE, FLOOR = Walls.FLOOR;
        using Drawing.Scope _ = art.Group("waves");
        art.Dab($"M0 370H{TILE}V{FLOOR}H0Z", "#cda9bd");
        // Panels are 61.6 wide on a step of 64, so 2.4 of the darker ground shows between them as
        // a joint.
        for (int i = 0; i < TILE / 64; i++)
            art.Dab(Box(i * 64 + 1.2, 376, 61.6, 60, 5), Blend.Slant(.1, 0, .8, 1, (0, White), (.4, "#fff0e2"), (1, "#ecc3c6")));
        for (int i = 0; i < TILE / 64; i++)
            if (i % 4 == 1) art.Dab(Star(i * 64 + 32, 407, 12, softness: .3), "#ff9f8a", .8);
            else if (i % 4 == 3) art.Dab(Heart(i * 64 + 32, 406, 10), "#7fcfd0", .8);
        art.Dab($"M0 372H{TILE}V392H0Z", Blend.Down((0, "#7a3f8c".Veil(.35)), (1, "#7a3f8c".Veil(0))));
        // One crest moves 24 - 2 + 18 = 40 to the right and ends at the height where it began, so
        // copies join without a step. Starting at -40 with two crests to spare carries the wave
        // past both edges.
        Shape crests = $"M-40 370{Repeat(TILE / 40 + 2, "q10 -22 24 -10q8 10 -2 10q12 4 18 0")}V378H-40Z";
        art.Flat(crests, Blend.Down((0, "#6fc9d4"), (1, "#3f9fb8")), 2.2, "#2f6f94");
        art.Line($"M-9 379H{TILE + 9}", 4, Gold);
        art.Dab($"M0 436H{TILE}V{FLOOR}H0Z", Blend.Down((0, "#fffaf0"), (.5, Cream), (1, "#e6b4c0")));
        art.Line($"M-9 436H{TILE + 9}", 2.2, Walls.Lead);
        art.Line($"M-9 {FLOOR}H{TILE + 9}", 3, "#7a3a52".Veil(.8));
    }

    private static void Porthole(Drawing art, double x, double y, double radius)
    {
        using Drawing.Scope _ = art.Group($"porthole-{x}");
        Shape opening = Oval(x, y, radius), rim = Oval(x, y, radius + 22);
        using (art.Place(8, 10)) art.Dab(rim.Without(opening), "#3f5a8c", .4, 7);
        using (art.Inside(opening))
        {
            art.Dab(opening, Blend.Down((0, "#bff0ff".Veil(.3)), (1, "#ffffff".Veil(0))));
            art.Dab($"M{x - radius} {y + radius * .5}L{x + radius * .3} {y - radius}H{x + radius * .65}L{x - radius * .6} {y + radius}Z", White, .16);
            // The clip hides the outer half of this 16 wide line, which leaves a soft shadow 8
            // wide along the inside of the rim.
            art.Line(opening, 16, "#2f5a84", .35, 6);
        }
        art.Dab(rim.Without(opening), Blend.Slant(.1, 0, .8, 1, (0, "#fff3bf"), (.35, "#f9c04a"), (1, "#d0763a")));
        art.Line(rim, 3, Walls.Bronze);
        art.Line(opening, 3, Walls.Bronze);
        art.Line($"M{x - radius * .8} {y - radius * .78}A{radius + 11} {radius + 11} 0 0 1 {x + radius * .5} {y - radius * 1.02}", 5, White, .75, 1.5);
        for (int i = 0; i < 8; i++)
        {
            (double atX, double atY) = Around(x, y, radius + 11, i * 45 + 22);
            art.Form(Oval(atX, atY, 5), "#ffdf8a", 1.8);
        }
    }

    private static void Towels(Drawing art, double x)
    {
        using Drawing.Scope _ = art.Group("towels");
        art.Dab(Box(x - 44, 246, 100, 100, 10), "#2f5a84", .3, 8);
        art.Cord($"M{x - 56} 244H{x + 56}", 6, Gold, 10, Walls.Bronze);
        foreach (int side in Sides) art.Knob(x + side * 58, 244, 8);
        foreach ((double left, double foot, Material cloth) in new[] { (x - 46, 342.0, Rose), (x + 2, 322, Cream) })
        {
            art.Form($"M{left} 240H{left + 46}V{foot}Q{left + 23} {foot + 6} {left} {foot}Z", cloth, 2.8, Crease($"M{left + 31} 246V{foot}", 7, .4, 3), Glint($"M{left + 9} 246V{foot - 6}", 5, .6),
                Line($"M{left} {foot - 18}H{left + 46}M{left} {foot - 25}H{left + 46}", 3, Gold), Dab(Crown(left + 23, 300, 24, 16), Gold, .9));
            art.Line($"M{left + 1} {foot + 3}H{left + 45}", 6, cloth.Color, .9, 0, "2 3");
        }
    }

    private static void Shelf(Drawing art, double x)
    {
        using Drawing.Scope _ = art.Group("shelf");
        art.Dab(Box(x - 56, 306, 124, 22, 8), "#2f5a84", .3, 7);
        // Bottles stand on y = 298, so height moves only the top: the one 56 high begins at 242,
        // and its stopper, from 234 to 244, laps 2 over it.
        foreach ((double at, double wide, double high, Material glass) in new[] { (x - 40, 24.0, 42.0, Lilac), (x - 10, 20, 56, Mint), (x + 18, 26, 36, Apricot) })
        {
            art.Form(Box(at - wide / 2, 298 - high, wide, high, 8), glass, 2.4, Gloss(Box(at - wide / 2 + 4, 302 - high, 5, high - 12, 2), .8, 1.5), Dab(Heart(at, 300 - high / 2, 5), White, .8));
            art.Form(Box(at - 6, 290 - high, 12, 10, 3), Gold, 2);
        }
        art.Form("M860 298C852 276 872 272 876 282C880 266 902 268 898 286L892 298Z", "#ffd25a", 2.4, Gloss(Oval(884, 276, 5, 4), .8, 1));
        art.Form(Box(x - 62, 298, 130, 13, 5), Cream, 2.6, Glint($"M{x - 58} 302H{x + 62}", 3, .9, 1));
        foreach (double at in new[] { x - 42, x + 46 }) art.Form($"M{at - 6} 311H{at + 6}Q{at + 4} 326 {at} 332Q{at - 4} 326 {at - 6} 311Z", Gold, 2.2);
    }

    /// <summary>Light through the portholes, and a wet gleam.</summary>
    public static void Light(Drawing art)
    {
        // Pools shift right by .9 of the radius and lie at one depth: the first, with radius 82,
        // is centred at 252 + 73.8 = 325.8.
        foreach ((double x, double _, double radius) in portholes)
        {
            art.Dab(Oval(x + radius * .9, Walls.FLOOR + 78, radius * 1.25, radius * .46), "#fff6c4", .5, 3);
            art.Dab(Oval(x + radius * .9, Walls.FLOOR + 78, radius * .8, radius * .28), "#dffcf2", .4, 4);
        }
        var dice = new Dice(23);
        for (int i = 0; i < 22; i++)
        {
            double x = dice.Between(40, 1180), y = dice.Between(500, 690);
            art.Line($"M{x} {y}q{dice.Between(14, 36)} -4 {dice.Between(40, 70)} 0", 3, White, .35, 1.2);
        }
    }

    private static Drawing Steam()
    {
        var art = new Drawing(Walls.FOLDER + "shower_fog", Walls.TILE, 300, "Warm steam over the bath");
        var dice = new Dice(12);
        for (int i = 0; i < 17; i++)
        {
            // The reach is drawn first because it limits x, which keeps a cloud within the width.
            // The tallest is 190 * .36 = 68.4 to either side, so even at y = 230 it ends at 298.4,
            // inside the 300 high drawing.
            double reach = dice.Between(90, 190), x = dice.Between(reach, Walls.TILE - reach), y = dice.Between(90, 230);
            art.Dab(Oval(x, y, reach, reach * .36), Blend.Round((0, White.Veil(.24)), (.5, "#f2fffa".Veil(.14)), (1, White.Veil(0))));
        }
        for (int i = 0; i < 16; i++)
        {
            double x = dice.Between(60, 1220), y = dice.Between(40, 260), size = dice.Between(5.0, 13.0);
            // The paint is nearly clear in the middle and strongest at .92, so the oval looks like
            // a thin bubble and not a ball.
            art.Dab(Oval(x, y, size), Blend.Round((0, White.Veil(.05)), (.75, "#d8f7ff".Veil(.16)), (.92, White.Veil(.5)), (1, White.Veil(0))));
            art.Dab(Oval(x - size * .35, y - size * .4, size * .26, size * .18), White, .85);
        }
        return art;
    }

    private static Drawing Mat()
    {
        var art = new Drawing(Walls.FOLDER + "fg7", 420, 130, "Fluffy mat with a heart");
        art.Dab(Oval(214, 72, 190, 50), "#3f5a8c", .35, 6);
        Shape fluff = "";
        for (double turn = 0; turn < 2 * PI; turn += PI / 24) fluff += Oval(210 + 180 * Cos(turn), 62 + 44 * Sin(turn), 15, 9);
        // The outline goes under the fill: the fill then hides the strokes where tufts overlap,
        // and only the outer edge of the whole ring stays visible.
        art.Line(fluff, 4, "#d98fa4");
        art.Dab(fluff, "#ffe3e6");
        art.Dab(Oval(210, 62, 182, 46), Blend.Down((0, "#ffd0d8"), (1, "#fff0ee")));
        using (art.Place(210, 62, scale: 1, scaleY: .42)) art.Form(Heart(0, 0, 74), "#ff9fae", 5, Gloss(Oval(-30, -26, 30, 18), .6, 8));
        return art;
    }
}
