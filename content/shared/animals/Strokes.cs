using static DrawingKit.Kit;

namespace Animals;

/// <summary>Shapes that follow a line: hair, tails, necks, lashes.</summary>
static class Strokes
{
    /// <summary>A stroke that swells in the middle, through three points.</summary>
    public static Shape Brush((double X, double Y) a, (double X, double Y) b, (double X, double Y) c, double width)
    {
        // control point, so that the curve passes through b
        var (x, y) = (2 * b.X - (a.X + c.X) / 2, 2 * b.Y - (a.Y + c.Y) / 2);
        var (nx, ny) = (-(c.Y - a.Y), c.X - a.X);
        var length = Sqrt(nx * nx + ny * ny);
        (nx, ny) = (nx / length * width, ny / length * width);
        return $"M{a.X} {a.Y}Q{x - nx} {y - ny} {c.X} {c.Y}Q{x + nx} {y + ny} {a.X} {a.Y}Z";
    }

    /// <summary>A band along a line with round ends: a tail, a neck.</summary>
    public static Shape Along(double from, double to, params ReadOnlySpan<(double X, double Y)> spine)
    {
        var (left, right, _) = Edges(spine, t => from + (to - from) * t);
        // the sides may have changed places, and with them the way round
        var turn = (left[0].X - right[0].X) * (left[1].Y - left[0].Y) - (left[0].Y - right[0].Y) * (left[1].X - left[0].X) < 0 ? 0 : 1.0;
        return $"{Open(left, "M")}A{to / 2} {to / 2} 0 0 {turn} {right[^1].X} {right[^1].Y}{Open([.. right.Reverse()], "L")}A{from / 2} {from / 2} 0 0 {turn} {left[0].X} {left[0].Y}Z";
    }

    /// <summary>An ellipse with a woolly edge.</summary>
    public static Shape Fluff(double x, double y, double rx, double ry, int bumps, double turn = 0)
    {
        Shape path = "";
        for (var i = 0; i <= bumps; i++)
        {
            var angle = (turn + 360.0 * i / bumps) * PI / 180;
            var (px, py) = (x + rx * Cos(angle), y + ry * Sin(angle));
            var r = (rx + ry) / 2 * PI / bumps * 1.12;
            path += i == 0 ? $"M{px} {py}" : (Shape)$"A{r} {r} 0 0 1 {px} {py}";
        }
        return path + "Z";
    }

    /// <summary>Points on a soft line through the given ones, evenly spread between them.</summary>
    public static (double X, double Y)[] Sample(ReadOnlySpan<(double X, double Y)> p, int count)
    {
        var result = new (double X, double Y)[count + 1];
        for (var i = 0; i <= count; i++)
        {
            var at = (double)i / count * (p.Length - 1);
            var k = Min((int)at, p.Length - 2);
            var t = at - k;
            var (a, b, c, d) = (p[Max(k - 1, 0)], p[k], p[k + 1], p[Min(k + 2, p.Length - 1)]);
            result[i] = (Spline(a.X, b.X, c.X, d.X, t), Spline(a.Y, b.Y, c.Y, d.Y, t));
        }
        return result;

        static double Spline(double a, double b, double c, double d, double t) =>
            b + .5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    /// <summary>Both edges of a band along a line, the one that faces the sun first.</summary>
    public static ((double X, double Y)[] Left, (double X, double Y)[] Right, (double X, double Y)[] Middle) Edges(ReadOnlySpan<(double X, double Y)> spine, Func<double, double> width)
    {
        const int COUNT = 22;
        var middle = Sample(spine, COUNT);
        var left = new (double X, double Y)[COUNT + 1];
        var right = new (double X, double Y)[COUNT + 1];
        for (var i = 0; i <= COUNT; i++)
        {
            var (dx, dy) = Direction(middle, (double)i / COUNT);
            var half = width((double)i / COUNT) / 2;
            left[i] = (middle[i].X + dy * half, middle[i].Y - dx * half);
            right[i] = (middle[i].X - dy * half, middle[i].Y + dx * half);
        }
        // light falls from the upper left: that side comes first
        return left[7].X + left[7].Y * .4 <= right[7].X + right[7].Y * .4 ? (left, right, middle) : (right, left, middle);
    }

    public static (double X, double Y) At((double X, double Y)[] points, double t) => points[(int)Round(Clamp(t, 0, 1) * (points.Length - 1))];

    public static (double X, double Y) Direction((double X, double Y)[] points, double t)
    {
        var i = (int)Round(Clamp(t, 0, 1) * (points.Length - 1));
        var (a, b) = (points[Max(i - 1, 0)], points[Min(i + 1, points.Length - 1)]);
        var length = Max(Sqrt((b.X - a.X) * (b.X - a.X) + (b.Y - a.Y) * (b.Y - a.Y)), .001);
        return ((b.X - a.X) / length, (b.Y - a.Y) / length);
    }

    public static double Length((double X, double Y)[] points)
    {
        double sum = 0;
        for (var i = 1; i < points.Length; i++) sum += Sqrt(Pow(points[i].X - points[i - 1].X, 2) + Pow(points[i].Y - points[i - 1].Y, 2));
        return sum;
    }

    public static (double X, double Y)[] Between((double X, double Y)[] a, (double X, double Y)[] b, double share) =>
        [.. a.Zip(b, (p, q) => (p.X + (q.X - p.X) * share, p.Y + (q.Y - p.Y) * share))];

    /// <summary>The strip between two shares of the way from one line to another.</summary>
    public static Shape Ribbon((double X, double Y)[] a, (double X, double Y)[] b, double from, double to) =>
        $"{Open(Between(a, b, from), "M")}{Open([.. Between(a, b, to).Reverse()], "L")}Z";

    /// <summary>A soft line that can be joined to another.</summary>
    public static Shape Open((double X, double Y)[] p, string start)
    {
        Shape path = $"{(Shape)start}{p[0].X} {p[0].Y}";
        for (var i = 0; i < p.Length - 1; i++)
        {
            var (a, b, c, d) = (p[Max(i - 1, 0)], p[i], p[i + 1], p[Min(i + 2, p.Length - 1)]);
            path += $"C{b.X + (c.X - a.X) / 6} {b.Y + (c.Y - a.Y) / 6} {c.X - (d.X - b.X) / 6} {c.Y - (d.Y - b.Y) / 6} {c.X} {c.Y}";
        }
        return path;
    }
}
