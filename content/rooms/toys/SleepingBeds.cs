using DrawingKit;
using static System.Math;
using static DrawingKit.Palette;
using static DrawingKit.Shapes;
using static DrawingKit.Touch;

namespace World;

/// <summary>Seven beds from seven stories. The sleeper's place is the same in all, her head lies left.</summary>
static class SleepingBeds
{
    public static Drawing[] All =>
    [
        Bed("carriage", CoachBack, CoachFront), Bed("castle", CastleBack, CastleFront), Bed("cloud", CloudBack, CloudFront),
        Bed("pink-couch", CouchBack, CouchFront), Bed("reading-couch", BookBack, BookFront), Bed("make-up", PowderBack, PowderFront),
        Bed("mermaid", ShellBack, ShellFront),
    ];

    private static Drawing Bed(string name, Action<Drawing> back, Action<Drawing> front)
    {
        var art = new Drawing($"rooms/toys/bed/{name}", 500, 400, $"Bed: {name}", top: -50);
        art.ContactShadow(258, 320, 220, 20);
        using (art.Group("bed", pivot: (250, 318)))
        {
            using (art.Group("back")) back(art);
            using (art.Group("front")) front(art);
        }
        art.Mark("at-seat-1", 262, 222);
        art.Mark("at-timer", 250, 40);
        return art;
    }

