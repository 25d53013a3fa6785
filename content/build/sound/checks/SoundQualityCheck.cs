/*
 * Loads each built piece of music and each take of an effect, and turns what it measures into gaps
 * with a file and a line. Find runs three passes, and each must end before the next: pieces
 * against their scores, effect takes by themselves, then takes against each other. The second pass
 * leaves a SoundPrint of each take for the third. The passes run in parallel and share one
 * concurrent bag of gaps, which is sorted at the end.
 */
using System.Collections.Concurrent;
using ContentBuild.Checks;
using Engine;

namespace ContentBuild.Sound;

/// <summary>Listens to everything that was built: wrong levels, clicks, sharpness, wrong notes, and sounds that nobody can tell apart.</summary>
public sealed class SoundQualityCheck : IContentCheck
{
    /// <summary>
    /// Both are decibels as SoundPrint.DistanceTo returns them, and a smaller distance is a fault.
    /// </summary>
    private const double NEARLY_EQUAL = 6.5, SAME = 0.7;
    /// <summary>Between families, whose sounds are seldom heard side by side.</summary>
    private const double NEARLY_EQUAL_ELSEWHERE = 5.5;

    public bool IsThorough => true;

    public IEnumerable<Gap> Find(ContentTree tree)
    {
        ConcurrentBag<Gap> gaps = [];
        Parallel.ForEach(tree.WithEnding(".score"), file =>
        {
            Score score = ScoreReader.Read(file, tree.ReadText);
            Sound sound = Load(AssetReaders.PathOf(file));
            foreach (string fault in HarmonyFaults.Find(score).Concat(SoundFaults.Find(sound, score.Loops, Loudness.OfPiece(sound), score.Level)))
                gaps.Add(new Gap($"content/{file}", 1, $"{score.Title}: {fault}"));
        });
        ConcurrentBag<(Effect Effect, int Take, SoundPrint Print)> heard = [];
        Parallel.ForEach(EffectMaker.ReadAll(tree).SelectMany(static file => file.Effects.Where(static effect => !effect.IsBlock)
            .SelectMany(effect => Enumerable.Range(1, effect.Takes).Select(take => (file.Folder, Effect: effect, Take: take)))), one =>
        {
            (string folder, Effect effect, int take) = one;
            Sound sound = Load($"{folder}/{effect.Name}-{take}");
            foreach (string fault in SoundFaults.Find(sound, effect.Loop > 0, Loudness.OfEffect(sound), effect.Level)) Add(effect, $"{effect.Name}-{take}: {fault}");
            heard.Add((effect, take, new SoundPrint(sound)));
        });
        // A child hears all of them in one game, whichever file they come from.
        (Effect Effect, int Take, SoundPrint Print)[] sorted = [.. heard.OrderBy(static one => one.Effect.File, StringComparer.Ordinal).ThenBy(static one => one.Effect.Line).ThenBy(static one => one.Take)];
        // The sorted order decides which sound of a pair gets the gap: always the later one. As j
        // stays below i, each pair is measured once.
        Parallel.For(0, sorted.Length, i =>
        {
            for (int j = 0; j < i; j++)
            {
                bool isOneSound = sorted[i].Effect == sorted[j].Effect;
                // Takes count from 1, so a sum of 2 means that both are first takes. Different
                // effects are compared by those alone, while takes of one effect are all compared
                // with each other.
                if (!isOneSound && sorted[i].Take + sorted[j].Take != 2) continue;
                double distance = sorted[i].Print.DistanceTo(sorted[j].Print);
                // At a distance of 6.0, two effects from one file are reported and two from
                // different files are not.
                double least = isOneSound ? SAME : sorted[i].Effect.File == sorted[j].Effect.File ? NEARLY_EQUAL : NEARLY_EQUAL_ELSEWHERE;
                if (distance < least)
                    Add(sorted[i].Effect, isOneSound ? $"two takes of {sorted[i].Effect.Name} are the same" : $"{sorted[j].Effect.Name} and {sorted[i].Effect.Name} sound alike ({distance:F1})");
            }
        });
        return gaps.OrderBy(static gap => gap.File, StringComparer.Ordinal).ThenBy(static gap => gap.Line);

        void Add(Effect effect, string fault) => gaps.Add(new Gap($"content/{effect.File}", effect.Line, fault));
    }

    /// <summary>What was built, as the game will hear it.</summary>
    private static Sound Load(string path)
    {
        AudioClip clip = Assets.Load<AudioClip>(path) ?? throw new FileNotFoundException($"{path} was not built");
        // Left and right alternate in the samples: frame 3 is at 6 and 7.
        float[] samples = clip.DecodeStereo();
        Sound sound = new(samples.Length / 2);
        for (int i = 0; i < sound.Frames; i++) (sound.Left[i], sound.Right[i]) = (samples[i * 2], samples[i * 2 + 1]);
        return sound;
    }
}
