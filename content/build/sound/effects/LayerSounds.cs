
/*
 * Turns one layer of a recipe into mono samples. EffectRenderer calls Make for each repetition of
 * a layer that is not a building block, and Make picks the method by the layer's kind. Each method
 * reads its own settings, with defaults for those left out, and multiplies its pitches by shift.
 * All random values come from the one generator passed in, so the order of the draws is part of
 * the result: moving one can change existing sounds. An unknown kind, colour, material or note
 * throws a FormatException, to which the renderer adds the file and line.
 */
namespace ContentBuild.Sound;

/// <summary>The kinds of sound that recipes are made of.</summary>
internal static class LayerSounds
{
    /// <summary>
    /// Frames between two updates of a tone's pitch and levels. The oscillator gets the values at
    /// both ends of each step.
    /// </summary>
    private const int STEP = 96;

    /// <summary>
    /// Relative strengths of a tone's partials, by the word that colour= takes. The length of an
    /// array sets how many levels the oscillator is given.
    /// </summary>
    private static readonly Dictionary<string, float[]> Colours = new()
    {
        ["pure"] = [1],
        ["soft"] = [1, 0.3f, 0.12f, 0.05f, 0.02f],
        ["hollow"] = [1, 0, 0.33f, 0, 0.2f, 0, 0.14f, 0, 0.11f],
        ["bright"] = [1, 0.5f, 0.33f, 0.25f, 0.2f, 0.17f, 0.14f, 0.12f, 0.11f, 0.1f, 0.09f, 0.08f],
    };

    /// <summary>
    /// The keys are the words that of= takes, so renaming one breaks the recipes that use it.
    /// </summary>
    private static readonly Dictionary<string, StruckInstrument> Materials = new()
    {
        ["wood"] = new([new(1, 0, 0.09), new(2.57, -5, 0.06), new(4.3, -10, 0.04), new(6.9, -16, 0.03)]) { KnockPitch = 2200, KnockLevel = 0.35 },
        ["glass"] = new([new(1, 0, 0.9), new(2.32, -5, 0.6), new(4.25, -9, 0.35), new(6.63, -14, 0.2)]) { KnockPitch = 6000, KnockLevel = 0.12 },
        ["cup"] = new([new(1, 0, 0.28), new(1.52, -4, 0.22), new(2.74, -6, 0.15), new(4.6, -11, 0.08)]) { KnockPitch = 4200, KnockLevel = 0.25 },
        ["metal"] = new([new(1, 0, 1.2), new(2.76, -3, 0.9), new(5.4, -6, 0.6), new(8.93, -10, 0.35), new(13.3, -16, 0.2)]) { KnockPitch = 7000, KnockLevel = 0.1 },
        ["plastic"] = new([new(1, 0, 0.05), new(1.9, -3, 0.035), new(3.4, -8, 0.02)]) { KnockPitch = 3200, KnockLevel = 0.3 },
        ["skin"] = new([new(1, 0, 0.22), new(1.59, -6, 0.14), new(2.14, -10, 0.1), new(2.65, -13, 0.08)]) { KnockPitch = 700, KnockLevel = 0.3 },
    };

    /// <param name="shift">Factor on every pitch of the recipe, for repetitions that climb or sink.</param>
    public static float[] Make(string kind, Settings settings, SeededRandom random, double shift) => kind switch
    {
        "tone" => Tone(settings, random, shift),
        "noise" => Noise(settings, random, shift),
        "strike" => Strike(settings, random, shift),
        "drop" => Drop(settings, random, shift),
        "notes" => Notes(settings, random, shift),
        "voice" => VoiceSound.Make(settings, random, shift),
        _ => throw new FormatException($"there is no kind of sound '{kind}'"),
    };

