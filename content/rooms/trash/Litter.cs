/*
 * Draws the small things that lie about to be picked up, from a sock to a coin. The list calls
 * Piece once for each, with a name, a shadow size and a lambda that paints the thing. Piece opens
 * the common canvas, lays the shadow, and runs the lambda inside a group of its own. The lambdas
 * therefore share one frame, with the ground near y 0 and the thing rising to negative y, and must
 * keep within that canvas.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What princesses drop. Friendly things: one picks them up gladly, and each pays a coin.</summary>
static class Litter
{
    /// <summary>
    /// Outline for crumbs, petal and apple. It is not the kit's Ink, which differs only in its
    /// capital letter.
    /// </summary>
    private static readonly Color ink = "#6d2f44";

    /// <summary>
    /// The array is built anew at each read, and each lambda runs at once inside Piece, not later.
    /// </summary>
    public static Drawing[] All =>
    [
        Piece("sock", 25, art =>
        {
            Shape sock = "M-12 -34C-4 -37 6 -36 12 -33C12 -22 12 -18 14 -13C22 -9 30 -8 31 -1C31 7 22 9 12 8C2 7 -6 5 -9 -2C-12 -10 -12 -22 -12 -34Z";
            // Stripes, toe and heel are drawn larger than the sock: the toe patch reaches x 39
            // while the sock ends at 31. Form is relied on to keep them within the outline.
            art.Form(sock, new("#8fd8f5") { Shade = "#2f5fb0", Outline = "#3a5a94" }, 2.8,
                Dab("M-20 -20L20 -17V-11L-20 -14ZM-20 -8L20 -5V1L-20 -2Z", "#ff9fc0"), Dab(Oval(28, 2, 11, 12), "#ffe27a"),
                Dab(Oval(-9, 4, 10, 8), "#ffe27a"), Shade(Oval(14, 10, 24, 8), .45, 3));
            // The cuff comes second so that it hides the sock's open upper edge at about -34.
            art.Form("M-14 -37C-6 -41 8 -40 14 -36L13 -28C6 -31 -6 -32 -14 -29Z", new("#fff6ea") { Outline = "#3a5a94", Dusk = .2 }, 2.6,
                Line("M-8 -39L-8 -30M-1 -40V-31M6 -39L6 -30", 1.8, "#c9b5d8"));
        }),
        Piece("cupcake", 25, art =>
        {
            // tipped over, with icing left in the paper
            using (art.Place(0, -14, -16))
            {
                art.Form("M-20 -9L14 -15Q21 -2 14 12L-20 8Q-24 0 -20 -9Z", new("#5fcfc4") { Shade = "#1f6a94" }, 2.8,
                    Line("M-22 -4L18 -8M-22 1L20 0M-22 6L18 7", 2.2, "#d5fff5", .85));
                // The icing's closing curve bends through nearly the same control point as the
                // paper's right edge, so the two meet without a gap. Change them together.
                art.Form("M13 -16C24 -22 32 -12 29 -6C34 0 30 9 24 9C22 15 15 15 13 12Q20 -2 13 -16Z", new("#ff9fc8") { Shade = "#b0408c" }, 2.8,
                    Gloss(Oval(20, -9, 3, 4), .9, 1));
            }
            // The crumbs are outside the turned block, so they stay level on the ground while the
            // cake leans.
            foreach ((int x, int y, double size) in new[] { (30, 2, 2.6), (-26, 3, 2.2), (35, -3, 2) }) art.Flat(Oval(x, y, size), "#ffc98a", 1.6, ink);
        }),
        Piece("candy-wrapper", 26, art =>
        {
            Material foil = new("#b98af5") { Shade = "#4a1f9c" };
            // Multiplying x by side mirrors one twisted end: 11 to 33 on the right becomes -11 to
            // -33 on the left. Both come before the sweet, which is wider than 11 and covers where
            // they start.
            foreach (var side in Sides)
                art.Form($"M{side * 11} -13L{side * 31} -24Q{side * 27} -17 {side * 33} -12Q{side * 28} -8 {side * 31} 0L{side * 11} -9Z", foil, 2.6,
                    Line($"M{side * 14} -11L{side * 28} -18M{side * 14} -11L{side * 27} -6", 1.8, "#f0dfff", .8));
            art.Form("M-14 -18C-8 -24 8 -24 14 -18C18 -13 17 -5 13 -2C6 3 -6 3 -13 -2C-17 -5 -18 -13 -14 -18Z", foil, 2.8,
                Line("M-10 -26L-2 6M2 -26L10 6", 5, "#ffe27a"), Shade(Oval(9, -2, 12, 7), .5, 3), Gloss(Oval(-7, -16, 5, 2.6), .95, 1));
        }),
        Piece("ribbon", 28, art =>
        {
            // out of somebody's hair
            Material silk = new("#ff7fa8") { Shade = "#a0206c" };
            // The two tails are painted first because the bow has to hide the place where they
            // meet.
            art.Form("M-4 -14C-12 -8 -22 -8 -30 2L-36 -1L-33 8L-21 6C-14 0 -4 0 2 -10Z", silk, 2.8, Glint("M-8 -8Q-18 -6 -27 3", 2.4, .8, .8));
            art.Form("M2 -12C10 -6 16 2 26 1L31 8L37 1L33 -6C22 -4 14 -10 8 -16Z", silk, 2.8, Glint("M8 -10Q18 -3 28 -2", 2.4, .8, .8));
            using (art.Place(1, -18, -8)) art.Bow(0, 0, 23, silk);
        }),
        Piece("paper", 25, art =>
        {
            // a crown of yellow paper that somebody sat on
            art.Form("M-27 -22L-18 -13L-13 -27L-4 -15L4 -31L11 -16L20 -25L22 -13L30 -18L25 0Q2 8 -23 1Z",
                new("#ffd95e") { Shade = "#d0602c", Outline = "#8a4a2a" }, 2.8, Crease("M-8 -18L-12 4M12 -17L8 5M20 -14L22 2", 2.6, .5, .8),
                Glint("M-20 -8L-10 -12M-2 -12L6 -16", 2.4, .9, .8));
            foreach ((int x, int y, string? color) in new[] { (-15, -4, "#ff6f9c"), (0, -3, "#4fc4bc"), (16, -5, "#8f70f0") }) art.Dab(Oval(x, y, 3.6), color);
        }),
        Piece("cup", 25, art =>
        {
            // a doll's tea cup on its side
            art.Cord("M-6 -28C-10 -42 12 -44 11 -31", 4, "#ffe6ef", 9, "#94407c");
            art.Form("M-22 -18C-22 -24 -16 -25 -12 -25C-2 -27 10 -32 20 -34V0C8 2 -4 -1 -12 -3C-18 -4 -22 -8 -22 -18Z",
                new("#fff3f6") { Shade = "#b0508c", Outline = "#94407c" }, 2.8, Shade(Oval(0, 0, 26, 8), .45, 3), Line("M12 -36V4", 4, "#ff9fc0"),
                Gloss(Oval(-10, -21, 5, 2.6), .95, 1));
            // The opening is an oval from y -34 to 0, the full height of the cup's right edge at x
            // 20, so it closes the side exactly.
            art.Form(Oval(21, -17, 8.4, 17), new("#ffd0e0") { Shade = "#a03a7c", Outline = "#94407c", Sun = 0 }, 2.8,
                Shade(Oval(24, -20, 6, 14), .5, 2), Dab(Oval(20, -2, 8, 7), "#c98a5a"));
            art.Dab(Heart(-4, -14, 6.4), "#ff6f9c");
            art.Form("M22 -1C30 -4 39 -2 38 2C32 6 22 5 19 2Z", new("#c98a5a") { Outline = "#7a4434", Dusk = .1 }, 2);
        }),
        Piece("rose", 28, art =>
        {
            // The stalk ends at -8, -10, under the head that is painted later at -14, -14.
            art.Cord("M30 0C16 2 6 -4 -8 -10", 3, "#7fc45a", 7, "#2f5f3c");
            art.Leaf(12, -2, 15, -60);
            art.Leaf(18, 0, 13, 30);
            art.RoseHead(-14, -14, 14, "#f0506f");
            art.Form("M2 3C2 -2 10 -3 12 1C11 5 4 6 2 3Z", "#ff9fb0", 1.8, ink);
        }),
        Piece("apple", 22, art =>
        {
            using (art.Place(0, -13, 18))
            {
                art.Cord("M0 -17Q0 -25 5 -28", 2.6, "#b5703c", 6.4, ink);
                // The whole core is filled with pale flesh, and two red patches leave peel at top
                // and bottom. In the middle the flesh shows from about y -10.5 to 9.
                art.Form("M-15 -16C-9 -20 -3 -18 0 -16C3 -18 9 -20 15 -16C16 -10 6 -8 6 0C6 8 15 9 13 15C8 20 3 17 0 16C-3 17 -8 20 -13 15" +
                    "C-15 9 -6 8 -6 0C-6 -8 -16 -10 -15 -16Z",
                    new("#fff3d0") { Shade = "#c0804c", Outline = ink, Dusk = .2 }, 2.8, Dab("M-20 -22H20V-13Q0 -8 -20 -13Z", "#f0445e"),
                    Dab("M-20 12Q0 6 20 12V22H-20Z", "#f0445e"));
                art.Dab(Oval(-1.6, 0, 1.6, 2.6) + Oval(2.4, 2, 1.5, 2.4), "#7a3f34");
            }
        }),
        Piece("feather", 28, art =>
        {
            art.Form("M-30 2C-20 -20 4 -28 31 -22C26 -8 4 2 -20 -1Z", new("#9fd0ff") { Shade = "#3a5ac0", Outline = "#4a64a8" }, 2.8,
                Glint("M-16 -10C-6 -18 8 -22 24 -21", 3, .8, 1.2), Line("M12 -28L6 -18M-2 -24L-4 -13M16 -16L12 -6M2 -12L2 -2", 2, "#5f80c0", .7));
            art.Line("M-33 5C-20 -6 0 -14 24 -19", 2.4, "#fffaf0");
        }),
        Piece("coin", 22, art =>
        {
            // lies flat: its edge shows below
            art.Form("M-21 -8V-3C-21 4 -10 8 0 8C10 8 21 4 21 -3V-8Z", new("#e2803a") { Outline = "#8a3a2a" }, 2.8);
            // The face ends at -8 + 11.5 = 3.5 and the darker edge below it at 8, which leaves 4.5
            // of thickness in view.
            art.Form(Oval(0, -8, 21, 11.5), new("#ffc23a") { Sun = .5, Dusk = .2 }, 2.8, "#8a3a2a",
                Glint("M-17 -10Q-10 -17 4 -17", 3, .95, .8, "#fffbe0"));
            art.Form(Oval(0, -8, 14, 7.2), new("#ffae2b") { Outline = "#d9792a" }, 1.8);
            // The crown is squashed to .56 of its height, close to the face's own 11.5 / 21 = .55,
            // so it seems to lie flat on the coin.
            using (art.Place(0, -5, 0, 1, .56)) art.Dab(Crown(0, 4, 17, 15, 2), "#fff0a8");
        }),
    ];

    /// <summary>
    /// Sets the common frame: x from -42 to 42, y from -46 to 12. The name serves as path and title
    /// alike. Shadow and thing are separate groups, so the thing can hop while its shadow stays.
    /// The widest shadow, 28 + 6 = 34 round x 2, ends at 36 and still fits.
    /// </summary>
    private static Drawing Piece(string name, double shadow, Action<Drawing> draw)
    {
        var art = new Drawing($"rooms/trash/{name}", 84, 58, name, left: -42, top: -46);
        using (art.Group("shadow", pivot: (2, 3))) art.ContactShadow(2, 3, shadow + 6, 6.5, .55);
        using (art.Group("piece", pivot: (0, 3))) draw(art);
        return art;
    }
}
