namespace ContentBuild.Sound;

/// <summary>
/// Finds the wrong notes that nobody hears in a text file. A written note may stand outside its chord only
/// when it is short, or when it moves on by a step into the harmony.
/// </summary>
public static class HarmonyFaults
{
    public static IEnumerable<string> Find(Score score) =>
        WrongNotes(score).Concat(Clashes(score)).Concat(score.Under is { } under ? Differences(score, under) : []);

    private static IEnumerable<string> WrongNotes(Score score)
    {
        foreach (Part part in score.Parts)
        {
            var notes = part.Notes.Where(note => note.Written).OrderBy(note => note.Beat).ToList();
            for (int i = 0; i < notes.Count; i++)
            {
                Note note = notes[i];
                Chord chord = score.ChordAt(note.Beat);
                Note next = i + 1 < notes.Count ? notes[i + 1] : notes[0];
                int bar = (int)(note.Beat / score.BeatsPerBar) + 1;
                bool resolves = Math.Abs(next.Pitch - note.Pitch) is 1 or 2 && score.ChordAt(next.Beat).Contains(next.Pitch);
                if (note.Length >= 1 && !chord.Contains(note.Pitch) && !resolves)
                    yield return $"bar {bar}, {part.Name}: a long note outside {chord.Name} that does not resolve by a step";

                double pause = next.Beat - note.Beat - note.Length;
                if (pause is >= 0 and < 2 && Math.Abs(next.Pitch - note.Pitch) > 12)
                    yield return $"bar {bar}, {part.Name}: a leap of more than an octave";
            }
        }
    }

    /// <summary>A layer must have the chords of the piece it sounds over, bar for bar.</summary>
    private static IEnumerable<string> Differences(Score score, Score under)
    {
        if (score.Beats != under.Beats) yield return $"{score.Beats} beats over {under.Beats} of {under.Title}";

        for (int beat = 0; beat < Math.Min(score.Beats, under.Beats); beat++)
        {
            (string? chord, string? expected) = (score.ChordAt(beat).Name, under.ChordAt(beat).Name);
            if (chord != expected) yield return $"bar {beat / score.BeatsPerBar + 1}: {chord} over {expected} of {under.Title}";
        }
    }

    /// <summary>Two tunes may cross, but not rub against each other a half step apart for a beat or more.</summary>
    private static IEnumerable<string> Clashes(Score score)
    {
        List<Part> parts = [.. score.Parts, .. score.Under?.Parts ?? []];
        return from i in Enumerable.Range(0, score.Parts.Count)
               from j in Enumerable.Range(i + 1, parts.Count - i - 1)
               from note in parts[i].Notes.Where(note => note.Written)
               from other in parts[j].Notes.Where(other => other.Written)
               let together = Math.Min(note.Beat + note.Length, other.Beat + other.Length) - Math.Max(note.Beat, other.Beat)
               where together >= 1 && Math.Abs(note.Pitch - other.Pitch) is 1 or 13
               select $"bar {(int)(note.Beat / score.BeatsPerBar) + 1}: {parts[i].Name} and {parts[j].Name} rub against each other";
    }
}
