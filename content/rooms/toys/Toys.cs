/*
 * Draws the ball, the egg, the moon swing and the portal box, the larger pieces that change state
 * or carry something. Each method paints from back to front, and local functions draw the repeated
 * parts into whatever group is open at the call. Parts that must move or vanish on their own have
 * their own group, while states not seen at first are drawn hidden. The marks give fixed points in
 * drawing coordinates where other things can be set, so they have to follow when the art around
 * them is moved.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What is rolled, hatched, swung in and opened.</summary>
static class Toys
{
    public static Drawing[] All => [Ball(), EggOnCushion(), MoonSwing(), PortalBox()];

    private static Drawing Ball()
    {
        var art = new Drawing("rooms/toys/ball/ball", 120, 126, "Ball");
        using (art.Group("ball", pivot: (60, 60)))
        {
            // The first crease repeats the inner edges of both bands number for number. Change a
            // band's curve and the crease must change with it, or the seam drifts off the colour
            // edge.
            art.Form(Oval(60, 60, 50), "#fff2dc", 3.2, "#8a3a6c",
                Pattern("ball-bands",
                    Dab("M60 8C34 22 28 92 56 112C20 112 4 84 6 54C8 24 34 6 60 8Z", "#ff7f9f"),
                    Dab("M62 8C92 20 96 92 60 112C96 114 118 86 114 54C110 24 90 6 62 8Z", "#43c1c4")),
                Crease("M60 8C34 22 28 92 56 112M62 8C92 20 96 92 60 112", 2.4, .35, .6, "#a8306a"), Shade(Oval(86, 92, 54, 34), .45, 14, "#5a1f7a"),
                Gloss(Oval(40, 32, 20, 13), .85, 5), Glint("M22 92Q60 122 98 92", 5, .65, 3, "#ffc9a0"));
            art.Form(Star(61, 60, 19, .55), Gold, 2.2, Gloss(Oval(55, 52, 7, 5), paint: "#fffbe0", blur: 2));
            art.Dab(Oval(39, 28, 5.5, 4), White);
        }
        return art;
    }

    private static Drawing EggOnCushion()
    {
        // A left edge of -6 with a width of 222 puts the middle of the sheet at x = 105, the axis
        // of the egg.
        var art = new Drawing("rooms/toys/egg-cushion/egg-cushion", 222, 240, "Egg on a cushion", left: -6);
        art.ContactShadow(110, 222, 98, 13);

        using (art.Group("cushion"))
        {
            art.Form("M18 186C10 166 22 160 44 166C86 154 130 154 168 166C190 160 200 168 192 188C200 212 190 222 168 214C130 224 84 224 44 214C20 222 8 210 18 186Z",
                new("#8f6ae6") { Shade = "#3d1f78" }, 3.2,
                Shade(Oval(105, 172, 60, 16), .65, 7), Glint("M24 178C60 162 90 164 100 166", 7, .75, 3, "#e6d2ff"),
                Crease("M20 212Q105 230 192 210", 12, .55, 6), Glint("M30 196Q60 190 70 202M180 196Q154 190 142 202", 4, .5, 2, "#d9c2ff"));
            // The piping is two strokes: a wide dark one, then a gold one half as wide and half a
            // unit higher, which leaves a dark rim on both sides, slightly heavier below.
            art.Line("M20 190Q105 206 192 190", 6.4, "#7a3a1c");
            art.Line("M20 189.5Q105 205.5 192 189.5", 3.2, Gold);
            // The tassel is drawn around its own origin and placed twice with opposite turns, so
            // its numbers are offsets from the cushion's corners.
            foreach ((int x, int y, int turn) in new[] { (18, 190, 10), (193, 190, -10) })
                using (art.Place(x, y, turn))
                {
                    art.Form("M-6 6C-8 18 -10 26 -12 30Q0 36 12 30C10 26 8 18 6 6Z", Gold, 2.1, Crease("M-4 10L-6 32M2 10V34", 2, .6, 0, "#b95a2c"));
                    art.Knob(0, 3, 6.5);
                }
        }

        using (art.Group("egg", pivot: (105, 182)))
        {
            // The egg spans x 46 to 164 and y 26 to 182, yet the pink band runs from 40 to 170 and
            // down to 200: it overshoots on purpose and counts on the outline to trim it. The
            // cream line repeats the band's wavy upper edge, so edit both together.
            art.Form(Egg(105, 26, 118, 156), "#ffd0e0", 3.4, "#a8487c",
                Pattern("pattern",
                    Dab("M40 128C56 116 64 140 80 128C96 116 100 140 118 128C132 116 142 140 170 126V200H40Z", "#ff9dbd"),
                    Line("M40 128C56 116 64 140 80 128C96 116 100 140 118 128C132 116 142 140 170 126", 5, "#ffe9a8"),
                    Dab(Oval(72, 96, 6) + Oval(138, 94, 7) + Oval(105, 54, 6), "#ff9dbd"),
                    Dab(Oval(82, 72, 4) + Oval(128, 70, 4) + Oval(60, 116, 4) + Oval(150, 114, 4), "#ffb88a"),
                    Dab(Oval(80, 156, 5) + Oval(132, 160, 6) + Oval(106, 172, 4), "#ffd0de"),
                    Dab(Crown(105, 110, 46, 34, 4), "#ffc23a"), Line(Crown(105, 110, 46, 34, 4), 3, "#b8602c")),
                Shade(Oval(156, 132, 32, 80), .4, 15, "#8a3fb0"), Gloss(Oval(76, 72, 13, 26), .8, 7),
                Glint("M52 160Q105 196 158 158", 7, .7, 4, "#ffd2b0"));
            art.Line("M76 54C68 64 64 74 63 84", 8, White, .95);
            art.Dab(Oval(66, 98, 4), White, .95);

            // The cracks add up and are meant to be revealed in order, with the earlier ones left
            // showing. The second passes through (108, 94), where the first ends, and the third
            // branches from (96, 104) and (78, 126), both corners of the second. Shown alone, the
            // third would start from nowhere.
            string[] cracks =
            [
                "M92 44L104 62L94 78L108 94",
                "M55 120L68 108L78 126L96 104L108 94M108 94L126 84L134 98L146 93",
                "M96 104L112 126L130 106L144 122L154 115M78 126L84 146L74 160M130 106L136 140L126 156",
            ];
            for (var i = 0; i < cracks.Length; i++)
                using (art.Group($"crack-{i + 1}", hidden: true))
                {
                    // The wide white copy is shifted right and down and drawn first, so it shows
                    // as a light broken edge beside the dark line.
                    using (art.Place(1.5, 2)) art.Line(cracks[i], 7, White, .7);
                    art.Line(cracks[i], 3.6, "#7a3468");
                }
        }
        art.Mark("at-egg", 105, 182);
        return art;
    }

    /// <summary>The seat hangs from the upper tip of a sleeping moon.</summary>
    private static Drawing MoonSwing()
    {
        var art = new Drawing("rooms/toys/swings/swings", 360, 430, "Moon swing");
        art.ContactShadow(170, 408, 130, 16);

        using (art.Group("moon"))
        {
            art.Form("M292 60C276 26 214 8 158 20C62 42 10 126 22 226C32 312 90 378 172 394C204 398 222 392 232 380C184 368 130 326 114 256C94 172 140 84 292 60Z",
                new("#ffd76a") { Shade = "#c8603a" }, 3.5, "#a8542a",
                Glint("M280 44C220 14 130 20 76 86C34 140 26 210 50 286", 14, .95, 7, "#fffbe0"),
                Crease("M236 384C170 376 110 322 100 250C92 180 130 104 250 66", 22, .5, 9), Dab(Oval(150, 392, 90, 26), "#e87f9a", .5, 12),
                Gloss(Oval(60, 240, 14, 40), .6, 8, "#fff3b8"));
            art.Dab(Oval(40, 214, 10, 7), "#ff8a6a", .55, 2.5);
            art.Dab(Oval(98, 206, 9, 7), "#ff8a6a", .55, 2.5);
            foreach ((int x, int y, int size) in new[] { (120, 60, 9), (74, 290, 8), (132, 350, 10), (190, 34, 6), (60, 126, 6) })
                art.Flat(Star(x, y, size), "#fff3c0", 2, "#e2913a");
            using (art.Group("face", pivot: (68, 208))) Face("#8a3f2c");
        }

        // The pivot is close to where both ropes start, so turning this group swings ropes,
        // flowers and seat as one while the moon stays still.
        using (art.Group("swing", pivot: (280, 62)))
        {
            foreach (var rope in new[] { "M280 66C262 150 238 230 222 306", "M280 66C298 150 322 230 338 306" })
                art.Cord(rope, 4.6, "#7fce86", 8.5, "#2f6f5c");
            // Follows the ropes without reading their paths: at along = 1 the formula gives x =
            // 222 or 338 and y = 306, just where the ropes end. The power 1.1 bends the row inward
            // to match their curve; at .2 the flowers sit about 9.9 to each side at y = 114. New
            // rope paths need new numbers here.
            foreach (var side in Sides)
                foreach ((double along, string? color) in new[] { (.2, "#ff9dba"), (.42, "#fff0f0"), (.64, "#ffb37e"), (.86, "#ff9dba") })
                    Blossom(280 + side * 58 * Pow(along, 1.1), 66 + 240 * along, color);

            using (art.Group("back"))
                art.Form(Box(212, 276, 136, 26, 12), Lilac, 2.9,
                    Glint("M220 282H340", 6, paint: "#f0e2ff"), Crease("M212 302H348", 9, .5, 4, "#4a2a8a"));
            // Drawn after "back" because the board's upper edge overlaps the foot of the back
            // rest. Having two groups leaves room for a rider between them.
            using (art.Group("front"))
            {
                art.Form("M204 302Q280 292 356 302V316Q356 326 346 326H214Q204 326 204 316Z", "#e39a57", 3,
                    Glint("M210 306Q280 298 350 306", 5, .9, 1.6, "#ffe6b0"), Crease("M204 326H356", 8, .6, 3, "#8a3f3a"));
                art.Knob(222, 313, 5.5);
                art.Knob(338, 313, 5.5);
                art.Flat(Heart(280, 313, 8), "#ff86ab", 2.4, "#a8305c");
            }
        }
        // Outside "swing" and painted after it, so the star stays still and covers the point where
        // the ropes meet.
        using (art.Group("hook"))
            art.Form(Star(280, 60, 23, .56, softness: .32), "#ffe08a", 2.9, "#a8542a",
                Gloss(Oval(273, 51, 8, 6), .95, 2, "#fffdf0"), Shade(Oval(292, 72, 14, 9), .4, 4, "#c8603a"));

        using (art.Group("cloud")) Cloud();
        art.Mark("at-seat-1", 280, 288);
        return art;

        // asleep, with one eye open, and awake
        void Face(Color line)
        {
            // The three eye groups lie on the same spots, so only one should be visible at a time.
            // The peeking one joins the closed left eye to the open right one.
            using (art.Group("eyes-closed")) art.Line("M36 196Q47 206 58 195M78 188Q89 198 100 187", 4.4, line);
            using (art.Group("eyes-peeking", hidden: true))
            {
                art.Line("M36 196Q47 206 58 195", 4.4, line);
                Eye(89, 188);
            }
            using (art.Group("eyes", pivot: (68, 192), hidden: true))
            {
                Eye(47, 195);
                Eye(89, 188);
            }
            using (art.Group("mouth")) art.Line("M60 222Q70 232 80 221", 4, line);
            using (art.Group("mouth-open", hidden: true))
                art.Form("M57 221Q70 225 84 218Q84 238 71 239Q59 239 57 221Z", "#a8305c", 2.6, line, Dab(Oval(71, 237, 8, 5), "#ff8fa8"));

            void Eye(int x, int y)
            {
                art.Form(Oval(x, y, 9, 11), "#fffaf0", 2.4, line);
                art.Dab(Oval(x + 1.5, y + 1.5, 6.4, 8), "#5a2f4a");
                art.Dab(Oval(x - 1, y - 2, 2.6, 3), White);
            }
        }

        void Blossom(double x, double y, Color color)
        {
            // Each leaf is written in relative steps that cancel out, 17 out and 17 back, so it
            // closes at the flower's centre wherever that is. The side flips the horizontal steps
            // only.
            foreach (var side in Sides) art.Flat($"M{x} {y}q{side * 10} -10 {side * 17} -2q{side * -6} 9 {side * -17} 2Z", "#63bd7c", 2, "#2f6f5c");
            art.Form(Oval(x, y, 8.5), color, 2.1, Gloss(Oval(x - 3, y - 3, 3, 2.4), .95, .6));
            art.Dab(Oval(x, y, 2.6), "#ffd25a");
        }

        // balls that melt into one: first all outlines, then all fillings from one blend
        void Cloud()
        {
            const int foot = 412;
            Color outline = "#8a78b8";
            (int X, int Y, int Size)[] balls = [(96, 390, 26), (130, 378, 32), (170, 372, 36), (212, 378, 32), (244, 390, 24), (62, 398, 17), (274, 398, 15)];
            // Cutting at three units below the foot keeps the round bottoms from hanging out under
            // the flat base line drawn next.
            using (art.Inside($"M0 300H360V{foot + 3}H0Z"))
                foreach ((int x, int y, int size) in balls) art.Flat(Oval(x, y, size), outline, 6.4, outline);
            art.Line($"M56 {foot + 1}H282", 6.4, outline);

            // The blend runs by height across the whole cloud, not per ball. Overlapping balls
            // therefore have the same tint at the same height, and no seams show between them.
            Paint white = Blend.Between(0, 338, 0, foot, (0, "#ffffff"), (.5, "#fdeef4"), (1, "#d9b6e6"));
            // The fillings keep the balls' true size and cover the inner half of the 6.4 wide
            // outlines, so 3.2 remains around the cloud as a whole. The box below closes the gaps
            // between balls near the foot.
            using (art.Inside($"M0 300H360V{foot}H0Z"))
            {
                art.Dab(Box(64, 388, 212, 40, 8), white);
                foreach ((int x, int y, int size) in balls) art.Dab(Oval(x, y, size), white);
                // The last two balls are the small ones at the ends and get no highlight; keep
                // them last when adding to the list.
                foreach ((int x, int y, int size) in balls[..5]) art.Dab(Oval(x - size * .2, y - size * .4, size * .55, size * .35), White, .95, 3);
            }
        }
    }

    private static Drawing PortalBox()
    {
        var art = new Drawing("rooms/passages/portal-box/portal-box", 300, 290, "Portal box");
        var wood = new Material("#5a55c8") { Shade = "#1d1458" };
        art.ContactShadow(154, 264, 136, 16, .55);

        // Painted first, so the front wall covers the portal's lower edge: its largest oval
        // reaches y = 148, while the wall starts at 134. The lid covers much of the rest until it
        // is moved away.
        using (art.Group("back"))
        {
            art.Form("M34 128L48 104H252L266 128V160H34Z", "#2a1c6e", 3.2, wood.Shade);
            art.Dab(Oval(150, 122, 118, 44),
                Blend.Round((0, "#fff6c4"), (.3, "#ffb3f0".Veil(.85)), (.65, "#8ad8ff".Veil(.45)), (1, "#8ad8ff".Veil(0))));
            using (art.Group("portal", pivot: (150, 84), hidden: true))
            {
                foreach ((int size, string? color) in new[] { (70, "#7fd0ff"), (54, "#b79cf2"), (36, "#ffb8e6"), (18, "#fffbe0") })
                    art.Dab(Oval(150, 84, size, size * .92), color, .8, 5);
                for (var arm = 0; arm < 3; arm++)
                {
                    var whirl = new (double, double)[11];
                    for (var i = 0; i < whirl.Length; i++)
                    {
                        // The angle is in radians here: each arm winds through 4.2, about two
                        // thirds of a turn, as its reach grows from 8 to 60. The arms are a third
                        // of a turn apart.
                        double reach = 8 + i * 5.2, turn = i * .42 + arm * PI * 2 / 3;
                        whirl[i] = (150 + reach * Cos(turn), 84 + reach * .9 * Sin(turn));
                    }
                    art.Line(Curve(whirl), 5, White, .75, 1);
                }
                foreach ((int x, int y, int size) in new[]
                {
                    (92, 58, 8), (206, 50, 10), (186, 118, 6), (112, 20, 6), (162, 8, 8), (220, 92, 6), (82, 100, 6),
                })
                    art.Flat(Star(x, y, size, .36, 4, .1), "#fffbe0", 1.4, "#f0a03c");
            }
        }

        using (art.Group("front"))
        {
            art.Form("M28 134H272L262 250Q261 262 250 262H50Q39 262 38 250Z", wood, 3.4,
                Glint("M28 138H272", 8, .7, 3, "#c9b8ff"), Crease("M34 262H266", 20, .6, 8), Crease("M266 134L258 262", 22, .5, 8),
                Crease("M34 176H268M36 216H266", 2.6, .45, .6), Glint("M34 179H268M36 219H266", 2, .5, .6, "#a9a0ff"));
            // The x must equal the left edge in the strap's path, since light, shade and pearls
            // are all measured from it.
            foreach ((int x, string? strap) in new[] { (44, "M44 134H70L71 262H48Z"), (230, "M230 134H256L254 262H231Z") })
            {
                art.Form(strap, Gold, 2.6, Glint($"M{x + 7} 134V262", 5, .9, 1.6), Crease($"M{x + 26} 134V262", 7, .5, 2.5));
                foreach (var y in new[] { 150, 200, 248 }) art.Pearl(x + 13.5, y, 4, "#fff0c0");
            }
            foreach ((int x, int y, int size) in new[] { (96, 198, 6), (112, 236, 4), (204, 196, 5), (190, 238, 6), (84, 236, 3), (216, 232, 3) })
                Twinkle(x, y, size);
        }

        using (art.Group("lid", pivot: (150, 128)))
        {
            art.Form("M24 118C24 62 60 40 96 38H204C240 40 276 62 276 118Q276 128 266 128H34Q24 128 24 118Z", wood, 3.4,
                Glint("M36 92C44 62 70 48 100 46H200", 10, .85, 4, "#d5c8ff"), Crease("M24 126H276", 14, .55, 6), Crease("M272 70V130", 24, .5, 10),
                Crease("M30 84H270", 2.6, .4, .6), Glint("M30 87H270", 2, .5, .6, "#a9a0ff"));
            foreach (var side in Sides)
            {
                double X(double fromMiddle) => 150 + side * fromMiddle;
                // The glint is not mirrored, because the light comes from the left on both straps.
                // It starts at x = 66 on the left one and 226 on the right, each nearer the
                // strap's left edge.
                var bright = side < 0 ? 84 : 76;
                art.Form($"M{X(94)} 128C{X(94)} 90 {X(84)} 56 {X(66)} 39H{X(42)}C{X(62)} 56 {X(70)} 92 {X(70)} 128Z", Gold, 2.6,
                    Glint($"M{X(bright)} 126C{X(bright)} 90 {X(bright - 10)} 60 {X(56)} 40", 5, .9, 1.6));
            }
            foreach ((int x, int y, int size) in new[] { (116, 66, 6), (150, 58, 4), (186, 68, 6), (44, 98, 4), (256, 98, 4) }) Twinkle(x, y, size);
            // The rim comes last to hide the lower ends of the straps. It ends at y = 134, where
            // the front wall begins.
            art.Form(Box(20, 118, 260, 16, 7), Gold, 2.7, Glint("M24 122H276", 4, .95, 1.2), Crease("M20 133H280", 5, .6, 1.6));
        }

        // Four chains in three groups: the two lower ones share "chain-3" and go together. All end
        // near (150, 170), where the lock, painted afterwards, hides their last links.
        using (art.Group("chains"))
        {
            using (art.Group("chain-1")) Chain(36, 108, 146, 166, sag: 16);
            using (art.Group("chain-2")) Chain(264, 108, 154, 166, sag: 16);
            using (art.Group("chain-3"))
            {
                Chain(40, 226, 148, 178, sag: 12);
                Chain(260, 226, 152, 178, sag: 12);
            }
        }

        using (art.Group("lock", pivot: (150, 170)))
        {
            art.Form(Star(150, 170, 42, .62, softness: .36), "#ffdb74", 3.2, "#9a4a2a",
                Gloss(Oval(136, 152, 16, 11), .95, 4, "#fffdf0"), Shade(Oval(168, 192, 28, 16), .5, 7, "#d9603a"));
            art.Dab("M150 161m-8 0a8 8 0 1 1 16 0q0 5 -4 7l3 15h-14l3 -15q-4 -2 -4 -7Z", "#6b2f5c");
        }
        art.Mark("at-portal", 150, 110);
        return art;

        void Twinkle(double x, double y, double size) => art.Dab(Star(x, y, size, .4, 4, .1), "#ffe9a8", .9);

        // links seen from the front and from the side by turns
        void Chain(double x1, double y1, double x2, double y2, double sag)
        {
            // At gives the point after i links: a straight run plus a sag that is zero at both
            // ends and full in the middle. Its double parameter matters, as i / links on whole
            // numbers would cut the sag to nothing.
            const int links = 9;
            (double X, double Y) At(double i) => (x1 + (x2 - x1) * i / links, y1 + (y2 - y1) * i / links + sag * 4 * (i / links) * (1 - i / links));
            for (var i = 0; i < links; i++)
            {
                ((double X, double Y) from, (double X, double Y) to) = (At(i), At(i + 1));
                // Each link sits midway between two points and is turned along them, from radians
                // to degrees. The fifth link of chain-1 lands near (91, 152.8), turned about 28
                // degrees. Links are 19 long and the points lie closer than that, so neighbours
                // overlap; a much longer chain needs more links.
                using (art.Place((from.X + to.X) / 2, (from.Y + to.Y) / 2, turn: Atan2(to.Y - from.Y, to.X - from.X) * 180 / PI))
                    art.Cord(Oval(0, 0, 9.5, i % 2 == 0 ? 6.2 : 3.2), 2.8, "#e9dff6", 6.4, "#6b4a78");
            }
        }
    }
}
