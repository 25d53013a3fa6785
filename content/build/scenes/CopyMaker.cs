namespace ContentBuild.Scenes;

/// <summary>Takes over what the game reads as it was written: texts and typefaces.</summary>
internal sealed class CopyMaker : IContentMaker
{
    private static readonly string[] endings = [".txt", ".ttf"];

    public IEnumerable<BuildStep> Plan(ContentTree tree) =>
        endings.SelectMany(tree.WithEnding).Select(file => new BuildStep(file, [file], () => tree.ReadBytes(file)));
}
