/*
 * Draws a magic wand, at rest and in flight, and two boxes with food and drink. MagicWand builds
 * both wands from the same strokes and adds a larger canvas and a Wing on each side when it flies.
 * FoodBox and DrinkBox share a canvas size and the same group names, shadow, box and snacks. In
 * both, the snacks are painted before the box so that they stick out from behind its front.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The wand that opens locks, and the boxes that are dragged to whoever is hungry or thirsty. They rest at the screen's edge.</summary>
static class Wands
{
    public static Drawing[] All => [MagicWand(false), MagicWand(true), FoodBox(), DrinkBox()];

    private static Drawing MagicWand(bool flies)
    {
        // At rest x runs from -56 to 56, in flight from -88 to 88. The right wing's tip lies at 4
        // + 66 = 70 and would be cut off by the smaller canvas.
        Drawing art = flies
            ? new Drawing("rooms/flying-wand/flying-wand", 176, 150, "Wand on its way", left: -88, top: -98)
            : new Drawing("rooms/wand/wand", 112, 132, "Magic wand", left: -56, top: -84);
        // Lies behind the wand and starts hidden. Its middle, 12, -34, is also that of the star
        // and of the sparkle mark, so these move together.
        using (art.Group("glow", pivot: (12, -34), hidden: true)) art.Glow(12, -34, 54, "#fffbe0", "#ff9fd8");
        using (art.Group("wand", pivot: (0, 0)))
        {
            // The wings are inside the wand's group and before the stick, so they travel with it
            // and stay behind it. Each turns about its root, at x 10 on the right and -2 on the
            // left.
            if (flies)
                foreach (var side in Sides)
                    using (art.Group(side < 0 ? "wing-left" : "wing-right", pivot: (4 + side * 6, -6))) Wing(art, 4, -6, side);
            // The stick is drawn upright and then turned by 19 degrees. A point 36 up its axis
            // lands at 36 * sin 19 = 11.7 and -36 * cos 19 = -34, which is where the star is put
            // outside this block. A new angle needs a new place for the star.
            using (art.Place(0, 0, 19))
            {
                art.Cord("M0 -12V38", 8, new Material("#fff6ea"), 13.4, "#7a3f8c");
                // Keeps the slanting stripes within the stick, as they run from -6 to 6 and the
                // stick only from -4 to 4.
                using (art.Inside(Box(-4, -14, 8, 54, 4)))
                {
                    // Gives five stripes, starting at -12, -1, 10, 21 and 32, each rising by 6
                    // from left to right.
                    for (var y = -12; y < 40; y += 11) art.Line($"M-6 {y + 6}L6 {y}", 4, "#ff7fb0");
                    art.Line("M4 -12V40", 3, "#8a4a9c", .3);
                }
                art.Form(Oval(0, 39, 6.4), Gold, 2.6, Gloss(Oval(-2, 37, 2, 1.6), .95, .4));
                art.Form(Box(-7, -14, 14, 9, 3.4), Gold, 2.6);
            }
            using (art.Group("star", pivot: (12, -34)))
            {
                art.Form(Star(12, -34, 29, .56, softness: .34, turn: -78), new("#ffd44f") { Shade = "#d9603a", Outline = "#9a4426" }, 3.4,
                    Gloss(Oval(2, -46, 9, 7), .95, 2.4, "#fffdf0"), Shade(Oval(20, -22, 18, 11), .5, 5));
                art.Form(Heart(12, -33, 9.4), new("#ff5f94") { Shade = "#8a0f5c" }, 2.4, Gloss(Oval(8, -37, 2.6, 2), .95, .4));
            }
            // a bow where the star sits on its stick
            using (art.Place(3, -7, 12)) art.Bow(0, 0, 15, new("#9a78f0") { Shade = "#3a1f9c" });
        }
        art.Mark("at-sparkle", 12, -34);
        return art;
    }

    /// <summary>
    /// Draws one wing from its root at x, y. Side is -1 or 1 and mirrors x alone, so both wings
    /// rise alike.
    /// </summary>
    private static void Wing(Drawing art, double x, double y, int side)
    {
        Material down = new("#ffffff") { Shade = "#8a8ae0", Outline = "#7a70b0", Dusk = .16 };
        art.Form($"M{x + side * 4} {y + 6}C{x + side * 14} {y - 26} {x + side * 44} {y - 46} {x + side * 66} {y - 34}" +
            $"C{x + side * 72} {y - 26} {x + side * 66} {y - 18} {x + side * 60} {y - 17}" +
            $"C{x + side * 64} {y - 8} {x + side * 56} {y} {x + side * 48} {y - 2}" +
            $"C{x + side * 48} {y + 8} {x + side * 38} {y + 13} {x + side * 32} {y + 9}" +
            $"C{x + side * 24} {y + 18} {x + side * 10} {y + 16} {x + side * 4} {y + 6}Z",
            down, 2.8, Shade(Oval(x + side * 30, y + 14, 34, 10), .35, 4));
        // The two feather lines start at 60, -17 and 48, -2 from the root, the notches of the
        // outline above. If the outline changes, they must change with it.
        art.Line($"M{x + side * 60} {y - 17}Q{x + side * 44} {y - 18} {x + side * 34} {y - 12}M{x + side * 48} {y - 2}" +
            $"Q{x + side * 38} {y - 4} {x + side * 28} {y - 1}",
            2.4, "#b0a8e0");
    }

    private static Drawing FoodBox()
    {
        var art = new Drawing("rooms/food-box/food", 116, 112, "Lunch box", left: -58, top: -98);
        Material tin = new("#ff8a5c") { Shade = "#a8283c" };
        using (art.Group("shadow", pivot: (2, 0))) art.ContactShadow(2, 0, 52, 8);
        using (art.Group("box", pivot: (0, 0)))
        {
            // Apple and biscuit hang down to about y -36, and the tin's front, starting at -46,
            // hides their lower ends.
            using (art.Group("snacks", pivot: (0, -48)))
            {
                using (art.Place(-25, -58, -10, .84))
                    art.Form("M0 -15C-9 -24 -26 -18 -26 1C-26 19 -13 28 0 26C13 28 26 19 26 1C26 -18 9 -24 0 -15Z",
                        new("#f0445e") { Shade = "#8a1f5c" }, 3.2, Gloss(Oval(-12, -6, 6, 8), .95, 2));
                art.Leaf(-23, -72, 16, -30);
                art.Form(Polygon(5, (2, -48), (16, -84), (36, -52)), new("#f5bd72") { Shade = "#a8503c" }, 2.8, Line("M4 -57L40 -61", 5, "#ffe08a"),
                    Line("M2 -52L40 -56", 4, "#7fcf5a"));
                art.Form(Oval(34, -48, 12), new("#eab069") { Shade = "#a0502c" }, 2.6, Dab(Oval(31, -52, 2.4) + Oval(38, -50, 2.2), "#7a3f34"));
            }
            // The cream band and the stitched line lie on the same path, and the wider one has to
            // come first. Both overrun the tin by 4 on each side, so no line end shows.
            art.Form(Box(-50, -46, 100, 46, 13), tin, 3.2, Glint("M-42 -38H34", 5, .8, 2), Line("M-54 -31H54", 9, "#fff3dc"),
                Line("M-54 -31H54", 2.2, "#f2b632", stitches: "1 7"), Crease("M-46 -3H46", 10, .55, 4), Shade(Oval(48, -18, 14, 30), .45, 7));
            // fork and spoon crossed under a crown
            art.Form(Oval(0, -22, 19), "#fff6e6", 2.8, "#94402c");
            art.Line("M-9 -11L6 -28M9 -11L-6 -28", 4, "#f2a02c");
            art.Dab(Oval(7.4, -30, 4.4, 5.4) + Oval(-7.4, -30, 4.6), "#f2a02c");
        }
        return art;
    }

    private static Drawing DrinkBox()
    {
        var art = new Drawing("rooms/food-box/drink", 116, 112, "Juice box", left: -58, top: -98);
        Material carton = new("#5fb8f5") { Shade = "#1f3fa0" };
        using (art.Group("shadow", pivot: (2, 0))) art.ContactShadow(2, 0, 40, 8);
        using (art.Group("box", pivot: (0, 0)))
        {
            using (art.Group("snacks", pivot: (8, -66)))
            {
                art.Cord("M8 -60V-82Q8 -88 14 -90L26 -93", 5, White, 10, "#a8305c");
                art.Line("M8 -68V-72M8 -79V-81M17 -91L21 -92", 5, "#ff6f9c");
            }
            // Lid and side share the slanting edge from 30, -60 to 36, -70. The front is painted
            // after them and its outline covers the joints.
            art.Form("M-30 -60L-22 -70H36L30 -60Z", new("#a5dcff") { Shade = "#2f5fb0", Outline = carton.Outline }, 3);
            art.Form("M30 -60L36 -70V-8L30 0Z", new("#3a86d0") { Outline = carton.Outline }, 3);
            art.Form(Box(-34, -61, 64, 61, 5), carton, 3.2, Glint("M-28 -54V-8", 5, .75, 2), Crease("M-32 -3H30", 9, .5, 4),
                Dab("M-34 -20Q-18 -30 -2 -20T30 -20V0H-34Z", "#ffb04a"), Line("M-34 -20Q-18 -30 -2 -20T30 -20", 3, "#fff3c8"));
            art.Form(Oval(-2, -32, 17), "#ff9a3c", 2.8);
            art.Dab(Oval(-2, -32, 12.4), "#ffd58a");
            // Three lines through the middle at -2, -32 make six segments. They reach 11 from it,
            // so the slanting ones end 11 * cos 30 = 9.5 to the side and 5.5 up or down.
            art.Line("M-2 -43V-21M-11.5 -37.5L7.5 -26.5M-11.5 -26.5L7.5 -37.5", 2.4, "#ff9a3c");
            art.Leaf(2, -47, 16, -24);
        }
        return art;
    }
}
