/*
 * Draws gift boxes in three ways from one description. A Present holds measures, papers and
 * painting callbacks; Draw turns it into the room version with named groups, Open into an opened
 * picture with coins, and Closed into a plain sign. The three share Front and Lid, which run the
 * box's callbacks, while Mouth, the dark opening, serves Draw and Open. A box stands on 0,0 and
 * rises into negative y, and painting order is what hides the treats behind the front. Draw gives
 * the boxes the same groups, apart from the number of coins in the heap.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Presents that stand in a room until they are tapped. All have the same parts, so that one set of clips opens them all.</summary>
static class Gifts
{
    private static readonly Material bright = new("#ffd25a") { Shade = "#d9603a", Outline = "#9a4a2a" };

    /// <summary>A box that stands on 0,0: its size and what it is made of.</summary>
    private sealed record Present(string Name, double Width, double Height, Material Paper, Material Ribbon)
    {
        /// <summary>Painted on the front; 0,0 is the middle of its foot.</summary>
        public required Action<Drawing> Front { get; init; }

        /// <summary>Stands on the lid; 0,0 is the middle of its top.</summary>
        public Action<Drawing>? Top { get; init; }

        /// <summary>Coins that lie loose on the lid, from the middle to both sides.</summary>
        public (double X, double Y, double Size)[] Heap { get; init; } = [];

        /// <summary>What flies out, about 0,0.</summary>
        public required Action<Drawing, int> Treat { get; init; }
        /// <summary>
        /// When null, the lid is made of Paper.
        /// </summary>
        public Material? Lid { get; init; }
        /// <summary>
        /// Bends the rim, the foot and the lid into curves, so Mouth, Front and Lid must agree on
        /// it.
        /// </summary>
        public bool IsRound { get; init; }
    }

    /// <summary>
    /// Builds the drawings anew on each read. The coin boxes are the ones drawn twice, closed for
    /// the room and opened.
    /// </summary>
    public static Drawing[] All =>
    [
        Draw(Special()), Draw(Machine()), .. coins.Select(Draw), Draw(Christmas()), .. Levels().Select(Draw), .. coins.Select(Open), Closed(Special()),
    ];

    /// <summary>By how much is in them.</summary>
    private static readonly Present[] coins =
    [
        Coins(1, 74, 46, new("#ff8fb4") { Shade = "#a82a78" }), Coins(2, 92, 56, new("#45b8e8") { Shade = "#1f3f9c" }),
        Coins(3, 112, 66, new("#9a6cf0") { Shade = "#3a1888" }),
    ];

    /// <summary>The same box as a sign: it waits in the room.</summary>
    private static Drawing Closed(Present box)
    {
        // The frame runs from y -126 to 4. The special box needs most of that: 66 high, 17 for the
        // lid and nearly 40 for the crown and its pearls.
        var art = new Drawing($"ui/gift-{box.Name}", 150, 130, $"Gift box: {box.Name}", left: -75, top: -126);
        Front(art, box);
        Lid(art, box);
        return art;
    }

    /// <summary>The same box beside the sum that was in it: its lid flies off, and coins well up.</summary>
    private static Drawing Open(Present box)
    {
        double w = box.Width / 2, h = box.Height;
        var art = new Drawing($"ui/gift-open/{box.Name}", 260, 300, $"Opened gift box: {box.Name}");
        art.ContactShadow(132, 280, 90, 13, .45);
        // Scales the box so that its front is 150 wide whatever its size: half-widths of 37, 46
        // and 56 are enlarged by about 2.03, 1.63 and 1.34. Distances inside are given as parts of
        // w, so they come out equal in the three pictures.
        using (art.Place(132, 280, 0, 75 / w))
        {
            // The lid is painted first and so lies behind the coins. Its shift works out at 7.5 to
            // the left and 63.75 up.
            using (art.Place(-w * .1, -w * .85, -14)) Lid(art, box);
            art.Form(Mouth(w, h, box.IsRound), new(box.Paper.Shade) { Sun = 0, Dusk = .3 }, 3, box.Paper.Outline);
            // x and y are parts of w, with y counted upwards from the rim. The higher coins come
            // first, so the lower ones overlap them.
            foreach ((double x, double y, int turn) in new[] { (-.34, .4, -14), (.36, .42, 12), (0, .62, 4), (-.6, .1, -8), (.62, .1, 10), (-.2, .12, 6), (.22, .12, -6) })
                using (art.Place(x * w, -h - y * w, turn)) Rewards.DrawCoin(art, 0, 0, w * .3);
            // Painted after the coins to hide their lower parts: a coin .1 w above the rim with a
            // size of .3 w reaches .2 w below it.
            Front(art, box);
        }
        // The sparkles stand outside Place, in picture units, so they do not grow with the box.
        foreach ((int x, int y, int size) in new[] { (30, 150, 12), (232, 132, 15), (214, 84, 9), (18, 206, 8), (244, 196, 9) })
            art.Flat(Star(x, y, size, .36, 4, .1), "#fff6c8", 2, "#f0a03c");
        return art;
    }

    /// <summary>
    /// Group names and their nesting are what clips hold on to, so renaming or moving one breaks
    /// them. Pivots lie where a part should turn or grow: the foot for the box, the rim for the lid
    /// and the shine, its own middle for a treat or a coin.
    /// </summary>
    private static Drawing Draw(Present box)
    {
        double w = box.Width / 2, h = box.Height;
        var art = new Drawing($"rooms/gift/{box.Name}", 170, 170, $"Gift box: {box.Name}", left: -85, top: -152);
        using (art.Group("shadow", pivot: (4, 0))) art.ContactShadow(4, 0, w + 16, 9);
        using (art.Group("shine", pivot: (0, -h), hidden: true)) Rays(art, -h);
        using (art.Group("box", pivot: (0, 0)))
        {
            using (art.Group("inside"))
            {
                art.Form(Mouth(w, h, box.IsRound), new(box.Paper.Shade) { Sun = 0, Dusk = .3 }, 3, box.Paper.Outline);
                // A glow that fades from pale yellow to nothing, over the dark opening and behind
                // the treats.
                art.Dab(Oval(0, -h - 2, w * .7, 8), Blend.Round((0, "#fff6c4"), (1, "#ffd25a".Veil(0))));
            }
            // Five treats stand in a row behind the front, at 55 percent of the height. With w 56
            // and h 66 they are at x -33.6, -16.8, 0, 16.8 and 33.6, and y -36.3.
            for (var i = 0; i < 5; i++)
            {
                (double x, double y) = ((i - 2) * w * .3, -h * .55);
                using (art.Group($"treat-{i + 1}", pivot: (x, y)))
                using (art.Place(x, y)) box.Treat(art, i);
            }
            // Comes after the inside and the treats so that it covers them while the box is shut.
            using (art.Group("front")) Front(art, box);
            using (art.Group("lid", pivot: (0, -h))) Lid(art, box);
            // Counts down so that heap-1, the middle coin, is painted last and lies on top. A box
            // without loose coins still opens the group and leaves it empty. The 17 is the height
            // of the lid above the rim, as in Lid.
            using (art.Group("heap", pivot: (0, -h)))
                for (var i = box.Heap.Length; i > 0; i--)
                {
                    (double x, double y, double size) = box.Heap[i - 1];
                    using (art.Group($"heap-{i}", pivot: (x, y - h - 17))) Rewards.DrawCoin(art, x, y - h - 17, size);
                }
        }
        art.Mark("at-burst", 0, -h);
        return art;
    }

    /// <summary>
    /// The straight version narrows by 9 on both sides towards the back, which gives depth; its
    /// near edge lies 4 below the rim, where Front covers it.
    /// </summary>
    private static Shape Mouth(double w, double h, bool isRound) => isRound ? Oval(0, -h, w - 2,
        9) : $"M{-w} {-h + 4}L{-w + 9} {-h - 8}H{w - 9}L{w} {-h + 4}Z";

    private static void Front(Drawing art, Present box)
    {
        double w = box.Width / 2, h = box.Height;
        // A curve sinks half as far as its control point, so the 17 makes the round rim dip 8.5,
        // close to the 9 of the oval mouth. The foot is an arc of 9 that starts at -9 and so
        // touches the floor at y 0.
        Shape front = box.IsRound
            ? $"M{-w} {-h}Q0 {-h + 17} {w} {-h}L{w - 3} -9A{w - 3} 9 0 0 1 {-w + 3} -9Z"
            : $"M{-w} {-h}H{w}L{w - 4} -5Q{w - 4.4} 0 {w - 9} 0H{-w + 9}Q{-w + 4.4} 0 {-w + 4} -5Z";
        art.Form(front, box.Paper, 3);
        // Decoration may run over the edges, since the front trims it. Shading comes after the
        // decoration so that it falls on both, and the outline comes last because the inner half
        // of it has been painted over.
        using (art.Inside(front))
        {
            box.Front(art);
            // The shadow under the lid. With 26 it bends just as the round rim does, as 26 - 9 is
            // 17 again; with 9 it is a straight line.
            art.Add(Crease($"M{-w} {-h + 9}Q0 {-h + (box.IsRound ? 26 : 9)} {w} {-h + 9}", 12, .55, 4, box.Paper.Shade));
            art.Add(Shade(Oval(w - 2, -h * .4, 15, h * .6), .5, 8, box.Paper.Shade));
            art.Add(Glint($"M{-w + 7} {-h + 18}L{-w + 10} -10", 5, .7, 2.4, White));
        }
        art.Line(front, 3, box.Paper.Outline);
    }

    private static void Lid(Drawing art, Present box)
    {
        // The lid sticks out 6 beyond the box on both sides.
        double w = box.Width / 2 + 6, h = box.Height;
        Material paper = box.Lid ?? box.Paper;
        Shape lid = box.IsRound
            ? $"M{-w} {-h - 14}A{w} 9 0 0 1 {w} {-h - 14}V{-h + 2}Q0 {-h + 20} {-w} {-h + 2}Z"
            : Box(-w, -h - 17, 2 * w, 22, 7);
        // The straight lid spans y -h - 17 to -h + 5, so it overlaps the front by 5 and hides the
        // rim.
        art.Form(lid, paper, 3, Crease($"M{-w} {-h + 5}Q0 {-h + (box.IsRound ? 22 : 5)} {w} {-h + 5}", 7, .6, 2.5),
            Glint($"M{-w + 6} {-h - 12}H{w - 8}", 4, .8, 1.4));
        // The upper face of a round lid, painted over the side wall just drawn, in the lid's own
        // paper but lit more.
        if (box.IsRound) art.Form(Oval(0, -h - 14, w, 9), new(paper) { Sun = .6, Dusk = .1, Outline = paper.Outline }, 2.6);
        // Moves 0,0 to the top of the lid, so a Top callback need not know the height. Without
        // one, as on the coin boxes, nothing is drawn.
        using (art.Place(0, -h - 17)) box.Top?.Invoke(art);
    }

    // what they look like

    private static Present Special()
    {
        Material velvet = new("#8a56d8") { Shade = "#2f1078" };
        return new("special", 112, 66, velvet, Gold)
        {
            Lid = new("#a070ea") { Shade = "#3a1888", Outline = velvet.Outline },
            Front = art =>
            {
                foreach (var side in Sides)
                {
                    // The gold corners reach x 58 and y 4 although the box ends at 56 and 0; Front
                    // cuts them flush.
                    art.Form($"M{side * 58} 4V-14Q{side * 42} -14 {side * 40} 4Z", Gold, 2.4);
                    art.Form($"M{side * 58} -70V-44Q{side * 42} -46 {side * 40} -70Z", Gold, 2.4);
                }
                art.Form(Oval(0, -30, 19), Gold, 2.8, Glint("M-15 -34A16 16 0 0 1 2 -46", 3, .95, .8));
                art.Form(Oval(0, -30, 14), new("#ff8fb8") { Shade = "#a8307c" }, 2);
                art.Form(Crown(0, -23, 19, 14, 2), new("#fff3c0") { Outline = "#9a4a2a" }, 2);
            },
            Top = art =>
            {
                art.Form(Crown(0, 3, 56, 36, 3.4), Gold, 3, Glint("M-22 -4H22", 3, .95, 1), Crease("M24 -22V2", 8, .5, 3));
                foreach ((int x, string? color) in new[] { (-14, "#54cfc6"), (0, "#ff6f9c"), (14, "#54cfc6") }) art.Jewel(x, -8, x == 0 ? 6.4 : 4.4, color);
                foreach ((int x, int y) in new[] { (-27, -25), (0, -35), (27, -25) }) art.Pearl(x, y, 4.4, "#fff0f4");
            },
            Treat = (art, i) => Confetti(art, i, "#ffd25a", "#ff9fc4"),
        };
    }

    /// <summary>Brings the machine that matches two princesses: cogs, a valve, two hearts in one glass.</summary>
    private static Present Machine()
    {
        Material steel = new("#3fb9b4") { Shade = "#0c4f74" };
        return new("machine", 108, 66, steel, Gold)
        {
            Lid = new("#6fd6cc") { Shade = "#0f5a7c", Outline = steel.Outline },
            Front = art =>
            {
                Cog(art, -36, -14, 15, 12);
                Cog(art, 38, -46, 13, 0);
                art.Form(Oval(0, -30, 21), Gold, 2.8, Glint("M-17 -34A18 18 0 0 1 2 -48", 3, .95, .8));
                art.Form(Oval(0, -30, 16), new("#d5f7ff") { Shade = "#3a7ad0", Outline = "#8a4a2a" }, 2);
                art.Form(Heart(-5, -30, 8), "#ff6f9c", 2);
                art.Form(Heart(6, -29, 8), "#a57cf5", 2);
                art.Line("M-11 -38Q-8 -43 -2 -43", 2.6, White, .95);
                foreach ((int x, int y) in new[] { (-46, -46), (46, -10) }) art.Form(Oval(x, y, 3.6), "#d9f5f0", 1.8, steel.Outline);
            },
            Top = art =>
            {
                // Both pipes end at x -12 and 12, inside the globe of radius 17 that is painted
                // over them.
                art.Cord("M-26 2V-10Q-26 -18 -18 -18H-12", 7, "#f0a860", 12, "#8a3a2a");
                art.Cord("M26 2V-10Q26 -18 18 -18H12", 7, "#f0a860", 12, "#8a3a2a");
                art.Form(Oval(0, -17, 17), new("#ff86ab") { Shade = "#a0206c", Outline = "#84285c" }, 3, Gloss(Oval(-6, -24, 5, 4), .95, 1));
                art.Dab(Heart(1, -16, 8), "#fff3f6");
            },
            Treat = (art, i) => Confetti(art, i, "#8fe8dc", "#ff9fc4"),
        };
    }

    /// <summary>Waits under the tree and brings the calendar.</summary>
    private static Present Christmas()
    {
        Material paper = new("#e8486c") { Shade = "#7a0f4c", Outline = "#7a1c44" }, silk = new("#ffd25a") { Shade = "#c0602c", Outline = "#94502c" };
        return new("christmas", 116, 84, paper, silk)
        {
            Front = art =>
            {
                foreach ((int x, int y, int size) in new[] { (-38, -54, 11), (-26, -22, 9), (32, -48, 9), (40, -18, 11) }) art.Snowflake(x, y, size, "#fff4f8", 2.6);
                // Comes after the snowflakes to lie over them. The 84 repeats the height given
                // above, because the callback cannot see the box it belongs to.
                Band(art, 84, silk);
            },
            Top = art =>
            {
                art.Form(Box(-10, -1, 20, 23, 1), silk, 2.6, Glint("M-6 1V20", 3, .7, 1));
                WinterNight.GreatBow(art, 0, -12, 40, silk, 3);
            },
            Treat = (art, i) => Confetti(art, i, "#fff4f8", "#ffd25a"),
        };
    }

    /// <summary>
    /// Makes the three coin boxes; the callbacks keep size, width and height. Take(size * 2 - 1)
    /// leaves 1, 3 or 5 loose coins, adding a pair further out each time, which is why the list
    /// starts in the middle. The front coin grows with size as well: 13.4, 15.8 and 18.2.
    /// </summary>
    private static Present Coins(int size, double width, double height, Material paper) => new($"coins-{size}", width, height, paper, Gold)
    {
        Front = art =>
        {
            // One gold band on both sides, 10 wide, centred at .32 of the width from the middle.
            // They overrun the height by 4 at both ends and are trimmed by Front.
            foreach (var side in Sides)
                art.Form(Box(side * width * .32 - 5, -height - 4, 10, height + 8, 2), Gold, 2.2,
                    Glint($"M{side * width * .32 - 2} {-height}V0", 2.4, .8, .6));
            Rewards.DrawCoin(art, 0, -height * .42, 11 + size * 2.4);
        },
        // the more coins are in it, the more lie on it
        Heap = [.. new[] { (0.0, -8 - size * 2.0, 10 + size * 2.4), (-17, -6, 11.5), (17, -6, 11.5), (-31, -4, 11.5), (31, -4, 11.5) }.Take(size * 2 - 1)],
        Treat = (art, _) => Rewards.DrawCoin(art, 0, 0, 12),
    };

    /// <summary>The six boxes toys come in; which one is chance.</summary>
    private static Present[] Levels() =>
    [
        new("level-1", 96, 62, new("#ff9ab8") { Shade = "#a8307c" }, new("#8f70f0") { Shade = "#32148c" })
        {
            Front = art =>
            {
                foreach ((int x, int y) in new[] { (-36, -48), (-22, -34), (-36, -20), (-22, -6), (36, -48), (22, -34), (36, -20), (22, -6) })
                    art.Dab(Oval(x, y, 4.4), "#fff3f0");
                // The number must equal the height of this box, here 62, or the ribbon falls short
                // of the rim or the glint runs past it.
                Band(art, 62, new("#8f70f0") { Shade = "#32148c" });
            },
            Top = art => Tied(art, new("#8f70f0") { Shade = "#32148c" }),
            Treat = (art, i) => Confetti(art, i, "#ff9ab8", "#a98af5"),
        },
        new("level-2", 84, 76, new("#fff1d8") { Shade = "#c07a9c", Outline = "#94607c", Dusk = .2 }, Teal)
        {
            Lid = new("#4fc4bc") { Shade = "#0c5f7c" },
            Front = art =>
            {
                // Five stripes at -42, -21, 0, 21 and 42. The outer two are centred on the edges
                // of the box, which is 84 wide, so half of them is cut off.
                for (var x = -42; x <= 42; x += 21) art.Dab(Box(x - 5, -80, 10, 84, 0), "#7fdcd0");
                art.Form(Heart(0, -34, 17), new("#ff6f9c") { Shade = "#a0206c" }, 2.8, Gloss(Oval(-7, -41, 5, 3.6), .9, 1));
            },
            Top = art =>
            {
                // a paper rosette
                art.Form(Star(0, -15, 21, .8, 10, .12), new("#ff86ab") { Shade = "#a0206c" }, 2.8);
                // A smaller star and a button are stacked on the first star, so the order from
                // large to small matters.
                art.Form(Star(0, -15, 13, .78, 10, .12), "#fff1d8", 2, "#94507c");
                art.Form(Oval(0, -15, 6), Gold, 2.2, Gloss(Oval(-2, -17, 2, 1.6), .95, .4));
            },
            Treat = (art, i) => Confetti(art, i, "#7fdcd0", "#ff86ab"),
        },
        new("level-3", 100, 56, new("#5f8ff0") { Shade = "#1f2a90" }, Gold)
        {
            IsRound = true,
            Lid = new("#7fa8f8") { Shade = "#2a3aa0", Outline = "#2f3c8c" },
            Front = art =>
            {
                foreach ((int x, int y, double size) in new[] { (-34, -22, 7), (-12, -30, 5), (0, -10, 8), (22, -28, 6), (36, -14, 6), (-22, -6, 4.4) })
                    art.Dab(Star(x, y, size), "#ffe98a");
            },
            Top = art =>
            {
                art.Moon(-3, -16, 17);
                art.GoldStar(13, -20, 9);
            },
            Treat = (art, i) => Confetti(art, i, "#ffe27a", "#8fb8ff"),
        },
        new("level-4", 92, 64, new("#ffd25a") { Shade = "#d0582c", Outline = "#94502c" }, new("#f2506c") { Shade = "#7a0f48" })
        {
            Front = art =>
            {
                foreach ((int x, int y) in new[] { (-34, -46), (-20, -28), (-34, -10), (34, -46), (20, -28), (34, -10) })
                    art.Dab(Heart(x, y, 6.4), "#ff8a5c");
                Band(art, 64, new("#f2506c") { Shade = "#7a0f48" });
            },
            Top = art => Tied(art, new("#f2506c") { Shade = "#7a0f48" }),
            Treat = (art, i) => Confetti(art, i, "#ffd25a", "#f2506c"),
        },
        new("level-5", 96, 52, new("#b5f0cf") { Shade = "#1f8a8c", Outline = "#2f7a74" }, Rose)
        {
            IsRound = true,
            Lid = new("#fff6e8") { Shade = "#c07a9c", Outline = "#94607c", Dusk = .2 },
            Front = art =>
            {
                art.Line("M-50 -28Q0 -8 50 -28", 10, "#fff6e8");
                // The heights follow the garland above: its curve is at about y -22 at x 32, -19
                // at 16 and -18 in the middle.
                foreach ((int x, double y) in new[] { (-32, -22), (-16, -18), (0, -16.5), (16, -18), (32, -22) }) art.Dab(Heart(x, y, 5), "#ff86ab");
            },
            Top = art =>
            {
                foreach ((int x, int y, int turn) in new[] { (-14, -2, 195), (14, -2, -15) }) art.Leaf(x, y, 18, turn);
                art.Blossom(-17, -6, 11, "#ffffff", "#ffc23a");
                art.Blossom(17, -6, 11, "#ffffff", "#ffc23a");
                art.Blossom(0, -13, 17, "#ff8ab4", "#ffe27a");
            },
            Treat = (art, i) => Confetti(art, i, "#a8ead6", "#ff8ab4"),
        },
        new("level-6", 88, 70, new("#c9a8fa") { Shade = "#5a2a9c" }, new("#ffb04a") { Shade = "#b8482c" })
        {
            Front = art =>
            {
                Color[] stripes = ["#ff9fb8", "#ffc98a", "#fff0a0", "#a5ecc8", "#a5ccff"];
                // The arcs are 9 apart but 9.6 wide, so they overlap a little and no paper shows
                // between them. The loop needs as many colours as it has steps, five.
                for (var i = 0; i < 5; i++) art.Line($"M-50 {-66 + i * 9}Q0 {-36 + i * 9} 50 {-66 + i * 9}", 9.6, stripes[i]);
                art.GoldStar(0, -26, 15);
            },
            Top = art => Tied(art, new("#ffb04a") { Shade = "#b8482c" }),
            Treat = (art, i) => Confetti(art, i, "#fff0a0", "#a5ccff"),
        },
    ];

    /// <summary>
    /// The ribbon down the front, from 4 above the rim to 6 below the foot; it is meant to be
    /// called from a Front callback, where the box trims both ends.
    /// </summary>
    private static void Band(Drawing art, double height, Material silk) => art.Form(Box(-10, -height - 4, 20, height + 10, 0), silk, 2.6,
        Glint($"M-6 {-height}V0", 3, .7, 1));

    /// <summary>
    /// Ribbon and bow for a lid, drawn from its top. The strip ends 22 below that, exactly at the
    /// lower edge of a straight lid, and is 20 wide like Band, so the two read as one ribbon.
    /// </summary>
    private static void Tied(Drawing art, Material silk)
    {
        art.Form(Box(-10, -1, 20, 23, 1), silk, 2.6, Glint("M-6 1V20", 3, .7, 1));
        art.Bow(0, -7, 34, silk);
    }

    /// <summary>
    /// Draw passes i from 0 to 4, so three stars get the first colour and two the second.
    /// </summary>
    private static void Confetti(Drawing art, int i, Color even, Color odd) => art.GoldStar(0, 0, 11, i % 2 == 0 ? even : odd);

    private static void Cog(Drawing art, double x, double y, double size, double turn)
    {
        art.Form(Star(x, y, size, .78, 8, .16, turn), new("#f0a860") { Shade = "#a8402c", Outline = "#8a3a2a" }, 2.4);
        // The hub is about a third of the cog's size, so it keeps its proportion on cogs of 15 and
        // 13.
        art.Flat(Oval(x, y, size * .34), "#2f8f94", 2, "#8a3a2a");
    }

    private static void Rays(Drawing art, double y)
    {
        art.Glow(0, y, 76, "#fffbe0", "#ffe27a", .95);
        Shape rays = "";
        // Ten wedges, 36 degrees apart and 12 wide, leave gaps of 24; the first runs from -6 to 6
        // degrees.
        for (var i = 0; i < 10; i++)
        {
            ((double X, double Y) a, (double X, double Y) b) = (Around(0, y, 74, i * 36 - 6), Around(0, y, 74, i * 36 + 6));
            rays += $"M0 {y}L{a.X} {a.Y}L{b.X} {b.Y}Z";
        }
        // The wedges are one shape, so a single blend covers them. It reaches nothing at 76, just
        // past their ends at 74, so the tips melt away without an edge.
        art.Dab(rays, Blend.Around(0, y, 76, 76, (0, "#fffbe0".Veil(.95)), (1, "#ffe98a".Veil(0))));
    }
}
