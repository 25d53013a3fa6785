namespace ContentBuild.Sound;

/// <summary>A value that moves evenly from point to point while a sound lasts.</summary>
public sealed class Curve(double[] points)
{
    public double At(double share)
    {
        (double from, double to, double t) = Neighbours(share);
        return from + (to - from) * t;
    }

    /// <summary>For frequencies: equal steps in time are equal musical intervals.</summary>
    public double PitchAt(double share)
    {
        (double from, double to, double t) = Neighbours(share);
        return from * Math.Pow(to / from, t);
    }

    private (double From, double To, double Share) Neighbours(double share)
    {
        double place = Math.Clamp(share, 0, 1) * (points.Length - 1);
        int index = Math.Min((int)place, Math.Max(0, points.Length - 2));
        return (points[index], points[Math.Min(index + 1, points.Length - 1)], place - index);
    }
}
