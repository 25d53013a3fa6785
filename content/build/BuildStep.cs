using System.Text;
using ContentBuild.Pictures;

namespace ContentBuild;

/// <summary>Makes one built file out of sources. It runs again only when a source, its settings or the tool changed.</summary>
/// <param name="Output">Path below <c>content/built</c>. Its ending tells the game how to read it.</param>
/// <param name="Inputs">All files it reads, as paths below <c>content</c>.</param>
/// <param name="Make">Called on any thread.</param>
/// <param name="Settings">Whatever else decides the result, such as a size or the text a drawing program wrote.</param>
public sealed record BuildStep(string Output, IReadOnlyList<string> Inputs, Func<byte[]> Make, string Settings = "");

/// <summary>Knows one kind of source and what to make of it.</summary>
public interface IContentMaker
{
    IEnumerable<BuildStep> Plan(ContentTree tree);
}

/// <summary>A mistake in a source. It names the place and the remedy.</summary>
public sealed class ContentError(string file, int line, string sentence) : Exception($"{file}({line}): {sentence}")
{
    public string File => file;
    public int Line => line;
}

/// <summary>The sources, and where built files go. What drawing programs draw stands among the files at its name, ending in .svg.</summary>
public sealed class ContentTree(string root)
{
    private readonly string[] files = [.. Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories)
        .Select(path => Path.GetRelativePath(root, path).Replace('\\', '/'))
        .Where(path => !path.StartsWith("build/", StringComparison.Ordinal) && !path.StartsWith("built/", StringComparison.Ordinal))
        .Concat(Gallery.Drawn.Keys)
        .Order(StringComparer.Ordinal)];

    public string Root => root;
    public string Built => Path.Combine(root, "built");

    /// <summary>Sources with this ending, as paths below <c>content</c>, in a stable order.</summary>
    public IEnumerable<string> WithEnding(string ending) => files.Where(path => path.EndsWith(ending, StringComparison.Ordinal));
    public IEnumerable<string> Below(string folder) => files.Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal));
    public string ReadText(string path) => Gallery.Drawn.TryGetValue(path, out string? svg) ? svg : File.ReadAllText(Path.Combine(root, path));
    public byte[] ReadBytes(string path) => Gallery.Drawn.TryGetValue(path, out string? svg) ? Encoding.UTF8.GetBytes(svg) : File.ReadAllBytes(Path.Combine(root, path));
}
