/*
 * Holds a sound as two arrays of equal length, left and right, at 48000 frames per second, and
 * gives the tools to mix it. Both Add methods go through AddTo, once per channel, which lays new
 * samples over what is there. Scale, MakeMono and SoftLimit change the arrays in place, while
 * Slice returns a new sound. Adding sets no limit, so sums can go beyond 1 until SoftLimit bends
 * them back.
 */
using System.Numerics;

namespace ContentBuild.Sound;

/// <summary>Stereo sound under construction.</summary>
public sealed class Sound(int frames)
{
    public const int RATE = 48000;
    public float[] Left { get; } = new float[frames];
    public float[] Right { get; } = new float[frames];
    public int Frames => Left.Length;

    public static int FramesIn(double seconds) => (int)Math.Round(seconds * RATE);

    public static float Gain(double decibels) => (float)Math.Pow(10, decibels / 20);
    /// <summary>
    /// Adds a mono sound. With <paramref name="wrap"/>, what runs over the end goes on at the beginning,
    /// which makes a loop seamless.
    /// </summary>
    public void Add(ReadOnlySpan<float> mono, int at, double gain, double pan, bool wrap)
    {
        // Pan becomes an angle from 0 to a quarter turn, so that the power stays even from side to
        // side. At pan 0, cosine times root two is 1 and both channels get the plain gain; at −1
        // the left gets 1.41 times it and the right nothing.
        double angle = (Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4;
        AddTo(Left, mono, at, (float)(gain * Math.Cos(angle) * Math.Sqrt(2)), wrap);
        AddTo(Right, mono, at, (float)(gain * Math.Sin(angle) * Math.Sqrt(2)), wrap);
    }

    public void Add(Sound other, double gain)
    {
        AddTo(Left, other.Left, 0, (float)gain, wrap: false);
        AddTo(Right, other.Right, 0, (float)gain, wrap: false);
    }

    public void Scale(double gain)
    {
        for (int i = 0; i < Frames; i++)
        {
            Left[i] *= (float)gain;
            Right[i] *= (float)gain;
        }
    }

    public void MakeMono()
    {
        for (int i = 0; i < Frames; i++) Left[i] = Right[i] = (Left[i] + Right[i]) / 2;
    }

    /// <summary>A copy of a part; what lies behind the end is silence.</summary>
    public Sound Slice(int from, int frames)
    {
        int kept = Math.Min(frames, Frames - from);
        Sound part = new(frames);
        Array.Copy(Left, from, part.Left, 0, kept);
        Array.Copy(Right, from, part.Right, 0, kept);
        return part;
    }

    /// <summary>Bends everything above the knee towards, and never over, the ceiling.</summary>
    public void SoftLimit(float knee = 0.6f, float ceiling = 0.85f)
    {
        foreach (float[]? channel in new[] { Left, Right })
        {
            for (int i = 0; i < channel.Length; i++)
            {
                float level = MathF.Abs(channel[i]);
                if (level > knee)
                {
                    // Tanh starts with slope 1, so the curve leaves the knee without a kink: with
                    // the defaults, 1.0 becomes 0.6 + 0.25 × tanh(1.6), about 0.83.
                    float room = ceiling - knee;
                    channel[i] = MathF.CopySign(knee + room * MathF.Tanh((level - knee) / room), channel[i]);
                }
            }
        }
    }

    private static void AddTo(Span<float> channel, ReadOnlySpan<float> mono, int at, float gain, bool wrap)
    {
        // A negative start drops the samples before frame 0, with wrap too.
        if (at < 0) mono = mono[Math.Min(-at, mono.Length)..];
        at = Math.Max(at, 0);
        if (wrap) at %= channel.Length;
        // With wrap, 25 samples from frame 4 of 10 go in as 6, 10 and 9.
        while (mono.Length > 0 && at < channel.Length)
        {
            int count = Math.Min(mono.Length, channel.Length - at), i = 0;
            Span<float> target = channel.Slice(at, count);
            for (; i + Vector<float>.Count <= count; i += Vector<float>.Count)
                (new Vector<float>(target[i..]) + new Vector<float>(mono[i..]) * gain).CopyTo(target[i..]);
            for (; i < count; i++) target[i] += mono[i] * gain;
            if (!wrap) return;
            mono = mono[count..];
            at = 0;
        }
    }
}
