/*
 * Paints ten pieces of scenery, such as a windmill, an igloo or a wreck, on one common frame. All
 * pairs a name with a painting method; Sight makes the Drawing, hands it to that method and
 * returns it, so the painters only add to what they are given. Small helpers turn a flat colour
 * into light and shade. What comes later lies over what came before. Moving parts sit in groups
 * whose pivot is the point they turn about or hang from, and it has to follow when such a part is
 * shifted.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>
/// What stands now and then in the runner's middle layer, so that it is never the same way twice. 0,0 is the foot, up to 270 high. Group
/// <c>turn</c> goes round, <c>sway</c> swings.
/// </summary>
static class Sights
{
    public static Drawing[] All =>
    [
        Sight("castle-garden-1", Windmill), Sight("castle-garden-2", Swing), Sight("ice-wood-1", Igloo), Sight("ice-wood-2", SnowGlobe), Sight("candy-street-1", BigWheel),
        Sight("candy-street-2", GumMachine), Sight("under-the-sea-1", Wreck), Sight("under-the-sea-2", Lanterns), Sight("starry-clouds-1", Lighthouse), Sight("starry-clouds-2", MoonSwing),
    ];

    /// <summary>
    /// Lets paint fill the new drawing and returns that same object. The frame leaves 300 above the
    /// foot and 30 below it, which is the room for shadows and rocks.
    /// </summary>
    private static Drawing Sight(string name, Action<Drawing> paint)
    {
        var art = new Drawing($"runner/sight/{name}", 320, 330, left: -160, top: -300);
        paint(art);
        return art;
    }

    /// <summary>
    /// Light on the left, the plain colour just past the middle, shade on the right.
    /// </summary>
    private static Paint Side(Color color) => Blend.Slant(0, 0, 1, 0, (0, color.Sunlit(.55)), (.55, color), (1, color.Shaded(.28)));
    /// <summary>
    /// Goes through Residents, so a change there alters these sights as well.
    /// </summary>
    private static Paint Ball(Color color) => Residents.Ball(color);
    /// <summary>Pale, so that what is picked up before it stands out.</summary>
    private static Paint Sweet(Color color) => Ball(color.Mix("#fff4ec", .33));

    private static void Windmill(Drawing art)
    {
        art.Soft(14, 2, 76, 12, "#1f6f6a", .45);
        art.Dab("M-40 0L-27 -150H27L40 0Q0 8 -40 0Z", Side("#ffe6da"));
        foreach ((int x, int y) in new[] { (-12, -100), (14, -62), (-16, -30) }) art.Dab(Box(x - 9, y - 6, 20, 9, 3), "#f0c4c0", .7);
        art.Dab("M-12 2V-26Q0 -42 12 -26V2Z", "#c48a74");
        art.Dab(Oval(0, -84, 9, 11), "#a8dcf0");
        art.Dab("M-36 -146Q-30 -196 0 -204Q30 -196 36 -146Q0 -136 -36 -146Z", Ball("#f08cae"));
        art.Dab(Oval(0, -208, 6), "#ffd05a");
        using (art.Group("turn", pivot: (0, -160)))
        {
            // Place moves 0,0 to the hub, so one upright sail is painted four times, at 20, 110,
            // 200 and 290 degrees. The hub's position is also the pivot; if the two differ, the
            // sails wobble.
            for (var i = 0; i < 4; i++)
                using (art.Place(0, -160, i * 90 + 20))
                {
                    art.Line("M0 0V-92", 5, "#c99a86");
                    art.Dab(Box(2, -92, 22, 66, 4), i % 2 == 0 ? "#fff8ea" : "#ffd4de", .95);
                    art.Line("M2 -70H24M2 -48H24", 2.4, "#d8a8b4", .8);
                }
            art.Dab(Oval(0, -160, 9), Ball("#ffd05a"));
        }
    }

    private static void Swing(Drawing art)
    {
        art.Soft(10, 2, 110, 13, "#1f6f6a", .45);
        art.Dab("M-92 2Q-78 -60 -82 -150H-62Q-62 -60 -52 2Z", Side("#b98a78"));
        art.Line("M-74 -146Q-10 -176 70 -156", 14, "#b98a78");
        foreach ((int x, int y, int size, string color) in new[] { (-108, -176, 38, "#8fd08a"), (-66, -212, 48, "#9cdc90"), (-16, -214, 44, "#7fcf9c"), (34, -198, 40, "#9cdc90"), (74, -170, 32, "#7fcf9c"), (-60, -172, 36, "#7fcf9c") }) art.Dab(Oval(x, y, size), Ball(color));
        foreach ((int x, int y) in new[] { (-104, -188), (-62, -224), (-28, -200), (14, -222), (44, -186), (78, -176), (-74, -176) }) art.Dab(Oval(x, y, 7), Ball("#ff9cb4"));
        // The pivot lies on the branch between the upper ends of the ropes, so they hardly leave
        // it when they swing. The tree is outside the group and stays still.
        using (art.Group("sway", pivot: (22, -164)))
        {
            art.Line("M4 -162V-44M44 -162V-44", 3.4, "#fff0d8");
            // a bear swings
            art.Dab(Oval(24, -62, 18, 20), Ball("#e0a878"));
            // The ears go before the head, which covers their inner halves. Further down the seat
            // comes after the body and the legs after the seat, so that the bear sits on it.
            foreach (var side in Sides) art.Dab(Oval(24 + side * 13, -104, 7), Ball("#e0a878"));
            art.Dab(Oval(24, -92, 18, 16), Ball("#e0a878"));
            foreach (var x in new[] { 18, 30 }) art.Dab(Oval(x, -94, 2.4, 3), "#4a3a74");
            art.Dab(Oval(24, -87, 5, 4), "#fff0dc");
            art.Dab(Box(-4, -46, 56, 9, 4), Ball("#f08cae"));
            art.Line("M16 -46Q8 -34 4 -26M32 -46Q32 -34 28 -26", 9, "#d89a6c");
        }
    }

    private static void Igloo(Drawing art)
    {
        art.Soft(10, 2, 120, 14, "#6f86d0", .5);
        // Pole and flag come before the dome, which hides the pole's foot at -92.
        art.Line("M52 -92V-176", 6, "#b79cb0");
        using (art.Group("sway", pivot: (52, -170))) art.Dab("M52 -176Q74 -184 92 -174T122 -172L112 -156L120 -142Q96 -140 82 -148T52 -148Z", Blend.Slant(0, 0, 1, 0, (0, "#ff8fb0"), (1, "#ffc8d4")));
        art.Dab("M-96 2C-98 -74 -46 -116 4 -116C56 -116 102 -74 98 2Z", Ball("#dfeafe"));
        art.Line("M-88 -34Q4 -20 92 -34M-66 -74Q4 -60 70 -74M-30 -104V-68M34 -104V-68M-58 -70V-30M4 -62V-24M60 -70V-30M-30 -26V2M34 -26V2", 3, "#a8bcec", .8);
        art.Dab("M-62 4V-30Q-60 -66 -28 -66Q4 -66 6 -30V4Z", Ball("#f2f7ff"));
        art.Dab("M-50 4V-28Q-48 -54 -28 -54Q-8 -54 -6 -28V4Z", Blend.Down((0, "#ffe09a"), (1, "#ffb878")));
        art.Dab("M-96 -20C-80 -96 -40 -122 4 -122C20 -122 30 -118 30 -112C0 -100 -60 -90 -96 -20Z", White, .7);
    }

    private static void SnowGlobe(Drawing art)
    {
        art.Soft(10, 2, 96, 13, "#6f86d0", .5);
        art.Dab("M-78 2L-62 -44H62L78 2Q0 12 -78 2Z", Ball("#a894ea"));
        art.Line("M-70 -12Q0 -2 70 -12", 6, "#ffd98a");
        art.Dab(Oval(0, -118, 88), Blend.Round(.4, .34, .7, (0, "#e8f8ff".Veil(.35)), (.7, "#b8dcfc".Veil(.45)), (1, "#ffffff".Veil(.85))));
        art.Dab("M-74 -74Q0 -100 74 -74Q50 -34 0 -32Q-50 -34 -74 -74Z", Ball("#f6faff"));
        // Two fir trees of three tiers, from the bottom up. A tier's curve is quadratic and rises
        // half as far as its control point, hence the doubled height: for 52 the control is at
        // -104 and the top at -52. Place then shrinks the tree to .5 or .42.
        foreach ((int x, int y, double size) in new[] { (-34, -80, .5), (38, -78, .42) })
            using (art.Place(x, y, scale: size))
                foreach ((int low, int width, int height) in new[] { (0, 40, 52), (-30, 32, 48), (-58, 24, 44) }) art.Dab($"M{-width} {low}Q0 {low - height * 2} {width} {low}Q0 {low + 12} {-width} {low}Z", Ball("#7cc0c4"));
        // The flakes lie 34 to 73 from the globe's middle, scattered by a remainder and not by
        // chance (i = 9: 207 % 42 = 39, so 73). With the pivot in that middle they stay inside the
        // glass, radius 88, through a whole turn.
        using (art.Group("turn", pivot: (0, -118)))
            for (var i = 0; i < 12; i++)
            {
                (double x, double y) = Around(0, -118, 34 + i * 23 % 42, i * 30);
                art.Dab(Oval(x, y, 3 + i % 3), White);
            }
        art.Line("M-66 -148A74 74 0 0 1 -30 -184", 11, White, .9);
    }

    private static void BigWheel(Drawing art)
    {
        art.Soft(10, 2, 96, 12, "#c0608c", .4);
        art.Line("M-56 2L0 -150L56 2", 11, Side("#fff0ec"));
        art.Line("M-44 -30H44", 7, "#ffb4cc");
        // The legs are outside and stand still. The sweets reach 118 from the hub, so the lowest
        // comes down to -32 and clears the ground.
        using (art.Group("turn", pivot: (0, -150)))
        {
            art.Line(Oval(0, -150, 100), 9, "#ffe4ec");
            art.Line(Oval(0, -150, 100), 4, "#ffbccf", stitches: "14 12");
            for (var i = 0; i < 8; i++)
            {
                (double x, double y) = Around(0, -150, 100, i * 45);
                art.Line($"M0 -150L{x} {y}", 4, "#fff4f2");
                Color sweet = new[] { "#ff9cbc", "#a8e4d6", "#ffd08a", "#c4a8f6" }[i % 4];
                art.Dab(Oval(x, y, 18), Sweet(sweet));
                art.Line(Curve((x, y), (x + 5, y - 3), (x + 3, y + 6), (x - 6, y + 5), (x - 8, y - 5), (x + 2, y - 11)), 3, White, .9);
            }
            art.Dab(Oval(0, -150, 16), Sweet("#ff7aa8"));
        }
    }

    private static void GumMachine(Drawing art)
    {
        art.Soft(10, 2, 80, 12, "#c0608c", .4);
        art.Dab("M-58 2L-46 -84H46L58 2Q0 12 -58 2Z", Sweet("#ff8fb4"));
        art.Dab(Box(-20, -58, 40, 30, 8), "#fff0e4");
        art.Dab(Oval(0, -43, 8), Sweet("#ffd05a"));
        Shape glass = Oval(0, -152, 76);
        art.Dab(glass, "#f4fbff", .75);
        using (art.Inside(glass))
            for (var i = 0; i < 26; i++)
            {
                // Rows of seven from the bottom up, 21 apart and 19 high; odd rows move 10 to the
                // right so that the balls nest. i / 7 has to stay a whole-number division: i = 8
                // is in row 1 and lands at -31, -111. The top row gets just five of the 26.
                double x = -62 + i % 7 * 21 + i / 7 % 2 * 10, y = -92 - i / 7 * 19;
                // Steps of three through five colours give 0, 3, 1, 4, 2, so neighbours in a row
                // differ.
                art.Dab(Oval(x, y, 12), Sweet(new[] { "#ff9cbc", "#a8e4d6", "#ffd08a", "#c4a8f6", "#9cd0f6" }[i * 3 % 5]));
            }
        art.Line("M-56 -178A62 62 0 0 1 -22 -208", 10, White, .95);
        art.Dab("M-50 -92H50V-76H-50Z", Sweet("#ffb4cc"));
        using (art.Group("sway", pivot: (0, -222)))
        {
            art.Dab("M-34 -216Q0 -246 34 -216Q0 -206 -34 -216Z", Sweet("#ff8fb4"));
            art.Dab(Oval(0, -240, 11), Sweet("#ffd05a"));
        }
    }

    private static void Wreck(Drawing art)
    {
        art.Soft(0, 4, 130, 14, "#3f4c98", .5);
        // The whole ship leans by 7 degrees, the sail's pivot included; the weeds come after this
        // scope and stand upright in front. Mast and sail precede the hull, which hides the mast's
        // foot.
        using (art.Place(0, 0, -7))
        {
            art.Line("M-18 -70V-236", 9, "#b8a0c0");
            using (art.Group("sway", pivot: (-18, -214)))
                art.Dab("M-18 -222Q40 -214 62 -166Q66 -124 50 -104Q24 -118 -18 -114Z", Blend.Slant(0, 0, 1, 1, (0, "#c8d8f4"), (1, "#8a9cd4")));
            art.Dab("M-126 -78Q0 -52 118 -96Q112 -18 68 10H-74Q-112 -20 -126 -78Z", Side("#9c88bc"));
            art.Line("M-118 -50Q0 -26 110 -64M-104 -24Q0 -2 96 -34", 4, "#6f5f9c", .7);
            // Portholes further from the middle sit higher, along the curve of the planks: -35.1
            // at -64, but -30.8 at -10.
            foreach (var x in new[] { -64, -10, 44 }) art.Dab(Oval(x, -30 - Abs(x) * .08, 13), Blend.Round((0, "#fff0a8"), (1, "#e0a878")));
            art.Line("M-126 -80Q0 -54 118 -98", 9, "#d8c0a0");
        }
        foreach ((int x, int height) in new[] { (-96, 44), (-82, 62), (84, 52), (100, 36) }) art.Line($"M{x} 6Q{x - 12} {-height * .5} {x + 4} {-height}", 9, "#58b8b0");
    }

    private static void Lanterns(Drawing art)
    {
        art.Soft(0, 4, 90, 12, "#3f4c98", .5);
        art.Line("M-8 6Q-26 -90 -4 -168Q18 -232 74 -222", 15, Blend.Between(0, -230, 0, 0, (0, "#f0a0c0"), (1, "#a868b8")));
        art.Line("M-14 -92Q-60 -104 -74 -150", 12, Blend.Between(0, -160, 0, -90, (0, "#f0a0c0"), (1, "#c07cb8")));
        // Two group names, so the lanterns can swing independently. x, y is the end of the stalk,
        // and serves both as pivot and as origin for the lantern's coordinates.
        foreach ((string group, int x, int y, string color) in new[] { ("sway", 74, -220, "#ffd98a"), ("sway-2", -74, -150, "#a8f0d8") })
            using (art.Group(group, pivot: (x, y)))
            {
                art.Line($"M{x} {y}V{y + 26}", 3, "#fff0dc");
                art.Dab(Oval(x, y + 58, 58), Blend.Round((0, ((Color)color).Veil(.75)), (1, ((Color)color).Veil(0))));
                art.Dab($"M{x - 28} {y + 62}C{x - 32} {y + 18} {x + 32} {y + 18} {x + 28} {y + 62}Q{x + 14} {y + 72} {x} {y + 62}Q{x - 14} {y + 72} {x - 28} {y + 62}Z", Ball(color));
                foreach (var dx in new[] { -14, 0, 14 }) art.Line($"M{x + dx} {y + 66}q-5 14 0 26", 4, color, .85);
            }
        foreach ((int x, int size) in new[] { (-40, 24), (34, 30), (0, 20) }) art.Dab(Oval(x, 0, size, size * .6), Ball("#8f7cd0"));
    }

    private static void Lighthouse(Drawing art)
    {
        using (art.Group("sway", pivot: (0, -206)))
            art.Dab("M0 -206L-156 -262V-150Z", Blend.Between(0, 0, -156, 0, (0, "#fff6c4".Veil(.85)), (1, "#fff0a8".Veil(0))));
        art.Dab("M-38 0L-26 -180H26L38 0Z", Side("#fdeefa"));
        // The tower's half width grows from 26 at -180 to 38 at 0, about .066 per unit, and the
        // bands follow it: at -150 it is 26 + 30 * .066, about 28. The lower edge adds 1.6 for
        // being 26 further down. Another slope of the wall needs another factor.
        foreach (var y in new[] { -150, -92, -34 }) art.Dab($"M{-26 - (180 + y) * .066} {y}H{26 + (180 + y) * .066}L{27.6 + (180 + y) * .066} {y + 26}H{-27.6 - (180 + y) * .066}Z", "#f0a0c8", .85);
        art.Dab(Box(-36, -188, 72, 12, 6), Ball("#c4a0f0"));
        art.Dab(Box(-20, -224, 40, 38, 8), Blend.Round((0, "#fffbe0"), (1, "#ffd05a")));
        art.Dab("M-30 -222Q-18 -258 0 -264Q18 -258 30 -222Z", Ball("#b48cf0"));
        art.Dab(Star(0, -270, 14), Ball("#ffd564"));
        foreach ((int x, int y, int size) in new[] { (-54, 4, 30), (0, 10, 40), (52, 4, 32) }) art.Dab(Oval(x, y, size, size * .7), Ball("#f0dcf8"));
    }

    private static void MoonSwing(Drawing art)
    {
        // The clouds are outside the group and stay still while moon, ropes and bear swing below
        // them. No ground shadow is painted, as nothing here touches the ground.
        foreach ((int x, int y, int size) in new[] { (-52, -224, 30), (-12, -242, 40), (36, -230, 34), (70, -216, 22), (0, -214, 32) }) art.Dab(Oval(x, y, size), Ball("#f4e4fa"));
        using (art.Group("sway", pivot: (6, -216)))
        {
            art.Line("M-34 -204L-30 -120M52 -204L44 -124", 3, "#ffe8b8");
            art.Dab("M-66 -118A76 76 0 0 0 76 -114A58 52 0 0 1 -66 -118Z", Ball("#ffd878"));
            // a bear in a nightcap sleeps in it
            art.Dab(Oval(8, -86, 36, 22), Ball("#a8c4f4"));
            art.Dab(Oval(-24, -106, 21, 19), Ball("#e8b890"));
            art.Dab(Oval(-40, -118, 7), Ball("#e8b890"));
            art.Line("M-34 -106q5 4 9 0M-20 -106q5 4 9 0", 2.8, "#4a3a74");
            art.Dab("M-40 -120Q-22 -146 2 -128Q18 -120 20 -106Q6 -114 -6 -114Q-20 -128 -40 -120Z", Ball("#ff9cc0"));
            art.Dab(Oval(21, -104, 7), White);
        }
    }
}