    /// <summary>A steady or gliding pitch.</summary>
    private static float[] Tone(Settings settings, SeededRandom random, double shift)
    {
        Curve pitch = settings.Curve("pitch", "440", random);
        double seconds = settings.Draw("time", 0.2, random);
        // Without a release setting the fall takes all the time after the attack: a tone of 0.2 s
        // rises for 0.004 s and falls for 0.196 s, with no steady part.
        Envelope envelope = new(settings, seconds, 0.004);
        (double wobble, double rate) = (settings.Draw("wobble", 0, random), settings.Draw("rate", 6, random));
        float[] colour = Find(Colours, settings.Text("colour", "pure"), "colour");
        float[] sound = new float[Sound.FramesIn(seconds)];
        // The levels start at zero, so the first step rises from silence.
        HarmonicOscillator oscillator = new();
        (float[]? levels, float[]? next) = (new float[colour.Length], new float[colour.Length]);
        double last = PitchAt(0);
        for (int at = 0; at < sound.Length; at += STEP)
        {
            // This is the end of the step, where the next one begins. The last step may be cut
            // short, so its time is held to the tone's length.
            double time = Math.Min((at + STEP) / (double)Sound.RATE, seconds);
            for (int k = 0; k < next.Length; k++) next[k] = (float)(0.5 * colour[k] * envelope.At(time));

            // The end of this step becomes the start of the next, which keeps pitch and levels
            // continuous. The two arrays swap places below, so that filling next doesn't overwrite
            // the levels still needed as the start.
            double pitchNow = PitchAt(time);
            oscillator.Add(sound.AsSpan(at, Math.Min(STEP, sound.Length - at)), last, pitchNow, levels, next);
            (levels, next, last) = (next, levels, pitchNow);
        }

        return sound;

        // The curve runs over the tone's whole length as 0 to 1, while the wobble runs in seconds.
        // A wobble of 0.05 moves the pitch 5 % up and down.
        double PitchAt(double time) =>
            shift * pitch.PitchAt(time / seconds) * (1 + wobble * Math.Sin(2 * Math.PI * rate * time));
    }

    /// <summary>Air: noise around a frequency that may move. Width 0.1 whistles, 0.5 blows, 2 hisses.</summary>
    private static float[] Noise(Settings settings, SeededRandom random, double shift)
    {
        Curve band = settings.Curve("band", "2000", random);
        Curve width = settings.Curve("width", "0.7", random);
        double seconds = settings.Draw("time", 0.3, random);
        // By default the noise swells for 30 % of its time and fades for the rest: 0.09 s and 0.21
        // s of 0.3 s.
        Envelope envelope = new(settings, seconds, seconds * 0.3);
        (double tremble, double rate) = (settings.Draw("tremble", 0, random), settings.Draw("rate", 12, random));
        float[] sound = new float[Sound.FramesIn(seconds)];
        (BandFilter first, BandFilter second) = (default(BandFilter), default(BandFilter));
        // Centre and width are read anew for each sample, so both can glide. With the defaults,
        // 2000 and 0.7, the noise is made about 2.4 times stronger before it is filtered.
        for (int i = 0; i < sound.Length; i++)
        {
            (double time, double share) = (i / (double)Sound.RATE, i / (double)sound.Length);
            (double centre, double damping) = (shift * band.PitchAt(share), width.At(share));

            // Narrow bands hold less of the noise, which is made up for here.
            first.Next(random.Noise() / Math.Sqrt(damping * centre / 8000), centre, damping);
            // A second pass through a filter at the same centre weakens what lies outside the band
            // further.
            second.Next(first.Band, centre, damping * 2);
            // Tremble only takes loudness away: at 0.4 the factor swings between 0.6 and 1.
            sound[i] = (float)(second.Band * envelope.At(time) * (1 - tremble * (0.5 + 0.5 * Math.Sin(2 * Math.PI * rate * time))));
        }

        return sound;
    }

