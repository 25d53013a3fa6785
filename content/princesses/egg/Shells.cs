/*
 * Supplies the colours and painting steps that make one common egg into each kind. A factory
 * method per kind keeps the Materials it shares in locals, and the delegates in the returned Shell
 * capture them. Eggs calls Back before the shell is painted, Pattern over the dress colour and
 * clipped to the egg, and Tip after it without a clip. Within each delegate later calls cover
 * earlier ones, so the order of the statements is the order of the layers. Heights are negative: 0
 * is the foot, -47 the widest place and -124 the top.
 */
using static DrawingKit.Kit;
using static World.Glaze;

namespace World;

/// <summary>The shell of one kind of princess: her hair above, her dress below, her crown on the tip.</summary>
/// <param name="Hair">Colour of the upper shell.</param>
/// <param name="Dress">Colour of the lower one.</param>
/// <param name="Eye">Colour of the eyes that look out before she hatches.</param>
sealed record Shell(string Kind, Material Hair, Material Dress, Color Eye)
{
    /// <summary>
    /// Runs three times for an egg, once for the whole shell and once for each half, so it must
    /// draw the same at every call or the halves will not match. Shapes may spill over the outline,
    /// since Eggs clips them to the body. Eggs itself lays down only the dress colour, so hair on
    /// the upper shell appears only if this draws it.
    /// </summary>
    public required Action<Drawing> Pattern { get; init; }
    /// <summary>
    /// Runs twice, on the whole shell and on the upper half, and moves with that half when it
    /// lifts. Nothing clips it to the egg, but the canvas ends at y -174.
    /// </summary>
    public required Action<Drawing> Tip { get; init; }

    /// <summary>Wings, tails and fins behind the egg.</summary>
    public Action<Drawing>? Back { get; init; }
}

static class Shells
{
    /// <summary>
    /// Each read calls the factories again and gives new records with new delegates, so shells from
    /// two reads are not equal; tell them apart by Kind. A new kind is drawn only once its factory
    /// is listed here, and the order here is the order of Eggs.All.
    /// </summary>
    public static Shell[] All =>
    [
        Baroque(), AncientGreek(), Chinese(), Fire(), Cloud(), Forest(), Flower(), Rose(), Butterfly(), Swan(), Cleopatra(), Seamaid(), Alien(),
        Ice(), Candy(), HeartKind(), Dragon(), Fairy(), Celestial(), Unicorn(), Jellyfish(), Goldfish(), Ocean(), Gemini(), Neon(), Cowgirl(),
        Mirror(), Storm(), Cat(), Peacock(), Cherry(), Avatar(), StoneAge(), Witch(), KawaiiEmo(), KawaiiRainbow(), KawaiiSheep(),
    ];

    private static Shell Baroque()
    {
        Material hair = new("#fbe2a2") { Shade = "#c98a3c", Outline = "#9a6236" }, silk = new("#fa9dba") { Shade = "#a8307c" };
        return new("baroque", hair, silk, "#4f9fd0")
        {
            // ringlets
            Back = art =>
            {
                // Counts down so that the lowest and smallest ringlet comes first and each higher
                // one overlaps it: i 4 is 8.8 by 6.4 at y -34, i 0 is 14 by 8.8 at y -84. The sine
                // lets the row sway by up to 5 units. The shell covers the inner part of each.
                foreach (var side in Sides)
                    for (var i = 4; i >= 0; i--)
                        using (art.Place(side * (46 + 5 * Sin(i * .8)), -84 + i * 12.5, side * 16))
                            art.Form(Oval(0, 0, 14 - i * 1.3, 8.8 - i * .6), hair, 2.6, Glint("M-6 -3Q0 -6 6 -4", 2, .8, .8),
                                Crease("M-12 5Q0 9 12 4", 3, .5, 1));
            },
            Pattern = art =>
            {
                // the white underskirt between two drapes
                art.Dab("M0 -80C-8 -40 -24 -14 -32 6H32C24 -14 8 -40 0 -80Z", "#fff6ee");
                art.Line("M-8 -50L-18 4M0 -50V4M8 -50L18 4", 2.4, "#efc9d8");
                // The gold lines follow the two sides of the white panel from y -74 down, so a
                // change to the panel's curves has to be made here as well.
                art.Line("M0 -74C-8 -40 -24 -14 -32 6M0 -74C8 -40 24 -14 32 6", 3.6, "#eab64a");
                art.Bow(0, -42, 13, new("#ff6f9c") { Shade = "#a0206c" });
                // A white line of 6 along the same shape that the hair fills next: the hair hides
                // the inner half and a hem of 3 stays. Cover gets an edge of 0, as its own outline
                // would otherwise be painted over the white. Both calls need the same arguments to
                // Above.
                art.Line(Above(-62, 7, 8), 6, "#fff6ee");
                art.Cover(Above(-62, 7, 8), hair, "#d9a85c", 0);
                // Seven beads, at turns -77 to 79. At draws each about 0,0 and squeezes it by the
                // cosine of its turn, but never below .3, so the last one is .3 wide and not .19.
                for (var turn = -77; turn <= 80; turn += 26) art.At(turn, -56, () => art.Dab(Oval(0, 0, 2.8), White));
            },
            Tip = art => art.Tiara("#ff6f91"),
        };
    }

    private static Shell AncientGreek()
    {
        Material hair = new("#a5683c") { Shade = "#4a1f30" }, cloth = new("#fffaf0") { Shade = "#b58ab8", Outline = "#8a5a78" };
        return new("ancient_greek", hair, cloth, "#3f9f8a")
        {
            Pattern = art =>
            {
                art.Line("M-30 -54L-34 4M-16 -50L-18 6M2 -48V6M18 -50L20 6M34 -54L36 4", 2.4, "#e6d3e0");
                // The same path twice, 13 wide and then 9, leaves a dark edge of 2 on either side
                // of the sash.
                art.Line("M-50 -60Q-10 -30 26 8", 13, "#2f7a74");
                art.Line("M-50 -60Q-10 -30 26 8", 9, "#3fb0a5");
                // Band strokes the ring at 9 + 2 * 1.4 = 11.8 for the outline and then at 9 for
                // the gold. The key signs that follow must come later and use the same height,
                // -18, to sit on it.
                art.Band(-18, 9, "#f2bf4c", 1.4, "#9a5a2c");
                for (var turn = -75; turn <= 80; turn += 25) art.At(turn, -18, () => art.Line("M-5 3V-2.6H3V1H-1", 1.9, "#9a5a2c"));
                // Each pair is a turn and how far the lock hangs under -60. Between two locks the
                // edge climbs back to -60 halfway, so after -70 and -40 the gap is at -55.
                art.Cover(Jagged(-60, (-70, 8), (-40, 2), (-14, 9), (12, 2), (40, 9), (70, 3)), hair, "#d9935a");
            },
            Tip = art =>
            {
                // Five pairs of leaves a side, from the edge of the egg towards the front, so
                // those nearer the front lie on top.
                foreach (var side in Sides)
                    foreach ((int turn, int y, int lean, int length) in new[] { (78, -112, -88, 21), (62, -106, -64, 21), (46, -103, -40, 20),
                        (28, -100, -22, 18), (10, -99, -8, 15) })
                    {
                        (double x, double seen) = On(side * turn, y);
                        // The table gives the angles for the right side, and 180 minus the angle
                        // mirrors them. A lean of -40 becomes 220 on the left. The second leaf
                        // stands 62 degrees further on, so 22 on the right and 118 + 40 = 158 on
                        // the left.
                        art.Leaf(x, seen, length, side > 0 ? lean : 180 - lean, Gold);
                        art.Leaf(x, seen + 2, length * .8, side > 0 ? lean + 62 : 118 - lean, Gold);
                    }
                // Comes after both sides, because the innermost leaves meet here and the jewel has
                // to cover their feet.
                art.Form(Oval(0, -92, 5.4), "#e2665a", 2.2, Gloss(Oval(-1.5, -94, 1.8, 1.4), .95, .3));
            },
        };
    }

    private static Shell Chinese()
    {
        Material hair = new("#4a3c4e") { Shade = "#1a0f28", Outline = "#2a1a34" }, silk = new("#e0404a") { Shade = "#7a1038" };
        return new("chinese", hair, silk, "#8a5a2c")
        {
            Pattern = art =>
            {
                art.Dab("M-34 -62L2 -30L34 -62Z", "#ffeadb");
                // The order of the two matters: the second lapel is the longer one, runs past the
                // middle to 12 -22 and closes over the first.
                foreach (var lapel in new[] { "M36 -62L0 -32", "M-36 -62L12 -22" }) art.Cord(lapel, 6, "#ffcfb8", 10, "#8a1f3c");
                art.Band(-29, 8, "#f3bd45", 1.6, "#8a3a2c");
                foreach (var turn in new[] { -46, 0, 46 }) art.At(turn, -14, () => art.Lotus(0, 4, 8));
                // The hair is drawn after the collar, so its six tongues fall over the upper ends
                // of the lapels at -62. Each tongue hangs 7 under the edge, since Above puts the
                // control point of the curve twice that far down.
                art.Cover(Above(-64, 6, 7), hair, "#7a6480");
            },
            Tip = art =>
            {
                foreach (var side in Sides)
                {
                    // One loop of hair a side: it leaves the egg at x 13, turns at x 41 and comes
                    // back at x 20. Multiplying x by side mirrors it, while y stays the same.
                    art.Cord($"M{side * 13} -113C{side * 12} -138 {side * 36} -146 {side * 41} -130" +
                        $"C{side * 45} -114 {side * 30} -104 {side * 20} -106",
                        9.4, hair, 15, hair.Outline);
                    art.Line($"M{side * 16} -120C{side * 18} -134 {side * 32} -138 {side * 37} -129", 2.4, "#8f7898", .9);
                    // The gold tie lies across both feet of the loop and therefore follows it.
                    art.Cord($"M{side * 9} -114L{side * 20} -107", 3, "#f3bd45", 6.6, "#8a3a2a");
                }
                // The hairband covers the inner ends of both ties, and the lotus then hides the
                // middle of what came before.
                art.Cord("M-23 -110Q0 -97 23 -110", 3, "#f3bd45", 6.8, "#8a3a2c");
                art.Lotus(0, -116, 14);
            },
        };
    }

