namespace ContentBuild.Sound;

/// <summary>One player: instrument, place on the stage and the notes to play.</summary>
public sealed class Part(string name, string instrument, Settings settings)
{
    public string Name => name;
    public string Instrument => instrument;
    public double Volume { get; } = settings.Number("volume", -6);
    public double Pan { get; } = settings.Number("pan", 0);
    /// <summary>Share of the sound that reaches the room.</summary>
    public double Room { get; } = settings.Number("room", 0.25);
    /// <summary>The lowest note used when notes follow from the chord.</summary>
    public int Lowest { get; } = Pitch.TryRead(settings.Text("from", "c4")) ?? throw new FormatException("'from' should be a note");
    public int Voices { get; } = (int)settings.Number("voices", 3);
    /// <summary>Seconds between the notes of a strummed chord.</summary>
    public double Strum { get; } = settings.Number("strum", 0);
    public List<Note> Notes { get; } = [];
}

/// <summary>One note of one part; times and lengths in beats.</summary>
/// <param name="Pitch">As in <see cref="Music.Pitch"/>; 60 for unpitched instruments.</param>
/// <param name="Written">True when the score names the pitch, false when it follows from the chord.</param>
public sealed record Note(double Beat, double Length, int Pitch, double Force, bool Written);
