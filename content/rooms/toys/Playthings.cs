/*
 * Builds four drawings: a round walker, a flying carpet, a hot-air balloon and a bow shooting
 * range. Every builder starts a Drawing, adds shapes to it step by step and returns it; later
 * shapes cover earlier ones, so the order of statements decides what lies in front. Named groups
 * are opened with using and end with their scope, so nesting decides which parts belong together.
 * Local functions share the enclosing method's art and add to whichever group is open when they
 * are called. The at-seat-1 mark gives the spot for the rider or archer.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Toys that carry a princess about, and one to aim at.</summary>
static class Playthings
{
    /// <summary>
    /// Builds four new drawings on each read, because nothing is stored; keep the result if it is
    /// needed more than once.
    /// </summary>
    public static Drawing[] All => [Walker(), Carpet(), Balloon(), ShootingRange()];

    private static Drawing Walker()
    {
        var art = new Drawing("rooms/toys/walker/walker", 310, 230, "Walker");
        Material shell = new("#7fd8d4") { Shade = "#1f6f90", Outline = "#1f6478" };
        art.ContactShadow(162, 208, 142, 16);
        // These two wheels come first and are smaller and higher (size 12 at y 172, against 16 at
        // y 204), so they read as the far pair and the seat ring covers part of them.
        Wheel("wheel-3", 82, 172, 12);
        Wheel("wheel-4", 228, 172, 12);

        using (art.Group("back"))
        {
            // Sweep flag 1 takes the arc over the top, so this band follows the far half of the
            // ellipse; the front group uses flag 0 for the near half. The width of 262 is twice
            // the radius 131, which makes it exactly a half.
            art.Form("M24 178A131 32 0 0 1 286 178V190A131 32 0 0 0 24 190Z", new("#9a7ae0") { Shade = "#3d1f78" }, 2.8,
                Shade(Oval(220, 160, 90, 24), .4, 8));
            foreach (var x in new[] { 74, 236 }) art.Cord($"M{x} 84V156", 8, Gold, 13, "#8a4a2c");
            art.Form("M32 82A123 29 0 0 1 278 82V104A123 29 0 0 0 32 104Z", new("#4fb0b8") { Shade = "#124a68", Outline = shell.Outline }, 3,
                Shade(Oval(210, 84, 90, 26), .45, 9));
            art.Form("M24 80A131 34 0 0 1 286 80L274 82A119 27 0 0 0 36 82Z", Cream, 2.6, Glint("M34 74Q155 30 276 74", 2.6, 1, .6));
        }
        art.Mark("at-seat-1", 155, 194);

        using (art.Group("front"))
        {
            foreach (var x in new[] { 48, 262 })
            {
                // The test against 155, the middle of the walker, turns the bulge outward on both
                // sides: the post at 48 bends towards 38 and ends at 42, the one at 262 bends
                // towards 272 and ends at 268.
                art.Cord($"M{x} 108Q{x + (x < 155 ? -10 : 10)} 144 {x + (x < 155 ? -6 : 6)} 180", 10, Gold, 16, "#8a4a2c");
                // The highlight is not mirrored: it stays 2 units left of its post on both sides,
                // so the light seems to come from the left.
                art.Line($"M{x - 2} 112Q{x + (x < 155 ? -12 : 8)} 144 {x + (x < 155 ? -8 : 4)} 176", 3, "#fff6c4");
            }
            art.Form("M24 178A131 32 0 0 0 286 178V192A131 32 0 0 1 24 192Z", Lilac, 3.2, Glint("M30 188Q155 226 280 188", 4, .8, 1.4, "#f0e2ff"),
                Crease("M28 198Q155 236 282 198", 7, .5, 3));
            Wheel("wheel-1", 54, 204, 16);
            Wheel("wheel-2", 256, 204, 16);

            art.Form("M25 84A130 34 0 0 0 285 84V104A130 36 0 0 1 25 104Z", shell, 3.2,
                Shade(Oval(262, 116, 66, 34), .5, 12), Glint("M28 98Q155 146 282 98", 5, .85, 1.8), Gloss(Oval(56, 108, 14, 8), .7, 4));
            art.Form("M24 80A131 34 0 0 0 286 80L274 78A119 27 0 0 1 36 78Z", Cream, 2.8, Glint("M32 88Q155 124 278 88", 2.6, 1, .6));
            // The x values pair up around 155 (68 with 242, 100 with 210), and the gap in the
            // middle leaves room for the spinner star.
            foreach ((int x, int y, string? color) in new[] { (68, 118, "#ff86ab"), (100, 126, "#ffd36b"), (210, 126, "#b79cf2"),
                (242, 118, "#ff9d7c") }) art.Pearl(x, y, 8.5, color);
        }
        using (art.Group("spinner", pivot: (155, 127))) art.GoldStar(155, 127, 21);
        using (art.Group("bell-left", pivot: (34, 74))) Bell(34, 74, -6);
        using (art.Group("bell-right", pivot: (276, 74))) Bell(276, 74, 6);
        return art;

        // The scope declared on the first line lives until the method ends, so rim, ring, spokes
        // and hub all land in the named group. Its pivot is the hub, so the wheel can turn in
        // place. The inner sizes scale with size: at 16 the ring has radius 9.6 and the spokes
        // reach 8 from the hub.
        void Wheel(string name, double x, double y, double size)
        {
            using Drawing.Scope _ = art.Group(name, pivot: (x, y));
            art.Form(Oval(x, y, size), Raspberry, 3, Line(Oval(x, y, size * .6), size * .22, "#ffe3b0"),
                Line($"M{x - size * .5} {y}H{x + size * .5}M{x} {y - size * .5}V{y + size * .5}", size * .2, "#ffe3b0"));
            art.Dab(Oval(x, y, size * .26), Gold);
        }

        // The sign of turn picks the side the bell leans to, its amount how far. For the left one,
        // x 34 with turn -6 bends the stem towards 28 and puts the heart at 22.
        void Bell(double x, double y, double turn)
        {
            art.Cord($"M{x} {y + 4}Q{x + turn} {y - 16} {x + turn * 2} {y - 26}", 4, Gold, 8, "#8a4a2c");
            art.Form(Heart(x + turn * 2, y - 38, 13), Rose, 2.6, Gloss(Oval(x + turn * 2 - 5, y - 43, 4, 3), .95, .6));
        }
    }

    private static Drawing Carpet()
    {
        // The nose tassels reach to about x -3, so the drawing needs space left of 0, which the
        // negative left edge gives.
        var art = new Drawing("rooms/toys/flying-carpet/flying-carpet", 440, 180, "Flying carpet", left: -14);
        // The shadow stays outside the carpet group, so moving that group does not take the shadow
        // along.
        using (art.Group("shadow", pivot: (214, 150))) art.ContactShadow(214, 150, 168, 13, .4);
        // three pieces of one cloth: at the seams they overlap and have no outline
        Paint cloth = Blend.Between(0, 30, 0, 140, (0, "#a878f0"), (.45, "#7f4ad0"), (1, "#5a2aa0"));
        using (art.Group("carpet", pivot: (210, 84)))
        {
            using (art.Group("tail", pivot: (318, 86)))
            {
                // Tassels go in before their piece so that the cloth covers the ends where they
                // are tied on.
                Tassels(396, 42, 416, 104, 1);
                // The first two paths differ only in the closing Z: the fill needs the closed
                // shape, while the edge line stays open along the seam between (318, 124) and
                // (310, 60).
                Piece("M310 60C344 49 372 32 396 40L416 104C392 100 360 112 318 124Z", "M310 60C344 49 372 32 396 40L416 104C392 100 360 112 318 124",
                    "M310 73C346 61 370 46 391 52M318 112C356 100 384 90 404 91", "M312 82C348 70 368 56 388 62M316 103C352 91 380 80 400 82");
            }
            using (art.Group("nose", pivot: (106, 86)))
            {
                Tassels(24, 28, 6, 90, -1);
                Piece("M114 60C84 50 52 20 24 26L6 90C38 86 72 112 106 124Z", "M114 60C84 50 52 20 24 26L6 90C38 86 72 112 106 124",
                    "M112 72C82 62 50 32 28 38M108 113C74 102 42 76 12 78", "M112 82C80 72 48 42 30 48M108 103C76 93 44 66 16 68");
            }
            art.Line("M108 124Q212 166 316 124", 4, "#ff86ab");
            // The middle piece comes after tail and nose and covers their inner ends by 14 units
            // along the top (100 against 114, 324 against 310) and by 8 along the bottom. Without
            // that overlap a gap could open when an end piece tilts about its pivot.
            art.Dab("M100 56Q212 92 324 56L326 124Q212 158 98 124Z", cloth);
            art.Line("M98 68Q212 105 326 68M98 110Q212 146 326 110", 6, Gold);
            art.Line("M98 78Q212 115 326 78M98 100Q212 136 326 100", 2.4, "#ff9dba");
            art.Dab(Oval(300, 124, 60, 20), "#2f1468", .25, 9);
            foreach ((int x, int y) in new[] { (136, 99), (288, 99) }) art.Form(Heart(x, y, 10), Rose, 2);
            art.Form(Star(212, 112, 17, .6, 8), Gold, 2.2, Gloss(Oval(206, 106, 5, 3), .9, 1));
            art.Dab(Oval(140, 70, 36, 5), White, .35, 4);
            // Two open strokes along the long sides; a line down either short side would make the
            // seam visible.
            art.Line("M104 57Q212 92 320 57M98 121Q212 157 326 121", 3.2, "#3d1a6a");
            art.Mark("at-seat-1", 214, 112);
        }
        using (art.Group("wind", hidden: true))
            foreach ((int i, int x, int y, int length) in new[] { (1, 60, 128, 70), (2, 190, 158, 90), (3, 300, 134, 60) })
                using (art.Group($"wind-{i}", pivot: (x, y))) art.Line($"M{x} {y}q{length * .5} -8 {length} 0", 4, White, .75);
        return art;

        // The dark edge goes on last so that it lies over the cloth's rim and the ends of the
        // stripes.
        void Piece(Shape whole, Shape edge, Shape gold, Shape rose)
        {
            art.Dab(whole, cloth);
            art.Line(gold, 6, Gold);
            art.Line(rose, 2.4, "#ff9dba");
            art.Line(edge, 3.2, "#3d1a6a");
        }

        // The added half keeps tassels off the corners: the five sit at .1, .3, .5, .7 and .9 of
        // the way, so the first on the tail is at (398, 48.2). A side of 1 points them right, -1
        // left.
        void Tassels(double x1, double y1, double x2, double y2, int side)
        {
            for (var i = 0; i < 5; i++)
            {
                double x = x1 + (x2 - x1) * (i + .5) / 5, y = y1 + (y2 - y1) * (i + .5) / 5;
                art.Cord($"M{x} {y}q{side * 7} 2 {side * 11} 9", 5, Gold, 9, "#8a4a2c");
            }
        }
    }

    /// <summary>The balloon is an egg in the house colours; the basket hides her up to the waist.</summary>
    private static Drawing Balloon()
    {
        var art = new Drawing("rooms/toys/hot-air-baloon/hot-air-baloon", 330, 620, "Hot-air balloon");
        using (art.Group("shadow", pivot: (168, 600))) art.ContactShadow(168, 600, 96, 13);
        using (art.Group("balloon", pivot: (165, 440)))
        {
            using (art.Group("envelope", pivot: (165, 270)))
            {
                Shape egg = "M165 10C262 10 316 80 314 150C312 214 244 258 206 286H124C86 258 18 214 16 150C14 80 68 10 165 10Z";
                // The stripes reach past the egg (y 0 to 290, against 10 to 286), so this relies
                // on Form to cut its touches at the outline. Seams, shade and gloss come after the
                // stripes in the list because they must lie on top of them.
                art.Form(egg, "#ff8fb0", 3.6, "#94305c",
                    Dab("M165 0C120 20 96 90 98 160C100 220 124 262 140 290H124C70 262 10 214 10 150C8 80 70 0 165 0Z", "#fff0d8"),
                    Dab("M165 0C134 20 126 90 128 160C130 220 140 262 148 290H182C190 262 200 220 202 160C204 90 196 20 165 0Z", "#fff0d8"),
                    Dab("M165 0C70 0 8 80 10 150C12 200 60 240 124 290L112 250C60 210 40 190 42 150C44 80 90 20 165 0Z", "#8f6ae6"),
                    Dab("M165 0C260 0 322 80 320 150C318 200 270 240 206 290L218 250C270 210 290 190 288 150C286 80 240 20 165 0Z", "#8f6ae6"),
                    Dab("M165 0C210 20 234 90 232 160C230 220 206 262 190 290L212 270C262 232 268 200 266 150C262 80 220 20 165 0Z", "#fff0d8"),
                    Crease("M165 8C96 30 60 90 64 160C68 220 110 262 132 288M165 8C134 30 120 90 122 160C124 220 140 262 150 288M165 8C196 30 210 90 208 160C206 220 190 262 180 288M165 8C234 30 270 90 266 160C262 220 220 262 198 288",
                    2.6, .35, .8, "#8a2f6c"),
                    Shade(Oval(274, 190, 70, 120), .42, 24, "#5a1f7a"), Gloss(Oval(86, 82, 24, 40), .8, 12),
                    Glint("M40 190Q70 240 128 280", 7, .5, 4, "#ffd2b0"));
                art.Form(Crown(165, 146, 88, 62, 6), Gold, 3, Glint("M126 136H204", 7, .9, 2), Gloss(Oval(146, 104, 8, 8), .9, 2));
                foreach ((int x, string? color) in new[] { (138, "#ff7fae"), (165, "#63cfd0"), (192, "#ff7fae") }) art.Pearl(x, 134, 5, color);
                art.Line("M26 196Q165 262 304 196", 8, "#8a4a2c");
                art.Line("M26 195Q165 261 304 195", 4.4, Gold);
                for (var i = 0; i < 6; i++)
                {
                    // Puts each pennant on the gold cord by working out the same quadratic curve:
                    // the ends are at y 196 and the control point 66 lower, and x is linear
                    // because 165 is midway between 26 and 304. The extra 3 lowers the pennant a
                    // little. For i = 2, t is 5/12, x about 141.8 and y about 231.1.
                    double t = (i + .5) / 6, x = 26 + 278 * t, y = 196 + 66 * 2 * t * (1 - t) + 3;
                    art.Form($"M{x - 13} {y}H{x + 13}L{x} {y + 24}Z", i % 2 == 0 ? Teal : Raspberry, 2.2,
                        Glint($"M{x - 8} {y + 3}H{x + 8}", 3, .7, .8));
                }
                art.Form(Box(118, 282, 94, 14, 6), Gold, 2.8, Glint("M124 286H206", 4, .95, 1));
            }
            using (art.Group("flame", pivot: (165, 318), hidden: true)) art.Flame(165, 306, 17);
            art.Cord("M126 296L82 476M204 296L248 476", 4.4, "#e9b06a", 8.4, "#7a3f3a");
            art.Form("M63 474A102 18 0 0 1 267 474V492H63Z", new("#a8603c") { Shade = "#4a1f3c" }, 3, Shade(Oval(165, 490, 90, 16), .6, 6));
            art.Mark("at-seat-1", 165, 590);
            using (art.Group("front"))
            {
                // The weave is spread into the list first, so the shade and gloss after it tint
                // the woven pattern too.
                art.Form("M62 482Q165 508 268 482L266 580Q264 596 246 598Q165 606 84 598Q66 596 64 580Z", Honey, 3.4,
                    [.. Weave(), Shade(Oval(252, 550, 40, 70), .5, 12), Gloss(Oval(94, 526, 9, 26), .5, 5)]);
                // Follows the near half of the rim, and is drawn after the wall to cover its top
                // edge.
                art.Form("M57 470A108 20 0 0 0 273 470Q279 480 271 488A106 20 0 0 1 59 488Q51 480 57 470Z", Raspberry, 3,
                    Glint("M63 480Q165 508 267 480", 4, .9, 1.4), Crease("M63 491Q165 518 267 491", 4, .5, 1.6));
                art.Form(Heart(165, 544, 24), Cream, 2.8, Gloss(Oval(154, 534, 7, 5), .9, 1.4));
                using (art.Group("bag-left", pivot: (78, 494))) Bag(78, 494);
                using (art.Group("bag-right", pivot: (252, 494))) Bag(252, 494);
            }
        }
        return art;

        // Yields 120 touches, a crease and a glint for each of 60 stitches. Odd rows shift by 11,
        // half the step of 22, as in brickwork: row 1 starts at x 67, y 523. The last stitches run
        // past the basket's side, so the pattern needs a Form that cuts it off.
        IEnumerable<Touch> Weave()
        {
            for (var row = 0; row < 6; row++)
                for (var i = 0; i < 10; i++)
                {
                    double x = 56 + i * 22 + row % 2 * 11, y = 506 + row * 17;
                    yield return Crease($"M{x} {y}q11 9 22 0", 3, .5, .5);
                    yield return Glint($"M{x + 2} {y - 5}q9 7 18 0", 3, .4, .8, "#ffe6b0");
                }
        }

        // The point passed in is the top of the cord and also the group's pivot, so the bag can
        // swing from where it is tied. The body hangs 14 to 44 units below it.
        void Bag(double x, double y)
        {
            art.Cord($"M{x} {y}V{y + 14}", 3, Gold, 6.4, "#8a4a2c");
            art.Form($"M{x - 5} {y + 14}H{x + 5}C{x + 18} {y + 22} {x + 16} {y + 44} {x} {y + 44}C{x - 16} {y + 44} {x - 18} {y + 22} {x - 5} {y + 14}Z",
                Mint, 2.6, Shade(Oval(x + 8, y + 38, 10, 10), .5, 3), Gloss(Oval(x - 5, y + 25, 3, 4), .95, .8));
        }
    }

    /// <summary>She stands left and shoots to the right, at the height of her eyes.</summary>
    private static Drawing ShootingRange()
    {
        var art = new Drawing("rooms/toys/shooting-target/shooting-target", 656, 350, "Bow shooting range");
        art.ContactShadow(544, 326, 80, 13);
        art.ContactShadow(96, 328, 74, 10);
        art.Form(Oval(96, 326, 72, 13), new("#8fd07a") { Shade = "#2f7a5c", Outline = "#3f7a4c" }, 2.6, Gloss(Oval(76, 316, 30, 4), .6, 2),
            Line(Oval(96, 324, 40, 8), 4, Cream, .8));
        art.Mark("at-seat-1", 96, 326);

        // The arrows are drawn before the quiver, whose top is at y 246, so it hides the lowest
        // part of their shafts, which start at y 250. The turns of -8, 1 and 9 fan them out.
        foreach ((int x, int turn, string? color) in new[] { (24, -8, "#ff7fae"), (36, 1, "#63cfd0"), (48, 9, "#ffd36b") })
            using (art.Place(x, 250, turn))
            {
                art.Cord("M0 0V-46", 3.4, Honey, 6.6, Honey.Outline);
                foreach (var side in Sides) art.Flat($"M0 -34L{side * 10} -44V-60L0 -50Z", color, 2, "#7a2f5c");
            }
        art.Form("M12 246H60L54 322Q36 330 18 322Z", Royal, 3, Glint("M20 250L24 318", 5, .7, 2, "#d9c2ff"), Crease("M56 250L50 322", 8, .5, 3));
        art.GoldBar(8, 240, 56, 10);
        art.GoldStar(36, 286, 12);
        using (art.Group("bow", pivot: (70, 322))) // as large as in her hand
        using (art.Place(70, 322, scale: .58))
        {
            art.Cord("M0 -136C42 -114 42 -24 0 0", 7, Gold, 13, "#8a4a2c");
            art.Line("M1 -132V-4", 4, "#fffaf0");
            art.Form(Box(23, -80, 14, 26, 6), Raspberry, 3.4);
        }

        using (art.Group("target", pivot: (544, 322)))
        {
            art.Cord("M520 214L488 322M572 214L604 322", 9, Honey, 15, Honey.Outline);
            // This disc lies 14 units right of the cream face drawn next, and the strip left
            // showing gives the target its thickness.
            art.Form(Oval(554, 158, 88, 92), new("#e0a860") { Shade = "#7a3a3a" }, 3.2, Crease("M620 100Q646 158 620 216", 8, .5, 3));
            // The rings are full ovals painted from the largest to the smallest; in another order
            // a larger one would cover those inside it.
            art.Form(Oval(540, 156, 84, 90), Cream, 3.2, Dab(Oval(540, 156, 68, 73), "#ff7fae"), Dab(Oval(540, 156, 52, 56), "#fff0d8"),
                Dab(Oval(540, 156, 37, 40), "#63bfd8"), Dab(Oval(540, 156, 22, 24), "#ffd25a"),
                Shade(Oval(596, 210, 60, 50), .4, 16, "#8a2f7c"), Gloss(Oval(492, 98, 18, 14), .7, 6));
            art.Form(Heart(540, 156, 12), Raspberry, 2.2, Gloss(Oval(535, 151, 3.4, 2.4), .95, .5));
            art.Bow(548, 62, 20, Lilac);

            // The stuck arrow and its two halves start hidden inside the target group, so they
            // belong to the target and follow it when it moves.
            using (art.Group("arrow", pivot: (536, 154), hidden: true)) Arrow(0, true);
            using (art.Group("split", hidden: true))
            {
                using (art.Group("split-top", pivot: (536, 154))) Half(-12);
                using (art.Group("split-bottom", pivot: (536, 154))) Half(12);
            }
        }
        // Outside the target group, yet drawn with its tip at the same point (536, 154), so with
        // no shift applied it coincides with the stuck arrow.
        using (art.Group("flying", pivot: (470, 154), hidden: true)) Arrow(0, false);
        art.Mark("at-sparkles", 536, 154);
        return art;

        // The origin is the tip and the shaft runs 92 units to the left, so a turn swings the tail
        // about the point of impact. When stuck is true the heart-shaped head is left out, as it
        // would be inside the target.
        void Arrow(double turn, bool stuck)
        {
            using Drawing.Scope _ = art.Place(536, 154, turn);
            art.Cord("M0 0H-92", 4, Honey, 8, Honey.Outline);
            if (!stuck) art.Form(Heart(0, -1, 8), Raspberry, 2);
            foreach (var side in Sides) art.Flat($"M-72 0L-84 {side * 10}H-102L-92 0Z", side < 0 ? "#ffb3cf" : "#ff7fae", 2, "#94305c");
        }

        // The sign of turn also chooses the side of the one feather: -12 gives 10 and 12 gives
        // -10, so the two halves carry opposite feathers.
        void Half(double turn)
        {
            using Drawing.Scope _ = art.Place(536, 154, turn);
            art.Cord("M0 0H-78", 3, Honey, 6.4, Honey.Outline);
            art.Flat($"M-62 0L-74 {(turn < 0 ? 10 : -10)}H-90L-78 0Z", "#ffb3cf", 2, "#94305c");
        }
    }
}
