
namespace ContentBuild.Sound;

/// <summary>
/// Plucked strings. The plucking point decides which harmonics sound, the finger how many; upper harmonics
/// die sooner, and two nearly equal vibrations of each string give the tone its life.
/// </summary>
public sealed class PluckedInstrument : Instrument
{
    private const double LISTED_PITCH = 261.63;
    public static PluckedInstrument Harp { get; } = new()
    {
        PluckPoint = 0.31,
        Brightness = 5200,
        Ring = 3.2,
        UpperFade = 0.28,
        BodyPitch = 190,
        BodyLevel = 0.08,
        Release = 0.6,
    };

    public static PluckedInstrument Ukulele { get; } = new()
    {
        PluckPoint = 0.23,
        Brightness = 5000,
        Ring = 2,
        UpperFade = 0.3,
        BodyPitch = 380,
        BodyLevel = 0.16,
        Release = 0.12,
    };

    public static PluckedInstrument Guitar { get; } = new()
    {
        PluckPoint = 0.27,
        Brightness = 2900,
        Ring = 2.8,
        UpperFade = 0.32,
        BodyPitch = 130,
        BodyLevel = 0.2,
        Release = 0.15,
    };

    public static PluckedInstrument Pizzicato { get; } = new()
    {
        PluckPoint = 0.18,
        Brightness = 3800,
        Ring = 0.5,
        UpperFade = 0.3,
        BodyPitch = 280,
        BodyLevel = 0.25,
        Release = 0.15,
    };

    public static PluckedInstrument Bass { get; } = new()
    {
        PluckPoint = 0.24,
        Brightness = 1100,
        Ring = 1.5,
        UpperFade = 0.35,
        BodyPitch = 110,
        BodyLevel = 0.2,
        Release = 0.09,
    };

    /// <summary>Where the finger plucks, as a share of the string's length.</summary>
    public double PluckPoint { get; init; }
    /// <summary>Frequency in hertz from which the harmonics get clearly weaker.</summary>
    public double Brightness { get; init; }
    /// <summary>Time to −60 dB of middle C's fundamental.</summary>
    public double Ring { get; init; }
    /// <summary>How much sooner each further harmonic dies.</summary>
    public double UpperFade { get; init; }
    public double BodyPitch { get; init; }
    public double BodyLevel { get; init; }
    /// <summary>Seconds that the string needs to fall silent once the player lets go.</summary>
    public double Release { get; init; }

    public override float[] Play(double pitch, double seconds, double force, SeededRandom random)
    {
        double ring = Ring * Math.Pow(LISTED_PITCH / pitch, 0.5);
        int frames = Sound.FramesIn(Math.Min(ring * 1.1, seconds + Release));
        float[] sound = new float[frames];
        double bright = Brightness * (0.6 + 0.5 * force);
        for (int k = 1; k * pitch < 12000; k++)
        {
            double level = Math.Sin(Math.PI * k * PluckPoint) / k * Math.Exp(-k * pitch / bright) * Math.Exp(pitch / bright);
            if (Math.Abs(level) < 0.0005) continue;

            double harmonic = pitch * k * Math.Sqrt(1 + 0.00008 * k * k);
            double fade = ring / (1 + UpperFade * (k - 1));
            AddRinging(sound, harmonic, 0.42 * force * level, fade);
            AddRinging(sound, harmonic * 1.0011, 0.12 * force * level, fade * 1.4);
        }

        FadeIn(sound, 0.0012);
        AddKnock(sound, BodyPitch, 0.5, BodyLevel * force, 0.05, random);
        FadeOut(sound, Math.Min(Release, frames / (double)Sound.RATE));
        return sound;
    }
}
