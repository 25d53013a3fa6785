
namespace ContentBuild.Sound;

/// <summary>
/// Finds faults in a finished sound that measuring shows: a loop's seam, a wrong level, and pitches that hurt or
/// that small loudspeakers cannot play.
/// </summary>
public static class SoundFaults
{
    public static IEnumerable<string> Find(Sound sound, bool loops, double level, double wantedLevel)
    {
        if (Math.Abs(level - wantedLevel) > 1) yield return $"its level is {level:F1} instead of {wantedLevel:F1}; too peaky for its loudness";

        float loudest = sound.Left.Max(MathF.Abs);
        if (loudest > 0.99f) yield return "it clips";
        if (!loops && Math.Max(MathF.Abs(sound.Left[0]), MathF.Abs(sound.Left[^1])) > 0.1f * loudest) yield return "it begins or ends with a click";
        if (loops && HasSeam(sound)) yield return "the loop's seam clicks";

        if (Above(5000, sound) > 0.33) yield return "too sharp: a third of it lies above 5 kHz";

        if (Above(250, sound) < 0.25) yield return "too deep: small loudspeakers swallow most of it";
    }

    /// <summary>A seam that clicks bends the wave far more sharply than the 10 ms on either side of it.</summary>
    private static bool HasSeam(Sound sound)
    {
        float[] samples = sound.Left;
        int around = Sound.FramesIn(0.01);
        double nearby = Math.Max(SharpestBend(samples.Length - 2 - around, around), SharpestBend(0, around));
        return SharpestBend(samples.Length - 2, 2) > 3 * nearby + 0.0005;

        double SharpestBend(int from, int count) => Enumerable.Range(from, count).Max(i =>
            Math.Abs(samples[i] - 2 * samples[(i + 1) % samples.Length] + samples[(i + 2) % samples.Length]));
    }

    /// <summary>Share of the sound's power above a frequency.</summary>
    private static double Above(double frequency, Sound sound)
    {
        BandFilter filter = default;
        double above = 0, all = 1e-12;
        foreach (float sample in sound.Left)
        {
            filter.Next(sample, frequency, 1.4);
            above += filter.High * filter.High;
            all += sample * sample;
        }

        return above / all;
    }
}
