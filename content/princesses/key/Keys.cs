/*
 * Draws golden keys that share a shaft and a round bow and differ in the picture on the bow. All
 * runs a table of kinds, colours and delegates through Key, which paints the common parts, moves
 * the origin to the middle of the bow and lets the delegate paint there. The delegates therefore
 * work in small coordinates around (0, 0), with y growing downwards. Later strokes cover earlier
 * ones, so the order of calls decides what shows. A new key takes one more table entry with an
 * unused kind, because the kind ends the drawing's path.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>A golden key for each kind; the emblem on it is hers alone. Without the group "key" it is a badge.</summary>
static class Keys
{
    private sealed record Emblem(string Kind, Color Field, Action<Drawing> Draw);

    /// <summary>
    /// Builds the drawings afresh on each read, in table order, so a caller that needs them more
    /// than once should keep the array.
    /// </summary>
    public static Drawing[] All => [.. emblems.Select(Key)];

    private static Drawing Key(Emblem emblem)
    {
        var art = new Drawing($"princesses/key/{emblem.Kind}", 84, 84, $"Key: {emblem.Kind}");
        using (art.Group("key"))
        {
            // Held as a Shape because it is stroked twice. The two bits leave the diagonal at (59,
            // 59) and (69, 69), and each goes 7 right and 7 up, square to the shaft.
            Shape shaft = "M40 40L72 72M59 59L66 52M69 69L76 62";
            // The wide dark stroke must come before the gold: 12.4 under 7 leaves a rim of 2.7 on
            // either side. Both begin at (40, 40), about 13 from the bow's centre, where the disc
            // of radius 27 later hides the end.
            art.Line(shaft, 12.4, "#8a3a2a");
            art.Line(shaft, 7, Gold);
            art.Line("M46 44L70 68", 2.2, "#fff3b8", .9);
        }
        // The bow belongs to this group and not to "key", which is why the badge is complete
        // without the shaft. The pivot repeats the centre (31, 31) used below; move them together.
        using (art.Group("emblem", pivot: (31, 31)))
        {
            art.Form(Oval(31, 31, 27), Gold, 3.2, "#8a3a2a", Glint("M7 28A24 24 0 0 1 30 7", 3, .95, .8),
                Crease("M54 36A24 24 0 0 1 34 55", 4, .6, 1.4));
            art.Form(Oval(31, 31, 21), new(emblem.Field) { Sun = .45, Dusk = .2 }, 2, "#a8542a");
            // Shifts the origin to the bow's centre without a turn and enlarges by 1.08, so a
            // point at (0, -10) lands at (31, 20.2). Nothing here clips the emblem: to stay on the
            // inner disc it must keep within 21 / 1.08, about 19.4, of its origin.
            using (art.Place(31, 31, 0, 1.08)) emblem.Draw(art);
        }
        return art;
    }

    private static readonly Emblem[] emblems =
    [
        new("baroque", "#ffe3ec", art =>
        {
            // The petals share the root (0, 10) and turn by -56, -28, 0, 28 and 56 degrees; the
            // even ones are pink, so both ends and the upright middle match.
            for (var i = 0; i < 5; i++)
                using (art.Place(0, 10, -56 + i * 28)) art.Form("M0 0L-6.4 -19Q0 -25 6.4 -19Z", i % 2 == 0 ? "#ff8fb0" : "#fff6ee", 2, "#9a3a64");
            art.Form(Oval(0, 9, 4), Gold, 2);
        }),
        new("ancient_greek", "#4fb8ae", art =>
        {
            art.Cord("M-5 11C-16 6 -16 -6 -11 -13M5 11C16 6 16 -6 11 -13", 3.4, "#ffd25a", 7, "#8a4a2a");
            art.Line("M-4 -7V9M0 -7V9M4 -7V9", 1.9, White);
            art.Cord("M-11 -8H11", 3, "#ffd25a", 6.4, "#8a4a2a");
            // Comes last to hide the lower ends of the arms at y 11 and of the strings at y 9,
            // since the box spans 7 to 14.
            art.Form(Box(-8, 7, 16, 7, 3.4), Gold, 2);
        }),
        new("chinese", "#d8404a", art => art.Lotus(0, 11, 12)),
        new("fire", "#ffe08a", art => art.Flame(0, 2, 12)),
        new("cloud", "#8fc8ff", art =>
        {
            art.Rainbow(0, 4, 13);
            art.Cloudlet(0, 5, 14);
        }),
        new("forest", "#a6d468", art =>
        {
            art.Leaf(2, -6, 16, -30);
            art.Form("M-9 -2C-10 8 -5 13 0 16C5 13 10 8 9 -2Z", "#e09a4a", 2.2, Gloss(Oval(-4, 4, 2, 4), .8, .8));
            art.Form("M-11 0C-12 -10 12 -10 11 0Q0 4 -11 0Z", "#8f5630", 2.2, Line("M-8 -3Q0 0 8 -3", 1.8, "#c98a56"));
            art.Cord("M0 -8V-12", 2, "#8f5630", 5, "#4a1f30");
        }),
        new("flower", "#8fd06a", art => art.Blossom(0, 0, 17, "#ffe86a", "#ff9f4f")),
        new("rose", "#ffdbe2", art =>
        {
            art.Leaf(4, 8, 15, 10);
            art.Leaf(-4, 8, 15, 170);
            art.RoseHead(0, -1, 13, "#ee4068");
        }),
        new("butterfly", "#8a68e0", art =>
        {
            foreach (var side in Sides)
            {
                // Only x is multiplied by side, so opposite signs give mirrored wings: the tip
                // falls at (17, -6) for 1 and (-17, -6) for -1.
                art.Form($"M0 0C{side * 4} -16 {side * 18} -16 {side * 17} -6C{side * 16} 0 {side * 8} 2 0 2Z", "#ff9a3c", 2.2,
                    Dab(Oval(side * 11, -7, 2.6), "#fff0a0"));
                art.Form($"M0 1C{side * 10} 1 {side * 15} 6 {side * 11} 12C{side * 7} 15 {side * 2} 10 0 4Z", "#ffc04a", 2.2);
            }
            art.Cord("M0 -6V9M0 -7L-5 -14M0 -7L5 -14", 1.6, "#ffe0b0", 4.6, "#4a2a58");
        }),
        new("swan", "#9cc8ff", art =>
        {
            art.Form("M-15 5C-12 -2 -4 -1 -1 1C-4 -4 -3 -14 4 -15C11 -15 11 -7 8 -5C4 -3 6 0 10 2C14 6 12 14 2 14C-8 14 -14 11 -15 5Z",
                new("#ffffff") { Shade = "#8a8ad8", Outline = "#6a6aa8", Dusk = .15 }, 2.4, Line("M-9 6Q-3 10 4 6", 2.2, "#a9b0e0"));
            art.Flat("M9 -11L15 -8L9 -7Z", "#ff9a3c", 1.8, "#8a3a2a");
        }),
        new("cleopatra", "#35b4c0", art =>
        {
            art.Form(Oval(6, -8, 6.4), "#ff8a3a", 2);
            art.Form(Polygon(2, (-16, 11), (-3, -10), (11, 11)), Gold, 2.4, Dab("M-3 -10L3 11H12Z", "#d9803a"));
            art.Line("M-14 5H6M-10 -1H2", 1.6, "#b5602c", .7);
        }),
        new("seamaid", "#38beb4", art => art.Scallop(0, 2, 15, "#ffa3cf")),
        new("alien", "#6a52b8", art =>
        {
            art.Form("M-8 -1C-8 -15 8 -15 8 -1Z", "#c6f55a", 2.2, Gloss(Oval(-3, -7, 2, 3), .9, .6));
            art.Form(Oval(0, 3, 17, 6.4), new("#d5dcf5") { Shade = "#5a5ab0" }, 2.4);
            foreach (var x in new[] { -9, 0, 9 }) art.Dab(Oval(x, 4, 2), "#ff6fd0");
        }),
        new("ice", "#5f9ff0", art => art.Snowflake(0, 0, 16, White, 3.2)),
        new("candy", "#a8efdf", art =>
        {
            art.Cord("M4 4L13 15", 2.6, White, 6, "#94407c");
            art.Form(Oval(-2, -3, 12.5), "#ff7fb8", 2.4);
            art.Line("M-2 -3C2 -7 6 -1 1 3C-6 7 -12 -1 -7 -8C-2 -14 8 -11 9 -3", 3, White);
        }),
        new("heart", "#ffe0e6", art => art.Form(Heart(0, 1, 15), new("#f2284f") { Shade = "#7a0f3c" }, 2.4, Gloss(Oval(-6, -5, 4, 3), .95, .7))),
        new("dragon", "#8a2a4c", art =>
        {
            art.Form("M-15 -7L-8 -14H8L15 -7L0 15Z", new("#ff4f45") { Shade = "#8a0f38", Outline = "#5a0f2c" }, 2.4,
                Dab("M-15 -7H15L8 -14H-8Z", "#ff9a80", .8), Dab("M-5 -7L0 15L5 -7Z", "#ffb09a", .7));
            art.Line("M-15 -7H15M-5 -7L0 15L5 -7M-8 -14L-5 -7L0 -14L5 -7L8 -14", 1.5, "#8a1030", .8);
        }),
        new("fairy", "#7fdcb8", art =>
        {
            art.Cord("M-2 2L-12 15", 2.8, "#fff6e0", 6.2, "#94507c");
            art.GoldStar(2, -3, 14);
        }),
        new("celestial", "#3f46a8", art =>
        {
            art.Moon(-2, 1, 14);
            art.GoldStar(8, -4, 6, new("#fff6d0") { Outline = "#9a4a2a" });
        }),
        new("unicorn", "#e3c5ff", art =>
        {
            // Half circles around (0, 12), largest first. The radii fall by 4 while the stroke is
            // 5 wide, so neighbours overlap by 1 and no background shows between them: 15 covers
            // 12.5 to 17.5, 11 covers 8.5 to 13.5.
            foreach ((string? color, double r) in new[] { ("#ff9fcf", 15.0), ("#ffdf7a", 11), ("#8fc4ff", 7) })
                art.Line($"M{-r} 12A{r} {r} 0 0 1 {r} 12", 5, color);
            art.Form("M-5.6 11L0 -18L5.6 11Q0 15 -5.6 11Z", Gold, 2.2, Line("M-6 6L5 1M-5 -3L4 -7", 2.2, "#c8702c"),
                Glint("M-2.4 8L-.6 -10", 1.6, .9, .4));
        }),
        new("jellyfish", "#6f7fe8", art =>
        {
            art.Cord("M-8 3q3 4 0 7t0 5M0 3q3 4 0 8t0 5M8 3q3 4 0 7t0 5", 2.6, "#8feaf8", 5.4, "#5a4aa0");
            art.Form("M-14 3C-15 -18 15 -18 14 3Q10 7 7 3Q3 7 0 3Q-3 7 -7 3Q-10 7 -14 3Z", "#ffa8dc", 2.2, Gloss(Oval(-5, -7, 4, 3), .9, .8));
        }),
        new("goldfish", "#a5e4f0", art =>
        {
            art.Form("M7 0L17 -10Q19 0 17 10Z", "#ffd08a", 2.2);
            art.Form("M-15 0C-10 -13 4 -12 10 0C4 12 -10 13 -15 0Z", "#ff8a2c", 2.2, Gloss(Oval(-4, -5, 4, 2), .8, .8),
                Line("M-3 -8Q1 0 -3 8", 2, "#c8502c"));
            art.Dab(Oval(-8, -2, 2), "#4a1f34");
        }),
        new("ocean", "#bdeef5", art =>
        {
            art.Form("M-18 13C-16 -2 -8 -14 5 -14C14 -14 18 -6 14 -1C12 -6 4 -7 4 1C4 7 10 9 18 9V14Q0 20 -18 13Z",
                new("#2f86d8") { Shade = "#123a90" }, 2.4, Line("M-12 8C-9 -3 -2 -9 5 -9", 3, "#8fe8f0"));
            art.Dab(Oval(9, -9, 3) + Oval(13, -5, 2.4) + Oval(4, -11, 2.4), White);
        }),
        new("gemini", "#f5b8e0", art =>
        {
            art.GoldStar(-7, 2, 11, turn: -8);
            art.GoldStar(7, -2, 11, new("#9a7cf5") { Shade = "#3a1f9c" }, 8);
        }),
        new("neon", "#3a3654", art =>
        {
            art.Cord("M2 2L-11 14", 5, "#a06bff", 8.6, "#120a20");
            art.Form(Oval(5, -4, 10), "#3fe0ff", 2.4, "#0c4a6c", Line("M-4 -8L12 4M-2 -13L15 -1M-2 2L10 -13M4 6L15 -8", 1.6, "#0c6a8c", .7));
            art.Cord("M-1 2Q2 5 6 6", 2.4, "#d8ff4a", 4.8, "#120a20");
        }),
        new("cowgirl", "#6a9ad8", art =>
        {
            art.Form("M-18 3C-12 9 12 9 18 3C14 14 -14 14 -18 3Z", "#c8803f", 2.2);
            art.Form("M-10 6C-10 -8 -8 -13 -4 -13Q-2 -13 0 -10Q2 -13 4 -13C8 -13 10 -8 10 6Q0 10 -10 6Z", "#c8803f", 2.2,
                Line("M-11 3Q0 7 11 3", 4, "#c8302c"));
        }),
        new("mirror", "#d5c8f5", art =>
        {
            art.Cord("M3 6L10 16", 4, Gold, 7.6, "#8a4a2a");
            art.Form(Oval(-2, -4, 12, 13), Gold, 2.2);
            art.Form(Oval(-2, -4, 8.4, 9.4), "#d5f2ff", 1.8, "#a8602a", Line("M-7 -1L1 -12M-3 4L6 -8", 2.6, White));
        }),
        new("storm", "#46538a", art =>
        {
            art.Bolt(0, 6, 9);
            art.Cloudlet(0, -6, 15, "#cfdcf7");
        }),
        new("cat", "#ffc3da", art => art.Paw(0, 0, 17, "#4f4468")),
        new("peacock", "#d5f5d8", art =>
        {
            // The upright plume comes last to lie in front of the two leaning ones. Turning
            // happens about the root (0, 15), so the middle plume sits at (0, -4) and the others
            // about 14 to either side at y 2.
            foreach (var turn in new[] { -48, 48, 0 })
                using (art.Place(0, 15, turn)) art.Plume(0, -19, 8);
        }),
        new("cherry", "#fff3ee", art => art.Cherries(0, 1, 15)),
        new("avatar", "#fff6d8", art =>
        {
            art.Form(Heart(-2, 2, 13), "#7fa8f5", 2.2);
            art.Cord("M-2 4L10 -8", 5, "#ffb52e", 8.8, "#8a3a2a");
            art.Form("M-7 9L-5 1L1 7Z", "#ffe6c8", 1.8, "#8a3a2a");
            // Continues the line of the longer cord from its end at (10, -8), with the same widths
            // 5 and 8.8, so the two colours read as one stick.
            art.Cord("M10 -8L13 -11", 5, "#ff7fa8", 8.8, "#8a3a2a");
        }),
        new("stone_age", "#e8894a", art =>
        {
            // The bone is drawn large and shrunk by .55: its ends near x 34 come in to about 19,
            // and the outline of 4 to 2.2, in line with the other emblems.
            using (art.Place(0, 0, -38, .55))
                art.Form("M-18 -6C-20 -15 -33 -13 -30 -3C-36 0 -35 11 -26 10C-22 13 -18 9 -17 6H17C18 9 22 13 26 10C35 11 36 0 30 -3" +
                    "C33 -13 20 -15 18 -6Z",
                    new("#fff6e0") { Shade = "#c08a6a", Outline = "#7a4438", Dusk = .18 }, 4);
        }),
        new("witch", "#a5e060", art =>
        {
            art.Form("M-10 6C-7 -4 -4 -13 4 -16C9 -18 13 -15 13 -12C9 -12 8 -9 9 -5C10 0 10 3 11 6Q0 10 -10 6Z", "#6a46a0", 2.2,
                Line("M-11 4Q0 8 12 4", 4, "#ffb52e"));
            // Here the brim covers the foot of the crown; the cowgirl hat does the reverse and
            // lays its crown over the brim.
            art.Form("M-18 6C-12 4 -10 8 0 8C10 8 12 4 18 6C14 15 -14 15 -18 6Z", "#6a46a0", 2.2);
        }),
        new("kawaii_emo", "#463c58", art => art.Bow(0, 0, 17, new("#ff6fb0") { Shade = "#9a1f7c" })),
        new("kawaii_rainbow", "#dff3ff", art =>
        {
            art.Rainbow(0, 9, 17);
            art.GoldStar(0, 8, 7.4);
        }),
        new("kawaii_sheep", "#ffc8d4", art =>
        {
            art.Form("M-12 8C-18 4 -16 -5 -9 -6C-9 -14 2 -16 5 -10C12 -12 17 -5 13 0C16 6 10 12 5 9C1 14 -8 14 -12 8Z",
                new("#fffaf0") { Shade = "#c08a8a", Outline = "#9a7468", Dusk = .14 }, 2.4);
            foreach (var side in Sides)
                art.Cord($"M{side * 6} -6C{side * 7} -14 {side * 17} -12 {side * 16} -5C{side * 15} 0 {side * 9} 0 {side * 11} -5", 3.6, "#e8b078",
                    7.4, "#84482c");
            art.Line("M-4 3A3.6 3.6 0 1 1 0 6M3 0A3 3 0 1 1 6 3", 2, "#d9b5a4");
        }),
    ];
}
