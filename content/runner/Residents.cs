/*
 * Builds ten onlookers and five travellers as soft pictures without outlines. All pairs each name
 * with a painter method; Onlooker or Traveller makes the canvas, opens the group that moves the
 * whole figure and runs the painter inside it. The painters share Ball for roundness, and the
 * onlookers also share Arm and, in many cases, Face. Later shapes cover earlier ones, so the order
 * within a painter matters. Moving parts sit in named groups nested in the body, so they follow it
 * while turning about their own pivot.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>
/// Who lives beside the runner's way. Onlookers pop up behind the near layer and cheer; travellers cross the sky. They are soft and
/// without outlines like the layers, so that nobody takes them for something in her way.
/// </summary>
static class Residents
{
    /// <summary>
    /// Used for the eyes that Face draws and for those that Frog, Penguin, Owl and some travellers
    /// paint themselves, so a change here reaches them all.
    /// </summary>
    private static readonly Color ink = "#4a3a74";

    /// <summary>
    /// Worked out anew at each read, which paints all fifteen drawings again; keep the result if it
    /// is needed more than once. The part of a name before any number is the act's own, as with
    /// ice-wood, which IceWood hands to its base.
    /// </summary>
    public static Drawing[] All =>
    [
        Onlooker("castle-garden-1", Rabbit), Onlooker("castle-garden-2", Frog), Onlooker("ice-wood-1", Penguin), Onlooker("ice-wood-2", Snowman),
        Onlooker("candy-street-1", Gingerbread), Onlooker("candy-street-2", Marshmallow), Onlooker("under-the-sea-1", Octopus), Onlooker("under-the-sea-2", Turtle),
        Onlooker("starry-clouds-1", Sheep), Onlooker("starry-clouds-2", Owl),
        Traveller("castle-garden", Balloon), Traveller("ice-wood", SnowyOwl), Traveller("candy-street", Airship), Traveller("under-the-sea", Whale), Traveller("starry-clouds", Ship),
    ];

    /// <summary>Stands on 0,0, up to 150 high. Group <c>body</c> hops, <c>wave</c> waves.</summary>
    private static Drawing Onlooker(string name, Action<Drawing> paint)
    {
        // The canvas covers x from -85 to 85 and y from -170 to 10. The 10 below the ground line
        // leaves room for bodies that run past 0, such as Rabbit's, which goes down to 6. The
        // pivot at 0,0 lies at the feet.
        var art = new Drawing($"runner/onlooker/{name}", 170, 180, left: -85, top: -170);
        using (art.Group("body", pivot: (0, 0))) paint(art);
        return art;
    }

    /// <summary>Looks to the left; 0,0 is its middle. Group <c>body</c> sways, <c>wing</c> beats.</summary>
    private static Drawing Traveller(string name, Action<Drawing> paint)
    {
        // Covers -160 to 160 across and -140 to 140 down. Each of the five painters opens one
        // group called wing, even where there is no wing: a pennant on Balloon and Ship, a
        // propeller on Airship, a tail on Whale. A new traveller needs one too if it is to have a
        // beating part.
        var art = new Drawing($"runner/traveller/{name}", 320, 280, left: -160, top: -140);
        using (art.Group("body", pivot: (0, 0))) paint(art);
        return art;
    }

    /// <summary>
    /// The bright spot sits to the upper left and the edge is darkened, which gives form to shapes
    /// that have no outline. Other paints here that need volume should keep the light on that side.
    /// </summary>
    internal static Paint Ball(Color color) => Blend.Round(.35, .26, .85, (0, color.Sunlit(.6)), (.5, color), (1, color.Shaded(.3)));

    /// <summary>Two eyes, a laughing mouth and red cheeks.</summary>
    private static void Face(Drawing art, double x, double y, double gap, double size = 1, bool isLaughing = false)
    {
        // The values of Sides serve as signs. With gap 13 and size 1 the eye on the plus side lies
        // at x + 13 and its cheek at x + 19, 9 lower. The gap is not scaled by size, so a bigger
        // face needs a wider gap from its caller.
        foreach (var side in Sides)
        {
            art.Soft(x + side * (gap + 6 * size), y + 9 * size, 8 * size, 6 * size, "#ff8fa8", .8);
            // A laughing eye is an arch 10 wide, open at the bottom. The control point is 7 up, so
            // the curve itself rises by half of that, 3.5.
            if (isLaughing) art.Line($"M{x + side * gap - 5 * size} {y + 2 * size}q{5 * size} {-7 * size} {10 * size} 0", 3 * size, ink);
            else
            {
                art.Dab(Oval(x + side * gap, y, 4.4 * size, 5.6 * size), ink);
                // The offset of 1.4 is not multiplied by side, so the glint is at the upper left
                // in both eyes, in line with the light in Ball.
                art.Dab(Oval(x + side * gap - 1.4 * size, y - 2.2 * size, 1.6 * size), White);
            }
        }
        // The t mirrors the control point of the curve before it, so the left half of the mouth
        // matches the right without numbers of its own. At size 1 it runs from x - 6 to x + 6 and
        // down to y + 16.
        art.Dab($"M{x - 6 * size} {y + 7 * size}q{6 * size} {3 * size} {12 * size} 0q{-1 * size} {9 * size} {-6 * size} {9 * size}t{-6 * size} {-9 * size}Z", "#c4486c");
    }

    /// <summary>A raised arm that turns about its shoulder.</summary>
    private static void Arm(Drawing art, double x, double y, double toX, double toY, double width, Color color, Action? hand = null)
    {
        using Drawing.Scope _ = art.Group("wave", pivot: (x, y));
        // The control point lies above the hand's x but near the height of the shoulder, so the
        // arm goes out sideways and then bends up. The line starts at the pivot, which keeps the
        // shoulder still while it waves. The onlookers call Arm first, so that the body covers
        // that end.
        art.Line($"M{x} {y}Q{toX} {y - 4} {toX} {toY}", width, Blend.Between(x, y, toX, toY, (0, color.Shaded(.12)), (1, color.Sunlit(.4))));
        // Runs while the group is still open, so the hand waves with the arm. It draws in the
        // coordinates of the figure, not from the wrist; without a hand the arm just ends.
        hand?.Invoke();
    }

    private static void Rabbit(Drawing art)
    {
        Color fur = "#f4dde0";
        // The paw at 44,-88 has to be given again close to the arm's end at 44,-86; nothing links
        // the two, so move them together.
        Arm(art, 18, -46, 44, -86, 15, fur, () => art.Dab(Oval(44, -88, 9), Ball(fur)));
        // Each ear is drawn upright and then tilted outwards by its Place. The head comes later
        // and covers the roots.
        foreach (var side in Sides)
            using (art.Place(side * 13, -96, side * 10))
            {
                art.Dab(Oval(0, -24, 10, 30), Ball(fur));
                art.Dab(Oval(0, -22, 5, 21), "#ffabc0");
            }
        art.Dab("M-28 6C-34 -40 -18 -60 0 -60C18 -60 34 -40 28 6Z", Ball("#9cc8f0"));
        art.Line("M-26 -26Q0 -16 26 -26", 5, "#fff3d8", .9);
        art.Dab(Oval(0, -82, 32, 28), Ball(fur));
        Face(art, 0, -84, 13);
        // Painted after Face because it lies over the upper edge of the mouth, which also starts
        // at -77.
        art.Dab(Oval(0, -77, 4, 3), "#f0748c");
    }

    private static void Frog(Drawing art)
    {
        Color skin = "#86cf86";
        Arm(art, -22, -40, -50, -78, 13, skin, () => art.Dab("M-50 -72C-64 -80 -62 -92 -56 -88C-56 -100 -46 -100 -46 -88C-38 -94 -36 -82 -46 -74Z", Ball(skin)));
        art.Dab("M-34 6C-40 -34 -22 -50 0 -50C22 -50 40 -34 34 6Z", Ball(skin));
        art.Dab("M-20 6C-24 -24 -12 -36 0 -36C12 -36 24 -24 20 6Z", "#e8f6b4", .9);
        // The bumps go behind the head, the eyes in front of it, hence two loops. Frog does
        // without Face because its eyes sit on top of the head and its mouth is a single line.
        foreach (var side in Sides) art.Dab(Oval(side * 19, -94, 14), Ball(skin));
        art.Dab(Oval(0, -72, 38, 26), Ball(skin));
        foreach (var side in Sides)
        {
            art.Dab(Oval(side * 19, -95, 9), White);
            art.Dab(Oval(side * 19 - 1, -94, 5.4, 6.4), ink);
            art.Dab(Oval(side * 19 - 3, -97, 2), White);
            art.Soft(side * 27, -66, 8, 6, "#ff8fa8", .8);
        }
        art.Line("M-18 -68Q0 -52 18 -68", 4, "#3f7f6c");
        art.Dab(Crown(0, -98, 26, 22, 2), Blend.Down((0, "#ffe48a"), (1, "#f2a83f")));
    }

    private static void Penguin(Drawing art)
    {
        Color coat = "#6f8cd2";
        Arm(art, 24, -52, 50, -80, 16, coat);
        art.Dab("M-36 6C-42 -60 -34 -112 0 -112C34 -112 42 -60 36 6Z", Ball(coat));
        art.Dab("M-24 6C-30 -30 -20 -54 0 -54C20 -54 30 -30 24 6Z", "#fbfdff");
        art.Dab("M0 -96C-10 -106 -28 -96 -25 -78C-22 -62 -8 -62 0 -62C8 -62 22 -62 25 -78C28 -96 10 -106 0 -96Z", "#fbfdff");
        // Eyes and cheeks are set by hand, since Face would add a mouth where the beak goes. The
        // white mask has to be down before them.
        foreach (var side in Sides)
        {
            art.Dab(Oval(side * 11, -82, 4.4, 5.6), ink);
            art.Dab(Oval(side * 11 - 1.4, -84, 1.6), White);
            art.Soft(side * 18, -71, 8, 6, "#ff8fa8", .8);
        }
        art.Dab("M-9 -76Q0 -82 9 -76Q0 -64 -9 -76Z", Ball("#ffb24c"));
        art.Dab("M-32 -60Q0 -44 32 -60L30 -46Q0 -32 -30 -46Z", Ball("#ff86a8"));
        art.Dab("M-24 -46L-30 -16H-14L-10 -42Z", Ball("#ff86a8"));
    }

    private static void Snowman(Drawing art)
    {
        Color snow = "#eef3ff";
        // The twig fingers are handed to Arm instead of being drawn afterwards, or they would stay
        // in the air while the arm turns.
        Arm(art, -24, -46, -56, -84, 6, "#a58aa0", () => art.Line("M-55 -78L-68 -86M-56 -82L-54 -98", 5, "#b79cb0"));
        art.Dab(Oval(0, -22, 40, 36), Ball(snow));
        art.Dab(Oval(0, -78, 30, 28), Ball(snow));
        Face(art, 0, -84, 11, .95, isLaughing: true);
        art.Dab("M-2 -80L-26 -74L-1 -71Z", Ball("#ffa25c"));
        art.Dab("M-28 -58Q0 -44 28 -58L27 -46Q0 -34 -27 -46Z", Ball("#7fd6c8"));
        art.Dab("M14 -46L22 -18H36L28 -48Z", Ball("#7fd6c8"));
        // The hat is stacked by height: the brim starts at -106, and the band covers -114 to -106,
        // so it rests right on the brim.
        art.Dab(Box(-22, -136, 44, 34, 6), Ball("#8a78d0"));
        art.Dab(Box(-32, -106, 64, 9, 4.5), Ball("#8a78d0"));
        art.Dab("M-22 -114H22V-106H-22Z", "#ff9cba");
    }

    private static void Gingerbread(Drawing art)
    {
        Color biscuit = "#dd9c64";
        Arm(art, 20, -46, 52, -78, 20, biscuit, () => art.Line("M42 -72L58 -66", 4, "#fff6ee"));
        // The other arm is a plain line outside the wave group and hangs still. The body painted
        // next covers its inner end.
        art.Line("M-20 -44Q-42 -40 -48 -22", 20, Ball(biscuit));
        art.Dab("M-28 8C-32 -34 -24 -58 0 -58C24 -58 32 -34 28 8Z", Ball(biscuit));
        art.Dab(Oval(0, -84, 34, 32), Ball(biscuit));
        art.Line("M-27 -97Q-20 -104 -14 -109Q-8 -102 0 -110Q8 -102 14 -109Q20 -104 27 -97", 5, "#fff6ee");
        Face(art, 0, -85, 13, 1, isLaughing: true);
        foreach ((int y, string color) in new[] { (-38, "#ff7aa8"), (-18, "#6fd0c0") }) art.Dab(Oval(0, y, 6), Ball(color));
        art.Dab("M0 -54L-18 -64V-44ZM0 -54L18 -64V-44Z", Ball("#ff7aa8"));
    }

    private static void Marshmallow(Drawing art)
    {
        Color sugar = "#fbe6ee";
        Arm(art, -26, -44, -52, -78, 15, sugar);
        foreach (var side in Sides)
        {
            art.Dab(Oval(side * 25, -104, 13), Ball(sugar));
            art.Dab(Oval(side * 25, -103, 7), "#ffa8c4");
        }
        art.Dab("M-32 8C-36 -36 -24 -54 0 -54C24 -54 36 -36 32 8Z", Ball(sugar));
        art.Dab(Box(-38, -110, 76, 58, 26), Ball(sugar));
        Face(art, 0, -84, 14);
        // The two halves of the bow meet in a point at 0,-50, and the knot below is centred there
        // to cover it.
        art.Dab("M0 -50L-22 -62V-38ZM0 -50L22 -62V-38Z", Ball("#9c86ea"));
        art.Dab(Oval(0, -50, 6), Ball("#9c86ea"));
    }

    private static void Octopus(Drawing art)
    {
        Color skin = "#d58ae0";
        // The lighter tip begins at 54,-70, just inside the arm's end at 54,-72, so no gap shows
        // where the colour and width change.
        Arm(art, 24, -34, 54, -72, 15, skin, () => art.Line("M54 -70Q54 -90 42 -90", 12, skin.Sunlit(.35)));
        // Each pair gives where a leg leaves the body and where it ends, at y = -4. The head is
        // painted over the upper ends.
        foreach ((int from, int to) in new[] { (-24, -56), (-12, -28), (10, 22) })
            art.Line($"M{from} -30Q{to} -30 {to} -4", 15, Blend.Between(0, -40, 0, 6, (0, skin), (1, skin.Shaded(.25))));
        art.Dab("M-42 -58C-46 -108 -26 -128 0 -128C26 -128 46 -108 42 -58C40 -24 -40 -24 -42 -58Z", Ball(skin));
        foreach ((int x, int y, int size) in new[] { (24, -106, 6), (34, -88, 4), (10, -116, 4) }) art.Dab(Oval(x, y, size), White, .4);
        Face(art, 0, -70, 15, 1.1);
    }

    private static void Turtle(Drawing art)
    {
        Color skin = "#8fd8a4";
        Arm(art, -28, -34, -60, -66, 18, skin);
        art.Dab("M-46 4C-50 -44 -30 -66 4 -66C38 -66 58 -44 54 4Z", Ball("#5fa8c0"));
        // The plates are hexagons 24 wide and 22 high around the given middle. The one at 4,-40
        // spans -8 to 16 across and -51 to -29 down, clear of the head, whose lower edge is at
        // -57.
        foreach ((int x, int y) in new[] { (4, -40), (-22, -22), (30, -22), (4, -10) }) art.Dab(Polygon(4, (x - 12, y), (x - 6, y - 11), (x + 6, y - 11), (x + 12, y), (x + 6, y + 11), (x - 6, y + 11)), "#a8e0d8", .6);
        art.Dab(Oval(-4, -84, 31, 27), Ball(skin));
        Face(art, -4, -86, 12, 1, isLaughing: true);
        art.Dab(Star(18, -106, 13, .5, 5, .4), Ball("#ff9c8a"));
    }

    private static void Sheep(Drawing art)
    {
        Color wool = "#fdf0fb";
        Arm(art, 24, -40, 50, -74, 13, "#b79cdc");
        foreach ((int x, int y, int size) in new[] { (-24, -12, 24), (22, -12, 24), (-28, -38, 21), (28, -38, 21), (0, -30, 30) }) art.Dab(Oval(x, y, size), Ball(wool));
        foreach (var side in Sides) using (art.Place(side * 34, -80, side * 24)) art.Dab(Oval(0, 0, 14, 8), Ball("#b79cdc"));
        art.Dab(Oval(0, -76, 28, 27), Ball("#c8b0ea"));
        // These curls lie over the head but must leave the eyes free. The lowest end at -100 + 14
        // = -86, and Face puts the eyes at about -78.
        foreach ((int x, int y, int size) in new[] { (-20, -100, 14), (20, -100, 14), (-8, -110, 15), (9, -111, 15) }) art.Dab(Oval(x, y, size), Ball(wool));
        Face(art, 0, -78, 12, 1, isLaughing: true);
    }

    private static void Owl(Drawing art)
    {
        Color feathers = "#9c8ae4";
        Arm(art, -28, -50, -56, -82, 20, feathers);
        foreach (var side in Sides) art.Dab($"M{side * 12} -108L{side * 34} -128L{side * 34} -94Z", Ball(feathers));
        art.Dab("M-38 6C-46 -60 -38 -116 0 -116C38 -116 46 -60 38 6Z", Ball(feathers));
        art.Dab("M-24 6C-28 -26 -18 -46 0 -46C18 -46 28 -26 24 6Z", "#ffe6d0", .95);
        foreach ((int x, int y) in new[] { (-10, -28), (10, -28), (0, -14) }) art.Line($"M{x - 7} {y}q7 8 14 0", 3, "#d8a8c0", .8);
        foreach (var side in Sides)
        {
            art.Dab(Oval(side * 16, -84, 17), "#fff6e8");
            // The pupils are 1 nearer the middle than the white discs, at 15 instead of 16, so
            // that both eyes look slightly inwards.
            art.Dab(Oval(side * 15, -84, 7, 8), ink);
            art.Dab(Oval(side * 15 - 2, -87, 2.6), White);
        }
        art.Dab("M-6 -76H6L0 -64Z", Ball("#ffbe5a"));
        art.Dab(Star(0, -124, 15), Ball("#ffd564"));
    }

    // ---- in the sky

    private static void Balloon(Drawing art)
    {
        art.Line("M-34 26L-16 84M34 26L16 84M0 36V84", 3, "#c8a08c", .9);
        // Kept in a variable because it is painted first and then used as the edge for the
        // stripes; both must be the same shape.
        Shape egg = Egg(0, -128, 138, 172);
        art.Dab(egg, Blend.Round(.36, .26, .85, (0, "#fff0e4"), (.5, "#ffb0c4"), (1, "#d884b8")));
        using (art.Inside(egg))
        {
            // Eight zigzags of 20 lead from -80 to 80, wider than the 138 given to Egg, so the
            // stripes run out over both sides and Inside cuts them off.
            art.Line($"M-80 -30{Repeat(8, "l10 -16l10 16")}", 11, "#fff6e0", .95);
            art.Line($"M-80 6{Repeat(8, "l10 -16l10 16")}", 9, "#a8e0d4", .95);
            art.Line($"M-80 -66{Repeat(8, "l10 -16l10 16")}", 9, "#c8b4f4", .95);
        }
        art.Dab("M-24 82H24L18 114H-18Z", Blend.Down((0, "#f0c490"), (1, "#c8886c")));
        art.Dab(Box(-28, 76, 56, 10, 5), "#fff0d0");
        // a cat looks out
        art.Dab(Oval(-4, 66, 14, 12), Ball("#ffc890"));
        art.Dab("M-16 62L-17 48L-6 56ZM8 62L9 48L-2 56Z", "#ffc890");
        foreach (var x in new[] { -9, 1 }) art.Dab(Oval(x, 66, 2, 2.6), ink);
        using (art.Group("wing", pivot: (22, 90)))
            art.Dab("M22 86Q40 78 56 88T86 86L76 98L86 108Q66 112 52 104T22 102Z", Blend.Slant(0, 0, 1, 0, (0, "#ff8fb0"), (1, "#ffc0cc")));
    }

    internal static void SnowyOwl(Drawing art)
    {
        Color feathers = "#f4f6ff";
        // Comes before the body, which covers the pivot at 6,-8, so the root of the wing stays
        // hidden while it beats.
        using (art.Group("wing", pivot: (6, -8)))
            art.Dab("M-16 -4C-10 -60 30 -116 92 -122C96 -104 84 -96 92 -86C78 -78 84 -68 76 -58C62 -54 66 -40 54 -34C44 -12 20 2 -2 10Z", Blend.Slant(0, 1, 1, 0, (0, feathers), (.6, "#dfe6fb"), (1, "#a8b8ea")));
        art.Dab("M40 4L112 16L104 26L114 38L46 30Z", Blend.Slant(0, 0, 1, 0, (0, feathers), (1, "#b4c2ee")));
        art.Dab("M-58 -2C-50 -34 10 -36 44 -4C66 16 40 40 6 40C-30 40 -62 26 -58 -2Z", Ball(feathers));
        art.Dab(Oval(-50, -10, 32, 29), Ball(feathers));
        foreach ((int x, int size) in new[] { (-64, 11), (-42, 12) })
        {
            art.Dab(Oval(x, -12, size), "#ffffff");
            art.Dab(Oval(x - 1, -12, 5, 6), ink);
            art.Dab(Oval(x - 3, -14, 2), White);
        }
        art.Dab("M-60 -4L-50 -4L-57 8Z", Ball("#ffbe5a"));
        // a letter with a red seal
        using (art.Place(-8, 52, -6))
        {
            // Drawn around the letter's own middle; Place hangs it below the body and tilts it.
            // The seal at 0,7 covers the point where the lines of the flap meet at 0,8.
            art.Dab(Box(-22, -10, 44, 28, 4), "#fff3dc");
            art.Line("M-20 -8L0 8L20 -8", 2.6, "#d8b4a8");
            art.Dab(Heart(0, 7, 6), "#f2688c");
        }
        foreach ((int x, int y) in new[] { (10, 0), (26, 10), (2, 16), (20, 24) }) art.Line($"M{x - 5} {y}q5 6 10 0", 3, "#b4c2ee", .9);
    }

    internal static void Airship(Drawing art)
    {
        art.Line("M-36 30L-24 64M36 30L24 64", 4, "#fff0e4");
        Shape hull = "M-118 -20C-104 -72 -40 -84 10 -80C66 -76 106 -50 118 -16C104 20 60 38 6 40C-48 40 -104 28 -118 -20Z";
        art.Dab("M92 -22L140 -62Q134 -34 142 -18Q134 -2 140 26L92 -4Z", Ball("#a8e4d6"));
        art.Dab(hull, Ball("#ffa8c4"));
        // The stripes go from -90 to 50, beyond the hull above and below, and are cut to it here.
        // They bow sideways by 11, half of the 22 by which the control point is moved.
        using (art.Inside(hull))
            foreach (var x in new[] { -92, -44, 4, 52, 100 }) art.Line($"M{x} -90Q{x + 22} -20 {x} 50", 17, "#fff4f0", .85);
        art.Soft(-34, -54, 52, 14, White, .7);
        art.Dab("M-48 60H48Q44 90 22 92H-22Q-44 90 -48 60Z", Blend.Down((0, "#f4c894"), (1, "#d08c70")));
        // Six scallops of 15.4 make 92.4, from -46 to 46.4, which just fits the cabin's 96.
        // Another count needs another width.
        art.Line($"M-46 64{Repeat(6, "q8 10 15.4 0")}", 6, "#fff6ee");
        foreach (var x in new[] { -24, 0, 24 }) art.Dab(Oval(x, 78, 6.5), "#fff0b8");
        // The blades mirror each other about y = 76, the height of the pivot, so they spin evenly.
        // The hub goes last and hides their roots.
        using (art.Group("wing", pivot: (58, 76)))
        {
            art.Dab("M54 72L84 52Q98 62 84 74ZM54 80L84 100Q98 90 84 78Z", Ball("#c4a8f6"));
            art.Dab(Oval(58, 76, 7), Ball("#ff7aa8"));
        }
    }

    private static void Whale(Drawing art)
    {
        Color skin = "#78a8e8";
        // The tail is painted before the body, which covers the place where it turns at 84,6.
        using (art.Group("wing", pivot: (84, 6)))
            art.Dab("M76 -12Q104 -8 118 -34Q122 -58 142 -62Q150 -44 136 -24Q152 -18 152 4Q128 8 116 -4Q104 22 78 26Z", Blend.Slant(0, 0, 1, 0, (0, skin), (1, skin.Sunlit(.3))));
        art.Dab("M-128 0C-126 -50 -80 -72 -26 -68C36 -64 74 -34 96 -6C96 24 40 50 -22 52C-84 54 -130 40 -128 0Z", Ball(skin));
        art.Dab("M-126 10C-60 30 0 34 62 30C30 48 0 52 -22 52C-84 54 -122 40 -126 10Z", "#e8f6ff", .9);
        art.Line("M-96 30Q-84 44 -66 49M-72 30Q-60 44 -40 51M-46 32Q-34 44 -14 51", 3, "#9cc0e8", .8);
        art.Dab("M-30 34C-24 62 0 78 20 72C18 52 4 38 -6 32Z", Ball(skin.Shaded(.1)));
        art.Dab(Oval(-82, -6, 6, 7.5), ink);
        art.Dab(Oval(-84, -9, 2.4), White);
        art.Soft(-70, 8, 12, 8, "#ff9cb8", .8);
        art.Line("M-124 8Q-104 18 -92 10", 4, "#4a78b8");
        art.Dab(Crown(-44, -62, 38, 28, 3), Blend.Down((0, "#ffe48a"), (1, "#f2a83f")));
        // The paint is thin in the middle and dense at the rim, so the bubbles look hollow. The
        // highest reaches -133, still within the canvas that ends at -140.
        foreach ((int x, int y, int size) in new[] { (-8, -90, 8), (4, -108, 6), (-14, -118, 10), (10, -128, 5) }) art.Dab(Oval(x, y, size), Blend.Round(.4, .35, .7, (0, White.Veil(.15)), (.8, "#d8fbff".Veil(.45)), (1, White.Veil(.85))));
    }

    internal static void Ship(Drawing art)
    {
        art.Line("M6 40V-122", 7, Blend.Down((0, "#ffe8c0"), (1, "#d8a890")));
        art.Dab("M-4 -108C-60 -84 -84 -30 -82 14Q-40 2 -4 14Z", Blend.Slant(0, 0, 1, 1, (0, "#fff8ee"), (1, "#e8c4ec")));
        art.Dab("M14 -96C50 -72 70 -30 72 10Q40 2 14 12Z", Blend.Slant(0, 0, 1, 1, (0, "#ffe0ec"), (1, "#d0a8ec")));
        art.Dab(Star(-36, -28, 22, .54, 5, .36), Ball("#ffd564"));
        // Turns about the top of the mast, which ends at 6,-122. If the mast changes, the pivot
        // and the pennant's path have to follow.
        using (art.Group("wing", pivot: (6, -122)))
            art.Dab("M6 -126Q22 -138 38 -126T66 -126L56 -114L66 -104Q44 -100 34 -108T6 -108Z", Blend.Slant(0, 0, 1, 0, (0, "#ff8fb0"), (1, "#ffc8d4")));
        art.Dab("M-104 22Q0 44 104 18Q92 76 40 80H-44Q-88 76 -104 22Z", Blend.Down((0, "#c49cf0"), (1, "#8a6cd0")));
        art.Line("M-100 30Q0 52 98 26", 8, "#ffd98a");
        foreach (var x in new[] { -44, 0, 44 }) art.Dab(Oval(x, 58, 8), "#fff0b8");
        // Painted last so that the hull sinks into the clouds. The lowest ones reach 96 + 34 =
        // 130, which leaves 10 to the lower edge of the canvas.
        foreach ((int x, int y, int size) in new[] { (-84, 88, 26), (-44, 96, 34), (0, 92, 36), (46, 96, 34), (88, 88, 26) }) art.Dab(Oval(x, y, size), Ball("#f8e4fa"));
    }
}
