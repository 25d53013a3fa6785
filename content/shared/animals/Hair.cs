/*
 * Draws hair onto an existing Drawing as single locks, plaits and round curls. Each piece goes
 * through Form, which paints it, clips its shade and glint to the shape and outlines it last.
 * Plait builds its tuft from two calls of Lock and then lays strands and a band over them, so the
 * order of its steps decides what hides what. Strand gives all of them their material from the
 * dyes of one lock number.
 */
using static Animals.Dye;
using static Animals.Strokes;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>Locks of mane and tail. Their colours are the dyes lock1 to lock5.</summary>
static class Hair
{
    /// <summary>A lock that follows a line from root to tip: broad above the middle, pointed below.</summary>
    public static void Lock(this Drawing art, int color, double width, params ReadOnlySpan<(double X, double Y)> spine)
    {
        // The width grows along a quarter circle to its full value at t = .3, then shrinks to 0 at
        // the tip; at .15 it is 87%, at .65 about 69%. Both formulas give 1 at .3, so there is no
        // step. The spine needs at least two points.
        var (left, right, middle) = Edges(spine, t => width * (t < .3 ? Sqrt(1 - Pow(1 - t / .3, 2)) : 1 - Pow((t - .3) / .7, 1.7)));
        var name = $"lock{color}";
        // Down one edge and back up the other; both ends have width 0, so the edges meet there.
        Shape shape = $"{Open(left, "M")}{Open([.. right.Reverse()], "L")}Z";
        // The shade runs 40% past the edge away from the sun, so that its blur leaves no pale
        // seam; Form cuts off the rest. The glint uses points 5 to 17 of 23 and so stops short of
        // root and tip.
        art.Form(shape, Strand(name), 4,
            Shade(Ribbon(middle, right, .1, 1.4), .75, 4, Dyed(name + "-shade")),
            Glint(Curve([.. Between(left, middle, .42).Skip(5).Take(13)]), width * .13, .8, 1.2, Dyed(name + "-light")));
    }

    /// <summary>A plait hanging along a line, with a band and a tuft at its end.</summary>
    public static void Plait(this Drawing art, int color, int other, double width, Color band, params ReadOnlySpan<(double X, double Y)> spine)
    {
        var points = Sample(spine, 40);
        var length = Length(points);
        // Strands fill the first 80% of the line, one for each .52 of the width: length 200 and
        // width 40 give 160 / 20.8, rounded to 8. On a very short line the count is 0 and only
        // tuft and band are drawn.
        var count = (int)Round(length * .8 / (width * .52));
        var tuft = At(points, .8);
        var end = At(points, 1);
        var (dx, dy) = Direction(points, .86);
        // The tuft comes first and starts 6 pixels before its place, so that strands and band
        // cover its root.
        art.Lock(color, width * .92, (tuft.X - dx * 6, tuft.Y - dy * 6), ((tuft.X + end.X) / 2 + dy * 3, (tuft.Y + end.Y) / 2 - dx * 3), (end.X + dx * 6, end.Y + dy * 6));
        // The second, thinner lock bends to the other side and ends further out, which spreads the
        // tuft.
        art.Lock(other, width * .6, (tuft.X - dx * 6, tuft.Y - dy * 6), ((tuft.X + end.X) / 2 - dy * 7, (tuft.Y + end.Y) / 2 + dx * 7), (end.X - dy * 10 - dx * 8, end.Y + dx * 10 - dy * 8));
        // From the bottom up, so that each strand overlaps the one below it.
        for (var i = count - 1; i >= 0; i--)
        {
            // The middle of each strand's share: with 8 strands from .05 to .75.
            var t = (i + .5) / count * .8;
            var (x, y) = At(points, t);
            var (ux, uy) = Direction(points, t);
            var side = i % 2 == 0 ? 1 : -1;
            var size = width * (1 - .28 * t);
            // Shifts the strand sideways and turns it so that its own y axis follows the line,
            // then leans it 34 degrees to alternating sides. On a line straight down the turn is
            // just 34 or -34.
            using (art.Place(x - uy * side * size * .2, y + ux * side * size * .2, Atan2(uy, ux) * 180 / PI - 90 + side * 34))
                art.Form(Blob((0, -size * .56), (size * .4, -size * .2), (size * .36, size * .24), (0, size * .56), (-size * .36, size * .24), (-size * .4, -size * .2)), Strand($"lock{(i % 2 == 0 ? color : other)}"), 3.6,
                    Shade(Oval(size * .24, size * .2, size * .3, size * .44), .7, 3, Dyed($"lock{(i % 2 == 0 ? color : other)}-shade")),
                    Glint($"M{-size * .18} {-size * .26}Q{-size * .26} 0 {-size * .16} {size * .2}", size * .12, .8, 1, Dyed($"lock{(i % 2 == 0 ? color : other)}-light")));
        }
        // Drawn last, across the line, to hide where plait and tuft meet.
        using (art.Place(tuft.X, tuft.Y, Atan2(dy, dx) * 180 / PI - 90))
            art.Form(Box(-width * .3, -6, width * .6, 12, 5), band, 3.2, Glint($"M{-width * .22} -2H{width * .1}", 3));
    }

    /// <summary>A round curl with its spiral.</summary>
    public static void Curl(this Drawing art, int color, double x, double y, double radius, bool mirrored = false)
    {
        var name = $"lock{color}";
        // Mirroring flips everything inside, so shade and glint change sides along with the
        // spiral.
        using (art.Place(x, y, 0, mirrored ? -1 : 1, 1))
        {
            art.Form(Oval(0, 0, radius), Strand(name), 4,
                Shade(Oval(radius * .4, radius * .5, radius * .9, radius * .7), .7, radius * .16, Dyed(name + "-shade")),
                Line(Spiral(radius * .74), 3.6, Dyed(name + "-line"), .75),
                Glint($"M{-radius * .78} {-radius * .1}Q{-radius * .7} {-radius * .72} {-radius * .04} {-radius * .8}", radius * .14, .85, 1.2, Dyed(name + "-light")));
        }
    }

    private static Shape Spiral(double radius)
    {
        var points = new (double, double)[14];
        // Each point is 42 degrees further and a fifteenth of the radius closer, about one and a
        // half turns in all. Dividing by 15 keeps the last point, at 2/15, off the centre.
        for (var i = 0; i < points.Length; i++) points[i] = Around(0, 0, radius * (1 - i / 15.0), 40 + i * 42);
        return Curve(points);
    }

    /// <summary>
    /// Each tone is its own named dye; Form takes the outline from here.
    /// </summary>
    private static Material Strand(string name) => new(Dyed(name))
    {
        Shade = Dyed(name + "-shade"), Light = Dyed(name + "-light"), Outline = Dyed(name + "-line"), Paint = Dyed(name),
    };
}
