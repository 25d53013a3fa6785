using System.Runtime.Intrinsics;

namespace ContentBuild.Sound;

/// <summary>Loudness as people hear it: samples are weighted by the ear's sensitivity (ITU-R BS.1770) before they are measured.</summary>
public static class Loudness
{
    private const double OFFSET = -0.691;

    /// <summary>Loudness of a whole piece in LUFS: 0.4 s windows, those far below the rest left out.</summary>
    public static double OfPiece(Sound sound)
    {
        List<double> loud = [.. Windows(sound, 0.1, 4).Where(static power => Decibels(power) > -70)];
        if (loud.Count == 0) return double.NegativeInfinity;
        double gate = Decibels(loud.Average()) - 10;
        return Decibels(loud.Where(power => Decibels(power) > gate).Average());
    }

    /// <summary>Loudness of an effect's loudest tenth of a second: what decides how loud a short sound seems.</summary>
    public static double OfEffect(Sound sound) => Decibels(Windows(sound, 0.02, 5).Max());

    private static double Decibels(double power) => OFFSET + 10 * Math.Log10(power + 1e-12);

    /// <summary>Power in windows of so many steps, one beginning with each step. The last must be whole, unless it is the only one.</summary>
    private static List<double> Windows(Sound sound, double step, int steps)
    {
        int frames = Sound.FramesIn(step);
        double[] energy = Energy(sound, frames);
        List<double> windows = [];
        for (int first = 0; first == 0 || (first + steps) * frames <= sound.Frames; first++)
        {
            double sum = 0;
            for (int i = first; i < Math.Min(first + steps, energy.Length); i++) sum += energy[i];
            windows.Add(sum / (steps * frames));
        }
        return windows;
    }

    /// <summary>
    /// Energy of each step after the standard's two filters for 48,000 samples a second: the head's high shelf, then the
    /// low cut. Left and right are filtered side by side.
    /// </summary>
    private static double[] Energy(Sound sound, int frames)
    {
        double[] energy = new double[(sound.Frames + frames - 1) / frames];
        Biquad shelf = new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
        Biquad lowCut = new(1, -2, 1, -1.99004745483398, 0.99007225036621);
        for (int step = 0; step < energy.Length; step++)
        {
            Vector128<double> sum = default;
            int end = Math.Min(sound.Frames, (step + 1) * frames);
            for (int i = step * frames; i < end; i++)
            {
                Vector128<double> heard = lowCut.Next(shelf.Next(Vector128.Create((double)sound.Left[i], sound.Right[i])));
                sum += heard * heard;
            }
            energy[step] = Vector128.Sum(sum);
        }
        return energy;
    }

    private struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        private Vector128<double> first, second;

        public Vector128<double> Next(Vector128<double> x)
        {
            Vector128<double> y = b0 * x + first;
            first = b1 * x - a1 * y + second;
            second = b2 * x - a2 * y;
            return y;
        }
    }
}
