namespace DrawingKit;

/// <summary>The outlines most things are built from. All corners are round.</summary>
public static partial class Kit
{
    /// <summary>For things that come in pairs: -1 is left, 1 is right.</summary>
    public static int[] Sides { get; } = [-1, 1];

    /// <summary>A rectangle; the lower corners may have their own radius.</summary>
    public static Shape Box(double x, double y, double width, double height, double radius, double? lowerRadius = null)
    {
        double top = radius, low = lowerRadius ?? radius, right = x + width, foot = y + height;
        return $"M{x + top} {y}H{right - top}Q{right} {y} {right} {y + top}V{foot - low}Q{right} {foot} {right - low} {foot}" +
               $"H{x + low}Q{x} {foot} {x} {foot - low}V{y + top}Q{x} {y} {x + top} {y}Z";
    }

    /// <summary>An ellipse, or a circle when one radius is given.</summary>
    public static Shape Oval(double x, double y, double rx, double? ry = null)
    {
        // radii and width must agree to the last written digit, or half an arc becomes a little more and bulges
        double wide = Round(rx, 1), high = Round(ry ?? rx, 1);
        return $"M{x - wide} {y}a{wide} {high} 0 1 1 {2 * wide} 0a{wide} {high} 0 1 1 {-2 * wide} 0Z";
    }

    /// <summary>Straight from point to point; + "Z" closes it.</summary>
    public static Shape Straight(params ReadOnlySpan<(double X, double Y)> points)
    {
        Shape path = $"M{points[0].X} {points[0].Y}";
        foreach ((double x, double y) in points[1..]) path += $"L{x} {y}";
        return path;
    }

    /// <summary>A soft closed outline through the points.</summary>
    public static Shape Blob(params ReadOnlySpan<(double X, double Y)> points) => Through(points, true);

    /// <summary>A soft open line through the points.</summary>
    public static Shape Curve(params ReadOnlySpan<(double X, double Y)> points) => Through(points, false);

    /// <summary>Straight edges and round corners.</summary>
    public static Shape Polygon(double radius, params ReadOnlySpan<(double X, double Y)> corners)
    {
        // a corner on top of its neighbour would turn into a spike
        var apart = new List<(double X, double Y)>();
        for (int i = 0; i < corners.Length; i++)
            if (Distance(corners[i], corners[i == 0 ? ^1 : i - 1]) > .05) apart.Add(corners[i]);
        return Polygon([.. apart.Select(_ => radius)], apart.ToArray());
    }

    /// <summary>The same with a radius for each corner.</summary>
    public static Shape Polygon(double[] radii, params ReadOnlySpan<(double X, double Y)> corners)
    {
        Shape path = "";
        for (int i = 0; i < corners.Length; i++)
        {
            (double x, double y) = corners[i];
            (double X, double Y) before = Towards(corners[(i + corners.Length - 1) % corners.Length]);
            (double X, double Y) after = Towards(corners[(i + 1) % corners.Length]);
            path += $"{(i == 0 ? "M" : "L")}{before.X} {before.Y}Q{x} {y} {after.X} {after.Y}";

            (double X, double Y) Towards((double X, double Y) next)
            {
                double length = Distance((x, y), next);
                double share = Min(radii[i], length / 2) / length;
                return (x + (next.X - x) * share, y + (next.Y - y) * share);
            }
        }
        return path + "Z";
    }

    /// <param name="inner">Depth of the notches: .5 is a star, .36 a twinkle, .62 a cushion.</param>
    /// <param name="softness">Roundness of the tips as a share of the radius.</param>
    /// <param name="turn">Direction of the first tip in degrees; -90 is up.</param>
    public static Shape Star(double x, double y, double radius, double inner = .5, int tips = 5, double softness = .3, double turn = -90)
    {
        var corners = new (double, double)[2 * tips];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = Around(x, y, i % 2 == 0 ? radius : radius * inner, turn + 180.0 / tips * i);
        return Polygon([.. corners.Select((_, i) => radius * softness * (i % 2 == 0 ? 1 : .5))], corners);
    }

    public static Shape Heart(double x, double y, double size) =>
        $"M{x} {y + size * .85}C{x - size * 1.35} {y - size * .05} {x - size * .85} {y - size * 1.05} {x} {y - size * .35}" +
        $"C{x + size * .85} {y - size * 1.05} {x + size * 1.35} {y - size * .05} {x} {y + size * .85}Z";

    /// <summary>The house crown with three points, standing on y.</summary>
    public static Shape Crown(double x, double y, double width, double height, double radius = 3)
    {
        double w = width / 2, shoulder = y - height * .72, dip = y - height * .38;
        return Polygon([radius, radius, radius * 1.2, radius, radius * 1.2, radius, radius],
            (x - w * .86, y), (x - w, shoulder), (x - w * .46, dip), (x, y - height), (x + w * .46, dip), (x + w, shoulder), (x + w * .86, y));
    }

    /// <summary>As it is woven into rugs: with a ball on each point.</summary>
    public static Shape WovenCrown(double x, double y, double width, double height)
    {
        double w = width / 2, ball = width * .07;
        return Crown(x, y, width, height, 4) + Oval(x - w, y - height * .8, ball) + Oval(x, y - height * 1.08, ball) + Oval(x + w, y - height * .8, ball);
    }

    /// <summary>An egg on its broad end.</summary>
    public static Shape Egg(double x, double top, double width, double height)
    {
        double w = width / 2, belly = top + height * .62, foot = top + height;
        return $"M{x} {top}C{x + w * .62} {top} {x + w} {top + height * .36} {x + w} {belly}C{x + w} {top + height * .87} {x + w * .56} {foot} {x} {foot}" +
               $"C{x - w * .56} {foot} {x - w} {top + height * .87} {x - w} {belly}C{x - w} {top + height * .36} {x - w * .62} {top} {x} {top}Z";
    }

    /// <summary>A piece of path several times in a row, for frills and battlements; write it in small letters (relative).</summary>
    public static Shape Repeat(int times, Shape piece)
    {
        Shape path = "";
        for (int i = 0; i < times; i++) path += piece;
        return path;
    }

    /// <summary>The point at this distance and angle in degrees; 0 is right, 90 down.</summary>
    public static (double X, double Y) Around(double x, double y, double radius, double degrees) =>
        (x + radius * Cos(degrees * PI / 180), y + radius * Sin(degrees * PI / 180));

    private static double Distance((double X, double Y) a, (double X, double Y) b) => Sqrt((a.X - b.X) * (a.X - b.X) + (a.Y - b.Y) * (a.Y - b.Y));

    // Catmull-Rom: each piece leaves a point in the direction from the one before to the one after
    private static Shape Through(ReadOnlySpan<(double X, double Y)> points, bool closed)
    {
        int count = points.Length;
        Shape path = $"M{points[0].X} {points[0].Y}";
        for (int i = 0; i < (closed ? count : count - 1); i++)
        {
            ((double X, double Y) before, (double X, double Y) from, (double X, double Y) to, (double X, double Y) after) = (At(points, i - 1), At(points, i), At(points, i + 1), At(points, i + 2));
            path += $"C{from.X + (to.X - before.X) / 6} {from.Y + (to.Y - before.Y) / 6} {to.X - (after.X - from.X) / 6} {to.Y - (after.Y - from.Y) / 6} {to.X} {to.Y}";
        }
        return closed ? path + "Z" : path;

        (double X, double Y) At(ReadOnlySpan<(double X, double Y)> all, int i) =>
            all[closed ? (i + count) % count : Clamp(i, 0, count - 1)];
    }
}
