/*
 * Draws three pictures: an arched gate with a swirl behind its doors, a wooden door held by two
 * chained locks, and a cat's house with a post and a platform. Each builder makes one Drawing,
 * paints it from back to front and returns it, so the order of the statements decides what covers
 * what. Parts that can be moved or shown on their own sit in named groups, mostly with a pivot,
 * and some of them start hidden. Marks are plain coordinates: they don't follow when the shapes
 * beside them are moved in the code.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Ways out of the room, and the cat's own house.</summary>
static class Gates
{
    /// <summary>
    /// Its Shade and Outline are read again for the shadow and the joints of the portal's frame, so
    /// a new colour here carries through to them.
    /// </summary>
    private static readonly Material stone = new("#f4e4ee") { Shade = "#8a6ac0", Outline = "#7f5a94", Dusk = .28 };

    /// <summary>
    /// Each read runs the three builders again and gives fresh drawings, so keep the result if it
    /// is needed twice.
    /// </summary>
    public static Drawing[] All => [Portal(), RanchDoor(), CatHouse()];

    /// <summary>
    /// Goes from the dark opening through the swirl and the two leaves to the stone front. The
    /// middle 190, the half width 108 and the floor 400 are repeated as plain numbers in the
    /// leaves, so they have to change together with the arch.
    /// </summary>
    private static Drawing Portal()
    {
        var art = new Drawing("rooms/passages/portal/portal", 380, 450, "Portal gate");
        var hole = new Arch(190, 62, 216, 400);
        art.ContactShadow(198, 424, 168, 19);

        art.Form(hole.Outline, "#2a1c6e", 3, Shade(Oval(190, 120, 120, 50), .5, 16));
        // The clip keeps the glow within the opening, since its oval reaches down to y 440, below
        // the floor at 400.
        using (art.Inside(hole.Outline)) art.Dab(Oval(190, 260, 130, 180),
            Blend.Round((0, "#ffc4f0".Veil(.5)), (.6, "#7f6cf0".Veil(.5)), (1, "#7f6cf0".Veil(0))));
        // Starts hidden. The pivot is the centre from which the discs, arms and stars below are
        // measured, so the whole can turn on the spot.
        using (art.Group("swirl", pivot: (190, 252), hidden: true))
        {
            // Runs from the largest disc to the smallest; the other way round, the big one would
            // cover the rest.
            foreach ((int size, string? color) in new[] { (96, "#7fd0ff"), (76, "#b79cf2"), (54, "#ffb8e6"), (30, "#fff0b0") }) art.Dab(Oval(190, 252, size),
                color, .85, 5);
            for (var arm = 0; arm < 4; arm++)
            {
                // Ten points wind outwards: the radius grows from 12 to 12 + 9 * 8.6 = 89.4 while
                // the angle advances by 9 * 24 = 216 degrees. The end stays within the largest
                // disc of 96.
                var whirl = new (double, double)[10];
                for (var i = 0; i < whirl.Length; i++) whirl[i] = Around(190, 252, 12 + i * 8.6, arm * 90 + i * 24);
                art.Line(Curve(whirl), 8, White, .75, 1);
            }
            // Turn is an angle in degrees and reach the distance from the centre, which Around
            // makes into x and y.
            foreach ((int turn, int reach, int size) in new[] { (20, 70, 9), (110, 78, 8), (200, 66, 10), (290, 80, 8), (60, 44, 6), (240, 40, 6) })
            {
                (double x, double y) = Around(190, 252, reach, turn);
                art.Flat(Star(x, y, size, .4, 4, .1), "#fffbe0", 1.4, "#f0a03c");
            }
        }
        art.Mark("at-seat-1", 190, 400);
        art.Mark("at-portal", 190, 252);

        // Both leaves come from one description, and the sign of side picks the half. The pivot
        // lies on the outer edge, at x 82 or 298, where a hinge would be.
        foreach (var side in Sides)
            using (art.Group(side < 0 ? "door-left" : "door-right", pivot: (190 + side * 108, 400)))
            {
                // Measures from the middle outwards, so that X(36) is 154 on the left leaf and 226
                // on the right.
                double X(double fromMiddle) => 190 + side * fromMiddle;
                // The glint is not mirrored through X: it lies near the left edge of either leaf,
                // at x 90 and x 196, so that the light comes from the same side. The shaded box is
                // 108 wide, hence centre minus 54 fits both leaves.
                art.Form($"M{X(0)} 400V62C{X(36)} 99 {X(108)} 118 {X(108)} 183V400Z", new("#b78af0") { Shade = "#4a1f8a" }, 3.2,
                    Crease($"M{X(36)} 90V404M{X(72)} 110V404", 3, .45, .6), Glint(side < 0 ? "M90 392V190" : "M196 392V84", 5, .6, 2, "#ecd9ff"),
                    Shade(Box(X(54) - 54, 340, 108, 70, 4), .4, 14));
                // A bar starts at its left end, and which end that is depends on the side: Min
                // gives 90 on the left leaf and 194 on the right.
                art.GoldBar(Min(X(4), X(100)), 190, 96, 10);
                art.GoldBar(Min(X(4), X(100)), 344, 96, 10);
                art.GoldStar(X(54), 268, 24);
                art.Knob(X(14), 290, 8);
            }
        using (art.Group("front"))
        {
            // The frame is the same arch grown outwards, with the opening cut from it. It comes
            // after the leaves and so covers their outer edges.
            Shape frame = hole.Grow(76, 40, 10).Outline;
            art.Form(frame.Without(hole.Outline), stone, 3.4);
            // Without this clip the shadow and the joints would run over the doors and beyond the
            // stone.
            using (art.Inside(frame.Without(hole.Outline)))
            {
                art.Add(Shade(Box(320, 60, 60, 360, 4), .45, 12, stone.Shade));
                (double X, double Y)[] inner = hole.LeftEdge(6);
                (double X, double Y)[] outer = hole.Grow(76, 40, 10).LeftEdge(6);
                // Joins point i on the inner edge to point i on the outer one, which gives the
                // joints between the stones. Index 5 is the highest read, so both arrays need at
                // least six points; the first one gets no joint.
                for (var i = 1; i < 6; i++)
                    foreach (var mirror in new[] { false, true })
                    {
                        // Mirrors about the middle at 190, as 380 is twice that: 100 becomes 280.
                        double X(double x) => mirror ? 380 - x : x;
                        art.Line($"M{X(inner[i].X)} {inner[i].Y}L{X(outer[i].X)} {outer[i].Y}", 2.6, stone.Outline, .6);
                        art.Line($"M{X(inner[i].X)} {inner[i].Y + 3}L{X(outer[i].X)} {outer[i].Y + 3}", 2.4, White, .8);
                    }
            }
            // Brown 5 wide, then gold 2.4 wide on top, leaves 1.3 of brown to either side.
            art.Line(hole.Outline, 5, "#8a4a2c");
            art.Line(hole.Outline, 2.4, Gold);
            // The threshold spans y 396 to 422 and hides the feet of the doors and the frame at
            // 400, so it has to follow them.
            art.Form(Box(34, 396, 312, 26, 9), stone, 3.2, Glint("M42 402H338", 5, .95, 1.4), Crease("M36 420H344", 7, .5, 3));
            art.Form(Crown(190, 46, 70, 44, 5), Gold, 3, Glint("M160 38H220", 6, .9, 1.4));
            art.Jewel(190, 32, 9, Raspberry);
        }
        // The numbers run clockwise from the lower left. Each rune turns or grows about its own
        // centre, and the names rune-1 to rune-4 are built from i.
        using (art.Group("runes"))
            foreach ((int i, int x, int y, string? color) in new[] { (1, 62, 320, "#8fd0ff"), (2, 62, 210, "#ff9dba"), (3, 318, 210, "#ffd36b"),
                (4, 318, 320, "#8fe0cf") })
                using (art.Group($"rune-{i}", pivot: (x, y)))
                {
                    art.Glow(x, y, 25, "#ffffff", color, .7);
                    art.Jewel(x, y, 14, color);
                }
        return art;
    }

    /// <summary>Behind it lies the ranch. A flower and a swan lock the doors.</summary>
    private static Drawing RanchDoor()
    {
        // The horseshoe's cord peaks at y 2 and is up to 20 thick, so it rises above y 0; the
        // negative top has to leave room for it.
        var art = new Drawing("rooms/passages/ranch-door/ranch-door", 360, 446, "Ranch door", top: -16);
        Material wood = new("#f0a46a") { Shade = "#94385c" };
        art.ContactShadow(188, 404, 160, 18);

        using (art.Group("back"))
        {
            Shape view = "M70 392V180C70 110 124 70 180 70C236 70 290 110 290 180V392Z";
            art.Form(view, "#9fdcff", 3.2, Dab(Oval(120, 330, 150, 100), "#a8e08a"), Dab(Oval(260, 350, 130, 90), "#74c886"),
                Dab(Oval(180, 410, 60, 80), "#ffe2b0"), Gloss(Oval(140, 130, 40, 12), .9, 4), Dab(Oval(238, 120, 18), "#fff0a0"));
            // The rail runs from x 60 to 300, wider than the view from 70 to 290, and is cut off
            // here.
            using (art.Inside(view))
                for (var i = 0; i < 5; i++)
                {
                    art.Form(Box(76 + i * 50, 270, 12, 44, 5), Cream, 2);
                    // Drawn once, straight after the first post, so the rail passes in front of
                    // that post and behind the other four.
                    if (i == 0) art.Form(Box(60, 284, 240, 8, 3), Cream, 2);
                }
        }
        art.Mark("at-seat-1", 180, 398);
        foreach (var side in Sides)
            using (art.Group(side < 0 ? "door-left" : "door-right", pivot: (180 + side * 110, 392)))
            {
                // The same mirroring as on the portal, here about 180 with leaves 110 wide.
                double X(double fromMiddle) => 180 + side * fromMiddle;
                art.Form($"M{X(0)} 392V70C{X(56)} 70 {X(110)} 110 {X(110)} 180V392Z", wood, 3.4,
                    Crease($"M{X(37)} 60V400M{X(74)} 60V400", 3, .5, .6), Shade(Box(X(55) - 55, 330, 110, 70, 4), .4, 16),
                    Glint(side < 0 ? "M78 384V182C78 140 110 100 172 80" : "M186 384V80", 5, .7, 2, "#ffe6b0"));
                // The brace is low at the middle and high at the hinge, so the closed leaves show
                // a V.
                art.Form($"M{X(4)} 300L{X(98)} 210L{X(104)} 228L{X(4)} 324Z", Cream, 2.7, Crease($"M{X(4)} 322L{X(102)} 228", 5, .4, 2));
                // Min finds the left end for both leaves, 73 and 183. The glint keeps 6 away from
                // either end, so on the left it runs from 79 to 171.
                art.Form(Box(Min(X(3), X(107)), 324, 104, 18, 6), Cream, 2.7,
                    Glint($"M{Min(X(3), X(107)) + 6} 329H{Max(X(3), X(107)) - 6}", 3, .9, .8));
                art.Form(Box(Min(X(3), X(107)), 190, 104, 18, 6), Cream, 2.7,
                    Glint($"M{Min(X(3), X(107)) + 6} 195H{Max(X(3), X(107)) - 6}", 3, .9, .8));
                art.Form(Heart(X(56), 146, 17), "#5a2f4a", 2.6);
            }
        using (art.Group("glow", pivot: (180, 240), hidden: true)) art.Dab(Oval(180, 240, 150, 190),
            Blend.Round((0, "#fff6c4".Veil(.95)), (.5, "#ffe08a".Veil(.5)), (1, "#ffd36b".Veil(0))));

        using (art.Group("front"))
        {
            Shape frame = "M34 398V178C34 86 104 30 180 30C256 30 326 86 326 178V398Z";
            Shape hole = "M68 398V180C68 108 124 68 180 68C236 68 292 108 292 180V398Z";
            art.Form(frame.Without(hole), Lilac, 3.4);
            // Keeps shadow and glint on the frame, off the doors.
            using (art.Inside(frame.Without(hole)))
            {
                art.Add(Shade(Box(296, 60, 60, 360, 4), .45, 10, Lilac.Shade));
                art.Add(Glint("M44 390V180C44 94 108 42 180 40", 6, .8, 2, "#f0e2ff"));
            }
            // a lucky horseshoe over the middle
            art.Cord("M156 62C138 30 150 2 180 2C210 2 222 30 204 62", 13, Gold, 20, "#8a4a2c");
            art.Line("M152 52C142 30 152 6 178 4", 4, "#fff6c4");
            foreach ((int x, int y) in new[] { (155, 44), (153, 24), (168, 8), (192, 8), (207, 24), (205, 44) }) art.Dab(Oval(x, y, 2.6), "#8a4a2c");
            // The flowers stand in mirrored pairs whose x values add up to 360, such as 52 and
            // 308.
            foreach ((int x, int y, int size, string? color) in new[] { (52, 188, 13, "#ff9dba"), (64, 128, 15, "#fff0d8"), (98, 80, 13, "#ffd36b"),
                (308, 188, 13, "#fff0d8"), (296, 128, 15, "#ff9dba"), (262, 80, 13, "#ffd36b") })
            {
                // The angle is derived from x, so the leaves vary but come out alike on each run:
                // x 52 gives 156 degrees, and 306 for the second leaf. The blossom follows last
                // and covers the stems.
                art.Leaf(x, y, 28, x * 3 % 360);
                art.Leaf(x, y, 26, x * 3 % 360 + 150);
                art.Blossom(x, y, size, color, "#f7a03a");
            }
            foreach (var x in new[] { 51, 309 }) art.Form(Box(x - 26, 384, 52, 22, 7), Cream, 3, Glint($"M{x - 20} 390H{x + 20}", 4, .95, 1));
        }
        // Both chains are drawn before the locks, which therefore hide the ends that meet at x
        // 180. The pivots are the far ends on the frame, where a loosened chain would still hang.
        using (art.Group("chain"))
        {
            using (art.Group("chain-flower", pivot: (60, 214))) Chain(60, 214, 180, 262);
            using (art.Group("chain-swan", pivot: (300, 214))) Chain(300, 214, 180, 290);
        }
        using (art.Group("lock-flower", pivot: (140, 232)))
        {
            art.Cord("M126 236V222A14 14 0 0 1 154 222V236", 6, "#f4dc9a", 11, "#7a4a3c");
            art.Blossom(140, 262, 35, "#ff7fae", "#ffd25a");
            Keyhole(140, 261);
        }
        using (art.Group("lock-swan", pivot: (222, 250)))
        {
            Material white = new("#fff8fb") { Shade = "#9a80d8", Outline = "#7f5a9c", Dusk = .2 };
            art.Cord("M210 254V240A14 14 0 0 1 238 240V254", 6, "#f4dc9a", 11, "#7a4a3c");
            art.Form("M190 274C186 256 202 250 206 262C222 252 250 254 262 268C258 296 240 308 222 308C202 308 190 296 190 274Z", white, 3,
                Shade(Oval(246, 296, 24, 18), .45, 7), Crease("M226 272Q244 282 256 272M224 284Q238 294 250 286", 3, .4, .6));
            // Neck and head come after the body so that they overlap it; beak and eye follow on
            // top.
            art.Form("M194 284C180 268 190 250 184 238C180 226 200 222 206 234C212 250 202 262 210 276Z", white, 2.8,
                Gloss(Oval(192, 236, 4, 4), 1, 1));
            art.Flat("M184 234L170 240L184 244Z", "#ffa04a", 2.2, "#9a4a2a");
            art.Dab(Oval(193, 236, 2.2, 3), Ink);
            Keyhole(226, 284);
        }
        // The two key marks share the x of their lock's pivot and lie 42 and 50 above it.
        art.Mark("at-key-flower", 140, 190);
        art.Mark("at-key-swan", 222, 200);
        return art;

        // Round hole and flared slot are joined into one shape and filled at one go.
        void Keyhole(double x, double y) => art.Dab(Oval(x, y - 2, 5) + (Shape)$"M{x - 3} {y}H{x + 3}L{x + 5} {y + 12}H{x - 5}Z", "#5a1f4a");

        void Chain(double x1, double y1, double x2, double y2)
        {
            // Links sit at the middle of eight equal steps. The sag 20 * 4t(1 - t) is nothing at
            // the ends and 20 halfway; the angle comes from the slope of that curve, turned into
            // degrees. For the flower chain, link 0 has t .0625 and lands at 67.5, 221.7, turned
            // by about 44.5 degrees. Atan2 also copes with the swan chain, which runs leftwards.
            // Even links are seen from the front, odd ones nearly edge on.
            for (var i = 0; i < 8; i++)
            {
                double t = (i + .5) / 8;
                using (art.Place(x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + 20 * 4 * t * (1 - t),
                    Atan2(y2 - y1 + 80 * (1 - 2 * t), x2 - x1) * 180 / PI))
                    art.Cord(Oval(0, 0, 12, i % 2 == 0 ? 7.4 : 3.6), 3.6, "#e9dff6", 8, "#6b4a78");
            }
        }
    }

    private static Drawing CatHouse()
    {
        var art = new Drawing("rooms/toys/cat-house/cat-house", 360, 390, "Cat house");
        art.ContactShadow(168, 366, 146, 17);
        using (art.Group("post"))
        {
            art.Form("M250 150H282V354H250Z", "#f0cfa0", 3, [.. Rope(), Shade(Box(270, 140, 20, 220, 2), .45, 5)]);
            art.Form(Box(212, 348, 108, 18, 8), Lilac, 3, Glint("M218 353H312", 4, .8, 1.2));
        }
        // The dark inside is a group of its own, apart from the front wall, so that something can
        // be placed between the two.
        using (art.Group("house", pivot: (142, 358)))
            art.Form(Box(60, 214, 164, 142, 6), "#6a3d7c", 2, Shade(Oval(142, 226, 70, 30), .5, 9), Dab(Oval(142, 350, 66, 18), "#ff9dba", .9, 5));
        art.Mark("at-in-house", 166, 352);
        // the wall hides all that does not fit into the doorway
        using (art.Group("front", pivot: (142, 358)))
        {
            Shape wall = "M40 356V190H244V356Q142 366 40 356Z", door = "M92 354V286C92 238 112 222 142 222C172 222 192 238 192 286V354Z";
            art.Form(wall.Without(door), new("#ffd0dc") { Shade = "#a8487c" }, 3.4);
            // The boards are drawn straight across the doorway, from 42 to 242, and the clip takes
            // them out there.
            using (art.Inside(wall.Without(door)))
            {
                art.Line("M42 216H242M42 246H242M42 276H242M42 306H242M42 336H242", 2, "#c96a94", .35);
                art.Add(Shade(Box(214, 180, 50, 190, 4), .4, 12, "#a8487c"));
                art.Add(Shade(Box(30, 180, 230, 34, 4), .4, 7, "#a8487c"));
            }
            // A larger arch less the door leaves just the trim, which covers the cut edge of the
            // wall.
            art.Form(((Shape)"M78 355V286C78 226 106 206 142 206C178 206 206 226 206 286V355Z").Without(door), Cream, 2.9);
            foreach (var x in new[] { 58, 226 })
            {
                art.Form(Heart(x, 266, 13), "#8fd8ff", 2.7, Gloss(Oval(x - 5, 261, 4, 3), .95, .8));
                art.Leaf(x - 2, 330, 20, -130);
                art.Leaf(x + 2, 330, 20, -50);
                art.Blossom(x, 322, 9, "#ffd36b", "#f7843a");
            }
            art.Form("M76 344Q142 358 208 344V361Q142 371 76 361Z", Gold, 2.9, Glint("M82 351Q142 363 202 351", 3.6, .95, 1));
        }
        // Comes after the wall because its lower edge at 214 has to hide the wall's top at 190.
        using (art.Group("roof", pivot: (142, 200)))
        {
            art.Form("M22 198C40 176 66 130 74 84L108 112H176L210 84C218 130 244 176 262 198Q268 212 254 214H30Q16 212 22 198Z",
                new("#9a7af0") { Shade = "#3d1f8a" }, 3.6,
                [.. Scales(), Shade(Oval(236, 190, 50, 40), .5, 14), Glint("M34 194C56 166 72 134 80 98L106 120", 6, .75, 2, "#e2d0ff")]);
            foreach (var side in Sides) art.Form($"M{142 + side * 62} 98L{142 + side * 38} 116L{142 + side * 54} 136Z", "#ff9dba", 2.2);
            art.Form(Box(20, 196, 244, 17, 8), Cream, 2.9, Glint("M28 201H256", 4, 1, 1), Crease("M22 211H262", 5, .4, 2));
            art.Form(Oval(142, 158, 20), Gold, 2.7, Gloss(Oval(134, 150, 6, 4), .95, 1.4));
            art.Paw(142, 156, 11, "#8a4a2c");
        }
        // Covers the top of the post at y 150; its pivot shares the post's middle, x 266.
        using (art.Group("platform", pivot: (266, 150)))
        {
            art.Form("M196 136H336L330 154Q266 164 202 154Z", Teal, 3.2, Glint("M204 144H328", 4, .8, 1.2),
                Crease("M204 155Q266 165 328 155", 5, .5, 2));
            art.Form("M194 126Q266 106 338 126Q346 138 334 142Q266 152 198 142Q186 138 194 126Z", new("#ffb3cf") { Shade = "#a83f7c" }, 3,
                Gloss(Oval(236, 124, 30, 5), .9, 3));
        }
        // The pivot is at the upper end of the string, so the ball swings from there.
        using (art.Group("toy", pivot: (318, 152)))
        {
            art.Cord("M318 154V218", 2.6, Gold, 6, "#8a4a2c");
            art.Form(Oval(318, 232, 15), Raspberry, 2.8, Line("M304 228Q318 238 332 228M306 240Q318 246 330 238M314 218Q306 232 314 246", 2.6,
                "#ffc4d6"), Gloss(Oval(313, 225, 4, 3), .95, .8));
        }
        using (art.Group("bowl", pivot: (296, 362)))
        {
            // The food comes first, and the front of the bowl then hides its lower half.
            art.Form(Oval(296, 340, 27, 7), "#a8603c", 2.4, Dab(Oval(290, 339, 12, 3), "#e0a060"));
            art.Form("M268 340A28 7 0 0 0 324 340L318 360Q296 368 274 360Z", Sky, 2.9, Dab("M284 354q7 -7 14 0l6 -4v8l-6 -4q-7 7 -14 0Z", "#fffaf0"),
                Gloss(Oval(278, 350, 3, 4), .9, .8));
        }
        art.Mark("at-top", 264, 134);
        art.Mark("at-front", 120, 378);
        art.Mark("at-right", 326, 370);
        return art;

        // Gives 19 slanting strokes, from y 156 to 354, which the caller spreads into the post's
        // touches.
        static IEnumerable<Touch> Rope()
        {
            for (var y = 156; y < 356; y += 11) yield return Crease($"M246 {y}Q266 {y + 8} 288 {y - 2}", 3, .5, .5);
        }

        // Four rows of twelve arcs. Odd rows shift by 11, half an arc's width, so they start at x
        // 29 instead of 18 and interlock like tiles.
        static IEnumerable<Touch> Scales()
        {
            for (var row = 0; row < 4; row++)
                for (var i = 0; i < 12; i++) yield return Crease($"M{18 + i * 22 + row % 2 * 11} {126 + row * 20}q11 11 22 0", 2.6, .34, .5);
        }
    }
}
