/*
 * Builds the furniture and toys of the play room as vector drawings, one Drawing per piece, and
 * hands them out through All, the one public member. A method opens a Drawing on a path under
 * FOLDER, paints it from back to front so that later shapes cover earlier ones, and returns it.
 * Shapes that belong together sit in a named group, often with a pivot. The couch, the treadmill
 * and the pit set the mark at-seat-1 just before their front group, which puts it between the
 * layers behind a sitter and those before. Materials and ball colours are shared between the
 * methods.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What stands in the play room behind the tea room: a couch to read on, a treadmill, a pit of balls and a speaker.</summary>
static class PlayThings
{
    private const string FOLDER = "rooms/second/";
    /// <summary>
    /// The couch and the front wall of the ball pit are both velvet, and the couch seat and the
    /// pit's rim are both butter, so a new colour here changes both pieces.
    /// </summary>
    private static readonly Material velvet = new("#7fa4ee") { Shade = "#2f3f94", Outline = "#3f4a94" }, butter = new("#ffe9b0") { Shade = "#c8743c", Outline = "#a0683c" },
        porcelain = new("#fffaf0") { Shade = "#6f84c0", Outline = "#5f6aa8", Dusk = .16 };
    /// <summary>
    /// An entry gives both a loose ball with its own path and a colour in the heap, so names must
    /// differ. The heap steps through this list two at a time: with five entries that reaches them
    /// all, but with six a row would show only three colours.
    /// </summary>
    private static readonly (string Name, Color Color)[] balls = [("rose", "#ff86ab"), ("butter", "#ffd36b"), ("mint", "#7fdccb"), ("lilac", "#b79cf2"), ("sky", "#7fb8f2")];

    /// <summary>
    /// The list is built afresh on every read: seven single drawings and one ball per colour,
    /// twelve in total. A caller that needs the same objects twice should keep the array.
    /// </summary>
    public static Drawing[] All => [ReadingCouch(), Treadmill(), BallPit(), .. balls.Select(static ball => PitBall(ball.Name, ball.Color)), Speaker(), Note("quaver", "#ff6fa4", false), Note("beam", "#8f6ae6", true), Mobile()];

    /// <summary>She looks left, so the back is right; a lamp lights her book.</summary>
    private static Drawing ReadingCouch()
    {
        var art = new Drawing(FOLDER + "reading-couch/reading-couch", 400, 330, "Reading couch", left: -10);
        art.ContactShadow(204, 300, 178, 16);
        // The pivot is at the foot of the stand, inside the base, so a tilt of the group leaves
        // the lamp standing where it is. The glow comes first to lie behind the cord and the
        // shade.
        using (art.Group("lamp", pivot: (40, 298)))
        {
            art.Glow(84, 92, 92, "#fff6c4", "#ffe08a", .75);
            art.Cord("M40 292V96C40 44 84 36 88 62", 6, Gold, 11, "#8a4a2c");
            art.Form(Oval(40, 294, 30, 9), Gold, 2.8, Glint("M20 291Q40 285 60 291", 3, .95, .8));
            art.Form("M66 62H110L130 104Q88 118 46 104Z", Apricot, 3, Shade(Oval(118, 100, 22, 20), .4, 7), Glint("M70 68L56 100", 6, .85, 2), Crease("M88 64V110", 3, .3, 1));
            art.Line("M48 105Q88 118 128 105", 4, Gold);
            art.Line("M88 112V132", 2.6, Gold);
            art.Knob(88, 135, 4.5);
        }
        // The legs come before the upholstery, whose front reaches down to y 286, so their tops at
        // 272 are hidden and no joint shows.
        foreach (var x in new[] { 108, 340 })
            art.Form($"M{x - 12} 272H{x + 12}L{x + 6} 300Q{x} 306 {x - 6} 300Z", Gold, 2.6, Glint($"M{x - 5} 274V298", 4, .9, 1));

        using (art.Group("back"))
        {
            art.Form("M112 232C110 196 128 182 156 186C184 190 196 176 206 150C222 108 262 82 312 84C356 86 376 116 370 154L360 240H116Z", velvet, 3.6,
                Crease("M206 150Q214 190 212 232M262 92Q254 160 260 232M322 86Q308 160 310 232", 6, .5, 2.2), Shade(Oval(340, 220, 60, 70), .45, 16),
                Glint("M122 214C122 196 138 190 158 194C190 198 206 178 214 154C228 118 266 92 308 92", 7, .85, 2.8, "#e2ecff"));
            // The buttons are placed by hand to follow the slope of the back: the upper left one
            // is at y 150, the one right of it at 132. Move them along when the outline changes.
            foreach ((int x, int y) in new[] { (236, 150), (286, 132), (236, 196), (286, 184), (332, 140), (334, 192) }) art.Pearl(x, y, 6, "#ffe3b0");
        }
        using (art.Group("pillow", pivot: (318, 226)))
            art.Form(Blob((286, 176), (316, 166), (348, 174), (352, 204), (344, 228), (312, 226), (284, 228), (280, 200)), "#ff9dba", 2.9,
                Gloss(Oval(304, 182, 18, 8), .85, 4), Shade(Oval(330, 222, 28, 12), .45, 6, "#a82a68"), Dab(Heart(316, 198, 12), "#fff0d8", .95));
        using (art.Group("seat", pivot: (220, 246)))
            art.Form(Box(96, 214, 262, 44, 20), butter, 3.2, Glint("M106 222Q226 212 346 222", 9, .95, 3), Crease("M98 254H356", 12, .5, 5));
        // This sits on the cushion, after back, pillow and seat and before the front panel and the
        // arm. Moving the call past the front group would change what covers a sitter.
        art.Mark("at-seat-1", 226, 244);
        using (art.Group("front"))
        {
            art.Form("M92 246Q226 262 366 246V276Q366 286 354 286H104Q92 286 92 276Z", velvet, 3.4, Glint("M98 256Q226 270 360 256", 6, .75, 2.4, "#dce8ff"), Crease("M94 284H364", 10, .5, 4));
            // A relative curve of 20 units is repeated 12 times, so the trim runs from x 108 to
            // 108 + 240 = 348. That end lies just under the arm, which starts near 346 and is
            // painted next; another count would leave a gap or a longer hidden tail.
            art.Line($"M108 274{Repeat(12, "q10 9 20 0")}", 3, Gold);
            art.Form("M346 286V190C340 160 352 146 370 148C392 150 396 180 382 190V278Q382 286 374 286Z", velvet, 3.4, Gloss(Oval(362, 162, 10, 8), .9, 3), Crease("M382 190V284", 10, .45, 4));
            art.Line("M368 176a6 6 0 1 1 6 -8a12 12 0 1 0 -16 10", 3, velvet.Shade, .7);
        }
        // The books are listed from the bottom up. Their tops are 16 apart but they are 17 high,
        // so neighbours overlap by one unit and no floor shows between them: the lowest covers 284
        // to 301, the next 268 to 285. The bands sit 14 in from either end, whatever the width.
        using (art.Group("books", pivot: (62, 300)))
            foreach ((int x, int y, int width, string color) in new[] { (22, 284, 88, "#8f6ae6"), (30, 268, 76, "#ff86ab"), (24, 252, 80, "#7fdccb") })
                art.Form(Box(x, y, width, 17, 5), color, 2.6, Glint($"M{x + 5} {y + 4}H{x + width - 6}", 3, .85, .8), Line($"M{x + 14} {y + 2}V{y + 15}M{x + width - 14} {y + 2}V{y + 15}", 3, "#fff0c0"),
                    Crease($"M{x} {y + 16}H{x + width}", 5, .4, 1.6));
        return art;
    }

    /// <summary>She runs to the left, towards the heart on its screen; hearts pass below her feet.</summary>
    private static Drawing Treadmill()
    {
        var art = new Drawing(FOLDER + "treadmill/treadmill", 350, 300, "Treadmill", left: -6);
        art.ContactShadow(174, 280, 162, 13);
        using (art.Group("console", pivot: (36, 262)))
        {
            art.Cord("M48 262L30 126", 10, Gold, 16, "#8a4a2c");
            art.Line("M44 250L28 132", 3, "#fff6c4");
            art.Cord("M30 150Q60 132 92 140", 8, Rose, 14, "#94305c");
            art.Knob(94, 140, 7);
            art.Form("M6 60Q4 48 16 46L50 42Q62 42 64 54L70 110Q70 122 58 124L26 128Q14 128 12 116Z", Lilac, 3.2, Shade(Oval(60, 116, 26, 20), .45, 8), Glint("M12 58L18 112", 5, .8, 2, "#f0e2ff"));
            art.Form("M16 62L52 57L57 102L22 107Z", "#4a3a8f", 2.4, Glint("M20 66L48 62", 5, .5, 1.6, "#b0d8ff"));
            // The heart has a group of its own inside the console, so it can move on the screen
            // while it still follows the console.
            using (art.Group("heart", pivot: (37, 83))) art.Form(Heart(37, 82, 13), "#ff7fae", 2, Gloss(Oval(32, 77, 4, 3), .95, .6));
            art.Form(Crown(34, 46, 34, 22, 3), Gold, 2.4, Glint("M22 42H46", 4, .9, 1));
        }
        using (art.Group("deck"))
        {
            art.Form("M52 226H296Q322 226 328 244L332 254H20L26 244Q32 226 52 226Z", new("#7a5ac8") { Shade = "#3d1f78" }, 3, Shade(Oval(250, 250, 110, 14), .4, 8), Glint("M44 232H300", 4, .55, 1.6, "#d9c2ff"));
        }
        // Five lens shapes, 26 wide, stand 50 apart with centres at x 58, 108, 158, 208 and 258,
        // which leaves 24 between them. Their groups, mark-1 to mark-5, pivot on their own
        // centres, so one can move without the others. The names count from 1 although the loop
        // counts from 0.
        using (art.Group("belt"))
            for (var i = 0; i < 5; i++)
                using (art.Group($"mark-{i + 1}", pivot: (58 + i * 50, 241))) art.Form($"M{58 + i * 50 - 13} 241q13 -9 26 0q-13 9 -26 0Z", "#ff9dc4", 1.8, "#7a2f8a");
        art.Mark("at-seat-1", 178, 246);
        using (art.Group("front"))
        {
            art.Form(Box(18, 250, 316, 26, 12), Mint, 3.2, Glint("M28 256H322", 5, .95, 1.4), Crease("M24 274H328", 8, .45, 3));
            foreach (var x in new[] { 120, 176, 232 }) art.Form(Heart(x, 263, 8), Rose, 2);
            // Pivot, disc and star share one centre, so a turning wheel stays in place. Change the
            // three together, or it will wobble.
            foreach ((string name, int x) in new[] { ("wheel-1", 38), ("wheel-2", 314) })
                using (art.Group(name, pivot: (x, 262)))
                {
                    art.Form(Oval(x, 262, 19), Raspberry, 3, Line(Oval(x, 262, 12), 4, "#ffe3b0"));
                    art.GoldStar(x, 262, 11);
                }
        }
        return art;
    }

    private static Drawing BallPit()
    {
        var art = new Drawing(FOLDER + "ball-pit/ball-pit", 380, 190, "Ball pit", left: -10);
        art.ContactShadow(184, 168, 176, 15);
        using (art.Group("back"))
        {
            art.Form(Oval(180, 74, 170, 34), porcelain, 3.2, Glint("M24 62Q180 20 336 62", 5, .95, 1.4));
            // The dark inner oval is smaller than the porcelain one, 154 by 26 against 170 by 34,
            // and what remains visible around it is the far rim.
            art.Form(Oval(180, 76, 154, 26), "#5a4a9c", 2.4, Shade(Oval(180, 62, 150, 16), .5, 8));
        }
        // The rows run from far to near, so nearer balls cover farther ones. Within a row x goes
        // evenly from 180 - wide to 180 + wide, for the first row 62 to 298; the sine lifts the
        // middle by up to 6, and odd balls drop by 3. The row's y also picks its first colour: 66
        // % 5 = 1 is butter, then lilac, rose, mint and sky. A row needs at least two balls, since
        // the spacing divides by count - 1.
        using (art.Group("heap", pivot: (180, 100)))
            foreach ((double y, int count, double wide) in new[] { (66.0, 8, 118), (78, 9, 132), (92, 9, 130) })
                for (var i = 0; i < count; i++)
                    Ball(art, 180 + wide * (i * 2.0 / (count - 1) - 1), y - 6 * Sin(i * PI / (count - 1)) + i % 2 * 3, balls[(i * 2 + (int)y) % balls.Length].Color);
        art.Mark("at-seat-1", 180, 138);
        using (art.Group("front"))
        {
            // The upper edge is the near half of the same ellipse that forms the back rim, so the
            // two meet at x 10 and 350. The stripes are the first touches, which lets the shade
            // and gloss fall over them.
            art.Form("M10 76A170 34 0 0 0 350 76L338 146Q336 158 322 161Q180 184 38 161Q24 158 22 146Z", velvet, 3.6,
                [.. Stripes(), Shade(Oval(318, 130, 50, 56), .45, 16), Gloss(Oval(48, 118, 12, 26), .6, 6), Crease("M26 152Q180 184 334 152", 9, .45, 4)]);
            // The padded rim comes after the wall to cover its upper edge and the tops of the
            // stripes.
            art.Form("M8 72A172 36 0 0 0 352 72Q358 82 350 90A172 36 0 0 1 10 90Q2 82 8 72Z", butter, 3, Glint("M14 82Q180 126 346 82", 4, .95, 1.2), Crease("M12 92Q180 134 348 92", 5, .45, 2));
            art.Form(Crown(180, 152, 50, 32, 4), Gold, 2.6, Glint("M162 148H198", 4, .9, 1.2));
        }
        return art;

        static IEnumerable<Touch> Stripes()
        {
            // The odd steps place the stripes evenly on both sides of the middle. They narrow from
            // 44 to 40 and lean inwards with the wall: for -3 the top runs from x 20 to 64 and the
            // bottom from 31 to 71. They end at y 182, below the wall's lowest point near 172, so
            // they leave no bare strip there.
            foreach (var i in new[] { -3, -1, 1, 3 })
                yield return Dab($"M{180 + i * 46 - 22} 84L{180 + i * 43 - 20} 182H{180 + i * 43 + 20}L{180 + i * 46 + 22} 84Z", "#fff6e6", .92);
        }
    }

    /// <summary>
    /// Heap and loose balls both come from here, so they look alike. Shade and gloss are offsets
    /// from the centre and keep their place wherever the ball lies.
    /// </summary>
    private static void Ball(Drawing art, double x, double y, Color color) =>
        art.Form(Oval(x, y, 17), new(color) { Dusk = .22 }, 2.6, Shade(Oval(x + 7, y + 10, 14, 9), .4, 4), Gloss(Oval(x - 6, y - 7, 5, 3.4), .95, 1));

    private static Drawing PitBall(string name, Color color)
    {
        // The sheet is centred on the origin, where the pivot is too. A radius of 17 in a sheet of
        // 40 leaves 3 units on every side for the outline; a bigger ball needs a bigger sheet.
        var art = new Drawing($"{FOLDER}pit-ball/{name}", 40, 40, $"Ball of the pit: {name}", left: -20, top: -20) { Pivot = (0, 0) };
        Ball(art, 0, 0, color);
        return art;
    }

    /// <summary>The heart on top is its button.</summary>
    private static Drawing Speaker()
    {
        var art = new Drawing(FOLDER + "speaker/speaker", 170, 260, "Speaker", left: -6);
        art.ContactShadow(82, 238, 66, 11);
        foreach (var x in new[] { 36, 124 }) art.Form(Oval(x, 234, 13, 9), Gold, 2.4, Gloss(Oval(x - 4, 230, 4, 2.4), .95, .6));
        // The button is painted before the box, whose top is at y 44, so its lower tip is hidden
        // and it seems to sit in the casing. It stays outside the box group to move separately.
        using (art.Group("button", pivot: (80, 46)))
            art.Form(Heart(80, 30, 20), Raspberry, 3, Gloss(Oval(71, 21, 6, 4.4), .95, 1), Shade(Oval(90, 42, 14, 10), .4, 4));
        using (art.Group("box", pivot: (80, 232)))
        {
            art.Form(Box(16, 44, 128, 188, 24), Lilac, 3.6, Shade(Box(122, 50, 30, 184, 10), .42, 12), Gloss(Box(20, 58, 9, 130, 5), .7, 4), Crease("M20 228H140", 12, .5, 5));
            art.Form(Box(54, 40, 52, 12, 6), Gold, 2.6, Glint("M60 44H100", 3, .95, .8));
            // The gold rings have radii 31 and 50 and just meet, the upper one ending at y 117 and
            // the lower one starting at 116. Enlarging either makes them overlap.
            Cone("tweeter", 80, 86, 25);
            Cone("woofer", 80, 166, 44);
            foreach (var side in Sides) art.Knob(80 + side * 48, 64, 4);
            foreach (var side in Sides) art.Knob(80 + side * 48, 216, 4);
        }
        return art;

        void Cone(string name, double x, double y, double size)
        {
            // The gold ring is painted before the group opens, so it stays with the box while the
            // cone inside can move. The group then lasts until the function returns and takes in
            // both ovals below.
            art.Form(Oval(x, y, size + 6), Gold, 2.8, Glint($"M{x - size} {y - 10}Q{x - size * .6} {y - size} {x} {y - size - 2}", 4, .95, 1));
            using Drawing.Scope _ = art.Group(name, pivot: (x, y));
            art.Form(Oval(x, y, size), "#5a3a9c", 2.6, Line(Oval(x, y, size * .74), size * .1, "#8f6ae6"), Shade(Oval(x + size * .3, y + size * .5, size * .8, size * .4), .4, 6));
            art.Form(Oval(x, y, size * .4), "#ff9dc4", 2.4, Gloss(Oval(x - size * .13, y - size * .15, size * .12, size * .09), .95, .8));
        }
    }

    private static Drawing Note(string name, Color color, bool isPair)
    {
        var art = new Drawing($"{FOLDER}note/{name}", 56, 60, $"Note: {name}", left: -28, top: -30) { Pivot = (0, 0) };
        Shape stems = isPair ? "M-10 14V-18L16 -24V8" : "M2 16V-20C4 -8 18 -10 16 4";
        // A white line of 10 under a coloured one of 5 leaves a rim of 2.5 on both sides, which
        // sets the note off from its background.
        art.Line(stems, 10, "#ffffff");
        art.Line(stems, 5, color);
        if (isPair) art.Line("M-10 -14L16 -20", 7, color);
        // A head lies about 5 units left of its stem's foot and comes last to cover that end: for
        // the pair the stem ends at (-10, 14) and the head is at (-15, 15).
        foreach ((int x, int y) in isPair ? new[] { (-15, 15), (11, 9) } : [(-4, 17)])
            art.Flat(Oval(x, y, 8, 6.4), color, 2.6, "#ffffff");
        return art;
    }

    /// <summary>Hangs from the ceiling.</summary>
    private static Drawing Mobile()
    {
        // The origin is the point it hangs from, so swinging about the pivot keeps the top in
        // place.
        var art = new Drawing(FOLDER + "mobile/mobile", 200, 220, "Mobile", left: -100, top: -10) { Pivot = (0, 0) };
        art.Line("M0 -6V74", 3.4, "#8a5a9c");
        art.Cord("M-72 92Q0 56 72 92", 5, Gold, 10, "#8a4a2c");
        // The middle of the bowed cord lies at y (92 + 2 * 56 + 92) / 4 = 74, where the middle
        // thread starts. The lengths end behind the ornaments painted next, as on the left, where
        // 92 + 48 = 140 lies within the star. Lengthen a thread and its ornament must move down
        // too.
        foreach ((int x, int y, int length) in new[] { (-72, 92, 48), (0, 74, 76), (72, 92, 34) }) art.Line($"M{x} {y}v{length}", 2.6, "#8a5a9c");
        art.GoldStar(-72, 152, 20);
        art.Form("M8 130C-22 134 -30 176 4 190C24 196 36 182 38 172C14 178 -4 158 8 130Z", new("#ffd76a") { Shade = "#c8603a", Outline = "#a8542a" }, 3, Gloss(Oval(-8, 160, 5, 10), .9, 2));
        art.Form(Heart(72, 140, 18), Rose, 2.8, Gloss(Oval(64, 132, 5, 4), .95, 1));
        // The knob comes last to cover the joint of the upper line, the cord and the middle
        // thread.
        art.Knob(0, 74, 6);
        return art;
    }
}
