/*
 * Draws the outdoor parts of a scene into a Drawing, from sky and hills to hedges, cloud banks and
 * single plants. Layers meant to repeat side by side are built on a tile 1280 wide, and Across
 * hands out the extra positions that let a thing cut by one end go on at the other. Hedge and Bank
 * get their balls from Row, which a seed makes repeatable, and paint them back to front. Clouds,
 * trees, bushes and flowers open a Place scope and draw in their own small coordinates.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What grows, drifts and lies about outdoors. Soft patches are blends, not blurs, so that wide layers stay quick to draw.</summary>
static class Landscape
{
    /// <summary>Width of a layer's tile.</summary>
    public const int TILE = 1280;

    /// <summary>Where a thing is drawn so that it goes on across the tile's ends.</summary>
    public static IEnumerable<double> Across(double x, double reach, double width = TILE)
    {
        // The given place comes first, then a copy one width away for an end that is nearer than
        // reach. With reach 50, x 30 gives 30 and 1310, and x 1250 gives 1250 and -30. A reach of
        // more than half the width can give all three.
        yield return x;
        if (x < reach) yield return x + width;
        if (x > width - reach) yield return x - width;
    }

    extension(Drawing art)
    {
        /// <summary>A sky that fills a tile.</summary>
        public void Air(params ReadOnlySpan<(double, Color)> stops) => art.Dab($"M0 0H{TILE}V720H0Z", Blend.Down(stops));

        /// <summary>A patch of light or shade that fades towards its edge.</summary>
        public void Soft(double x, double y, double rx, double ry, Color color, double strength = .8) =>
            art.Dab(Oval(x, y, rx, ry), Blend.Round((0, color.Veil(strength)), (.45, color.Veil(strength * .62)), (1, color.Veil(0))));

        /// <summary>The same on a tile, across its ends.</summary>
        public void SoftAcross(double x, double y, double rx, double ry, Color color, double strength = .8)
        {
            // The reach is rx, as only the sideways extent can cross an end.
            foreach (var at in Across(x, rx)) art.Soft(at, y, rx, ry, color, strength);
        }

        /// <summary>Ground whose ridge closes over the tile's ends: each wave fits a whole number of times.</summary>
        public Func<double, double> Hill(double height, (double Rise, int Waves, double Shift)[] waves, Color top, Color low, double depth = 130, Color? rim = null, double width = TILE)
        {
            // Samples the ridge every 40 from two steps before the tile to two steps past it. At
            // width 1280 that is i from -2 to 34, so x from -80 to 1360, and the curve's loose
            // ends stay out of sight.
            Shape ridge = Curve([.. Enumerable.Range(-2, (int)width / 40 + 5).Select(i => (i * 40.0, Height(i * 40.0)))]);
            // Closes the ridge into ground: down from its last point to 722, just past the 720 of
            // the sky, and back to -80. That -80 must match the first sample above.
            art.Dab(ridge + $"V722H-80Z", Blend.Between(0, height - 20, 0, height + depth, (0, top), (1, low)));
            if (rim is { } light)
            {
                // A wide faint stroke under a narrow stronger one gives the rim a soft edge.
                art.Line(ridge, 7, light, .35);
                art.Line(ridge, 3, light, .5);
            }
            // Hands back the height as a function of x, so that a caller can set things on the
            // ridge it has just drawn.
            return Height;

            // y grows downwards, so a positive sum lowers the ground. With height 400 and one wave
            // (20, 2, 0), x 160 gives 400 + 20 * Sin(PI / 2) = 420. Waves must stay whole, or x 0
            // and x width would differ and the seam would show.
            double Height(double x) => height + waves.Sum(wave => wave.Rise * Sin(2 * PI * wave.Waves * x / width + wave.Shift));
        }

        /// <summary>A hedge along a tile, ball by ball.</summary>
        public void Hedge(double y, double small, double large, int seed, Color color, Color low, Color light, double uneven = .35)
        {
            IEnumerable<(double X, double Y, double Size)> balls = Row(y, small, large, seed, uneven);
            // The body goes in before the balls and fills the gaps below them. It runs 2 past both
            // ends so that no hairline shows between tiles.
            art.Dab($"M-2 {y + large * .1}H{TILE + 2}V722H-2Z", Blend.Between(0, y, 0, y + large * 1.7, (0, color), (1, low)));
            // Row gives the furthest ball first, so nearer ones cover it.
            foreach ((double X, double Y, double Size) ball in balls)
                foreach (var at in Across(ball.X, ball.Size * 1.1))
                    Ball(art, at, ball.Y, ball.Size, color, low, light);
            // A veil from clear to full low colour sinks the undersides of the balls into the
            // ground.
            art.Dab($"M-2 {y + large * .55}H{TILE + 2}V722H-2Z", Blend.Between(0, y + large * .55, 0, y + large * 1.5, (0, low.Veil(0)), (1, low)));
        }

        /// <summary>A bank of clouds or snow along a tile: its balls melt together.</summary>
        public void Bank(double y, double small, double large, int seed, Color color, Color low, Color light, double uneven = .35)
        {
            // One paint laid over the height of the whole bank serves the body and the balls
            // alike. At equal height they have equal colour, which is what makes them melt
            // together; a blend for each ball would part them as in a hedge.
            Paint fluff = Blend.Between(0, y - large * 1.3, 0, y + large * 1.1, (0, light), (.45, color), (1, low));
            art.Dab($"M-2 {y}H{TILE + 2}V722H-2Z", fluff);
            foreach ((double X, double Y, double Size) ball in Row(y, small, large, seed, uneven))
                foreach (var at in Across(ball.X, ball.Size * 1.4))
                {
                    // a breath of shade parts each ball from those behind it
                    art.Dab(Oval(at, ball.Y, ball.Size * 1.34), Blend.Round((0, low.Veil(.45)), (.7, low.Veil(.4)), (1, low.Veil(0))));
                    // Covers the middle of the shade just drawn. The shade holds .4 out to .7 *
                    // 1.34 = .94 of the ball's radius, so what stays visible is its fading ring.
                    art.Dab(Oval(at, ball.Y, ball.Size), fluff);
                    art.Soft(at - ball.Size * .26, ball.Y - ball.Size * .42, ball.Size * .62, ball.Size * .44, light, .85);
                }
            art.Dab($"M-2 {y + large * .3}H{TILE + 2}V722H-2Z", Blend.Between(0, y + large * .3, 0, y + large * 1.2, (0, low.Veil(0)), (1, low)));
        }

        // Drawn about x, y with size as the scale; at 1 the balls span -114 to 124. The clip cuts
        // the lower balls to a gently rounded base.
        public void Cloud(double x, double y, double size, Color? top = null, Color? low = null, double opacity = 1)
        {
            Color white = top ?? "#fffaf0", rosy = low ?? "#eeb0cf";
            (double X, double Y, double Size)[] balls =
                [(-92, 10, 22), (-64, -8, 34), (-22, -36, 46), (30, -26, 44), (74, -4, 32), (104, 12, 20), (10, 4, 48), (-40, 10, 36), (56, 10, 34)];
            using Drawing.Scope place = art.Place(x, y, scale: size);
            using Drawing.Scope faded = art.Fade(opacity);
            using Drawing.Scope trimmed = art.Inside("M-150 -100H150V18Q0 34 -150 18Z");
            Paint fluff = Blend.Between(0, -84, 0, 30, (0, white), (.45, white.Mix(rosy, .12)), (.8, white.Mix(rosy, .6)), (1, rosy));
            // The balls are finished before light and shade begin, so that no ball hides another's
            // highlight.
            foreach ((double X, double Y, double Size) ball in balls) art.Dab(Oval(ball.X, ball.Y, ball.Size), fluff);
            // The order of the array matters here: the first six balls get a highlight, and those
            // at 2 and 3, which reach highest, get the rosy shade below.
            foreach ((double X, double Y, double Size) ball in balls[..6]) art.Soft(ball.X - ball.Size * .2, ball.Y - ball.Size * .35, ball.Size * .75, ball.Size * .55, "#ffffff", .95);
            foreach ((double X, double Y, double Size) ball in balls[2..4]) art.Soft(ball.X + ball.Size * .5, ball.Y + ball.Size * .6, ball.Size * .8, ball.Size * .45, rosy.Shaded(.15), .4);
        }

        /// <summary>An egg-shaped tree, 70 high at size 1.</summary>
        public void Tree(double x, double y, double size, Color color)
        {
            using Drawing.Scope _ = art.Place(x, y, scale: size);
            // The trunk comes first, as the crown reaches down to -8 and hides its upper part.
            art.Line("M0 0V-18", 6, "#8a5a5c");
            art.Dab(Blob((0, -66), (19, -42), (20, -18), (0, -8), (-20, -18), (-19, -42)),
                Blend.Round(.3, .25, .8, (0, color.Sunlit(.7)), (.5, color), (1, color.Mix("#2f5a9e", .5))));
        }

        // The foot is at x, y. Without blossoms the bush ends after its balls.
        public void Bush(double x, double y, double size, Color color, Color? blossoms = null, Color? low = null)
        {
            using Drawing.Scope _ = art.Place(x, y, scale: size);
            (double X, double Y, double Size)[] balls = [(-37, -12, 17), (-14, -23, 26), (15, -20, 24), (38, -11, 16), (0, -6, 27)];
            Color dark = low ?? color.Mix("#1f7a8a", .4);
            // The shade on the ground must come before the clip, which would cut off its lower
            // part.
            art.Soft(8, 2, 74, 13, dark.Shaded(.5), .7);
            using Drawing.Scope trimmed = art.Inside("M-80 -70H80V1Q0 10 -80 1Z");
            foreach ((double X, double Y, double Size) ball in balls) Ball(art, ball.X, ball.Y, ball.Size, color, dark, color.Sunlit(.7));
            if (blossoms is not { } petals) return;
            // the same bush on both ends of a tile has the same blossoms
            var scatter = new Dice((int)((x + TILE) % TILE * 7 + y));
            // The seed folds x into the tile: -20 and 1260 both become 1260, so the two halves of
            // a bush on the seam agree. The order of the throws must stay the same too, since each
            // one moves the dice on.
            for (var i = 0; i < 11; i++)
            {
                (double X, double Y, double Size) ball = scatter.Pick(balls);
                (double blossomX, double blossomY) = Around(ball.X, ball.Y, scatter.Between(.1, .8) * ball.Size, scatter.Between(0, 360.0));
                // Blossoms that would fall below -4 are lifted to it, to keep them off the cut
                // base.
                art.Flat(Oval(blossomX, Min(blossomY, -4), 4.8), petals, .9, petals.Outline);
                art.Dab(Oval(blossomX, Min(blossomY, -4), 1.7), "#ffd25a");
            }
        }

        // Three blades from one foot. There is no Place here, so size is worked into each offset
        // and into the stroke.
        public void Tuft(double x, double y, double size, Color color) => art.Line(
            $"M{x - 5 * size} {y}q{-2 * size} {-8 * size} {-6 * size} {-12 * size}M{x} {y}q0 {-9 * size} {size} {-16 * size}M{x + 5 * size} {y}q{2 * size} {-7 * size} {7 * size} {-11 * size}",
            2.6 * size, color);

        public void Flower(double x, double y, double size, Color color)
        {
            using Drawing.Scope _ = art.Place(x, y, scale: size);
            art.Line("M0 -26q-2 14 1 26", 3, "#2f8a6c");
            art.Flat("M0 -8q8 -10 14 -4q-6 6 -14 4Z", "#57b87e", 1, "#2f8a6c");
            // Five petals at -90, -18, 54, 126 and 198, the first straight up. The loop stops
            // before 270, which would repeat the first.
            for (var turn = -90; turn < 270; turn += 72)
            {
                (double petalX, double petalY) = Around(0, -26, 7, turn);
                art.Flat(Oval(petalX, petalY, 5.8), Blend.Round(.35, .3, .8, (0, White), (1, color)), 1.3, color.Outline);
            }
            art.Flat(Oval(0, -26, 4.4), "#ffd25a", 1.2, "#c9782c");
        }

        /// <summary>A glint with four rays.</summary>
        public void Twinkle(double x, double y, double size, Color color, double opacity = 1) => art.Dab(Star(x, y, size, .3, 4, .2), color, opacity);

        /// <summary>A rose with curled leaves, drawn about its middle.</summary>
        public void Rose(double x, double y, double size, Material color)
        {
            using Drawing.Scope _ = art.Place(x, y, scale: size);
            foreach (var side in Sides) art.Flat($"M{side * 6} 4Q{side * 20} -4 {side * 25} 9Q{side * 13} 16 {side * 6} 4Z", "#57b87e", 1.8, "#2f7a5c");
            art.Form(Blob((0, -14), (12, -9), (14, 3), (6, 13), (-7, 13), (-14, 3), (-11, -9)), color, 2.2,
                Shade(Oval(8, 7, 10, 9), .5, 3), Line("M-7 -3Q-5 -9 2 -8Q9 -6 6 1Q2 7 -4 3Q-5 -2 1 -2M-13 2Q-8 12 4 11", 2, color.Color.Outline, .75), Gloss(Oval(-5, -8, 4, 2.5), .9, .8));
        }
    }

    /// <summary>Balls of uneven size and height, those further back first.</summary>
    private static IEnumerable<(double X, double Y, double Size)> Row(double y, double small, double large, int seed, double uneven)
    {
        // Each ball takes three throws: size, height, step. Another throw or another order changes
        // each layer grown from a seed.
        var dice = new Dice(seed);
        var balls = new List<(double X, double Y, double Size)>();
        // small and large must be above zero, since x moves on by the ball's size. A last ball may
        // hang over the end; callers close that with Across.
        for (double x = 0; x < TILE - small * .5;)
        {
            var size = dice.Between(small, large);
            balls.Add((x, y + dice.Between(-uneven, uneven) * size, size));
            x += size * dice.Between(.95, 1.25);
        }
        // Sorted by upper edge: a ball at 300 of size 50 (top 250) comes before one at 290 of size
        // 30 (top 260).
        return balls.OrderBy(ball => ball.Y - ball.Size);
    }

    /// <summary>
    /// Each ball carries its own round blend with the light up and to the left, so that neighbours
    /// stand apart.
    /// </summary>
    private static void Ball(Drawing art, double x, double y, double size, Color color, Color low, Color light) =>
        art.Dab(Oval(x, y, size), Blend.Round(.34, .24, .78, (0, light), (.3, color.Mix(light, .35)), (.62, color), (1, color.Mix(low, .85))));
}
