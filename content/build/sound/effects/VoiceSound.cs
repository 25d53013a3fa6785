
/*
 * Turns the letters of a recipe's text into one channel of samples. Make reads the settings, has
 * Frames spread the letters over a row of Moments, one for each block of STEP samples, and walks
 * through the blocks in order: Colour sets the harmonics' levels, the oscillator sings them, and
 * AddAir lays breath and hiss on top. Pitch, levels, drift and filters carry over between blocks,
 * so a block can't be made alone or out of order.
 */
namespace ContentBuild.Sound;

/// <summary>
/// Babbling voices of princesses and animals. Throat and lips are a row of resonances whose places make the
/// vowels; every letter is a moment with its own places and its own mix of voice, breath and hiss, and the
/// mouth moves smoothly from one to the next. A star stands for any syllable.
/// </summary>
internal static class VoiceSound
{
    /// <summary>
    /// Samples in a block: pitch, mouth and loudness are set once for each, and a letter lasts a
    /// whole number of blocks.
    /// </summary>
    private const int STEP = 120;
    private const double MOUTH_SECONDS = 0.035;

    /// <summary>From vowel to vowel, as in "miau", the mouth takes its time.</summary>
    private const double GLIDE_SECONDS = 0.1;

    /// <summary>How strongly the mouth shapes the voice. In full, a high voice would be little more than one harmonic.</summary>
    private const double SHAPE = 0.65;

    /// <param name="Mouth">The three lowest resonances of a grown woman, in hertz.</param>
    /// <param name="Hiss">Level of the noise made at teeth or lips, around <paramref name="HissPitch"/>.</param>
    /// <param name="Lift">How far the speaker's melody stands above or below its line here.</param>
    private sealed record Moment(
        double Seconds, double[] Mouth, double Voice, double Breath = 0, double Hiss = 0, double HissPitch = 5000, double Lift = 0);

    private static readonly double[] Neutral = [500, 1600, 2700];

    /// <summary>
    /// Vowels need a Voice above 0.8 and other letters one below it, because IsVowel tells them
    /// apart by that alone; here it is 0.85 or more against 0.55 or less. Letters such as b or t
    /// are two moments, a closure and then its burst.
    /// </summary>
    private static readonly Dictionary<char, Moment[]> Letters = new()
    {
        ['a'] = [new(0.13, [880, 1350, 2800], 1)],
        ['e'] = [new(0.12, [610, 2100, 2900], 0.95)],
        ['i'] = [new(0.11, [330, 2700, 3300], 0.85)],
        ['o'] = [new(0.13, [540, 950, 2700], 0.95)],
        ['u'] = [new(0.12, [370, 820, 2600], 0.85)],
        ['m'] = [new(0.07, [270, 1000, 2200], 0.35)],
        ['n'] = [new(0.06, [280, 1700, 2600], 0.35)],
        ['l'] = [new(0.05, [360, 1300, 2900], 0.55)],
        ['r'] = [new(0.05, [380, 1200, 1700], 0.55)],
        ['w'] = [new(0.05, [310, 650, 2300], 0.5)],
        ['y'] = [new(0.05, [290, 2700, 3400], 0.5)],
        ['h'] = [new(0.06, Neutral, 0.05, Breath: 0.3)],
        ['b'] = [new(0.035, [250, 900, 2300], 0.1), new(0.01, [300, 900, 2300], 0.5, Hiss: 0.15, HissPitch: 900)],
        ['d'] = [new(0.03, [250, 1800, 2800], 0.1), new(0.01, [300, 1800, 2800], 0.5, Hiss: 0.2, HissPitch: 3800)],
        ['g'] = [new(0.03, [250, 2200, 2700], 0.1), new(0.012, [300, 2200, 2700], 0.5, Hiss: 0.2, HissPitch: 2200)],
        ['p'] = [new(0.045, [300, 900, 2300], 0), new(0.03, [400, 1000, 2400], 0, Breath: 0.3, Hiss: 0.25, HissPitch: 1000)],
        ['t'] = [new(0.04, [300, 1800, 2800], 0), new(0.025, [400, 1800, 2800], 0, Breath: 0.2, Hiss: 0.45, HissPitch: 4500)],
        ['k'] = [new(0.04, [300, 2000, 2600], 0), new(0.028, [400, 2000, 2600], 0, Breath: 0.25, Hiss: 0.4, HissPitch: 2300)],
        ['s'] = [new(0.08, [350, 1800, 2800], 0, Hiss: 0.4, HissPitch: 7000)],
        ['f'] = [new(0.07, [350, 1100, 2400], 0, Hiss: 0.2, HissPitch: 5000)],
        ['-'] = [new(0.06, Neutral, 0)],
    };

