/*
 * Draws foods and drinks, each as one 72 by 72 drawing around 0,0 that holds three stages as
 * groups, with the first one shown and the others hidden. Foods come from a table: Bitten paints
 * an entry three times and cuts zero, one or two bites out of it. Drinks have a painting method
 * each, which Drink calls with the share that is left. Both ways give the same group names, food
 * and stage-1 to stage-3, so the stages of a food and a drink can be switched alike.
 */
using DrawingKit;
using static System.Math;
using static DrawingKit.Palette;
using static DrawingKit.Shapes;
using static DrawingKit.Touch;

namespace World;

/// <summary>What fits in a princess's hand, each in three stages: whole, tasted, nearly gone.</summary>
static class Snacks
{
    /// <summary>
    /// Must stand above foods: static fields are set from top to bottom, and the table reads ink
    /// while it is being built.
    /// </summary>
    private static readonly Color ink = "#6d2f44";

    /// <param name="Body">Its outline: bites end there.</param>
    /// <param name="Inner">What a bite lays bare.</param>
    private sealed record Food(string Name, Shape Body, Material Inner, Action<Drawing> Draw, params (double X, double Y, double Size)[] Bites);

    public static Drawing[] All =>
    [
        .. foods.Select(Bitten),
        Drink("bottle", Bottle), Drink("juice", Juice), Drink("cocoa", Cocoa),
    ];

    /// <summary>
    /// Stage n shows the food after n - 1 bites. The whole food is painted anew in each stage, so
    /// Draw runs three times per food and must give the same picture each time.
    /// </summary>
    private static Drawing Bitten(Food food)
    {
        var art = new Drawing($"rooms/food/{food.Name}", 72, 72, food.Name, left: -36, top: -36);
        using (art.Group("food", pivot: (0, 0)))
            for (var stage = 1; stage <= 3; stage++)
                using (art.Group($"stage-{stage}", hidden: stage > 1)) Remaining(stage - 1);
        return art;

        // Works from the last bite inwards. For stage 3 it cuts out the second bite, then calls
        // itself to cut out the first, then paints the food; on the way back it draws the rim of
        // the first bite and after that the rim of the second. The cuts are nested, so the later
        // bite also trims the rim of the earlier one.
        void Remaining(int bites)
        {
            if (bites == 0)
            {
                food.Draw(art);
                return;
            }
            // Stage 3 reads Bites[1], so a food needs at least two bites or this throws.
            Shape bite = Bite(food.Bites[bites - 1]);
            // The box is larger than the 72 by 72 picture, so the bite is the one thing this clip
            // takes away.
            using (art.Inside(Box(-40, -40, 80, 80, 0).Without(bite)))
            {
                Remaining(bites - 1);
                // Keeps the rim on the food: the apple's first bite reaches x 40 while the apple
                // ends at 26, and without this clip flesh would be painted in the air. The rim is
                // not cut by earlier holes, so a second bite should lie clear of the first, as on
                // the apple, or swallow it, as on the cookie, where 8.1 between centres plus 13 is
                // less than 22.
                using (art.Inside(food.Body))
                {
                    // Both lines run along the edge of the hole, and their inner half is already
                    // cut away, so 6.5 units of flesh remain with a dark edge of 2.5 on top.
                    art.Line(bite, 13, food.Inner);
                    art.Line(bite, 5, food.Inner.Outline);
                }
            }
        }
    }

    /// <summary>A hole with the marks of teeth.</summary>
    private static Shape Bite((double X, double Y, double Size) at)
    {
        // Nine points stand 40 degrees apart, .684 of the size from one to the next. An arc needs
        // a radius of at least half that, .342, so .38 gives nearly half-round tooth marks. With
        // eight teeth the half would be .383, and the factor would have to grow.
        const int teeth = 9;
        Shape hole = "";
        for (var i = 0; i <= teeth; i++)
        {
            (double x, double y) = Around(at.X, at.Y, at.Size, i * 360.0 / teeth);
            // The loop runs to i = 9 inclusive, so the ninth arc comes back to the starting point.
            hole += i == 0 ? (Shape)$"M{x} {y}" : $"A{at.Size * .38} {at.Size * .38} 0 0 1 {x} {y}";
        }
        return hole + "Z";
    }

