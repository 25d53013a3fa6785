/*
 * Draws a nail stand with polishes, lamp and two books, and three hanging picture frames that
 * share one builder. Both builders add shapes to a Drawing from back to front, so statement order
 * decides what covers what. Parts that can be shown, hidden or moved on their own sit in named
 * groups with a pivot at their foot, hinge or nail. The frame builder takes a number that picks
 * wood, outline, sample picture and ornaments, and that also goes into the drawing's and picture
 * group's names.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The nail stand with its two books, and frames for what children paint.</summary>
static class Salon
{
    /// <summary>
    /// Every read builds four new drawings. The numbers passed here end up in the names, so they
    /// must differ.
    /// </summary>
    public static Drawing[] All => [NailStand(), Frame(1), Frame(2), Frame(3)];

    private static Drawing NailStand()
    {
        var art = new Drawing("rooms/passages/nail-stand/nail-stand", 450, 392, "Nail stand", top: -12);
        art.ContactShadow(214, 354, 180, 18);
        using (art.Group("back"))
        {
            art.Form("M52 176V86C52 34 110 14 168 14C226 14 284 34 284 86V176Z", Lilac, 3.4, Shade(Box(250, 10, 40, 180, 4), .45, 12),
                Glint("M62 168V88C62 46 112 28 160 25", 6, .75, 2, "#f0e2ff"));
            art.Form("M72 176V92C72 52 120 36 168 36C216 36 264 52 264 92V176Z", new("#5a3d8c") { Shade = "#2f1450" }, 2.6,
                Dab(Oval(168, 170, 90, 30), "#ff9dd0", .5, 12));
            Color[] polishes = ["#ff5d92", "#ffb85c", "#7fdccb", "#8fb0ff", "#d08af0", "#8fb0ff", "#d08af0", "#ff8f7a", "#ffe06a", "#ff9dd0"];
            // The shelf heights 106 and 166 are used again as the feet of the bottles below;
            // change them together or the bottles float.
            foreach (var y in new[] { 106, 166 }) art.Form(Box(68, y, 200, 10, 4), Gold, 2.4, Glint($"M74 {y + 3}H262", 3, .95, .8));
            for (var i = 0; i < polishes.Length; i++)
            {
                // Five bottles to a shelf, 37 apart: i = 7 gives x 168 on the lower shelf and the
                // name bottle-8. There is room for ten colours; an eleventh would land on top of
                // bottle-6, since the row does not go beyond the second.
                double x = 94 + i % 5 * 37, y = i < 5 ? 106 : 166;
                using (art.Group($"bottle-{i + 1}", pivot: (x, y))) Polish(x, y, polishes[i]);
            }
            art.Bow(168, 16, 30, Rose);
            art.Jewel(168, 15, 10, Gold);
        }
        art.Mark("at-seat-1", 356, 352);

        using (art.Group("front"))
        {
            // The legs start at y 300, above the body's lower edge at 316, and are drawn first so
            // that the body hides their tops.
            foreach (var x in new[] { 64, 268 }) art.Form($"M{x - 12} 300H{x + 12}L{x + 7} 346Q{x} 353 {x - 7} 346Z", Gold, 2.7,
                Glint($"M{x - 5} 302V342", 4, .9, 1));
            art.Form("M38 204H296L286 306Q284 316 272 316H62Q50 316 48 306Z", new("#ffb3cc") { Shade = "#94386c" }, 3.5,
                Shade(Oval(280, 280, 50, 60), .45, 14), Gloss(Oval(62, 240, 8, 20), .8, 4));
            art.Form(Box(92, 226, 150, 36, 9), Cream, 2.8, Glint("M98 231H236", 3, 1, .8));
            art.Knob(167, 244, 7);
            art.Form(Box(92, 270, 150, 34, 9), Cream, 2.8, Glint("M98 275H236", 3, 1, .8));
            art.Knob(167, 287, 7);
            // The table top comes after body and drawers because it has to cover the body's upper
            // edge at y 204.
            art.Form(Box(26, 186, 284, 24, 10), Cream, 3.2, Crease("M30 208H306", 6, .5, 2), Glint("M34 192H302", 4, 1, 1));
            using (art.Group("cushion", pivot: (236, 188)))
            {
                art.Form("M196 186C192 168 206 162 236 162C266 162 280 168 276 186Q236 196 196 186Z", Raspberry, 3,
                    Gloss(Oval(220, 170, 14, 4), .9, 2), Shade(Oval(262, 184, 22, 8), .4, 4));
                art.Line("M200 184Q236 194 272 184", 3, Gold);
            }
        }
        using (art.Group("lamp", pivot: (288, 190)))
        {
            art.Cord("M288 188V140Q288 118 268 122", 5, Gold, 10, "#8a4a2c");
            art.Form("M246 138C244 118 258 106 272 112C286 116 288 128 282 142Z", Teal, 2.9, Gloss(Oval(260, 120, 6, 4), .95, 1));
            // The beam starts hidden. It widens from 36 units at the shade to 76 at the table,
            // while its colour fades from .9 to .1 on the way down.
            using (art.Group("light", pivot: (262, 140), hidden: true)) art.Dab("M246 138L216 172H292L282 142Z",
                Blend.Down((0, "#d9b0ff".Veil(.9)), (1, "#d9b0ff".Veil(.1))));
        }
        // appointments: a calendar that turns its own leaves
        using (art.Group("appointment-book", pivot: (84, 188)))
        {
            art.Form("M48 186L56 138H118L126 186Z", Royal, 2.9, Shade(Oval(116, 178, 20, 20), .4, 5));
            art.Form("M55 180L61 142H113L119 180Z", "#fffaf0", 2, "#8a4f86", Line("M66 156H108M64 166H110M63 175H111", 2.2, "#d9b0d0"),
                Dab(Heart(88, 165, 8), "#ff5d92"));
            // The pivot lies on the leaf's top edge, so it can turn over like a calendar page. It
            // covers the page below, and the rings are drawn afterwards to pass in front of it.
            using (art.Group("leaf", pivot: (87, 142))) art.Form("M61 142H113L117 166Q87 172 57 166Z", "#fff0f6", 2, "#8a4f86",
                Line("M66 150H108M64 158H110", 2.2, "#ff9dba"));
            foreach (var x in new[] { 70, 87, 104 }) art.Cord($"M{x} 146V134", 2.6, Gold, 6, "#8a4a2c");
        }
        using (art.Group("photo-book", pivot: (150, 188)))
        {
            art.Form("M128 188V146Q128 140 134 140H176Q182 140 182 146V188Z", new("#ff86ab") { Shade = "#94286c" }, 2.9,
                Glint("M134 146V184", 4, .8, 1), Crease("M130 186H180", 4, .5, 1.4));
            art.Form(Box(142, 149, 32, 25, 4), Cream, 2.1, Dab(Oval(158, 162, 9), "#ffc4a0"), Dab(Oval(155, 160, 1.6) + Oval(161, 160, 1.6), Ink));
            art.GoldStar(158, 181, 5);
        }
        return art;

        // Measured up from foot, the line the bottle stands on. With foot 106 the glass spans 84
        // to 106 and the cap 66 to 86; the cap is drawn second to cover the 2 units where they
        // meet.
        void Polish(double x, double foot, Color color)
        {
            art.Form(Box(x - 10, foot - 22, 20, 22, 7), color, 2.2, Gloss(Oval(x - 4, foot - 14, 2.6, 5), .95, .6));
            art.Form(Box(x - 5, foot - 40, 10, 20, 4), Cream, 2.2, Glint($"M{x - 2} {foot - 37}V{foot - 24}", 2.4, 1, .4));
        }
    }

    /// <summary>The picture is four wide and three high; a child's own painting takes its place.</summary>
    private static Drawing Frame(int number)
    {
        var art = new Drawing($"rooms/toys/picture-frame/frame-{number}", 270, 250, $"Picture frame {number}");
        // The pivot is at the nail, where the cord has its peak, so the whole frame can swing as
        // if hung there.
        using (art.Group("frame", pivot: (135, 22)))
        {
            art.Cord("M82 60L135 22L188 60", 3, Gold, 6.6, "#8a4a2c");
            art.Form(Oval(135, 20, 8), Gold, 2.4, Gloss(Oval(132, 17, 3, 2), .95, .5));
            art.Dab(Box(36, 62, 216, 170, 22), "#5b2350", .2, 7);
            Material wood = number switch { 1 => Gold, 2 => Lilac, _ => Rose };
            // The scalloped outline is made of relative curves that must add up to nothing. Six
            // steps of 31.6 lead from x 40 to 229.6 and six lead back, and four steps of 30 go
            // down and up again, so a changed count or step must be changed on the opposite side
            // too.
            Shape outside = number switch
            {
                1 => Box(28, 50, 214, 168, 18),
                2 => $"M40 52{Repeat(6, "q16 -14 31.6 0")}q20 0 18 20{Repeat(4, "q14 15 0 30")}q2 20 -18 20{Repeat(6, "q-16 14 -31.6 0")}q-20 0 -18 -20{Repeat(4, "q-14 -15 0 -30")}q-2 -20 18 -20Z",
                _ => "M135 62C170 30 244 40 246 96C250 150 230 196 135 228C40 196 20 150 24 96C26 40 100 30 135 62Z",
            };
            if (number == 3) outside = Polygon(30, (24, 46), (246, 46), (246, 222), (24, 222));
            art.Form(outside, wood, 3.5, Glint(outside, 12, .55, 2.5), Shade(Oval(220, 210, 60, 40), .45, 14));
            // The sheet is laid over solid wood, with no hole cut in it, and measures 160 by 120.
            // The backgrounds of the sample pictures reach past it and rely on Form to trim them.
            using (art.Group($"frame-{number}-picture"))
                art.Form(Box(55, 74, 160, 120, 5), "#fffaf0", 2.4, wood.Outline, number switch
                {
                    1 => [Dab("M50 150Q100 130 135 150T220 146V200H50Z", "#a8e08a"), Line("M96 166V140L120 118L144 140V166Z", 5, "#f0668f"),
                        Line(Oval(184, 102, 11), 5, "#ffb52e"), Line("M184 82v-5M200 90l4 -4M206 104h6M168 90l-4 -4", 4, "#ffb52e"),
                        Line("M60 98q10 -12 20 0t20 0", 4, "#8fc4ff")],
                    2 => [Dab("M50 70H220V200H50Z", "#e6f2ff"), Line("M135 178V138", 5, "#5fb86a"), Line(Oval(135, 118, 9), 6, "#ffb52e"),
                    Line(Oval(135, 98, 9) + Oval(154, 112, 9) + Oval(147, 134, 9) + Oval(123, 134, 9) + Oval(116, 112, 9), 5, "#ff7fae"),
                    Line("M135 166q14 -14 22 -4M135 170q-14 -14 -22 -4", 4, "#5fb86a")],
                    _ => [Dab("M50 70H220V200H50Z", "#fff0dc"), Line("M88 186L104 138H130L146 186Z", 5, "#b070e8"),
                    Line(Oval(117, 118, 17), 5, "#ffa07a"), Line("M102 104l4 -14l11 8l11 -8l4 14", 4, "#ffb52e"),
                    Dab(Oval(112, 117, 2) + Oval(122, 117, 2), "#4a2146"), Line("M112 124q5 4 10 0", 3, "#4a2146"),
                    Line("M176 134c-18 -12 -8 -28 0 -16c8 -12 18 4 0 16Z", 5, "#ff5d78")],
                });
            if (number == 1)
            {
                art.Form(Crown(135, 56, 48, 30, 4), Gold, 2.7, Glint("M116 51H154", 4, .95, 1));
                foreach ((int x, int y) in new[] { (42, 64), (228, 64), (42, 204), (228, 204) }) art.Jewel(x, y, 8, Raspberry);
            }
            else if (number == 2)
                foreach ((int x, int y, int size, string? color) in new[] { (44, 66, 17, "#ff9dba"), (226, 204, 17, "#ffd36b"), (62, 58, 11, "#fff0d8"),
                    (208, 212, 11, "#fff0d8") })
                {
                    art.Leaf(x, y, 26, x < 135 ? 60 : -120);
                    art.Blossom(x, y, size, color, "#f7a03a");
                }
            else
            {
                art.Bow(135, 50, 26, Teal);
                foreach ((int x, int y) in new[] { (39, 134), (231, 134), (135, 209) }) art.Jewel(x, y, 8, "#fff0d8");
            }
        }
        return art;
    }
}