    private static void Mattress(Drawing art, Color sheet, Color pillow)
    {
        art.Form("M92 140Q250 130 408 140Q424 141 429 156L452 222Q456 236 440 237Q250 254 60 237Q44 236 48 222L71 156Q76 141 92 140Z",
            new(sheet) { Shade = "#a86ac0", Outline = "#8a5a9c", Dusk = .2 }, 3,
            [.. Quilting(), Shade(Oval(400, 230, 100, 26), .4, 10), Gloss(Oval(250, 150, 120, 8), .8, 4),
            Line("M56 226Q250 243 444 226", 7, pillow.Mix("#ffffff", .2)), Line("M56 226Q250 243 444 226", 2, White, .9, 0, "6 8")]);
        using (art.Group("pillow", pivot: (138, 214)))
            art.Form(Blob((74, 158), (96, 132), (150, 128), (194, 142), (206, 184), (190, 220), (136, 230), (84, 222), (70, 190)),
                new(pillow) { Shade = "#9a5ac0", Dusk = .18 }, 3,
                Shade(Oval(170, 216, 60, 20), .35, 9), Gloss(Oval(116, 146, 30, 9), .9, 4),
                Crease("M78 212Q100 196 112 204M198 214Q180 200 170 206", 3, .35, 1));
    }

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
            art.Form(Oval(x, 282, 40), Raspberry, 3.2, Dab(Oval(x, 282, 29), "#ffe3c4"),
                Line($"M{x - 30} 282H{x + 30}M{x} 252V312M{x - 21} 261L{x + 21} 303M{x - 21} 303L{x + 21} 261", 5, Gold),
                Shade(Oval(x + 18, 300, 26, 20), .35, 7));
            art.Line(Oval(x, 282, 29), 2, "#94305c", .8);
            art.Form(Heart(x, 281, 11), Gold, 2.4);
        }
        art.Line($"M146 262{Repeat(5, "q21 16 42 0")}", 5, Raspberry);
        art.Form(Crown(250, 284, 50, 32, 4), Raspberry, 2.6, Gloss(Oval(238, 268, 5, 4), .9, 1));
    }

    private static void CastleBack(Drawing art)
    {
        Material wall = new("#f4e0f0") { Shade = "#8a6ac0", Outline = "#7f5a94" };
        Shape top = $"M60 236V60h28v-22h26v22h26v-22h26v22h26v-22h26v22h26v-22h26v22h26v-22h26v22h26v-22h26v22h52V236Z";
        art.Form(top, wall, 3.4, [.. Bricks(), Shade(Oval(420, 150, 70, 110), .45, 18), Glint("M68 232V68", 5, .9, 1.6)]);
        foreach ((int x, string? color) in new[] { (170, "#ffd98a"), (250, "#ffb3d0"), (330, "#ffd98a") })
            art.Form($"M{x - 19} 134V94A19 21 0 0 1 {x + 19} 94V134Z", "#6a4fb0", 2.8, Dab(Oval(x, 126, 17, 16), color, .95, 3));
        art.Turret(56, 236, 54, 196, wall, "#ff86ab", 68);
        art.Turret(444, 236, 54, 196, wall, "#7fb0ff", 68);
        Mattress(art, "#eaf2ff", "#fff0f6");

        static IEnumerable<Touch> Bricks()
        {
            for (var row = 0; row < 8; row++)
            {
                yield return Crease($"M40 {64 + row * 22}H460", 2, .28, .4);
                for (var i = 0; i < 8; i++) yield return Crease($"M{70 + i * 52 + row % 2 * 26} {64 + row * 22}v22", 2, .28, .4);
            }
        }
    }

    private static void CastleFront(Drawing art)
    {
        art.Form($"M30 {234}Q250 260 470 234V300Q470 312 456 312H44Q30 312 30 300Z", new("#b79cf2") { Shade = "#4a2a9a" }, 3.4,
            Glint("M38 246Q250 272 462 246", 5, .75, 1.6), Shade(Oval(430, 300, 90, 36), .5, 12));
        for (var i = 0; i < 7; i++)
            art.Form($"M{68 + i * 56} {258 + 8 * Sin((i + .7) / 7.4 * PI)}h36v26l-18 14l-18 -14Z", new[] { "#ff86ab", "#ffd36b", "#8fe0cf" }[i % 3],
                2.6, Glint($"M{73 + i * 56} {264 + 8 * Sin((i + .7) / 7.4 * PI)}h24", 3, .7, .8));
        foreach (var x in new[] { 40, 460 }) art.Form(Box(x - 24, 300, 48, 18, 7), Gold, 2.8, Glint($"M{x - 18} 305H{x + 18}", 4, .95, 1));
    }

    private static void CloudBack(Drawing art)
    {
        art.Form("M436 -34C392 -30 366 6 376 46C384 78 414 94 444 86C418 74 406 52 408 26C410 2 420 -18 436 -34Z",
            new("#ffd76a") { Shade = "#c8603a", Outline = "#a8542a" }, 3.4, Glint("M424 -24C392 -10 378 16 386 46", 7, .9, 2.4),
            Shade(Oval(420, 76, 26, 14), .4, 5));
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

    private static void Puffs(Drawing art, (int X, int Y, int Size)[] balls, int foot)
    {
        foreach ((int x, int y, int size) in balls) art.Flat(Oval(x, y, size), "#8a78c8", 6.8, "#8a78c8");
        Paint white = Blend.Between(0, balls.Min(ball => ball.Y - ball.Size), 0, foot, (0, "#ffffff"), (.5, "#f6eeff"), (1, "#c9b0f0"));
        foreach ((int x, int y, int size) in balls) art.Dab(Oval(x, y, size), white);
        art.Dab(Curve([.. balls.Select(ball => ((double)ball.X,
            (double)ball.Y))]) + (Shape)$"L{balls[^1].X} {balls.Max(ball => ball.Y)}H{balls[0].X}Z", white);
        foreach ((int x, int y, int size) in balls) art.Dab(Oval(x - size * .25, y - size * .45, size * .5, size * .3), White, .9, 4);
    }

    private static void CouchBack(Drawing art)
    {
        art.Form("M44 236C20 150 30 40 110 20C150 8 180 30 190 62C220 40 260 50 270 84C300 70 336 84 342 112C372 104 400 120 402 150C430 150 452 176 456 236Z",
            Rose, 3.8,
            Crease("M190 62Q176 130 196 200M270 84Q262 140 274 200M342 112Q338 150 346 200", 6, .5, 2.4), Shade(Oval(420, 200, 70, 60), .45, 16),
            Glint("M50 180C34 110 52 44 112 32C144 24 168 40 180 64", 8, .85, 3, "#ffe6e4"));
        foreach ((int x, int y) in new[] { (116, 92), (228, 112), (306, 134), (372, 156) }) art.Pearl(x, y, 7, "#ffe3b0");
        art.Bow(76, 30, 30, Gold);
        Mattress(art, "#ffb3cc", "#fff0f4");
    }

    private static void CouchFront(Drawing art)
    {
        foreach (var x in new[] { 76, 424 }) art.Form($"M{x - 13} 290H{x + 13}L{x + 7} 318Q{x} 324 {x - 7} 318Z", Gold, 2.8,
            Glint($"M{x - 6} 292V314", 4, .9, 1));
        art.Form("M26 234Q250 262 474 234C484 262 470 296 440 298H60C30 296 16 262 26 234Z", Rose, 3.6,
            Glint("M36 248Q250 276 464 248", 7, .8, 2.4, "#ffd9e0"), Crease("M40 292H462", 12, .5, 5));
        art.Line($"M50 274{Repeat(10, "q20 12 40 0")}", 4, Gold);
        art.Form(Oval(38, 246, 26), new("#ff94b8") { Shade = "#a82a68" }, 3.2,
            Line("M38 246m-4 0a4 4 0 1 1 8 4a12 12 0 1 1 -18 -10", 3.4, "#a82a68", .7), Gloss(Oval(28, 234, 8, 5), .9, 2));
    }

    private static void BookBack(Drawing art)
    {
        foreach ((int x, int y, int width, int height, int turn, string? color) in new[] { (46, 196, 120, 36, 0, "#6f8ff0"), (58, 160, 112, 36, 0, "#ffc45a"),
            (40, 124, 116, 36, 0, "#ff86ab"), (56, 90, 96, 34, 0, "#7fd8b4") })
        {
            art.Form(Box(x, y, width, height, 7), color, 3, Glint($"M{x + 6} {y + 7}H{x + width - 6}", 4, .8, 1.4),
                Crease($"M{x} {y + height}H{x + width}", 7, .4, 2.4),
                Line($"M{x + 20} {y}V{y + height}M{x + width - 20} {y}V{y + height}", 4, "#fff0c0"));
        }
        art.Glow(106, 56, 58, "#fff6c4", "#ffd36b", .7);
        art.Form("M92 92H120L114 80H98Z", Royal, 2.6);
        art.GoldStar(106, 58, 26);
        art.Form("M150 236C150 150 190 90 262 84C300 84 318 100 324 116C336 100 360 88 400 94C446 100 462 150 462 236Z",
            new("#8f6ae6") { Shade = "#3d1f78" }, 3.8, Shade(Oval(430, 180, 50, 90), .45, 16),
            Glint("M158 226C160 154 198 102 262 96", 7, .75, 2.6, "#e2d0ff"));
        art.Form("M172 236C172 160 206 110 264 106C300 106 316 124 324 140C334 122 360 108 396 114C434 120 444 160 444 236Z", Cream, 2.9,
            Crease("M324 140V236", 5, .5, 2), Line("M204 160q40 -24 96 -8M196 184q50 -22 108 -8M346 152q40 -16 80 0M346 176q40 -16 86 0", 4,
            "#d9b0d0", .8));
        Mattress(art, "#fffaf0", "#cfe0ff");
    }

    private static void BookFront(Drawing art)
    {
        art.Form("M30 236Q150 252 244 246Q250 262 256 246Q350 252 470 236V286Q360 300 250 292Q140 300 30 286Z",
            new("#fff6e6") { Shade = "#b86a96", Outline = "#8a4f86" }, 3,
            Crease("M34 250Q150 266 248 260Q350 266 466 250M34 262Q150 278 248 272Q350 278 466 262M34 274Q150 290 248 284Q350 290 466 274", 2, .5,
            .4));
        art.Form("M18 282Q130 304 250 292Q370 304 482 282V302Q370 326 250 312Q130 326 18 302Z", new("#8f6ae6") { Shade = "#3d1f78" }, 3.4,
            Glint("M26 292Q130 312 250 300Q370 312 474 292", 4, .75, 1.2, "#e2d0ff"));
        foreach (var x in new[] { 30, 470 }) art.Form(Box(x - 14, 278, 28, 28, 7), Gold, 2.6, Gloss(Oval(x - 4, 285, 5, 3), .95, .8));
        art.Form("M340 248H372V326L356 312L340 326Z", Raspberry, 2.9, Glint("M347 252V306", 4, .7, 1));
    }

    private static void PowderBack(Drawing art)
    {
        art.Form(Oval(250, 116, 190, 140), Gold, 3.8, Glint("M76 150C60 60 140 -10 240 -14", 8, .95, 3),
            Crease("M430 80C446 160 400 230 320 250", 10, .5, 4));
        art.Form(Oval(250, 118, 164, 118), new("#cfe6ff") { Shade = "#7f8ae8", Sun = .6 }, 3, Shade(Oval(330, 190, 110, 60), .35, 20),
            Gloss(Oval(170, 66, 50, 16), .9, 8), Line("M300 24L220 150M336 40L262 156", 12, White, .6));
        foreach ((int x, int y, string? color) in new[] { (68, 120, "#ff86ab"), (104, 34, "#ffd0e0"), (182, -12, "#ff86ab"), (318, -12, "#ffd0e0"),
            (396, 34, "#ff86ab"), (432, 120, "#ffd0e0") }) art.Pearl(x, y, 9, color);
        art.Form(Crown(250, -12, 60, 36, 4), Gold, 3, Glint("M226 -18H274", 5, .9, 1.2));
        Mattress(art, "#ffd9d0", "#ffb0cc");
    }

    private static void PowderFront(Drawing art)
    {
        art.Form("M24 234Q250 262 476 234C484 276 440 314 380 316H120C60 314 16 276 24 234Z", new("#ff9dc0") { Shade = "#94286c" }, 3.6,
            Glint("M34 250Q250 278 466 250", 6, .8, 2), Shade(Oval(420, 300, 100, 40), .5, 14), Gloss(Oval(72, 272, 14, 8), .8, 4));
        art.Form("M18 230Q250 258 482 230Q490 240 480 248Q250 276 20 248Q10 240 18 230Z", Gold, 2.9, Glint("M26 240Q250 267 474 240", 4, .95, 1.2));
        art.Form(Heart(250, 292, 16), Gold, 2.7, Gloss(Oval(243, 286, 5, 3), .95, .8));
        foreach (var side in Sides) art.Line($"M{250 + side * 34} 292q{side * 26} -16 {side * 50} 0t{side * 50} -6", 4, Gold);
    }

    private static void ShellBack(Drawing art)
    {
        Material shell = new("#ffb3cf") { Shade = "#a83f94", Outline = "#a0508a", Light = "#fff0ea" };
        (double X, double Y)[] rim = [.. Enumerable.Range(0, 8).Select(static i => (250 - 226 * Cos(i * PI / 7), 214 - 232 * Sin(i * PI / 7)))];
        Shape fan = $"M{rim[0].X} {rim[0].Y + 22}L{rim[0].X} {rim[0].Y}";
        for (var i = 1; i < rim.Length; i++)
        {
            (double x, double y) = ((rim[i - 1].X + rim[i].X) / 2, (rim[i - 1].Y + rim[i].Y) / 2);
            fan += $"Q{250 + (x - 250) * 1.2} {214 + (y - 214) * 1.2} {rim[i].X} {rim[i].Y}";
        }
        fan += $"V{rim[7].Y + 22}Z";
        Shape ribs = "";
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
        art.Form($"M22 232Q250 262 478 232C484 270 452 312 400 312{Repeat(6, "q-25 14 -50 0")}C48 312 16 270 22 232Z", shell, 3.8,
            Crease("M250 252V316M170 250Q176 286 200 316M330 250Q324 286 300 316M96 246Q108 286 150 314M404 246Q392 286 350 314", 7, .4, 2.4), Shade(Oval(430, 290, 80, 40), .45, 14), Gloss(Oval(62, 262, 16, 9), .85, 4));
        art.Line("M24 236Q250 266 476 236", 12, "#a0508a");
        art.Line("M24 236Q250 266 476 236", 7, "#fff0d8");
        for (var i = 0; i < 9; i++) art.Pearl(50 + i * 50, 240 + 13 * Sin(i / 8.0 * PI), 7, "#fff6ff");
        foreach (var side in Sides)
            art.Form($"M{250 + side * 214} 318C{250 + side * 250} 306 {250 + side * 244} 276 {250 + side * 228} 262C{250 + side * 226} 280 {250 + side * 210} 286 {250 + side * 196} 282C{250 + side * 200} 300 {250 + side * 204} 312 {250 + side * 214} 318Z", new("#7fd8c4") { Shade = "#1f7a8c", Outline = "#2f7a84" }, 2.8);
    }
}
