
namespace ContentBuild.Sound;

/// <summary>
/// Bars, tines, bells and household objects: a handful of modes that ring and die away. Which ratios they
/// have is what makes wood sound like wood and glass like glass.
/// </summary>
public sealed class StruckInstrument(Mode[] modes) : Instrument
{
    /// <summary>Pitch at which the modes ring exactly as long as listed; higher notes ring shorter.</summary>
    private const double LISTED_PITCH = 523.25;
    public static StruckInstrument MusicBox { get; } = new(
        [new(1, 0, 2.4), new(1.0015, -12, 3), new(2, -20, 1), new(4, -9, 1.5), new(6.3, -17, 0.25), new(10.9, -15, 0.3), new(20.6, -24, 0.05)])
    {
        KnockPitch = 4200,
        KnockLevel = 0.12,
        Attack = 0.0008,
        HighNotesShorter = 0.55,
    };

    public static StruckInstrument Glockenspiel { get; } = new(
        [new(1, 0, 2.6), new(2.756, -6, 1.5), new(5.404, -8, 0.8), new(8.933, -14, 0.35), new(13.34, -22, 0.12)])
    {
        KnockPitch = 6000,
        KnockLevel = 0.15,
        Attack = 0.0008,
        HighNotesShorter = 0.5,
    };

    public static StruckInstrument Marimba { get; } = new(
        [new(1, 0, 0.75), new(3.93, -13, 0.22), new(9.6, -20, 0.08), new(16.5, -30, 0.03)])
    {
        KnockPitch = 1300,
        KnockLevel = 0.22,
        Attack = 0.0025,
        HighNotesShorter = 0.75,
    };

    public static StruckInstrument Kalimba { get; } = new(
        [new(1, 0, 1.3), new(1.002, -14, 1.8), new(2.0, -20, 0.6), new(3.01, -22, 0.35), new(5.6, -14, 0.16), new(13.2, -24, 0.04)])
    {
        KnockPitch = 1700,
        KnockLevel = 0.2,
        Attack = 0.0015,
        HighNotesShorter = 0.6,
    };

    public static StruckInstrument Celesta { get; } = new(
        [new(1, 0, 1.7), new(2, -24, 0.7), new(4.02, -17, 0.35), new(8.1, -30, 0.08)])
    {
        KnockPitch = 1500,
        KnockLevel = 0.06,
        Attack = 0.002,
        HighNotesShorter = 0.5,
    };

    public static StruckInstrument Bells { get; } = new(
        [new(0.5, -15, 3), new(1, 0, 2.6), new(1.003, -10, 3), new(2, -6, 1.9), new(2.99, -11, 1.2), new(4.17, -13, 0.7), new(5.43, -18, 0.4)])
    {
        KnockPitch = 3400,
        KnockLevel = 0.1,
        Attack = 0.0015,
        HighNotesShorter = 0.4,
    };

    public static StruckInstrument ElectricPiano { get; } = new(
        [new(1, 0, 2.4), new(1.002, -12, 2.8), new(2, -13, 1.4), new(3, -22, 0.8), new(7.1, -16, 0.18)])
    {
        KnockPitch = 900,
        KnockLevel = 0.1,
        Attack = 0.002,
        HighNotesShorter = 0.5,
    };

    public static StruckInstrument Xylophone { get; } = new(
        [new(1, 0, 0.5), new(3.0, -9, 0.22), new(6.1, -13, 0.1), new(10.2, -20, 0.05)])
    {
        KnockPitch = 3200,
        KnockLevel = 0.3,
        Attack = 0.001,
        HighNotesShorter = 0.5,
    };

    public double KnockPitch { get; init; } = 2000;
    public double KnockLevel { get; init; } = 0.1;
    public double Attack { get; init; } = 0.0005;
    /// <summary>0: all notes ring alike; 1: twice the pitch rings half as long.</summary>
    public double HighNotesShorter { get; init; } = 0.3;

    public override float[] Play(double pitch, double seconds, double force, SeededRandom random)
    {
        double stretch = Math.Pow(LISTED_PITCH / pitch, HighNotesShorter);
        float[] sound = new float[Sound.FramesIn(modes.Max(mode => mode.Ring) * stretch * 1.1 + 0.02)];
        foreach (Mode mode in modes)
        {
            // A soft stroke wakes the upper modes less.
            double softness = mode.Ratio > 1.5 ? (1 - force) * 10 : 0;
            AddRinging(sound, pitch * mode.Ratio, 0.5 * force * Sound.Gain(mode.Level - softness), mode.Ring * stretch);
        }

        FadeIn(sound, Attack);
        AddKnock(sound, KnockPitch, 0.8, KnockLevel * force * force, 0.012, random);
        FadeOut(sound, 0.02);
        return sound;
    }
}

/// <summary>One way a body vibrates: its pitch as a multiple of the lowest, its level in dB and its time to −60 dB.</summary>
public sealed record Mode(double Ratio, double Level, double Ring);
