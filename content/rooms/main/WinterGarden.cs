/*
 * Draws the wall of a glazed garden room, a group of flower pots, and a tree in a tub for two
 * seasons, each as its own Drawing. Reading All runs Wall, Plants and FrontTree. Wall builds its
 * picture from back to front through Glass, Foot, Ivy and Basket, while Foot and Plants share Pot.
 * Later shapes cover earlier ones, so the order of calls is part of the picture. Scattered details
 * come from Dice objects started with set numbers, so adding or removing one draw alters the later
 * ones from the same Dice.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The bay of glass and flowers. One sees far out into the land.</summary>
static class WinterGarden
{
    private static readonly Material iron = new("#fdf6ea") { Shade = "#8fb0b8", Outline = "#7a93a8" };
    /// <summary>
    /// Both palettes are shared by pots, ivy, baskets and the orange tree, so a changed colour
    /// shows in several drawings at once.
    /// </summary>
    private static readonly Color[] leaves = ["#63bd7c", "#84d08f", "#4faf8c", "#a4dc95"], petals = ["#ff8fae", "#fff2ee", "#ffb37e", "#ffd25a", "#c7a5f4"];

    /// <summary>
    /// Each Arch gives centre x, top, width and foot: the first spans 236 ± 163, that is x 73 to
    /// 399. The foot of 396 must agree with TOP in Foot, where the low wall begins.
    /// </summary>
    public static Arch[] Windows { get; } = [new(236, 44, 326, 396), new(640, 26, 366, 396), new(1044, 44, 326, 396)];
    /// <summary>
    /// Builds four new drawings on every read, unlike Windows, which is created once; keep the
    /// result if it is needed twice.
    /// </summary>
    public static Drawing[] All => [Wall(), Plants(), FrontTree("FrontTree", isWinter: false), FrontTree("FrontTreeWinter", isWinter: true)];

    private static Drawing Wall()
    {
        var art = new Drawing(Walls.FOLDER + "bg7", Walls.TILE, 720, "Winter garden");
        Shape openings = "";
        foreach (Arch window in Windows) openings += window.Outline;
        Walls.Wallpaper(art, "garden", Blend.Down((0, "#7fb8b0"), (.35, "#a9d6bd"), (.7, "#d7e6b8"), (1, "#ffe0b0")), openings, [.. Windows.Select(window => Dab(window.Grow(50, up: 30, down: 20).Outline, "#fff6c4", .6, 18))]);
        foreach (Arch window in Windows) Glass(art, window);
        Foot(art);
        Ivy(art);
        // The baskets hang about the piers between the windows, which run from x 399 to 457 and
        // from 823 to 881.
        foreach (int x in new[] { 436, 844 }) Basket(art, x, 150);
        return art;
    }

    private static void Glass(Drawing art, Arch window)
    {
        (double x, double top, double width, double foot) = window;
        using Drawing.Scope _ = art.Group($"glass-{x}");
        using (art.Inside(window.Outline))
        {
            art.Dab(window.Outline, Blend.Down((0, "#d9fbf2".Veil(.34)), (.5, "#ffffff".Veil(.04)), (1, "#fff4d0".Veil(.26))));
            // Each pair is a slanted streak of light in fractions of the window width: where it
            // starts at the foot and how wide it is. The top edge is shifted right by .3 of the
            // width, which gives the slant.
            foreach ((double from, double wide) in new[] { (-.44, .17), (-.2, .06), (.16, .12) })
                art.Dab($"M{x + width * from} {foot}L{x + width * (from + .3)} {top}H{x + width * (from + .3 + wide)}L{x + width * (from + wide)} {foot}Z", White, .13);
            // The two upright bars stand a sixth of the width either side of the centre and bend
            // together above the height kept in spring. For the middle window that is 26 + 366 *
            // .56, about 231, where the upper crossbar and the gold heart also sit.
            double sixth = width / 6, spring = top + width * .56;
            Shape bars = $"M{x - sixth} {foot}V{spring}Q{x - sixth} {spring - 60} {x} {top + 30}M{x + sixth} {foot}V{spring}Q{x + sixth} {spring - 60} {x} {top + 30}" +
                $"M{x - width / 2} {spring}H{x + width / 2}M{x - width / 2} {spring + 84}H{x + width / 2}";
            art.Cord(bars, 5, iron, 9, iron.Outline);
            art.Line(window.Outline, 13, "#3f7a84", .3, 5);
        }
        // The frame is drawn after the Inside scope has ended, so that the half of its thickness
        // beyond the outline is kept.
        art.Cord(window.Outline, 10, iron, 15, iron.Outline);
        art.Form(Heart(x, top + width * .56, 12), Gold, 2.4);
    }

    /// <summary>A low wall of light bricks with a shelf for pots.</summary>
    private static void Foot(Drawing art)
    {
        const int TOP = 396, FLOOR = Walls.FLOOR;
        using Drawing.Scope _ = art.Group("foot");
        art.Dab($"M0 {TOP}H{Walls.TILE}V{FLOOR}H0Z", "#d09a94");
        var dice = new Dice(6);
        Color[] bricks = ["#f9d9c4", "#f5c9b8", "#fde7d2", "#f0bfb4"];
        for (int row = 0; row < 3; row++)
            for (int i = -1; i < 20; i++)
            {
                // A colour is drawn for every brick, even where the branch below ignores it, so
                // the sequence that the pots continue from does not depend on that branch.
                Color color = dice.Pick(bricks);
                double x = i * 64 + row % 2 * 32;
                // Odd rows are shifted by half a brick, so row 1 starts at x = -32 and its last
                // brick at 1248. Bricks cut by the left or right edge all take the first colour,
                // so the two halves match when the edges meet.
                if (x >= 0 && x + 64 <= Walls.TILE || row % 2 == 0) art.Dab(Box(x + 1, TOP + 10 + row * 15, 62, 13.4, 4), Blend.Down((0, color.Mix(White, .4)), (1, color)));
                else art.Dab(Box(x + 1, TOP + 10 + row * 15, 62, 13.4, 4), Blend.Down((0, bricks[0].Mix(White, .4)), (1, bricks[0])));
            }
        art.Dab($"M0 {TOP + 8}H{Walls.TILE}V{TOP + 26}H0Z", Blend.Down((0, "#7a3f7c".Veil(.4)), (1, "#7a3f7c".Veil(0))));
        art.Dab($"M0 {TOP - 6}H{Walls.TILE}V{TOP + 9}H0Z", Blend.Down((0, "#fffaf0"), (.5, Cream), (1, "#e6b4c0")));
        art.Line($"M-9 {TOP + 9}H{Walls.TILE + 9}M-9 {TOP - 6}H{Walls.TILE + 9}", 2.2, Walls.Lead);
        art.Line($"M-9 {FLOOR}H{Walls.TILE + 9}", 3, "#7a3a52".Veil(.8));
        // Skipping multiples of 9 leaves gaps in the row at x = 252, 720 and 1188, and a skipped
        // place uses no draws.
        for (int x = 96; x < 1240; x += 52)
            if (x % 9 != 0) Pot(art, dice, x, TOP - 3, dice.Between(.62, .9));
    }

    /// <summary>
    /// Draws in local units with the pot's foot at y = 0 and everything above it negative; Place
    /// moves and scales the whole.
    /// </summary>
    private static void Pot(Drawing art, Dice dice, double x, double foot, double size)
    {
        using Drawing.Scope _ = art.Place(x, foot, scale: size);
        Color leaf = dice.Pick(leaves), petal = dice.Pick(petals);
        // Seven leaves fan out from -66 to 66 degrees, give or take a few, and the odd ones (1, 3
        // and 5) carry a flower at the tip. They start at y = -24, below the rim, so the pot drawn
        // afterwards hides their lower ends.
        for (int i = 0; i < 7; i++)
            using (art.Place(0, -24, -66 + i * 22 + dice.Between(-6, 7)))
            {
                int length = dice.Between(24, 42);
                art.Flat($"M0 0C-8 {-length * .4} -6 {-length * .8} 0 {-length}C6 {-length * .8} 8 {-length * .4} 0 0Z", leaf, 2, "#2f6f5c");
                if (i % 2 == 1) art.Flat(Oval(0, -length - 2, 7), petal, 2, petal.Outline);
                if (i % 2 == 1) art.Dab(Oval(0, -length - 2, 2.6), "#ffae2b");
            }
        art.Form("M-19 -28H19L14 0H-14Z", dice.Pick("#e88a6c", "#8fc9d8", "#f4b46a", "#c9a2ec"), 2.6, Gloss(Box(-14, -26, 8, 22, 3), .7, 2));
        art.Form(Box(-22, -32, 44, 9, 4), Cream, 2.4);
    }

    private static void Ivy(Drawing art)
    {
        using Drawing.Scope _ = art.Group("ivy");
        art.Dab($"M0 0H{Walls.TILE}V44H0Z", Blend.Down((0, "#2f6f6c".Veil(.5)), (1, "#2f6f6c".Veil(0))));
        art.Dab($"M0 0H{Walls.TILE}V16H0Z", Blend.Down((0, "#b983b8"), (.6, "#eabfcb"), (1, "#ffeedb")));
        art.Line($"M-9 16H{Walls.TILE + 9}", 2.2, Walls.Lead);
        var dice = new Dice(31);
        for (int i = 0; i < 170; i++)
        {
            // The squared sine makes seven equal swags: fall runs from 10 to 25 and is 10 at both
            // x = 0 and x = Walls.TILE, so the ivy hangs equally deep at either edge. Keep the
            // factor 7 a whole number.
            double x = i * 7.6 - 4, fall = 10 + 15 * Math.Pow(Math.Sin(x / Walls.TILE * Math.PI * 7), 2);
            using (art.Place(x, 10 + dice.Between(0.0, fall), dice.Between(20, 160), dice.Between(.7, 1.15)))
                art.Flat("M0 0C6 -12 20 -12 26 0C20 10 6 10 0 0Z", Blend.Down((0, dice.Pick(leaves).Mix(White, .3)), (1, dice.Pick(leaves))), 2, "#2f6f5c");
        }
        for (int x = 34; x < Walls.TILE; x += 74)
        {
            Color petal = dice.Pick(petals);
            art.Form(Oval(x, 24 + dice.Between(-4, 10), 8), petal, 2.2, Dab(Oval(x, 26, 3), "#ffae2b"));
        }
    }

    private static void Basket(Drawing art, double x, double y)
    {
        using Drawing.Scope _ = art.Group($"basket-{x}");
        art.Line($"M{x} 20L{x - 38} {y}M{x} 20L{x + 38} {y}M{x} 20V{y}", 2.6, "#a8607e");
        art.Dab(Oval(x + 10, y + 22, 54, 34), Walls.CastShadow, .3, 9);
        // Seeding with the position gives each basket its own arrangement, the same one on every
        // build.
        var dice = new Dice((int)x);
        // These leaves come before the bowl, which covers their upper part, while the flowers
        // further down come after it and lie over its rim.
        for (int i = 0; i < 16; i++)
            using (art.Place(x - 44 + i * 5.9, y + dice.Between(-12, 4), dice.Between(50, 130), dice.Between(1.0, 1.7)))
                art.Flat("M0 0C6 -9 20 -9 28 0C20 8 6 8 0 0Z", dice.Pick(leaves), 1.8, "#2f6f5c");
        art.Form($"M{x - 44} {y}H{x + 44}Q{x + 38} {y + 42} {x} {y + 46}Q{x - 38} {y + 42} {x - 44} {y}Z", "#eeb27c", 2.8,
            Line($"M{x - 40} {y + 14}H{x + 40}M{x - 34} {y + 28}H{x + 34}", 2.4, "#b5633c"), Shade(Oval(x + 34, y + 30, 28, 32), .45, 7), Glint($"M{x - 36} {y + 5}Q{x - 32} {y + 26} {x - 20} {y + 36}", 5, .6));
        for (int i = 0; i < 11; i++)
        {
            double at = x - 45 + i * 9, up = y - 6 + dice.Between(-11, 9);
            Color petal = dice.Pick(petals);
            art.Flat(Oval(at, up, 8), petal, 2, petal.Outline);
            art.Dab(Oval(at, up, 2.8), "#ffae2b");
        }
    }

    private static Drawing Plants()
    {
        var art = new Drawing(Walls.FOLDER + "plants", 300, 170, "Flower pots of three sizes");
        art.ContactShadow(156, 154, 132, 13);
        var dice = new Dice(14);
        // The largest pot comes last so that it stands in front of its neighbours. A flower about
        // 75 units high at size 1 takes some 157 here, so a bigger size needs a taller canvas.
        foreach ((double x, double size) in new[] { (70.0, 1.7), (236, 1.5), (152, 2.1) }) Pot(art, dice, x, 156, size);
        return art;
    }

    /// <summary>An orange tree in summer, the Christmas tree in winter.</summary>
    private static Drawing FrontTree(string member, bool isWinter)
    {
        var art = new Drawing(Walls.FOLDER + member, 260, 400, isWinter ? "Christmas tree in a tub" : "Orange tree in a tub");
        art.ContactShadow(136, 380, 78, 14);
        art.Cord("M130 330C126 280 134 250 130 190", 13, "#b5735a", 18, "#6a3450");
        // The crown must come after the trunk, whose top at y = 190 it hides, and before the tub,
        // which covers the trunk's lower end.
        if (isWinter) Fir();
        else Crowned();
        art.Form("M76 316H184L172 384H88Z", Teal, 3.2, Shade(Box(150, 310, 50, 80, 4), .5, 9), Glint("M90 322L98 378", 7, .6), Dab(Crown(130, 364, 42, 28), Gold));
        art.Form(Box(68, 306, 124, 18, 8), Gold, 3, Glint("M74 311H186", 4, .9, 1));
        return art;

        void Crowned()
        {
            var dice = new Dice(2);
            art.Form(Blob((130, 14), (196, 40), (232, 100), (214, 168), (160, 214), (100, 214), (44, 168), (28, 100), (64, 40)), "#7fd09a", 3,
                Shade(Oval(196, 180, 90, 70), .5, 18), Dab(Oval(92, 70, 60, 44), "#c6ec9a", .6, 16));
            // Leaf positions stay within 96 of (130, 116), x 34 to 226 and y 20 to 212, just
            // inside the extent of the crown's blob. The oranges follow at set places so that no
            // leaf covers them.
            for (int i = 0; i < 90; i++)
            {
                (double x, double y) = Around(130, 116, dice.Between(0, 96), dice.Between(0, 360));
                using (art.Place(x, y, dice.Between(-40, 220))) art.Flat("M0 0C5 -10 18 -10 24 0C18 9 5 9 0 0Z", dice.Pick(leaves), 1.4, "#3f9474");
            }
            foreach ((int x, int y) in new[] { (84, 70), (150, 54), (196, 104), (122, 116), (64, 132), (168, 164), (106, 182) })
                art.Form(Oval(x, y, 14), "#ffa53c", 2.6, Shade(Oval(x + 8, y + 8, 10), .4, 4), Gloss(Oval(x - 4, y - 5, 5, 3.5), .9, 1.5));
        }

        void Fir()
        {
            Color needles = "#3f9a74";
            // Counts down so that the lowest, widest tier is drawn first and each higher one
            // overlaps it. Tier 0 ends at y = 130 while tier 1 begins at 88, an overlap of 42.
            for (int i = 3; i >= 0; i--)
            {
                double top = 30 + i * 58, wide = 46 + i * 21, foot = top + 100;
                art.Form($"M130 {top}Q{130 + wide * .4} {top + 62} {130 + wide} {foot - 8}Q{130 + wide * .8} {foot + 8} {130 + wide * .6} {foot - 4}Q{130 + wide * .4} {foot + 14} {130 + wide * .2} {foot}" +
                    $"Q130 {foot + 16} {130 - wide * .2} {foot}Q{130 - wide * .4} {foot + 14} {130 - wide * .6} {foot - 4}Q{130 - wide * .8} {foot + 8} {130 - wide} {foot - 8}Q{130 - wide * .4} {top + 62} 130 {top}Z",
                    needles, 3, Shade(Oval(130 + wide * .7, foot, wide * .8, 50), .5, 12), Dab(Oval(130 - wide * .4, top + 56, wide * .4, 32), "#a6dca0", .5, 9));
                art.Line($"M{130 - wide * .8} {foot - 16}Q130 {foot + 14} {130 + wide * .8} {foot - 18}", 5, Gold, .95);
            }
            string[] balls = ["#ff5d92", "#ffd25a", "#8fd4ff", "#fff3dc", "#b394f2"];
            (int X, int Y)[] places = [(112, 104), (148, 96), (94, 158), (132, 150), (166, 166), (78, 214), (118, 212), (158, 222), (188, 216), (64, 274), (104, 276), (146, 284), (190, 272)];
            // The places follow the tiers, with 2, 3, 4 and 4 balls about 30 above each tier's
            // foot, so they must move if the tier spacing changes. Colours repeat every five
            // balls: the thirteenth takes index 2.
            for (int i = 0; i < places.Length; i++)
            {
                art.Glow(places[i].X, places[i].Y, 20, balls[i % 5], balls[i % 5], .4);
                art.Form(Oval(places[i].X, places[i].Y, 9.5), balls[i % 5], 2.2, Gloss(Oval(places[i].X - 3, places[i].Y - 3, 3.4, 2.4), .95, 1));
            }
            art.Glow(130, 34, 44, "#fff3b0", "#ffdf8a");
            art.Form(Star(130, 34, 25, softness: .25), Gold, 2.8, Gloss(Oval(123, 27, 8, 5), .9, 2));
        }
    }
}