    private static Shell Fire()
    {
        Material blaze = new("#f0402c") { Shade = "#8a1038", Outline = "#8a1f2c" };
        // The dress colour is written in place because nothing in the delegates refers to it;
        // blaze is a local because the hair in Pattern uses it too.
        return new("fire", blaze, new("#d9302f") { Shade = "#7a0f38" }, "#e0791c")
        {
            Pattern = art =>
            {
                // Lift moves a row of flames down, not up, as y grows downwards. The orange row is
                // the tallest and comes first, then yellow and pale rows start 9 and 18 lower, so
                // a rim of each earlier colour remains.
                foreach ((string? color, int lift) in new[] { ("#ff8a2c", 0), ("#ffc23a", 9), ("#fff0a0", 18) })
                {
                    Shape flames = "M-60 10V-10";
                    for (var i = 0; i < 7; i++)
                    {
                        (double x, double y) = On(-90 + 180.0 * (i + .5) / 7, -38 + lift - i % 2 * 9);
                        (double next, double low) = On(-90 + 180.0 * (i + 1) / 7, -16 + lift);
                        // Each pass adds one tongue: up to the tip at x y and down to the valley
                        // at next low, which is where the following one starts. For i 0 the tip is
                        // at turn -77.1 and the valley at -64.3. Odd tongues reach 9 higher than
                        // even ones.
                        flames += $"Q{x - 4} {low} {x + 1} {y}Q{x + 3} {low - 2} {next} {low}";
                    }
                    art.Dab(flames + "V10Z", color);
                }
                art.Cover(Jagged(-70, (-66, 6), (-40, 16), (-14, 5), (12, 18), (40, 6), (66, 13)), blaze, "#ffb03a");
            },
            Tip = art =>
            {
                Shape hair = "M-26 -100C-44 -112 -42 -130 -34 -142C-32 -132 -28 -130 -24 -128C-26 -144 -18 -154 -8 -160C-8 -150 -4 -144 0 -140" +
                    "C2 -154 10 -164 18 -168C14 -154 18 -146 22 -138C26 -142 30 -146 32 -152C42 -136 42 -112 26 -100Q0 -112 -26 -100Z";
                // The gradient runs from y -168 at the topmost lock to -100 at the roots, so it
                // belongs to this outline: a taller flame needs a new upper end.
                art.Form(hair,
                    new("#ff5a2c") { Shade = "#b01f3c", Outline = "#8a1f2c", Paint = Blend.Between(0, -168, 0, -100, (0, "#ffe06a"), (.35, "#ff9a2e"),
                        (.8, "#f0402c")) },
                    2.8,
                    Glint("M-28 -112C-34 -120 -34 -128 -32 -134M-10 -114C-16 -128 -14 -140 -10 -148M12 -114C8 -130 10 -146 14 -156M28 -112" +
                        "C34 -122 34 -130 31 -138", 3, .85, .8, "#fff3b0"));
                // Last, so that the band lies across the roots of the hair.
                art.GoldBand("#ffe06a");
            },
        };
    }

    private static Shell Cloud()
    {
        // Serves only as the Shell's Hair, from which Eggs takes the outline of the upper egg. The
        // tiers in Pattern bring colours of their own, so a new Color here does not change them.
        Material wool = new("#fbf6ff") { Shade = "#8a78d8", Outline = "#8a78b8", Dusk = .16 };
        return new("cloud", wool, new("#d5e6ff") { Shade = "#6a78d8", Outline = "#7f78b8", Dusk = .2 }, "#7c8fe0")
        {
            Back = art =>
            {
                // Both clouds are centred about on the egg's edge, so the shell hides their inner
                // halves. Their sizes differ a little, which keeps the two sides from being exact
                // mirrors.
                art.Cloudlet(-46, -14, 26);
                art.Cloudlet(47, -12, 24);
            },
            Pattern = art =>
            {
                // tiers of cloud, each hanging over the next
                foreach ((int y, int balls, string? tint) in new[] { (-6, 5, "#ffd0e2"), (-24, 6, "#ffffff"), (-43, 5, "#b5dbff"), (-62, 6, "#ffffff"),
                    (-82, 5, "#e6d9ff") })
                    art.Cover(Above(y, balls, 12), new(tint) { Outline = "#9488cc", Sun = .1, Dusk = .14 });
                // Above fills everything over its edge. The tiers therefore go from the lowest at
                // -6 up to this one at -100, and each leaves a strip of the one before it in
                // sight; in the opposite order the lowest would bury the rest.
                art.Cover(Above(-100, 4, 9), new("#ffffff") { Outline = "#9488cc", Sun = .1, Dusk = .1 });
            },
            Tip = art =>
            {
                // The rainbow comes before the clouds, which stand at x -22 and 22 and cover the
                // feet of its arc.
                art.Rainbow(0, -116, 25);
                art.Cloudlet(-22, -116, 13);
                art.Cloudlet(22, -116, 13);
            },
        };
    }

    private static Shell Forest()
    {
        Material hair = new("#8f5630") { Shade = "#3c1830" }, leaf = new("#6fb84a") { Shade = "#1f5a4c", Outline = "#2f5f34" };
        return new("forest", hair, leaf, "#4f9a4a")
        {
            Pattern = art =>
            {
                // Four colours make four rows, at -56, -41, -26 and -11. Rows paints the lowest
                // first and shifts each odd row by half a leaf, so the leaves overlap like tiles.
                // The vein is drawn on each leaf.
                art.Rows(-56, 15, 6, "M-10 -8Q-11 6 0 20Q11 6 10 -8Z", leaf.Outline, "M0 -4V14", "#6fb84a", "#94cc52", "#6fb84a", "#94cc52");
                // The berries are placed by turn and height and drawn about 0,0 within At, so they
                // become narrower towards the side: at turn 52 to .62 of their width.
                foreach ((int turn, int y) in new[] { (-42, -38), (18, -22), (52, -40) })
                    art.At(turn, y, () => art.Flat(Oval(0, 0, 3.4), "#f0503a", 1.6, "#7a1f2c"));
                art.Cover(Above(-64, 5, 9), hair, "#c98a56");
            },
            Tip = art =>
            {
                // The antlers grow from x 12 at -114, and the leaves and berries drawn next cover
                // their feet.
                foreach (var side in Sides)
                    art.Cord($"M{side * 12} -114C{side * 18} -126 {side * 16} -140 {side * 28} -152M{side * 17} -130" +
                        $"Q{side * 28} -132 {side * 33} -140M{side * 17} -138Q{side * 10} -144 {side * 12} -152",
                        4, "#b57a48", 8.4, "#4f2a28");
                // The leaves come in mirrored pairs, where the two angles add up to 180: 200 with
                // -20, 235 with -55, 250 with -70. Change both of a pair.
                foreach ((int x, int y, int turn) in new[] { (-26, -106, 200), (26, -106, -20), (-16, -112, 235), (16, -112, -55), (-5, -114, 250),
                    (5, -114, -70) })
                    art.Leaf(x, y, 17, turn);
                // The middle berry sits at -112 and the outer two 2.2 lower, at -109.8, to follow
                // the round of the tip.
                foreach (var x in new[] { -11, 0, 11 })
                    art.Form(Oval(x, -112 + Abs(x) * .2, 4.6), "#f0503a", 2, Gloss(Oval(x - 1.4, -114, 1.5, 1.2), .95, .3));
            },
        };
    }

    private static Shell Flower()
    {
        Material hair = new("#f6b652") { Shade = "#b5562c" }, petal = new("#fff0a0") { Shade = "#d98a3c", Outline = "#a8763a", Dusk = .18 };
        return new("flower", hair, petal, "#5fa83f")
        {
            Pattern = art =>
            {
                // Three rows of five petals, 18 apart, so at -56, -38 and -20. The colours go from
                // pale above to deep below.
                art.Rows(-56, 18, 5, "M-13 -8C-17 8 -9 21 0 21C9 21 17 8 13 -8Z", petal.Outline, "M0 -2V12", "#fff6b8", "#ffe57a", "#ffcf4a");
                // A single row of green sepals at -62 covers the upper ends of the petals, so it
                // has to follow them. The hair then covers the sepals' own upper ends. Null leaves
                // out the vein.
                art.Rows(-62, 8, 6, "M-9 -6Q-4 12 0 13Q4 12 9 -6Z", "#3a6a34", null, "#7cc455");
                art.Cover(Above(-66, 6, 6), hair, "#ffd98a");
            },
            Tip = art =>
            {
                // Leaves first, then the two side blossoms, then the big one in the middle, so
                // that each hides the stalks or petals behind it.
                foreach ((int x, int y, int turn) in new[] { (-28, -102, 190), (28, -102, -10), (-12, -112, 230), (12, -112, -50) }) art.Leaf(x, y, 14, turn);
                art.Blossom(-22, -109, 10, "#fffbe6", "#ff9f4f");
                art.Blossom(22, -109, 10, "#fffbe6", "#ff9f4f");
                art.Blossom(0, -118, 14, "#ffdf5a", "#ff8a3a");
            },
        };
    }

    private static Shell Rose()
    {
        Material hair = new("#c8343c") { Shade = "#5a0f3c" }, petal = new("#ee4f74") { Shade = "#8a1048", Outline = "#8a1c48" };
        return new("rose", hair, petal, "#4f9a5a")
        {
            Pattern = art =>
            {
                // Only four petals to a row, each up to about 30 units wide, where the other
                // flowers have five. Neighbours overlap widely and give the look of a closed
                // bloom. With no vein Rows draws plain petals.
                art.Rows(-56, 18, 4, "M-16 -8C-21 8 -11 22 0 22C11 22 21 8 16 -8Z", petal.Outline, null, "#ee4f74", "#f7728f", "#ffa3b8");
                art.Cover(Above(-64, 5, 9), hair, "#ef7468");
            },
            Tip = art =>
            {
                // The angles are mirrored in pairs, as 195 with -15 and 215 with -35. The second
                // pair starts from one point, 0 -124, which the middle rose drawn last covers.
                foreach ((int x, int y, int turn) in new[] { (-26, -106, 195), (26, -106, -15), (0, -124, 215), (0, -124, -35) }) art.Leaf(x, y, 16, turn);
                art.RoseHead(-20, -110, 9, "#ff8aa6");
                art.RoseHead(20, -110, 9, "#ff8aa6");
                art.RoseHead(0, -119, 14, "#f2456c");
            },
        };
    }

    private static Shell Butterfly()
    {
        Material hair = new("#8659c8") { Shade = "#32146c" }, silk = new("#7f5fd8") { Shade = "#2f146c" };
        return new("butterfly", hair, silk, "#e07a2c")
        {
            Back = art =>
            {
                // The upper wing comes first and the lower one overlaps it. Both start at about x
                // 30 and so lie behind the shell, which is some 47 wide to each side there; if the
                // roots moved out past that, they would show as loose ends.
                foreach (var side in Sides)
                {
                    art.Form($"M{side * 30} -52C{side * 52} -104 {side * 78} -98 {side * 74} -74C{side * 72} -56 {side * 50} -46 {side * 30} -46Z",
                        new("#ff9a3c") { Shade = "#c8402c", Outline = "#8a3a34" }, 2.8,
                        Dab(Oval(side * 64, -80, 6, 8) + Oval(side * 52, -64, 4, 5), "#ffe27a"));
                    art.Form($"M{side * 30} -46C{side * 54} -50 {side * 72} -36 {side * 64} -20C{side * 54} -8 {side * 36} -22 {side * 28} -36Z",
                        new("#ffb24a") { Shade = "#c8402c", Outline = "#8a3a34" }, 2.8, Dab(Oval(side * 56, -28, 5, 5), "#fff0a8"));
                }
            },
            Pattern = art =>
            {
                // Three skirts from one body: this colour stays visible only at the hem,
                // Above(-14) covers the rest and Above(-26) covers that in turn. Each shows as a
                // strip under the next, so the lowest must come first.
                art.Dab(Eggs.Body, "#ffc26a");
                art.Cover(Above(-14, 7, 6), new("#ff9a3c") { Outline = "#8a3a34" });
                art.Cover(Above(-26, 6, 7), silk);
                foreach ((int turn, int y) in new[] { (-42, -38), (0, -34), (42, -38) }) art.At(turn, y, () => art.GoldStar(0, 0, 6));
                art.Cover(Jagged(-62, (-68, 4), (-40, 12), (-14, 4), (12, 12), (40, 4), (66, 11)), hair, "#b08aec");
            },
            Tip = art =>
            {
                // The balls go on after the feelers, whose ends at x 30 they hide. The gloss is
                // moved by -2 on both sides and not mirrored, as the light comes from one
                // direction.
                foreach (var side in Sides)
                {
                    art.Cord($"M{side * 5} -112C{side * 6} -132 {side * 16} -150 {side * 30} -146", 3.4, "#6a3fb0", 7.4, "#2f1660");
                    art.Form(Oval(side * 32, -143, 6.4), "#ff9a3c", 2.4, Gloss(Oval(side * 32 - 2, -145, 2.2, 1.7), .95, .3));
                }
                art.GoldBand("#ff8a3a");
            },
        };
    }

