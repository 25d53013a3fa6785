using System.Collections.Concurrent;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace ContentBuild;

/// <summary>What the last build made and from what, so that this one only does what is new.</summary>
internal sealed class BuildMemory
{
    public const string FILE = "memory";
    private const string FORMAT = "1";

    private readonly string file;
    private readonly ConcurrentDictionary<string, (string Stamp, string Hash)> sources = [];
    private readonly Dictionary<string, BuiltFile> before = [];
    private readonly HashSet<string> right = [], stillRight = [];

    public BuildMemory(string built)
    {
        file = Path.Combine(built, FILE);
        if (!File.Exists(file)) return;
        string[] lines = File.ReadAllLines(file);
        if (lines.Length < 2 || lines[0] != FORMAT) return;
        Fingerprint = lines[1];
        foreach (string line in lines.Skip(2))
        {
            string[] parts = line.Split('\t');
            if (parts[0] == "source") sources[parts[1]] = (parts[2], parts[3]);
            else if (parts[0] == "right") right.Add(parts[1]);
            else before[parts[1]] = new BuiltFile(parts[1], parts[2], [.. parts.Skip(3).Chunk(2).Select(static pair => (pair[0], pair[1]))]);
        }
    }

    /// <summary>Of all sources and programs when the last build succeeded.</summary>
    public string Fingerprint { get; private set; } = "";

    /// <summary>The result of an earlier build that was made in the same way from the same things.</summary>
    public BuiltFile? Find(string output, string key) => before.TryGetValue(output, out BuiltFile? made) && made.Key == key ? made : null;

    public IReadOnlyList<BuiltFile> All => [.. before.Values];

    /// <summary>Forgets files that are about to be made in another way, on disk too: after a build that is broken off, the new ones would pass for the old.</summary>
    public void Forget(IEnumerable<BuiltFile> files)
    {
        string[] changed = [.. files.Where(file => before.TryGetValue(file.Output, out BuiltFile? made) && made.Key != file.Key).Select(static file => file.Output)];
        if (changed.Length == 0) return;
        foreach (string output in changed) before.Remove(output);
        Save(before.Values, "");
    }

    /// <summary>Looks for mistakes unless the same things were looked at before and had none.</summary>
    /// <param name="things">Whatever the answer depends on.</param>
    public IReadOnlyList<Checks.Gap> Look(string things, Func<IEnumerable<Checks.Gap>> look)
    {
        string key = Hash(things);
        Checks.Gap[] gaps = right.Contains(key) ? [] : [.. look()];
        if (gaps.Length == 0) stillRight.Add(key);
        return gaps;
    }

    /// <summary>The hash of a source's content; a file that nobody touched is not read again.</summary>
    public string HashOf(ContentTree tree, string path)
    {
        if (tree.Drawn(path) is { } written) return written.Hash;
        FileInfo info = new(Path.Combine(tree.Root, path));
        string stamp = string.Create(CultureInfo.InvariantCulture, $"{info.Length} {info.LastWriteTimeUtc.Ticks}");
        if (sources.TryGetValue(path, out (string Stamp, string Hash) known) && known.Stamp == stamp) return known.Hash;
        string hash = Convert.ToHexString(SHA256.HashData(tree.ReadBytes(path)));
        sources[path] = (stamp, hash);
        return hash;
    }

    public static string Hash(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    public void Save(IEnumerable<BuiltFile> made, string fingerprint)
    {
        StringBuilder text = new($"{FORMAT}\n{fingerprint}\n");
        foreach ((string path, (string stamp, string hash)) in sources.OrderBy(static one => one.Key, StringComparer.Ordinal)) text.Append(CultureInfo.InvariantCulture, $"source\t{path}\t{stamp}\t{hash}\n");
        foreach (string key in stillRight.Order(StringComparer.Ordinal)) text.Append(CultureInfo.InvariantCulture, $"right\t{key}\n");
        foreach (BuiltFile one in made)
        {
            text.Append(CultureInfo.InvariantCulture, $"built\t{one.Output}\t{one.Key}");
            foreach ((string type, string path) in one.Assets ?? []) text.Append(CultureInfo.InvariantCulture, $"\t{type}\t{path}");
            text.Append('\n');
        }
        WriteWhole(file, Encoding.UTF8.GetBytes(text.ToString()));
    }

    /// <summary>Writes a file so that others see the old one or the new one, never a part.</summary>
    public static void WriteWhole(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path + ".new", bytes);
        if (OperatingSystem.IsWindows() && File.Exists(path))
        {
            // Nothing takes the place of a file that a running game holds open. But it can be moved away, and goes once the game lets go of it.
            string old = $"{path}.{Guid.NewGuid():N}";
            File.Move(path, old);
            File.Delete(old);
        }
        File.Move(path + ".new", path, overwrite: true);
    }
}

/// <summary>A built file and the assets the game finds in it, by type and path.</summary>
/// <param name="Key">Tells whether it was made from the same things.</param>
/// <param name="Assets">None until the new file has been read.</param>
internal sealed record BuiltFile(string Output, string Key, IReadOnlyList<(string Type, string Path)>? Assets);
