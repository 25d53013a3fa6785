/*
 * Composes the ranch's pictures from shapes in code and hands them out through All. A builder
 * opens a Drawing with a path-like name, a size and the offset of its top left corner from 0,0,
 * then paints from back to front, so the order of calls decides what covers what. Named groups
 * hold the parts that can be handled apart, with a pivot where they have one, and marks name
 * points on a drawing. Straw, Tubes and the food methods return no drawing; they paint onto the
 * one passed in. The three materials are shared, so changing one recolours several drawings.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What horses, princesses, bunnies and sheep use on the ranch. All stand on 0,0.</summary>
static class RanchToys
{
    /// <summary>
    /// The outline is not set here, yet wood.Outline is read below for planks and rims, so those
    /// follow whatever Material supplies by default.
    /// </summary>
    private static readonly Material wood = new("#e8a86c") { Shade = "#8a3f4a", Light = "#fff0c8" };
    private static readonly Material straw = new("#ffd87a") { Shade = "#b8603c", Light = "#fffbe0", Outline = "#a8683c" };
    /// <summary>
    /// The outline does double duty: besides edging walls it is the dark rim under the gate's arch
    /// and around the club stable's door.
    /// </summary>
    private static readonly Material wall = new("#fff0dc") { Shade = "#a86ab0", Outline = "#8a4f86" };

    /// <summary>
    /// An expression body, so each read builds the whole set again; a caller that needs the same
    /// instances twice must keep the array. Three gates and three foods bring it to 16 drawings. A
    /// new builder shows up only once it is listed here.
    /// </summary>
    public static Drawing[] All => [Gate("wash"), Gate("salon"), Gate("dress-up"), Hutch(), Trough(), .. Food(), SleepingPlace(), Podium(), Court(), Net(), Ball(), ClubStable(), Exit(), BoardPosts()];

    /// <summary>Where a horse shows itself, among flowers.</summary>
    private static Drawing Podium()
    {
        // Left is minus half the width, which centres the picture on x 0. The height minus the 80
        // above the origin leaves 50 below it, room for flowers planted as low as y 38.
        var art = new Drawing("ranch/podium/podium", 300, 130, left: -150, top: -80);
        art.ContactShadow(6, 20, 136, 18);
        art.Podium(0, -34, 104, new("#b394f2") { Shade = "#4a2f9a" });
        art.Dab(Star(0, -35, 22, .54), "#ffe27a", .9);
        foreach ((int x, int y, string? color) in new[] { (-118, 22, "#ff8fb0"), (-94, 32, "#fff0c0"), (-62, 38, "#ffb37e"), (64, 38, "#ff8fb0"), (96, 32, "#b79cf2"), (120, 22, "#fff0c0") }) art.Flower(x, y, 1.15, color);
        return art;
    }

    /// <summary>Leads to one of the horse rooms; the wings open towards the viewer.</summary>
    private static Drawing Gate(string room)
    {
        // The room becomes part of the drawing's name, so it must differ from gate to gate. It
        // also picks the colours here and the sign in Tubes.
        var art = new Drawing($"ranch/gate/{room}", 360, 400, left: -180, top: -386);
        // Only "wash" and "salon" are matched; "dress-up" takes the default arm. A new room needs
        // an arm here, in glow and in Tubes, or it will look like the dress-up gate.
        Material color = room switch { "wash" => new("#5fc0ea") { Shade = "#2f4fa8" }, "salon" => new("#ff8fb4") { Shade = "#a82a78" }, _ => new("#b394f2") { Shade = "#5a2f9a" } };
        Color glow = room switch { "wash" => "#8ff4ff", "salon" => "#ff9cd0", _ => "#ffe27a" };
        art.ContactShadow(10, 4, 164, 16);

        // One outline serves twice, as the fill of the doorway and as the clip for what glows
        // inside. The wings repeat its halves by hand, so a new door height has to be carried over
        // to both leaf paths.
        Shape door = "M-84 0V-128C-84 -176 -44 -204 0 -204C44 -204 84 -176 84 -128V0Z";
        art.Dab(door, Blend.Between(0, -200, 0, 0, (0, "#4a2478"), (.5, "#8a4fa8"), (1, "#f0a0b8")));
        // Both scopes last for this one block: what is painted goes into the group and is cut to
        // the doorway. Without the cut the glow, which reaches down to y 40, would spill over the
        // threshold.
        using (art.Group("inside")) using (art.Inside(door))
        {
            art.Soft(0, -70, 80, 110, glow, .85);
            // The remainder scatters the heights without dice, so they come out the same each
            // time. For i = 3, 141 % 120 is 21, giving a twinkle at x 1, y -129 with size 5.
            // Heights stay between -150 and -30.
            for (var i = 0; i < 7; i++) art.Twinkle(-56 + i * 19, -150 + i * 47 % 120, 5 + i % 3 * 3, White);
        }
        // Multiplying x by side mirrors a wing. The pivot lies on the outer edge, x -84 or 84, so
        // a wing turns on its hinge and not about its middle. The wings come after the inside and
        // therefore hide it while shut.
        foreach (var side in Sides)
            using (art.Group(side < 0 ? "wing-left" : "wing-right", pivot: (side * 84, -60)))
            {
                Shape leaf = side < 0 ? "M-84 0V-128C-84 -176 -44 -204 -1 -204V0Z" : "M84 0V-128C84 -176 44 -204 1 -204V0Z";
                // The shade's +30 and the gloss's -16 are deliberately not multiplied by side.
                // Light falls from the left on both wings: the shade centres are x -12 and 72,
                // each to the right of its wing's middle at -42 and 42.
                art.Form(leaf, color, 3, Line($"M{side * 22} -210V4M{side * 43} -210V4M{side * 64} -210V4", 2.6, color.Outline, .45), Shade(Oval(side * 42 + 30, -40, 40, 90), .35, 12), Gloss(Oval(side * 42 - 16, -140, 9, 26), .8));
                art.Line(leaf, 7, "#f7b63a", .95);
                art.Line(leaf, 2.4, "#8a4a2c", .8);
                art.Form(Heart(side * 42, -112, 17), Cream, 2.6, Dab(Heart(side * 42, -112, 9), color.Color.Shaded(.3)));
                art.Cord($"M{side * 13} -72V-52", 5, "#f7b63a", 9, "#8a4a2c");
                // A bar starts at its left end and is 26 wide, so the right one begins at 58 to
                // finish on the hinge edge at 84.
                foreach (var y in new[] { -30, -150 }) art.GoldBar(side < 0 ? -84 : 58, y, 26, 8, 2);
            }

        // The arch is one path stroked twice. The 27 wide stroke on top of this 33 wide one leaves
        // 3 of the dark colour along either edge, so both lines must keep the same path.
        art.Line("M-98 -12V-128C-98 -186 -50 -219 0 -219C50 -219 98 -186 98 -128V-12", 33, wall.Outline);
        art.Line("M-98 -12V-128C-98 -186 -50 -219 0 -219C50 -219 98 -186 98 -128V-12", 27, Blend.Between(-110, -220, 110, 0, (0, "#fffaf0"), (.5, "#fbe0d4"), (1, "#d0a0c8")));
        // Angles in degrees for the joints between the arch stones, running from radius 86 to 118.
        // They mirror each other around -90, the top of the arch, which itself gets no joint.
        foreach (var turn in new[] { -160, -135, -110, -70, -45, -20 })
        {
            ((double X, double Y) from, (double X, double Y) to) = (Around(0, -118, 86, turn), Around(0, -118, 118, turn));
            art.Line(Straight(from, to), 2.4, "#b88aa8");
        }
        art.Line("M-112 -30H-86M-112 -64H-86M-112 -98H-86M86 -30H112M86 -64H112M86 -98H112", 2.4, "#b88aa8");
        foreach (var x in new[] { -98, 98 }) art.Form(Box(x - 20, -18, 40, 22, 5), wall, 2.8, Crease($"M{x - 20} 2H{x + 20}", 6), Glint($"M{x - 14} -13H{x + 8}", 3));
        foreach (var x in new[] { -134, 134 }) art.Turret(x, 2, 44, 150, "#fff0dc", color.Color, 74);

        using (art.Group("sign", pivot: (0, -284)))
        {
            // The cords run up to y -252 and are painted before the plate, whose lower edge is at
            // -246, so the plate hides their upper ends.
            art.Cord("M-60 -232V-252M60 -232V-252", 6, "#f7b63a", 10, "#8a4a2c");
            art.Form(Box(-108, -352, 216, 106, 26), new("#4a2a88") { Shade = "#1f1456", Light = "#a88af0" }, 3.4, "#2f1450", Line(Box(-108, -352, 216, 106, 26), 15, Gold), Shade(Oval(90, -262, 80, 40), .5, 12));
            art.Line(Box(-96, -340, 192, 82, 18), 2.4, "#8a4a2c", .7);
            // The unlit tubes have a group of their own beneath the lit ones. Both use the same
            // lines, so showing or hiding "tubes" switches the sign without anything shifting.
            using (art.Group("tubes-off")) Tubes(art, room, "#8a6cc0", 6, 1);
            using (art.Group("tubes"))
            {
                art.Soft(0, -299, 96, 44, glow, .4);
                // Light is built up in three strokes over the soft glow: wide and faint, then
                // solid colour, then a thin white core. Painted the other way round, the wide
                // strokes would cover the core.
                Tubes(art, room, glow, 15, .3);
                Tubes(art, room, glow, 8, 1);
                Tubes(art, room, White, 3, .95);
            }
            for (var i = 0; i < 7; i++) art.Pearl(-90 + i * 30, -356, 5, i % 2 == 0 ? "#fff0b8" : "#ff9cc0");
        }
        art.Form(Crown(0, -360, 44, 24, 3), Gold, 2.6, Glint("M-16 -364H12", 3));
        return art;
    }

    /// <summary>
    /// Strokes the room's sign with the given pen. Since the lines depend on the room alone,
    /// repeated calls with other widths lie exactly on top of each other.
    /// </summary>
    private static void Tubes(Drawing art, string room, Color color, double width, double opacity)
    {
        // Ovals and path text are joined into one shape, so a single call strokes the lot. The
        // "h.1" pieces are so short that only the pen's ends show, which makes dots that grow with
        // the width.
        Shape lines = room switch
        {
            "wash" => "M-12 -330C-30 -306 -34 -298 -34 -290A22 22 0 0 0 10 -290C10 -298 6 -306 -12 -330Z" + Oval(38, -312, 13) + Oval(58, -284, 8) + Oval(-58, -286, 9) + Oval(-54, -316, 6),
            "salon" => Oval(-48, -300, 32, 25) + "M-62 -300h.1M-48 -309h.1M-48 -291h.1M-34 -300h.1M-16 -300H18M46 -332C82 -328 88 -286 60 -276C36 -268 28 -298 48 -304C62 -306 66 -292 56 -290",
            _ => "M0 -300C-18 -332 -60 -334 -58 -306C-58 -276 -20 -272 0 -300ZM0 -300C18 -332 60 -334 58 -306C58 -276 20 -272 0 -300ZM-6 -292L-24 -266M6 -292L24 -266" + Heart(0, -300, 7),
        };
        art.Line(lines, width, color, opacity);
    }

    private static Drawing Hutch()
    {
        var art = new Drawing("ranch/hutch/hutch", 300, 270, left: -150, top: -250);
        art.ContactShadow(10, 5, 134, 15);
        art.Form(Box(-104, -128, 208, 126, 8), wood, 3.2, Line("M-104 -98H104M-104 -68H104M-104 -38H104", 2.6, wood.Outline, .5), Shade(Oval(100, -40, 50, 80), .45, 12), Crease("M-104 -124H104", 14, .5, 6), Gloss(Oval(-76, -84, 10, 30), .6));
        Shape hole = "M-50 0V-56C-50 -88 -26 -104 0 -104C26 -104 50 -88 50 -56V0Z";
        art.Form(hole, new("#5d3a6c") { Shade = "#2f1450" }, 3);
        // The warm light is cut to the hole, and the cream rim comes later so that it covers the
        // edge of the cut.
        using (art.Inside(hole)) art.Soft(-6, -26, 50, 40, "#ffb46a", .55);
        art.Mark("at-bunny", 0, -6);
        art.Mark("at-front", -80, 14);
        art.Line(hole, 10, Cream);
        art.Line(hole, 2.2, wood.Outline);
        art.Form("M-100 -122L0 -204L100 -122Z", wood, 3, Line("M-50 -160H50M-80 -136H80", 2.6, wood.Outline, .5), Shade("M0 -200L110 -120H40Z", .4, 8));
        art.Form("M-132 -118L0 -226L132 -118L118 -98L0 -192L-118 -98Z", Rose, 3.2, Shade("M0 -190L120 -96L134 -120L60 -176Z", .4, 6), Glint("M-116 -116L0 -212L50 -172", 6), Line("M-96 -110L-84 -130M-62 -138L-50 -158M-28 -166L-16 -186M96 -110L84 -130M62 -138L50 -158M28 -166L16 -186", 2.6, Rose.Outline, .5));
        foreach (var side in Sides)
            art.Form($"M{side * 8} -216C{side * 2} -240 {side * 8} -250 {side * 15} -248C{side * 24} -246 {side * 24} -228 {side * 18} -208Z", Cream, 2.6, Line($"M{side * 13} -216Q{side * 13} -232 {side * 15} -238", 4, "#ff9dba"));
        art.Form(Heart(0, -142, 16), Raspberry, 2.8, Gloss(Oval(-7, -147, 4, 3)));
        // Straw and carrots come last, in a group apart from the hutch, so they can lie in front
        // of a bunny placed at the mark in the hole.
        using (art.Group("front"))
        {
            Straw(art, -96, 96, 2, 26, 3);
            // A carrot is drawn upright around 0,0 with its greens on top; Place moves and turns
            // it. At 62 and 84 degrees the two lie nearly flat.
            foreach ((int x, int turn) in new[] { (84, 62), (104, 84) })
                using (art.Place(x, -8, turn))
                {
                    art.Line("M0 -20L-6 -34M0 -20V-36M0 -20L7 -33", 5, "#4fae6e");
                    art.Form("M-9 -18Q0 -26 9 -18Q7 8 0 22Q-7 8 -9 -18Z", new("#ff9b4a") { Shade = "#b2433c" }, 2.4, Glint("M-4 -14V2", 3));
                }
        }
        return art;
    }

    /// <summary>
    /// Paints a heap from left to right whose ends rest on y, with loose stalks over it. Left must
    /// be smaller than right. The seed fixes the stalks, so heaps side by side need different seeds
    /// to look different.
    /// </summary>
    private static void Straw(Drawing art, double left, double right, double y, double height, int seed)
    {
        var dice = new Dice(seed);
        // The top edge is uneven because its points use different shares of the height. The
        // closing curve aims at y + 12, so the underside sags to y + 6 in the middle and the heap
        // does not look cut off.
        art.Form(Curve((left, y), (left + 10, y - height * .6), (left + (right - left) * .3, y - height * .9), ((left + right) / 2, y - height * .75), (right - (right - left) * .3, y - height), (right - 10, y - height * .5), (right, y)) + $"Q{(left + right) / 2} {y + 12} {left} {y}Z",
            straw, 3, Shade($"M{left} {y + 8}H{right}V{y - height * .2}H{left}Z", .4, 5));
        // About one stalk for 7 units of width: a heap 56 wide gets 8, the hutch's 192 gets 28, as
        // the last fraction still counts.
        for (var i = 0; i < (right - left) / 7; i++)
        {
            // The dice are one running sequence. Adding, removing or reordering a draw changes the
            // stalks that follow, even with the same seed.
            double x = dice.Between(left + 6, right - 10), up = dice.Between(2, height * .7);
            art.Line($"M{x} {y - up}l{dice.Between(-15, 15.0)} {dice.Between(-9, 3.0)}", 2.6, dice.Pick<Color>("#fff3b8", "#c98a4a", "#f0b858"), .9);
        }
    }

    private static Drawing Trough()
    {
        var art = new Drawing("ranch/trough/trough", 320, 170, left: -160, top: -150);
        art.ContactShadow(8, 5, 140, 14);
        foreach (var x in new[] { -104, 104 }) art.Form($"M{x - 14} 2L{x - 8} -46H{x + 8}L{x + 14} 2Z", wood, 3, Crease($"M{x + 8} -40L{x + 12} 0", 6));
        // The dark opening spans y -98 to -58. It has to be painted before the food, whose lower
        // ends rest in it, and the front board follows after both.
        art.Form(Oval(0, -78, 134, 20), wood.Color.Shaded(.5), 3, wood.Outline);
        using (art.Group("food", pivot: (0, -78)))
        {
            foreach ((int x, int y) in new[] { (-58, -102), (90, -94) })
                using (art.Place(x, y)) Apple(art);
            using (art.Place(40, -98, -18)) Corn(art);
        }
        using (art.Group("front"))
        {
            art.Form("M-136 -78Q0 -44 136 -78L118 -24Q0 2 -118 -24Z", wood, 3.2, Line("M-128 -54Q0 -24 128 -54", 2.6, wood.Outline, .5), Shade("M-124 -12H124V-30Q0 0 -124 -30Z", .4, 7), Glint("M-124 -68Q-60 -54 10 -54", 5));
            art.Form(Heart(0, -38, 13), Raspberry, 2.6, Gloss(Oval(-5, -42, 3, 2.4)));
            foreach (var side in Sides) art.Form(Box(side * 92 - 7, -70, 14, 52, 3), Gold, 2.4, Glint($"M{side * 92 - 3} -64V-26", 3));
        }
        return art;
    }

    /// <summary>What lies in the trough until somebody eats it.</summary>
    private static IEnumerable<Drawing> Food()
    {
        // An iterator: nothing is drawn until the spread in All walks through it. Passing the
        // methods as values lets the trough and the single foods share the same apple and corn.
        foreach ((string name, Action<Drawing> draw) in new (string, Action<Drawing>)[] { ("apple", Apple), ("cabbage", Cabbage), ("corn", Corn) })
        {
            var art = new Drawing($"ranch/food/{name}", 84, 84, left: -42, top: -42);
            draw(art);
            yield return art;
        }
    }

    /// <summary>
    /// Paints around 0,0 and leaves the position to the caller, by Place in the trough or by the
    /// small canvas in Food.
    /// </summary>
    private static void Apple(Drawing art)
    {
        art.Form(Oval(0, 0, 20, 19), new("#f0445e") { Shade = "#8a1f5c" }, 2.8, Shade(Oval(9, 9, 14, 14), .5, 5), Gloss(Oval(-7, -7, 5, 5)));
        art.Cord("M0 -17l3 -9", 2.4, "#c9784a", 5, "#6d2f44");
    }

    private static void Cabbage(Drawing art)
    {
        art.Form(Blob((0, -30), (26, -20), (34, 4), (18, 22), (-18, 22), (-34, 4), (-26, -20)), new("#9fe07a") { Shade = "#2f8a6c" }, 2.8, Line("M0 -28Q-4 0 0 24M0 -6L-20 -18M0 4L20 -10M-2 10L-22 6", 3, "#e4ffc0", .9), Shade(Oval(20, 12, 20, 20), .45, 6));
        art.Line("M-28 -10Q-10 -4 -14 20M28 -10Q12 -2 16 20", 2.6, "#3f8a5c");
    }

    /// <summary>
    /// The tallest food: its tip at -40 plus half the outline reaches -41.4, just within the 42
    /// that Food's canvas has above the origin.
    /// </summary>
    private static void Corn(Drawing art)
    {
        art.Form("M0 -40C14 -34 15 4 10 26H-10C-15 4 -14 -34 0 -40Z", new("#ffd24a") { Shade = "#c4652c" }, 2.8, Line("M-5 -36V26M5 -36V26M-14 -24H14M-14 -12H14M-14 0H14", 2, "#c98a2c", .6), Gloss(Oval(-5, -18, 3, 8), .9, 1));
        foreach (var side in Sides) art.Form($"M0 28Q{side * 22} 14 {side * 16} -18Q{side * 4} 2 0 28Z", "#7fd06f", 2.4);
    }

    private static Drawing SleepingPlace()
    {
        var art = new Drawing("ranch/sleeping-place/sleeping-place", 480, 370, left: -240, top: -345);
        art.ContactShadow(12, 8, 214, 20);
        foreach (var x in new[] { -196, 196 })
        {
            art.Form(Box(x - 9, -232, 18, 236, 5), wall, 3, Crease($"M{x + 6} -232V4", 7), Glint($"M{x - 4} -220V-12", 3.4));
            art.GoldBar(x - 13, -70, 26, 9, 2.2);
        }
        // The gold line at the end retraces the scalloped hem from the opposite direction. Whoever
        // moves a scallop must move it in both paths, or the trim leaves the cloth.
        art.Form("M-208 -236C-150 -264 -90 -300 0 -318C90 -300 150 -264 208 -236C214 -210 204 -196 190 -200Q160 -176 130 -204Q98 -178 66 -208Q32 -182 0 -210Q-32 -182 -66 -208Q-98 -178 -130 -204Q-160 -176 -190 -200C-204 -196 -214 -210 -208 -236Z",
            new("#7f8cf0") { Shade = "#3a2a94" }, 3.4, Crease("M-130 -204Q-90 -250 -30 -310M-66 -208Q-40 -250 -10 -312M66 -208Q40 -250 10 -312M130 -204Q90 -250 30 -310", 7, .4, 4), Shade(Oval(170, -220, 60, 50), .4, 14), Gloss(Oval(-96, -262, 40, 10), .7, 5),
            Line("M-190 -200Q-160 -176 -130 -204Q-98 -178 -66 -208Q-32 -182 0 -210Q32 -182 66 -208Q98 -178 130 -204Q160 -176 190 -200", 7, Gold));
        foreach ((int x, int y, int size) in new[] { (-120, -232, 9), (-44, -250, 11), (50, -246, 9), (120, -232, 10) }) art.Dab(Star(x, y, size), "#ffe08a");
        art.Form("M10 -342A26 26 0 1 0 24 -302A22 22 0 0 1 10 -342Z", Gold, 2.8, Gloss(Oval(-10, -322, 4, 8)));
        // Length is that of the cord below y -198. The star's centre sits 12 under the cord's end
        // and its radius is 14, so it covers the last 2 units: with 34 the cord ends at -164 and
        // the star starts at -166.
        foreach ((int x, int length) in new[] { (-98, 34), (98, 34), (0, 26) })
        {
            art.Cord($"M{x} -198V{-198 + length}", 2.4, "#ffe08a", 5.4, "#8a5a3c");
            art.Form(Star(x, -186 + length, 14), Gold, 2.4, Gloss(Oval(x - 4, -191 + length, 2.6, 2.4), .95, .6));
        }
        // a nest of cushions, wide enough for a horse
        Material plush = new("#ff9cbc") { Shade = "#a83a8c" };
        art.Form("M-196 -26C-206 -84 -150 -104 -104 -96Q0 -118 104 -96C150 -104 206 -84 196 -26Q0 6 -196 -26Z", plush, 3.4, Crease("M-104 -96Q-96 -70 -112 -40M0 -108V-50M104 -96Q96 -70 112 -40", 8, .4, 4), Gloss(Oval(-146, -80, 26, 9)), Gloss(Oval(-50, -92, 28, 7), .8));
        art.Form(Oval(0, -30, 164, 34), Cream, 2.8, Dab(Oval(-40, -38, 90, 14), White, .9, 6), Shade(Oval(90, -14, 110, 20), .35, 9));
        foreach ((int x, int y) in new[] { (-96, -34), (-48, -20), (-30, -46), (20, -28), (70, -42), (100, -20), (4, -12), (-66, -50) }) art.Dab(Heart(x, y, 6), "#ffb0c8", .9);
        art.Mark("at-sleeper", 0, -26);
        art.Mark("at-clock", 0, -150);
        // The near rim of the cushions is kept apart from the nest, so a sleeper at the mark can
        // lie behind it and look sunk in.
        using (art.Group("front"))
        {
            art.Form("M-200 -34C-216 -10 -196 20 -150 18Q-120 30 -76 20Q0 36 76 20Q120 30 150 18C196 20 216 -10 200 -34C180 -14 150 -8 120 -8Q0 10 -120 -8C-150 -8 -180 -14 -200 -34Z", plush, 3.4,
                Shade("M-200 26H200V8Q0 30 -200 8Z", .45, 8), Crease("M-76 20Q-84 6 -78 -4M76 20Q84 6 78 -4", 7, .4, 3), Gloss(Oval(-146, 0, 30, 5)), Gloss(Oval(-20, 10, 40, 4), .7));
            Straw(art, -226, -170, 14, 18, 5);
            Straw(art, 166, 228, 14, 20, 7);
        }
        return art;
    }

    private static Drawing Court()
    {
        var art = new Drawing("ranch/court/court", 760, 150, left: -380, top: -70);
        art.Dab(Oval(6, 8, 368, 62), "#2f8a70", .4);
        art.Form(Oval(0, 2, 362, 58), new("#ffe2ae") { Shade = "#c4704c", Outline = "#b8805c", Dusk = .14 }, 2.6, Line(Oval(0, 2, 318, 44), 5, White, .95), Line("M0 -60V62", 5, White, .9), Dab(Oval(-150, -14, 130, 16), "#fffbe4", .8, 8), Shade(Oval(180, 40, 200, 20), .25, 12));
        var dice = new Dice(5);
        // Forty flat specks of sand from a fixed seed, so the court looks the same each time it is
        // built.
        for (var i = 0; i < 40; i++) art.Dab(Oval(dice.Between(-290, 290), dice.Between(-26, 34), dice.Between(1.6, 4), 1.8), dice.Pick<Color>("#d9a070", "#fffbe8"), .8);
        // These are the shadows of the net's posts, which belong to another drawing. The posts
        // stand at 60, -36 and -60, 48, and the shadows fall 6 to the right. That fits only if
        // court and net share one origin, and a moved post needs its shadow moved here.
        art.ContactShadow(66, -36, 22, 5);
        art.ContactShadow(-54, 48, 28, 7);
        return art;
    }

    /// <summary>Stands on the court, slantwise into the depth.</summary>
    private static Drawing Net()
    {
        var art = new Drawing("ranch/volleyball/net", 180, 310, left: -90, top: -250);
        // The far post comes first, then the net, then the near post. Depth comes from the far one
        // being thinner, 12 against 16, and standing higher up, at y -36 against 48.
        art.Form(Box(54, -226, 12, 190, 5), Rose, 2.6, Line("M48 -50L72 -66M48 -86L72 -102M48 -122L72 -138M48 -158L72 -174M48 -194L72 -210", 5, Cream));
        art.Knob(60, -230, 8);
        using (art.Group("net", pivot: (0, -130)))
        {
            Shape net = "M58 -214L-56 -188V-88L58 -128Z";
            art.Dab(net, White, .4);
            Shape mesh = "";
            // Six lines each way split the net into seven. The steps are the net's sides divided
            // by 7: 114 across gives 16.3, the upper edge climbs 26 or 3.7 a step, the lower 40 or
            // 5.7, and the ends are 100 and 86 tall, or 14.3 and 12.3. New corners need new steps.
            for (var i = 1; i < 7; i++) mesh += $"M{-56 + i * 16.3} {-188 - i * 3.7}V{-88 - i * 5.7}M-56 {-188 + i * 14.3}L58 {-214 + i * 12.3}";
            art.Line(mesh, 2.2, "#8a6cb8", .8);
            art.Line("M58 -214L-56 -188M58 -128L-56 -88", 11, "#8a4a2c");
            art.Line("M58 -214L-56 -188M58 -128L-56 -88", 6.5, "#f7b63a");
            art.Form(Heart(0, -158, 15), Raspberry, 2.6, Gloss(Oval(-6, -163, 4, 3), .95, .8));
        }
        using (art.Group("front"))
        {
            art.Form(Box(-68, -194, 16, 242, 6), Rose, 3, Line("M-74 40L-46 20M-74 0L-46 -20M-74 -40L-46 -60M-74 -80L-46 -100M-74 -120L-46 -140M-74 -160L-46 -180", 6, Cream), Crease("M-55 -194V48", 5));
            art.Knob(-60, -200, 10);
        }
        return art;
    }

    private static Drawing Ball()
    {
        // The group opened next has no block, so it stays open until the method returns and takes
        // in the whole ball. Its pivot is the ball's centre, so turning it does not make it
        // wobble.
        var art = new Drawing("ranch/volleyball/ball", 72, 72, left: -36, top: -36);
        using Drawing.Scope _ = art.Group("ball", pivot: (0, 0));
        // The coloured patches run out to 40 although the ball's radius is 30; they count on Form
        // to keep its details within the shape.
        art.Form(Oval(0, 0, 30), Cream, 3, Dab("M-40 -40H-8Q2 -2 -30 26H-40Z", "#ff8fb0"), Dab("M40 40H6Q0 2 32 -26H40Z", "#6fc8ea"), Line("M-8 -34Q2 -2 -30 26M6 34Q0 2 32 -26", 2.6, "#8a4f86"),
            Shade(Oval(14, 14, 18, 18), .4, 6), Gloss(Oval(-11, -15, 7, 5)));
        art.Dab(Heart(0, 0, 6), "#f7b63a");
        return art;
    }

    /// <summary>Only members' horses live here: its doors open, the sign lights up.</summary>
    private static Drawing ClubStable()
    {
        var art = new Drawing("ranch/club-stable/club-stable", 540, 530, left: -270, top: -510);
        art.ContactShadow(14, 6, 244, 20);
        Material royal = new("#7a5ad0") { Shade = "#2f1f7c" };
        art.Form(Box(-190, -214, 380, 216, 8), wall, 3.2, Line("M-190 -36H190", 3, "#c49ab8", .7), Shade(Oval(200, -60, 90, 140), .42, 30), Crease("M-190 -206H190", 26, .45, 10), Gloss(Oval(-170, -140, 10, 50), .8, 8));
        foreach (var x in new[] { -152, 152 })
        {
            art.Form(Box(x - 23, -146, 46, 62, 23, 4), "#ffd977", 3, wall.Outline, Dab(Oval(x - 6, -126, 14, 16), "#fffbe0", .9, 5), Line($"M{x} -150V-80M{x - 26} -114H{x + 26}", 5, "#fffaf0"));
            art.GoldBar(x - 30, -84, 60, 10, 2.2);
            // Three roses in a row, 18 apart, the middle one pink between two apricot ones.
            for (var i = -1; i < 2; i++) art.Rose(x + i * 18, -90, .62, i == 0 ? Rose : Apricot);
        }
        art.Form("M-226 -196L-150 -330Q-146 -336 -138 -336H138Q146 -336 150 -330L226 -196Q228 -184 216 -184H-216Q-228 -184 -226 -196Z", royal, 3.4,
            Line("M-240 -214q16 16 32 0t32 0q16 16 32 0t32 0q16 16 32 0t32 0q16 16 32 0t32 0q16 16 32 0t32 0q16 16 32 0t32 0q16 16 32 0M-226 -246q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0M-210 -278q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0M-194 -308q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0q16 16 32 0", 2.8, "#3f2a94", .5),
            Shade(Oval(210, -210, 100, 100), .42, 34), Gloss(Oval(-110, -306, 44, 10), .6, 5));
        art.GoldBar(-224, -194, 448, 13, 2.8);
        art.GoldBar(-152, -344, 304, 12, 2.6);
        // The turrets follow the roof so that they cover its outer ends.
        foreach (var x in new[] { -206, 206 }) art.Turret(x, 2, 54, 236, "#fff0dc", "#ff86ab", 92);

        // a gate as tall as a princess with her crown
        art.Form("M-122 2V-338L0 -450L122 -338V2Z", wall, 3.2, Shade(Oval(130, -120, 40, 220), .42, 16), Crease("M-122 -330L0 -442L122 -330", 20, .45, 8), Glint("M-114 -316V-16", 5));
        Shape door = "M-90 0V-260C-90 -320 -50 -350 0 -350C50 -350 90 -320 90 -260V0Z";
        art.Dab(door, Blend.Between(0, -350, 0, 0, (0, "#3a1f7c"), (.5, "#7a4fd0"), (1, "#c49cff")));
        using (art.Group("inside")) using (art.Inside(door))
        {
            art.Soft(0, -170, 96, 190, "#d4b4ff", .95);
            for (var i = 0; i < 9; i++) art.Twinkle(-70 + i * 53 % 140, -300 + i * 61 % 250, 5 + i % 3 * 3, White, .8);
            // Wider than the doorway's 180 on purpose: the clip trims both ends, so the straw runs
            // from wall to wall.
            Straw(art, -100, 100, 6, 26, 6);
        }
        art.Mark("at-horse", 0, -4);
        // Built like the gate's wings, with hinges at x -90 and 90. The doors come after the
        // inside and the mark for the horse, so when shut they cover both.
        foreach (var side in Sides)
            using (art.Group(side < 0 ? "door-left" : "door-right", pivot: (side * 90, -60)))
            {
                Shape leaf = side < 0 ? "M-90 0V-260C-90 -320 -50 -350 -1 -350V0Z" : "M90 0V-260C90 -320 50 -350 1 -350V0Z";
                art.Form(leaf, royal, 3, Line($"M{side * 6} -150L{side * 88} 0M{side * 88} -150L{side * 4} 0M{side * 4} -156H{side * 92}", 12, Gold), Line($"M{side * 6} -150L{side * 88} 0M{side * 88} -150L{side * 4} 0M{side * 4} -156H{side * 92}", 6, "#ffdf8a"),
                    Shade(Oval(side * 46 + 30, -60, 44, 120), .35, 12), Gloss(Oval(side * 46 - 12, -232, 9, 30), .7));
                art.Line(leaf, 7, "#f7b63a");
                art.Line(leaf, 2.4, "#8a4a2c", .8);
                art.Form(Heart(side * 44, -212, 17), Cream, 2.6, Dab(Heart(side * 44, -212, 9), "#ff7aa8"));
            }
        // The frame goes over the doors to hide their outer edges; the 12 wide stroke leaves 2.5
        // of the dark rim on either side.
        art.Line(door, 17, wall.Outline);
        art.Line(door, 12, "#fffaf0");
        art.Form("M-156 -332L0 -472L156 -332L136 -310L0 -432L-136 -310Z", royal, 3.4, Shade("M0 -426L140 -306L160 -332L70 -396Z", .42, 8), Glint("M-140 -330L0 -456L60 -402", 5), Line("M-118 -340L-104 -356M-80 -374L-66 -390M-42 -408L-28 -424M118 -340L104 -356M80 -374L66 -390M42 -408L28 -424", 2.8, "#3f2a94", .5));
        // The pivot is in the stable's measure, while the sign inside is drawn larger and scaled
        // by .64 before moving up 246. The glow's centre at -310 thus lands at -444.4, right on
        // the pivot. Changing the scale or the shift means working out the pivot again.
        using (art.Group("sign", pivot: (0, -444)))
        using (art.Place(0, -246, scale: .64))
        {
            art.Glow(0, -310, 84, "#fff6c4", "#ffd257", .7);
            art.Form("M-58 -252C-84 -330 -52 -372 0 -372C52 -372 84 -330 58 -252H30C46 -314 32 -342 0 -342C-32 -342 -46 -314 -30 -252Z", Gold, 4.4, Shade(Oval(52, -290, 22, 50), .45, 8), Glint("M-62 -300Q-62 -356 -10 -364", 5));
            foreach ((int x, int y) in new[] { (-50, -276), (-52, -312), (-32, -344), (32, -344), (52, -312), (50, -276) }) art.Pearl(x, y, 5, "#ff9cc0");
            art.Form(Star(0, -292, 27, .54), Raspberry, 4, Gloss(Oval(-7, -301, 4, 4)));
        }
        return art;
    }

    /// <summary>Holds a board up before the fence; the board's middle is at the mark.</summary>
    private static Drawing BoardPosts()
    {
        var art = new Drawing("ranch/board/posts", 210, 300, left: -105, top: -275);
        art.ContactShadow(6, 2, 74, 9);
        foreach (var x in new[] { -54, 54 })
        {
            art.Form(Box(x - 8, -262, 16, 264, 5), wall, 2.8, Crease($"M{x + 5} -250V2", 5), Glint($"M{x - 4} -250V-10", 2.8));
            art.GoldBar(x - 12, -112, 24, 8, 2);
            art.Knob(x, -264, 8);
        }
        art.Form(Box(-62, -96, 124, 12, 5), wood, 2.6, Glint("M-54 -92H30", 2.6));
        foreach ((int x, string? color) in new[] { (-72, "#ff8fb0"), (-38, "#fff0c0"), (38, "#b79cf2"), (70, "#ffb37e") }) art.Flower(x, 6, 1.1, color);
        // About halfway between the tops of the posts at -262 and their gold bars at -112, so a
        // board centred here hangs above the crossbar.
        art.Mark("at-board", 0, -186);
        return art;
    }

    /// <summary>Back to the castle; it hops when a finger is near.</summary>
    private static Drawing Exit()
    {
        var art = new Drawing("ranch/exit/exit", 270, 330, left: -135, top: -312);
        art.ContactShadow(8, 4, 92, 12);
        art.Form(Box(-11, -190, 22, 192, 7), wood, 3, Crease("M8 -190V2", 7), Glint("M-5 -180V-10", 4), Line("M-2 -120Q2 -100 -2 -80", 2.4, wood.Outline, .5));
        using (art.Group("arrow", pivot: (0, -130)))
        {
            // The same corners and rounding are given twice, for the board and for its gold edge,
            // and have to stay equal.
            art.Form(Polygon(9, (106, -166), (-74, -166), (-112, -130), (-74, -94), (106, -94)), Teal, 3.4, Line(Polygon(9, (106, -166), (-74, -166), (-112, -130), (-74, -94), (106, -94)), 12, Gold), Shade(Oval(80, -100, 80, 22), .45, 8), Glint("M-66 -152H60", 4));
            // The door is given in the icon's own coordinates and moves along with it: x 24 to 40
            // ends up at -3 to 13 on the arrow.
            using (art.Place(-27, -163)) art.Form(Icons.Castle, Cream, 2.6, Dab("M24 58V45A8 8 0 0 1 40 45V58Z", "#ff7aa8"));
            foreach (var x in new[] { -66, 84 }) art.Knob(x, -130, 5);
        }
        using (art.Group("castle", pivot: (0, -190)))
        {
            // Castle paints onto the drawing it is given, so its towers land in the group that is
            // open now. The middle tower comes last to stand in front of the side ones, and the
            // gold bar then covers the feet of all three.
            var castle = new Castle(art, outline: 2.2);
            castle.RoundTower(-40, -188, 24, 44, "#9a7cf0");
            castle.RoundTower(40, -188, 24, 38, "#6fa8f5");
            castle.EggTower(0, -186, 42, 48, "#ff94ba", Castle.Eggshell.Dots, windows: 1);
            art.GoldBar(-62, -194, 124, 12, 2.6);
        }
        // Straw and flowers come after the post to hide where it meets the ground.
        Straw(art, -50, 54, 4, 18, 9);
        foreach ((int x, string? color) in new[] { (-44, "#ff8fb0"), (-22, "#fff0c0"), (36, "#b79cf2"), (56, "#ffb37e") }) art.Flower(x, 4, 1.1, color);
        return art;
    }
}
