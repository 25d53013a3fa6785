using static DrawingKit.Blend;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>A point that an outline passes; at a corner it changes its direction at once.</summary>
readonly record struct Knot(double X, double Y, bool IsCorner = false)
{
    public static implicit operator Knot((double X, double Y) point) => new(point.X, point.Y);
}

/// <summary>The outlines a princess is built from. Measures are hers: ground at y 0, chin at -351, y grows downwards.</summary>
static class Outlines
{
    /// <summary>For what she has twice: -1 is the viewer's left.</summary>
    public static int[] Sides { get; } = [-1, 1];

    /// <summary>Places and a size for each: where berries, stars and stitches lie.</summary>
    public static (double X, double Y, double Size)[] Spots(params (double X, double Y, double Size)[] spots) => spots;

    public static (double X, double Y)[] Places(params (double X, double Y)[] places) => places;

    public static Knot Corner(double x, double y) => new(x, y, true);
    public static Knot Corner((double X, double Y) point) => new(point.X, point.Y, true);

    /// <summary>A soft closed outline through the points.</summary>
    public static Outline Blob(params ReadOnlySpan<Knot> points) => Through(points, true, 1);

    /// <summary>The same; a swell below 1 draws it tighter round its points.</summary>
    public static Outline Blob(double swell, params ReadOnlySpan<Knot> points) => Through(points, true, swell);

    /// <summary>A soft open line through the points.</summary>
    public static Outline Curve(params ReadOnlySpan<Knot> points) => Through(points, false, 1);

    /// <summary>A soft outline that is the same on both sides, from its right half: from the top to the foot, both on the middle line.</summary>
    public static Outline Even(params ReadOnlySpan<Knot> half) => Blob(BothHalves(half));

    public static Knot[] BothHalves(ReadOnlySpan<Knot> half)
    {
        var left = half[1..^1].ToArray().Reverse().Select(knot => knot with { X = -knot.X });
        return [.. half, .. left];
    }

    /// <summary>Straight edges from corner to corner.</summary>
    public static Outline Facet(params ReadOnlySpan<(double X, double Y)> corners)
    {
        var outline = new Outline();
        outline.MoveTo(corners[0]);
        foreach (var corner in corners[1..]) outline.LineTo(corner);
        outline.Close();
        return outline;
    }

    public static Outline Straight(double x1, double y1, double x2, double y2)
    {
        var line = new Outline();
        line.MoveTo((x1, y1));
        line.LineTo((x2, y2));
        return line;
    }

    /// <summary>An ellipse, or a circle when one radius is given.</summary>
    public static Outline Oval(double x, double y, double rx, double? ry = null, double turn = 0)
    {
        double wide = rx, high = ry ?? rx, w = wide * .5523, h = high * .5523;
        var oval = new Outline();
        oval.MoveTo((x + wide, y));
        oval.CurveTo((x + wide, y + h), (x + w, y + high), (x, y + high));
        oval.CurveTo((x - w, y + high), (x - wide, y + h), (x - wide, y));
        oval.CurveTo((x - wide, y - h), (x - w, y - high), (x, y - high));
        oval.CurveTo((x + w, y - high), (x + wide, y - h), (x + wide, y));
        oval.Close();
        return turn == 0 ? oval : oval.Turned(turn, x, y);
    }

    /// <param name="inner">Radius of the notches; nearly half the outer one unless given.</param>
    /// <param name="isSoft">Tips as round as a starfish's.</param>
    public static Outline Star(double x, double y, double radius, double? inner = null, double turn = -90, bool isSoft = false, int tips = 5)
    {
        var points = new Knot[2 * tips];
        for (var i = 0; i < points.Length; i++)
        {
            var (px, py) = Around(x, y, i % 2 == 0 ? radius : inner ?? radius * .48, turn + 180.0 / tips * i);
            points[i] = new(px, py, !isSoft);
        }
        return Blob(.6, points);
    }

    public static Outline Heart(double x, double y, double size, double turn = 0)
    {
        Outline heart = "M0 .95C-.35 .55 -1.05 .2 -1 -.35C-.95 -.95 -.2 -1 0 -.45C.2 -1 .95 -.95 1 -.35C1.05 .2 .35 .55 0 .95Z";
        return heart.Scaled(size).Turned(turn).Moved(x, y);
    }

    /// <summary>A thin moon, open to the upper right.</summary>
    public static Outline Crescent(double size) =>
        ((Outline)"M.2 -.95C-.5 -.9 -.95 -.4 -.9 .15C-.85 .75 -.2 1.05 .35 .85C.7 .72 .9 .45 .95 .2C.5 .5 -.1 .3 -.2 -.2C-.25 -.55 0 -.8 .2 -.95Z")
        .Scaled(size);

    public static Outline Bolt(double x, double y, double size) => Facet(
        (x + size * .25, y - size), (x - size * .55, y + size * .15), (x - size * .05, y + size * .15),
        (x - size * .3, y + size), (x + size * .6, y - size * .25), (x + size * .1, y - size * .25));

