using Engine;

namespace ContentBuild.Skeletons;

/// <summary>Makes a skeleton of every folder with a rig.</summary>
sealed class SkeletonMaker : IContentMaker
{
    private const string RIG = "/rig.json";

    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        foreach (string rig in tree.WithEnding(RIG))
        {
            string folder = rig[..^RIG.Length], name = $"{folder}/{folder[(folder.LastIndexOf('/') + 1)..]}";
            string pictures = name + SkeletonFile.PICTURES_ENDING;
            string[] inputs = [.. tree.Below(folder), .. tree.Below("shared/kit"), .. tree.Below(folder == "princesses" ? "wardrobe" : "shared/animals")];
            CreatureBuild creature = new(tree, folder, () => folder == "princesses" ? Princesses.Parts.All : Animals.Parts.Of(folder), Path.Combine(tree.Built, pictures));
            yield return new BuildStep(pictures, inputs, () => creature.Pictures);
            yield return new BuildStep(name + SkeletonFile.ENDING, inputs, () => creature.Skeleton);
        }
    }
}
