using System.Runtime.Intrinsics;


namespace ContentBuild.Sound;

/// <summary>Something that turns a note into samples.</summary>
public abstract class Instrument
{
    /// <summary>True when left and right should hear different players.</summary>
    public virtual bool IsWide => false;

    /// <param name="pitch">Hertz.</param>
    /// <param name="seconds">Time until the player lets go; the sound may ring on.</param>
    /// <param name="force">0 to 1: harder notes are louder and brighter.</param>
    public abstract float[] Play(double pitch, double seconds, double force, SeededRandom random);

    /// <summary>Adds a sine that dies away; <paramref name="ring"/> is its time to −60 dB.</summary>
    protected static void AddRinging(Span<float> target, double pitch, double level, double ring, double phase = 0)
    {
        if (pitch > 20000) return;

        // Points turning on a shrinking circle, one for each of four neighbouring frames; their heights are the sine.
        const int LANES = 4;
        double fall = Math.Pow(10, -3 / (ring * Sound.RATE)), turn = 2 * Math.PI * pitch / Sound.RATE;
        (double sine, double cosine) = Math.SinCos(turn * LANES);
        double far = Math.Pow(fall, LANES), turnX = cosine * far, turnY = sine * far;
        Vector256<double> lanes = Vector256.Create(0.0, 1, 2, 3), size = level * Vector256.Create(1, fall, fall * fall, fall * fall * fall);
        (Vector256<double> y, Vector256<double> x) = Vector256.SinCos(Vector256.Create(phase) + turn * lanes);
        (x, y) = (x * size, y * size);
        int audible = Math.Min(target.Length, (int)(ring * Sound.RATE * 1.3)), i = 0;
        for (; i + LANES <= audible; i += LANES)
        {
            Vector128<float> heights = Vector128.Narrow(y.GetLower(), y.GetUpper());
            Span<float> four = target.Slice(i, LANES);
            (Vector128.Create<float>(four) + heights).CopyTo(four);
            (x, y) = (x * turnX - y * turnY, x * turnY + y * turnX);
        }
        for (int lane = 0; i < audible; i++, lane++) target[i] += (float)y[lane];
    }

    /// <summary>Adds the short knock of finger, mallet or tongue: noise around one frequency.</summary>
    protected static void AddKnock(Span<float> target, double frequency, double damping, double level, double seconds, SeededRandom random)
    {
        BandFilter filter = default;
        int frames = Math.Min(target.Length, Sound.FramesIn(seconds));
        for (int i = 0; i < frames; i++)
        {
            double left = 1 - i / (double)frames;
            filter.Next(random.Noise(), frequency, damping);
            target[i] += (float)(filter.Band * level * left * left);
        }
    }

    protected static void FadeIn(Span<float> sound, double seconds)
    {
        int frames = Math.Min(sound.Length, Sound.FramesIn(seconds));
        for (int i = 0; i < frames; i++) sound[i] *= i / (float)frames;
    }

    protected static void FadeOut(Span<float> sound, double seconds)
    {
        int frames = Math.Min(sound.Length, Sound.FramesIn(seconds));
        for (int i = 0; i < frames; i++) sound[^(i + 1)] *= i / (float)frames;
    }
}