    /// <summary>
    /// Calls draw once per stage with 1, .55 and .12 as the share left.
    /// </summary>
    private static Drawing Drink(string name, Action<Drawing, double> draw)
    {
        var art = new Drawing($"rooms/food/{name}", 72, 72, name, left: -36, top: -36);
        using (art.Group("food", pivot: (0, 0)))
            for (var stage = 1; stage <= 3; stage++)
                using (art.Group($"stage-{stage}", hidden: stage > 1)) draw(art, new[] { 1, .55, .12 }[stage - 1]);
        return art;
    }

    /// <summary>
    /// Order of the values: name, outline, what a bite shows, painter, then the bites in the order
    /// they are taken.
    /// </summary>
    private static readonly Food[] foods =
    [
        new("apple", Apple, new("#fff3d0") { Outline = ink }, art =>
        {
            art.Cord("M0 -14Q0 -24 5 -29", 3, "#b5703c", 6.6, ink);
            art.Leaf(3, -20, 18, -22);
            art.Form(Apple, new("#f0445e") { Shade = "#8a1f5c" }, 3, Shade(Oval(14, 14, 16, 18), .5, 6), Gloss(Oval(-12, -6, 6, 8), .95, 2));
        }, (27, -4, 13), (-26, 8, 16)),

        new("banana", Banana, new("#fff8dc") { Outline = "#8a5a2c" }, art =>
        {
            art.Form(Banana, new("#ffd84a") { Shade = "#d0702c", Outline = "#8a5a2c" }, 3, Crease("M-20 -12C-14 10 4 18 26 12", 3, .45, .8),
                Glint("M-23 -14C-20 6 -8 18 8 21", 3.4, .9, 1.4));
            art.Form("M-22 -28L-14 -29L-14 -20L-24 -18Z", "#a5703c", 2.4);
            art.Form("M24 8L30 10L28 16L23 16Z", "#7a4a34", 2.2);
        }, (25, 12, 13), (-22, -18, 14)),

        new("strawberry", Strawberry, new("#ffd5d0") { Outline = ink }, art =>
        {
            art.Form(Strawberry, new("#f5415c") { Shade = "#8a1048" }, 3, Shade(Oval(14, 6, 14, 20), .5, 6), Gloss(Oval(-12, -8, 5, 7), .9, 2));
            foreach ((int x, int y) in new[] { (-9, -1), (3, -5), (14, -4), (-14, -12), (-3, 9), (9, 6), (2, 19) })
                art.Dab(Oval(x, y, 1.7, 2.5), "#ffe08a");
            art.Form("M0 -16L-18 -14L-14 -22L-20 -28L-7 -25L0 -33L7 -25L20 -28L14 -22L18 -14Z",
                new("#6fc257") { Shade = "#1f6a5c", Outline = "#2f5f3c" }, 2.6);
        }, (22, 4, 12), (-20, 10, 16)),

        new("sandwich", Sandwich, new("#fff0cf") { Outline = ink }, art =>
        {
            // a triangle of toast, seen from its cut side
            art.Form(Sandwich, new("#f5bd72") { Shade = "#a8503c" }, 3);
            // The fillings are bands wider than the triangle and are trimmed by it. Neighbours
            // overlap by one unit, such as y 6 to 15 on 14 to 30, so no gap shows between them.
            using (art.Inside(Sandwich))
            {
                art.Dab("M-34 14H34V30H-34Z", "#fff0cf");
                art.Dab("M-34 6H34V15H-34Z", "#ffcf4a");
                // Eight half waves of 8 units run from x -32 to 32; t mirrors the bend before it,
                // so they go down and up in turn.
                art.Line("M-32 16q4 5 8 0t8 0t8 0t8 0t8 0t8 0t8 0t8 0", 5, "#7fcf5a");
                art.Dab("M-34 -2H34V7H-34Z", "#ff8a8a");
                art.Add(Glint("M-24 0L0 -22", 5, .7, 2, "#ffe9c0"));
                art.Add(Crease("M-34 -3H34", 3, .6, .5, ink));
            }
            // Drawn again because the fillings have covered the inner half of the outline.
            art.Line(Sandwich, 3, ink);
        }, (31, 22, 16), (24, 12, 22)),

        new("cookie", Oval(0, 0, 26), new("#ffe0a8") { Outline = ink }, art =>
        {
            art.Form(Oval(0, 0, 26), new("#eab069") { Shade = "#a0502c" }, 3, Shade(Oval(12, 16, 22, 14), .45, 6),
                Gloss(Oval(-10, -14, 8, 5), .7, 2.4));
            foreach ((int x, int y, double size) in new[] { (-11, -4, 4.4), (4, -13, 4), (13, -2, 4.8), (-4, 10, 4.8), (10, 13, 3.8), (-17, 8, 3.4) })
                art.Form(Oval(x, y, size), "#7a3f34", 1.8, Gloss(Oval(x - 1.4, y - 1.4, 1.4, 1), .7, .3));
        }, (22, -16, 13), (15, -12, 22)),

        new("donut", Ring, new("#f5c987") { Outline = ink }, art =>
        {
            art.Form(Ring, new("#eab069") { Shade = "#a0502c" }, 3);
            Shape icing = Blob((-23, 2), (-21, -12), (-10, -22), (6, -23), (20, -14), (23, 2), (19, 12), (13, 10), (7, 17), (0, 13), (-8, 18),
                (-14, 11), (-20, 12));
            // The hole in the icing has radius 8 against 7.5 in the dough, and sits one unit
            // higher, so a thin edge of dough shows below it.
            art.Form(icing.Without(Oval(0, -1, 8)), new("#ff8fba") { Shade = "#b0307c" }, 2.6, Gloss(Oval(-12, -12, 6, 4), .9, 1.6));
            foreach ((int x, int y, int turn, string? color) in new[] { (-15, 1, 30, "#ffffff"), (-6, -15, 80, "#7fe0d0"), (7, -15, 20, "#ffe27a"),
                (16, -4, 100, "#ffffff"), (13, 6, 50, "#8f70f0"), (-4, 11, -10, "#ffe27a"), (-14, -8, -40, "#8f70f0") })
                using (art.Place(x, y, turn)) art.Line("M-2 0H2", 2.8, color);
        }, (23, -12, 14), (18, -14, 23)),

        new("cupcake", Cupcake, new("#ffdf9c") { Outline = ink }, art =>
        {
            art.Form("M-18 4H18L13 28Q0 32 -13 28Z", new("#5fcfc4") { Shade = "#1f6a94" }, 3,
                Line("M-11 6L-8 30M-4 6L-3 30M4 6L3 30M11 6L8 30", 2.4, "#d5fff5", .8));
            art.Form("M-23 4C-27 -5 -19 -10 -15 -10C-16 -19 -6 -24 2 -27C7 -23 17 -19 15 -10C20 -10 27 -5 23 4Q0 13 -23 4Z",
                new("#ff9fc8") { Shade = "#b0408c" }, 3, Line("M-15 -9Q0 -1 15 -10", 2.6, "#d9609c", .7), Gloss(Oval(-9, -15, 5, 3.4), .9, 1.4));
            art.Form(Oval(1, -27, 6.4), "#f0364f", 2.4, Gloss(Oval(-1, -29, 2, 1.6), .95, .3));
        }, (20, -22, 14), (4, -22, 22)),

        new("cake", Slice, new("#fff0cf") { Outline = ink }, art =>
        {
            art.Form(Slice, new("#ffe0a0") { Shade = "#c0603c" }, 3);
            using (art.Inside(Slice))
            {
                art.Line("M-34 12L34 4", 5.4, "#ff7f9f");
                art.Line("M-34 17.5L34 9.5", 3.4, "#fff6ec");
                art.Add(Shade(Oval(28, 14, 16, 20), .4, 6, "#c0603c"));
            }
            art.Form("M-30 0C-22 -10 6 -21 28 -20L29 -9C29 -3 23 -3 22 -8C21 0 14 1 13 -5C11 4 3 5 2 -2C0 7 -8 7 -9 1C-11 9 -19 9 -20 4" +
                "C-24 10 -31 8 -30 0Z",
                new("#ff9dba") { Shade = "#b0306c" }, 2.8, Glint("M-24 -2C-12 -10 8 -16 22 -16", 3, .9, 1.2));
            art.Form("M6 -15C-2 -17 -3 -27 2 -30C5 -32 10 -32 13 -30C18 -26 15 -17 6 -15Z", "#f0445e", 2.2, Gloss(Oval(3, -26, 2, 2.4), .95, .4));
            art.Form("M8 -29L0 -32L5 -34L8 -37L11 -34L16 -32Z", "#63bd7c", 1.8, "#2f6f5c");
        }, (-30, 10, 15), (-20, 10, 27)),

        new("ice-cream", Cone, new("#fff0e0") { Outline = ink }, art =>
        {
            // The wafer comes first so that the scoop covers its upper edge.
            art.Form("M-15 0L1 33Q3 35 5 33L17 0Z", new("#f0b468") { Shade = "#a8502c" }, 3,
                Line("M-14 8L8 30M-6 0L14 20M14 4L-2 24M4 0L-8 12", 2, "#b5683c", .7));
            art.Form("M-20 0C-24 -8 -20 -16 -14 -18C-12 -28 14 -28 16 -18C22 -15 25 -7 21 0C18 7 12 6 11 2C9 9 0 9 -1 3C-4 9 -13 8 -13 2" +
                "C-15 5 -19 4 -20 0Z",
                new("#ffa8c8") { Shade = "#b0408c" }, 3, Gloss(Oval(-9, -14, 5, 4), .95, 1.4), Shade(Oval(14, -6, 10, 12), .35, 4));
            art.Form(Star(4, -27, 8), Gold, 2.2);
        }, (18, -24, 14), (3, -26, 23)),
    ];

