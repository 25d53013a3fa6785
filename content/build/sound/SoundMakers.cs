/*
 * Plans the build steps that turn sound recipes and music scores into Vorbis files. Both makers
 * read their sources while planning but leave rendering and encoding to the delegate in each step.
 * Effects need all recipe files read first, because their steps share one renderer and one table
 * of blocks; each score is planned by itself.
 */
using Engine;

namespace ContentBuild.Sound;

/// <summary>Renders the recipes of all sound effects. Each take is a file of its own, made anew only when its recipe has changed.</summary>
public sealed class EffectMaker : IContentMaker
{
    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        List<RecipeFile> files = ReadAll(tree);
        Dictionary<string, Effect> blocks = FindBlocks(files);
        EffectRenderer renderer = new(blocks);
        foreach (RecipeFile file in files)
            foreach (Effect effect in file.Effects.Where(static effect => !effect.IsBlock))
                for (int take = 1; take <= effect.Takes; take++)
                {
                    // A for loop has one variable for all its rounds, so a delegate run later
                    // would see its final value: with two takes, 3 for both. The copy keeps each
                    // step on its own take.
                    int number = take;
                    yield return new BuildStep($"{file.Folder}/{effect.Name}-{take}{(effect.IsTuned ? AudioClip.TUNED_ENDING : AudioClip.EFFECT_ENDING)}", [],
                        () => VorbisFile.Encode(renderer.Render(effect, number), effect.Loop > 0), effect.Describe(blocks));
                }
    }

    public static List<RecipeFile> ReadAll(ContentTree tree) =>
        [.. tree.WithEnding(".sounds").Select(file => EffectReader.Read(file, tree.ReadText(file)))];

    /// <summary>
    /// Block names must be unique across all files together; a duplicate is reported at the later
    /// block, naming the earlier one's file.
    /// </summary>
    public static Dictionary<string, Effect> FindBlocks(IEnumerable<RecipeFile> files)
    {
        Dictionary<string, Effect> blocks = [];
        foreach (Effect block in files.SelectMany(static file => file.Effects).Where(static effect => effect.IsBlock))
            if (!blocks.TryAdd(block.Name, block)) throw new ContentError(block.File, block.Line, $"there is another block {block.Name} in {blocks[block.Name].File}");
        return blocks;
    }
}

/// <summary>Lets the orchestra play the scores.</summary>
public sealed class MusicMaker : IContentMaker
{
    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        foreach (string file in tree.WithEnding(".score"))
        {
            // A score laid over another also depends on that one's text, so both count as inputs.
            string[] inputs = ScoreReader.FindUnder(file, tree.ReadText(file)) is { } under ? [file, under] : [file];
            yield return new BuildStep(Path.ChangeExtension(file, null) + AudioClip.MUSIC_ENDING, inputs, () =>
            {
                Score score = ScoreReader.Read(file, tree.ReadText);
                return VorbisFile.Encode(ScoreRenderer.Render(score), score.Loops);
            });
        }
    }
}
