using System.Globalization;

namespace ContentBuild.Sound;

/// <summary>
/// Turns the text of one bar into notes:
/// <list type="bullet">
/// <item><c>c5:1.5 d5:.5 e5</c>: notes with their beats; without a length the one before holds on (at first 1).</item>
/// <item><c>1 5 8 10</c>: steps of the current chord; <c>b</c> is its bass, <c>*</c> the whole chord.</item>
/// <item><c>1+5</c>: together; <c>r</c>: rest; <c>_</c>: the note before goes on; <c>!</c> louder, <c>?</c> softer.</item>
/// <item><c>x..x..x.</c>: strokes (x, X loud, o soft) evenly over the bar, for percussion.</item>
/// <item><c>=melody+12</c>: what that part plays, moved by half steps; <c>=melody under</c>: a second voice below it.</item>
/// <item><c>-</c>: nothing.</item>
/// </list>
/// </summary>
internal sealed class NoteWriter(Score score, Part part)
{
    private const double PLAIN_FORCE = 0.72;

    private int[]? lastVoicing;
    private int lastBass = part.Lowest;

    public void WriteBar(string bar, double start)
    {
        if (bar is "-" or "") return;

        if (bar.StartsWith('=')) Copy(bar[1..], start);
        else if (bar.All(character => "xXo.".Contains(character))) WriteStrokes(bar, start);
        else WriteNotes(bar.Split(' '), start);
    }

    private void WriteStrokes(string strokes, double start)
    {
        double step = score.BeatsPerBar / (double)strokes.Length;
        for (int i = 0; i < strokes.Length; i++)
        {
            if (strokes[i] != '.')
            {
                double force = strokes[i] switch { 'X' => 0.95, 'o' => 0.45, _ => PLAIN_FORCE };
                part.Notes.Add(new Note(start + i * step, step, 60, force, Written: false));
            }
        }
    }

    private void WriteNotes(string[] tokens, double start)
    {
        (double beat, double length) = (start, 1.0);
        foreach (string token in tokens)
        {
            string body = token.TrimEnd('!', '?');
            double force = PLAIN_FORCE + 0.2 * token.Count(c => c == '!') - 0.2 * token.Count(c => c == '?');
            string[] halves = body.Split(':');
            length = halves.Length == 2 ? double.Parse(halves[1], CultureInfo.InvariantCulture) : length;
            if (halves[0] == "_") part.Notes[^1] = part.Notes[^1] with { Length = part.Notes[^1].Length + length };
            else if (halves[0] != "r")
            {
                // The first beat carries the bar; what falls between the beats is lighter.
                double place = (beat - start) % 1 > 0.01 ? -0.06 : beat == start ? 0.05 : 0;
                Write(halves[0], beat, length, Math.Clamp(force + place, 0.1, 1));
            }

            beat += length;
        }

        if (Math.Abs(beat - start - score.BeatsPerBar) > 0.01) throw new FormatException($"{beat - start:0.##} beats instead of {score.BeatsPerBar}");
    }

    private void Write(string body, double beat, double length, double force)
    {
        Chord chord = score.ChordAt(beat);
        if (body == "*")
        {
            lastVoicing = chord.Voice(part.Lowest, part.Voices, lastVoicing);
            part.Notes.AddRange(lastVoicing.Select(note => new Note(beat, length, note, force, Written: false)));
            return;
        }

        foreach (string name in body.Split('+'))
        {
            int? written = Pitch.TryRead(name);
            part.Notes.Add(new Note(beat, length, written ?? FollowChord(name, chord), force, written.HasValue));
        }
    }

    private int FollowChord(string step, Chord chord)
    {
        if (step == "b")
        {
            // A bass line walks: of the two octaves at hand it takes the nearer.
            int low = AtOrAbove(part.Lowest, chord.Bass);
            return lastBass = low + 12 - lastBass < lastBass - low ? low + 12 : low;
        }

        return int.TryParse(step, CultureInfo.InvariantCulture, out int number)
            ? AtOrAbove(part.Lowest, chord.Root) + chord.Interval(number)
            : throw new FormatException($"'{step}' is neither a note nor a step of the chord");
    }

    private void Copy(string source, double start)
    {
        bool under = source.EndsWith(" under", StringComparison.Ordinal);
        string name = source.Split(' ', '+', '-')[0];
        int shift = under || source == name ? 0 : int.Parse(source[name.Length..], CultureInfo.InvariantCulture);
        Part other = score.Parts.Find(candidate => candidate.Name == name) ?? throw new FormatException($"there is no part '{name}'");
        foreach (Note? note in other.Notes.Where(note => note.Beat >= start && note.Beat < start + score.BeatsPerBar).ToList())
        {
            int pitch = under ? NextChordNoteBelow(note) : note.Pitch + shift;
            part.Notes.Add(note with { Pitch = pitch, Written = false });
        }
    }

    private int NextChordNoteBelow(Note note)
    {
        Chord chord = score.ChordAt(note.Beat);
        int pitch = note.Pitch - 3;
        while (!chord.Contains(pitch)) pitch--;

        return pitch;
    }

    private static int AtOrAbove(int lowest, int pitchClass) => lowest + (((pitchClass - lowest) % 12) + 12) % 12;
}