    /// <summary>
    /// These outlines are properties, not fields, so foods can use them although they stand below
    /// it; as static fields here they would still be unset when the table is built.
    /// </summary>
    private static Shape Apple => "M0 -15C-9 -24 -26 -18 -26 1C-26 19 -13 28 -5 25Q0 23 5 25C13 28 26 19 26 1C26 -18 9 -24 0 -15Z";
    private static Shape Banana => "M-22 -22C-32 6 -14 30 10 28C20 27 27 21 29 12C14 12 -4 6 -13 -23Z";
    private static Shape Strawberry => "M0 -18C-12 -24 -26 -16 -23 0C-20 14 -8 29 0 30C8 29 20 14 23 0C26 -16 12 -24 0 -18Z";
    private static Shape Sandwich => Polygon(5, (0, -27), (33, 26), (-33, 26));
    /// <summary>
    /// With the hole left out of the body, the rim of a bite does not run across the middle of the
    /// donut.
    /// </summary>
    private static Shape Ring => Oval(0, 0, 26).Without(Oval(0, 0, 7.5));
    /// <summary>
    /// One outline around case and icing together, since a bite may cut through both; Cone does the
    /// same for wafer and scoop.
    /// </summary>
    private static Shape Cupcake => "M-18 28H18L23 4C27 -5 20 -10 15 -10C17 -19 7 -23 2 -33C-6 -24 -16 -19 -15 -10C-19 -10 -27 -5 -23 4Z";
    private static Shape Slice => "M-30 0C-20 -8 6 -20 28 -20L29 20Q29 24 25 24L-26 30Q-30 30 -30 26Z";
    private static Shape Cone => "M-20 0C-24 -8 -20 -16 -14 -18C-12 -28 14 -28 16 -18C22 -15 25 -7 21 0L5 33H1Z";