    private static Shell Swan()
    {
        Material hair = new("#5c4352") { Shade = "#1f0f28", Outline = "#34202f" },
            down = new("#ffffff") { Shade = "#8a9ad8", Outline = "#6f7cae", Dusk = .16 };
        return new("swan", hair, down, "#6f8fc8")
        {
            Back = art =>
            {
                foreach (var side in Sides)
                {
                    // The right-hand edge is a chain of curves that meet at 76 -74, 72 -57 and 64
                    // -42, which makes the notches between the feathers.
                    art.Form($"M{side * 30} -66C{side * 44} -98 {side * 70} -106 {side * 82} -92C{side * 86} -84 {side * 82} -76 {side * 76} -74" +
                        $"C{side * 82} -68 {side * 80} -58 {side * 72} -57C{side * 76} -50 {side * 72} -42 {side * 64} -42" +
                        $"C{side * 66} -34 {side * 60} -27 {side * 52} -28C{side * 44} -20 {side * 36} -26 {side * 30} -34Z",
                        down, 2.8);
                    // The three feather lines begin at exactly those notches, so whoever reshapes
                    // the wing has to move the starts along with it.
                    art.Line($"M{side * 76} -74Q{side * 58} -74 {side * 48} -66M{side * 72} -57Q{side * 56} -58 {side * 48} -54M{side * 64} -42" +
                        $"Q{side * 54} -44 {side * 46} -44",
                        2.2, "#a9b8e0");
                }
            },
            Pattern = art =>
            {
                // One colour for each row, from the top: two white rows, then two that turn bluer
                // towards the foot. Adding a colour adds a row 13 units further down.
                art.Rows(-54, 13, 6, "M-10 -7C-12 8 -6 15 0 15C6 15 12 8 10 -7Z", down.Outline, "M0 -2V9", "#ffffff", "#ffffff", "#dfeaff",
                    "#bcd6ff");
                art.Cover(Above(-64, 4, 6), hair, "#8a6a7c");
            },
            Tip = art =>
            {
                // Three feathers a side, each drawn lying along x and then turned up: -18, -42 and
                // -68 degrees on the right, 180 minus that on the left. The flattest comes first,
                // so the steeper ones overlap it.
                foreach (var side in Sides)
                    foreach ((int x, int turn, int length) in new[] { (15, -18, 17), (10, -42, 21), (4, -68, 23) })
                        using (art.Place(side * x, -113, side < 0 ? 180 - turn : turn))
                            art.Form($"M0 0C{length * .3} -8 {length} -9 {length} 0C{length} 8 {length * .3} 6 0 0Z", down, 2.2);
                // Covers the place where the feathers of both sides meet; the drop on top of it
                // comes later still.
                art.GoldBand("#9fc4f0");
                art.Form("M0 -136Q-8 -124 0 -119Q8 -124 0 -136Z", "#7fb8f5", 2.2, Gloss(Oval(-2, -124, 1.6, 2), .95, .3));
            },
        };
    }

    private static Shell Cleopatra()
    {
        Material hair = new("#3f3448") { Shade = "#150c24", Outline = "#221430" }, linen = new("#fffaf0") { Shade = "#b58ab0", Outline = "#8a5a4c" };
        return new("cleopatra", hair, linen, "#b07a24")
        {
            Pattern = art =>
            {
                art.Line("M-34 -40L-30 6M-22 -36L-20 6M22 -36L20 6M34 -40L30 6", 2.2, "#e6d3dc");
                art.Flat("M-10 -44H10L9 6H-9Z", "#f2b632", 2.2, "#8a4a2c");
                // Five bars, each 4 high and 8 apart, so the gold of the panel shows between them
                // in strips as high as the bars.
                foreach ((int y, string? color) in new[] { (-36, "#1fa8b4"), (-28, "#e2483f"), (-20, "#1fa8b4"), (-12, "#e2483f"), (-4, "#1fa8b4") })
                    art.Dab(Box(-8, y, 16, 4, 1), color);
                // The collar is built from the lowest ring up. With its outline a ring is 6.4 +
                // 1.6 = 8 wide but the step is only 6, so each covers 2 units of the one under it
                // and no dress shows between.
                foreach ((int y, string? color) in new[] { (-44, "#e2483f"), (-50, "#f2b632"), (-56, "#1fa8b4"), (-62, "#f2b632") })
                    art.Band(y, 6.4, color, .8, "#7a3a34");
                // With no tongues Above gives a smooth edge, here a straight fringe, and the seven
                // plates next to it hang from that edge one unit higher, at -73.
                art.Cover(Above(-72), hair, "#6f5c80");
                for (var turn = -78; turn <= 80; turn += 26) art.At(turn, -73, () => art.Flat(Box(-4, -3, 8, 8, 2), "#f2b632", 1.6, "#7a3a34"));
            },
            Tip = art =>
            {
                // All dark rays come before all light ones. In a single loop the dark border of
                // each ray would cover the light middle of its neighbour near the foot they share
                // at 0 -126. Both loops need the same angles, -160 to -20.2, which are even about
                // straight up.
                for (var i = 0; i < 7; i++)
                {
                    (double x, double y) = Around(0, -126, 16, -160 + i * 23.3);
                    art.Line($"M0 -126L{x} {y}", 7, "#8a4a2c");
                }
                for (var i = 0; i < 7; i++)
                {
                    (double x, double y) = Around(0, -126, 16, -160 + i * 23.3);
                    art.Line($"M0 -126L{x} {y}", 3, "#ffd25a");
                }
                art.Form(Oval(0, -124, 9.5), new("#ff9a3c") { Shade = "#c8302c" }, 2.4, Gloss(Oval(-3, -128, 3, 2.2), .9, .6));
                // HalfWidth gives the egg's edge at the two heights of the band, and 1 more lets
                // the metal stand out over the outline: about 26 above and 34 below.
                double narrow = HalfWidth(-112) + 1, wide = HalfWidth(-102) + 1;
                art.Form($"M{-narrow} -112Q0 -99 {narrow} -112L{wide} -102Q0 -87 {-wide} -102Z", Gold, 2.4);
                // The heights of the stones are typed in to follow the sag of the band, from -103
                // at the sides to -98.4 in the middle.
                foreach ((double x, double y, string? color) in new[] { (-17, -103, "#1fa8b4"), (-8.5, -99.5, "#e2483f"), (0, -98.4, "#1fa8b4"),
                    (8.5, -99.5, "#e2483f"), (17, -103, "#1fa8b4") })
                    art.Dab(Oval(x, y, 3), color);
            },
        };
    }

    private static Shell Seamaid()
    {
        Material hair = new("#8658cc") { Shade = "#3a1880" }, scale = new("#25b3b0") { Shade = "#0c4f84", Outline = "#14566c" };
        return new("seamaid", hair, scale, "#1fa39c")
        {
            Back = art =>
            {
                // her tail curls up beside the egg
                Material fin = new("#f9a8d4") { Shade = "#b8408c", Outline = "#94407c" };
                // Fin and tail appear on the right side only. The tail begins at x 20, behind the
                // shell, and comes after the fin, so that its outline closes the join near y -60.
                art.Form("M64 -62C52 -72 48 -86 52 -96C62 -94 68 -88 70 -80C74 -90 82 -96 90 -96C92 -82 84 -68 72 -62Z", fin, 2.8,
                    Line("M64 -64L56 -88M70 -64L84 -88", 2, "#c85a9c", .7));
                art.Form("M20 -22C40 -14 58 -24 62 -60Q68 -56 76 -60C78 -20 52 4 18 -2Z", scale, 2.8,
                    Glint("M30 -12C50 -12 64 -26 68 -54", 3, .5, 1.5));
            },
            Pattern = art =>
            {
                // Two colours in turn over four rows, at -54, -41, -28 and -15. The list of
                // colours alone sets the number of rows.
                art.Rows(-54, 13, 6, "M-10 -7C-12 7 -6 12 0 12C6 12 12 7 10 -7Z", scale.Outline, null, "#35c8be", "#1fa3b0", "#35c8be", "#1fa3b0");
                art.Cover(Above(-62, 5, 9), hair, "#3fd0c8");
            },
            Tip = art =>
            {
                art.Scallop(-20, -112, 11, "#f48ac0");
                art.Scallop(20, -112, 11, "#f48ac0");
                // Five pearls from x -14 to 14. The middle one hangs lowest, at -104 + 14 * .3 =
                // -99.8, so the string sags as a round edge does.
                for (var x = -14; x <= 14; x += 7) art.Pearl(x, -104 + (14 - Abs(x)) * .3, 3.2, "#fff4f8");
                art.GoldStar(0, -122, 15);
            },
        };
    }

    private static Shell Alien()
    {
        Material hair = new("#9a7cf5") { Shade = "#3f1f9c" }, suit = new("#a9b8d8") { Shade = "#4a4a9c", Outline = "#4f5590" };
        return new("alien", hair, suit, "#7a3fd0")
        {
            Pattern = art =>
            {
                // The green goes over the whole upper shell, but the hair added last ends at about
                // -68, so only the strip between the hair and the band at -45 remains in sight.
                art.Dab(Above(-46), "#a4e07f");
                art.Band(-45, 3.4, "#d5ff5a", 1.6, "#4f5590");
                art.Line("M-44 -34L0 -14L44 -34", 4.4, "#f27ad8");
                art.Line("M-44 -24L0 -4L44 -24", 4.4, "#d5ff5a");
                art.Cover(Jagged(-68, (-66, 8), (-38, 2), (-12, 10), (14, 2), (42, 10), (70, 3)), hair, "#c9b5ff");
            },
            Tip = art =>
            {
                foreach (var side in Sides)
                {
                    // Relative steps with side on x alone, so the zigzag is mirrored and not
                    // turned. They add up to 15 across and 24 up, which ends at x 23, y -138.
                    art.Cord($"M{side * 8} -114l{side * 5} -5l{side * -3} -5l{side * 8} -4l{side * -2} -6l{side * 7} -4", 2.8, "#eef2ff", 6.4,
                        "#4f5590");
                    // The ball hides that end; if a step of the zigzag changes, its centre at 25
                    // -144 has to move by as much.
                    art.Form(Oval(side * 25, -144, 9), new("#c6f046") { Shade = "#4f9a3c", Outline = "#4a7a2c" }, 2.6,
                        Gloss(Oval(side * 25 - 3, -147, 3, 2.4), .95, .5));
                }
                // The second argument replaces the usual gold with a pale metal for this kind.
                art.GoldBand("#f06fd0", new("#e8eefb") { Shade = "#6a70b8", Outline = "#4f5590", Dusk = .2 });
            },
        };
    }

