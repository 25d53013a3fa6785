namespace ContentBuild;

/// <summary>Makes one built file out of sources. It runs again only when a source, its settings or the tool changed.</summary>
/// <param name="Output">Path below <c>content/built</c>. Its ending tells the game how to read it.</param>
/// <param name="Inputs">All files it reads, as paths below <c>content</c>.</param>
/// <param name="Make">Called on any thread.</param>
/// <param name="Settings">Whatever else decides the result, such as a size or the text a drawing program wrote.</param>
public sealed record BuildStep(string Output, IReadOnlyList<string> Inputs, Func<byte[]> Make, string Settings = "")
{
    /// <summary>The type of the one asset in it, where reading the new file to find out would cost much.</summary>
    public string? AssetType { get; init; }
}

/// <summary>Knows one kind of source and what to make of it.</summary>
public interface IContentMaker
{
    IEnumerable<BuildStep> Plan(ContentTree tree);
}