    public static float[] Make(Settings settings, SeededRandom random, double shift)
    {
        string words = settings.Text("say", "la");
        Curve pitch = settings.Curve("pitch", settings.Text("sing", "420>380"), random);
        double speed = settings.Draw("speed", 1, random);
        // A smaller speaker has higher resonances: size 0.82 gives a factor of 1.22, which moves
        // the first one of 'a' from 880 to 1073 Hz.
        double small = 1 / settings.Draw("size", 0.82, random);
        double breath = settings.Draw("breath", 0.06, random);
        double rough = settings.Draw("rough", 0, random);
        (double wobble, double rate) = (settings.Draw("wobble", 0.012, random), settings.Draw("rate", 5.5, random));
        double lilt = settings.Draw("lilt", 0.08, random);
        Moment[] frames = Frames(words, speed, random);

        float[] sound = new float[frames.Length * STEP];
        HarmonicOscillator oscillator = new();
        (float[]? levels, float[]? next) = (new float[40], new float[40]);
        (BandFilter[]? throat, BandFilter teeth) = (new BandFilter[3], default(BandFilter));
        (double lastPitch, double drift) = (0.0, 0.0);
        for (int i = 0; i < frames.Length; i++)
        {
            (Moment? now, double time) = (frames[i], i * STEP / (double)Sound.RATE);
            // Nine tenths of the old drift remain, so it wanders but stays within ten times the
            // largest step: 2 % of the pitch when rough is 0.
            drift = drift * 0.9 + random.Between(-1, 1) * (0.002 + 0.02 * rough);
            double pitchNow = shift * pitch.PitchAt(i / (double)frames.Length)
                * (1 + wobble * Math.Sin(2 * Math.PI * rate * time) + lilt * now.Lift + drift);
            Colour(next, pitchNow, now, small, rough > 0 && i % 2 == 0 ? 1 - rough : 1);
            Span<float> block = sound.AsSpan(i * STEP, STEP);
            // The first block has no pitch before it and starts from its own, with levels from an
            // array of zeros. Later the two arrays swap roles, which works because Colour
            // overwrites each entry.
            oscillator.Add(block, i == 0 ? pitchNow : lastPitch, pitchNow, levels, next);
            (levels, next, lastPitch) = (next, levels, pitchNow);
            AddAir(block, now, small, breath, throat, ref teeth, random);
        }

        return sound;
    }

    /// <summary>
    /// 7 and 5 are the lengths of the two strings and must change with them; the cast drops the
    /// fraction, so 3.8 picks 'd'.
    /// </summary>
    private static string Syllable(SeededRandom random) =>
        $"{"lmndbyw"[(int)random.Between(0, 7)]}{"aeiou"[(int)random.Between(0, 5)]}";

    /// <summary>The letters' moments laid end to end, then smoothed as a mouth moves.</summary>
    private static Moment[] Frames(string words, double speed, SeededRandom random)
    {
        List<Moment> frames = new();
        foreach (char letter in string.Concat(words.Select(letter => letter == '*' ? Syllable(random) : letter.ToString())))
        {
            if (!Letters.TryGetValue(letter, out Moment[]? moments))
                throw new FormatException($"no voice says '{letter}'; known are {string.Concat(Letters.Keys)}");

            double lift = random.Between(-1, 1);
            foreach (Moment moment in moments)
            {
                // At least one block, so that high speed can't round a burst of 0.01 seconds away.
                int count = Math.Max(1, (int)Math.Round(moment.Seconds / speed * Sound.RATE / STEP));
                frames.AddRange(Enumerable.Repeat(moment with { Lift = lift }, count));
            }
        }

        // The last mouth stays in place for 12 silent blocks, so the voice dies away in its own
        // vowel. The text must hold at least one letter for this.
        frames.AddRange(Enumerable.Repeat(frames[^1] with { Voice = 0, Breath = 0, Hiss = 0 }, 12));
        double fade = 0.09 * Sound.RATE / STEP;
        int reach = (int)(MOUTH_SECONDS * Sound.RATE / STEP / 2);
        // The averages read the unsmoothed list and fill a new array, so no result feeds the next.
        // Hiss has the narrowest window, which keeps consonants crisp.
        return [.. frames.Select((frame, i) => frame with
        {
            Mouth = [.. Enumerable.Range(0, 3).Select(resonance => Average(i, MouthReach(i), f => f.Mouth[resonance]))],
            Voice = i == 0 ? 0 : Average(i, 5, f => f.Voice) * Math.Sqrt(Math.Min(1, (frames.Count - i) / fade)),
            Breath = Average(i, 3, f => f.Breath),
            Hiss = Average(i, 1, f => f.Hiss),
            Lift = Average(i, reach * 2, f => f.Lift),
        })];

        // Widens the window block by block while the blocks just outside both its ends are vowels,
        // up to half of GLIDE_SECONDS on each side. Next to a consonant or the end of the text it
        // stops early, and the mouth moves fast there.
        int MouthReach(int at)
        {
            int around = reach;
            while (around < GLIDE_SECONDS * Sound.RATE / STEP / 2 && IsVowel(at - around - 1) && IsVowel(at + around + 1)) around++;

            return around;
        }

        bool IsVowel(int at) => at >= 0 && at < frames.Count && frames[at].Voice > 0.8;

        // The window is cut off at both ends of the list and the sum divided by what is left: at 0
        // with 5 around, six blocks count. The edges are therefore not pulled towards zero.
        double Average(int at, int around, Func<Moment, double> value)
        {
            (int from, int to) = (Math.Max(0, at - around), Math.Min(frames.Count - 1, at + around));
            double sum = 0.0;
            for (int i = from; i <= to; i++) sum += value(frames[i]);

            return sum / (to - from + 1);
        }
    }