    private static Shell Ice()
    {
        Material hair = new("#e3f5ff") { Shade = "#5a8ad8", Outline = "#5f80b8", Dusk = .2 },
            frost = new("#8fcdf7") { Shade = "#3a5ac0", Outline = "#4a70b0" };
        return new("ice", hair, frost, "#3f8fe0")
        {
            Pattern = art =>
            {
                // Covers the plain dress colour with a gradient over the lower shell. Below y -70
                // it gets lighter towards the foot; the hair hides most of the rest.
                art.Dab(Eggs.Body, Blend.Between(0, -70, 0, 0, (0, "#7fc0f5"), (1, "#c9ecff")));
                foreach ((int turn, int y, double size) in new[] { (-44, -26, 8.5), (4, -20, 10), (48, -32, 8), (-20, -6, 6), (30, -6, 6) })
                    art.At(turn, y, () => art.Snowflake(0, 0, size, White, 2.2));
                // Long and short icicles in turn. The longest hangs 28 under -66 at turn -10, and
                // On lowers it further by the sag of the ring.
                art.Cover(Jagged(-66, (-74, 12), (-52, 24), (-32, 10), (-10, 28), (12, 12), (32, 24), (54, 10), (76, 18)), hair, "#a5d3f2");
            },
            Tip = art =>
            {
                // The crystals go from the outer pair to the middle one, so the tallest stands in
                // front. Each is widest at its foot, still .9 as wide at .6 of its height, and
                // then runs to a point: the middle one has its shoulders at -136.8 and its point
                // at -152.
                foreach ((int x, int foot, int wide, int tall, int lean) in new[] { (-19, -108, 5, 18, -5), (19, -108, 5, 18, 5), (-11, -112, 6, 26, -3),
                    (11, -112, 6, 26, 3), (0, -114, 7, 38, 0) })
                    art.Form(Polygon(1.5, (x - wide, foot), (x - wide * .9, foot - tall * .6), (x + lean, foot - tall),
                        (x + wide * .9, foot - tall * .6), (x + wide, foot)),
                        new("#bfe6ff") { Shade = "#4a7ad8", Outline = "#4a70b0", Dusk = .2 }, 2.2,
                        Glint($"M{x - wide * .4} {foot - 2}V{foot - tall * .7}", 2.6, .95, .4));
                art.GoldBand("#5f8ff0", new("#eef8ff") { Shade = "#6a8ad0", Outline = "#4a70b0", Dusk = .15 });
            },
        };
    }

    private static Shell Candy()
    {
        Material hair = new("#ff94c4") { Shade = "#b02f8c" }, mint = new("#b8f3e4") { Shade = "#2f9a9c", Outline = "#3a8a8c", Dusk = .2 };
        return new("candy", hair, mint, "#3fb6b0")
        {
            Pattern = art =>
            {
                // These stripes of the paper case reach up to about -40, and the icing added next
                // covers their upper ends.
                art.Line("M-34 -40L-28 6M-20 -34L-16 6M-4 -32L-3 6M12 -33L11 6M28 -38L24 6", 4.6, "#ffffff", .8);
                // pink icing runs down over the paper case
                art.Drips(-54, [14, 24, 12, 28, 16, 24, 13], new("#ffb3d4") { Shade = "#b02f8c", Outline = "#b0487c" });
                // Twelve pieces in four colours give three of each. Their heights go evenly from
                // -57 to -35, while the seed fixes turn and tilt, so whole and halved shells get
                // the same ones. They must follow the icing they lie on.
                art.Sprinkle("candy", -58, -34, 12, "#8a6cf0", "#ffd95e", "#3fc2b8", "#ffffff");
                art.Cover(Above(-78, 5, 7), hair, "#fff0d6");
            },
            Tip = art =>
            {
                art.Bow(0, -118, 27, new("#8f70f5") { Shade = "#3a1f9c" });
                art.Form(Oval(0, -118, 8.4), White, 2.4, "#b0487c");
                // Five pink wedges of 38 degrees, one every 72, leave white gaps of 34 between
                // them on the ball.
                for (var i = 0; i < 5; i++)
                {
                    ((double X, double Y) a, (double X, double Y) b) = (Around(0, -118, 7, i * 72), Around(0, -118, 7, i * 72 + 38));
                    // The radius 7 of the arc must equal the one passed to Around, or the outer
                    // edge of the wedge will not be the round of the ball.
                    art.Dab($"M0 -118L{a.X} {a.Y}A7 7 0 0 1 {b.X} {b.Y}Z", "#ff6fa8");
                }
            },
        };
    }

    /// <summary>
    /// A method here named simply Heart would hide the imported Heart(x, y, size) from the code in
    /// this class, including the calls below.
    /// </summary>
    private static Shell HeartKind()
    {
        Material hair = new("#cf2f62") { Shade = "#6a0f48" }, silk = new("#ff7f9f") { Shade = "#b0285c" };
        return new("heart", hair, silk, "#d0447a")
        {
            Pattern = art =>
            {
                art.Dab(Eggs.Body, Blend.Between(0, -60, 0, 0, (0, "#ff6f96"), (1, "#ffd9e2")));
                // At narrows each heart by the cosine of its turn, so the two at -54 and 54 keep
                // only .59 of their width and seem to lie on the round side.
                foreach ((int turn, int y, double size) in new[] { (-54, -34, 6.5), (-20, -40, 8), (18, -28, 9.5), (54, -38, 6.5), (-36, -14, 8), (-4, -10, 6),
                    (44, -12, 7) })
                    art.At(turn, y, () => art.Dab(Heart(0, 0, size), White));
                art.Cover(Above(-62, 4, 10), hair, "#ff7f9f");
            },
            Tip = art =>
            {
                art.Cord("M-25 -108Q0 -95 25 -108", 3.4, White, 7.4, "#8a2048");
                // The small hearts sit on the white band near its ends and the large one covers
                // its middle, so the band has to come first.
                foreach (var side in Sides) art.Form(Heart(side * 18, -110, 9), "#f2385a", 2.4, Gloss(Oval(side * 18 - 3, -113, 2, 1.5), .95, .3));
                art.Form(Heart(0, -120, 18), new("#f2284f") { Shade = "#7a0f3c" }, 2.8, Gloss(Oval(-7, -127, 5, 3.6), .95, .8));
            },
        };
    }

    private static Shell Dragon()
    {
        Material hair = new("#6f2a64") { Shade = "#25083c", Outline = "#3a1238" }, scale = new("#b02c4c") { Shade = "#4a0830", Outline = "#5a1030" };
        return new("dragon", hair, scale, "#e0a01c")
        {
            Back = art =>
            {
                // The wing's edge has three points, at 74 -82, 76 -50 and 62 -36, and the ribs end
                // one or two units inside them. Points and ribs must be changed together.
                foreach (var side in Sides)
                    art.Form($"M{side * 34} -44L{side * 50} -80Q{side * 62} -86 {side * 74} -82Q{side * 70} -66 {side * 76} -50" +
                        $"Q{side * 64} -50 {side * 62} -36Q{side * 52} -40 {side * 44} -28Z",
                        new("#e2503a") { Shade = "#7a0f38", Outline = "#6a1a2c" }, 2.8,
                        Line($"M{side * 36} -46L{side * 73} -81M{side * 38} -42L{side * 74} -51M{side * 40} -38L{side * 61} -37", 2.4, "#8a1f34"));
            },
            Pattern = art =>
            {
                // The last colour is for the lowest row, at -54 + 3 * 14 = -12, which gives the
                // hem of orange scales.
                art.Rows(-54, 14, 6, "M-11 -8L-10 3L0 14L10 3L11 -8Z", scale.Outline, null, "#c03656", "#9c2444", "#c03656", "#f08a3c");
                art.Cover(Above(-64, 4, 7), hair, "#c83c5c");
            },
            Tip = art =>
            {
                // Each horn is broad at the root, from x 8 to 26, and runs to a point at -152. The
                // three ridges go on as touches of the same form, and the band drawn afterwards
                // crosses the roots.
                foreach (var side in Sides)
                    art.Form($"M{side * 8} -112C{side * 16} -122 {side * 20} -134 {side * 18} -152" +
                        $"C{side * 36} -142 {side * 42} -118 {side * 26} -101Z",
                        new("#f5bd48") { Shade = "#b5502c" }, 2.8,
                        Line($"M{side * 16} -122L{side * 33} -116M{side * 19} -131L{side * 35} -128M{side * 20} -140L{side * 30} -139", 2.2,
                            "#b5602c", .8));
                art.GoldBand("#e2483a");
            },
        };
    }

    private static Shell Fairy()
    {
        Material hair = new("#5fd0aa") { Shade = "#1f7a8c", Outline = "#2f7a74" }, petal = new("#ffa3cf") { Shade = "#c0489c", Outline = "#a8487c" };
        return new("fairy", hair, petal, "#d0589c")
        {
            Back = art =>
            {
                // Upper wing, then lower wing, both rooted at about x 30 where the shell hides
                // them. The veins start a little further out, at 34 to 36, and run towards the
                // tips.
                foreach (var side in Sides)
                {
                    art.Form($"M{side * 30} -52C{side * 44} -104 {side * 74} -106 {side * 74} -84C{side * 74} -64 {side * 50} -50 {side * 30} -48Z",
                        new("#bfe8ff") { Shade = "#7a8ae8", Outline = "#7a7cc0", Dusk = .2 }, 2.6,
                        Line($"M{side * 34} -54Q{side * 54} -74 {side * 66} -88M{side * 36} -54Q{side * 54} -62 {side * 68} -72", 1.8, White, .9));
                    art.Form($"M{side * 30} -46C{side * 52} -52 {side * 70} -38 {side * 62} -22C{side * 52} -10 {side * 36} -24 {side * 28} -38Z",
                        new("#ffd3ec") { Shade = "#b87ad8", Outline = "#a870a8", Dusk = .2 }, 2.6,
                        Line($"M{side * 34} -42Q{side * 48} -36 {side * 56} -28", 1.8, White, .9));
                }
            },
            Pattern = art =>
            {
                // Each row is paler than the one above it, since colours are given from the top.
                // The spacing of 17 puts them at -56, -39 and -22.
                art.Rows(-56, 17, 5, "M-13 -8C-17 7 -9 20 0 20C9 20 17 7 13 -8Z", petal.Outline, null, "#ff9ecb", "#ffc3de", "#ffe3f0");
                art.Cover(Jagged(-64, (-68, 4), (-40, 13), (-14, 4), (14, 13), (42, 4), (66, 12)), hair, "#b7f5c0");
            },
            Tip = art =>
            {
                // The blossoms go from the sides to the middle and grow from 8.5 to 13, so each
                // pair overlaps the one outside it and the largest lies on top.
                art.Blossom(-25, -105, 8.5, "#ffffff", "#ffcf4a");
                art.Blossom(25, -105, 8.5, "#ffffff", "#ffcf4a");
                art.Blossom(-13, -113, 10, "#9fd8ff", "#ffe27a");
                art.Blossom(13, -113, 10, "#9fd8ff", "#ffe27a");
                art.Blossom(0, -119, 13, "#ff8ec2", "#ffe27a");
            },
        };
    }

