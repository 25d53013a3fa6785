using System.Runtime.Intrinsics;

namespace ContentBuild.Sound;

/// <summary>
/// Adds up the harmonics of one pitch, each with its own moving level. Because no harmonic above the
/// hearing range is ever made, nothing aliases, however high the pitch glides.
/// </summary>
public sealed class HarmonicOscillator
{
    private const double HIGHEST_PITCH = 18000;
    private const int LANES = 4;
    private const float INAUDIBLE = 0.00002f;

    private double phase;

    /// <summary>
    /// Adds the next frames to <paramref name="target"/>. Pitch and levels move evenly from their first to
    /// their second value; <c>levels[0]</c> belongs to the fundamental.
    /// </summary>
    public void Add(Span<float> target, double pitchFrom, double pitchTo, ReadOnlySpan<float> levelsFrom, ReadOnlySpan<float> levelsTo)
    {
        int harmonics = Math.Min(levelsFrom.Length, (int)(HIGHEST_PITCH / Math.Max(pitchFrom, pitchTo)));
        while (harmonics > 1 && Math.Max(levelsFrom[harmonics - 1], levelsTo[harmonics - 1]) < INAUDIBLE) harmonics--;
        double turn = 2 * Math.PI / Sound.RATE, bend = (pitchTo - pitchFrom) / target.Length / 2;
        for (int i = 0; i < target.Length; i += LANES)
        {
            // Four neighbouring frames at once.
            Vector256<double> frame = Vector256.Create((double)i) + Vector256.Create(0.0, 1, 2, 3), share = frame / target.Length;
            Vector256<double> turned = turn * (frame + Vector256<double>.One) * (Vector256.Create(pitchFrom) + bend * frame);
            (Vector256<double> current, Vector256<double> cosine) = Vector256.SinCos(Vector256.Create(phase) + turned);

            // sin(kx) follows from the two harmonics below it, which saves a sine for each.
            Vector256<double> below = default, sum = default, twice = cosine + cosine;
            for (int k = 0; k < harmonics; k++)
            {
                sum += current * (Vector256.Create((double)levelsFrom[k]) + (levelsTo[k] - levelsFrom[k]) * share);
                (below, current) = (current, twice * current - below);
            }
            for (int lane = 0; lane < LANES && i + lane < target.Length; lane++) target[i + lane] += (float)sum[lane];
        }
        phase = (phase + turn * target.Length * (pitchFrom + bend * (target.Length - 1))) % (2 * Math.PI);
    }
}
