/*
 * Draws three beds, a pumpkin coach, a cloud and a shell, on one common plan. Bed sets up the
 * drawing and its groups, and calls the back and front methods it is given, with the shared
 * blanket between them. Each back method ends by laying the shared mattress and pillow over its
 * own scenery, so the sleeper's place lies between the back group and the blanket. Mattress,
 * blanket and marks use fixed coordinates that fit each other, so moving one means checking the
 * rest for all three beds.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Beds from three stories. The sleeper's place is the same in all, her head lies left.</summary>
static class SleepingBeds
{
    /// <summary>
    /// Each read draws the three beds anew. An ornament function must centre its shape on the point
    /// it gets; the crown is 16 high and set by its foot, hence the 8 added to y.
    /// </summary>
    public static Drawing[] All =>
    [
        Bed("carriage", CoachBack, CoachFront, new("#ff8fb4") { Shade = "#94287c", Outline = "#94305c" }, "#fff0d8", static (x, y) => Crown(x, y + 8, 22, 16, 2)),
        Bed("cloud", CloudBack, CloudFront, new("#8fa4f0") { Shade = "#3f3a9c", Outline = "#4f4a9c" }, "#fdf6ff", static (x, y) => Star(x, y, 11, softness: .3)),
        Bed("mermaid", ShellBack, ShellFront, new("#62cfc4") { Shade = "#1f6f90", Outline = "#1f6f7c" }, "#fff0f8", static (x, y) => Heart(x, y, 9)),
    ];

    /// <summary>
    /// The back and front methods run while their group is open, so what they draw lands in it. The
    /// order of back, blanket and front must stay, or the blanket would disappear under the
    /// mattress. The marks are the same for all beds, which lets a sleeper be placed without
    /// knowing which bed it is.
    /// </summary>
    private static Drawing Bed(string name, Action<Drawing> back, Action<Drawing> front, Material blanket, Color lining, Func<double, double, Shape> ornament)
    {
        var art = new Drawing($"rooms/toys/bed/{name}", 500, 400, $"Bed: {name}", top: -50);
        art.ContactShadow(258, 320, 220, 20);
        using (art.Group("bed", pivot: (250, 318)))
        {
            using (art.Group("back")) back(art);
            Blanket(art, blanket, lining, ornament);
            using (art.Group("front")) front(art);
        }
        art.Mark("at-seat-1", 262, 222);
        art.Mark("at-timer", 250, -74);
        return art;
    }

    /// <summary>
    /// Called last by the back methods, since it has to cover the lower middle of their scenery.
    /// The pillow has its own group at the left, ending near x 230, just before the blanket's fold
    /// begins.
    /// </summary>
    private static void Mattress(Drawing art, Color sheet, Color pillow)
    {
        art.Form("M92 140Q250 130 408 140Q424 141 429 156L452 222Q456 236 440 237Q250 254 60 237Q44 236 48 222L71 156Q76 141 92 140Z",
            new(sheet) { Shade = "#a86ac0", Outline = "#8a5a9c", Dusk = .2 }, 3,
            [.. Quilting(), Shade(Oval(400, 230, 100, 26), .4, 10), Gloss(Oval(250, 150, 120, 8), .8, 4),
            Line("M56 226Q250 243 444 226", 7, pillow.Mix("#ffffff", .2)), Line("M56 226Q250 243 444 226", 2, White, .9, 0, "6 8")]);
        using (art.Group("pillow", pivot: (138, 236)))
            art.Form(Blob((40, 74), (84, 74), (134, 68), (184, 72), (222, 70), (226, 100), (217, 156), (226, 212), (222, 238), (180, 238), (132, 242), (82, 238), (38, 238), (32, 206), (42, 152), (32, 102)),
                new(pillow) { Shade = "#9a5ac0", Dusk = .18 }, 3,
                Shade(Oval(180, 226, 80, 26), .35, 10), Gloss(Oval(92, 84, 38, 10), .9, 4),
                Crease("M40 74Q66 92 78 116M222 70Q196 88 184 110M38 240Q64 214 82 202M230 242Q202 214 182 200", 7, .3, 2.6), Shade(Oval(132, 156, 52, 40), .16, 18),
                Line("M54 88Q130 74 206 84Q212 150 212 226Q130 234 52 224Q56 150 54 88", 3, White, .9, 0, "7 8"));
    }

    /// <summary>Lies over the sleeper up to her chest, its end folded back, and sinks when she is gone.</summary>
    private static void Blanket(Drawing art, Material cloth, Color lining, Func<double, double, Shape> ornament)
    {
        using Drawing.Scope _ = art.Group("blanket", pivot: (350, 246));
        // Gathers nine ornaments into one shape, so that a single Dab paints them as part of the
        // cloth. The middle row is shifted by about 25, half the spacing, to stagger the pattern.
        Shape ornaments = "";
        foreach ((int x, int y) in new[] { (312, 122), (362, 112), (412, 128), (336, 160), (388, 158), (434, 172), (312, 200), (362, 204), (414, 208) }) ornaments += ornament(x, y);
        art.Form("M262 92C300 76 330 78 356 84C386 88 408 100 432 108C450 114 456 132 458 156L466 226Q466 242 448 244Q350 254 262 250Z", cloth, 3.2,
            [.. Quilting(), Dab(ornaments, lining, .95), Crease("M300 250Q322 206 316 172M440 244Q420 214 430 186", 6, .35, 2.4), Shade("M262 214Q360 232 470 204V256H262Z", .4, 10),
            Gloss("M300 92Q350 82 420 110Q350 102 300 110Z", .7, 4), Crease("M284 84V252", 10, .4, 4)]);
        // The folded end is drawn after the cloth to cover its left edge at x 262. It swaps the
        // colours, lining outside and a thin line of the cloth's colour, but keeps the cloth's
        // shade and outline so both look like one piece.
        art.Form("M244 98Q264 82 286 84Q296 130 288 168Q284 210 290 250Q266 258 242 248Q250 206 242 168Q238 128 244 98Z", new(lining) { Shade = cloth.Shade, Outline = cloth.Outline, Dusk = .2 }, 3,
            Shade("M276 80H300V260H276Z", .35, 6), Gloss(Oval(258, 118, 6, 22), .9, 3), Line("M252 100Q250 130 252 168Q256 210 252 246", 3, cloth.Color, .8));
    }

    /// <summary>
    /// Eleven crossing pairs of lines, 52 apart. For i = 0 they run from (60, 136) to (130, 240)
    /// and from (200, 136) to (110, 240). The range -2 to 8 goes beyond both edges of the mattress,
    /// so the Form using it must trim it. Mattress and blanket share the same positions.
    /// </summary>
    private static IEnumerable<Touch> Quilting()
    {
        for (var i = -2; i < 9; i++)
            yield return Crease($"M{60 + i * 52} 136L{130 + i * 52} 240M{200 + i * 52} 136L{110 + i * 52} 240", 2.4, .22, .6);
    }

    private static void CoachBack(Drawing art)
    {
        Material pumpkin = new("#ffb05a") { Shade = "#b8403c", Outline = "#8a3f2c" };
        art.Cord("M250 -14C236 -34 254 -44 270 -38", 8, "#7fc46a", 14, "#2f5f3c");
        art.Form("M36 236C10 130 60 30 160 8Q250 -22 340 8C440 30 490 130 464 236Z", pumpkin, 3.8,
            Crease("M120 236C70 150 90 60 190 4M250 236V-6M380 236C430 150 410 60 310 4", 6, .4, 2.4), Shade(Oval(430, 150, 60, 120), .45, 20),
            Gloss(Oval(92, 96, 20, 34), .75, 9), Glint("M150 26Q180 14 214 8", 7, .7, 3));
        art.Form("M96 236V128C96 74 160 44 250 44C340 44 404 74 404 128V236Z", "#7a3f8a", 3.2, Shade(Oval(250, 70, 160, 36), .5, 12),
            Dab(Oval(250, 210, 150, 50), "#ffb0a0", .5, 18));
        // The curtains are mirrored about x 250, the middle of the coach: the outer corner is at
        // 400 for side 1 and at 100 for side -1.
        foreach (var side in Sides)
            art.Form($"M{250 + side * 150} 100C{250 + side * 130} 60 {250 + side * 70} 50 {250 + side * 10} 48C{250 + side * 40} 92 {250 + side * 90} 120 {250 + side * 118} 190C{250 + side * 134} 196 {250 + side * 148} 190 {250 + side * 152} 184Z",
                Rose, 3, Crease($"M{250 + side * 60} 58Q{250 + side * 110} 100 {250 + side * 136} 184", 5, .5, 1.6));
        art.Leaf(262, -16, 46, -14);
        Mattress(art, "#fff0e0", "#ffe0ea");
    }

    private static void CoachFront(Drawing art)
    {
        art.Form("M28 234Q250 262 472 234C476 262 454 282 430 286H70C46 282 24 262 28 234Z", Gold, 3.4, Glint("M40 246Q250 274 460 246", 6, .95, 1.6),
            Shade(Oval(430, 280, 80, 20), .5, 8));
        foreach (var x in new[] { 96, 404 })
        {
            // The diagonal spokes use 21, about 30 times .707, so that they are as long as the
            // straight ones. The rim line follows separately to cover the spokes where they cross
            // it.
            art.Form(Oval(x, 282, 40), Raspberry, 3.2, Dab(Oval(x, 282, 29), "#ffe3c4"),
                Line($"M{x - 30} 282H{x + 30}M{x} 252V312M{x - 21} 261L{x + 21} 303M{x - 21} 303L{x + 21} 261", 5, Gold),
                Shade(Oval(x + 18, 300, 26, 20), .35, 7));
            art.Line(Oval(x, 282, 29), 2, "#94305c", .8);
            art.Form(Heart(x, 281, 11), Gold, 2.4);
        }
        // Five swags of 42 span 210 units, from x 146 to 356, and so fit between the wheels, whose
        // inner edges are at 136 and 364.
        art.Line($"M146 262{Repeat(5, "q21 16 42 0")}", 5, Raspberry);
        art.Form(Crown(250, 284, 50, 32, 4), Raspberry, 2.6, Gloss(Oval(238, 268, 5, 4), .9, 1));
    }

    private static void CloudBack(Drawing art)
    {
        art.Form("M436 -34C392 -30 366 6 376 46C384 78 414 94 444 86C418 74 406 52 408 26C410 2 420 -18 436 -34Z",
            new("#ffd76a") { Shade = "#c8603a", Outline = "#a8542a" }, 3.4, Glint("M424 -24C392 -10 378 16 386 46", 7, .9, 2.4),
            Shade(Oval(420, 76, 26, 14), .4, 5));
        // The moon is already drawn, so the puffs cover whatever part of it they overlap.
        Puffs(art, [(70, 176, 46), (120, 108, 56), (196, 74, 62), (284, 78, 60), (360, 116, 56), (424, 176, 46)], 240);
        foreach ((int x, int y, int size) in new[] { (56, 66, 17), (116, 22, 12), (300, -8, 15) }) art.GoldStar(x, y, size);
        art.Dab(Box(64, 210, 372, 70, 20), "#d9cdf4");
        Mattress(art, "#f0f4ff", "#d9e6ff");
    }

    private static void CloudFront(Drawing art)
    {
        Puffs(art, [(50, 262, 40), (104, 282, 42), (170, 292, 42), (244, 296, 44), (318, 294, 42), (388, 284, 44), (446, 262, 42)], 330);
        foreach ((int x, int y, int size, int length) in new[] { (130, 308, 11, 20), (252, 318, 13, 14), (374, 310, 11, 20) }) art.GoldStar(x, y, size);
    }

    /// <summary>
    /// Merges overlapping balls into one cloud. The dark, thickened ovals all go first and the
    /// white ones after them, so an outline survives just around the outside. The list must not be
    /// empty, because Min throws then, and must run from left to right for the filling shape to
    /// work.
    /// </summary>
    private static void Puffs(Drawing art, (int X, int Y, int Size)[] balls, int foot)
    {
        foreach ((int x, int y, int size) in balls) art.Flat(Oval(x, y, size), "#8a78c8", 6.8, "#8a78c8");
        // One gradient serves the whole cloud, from the top of the highest ball to foot, so
        // neighbours match where they overlap. For the back cloud it starts at 74 - 62 = 12.
        Paint white = Blend.Between(0, balls.Min(ball => ball.Y - ball.Size), 0, foot, (0, "#ffffff"), (.5, "#f6eeff"), (1, "#c9b0f0"));
        foreach ((int x, int y, int size) in balls) art.Dab(Oval(x, y, size), white);
        // Fills the gaps between the balls: a curve through their centres, then down to the lowest
        // centre and back to the first x. The cast makes the text a Shape so that it can be added
        // to the curve.
        art.Dab(Curve([.. balls.Select(ball => ((double)ball.X,
            (double)ball.Y))]) + (Shape)$"L{balls[^1].X} {balls.Max(ball => ball.Y)}H{balls[0].X}Z", white);
        foreach ((int x, int y, int size) in balls) art.Dab(Oval(x - size * .25, y - size * .45, size * .5, size * .3), White, .9, 4);
    }

    private static void ShellBack(Drawing art)
    {
        Material shell = new("#ffb3cf") { Shade = "#a83f94", Outline = "#a0508a", Light = "#fff0ea" };
        (double X, double Y)[] rim = [.. Enumerable.Range(0, 8).Select(static i => (250 - 226 * Cos(i * PI / 7), 214 - 232 * Sin(i * PI / 7)))];
        Shape fan = $"M{rim[0].X} {rim[0].Y + 22}L{rim[0].X} {rim[0].Y}";
        for (var i = 1; i < rim.Length; i++)
        {
            (double x, double y) = ((rim[i - 1].X + rim[i].X) / 2, (rim[i - 1].Y + rim[i].Y) / 2);
            // Each scallop bends towards the midpoint of two rim points, pushed 20% further from
            // the centre. For the first, the midpoint is about (35, 164) and the control point
            // about (-8, 154).
            fan += $"Q{250 + (x - 250) * 1.2} {214 + (y - 214) * 1.2} {rim[i].X} {rim[i].Y}";
        }
        fan += $"V{rim[7].Y + 22}Z";
        Shape ribs = "";
        // The range leaves out its end, so this takes points 1 to 6: one rib for each notch
        // between scallops and none along the two outer sides.
        foreach ((double x, double y) in rim[1..7]) ribs += $"M250 236Q{250 + (x - 250) * .6} {214 + (y - 214) * .5} {x} {y}";
        art.Form(fan, shell, 3.8, Dab(Oval(250, 214, 200, 196), Blend.Round((0, "#fff6e0"), (.5, "#ffd0e0"), (1, "#ffb3cf".Veil(0)))), Crease(ribs, 8, .4, 2.6), Line(ribs, 2.6, "#b0609c", .6), Shade(Oval(440, 150, 60, 120), .4, 18),
            Glint("M36 176C46 110 84 52 140 22", 8, .9, 3), Line(fan, 15, "#fff0d8", .9));
        foreach ((double x, double y, double r) in new[] { (58.0, 96.0, 10.0), (126, 30, 8), (376, 30, 8), (444, 96, 10) }) art.Pearl(x, y, r, "#fff6ff");
        art.GoldStar(250, 26, 20);
        Mattress(art, "#bff0ea", "#fff0f8");
    }

    private static void ShellFront(Drawing art)
    {
        Material shell = new("#ff9dc4") { Shade = "#94287c", Outline = "#a0508a" };
        // Six scallops of 50 lead back from x 400 to 100, where the left curve takes over as a
        // mirror image of the right; another count or width would break that symmetry.
        art.Form($"M22 232Q250 262 478 232C484 270 452 312 400 312{Repeat(6, "q-25 14 -50 0")}C48 312 16 270 22 232Z", shell, 3.8,
            Crease("M250 252V316M170 250Q176 286 200 316M330 250Q324 286 300 316M96 246Q108 286 150 314M404 246Q392 286 350 314", 7, .4, 2.4), Shade(Oval(430, 290, 80, 40), .45, 14), Gloss(Oval(62, 262, 16, 9), .85, 4));
        art.Line("M24 236Q250 266 476 236", 12, "#a0508a");
        art.Line("M24 236Q250 266 476 236", 7, "#fff0d8");
        // Half a sine wave lets the row of pearls sag with the lip, from y 240 at the ends to 253
        // at the fifth. Dividing by 8.0 matters: with whole numbers the result would be 0 for all
        // but the last pearl.
        for (var i = 0; i < 9; i++) art.Pearl(50 + i * 50, 240 + 13 * Sin(i / 8.0 * PI), 7, "#fff6ff");
        foreach (var side in Sides)
            art.Form($"M{250 + side * 214} 318C{250 + side * 250} 306 {250 + side * 244} 276 {250 + side * 228} 262C{250 + side * 226} 280 {250 + side * 210} 286 {250 + side * 196} 282C{250 + side * 200} 300 {250 + side * 204} 312 {250 + side * 214} 318Z", new("#7fd8c4") { Shade = "#1f7a8c", Outline = "#2f7a84" }, 2.8);
    }
}