    // how much is left shows as the level

    private static void Bottle(Drawing art, double left)
    {
        Shape glass = "M-12 -12C-18 -8 -18 -2 -18 4V22Q-18 30 -10 30H10Q18 30 18 22V4C18 -2 18 -8 12 -12Z";
        art.Form(glass, new("#dff4ff") { Shade = "#5a7ad0", Outline = "#4a5a9c", Dusk = .15 }, 3);
        using (art.Inside(glass))
        {
            // The level lies at 30 - 40 * left: y -10 when full, 8 at .55 and 25.2 at .12. A
            // height of 44 reaches past the bottom at 30 even from the highest level, and the
            // glass trims the rest.
            art.Dab(Box(-20, 30 - 40 * left, 40, 44, 0), "#fffdf6");
            art.Line($"M-20 {30 - 40 * left}H20", 2.4, "#e6d5ec");
            art.Add(Shade(Oval(17, 14, 7, 20), .35, 3, "#5a7ad0"));
            art.Add(Glint("M-12 -4V22", 4, .95, 1));
        }
        // The milk has painted over the inner half of the outline, so it is drawn once more.
        art.Line(glass, 3, "#4a5a9c");
        art.Dab(Heart(0, 13, 8), "#ff86ab");
        art.Form(Box(-15, -18, 30, 9, 4), new("#ff86ab") { Shade = "#a0206c" }, 2.8, Glint("M-10 -15.5H8", 2, .9, .5));
        art.Form("M-9 -18C-9 -24 -5 -24 -5 -28C-5 -34 5 -34 5 -28C5 -24 9 -24 9 -18Z", new("#ffe0b0") { Shade = "#c0704c", Outline = "#94543c" },
            2.6);
    }

