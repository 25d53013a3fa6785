namespace ContentBuild.Sound;

/// <summary>A piece of music as it is played: form and chord steps are resolved into notes.</summary>
public sealed class Score
{
    public string Title { get; set; } = "";
    public double Tempo { get; set; } = 100;
    public int BeatsPerBar { get; set; } = 4;
    /// <summary>How late the second half of each beat comes, as a share of the beat.</summary>
    public double Swing { get; set; }
    /// <summary>Loudness of the finished piece in LUFS.</summary>
    public double Level { get; set; } = -22;
    /// <summary>Seconds until the room is silent.</summary>
    public double Room { get; set; } = 1.6;
    public bool Loops { get; set; } = true;
    /// <summary>The piece that this one is faded in over; none for a piece that stands alone.</summary>
    public Score? Under { get; set; }
    public double Beats { get; set; }
    public List<Part> Parts { get; } = [];
    public List<ChordChange> Chords { get; } = [];
    public double Seconds => Beats * 60 / Tempo;

    public Chord ChordAt(double beat) => Chords.Last(change => change.Beat <= beat + 0.001).Chord;
}

public sealed record ChordChange(double Beat, Chord Chord);
