using static DrawingKit.Kit;

namespace World;

/// <summary>Painting on an egg's round side. Turn is where round the egg: 0 the front, -90 the left edge, 90 the right one.</summary>
static class Glaze
{
    /// <summary>Where a point of the side is seen: rings round the egg sag, as one looks down on it a little.</summary>
    public static (double X, double Y) On(double turn, double y)
    {
        (double wide, double angle) = (HalfWidth(y), turn * PI / 180);
        return (wide * Sin(angle), y + wide * .16 * Cos(angle));
    }

    /// <summary>How far the egg reaches at this height.</summary>
    public static double HalfWidth(double y)
    {
        // its outline is two curves a side; halving finds the place on the one that crosses this height
        double[] x, height;
        if (y < -47.1) (x, height) = ([0, 29.8, 48, 48], [-124, -124, -79.4, -47.1]);
        else (x, height) = ([48, 48, 26.9, 0], [-47.1, -16.1, 0, 0]);
        double low = 0, high = 1;
        for (var i = 0; i < 20; i++)
        {
            var middle = (low + high) / 2;
            if (At(height, middle) < y) low = middle; else high = middle;
        }
        return At(x, low);

        static double At(double[] p,
            double t) => (1 - t) * (1 - t) * (1 - t) * p[0] + 3 * (1 - t) * (1 - t) * t * p[1] + 3 * (1 - t) * t * t * p[2] + t * t * t * p[3];
    }

    /// <summary>A line round the egg.</summary>
    public static Shape Ring(double y)
    {
        (double x, double edge) = On(90, y);
        return $"M{-x - 4} {edge}Q0 {edge + x * .34} {x + 4} {edge}";
    }

    /// <summary>Everything above y, ending in round tongues; with none in a plain edge.</summary>
    public static Shape Above(double y, int tongues = 0, double depth = 0)
    {
        Shape path = $"M-62 -140V{y}";
        for (var i = 0; i <= tongues; i++)
        {
            (double x, double edge) = On(tongues == 0 ? -90 : -90 + 180.0 * i / tongues, y);
            path += i == 0 ? (Shape)$"L{x} {edge}" : $"Q{On(-90 + 180 * (i - .5) / tongues, y).X} {edge + depth * 2} {x} {edge}";
        }
        return path + (tongues == 0 ? (Shape)$"Q0 {y + HalfWidth(y) * .34} {HalfWidth(y)} {y}" : "") + "L62 -60V-140Z";
    }

    /// <summary>The same with pointed tongues; each pair is the turn of a tip and how far it hangs.</summary>
    public static Shape Jagged(double y, params ReadOnlySpan<(double Turn, double Hang)> tips)
    {
        Shape path = $"M-62 -140V{y}";
        for (var i = 0; i < tips.Length; i++)
        {
            ((double X, double Y) tip, (double X, double Y) gap) = (On(tips[i].Turn, y + tips[i].Hang), On(i + 1 < tips.Length ? (tips[i].Turn + tips[i + 1].Turn) / 2 : 90, y));
            path += $"L{tip.X} {tip.Y}L{gap.X} {gap.Y}";
        }
        return path + "L62 -60V-140Z";
    }

    extension(Drawing art)
    {
        /// <summary>Draws about 0,0 what lies at this place of the side, narrower towards the edge.</summary>
        public void At(double turn, double y, Action draw)
        {
            (double x, double seen) = On(turn, y);
            using (art.Place(x, seen, 0, Max(.3, Cos(turn * PI / 180)), 1)) draw();
        }

        /// <summary>Hair or icing over the upper shell, with strands that run together on the tip.</summary>
        public void Cover(Shape area, Material hair, Color? strands = null, double edge = 2.4)
        {
            art.Line(area, edge * 2, hair.Outline);
            art.Dab(area, Blend.Between(-38, -118, 40, -50, (0, hair.Color.Sunlit(hair.Sun)), (.45, hair.Color), (1, hair.Color.Shaded(hair.Dusk))));
            if (strands is not { } color) return;
            using Drawing.Scope _ = art.Inside(area);
            foreach (var turn in new[] { -62, -36, -12, 14, 38, 64 })
            {
                ((double X, double Y) low, (double X, double Y) mid) = (On(turn, -62), On(turn, -96));
                art.Line($"M{turn * .12} -123Q{mid.X * 1.1} {mid.Y - 4} {low.X} {low.Y}", 2.2, color, .7);
            }
        }

        public void Band(double y, double width, Paint paint, double outline = 0, Paint? outlinePaint = null)
        {
            if (outline > 0) art.Line(Ring(y), width + 2 * outline, outlinePaint ?? paint);
            art.Line(Ring(y), width, paint);
        }

        /// <summary>Petals, scales, feathers: rows that overlap the next lower one.</summary>
        /// <param name="piece">One of them about 0,0, hanging down.</param>
        /// <param name="vein">A line on each.</param>
        /// <param name="rows">The colour of each row, the uppermost first.</param>
        public void Rows(double from, double step, int each, Shape piece, Color outline, Shape? vein, params Color[] rows)
        {
            Touch[] touches = vein == null ? [] : [Line(vein, 1.7, outline, .5)];
            for (var row = rows.Length - 1; row >= 0; row--)
                foreach (var i in Enumerable.Range(0, each + 1).OrderByDescending(i => Abs(i + row % 2 * .5 - each / 2.0)))
                {
                    var turn = -90 + 180 * (i + row % 2 * .5) / each;
                    if (turn < 100)
                        art.At(Min(turn, 88), from + row * step,
                            () => art.Form(piece, new(rows[row]) { Outline = outline, Dusk = .2 }, 2.2, touches));
                }
        }

        /// <summary>Sugar strewn over the side, always the same way.</summary>
        public void Sprinkle(string seed, double from, double to, int count, params Color[] colors)
        {
            var dice = new Dice(seed);
            for (var i = 0; i < count; i++)
            {
                // steps of the golden angle keep neighbours apart
                (double x, double y) = On((i * 111.2 + dice.Between(0.0, 30)) % 150 - 75, from + (to - from) * (i + .5) / count);
                using (art.Place(x, y, dice.Between(-80.0, 80))) art.Line("M-2.8 0H2.8", 3.2, colors[i % colors.Length]);
            }
        }
    }
}
