using System.Text;
using Engine;

namespace ContentBuild;

/// <summary>The sources, and where built files go. What drawing programs draw stands among the files at its name, ending in .svg.</summary>
public sealed class ContentTree
{
    private static readonly string[] layers = ["engine", "sdk", "game"];

    private readonly IReadOnlyDictionary<string, WrittenText> drawn;
    private readonly string[] files;
    private readonly Lazy<(string Name, string Text)[]> code;

    public ContentTree(string root, IReadOnlyDictionary<string, WrittenText> drawn)
    {
        Root = root;
        this.drawn = drawn;
        files = [.. FilesBelow(root).Concat(drawn.Keys).Order(StringComparer.Ordinal)];
        code = new(() => [.. layers.Select(layer => Path.Combine(root, "..", layer)).Where(Directory.Exists)
            .SelectMany(static folder => Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories))
            .Where(static file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}")).AsParallel().AsOrdered()
            .Select(file => (Path.GetRelativePath(Path.Combine(root, ".."), file).Replace('\\', '/'), File.ReadAllText(file)))]);
    }

    public string Root { get; }
    public string Built => Path.Combine(Root, "built");

    /// <summary>Sources with this ending, as paths below <c>content</c>, in a stable order.</summary>
    public IEnumerable<string> WithEnding(string ending) => files.Where(path => path.EndsWith(ending, StringComparison.Ordinal));
    /// <summary>What is made of objects: scenes and templates.</summary>
    public IEnumerable<string> Objects => WithEnding(".scene").Concat(WithEnding(".template"));
    public IEnumerable<string> Below(string folder)
    {
        string start = folder + "/";
        int first = ~Array.BinarySearch(files, start, StringComparer.Ordinal); // no file is called like this
        return files.Skip(first).TakeWhile(path => path.StartsWith(start, StringComparison.Ordinal));
    }

    public static string FolderOf(string path) => path[..Math.Max(0, path.LastIndexOf('/'))];
    public bool Has(string path) => Array.BinarySearch(files, path, StringComparer.Ordinal) >= 0;
    /// <summary>What a program wrote at this name; none for a file.</summary>
    public WrittenText? Drawn(string path) => drawn.GetValueOrDefault(path);
    /// <summary>Where a mistake is mended: sound tables are written from the recipes beside them.</summary>
    public string SourceOf(string path) => Drawn(path) is not null && Has(Path.ChangeExtension(path, ".sounds")) ? Path.ChangeExtension(path, ".sounds") : path;
    public string ReadText(string path) => Drawn(path)?.Text ?? File.ReadAllText(Path.Combine(Root, path));
    /// <summary>The first line that holds a word in quotes, or the first of all.</summary>
    public int LineOf(string path, string word) => 1 + Math.Max(0, Array.FindIndex(ReadText(path).Split('\n'), line => line.Contains($"\"{word}\"", StringComparison.Ordinal)));
    /// <summary>The error at the line of the word that is wrong.</summary>
    public ContentError Mistake(string path, string word, string sentence) => new(path, LineOf(path, word), sentence);
    public byte[] ReadBytes(string path) => Drawn(path) is { } written ? Encoding.UTF8.GetBytes(written.Text) : File.ReadAllBytes(Path.Combine(Root, path));

    /// <summary>The game's own code: its files by their names from the project's folder.</summary>
    public IReadOnlyList<(string Name, string Text)> Code => code.Value;

    /// <summary>All sources that are files: neither the tool nor what it built.</summary>
    public static IEnumerable<string> FilesBelow(string root) => Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories)
        .Select(path => Path.GetRelativePath(root, path).Replace('\\', '/'))
        .Where(static path => !path.StartsWith("build/", StringComparison.Ordinal) && !path.StartsWith("built/", StringComparison.Ordinal));
}
