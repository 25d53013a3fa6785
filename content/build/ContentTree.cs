using System.Text;

namespace ContentBuild;

/// <summary>The sources, and where built files go. What drawing programs draw stands among the files at its name, ending in .svg.</summary>
public sealed class ContentTree
{
    private readonly IReadOnlyDictionary<string, string> drawn;
    private readonly string[] files;

    public ContentTree(string root, IReadOnlyDictionary<string, string> drawn)
    {
        Root = root;
        this.drawn = drawn;
        files = [.. FilesBelow(root).Concat(drawn.Keys).Order(StringComparer.Ordinal)];
    }

    public string Root { get; }
    public string Built => Path.Combine(Root, "built");

    /// <summary>Sources with this ending, as paths below <c>content</c>, in a stable order.</summary>
    public IEnumerable<string> WithEnding(string ending) => files.Where(path => path.EndsWith(ending, StringComparison.Ordinal));
    public IEnumerable<string> Below(string folder) => files.Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal));
    public bool Has(string path) => Array.BinarySearch(files, path, StringComparer.Ordinal) >= 0;
    public bool IsDrawn(string path) => drawn.ContainsKey(path);
    public string ReadText(string path) => drawn.TryGetValue(path, out string? svg) ? svg : File.ReadAllText(Path.Combine(Root, path));
    public byte[] ReadBytes(string path) => drawn.TryGetValue(path, out string? svg) ? Encoding.UTF8.GetBytes(svg) : File.ReadAllBytes(Path.Combine(Root, path));

    /// <summary>All sources that are files: neither the tool nor what it built.</summary>
    public static IEnumerable<string> FilesBelow(string root) => Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories)
        .Select(path => Path.GetRelativePath(root, path).Replace('\\', '/'))
        .Where(static path => !path.StartsWith("build/", StringComparison.Ordinal) && !path.StartsWith("built/", StringComparison.Ordinal));
}
