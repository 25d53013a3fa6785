
/*
 * Renders each part to a sound of its own, adds it to the mix and, scaled by its Room, to a shared
 * feed for one reverb. The mix with its reverb is then measured, brought to the score's level and
 * limited. Within a part, notes are grouped by beat, slightly delayed and played from a small
 * store of samples.
 */
namespace ContentBuild.Sound;

/// <summary>Lets the parts of a score play together in one room.</summary>
public static class ScoreRenderer
{
    private const double TAIL_SECONDS = 3;
    /// <summary>Nobody plays a note twice in the same way.</summary>
    private const int VERSIONS = 3;

    /// <param name="balance">Takes how loud each part is while it plays, in LUFS; a tune should lead by 4 or more.</param>
    public static Sound Render(Score score, Dictionary<string, double>? balance = null)
    {
        // A looping piece lasts exactly its beats so that its end meets its start; others get time
        // to ring out.
        int frames = Sound.FramesIn(score.Seconds + (score.Loops ? 0 : TAIL_SECONDS));
        Sound sound = new(frames), toRoom = new(frames);
        foreach (Part part in score.Parts)
        {
            Sound played = Play(score, part, frames);
            balance?.Add(part.Name, Loudness.OfPiece(played));
            sound.Add(played, 1);
            toRoom.Add(played, part.Room);
        }
        sound.Add(new Reverb(score.Room).Process(toRoom, score.Loops), 1);
        double change = score.Level - Loudness.OfPiece(sound);
        // The parts were measured before the final gain, so they shift with it: a mix at -26 for a
        // level of -22 adds 4 to each.
        foreach (Part part in score.Parts)
            if (balance is not null) balance[part.Name] += change;
        sound.Scale(Sound.Gain(change));
        sound.SoftLimit();
        return sound;
    }

    private static Sound Play(Score score, Part part, int frames)
    {
        Sound sound = new(frames);
        Instrument instrument = Orchestra.Find(part.Instrument);
        // One generator serves both the delays and the instrument, so an extra draw anywhere
        // changes what follows in this part.
        SeededRandom random = new(score.Title + part.Name);
        Dictionary<(int Pitch, double Length, double Force, int Side), List<float[]>> played = [];
        int turn = 0;
        float gain = Sound.Gain(part.Volume);
        foreach (IGrouping<double, Note> chord in part.Notes.GroupBy(note => note.Beat))
        {
            // People are never quite together.
            double late = random.Between(0, 0.008);
            // Lowest note first, each later by Strum: with 0.02 the third note comes 0.04 s after
            // the first.
            foreach (Note? note in chord.OrderBy(note => note.Pitch))
            {
                int at = Sound.FramesIn(Seconds(score, note.Beat) + late);
                late += part.Strum;
                if (instrument.IsWide)
                {
                    // Two separate takes, left and right; 0.7 each keeps their joint power near
                    // that of one, 2 × 0.49 = 0.98.
                    sound.Add(Sample(note, 0), at, gain * 0.7, Math.Max(-1, part.Pan - 0.7), score.Loops);
                    sound.Add(Sample(note, 1), at, gain * 0.7, Math.Min(1, part.Pan + 0.7), score.Loops);
                }
                else sound.Add(Sample(note, 0), at, gain, part.Pan, score.Loops);
            }
        }

        return sound;

        float[] Sample(Note note, int side)
        {
            (int Pitch, double Length, double, int side) key = (note.Pitch, note.Length, Math.Round(note.Force, 1), side);
            if (!played.TryGetValue(key, out List<float[]>? versions)) played[key] = versions = [];
            // The first three uses make new takes; later ones rotate through them, with one turn
            // counter for all keys.
            if (versions.Count == VERSIONS) return versions[turn++ % VERSIONS];
            versions.Add(instrument.Play(Pitch.Frequency(note.Pitch), note.Length * 60 / score.Tempo, Math.Round(note.Force, 1), random));
            return versions[^1];
        }
    }

    private static double Seconds(Score score, double beat)
    {
        // Only notes halfway through a beat swing: at tempo 100 and swing 0.16, beat 2.5 sounds at
        // 1.596 s instead of 1.5, while 2.75 stays put.
        bool offBeat = Math.Abs(beat - Math.Floor(beat) - 0.5) < 0.01;
        return (beat + (offBeat ? score.Swing : 0)) * 60 / score.Tempo;
    }
}
