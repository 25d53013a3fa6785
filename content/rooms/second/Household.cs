/*
 * Draws six things to play with: an octopus, an elephant-shaped vacuum cleaner, a smoothie cart, a
 * washing machine, a toilet and an easel. Each builder starts with the shadow on the ground,
 * paints from back to front and returns its Drawing. Moving parts are named groups, mostly with a
 * pivot at the joint, and things that appear during play, such as happy eyes, suds or the painted
 * castle, are hidden groups. The builders don't depend on one another and can run in any order;
 * they have just a few materials in common. Names of groups and marks are plain strings, so
 * renaming one here gives no compile error where it is looked up by name.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What there is to play with behind the kitchen: housework, as a child would have it.</summary>
static class Household
{
    /// <summary>
    /// These are used in more than one place: porcelain colours parts of the cart, the washing
    /// machine, the toilet and the easel, so a change shows on all four.
    /// </summary>
    private static readonly Material porcelain = new("#fffaf0") { Shade = "#6f84c0", Outline = "#5f6aa8", Dusk = .2 }, copper = new("#f0935c") { Shade = "#8a2f3c", Outline = "#84402f", Light = "#ffe9c4" },
        glass = new("#dff6ff") { Shade = "#5f9ad0", Outline = "#4a7ab0", Sun = .6 };

    /// <summary>
    /// Runs all six builders on each read and keeps nothing, so hold on to the result when it is
    /// needed again.
    /// </summary>
    public static Drawing[] All => [Octopus(), VacuumCleaner(), SmoothieMaker(), WashingMachine(), Toilet(), Easel()];

    /// <summary>Rubber, and glad to be sat on.</summary>
    private static Drawing Octopus()
    {
        var art = new Drawing("rooms/second/octopus/octopus", 360, 270, "Octopus to hop on");
        // The local function Arm reads both: skin for the arm itself and belly for its suction
        // cups.
        Material skin = new("#a98af0") { Shade = "#5a2a9a", Outline = "#5f3a94", Light = "#efe2ff" }, belly = new("#ffc4dc") { Outline = "#94508c", Dusk = .2 };
        art.ContactShadow(186, 248, 156, 15);
        using (art.Group("octopus", pivot: (180, 246)))
        {
            // Arms 1 and 2 come before the body and so lie behind it; 3 and 4 follow after it and
            // lie in front. The pivot is near the shoulder.
            foreach ((int i, double x, int side) in new[] { (1, 106.0, -1), (2, 254, 1) })
                using (art.Group($"arm-{i}", pivot: (x, 190))) Arm(x, 186, side, 1.08, 34);
            using (art.Group("body", pivot: (180, 220)))
            {
                art.Form("M180 34C262 34 296 92 288 146C284 186 262 216 232 226H128C98 216 76 186 72 146C64 92 98 34 180 34Z", skin, 3.6,
                    Shade(Oval(272, 166, 62, 84), .5, 17), Gloss(Oval(112, 86, 18, 28), .85, 6), Dab(Oval(126, 60, 8) + Oval(148, 50, 5) + Oval(250, 80, 10) + Oval(268, 104, 6) + Oval(96, 128, 6), "#c9b2ff", .95));
                // The seat belongs to the body's group and lies on the saddle, not on the ground.
                art.Mark("at-seat-1", 180, 74);
                using (art.Group("saddle"))
                {
                    art.Form("M96 76Q104 30 180 28Q256 30 264 76Q222 92 180 92Q138 92 96 76Z", Raspberry, 3.2, Shade(Oval(240, 76, 40, 20), .45, 8), Glint("M108 62Q122 40 172 38", 6, .8, 2), Line("M104 68Q180 94 256 68", 3, "#ffd0e0", .9, 0, "6 6"));
                    // Nine tassels follow the sagging hem: y is 78 at both ends and 93 in the
                    // middle, at i 4. The 8.0 matters, because i / 8 in whole numbers would be 0
                    // up to the last tassel and make the row flat.
                    for (var i = 0; i < 9; i++)
                    {
                        double x = 100 + i * 20, y = 78 + 15 * Sin(i / 8.0 * PI);
                        art.Line($"M{x} {y}v11", 4, "#8a4a2c");
                        art.Knob(x, y + 11, 5);
                    }
                }
                foreach (var x in new[] { 108, 252 }) art.Dab(Oval(x, 168, 17, 11), "#ff8fc0", .75, 4);
                // The open eyes form a group apart from the happy ones below, which lie in the
                // same place. Show one and hide the other, or the arcs run across the pupils.
                using (art.Group("eyes", pivot: (180, 142)))
                    foreach (var x in new[] { 138, 222 })
                    {
                        art.Form(Oval(x, 142, 22, 25), "#fffaf6", 2.8, skin.Outline);
                        art.Dab(Oval(x + 1, 145, 15, 18), "#3f2a84");
                        art.Dab(Oval(x + 1, 152, 10, 9), "#7fb0ff", .8, 1.4);
                        // The glints come last, over white, iris and shine.
                        art.Dab(Oval(x - 5, 136, 6, 7) + Oval(x + 6, 151, 3), White);
                    }
                using (art.Group("eyes-happy", hidden: true)) art.Line("M118 148Q138 122 158 148M202 148Q222 122 242 148", 6, skin.Outline);
                art.Form("M158 174Q180 183 202 174Q200 202 180 202Q160 202 158 174Z", "#a8305c", 2.8, skin.Outline, Dab(Oval(180, 202, 14, 9), "#ff8fa8"));
            }
            // Shorter and smaller than the arms behind: size .84 against 1.08, and reach 10
            // against 34.
            foreach ((int i, double x, int side) in new[] { (3, 128.0, -1), (4, 232, 1) })
                using (art.Group($"arm-{i}", pivot: (x, 206))) Arm(x, 212, side, .84, 10);
        }
        return art;

        // rolled up at its end, with cups below
        void Arm(double x, double y, int side, double size, double reach)
        {
            // The arm is described once, pointing right from 0, 0. A side of -1 makes the
            // horizontal scale negative and flips it to the left, while the height stays upright.
            using (art.Place(x, y, 0, size * side, size))
            {
                // Reach shifts the outer points and leaves the shoulder alone, so a larger value
                // stretches the arm without making it thicker. The last two curves roll up the
                // tip.
                Shape arm = $"M-14 -10C-8 30 {reach - 14} 52 {reach + 18} 42C{reach + 52} 30 {reach + 50} -16 {reach + 22} -14C{reach + 2} -12 {reach + 2} 12 {reach + 19} 14";
                // The outline is a wider line under a narrower one: 27 against 20.6 leaves 3.2 on
                // either side, before scaling. Keep this order, or the skin disappears.
                art.Line(arm, 27, skin.Outline);
                art.Line(arm, 20.6, skin.Color);
                art.Line($"M-12 6C-2 34 {reach - 14} 58 {reach + 20} 48", 4, "#7a50c8", .4, 1.6);
                art.Line($"M-8 -8C0 18 {reach - 8} 38 {reach + 14} 35", 4, "#e2d2ff", .85, 1.2);
                // The first two cups are set by a share of reach and the last two by a fixed
                // distance beyond it, so they stay on the arm at either length. For reach 10 they
                // sit at 2, 6.2, 32 and 52.
                foreach ((double dx, double dy) in new[] { (reach * .2, 36.0), (reach * .62, 46), (reach + 22, 43), (reach + 42, 24) }) art.Flat(Oval(dx, dy, 3.8), belly.Color, 1.5, belly.Outline);
            }
        }
    }

    /// <summary>An elephant on wheels whose trunk finds all the dust.</summary>
    private static Drawing VacuumCleaner()
    {
        var art = new Drawing("rooms/second/vacuum-cleaner/vacuum-cleaner", 400, 290, "Vacuum cleaner to ride on");
        Material skin = new("#8fc4f4") { Shade = "#2f5fb0", Outline = "#3f6aa8", Light = "#e8f6ff" };
        art.ContactShadow(226, 268, 150, 15);
        // The nozzle stands well in front of the wheels and gets its own, fainter shadow.
        art.ContactShadow(52, 270, 46, 8, .4);
        // Hidden at first, and outside the cleaner's group, so the dust stays put when the cleaner
        // moves. Each ball has a pivot at its own centre and can vanish singly.
        using (art.Group("dust", hidden: true))
            foreach ((int i, double x, double y, double r) in new[] { (1, 26.0, 258.0, 8.0), (2, 52, 262, 6), (3, 10, 262, 5) })
                using (art.Group($"dust-{i}", pivot: (x, y)))
                {
                    // Six points around the centre, all scaled by r, make an uneven ball.
                    art.Form(Blob((x - r, y), (x - r * .5, y - r), (x + r * .6, y - r * .8), (x + r, y + r * .2), (x + r * .2, y + r), (x - r * .8, y + r * .7)), new("#e6d8e8") { Outline = "#9a84a8", Dusk = .2 }, 1.8);
                    art.Dab(Oval(x - 2, y - 1, 1.2) + Oval(x + 2.4, y - 1, 1.2), Ink);
                }
        using (art.Group("cleaner", pivot: (226, 262)))
        {
            // The tail comes before the body, which covers its root.
            art.Cord("M348 170C372 168 380 190 372 206", 6, skin.Color, 12, skin.Outline);
            art.Form(Heart(371, 212, 9), Raspberry, 2.4);
            art.Form("M222 74C306 74 360 108 360 178C360 228 342 246 306 246H158C126 246 112 220 112 178C112 112 152 74 222 74Z", skin, 3.6,
                Shade(Oval(338, 200, 60, 70), .5, 16), Glint("M160 104Q196 84 250 84", 8, .85, 3), Line("M112 206H360", 9, Gold), Line("M112 200H360M112 212H360", 2.2, "#a8602c", .8));
            // a bag window full of fluff
            art.Form(Oval(286, 158, 37), Gold, 3);
            // Radius 28 on the gold disc of 37 leaves a rim of 9.
            art.Form(Oval(286, 158, 28), glass, 2.4, Gloss(Oval(275, 146, 8, 5), 1, 1));
            // Turns about the middle of the window. The farthest ball lies about 14.2 from it and
            // has radius 9, so it reaches 23.2 and stays inside the glass of 28 at any angle.
            // There is no clip, so bigger fluff would stick out.
            using (art.Group("fluff", pivot: (286, 158)))
                foreach ((double dx, double dy, string color) in new[] { (-11.0, 9.0, "#ffc4dc"), (9, 11, "#ffe09a"), (0, -7, "#c9b2ff") }) art.Flat(Oval(286 + dx, 158 + dy, 9), color, 1.6, "#9a84b8");
            using (art.Group("saddle"))
            {
                art.Form("M164 92Q172 62 232 62Q292 62 300 92Q268 108 232 108Q196 108 164 92Z", Rose, 3, Glint("M176 84Q186 70 226 70", 5, .85, 1.6), Shade(Oval(284, 92, 26, 14), .4, 6), Line("M172 90Q232 112 292 90", 3, "#ffe09a", .95, 0, "6 6"));
            }
            // Drawn before the head, which hides the upper end. The pivot is under the head too,
            // so the trunk can swing without showing a gap at once.
            using (art.Group("trunk", pivot: (112, 168)))
            {
                Shape hose = "M112 170C70 176 62 196 60 236";
                // As with the octopus, a line of 39 under one of 32 leaves an outline of 3.5 on
                // either side.
                art.Line(hose, 39, skin.Outline);
                art.Line(hose, 32, skin.Color);
                art.Line("M96 158C62 166 50 190 49 232", 6, "#e8f6ff", .85, 1.6);
                // Folds across the trunk. The control point is the middle of both ends moved by -5
                // and 3, which makes the fold bulge; the first one gets 93.5, 176.
                foreach ((double x1, double y1, double x2, double y2) in new[] { (96.0, 158.0, 101.0, 188.0), (72, 170, 86, 196), (52, 192, 78, 206), (46, 216, 76, 220) }) art.Line($"M{x1} {y1}Q{(x1 + x2) / 2 - 5} {(y1 + y2) / 2 + 3} {x2} {y2}", 3, "#4f7ac0", .6);
                art.Form("M36 232H84L104 262Q104 270 96 270H22Q14 270 16 262Z", Raspberry, 3, Glint("M40 238H76", 4, .8, 1.2), Crease("M18 266H102", 7, .5, 2));
            }
            using (art.Group("head", pivot: (140, 160)))
            {
                art.Form("M144 88C190 88 204 124 200 156C196 192 172 206 142 206C110 206 90 188 90 154C90 116 108 88 144 88Z", skin, 3.4, Shade(Oval(186, 178, 34, 40), .4, 12), Gloss(Oval(118, 112, 14, 9), .85, 4));
                art.Dab(Oval(112, 180, 12, 8), "#ff9dc0", .8, 3);
                // The eyes differ in width, 9.5 and 12, as the head is turned a little; the shine
                // scales with w.
                using (art.Group("eyes", pivot: (128, 146)))
                    foreach ((double x, double w) in new[] { (108.0, 9.5), (142, 12.0) })
                    {
                        art.Dab(Oval(x, 146, w, 15), "#2f2a64");
                        art.Dab(Oval(x + 1, 153, w * .6, 6), "#7fb0ff", .8, 1);
                        art.Dab(Oval(x - 3, 140, 4, 5), White);
                    }
                // Lies over the open eyes, so the two groups are to be shown in turn.
                using (art.Group("eyes-happy", hidden: true)) art.Line("M98 152Q108 134 118 152M130 152Q142 132 154 152", 5, skin.Outline);
                // The pivot is at the root, where the ear joins the head, so it flaps from there.
                using (art.Group("ear", pivot: (178, 118)))
                    art.Form("M172 110C196 84 238 92 242 130C246 170 222 196 200 190C180 184 168 150 172 110Z", skin, 3.2, Dab("M182 118C200 102 226 108 229 134C231 162 216 178 204 174C190 168 180 146 182 118Z", "#ffc4dc", .95, 2), Gloss(Oval(192, 112, 8, 6), .8, 2));
            }
            // The wheels come after the body and hide its lower edge. Their pivot is the hub, the
            // centre of the disc and the star, so they roll without wobbling.
            foreach (var (i, x) in new[] { (1, 160), (2, 310) })
                using (art.Group($"wheel-{i}", pivot: (x, 246)))
                {
                    art.Form(Oval(x, 246, 25), Royal, 3, Gloss(Oval(x - 9, 236, 6, 4), .7, 1.4));
                    art.Flat(Oval(x, 246, 14), "#ffe3a4", 2.2, "#a8602c");
                    art.Dab(Star(x, 246, 10), "#ff7aa8");
                }
            art.Mark("at-seat-1", 236, 100);
        }
        return art;
    }

    /// <summary>A fruit bar on wheels: what falls in above comes out below, with a straw.</summary>
    private static Drawing SmoothieMaker()
    {
        var art = new Drawing("rooms/second/smoothie-maker/smoothie-maker", 330, 360, "Smoothie maker");
        Material wood = new("#8fe0cf") { Shade = "#1f6f8a", Outline = "#2f7a84" };
        art.ContactShadow(132, 340, 118, 14);
        // Drawn before the cart, whose lower edge at 320 covers the upper part of the wheels.
        foreach (var x in new[] { 50, 206 })
        {
            art.Form(Oval(x, 328, 15), Royal, 2.8);
            art.Knob(x, 328, 6);
        }
        art.Form(Box(22, 218, 212, 102, 12), wood, 3.4, Shade(Box(200, 216, 40, 110, 4), .45, 11), Line("M62 224V314M102 224V314M142 224V314M182 224V314", 2.6, "#3f9a9c", .6), Glint("M30 230V306", 5, .8, 1.6));
        // Eight scallops of 28 run from x 16 to 240, in two colours by turns. The copper counter
        // comes next and hides their straight upper edges.
        for (var i = 0; i < 8; i++)
            art.Form($"M{16 + i * 28} 206h28v20q-14 16 -28 0Z", i % 2 == 0 ? Rose : porcelain, 2.4, Gloss(Oval(23 + i * 28, 216, 3, 5), .7, 1));
        art.Form(Box(10, 196, 236, 18, 8), copper, 3, Glint("M20 201H226", 4, .95, 1.2));
        art.Form(Heart(128, 274, 20), Raspberry, 2.8, Gloss(Oval(119, 266, 6, 4), .95, 1));
        // bowl of fruit
        foreach ((double x, double y, double r, string color) in new[] { (196.0, 178.0, 15.0, "#ff8a3c"), (222, 180, 13, "#ff5d78"), (210, 162, 13, "#ffd24a") })
        {
            // The shine is placed and sized by r, so fruit of another size needs no new numbers.
            // The bowl follows later and covers the lower part of the fruit.
            art.Form(Oval(x, y, r), color, 2.4, Gloss(Oval(x - r * .35, y - r * .4, r * .3, r * .2), .95, 1));
            art.Leaf(x, y - r, 11, -50);
        }
        art.Form("M174 178H240Q238 198 222 198H192Q176 198 174 178Z", porcelain, 2.6, Dab(Heart(207, 188, 6), "#5f86d0"));

        // Three fruits above the jar, nearly in the same place, so they are meant to be shown
        // singly. They come before the jar and its lid and therefore pass behind them.
        using (art.Group("fruit", hidden: true))
        {
            using (art.Group("fruit-1", pivot: (82, 20)))
            {
                art.Form("M82 40C62 30 60 12 72 8Q82 4 92 8C104 12 102 30 82 40Z", "#ff5d78", 2.6, Dab(Oval(75, 17, 1.6) + Oval(86, 15, 1.6) + Oval(82, 26, 1.6) + Oval(92, 22, 1.6), "#ffe6a0"));
                art.Leaf(82, 8, 12, -150);
                art.Leaf(82, 8, 12, -30);
            }
            using (art.Group("fruit-2", pivot: (106, 22))) art.Form("M92 12C98 34 118 34 128 14C124 42 92 48 88 16Z", "#ffd84a", 2.6, Glint("M96 22Q106 34 120 24", 3, .9, .8));
            using (art.Group("fruit-3", pivot: (92, 22)))
            {
                art.Form(Oval(92, 24, 16), "#ff9a3c", 2.6, Gloss(Oval(86, 17, 5, 3), .95, 1));
                art.Leaf(92, 9, 13, -30);
            }
        }
        using (art.Group("jar", pivot: (92, 190)))
        {
            // The white on top uses the same path as the glass; change both together.
            art.Form("M44 50H140L128 152H56Z", glass, 3, Dab("M44 50H140L128 152H56Z", "#ffffff", .35));
            // The pivot lies on the bottom of the jar, so the juice can rise from there when it is
            // stretched in height.
            using (art.Group("juice", pivot: (92, 152), hidden: true))
                using (art.Inside("M46 52H138L126 150H58Z"))
                {
                    // The fill reaches beyond the jar on both sides and below, and the clip, 2
                    // inside the glass, gives it its shape. The paler band uses the same upper
                    // wave, so the two surfaces have to match.
                    art.Dab("M40 84Q66 74 92 84T144 84V156H40Z", Blend.Down((0, "#ffc46a"), (.5, "#ffa85a"), (1, "#ff7f6a")));
                    art.Dab("M40 84Q66 74 92 84T144 84V92Q118 82 92 92T40 92Z", "#ffe9a8", .9);
                    art.Dab(Oval(70, 112, 5) + Oval(108, 124, 7) + Oval(92, 104, 4) + Oval(78, 138, 4), "#ffe9a8", .8);
                }
            // Shine and measuring lines come after the juice and stay visible on a full jar.
            art.Line("M56 62L66 138", 7, White, .85, 1.2);
            art.Line("M112 72h16M110 92h14M108 112h12", 3, "#5f9ad0", .7);
            art.Cord("M138 66C168 66 164 122 132 122", 8, copper.Color, 14, copper.Outline);
            // A group of its own within the jar, so the lid can lift off by itself or move along
            // with the jar.
            using (art.Group("lid", pivot: (92, 50)))
            {
                art.Form(Box(38, 38, 108, 16, 7), Raspberry, 3, Glint("M46 43H134", 4, .85, 1));
                art.Knob(92, 32, 8);
            }
            // The base starts at y 150 and covers the foot of the glass at 152.
            art.Form("M56 150H128L140 196H44Z", Lilac, 3.2, Shade(Oval(130, 184, 22, 26), .45, 7), Glint("M62 156L54 188", 5, .8, 1.4));
            foreach ((double x, string color) in new[] { (72.0, "#ffd36b"), (92, "#ff86ab"), (112, "#8fe0cf") }) art.Pearl(x, 176, 7.4, color);
        }
        // Lies to the right of the cart, whose counter ends at x 246: the place is beside the
        // machine.
        art.Mark("at-seat-1", 286, 336);
        return art;
    }

    /// <summary>Whoever sits on it is well shaken.</summary>
    private static Drawing WashingMachine()
    {
        var art = new Drawing("rooms/second/washing-machine/washing-machine", 290, 300, "Washing machine");
        art.ContactShadow(152, 280, 122, 14);
        // The whole machine shares one pivot near the floor, so it shakes or tilts from its feet;
        // the shadow stays outside and keeps still.
        using (art.Group("machine", pivot: (145, 276)))
        {
            foreach (var x in new[] { 62, 228 }) art.Form(Box(x - 13, 258, 26, 18, 6), Gold, 2.6);
            art.Form(Box(34, 34, 222, 232, 22), new("#ffc4d8") { Shade = "#a84a8c", Outline = "#a0508a" }, 3.8, Shade(Box(216, 30, 50, 240, 6), .45, 14), Glint("M46 60V240", 8, .85, 3));
            art.Form(Box(24, 24, 242, 24, 10), porcelain, 3.2, Glint("M34 30H240", 5, 1, 1.4));
            art.Form(Box(50, 60, 190, 36, 12), porcelain, 2.8, Crease("M54 94H236", 5, .4, 2));
            art.Form(Box(60, 68, 58, 20, 7), "#8fe0cf", 2.2, "#2f7a84", Gloss(Oval(74, 73, 8, 3), .9, 1));
            foreach ((double x, string color) in new[] { (140.0, "#ffd36b"), (162, "#c3a6f5") }) art.Pearl(x, 78, 8, color);
            // The hand points straight up at rest and turns with the knob about its centre.
            using (art.Group("dial", pivot: (208, 78)))
            {
                art.Form(Oval(208, 78, 14), Gold, 2.6, Gloss(Oval(203, 73, 4, 3), .95, .8));
                art.Line("M208 78V68", 4, "#a8502c");
            }
            art.Form(Oval(145, 178, 76), Gold, 3.6, Glint("M82 156A66 66 0 0 1 128 112", 7, .95, 2), Crease("M212 190A70 70 0 0 1 150 248", 9, .45, 3));
            // Radii of 76, 60 and 52 around one centre make the gold ring, the dark seal and the
            // water; they have to move together with the clips below.
            art.Form(Oval(145, 178, 60), "#4a5ab8", 3, "#3f4a94", Dab(Oval(145, 178, 52), Blend.Down((0, "#bfe8ff"), (.5, "#7fc4f4"), (1, "#4f8fe0"))));
            // The pivot is the centre of the round clip as well, so the washing can spin and the
            // window keeps its shape.
            using (art.Group("laundry", pivot: (145, 178)))
                using (art.Inside(Oval(145, 178, 57)))
                {
                    art.Form("M98 196C92 166 118 150 138 168C150 178 150 204 132 214C114 222 100 214 98 196Z", Raspberry, 2.6, Dab(Oval(114, 186, 4) + Oval(130, 196, 4) + Oval(124, 176, 4), "#fff0d8"));
                    art.Form("M150 170C158 142 186 146 192 168C196 188 180 204 164 200C150 196 146 186 150 170Z", "#ffd84a", 2.6, Crease("M158 176Q172 168 186 178", 3, .4, 1));
                    art.Form("M146 198L176 206L180 230L164 232L160 220L142 216Z", "#c3a6f5", 2.6, "#6a3a9c");
                    art.Form("M116 132C132 120 152 126 156 140C144 156 122 154 116 132Z", "#8fe0cf", 2.6, "#2f7a84");
                }
            // The foam has a clip of its own outside the laundry's group. It therefore stays at
            // the bottom of the drum while the clothes go round.
            using (art.Inside(Oval(145, 178, 57)))
                foreach ((double x, double y, double r) in new[] { (104.0, 226.0, 13.0), (126, 233, 15), (150, 230, 13), (172, 234, 15), (192, 224, 12) }) art.Form(Oval(x, y, r), new("#ffffff") { Outline = "#8fa8d8", Dusk = .14 }, 1.8);
            art.Line("M104 160Q112 136 134 128", 8, White, .85, 1.6);
            art.Form(Box(212, 164, 16, 30, 7), Raspberry, 2.6);
            art.Mark("at-seat-1", 145, 76);
        }
        // Outside the machine's group, so the bubbles don't shake along. Each has its own group
        // and centre and can float off separately.
        using (art.Group("suds", hidden: true))
            foreach ((int i, double x, double y, double r) in new[] { (1, 46.0, 40.0, 11.0), (2, 244, 36, 14), (3, 76, 30, 8), (4, 214, 30, 9) })
                using (art.Group($"sud-{i}", pivot: (x, y)))
                {
                    // Almost clear in the middle and stronger towards the rim, which makes the
                    // disc look like a hollow bubble.
                    art.Dab(Oval(x, y, r), Blend.Round((0, "#ffffff".Veil(.1)), (.7, "#bfe8ff".Veil(.45)), (1, "#ff9de0".Veil(.7))));
                    art.Line(Oval(x, y, r), 1.8, "#8f8ae0", .8);
                    art.Dab(Oval(x - r * .35, y - r * .4, r * .28, r * .2), White);
                }
        return art;
    }

    /// <summary>Every princess has a throne like this.</summary>
    private static Drawing Toilet()
    {
        var art = new Drawing("rooms/second/toilet/toilet", 270, 340, "Toilet like a throne");
        art.ContactShadow(140, 320, 112, 13);
        // cistern with a crown, and the chain
        using (art.Group("cistern", pivot: (188, 130)))
        {
            // The crown comes first, and the cistern's lid then covers its base at y 38.
            art.Form(Crown(186, 38, 74, 34, 4), Gold, 3, Glint("M158 32H214", 5, .9, 1));
            art.Form(Box(132, 44, 108, 92, 16), porcelain, 3.4, Shade(Box(212, 40, 40, 100, 4), .45, 10), Glint("M142 58V120", 6, 1, 1.6), Dab(Heart(184, 92, 19), "#ff9dba"), Line(Heart(184, 92, 19), 2.2, "#b0508a"));
            art.Form(Box(124, 36, 124, 17, 8), Rose, 3, Glint("M134 41H226", 4, .85, 1));
        }
        // A group apart from the cistern, with the pivot at the upper end, so that the chain can
        // be pulled or swing alone.
        using (art.Group("chain", pivot: (236, 56)))
        {
            // The pattern of 2 drawn and 7 left out turns one line into a row of beads.
            art.Line("M236 54V128", 4.6, "#a8602c", 1, 0, "2 7");
            art.Form(Oval(236, 140, 9, 13), Raspberry, 2.6, Gloss(Oval(233, 135, 3, 4), .95, .8));
        }
        // From here on each part covers the joint of the one before: the bowl hides the top of the
        // foot, and the golden seat the lower edge of the raised lid and the rim of the bowl.
        art.Form(Box(166, 132, 40, 66, 5), porcelain, 3, Shade(Box(190, 130, 20, 70, 4), .4, 6));
        art.Form("M128 190C128 150 150 136 176 138C204 140 212 170 210 208H128Z", Lilac, 3.2, Gloss(Oval(150, 160, 9, 13), .75, 4), Shade(Oval(200, 190, 18, 30), .4, 8));
        art.Form("M84 306C98 284 98 262 94 240H194C198 270 200 292 210 306Q212 318 200 318H94Q80 318 84 306Z", porcelain, 3.4, Shade(Oval(196, 286, 30, 46), .5, 11), Glint("M108 250Q112 284 102 304", 6, 1, 1.8));
        art.Form("M34 212H212C214 246 192 268 158 268H98C60 268 38 246 34 212Z", porcelain, 3.4, Shade(Oval(190, 250, 40, 34), .5, 11), Gloss(Oval(66, 232, 12, 9), .95, 3), Dab(Heart(122, 242, 11), "#ff9dba"));
        art.Form(Box(26, 200, 194, 19, 9), Gold, 3.2, Glint("M36 205H196", 5, .95, 1.2), Crease("M30 218H216", 5, .45, 2));
        // Comes after the seat, so the drops fly in front of it. They are a fifth taller than
        // wide, and the shine scales with r.
        using (art.Group("splash", pivot: (122, 200), hidden: true))
            foreach ((double x, double y, double r) in new[] { (70.0, 186.0, 8.0), (96, 174, 11), (124, 182, 8), (152, 170, 10), (176, 186, 7) }) art.Form(Oval(x, y, r, r * 1.2), new("#8fdcf5") { Shade = "#2f7ac8", Outline = "#2f6f9c" }, 2, Gloss(Oval(x - r * .3, y - r * .4, r * .3, r * .3), 1, .6));
        art.Mark("at-seat-1", 108, 316);
        return art;
    }

    /// <summary>A castle comes to be on it, stroke by stroke.</summary>
    private static Drawing Easel()
    {
        var art = new Drawing("rooms/second/easel/easel", 360, 380, "Easel");
        art.ContactShadow(136, 360, 116, 13);
        // The rear leg comes first, then the side legs and last the board, which hides most of all
        // three.
        art.Cord("M134 26L178 344", 9, Honey.Color, 15, Honey.Outline);
        // The legs spread from 18 to 84 on either side of x 130, so from 112 down to 46 on the
        // left.
        foreach (var side in Sides) art.Cord($"M{130 + side * 18} 20L{130 + side * 84} 352", 11, Honey.Color, 17, Honey.Outline);
        art.Form(Box(24, 58, 212, 172, 8), new("#fffaf2") { Shade = "#a88ac0", Outline = "#94628c", Dusk = .12 }, 3.4, Crease("M28 226H232M232 62V226", 7, .35, 3));
        // Lies 6 within the board on all sides. Sketch, sky and hill are clipped to it; castle,
        // sun and heart are not and have to fit by their own measures.
        Shape canvas = Box(30, 64, 200, 160, 5);
        // somebody has begun with a pencil
        using (art.Inside(canvas))
        {
            // The sketch shows where the painted groups will appear: the sun has the same centre
            // and radius as the group further down, and the hill breaks off between x 82 and 182,
            // where the castle stands. Move a sketched part together with its painted one.
            art.Line(Oval(70, 104, 19) + "M26 168Q56 153 82 152M182 171Q206 172 236 156M70 74V66M70 142V134M40 104H32M49 83L43 77M91 83L97 77M49 125L43 131", 3, "#b48fc4", .75);
            art.Line("M106 148H158M82 196H182M122 196V176Q122 164 132 164Q142 164 142 176V196", 3, "#b48fc4", .75);
            foreach (var side in Sides)
            {
                Shape roof = $"M{132 + side * 38 - 17} 125L{132 + side * 38} 92L{132 + side * 38 + 17} 125Z";
                // Filled with a paper tone to hide what was sketched behind it. At y 110 the left
                // roof begins near x 85, while the sun's circle reaches 88.
                art.Dab(roof, "#fff9ee");
                art.Line(roof + $"M{132 + side * 38 - 12} 196V125M{132 + side * 38 + 12} 196V125", 3, "#b48fc4", .75);
            }
        }
        // Sky, hill, castle, sun and heart are hidden layers to be revealed step by step. Their
        // stacking is fixed by the order here: the hill overlaps the lower edge of the sky, and
        // the castle stands in front of both.
        using (art.Group("sky", hidden: true))
            using (art.Inside(canvas))
            {
                art.Dab("M26 60H236V170Q180 150 130 168T26 166Z", "#8fd0f8");
                art.Line("M30 92Q90 70 150 90T232 84M30 128Q90 110 150 130T232 122", 12, "#b8e6ff", .7);
            }
        using (art.Group("hill", hidden: true))
            using (art.Inside(canvas))
            {
                art.Dab("M26 168Q90 136 146 166T236 156V230H26Z", "#8fd88a");
                art.Line("M34 196Q90 172 140 192T230 188", 9, "#b8f0a0", .8);
            }
        // The pivot is the middle of the castle's foot, so it can grow up out of the hill.
        using (art.Group("castle", pivot: (132, 196), hidden: true))
        {
            foreach (var side in Sides)
            {
                art.Form(Box(132 + side * 38 - 12, 124, 24, 72, 3), "#ffc4dc", 2.8);
                art.Form($"M{132 + side * 38 - 17} 126L{132 + side * 38} 92L{132 + side * 38 + 17} 126Z", "#a98af0", 2.8);
            }
            // The hall runs from 102 to 162 and overlaps each tower by 4, so it must follow them
            // to cover their inner edges.
            art.Form(Box(102, 148, 60, 48, 2), "#ffdce8", 2.8, "#b0608c");
            art.Form("M122 196V176Q122 164 132 164Q142 164 142 176V196Z", "#b0608c", 2);
        }
        using (art.Group("sun", pivot: (70, 104), hidden: true))
        {
            art.Dab(Oval(70, 104, 19), "#ffd84a");
            // Eight rays, 45 degrees apart, from radius 25 to 33. They start 6 outside the disc,
            // whose radius is 19.
            for (var i = 0; i < 8; i++)
            {
                ((double x1, double y1), (double x2, double y2)) = (Around(70, 104, 25, i * 45), Around(70, 104, 33, i * 45));
                art.Line($"M{x1} {y1}L{x2} {y2}", 5, "#ffd84a");
            }
        }
        using (art.Group("heart", pivot: (200, 96), hidden: true)) art.Dab(Heart(200, 96, 17), "#ff5d92");
        // The ledge comes after the painting and hides the lower edge of the board.
        art.Form(Box(18, 226, 224, 17, 6), Honey, 3, Glint("M26 231H230", 4, .9, 1.2));
        foreach ((double x, string color) in new[] { (48.0, "#ff5d92"), (74, "#ffd24a"), (190, "#5fb8f0"), (216, "#8fd88a") })
        {
            // The pots end at 228, just below the ledge's upper edge at 226, and are drawn after
            // it, so they stand on it and not behind it.
            art.Form($"M{x - 10} 208H{x + 10}L{x + 8} 228H{x - 8}Z", porcelain, 2.2);
            // The paint is as wide as the pot's rim, 20 across, and covers its straight upper
            // edge.
            art.Form(Oval(x, 208, 10, 4), color, 2);
        }
        // Covers the place where the legs pass behind the top of the board at y 58.
        art.Form(Box(118, 44, 26, 18, 5), Gold, 2.8, Glint("M123 49H138", 3, .95, .8));
        // To the right of the easel, so whoever paints there doesn't hide the canvas, which ends
        // at x 230.
        art.Mark("at-seat-1", 286, 352);
        return art;
    }
}