    private static Shell Celestial()
    {
        // As no hair is drawn in Pattern, this shows on the shell only through its outline, which
        // Eggs uses for the upper part of the egg's line.
        Material night = new("#3d42a4") { Shade = "#140f50", Sun = .2, Outline = "#1c1a54" };
        return new("celestial", night, new("#6a4fc4") { Shade = "#2a1468", Sun = .2, Outline = "#33206c" }, "#8a6cf0")
        {
            Pattern = art =>
            {
                // One sky from top to foot, with stops for the whole height of the egg: .45 of the
                // way from -124 is y -68. It takes the place of both hair and dress, so there is
                // no Cover after it.
                art.Dab(Eggs.Body, Blend.Between(0, -124, 0, 0, (0, "#2c3488"), (.45, "#4a3fa8"), (.8, "#8f63d8"), (1, "#d9a0f0")));
                art.Line("M-50 -70Q-20 -60 0 -74T50 -66", 9, "#7a68e0", .45, 3);
                // The sizes and places of the nine stars are set by hand. They come after the pale
                // band, so the ones that meet it stay bright.
                foreach ((int turn, int y, double size) in new[] { (-48, -84, 4.6), (18, -92, 5.4), (50, -70, 4.4), (-12, -70, 4.4), (-56, -46, 5.4),
                    (36, -44, 6.4), (-34, -20, 5), (14, -14, 5.4), (58, -20, 4.4) })
                    art.At(turn, y, () => art.Dab(Star(0, 0, size), "#ffe98a"));
                art.At(-8, -40, () => art.Moon(0, 0, 13));
            },
            Tip = art =>
            {
                art.Moon(-3, -134, 20);
                art.GoldStar(13, -142, 9, new("#fff6d0") { Shade = "#e0a04a", Outline = "#9a4a2a" });
                art.GoldBand("#b9a4ff");
            },
        };
    }

    private static Shell Unicorn()
    {
        Material hair = new("#ff9fcf") { Shade = "#b0489c" }, tulle = new("#dcb5ff") { Shade = "#7a4fc8" };
        return new("unicorn", hair, tulle, "#9a6ce0")
        {
            Back = art =>
            {
                // Three locks of one shape, each shifted 8 to the left of the one before and drawn
                // over it, so blue and yellow remain as strips on the outside. All start at 10
                // -112, behind the shell.
                foreach ((string? color, int shift) in new[] { ("#8fb4ff", 0), ("#ffdf7a", 8), ("#ff9fcf", 16) })
                    art.Form($"M10 -112C{44 - shift} -132 {78 - shift} -112 {76 - shift} -74C{75 - shift} -48 {66 - shift} -34 {56 - shift} -26" +
                        $"C{60 - shift} -50 {54 - shift} -72 {34 - shift} -84Z",
                        new(color) { Outline = "#8a5a94", Dusk = .25 }, 2.6);
            },
            Pattern = art =>
            {
                // Skirts from the hem up: pink shows under -14, blue between -14 and -26, and
                // tulle above that until the hair begins. Each covers the whole shell over its own
                // edge.
                art.Dab(Eggs.Body, "#ffb8dc");
                art.Cover(Above(-14, 7, 6), new("#a5ccff") { Outline = "#6a70b8", Dusk = .15 });
                art.Cover(Above(-26, 6, 7), tulle);
                foreach ((int turn, int y) in new[] { (-42, -40), (0, -36), (42, -40) }) art.At(turn, y, () => art.GoldStar(0, 0, 6));
                art.Cover(Above(-64, 4, 9), hair, "#ffe08a");
            },
            Tip = art =>
            {
                foreach (var side in Sides)
                    art.Form($"M{side * 12} -112C{side * 12} -130 {side * 20} -142 {side * 28} -146" +
                        $"C{side * 36} -132 {side * 36} -114 {side * 28} -102Z",
                        new("#fff6fa") { Shade = "#b88ad0", Outline = "#9a5a94", Dusk = .15 }, 2.6,
                        Dab($"M{side * 17} -112C{side * 18} -126 {side * 22} -134 {side * 27} -137" +
                            $"C{side * 31} -126 {side * 30} -114 {side * 26} -106Z", "#ffa3cc"));
                // The horn's point at -164 is 10 units under the upper end of the canvas. The two
                // blossoms come later, to hide its foot.
                art.Form("M-8 -112L0 -164L8 -112Q0 -106 -8 -112Z", Gold, 2.6,
                    Line("M-9 -118L8 -124M-7 -130L6 -136M-5 -142L4 -148", 2.4, "#c8702c", .8), Glint("M-4 -114L-1 -150", 2, .9, .5));
                art.Blossom(-8, -111, 7.5, "#9fd0ff", "#ffdf7a");
                art.Blossom(8, -111, 7.5, "#ffb3d9", "#ffdf7a");
            },
        };
    }

    private static Shell Jellyfish()
    {
        Material hair = new("#ffa8dc") { Shade = "#a85ac8", Outline = "#9a5a9c" }, dome = new("#c4b0fa") { Shade = "#5a5ad0", Outline = "#6a5ab0" };
        return new("jellyfish", hair, dome, "#5f7ff0")
        {
            Pattern = art =>
            {
                art.Dab(Eggs.Body, Blend.Between(0, -60, 0, 0, (0, "#8f86e8"), (1, "#b5a5f5")));
                // ribbons drift below the dome
                for (var i = 0; i < 6; i++)
                {
                    (double x, double y) = On(-65 + i * 26, -30);
                    // Six ribbons at turns -65 to 65, in two colours by turns. The relative path
                    // goes 34 down from its start, so the ends pass the foot and the clip cuts
                    // them. The dome comes later and lies over them.
                    art.Cord($"M{x} {y}q8 8 0 16t0 18", 5, i % 2 == 0 ? "#8fe8f8" : "#ffb3e0", 8.4, "#6a5ab0");
                }
                art.Cover(Above(-34, 6, 8), new("#d3c4ff") { Outline = "#6a5ab0", Dusk = .15 });
                // These spots belong on the dome, so they follow it, and they are let through a
                // little at .85.
                foreach ((int turn, int y, double size) in new[] { (-46, -46, 4), (-10, -42, 5.4), (26, -48, 4), (54, -42, 4) })
                    art.At(turn, y, () => art.Dab(Oval(0, 0, size), White, .85));
                art.Cover(Above(-62, 5, 8), hair, "#7fe0f5");
            },
            Tip = art => art.CoralCrown("#5fd0ee", "#2f6ab0"),
        };
    }

    private static Shell Goldfish()
    {
        Material hair = new("#ff7f30") { Shade = "#b0243c" }, scale = new("#ff9a3a") { Shade = "#c0402c", Outline = "#a04a2a" };
        // Shared by the side fins and the tail on top, so the two change colour together.
        Material fin = new("#ffe9c0") { Shade = "#e08a4a", Outline = "#b0663a", Dusk = .2 };
        return new("goldfish", hair, scale, "#d0641c")
        {
            Back = art =>
            {
                // The fins lie behind the shell from x 36 inwards. The three rays end near the
                // corners of the fin's edge, so they follow its outline by hand.
                foreach (var side in Sides)
                    art.Form($"M{side * 36} -50C{side * 54} -70 {side * 70} -66 {side * 76} -58Q{side * 68} -48 {side * 74} -38" +
                        $"Q{side * 64} -32 {side * 66} -22C{side * 54} -22 {side * 42} -28 {side * 36} -38Z",
                        fin, 2.8,
                        Line($"M{side * 42} -46L{side * 68} -56M{side * 44} -42L{side * 67} -38M{side * 44} -37L{side * 60} -27", 2, "#e89a5a"));
            },
            Pattern = art =>
            {
                art.Rows(-54, 13, 6, "M-10 -7C-12 7 -6 12 0 12C6 12 12 7 10 -7Z", scale.Outline, null, "#ff8f30", "#ffa54a", "#ffbc66", "#ffd795");
                art.Cover(Above(-62, 4, 10), hair, "#ffe0a8");
            },
            Tip = art =>
            {
                // her pony tail: a fish tail on top
                art.Form("M-4 -116C-18 -126 -34 -142 -30 -158C-18 -160 -6 -152 0 -142C6 -152 18 -160 30 -158C34 -142 18 -126 4 -116Z", fin, 2.8,
                    Line("M-3 -122C-14 -132 -24 -144 -24 -152M0 -122V-140M3 -122C14 -132 24 -144 24 -152", 2.2, "#f09a50"));
                // Seven pearls, 6 apart. The middle one hangs at -108 + 18 * .35 = -101.7 and the
                // ends at -108.
                for (var x = -18; x <= 18; x += 6) art.Pearl(x, -108 + (18 - Abs(x)) * .35, 3.2, "#fff4ea");
                art.GoldStar(0, -115, 10);
            },
        };
    }

    private static Shell Ocean()
    {
        Material hair = new("#2a6fc0") { Shade = "#0f2a70", Outline = "#163a74" }, sea = new("#2f8fd8") { Shade = "#123a90", Outline = "#1a4a84" };
        return new("ocean", hair, sea, "#2f8fd8")
        {
            Pattern = art =>
            {
                art.Dab(Eggs.Body, Blend.Between(0, -66, 0, 0, (0, "#1f78c8"), (.6, "#4fc0e0"), (1, "#c5f7f2")));
                foreach ((int y, string? color) in new[] { (-40, "#56c4ea"), (-22, "#a5eef0") })
                {
                    Shape crest = $"M-62 {y}";
                    // The three curves of one wave move 19 - 7 + 12.8 = 24.8 to the right and -3 -
                    // 1 + 4 = 0 in height. Five of them thus lead from x -62 to exactly 62 on one
                    // level; a change to a single end point tilts or shortens the crest.
                    for (var i = 0; i < 5; i++) crest += "c6 -14 20 -12 19 -3c-1 5 -8 4 -7 -1c1 5 8 6 12.8 4";
                    art.Line(crest, 5.4, color);
                }
                // The bubbles come after the waves and before the hair, which could otherwise be
                // covered by the upper ones.
                foreach ((int turn, int y, double size) in new[] { (-34, -9, 4.4), (8, -7, 5.4), (40, -11, 4), (-56, -30, 3.4), (24, -31, 4) })
                    art.At(turn, y, () => art.Flat(Oval(0, 0, size), "#dffbff", 1.8, White));
                art.Cover(Above(-60, 5, 9), hair, "#6fe0e8");
            },
            Tip = art => art.CoralCrown("#ff8a78", "#a83a4c"),
        };
    }

