/*
 * Paints the library's wall tile and a small separate drawing of a globe on a table's worth of
 * books. Wall works from back to front, and its helpers add to the one drawing it hands them, so
 * their order decides what covers what. Shelf fills its boards with dice from a given seed; its
 * local functions share those dice, so one more or one fewer roll changes the books that follow.
 * The window's arch is shared with the floor, which takes its light from it.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The bay with the books: shelves up to the ceiling and a window to read in.</summary>
static class Library
{
    private static readonly Material wood = new("#eab184") { Light = "#fff0cc", Shade = "#a04f5c", Outline = "#8a4450" };
    private static readonly Color[] covers = ["#f08aa8", "#7cc6c4", "#b79cec", "#f4c26a", "#f3a284", "#8fb8ec", "#fff0d8", "#9fd6a8"];

    /// <summary>
    /// Floors.All hands this arch to Daylight.ThroughWindows, so moving or resizing it changes the
    /// light on the floor as well as the wall.
    /// </summary>
    public static Arch Window { get; } = new(640, 62, 236, 352);
    public static Drawing[] All => [Wall(), GlobeAndBooks()];

    private static Drawing Wall()
    {
        var art = new Drawing(Walls.FOLDER + "bg6", Walls.TILE, 720, "Library");
        Walls.Wallpaper(art, "library", Blend.Down((0, "#7f6fb4"), (.3, "#a88cc4"), (.65, "#dba9bc"), (1, "#ffd0b0")), Window.Outline, Dab(Window.Grow(120, up: 50, down: 40).Outline, "#fff0b0", .75, 26));
        Walls.Panelling(art);
        using (art.Group("window"))
        {
            // The ring is moved by 7 and 8 to fall as a shadow, and has to come before the glass
            // and frame that are painted over it.
            using (art.Place(7, 8)) art.Dab(Window.Grow(60, up: 40).Outline.Without(Window.Outline), Walls.CastShadow, .35, 7);
            Walls.LeadedGlass(art, Window);
            Walls.StoneFrame(art, Window);
        }
        WindowSeat(art);
        // The shelves differ in their seeds, which also name their groups, so two equal seeds
        // would give the same books and the same group name. Their tops end at 462 and begin again
        // at 818, which leaves room for the lanterns at 490 and 790.
        Shelf(art, 78, 376, seed: 3);
        Shelf(art, 826, 376, seed: 8);
        // The ladder leans on the right-hand shelf and so must follow it.
        Ladder(art);
        Walls.Lantern(art, "lantern-left", 490, 178);
        Walls.Lantern(art, "lantern-right", 790, 178);
        return art;
    }

    private static void WindowSeat(Drawing art)
    {
        using Drawing.Scope _ = art.Group("window-seat");
        art.Dab(Box(492, 352, 306, 104, 8), Walls.CastShadow, .35, 8);
        art.Form(Box(486, 372, 308, 80, 6), wood, 3, Shade(Box(740, 372, 60, 80, 4), .4, 10));
        // Drawers are 84 wide at steps of 98, which leaves gaps of 14. The last ends at 780, 14
        // short of the seat's end at 794, like the first at its side.
        foreach (int x in new[] { 500, 598, 696 }) art.Form(Box(x, 394, 84, 48, 6), wood, 2.2, Gloss(Box(x + 4, 397, 76, 8, 3), .5, 3), Dab(Heart(x + 42, 417, 10), Gold));
        art.Form("M482 352Q640 338 798 352Q806 366 798 380Q640 388 482 380Q474 366 482 352Z", Teal, 3, Glint("M492 354Q640 342 788 354", 5, .7, 2), Crease("M486 377Q640 386 796 377", 7, .5, 3));
        foreach ((double x, double turn, Material cloth) in new[] { (528.0, -14.0, Rose), (752, 12, Gold) })
            using (art.Place(x, 334, turn))
                art.Form("M-32 -24Q0 -17 32 -24Q25 0 32 24Q0 17 -32 24Q-25 0 -32 -24Z", cloth, 2.8, Gloss(Oval(-10, -10, 15, 7), .6, 4), Dab(Star(0, 1, 11, softness: .25), "#fff3dc", .9));
    }

    /// <summary>Five boards of books and small treasures over two cupboard doors.</summary>
    private static void Shelf(Drawing art, double x, double width, int seed)
    {
        // Boards start at 88 and follow every 62, so the fifth starts at 336. The cupboard doors
        // hang from the same sums: 88 + 5 * 62 + 2 = 400, with the knob at 419, the middle of
        // their height of 38.
        const double TOP = 66, FOOT = 452, FIRST = 88, BOARD = 62;
        using Drawing.Scope _ = art.Group($"shelf-{seed}");
        var dice = new Dice(seed);
        art.Dab(Box(x + 8, TOP + 6, width, FOOT - TOP, 10), Walls.CastShadow, .4, 9);
        art.Form(Box(x, TOP, width, FOOT - TOP, 8), wood, 3.2, Shade(Box(x + width - 26, TOP, 40, 400, 4), .5, 9), Gloss(Box(x + 3, TOP + 8, 8, 380, 4), .6, 3));
        // For a width of 376 each half is 174: the left runs from x + 10 to x + 184, the right
        // from x + 192 to x + 366, with a post of 8 between.
        double half = width / 2 - 14;
        foreach (double left in new[] { x + 10, x + width / 2 + 4 })
        {
            for (int row = 0; row < 5; row++)
            {
                double top = FIRST + row * BOARD, foot = top + BOARD - 8;
                art.Form(Box(left, top, half, BOARD - 8, 3), "#8f4f6c", 2, Shade(Box(left, top, half, 14, 2), .6, 5), Crease($"M{left + 3} {top}V{foot}", 8, .5, 4));
                // The clip is needed because the last book may start with little more than 8 left
                // and be up to 17 wide.
                using (art.Inside(Box(left + 1, top, half - 2, BOARD - 8, 3))) Fill(left + 5, left + half - 5, foot);
                art.Line($"M{left - 2} {foot + 2}H{left + half + 2}", 3, "#ffd9a6", .9);
            }
            art.Form(Box(left, FIRST + 5 * BOARD + 2, half, 38, 5), wood, 2.4, Gloss(Box(left + 4, FIRST + 5 * BOARD + 5, half - 8, 6, 3), .5, 3));
            art.Knob(left + half / 2, FIRST + 5 * BOARD + 21, 5);
        }
        art.Form(Box(x - 8, TOP - 10, width + 16, 20, 7), wood, 3, Glint($"M{x - 4} {TOP - 6}H{x + width + 4}", 4, .8, 1.4));
        art.Form(Crown(x + width / 2, TOP - 7, 44, 26), Gold, 2.6, Gloss(Oval(x + width / 2 - 8, TOP - 16, 8, 4), .8, 2));

        void Fill(double from, double to, double foot)
        {
            double at = from;
            while (at < to - 8)
            {
                // Rolls of 0 to 2 place a treasure if more than 44 is left; without that room they
                // become a book. Rolls above 21 make a book lean, given more than 30.
                int thing = dice.Between(0, 24);
                if (thing < 3 && to - at > 44)
                {
                    Treasure(thing, at + 20, foot);
                    at += 42;
                    continue;
                }
                double wide = dice.Between(9.0, 17.0), high = dice.Between(31.0, 47.0);
                bool leans = thing > 21 && to - at > 30;
                using (art.Place(at, foot, leans ? 13 : 0)) Book(wide, high, dice.Pick(covers));
                // A leaning book turns by 13 degrees, which carries a top 47 high about 47 * sin
                // 13° = 10.6 sideways. The extra 11 keeps the next book clear of it.
                at += wide + (leans ? 11 : .5);
            }
        }

        void Book(double wide, double high, Color cover)
        {
            // The origin is the spine's lower left corner and height runs to negative y, so the
            // caller's turn tips the book on its foot.
            art.Dab(Box(0, -high, wide, high, 2), Blend.Slant(0, 0, 1, 0, (0, cover.Mix(White, .35)), (.4, cover), (1, cover.Mix("#7a3a7c", .35))));
            art.Line($"M1 {7 - high}H{wide - 1}M1 {-8}H{wide - 1}", 2, cover.Mix("#fff3c0", .6));
            art.Line(Box(0, -high, wide, high, 2), 1.4, cover.Mix("#5a2450", .6));
        }

        void Treasure(int kind, double at, double foot)
        {
            if (kind == 0)
            {
                art.Form(Egg(at, foot - 36, 26, 33), dice.Pick("#bfe8de", "#ffd0dc", "#d9c6f8"), 2, Gloss(Oval(at - 5, foot - 24, 5, 7), .8, 2), Line($"M{at - 14} {foot - 18}l5 -5l5 5l5 -5l5 5l5 -5", 2.4, "#ff9fb8"));
                // The cup comes after the egg, to cover its lower end.
                art.Form(Box(at - 10, foot - 7, 20, 7, 3), Gold, 2);
            }
            else if (kind == 1)
            {
                art.Form(Box(at - 15, foot - 22, 30, 22, 4), Rose, 2, Gloss(Box(at - 12, foot - 20, 24, 5, 2), .7, 2));
                art.Form(Heart(at, foot - 11, 7), Gold, 1.8);
            }
            else
            {
                art.Form($"M{at - 12} {foot - 15}H{at + 12}L{at + 9} {foot}H{at - 9}Z", "#fff0d8", 2);
                // The leaves fan out from one point in the pot. The outer ones reach 24 * sin 50°
                // = 18 to the side, within the 42 that Fill sets aside.
                foreach (int turn in new[] { -50, -18, 18, 50 })
                    using (art.Place(at, foot - 14, turn)) art.Flat("M0 0C-7 -8 -5 -19 0 -24C5 -19 7 -8 0 0Z", "#7fc98e", 1.7, "#2f6f5c");
            }
        }
    }

    private static void Ladder(Drawing art)
    {
        using Drawing.Scope _ = art.Group("ladder");
        Shape Rail(double x) => $"M{x} 456L{x + 34} 74";
        foreach (double x in new[] { 842.0, 892 }) art.Line(Rail(x + 8), 9, Walls.CastShadow, .3, 4);
        for (int i = 0; i < 9; i++)
        {
            // The rung follows the rail's slant, 34 across in 382 up, or .089. At y = 426 it
            // starts at 844.7, at the top one, y = 98, at 873.9. A change to Rail needs a new
            // factor here.
            double y = 426 - i * 41, x = 842 + (456 - y) * .089;
            art.Cord($"M{x} {y}H{x + 50}", 5, "#f3bd84", 8.5, wood.Outline);
        }
        // Rails come after the rungs to cover their ends.
        foreach (double x in new[] { 842.0, 892 })
        {
            art.Cord(Rail(x), 7.5, "#f6c88f", 11.5, wood.Outline);
            art.Line(Rail(x - 2), 2, White, .6);
        }
    }

    private static Drawing GlobeAndBooks()
    {
        var art = new Drawing(Walls.FOLDER + "fg8", 220, 150, "Globe and a pile of books");
        art.ContactShadow(112, 134, 96, 13);
        // Listed from the bottom up: each book is 20 high, and its upper edge, at 112 and then 92,
        // carries the foot of the next. The slight turns are about the upper left corner.
        foreach ((double x, double y, double width, double turn, Color cover) in new[] { (128.0, 112.0, 78.0, 0.0, covers[0]), (132, 92, 70, -2, covers[1]), (126, 73, 62, 3, covers[3]) })
            using (art.Place(x, y, turn))
            {
                art.Form(Box(0, 0, width, 20, 4), cover, 2.6, Gloss(Box(2, 1, width - 6, 5, 2), .7, 2));
                art.Flat(Box(8, 5, width - 6, 11, 2), "#fff6e4", 1.6, "#b5738c");
                art.Line($"M12 9H{width}M12 12.5H{width}", 1, "#d9a9b4");
            }
        art.Form("M42 132Q64 118 86 132Q64 140 42 132Z", Gold, 2.6);
        art.Cord("M64 126V112", 5, Gold, 9, Gold.Outline);
        // The arc takes the long way round below the ball and stays open at the top, where the
        // crown goes. Its radius of 46 leaves 7 around the ball's 39.
        art.Cord("M34 30A46 46 0 1 0 100 34", 4, Gold, 8, Gold.Outline);
        art.Form(Oval(64, 66, 39), "#8fd4ec", 2.8,
            Dab("M34 46Q46 34 58 40Q64 52 52 58Q50 70 40 74Q28 66 34 46ZM70 30Q92 34 98 54Q88 66 76 58Q64 48 70 30ZM66 78Q84 68 92 80Q80 100 66 96Z", "#9fdc9a"),
            Shade(Oval(92, 92, 34), .45, 9), Gloss(Oval(50, 46, 12, 8), .8, 4));
        art.Form(Crown(64, 28, 24, 16), Gold, 2.2);
        return art;
    }
}
