/*
 * Builds two drawings, a harp and a singing stage, out of shapes from the drawing kit, both anew
 * each time All is read. Each builder paints from back to front into one Drawing, and using blocks
 * decide which named group a shape lands in. Local functions keep repeated parts in step: String
 * gives the harp's strings and their ringing shapes the same ends, and Bush draws the five bushes
 * from one set of proportions. Some groups start hidden, and named marks give the points for
 * figures.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What is played and sung to.</summary>
static class Music
{
    public static Drawing[] All => [Harp(), Stage()];

    /// <summary>The swan on its pillar looks away from her; she plays from the right.</summary>
    private static Drawing Harp()
    {
        // The negative top makes room for the swan, whose head and crown lie above y zero.
        var art = new Drawing("rooms/toys/harp/harp", 300, 452, "Harp", top: -52);
        art.ContactShadow(118, 380, 100, 14);

        art.Form("M36 352H140Q156 352 156 366Q156 380 140 380H36Q20 380 20 366Q20 352 36 352Z", Royal, 3, Glint("M32 358H142", 5, .7, 1.6, "#d9c2ff"),
            Crease("M24 378H154", 8, .5, 3));
        art.GoldBar(28, 347, 120, 9);

        using (art.Group("frame"))
        {
            // the sound box leans towards her
            art.Form("M70 350C96 300 132 210 160 128Q176 118 190 132C170 220 138 306 116 350Z", new("#b86adf") { Shade = "#4a1f7a" }, 3.2,
                Shade("M196 130C176 220 146 306 120 354H150V130Z", .5, 8), Line("M186 130C166 220 136 306 110 354", 4, Gold),
                Glint("M82 346C108 296 142 210 168 132", 6, .75, 2, "#f0d9ff"));
            foreach ((int x, int y, int size) in new[] { (158, 196, 9), (140, 246, 8), (118, 298, 7) }) art.GoldStar(x, y, size);

            art.Form("M30 352C40 290 40 170 26 84L50 78C64 170 62 290 56 352Z", Gold, 3.2, Glint("M38 346C48 280 48 170 36 88", 5, .95, 1.8),
                Crease("M54 350C62 280 62 170 48 82", 5, .5, 2),
                Crease("M30 150L56 140M32 182L58 172M34 214L60 204M34 246L60 236M34 278L60 268", 3, .35, .8));
            art.Form("M22 92C20 48 62 40 88 74C110 102 130 116 158 106C182 98 202 112 196 136C186 148 168 142 154 140C118 142 96 126 76 100C62 82 50 84 50 98Z",
                Gold, 3.4,
                Glint("M30 84C34 56 64 54 84 82C106 110 130 124 160 114", 6, .95, 2),
                Crease("M52 96C60 78 72 92 82 106C100 130 130 142 160 140", 6, .5, 2.4));
        }
        // The pivot is at the foot of the neck. The body is painted last within the group so that
        // it covers that lower end.
        using (art.Group("swan", pivot: (44, 78)))
        {
            // This local material is not the kit's White, which the neck highlight below uses;
            // only the letter case tells them apart.
            Material white = new("#fff8f4") { Shade = "#b89ae0", Outline = "#8a5f9c", Dusk = .16 };
            art.Cord("M44 80C16 62 20 36 42 24C60 12 56 -12 38 -14", 17, white, 23, white.Outline);
            art.Line("M36 72C14 56 22 34 42 20C56 10 52 -10 40 -16", 4, White, .9, 1);
            art.Line("M52 80C28 64 30 42 50 30", 5, white.Shade, .35, 2);
            art.Form(Oval(34, -15, 15, 12.5), white, 2.9, Gloss(Oval(30, -21, 5, 3), 1, 1));
            art.Flat("M22 -20Q6 -18 2 -10Q14 -5 23 -9Z", "#ffa04a", 2.4, "#9a4a2a");
            art.Dab(Oval(32, -17, 2.8, 4), Ink);
            art.Form(Crown(40, -24, 24, 18, 2), Gold, 2.2);
            art.Form("M24 86C12 64 32 56 50 60C74 58 92 70 104 90C88 92 78 88 72 94C62 88 54 92 48 100C38 94 28 96 24 86Z", white, 3,
                Shade(Oval(70, 92, 40, 10), .4, 5), Crease("M40 72Q60 72 74 84M34 82Q48 80 58 88", 2.8, .4, .5));
        }

        using (art.Group("strings"))
            for (var i = 0; i < 7; i++)
            {
                (double x, double top, double foot) = String(i);
                using (art.Group($"string-{i + 1}", pivot: (x, (top + foot) / 2)))
                {
                    // A wide dark line goes under a narrower light one, leaving a dark edge.
                    // Strings 0, 3 and 6 are pink, the others cream.
                    art.Line($"M{x} {top}V{foot}", 5, "#8a4a7c", .8);
                    art.Line($"M{x - .4} {top}V{foot}", 2.6, i % 3 == 0 ? "#ff9dba" : "#fffbe8");
                }
            }
        // a string that sounds is seen as a belly of light
        using (art.Group("ringing", hidden: true))
            for (var i = 0; i < 7; i++)
            {
                (double x, double top, double foot) = String(i);
                using (art.Group($"ring-{i + 1}", pivot: (x, (top + foot) / 2)))
                    art.Dab($"M{x} {top}Q{x - 7} {(top + foot) / 2} {x} {foot}Q{x + 7} {(top + foot) / 2} {x} {top}Z", "#fffbe0", .75);
            }
        using (art.Group("notes", hidden: true))
            foreach ((int i, int x, int y, Color color) in new[] { (1, 84, 150, Raspberry.Color), (2, 120, 170, Teal.Color), (3, 62, 190, Royal.Color) })
                using (art.Group($"note-{i}", pivot: (x, y)))
                {
                    art.Cord($"M{x + 9} {y}V{y - 35}Q{x + 13} {y - 24} {x + 23} {y - 21}", 4.6, color, 9, "#fffaf0");
                    art.Flat(Oval(x, y, 11, 8.6), color, 2.6, "#fffaf0");
                }
        art.Mark("at-seat-1", 196, 374);
        return art;

        // Gives the place and both ends of string i, for i from 0 to 6. The top follows a quarter
        // sine wave under the curved neck and the foot climbs along the slanted sound box.
        static (double X, double Top, double Foot) String(int i)
        {
            double x = 70 + i * 14;
            // String 0 runs from y 96 to 350, string 3 from about 121.5 to 259.7 and string 6 from
            // 132 to 169.4. Dividing by 6.0 matters, since whole-number division would give 0 for
            // every string but the last.
            return (x, 96 + 36 * Sin(i / 6.0 * PI / 2), 350 - (x - 70) * 2.15);
        }
    }

    /// <summary>A round wood stage between bushes, a pond before it. The animals come from their own folder.</summary>
    private static Drawing Stage()
    {
        // Negative left and top make room for the pond, which reaches x -206, and for the arch and
        // the bird point above y zero.
        var art = new Drawing("rooms/toys/singing-stage/singing-stage", 920, 510, "Singing stage", left: -216, top: -100);
        art.ContactShadow(324, 366, 300, 26);

        using (art.Group("glow", pivot: (320, 300)))
            foreach ((int x, double turn) in new[] { (250, -10.0), (320, 0), (390, 10) })
                using (art.Place(x, 300, turn))
                    art.Dab("M-34 0L-72 -330Q0 -352 72 -330L34 0Z",
                        Blend.Between(0, -340, 0, 0, (0, "#d9ffa0".Veil(0)), (.5, "#d9ffa0".Veil(.5)), (1, "#f4ffb0".Veil(.95))), 1, 5);
        using (art.Group("arch"))
        {
            var arch = new (double X, double Y)[25];
            for (var i = 0; i < arch.Length; i++)
            {
                // Twenty-five points need 24 steps to run from 0 to PI with both ends included.
                var t = i / 24.0 * PI;
                // The feet are at x 148 and 492 on y 312, the top at (320, -40). The power below 1
                // lifts the shoulders: point 6 lies at about y 40 instead of 63. Keep t within 0
                // and PI, as a negative sine would give NaN here.
                arch[i] = (320 - 172 * Cos(t) * (1 + .05 * Sin(t)), 312 - 352 * Pow(Sin(t), .74));
            }
            art.Cord(Curve(arch), 13, "#8fcf74", 19.5, "#2f6f4c");
            // The same curve again, moved up and left, makes the highlight.
            using (art.Place(-2.4, -2.4)) art.Line(Curve(arch), 3.4, "#e9ffb8", .8);
            // The two end points get no leaf. Leaves turn by 47 degrees a step, wrapped at 360,
            // which looks scattered but comes out the same each time; blossoms sit on even points,
            // pink on every fourth.
            for (var i = 1; i < 24; i++)
            {
                (double x, double y) = arch[i];
                art.Leaf(x, y, 27, i * 47 % 360);
                if (i % 2 == 0) art.Blossom(x, y, 13 + i % 3, i % 4 == 0 ? "#ff9dba" : "#fff0d8", "#ffd25a");
            }
        }
        // Bush paints into whichever group is open, so the group must be opened around the call.
        // The pivot is 4 below the foot passed in.
        using (art.Group("bush-back-left", pivot: (110, 330))) Bush(110, 326, 84, 96);
        using (art.Group("bush-back-right", pivot: (536, 330))) Bush(536, 326, 84, 96);

        using (art.Group("podium"))
        {
            // The side wall is a band 30 high whose upper edge is the front half of the ellipse
            // drawn next as the floor; both must keep the radii 134 and 30.
            art.Form("M186 306A134 30 0 0 0 454 306V336A134 30 0 0 1 186 336Z", Honey, 3.2,
                Crease("M220 326V358M262 334V366M306 336V368M350 336V368M394 332V362M430 324V352", 2.6, .5, .6),
                Shade(Box(400, 300, 60, 70, 4), .45, 10), Glint("M190 314Q320 348 450 314", 4, .8, 1.4));
            art.Form(Oval(320, 306, 134, 30), new("#f7bd78") { Shade = "#a8503c" }, 3, Line(Oval(320, 306, 104, 22), 5, "#ffe0a0", .9),
                Gloss(Oval(270, 296, 50, 8), .6, 5), Dab(Star(320, 306, 26, .5), "#fff0d8", .55));
            for (var i = 0; i < 7; i++)
            {
                // Adding 1 and dividing by 8 spaces seven pearls along the front and leaves out
                // the corners. The middle one, with i at 3, lands at (320, 352), about halfway
                // down the wall.
                var t = (i + 1) / 8.0 * PI;
                art.Pearl(320 - 134 * Cos(t), 322 + 30 * Sin(t), 6, "#ffe98a");
            }
        }
        // This point is on the podium floor, before the front group, so the microphone can stand
        // in front of a singer.
        art.Mark("at-seat-1", 334, 312);

        using (art.Group("front"))
        {
            using (art.Group("microphone", pivot: (262, 330)))
            {
                art.Form(Oval(262, 324, 24, 7), Gold, 2.6, Gloss(Oval(254, 322, 8, 2), 1, .6));
                art.Cord("M262 322V178L276 162", 5, Gold, 9.6, "#8a4a2c");
                art.Line("M260.6 318V180", 1.8, "#fff6c4");
                // The head and handle are drawn upright around zero and then tilted as one, so
                // changes to them are made in untilted coordinates.
                using (art.Place(284, 152, 42))
                {
                    art.Form(Box(-7, 2, 14, 22, 5), Royal, 2.4, Glint("M-3 4V22", 3, .7, .6));
                    art.Form(Oval(0, -6, 13), Raspberry, 2.6, Line("M-12 -10H12M-12 -2H12M-5 -18V6M5 -18V6", 1.6, "#ffd0dc", .8),
                        Gloss(Oval(-4, -12, 4.5, 3), .95, .6));
                    art.GoldBar(-9, 4, 18, 5, 1.6);
                }
                art.Bow(262, 262, 11, Teal);
            }
            using (art.Group("pond"))
            {
                art.Form("M-206 356C-210 326 -80 314 30 320C130 324 188 336 184 358C180 384 60 392 -40 388Q-200 384 -206 356Z",
                    new("#ffe2b8") { Shade = "#a8603c" }, 2.9);
                // The water repeats the bank's outline slightly smaller, which leaves a sandy rim;
                // reshape the two together.
                art.Form("M-193 355C-196 332 -72 322 30 327C122 331 174 342 171 357C166 376 56 384 -40 380Q-188 376 -193 355Z",
                    new("#7fd0f0") { Shade = "#2f6fb8", Outline = "#3f7fa8" }, 2.2,
                    Gloss(Oval(-70, 336, 76, 5), .8, 3), Line("M-30 366q12 5 24 0M96 350q12 5 24 0M-150 354q10 5 20 0", 2.4, White, .8),
                    Shade(Oval(90, 378, 110, 14), .35, 6));
                art.Leaf(132, 356, 22, -160);
                art.Lotus(138, 352, 9);
            }
            using (art.Group("ripple", pivot: (-10, 356), hidden: true)) art.Line(Oval(-10, 356, 120, 15), 2.6, White, .85);
            // Covers the join between the pond, which ends near x 184, and the podium, which
            // starts at 186.
            using (art.Group("bush-left", pivot: (196, 376))) Bush(196, 372, 52, 58);
            using (art.Group("bush-right", pivot: (500, 378))) Bush(500, 374, 88, 74);
            using (art.Group("bush-far-right", pivot: (628, 370))) Bush(628, 366, 58, 62);
        }
        art.Mark("at-swan-1", -124, 346);
        art.Mark("at-swan-2", 102, 350);
        art.Mark("at-swan-3", -12, 364);
        art.Mark("at-deer", 540, 350);
        art.Mark("at-bunny", 636, 350);
        // The first two birds sit near the arch's shoulders and the third 10 above its top, so
        // these points depend on the arch formula.
        art.Mark("at-bird-1", 190, 44);
        art.Mark("at-bird-2", 450, 44);
        art.Mark("at-bird-3", 330, -50);
        return art;

        // Draws one bush standing on y foot. The balls reach about .96 of wide to each side, so
        // wide is close to half the real width, while high is about the full height.
        void Bush(double x, double foot, double wide, double high)
        {
            Color line = "#2f6f5c";
            (double X, double Y, double Size)[] balls = [(-.6, .36, .35), (-.26, .62, .4), (.24, .58, .42), (.62, .34, .34), (-.3, .24, .24),
                (.02, .26, .26), (.34, .24, .24)];
            // All outlines are drawn before any fill, so the fills cover the lines inside the bush
            // and only the outer edge stays dark.
            foreach ((double bx, double by, double size) in balls) art.Flat(Oval(x + bx * wide, foot - by * high, size * wide, size * high), line, 6, line);
            // The gradient spans the whole bush, so the separate balls read as one mass lit from
            // the upper left.
            Paint green = Blend.Between(x - wide * .6, foot - high, x + wide * .6, foot, (0, "#c2ec98"), (.45, "#74c886"), (1, "#3a9488"));
            foreach ((double bx, double by, double size) in balls) art.Dab(Oval(x + bx * wide, foot - by * high, size * wide, size * high), green);
            // Fills the gaps that the ovals may leave in the middle.
            art.Dab(Box(x - wide * .5, foot - high * .5, wide, high * .34, 6), green);
            foreach ((double bx, double by, double size) in balls[..3]) art.Dab(Oval(x + (bx - .08) * wide, foot - (by + .18) * high, size * wide * .5,
                size * high * .28), "#f2ffd0", .65, 4);
            foreach ((double bx, double by) in new[] { (-.66, .2), (-.1, .5), (.44, .3),
                (.2, .8) }) art.Line($"M{x + bx * wide} {foot - by * high}q5 7 10 1q5 6 10 -2", 2.4, "#2f8a78", .6);
            // Blossoms keep a size of 7.5 whatever the size of the bush; only their places scale.
            foreach ((double bx, double by, string? color) in new[] { (-.5, .44, "#ff9dba"), (.02, .72, "#fff0d8"), (.5, .5, "#ffc45a"), (.12, .26, "#ff9dba") })
                art.Blossom(x + bx * wide, foot - by * high, 7.5, color, "#ffd25a");
        }
    }
}