    private static Shell Gemini()
    {
        Material hair = new("#f9d97c") { Shade = "#c8783c" }, violet = new("#7f62de") { Shade = "#2f1878" };
        return new("gemini", hair, violet, "#8f6fe0")
        {
            Pattern = art =>
            {
                // two halves that mirror each other
                art.Dab("M0 -130H70V10H0Z", Blend.Between(0, -60, 0, 0, (0, "#f090d0"), (1, "#ffd3ea")));
                // Each half goes from the middle line past the edge of the egg, from -130 to 10,
                // and the clip gives it its round side. The yellow line next covers the seam at x
                // 0.
                art.Dab("M0 -130H-70V10H0Z", Blend.Between(0, -60, 0, 0, (0, "#6f52d0"), (1, "#a98af5")));
                art.Line("M0 -64V4", 3.4, "#ffe07a");
                // Multiplying the turn by side mirrors the stars. On the left null leaves GoldStar
                // its own metal, on the right they take the violet of the other half.
                foreach (var side in Sides)
                    foreach ((int turn, int y, double size) in new[] { (30, -38, 9), (60, -24, 5), (18, -14, 5.4) })
                        art.At(side * turn, y, () => art.GoldStar(0, 0, size, side < 0 ? null : new("#8f70ea") { Shade = "#3a1f9c" }));
                art.Cover(Above(-62, 4, 9), hair, "#fff0b8");
            },
            Tip = art =>
            {
                // The lines in the buns are mirrored but the gloss is not: it is 5 to the left of
                // each centre, so both are lit from the same side.
                foreach (var side in Sides)
                    art.Form(Oval(side * 33, -108, 15, 14), hair, 2.8, Gloss(Oval(side * 33 - 5, -114, 5, 3.4), .85, 1),
                        Line($"M{side * 24} -104Q{side * 34} -98 {side * 44} -106M{side * 26} -112Q{side * 34} -108 {side * 42} -114", 2.2,
                            "#d99a4a", .8));
                art.GoldStar(-11, -122, 13, turn: -10);
                art.GoldStar(12, -122, 13, new("#a98af5") { Shade = "#4a2aa8" }, 10);
            },
        };
    }

    private static Shell Neon()
    {
        Material hair = new("#ff3fa8") { Shade = "#7a0f8c" }, night = new("#3a3654") { Shade = "#12081f", Outline = "#1c1430", Sun = .15 };
        return new("neon", hair, night, "#2fc8e8")
        {
            Pattern = art =>
            {
                foreach ((int y, string? color) in new[] { (-44, "#3fe0ff"), (-30, "#d8ff4a"), (-16, "#ff4fb0") })
                {
                    Shape zigzag = $"M-56 {y}L-28 {y + 11}L0 {y}L28 {y + 11}L56 {y}";
                    // A wide faint line under a narrow strong one of the same path makes the glow.
                    // The bright line must come second, or the haze would dull it.
                    art.Line(zigzag, 9, color, .35, 3);
                    art.Line(zigzag, 4, color);
                }
                art.Cover(Above(-62, 4, 8), hair);
                // The hair above gets no strands from Cover, because these are wider, 8 against
                // 2.2, and have a colour each. The clip repeats the arguments of the hair's shape
                // and must stay equal to them, or colour runs out on to the dress.
                using (art.Inside(Above(-62, 4, 8)))
                    foreach ((int turn, string? color) in new[] { (-10, "#3fe0ff"), (14, "#d8ff4a"), (36, "#a06bff") })
                    {
                        ((double X, double Y) low, (double X, double Y) mid) = (On(turn, -50), On(turn, -92));
                        art.Line($"M{turn * .15} -124Q{mid.X * 1.2} {mid.Y} {low.X} {low.Y}", 8, color);
                    }
            },
            Tip = art =>
            {
                art.Cord("M-42 -76C-46 -118 -24 -130 0 -130C24 -130 46 -118 42 -76", 6, "#3fe0ff", 11, "#1c1430");
                foreach (var side in Sides)
                {
                    // The cups hide the ends of the bow at x -42 and 42, y -76, and the light
                    // ovals go on top of them.
                    art.Form(Box(side * 44 - 9, -92, 18, 32, 8.5), night, 2.6);
                    art.Form(Oval(side * 44, -76, 5.4, 10), "#d8ff4a", 2, "#5a7a1c");
                }
            },
        };
    }

    private static Shell Cowgirl()
    {
        Material hair = new("#f0b057") { Shade = "#a8502c" }, denim = new("#5585c8") { Shade = "#1f2f78", Outline = "#26407c" },
            felt = new("#c8803f") { Shade = "#6a2a2c" };
        return new("cowgirl", hair, denim, "#3f8fb8")
        {
            Pattern = art =>
            {
                art.Line("M0 -50V8", 3, "#2f5590");
                foreach (var side in Sides)
                {
                    // The pocket takes the outline of denim but a lighter colour, so it stands out
                    // from the dress while its edge still matches.
                    art.Form($"M{side * 12} -32H{side * 34}L{side * 32} -16L{side * 22} -10L{side * 13} -16Z",
                        new("#6a9ad8") { Outline = denim.Outline, Dusk = .15 }, 2);
                    // The stitches repeat the pocket's shape about 3 units further in, so a change
                    // to one means a change to the other.
                    art.Line($"M{side * 15} -28H{side * 31}L{side * 29.5} -18L{side * 22} -13.5L{side * 15.5} -18Z", 1.7, "#ffd98a",
                        stitches: "3 2.6");
                }
                art.Band(-4, 12, "#c98545", 1.6, "#6a2f2c");
                // The upper ends follow the sag of the belt: they start at -4 in the middle and at
                // -14 at x -40 and 40. The lower ends at 8 are beyond the foot and are clipped.
                art.Line("M-40 -14V8M-32 -10V8M-24 -7V8M-16 -5V8M-8 -4V8M0 -4V8M8 -4V8M16 -5V8M24 -7V8M32 -10V8M40 -14V8", 1.8, "#6a2f2c", .8);
                // the red scarf
                art.Flat("M-62 -66Q0 -46 62 -66V-52Q30 -40 12 -38L0 -24L-12 -38Q-30 -40 -62 -52Z", "#ea4f43", 2.4, "#7a1a34");
                foreach ((int x, int y) in new[] { (-34, -50), (-20, -47), (20, -47), (34, -50), (-6, -42), (6, -42), (0, -34) })
                    art.Dab(Oval(x, y, 2.2), White);
                // Hair last, so that its edge lies over the upper border of the scarf wherever
                // they meet.
                art.Cover(Above(-70, 4, 3), hair, "#ffd58a");
            },
            Tip = art =>
            {
                // Brim first, then the crown of the hat over its middle, then the star on the
                // hat's band. The brim is 104 wide and stands out well past the egg, which only
                // works because Tip is not clipped.
                art.Form("M-52 -112C-44 -96 -22 -102 0 -102C22 -102 44 -96 52 -112C42 -114 34 -108 26 -112H-26C-34 -108 -42 -114 -52 -112Z", felt,
                    2.8, Glint("M-46 -108C-30 -102 -10 -106 6 -106", 2.4, .7, .8, "#ffd9a0"));
                art.Form("M-26 -110C-26 -132 -24 -148 -13 -149Q-6 -149 0 -143Q6 -149 13 -149C24 -148 26 -132 26 -110Q0 -103 -26 -110Z", felt, 2.8,
                    Line("M-28 -114Q0 -107 28 -114", 7, "#a83a2c"), Glint("M-19 -120C-19 -134 -17 -142 -11 -143", 3.4, .75, 1, "#ffd9a0"),
                    Crease("M0 -142V-126", 3, .5, 1));
                art.GoldStar(0, -113, 9);
            },
        };
    }

    private static Shell Mirror()
    {
        Material hair = new("#cdc7e4") { Shade = "#6a5aa8", Outline = "#6f6298" },
            glass = new("#ddd6f5") { Shade = "#7a6ac0", Outline = "#766aa4", Dusk = .2 };
        return new("mirror", hair, glass, "#9a78d0")
        {
            Pattern = art =>
            {
                // cut facets, each with a light of its own
                Color[] lights = ["#ffffff", "#c4b8ee", "#f7d9f0", "#d9e8ff", "#ece4ff", "#b5a8e4"];
                for (var row = 0; row < 4; row++)
                    for (var i = 0; i < 6; i++)
                    {
                        // Facets are 36 degrees apart and every odd row is moved by half of that,
                        // so its diamonds fill the gaps of the row above. Clamp keeps corners on
                        // the visible side: in row 0 the first facet loses its left half, and in
                        // row 1 the first, at -108, falls together into a line on the edge.
                        var turn = -90 + i * 36 - row % 2 * 18;
                        ((double X, double Y) top, (double X, double Y) right, (double X, double Y) low, (double X, double Y) left) = (On(Clamp(turn, -90, 90), -66 + row * 17), On(Clamp(turn + 18, -90, 90), -49 + row * 17),
                            On(Clamp(turn, -90, 90), -32 + row * 17), On(Clamp(turn - 18, -90, 90), -49 + row * 17));
                        // Five and six have no common divisor, so a row uses all six lights once:
                        // 0 5 4 3 2 1 in row 0. The next row starts two further on, with 2 1 0.
                        art.Flat(Straight(top, right, low, left) + "Z", lights[(i * 5 + row * 2) % 6], 1.8, "#9a8cc8");
                    }
                art.Cover(Above(-66), hair, "#f7f2ff");
            },
            Tip = art =>
            {
                // Outer crystals first and the tallest last. The darker touch covers the half
                // right of x and makes the two faces of each crystal.
                foreach ((int x, int foot, int tall) in new[] { (-19, -107, 17), (19, -107, 17), (-10, -111, 26), (10, -111, 26), (0, -113, 38) })
                    art.Form(Polygon(1.2, (x - 4.6, foot), (x - 5.6, foot - tall * .72), (x, foot - tall), (x + 5.6, foot - tall * .72),
                        (x + 4.6, foot)),
                        new("#efeaff") { Shade = "#7a6ac0", Outline = "#6f6298", Dusk = .2 }, 2.2,
                        Dab($"M{x} {foot - tall}L{x + 6} {foot - tall * .72}V{foot}H{x}Z", "#c4b8ee"));
                art.GoldBand("#f58ad0", new("#ffffff") { Shade = "#8a7ac0", Outline = "#6f6298", Dusk = .15 });
            },
        };
    }

    private static Shell Storm()
    {
        Material hair = new("#5a6c9c") { Shade = "#1f2458", Outline = "#262f5c" }, night = new("#46538a") { Shade = "#181c50", Outline = "#232a5c" };
        return new("storm", hair, night, "#e0b81c")
        {
            Pattern = art =>
            {
                art.Dab(Eggs.Body, Blend.Between(0, -66, 0, 0, (0, "#36427a"), (1, "#a9c0ea")));
                // The table's sizes are scaled by .8, so the middle bolt is drawn at 9.6 and the
                // others at 7.2.
                foreach ((int turn, int y, int size) in new[] { (-44, -34, 9), (2, -26, 12), (46, -36, 9) }) art.At(turn, y, () => art.Bolt(0, 0, size * .8));
                art.Cover(Jagged(-64, (-70, 3), (-46, 12), (-18, 3), (8, 13), (36, 3), (64, 12)), hair, "#cfeaff");
            },
            Tip = art =>
            {
                Shape blown = "M-26 -100C-44 -112 -42 -128 -36 -140C-32 -130 -28 -128 -24 -128C-26 -142 -20 -152 -12 -158C-10 -148 -6 -142 0 -138" +
                    "C2 -150 8 -158 16 -162C13 -150 18 -142 22 -136C26 -140 30 -142 34 -148C42 -132 42 -112 26 -100Q0 -112 -26 -100Z";
                // Keeps the hair's outline but gets its own gradient, from pale at the topmost
                // lock, -162, to the hair's colour near the roots at -100.
                art.Form(blown,
                    new(hair) { Outline = hair.Outline, Paint = Blend.Between(0, -162, 0, -100, (0, "#e3f5ff"), (.4, "#8fa8d8"), (.9, "#5a6c9c")) },
                    2.8,
                    Line("M-28 -112C-34 -120 -34 -128 -32 -132M-12 -114C-17 -128 -15 -140 -13 -146M28 -112C34 -122 34 -128 32 -134", 2.4, White, .7));
                // The bolt goes on the blown hair and before the band, which may cover its lower
                // end.
                art.Bolt(1, -124, 13);
                art.GoldBand("#7fe0ff", new("#dfe9ff") { Shade = "#5a6ab0", Outline = "#262f5c", Dusk = .2 });
            },
        };
    }