    /// <summary>Something hit: wood, glass, cup, metal, plastic or skin.</summary>
    private static float[] Strike(Settings settings, SeededRandom random, double shift)
    {
        StruckInstrument material = Find(Materials, settings.Text("of", "wood"), "material");
        // No time is read here, so the length of the sound is left to the material.
        return material.Play(shift * settings.Draw("pitch", 800, random), 1, settings.Draw("force", 0.8, random), random);
    }

    /// <summary>A water drop: the bubble it makes rings and, closing, rises in pitch.</summary>
    private static float[] Drop(Settings settings, SeededRandom random, double shift)
    {
        double pitch = shift * settings.Draw("pitch", 900, random);
        double seconds = settings.Draw("time", 0.07, random);
        // The pitch is multiplied by this over the drop's length: 900 Hz with a rise of 1.5 ends
        // near 1350 Hz.
        double rise = settings.Draw("rise", 1.5, random);
        float[] sound = new float[Sound.FramesIn(seconds)];
        double phase = 0.0;
        for (int i = 0; i < sound.Length; i++)
        {
            double share = i / (double)sound.Length;
            // The phase is summed step by step because the pitch changes. Multiplying the current
            // pitch by the elapsed time would bend the glide wrongly.
            phase += 2 * Math.PI * pitch * Math.Pow(rise, share) / Sound.RATE;
            // The first 5 % fade in, 3.5 ms of a 0.07 s drop, so that it starts without a click.
            // The fall then leaves about 18 % at half time and reaches almost nothing at the end.
            sound[i] = (float)(0.5 * Math.Sin(phase) * Math.Min(share * 20, 1) * Math.Pow(1 - share, 2.5));
        }

        return sound;
    }

    /// <summary>A little tune on one of the orchestra's instruments: <c>play=c5,e5,g5 gap=.1</c>; its <c>pitch</c> is a factor.</summary>
    private static float[] Notes(Settings settings, SeededRandom random, double shift)
    {
        // Drawn once for the whole tune, so its notes keep their intervals.
        shift *= settings.Draw("pitch", 1, random);
        Instrument instrument = Orchestra.Find(settings.Text("with", "glockenspiel"));
        double gap = settings.Draw("gap", 0.09, random);
        double length = settings.Draw("length", gap, random);
        double force = settings.Draw("force", 0.75, random);
        string[] tune = settings.Text("play", "c6").Split(',');
        // A comma moves on by one gap, a plus joins notes into a chord and r is a rest: c5+e5,r,g5
        // with a gap of 0.1 plays the chord at 0 and g5 at 0.2 s. The last group is given twice
        // the length. Both lists must be made at once: the notes are gone through twice below, and
        // a lazy query would play them again with new random values.
        var played = tune.Select((group, i) => (At: Sound.FramesIn(i * gap), Notes: group.Split('+')
            .Where(name => name != "r")
            .Select(name => Pitch.TryRead(name) ?? throw new FormatException($"'{name}' is no note"))
            .Select(note => instrument.Play(shift * Pitch.Frequency(note), i == tune.Length - 1 ? length * 2 : length, force, random))
            .ToList())).ToList();
        // An early note may ring longer than the last, so the latest end of all counts. A rest has
        // no notes, and DefaultIfEmpty gives it length 0 where Max would throw.
        float[] sound = new float[played.Max(group => group.At + group.Notes.Select(note => note.Length).DefaultIfEmpty().Max())];
        foreach ((int at, List<float[]>? notes) in played)
        {
            // Notes are added rather than written, since one may still ring when the next begins.
            foreach (float[]? note in notes)
                for (int i = 0; i < note.Length; i++) sound[at + i] += note[i];
        }

        return sound;
    }

    /// <summary>
    /// The message lists the known names, for whoever mistyped one in a recipe.
    /// </summary>
    private static T Find<T>(Dictionary<string, T> table, string name, string what) =>
        table.TryGetValue(name, out T? found)
            ? found
            : throw new FormatException($"there is no {what} '{name}'; known are {string.Join(", ", table.Keys)}");
}
