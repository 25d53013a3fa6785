
/*
 * Makes drums, shakers, claps and small metal or wood from a few recipes. Each instrument wraps a
 * function of force and random source, and Play hands over to it. The recipes build their own
 * array and layer sines, ringing modes and knocks into it with the helpers of Instrument; fades
 * come at chosen points between the layers, so the order of those calls shapes the sound.
 */
namespace ContentBuild.Sound;

/// <summary>Unpitched instruments: each is one recipe of ringing modes and filtered noise.</summary>
public sealed class Percussion(Func<double, SeededRandom, float[]> strike) : Instrument
{
    public static Percussion Kick { get; } = new((force, random) => Drum(120, 52, 0.2, 0.9, force, random));
    public static Percussion Tom { get; } = new((force, random) => Drum(190, 120, 0.28, 0.6, force, random));
    public static Percussion Shaker { get; } = new((force, random) => Grains(6800, 0.5, 0.014, 0.055, 1.8 * force, random));
    public static Percussion Brush { get; } = new((force, random) => Grains(3200, 1.2, 0.004, 0.13, 0.8 * force, random));
    public static Percussion Snap { get; } = new(Fingers);
    public static Percussion Clap { get; } = new(Hands);
    public static Percussion Tambourine { get; } = new(Jingles);
    /// <summary>
    /// The pairs are modes: pitch in hertz and level in dB. The first one is the reference for the
    /// ringing times and for the knock.
    /// </summary>
    public static Percussion Triangle { get; } =
        new((force, random) => Ring(force, random, 1.4, -22, (1480, 0), (3920, -3), (5230, -6), (7650, -8), (9480, -12)));
    public static Percussion WoodBlock { get; } =
        new((force, random) => Ring(force, random, 0.07, -6, (980, 0), (1630, -8), (2540, -14)));

    /// <summary>
    /// Pitch and seconds have no effect: the recipe alone decides how high and how long it sounds.
    /// </summary>
    public override float[] Play(double pitch, double seconds, double force, SeededRandom random) => strike(force, random);

    private static float[] Drum(double from, double to, double seconds, double level, double force, SeededRandom random)
    {
        float[] sound = new float[Sound.FramesIn(seconds)];
        double phase = 0.0;
        for (int i = 0; i < sound.Length; i++)
        {
            double t = i / (double)sound.Length;
            // The phase is summed up step by step because the pitch glides; computing it from the
            // time alone would bend the glide. The kick falls from 120 Hz to about 53 halfway
            // through.
            phase += 2 * Math.PI * (to + (from - to) * Math.Exp(-t * 9)) / Sound.RATE;
            sound[i] = (float)(Math.Sin(phase) * level * force * Math.Pow(1 - t, 2.2));
        }

        // Fades in before the knock is added, so the knock keeps its hard edge.
        FadeIn(sound, 0.002);
        AddKnock(sound, 900, 1, 0.05 * force, 0.01, random);
        return sound;
    }

    private static float[] Grains(double frequency, double width, double attack, double seconds, double level, SeededRandom random)
    {
        float[] sound = new float[Sound.FramesIn(seconds)];
        BandFilter filter = default;
        for (int i = 0; i < sound.Length; i++)
        {
            double time = i / (double)Sound.RATE;
            filter.Next(random.Noise(), frequency, width);
            // A straight rise, then a curved fall to 0 at the end; attack must be shorter than
            // seconds.
            double envelope = time < attack ? time / attack : Math.Pow(1 - (time - attack) / (seconds - attack), 2.5);
            sound[i] = (float)(filter.Band * level * envelope);
        }

        return sound;
    }

    private static float[] Fingers(double force, SeededRandom random)
    {
        float[] sound = new float[Sound.FramesIn(0.09)];
        AddKnock(sound, 1900, 0.35, 1.8 * force, 0.008, random);
        // The second, stronger knock starts 0.011 seconds later: the slice writes into the same
        // array at an offset.
        AddKnock(sound.AsSpan(Sound.FramesIn(0.011)), 2300, 0.4, 3.4 * force, 0.06, random);
        return sound;
    }

    /// <summary>A few people clapping: never quite together.</summary>
    private static float[] Hands(double force, SeededRandom random)
    {
        float[] sound = new float[Sound.FramesIn(0.16)];
        // Only the last clap, at 0.026 seconds, gets the long tail of 0.12; it ends at 0.146,
        // within the array.
        foreach (double late in new[] { 0, 0.009, 0.017, 0.026 })
            AddKnock(sound.AsSpan(Sound.FramesIn(late)), random.Between(1100, 1500), 0.6, 1.3 * force, late > 0.02 ? 0.12 : 0.012, random);

        return sound;
    }

    private static float[] Jingles(double force, SeededRandom random)
    {
        float[] sound = Grains(8200, 0.4, 0.002, 0.16, 1.5 * force, random);
        foreach (double pitch in new[] { 5150.0, 6480, 7730, 9100 }) AddRinging(sound, pitch * random.Between(0.99, 1.01), 0.08 * force, 0.22);

        // The jingles ring for 0.22 seconds but the array ends at 0.16, so without this fade they
        // would break off with a click.
        FadeOut(sound, 0.03);
        return sound;
    }

    /// <summary>
    /// Higher modes die sooner, by the root of the pitch ratio: the triangle's 5230 Hz rings 1.4 *
    /// 0.53 = 0.74 seconds against 1.4 for its first mode.
    /// </summary>
    private static float[] Ring(double force, SeededRandom random, double seconds, double knock, params (double Pitch, double Level)[] modes)
    {
        float[] sound = new float[Sound.FramesIn(seconds * 1.1)];
        foreach ((double pitch, double level) in modes)
            AddRinging(sound, pitch, 0.3 * force * Sound.Gain(level), seconds * Math.Pow(modes[0].Pitch / pitch, 0.5));

        FadeIn(sound, 0.0005);
        AddKnock(sound, modes[0].Pitch * 2, 0.8, force * Sound.Gain(knock), 0.006, random);
        FadeOut(sound, 0.01);
        return sound;
    }
}
