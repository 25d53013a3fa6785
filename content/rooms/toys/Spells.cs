/*
 * Builds drawings of books, portals, slime, a cauldron and locks, each in a private method that
 * creates a Drawing, paints into it and returns it. The using blocks open and close named groups,
 * so the nesting of the code is the nesting of the picture. Later strokes cover earlier ones,
 * which makes the order of calls part of the design. Hidden groups hold further states, such as
 * the open book or the two brews, ready to be revealed by name without drawing anything new.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What appears beside other toys: the book that flies, small portals, slime, the locks of the portal box.</summary>
static class Spells
{
    /// <summary>
    /// The list is computed on every read, so each read draws the whole set afresh; keep the result
    /// if the same objects are needed twice.
    /// </summary>
    public static Drawing[] All =>
    [
        Book("blue_book", "#5a8df0", "#2f3f9c"), Book("green_book", "#4fc49a", "#1f5f7a"), Book("red_book", "#f0557e", "#8a1f5c"),
        SmallPortal(), Slime(), Cauldron(), Lock("fire"), Lock("rose"),
    ];

    /// <summary>
    /// The look only names the path, while the two colours alone tell the books apart. Closed and
    /// open states share the "book" group and its pivot, so turning that group carries both;
    /// revealing "open" also calls for hiding "closed", since both cover the middle of the sheet.
    /// </summary>
    private static Drawing Book(string look, Color cover, Color shade)
    {
        var art = new Drawing($"rooms/toys/magic-book/{look}", 200, 150, "Magic book");
        Material leather = new(cover) { Shade = shade };
        using (art.Group("book", pivot: (100, 90)))
        {
            using (art.Group("closed"))
            {
                art.Form(Box(64, 36, 76, 100, 9), leather, 3.2, Shade(Box(116, 30, 30, 110, 4), .45, 9), Glint("M70 42V130", 4, .75, 1.2),
                    Line("M78 36V136", 4, Gold));
                art.Form("M134 40H144V132H134Z", Cream, 2.2, Crease("M138 40V132", 1.6, .5, .3));
                foreach ((int x, int y) in new[] { (92, 48), (128, 48), (92, 124), (128, 124) }) art.Dab(Oval(x, y, 4), Gold);
                art.GoldStar(109, 84, 19);
            }
            using (art.Group("open", hidden: true))
            {
                foreach (var side in Sides)
                    using (art.Group(side < 0 ? "half-left" : "half-right", pivot: (100, 98)))
                    {
                        // Measures outward from the spine at x = 100, so one set of numbers draws
                        // both halves: X(88) is 12 on the left and 188 on the right.
                        double X(double d) => 100 + side * d;
                        art.Form($"M{X(0)} 62Q{X(40)} 34 {X(88)} 46V116Q{X(40)} 106 {X(0)} 130Z", leather, 3.2,
                            Shade(Oval(X(60), 114, 50, 12), .4, 5));
                        art.Form($"M{X(0)} 58Q{X(38)} 30 {X(80)} 42V106Q{X(38)} 96 {X(0)} 122Z", Cream, 2.4, Crease($"M{X(2)} 60V120", 10, .4, 4),
                            Line($"M{X(16)} 62Q{X(40)} 50 {X(68)} 55M{X(16)} 76Q{X(40)} 64 {X(68)} 69M{X(16)} 90Q{X(40)} 78 {X(68)} 83", 3,
                            "#d9a6c8"));
                    }
                using (art.Group("page", pivot: (100, 90))) art.Form("M100 58Q138 30 176 42V104Q138 94 100 120Z", "#fffaf0", 2, "#8a4f86",
                    Line("M116 64Q140 52 164 56M116 78Q140 66 164 70", 3, "#c9a6e8"), Dab(Star(142, 86, 8), "#ffd36b"));
            }
        }
        // Sits outside "book", so the sparkles stay put when the book moves. Each star's pivot is
        // its own centre, which lets it grow or turn on the spot.
        using (art.Group("sparkles", hidden: true))
            foreach ((int i, int x, int y, int size) in new[] { (1, 40, 40, 9), (2, 100, 22, 7), (3, 160, 38, 10), (4, 176, 110, 7), (5, 26, 104, 8) })
                using (art.Group($"sparkle-{i}", pivot: (x, y))) art.Flat(Star(x, y, size, .36, 4, .1), "#fffbe0", 1.6, "#f0a03c");
        return art;
    }

    private static Drawing SmallPortal()
    {
        var art = new Drawing("rooms/toys/small-portal/small-portal", 170, 210, "Small portal");
        using (art.Group("portal", pivot: (85, 105)))
        {
            art.Dab(Oval(85, 105, 80, 100), Blend.Round((.5, "#b48cff".Veil(.9)), (.8, "#8fd0ff".Veil(.5)), (1, "#8fd0ff".Veil(0))));
            art.Form(Oval(85, 105, 56, 76), "#4a2aa0", 3.4, "#fff0b0", Dab(Oval(85, 105, 44, 60), "#8f5af0", .9, 7),
                Dab(Oval(85, 105, 24, 34), "#ffb8e6", .9, 7));
            using (art.Group("whirl", pivot: (85, 105)))
                for (var arm = 0; arm < 3; arm++)
                {
                    var line = new (double, double)[7];
                    // Each arm is a spiral of seven points: the radius grows from 8 to 46.4 while
                    // the angle runs on by 180 degrees, and the arms start 120 degrees apart. A
                    // change to the point count alters both reach and twist.
                    for (var i = 0; i < line.Length; i++) line[i] = Around(85, 105, 8 + i * 6.4, arm * 120 + i * 30);
                    art.Line(Curve(line), 5, White, .8, .8);
                }
            art.Line(Oval(85, 105, 62, 82), 4, Gold, 1, 0, "2 13");
        }
        return art;
    }

    private static Drawing Slime()
    {
        var art = new Drawing("rooms/toys/slime/slime", 150, 120, "Slime");
        Material goo = new("#8fe06a") { Shade = "#1f8a6a", Outline = "#2f6f4c" };
        // Kept apart from the "slime" group, so the body can hop or squash without dragging its
        // shadow along.
        using (art.Group("shadow", pivot: (77, 104))) art.ContactShadow(77, 104, 54, 9);
        using (art.Group("slime", pivot: (75, 104)))
        {
            art.Form("M18 104C10 90 24 84 30 70C36 40 54 26 74 26C98 26 114 42 120 72C126 86 140 90 132 104Q126 112 112 106Q100 114 88 107Q74 114 60 107Q46 114 36 106Q24 112 18 104Z",
                goo, 3.3,
                Shade(Oval(112, 90, 34, 30), .45, 9), Gloss(Oval(52, 48, 9, 12), .95, 3),
                Dab(Oval(96, 54, 5) + Oval(86, 40, 3) + Oval(48, 84, 4), "#d9ffb0", .8));
            using (art.Group("eyes", pivot: (75, 70))) art.Dab(Oval(60, 70, 5, 7) + Oval(90, 70, 5, 7), Ink);
            art.Line("M66 84Q75 92 84 84", 3.8, Ink);
            art.Dab(Oval(48, 80, 6, 4) + Oval(102, 80, 6, 4), "#ff9dba", .7, 1.4);
        }
        // The drops reuse the body's material, so a new slime colour reaches them too. Their gloss
        // scales with size: drop 1, of size 11 at (30, 60), gets its highlight at (26.7, 56.15).
        using (art.Group("drops", hidden: true))
            foreach ((int i, int x, int y, int size) in new[] { (1, 30, 60, 11), (2, 54, 30, 9), (3, 96, 30, 10), (4, 120, 62, 9), (5, 75, 20, 8) })
                using (art.Group($"drop-{i}", pivot: (x, y))) art.Form(Oval(x, y, size, size * 1.1), goo, 2.6,
                    Gloss(Oval(x - size * .3, y - size * .35, size * .3, size * .25), .95, .6));
        return art;
    }

    /// <summary>Stands before the pink couch. Its brew is rose for ears and green for slime.</summary>
    private static Drawing Cauldron()
    {
        var art = new Drawing("rooms/toys/cauldron/cauldron", 130, 150, "Cauldron");
        art.ContactShadow(66, 138, 46, 8);
        Material iron = new("#8f6ae6") { Shade = "#3d1f78" };
        // The legs come before the pot so that its belly hides their upper ends. For x = 40 the
        // leg runs from 32 to 48 at the top and narrows to 35 to 45 at the floor.
        foreach (var x in new[] { 40, 90 }) art.Form($"M{x - 8} 116H{x + 8}L{x + 5} 138H{x - 5}Z", Gold, 2.6);
        using (art.Group("pot", pivot: (65, 132)))
        {
            art.Form("M18 66C6 104 28 128 65 128C102 128 124 104 112 66Z", iron, 3.4,
                Shade(Oval(102, 104, 30, 34), .45, 10), Gloss(Oval(34, 90, 7, 14), .8, 4));
            art.Form(Oval(65, 64, 52, 13), Gold, 3, Glint("M18 62Q65 80 112 62", 3, .9, 1));
            // The dark, empty inside, which shows as long as both brews are hidden.
            art.Dab(Oval(65, 63, 42, 8.5), "#4a2aa0");
            art.Form(Heart(65, 98, 14), Rose, 2.4, Gloss(Oval(59, 92, 4, 3), .9, 1));
            Brew("bunny", "#ff9dc4", "#fff0f6");
            Brew("slime", "#8fe06a", "#e4ffc4");
        }
        return art;

        // Called while "pot" is open, so each brew nests there and moves with the pot. The scope
        // variable closes the group when the function returns. The name goes into the bubble
        // groups as well, which keeps "bunny-bubble-1" distinct from "slime-bubble-1".
        void Brew(string name, Color brew, Color light)
        {
            using Drawing.Scope _ = art.Group($"brew-{name}", hidden: true);
            art.Dab(Oval(65, 62, 42, 8.5), brew);
            foreach ((int i, int x, int y, int size) in new[] { (1, 42, 56, 10), (2, 66, 52, 13), (3, 88, 57, 9) })
                using (art.Group($"{name}-bubble-{i}", pivot: (x, y)))
                    art.Form(Oval(x, y, size), brew, 2.4, Gloss(Oval(x - size * .35, y - size * .35, size * .3, size * .24), 1, .8), Dab(Oval(x, y + size * .5, size * .5, size * .2), light, .5, 1.5));
        }
    }

    /// <summary>
    /// The kind goes into the path and the title and also picks the body: "fire" gives the flame,
    /// and any other text gives the rose.
    /// </summary>
    private static Drawing Lock(string kind)
    {
        var art = new Drawing($"rooms/passages/portal-lock/{kind}", 100, 120, $"{kind} lock");
        var fire = kind == "fire";
        using (art.Group("lock", pivot: (50, 24)))
        {
            // The shackle is drawn first so that the body covers its open ends at y = 56. The
            // group's pivot lies near the top of this arc, so the lock swings as if hung from it.
            art.Cord("M32 56V36A18 18 0 0 1 68 36V56", 7, "#f4dc9a", 12.6, "#7a4a3c");
            if (fire)
                art.Form("M50 114C20 114 8 92 16 70C20 78 26 78 28 74C26 58 38 52 44 42C46 54 56 54 58 46C70 56 70 66 74 72C78 72 80 68 80 64C94 88 82 114 50 114Z",
                    new("#ff7a3c") { Shade = "#b01f3c", Outline = "#8a1f2c" }, 3.2,
                    Dab("M50 112C32 112 28 96 34 84C38 90 42 88 42 82C46 76 50 74 50 66C58 74 62 84 66 88C72 98 66 112 50 112Z", "#ffc44a"),
                    Gloss(Oval(28, 92, 4, 7), .8, 1.6));
            else art.RoseHead(50, 82, 31, new("#ff5d92") { Shade = "#94184c" });
            art.Flat(Oval(50, 88, 11), Gold, 2.4, "#8a4a2c");
            art.Dab(Oval(50, 85, 4) + (Shape)"M48 86H52L54 95H46Z", "#5a1f4a");
        }
        // Same point as the centre of the gold plate; move the two together, or a key will miss
        // the keyhole.
        art.Mark("at-key", 50, 88);
        return art;
    }
}
