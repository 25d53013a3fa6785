using Engine;

namespace ContentBuild.Skeletons;

/// <summary>What a clip names and nobody has drawn. Without a word, that would only be seen as something that does not move.</summary>
static class ClipCheck
{
    private const string ROOT = "root";
    private static readonly string[] channels = ["rotate", "move", "scale", "alpha"], shown = ["all", "none"];

    /// <summary>Ends the work on a skeleton if there are any.</summary>
    public static void Tell(IEnumerable<IEnumerable<ContentError>> found)
    {
        ContentError[] slips = [.. found.SelectMany(static clip => clip)];
        if (slips.Length > 0) throw new AggregateException(slips);
    }

    /// <param name="bones">All that can move.</param>
    public static IEnumerable<ContentError> Find(ContentTree tree, string file, DrawnClip clip, IReadOnlyCollection<string> bones)
    {
        if (!ClipBuild.Tracks.Contains(clip.Track)) yield return At(tree, file, clip.Track, $"there is no track '{clip.Track}'.{Nearest.Hint(clip.Track, ClipBuild.Tracks)}");
        foreach ((string bone, string channel) in clip.Lines)
        {
            if (!bones.Contains(bone)) yield return At(tree, file, bone, $"there is no bone '{bone}'.{Nearest.Hint(bone, bones)}");
            else if (!channels.Contains(channel) && (bone, channel) != (ROOT, "wind")) yield return At(tree, file, channel, $"bones have no '{channel}'.{Nearest.Hint(channel, channels)}");
        }
    }

    /// <summary>Of a thing: its bones and parts are the groups of its drawings.</summary>
    public static IEnumerable<ContentError> FindInThing(ContentTree tree, string file, DrawnClip clip, string[] groups) => Find(tree, file, clip, [ROOT, .. groups]).Concat(
        clip.Parts.Keys.Concat(clip.Parts.Values.SelectMany(static keys => keys).Select(static key => key.Name!)).Distinct().Except(groups).Except(shown)
            .Select(part => At(tree, file, part, $"no drawing has a group '{part}'.{Nearest.Hint(part, groups)}")));

    private static ContentError At(ContentTree tree, string file, string word, string sentence) =>
        new(file, Math.Max(0, Array.FindIndex(tree.ReadText(file).Split('\n'), line => line.Contains($"\"{word}\"", StringComparison.Ordinal))) + 1, sentence);
}
