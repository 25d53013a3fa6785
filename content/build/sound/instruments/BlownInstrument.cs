
/*
 * Plays a held note as a sum of harmonics with a band of noise for the breath. Play works in
 * blocks of STEP samples: for the end of each it asks StrengthAt and PitchAt for loudness and
 * pitch, mixes the soft and loud tables into harmonic levels, and lets the oscillator lead from
 * the previous values to the new ones. The instruments differ only in their tables and four
 * numbers, and Play keeps its state in locals, so one instance can serve many notes.
 */
namespace ContentBuild.Sound;

/// <summary>
/// Flute, whistling, clarinet, horn and a synthesiser: a steady breath whose strength decides how many harmonics
/// sound, with vibrato that sets in late.
/// </summary>
public sealed class BlownInstrument(float[] soft, float[] loud) : Instrument
{
    private const int STEP = 96;
    private const double VIBRATO_RATE = 5.1;
    public static BlownInstrument Flute { get; } = new([1, 0.25f, 0.1f, 0.03f, 0.01f], [1, 0.55f, 0.32f, 0.14f, 0.08f, 0.04f, 0.02f])
    {
        Attack = 0.05,
        Release = 0.11,
        Vibrato = 0.0055,
        Breath = 0.11,
    };

    public static BlownInstrument Whistle { get; } = new([1, 0.02f], [1, 0.06f, 0.015f])
    {
        Attack = 0.045,
        Release = 0.09,
        Vibrato = 0.008,
        Breath = 0.07,
    };

    /// <summary>
    /// Breath is not set and stays 0, so this one sounds without air.
    /// </summary>
    public static BlownInstrument Synth { get; } = new(
        [1, 0.45f, 0.28f, 0.15f, 0.08f], [1, 0.62f, 0.46f, 0.34f, 0.25f, 0.18f, 0.12f, 0.07f, 0.04f])
    {
        Attack = 0.012,
        Release = 0.13,
        Vibrato = 0.005,
    };

    /// <summary>
    /// The first, third and fifth harmonics outweigh their even neighbours, which gives the hollow
    /// tone.
    /// </summary>
    public static BlownInstrument Clarinet { get; } = new(
        [1, 0.02f, 0.3f, 0.02f, 0.07f, 0.01f], [1, 0.05f, 0.72f, 0.06f, 0.3f, 0.05f, 0.12f, 0.03f, 0.05f])
    {
        Attack = 0.035,
        Release = 0.08,
        Vibrato = 0.0015,
        Breath = 0.012,
    };

    public static BlownInstrument Horn { get; } = new(
        [1, 0.5f, 0.2f, 0.08f, 0.03f], [0.8f, 0.9f, 0.75f, 0.55f, 0.4f, 0.28f, 0.19f, 0.12f, 0.08f, 0.05f, 0.03f, 0.02f])
    {
        Attack = 0.03,
        Release = 0.09,
        Vibrato = 0.002,
        Breath = 0.004,
    };

    public double Attack { get; init; }
    /// <summary>
    /// Seconds of fading after the player lets go; Play makes the sound longer by this much.
    /// </summary>
    public double Release { get; init; }
    /// <summary>Largest swing of the pitch as a share of it.</summary>
    public double Vibrato { get; init; }
    public double Breath { get; init; }

    public override float[] Play(double pitch, double seconds, double force, SeededRandom random)
    {
        float[] sound = new float[Sound.FramesIn(seconds + Release)];
        HarmonicOscillator oscillator = new();
        BandFilter air = default;
        // The loud table decides how many harmonics there are; where the soft one is shorter, its
        // missing entries count as 0.
        int harmonics = loud.Length;
        (float[]? levels, float[]? next) = (new float[harmonics], new float[harmonics]);
        double lastPitch = PitchAt(0);
        for (int at = 0; at < sound.Length; at += STEP)
        {
            Span<float> block = sound.AsSpan(at, Math.Min(STEP, sound.Length - at));
            // Time at the block's end, because next holds the levels reached there. For a shorter
            // last block it lies beyond the sound, where the fall is held at 0.
            double time = (at + STEP) / (double)Sound.RATE;
            double strength = StrengthAt(time);
            for (int k = 0; k < harmonics; k++)
            {
                float quiet = k < soft.Length ? soft[k] : 0;
                // Strength already contains force, so force counts twice in the mix. At force 0.5
                // and full strength 0.5 the mix is a quarter: the flute's second harmonic is 0.25
                // + 0.3 * 0.25 = 0.325 before scaling.
                next[k] = (float)(0.32 * strength * (quiet + (loud[k] - quiet) * strength * force));
            }

            double nextPitch = PitchAt(time);
            oscillator.Add(block, lastPitch, nextPitch, levels, next);
            for (int i = 0; i < block.Length; i++)
            {
                // The noise sits an octave above the note, at most at 6000 Hz, and is 2.2 times as
                // strong in the first 0.08 seconds, as the breath catches.
                air.Next(random.Noise(), Math.Min(pitch * 2, 6000), 0.7);
                block[i] += (float)(air.Band * Breath * strength * (time < 0.08 ? 2.2 : 1));
            }

            (levels, next) = (next, levels);
            lastPitch = nextPitch;
        }

        return sound;

        double StrengthAt(double time)
        {
            double rise = Math.Min(time / Attack, 1);
            double fall = Math.Clamp((seconds + Release - time) / Release, 0, 1);
            double swell = 0.9 + 0.1 * Math.Sin(Math.PI * Math.Clamp(time / seconds, 0, 1));
            // The rise is an S-curve without corners: halfway through Attack it is 0.5. The
            // vibrato also moves the loudness, seven times as far as the pitch.
            return force * rise * rise * (3 - 2 * rise) * fall * fall * swell * (1 + 7 * Swing(time));
        }

        // Players reach the note from a hair below.
        double PitchAt(double time) => pitch * (1 + Swing(time) - 0.012 * Math.Exp(-time / 0.018));

        // Nothing until 0.22 seconds, then growing to the full swing at 0.57, so short notes stay
        // straight.
        double Swing(double time) => Vibrato * Math.Clamp((time - 0.22) / 0.35, 0, 1) * Math.Sin(2 * Math.PI * VIBRATO_RATE * time);
    }
}
