/*
 * Draws the furniture, one canvas to a piece, and returns fresh drawings on each reading of All.
 * Wardrobe and TeaTable are recipes that take their materials and colours as arguments and serve
 * two designs each; the other builders fix their own. Nearly all pieces are layered from the
 * shadow through back groups to front groups, so calls must stay in order for the right things to
 * be covered. Groups name the parts that can be handled separately, such as doors, lids and cups,
 * and marks name the points where a figure or a toy belongs. Local functions draw repeated or
 * mirrored details, mostly in coordinates of their own that art.Place shifts, turns or flips.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What the princesses live with. Each piece is full size for the front of the room.</summary>
static class Furniture
{
    /// <summary>
    /// The first argument of Wardrobe and of TeaTable becomes the last step of the drawing's path,
    /// so two designs of one recipe need different names.
    /// </summary>
    public static Drawing[] All => [Wardrobe("wardrobe", "Wardrobe", Lilac, Cream, "#f6b3c9", "#ff86ab"), Wardrobe("y2k", "Wardrobe of the year 2000", new("#ff6fc4") { Shade = "#7a1f9c" }, new("#d4f6ff") { Shade = "#5a7fd0" }, "#8fd8ff", "#5fe0d0"), PinkCouch(), MakeUpTable(), CastleBed(), Feather(), BookShelf(), TeaTable("tea-time-table", "Tea table with two chairs", Mint, "#d9f8ea", "#ff9dba", new("#ff8fb0") { Shade = "#a82a68" }), TeaTable("porcelain", "Tea table with a blue pot", new("#fff3c4") { Shade = "#b8743c", Outline = "#a0683c" }, "#fffbe8", "#7fa4de", new("#7fa4e4") { Shade = "#2f3f94" })];

    private static Drawing Wardrobe(string name, string title, Material wood, Material frame, string panels, string roofs)
    {
        var art = new Drawing($"rooms/passages/wardrobe/{name}", 340, 430, title);
        art.ContactShadow(176, 408, 160, 17);
        // The feet reach from y 391 to 415. They are drawn first, so the case and the bottom board
        // cover their upper part and just the lower rim peeps out.
        foreach (var x in new[] { 62, 278 }) art.Form(Oval(x, 403, 17, 12), Gold, 2.4, Gloss(Oval(x - 5, 393, 5, 3), 1, .6, "#fffbe0"));

        using (art.Group("back"))
        {
            art.Form(Box(34, 118, 272, 280, 12), wood, 3.2,
                Shade(Box(262, 110, 60, 300, 10), .42, 14), Gloss(Box(30, 110, 22, 300, 10), .45, 6), Crease("M34 396H306", 12, .5, 5));
            // The hollow lies at x 64 to 276 and y 140 to 328. Closed doors span 60 to 280 and 134
            // to 334 and so hide it, clothes and all.
            art.Form(Box(64, 140, 212, 188, 14), "#6a3d8f", 2.4,
                Shade(Box(64, 130, 212, 40, 8), .6, 9, "#2f1450"), Dab(Oval(170, 330, 110, 34), "#c58af0", .5, 14));
            art.Line("M66 164H274", 7, "#8a4a2c");
            art.Line("M66 163H274", 3.6, Gold);
            // The clothes belong to the back group, in front of the rail and behind the doors.
            // They appear when the doors are moved away.
            using (art.Group("clothes"))
                foreach ((int x, string? color) in new[] { (92, "#ff8fb4"), (128, "#ffd36b"), (166, "#7fdccb"), (204, "#ff9d7c"), (244, "#8fb8ff") })
                    DressOnHanger(x, color);
        }

        using (art.Group("front"))
        {
            // The pivots are the outer edges, 60 and 280, where the hinges would be. The handle is
            // measured from the door's own left edge: 60 + 101 and 170 + 9 put the two handles at
            // 161 and 179, both 9 from the gap at 170.
            Door("door-left", 60, handle: 101, pivot: 60);
            Door("door-right", 170, handle: 9, pivot: 280);
            using (art.Group("drawer"))
            {
                art.Form(Box(60, 344, 220, 42, 9), frame, 2.9, Crease("M60 384H280", 8, .5, 3), Glint("M62 347H278", 4, .9, 1));
                art.Form(Box(72, 352, 196, 26, 7), new(panels) { Dusk = .15 }, 1.6, "#b5648f", Crease("M72 353H268", 7, .45, 2, "#8a3f7c"));
                // The cord hangs between x 146 and 194, and the two knobs cover its ends.
                art.Cord("M146 362Q170 382 194 362", 3.6, Gold, 7, "#8a4a2c");
                art.Knob(146, 361, 5);
                art.Knob(194, 361, 5);
            }

            // the gable with the house crown
            art.Form("M52 122C64 84 116 96 170 42C224 96 276 84 288 122Z", wood, 3.2,
                Glint("M60 118C76 94 124 96 170 54", 8, .6, 3), Crease("M288 122C270 92 226 92 178 52", 16, .4, 7));
            art.Form("M92 118C104 100 138 102 170 72C202 102 236 100 248 118Z", frame, 2.1, Crease("M170 72C202 102 236 100 248 118", 8, .4, 3));
            art.Form(Crown(170, 108, 48, 30, 4), Gold, 2.4, Glint("M150 104H190", 5, .9, 1.4));
            foreach ((int x, string? color) in new[] { (158, "#ff7fae"), (170, "#63cfd0"), (182, "#ff7fae") }) art.Dab(Oval(x, 102, 2.6), color);

            // The towers stand at 48 and 292, mirrored around the middle at 170. They come after
            // the doors and cover their hinge edges, and the cornice and bottom board come later
            // still to run across the towers.
            foreach (var x in new[] { 48, 292 }) art.Turret(x, 400, 36, 292, wood, roofs, 62);
            foreach (var x in new[] { 48, 292 })
            {
                art.GoldBar(x - 21, 150, 42, 9);
                art.GoldBar(x - 21, 330, 42, 9);
            }
            art.Form(Box(26, 114, 288, 17, 7), frame, 2.7, Crease("M26 128H314", 7, .55, 2), Glint("M28 117H312", 3.5, 1, .8));
            art.GoldBar(66, 119, 208, 6, outline: 1.3);
            art.Form(Box(26, 388, 288, 15, 7), frame, 2.7, Crease("M26 402H314", 7, .55, 2), Glint("M28 391H312", 3, 1, .8));
            art.Form(Heart(170, 40, 13), "#ff7fae", 2.4, Gloss(Oval(164, 36, 4, 3), .95, .5));
        }
        art.Mark("at-stand-1", 170, 404);
        return art;

        // Draws a dress around its own origin, to be hung at x. With the origin at y 186 the hook,
        // about 20 units higher, meets the rail at y 164, and the hem ends near 301, above the
        // floor of the hollow.
        void DressOnHanger(double x, Color color)
        {
            using Drawing.Scope _ = art.Place(x, 186, scale: .98);
            art.Line("M-3 -16Q0 -24 5 -18M0 -15L-16 -4M0 -15L16 -4", 3, Gold);
            art.Form("M-9 -6Q0 4 9 -6L13 8L9 34C18 60 26 84 30 112Q0 122 -30 112C-26 84 -18 60 -9 34L-13 8Z", new(color) { Shade = "#6a2f8a" }, 2.4,
                Crease("M-4 40C-8 70 -12 90 -14 116M8 40C14 70 18 90 20 116", 6, .4, 1.6), Glint("M-8 42C-14 68 -20 90 -22 112", 4, .7, 1));
            art.Line("M-9 34Q0 39 9 34", 4, "#fff1c0");
        }

        // The group is opened before the shift, so its pivot is given in the wardrobe's
        // coordinates, while the shapes below count from the door's left edge. The two scopes
        // close in reverse order when the function ends.
        void Door(string group, double left, double handle, double pivot)
        {
            using Drawing.Scope door = art.Group(group, pivot: (pivot, 234));
            using Drawing.Scope _ = art.Place(left, 0);
            art.Form(Box(0, 134, 110, 200, 8), frame, 2.9, Shade(Box(96, 130, 20, 210, 4), .42, 6), Gloss(Box(-4, 130, 10, 210, 4), .9, 2));

            // One shape serves as the panel's outline and as the crease along its edge, so the two
            // cannot drift apart.
            Shape panel = "M15 316V196C15 168 38 172 55 150C72 172 95 168 95 196V316Q95 320 91 320H19Q15 320 15 316Z";
            art.Form(panel, new(panels) { Sun = .3, Dusk = .2 }, 1.9, "#b5648f",
                Crease(panel, 8, .5, 3, "#8a3f7c"), Dab(Oval(45, 300, 50, 40), "#ffe6d0", .75, 14));

            art.Line("M55 304C53 276 57 256 55 232", 3.4, "#e79a3c");
            // Three pairs of leaves climb the stem and shrink from 1 to .75. A negative horizontal
            // scale flips the leaf for the other side while scaleY stays positive to keep it
            // upright. Dividing the line width by size cancels the scaling: 1.8 / .75 is 2.4,
            // which is drawn at 1.8 again.
            foreach ((int y, double size) in new[] { (292, 1), (270, .9), (250, .75) })
                foreach (var side in Sides)
                    using (art.Place(55, y, scale: side * size, scaleY: size))
                        art.Flat("M0 0C10 -3 24 -10 24 -24C10 -22 2 -12 0 0Z", "#ffd983", 1.8 / size, "#e79a3c");
            art.Jewel(55, 212, 13, "#ff7fae");
            art.GoldBar(handle - 3.5, 226, 7, 34);
            art.Knob(handle, 243, 6.5);
        }
    }

    private static Drawing PinkCouch()
    {
        var art = new Drawing("rooms/toys/pink-couch/pink-couch", 420, 250, "Pink couch");
        art.ContactShadow(216, 226, 198, 17);
        // The legs start at y 206, behind the front skirt that ends at 214, so their tops stay
        // hidden.
        foreach (var x in new[] { 62, 150, 270, 358 })
            art.Form($"M{x - 11} 206H{x + 11}L{x + 6} 228Q{x} 233 {x - 6} 228Z", Gold, 2.4, Glint($"M{x - 5} 206V228", 4, .9, 1));

        using (art.Group("back"))
        {
            // The back is five bulges and two sides joined in one path. The folds begin at the
            // points where the curves meet, such as (138, 54), and lean towards the middle as they
            // fall: that one ends at x 158. If the outline changes, these points have to change
            // too.
            art.Form("M48 150C30 112 42 74 76 76C78 46 118 34 138 54C146 26 190 18 210 42C230 18 274 26 282 54C302 34 342 46 344 76C378 74 390 112 372 150L368 184H52Z",
                Rose, 3.4,
            [
                Shade(Oval(210, 200, 190, 40), .55, 14),
                .. Fold(138, 54, 158), .. Fold(210, 42, 210), .. Fold(282, 54, 262), .. Fold(76, 76, 112), .. Fold(344, 76, 308),
                Glint("M52 120C40 96 54 82 78 84C84 56 114 46 136 64C150 38 186 32 208 52C230 34 262 34 276 58", 8, .85, 3, "#ffe6e4"),
                Crease("M372 150C386 110 372 84 346 84", 14, .45, 7),
            ]);
            foreach ((int x, int y) in new[] { (150, 128), (210, 122), (270, 128), (106, 138), (314, 138) }) art.Pearl(x, y, 5.5, "#ffe3b0");
        }

        using (art.Group("seat"))
        {
            // Each cushion is 142 wide, so the first ends at 212 and the second begins at 208. The
            // overlap of 4 closes the gap between them.
            foreach (var x in new[] { 70, 208 })
                art.Form(Box(x, 142, 142, 46, 20), new("#ff94b8") { Shade = Rose.Shade }, 3, Rose.Outline,
                    Glint($"M{x + 6} 150Q{x + 71} 142 {x + 136} 150", 9, .9, 3.5, "#fff0ea"), Crease($"M{x} 186H{x + 142}", 14, .6, 6));
            // Three seats, 98 apart, share the two cushions, with the middle one at 210 over the
            // seam.
            art.Mark("at-seat-1", 112, 166);
            art.Mark("at-seat-2", 210, 166);
            art.Mark("at-seat-3", 308, 166);
        }

        using (art.Group("pillows"))
        {
            art.Form(Star(112, 124, 34, .62, softness: .5, turn: -80), "#ffd466", 2.9,
                Gloss(Oval(102, 112, 14, 9), .8, 4, "#fffbe0"), Shade(Oval(124, 142, 24, 12), .4, 6, "#e2783c"));
            art.Form(Blob((286, 106), (318, 98), (348, 108), (350, 138), (342, 156), (312, 152), (284, 156), (280, 130)), "#7fd8d4", 2.9,
                Gloss(Oval(304, 112, 20, 9), .7, 4), Shade(Oval(330, 152, 30, 12), .45, 6, "#1f6f90"));
            art.Dab(Heart(316, 128, 11), "#eafff8", .9);
        }

        using (art.Group("front"))
        {
            art.Form("M46 180Q210 196 374 180V206Q374 214 364 214H56Q46 214 46 206Z", Rose, 3.2,
                Glint("M50 188Q210 204 370 188", 6, .8, 2.5, "#ffd9e0"), Crease("M46 214H374", 12, .6, 5));
            // Eight swags of 36 take the fringe from x 66 to 354, which leaves the same margin on
            // both sides of the 420 wide canvas.
            art.Line($"M66 203{Repeat(8, "q18 10 36 0")}", 3, Gold);
            // The arms are drawn last, over the ends of the back, the cushions and the front
            // skirt.
            foreach (var side in Sides)
                using (art.Group(side < 0 ? "arm-left" : "arm-right")) Arm(side);
        }
        return art;

        // Makes the pair of touches for one fold, from the notch (x, y) down to foot at y 172. The
        // bend lies halfway between the two, and the light runs 6 to 7 units to the right of the
        // dark line.
        Touch[] Fold(double x, double y, double foot) =>
        [
            Crease($"M{x} {y - 4}Q{(x + foot) / 2} 110 {foot} 172", 6, .62, 2.5),
            Glint($"M{x + 6} {y + 2}Q{(x + foot) / 2 + 7} 110 {foot + 6} 172", 5, .65, 2.5, "#ffd7df"),
        ];

        // One arm outline serves both sides. X turns a distance from the couch's middle into a
        // position: X(130) is 80 on the left, with side -1, and 340 on the right.
        void Arm(int side)
        {
            double X(double fromMiddle) => 210 + side * fromMiddle;
            Shape arm = $"M{X(130)} 208C{X(136)} 170 {X(132)} 140 {X(142)} 124C{X(152)} 104 {X(186)} 104 {X(192)} 128" +
                $"C{X(196)} 148 {X(186)} 152 {X(186)} 176V208Q{X(186)} 214 {X(178)} 214H{X(138)}Q{X(130)} 214 {X(130)} 208Z";
            // The form is mirrored but the light is not. The gloss moves 6 units to the left on
            // both arms, and the crease along the outer edge has opacity 0 on the left arm and .5
            // on the right.
            art.Form(arm, Rose, 3.4,
                Shade(Oval(X(166), 214, 40, 22), .45, 8), Gloss(Oval(X(160) - 6, 122, 20, 10), .9, 4, "#ffe9e4"),
                Crease($"M{X(190)} 120V214", 14, side > 0 ? .5 : 0, 7));
            art.Line($"M{X(150)} 146C{X(146)} 128 {X(172)} 122 {X(176)} 136C{X(178)} 148 {X(160)} 150 {X(162)} 138", 3.4, Rose.Shade, .75);
            art.Knob(X(165), 138, 4.5);
        }
    }

    /// <summary>It wears a ball gown.</summary>
    private static Drawing MakeUpTable()
    {
        // The canvas begins at -14 because the middle knob of the crown, at y -2 with a size of
        // 4.5, rises above zero.
        var art = new Drawing("rooms/passages/make-up-table/make-up-table", 330, 404, "Make-up table", top: -14);
        art.ContactShadow(172, 368, 142, 16);

        using (art.Group("mirror"))
        {
            // The stand goes first; the frame covers its top, and the table board later covers its
            // foot.
            art.Form("M126 206Q134 176 128 160H202Q196 176 204 206Z", Gold, 2.6, Glint("M150 160V206", 8, .8, 2));
            art.Form(Oval(165, 104, 88, 96), new("#ff8fb0") { Shade = Apricot.Shade }, 3.2,
                Glint("M90 60Q110 18 165 14", 9, .9, 3, "#fff0ea"), Crease("M250 110Q244 176 170 198", 14, .55, 6));
            // The glass is 22 units smaller than the frame in both radii. The same shape is
            // filled, creased along its rim and traced in gold.
            Shape glass = Oval(165, 104, 66, 74);
            using (art.Group("glass"))
                art.Form(glass, "#a9e4f2", 2.7, "#a8542a",
                    Gloss(Oval(140, 70, 70, 60), .75, 16), Shade(Oval(190, 160, 60, 40), .6, 16, "#8f8ae6"),
                    Dab("M96 150L176 26L206 26L112 172Z", White, .55), Dab("M134 182L226 40L236 56L148 190Z", White, .4),
                    Crease(glass, 9, .45, 3, "#6a3f9a"));
            art.Line(glass, 3, Gold);
            using (art.Group("lamps"))
                foreach (var turn in new[] { -64, -32, 32, 64, 96, -96, 128, -128 })
                {
                    // Angles count from the top of the mirror, so x uses the sine and y the
                    // negative cosine. The radii 77 and 85 lie midway between glass and frame,
                    // which centres the lamps on the rim. For turn 64 this gives about (234, 67).
                    // No lamp stands at 0, where the crown sits, nor at the bottom over the stand.
                    double x = 165 + 77 * Sin(turn * PI / 180), y = 104 - 85 * Cos(turn * PI / 180);
                    art.Glow(x, y, 17, "#fff3b0", "#ffe27a", .95);
                    art.Form(Oval(x, y, 7.5), new("#fff6cf") { Sun = .9, Dusk = .1 }, 1.9, "#c0703a");
                }
            art.Form(Crown(165, 34, 54, 38, 4), Gold, 2.7, Glint("M140 30H190", 5, .9, 1.4));
            art.Dab(Heart(165, 22, 6), "#ff7fae");
            art.Knob(138, 7, 4);
            art.Knob(165, -2, 4.5);
            art.Knob(192, 7, 4);
        }

        using (art.Group("gown"))
        {
            // The tiers are drawn from the lowest up, and each hangs over the next one: the middle
            // tier ends at 308 while the lowest begins at 300. Turning the order round would bare
            // the raw upper edges.
            Ruffle("ruffle-3", "#ff9fb4", 300, 352, (54, 276), (22, 308), folds: 7);
            Ruffle("ruffle-2", Apricot, 256, 308, (58, 272), (34, 296), folds: 6);
            Ruffle("ruffle-1", "#ffc9b0", 214, 262, (58, 272), (44, 286), folds: 5);
            using (art.Group("bow", pivot: (165, 234)))
            {
                var silk = new Material("#2fb5b3") { Shade = "#0c4f74" };
                foreach (var side in Sides)
                {
                    // Mirrors a distance from the knot at 165, so one path gives the left and the
                    // right half of the bow.
                    double X(double fromKnot) => 165 + side * fromKnot;
                    art.Form($"M165 232C{X(20)} 208 {X(50)} 212 {X(46)} 234C{X(48)} 254 {X(20)} 252 165 236Z", silk, 2.4,
                        Glint($"M{X(40)} 220Q{X(24)} 222 {X(10)} 232", 5, .8, 1.5, "#d5fff2"), Crease($"M{X(44)} 248Q{X(20)} 244 165 238", 7, .5, 3));
                    art.Form($"M165 236L{X(12)} 282L{X(20)} 272L{X(30)} 276Q{X(20)} 250 165 236Z", silk, 2.4);
                }
                // The knot comes after both loops and ribbons and hides the point where they run
                // together.
                art.Form(Oval(165, 234, 10, 11), silk, 2.4, Gloss(Oval(162, 229, 4, 3), .9, .6, "#e5fff6"));
            }
        }

        using (art.Group("top"))
        {
            // The board comes after the gown and covers the waist of the topmost tier, which
            // begins at y 214 behind the board's lower edge at 222.
            art.Form("M40 206Q38 192 60 190H270Q292 192 290 206Q290 222 274 222H56Q40 222 40 206Z", Cream, 3,
                Glint("M52 197Q165 190 278 197", 8, .95), Crease("M36 219H294", 9, .6, 3, "#b05a92"));
            art.Line("M44 208Q165 212 286 208", 3, Gold);
        }

        using (art.Group("things"))
        {
            art.Form(Blob((70, 168), (88, 162), (106, 168), (110, 186), (102, 199), (74, 199), (66, 186)), "#7fdcd8", 2.4,
                Gloss(Oval(80, 176, 6, 8), .95, 1.4), Shade(Oval(98, 192, 16, 8), .4, 4, "#1f7f9a"));
            art.Form(Box(80, 150, 16, 14, 4), Gold, 2.2);
            art.Form(Heart(88, 144, 8), "#ff7fae", 2.1);

            art.Form(Box(122, 178, 15, 21, 3), Gold, 2.1, Glint("M126 178V200", 3, .9, .8));
            art.Form("M124 178V166Q134 158 135 168V178Z", "#f0457e", 2.1);

            // The brushes are drawn before their jar, so the handles, which reach down to about y
            // 186, vanish behind its rim at 172. Each is drawn upright at the origin and then
            // turned.
            foreach ((int x, int y, int turn, string? color) in new[] { (236, 152, -14, "#ff7fae"), (248, 146, 2, "#ffd066"), (260, 152, 16, "#9f86f0") })
                using (art.Place(x, y, turn))
                {
                    art.Form("M-2.5 8H2.5V34H-2.5Z", "#c98a5a", 1.8);
                    art.Form("M-6 8C-8 -2 -3 -10 0 -12C3 -10 8 -2 6 8Z", color, 1.9);
                }
            art.Form("M228 172H268L264 199H232Z", "#ffb3c8", 2.4, Glint("M236 174L238 198", 5, .9, 1.5));
        }

        // the stool on which she sits down, looking to the left
        art.ContactShadow(186, 374, 42, 7);
        // The stool stands outside all groups and comes last, in front of the gown. Its legs go
        // down before the seat, which covers their upper ends.
        art.Cord("M168 352L163 373M204 352L209 373", 4.6, Gold, 10, "#a8542a");
        art.Form("M157 346Q156 335 170 334H202Q216 335 215 346Q215 359 203 359H169Q157 359 157 346Z", "#9d86ee", 2.8, "#4a2a90",
            Glint("M168 340H204", 6, .9, 2.4, "#e9dcff"), Crease("M158 357H214", 9, .5, 4));
        art.Mark("at-mirror", 165, 104);
        art.Mark("at-stand-1", 165, 372);
        return art;

        // the cloth widens from waist to hem, and a fold runs to each dip of the hem
        void Ruffle(string name, Color color, double top, double foot, (double Left, double Right) waist, (double Left, double Right) hem, int folds)
        {
            // One scallop of the hem is the hem's width divided by folds, 286 / 7 or about 40.9
            // for the lowest tier. The scallops are relative curves, so folds of them end exactly
            // at hem.Right, where the path turns back up to the waist. The count must be at least
            // 1: with 0 the Range below would get a negative count and throw.
            double wide = (hem.Right - hem.Left) / folds, middle = (top + foot) / 2;
            using (art.Group(name))
                art.Form($"M{waist.Left} {top}Q{hem.Left + 4} {middle} {hem.Left} {foot}{Repeat(folds, $"q{wide / 2} 17 {wide} 0")}" +
                    $"Q{hem.Right - 4} {middle} {waist.Right} {top}Z",
                    new(color) { Shade = Apricot.Shade }, 2.9, Apricot.Outline,
                [
                    Crease($"M{waist.Left - 20} {top + 4}H{waist.Right + 20}", 18, .5, 7),
                    .. Enumerable.Range(1, folds - 1).SelectMany(Fold),
                    Crease($"M{hem.Right - 4} {top}Q{hem.Right - 6} {middle} {hem.Right} {foot + 20}", 22, .4, 8),
                ]);
            // The trim follows the scallops 6 units higher. It starts 1 unit further in, and each
            // step is .2 shorter, so with 5 to 7 folds it ends on the right edge of the hem or
            // just inside it.
            art.Line($"M{hem.Left + 1} {foot - 6}{Repeat(folds, $"q{wide / 2} 17 {wide - .2} 0")}", 3, "#fff3dc", .95);

            Touch[] Fold(int i)
            {
                // Waist and hem are divided into the same number of parts, so the folds fan out.
                // For i = 1 in the lowest tier the fold runs from about 85.7 at the waist to 62.9
                // at the hem, where two scallops meet. The caller asks for 1 to folds - 1, since
                // the two outer edges are no folds.
                double from = waist.Left + (waist.Right - waist.Left) * i / folds, to = hem.Left + wide * i;
                return
                [
                    Crease($"M{from} {top}Q{(from + to) / 2} {middle} {to} {foot + 3}", 4.5, .5, 2),
                    Glint($"M{from + 5} {top + 6}Q{(from + to) / 2 + 7} {middle} {to + 8} {foot + 4}", 5, .7, 2, "#fff4e6"),
                ];
            }
        }
    }

    private static Drawing CastleBed()
    {
        var art = new Drawing("rooms/toys/castle-bed/castle-bed", 520, 420, "Castle bed");
        art.ContactShadow(264, 394, 240, 18);

        using (art.Group("canopy", pivot: (260, 56)))
        {
            // The curtain is one closed path, parted in the middle and falling to y 330 on either
            // side. Its creases are written out in pairs mirrored around x 260, and the glint lies
            // on the left half alone.
            art.Form("M260 34C214 60 150 96 64 112C60 200 44 262 30 330H92C108 250 130 190 180 150C220 120 250 90 260 60C270 90 300 120 340 150C390 190 412 250 428 330H490C476 262 460 200 456 112C370 96 306 60 260 34Z",
                new("#ffd9c4") { Shade = "#c8608c" }, 3, "#b05a70",
                Crease("M246 50C200 100 110 150 60 330", 7), Crease("M254 56C216 116 130 160 84 330", 6, .45),
                Glint("M232 58C180 92 100 118 72 130", 9, .9, 4, "#fff8ec"), Crease("M274 50C320 100 410 150 460 330", 7),
                Crease("M266 56C304 116 390 160 436 330", 6, .45), Crease("M456 112C462 200 478 262 492 330", 18, .5, 8, "#a84a8c"));
            Shape swags = "M64 112Q76 134 92 108Q106 128 122 98Q138 116 152 86Q170 102 182 72Q200 88 212 60Q230 72 240 44";
            art.Cord(swags, 3, Gold, 6, "#a8542a");
            // Draws the left swags again for the right half: the shift by 520 with scale -1 maps x
            // to 520 - x, so 64 lands on 456 and 240 on 280. The separate scaleY of 1 keeps them
            // from being turned upside down.
            using (art.Place(520, 0, scale: -1, scaleY: 1)) art.Cord(swags, 3, Gold, 6, "#a8542a");
            art.Form(Crown(260, 56, 72, 46, 5), Gold, 2.9, Glint("M230 50H290", 6, .95, 1.6), Crease("M294 20V60", 10, .5, 5));
            art.Dab(Heart(260, 42, 7), "#ff7fae");
            art.Knob(224, 20, 5);
            art.Knob(260, 8, 6);
            art.Knob(296, 20, 5);
        }

        using (art.Group("back"))
        {
            // The headboard stands on y 330, lower than the top of the mattress at about 298, so
            // the mattress drawn after it hides its foot.
            art.Form("M70 330V226C70 200 104 214 140 196C180 176 220 176 260 140C300 176 340 176 380 196C416 214 450 200 450 226V330Z",
                new("#7aa7f5") { Shade = "#2f3f9c" }, 3.4,
                Glint("M82 222C120 220 190 196 258 152", 8, .8, 3, "#eaf4ff"), Crease("M444 226C410 214 330 196 264 150", 12, .45, 6),
                Shade(Oval(260, 330, 220, 50), .6, 16));
            art.Form("M98 330V240C150 232 210 210 260 178C310 210 370 232 422 240V330Z", "#a9c9ff", 2.1, "#5a74c8",
                Crease("M98 240C150 232 210 210 260 178C310 210 370 232 422 240", 10, .45, 4, "#2f3f9c"));
            art.Form("M264 206A27 27 0 1 0 284 250A22 22 0 1 1 264 206Z", "#ffe08a", 2.1, Gloss(Oval(246, 220, 8, 12), .9, 3, "#fffbe0"));
            foreach ((int x, int y, int size) in new[] { (206, 246, 10), (168, 262, 7), (318, 246, 10), (354, 262, 7), (228, 270, 5), (300, 274, 5) })
                art.Form(Star(x, y, size), "#fff0b0", 1.6, "#c08a4a");
        }

        using (art.Group("mattress"))
            art.Form("M58 322Q60 300 84 298H436Q460 300 462 322V352H58Z", "#fffaf0", 3, "#8a6aa8",
                Crease("M60 336H462", 14, .6, 5, "#a890d8"), Glint("M70 306H450", 10, 1, 3));

        // The pillow is a group by itself, between the mattress and the cover, whose left edge
        // near x 180 just meets it.
        using (art.Group("pillow"))
            art.Form(Blob((76, 296), (92, 268), (140, 262), (176, 276), (178, 302), (150, 314), (100, 316), (78, 310)), "#fff2f4", 2.9, "#a8688c",
                Gloss(Oval(116, 280, 34, 10), 1, 5), Shade(Oval(140, 312, 50, 12), .6, 7, "#c48ad0"),
                Crease("M88 300Q128 288 168 300", 4, .7, 2, "#d9a6d8"));

        using (art.Group("front"))
        {
            // Seven scallops make up the 290 units of the cover's hem. They run from right to
            // left, hence the minus signs, and lead from x 472 to 182, where the side curve takes
            // over. The decimal in 290.0 matters: whole-number division would give 41 and stop 3
            // units short.
            const double frill = 290.0 / 7;
            art.Form($"M186 300Q214 286 250 296Q350 284 440 296Q470 300 472 326V374{Repeat(7, $"q{-frill / 2} 14 {-frill} 0")}C180 350 176 322 186 300Z",
                "#ffb6cc", 3.2, "#8a3f7c",
                Pattern("quilt", [.. Patches()]), Glint("M190 300Q320 284 470 304", 12, .85, 5, "#fffdf0"),
                Crease("M178 372H480", 20, .35, 8, "#2f3f9c"), Glint("M190 322H470", 5, .35), Crease("M470 300V390", 22, .4, 9, "#5a2f8a"));
            // The turned-down edge is a separate shape laid over the top of the quilt, and hides
            // where the patches begin.
            art.Form("M184 302Q214 284 250 294Q350 282 442 294Q462 296 468 308Q460 318 440 314Q350 304 252 316Q214 308 192 322Q178 316 184 302Z",
                "#fff2dc", 2.9, "#a8688c",
                Glint("M192 302Q330 286 460 302", 6, 1), Crease("M190 320Q330 304 468 316", 7, .55, 3, "#c87fa8"));

            // The posts come last in the front group, at x 52 and 468, so the right one covers the
            // edge of the quilt. The bars and the foot are set out around x, with half their width
            // on either side.
            foreach (var side in Sides)
                using (art.Group(side < 0 ? "post-left" : "post-right"))
                {
                    double x = 260 + side * 208;
                    art.Turret(x, 394, 40, 188, "#fff0d8", "#ff86ab", 60);
                    art.GoldBar(x - 23, 232, 46, 9);
                    art.GoldBar(x - 23, 352, 46, 9);
                    art.Form(Box(x - 27, 380, 54, 16, 6), Gold, 2.4, Glint($"M{x - 24} 384H{x + 24}", 4, .9, 1));
                }
        }
        // The pillow has its own mark; the three seats lie 114 apart along the front of the bed,
        // at a height of y 330.
        art.Mark("at-pillow", 128, 282);
        art.Mark("at-seat-1", 148, 330);
        art.Mark("at-seat-2", 262, 330);
        art.Mark("at-seat-3", 376, 330);
        return art;

        // Yields two touches for each of 24 patches, the cloth and then its star or heart. The
        // grid runs from x 176 to 518 and from y 288 to 390, wider than the cover, so it fills the
        // cover to its right edge.
        static IEnumerable<Touch> Patches()
        {
            string[] colors = ["#ff9dba", "#ffd98a", "#8fe0cf", "#c3a6f5", "#ffb596"];
            for (var row = 0; row < 3; row++)
                for (var i = 0; i < 8; i++)
                {
                    // Each row begins 3 units further to the right than the one above, which makes
                    // the pattern slant a little.
                    int x = 176 + i * 42 + row * 3, y = 288 + row * 34;
                    // Neighbours in a row differ by 2 in the colour index and neighbours in a
                    // column by 3, both modulo 5, so patches that share an edge have different
                    // colours. The first row goes 0, 2, 4, 1, 3 and then starts again. Stars and
                    // hearts alternate like a chessboard.
                    yield return Dab($"M{x} {y}h42v34h-42Z", colors[(i * 2 + row * 3) % 5]);
                    yield return Dab((i + row) % 2 == 0 ? Star(x + 21, y + 18, 8.5) : Heart(x + 21, y + 18, 7), "#fff7e6", .85);
                }
        }
    }

    /// <summary>Out of a pillow.</summary>
    private static Drawing Feather()
    {
        var art = new Drawing("rooms/toys/feather/feather", 64, 64, "Feather");
        // A single form carries the quill and its barbs as one crease. Unlike the other pieces it
        // has no shadow, groups or marks.
        art.Form("M10 56C8 36 18 14 48 8C58 22 50 44 28 52Q20 55 14 52Z", new("#fffaf6") { Shade = "#c9b2e8", Outline = "#a88cc8" }, 2.4,
            Crease("M14 52Q30 36 46 12M24 42L18 32M32 33L28 22M34 40L44 38M26 46L36 47", 2, .5, .4), Gloss(Oval(38, 22, 4, 7), .9, 1.4));
        return art;
    }

    /// <summary>An open book is its roof.</summary>
    private static Drawing BookShelf()
    {
        var art = new Drawing("rooms/toys/magical-bookshelf/magical-bookshelf", 300, 430, "Magic book shelf");
        // Used for the case and the plinth, and captured by Board for the shelves.
        var wood = new Material("#3fb3a6") { Shade = "#124a68", Light = "#d9fff0" };
        art.ContactShadow(156, 406, 138, 16);
        foreach (var x in new[] { 56, 244 }) art.Form(Oval(x, 396, 14, 12), Gold, 2.4);

        using (art.Group("back"))
        {
            art.Form(Box(28, 94, 244, 298, 10), wood, 3.4,
                Crease("M264 90V400", 22, .5, 8), Glint("M34 90V400", 7, .75, 3), Crease("M28 390H272", 14, .5, 6));
            art.Form(Box(48, 104, 204, 268, 10), new("#8a4a6e") { Shade = "#2f1244" }, 2.4,
                Shade(Box(48, 90, 204, 40, 4), .7, 10), Crease("M48 100V380", 20, .6, 8), Dab(Oval(170, 330, 90, 60), "#d98a8a", .5, 22));
        }

        using (art.Group("shelves"))
        {
            // Things on a shelf share the y on which they stand: 180, 272 and 364. Board is then
            // called with 8 more, which puts its upper edge exactly on that line. The board
            // follows its row, so its edge lies over the feet.
            Books(54, 180, 70, seed: 5, height: 70);
            using (art.Group("crystal"))
            {
                art.Form("M142 180L148 166H184L190 180Z", Gold, 2.2);
                // The glow lies under the crystal, and the small star is painted on it afterwards.
                art.Glow(166, 146, 31, "#d9c2ff", "#b48cff", .8);
                art.Form(Oval(166, 146, 21), "#b9a0ff", 2.4, Dab(Oval(172, 152, 14, 10), "#ff9ad0", .8, 4), Gloss(Oval(158, 138, 7, 5), 1, 1.2));
                art.Dab(Star(170, 150, 6, .45, 4, .1), "#fff6c4");
            }
            Books(198, 180, 48, seed: 11);
            Board(188);

            // The book leans by -12 degrees on its foot at x 74, and the row beside it starts at
            // 92.
            LeaningBook("book-blue", 74, 272, -12, "#5a8df0", Box(-16, -66, 22, 66, 3), "M-10 -66V0", "M-13 -54H3M-13 -12H3");
            Books(92, 272, 84, seed: 23);
            using (art.Group("plant"))
            {
                art.Form("M192 246H236L230 272H198Z", "#ff9a6b", 2.4, Glint("M199 248L203 272", 5, .7, 1.4));
                // Five leaves fan out from the rim of the pot, from -46 to 52 degrees, with the
                // longest near the middle. The curve's heights are fractions of the length while
                // its width is fixed, so longer leaves look slimmer.
                foreach ((int turn, int length) in new[] { (-46, 34), (-22, 44), (4, 48), (28, 42), (52, 32) })
                    using (art.Place(214, 246, turn))
                        art.Form($"M0 0C-11 {-length * .4} -7 {-length * .85} 0 {-length}C7 {-length * .85} 11 {-length * .4} 0 0Z", "#6fcf86", 1.9);
            }
            Board(280);

            // Both bottles are drawn with their bottom at 0, so the one scaled to .85 still stands
            // on the shelf at y 364.
            using (art.Group("potions"))
                foreach ((int x, string? color, double size) in new[] { (72, "#ff86ab", 1), (106, "#6fd0ee", .85) })
                    using (art.Place(x, 364, scale: size))
                    {
                        art.Form("M-5 -46V-32C-20 -24 -20 0 -8 0H8C20 0 20 -24 5 -32V-46Z", color, 2.2,
                            Gloss(Oval(-7, -16, 4, 7), .95, 1), Shade(Oval(8, -4, 14, 7), .4, 3, "#6a2f8a"));
                        art.Form(Box(-7, -56, 14, 11, 3), "#e39a57", 2.1);
                    }
            Books(128, 364, 62, seed: 31, height: 70);
            LeaningBook("book-red", 222, 364, 9, "#f0557e", Box(-16, -66, 24, 66, 3), "M-10 -66V0", "M-13 -54H5M-13 -12H5");
            Board(372);
        }

        using (art.Group("front"))
        {
            art.Form(Box(22, 376, 256, 22, 7), wood, 3, Glint("M26 382H274", 5, .85, 1.6), Crease("M22 398H278", 8, .55));
            // The pages come first and the pink cover lies over their upper edge, which leaves a
            // cream strip in view below it. The star at the end covers the fold in the middle.
            art.Form("M12 106C60 88 110 82 150 56C190 82 240 88 288 106L282 118C236 102 190 98 150 74C110 98 64 102 18 118Z",
                "#fff4dc", 2.7, "#8a5a5c",
                Crease("M16 113C62 96 112 90 150 66C188 90 238 96 284 113", 1.8, .7, .3, "#c98a7a"),
                Crease("M150 60C190 90 240 96 290 110", 10, .4, 4, "#b86a96"));
            art.Form("M6 100C56 84 108 70 150 30C192 70 244 84 294 100L290 110C240 92 190 86 150 56C110 86 60 92 10 110Z", "#ff6f96", 3.2,
                Glint("M12 98C60 82 110 70 148 36", 6, .9, 2.4, "#ffe4e4"), Crease("M290 102C240 86 192 74 154 40", 11, .5, 5, "#7a1f5c"));
            art.Form(Star(150, 36, 24, .55), "#ffdc78", 2.7, "#a8542a", Gloss(Oval(142, 27, 8, 6), .95, 2, "#fffdf0"));
        }
        // Both seats lie outside the 300 wide canvas, 222 to either side of its middle, so they
        // are places next to the shelf.
        art.Mark("at-seat-1", 372, 404);
        art.Mark("at-seat-2", -72, 404);
        return art;

        // Takes the line on which things stand plus 8: the box starts at y - 8.
        void Board(double y) => art.Form(Box(40, y - 8, 220, 14, 5), wood, 2.6, Glint($"M42 {y - 4}H258", 4, .85, 1.4), Crease($"M42 {y + 5}H258", 5, .5, 2));

        // The cover, spine and bands are given upright around the book's foot at the origin, with
        // y negative upwards. The group's pivot is that same foot in shelf coordinates, so a
        // further turn of the group tips the book without lifting it.
        void LeaningBook(string name, double x, double y, double turn, Color color, Shape cover, Shape spine, Shape bands)
        {
            using Drawing.Scope _ = art.Group(name, pivot: (x, y));
            using Drawing.Scope leaning = art.Place(x, y, turn);
            art.Form(cover, color, 2.1, Glint(spine, 4, .7, .8));
            art.Line(bands, 2.4, "#ffe9a8");
        }

        // a row that stands on y and fills the width; no two neighbours in one colour
        void Books(double x, double y, double width, int seed, double height = 72)
        {
            // The whole row depends on the seed and on the order of the picks: thickness, height,
            // colour. One more pick anywhere in the loop shifts what the later books get.
            var dice = new Dice(seed);
            var end = x + width;
            Color[] colors = ["#ff7f9f", "#5aa9ee", "#ffc24f", "#53c2a4", "#a585ec", "#ff9a6b", "#f4e3cf"];
            Color last = Ink;
            // The row stops when 10 units or fewer are left, so a width of 10 or less draws no
            // book, and a rest of 9 or 10 stays empty.
            while (x < end - 10)
            {
                var thick = Min(end - x, dice.Pick(13, 15, 18, 22));
                // A rest under 9 is too narrow for a book, so the current one swallows it. With a
                // width of 48, picks of 18 and 22 would leave 8, and the second book becomes 30
                // thick to end flush with the row.
                if (end - x - thick < 9) thick = end - x;
                // The tops vary between 74 and 98 percent of the height; for height 70 that is
                // about 52 to 69 units.
                var top = y - height * dice.Pick(.74, .84, .92, .98);
                // The filter reads last, and the spread runs it to the end before the pick is
                // assigned. A query left lazy would compare with the new colour instead. Ink is
                // merely the start value for the first book.
                last = dice.Pick([.. colors.Where(color => color != last)]);
                // The cover is .8 narrower on both sides, which leaves a slit of 1.6 between
                // neighbours, though x moves on by the full thickness.
                art.Form(Box(x + .8, top, thick - 1.6, y - top, 3, 1), last, 1.9,
                    Glint($"M{x + thick * .24} {top}V{y}", thick * .16, .65, .8),
                    Crease($"M{x + thick - 1} {top}V{y}", thick * .3, .45, 1.4, "#6a2f8a"));
                art.Line($"M{x + 2.6} {y - (y - top) * .8}H{x + thick - 2.6}M{x + 2.6} {y - (y - top) * .2}H{x + thick - 2.6}", 2, "#ffe9a8");
                // Stars go on books thicker than 17: picks of 18 and 22, and those widened by a
                // leftover.
                if (thick > 17) art.Dab(Star(x + thick / 2, (y + top) / 2, 4.4, softness: .2), "#ffe9a8");
                x += thick;
            }
        }
    }

    /// <summary>
    /// Draws a table between two chairs. The cloth also gives its outline and shade to the table
    /// top, and the china colours the teapot, while cake, cups and chairs look the same in both
    /// designs.
    /// </summary>
    private static Drawing TeaTable(string name, string title, Material cloth, Color top, Color lacing, Material china)
    {
        var art = new Drawing($"rooms/toys/tea-time-table/{name}", 500, 300, title);
        art.ContactShadow(76, 240, 66, 11, .45);
        art.ContactShadow(428, 240, 66, 11, .45);
        Chair("chair-left", 74);
        Chair("chair-right", 426);
        // The table's shadow comes after the chairs, so it falls across the feet nearest to the
        // table.
        art.ContactShadow(254, 276, 150, 16);

        using (art.Group("front"))
        {
            // These are constants, which is what lets the static function Fold below use them
            // without capturing anything. The scallops are 256 / 7 or about 36.6 wide and take the
            // hem from x 122 to 378; the decimal in 256.0 keeps the fraction.
            const int folds = 7;
            const double left = 122, wide = 256.0 / folds;
            art.Form($"M138 148Q128 210 {left} 252{Repeat(folds, $"q{wide / 2} 19 {wide} 0")}Q372 210 362 148Z", cloth, 3.2,
            [
                .. Enumerable.Range(1, folds - 1).SelectMany(Fold),
                Crease("M130 172Q250 196 370 172", 16, .4, 7), Crease("M372 150V270", 30, .4, 12, "#3d3f9c"),
            ]);
            // The trim runs 6 units above the hem. Each step is .3 shorter than a scallop, so it
            // ends at about 376.9, just inside the cloth.
            Shape hem = $"M{left + 1} 246{Repeat(folds, $"q{wide / 2} 19 {wide - .3} 0")}";
            art.Cord(hem, 1.8, "#fff3dc", 5, "#ff8fb0");
            art.Form(Oval(250, 148, 122, 33), top, 3.2, cloth.Outline,
                Gloss(Oval(220, 138, 80, 16), .9, 8), Shade(Oval(280, 172, 120, 16), .5, 8, cloth.Color.Mix(cloth.Shade, .3)));
            Shape lace = "";
            // Eighteen ovals, 20 degrees apart, ring the table top on an ellipse of 104 by 25,
            // flattened like the top itself. They are gathered into one shape, so a single dab
            // paints them all.
            for (var i = 0; i < 18; i++) lace += Oval(250 + 104 * Cos(i * PI / 9), 148 + 25 * Sin(i * PI / 9), 7, 3.6);
            art.Dab(lace, lacing, .75);

            static Touch[] Fold(int i)
            {
                // Folds start evenly along the 224 units of the table top and end where two
                // scallops meet, so they spread outwards. For i = 1 the fold runs from x 170 to
                // about 158.6.
                double from = 138 + 224.0 * i / folds, to = left + wide * i;
                return
                [
                    Crease($"M{from} 160Q{(from + to) / 2} 210 {to} 256", 6, .42, 2.5),
                    Glint($"M{from + 7} 166Q{(from + to) / 2 + 8} 210 {to + 10} 258", 6, .8, 2.5),
                ];
            }
        }

        using (art.Group("cake"))
        {
            art.Form("M280 156L284 128H296L300 156Z", Gold, 2.2);
            art.Form(Oval(290, 157, 20, 5), Gold, 2.2);
            art.Form(Oval(290, 126, 44, 9), "#fff4ea", 2.4, "#a8688c", Glint("M250 124H330", 4, 1, 1.5));
            art.Form("M256 122V102Q290 90 324 102V122Q290 132 256 122Z", "#ffd98f", 2.6,
                Line("M256 114Q290 124 324 114", 6, "#ff86ab", .95), Crease("M318 90V130", 12, .4, 5, "#a84a5c"));
            // The icing follows the cake and covers its upper edge; the cherry then sits on the
            // icing.
            art.Form("M253 104C253 88 276 84 290 84C304 84 327 88 327 104C327 114 318 114 317 107C315 118 304 118 302 110C300 122 286 122 284 112C282 118 272 118 270 108C268 116 253 116 253 104Z",
                "#ff9dba", 2.6,
                Glint("M262 98Q276 90 292 90", 6, .95, 2, "#fff4f4"));
            art.Form(Oval(290, 76, 10.5), "#f0446e", 2.2, Gloss(Oval(286, 72, 3, 2.4), 1, .5));
            art.Line("M291 66Q293 58 300 56", 3, "#2f6f5c");
        }

        using (art.Group("teapot", pivot: (213, 163)))
        {
            // Handle and spout are drawn before the pot's body, which hides the ends where they
            // join it.
            art.Cord("M187 128C168 124 168 150 190 150", 5, Gold, 11, china.Outline);
            art.Form("M236 146C250 142 248 122 262 118L268 124C260 132 260 152 240 158Z", china, 2.6);
            art.Form(Blob((188, 126), (212, 114), (238, 126), (245, 146), (232, 163), (194, 163), (181, 146)), china, 2.9,
                Gloss(Oval(200, 134, 8, 12), .95, 3.5, "#fff4f4"), Shade(Oval(224, 162, 30, 12), .5, 6));
            art.Dab(Heart(216, 142, 8.5), "#fff0dc");
            // The lid is a group within the teapot: it moves along with the pot, and can also be
            // lifted by itself from its pivot at the pot's upper edge.
            using (art.Group("teapot-lid", pivot: (213, 122)))
            {
                art.Form("M194 120Q212 104 232 120Q212 127 194 120Z", Gold, 2.4);
                art.Knob(213, 106, 5.5);
            }
        }
        // The last argument gives the side of the handle, 1 for right and -1 for left, so both
        // handles point away from the teapot.
        Cup("cup-right", 340, 137, handle: 1);
        Cup("cup-left", 160, 137, handle: -1);
        art.Mark("at-seat-1", 84, 200);
        art.Mark("at-seat-2", 416, 200);
        return art;

        // within reach of the chairs, and as they are in the hand
        void Cup(string name, double x, double y, int handle)
        {
            // The saucer is drawn outside the cup's group, so it stays on the table when the cup
            // is moved or hidden.
            using (art.Place(x, y)) art.Form(Oval(0, 17, 24, 6.5), "#fff4ea", 2.2, "#a8688c");
            using Drawing.Scope cup = art.Group(name);
            using Drawing.Scope _ = art.Place(x, y);
            // All horizontal steps are multiplied by handle, which mirrors the curve. Its ends lie
            // behind the cup, drawn next.
            art.Cord($"M{handle * 15} 1q{handle * 15} -3 {handle * 10} 8q{handle * -3} 6 {handle * -12} 5", 2.8, "#ffe6f2", 7, "#8a5a9e");
            art.Form("M-17 -5Q-15 16 -6 17H6Q15 16 17 -5Z", "#fff4fa", 2.4, "#8a5a9e", Glint("M-10 -4Q-9 10 -4 15", 5, .9, 1.2));
            art.Dab(Heart(0, 7, 5), "#ff7fa8");
            art.Form(Oval(0, -5, 17, 5), "#c9784a", 2.2, "#8a5a9e", Gloss(Oval(-4, -6, 8, 2), .8, 1, "#ffd9a0"));
        }

        // A chair is one group with two inside it, named after it: -back holds the backrest and
        // the hind legs, -front the seat and the front legs. The shift affects x alone, so the
        // heights are those of the whole drawing.
        void Chair(string name, double x)
        {
            using Drawing.Scope chair = art.Group(name);
            using Drawing.Scope _ = art.Place(x, 0);
            Material velvet = new("#9d86ee") { Shade = "#3d2382" };
            using (art.Group(name + "-back"))
            {
                art.Cord("M-25.8 178L-30 236M25.8 178L30 236", 5, Gold, 11, "#a8542a");
                art.Cord("M-30 96L-25 164M30 96L25 164M0 104V164", 6, velvet, 11, "#4a2a90");
                // The heart is kept in a variable because the glint traces the same edge that the
                // form fills.
                Shape back = Heart(0, 76, 56);
                art.Form(back, velvet, 3.2, Glint(back, 9, .6, 2, "#e9dcff"), Shade(Oval(24, 104, 40, 30), .45, 9));
                art.Form(Heart(0, 75, 38), "#ffd3de", 2.1, "#a8608c", Gloss(Oval(-12, 60, 12, 8), .9, 4), Shade(Oval(10, 92, 26, 14), .45, 7, "#c8608c"));
            }
            using (art.Group(name + "-front"))
            {
                // The seat spans y 147 to 182 and covers the lower ends of the backrest's struts
                // and the tops of the hind legs.
                art.Form("M-42 164Q-46 148 -28 147H28Q46 148 42 164Q42 182 26 182H-26Q-42 182 -42 164Z", "#ff9dba", 3,
                    Glint("M-32 154H32", 8, .95, 3, "#fff0f0"), Crease("M-44 180H44", 12, .5, 5, "#a82a68"));
                art.Cord("M-34 182L-38 238M34 182L38 238", 5.6, Gold, 12, "#a8542a");
            }
        }
    }
}
