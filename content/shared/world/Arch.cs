/*
 * Turns four measures into a pointed arch, given as a closed path and as points spaced evenly
 * along its edge. Outline and LeftEdge describe the same left curve separately, so the shares .26
 * and .17 must change in both. Edge mirrors what LeftEdge returns. y grows downwards, so Top is
 * the smaller number.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>A window or door opening whose top swells and ends in a point.</summary>
/// <param name="X">Its middle.</param>
readonly record struct Arch(double X, double Top, double Width, double Foot)
{
    private double Left => X - Width / 2;
    private double Right => X + Width / 2;
    private double Shoulder => Top + Width * .56;

    public Shape Outline =>
        $"M{Left} {Foot}V{Shoulder}C{Left} {Top + Width * .26} {X - Width * .17} {Top + Width * .17} {X} {Top}" +
        $"C{X + Width * .17} {Top + Width * .17} {Right} {Top + Width * .26} {Right} {Shoulder}V{Foot}Z";

    public Arch Grow(double width, double up, double down = 0) => new(X, Top - up, Width + width, Foot + down);

    /// <summary>Points along the left half from sill to tip, at even distances.</summary>
    public (double X, double Y)[] LeftEdge(int steps)
    {
        var way = new List<(double X, double Y)>();
        // Stops one short of the shoulder, which the curve below adds as its first point; a
        // repeated point could mean dividing by a stretch of length 0.
        for (var i = 0; i < 40; i++) way.Add((Left, Foot - (Foot - Shoulder) * i / 40));
        for (var i = 0; i <= 60; i++)
        {
            double t = i / 60.0, u = 1 - t;
            way.Add((u * u * u * Left + 3 * u * u * t * Left + 3 * u * t * t * (X - Width * .17) + t * t * t * X,
                u * u * u * Shoulder + 3 * u * u * t * (Top + Width * .26) + 3 * u * t * t * (Top + Width * .17) + t * t * t * Top));
        }
        // Once the next line has summed these lengths, gone[i] is the way walked up to way[i].
        double[] gone = [0, .. way.Zip(way.Skip(1), (a, b) => Sqrt(Pow(b.X - a.X, 2) + Pow(b.Y - a.Y, 2)))];
        for (var i = 1; i < gone.Length; i++) gone[i] += gone[i - 1];

        var points = new (double, double)[steps + 1];
        for (int i = 0, next = 1; i <= steps; i++)
        {
            // steps must be at least 1. The distances grow from point to point, so next never has
            // to go back.
            var distance = gone[^1] * i / steps;
            while (next < gone.Length - 1 && gone[next] < distance - 1e-6) next++;
            ((double X, double Y) from, (double X, double Y) to, double share) = (way[next - 1], way[next], (distance - gone[next - 1]) / (gone[next] - gone[next - 1]));
            points[i] = (from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share);
        }
        return points;
    }

    /// <summary>Points all the way round, from the left sill over the tip to the right one.</summary>
    public (double X, double Y)[] Edge(int steps)
    {
        ((double X, double Y)[]? left, double middle) = (LeftEdge(steps), X);
        // The tip stands twice, ending one half and starting the other, so there are 2 * (steps +
        // 1) points.
        return [.. left, .. left.Reverse().Select(point => (2 * middle - point.X, point.Y))];
    }
}
