/*
 * Builds two drawings, a kitchen corner and a laid food table, out of shapes from the drawing kit.
 * Each builder makes one Drawing, adds its parts from back to front, marks some named points and
 * returns it; the two share no state. Parts overlap on purpose, with later shapes covering the raw
 * ends of earlier ones, so the order of calls is part of the picture. Groups are opened with
 * using, so a part belongs to the group whose block it sits in. Groups with a pivot name the point
 * that part hangs from or stands on.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Where food is cooked and eaten.</summary>
static class Kitchen
{
    /// <summary>
    /// Both drawings are built anew on every read, so a caller that needs the same instances twice
    /// must keep the array.
    /// </summary>
    public static Drawing[] All => [Corner(), FoodTable()];

    /// <summary>
    /// Positions are plain numbers in one space where y grows downward. The oven, cake, flames, pot
    /// and lid are all centred on x 430, so moving the cooker means changing them together.
    /// </summary>
    private static Drawing Corner()
    {
        var art = new Drawing("rooms/toys/kitchen/kitchen", 560, 450, "Kitchen corner");
        Material wood = new("#7fcfc4") { Shade = "#1f5f8a", Outline = "#1f6478" };
        art.ContactShadow(290, 424, 264, 20);

        using (art.Group("shelf"))
        {
            art.Form(Box(30, 108, 250, 16, 6), Honey, 3, Glint("M36 113H274", 4, .85, 1), Crease("M30 123H280", 5, .5, 2));
            // Each bracket is 12 wide and starts at y 124, the underside of the shelf board (108 +
            // 16).
            foreach (var x in new[] { 62, 248 }) art.Form($"M{x - 6} 124H{x + 6}V146Q{x} 152 {x - 6} 146Z", Gold, 2.4);
            // The last value picks the emblem: 0 a heart, 1 a star, anything else a crown. Jar
            // bodies end at 60 + 48 = 108, the top of the shelf, and each lid overlaps its jar by
            // 3.
            foreach ((int x, string? color, int sign) in new[] { (60, "#ff9dba", 0), (112, "#ffd36b", 1), (164, "#c3a6f5", 2) })
            {
                art.Form(Box(x - 20, 60, 40, 48, 10), color, 2.9, Shade(Oval(x + 14, 96, 16, 18), .4, 5), Gloss(Oval(x - 10, 74, 4, 9), .9, 1.4));
                art.Form(Box(x - 22, 50, 44, 13, 5), Cream, 2.6);
                if (sign == 0) art.Dab(Heart(x, 86, 8), "#fff4f0");
                else if (sign == 1) art.Dab(Star(x, 86, 10), "#fffbe8");
                else art.Dab(Crown(x, 94, 20, 15, 2), "#fff4ff");
            }
            art.Form("M200 108C196 84 204 76 232 76C260 76 268 84 264 108Z", "#ff9d7c", 2.8, Gloss(Oval(214, 88, 6, 5), .9, 1.4));
            // The leaves fan evenly around -90, straight up, and are longest in the middle. The
            // tuple holds turn before length, while Leaf is given length before turn.
            foreach ((int turn, int length) in new[] { (-150, 34), (-120, 42), (-90, 46), (-60, 42), (-30, 34) }) art.Leaf(232, 80, length, turn);
        }
        using (art.Group("hood"))
        {
            art.Form("M396 0H460V60L508 128Q508 140 496 140H360Q348 140 348 128L396 60Z", Lilac, 3.4, Shade(Box(450, 0, 70, 150, 6), .45, 12),
                Glint("M404 4V62L362 124", 6, .7, 2, "#f0e2ff"));
            art.GoldBar(388, 2, 80, 11);
            art.GoldBar(342, 126, 172, 13);
            art.Form(Crown(428, 108, 52, 34, 4), Gold, 2.8, Glint("M408 102H448", 5, .9, 1));
        }
        using (art.Group("ladles"))
            foreach ((int i, int x, string? color) in new[] { (1, 364, "#ff86ab"), (2, 492, "#ffd36b") })
                using (art.Group($"ladle-{i}", pivot: (x, 142)))
                {
                    art.Cord($"M{x} 142V186", 4, Gold, 8, "#8a4a2c");
                    art.Form(Oval(x, 196, 12, 11), color, 2.6, Gloss(Oval(x - 4, 192, 4, 3), .95, .8));
                }

        using (art.Group("front"))
        {
            art.Form(Box(24, 252, 300, 164, 10), wood, 3.6, Shade(Box(290, 250, 40, 170, 4), .45, 10), Gloss(Box(20, 250, 18, 170, 6), .5, 5));
            art.Form(Box(324, 244, 212, 172, 12), new("#ffe0e8") { Shade = "#94508c" }, 3.6, Shade(Box(500, 240, 40, 180, 4), .45, 12));
            foreach (var x in new[] { 38, 180 })
            {
                art.Form(Box(x, 282, 130, 120, 10), Cream, 2.9, Shade(Oval(x + 110, 390, 40, 40), .35, 10),
                    Glint($"M{x + 7} 290H{x + 122}", 4, 1, 1));
                art.Form(Heart(x + 65, 338, 24), new("#ffb3c8") { Dusk = .2 }, 2.2, Gloss(Oval(x + 54, 328, 7, 4), .8, 1.4));
                // The knobs sit 16 inside the edges where the doors meet: the left door ends at
                // 168 and gets its knob at 152, the right one starts at 180 and gets it at 196.
                art.Knob(x == 38 ? x + 114 : x + 16, 340, 7);
            }
            // Drawn after the cupboard so that it covers the top edge at y 252; its own right end
            // is later lapped by the cooker top, which starts at x 316.
            art.Form(Box(14, 236, 316, 24, 8), Honey, 3.2, Glint("M22 242H322", 5, .9, 1.4), Crease("M16 259H328", 7, .5, 2.4));

            using (art.Group("oven"))
            {
                art.Form(Box(348, 300, 164, 98, 16), Royal, 3, Glint("M356 308H504", 4, .6, 1.2, "#d9c2ff"));
                art.Form(Box(364, 316, 132, 68, 12), "#4a1f4a", 2.6, Dab(Oval(430, 384, 74, 34), "#ff9a3c", .9, 9),
                    Dab(Oval(430, 388, 44, 18), "#ffe06a", .9, 6));
                // The pivot is on the cake's base line, so a stretch about it makes the cake rise
                // without leaving the oven floor.
                using (art.Group("cake", pivot: (430, 376)))
                {
                    art.Form("M404 376V356Q404 344 430 344Q456 344 456 356V376Z", Honey, 2.6);
                    art.Form("M400 356C400 340 416 336 430 336C444 336 460 340 460 356Q452 364 446 356Q438 366 430 356Q422 366 414 356Q408 364 400 356Z",
                        "#ffd0e0", 2.4, Gloss(Oval(416, 345, 6, 3), .95, 1));
                    art.Dab(Oval(430, 334, 5), "#ff5d78");
                }
                art.Line("M374 326L392 322", 6, White, .6, .6);
                art.GoldBar(372, 290, 116, 9);
            }
            // The four knobs mirror each other around x 430, at distances of 74 and 38.
            foreach ((int x, string? color) in new[] { (356, "#ff86ab"), (392, "#ffd36b"), (468, "#8fe0cf"), (504, "#c3a6f5") }) art.Pearl(x, 274, 8, color);
            art.Form(Box(316, 234, 228, 22, 8), Gold, 3.1, Glint("M324 240H536", 5, .95, 1.2), Crease("M318 255H542", 6, .5, 2));
            art.Form(Oval(430, 234, 62, 8), "#5a3d8c", 2.4);
        }
        // Flames stand on the burner at y 234 and reach up to 216, above the pot's base at 226.
        // They come before the pot, so the pot covers them where they overlap.
        using (art.Group("fire", pivot: (430, 234)))
            foreach (var x in new[] { 396, 419, 441, 464 }) art.Dab($"M{x - 8} 234Q{x - 8} 224 {x} 216Q{x + 8} 224 {x + 8} 234Z", "#6fd0ff", .95);
        using (art.Group("pot", pivot: (430, 224)))
        {
            // Multiplying by side mirrors one handle path: a side of 1 starts at x 484, a side of
            // -1 at 376. Both ends lie at the pot wall and are hidden by the body drawn next.
            foreach (var side in Sides) art.Cord($"M{430 + side * 54} 182q{side * 18} 0 {side * 16} 14q{side * -2} 8 {side * -18} 8", 5, Gold, 10,
                "#8a4a2c");
            art.Form("M374 166H486V200Q484 226 456 226H404Q376 226 374 200Z", Raspberry, 3.4, Shade(Oval(470, 210, 34, 30), .5, 9),
                Gloss(Oval(390, 186, 6, 13), .95, 2), Dab(Heart(430, 196, 13), "#ffd0dc"));
            // Nested in the pot's group, so the lid goes along when the pot moves and can still
            // move by itself about its own rim.
            using (art.Group("lid", pivot: (430, 168)))
            {
                art.Form("M368 168C372 146 400 140 430 140C460 140 488 146 492 168Q430 176 368 168Z", "#ff86ab", 3.1,
                    Glint("M382 158Q400 148 426 147", 5, .95, 1.4));
                art.Knob(430, 134, 9);
            }
        }
        using (art.Group("steam"))
            foreach ((int i, int x, int y, int size) in new[] { (1, 404, 130, 13), (2, 452, 122, 15), (3, 430, 112, 11) })
                using (art.Group($"steam-{i}", pivot: (x, y))) art.Dab(Oval(x, y, size, size * .8) + Oval(x + size * .7, y + 3, size * .7,
                    size * .55), White, .7, 2.4);
        using (art.Group("board"))
        {
            art.Form("M56 236L72 218H196L212 236Z", new("#ffc98a") { Shade = "#a8503c" }, 2.7, Glint("M78 222H190", 3, .9, 1));
            art.Cherries(108, 214, 15);
            art.Form("M146 226C140 208 156 202 164 208C174 202 188 210 182 226Q164 234 146 226Z", "#ffdc6a", 2.6,
                Gloss(Oval(156, 212, 5, 3), .95, .8));
        }
        // Marks are points in this drawing's own coordinates: one on the floor below the cupboard,
        // one 6 above the pot's rim. Move the second with the pot.
        art.Mark("at-stand-1", 220, 440);
        art.Mark("at-pot", 430, 160);
        return art;
    }

    /// <summary>She stands behind it; the food turns on the tray before her.</summary>
    private static Drawing FoodTable()
    {
        // The negative top makes room above y zero, where the chair back reaches -24 and its crown
        // goes higher still.
        var art = new Drawing("rooms/toys/food-tray/food-tray", 500, 350, "Food table", top: -60);
        art.ContactShadow(260, 268, 214, 20);
        using (art.Group("back"))
        {
            art.Form("M172 200V44C172 4 206 -24 250 -24C294 -24 328 4 328 44V200Z", Lilac, 3.6, Shade(Box(296, -20, 40, 230, 4), .45, 12),
                Glint("M181 190V46C181 14 208 -12 246 -14", 6, .75, 2, "#f0e2ff"));
            art.Form("M192 200V54C192 24 216 6 250 6C284 6 308 24 308 54V200Z", Rose, 2.9, Shade(Oval(290, 150, 40, 80), .4, 12),
                Crease("M214 30L250 70L286 30M214 110L250 70L286 110", 3, .4, 1));
            art.Form(Crown(250, -20, 62, 36, 4), Gold, 2.9, Glint("M226 -26H274", 5, .9, 1));
        }
        // The seat point lies below the table top, between the chair in the back group and the
        // cloth in the front group, so a figure here needs both groups kept apart.
        art.Mark("at-seat-1", 250, 246);
        using (art.Group("front"))
        {
            // The legs start at y 220, above the hem of the cloth, and are drawn first so that the
            // cloth hides their upper ends.
            foreach (var x in new[] { 96, 404 })
                art.Form($"M{x - 13} 220H{x + 13}C{x + 9} 244 {x + 16} 254 {x + 12} 266Q{x} 274 {x - 12} 266C{x - 16} 254 {x - 9} 244 {x - 13} 220Z",
                    Gold, 2.9, Glint($"M{x - 5} 230V262", 4, .9, 1), Crease($"M{x - 14} 236H{x + 14}", 9, .5, 4));
            // The upper edge follows the front half of the table top's ellipse. The hem then runs
            // back in eight scallops of 56.5, from x 476 to 24, so a change in count or width must
            // keep that total of 452.
            art.Form($"M32 148A218 36 0 0 0 468 148L476 232{Repeat(8, "q-28 24 -56.5 0")}Z",
                new("#fff0f4") { Shade = "#a85ab0", Outline = "#8a4f86", Dusk = .24 }, 3.5,
                [.. Folds(), Shade(Oval(440, 210, 80, 60), .35, 18), Line($"M26 216{Repeat(8, "q28 22 56 0")}", 7, "#ff9dba")]);
            art.Form(Oval(250, 148, 218, 36), "#ffdbe6", 3.2, Shade(Oval(350, 164, 120, 18), .3, 9), Gloss(Oval(150, 132, 70, 7), .8, 4),
                Line(Oval(250, 148, 200, 30), 3, "#ff9dba", .8));
            // The number decides both the group name and the branch below: 1 is the candle, 2 the
            // vase. They stand 180 to either side of the table's middle.
            foreach ((int i, int x) in new[] { (1, 70), (2, 430) })
                using (art.Group(i == 1 ? "candle" : "vase", pivot: (x, 150)))
                    if (i == 1)
                    {
                        art.Form(Oval(x, 148, 20, 6), Gold, 2.5);
                        art.Form(Box(x - 7, 104, 14, 42, 4), Cream, 2.5, Glint($"M{x - 3} 108V142", 3, 1, .6));
                        using (art.Group("candle-flame", pivot: (x, 104))) art.Flame(x, 90, 11);
                    }
                    else
                    {
                        art.Leaf(x, 108, 30, -140);
                        art.Leaf(x, 108, 30, -40);
                        // The stem starts at y 120, 4 below the vase's mouth, and the vase is
                        // drawn afterwards to cover that end.
                        art.Cord($"M{x} 120V92", 4, "#6fc46a", 8, "#2f5f3c");
                        art.RoseHead(x, 82, 15, Raspberry);
                        art.Form($"M{x - 8} 116H{x + 8}C{x + 4} 126 {x + 17} 132 {x + 12} 148Q{x} 154 {x - 12} 148C{x - 17} 132 {x - 4} 126 {x - 8} 116Z",
                            Sky, 2.6, Gloss(Oval(x - 6, 136, 3, 5), .95, .8));
                    }
            using (art.Group("tray", pivot: (250, 156)))
            {
                art.Form("M112 150A138 21 0 0 0 388 150V158A138 21 0 0 1 112 158Z", Gold, 3, Crease("M120 166Q250 196 380 166", 4, .5, 1.6));
                art.Form(Oval(250, 150, 138, 21), "#ffd66a", 3, Line(Oval(250, 150, 118, 16), 3, "#fff6c4"), Gloss(Oval(190, 141, 40, 4), .95, 2),
                    Shade(Oval(310, 160, 70, 9), .4, 4, "#c4552c"));
                art.Dab(Heart(250, 150, 9), "#ff86ab");
            }
            // The cover has a group of its own, apart from the tray, so it can be lifted while the
            // tray stays.
            using (art.Group("cover", pivot: (250, 148)))
            {
                art.Form("M158 148C158 92 200 70 250 70C300 70 342 92 342 148Q250 170 158 148Z",
                    new("#e6e0ff") { Shade = "#6f5ac8", Outline = "#6a5a9c" }, 3.3, Shade(Oval(318, 130, 40, 40), .45, 12),
                    Gloss(Oval(194, 104, 12, 17), 1, 4), Glint("M176 152Q250 166 324 152", 4, .9, 1.2));
                art.Form(Heart(250, 58, 13), Gold, 2.8, Gloss(Oval(245, 53, 4, 3), .95, .6));
            }
        }
        // The food point is 4 above the tray's centre and lies under the dome of the cover.
        art.Mark("at-food", 250, 146);
        return art;

        // Yields a dark crease and a light glint for each of eight folds, 55 apart, from x 60 to
        // 445. The glint starts 16 to the right of its crease.
        static IEnumerable<Touch> Folds()
        {
            for (var i = 0; i < 8; i++)
            {
                double x = 60 + i * 55;
                yield return Crease($"M{x} 172Q{x + 4} 210 {x - 4} 246", 7, .3, 3);
                yield return Glint($"M{x + 16} 176Q{x + 20} 210 {x + 14} 236", 6, .8, 2.4);
            }
        }
    }
}
