/*
 * Paints the rug, the drape and the column, the last two also in a winter form. Both drapes come
 * from DrawCurtain, which paints on any drawing it is given; the winter one then adds the garland
 * through Walls. Column builds the same stone for both seasons and at the end calls one of its
 * local functions, Fir or Vine, which paint on the same drawing. Order matters throughout, since
 * later shapes cover the joints of earlier ones.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What hangs, stands and lies before the walls: rug, drapes and columns.</summary>
static class Dressing
{
    /// <summary>
    /// Builds five new drawings at each read; nothing is kept between reads.
    /// </summary>
    public static Drawing[] All => [Column("fg0", isWinter: false), Column("fg0Winter", isWinter: true), Curtain(), CurtainInWinter(), Rug()];

    private static Drawing Rug()
    {
        const double x = 280, y = 92;
        var art = new Drawing(Walls.FOLDER + "fg2", 560, 190, "Round rug, lies on the floor");
        art.Dab(Oval(x + 4, y + 12, 262, 78), "#6a2458", .35, 6);
        Shape fringe = "";
        // Steps of PI / 44 give 88 threads round the oval. They start at 256 by 77, just inside
        // the rug's edge of 260 by 79, so the rings painted afterwards hide their inner ends.
        for (var turn = 0.0; turn < 2 * PI; turn += PI / 44)
            fringe += $"M{x + 256 * Cos(turn)} {y + 77 * Sin(turn)}L{x + 274 * Cos(turn)} {y + 84 * Sin(turn)}";
        art.Cord(fringe, 2.6, "#ffe0a0", 5, "#a8542a");

        // Discs go from large to small, each leaving only a band of the one before: .88 over 1
        // leaves 31.2 at the sides, .82 over .88 leaves 15.6. A smaller size placed earlier in the
        // list would vanish. Only the full size gets an outline.
        foreach ((double size, string? hex) in new[] { (1, "#ff8fae"), (.88, "#fff0d8"), (.82, "#5fc4c0"), (.6, "#fff0d8"), (.56, "#ff9fb8") })
        {
            Color color = hex;
            art.Flat(Oval(x, y, 260 * size, 79 * size),
                Blend.Down((0, color.Mix("#7a2c7c", .14)), (.5, color), (1, color.Sunlit(.3))), size == 1 ? 3 : 0, color.Outline);
        }
        // upright signs, laid flat
        for (var i = 0; i < 16; i++)
            using (art.Place(x + 184 * Cos(i * PI / 8), y + 56 * Sin(i * PI / 8), scale: 1, scaleY: .42))
                art.Dab(i % 2 == 0 ? Star(0, 0, 17, softness: .25) : Heart(0, 0, 14), "#fff3dc");
        // The crown is drawn upright about 0, 0 and pressed to .42 of its height, so it seems to
        // lie flat like the signs around it.
        using (art.Place(x, y, scale: 1, scaleY: .42))
        {
            art.Flat(WovenCrown(0, 66, 136, 122), "#ffd977", 4, "#d97a4a");
            art.Dab(Heart(0, 36, 15) + Oval(-34, 38, 7) + Oval(34, 38, 7), "#ff7fa4");
        }
        art.Line($"M{x - 248} {y - 14}A256 77 0 0 1 {x + 120} {y - 70}", 4, White, .35, 1.5);
        return art;
    }

    /// <summary>Gathered in the middle; hangs between two windows.</summary>
    private static Drawing Curtain()
    {
        var art = new Drawing(Walls.FOLDER + "fg1", 150, 440, "Drape with tassel");
        DrawCurtain(art);
        return art;
    }

    /// <summary>The wall's garland goes on before it.</summary>
    private static Drawing CurtainInWinter()
    {
        const int LEFT = 4, SWAG = 142, ABOVE = 24;
        // The drape keeps its own coordinates from 0 to 150; the drawing starts at -40 and is 230
        // wide, which leaves 40 on both sides for the garland.
        var art = new Drawing(Walls.FOLDER + "fg1Winter", 230, 440, "Drape with tassel and garland", left: -40, top: 0);
        DrawCurtain(art);
        // The garland hangs 24 higher than its own coordinates say, and its ties sit at both ends
        // of the swag, x = 4 and x = 146. They come after it so that they cover its ends.
        using (art.Place(0, -ABOVE))
        {
            Walls.HangGarland(art, LEFT, SWAG, 1, LEFT + SWAG);
            Walls.TieGarland(art, LEFT);
            Walls.TieGarland(art, LEFT + SWAG);
        }
        return art;
    }

    /// <summary>150 wide, 440 high.</summary>
    public static void DrawCurtain(Drawing art)
    {
        // The with expression makes a changed copy, so the shared Teal stays as it is for other
        // users.
        Material cloth = Teal with { Light = "#8fe6d8", Outline = "#17506c" };
        art.Dab("M22 12C24 120 60 180 64 210C60 300 34 380 26 426H146C136 360 112 290 104 206C120 150 150 90 150 10Z", "#4a1e5a", .3, 7);
        // The skirt below the tie is painted first and the gathered upper part over it. They meet
        // at about y = 206, where the tie then hides the seam.
        using (art.Group("drape"))
        {
            art.Form("M54 206C46 270 22 340 12 414Q24 424 36 414Q48 426 62 416Q75 428 90 416Q104 426 116 414Q128 424 138 414C128 340 104 270 96 206Q75 214 54 206Z",
                cloth, 3.4,
            [
                .. Folds(206, 424, (60, 24, 9, .55), (70, 50, 8, .5), (82, 78, 8, .5), (90, 104, 9, .55)), Crease(Fall(97, 206, 130, 424), 12, .6, 4),
                .. Ridges(206, 424, (56, 14, 5, .8), (64, 38, 5, .7), (75, 64, 5, .65), (86, 91, 5, .5), (93, 117, 4, .4)),
                Dab("M0 398Q75 414 150 398V440H0Z", Gold), Glint("M0 397Q75 413 150 397", 2.5, .9, 0, "#fff0b0"), Shade("M0 206H150V226H0Z", .5, 5),
            ]);
            art.Form("M10 6C8 90 36 150 52 196C56 206 94 206 98 196C114 150 142 90 140 6Q75 14 10 6Z", cloth, 3.4,
            [
                .. Folds(0, 200, (26, 60, 10, .55), (48, 68, 9, .5), (72, 76, 9, .5), (98, 84, 9, .55)), Crease(Fall(124, 0, 92, 200), 12, .6, 4),
                .. Ridges(0, 200, (14, 56, 6, .8), (37, 64, 6, .7), (60, 72, 5, .65), (85, 80, 5, .5), (111, 88, 5, .4)),
                Shade("M0 184H150V210H0Z", .4, 6),
            ]);
        }
        using (art.Group("tie"))
        {
            art.Form(Box(46, 190, 58, 22, 10), Gold, 3.2, Glint("M46 195Q75 200 104 195", 4, .9, 1), Crease("M46 210Q75 216 104 208", 5, .5, 2));
            art.Cord("M75 212Q73 220 75 228", 2, Gold, 4.5, "#a8542a");
            art.Form("M67 232C66 246 63 258 61 268Q75 276 89 268C87 258 84 246 83 232Z", Gold, 3,
                Crease("M70 236L67 270M76 236V272M82 236L84 270", 2, .6, 0, "#b95a2c"));
            // The knob comes last: it reaches from 220 to 238 and covers the join of the cord,
            // ending at 228, and the tassel, starting at 232.
            art.Form(Oval(75, 229, 9), Gold, 3);
        }
        // Each entry gives one fold's place at the top and at the foot. In the upper part the
        // places draw together, from 26 to 98 at the top to 60 to 84 at the tie, which makes the
        // cloth look gathered.
        IEnumerable<Touch> Folds(double top, double foot, params (double X, double FootX, double Width, double Strength)[] folds) =>
            folds.Select(fold => Crease(Fall(fold.X, top, fold.FootX, foot), fold.Width, fold.Strength));

        IEnumerable<Touch> Ridges(double top, double foot, params (double X, double FootX, double Width, double Strength)[] ridges) =>
            ridges.Select(ridge => Glint(Fall(ridge.X, top, ridge.FootX, foot), ridge.Width, ridge.Strength, 1.5));

        // Control points straight below the top and straight above the foot make the line leave
        // and arrive upright, with the sideways move between. From 60, 206 to 24, 424 the height
        // is 218, so they lie at y = 304.1 and 336.8.
        static Shape Fall(double x, double top, double footX, double foot)
        {
            var height = foot - top;
            return $"M{x} {top}C{x} {top + height * .45} {footX} {top + height * .6} {footX} {foot}";
        }
    }

    /// <summary>Stands on each joint of two walls, its middle on the seam.</summary>
    private static Drawing Column(string member, bool isWinter)
    {
        var art = new Drawing(Walls.FOLDER + member, 130, 490, isWinter ? "Column with fir and lights" : "Column with rose vine");
        var stone = new Material("#ffe9d2") { Shade = "#a4689c", Outline = "#a8607e" };
        // Both strips run the height of the column and are reused for shaft, capital and base, so
        // light and shade stay in line from one stone to the next.
        Touch shade = Shade("M86 0H130V480H86Z", .55, 9), light = Gloss("M30 0H46V480H30Z", .8, 6);
        art.ContactShadow(72, 470, 62, 13);
        art.Dab("M40 40H104V460H40Z", "#4a1e5a", .3, 9);

        using (art.Group("shaft"))
        {
            art.Form("M34 66Q38 250 30 430H100Q92 250 96 66Z", stone, 3, shade, light, Glint("M99 0V480", 4, .9, 2.5, "#ffd9b8"));
            for (var i = 0; i < 7; i++)
            {
                double y = 104 + i * 47, bulge = i * .3;
                art.Line($"M{35 - bulge} {y}Q65 {y + 9} {95 + bulge} {y}", 2.2, "#bf7f94", .75);
                art.Line($"M{37 - bulge} {y + 3}Q65 {y + 12} {93 + bulge} {y + 3}", 1.8, White, .8);
            }
        }
        using (art.Group("capital"))
        {
            art.Form(Box(12, 22, 106, 20, 7), stone, 3, shade, light);
            art.Form("M22 42H108C106 58 98 62 96 72H34C32 62 24 58 22 42Z", stone, 3, shade, light,
                Crease("M22 44Q65 52 108 44", 6, .5, 3, "#b06a9c"));
            art.Form(Crown(65, 68, 36, 22), Gold, 2.6, Glint("M50 50L66 48", 5, .9, 1.5));
            art.Form(Box(30, 68, 70, 10, 5), Gold, 2.6, Glint("M30 71H90", 3, .9, 1));
        }
        using (art.Group("base"))
        {
            art.Form(Box(24, 420, 82, 20, 8), stone, 3, shade, light);
            art.Form(Box(12, 438, 106, 34, 8), stone, 3, shade, light, Glint("M12 446H118", 3, .8, 1));
        }
        // The season's dressing goes on after all the stone, since it winds over the shaft and, in
        // winter, leaves snow on capital and base.
        if (isWinter) Fir();
        else Vine();
        return art;

        void Vine()
        {
            art.Cord("M28 426C54 404 104 398 98 366C94 342 34 348 32 312C30 284 100 284 98 250C96 224 44 228 38 200", 3, "#6fbf7a", 6.5, "#2f6f5c");
            // A leaf is drawn from 0, 0 towards the right, 26 long, so x and y are where it meets
            // the vine and turn swings it about that point.
            foreach ((int x, int y, int turn, double size) in new[]
            {
                (46, 414, 40, .9), (80, 402, -60, .9), (100, 374, 20, .8), (78, 349, 70, .9), (50, 342, -120, .9), (33, 318, 150, .8),
                (46, 290, -70, .9), (82, 282, 60, .9), (99, 256, -10, .8), (78, 230, 50, .8), (52, 222, -110, .85), (38, 202, -80, .8),
            })
                using (art.Place(x, y, turn, size))
                    art.Flat("M0 0C6 -12 20 -12 26 0C20 10 6 10 0 0Z", Blend.Down((0, "#aad59d"), (1, "#4fa07d")), 2.4, "#2f6f5c");
            foreach ((int x, int y, double size, string? color) in new[]
            {
                (62, 408, 1, "#ff8fae"), (97, 360, .85, "#ffd0dc"), (38, 330, 1, "#ff8fae"), (92, 268, 1, "#ffb37e"), (60, 226, .85, "#ffd0dc"),
                (38, 196, .7, "#ff8fae"),
            })
                using (art.Place(x, y, scale: size)) Rose(color);
        }

        // a garland wound round the shaft, with snow on capital and base
        void Fir()
        {
            // One path is drawn five times: a soft shadow, a solid core 15 wide, then dashes. The
            // dashes 21 wide stick out 3 beyond the core on either side and look like needles; the
            // narrower, lighter ones give depth.
            Shape way = "M26 416C54 396 108 392 102 356C96 328 32 336 30 298C28 266 102 268 102 232C100 202 38 208 32 176C28 150 90 146 98 118";
            art.Line(way, 20, "#5b2350", .25, 5);
            art.Line(way, 15, "#2f7a5c");
            art.Line(way, 21, "#2f7a5c", stitches: "3 4");
            art.Line(way, 14, "#57a877", stitches: "2 5");
            art.Line(way, 5, "#a6dba0", .8, 0, "2 7");
            string[] lights = ["#ffd25a", "#ff86ab", "#8fe0ff", "#fff3c0"];
            (int X, int Y)[] places = [(48, 405), (84, 390), (103, 362), (76, 336), (42, 318), (32, 292), (62, 272), (95, 248), (98, 222), (66, 203), (36, 186), (42, 158), (78, 142), (97, 120)];
            // Colours change in fours and large bulbs come in threes, so the large ones differ
            // too: i = 0, 3, 6 and 9 take colours 0, 3, 2 and 1. The glow goes before its bulb, or
            // it would veil it.
            for (int i = 0; i < places.Length; i++)
            {
                art.Glow(places[i].X, places[i].Y, 13, lights[i % 4], lights[i % 4], .55);
                art.Form(Oval(places[i].X, places[i].Y, i % 3 == 0 ? 6.5 : 4.2), lights[i % 4], 1.8, Gloss(Oval(places[i].X - 1.5, places[i].Y - 2, 2, 1.5), .9, .6));
            }
            art.Flat("M24 24Q24 14 36 16Q48 8 62 15Q78 8 90 15Q108 12 108 24Q100 30 92 25Q84 33 74 26Q62 32 54 25Q40 32 24 24Z", Blend.Down((0, White), (1, "#d6e6fb")), 2, "#a9b7e2");
            art.Flat("M12 446Q10 434 26 436Q44 428 62 435Q84 428 98 436Q118 432 118 446Q104 452 94 447Q80 454 66 447Q48 454 36 447Q24 452 12 446Z", Blend.Down((0, White), (1, "#d6e6fb")), 2, "#a9b7e2");
            Bow(65, 94);
        }

        // The side factor mirrors one ribbon end and one loop about x. They all start at x, y, so
        // the knot has to be painted last to cover the point where they meet.
        void Bow(double x, double y)
        {
            foreach (int side in Sides)
            {
                art.Form($"M{x} {y}L{x + side * 18} {y + 30}L{x + side * 8} {y + 27}L{x + side * 3} {y + 34}Z", Raspberry, 2.4);
                art.Form($"M{x} {y}C{x + side * 10} {y - 18} {x + side * 32} {y - 18} {x + side * 30} {y}C{x + side * 32} {y + 16} {x + side * 12} {y + 14} {x} {y}Z", Raspberry, 2.4, Gloss(Oval(x + side * 18, y - 6, 7, 4), .7, 2));
            }
            art.Form(Oval(x, y, 7), Gold, 2.4);
        }

        // Draws about 0, 0 and takes no position, so the caller must set place and size with
        // art.Place first. Within Column this name means the flower, not the material Bath uses.
        void Rose(Color color)
        {
            art.Form(Blob((0, -13), (12, -8), (14, 5), (5, 13), (-7, 12), (-14, 3), (-10, -9)), color, 2.8, Gloss(Oval(-4, -5, 6, 4), .7, 2));
            art.Line("M-6 1C-5 -8 7 -8 7 0C7 7 -2 7 -2 1C-2 -2 3 -2 3 1", 2, color.Outline, .75);
        }
    }
}