    private static void Juice(Drawing art, double left)
    {
        Shape glass = "M-17 -14H17L12 26Q11 30 7 30H-7Q-11 30 -12 26Z";
        // The straw comes before the glass and the juice, which are slightly see-through, so it
        // shows dimly behind them.
        art.Cord("M2 12L12 -32", 3.6, White, 7.6, "#a8305c");
        art.Line("M4.4 2L5.6 -3M7.8 -13L9 -18", 4, "#ff6f9c");
        art.Dab(glass, "#e8f7ff", .75);
        using (art.Inside(glass))
        {
            art.Dab(Box(-20, 30 - 40 * left, 40, 44, 0), Blend.Down((0, "#ffc04a"), (1, "#ff8a3c")), .94);
            // The surface is an oval at the same height as the top of the juice; the two formulas
            // must stay equal.
            art.Dab(Oval(0, 30 - 40 * left, 18, 2.8), "#ffe08a");
            art.Add(Glint("M-11 -8L-7 22", 4, .95, 1, White));
        }
        art.Line(glass, 3, "#94543c");
        art.Form(Oval(-16, -15, 10), "#ff9a3c", 2.4);
        art.Dab(Oval(-16, -15, 6.6), "#ffd27a");
        art.Line("M-16 -21V-9M-21 -18L-11 -12M-21 -12L-11 -18", 1.6, "#ff9a3c");
    }

    private static void Cocoa(Drawing art, double left)
    {
        // The handle is painted first so that the mug hides its ends.
        art.Cord("M16 -2C32 -6 32 18 14 16", 5, "#8fb8ff", 10.6, "#3d3f9c");
        art.Form("M-21 -8H19V14Q19 29 4 29H-6Q-21 29 -21 14Z", new("#8fb8ff") { Shade = "#3d3f9c" }, 3, Glint("M-15 -2V14", 4, .85, 1.4),
            Shade(Oval(16, 18, 10, 16), .45, 4));
        art.Form(Star(-1, 10, 9), "#fff3c0", 2, "#3d3f9c");
        art.Form(Oval(-1, -8, 20, 6.4), new("#dbe8ff") { Outline = "#3d3f9c" }, 2.6);
        // The cup is opaque, so what is left shows at the rim and not as a level: 1 gives dark
        // cocoa with a full cap of cream, .55 dark cocoa with a small dab, and .12 just a pale,
        // smaller oval.
        if (left > .2) art.Dab(Oval(-1, -7.4, 16, 4.2), "#8a4a34");
        else art.Dab(Oval(-1, -6.6, 12, 2.6), "#c08a6c");
        if (left > .8)
            art.Form("M-15 -9C-20 -17 -9 -21 -7 -19C-7 -28 8 -28 7 -19C14 -22 18 -13 13 -9Q-1 -4 -15 -9Z",
                new("#fffaf2") { Shade = "#c08ab0", Outline = "#94607c", Dusk = .15 }, 2.6);
        else if (left > .2) art.Form("M-9 -8C-12 -14 8 -15 6 -8Q-1 -5 -9 -8Z", new("#fffaf2") { Outline = "#94607c", Dusk = .15 }, 2.2);
    }
}
