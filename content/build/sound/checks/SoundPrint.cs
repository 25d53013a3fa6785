
namespace ContentBuild.Sound;

/// <summary>What an ear keeps of a sound: how loud each part of the hearing range is from moment to moment.</summary>
public sealed class SoundPrint
{
    private const double MOMENT_SECONDS = 0.04;
    private const int MOMENTS = 50;

    /// <summary>Everything this much weaker than the loudest moment is not heard beside it.</summary>
    private const double DEPTH = 36;

    /// <summary>A band for every third of an octave.</summary>
    private static readonly double[] Bands = [.. Enumerable.Range(0, 21).Select(third => 110 * Math.Pow(2, third / 3.0))];

    private readonly double[] levels = new double[MOMENTS * Bands.Length];

    public SoundPrint(Sound sound)
    {
        int frames = Sound.FramesIn(MOMENT_SECONDS);
        for (int band = 0; band < Bands.Length; band++)
        {
            (BandFilter first, BandFilter second) = (default(BandFilter), default(BandFilter));
            for (int i = 0; i < Math.Min(sound.Frames, frames * MOMENTS); i++)
            {
                first.Next(sound.Left[i] + sound.Right[i], Bands[band], 0.2);
                second.Next(first.Band, Bands[band], 0.2);
                levels[i / frames * Bands.Length + band] += second.Band * second.Band;
            }
        }

        double loudest = levels.Max();
        for (int i = 0; i < levels.Length; i++) levels[i] = Math.Max(0, DEPTH + 10 * Math.Log10(levels[i] / loudest + 1e-9));
    }

    /// <summary>
    /// Mean difference in decibels; what is loud in either sound counts most. Two takes of one recipe are
    /// mostly 1 to 5 apart, different sounds 8 to 20.
    /// </summary>
    public double DistanceTo(SoundPrint other)
    {
        (double difference, double weight) = (0.0, 0.0);
        for (int i = 0; i < levels.Length; i++)
        {
            double loudness = Math.Max(levels[i], other.levels[i]);
            difference += Math.Abs(levels[i] - other.levels[i]) * loudness;
            weight += loudness;
        }

        return difference / weight;
    }
}
