/*
 * Draws the game's logo, the duckling, the rays and the loading word, each as a new Drawing. Words
 * are written with letters stored as the middle lines of their strokes, and the width of the line
 * drawn along them makes the letter. Each word has an EachLetter that sets the letters in place
 * and lets a given action draw them; calling it once per layer puts the wide dark rims of the
 * whole word below the lighter ones and the faces. A letter missing from the table in use makes
 * the lookup throw.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The game's name, and the duckling that greets with the maker's name.</summary>
static class Brand
{
    /// <summary>Strokes of a letter standing on y 0, and its width.</summary>
    private readonly record struct Letter(string Strokes, double Width);

    /// <summary>The letters of the logo. Others may write with them.</summary>
    private static readonly Dictionary<char, Letter> letters = new()
    {
        ['C'] = new("M88 -88C74 -108 46 -112 28 -98C4 -80 0 -44 10 -24C22 0 56 6 76 -6C84 -11 90 -18 93 -26", 104),
        ['r'] = new("M4 -66V0M4 -34C8 -56 22 -68 40 -63", 52),
        ['o'] = new("M36 -78C58 -78 74 -48 74 -28C74 -6 58 5 36 5C14 5 -2 -6 -2 -28C-2 -48 14 -78 36 -78Z", 78),
        ['w'] = new("M2 -64C4 -36 10 -4 24 -2C40 0 44 -30 46 -52C48 -30 52 0 68 -2C82 -4 88 -36 90 -64", 102),
        ['n'] = new("M4 -66V0M4 -36C8 -56 22 -68 36 -66C52 -64 56 -50 56 -36V0", 70),
        ['l'] = new("M4 -112V-20C4 -6 10 0 20 -2", 32),
        ['i'] = new("M4 -62V0", 20),
        ['g'] = new("M54 -64V12C54 36 20 42 4 28M54 -36C54 -54 44 -67 28 -67C12 -67 2 -54 2 -35C2 -16 12 -3 28 -3C44 -3 54 -18 54 -36", 70),
        ['L'] = new("M6 -108V-20C6 -6 14 -2 26 -2H58", 64),
        ['a'] = new("M54 -64V0M54 -36C54 -54 44 -67 28 -67C12 -67 2 -54 2 -35C2 -16 12 -3 28 -3C44 -3 54 -18 54 -36", 68),
        ['d'] = new("M54 -112V0M54 -36C54 -54 44 -67 28 -67C12 -67 2 -54 2 -35C2 -16 12 -3 28 -3C44 -3 54 -18 54 -36", 68),
        ['s'] = new("M48 -56C38 -70 10 -72 8 -52C6 -34 48 -40 48 -18C48 2 14 4 2 -10", 60),
    };

    /// <summary>
    /// Each read draws the four pictures anew and gives a new array.
    /// </summary>
    public static Drawing[] All => [Logo(), Mascot(), Sunburst(), Loading()];

    private static Drawing Logo()
    {
        // A stroke of thickness 31 reaches 15.5 beyond its middle line on either side, and a
        // letter's width leaves this out. The gap makes room for it: 15 + 31 * .55 is 32.05.
        const double thickness = 31, gap = 15 + thickness * .55;
        (double X, double Y, Color Color)[] crownPearls = [(2, -76, "#ff6f9c"), (46, -66, "#54cfc6"), (90, -76, "#ff6f9c")];
        string word = "Crownlings";
        // Colours go by position, so a longer word needs more of them. The pale third one belongs
        // to the egg.
        Color[] colors = ["#ff5f92", "#ff7a6e", "#ffd0dc", "#ffc23d", "#58c9b9", "#4db4ea", "#9a7cf0", "#e56ad0", "#ff5f92", "#ff8a5c"];

        var art = new Drawing("ui/title/logo", 840, 330, "Crownlings");
        using (art.Group("shadow")) using (art.Fade(.35)) EachLetter(_ => Silhouette(_, "#3a1458", thickness + 34, lower: 17));
        using (art.Group("rim"))
        {
            // Each layer goes through the whole word before the next begins, so no rim covers a
            // neighbour's face. The widths are 65, 65 and 48: 8.5 units of purple show around the
            // cream, and the first pass, set 8 lower, gives the rim a dark lower edge.
            EachLetter(i => Silhouette(i, "#5a2378", thickness + 34, lower: 8));
            EachLetter(i => Silhouette(i, "#7b3aa6", thickness + 34));
            EachLetter(i => Silhouette(i, "#fff6e6", thickness + 17));
        }
        using (art.Group("letters")) EachLetter(Face);
        using (art.Group("sparkles"))
            foreach ((int x, int y, int size) in new[] { (44, 92, 15), (792, 100, 17), (690, 46, 9), (232, 64, 10), (120, 292, 9), (742, 290, 8) })
                art.Flat(Star(x, y, size, .36, 4, .1), "#fff6c8", 2, "#f0a03c");
        return art;

        // the word hangs like a garland: its ends are higher and lean outwards
        void EachLetter(Action<int> draw)
        {
            // The ten widths add up to 658 and the gaps to 320.5; less 15 the total is 963.5, and
            // size becomes .747. Another word would be fitted to the same 720.
            var total = word.Sum(letter => letters[letter].Width + gap) - 15;
            var size = 720 / total;
            var x = 0.0;
            for (var i = 0; i < word.Length; i++)
            {
                // aside runs from near -1 at the left end to near 1 at the right; for the first
                // letter it is 52 / 481.75 - 1, about -.89. As y grows downwards, 30 * aside *
                // aside sets this letter 23.9 lower than one in the middle. hop then lowers even
                // places by 4 and raises odd ones by 5.
                double width = letters[word[i]].Width, aside = (x + width / 2) / (total / 2) - 1, hop = i % 2 == 0 ? 1 : -1;
                var y = 30 * aside * aside + (hop > 0 ? 4 : -5);
                // The inner place brings a point 34 above the middle of the letter's baseline to
                // 0, 0; the outer one scales, turns and moves it from there. So letters turn
                // around their own middles.
                using (art.Place(62 + (x + width / 2) * size, 214 + (y - 34) * size, turn: 7 * aside + 2 * hop, scale: size))
                using (art.Place(-width / 2, 34)) draw(i);
                x += width + gap;
            }
        }

        void Silhouette(int i, Color color, double width, double lower = 0)
        {
            using Drawing.Scope _ = art.Place(0, lower);
            // The egg is a filled shape, not a stroke, so only what reaches past its edge counts
            // as rim: the thickness is taken off and 15 added, which turns 65 into 49. Pearls and
            // heart, also filled, get 36 this way.
            if (word[i] == 'o') art.Flat(letters['o'].Strokes, color, width - thickness + 15, color);
            else art.Line(letters[word[i]].Strokes, width, color);
            if (word[i] == 'w') foreach ((double X, double Y, Color Color) pearl in crownPearls) art.Flat(Oval(pearl.X, pearl.Y, 11), color, width - thickness + 2, color);
            if (word[i] == 'i') art.Flat(Heart(4, -98, 18), color, width - thickness + 2, color);
        }

        void Face(int i)
        {
            (string? strokes, double _) = letters[word[i]];
            Color color = colors[i];
            if (word[i] == 'o')
            {
                HatchingEgg(strokes, color);
                return;
            }
            // The blend runs from the letter's top to 10 below the baseline. C and l are tall, so
            // theirs starts at -114. The second colour thus stands at -66.9 in C, but at -44.6 in
            // n.
            art.Cord(strokes, thickness - 1,
                Blend.Between(0, word[i] is 'C' or 'l' ? -114 : -78, 0, 10,
                    (0, color.Mix("#fff6c8", .62)), (.38, color.Mix(White, .1)), (.75, color), (1, color.Mix("#a01f7c", .34))),
                thickness + 4, color.Outline.Mix(color, .35));
            if (word[i] == 'w')
                foreach ((double X, double Y, Color Color) pearl in crownPearls)
                    art.Form(Oval(pearl.X, pearl.Y, 12), pearl.Color, 3, "#a8542a", Gloss(Oval(pearl.X - 4, pearl.Y - 4, 4.4, 3.4), .95, .5));
            if (word[i] == 'i') art.Form(Heart(4, -98, 18), new(color) { Sun = .5 }, 3, Gloss(Oval(-4, -105, 5, 3.6), .95, .6));
            using (art.Place(-6, -5.5)) art.Line(strokes, 5.5, White, .62);
        }

        void HatchingEgg(Shape egg, Color color)
        {
            art.Line(egg, 5, color.Outline.Mix(color, .35));
            // The crack's zigzag is written twice, as the edge of the pink and as a line on it;
            // both must keep the same points.
            art.Form(egg, color, 0,
                Dab("M-6 -22L10 -34L22 -20L36 -36L50 -20L62 -34L78 -22V20H-6Z", "#ff9dbb"),
                Line("M-6 -22L10 -34L22 -20L36 -36L50 -20L62 -34L78 -22", 5, "#fff3c8"), Shade(Oval(66, -24, 16, 44), .32, 8, "#a8389c"),
                Gloss(Oval(18, -52, 9, 12), .95));
            art.Dab(Oval(26, -47, 5.4, 7) + Oval(47, -47, 5.4, 7), "#4a2146");
            art.Dab(Oval(27.6, -49.6, 2) + Oval(48.6, -49.6, 2), White);
            art.Line("M33 -39Q36.5 -35.5 40 -39", 2.6, "#4a2146");
        }
    }

    /// <summary>What shines behind the duckling. It is shown larger than it is drawn.</summary>
    private static Drawing Sunburst()
    {
        const int rays = 12;
        var art = new Drawing("ui/intro/rays", 700, 700, "Light behind the maker's logo") { Pivot = (350, 350) };
        Shape light = "";
        // Twelve triangles meet in the middle. Each takes 15 degrees and leaves 15 free: ray 1
        // spans 30 to 45. The d in 360d keeps the fraction when the number of rays does not divide
        // 360.
        for (var i = 0; i < rays; i++) light += Straight((350, 350), Around(350, 350, 345, i * 360d / rays), Around(350, 350, 345, (i + .5) * 360 / rays));
        art.Dab(light, Blend.Round((0, White.Veil(.95)), (.55, White.Veil(.5)), (1, White.Veil(0))));
        art.Glow(350, 350, 230, "#fffbe0", "#fff3b0", .95);
        return art;
    }

    /// <summary>The word on the cover between two scenes, in the letters of the logo.</summary>
    private static Drawing Loading()
    {
        const double thickness = 29, gap = 15 + thickness * .55, size = .8;
        string word = "Loading";
        Color[] colors = ["#ff5f92", "#ffc23d", "#58c9b9", "#4db4ea", "#9a7cf0", "#e56ad0", "#ff8a5c"];
        var art = new Drawing("ui/cover/loading", 620, 180, "Loading");
        EachLetter((strokes, _) => { using (art.Place(0, 9)) art.Line(strokes, thickness + 26, "#4a1f78"); });
        EachLetter((strokes, _) => art.Line(strokes, thickness + 26, "#6a2f9a"));
        EachLetter((strokes, _) => art.Line(strokes, thickness + 13, "#fff6e6"));
        EachLetter((strokes, color) =>
        {
            // The letters share one blend from -112 to 10, so a colour stands at the same height
            // throughout the word; the o, with its top at -78, begins .28 of the way down.
            art.Cord(strokes, thickness - 1, Blend.Between(0, -112, 0, 10, (0, color.Mix("#fff6c8", .62)), (.38, color.Mix(White, .1)), (.75, color), (1, color.Mix("#a01f7c", .34))),
                thickness + 4, color.Outline.Mix(color, .35));
            using (art.Place(-5, -5)) art.Line(strokes, 5, White, .62);
        });
        return art;

        void EachLetter(Action<Shape, Color> draw)
        {
            // Size is fixed here, not fitted to the word: 438 of widths and six gaps of 30.95 make
            // 499 at .8, centred on 310. A longer word could outgrow the 620 of the drawing.
            var x = 310 - (word.Sum(letter => letters[letter].Width + gap) - gap) * size / 2;
            for (var i = 0; i < word.Length; i++)
            {
                (string? strokes, double width) = letters[word[i]];
                // The table's i has no dot, since the logo sets a heart there. A stroke 1 unit
                // long adds one to this local text; the table stays as it is.
                if (word[i] == 'i') strokes += "M4 -98V-97";
                using (art.Place(x + width * size / 2, 118 + (i % 2 == 0 ? -3 : 4), i % 2 == 0 ? -3 : 3, size)) using (art.Place(-width / 2, 0)) draw(strokes, colors[i]);
                x += (width + gap) * size;
            }
        }
    }

    /// <summary>Fresh from its egg; wings, head and eyes are parts for flapping, nodding and blinking.</summary>
    private static Drawing Mascot()
    {
        var art = new Drawing("ui/intro/mascot/mascot", 420, 470, "Duckling for the maker's logo scene");
        var down = new Material("#ffd23f") { Shade = "#e07a1c", Light = "#fffbe0", Outline = "#a85a1c" };
        // The shadow is drawn outside the mascot group, so moving that group leaves it on the
        // ground.
        art.ContactShadow(212, 352, 120, 15, .35);
        using (art.Group("mascot", pivot: (210, 350)))
        {
            foreach (var side in Sides) using (art.Group(side < 0 ? "wing-left" : "wing-right", pivot: (210 + side * 74, 244))) Wing(side);
            using (art.Group("body", pivot: (210, 330)))
                art.Form("M210 150C276 150 304 200 300 254C296 320 256 342 210 342C164 342 124 320 120 254C116 200 144 150 210 150Z", down, 4.4,
                    Gloss(Oval(210, 280, 56, 52), .9, 16, "#fff3b0"), Shade(Oval(290, 260, 46, 90), .45, 16),
                    Glint("M136 210C140 186 156 168 176 160", 10, .9, 4));
            // The shell is drawn over the body, so the duckling sits in it. Its zigzag is the
            // lower edge of Cap read backwards, point for point; the halves close only while these
            // agree.
            using (art.Group("shell", pivot: (210, 350)))
                art.Form("M112 268L134 250L156 274L180 250L208 276L236 250L262 274L286 250L308 268C306 322 268 354 210 354C152 354 114 322 112 268Z",
                    "#f3fbff", 4.2, "#5a62a8",
                    Shade(Oval(300, 310, 60, 60), .45, 14, "#7a7fd6"), Glint("M126 286C132 316 150 334 172 342", 9, 1, 3),
                    Dab(Oval(160, 304, 9) + Oval(250, 300, 9), "#7fd6d8", .9), Dab(Oval(206, 326, 11) + Oval(262, 324, 6), "#ff9dbb", .9),
                    Crease("M112 268L134 250L156 274L180 250L208 276L236 250L262 274L286 250L308 268", 6, .8, 1, "#b9c4ee"));
            using (art.Group("head", pivot: (212, 204)))
            {
                Head();
                // Read from the inside: the cap's point 210, 262 goes to 0, 0, the cap shrinks to
                // .44 and turns by 14, then moves to 254, 66 on the head.
                using (art.Group("hat", pivot: (254, 66))) using (art.Place(254, 66, 14, .44)) using (art.Place(-210, -262)) Cap();
            }
            // This cap has its full size and pivots at 210, 262. Moved by 44, -196, turned by 14
            // and scaled to .44 around that point, it lies exactly on the hat.
            using (art.Group("cap", pivot: (210, 262), hidden: true)) Cap();
            using (art.Group("whole", pivot: (210, 350), hidden: true)) WholeEgg();
        }
        using (art.Group("name")) MakersName();
        return art;

        // the shell's upper half flies off and comes down on the duckling's head
        void Cap() => art.Form("M112 268C110 196 154 130 210 130C266 130 310 196 308 268L286 250L262 274L236 250L208 276L180 250L156 274L134 250L112 268Z",
            "#f3fbff", 4.2, "#5a62a8",
            Shade(Oval(298, 226, 44, 80), .4, 14, "#7a7fd6"), Gloss(Oval(162, 184, 16, 26), .95, 5),
            Dab(Oval(206, 176, 12) + Oval(268, 214, 9), "#ff9dbb", .9), Dab(Oval(238, 222, 7) + Oval(148, 232, 10) + Oval(252, 164, 6), "#7fd6d8", .9));

        // The whole egg has to match Cap and shell put together, so its spots are theirs, with the
        // same places and sizes. A spot changed there must change here too.
        void WholeEgg() => art.Form("M210 130C266 130 312 200 308 272C304 324 266 354 210 354C154 354 116 324 112 272C108 200 154 130 210 130Z",
            "#f3fbff", 4.2, "#5a62a8",
            Shade(Oval(302, 270, 56, 110), .42, 14, "#7a7fd6"), Gloss(Oval(162, 184, 16, 26), .95, 5), Glint("M126 286C132 316 150 334 172 342", 9, 1, 3),
            Dab(Oval(206, 176, 12) + Oval(268, 214, 9) + Oval(206, 326, 11) + Oval(262, 324, 6), "#ff9dbb", .9),
            Dab(Oval(238, 222, 7) + Oval(148, 232, 10) + Oval(252, 164, 6) + Oval(160, 304, 9) + Oval(250, 300, 9), "#7fd6d8", .9));

        void Wing(int side)
        {
            double X(double fromMiddle) => 210 + side * fromMiddle;
            art.Form($"M{X(70)} 214C{X(104)} 200 {X(136)} 176 {X(146)} 150C{X(156)} 176 {X(152)} 190 {X(146)} 200" +
                $"C{X(156)} 200 {X(160)} 206 {X(156)} 214C{X(146)} 252 {X(104)} 270 {X(72)} 262Z",
                down, 4.2,
                Glint($"M{X(76)} 218C{X(106)} 206 {X(132)} 186 {X(144)} 162", 8, .9, 3, "#fff8c8"),
                Crease($"M{X(150)} 216C{X(140)} 250 {X(104)} 268 {X(72)} 262", 14, .5, 5));
        }

        void Head()
        {
            // The tuft's root at 60 lies below the top of the head at 52, so the head is painted
            // after it.
            using (art.Group("tuft", pivot: (220, 58)))
                art.Form("M206 60C196 40 206 26 220 24C214 34 218 40 226 38C240 34 246 44 236 60Z", down, 4,
                    Glint("M212 56C208 46 210 40 214 34", 3, .9, 1, "#fff8c8"));
            art.Form("M214 52C276 52 306 96 304 140C302 190 264 210 212 210C160 210 120 190 118 140C116 94 152 52 214 52Z", down, 4.4,
                Shade(Oval(296, 150, 44, 80), .42, 16), Gloss(Oval(164, 92, 38, 24), .9, 10), Shade(Oval(212, 212, 80, 22), .4, 10));
            art.Dab(Oval(146, 160, 19, 12) + Oval(276, 160, 19, 12), "#ff8a6a", .6, 4);
            using (art.Group("eyes", pivot: (211, 130)))
                foreach (var x in new[] { 168, 254 })
                {
                    art.Dab(Oval(x, 130, 19, 25), "#4a2146");
                    art.Dab(Oval(x + 1, 139, 13, 13), "#8a4a8c", .8);
                    art.Dab(Oval(x - 5, 120, 7.5, 9) + Oval(x + 7, 140, 3.6, 4), White);
                    art.Line($"M{x - 11} 92Q{x} 86 {x + 11} 92", 4.6, down.Outline);
                }
            // The closed eyes have the same middles as the open ones, 168 and 254. They start
            // hidden; whoever shows them has to hide the eyes group, or both are seen.
            using (art.Group("eyes-closed", hidden: true)) art.Line("M150 132Q168 148 186 132M236 132Q254 148 272 132", 6, "#4a2146");
            using (art.Group("beak", pivot: (211, 160)))
            {
                art.Form("M180 158C190 146 202 150 211 150C220 150 232 146 242 158C250 170 236 190 211 190C186 190 172 170 180 158Z",
                    "#ff9a3c", 4, "#a83f24",
                    Glint("M188 158Q211 150 234 158", 6, .95, 2, "#fff0c0"), Shade(Oval(224, 186, 30, 12), .5, 5, "#c8402c"));
                art.Line("M182 167C196 176 226 176 240 167", 3.6, "#a83f24");
                art.Dab(Oval(203, 157, 2) + Oval(219, 157, 2), "#a83f24");
            }
        }

        void MakersName()
        {
            const double thickness = 23, size = .585, gap = 18;
            var narrow = new Dictionary<char, Letter>
            {
                ['K'] = new("M6 -100V0M58 -98L10 -46M26 -58L62 0", 68),
                ['a'] = new("M54 -60V0M54 -32C54 -50 44 -62 28 -62C12 -62 2 -50 2 -31C2 -12 12 0 28 0C44 0 54 -14 54 -32", 64),
                ['m'] = new("M4 -60V0M4 -34C6 -54 16 -62 28 -62C40 -62 46 -54 46 -40V0M46 -36C48 -54 58 -62 70 -62C82 -62 88 -54 88 -40V0", 96),
                ['o'] = new(Oval(31, -31, 29, 31).ToString(), 64),
                ['I'] = new("M6 -100V0", 14),
                ['D'] = new("M6 -99H22C52 -99 66 -78 66 -50C66 -20 50 0 22 0H6Z", 74),
                ['S'] = new("M56 -84C46 -102 8 -104 8 -74C8 -46 60 -56 60 -26C60 4 16 6 4 -16", 66),
            };
            string word = "KamoKIDS";
            Color[] colors = ["#ff5f92", "#ff8a5c", "#ffb52e", "#3fc2ae", "#4db4ea", "#8f74ee", "#e56ad0", "#ff5f92"];
            int[] turns = [-3, 2, -2, 3, -2, 2, -2, 3];

            EachLetter("rim", (strokes, _) =>
            {
                using (art.Place(0, 6)) art.Line(strokes, thickness + 21, "#4a2a78");
                art.Line(strokes, thickness + 21, "#5a3a94");
            });
            EachLetter("paper", (strokes, _) => art.Line(strokes, thickness + 9, "#fff8ec"));
            EachLetter("letter", (strokes, color) =>
            {
                art.Line(strokes, thickness,
                    Blend.Between(0, -110, 0, 10, (0, color.Mix("#fff6c8", .5)), (.45, color), (1, color.Mix("#a01f7c", .22))));
                using (art.Place(-4.5, -4)) art.Line(strokes, 3.8, White, .6);
            });

            void EachLetter(string layer, Action<Shape, Color> draw)
            {
                // 514 of widths and seven gaps of 18 make 374.4 at .585, so the word starts at
                // 22.8. The rim adds 12.9 at each end, which still fits into 420.
                var x = 210 - (word.Sum(letter => narrow[letter].Width + gap) - gap) * size / 2;
                for (var i = 0; i < word.Length; i++)
                {
                    (string? strokes, double width) = narrow[word[i]];
                    // Each letter becomes three groups, such as rim-1, paper-1 and letter-1, with
                    // a common pivot at the middle of its baseline. To move a letter whole, all
                    // three have to move alike. The turn in Place is around its left end instead.
                    using (art.Group($"{layer}-{i + 1}", pivot: (x + width * size / 2, 445))) using (art.Place(x, 445, turns[i], size)) draw(strokes, colors[i]);
                    x += (width + gap) * size;
                }
            }
        }
    }
}
