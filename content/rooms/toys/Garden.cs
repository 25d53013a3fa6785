/*
 * Builds the vector drawings of a garden scene: a plant in four colourings, a fountain and a
 * couch. The list at the top calls one builder per drawing, and a builder opens a Drawing, adds
 * shapes from back to front, sets named marks and returns it. Shapes land in the group whose using
 * scope is open, so nesting decides what moves along with what, and the order of the calls decides
 * what covers what. Group names, pivots and marks are the handles by which poses and seats are
 * found, so they need to stay in step with the shapes around them.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What grows, flows and is sat on out of doors.</summary>
static class Garden
{
    /// <summary>
    /// Plant also writes this green out as a literal in its cords and takes only the outline from
    /// here, so a change of colour has to be made in both places or stalks and leaves will differ.
    /// </summary>
    private static readonly Material stem = new("#6fc46a") { Shade = "#1f6a5c", Outline = "#2a5f44" };
    private static readonly Material stone = new("#f4e4ee") { Shade = "#8a6ac0", Outline = "#7f5a94", Dusk = .28 };
    private static readonly Material water = new("#8fdcf8") { Shade = "#2f7ac8", Outline = "#3f7fb4" };

    /// <summary>
    /// An expression body, not a stored array: a read runs the builders again and gives six new
    /// drawings, so keep the result if it is needed more than once.
    /// </summary>
    public static Drawing[] All =>
    [
        Plant("default", "#ff8fb4", "#ffe08a"), Plant("blue", "#6fb0ff", "#e0f4ff"), Plant("fire", "#ff7a3c", "#ffe04a"),
            Plant("purple", "#b070f0", "#ffc4f0"),
        Fountain(), Couch(),
    ];

    /// <summary>Two long stems bow down, take a princess each and lift her up; the third flower watches.</summary>
    private static Drawing Plant(string look, Color petal, Color heart)
    {
        // The look becomes the last part of the drawing's path and is what tells the four plants
        // apart; the colours play no part in it, so two plants with the same look would share one
        // path.
        var art = new Drawing($"rooms/toys/magical-plant/{look}", 720, 440, "Magical plant");
        art.ContactShadow(332, 418, 130, 17);
        // Carries the petal colour and fills the petals and buds. The green leaves are drawn with
        // stem instead.
        Material leaf = new(petal) { Dusk = .3 };

        // Stem, arm and flower are nested groups, so turning a stem carries its arm and flower
        // along, while turning the arm leaves the lower stem in place.
        foreach (var side in Sides)
            using (art.Group(side < 0 ? "stem-left" : "stem-right", pivot: (324, 352)))
            {
                // Mirrors a distance about the plant's middle line at 324, so one set of path
                // numbers serves both sides: X(164) is 160 for a side of -1 and 488 for a side of
                // 1.
                double X(double fromMiddle) => 324 + side * fromMiddle;
                Stem($"M{X(4)} 356C{X(48)} 330 {X(28)} 270 {X(60)} 236", $"M{X(11)} 346C{X(44)} 322 {X(23)} 266 {X(56)} 234");
                // An angle mirrors as 180 minus itself, so 20 on the right becomes 160 on the
                // left. The arm's leaf follows the same rule: -120 becomes 300, which is -60.
                art.Leaf(X(40), 292, 44, side < 0 ? 160 : 20, stem);
                // the upper half bends on its own, like an arm
                using (art.Group(side < 0 ? "arm-left" : "arm-right", pivot: (X(60), 236)))
                {
                    // Starts at 58 and 239, just short of the lower stem's end at 60 and 236,
                    // which is also the arm's pivot. The overlap keeps the joint closed when the
                    // arm bends.
                    Stem($"M{X(58)} 239C{X(84)} 214 {X(142)} 230 {X(164)} 196", $"M{X(62)} 231C{X(86)} 208 {X(134)} 224 {X(156)} 200");
                    art.Leaf(X(100), 220, 36, side < 0 ? -60 : -120, stem);
                    // The pivot is the tip of the arm, and the cup is centred 20 above it, so the
                    // flower nods on its stalk and doesn't spin about its own middle.
                    using (art.Group(side < 0 ? "flower-left" : "flower-right", pivot: (X(164), 196)))
                        Cup(X(164), 176, 66, side < 0 ? "left" : "right");
                }
            }

        using (art.Group("stem-middle", pivot: (324, 352)))
        {
            art.Cord("M324 360C310 300 338 250 324 190", 15, "#6fc46a", 21, stem.Outline);
            art.Line("M319 350C306 300 332 250 319 196", 4, "#d0f5a0", .8);
            art.Leaf(322, 292, 46, -28, stem);
            art.Leaf(324, 270, 46, -150, stem);
            using (art.Group("flower-middle", pivot: (324, 184)))
            {
                // Nine petals at steps of 40 degrees close the full 360. A different count needs a
                // different step. The Place scope ends with each pass, so the turns don't add up.
                for (var i = 0; i < 9; i++)
                {
                    using Drawing.Scope _ = art.Place(324, 144, i * 40);
                    // Drawn about a local origin, reaching from 14 to 78 above it. The heart, 36
                    // in radius, is drawn after the ring and covers the inner ends.
                    art.Form("M-14 -26C-26 -50 -14 -72 0 -78C14 -72 26 -50 14 -26Z", leaf, 3, Crease("M0 -30V-56", 4, .4, 1.6));
                }
                art.Form(Oval(324, 144, 36), heart, 3.2, Shade(Oval(338, 160, 30, 22), .4, 8, petal.Deep), Gloss(Oval(312, 130, 12, 8), .95, 3));
                foreach ((int x, int y) in new[] { (310, 148), (326, 136), (340, 148), (324, 160) }) art.Dab(Heart(x, y, 5), petal.Shaded(.2));
            }
        }
        // The closed form of the plant, rising from the same pot as the three stems. It begins
        // hidden because both forms fill the same space and would show through one another.
        using (art.Group("bud", pivot: (324, 372), hidden: true))
        {
            foreach (var side in Sides)
            {
                art.Cord($"M324 362C{324 + side * 16} 334 {324 + side * 46} 336 {324 + side * 56} 306", 8, "#6fc46a", 14, stem.Outline);
                // Sits at the tip of the side stalk drawn just before and leans outwards: at 268
                // turned by -16 on the left, at 380 turned by 16 on the right.
                using (art.Place(324 + side * 56, 308, side * 16))
                {
                    art.Form("M0 -50C18 -36 24 -12 12 2Q0 8 -12 2C-24 -12 -18 -36 0 -50Z", leaf, 3, Crease("M0 -46C10 -28 12 -12 8 4", 3, .4, 1.2),
                        Gloss(Oval(-8, -20, 4, 8), .8, 2));
                    art.Form("M-16 -4Q0 10 16 -4Q12 12 0 12Q-12 12 -16 -4Z", stem, 2.6);
                }
                art.Leaf(324 + side * 8, 352, 62, side < 0 ? -166 : -14, stem);
            }
            art.Cord("M324 366V310", 15, "#6fc46a", 21, stem.Outline);
            art.Form("M324 196C366 226 390 276 358 312Q324 334 290 312C258 276 282 226 324 196Z", leaf, 3.5,
                Crease("M324 200C348 232 360 276 348 316M324 200C300 232 288 276 300 316", 5, .45, 1.8), Shade(Oval(352, 290, 26, 40), .35, 9),
                Gloss(Oval(296, 262, 10, 22), .8, 5));
            art.Form("M282 298Q324 336 366 298Q360 336 324 338Q288 336 282 298Z", stem, 3);
            art.GoldStar(324, 264, 15);
        }

        // Comes after the stems and the bud so that the rim, from 342 to 364, hides their lower
        // ends and the pivots at 352 and 372 stay at or below its edge.
        using (art.Group("pot"))
        {
            art.Form("M262 354H386L372 414Q370 422 360 422H288Q278 422 276 414Z", new("#8f6ae6") { Shade = "#3d1f78" }, 3.4,
                Shade(Box(350, 350, 50, 80, 4), .45, 10), Glint("M276 362L286 414", 6, .7, 2, "#d9c2ff"));
            art.Form(Box(252, 342, 144, 22, 9), Gold, 3, Glint("M260 348H388", 5, .95, 1.4), Crease("M254 363H394", 6, .5, 2));
            art.Form(Crown(324, 408, 44, 30, 4), Gold, 2.4, Gloss(Oval(314, 396, 5, 4), .9, 1));
        }
        using (art.Group("dust", hidden: true))
            foreach ((int i, int x, int y, int size) in new[] { (1, 230, 130, 11), (2, 290, 70, 8), (3, 372, 60, 10), (4, 424, 128, 9), (5, 250, 226, 7),
                (6, 410, 220, 11) })
                using (art.Group($"dust-{i}", pivot: (x, y))) art.Flat(Star(x, y, size, .36, 4, .1), "#fffbe0", 1.6, "#f0a03c");
        // The numbers don't run from left to right: seat 2 is leftmost, then 3, then 1. Whoever
        // looks a seat up by name depends on that.
        art.Mark("at-seat-1", 638, 424);
        art.Mark("at-seat-2", 150, 424);
        art.Mark("at-seat-3", 498, 424);
        return art;

        // Draws into whichever group is open at the call, which is how the same helper serves both
        // the lower stem and the arm. The light goes on second, or the vine would cover it.
        void Stem(Shape vine, Shape light)
        {
            art.Cord(vine, 13, "#6fc46a", 19, stem.Outline);
            art.Line(light, 4, "#d0f5a0", .8);
        }

        // broad enough to sit on, seen a little from above
        void Cup(double x, double y, double size, string name)
        {
            // Offsets are fractions of the size, followed by a turn in degrees: at size 66, .52
            // puts the outer petals about 34 from the middle. The pairs run from the outside in,
            // so the upright middle petal lies in front.
            foreach ((double dx, double dy, int turn) in new[] { (-.52, -.05, -62), (.52, -.05, 62), (-.28, -.14, -30), (.28, -.14, 30), (0, -.18, 0) })
                using (art.Place(x + dx * size, y + dy * size, turn))
                    art.Form($"M{-size * .2} {size * .12}C{-size * .4} {-size * .2} {-size * .2} {-size * .48} 0 {-size * .54}C{size * .2} {-size * .48} {size * .4} {-size * .2} {size * .2} {size * .12}Z",
                        leaf, 2.8, Crease($"M0 {size * .1}V{-size * .3}", 4, .35, 1.4));
            // Much wider than it is high, about 44 by 16 at size 66, which gives the view from
            // above.
            art.Form(Oval(x, y + 4, size * .66, size * .24), heart, 2.8, Shade(Oval(x + 14, y + 12, size * .5, size * .14), .35, 5, petal.Deep),
                Gloss(Oval(x - 16, y - 2, size * .24, 4), .9, 2));
            // The same point as the pivot of the petals group that follows; move the two together.
            art.Mark($"at-flower-{name}", x, y + 14);
            using Drawing.Scope _ = art.Group($"petals-{name}", pivot: (x, y + 14));
            // The petals scope opened above has no braces, so it lasts to the end of the method
            // and takes in both this front rim and the green piece under it. They come after the
            // heart and can move apart from it.
            art.Form($"M{x - size} {y - 6}C{x - size * .8} {y + size * .5} {x + size * .8} {y + size * .5} {x + size} {y - 6}C{x + size * .66} {y + 8} {x + size * .5} {y + 20} {x + size * .34} {y + 6}C{x + size * .2} {y + 24} {x - size * .2} {y + 24} {x - size * .34} {y + 6}C{x - size * .5} {y + 20} {x - size * .66} {y + 8} {x - size} {y - 6}Z",
                leaf, 3.2, Shade(Oval(x + size * .5, y + 28, size * .6, 16), .45, 7), Gloss(Oval(x - size * .62, y + 10, 8, 5), .8, 2));
            art.Form($"M{x - 20} {y + 26}Q{x} {y + 36} {x + 20} {y + 26}Q{x + 12} {y + 44} {x} {y + 44}Q{x - 12} {y + 44} {x - 20} {y + 26}Z", stem,
                2.6);
        }
    }

    private static Drawing Fountain()
    {
        // The negative top makes room above zero, where part of the heart in show-2 lies; its
        // gloss is centred at -32. A height of 500 from -90 ends at 410, level with the foot of
        // the contact shadow.
        var art = new Drawing("rooms/toys/fountain/fountain", 720, 500, "Fountain", top: -90);
        art.ContactShadow(366, 390, 176, 20);

        // The three shows are drawn before the basin and pillar, so their jets rise from behind
        // the stonework. They start hidden, leaving the plain fountain to be seen.
        using (art.Group("show-1", pivot: (360, 300), hidden: true)) // a rainbow of jets
        {
            // The reach shrinks by 26 a step and the lines are 17 wide, which leaves a gap of 9
            // between neighbouring arcs at the foot.
            foreach ((int i, int reach, string? color) in new[] { (1, 168, "#ff8fb0"), (2, 142, "#ffc45a"), (3, 116, "#8fe0b0"), (4, 90, "#8fc4ff"),
                (5, 64, "#c9a0ff") })
                using (art.Group($"arc-{i}", pivot: (360, 318)))
                {
                    // Both control points sit 2.1 times the reach above the feet, and a curve of
                    // this kind climbs three quarters of that. A reach of 168 therefore peaks
                    // about 265 up, near y 53.
                    Shape arc = $"M{360 - reach} 318C{360 - reach} {318 - reach * 2.1} {360 + reach} {318 - reach * 2.1} {360 + reach} 318";
                    art.Line(arc, 17, color, .8);
                    art.Line(arc, 4, White, .75, 0, "14 22");
                }
        }
        using (art.Group("show-2", pivot: (360, 150), hidden: true)) // a heart of water sends out small ones
        {
            // The small hearts start close around the big heart's middle and are drawn before it,
            // so they come out from behind it.
            foreach ((int i, int x, int y, string? color) in new[] { (1, 300, 20, "#ffb3d0"), (2, 420, 20, "#c9a0ff"), (3, 330, 0, "#ffd0e2"),
                (4, 390, 0, "#ff9fc4") })
                using (art.Group($"small-{i}", pivot: (x, y))) art.Form(Heart(x, y, 19), color, 2.6, Gloss(Oval(x - 8, y - 7, 5, 3.4), .95, .8));
            using (art.Group("heart", pivot: (360, 74)))
            {
                art.Form(Heart(360, 8, 76), new("#ff9fc4") { Shade = "#c03a8c", Outline = "#a83a7c" }, 4, Dab(Heart(360, 10, 52), "#ffd0e2", .7, 6),
                    Shade(Oval(400, 42, 50, 50), .35, 16), Gloss(Oval(314, -32, 16, 11), .95, 4));
                art.Line(Heart(360, 8, 60), 3.4, White, .85, 0, "10 14");
            }
        }
        using (art.Group("show-3", pivot: (360, 150), hidden: true)) // stars shot up high
            foreach ((int i, int x, int y, int size, string? color) in new[] { (1, 360, 24, 32, "#ffe06a"), (2, 276, 52, 25, "#ff9dba"), (3, 444, 52, 25, "#8fd0ff"),
                (4, 216, 112, 22, "#c9a0ff"), (5, 504, 112, 22, "#8fe0b0") })
            {
                // Trail and star are separate groups because their pivots differ: the trail grows
                // from its foot at 360, 190, the star from its own centre. The star comes second
                // and covers the trail's end.
                using (art.Group($"trail-{i}", pivot: (360, 190)))
                {
                    Shape trail = $"M360 190Q{(360 + x) / 2} {y + 10} {x} {y}";
                    art.Line(trail, 12, "#8fdcf8", .85);
                    art.Line(trail, 4, White, .95);
                }
                using (art.Group($"star-{i}", pivot: (x, y))) art.GoldStar(x, y, size, color);
            }

        using (art.Group("basin-back"))
        {
            // The far part of the basin. The pillar's foot and the falling water are drawn over
            // it, and the front wall closes over them later.
            art.Form(Oval(360, 318, 164, 30), stone, 3, Shade(Oval(420, 330, 120, 20), .4, 8));
            art.Form(Oval(360, 321, 146, 23), water, 2.2, Gloss(Oval(290, 312, 50, 5), .85, 3), Shade(Oval(430, 332, 80, 12), .35, 6));
        }
        using (art.Group("pillar"))
        {
            art.Form("M336 200H384C380 240 386 280 402 322H318C334 280 340 240 336 200Z", stone, 3, Shade(Box(370, 196, 40, 130, 4), .5, 9),
                Glint("M344 206C346 250 340 290 328 318", 5, .9, 1.6));
            art.GoldBar(332, 254, 56, 9);
        }
        using (art.Group("water-low"))
            foreach (var side in Sides)
                foreach ((int i, int near, int far) in new[] { (1, 60, 78), (2, 34, 46) })
                    using (art.Group($"fall-{(side < 0 ? "left" : "right")}-{i}", pivot: (360 + side * near, 208)))
                    {
                        // Upper and lower middle of one fall. For the left side, the first runs
                        // from 300 to 282 and the second from 326 to 314; the tops at 206 are
                        // hidden by the bowl drawn afterwards.
                        double a = 360 + side * near, b = 360 + side * far;
                        art.Form($"M{a - 8} 206H{a + 8}C{a + side * 10 + 8} 240 {b + 10} 280 {b + 12} 322H{b - 12}C{b - 10} 280 {a + side * 10 - 8} 240 {a - 8} 206Z",
                            water, 1.8, Glint($"M{a - 2} 210C{a + side * 8} 240 {b - 3} 280 {b - 3} 318", 4, .9, .8),
                            Line($"M{b + 4} 262V284M{b + 5} 296V312", 2.4, "#e9fbff"));
                    }
        // The four positions are the lower ends of the falls above, 360 plus or minus 78 and 46.
        // Change one set and the splashes no longer meet the water.
        using (art.Group("splash"))
            foreach (var x in new[] { 282, 314, 406, 438 })
            {
                art.Line(Oval(x, 322, 21, 6), 2.4, White, .7);
                foreach ((int dx, int y, double size) in new[] { (-9, 319, 6), (0, 315, 7.5), (9, 319, 6) }) art.Dab(Oval(x + dx, y, size), "#f2fdff", .95);
            }
        using (art.Group("bowl"))
        {
            // The top edge runs from 272 to 448, the ends of the rim oval drawn next (360 plus or
            // minus 88). The two must keep the same centre and radii.
            art.Form("M272 194A88 16 0 0 0 448 194C444 224 404 238 384 240H336C316 238 276 224 272 194Z", stone, 3.2,
                Shade(Oval(430, 226, 50, 22), .5, 8), Gloss(Oval(300, 216, 12, 7), .9, 3));
            art.Form(Oval(360, 194, 88, 16), stone, 2.8);
            art.Form(Oval(360, 195, 74, 11), water, 2, Gloss(Oval(330, 191, 24, 3), .9, 1));
            foreach ((int x, string? color) in new[] { (320, "#ff9dba"), (360, "#ffd36b"), (400, "#8fe0cf") }) art.Jewel(x, 222, 8, color);
        }
        using (art.Group("top"))
        {
            art.Form("M346 196C350 176 346 160 340 148H380C374 160 370 176 374 196Z", stone, 2.8,
                Glint("M352 152C356 170 354 184 352 194", 3, .9, .8));
            art.Form(Egg(360, 92, 48, 60), new("#ffb3d0") { Shade = "#a83f8c" }, 3,
                Dab("M330 128l10 -8l10 8l10 -8l10 8l10 -8l10 8V160H330Z", "#ffe9a8"), Gloss(Oval(350, 110, 6, 9), .9, 2));
            art.Form(Crown(360, 98, 36, 26, 3), Gold, 2.5, Gloss(Oval(352, 88, 4, 4), .9, 1));
        }
        // Falls from 78 to 186 and ends 62 either side of the middle, inside the bowl's water,
        // which reaches 74. It follows the bowl and the top so that it passes in front of them.
        using (art.Group("spout", pivot: (360, 78)))
            foreach (var side in Sides)
                art.Line($"M360 78C{360 + side * 10} 30 {360 + side * 60} 40 {360 + side * 62} 186", 9, "#8fdcf8", .85);
        using (art.Group("sparkle", pivot: (360, 78)))
            foreach (var side in Sides) art.Line($"M{360 + side * 2} 72C{360 + side * 12} 32 {360 + side * 58} 46 {360 + side * 60} 180", 3, White,
                .9, 0, "10 16");

        using (art.Group("front"))
        {
            // The wall's top edge follows the near half of the basin's oval, with the same 164 by
            // 30 radii from 196 to 524, so the water behind it stays in view.
            art.Form("M196 318A164 30 0 0 0 524 318C528 346 520 376 500 386Q360 416 220 386C200 376 192 346 196 318Z", stone, 3.6,
                Shade(Oval(500, 372, 110, 44), .5, 16), Glint("M206 334Q360 376 514 334", 6, .95, 2), Gloss(Oval(228, 358, 12, 12), .8, 5));
            for (var i = 0; i < 7; i++)
            {
                // Lowers the tiles along the curve of the wall: 0 at the ends, 5 for the second,
                // 10 for the middle one. The 6.0 is one less than the tile count and must stay a
                // double, since whole-number division would give 0 for all but the last.
                double x = 240 + i * 40, sag = 10 * Sin(i / 6.0 * PI);
                art.Form($"M{x - 13} {378 + sag}V{362 + sag}A13 14 0 0 1 {x + 13} {362 + sag}V{378 + sag}Z", i % 2 == 0 ? "#ffb3d0" : "#bfa6f5", 2.2,
                    Glint($"M{x - 8} {374 + sag}V{360 + sag}", 3, .8, .8));
            }
            art.Hoop(360, 319, 167, 30, 13);
        }
        art.Mark("at-seat-1", 140, 400);
        art.Mark("at-seat-2", 580, 400);
        art.Mark("at-seat-3", 50, 366);
        art.Mark("at-seat-4", 670, 366);
        art.Mark("at-water", 360, 80);
        return art;
    }

    /// <summary>Wicker with a flat seat for four. Their shins hang down before it, so nothing of it covers them.</summary>
    private static Drawing Couch()
    {
        var art = new Drawing("rooms/toys/yellow-couch/yellow-couch", 640, 330, "Garden couch");
        Material wicker = new("#d08a58") { Shade = "#7a3348", Outline = "#84433c", Light = "#ffe6b0" }, cloth = new("#7fd8d4") { Shade = "#1f6f90", Outline = "#1f6478" };
        art.ContactShadow(326, 304, 296, 18);
        // The feet come first, so the wicker front, which reaches down to 284, covers their tops.
        foreach (var x in new[] { 60, 230, 410, 580 })
            art.Form($"M{x - 13} 276H{x + 13}L{x + 8} 303Q{x} 309 {x - 8} 303Z", Gold, 2.6, Glint($"M{x - 5} 278V300", 4, .9, 1));
        using (art.Group("back"))
        {
            Shape rest = "M52 214V126C52 84 82 66 128 64C214 60 250 40 320 40C390 40 426 60 512 64C558 66 588 84 588 126V214Z";
            // The weave fills a rectangle from 40 to 600, wider than the rest's 52 to 588, so no
            // margin is left bare. It precedes the shades so that they darken the strands too.
            art.Form(rest, wicker, 3.4, [.. Woven(40, 44, 600, 214), Shade(Oval(330, 206, 280, 26), .5, 12), Shade(Oval(580, 130, 40, 80), .4, 14)]);
            art.Cord("M54 196V126C54 84 84 68 128 66C214 62 250 42 320 42C390 42 426 62 512 66C556 68 586 84 586 126V196", 13, "#f3bd7c", 19, wicker.Outline);
            art.Line("M56 150V124C58 88 86 72 128 70C214 66 250 46 320 46", 4, "#fff0c4", .85);
            foreach ((int x, int y, string color) in new[] { (74, 86, "#ff9dba"), (110, 66, "#fff0d8"), (530, 66, "#fff0d8"), (566, 86, "#ff9dba"), (294, 42, "#fff0d8"), (346, 42, "#fff0d8"), (320, 36, "#ff9dba") })
            {
                art.Leaf(x - 4, y + 2, 26, 160);
                art.Leaf(x + 4, y + 2, 26, 20);
                art.Blossom(x, y, 12, color, "#ffd25a");
            }
            // A cushion is drawn about its own middle at 146 and tilted there, but its group
            // pivots at 190, near its lower edge, so it rocks on the seat. The seat cloth comes
            // later and covers that edge.
            foreach ((int i, int x, int turn, string color) in new[] { (1, 184, -11, "#ff94b8"), (2, 316, 5, "#ffd98a"), (3, 458, 12, "#c3a6f5") })
                using (art.Group($"cushion-{i}", pivot: (x, 190)))
                using (art.Place(x, 146, turn))
                    art.Form(Blob((-46, -42), (0, -37), (46, -42), (43, 0), (47, 42), (0, 39), (-47, 42), (-43, 0)), new(color) { Shade = "#a83f7c" }, 3,
                        Line("M-37 -33Q0 -29 37 -33Q34 0 38 33Q0 31 -38 33Q-34 0 -37 -33", 2.6, White, .7, 0, "6 7"), Dab(i == 2 ? Star(0, 2, 19, softness: .4) : Heart(0, 1, 17), "#fff4e0", .95),
                        Shade(Oval(30, 36, 40, 20), .42, 9), Gloss(Oval(-22, -28, 16, 6), .85, 4));
        }
        art.Form("M78 184Q320 178 562 184L590 214V230Q590 242 576 242H64Q50 242 50 230V214Z", cloth, 3.3,
            Dab("M78 184Q320 178 562 184L590 214H50Z", "#a4ebe4"), Shade(Oval(320, 184, 250, 12), .4, 6), Crease("M320 182V244", 4, .45, 1),
            Line("M48 214H592", 5, "#eafff8"), Crease("M52 240H588", 11, .5, 4));
        using (art.Group("front"))
        {
            art.Form("M44 240H596V274Q596 284 584 284H56Q44 284 44 274Z", wicker, 3.4, [.. Woven(30, 250, 610, 290), Crease("M44 243H596", 8, .55, 3)]);
            foreach (var side in Sides)
            {
                double X(double fromMiddle) => 320 + side * fromMiddle;
                // Woven needs its left below its right, so the bounds are taken as offsets from
                // the arm's middle. The mirrored edges won't do: on the right, X(306) is 626 and
                // X(250) is 570, and the loop would lay no strands.
                art.Form($"M{X(306)} 284V168H{X(250)}V284Z", wicker, 3.4, [.. Woven(X(278) - 44, 178, X(278) + 36, 290), Shade(Box(X(278) + 10, 170, 24, 120, 4), .4, 7)]);
                // Only the curl is multiplied by side and so mirrored. Gloss and shade keep the
                // same offsets on both arms, which leaves the light coming from the upper left on
                // each.
                art.Form(Oval(X(278), 156, 35, 30), new("#f3bd7c") { Shade = wicker.Shade, Outline = wicker.Outline }, 3.4,
                    Line($"M{X(278)} 156q{side * 8} -8 {side * 12} 2q0 14 {side * -14} 13q{side * -18} -4 {side * -15} -20q{side * 8} -15 {side * 24} -12", 4, wicker.Color),
                    Gloss(Oval(X(278) - 14, 138, 12, 5), .9, 3), Shade(Oval(X(278) + 12, 178, 26, 10), .4, 5));
            }
        }
        // Seats are 132 apart and numbered from the ends inwards: 1 and 2 are the outer places, 3
        // and 4 the inner ones.
        art.Mark("at-seat-1", 122, 276);
        art.Mark("at-seat-3", 254, 276);
        art.Mark("at-seat-4", 386, 276);
        art.Mark("at-seat-2", 518, 276);
        return art;

        // strands that lean one way, then the other, as in a plait
        static Touch[] Woven(double left, double top, double right, double bottom)
        {
            // All strands are gathered into two paths, so a panel of any size costs three touches,
            // not three for each strand.
            Shape strands = "", below = "";
            // Rows are 13 apart and the bottom is left out: from 250 to 290 they fall at 250, 263,
            // 276 and 289. An empty range gives empty paths.
            for (var row = 0; top + row * 13 < bottom; row++)
                for (var x = left; x < right; x += 17)
                {
                    // Half the lean is taken off the start, so a strand runs from 4.5 on one side
                    // of its row to 4.5 on the other. The sign flips from row to row, which makes
                    // the plait.
                    double y = top + row * 13, lean = row % 2 == 0 ? 9 : -9;
                    strands += $"M{x} {y - lean / 2}q9 {lean * .2} 14 {lean}";
                    below += $"M{x - 3} {y - lean / 2 + 5}q9 {lean * .2} 14 {lean}";
                }
            // Order matters: the wide band lies lowest, the crease, shifted by -3 and 5, darkens
            // its lower edge, and the thin light runs along the band's own path on top.
            return [Line(strands, 8, "#efb478"), Crease(below, 2.4, .35, .8), Line(strands, 2.4, "#ffdca0", .6)];
        }
    }
}
