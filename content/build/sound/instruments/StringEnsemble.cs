
/*
 * Adds up several players of the same note in one array. Each has an oscillator, a detuning and a
 * vibrato of its own, drawn at random, and goes through the whole note in blocks of STEP samples
 * before the next begins. The slow beating between them makes the sound of a group.
 */
namespace ContentBuild.Sound;

/// <summary>Several players of one note, each a little off in pitch and moving on its own: bowed strings and the soft pad.</summary>
public sealed class StringEnsemble : Instrument
{
    private const int STEP = 192;
    public static StringEnsemble Strings { get; } = new() { Players = 4, Brightness = 3400, Attack = 0.12, Release = 0.3 };
    public static StringEnsemble Pad { get; } = new() { Players = 3, Brightness = 1300, Attack = 0.45, Release = 0.9 };
    public override bool IsWide => true;
    public int Players { get; init; }
    public double Brightness { get; init; }
    public double Attack { get; init; }
    public double Release { get; init; }

    public override float[] Play(double pitch, double seconds, double force, SeededRandom random)
    {
        float[] sound = new float[Sound.FramesIn(seconds + Release)];
        // Takes at most 60 % of the note, so short notes still reach full strength: a pad held for
        // 0.3 seconds rises in 0.18 instead of 0.45.
        double attack = Math.Min(Attack, seconds * 0.6);
        for (int player = 0; player < Players; player++)
        {
            HarmonicOscillator oscillator = new();
            double detune = 1 + random.Between(-0.0035, 0.0035);
            (double rate, double phase) = (random.Between(4.2, 5.6), random.Between(0, 6.28));
            float[] levels = new float[32];
            float[] next = new float[32];
            double lastPitch = pitch * detune;
            for (int at = 0; at < sound.Length; at += STEP)
            {
                double time = (at + STEP) / (double)Sound.RATE;
                double rise = Math.Min(time / attack, 1);
                double fall = Math.Clamp((seconds + Release - time) / Release, 0, 1);
                // Shared out among the players, so that adding one thickens the sound without
                // raising the sum of their levels.
                double strength = 0.3 / Players * force * Math.Sin(rise * Math.PI / 2) * fall * fall;
                // Upper harmonics open up as the bow digs in: the brightness factor grows from 0.7
                // to 1.2 at full force.
                for (int k = 0; k < next.Length; k++)
                    next[k] = (float)(strength / (k + 1) * Math.Exp(-k * pitch / (Brightness * (0.7 + 0.5 * rise * force))));

                double nextPitch = pitch * detune * (1 + 0.0025 * Math.Sin(2 * Math.PI * rate * time + phase));
                oscillator.Add(sound.AsSpan(at, Math.Min(STEP, sound.Length - at)), lastPitch, nextPitch, levels, next);
                (levels, next) = (next, levels);
                lastPitch = nextPitch;
            }
        }

        return sound;
    }
}
