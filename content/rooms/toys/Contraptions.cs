/*
 * Draws three machines, each on a canvas of its own, and returns them freshly built whenever All
 * is read. A builder works from back to front: shadow, back group, whatever floats inside, then
 * the front group, so the order of the calls decides what covers what. Named groups are the
 * handles by which parts can be addressed, many with a pivot to turn or scale around, and groups
 * marked hidden hold states that do not show at first. Marks name points on the machine, such as
 * the floor of a pod. Local functions inside the builders draw through the art variable they
 * capture.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The castle's magic machines.</summary>
static class Contraptions
{
    /// <summary>
    /// Shared by the bases of both pods in the matching machine; the avatar machine makes its own
    /// steel instead.
    /// </summary>
    private static readonly Material plum = new("#7a4fd0") { Shade = "#2f1468" };

    public static Drawing[] All => [MatchingMachine(), AvatarMachine(), PreviewBox()];

    /// <summary>Two glass eggs joined by a heart that tells whether a pair will do.</summary>
    private static Drawing MatchingMachine()
    {
        var art = new Drawing("rooms/toys/matching-machine/matching-machine", 620, 480, "Matching machine", top: -6);
        art.ContactShadow(320, 452, 290, 22);

        using (art.Group("back"))
        {
            // The pods stand at 140 and 480, both 170 away from the machine's middle at 310. The
            // later loops over the glass and the bases repeat these two numbers, so a pod that
            // moves must be moved in all of them, together with its mark.
            foreach (var x in new[] { 140, 480 })
            {
                // padded like a jewel box, with a cushion to stand on
                List<Touch> padding = [];
                // Two families of slanting seams, 56 apart, cross each other. Over 360 units of
                // height a seam shifts 280 sideways, that is 28 for every 36 it falls, and the
                // gold studs below depend on this ratio.
                for (var i = -4; i < 10; i++)
                {
                    padding.Add(Crease($"M{x - 280 + i * 56} 24L{x + i * 56} 384M{x + 280 - i * 56} 24L{x - i * 56} 384", 7, .34, 2));
                    padding.Add(Line($"M{x - 278 + i * 56} 24L{x + 2 + i * 56} 384", 2, White, .3, 1));
                }
                // A stud sits on each crossing of the seams. Row 1 lies at y 60, where the seams
                // meet 28 off the pod's middle, row 2 at y 96, where they meet on it; hence row %
                // 2 * 28. A change to the seam spacing or slope needs the same change here.
                for (var row = 1; row < 10; row++)
                    for (var i = -2; i < 3; i++) padding.Add(Dab(Oval(x + i * 56 + row % 2 * 28, 24 + row * 36, 5), "#ffd77a"));
                art.Form(Pod(x), new("#f4b4dc") { Shade = "#7a3fb8", Outline = "#8a4f9c", Sun = .4 }, 3.2,
                    [.. padding, Dab(Oval(x, 230, 70, 130), "#fff0e4", .42, 34), Line(Pod(x), 52, "#7a3fa8", .42, 16), Shade(Oval(x + 70, 300, 50, 150), .26, 22)]);
                // The cushion spans y 358 to 402, so the marks at y 396 stand on its near half.
                art.Form(Oval(x, 380, 96, 22), Raspberry, 2.8, Gloss(Oval(x - 30, 370, 40, 6), .8, 3), Shade(Oval(x + 50, 390, 50, 12), .4, 6));
            }
            // pipes over the top
            art.Cord("M140 44C150 -2 262 0 274 122M480 44C470 -2 358 0 346 122", 13, Gold, 19, "#8a4a2c");
            art.Line("M138 40C148 -4 256 0 269 110M476 36C462 0 356 6 342 110", 4, "#fff6c4");
        }
        art.Mark("at-pod-1", 140, 396);
        art.Mark("at-pod-2", 480, 396);

        using (art.Group("front"))
        {
            foreach ((int x, string? name) in new[] { (140, "glass-1"), (480, "glass-2") })
                using (art.Group(name, pivot: (x, 400)))
                {
                    // Thin veils of colour keep the glass see-through, so what was drawn in the
                    // back group still shows.
                    art.Dab(Pod(x), Blend.Slant(0, 0, 1, 1, (0, "#ffffff".Veil(.42)), (.35, "#d9f0ff".Veil(.1)), (1, "#b48cf0".Veil(.26))));
                    // The two slanting reflections run from y 30 to 410 while the pod spans 42 to
                    // 400, so they are clipped to it. The clip ends with this statement; the
                    // outline drawn last therefore keeps its full width.
                    using (art.Inside(Pod(x))) art.Dab($"M{x + 30} 30H{x + 62}L{x - 60} 410H{x - 118}ZM{x + 78} 30H{x + 88}L{x - 30} 410H{x - 46}Z", White, .17);
                    art.Line($"M{x - 92} 250C{x - 98} 160 {x - 70} 96 {x - 30} 70", 12, White, .8, 2);
                    art.Line($"M{x - 88} 300Q{x - 90} 286 {x - 91} 276", 10, White, .75, 1.4);
                    art.Line(Pod(x), 3.6, "#7a4a9c");
                }
            foreach (var x in new[] { 140, 480 })
            {
                // The arc's sweep flag is 0, which takes it along the lower half of the ellipse.
                // The base thus begins at the near rim, and the cushion behind it stays in view.
                art.Form($"M{x - 122} 386A122 22 0 0 0 {x + 122} 386L{x + 108} 432Q{x} 462 {x - 108} 432Z", plum, 3.4,
                    Shade(Oval(x + 86, 430, 60, 40), .5, 12), Glint($"M{x - 112} 400Q{x} 428 {x + 112} 400", 5, .7, 1.6, "#d9c2ff"));
                art.Hoop(x, 387, 124, 22, 13);
                art.Form(Crown(x, 56, 54, 36, 4), Gold, 2.9, Glint($"M{x - 22} 50H{x + 22}", 5, .9, 1.2));
                art.Jewel(x, 428, 13, Rose);
            }

            // The column spans 236 to 384 and overlaps both pods, which reach to about 259 and
            // from about 361. It has to come after the glass to hide their inner edges.
            art.Form("M236 160C236 122 262 104 310 104C358 104 384 122 384 160V414Q384 446 360 446H260Q236 446 236 414Z", Lilac, 3.6,
                Shade(Box(350, 100, 50, 360, 8), .5, 14), Gloss(Box(236, 120, 18, 330, 8), .5, 6),
                Glint("M246 158C248 130 270 115 306 114", 5, .8, 1.6, "#f0e2ff"));
            foreach (var side in Sides)
            {
                // The gold sleeves are centred on 274 and 346, the very x at which the two pipes
                // come down, and cover the ends of the pipes.
                art.Form(Box(310 + side * 36 - 14, 98, 28, 16, 6), Gold, 2.7, Glint($"M{302 + side * 36} 102H{318 + side * 36}", 3, .95, .8));
                art.Pearl(310 + side * 56, 282, 6, "#ffe98a");
                art.Line($"M{310 + side * 60} 146V270", 3, "#8a63d0", .6);
            }
            art.Form(Box(250, 312, 120, 30, 12), Royal, 2.7, Shade(Box(250, 306, 120, 14, 6), .5, 4));
            art.GoldBar(230, 296, 160, 12);
            art.GoldBar(230, 428, 160, 12);
            using (art.Group("lamps"))
            {
                // The first group holds lamps 0, 2 and 4, the second 1, 3 and 5, so the two halves
                // can be switched in turn. The lit set below repeats all six in the same places
                // and starts hidden.
                using (art.Group("lamps-1")) Lamps(0);
                using (art.Group("lamps-2")) Lamps(1);
            }
            using (art.Group("lamps-lit", hidden: true)) Lamps(2);

            using (art.Group("heart", pivot: (310, 200)))
            {
                art.Form(Heart(310, 196, 62), Gold, 3.4, Glint("M256 190C250 150 282 134 302 164", 5, .95, 1.6),
                    Shade(Oval(350, 230, 40, 30), .45, 9));
                art.Form(Heart(310, 196, 48), "#5a2f8a", 2.6, Shade(Oval(310, 160, 60, 18), .5, 7));
            }
            // Four signs share the middle of the heart, and this dashed one is the sign visible at
            // first. Showing another without hiding this one leaves both drawn on the same spot.
            using (art.Group("sign-idle")) art.Line(Heart(310, 196, 27), 6, "#c9a8ff", 1, 0, "12 11");
            using (art.Group("sign-yes", pivot: (310, 198), hidden: true)) art.Form(Heart(310, 197, 38), "#ff6f96", 2.4,
                Gloss(Oval(292, 182, 9, 6), .95, 2), Dab(Heart(310, 198, 20), "#ffc4d6", .9, 3));
            using (art.Group("sign-no", pivot: (310, 198), hidden: true))
            {
                art.Form(Heart(310, 197, 38), "#8fa8e8", 2.4, Shade(Oval(330, 220, 30, 20), .4, 7));
                art.Line("M312 180L302 196L316 204L306 226", 6, "#3f3f8a");
            }
            using (art.Group("sign-work", pivot: (310, 200), hidden: true))
                for (var i = 0; i < 6; i++)
                {
                    (double x, double y) = Around(310, 200, 22, i * 60);
                    // The dots grow from 4 to 8.5 around the ring, which gives it a head and a
                    // tail. The group's pivot is the centre of the ring, so turning the group
                    // keeps the ring in place.
                    art.Dab(Oval(x, y, 4 + i * .9), i % 2 == 0 ? "#ffd36b" : "#ff9dba");
                }

            using (art.Group("button", pivot: (310, 372)))
            {
                art.Form(Oval(310, 374, 42, 34), Gold, 3, Glint("M278 362Q310 340 342 362", 4, .95, 1.2));
                // The cap is a group inside the button, so it can be pressed down while its gold
                // socket stays still.
                using (art.Group("cap", pivot: (310, 378)))
                {
                    art.Form("M278 364A32 24 0 0 1 342 364V372A32 24 0 0 1 278 372Z", Raspberry, 2.9, Shade(Oval(326, 384, 26, 12), .5, 5));
                    art.Form(Oval(310, 362, 32, 23), "#ff7fa8", 2.4, Gloss(Oval(298, 351, 12, 6), .95, 2));
                    art.GoldStar(310, 362, 14);
                }
            }
        }
        // Hiding the outer group hides all three puffs, yet each keeps a pivot at its own centre
        // and can swell by itself. Their numbers run left, right, middle.
        using (art.Group("steam", hidden: true))
            foreach ((int i, int x, int y, int size) in new[] { (1, 206, 20, 17), (2, 412, 16, 20), (3, 310, 60, 18) })
                using (art.Group($"steam-{i}", pivot: (x, y))) art.Cloudlet(x, y, size, "#ffe0f0");
        return art;

        // The outline is mirrored around x and fixed in height. It is a closed path because the
        // same shape is filled, used as a clip and traced as a line.
        static Shape Pod(double x) => $"M{x} 42C{x + 62} 42 {x + 116} 130 {x + 118} 250C{x + 119} 320 {x + 112} 372 {x + 96} 400H{x - 96}C{x - 112} 372 {x - 119} 320 {x - 118} 250C{x - 116} 130 {x - 62} 42 {x} 42Z";

        // Takes 0 for the even lamps, 1 for the odd ones and 2 for all six lit. The lit lamps get
        // one pale colour and a glow, which goes down before the pearl so that it lies behind it.
        void Lamps(int which)
        {
            for (var i = 0; i < 6; i++)
            {
                double x = 262 + i * 19.2;
                if (which < 2 && i % 2 != which) continue;
                Color color = which == 2 ? "#fff0a0" : i % 2 == 0 ? "#ff9dba" : "#8fe0cf";
                if (which == 2) art.Glow(x, 326, 15, "#fff6c4", "#ffd36b");
                art.Pearl(x, 326, 6.6, color);
            }
        }
    }

    /// <summary>A stage of light for a princess still to be invented. Two golden figures keep it shut.</summary>
    private static Drawing AvatarMachine()
    {
        var art = new Drawing("rooms/passages/avatar-machine/avatar-machine", 480, 474, "Avatar machine", top: -14);
        Material steel = new("#5f6fe0") { Shade = "#231a7a" };
        art.ContactShadow(248, 430, 214, 22);

        using (art.Group("back"))
        {
            // The arch is two nested shapes, the outer beginning at x 104 and the inner at 134.
            // The dotted gold line further down runs at 119, halfway between them.
            art.Form("M104 400V170C104 76 166 24 240 24C314 24 376 76 376 170V400Z", steel, 3.6, Shade(Box(330, 20, 60, 400, 10), .5, 16),
                Glint("M114 380V172C114 90 170 36 240 34", 7, .7, 2.4, "#c9d0ff"));
            art.Form("M134 396V176C134 100 182 56 240 56C298 56 346 100 346 176V396Z", "#2a1c6e", 3, Dab(Oval(240, 360, 120, 90), "#6f5ae8", .8, 26),
                Shade(Oval(240, 70, 100, 40), .5, 14));
            foreach ((int x, int y, int size) in new[] { (170, 150, 6), (310, 130, 7), (200, 100, 5), (290, 210, 5), (164, 250, 5),
                (320, 290, 6) }) art.Dab(Star(x, y, size, .4, 4, .1), "#c9d0ff", .8);
            art.Line("M119 392V172C119 88 174 40 240 40C306 40 361 88 361 172V392", 3, Gold, 1, 0, "3 15");
            art.Form(Oval(240, 392, 166, 28), "#4a3fc0", 3, Gloss(Oval(180, 384, 60, 8), .5, 5));
            art.Form(Crown(240, 42, 74, 48, 5), Gold, 3, Glint("M208 34H272", 6, .9, 1.4));
            art.Jewel(240, 28, 9, Raspberry);
        }
        using (art.Group("spirit", pivot: (240, 240)))
        {
            art.Glow(240, 236, 84, "#bff4ff", "#8fc4ff", .75);
            // a princess of light, without colours yet
            Paint light = Blend.Between(0, 150, 0, 356, (0, "#f4ffff".Veil(.97)), (.55, "#a8e6ff".Veil(.85)), (1, "#8f9fff".Veil(.12)));
            // The long hair comes before the face and the fringe after it; swapping them would
            // hide the face or lose the fringe.
            art.Dab("M240 156C282 154 294 190 288 222C300 246 292 268 278 272Q240 252 202 272C188 268 180 246 192 222C186 190 198 154 240 156Z",
                "#7fc4ff", .75);
            // The gown takes the gradient, which falls from .97 opaque at y 150 to .12 at y 356.
            // The hem ends near there, so the figure melts away towards the floor.
            art.Dab("M226 244H254C258 262 262 272 272 290C290 314 302 334 306 352Q240 372 174 352C178 334 190 314 208 290C218 272 222 262 226 244Z",
                light);
            art.Line("M226 254Q198 268 190 296M254 254Q282 268 290 296", 10, "#d9f6ff", .9);
            art.Dab(Oval(240, 210, 34, 33), "#f2ffff", .97);
            art.Dab("M206 206C204 176 222 168 240 170C260 168 276 178 274 206C262 196 252 190 244 180C236 194 220 200 206 206Z", "#8fd0ff");
            art.Dab(Crown(240, 168, 48, 32, 4), "#fff3b8");
            art.Line("M220 212q7 7 13 0M247 212q7 7 13 0M235 226q5 4 10 0", 3.4, "#5f7fe0");
        }
        using (art.Group("beam", pivot: (240, 392), hidden: true))
        {
            // The beam rises from the floor at y 392, narrow and bright, and gets wider and
            // fainter towards y 90. Its group is hidden, and with it the three rings, each of
            // which has its own pivot for separate movement.
            art.Dab("M176 392L140 90Q240 50 340 90L304 392Z", Blend.Between(0, 60, 0, 392, (0, "#9ff0ff".Veil(.1)), (.5, "#9ff0ff".Veil(.35)),
                (1, "#e0ffff".Veil(.8))), 1, 3);
            foreach ((int i, int y) in new[] { (1, 340), (2, 270), (3, 200) })
                using (art.Group($"ring-{i}", pivot: (240, y))) art.Line(Oval(240, y, 74, 14), 3.4, "#d9ffff", .85);
        }
        art.Mark("at-hologram", 240, 386);
        art.Mark("at-seat-1", 240, 392);

        using (art.Group("front"))
        {
            // As with the pod bases, sweep flag 0 follows the lower half of the ellipse. The floor
            // disc, centred on the same point, is left open to view, and the base covers just its
            // near edge.
            art.Form("M76 392A164 28 0 0 0 404 392L392 428Q240 470 88 428Z", steel, 3.6, Shade(Oval(360, 430, 90, 34), .5, 14),
                Glint("M88 408Q240 448 392 408", 5, .75, 1.6, "#c9d0ff"));
            art.Hoop(240, 392, 166, 28, 13);
            // Keys 2 and 3 sit 3 units lower than 1 and 4, and their gloss moves with them, to
            // follow the sag of the curved front.
            using (art.Group("panel"))
                foreach ((int i, int x, string? color) in new[] { (1, 180, "#ff86ab"), (2, 220, "#ffd36b"), (3, 260, "#8fe0cf"), (4, 300, "#c3a6f5") })
                    using (art.Group($"key-{i}", pivot: (x, 434))) art.Form(Box(x - 14, 424 + (i is 2 or 3 ? 3 : 0), 28, 16, 7), color, 2.4,
                        Gloss(Oval(x - 5, 428 + (i is 2 or 3 ? 3 : 0), 6, 2.6), .95, .8));
        }
        using (art.Group("energy", hidden: true))
            art.Line("M96 300Q160 250 150 330T240 300T330 330T384 300", 6, "#bff4ff", .9, 1);

        // Both guards stand 174 away from the middle at 240. Each lock group holds a whole guard
        // with chain, drum, statue and padlock, so one lock can be removed without touching the
        // other.
        using (art.Group("lock-cleopatra", pivot: (66, 420))) Figure(66, "#2fa8b8", sea: false);
        using (art.Group("lock-seamaid", pivot: (414, 420))) Figure(414, "#4fc4a8", sea: true);
        art.Mark("at-key-cleopatra", 66, 300);
        art.Mark("at-key-seamaid", 414, 300);
        return art;

        // a golden statue on a drum; its chain holds the machine until she has grown up
        void Figure(double x, Color color, bool sea)
        {
            // This word ends the names of the chain, statue and padlock groups, and matches the
            // lock group opened by the caller. The side is chosen so that the chain runs inwards,
            // to the right from Cleopatra and to the left from the sea maid.
            var name = sea ? "seamaid" : "cleopatra";
            var side = sea ? -1 : 1;
            using (art.Group($"chain-{name}", pivot: (x, 356)))
                for (var i = 0; i < 8; i++)
                {
                    // Here t is the middle of link i along the chain, from .0625 to .9375. The
                    // parabola 34 * 4t(1 - t) gives the sag, 34 at its deepest, and -30t lifts the
                    // far end. For Cleopatra the links go from about (102, 372) to (240, 346), so
                    // the two chains meet at the machine's middle.
                    double t = (i + .5) / 8, cx = x + side * (26 + 158 * t), cy = 366 + 34 * 4 * t * (1 - t) - 30 * t;
                    // The tilt falls from 35 to -35 degrees along the sag. Wide and narrow ovals
                    // take turns, so the links read as seen from the front and from the edge.
                    using (art.Place(cx, cy, side * (40 - 80 * t)))
                        art.Cord(Oval(0, 0, 13, i % 2 == 0 ? 7.6 : 3.6), 4, "#f4dc9a", 8.4, "#7a4a3c");
                }
            art.Form($"M{x - 42} 392H{x + 42}L{x + 48} 428Q{x} 444 {x - 48} 428Z", color, 3.2, Shade(Oval(x + 30, 420, 30, 24), .5, 8),
                Glint($"M{x - 38} 400H{x + 34}", 5, .7, 1.6));
            art.GoldBar(x - 46, 386, 92, 10);
            using (art.Group($"statue-{name}", pivot: (x, 388)))
            {
                if (sea)
                    art.Form($"M{x - 12} 336C{x - 22} 356 {x - 20} 370 {x - 30} 378C{x - 40} 372 {x - 46} 378 {x - 44} 388H{x + 14}C{x + 26} 372 {x + 20} 352 {x + 12} 336Z",
                        Gold, 2.9, Crease($"M{x - 10} 350Q{x + 2} 358 {x + 14} 350M{x - 14} 364Q{x} 372 {x + 16} 364", 2.4, .5, .5),
                        Glint($"M{x - 8} 342Q{x - 14} 360 {x - 18} 376", 4, .9, 1));
                else
                    art.Form($"M{x - 13} 336L{x - 24} 388H{x + 24}L{x + 13} 336Z", Gold, 2.9,
                        Crease($"M{x} 344V388M{x - 10} 350L{x - 14} 388M{x + 10} 350L{x + 14} 388", 2.4, .45, .5),
                        Glint($"M{x - 9} 342L{x - 18} 384", 4, .9, 1));
                // The bodice covers the top of the skirt, the hair then falls over the shoulders,
                // and the face goes on top of the hair. The headdress comes last.
                art.Form($"M{x - 16} 314Q{x} 304 {x + 16} 314L{x + 13} 340H{x - 13}Z", Gold, 2.7);
                art.Form(sea ? $"M{x} 254C{x - 34} 252 {x - 36} 288 {x - 30} 308Q{x - 38} 320 {x - 28} 330Q{x} 318 {x + 28} 330Q{x + 38} 320 {x + 30} 308C{x + 36} 288 {x + 34} 252 {x} 254Z" : $"M{x} 254C{x - 32} 252 {x - 34} 280 {x - 34} 326H{x - 16}V300H{x + 16}V326H{x + 34}C{x + 34} 280 {x + 32} 252 {x} 254Z",
                    sea ? "#4fc4a8" : "#3f5fc0", 2.8, sea ? Glint($"M{x - 24} 300C{x - 30} 274 {x - 18} 262 {x - 4} 260", 4, .8,
                    1.4) : Line($"M{x - 36} 292H{x + 36}M{x - 36} 306H{x + 36}M{x - 36} 320H{x + 36}", 4, Gold));
                art.Form(Oval(x, 286, 23, 22), "#ffdf9a", 2.6, Gloss(Oval(x - 9, 276, 6, 4), .9, 1.4));
                art.Line($"M{x - 13} 287q5 5 9 0M{x + 4} 287q5 5 9 0M{x - 4} 297q4 3 8 0", 2.8, "#8a4a2c");
                if (sea) art.Scallop(x, 258, 13, "#ff9dba");
                else
                {
                    art.Line($"M{x - 24} 272Q{x} 262 {x + 24} 272", 6, Gold);
                    art.Jewel(x, 266, 8, Raspberry);
                }
            }
            // Drawn after the statue, so the lock hangs in front of it, and kept as a group of its
            // own so that it can move apart from the figure.
            using (art.Group($"padlock-{name}", pivot: (x, 352)))
            {
                art.Cord($"M{x - 9} 356V348A9 9 0 0 1 {x + 9} 348V356", 4, "#f4dc9a", 8.6, "#7a4a3c");
                art.Form(Heart(x, 366, 18), Raspberry, 2.9, Gloss(Oval(x - 8, 359, 5, 3.4), .95, .8));
                // Circle and slot are added into one shape, so a single dab paints the whole
                // keyhole.
                art.Dab(Oval(x, 364, 3.4) + (Shape)$"M{x - 2} 364H{x + 2}L{x + 3} 375H{x - 3}Z", "#5a1f4a");
            }
        }
    }

    /// <summary>Shows what the next level brings: the picture of a toy floats under the glass.</summary>
    private static Drawing PreviewBox()
    {
        var art = new Drawing("rooms/passages/preview-box/preview-box", 240, 330, "Toy preview");
        art.ContactShadow(124, 308, 94, 14);
        using (art.Group("back"))
        {
            art.Form("M40 222V120C40 60 76 30 120 30C164 30 200 60 200 120V222Z",
                new("#cfeaff") { Shade = "#6f8ae0", Outline = "#6f5ab0", Sun = .55 }, 3, Dab(Oval(120, 210, 90, 36), "#fff0c0", .85, 12));
            art.Form(Oval(120, 222, 76, 15), Royal, 2.6, Gloss(Oval(92, 217, 26, 4), .5, 2));
        }
        art.Mark("at-toy", 120, 150);
        // Eight rays are one shape turned in steps of 45 degrees around the toy's mark. Each
        // starts 26 units out, which leaves the middle free for the toy.
        using (art.Group("rays", pivot: (120, 150), hidden: true))
            for (var i = 0; i < 8; i++)
                using (art.Place(120, 150, i * 45)) art.Dab("M-5 -26L-14 -84H14L5 -26Z", "#fff6c4", .55, 3);
        // The question mark is visible at first and fills the same spot as the toy's mark, so a
        // toy shown there would overlap it unless this group is hidden. A heart serves as its dot.
        using (art.Group("question", pivot: (120, 186)))
        {
            art.Form("M92 122C90 94 106 82 122 82C142 82 154 96 152 114C150 132 132 134 132 148H110C108 128 128 126 128 114C128 106 114 106 114 122Z",
                Raspberry, 3.2, Gloss(Oval(106, 98, 6, 7), .95, 2), Shade(Oval(146, 124, 14, 20), .4, 5));
            art.Form(Heart(121, 166, 13), Raspberry, 3, Gloss(Oval(116, 161, 4, 3), .95, .8));
        }
        using (art.Group("front"))
        {
            // The glass repeats the dome of the back group but bulges at the bottom to y 236. That
            // is also the lowest point of the base's upper rim, so no gap opens between them.
            art.Dab("M40 222V120C40 60 76 30 120 30C164 30 200 60 200 120V222Q120 250 40 222Z",
                Blend.Slant(0, 0, 1, 1, (0, "#ffffff".Veil(.5)), (.4, "#ffffff".Veil(.06)), (1, "#a98cf0".Veil(.3))));
            art.Line("M58 176V122C58 84 76 60 98 50", 9, White, .85, 1.4);
            // This path is left open at the bottom, where the base and the hoop cover the seam.
            art.Line("M40 222V120C40 60 76 30 120 30C164 30 200 60 200 120V222", 3.4, "#6f5ab0");
            art.Form("M36 218A84 18 0 0 0 204 218L196 296Q120 318 44 296Z", new("#ff8fb4") { Shade = "#94286c" }, 3.4,
                Shade(Oval(190, 280, 50, 44), .5, 12), Glint("M44 240Q120 264 196 240", 5, .7, 1.6));
            art.Hoop(120, 219, 88, 18, 12);
            art.GoldStar(120, 272, 22);
            foreach (var x in new[] { 74, 166 }) art.Pearl(x, 268, 7, "#fff0d8");
            art.Form(Crown(120, 36, 46, 30, 4), Gold, 2.7, Glint("M102 31H138", 4, .9, 1));
        }
        return art;
    }
}