    private static Shell Cat()
    {
        Material fur = new("#5e5476") { Shade = "#1f1438", Outline = "#32244c" }, pink = new("#ff94be") { Shade = "#b83a8c", Outline = "#94407c" };
        return new("cat", fur, pink, "#7fb83a")
        {
            Back = art => art.Cord("M30 -8C62 -4 74 -26 64 -46C58 -58 66 -70 74 -68", 9, fur, 14.6, fur.Outline),
            Pattern = art =>
            {
                foreach (var turn in new[] { -52, -18, 18, 52 }) art.At(turn, -19, () => art.Paw(0, 0, 8.4, "#fff6fa"));
                // The fur ends in a smooth edge with no outline, as edge is 0. The collar drawn
                // next is 7 + 2 * 2 = 11 wide around -42, so it reaches up to about -47 and hides
                // that edge.
                art.Cover(Above(-46), fur, edge: 0);
                art.Band(-42, 7, "#ff7fae", 2, fur.Outline);
                // The bell hangs in front of the collar, and its slit and cross line are drawn on
                // it last.
                art.Form(Oval(0, -30, 8.6), Gold, 2.4, Gloss(Oval(-3, -33, 3, 2), .95, .5));
                art.Line("M-6 -28.5H6M0 -28V-23.5", 2.2, "#8a3a2a");
            },
            Tip = art =>
            {
                // The pink inside of each ear is a smaller copy of the outline and goes on as a
                // touch of the form, so both shapes need the same changes.
                foreach (var side in Sides)
                    art.Form($"M{side * 6} -119C{side * 12} -138 {side * 24} -152 {side * 34} -152" +
                        $"C{side * 43} -134 {side * 43} -112 {side * 37} -92Z",
                        fur, 2.8,
                        Dab($"M{side * 17} -118C{side * 21} -132 {side * 27} -141 {side * 33} -143" +
                            $"C{side * 38} -128 {side * 37} -114 {side * 34} -102Z", "#ff9dc0"));
            },
        };
    }

    private static Shell Peacock()
    {
        Material hair = new("#24527a") { Shade = "#0a1c4c", Outline = "#10284c" },
            feather = new("#17938c") { Shade = "#063c5c", Outline = "#0c4a50" };
        return new("peacock", hair, feather, "#1f9a6a")
        {
            Back = art =>
            {
                // Each plume is drawn at the same place and turned about 0 -50, by turn + 90: -68
                // and 68 for the first pair, then -50 and 50, then -32 and 32. The widest spread
                // comes first, so the inner plumes overlap it.
                foreach (var turn in new[] { -158, -22, -140, -40, -122, -58 })
                    using (art.Place(0, -50, turn + 90)) art.Plume(-26, -76, 13);
            },
            Pattern = art =>
            {
                art.Rows(-54, 13, 6, "M-10 -7C-12 8 -6 15 0 15C6 15 12 8 10 -7Z", feather.Outline, "M0 -2V9", "#12807f", "#1f9f8c", "#34b878",
                    "#6fd060");
                art.Cover(Above(-64, 4, 7), hair, "#2fb8a0");
            },
            Tip = art =>
            {
                // Again from the outside in. The middle plume stands at -34, and each degree of
                // turn lowers it by .12, so the outer ones are at -28.5 and the fan has a rounded
                // top.
                foreach (var turn in new[] { -46, 46, -23, 23, 0 })
                    using (art.Place(0, -108, turn)) art.Plume(0, -34 + Abs(turn) * .12, 7.4);
                art.GoldBand("#2f5fd8");
            },
        };
    }

    private static Shell Cherry()
    {
        Material red = new("#e63048") { Shade = "#6a0f3c" }, cream = new("#fff8f2") { Shade = "#c87aa0", Outline = "#a8486c", Dusk = .16 };
        return new("cherry", red, cream, "#4f9f45")
        {
            Pattern = art =>
            {
                // Red goes over the cream dress colour, and cream is laid back over it above -16.
                // That leaves red only as a hem at the foot; the Shell still has cream as Dress
                // for its shades and outline.
                art.Dab(Eggs.Body, red);
                art.Dab(Above(-16, 8, 5), cream);
                art.Sprinkle("cherry", -44, -18, 14, "#e83a4c", "#5fb84a", "#ff9dba");
                // The icing follows the sprinkles, so it covers any that lie too high. Its seven
                // drips are 9 to 26 long.
                art.Drips(-68, [12, 22, 9, 26, 14, 20, 10], red);
            },
            Tip = art =>
            {
                // One leaf to each side from the same point: 192 is 180 minus -12, the mirrored
                // angle. The cherries then hide where they meet.
                foreach (var side in Sides) art.Leaf(0, -121, 32, side < 0 ? 192 : -12);
                art.Cherries(0, -124, 19);
            },
        };
    }

    private static Shell Avatar()
    {
        Material sky = new("#a9c8ff") { Shade = "#4a5ac8", Outline = "#5a68a8" },
            paper = new("#fffdf8") { Shade = "#a88ac8", Outline = "#7a70a8", Dusk = .14 };
        return new("avatar", sky, paper, "#5a8fd6")
        {
            // the child's own egg is painted by a child
            Pattern = art =>
            {
                art.Dab(Above(-62, 0), "#bfd8ff");
                // A scribble in relative steps from -50 -58 to 23 -83. Each step begins where the
                // last one ended, so a change to one moves all that follow.
                art.Line("M-50 -58l12 -14l-2 14l14 -18l-2 16l14 -20l-1 17l15 -20l-2 18l14 -18l-2 15l13 -15", 5, "#8fb4f5", .9);
                // The arc ends .1 beside its start, because an arc that ends exactly where it
                // begins is not drawn in a path. The short strokes around it are rays.
                art.Line("M-26 -24a7 7 0 1 1 .1 0M-26 -44v-3M-16 -39l2 -2M-13 -31h3M-36 -39l-2 -2M-39 -31h-2", 3.4, "#ffb52e");
                art.Line("M2 -12C-13 -22 -8 -36 2 -28C12 -36 17 -22 2 -12Z", 4, "#ff5f8c");
                art.Line("M28 -8V-24M28 -16q8 -1 8 -7", 3.2, "#4fb85a");
                // The circle is left open by .1 in the same way. The strokes of length .1 show as
                // dots through their line width of 5.
                art.Line("M28 -32a4 4 0 1 1 .1 0M28 -42v.1M20 -36v.1M36 -36v.1M24 -28v.1M32 -28v.1", 5, "#a070f0");
            },
            Tip = art =>
            {
                art.Tiara("#ff6f9c");
                // The two extra jewels stand to either side of the tiara's own at 0 -120, so they
                // follow the call that draws it.
                art.Jewel(-12, -119, 3.6, "#3fc2ae");
                art.Jewel(12, -119, 3.6, "#8f74ee");
            },
        };
    }

    private static Shell StoneAge()
    {
        Material hair = new("#e07a38") { Shade = "#8a2a2c" }, fur = new("#eeb460") { Shade = "#a85a2c", Outline = "#84482c" };
        return new("stone_age", hair, fur, "#5f8f3f")
        {
            Pattern = art =>
            {
                // The points of a spot are multiples of its size, so all eight have one shape at
                // different scales, and At narrows those near the edge.
                foreach ((int turn, int y, double size) in new[] { (-56, -30, 5), (-24, -31, 6.4), (14, -27, 7.4), (48, -33, 6), (-42, -13, 6.4), (-6, -10, 5.4),
                    (30, -9, 6.4), (64, -16, 4) })
                    art.At(turn, y,
                        () => art.Dab(Blob((-size, .6), (-size * .2, -size * .8), (size, -size * .3), (size * .5, size * .8),
                            (-size * .6, size * .8)), "#a8602f"));
                art.Line("M-60 -52L-46 -44L-34 -50L-20 -40L-8 -47L6 -39L18 -47L32 -41L44 -50L60 -46", 5, "#fff2dc");
                art.Cover(Jagged(-62, (-70, 10), (-46, 2), (-20, 12), (4, 2), (30, 12), (56, 3), (78, 9)), hair, "#ffb070");
            },
            Tip = art =>
            {
                Material bone = new("#fff6e0") { Shade = "#c08a6a", Outline = "#8a5a48", Dusk = .18 };
                // The bone is drawn level about 0,0, and Place then tilts it by -7 degrees on top
                // of the egg. Its numbers are therefore not heights on the shell.
                using (art.Place(0, -119, -7))
                    art.Form("M-20 -6C-22 -15 -35 -13 -32 -3C-38 0 -37 11 -28 10C-24 13 -20 9 -19 6H19C20 9 24 13 28 10C37 11 38 0 32 -3" +
                        "C35 -13 22 -15 20 -6Z",
                        bone, 2.8, Glint("M-18 -3H16", 2.6, .9, .8), Shade(Oval(20, 8, 20, 6), .4, 2));
            },
        };
    }

    private static Shell Witch()
    {
        Material hair = new("#7a4ab5") { Shade = "#2a0f64" }, cloth = new("#573889") { Shade = "#1f0c4c", Outline = "#2c174c" };
        return new("witch", hair, cloth, "#5fae3a")
        {
            Pattern = art =>
            {
                // The hem fills from its zigzag down to y 10, below the foot, and the clip rounds
                // it off.
                art.Dab("M-60 -14L-44 -6L-32 -18L-20 -4L-8 -15L4 -3L16 -15L28 -4L40 -17L60 -6V10H-60Z", "#9ade52");
                foreach ((int turn, int y, double size) in new[] { (-48, -34, 5.4), (6, -24, 6), (50, -36, 5) })
                    art.At(turn, y, () => art.GoldStar(0, 0, size, new("#ffb52e") { Shade = "#d9502c" }));
                art.At(-22, -36, () => art.Moon(0, 0, 8, new("#ffb52e") { Shade = "#d9502c" }));
                art.Cover(Jagged(-62, (-70, 4), (-44, 13), (-16, 4), (12, 13), (40, 4), (66, 12)), hair, "#b578e8");
            },
            Tip = art =>
            {
                // The cone first, then the brim over its foot, then the buckle over the green
                // band. The brim is wider than the egg and slopes a little, from -104 on the left
                // to -102 on the right.
                art.Form("M-27 -108C-22 -124 -16 -146 -4 -158C8 -168 26 -166 31 -156C22 -158 18 -152 19 -144C22 -132 24 -120 27 -108Q0 -98 -27 -108Z",
                    cloth, 2.8, Glint("M-16 -120C-10 -138 -4 -150 6 -156", 4, .45, 1.6), Line("M-28 -112Q0 -102 28 -112", 7, "#9ade52"));
                art.Form("M-54 -104C-40 -116 -30 -108 -26 -106Q0 -98 26 -106C32 -110 42 -114 54 -102C36 -90 -34 -88 -54 -104Z", cloth, 2.8,
                    Glint("M-44 -104Q-20 -96 4 -97", 2.4, .45, 1));
                // The inner box in the cloth's colour makes the buckle seem open, so it should
                // keep following cloth.
                art.Form(Box(-6.5, -112, 13, 11, 2.5), Gold, 2.4, Dab(Box(-2.6, -108.6, 5.2, 4.4, 1), cloth));
            },
        };
    }

