/*
 * Plans the build steps for skeletons. Plan hands the folder of each rig to Creature, then Things
 * adds the folders that hold both drawings and clips. Both end in Steps, which yields one step for
 * the pictures and one for the skeleton, bound by a shared lazy result. The making itself is left
 * to CreatureBuild and PropBuild.
 */
using Engine;

namespace ContentBuild.Skeletons;

/// <summary>Makes a skeleton of every folder with a rig, and of every folder whose drawings have clips.</summary>
sealed class SkeletonMaker : IContentMaker
{
    private const string RIG = "/rig.json", PRINCESSES = "princesses";

    /// <summary>How the engine writes a skeleton: what it is made of lies in the file as in memory.</summary>
    private static readonly string FORMAT = string.Concat(((string[])["SkeletonFile", "SkeletonData", "Attachment", "Clip"]).Select(static part => Fingerprint.OfSource($"engine/skeletons/{part}.cs")));

    public IEnumerable<BuildStep> Plan(ContentTree tree) =>
        tree.WithEnding(RIG).SelectMany(rig => Creature(tree, rig[..^RIG.Length])).Concat(Things(tree));

    private static IEnumerable<BuildStep> Creature(ContentTree tree, string folder)
    {
        bool isPrincess = folder == PRINCESSES;
        string[] shared = isPrincess ? ["wardrobe/", "shared/kit/"] : ["shared/animals/", "shared/kit/"];
        string[] own = [folder + "/clips/", folder + "/drawings/", .. shared];
        // Inputs are the files right in the folder and those anywhere under the listed starts;
        // notes in .md and paths for which Drawn gives something are left out.
        string[] inputs = [.. tree.WithEnding("").Where(path => tree.Drawn(path) is null && !path.EndsWith(".md", StringComparison.Ordinal) && (ContentTree.FolderOf(path) == folder || own.Any(start => path.StartsWith(start, StringComparison.Ordinal))))];
        return Steps(tree, isPrincess ? "princesses/princess" : $"{folder}/{NameOf(folder)}", inputs, pictures =>
            CreatureBuild.Make(tree, folder, isPrincess ? Princesses.Parts.All : Animals.Parts.Of(folder), pictures));
    }

    private static IEnumerable<BuildStep> Things(ContentTree tree)
    {
        ILookup<string, string> drawings = tree.WithEnding(".svg").ToLookup(ContentTree.FolderOf);
        // A JSON file counts as a clip if it lies in a folder with drawings and its text has a
        // "track" in it.
        foreach (IGrouping<string, string> folder in tree.WithEnding(".json").Where(file => drawings.Contains(ContentTree.FolderOf(file)) && tree.ReadText(file).Contains("\"track\"")).GroupBy(ContentTree.FolderOf))
        {
            string[] looks = [.. drawings[folder.Key]], clips = [.. folder];
            foreach (BuildStep step in Steps(tree, $"{folder.Key}/{NameOf(folder.Key)}", [.. looks, .. clips], pictures => PropBuild.Make(tree, looks, clips, pictures))) yield return step;
        }
    }

    /// <summary>A skeleton and its pictures come from the same work.</summary>
    private static IEnumerable<BuildStep> Steps(ContentTree tree, string name, string[] inputs, Func<string, (byte[] Skeleton, byte[] Pictures)> make)
    {
        string pictures = name + SkeletonFile.PICTURES_ENDING;
        // The work runs when a step first asks for its bytes, and once for both, so planning does
        // not start it and the picture numbers in the skeleton match the pictures.
        Lazy<(byte[] Skeleton, byte[] Pictures)> made = new(() => make(Path.Combine(tree.Built, pictures)));
        yield return new BuildStep(pictures, inputs, () => made.Value.Pictures, PictureBook.FORMAT);
        yield return new BuildStep(name + SkeletonFile.ENDING, inputs, () => made.Value.Skeleton, FORMAT);
    }

    /// <summary>
    /// "animals/cow" gives "cow"; without a slash the search gives -1 and the whole name stays.
    /// </summary>
    private static string NameOf(string folder) => folder[(folder.LastIndexOf('/') + 1)..];
}
