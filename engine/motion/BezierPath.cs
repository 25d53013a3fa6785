namespace Engine;

/// <summary>A curved way through space, travelled at an even speed.</summary>
public sealed class BezierPath
{
    private const int SAMPLES = 24; // to each curve

    private readonly Vector3[] points;
    private readonly float[] lengths;

    /// <param name="points">Start, two points that draw the curve towards them, end; then for each further curve its two and its end.</param>
    public BezierPath(params Vector3[] points)
    {
        if (points.Length < 4 || points.Length % 3 != 1) throw new ArgumentException($"A path of curves has 4, 7, 10 … points, not {points.Length}");
        this.points = points;
        lengths = new float[points.Length / 3 * SAMPLES + 1];
        Measure();
    }

    /// <summary>Makes another way of a path with one curve. It costs no memory.</summary>
    public void Bend(Vector3 start, Vector3 first, Vector3 second, Vector3 end)
    {
        (points[0], points[1], points[2], points[3]) = (start, first, second, end);
        Measure();
    }

    private void Measure()
    {
        for (int i = 1; i < lengths.Length; i++) lengths[i] = lengths[i - 1] + Vector3.Distance(PointAt(i - 1), PointAt(i));
    }

    public float Length => lengths[^1];

    /// <summary>The place after this part (0 to 1) of its length.</summary>
    public Vector3 At(float way)
    {
        float length = Math.Clamp(way, 0, 1) * Length;
        int next = Array.BinarySearch(lengths, length);
        if (next >= 0) return PointAt(next);
        next = ~next;
        return next == lengths.Length ? points[^1] : PointAt(next - 1 + (length - lengths[next - 1]) / (lengths[next] - lengths[next - 1]));
    }

    private Vector3 PointAt(float sample)
    {
        int curve = Math.Min((int)sample / SAMPLES, points.Length / 3 - 1);
        float t = sample / SAMPLES - curve, back = 1 - t;
        ReadOnlySpan<Vector3> p = points.AsSpan(curve * 3, 4);
        return p[0] * (back * back * back) + p[1] * (3 * back * back * t) + p[2] * (3 * back * t * t) + p[3] * (t * t * t);
    }
}