    private static Shell KawaiiEmo()
    {
        Material hair = new("#473d56") { Shade = "#170c24", Outline = "#261a34" }, pink = new("#ff6fb0") { Shade = "#9a1f7c", Outline = "#7a1f5c" };
        return new("kawaii_emo", hair, new("#443a54") { Shade = "#170c24", Outline = "#261a34" }, "#d03f8a")
        {
            Pattern = art =>
            {
                art.Dab(Eggs.Body, "#ff9fcc");
                art.Cover(Above(-15, 7, 6), new("#ff5fa8") { Outline = "#8a1f5c" });
                // Repeats the dress colour given to the Shell above, which has no local name. Both
                // have to be changed together. The pink put down before it stays in sight only
                // under -26.
                art.Dab(Above(-26), "#443a54");
                // Two crosses of lacing, one from -50 to -42 and one from -38 to -30.
                art.Line("M-10 -50L10 -42M10 -50L-10 -42M-10 -38L10 -30M10 -38L-10 -30", 3, "#ff8fc4");
                foreach (var turn in new[] { -46, 46 }) art.At(turn, -36, () => art.Dab(Heart(0, 0, 6.4), "#ff5fa8"));
                art.Cover(Above(-62, 5, 8), hair, "#ff6fb4");
            },
            Tip = art =>
            {
                foreach (var side in Sides)
                    art.Form($"M{side * 14} -116C{side * 30} -130 {side * 52} -124 {side * 54} -106" +
                        $"C{side * 56} -90 {side * 50} -78 {side * 58} -68C{side * 44} -68 {side * 36} -80 {side * 36} -92" +
                        $"C{side * 34} -102 {side * 24} -106 {side * 14} -108Z",
                        hair, 2.8, Line($"M{side * 26} -114Q{side * 44} -114 {side * 45} -96T{side * 50} -74", 3, "#ff5fa8"));
                // The bow hides the roots of both pigtails, which start at x 14, and the heart
                // covers its knot.
                art.Bow(0, -118, 24, pink);
                art.Form(Heart(0, -118, 7), White, 2.2, "#7a1f5c");
            },
        };
    }

    private static Shell KawaiiRainbow()
    {
        Material hair = new("#ff9fc8") { Shade = "#b04f9c" };
        return new("kawaii_rainbow", hair, new("#fff08a") { Shade = "#d98a5a", Outline = "#a8704c", Dusk = .2 }, "#3fa8e0")
        {
            Pattern = art =>
            {
                // Stripes from the foot up, 11 apart. Each fills all that is above its edge and
                // the next one covers it again, so just one strip of each colour is left.
                foreach ((int y, string? color) in new[] { (-2, "#c9a8f5"), (-13, "#9fc8ff"), (-24, "#9fe8c0"), (-35, "#fff08a"), (-46, "#ffc98a"),
                    (-57, "#ffa8b8") })
                {
                    art.Dab(Above(y, 7, 5), color);
                    // The same arguments as the fill, so the white line runs along the lower edge
                    // of the stripe.
                    art.Line(Above(y, 7, 5), 2, White, .9);
                }
                art.At(0, -26, () => art.GoldStar(0, 0, 11));
                art.Cover(Above(-66, 5, 7), hair, "#9fd8ff");
            },
            Tip = art =>
            {
                foreach (var side in Sides)
                    art.Form(Oval(side * 32, -109, 13.5), hair, 2.8, Gloss(Oval(side * 32 - 5, -114, 4.6, 3.4), .85, 1));
                // The rainbow is drawn after the buns, and the two clouds after it cover its feet.
                art.Rainbow(0, -110, 20);
                art.Cloudlet(-17, -110, 9.5, "#c9f5b8");
                art.Cloudlet(17, -110, 9.5, "#c9f5b8");
            },
        };
    }

    private static Shell KawaiiSheep()
    {
        Material wool = new("#fff6e6") { Shade = "#c08a8a", Outline = "#9a7468", Dusk = .14 }, horn = new("#e8b078") { Shade = "#9a4a3c" };
        // Wool serves as both Hair and Dress, so the egg's outline has one colour from top to
        // foot.
        return new("kawaii_sheep", wool, wool, "#7a9fe0")
        {
            Pattern = art =>
            {
                // Lowest tier first, as each fills everything above it. The step from -39 to -64
                // is 25 where the others are 17 to 19; the collar at -49 lies in that wider gap.
                foreach ((int y, int balls, string? tint) in new[] { (-5, 6, "#f7ddd0"), (-22, 5, "#fffaf0"), (-39, 6, "#ffeede"), (-64, 5, "#fffaf0"),
                    (-82, 6, "#ffeede") })
                    art.Cover(Above(y, balls, 12), new(tint) { Outline = "#c49a8c", Sun = .1, Dusk = .12 });
                art.Cover(Above(-101, 4, 9), new("#fffaf0") { Outline = "#c49a8c", Sun = .1, Dusk = .1 });
                art.Band(-49, 10, "#ffb0c4", 2, "#a8607c");
                art.Form(Oval(0, -38, 8), Gold, 2.4, Gloss(Oval(-3, -41, 3, 2), .95, .5));
                art.Line("M-5.5 -36.5H5.5M0 -36V-32", 2.2, "#8a3a2a");
            },
            Tip = art =>
            {
                // The tuft comes first and the ears and horns after it, so the horns curl in front
                // of both.
                art.Form("M-14 -110C-24 -112 -22 -124 -13 -124C-11 -136 6 -137 8 -128C17 -131 24 -120 15 -110Q0 -104 -14 -110Z", wool, 2.6);
                foreach (var side in Sides)
                {
                    art.Form($"M{side * 34} -90C{side * 48} -98 {side * 62} -92 {side * 64} -84C{side * 54} -76 {side * 42} -78 {side * 35} -82Z",
                        wool, 2.6, Dab(Oval(side * 50, -86, 8, 4), "#ffb0c4"));
                    art.Cord($"M{side * 18} -108C{side * 22} -126 {side * 46} -124 {side * 45} -108C{side * 44} -96 {side * 28} -98 {side * 32} -108",
                        8, horn, 13.4, "#84482c");
                    // Ridges and tip lines start on the horn's curve and use relative steps, with
                    // side on x only. They are placed by hand and do not follow if the horn moves.
                    art.Line($"M{side * 24} -117l{side * 2} -6M{side * 34} -119l{side * 1} -5M{side * 42} -113l{side * 6} -3" +
                        $"M{side * 40} -103l{side * 5} 4",
                        2, "#b0683c");
                }
            },
        };
    }

    extension(Drawing art)
    {
        // The jewel and pearls have fixed places that suit this one crown, so a change to the
        // numbers of Crown means moving them as well.
        private void Tiara(Color jewel)
        {
            art.Form(Crown(0, -109, 50, 34, 3), Gold, 2.8, Glint("M-20 -115H20", 3, .95, 1), Crease("M22 -130V-108", 7, .5, 3));
            art.Jewel(0, -120, 6, jewel);
            foreach ((int x, int y) in new[] { (-24, -135), (0, -145), (24, -135) }) art.Pearl(x, y, 4, "#fff0f4");
        }

        private void GoldBand(Color jewel, Material? metal = null)
        {
            // The band reaches 1 unit past the egg at both of its heights, about 27 at -111 and 33
            // at -103, so it hides the outline at the sides.
            double narrow = HalfWidth(-111) + 1, wide = HalfWidth(-103) + 1;
            art.Form($"M{-narrow} -111Q0 -99 {narrow} -111L{wide} -103Q0 -89 {-wide} -103Z", metal ?? Gold, 2.4,
                Glint("M-23 -107Q0 -95 22 -107", 1.8, .9, .5));
            // In the middle the curves bring the band's upper edge down to -105 and the lower one
            // to -96, which puts the jewel at -100 between them.
            art.Form(Oval(0, -100, 5.4), jewel, 2.2, Gloss(Oval(-1.5, -102, 1.9, 1.5), .95, .3));
        }

        private void CoralCrown(Material coral, Color outline)
        {
            // Five branches, the outer pairs first and the tallest last. A twig leaves each at
            // half height and points against the lean: the branch at 10 with lean 4 has it from 12
            // -121 to 6 -130. The upright middle one, with lean 0, gets its twig to the right.
            foreach ((int x, int tall, int lean) in new[] { (-19, 17, -7), (19, 17, 7), (-10, 26, -4), (10, 26, 4), (0, 34, 0) })
                art.Cord($"M{x} -108L{x + lean} {-108 - tall}M{x + lean * .5} {-108 - tall * .5}l{(lean > 0 ? -6 : 6)} -9", 4.6, coral, 9, outline);
            art.GoldBand("#fff4f8");
        }

        /// <summary>Icing that has run down and stopped, each drip at its own length.</summary>
        private void Drips(double y, double[] drips, Material icing)
        {
            Shape path = $"M-62 -140V{y}";
            // The visible half circle is shared out evenly by turn, 25.7 degrees each for seven
            // drips, and each drip ends where the next one starts. An empty array gives no round
            // edge, only a slanting line to the right side.
            for (var i = 0; i < drips.Length; i++)
            {
                ((double X, double Y) from, (double X, double Y) tip, (double X, double Y) to) = (On(-90 + 180.0 * i / drips.Length, y), On(-90 + 180 * (i + .5) / drips.Length, y + drips[i]),
                    On(-90 + 180.0 * (i + 1) / drips.Length, y));
                // Half the width as seen, so drips near the edge of the egg become slimmer by
                // themselves. The curves leave the edge level and reach the tip level, which
                // rounds the end. In the candy shell the fourth drip, 28 from -54, has its tip at
                // about -19, as On adds the sag.
                var wide = (to.X - from.X) / 2;
                path += $"L{from.X} {from.Y}C{from.X + wide * .2} {from.Y} {tip.X - wide * .8} {tip.Y} {tip.X} {tip.Y}" +
                    $"C{tip.X + wide * .8} {tip.Y} {to.X - wide * .2} {to.Y} {to.X} {to.Y}";
            }
            // Closes the shape up the right side and over the top, both outside the egg. No
            // strands are passed, so Cover gives it just an outline and the shaded colour.
            art.Cover(path + "L62 -60V-140Z", icing);
        }
    }
}