    /// <summary>A brush stroke: it swells and thins along its points. An end thinner than 1 runs to a point.</summary>
    public static Outline Strand(params ReadOnlySpan<(double X, double Y, double Width)> points)
    {
        var way = Fine(points, 3);
        List<Knot> left = [], right = [];
        for (var i = 0; i < way.Length; i++)
        {
            var (nx, ny) = Across(way, i);
            var (x, y, width) = way[i];
            var half = Max(width, 0) / 2;
            left.Add((x + nx * half, y + ny * half));
            right.Add((x - nx * half, y - ny * half));
        }
        right.Reverse();
        if (way[0].Width < 1) (left[0], right) = (Corner(way[0].X, way[0].Y), right[..^1]);
        if (way[^1].Width < 1) (left[^1], right) = (Corner(way[^1].X, way[^1].Y), right[1..]);
        return Blob([.. left, .. right]);
    }

    /// <summary>A thinner stroke beside the middle of a strand.</summary>
    /// <param name="beside">-1 is its left edge, 1 its right edge.</param>
    /// <param name="share">Its width, of the strand's.</param>
    public static (double X, double Y, double Width)[] Beside(ReadOnlySpan<(double X, double Y, double Width)> strand, double beside, double share)
    {
        var way = Fine(strand, 3);
        var line = new (double, double, double)[way.Length];
        for (var i = 0; i < way.Length; i++)
        {
            var (nx, ny) = Across(way, i);
            var (x, y, width) = way[i];
            line[i] = (x + nx * width / 2 * beside, y + ny * width / 2 * beside, width * share);
        }
        return line;
    }

    /// <summary>More points on the soft line through these.</summary>
    public static (double X, double Y, double Width)[] Fine(ReadOnlySpan<(double X, double Y, double Width)> points, int steps)
    {
        var fine = new List<(double, double, double)>();
        for (var i = 0; i < points.Length - 1; i++)
        {
            var (a, b, c, d) = (points[Max(i - 1, 0)], points[i], points[i + 1], points[Min(i + 2, points.Length - 1)]);
            for (var step = 0; step < steps; step++)
            {
                var t = (double)step / steps;
                fine.Add((Soft(a.X, b.X, c.X, d.X), Soft(a.Y, b.Y, c.Y, d.Y), Soft(a.Width, b.Width, c.Width, d.Width)));
                double Soft(double p, double q, double r, double s) =>
                    .5 * (2 * q + (r - p) * t + (2 * p - 5 * q + 4 * r - s) * t * t + (3 * q - p - 3 * r + s) * t * t * t);
            }
        }
        return [.. fine, points[^1]];
    }

    /// <summary>The point at this distance and angle in degrees; 0 is right, 90 down.</summary>
    public static (double X, double Y) Around(double x, double y, double radius, double degrees) =>
        (x + radius * Cos(degrees * PI / 180), y + radius * Sin(degrees * PI / 180));

    /// <summary>Points written as if something lay along the x axis, brought to where it starts and points.</summary>
    public static Func<double, double, (double X, double Y)> Along(double x, double y, double degrees)
    {
        var (sin, cos) = SinCos(degrees * PI / 180);
        return (along, across) => (x + along * cos - across * sin, y + along * sin + across * cos);
    }

    /// <summary>A point of a strand, written the same way.</summary>
    public static (double X, double Y, double Width) Thick(this Func<double, double, (double X, double Y)> at, double along, double across, double width)
    {
        var (x, y) = at(along, across);
        return (x, y, width);
    }

    private static (double X, double Y) Across((double X, double Y, double Width)[] way, int i)
    {
        var (a, b) = (way[Max(i - 1, 0)], way[Min(i + 1, way.Length - 1)]);
        var length = Length(b.X - a.X, b.Y - a.Y);
        return (-(b.Y - a.Y) / length, (b.X - a.X) / length);
    }

    // each piece leaves a point in the direction from the one before to the one after; a corner has no direction
    private static Outline Through(ReadOnlySpan<Knot> points, bool isClosed, double swell)
    {
        var count = points.Length;
        var outline = new Outline();
        outline.MoveTo((points[0].X, points[0].Y));
        for (var i = 0; i < (isClosed ? count : count - 1); i++)
        {
            var j = (i + 1) % count;
            var (from, to) = (points[i], points[j]);
            if (from.IsCorner && to.IsCorner)
            {
                outline.LineTo((to.X, to.Y));
                continue;
            }
            var reach = Length(to.X - from.X, to.Y - from.Y) * .36 * swell;
            var (leaving, arriving) = (Direction(points, i), Direction(points, j));
            var first = (X: from.X + leaving.X * reach, Y: from.Y + leaving.Y * reach);
            var second = (X: to.X - arriving.X * reach, Y: to.Y - arriving.Y * reach);
            if (from.IsCorner) first = (from.X + (second.X - from.X) * .35, from.Y + (second.Y - from.Y) * .35);
            if (to.IsCorner) second = (to.X + (first.X - to.X) * .35, to.Y + (first.Y - to.Y) * .35);
            outline.CurveTo(first, second, (to.X, to.Y));
        }
        if (isClosed) outline.Close();
        return outline;

        (double X, double Y) Direction(ReadOnlySpan<Knot> all, int i)
        {
            var before = isClosed ? all[(i + count - 1) % count] : all[Max(i - 1, 0)];
            var after = isClosed ? all[(i + 1) % count] : all[Min(i + 1, count - 1)];
            var length = Length(after.X - before.X, after.Y - before.Y);
            return ((after.X - before.X) / length, (after.Y - before.Y) / length);
        }
    }

    private static double Length(double x, double y) => Sqrt(x * x + y * y) is var length and > 0 ? length : 1;
}