    /// <summary>Levels of the harmonics behind the mouth's resonances, evened out so that all vowels are equally loud.</summary>
    private static void Colour(float[] levels, double pitch, Moment now, double small, double strength)
    {
        // Starts just above zero so that the division by its root below can't fail.
        double power = 1e-9;
        for (int k = 0; k < levels.Length; k++)
        {
            double frequency = pitch * (k + 1);
            double mouth = Resonance(frequency, now.Mouth[0] * small, 260) * Resonance(frequency, now.Mouth[1] * small, 280)
                * Resonance(frequency, now.Mouth[2] * small, 360) * Resonance(frequency, 4100 * small, 500);
            double level = Math.Pow(k + 1, -0.7) * Math.Pow(mouth, SHAPE);
            levels[k] = (float)level;
            power += level * level;
        }

        // A voice whistles when one harmonic is stronger than all others together.
        int strongest = 0;
        for (int k = 1; k < levels.Length; k++)
            if (levels[k] > levels[strongest]) strongest = k;
        double others = power - levels[strongest] * levels[strongest];
        // Brings the strongest down to the power of the rest. With a level of 3 against others of
        // power 4, the total of 13 becomes 8 and the level 2.
        if (others < power / 2)
        {
            levels[strongest] = (float)Math.Sqrt(others);
            power = others * 2;
        }

        // Dividing by the root of the power comes after the strongest harmonic is tamed, so
        // loudness depends on Voice and strength alone, not on the vowel.
        double gain = 0.35 * now.Voice * strength / Math.Sqrt(power);
        for (int k = 0; k < levels.Length; k++) levels[k] *= (float)gain;
    }

    /// <summary>
    /// Near 1 far below the centre, centre / width at it, and falling with the square of the
    /// frequency above: 880 Hz with a width of 260 gives 3.4.
    /// </summary>
    private static double Resonance(double frequency, double centre, double width)
    {
        double ratio = frequency / centre;
        return 1 / Math.Sqrt(Math.Pow(1 - ratio * ratio, 2) + Math.Pow(ratio * width / centre, 2));
    }

    /// <summary>
    /// One noise value per sample feeds the three throat bands and the teeth. The filters keep
    /// their state between calls and are values, hence the array and the ref: a copy would start
    /// afresh with each block.
    /// </summary>
    private static void AddAir(Span<float> block, Moment now, double small, double breath, BandFilter[] throat, ref BandFilter teeth, SeededRandom random)
    {
        double air = now.Breath + breath * now.Voice;
        for (int i = 0; i < block.Length; i++)
        {
            float noise = random.Noise();
            double sum = 0.0;
            for (int band = 0; band < throat.Length; band++)
            {
                throat[band].Next(noise, now.Mouth[band] * small, 0.25);
                sum += throat[band].Band * (1 - 0.25 * band);
            }

            teeth.Next(noise, now.HissPitch, 0.6);
            block[i] += (float)(sum * air + teeth.Band * now.Hiss * 0.6);
        }
    }
}
