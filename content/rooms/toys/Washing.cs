/*
 * Draws three places to wash: a basin in a living tree, and one tub in two glazes. Sink and
 * Bathtub each open a Drawing, paint it from back to front and return it, so the order of
 * statements decides what covers what. Both paint the far side of the vessel and its water first
 * and the near side later, so that things painted in between seem to be inside. Alternative eyes
 * and mouths, running water and bubbles wait in named groups that start hidden. Jet, Foam and Duck
 * are local helpers that paint into the picture being built.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Where princesses get clean: a basin grown out of a friendly tree, and tubs like half an egg.</summary>
static class Washing
{
    private static readonly Material water = new("#8fdcf5") { Shade = "#2f7ac8", Outline = "#2f6f9c" };

    /// <summary>
    /// Each read runs the methods again and gives new drawings. The two tubs differ only in name,
    /// title, glaze and inner colour, and the name also becomes the last part of the picture's
    /// path.
    /// </summary>
    public static Drawing[] All => [Sink(), Bathtub("bathtub", "Bathtub", Rose, "#ffc4d6"), Bathtub("porcelain", "Blue bath", new("#7fb4f0") { Shade = "#2f3f9c", Outline = "#3f4a94" }, "#cfe4fb")];

    private static Drawing Sink()
    {
        // With left at -6 and a width of 346, x runs from -6 to 340. The leftmost ball of leaves
        // begins at 34 - 32 = 2, and its thick outline needs the few units beyond 0.
        var art = new Drawing("rooms/toys/sink/sink", 346, 400, "Tree sink", left: -6);
        var bark = new Material("#c98a5c") { Shade = "#6a2f4a", Outline = "#6a3340" };
        art.ContactShadow(140, 376, 124, 16);

        using (art.Group("crown", pivot: (112, 150)))
        {
            (int X, int Y, int Size)[] balls = [(60, 104, 46), (112, 66, 56), (170, 92, 48), (34, 140, 32), (196, 134, 30), (114, 122, 56)];
            // The dark balls with their outlines are all laid down before any leaf colour. The
            // second pass then covers the outlines inside the crown, and only a rim round the
            // whole remains; in a single loop each ball would keep its own ring.
            foreach ((int x, int y, int size) in balls) art.Flat(Oval(x, y, size), "#2f6f5c", 6.4, "#2f6f5c");
            Paint leaves = Blend.Between(40, 20, 190, 190, (0, "#c9f0a0"), (.4, "#7fd08a"), (1, "#3fa08c"));
            foreach ((int x, int y, int size) in balls) art.Dab(Oval(x, y, size), leaves);
            // Only the first three balls catch the light, so their place in the array matters. For
            // (60, 104, 46) the spot lies at 48.5, 85.6, up and to the left of the middle.
            foreach ((int x, int y, int size) in balls[..3]) art.Dab(Oval(x - size * .25, y - size * .4, size * .45, size * .26), "#f2ffd0", .7, 5);
            art.Dab("M22 148Q60 176 112 158Q170 178 214 136Q220 170 190 166Q112 196 34 172Z", "#1f6f7a", .3, 8);
            foreach ((int x, int y) in new[] { (52, 132), (92, 92), (146, 122), (176, 74), (124, 40), (190, 142) })
                art.Line($"M{x - 9} {y - 3}q5 8 10 2q5 6 10 -2", 2.6, "#3a9a80", .8);
            foreach ((int x, int y, int size, string? color) in new[] { (44, 84, 10, "#ffb3cf"), (156, 50, 11, "#ffd0e0"), (196, 110, 9, "#ffb3cf"),
                (84, 46, 8, "#fff0d8") })
                art.Blossom(x, y, size, color, "#ffd25a");
        }

        using (art.Group("trunk"))
        {
            // Comes after the crown, because the lowest leaves reach down to 122 + 56 = 178 while
            // the trunk begins near 150 and has to stand in front of them.
            art.Form("M66 150C72 196 66 250 52 300C44 336 26 356 18 374Q52 368 66 380Q112 388 160 378Q176 366 206 374C194 350 176 330 170 300C158 250 156 196 162 150Q114 136 66 150Z",
                bark, 3.4,
                Shade("M136 130C134 220 150 310 200 392H230V130Z", .5, 12), Glint("M76 156C82 206 74 262 58 306", 9, .6, 4, "#ffe0b0"),
                Shade(Oval(114, 152, 60, 18), .55, 8),
                Crease("M96 336Q92 356 80 374M138 336Q144 358 152 372M84 176Q88 188 82 200M148 180Q142 190 148 202M92 292Q98 304 90 322M134 284Q128 298 136 316",
                3.6, .42, .8));
            art.Dab(Oval(87, 236, 9, 6), "#ff8a8a", .55, 2.5);
            art.Dab(Oval(143, 236, 9, 6), "#ff8a8a", .55, 2.5);
        }
        // One pair of eyes and one mouth start visible and the others hidden. Whoever shows
        // another look must hide the current one too, since they are painted on the same spot.
        using (art.Group("face", pivot: (115, 226)))
        {
            using (art.Group("eyes", pivot: (115, 214)))
                foreach (var x in new[] { 97, 133 })
                {
                    // Pupil and highlight are shifted the same way in both eyes, not mirrored, so
                    // that both look in one direction.
                    art.Form(Oval(x, 214, 9, 11), "#fffaf0", 2.4, bark.Outline);
                    art.Dab(Oval(x + 1, 216, 6.4, 8), "#5a2f4a");
                    art.Dab(Oval(x - 1.4, 212, 2.6, 3), White);
                }
            // The arcs span 87 to 107 and 123 to 143, which is 10 to each side of the open eyes at
            // 97 and 133. Move one and the other must follow, here and in the happy eyes.
            using (art.Group("eyes-closed", hidden: true)) art.Line("M87 215Q97 223 107 215M123 215Q133 223 143 215", 4.2, bark.Outline);
            using (art.Group("eyes-happy", hidden: true)) art.Line("M87 218Q97 206 107 218M123 218Q133 206 143 218", 4.4, bark.Outline);
            using (art.Group("mouth")) art.Line("M105 238Q115 247 125 238", 4, bark.Outline);
            using (art.Group("mouth-open", hidden: true))
                art.Form("M101 235Q115 239 129 235Q128 254 115 254Q102 254 101 235Z", "#a8305c", 2.6, bark.Outline,
                    Dab(Oval(115, 253, 9, 6), "#ff8fa8"));
            using (art.Group("mouth-o", hidden: true)) art.Form(Oval(115, 243, 6.5, 7.5), "#a8305c", 2.6, bark.Outline);
        }

        // the tap is low: above it is her face
        using (art.Group("tap", pivot: (166, 246)))
        {
            art.Form("M150 232C170 222 204 222 208 242V250H190V246C188 238 172 240 154 250Z", Gold, 2.7,
                Glint("M156 235C176 226 200 228 203 246", 4, .9, 1.2), Crease("M156 250Q178 236 190 248", 5, .5, 1.6));
            art.Form(Heart(172, 220, 9), Raspberry, 2.3, Gloss(Oval(168, 216, 3, 2), .95, .4));
        }
        // The spout's mouth runs from 190 to 208, so its middle is 199. The mark, the drop and the
        // jets are centred there and have to move with the tap.
        art.Mark("at-tap", 199, 252);
        art.Mark("at-seat-1", 268, 374);

        // hands reach into the basin: its near side hides them a little
        using (art.Group("basin-back"))
        {
            // The rim spans 196 - 62 = 134 to 258, the same ends as the arc that starts the near
            // side below. The two halves meet only while these numbers agree.
            art.Form(Oval(196, 272, 62, 14), "#fff4e0", 2.8, "#8a4f86");
            art.Form(Oval(196, 274, 52, 10), water, 1.8, Gloss(Oval(178, 271, 16, 3), .9, 1), Shade(Oval(222, 280, 26, 6), .4, 2));
        }
        using (art.Group("drop", pivot: (199, 252), hidden: true))
            art.Form("M199 250C204 258 206 261 206 264A7 7 0 0 1 192 264C192 261 194 258 199 250Z", water, 1.8, Gloss(Oval(197, 263, 2, 2.6), 1, .3));
        // Two frames of one jet. The first is visible inside its hidden parent, so showing the
        // parent alone already gives water; swapping the two makes it run.
        using (art.Group("water", hidden: true))
        {
            using (art.Group("water-1")) Jet("M192 250H206C207 262 206 270 210 280H188C192 270 191 262 192 250Z", "M202 254V264M200 268V278");
            using (art.Group("water-2", hidden: true)) Jet("M192 250H206C205 262 208 270 208 280H186C190 270 193 262 192 250Z",
                "M202 260V270M196 266V276");
        }
        using (art.Group("front"))
        {
            // The arc takes the lower half of the rim's oval, down to 272 + 14 = 286, and so
            // leaves the water above it in view.
            art.Form("M134 272A62 14 0 0 0 258 272C258 306 232 320 214 322H178C160 320 134 306 134 272Z", Cream, 3.2,
                Shade(Oval(238, 306, 34, 30), .5, 9), Glint("M142 286Q196 300 248 286", 5, .95, 1.4), Gloss(Oval(156, 300, 9, 12), .9, 4));
            foreach ((int x, string? color) in new[] { (164, "#ff9dba"), (196, "#ffd36b"), (228, "#8fe0cf") }) art.Flat(Heart(x, 304, 6.5), color, 1.6,
                "#a8687c");
            art.Form("M180 320H212C210 340 212 356 222 372Q196 382 170 372C180 356 182 340 180 320Z", bark, 3, Shade(Box(202, 318, 30, 66, 4), .5, 6),
                Glint("M186 324C188 344 184 358 178 370", 4, .6, 1.6));
            // Covers y 317 to 325 and thereby the seam where the bowl, ending at 322, meets the
            // foot, starting at 320.
            art.GoldBar(176, 317, 40, 8);
        }
        // The foam leaves a gap from 177 + 8 = 185 to 221 - 9 = 212, and the jet, 186 to 210 at
        // its widest, falls through it.
        using (art.Group("foam", hidden: true))
            foreach ((int x, int y, int size) in new[] { (150, 270, 8), (163, 264, 11), (177, 269, 8), (221, 268, 9), (234, 264, 11), (246, 270, 7) })
                art.Form(Oval(x, y, size), new("#ffffff") { Outline = "#8fa8d8", Dusk = .14 }, 1.6,
                    Gloss(Oval(x - size * .3, y - size * .35, size * .35, size * .25), 1, .4));
        return art;

        void Jet(Shape jet, Shape ripples) => art.Form(jet, water, 1.6, Glint("M195 252V278", 3, .95, .4), Line(ripples, 2, "#dff8ff"));
    }

    private static Drawing Bathtub(string name, string title, Material glaze, Color inside)
    {
        var art = new Drawing($"rooms/toys/bathtub/{name}", 380, 330, title);
        art.ContactShadow(196, 306, 160, 17);
        // The feet come first, as the tub reaches down to 292 and must hide their tops at 270.
        foreach (var x in new[] { 92, 288 })
            art.Form($"M{x - 20} 270C{x - 24} 288 {x - 18} 300 {x} 302C{x + 18} 300 {x + 24} 288 {x + 20} 270Z", Gold, 2.6,
                Gloss(Oval(x - 7, 284, 5, 7), .95, 1, "#fffbe0"));

        using (art.Group("back"))
        {
            // The inside has its own colour but borrows the glaze's shade, which ties the two
            // together in either version.
            art.Form("M36 150C40 118 340 118 344 150L340 190H40Z", new(inside) { Shade = glaze.Shade }, 3.2, Shade(Oval(190, 176, 150, 24), .5, 9));
            art.Cord("M300 134V92C300 70 262 70 262 92V98", 9, Gold, 14, "#8a4a2c");
            art.Line("M298 130V92C298 74 270 72 264 88", 2.8, "#fff6c4");
            art.Form(Oval(262, 100, 15, 6), Gold, 2.4);
            foreach ((int x, Material? color) in new[] { (284, Raspberry), (316, Sky) }) art.Jewel(x, 124, 8, color);
            art.Form(Oval(190, 168, 146, 22), water, 2.4, Gloss(Oval(120, 160, 50, 6), .8, 3), Shade(Oval(270, 178, 80, 12), .35, 6));
        }
        art.Mark("at-seat-1", 186, 244);
        art.Mark("at-bubbles", 186, 160);

        using (art.Group("front"))
        {
            // The duck floats between two rows of foam. Its belly ends at 172 + 12 = 184, and the
            // front row, rising to about 167 there, hides most of it. The near wall then covers
            // the foam's lower half.
            using (art.Group("foam-back", pivot: (190, 170))) Foam([(74, 166, 17), (104, 174, 20), (140, 180, 16), (236, 180, 18), (270, 174, 21),
                (304, 166, 17)]);
            using (art.Group("duck", pivot: (306, 170))) Duck(306, 172);
            using (art.Group("foam", pivot: (190, 186))) Foam([(60, 180, 15), (88, 186, 20), (122, 190, 23), (160, 192, 19), (196, 191, 24),
                (232, 191, 19), (266, 189, 22), (298, 184, 17), (322, 180, 12)]);
            art.Form("M30 172Q190 210 350 172C352 236 318 288 262 292H118C62 288 28 236 30 172Z", glaze, 3.6,
                Shade(Oval(300, 258, 110, 60), .5, 18), Shade(Oval(190, 196, 170, 10), .4, 5),
                Gloss(Oval(82, 222, 17, 26), .8, 7, "#fff0ea"),
                Dab(Heart(190, 246, 26), "#fff0d8", .95), Dab(Star(116, 240, 13), "#ffd98a", .95), Dab(Star(264, 240, 13), "#ffd98a", .95),
                Dab(Oval(82, 268, 5) + Oval(298, 268, 5) + Oval(150, 274, 5) + Oval(230, 274, 5), inside));
            // In the middle the rim's band runs from 184 to 203, since a curve of this kind gets
            // halfway to its control point. That hides the wall's upper edge, which passes there
            // at 191.
            art.Form("M22 164Q190 204 358 164Q364 178 354 184Q190 222 26 184Q16 178 22 164Z", Gold, 3,
                Glint("M28 170Q190 208 350 171", 5, .95, 1.4), Crease("M28 186Q190 224 352 186", 5, .5, 2));
        }
        // Each bubble is a group with its number in the name and its own middle as pivot, so one
        // can grow or vanish without shifting the rest.
        using (art.Group("bubbles", hidden: true))
            foreach ((int i, int x, int y, int size) in new[] { (1, 92, 150, 13), (2, 136, 164, 8), (3, 250, 162, 10), (4, 292, 146, 15), (5, 190, 172, 7) })
                using (art.Group($"bubble-{i}", pivot: (x, y)))
                {
                    art.Dab(Oval(x, y, size), Blend.Round((0, "#ffffff".Veil(.1)), (.7, "#bfe8ff".Veil(.45)), (1, "#ff9de0".Veil(.7))));
                    art.Line(Oval(x, y, size), 1.8, "#8f8ae0", .8);
                    art.Dab(Oval(x - size * .35, y - size * .4, size * .28, size * .2), White);
                }
        return art;

        void Foam((int X, int Y, int Size)[] balls)
        {
            foreach ((int x, int y, int size) in balls) art.Flat(Oval(x, y, size), "#8f9fd8", 4.6, "#8f9fd8");
            // The blend is fixed to y 150 to 206 of the picture, not to each ball, so both rows of
            // foam share one light.
            Paint white = Blend.Between(0, 150, 0, 206, (0, "#ffffff"), (.6, "#f4f4ff"), (1, "#c9c6f0"));
            foreach ((int x, int y, int size) in balls) art.Dab(Oval(x, y, size), white);
            foreach ((int x, int y, int size) in balls) art.Line($"M{x - size * .5} {y - size * .2}Q{x - size * .4} {y - size * .6} {x} {y - size * .62}",
                2.4, White);
        }

        // The coordinates are offsets from x, y, a point low in the body: the head is centred 16
        // above it and the belly ends 12 below.
        void Duck(double x, double y)
        {
            Material yellow = new("#ffd84a") { Shade = "#d9702c", Outline = "#9a5a2a" };
            art.Form($"M{x - 24} {y - 4}C{x - 16} {y + 4} {x - 10} {y - 4} {x - 2} {y - 6}C{x + 14} {y - 8} {x + 22} {y + 4} {x + 12} {y + 12}H{x - 14}C{x - 24} {y + 10} {x - 26} {y + 2} {x - 24} {y - 4}Z",
                yellow, 2.4);
            art.Form(Oval(x + 4, y - 16, 12), yellow, 2.4, Gloss(Oval(x, y - 22, 4, 3), .9, .8));
            art.Flat($"M{x + 13} {y - 17}Q{x + 25} {y - 18} {x + 24} {y - 11}Q{x + 17} {y - 9} {x + 13} {y - 12}Z", "#ff8a4a", 2, "#9a4a2a");
            art.Dab(Oval(x + 8, y - 18, 2, 2.8), Ink);
        }
    }
}
