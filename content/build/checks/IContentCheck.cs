using Engine;

namespace ContentBuild.Checks;

/// <summary>A rule about the whole of the content, such as: every sound that the game can name has its recipe.</summary>
public interface IContentCheck
{
    /// <summary>What is missing. The built content can be loaded through <see cref="Assets"/>.</summary>
    IEnumerable<Gap> Find(ContentTree tree);
    /// <summary>What it looked for, in words: "98 skins".</summary>
    IEnumerable<string> Scope => [];
    /// <summary>It takes long: only <c>check</c> runs it, not every build.</summary>
    bool IsThorough => false;
}

/// <summary>Something that the game can ask for and the content does not have.</summary>
/// <param name="File">Where it is asked for, from the project's folder.</param>
public sealed record Gap(string File, int Line, string Sentence);

/// <summary>Every member of an enumeration needs its asset.</summary>
/// <param name="pathOf">The asset's path; none for members that need nothing.</param>
public sealed class EnumerationCheck<TMember, TAsset>(Func<TMember, string?> pathOf) : IContentCheck where TMember : struct, Enum where TAsset : Asset
{
    public IEnumerable<Gap> Find(ContentTree tree)
    {
        HashSet<string> known = [.. Assets.PathsOf<TAsset>()];
        foreach (TMember member in Enum.GetValues<TMember>().Distinct())
        {
            if (pathOf(member) is not { } path || known.Contains(path)) continue;
            (string file, int line) = Code.Find(tree, typeof(TMember), member.ToString());
            yield return new Gap(file, line, $"{typeof(TMember).Name}.{member} has no {typeof(TAsset).Name} '{path}'.{Nearest.Hint(path, known)}");
        }
    }
}

/// <summary>Finds lines in the program's own code.</summary>
public static class Code
{
    private static readonly string[] layers = ["engine", "sdk", "game"];

    public static IEnumerable<string> Files(ContentTree tree) => layers.Select(layer => Path.Combine(tree.Root, "..", layer)).Where(Directory.Exists)
        .SelectMany(static folder => Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories))
        .Where(static file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"));

    /// <summary>Where an enumeration names a member.</summary>
    public static (string File, int Line) Find(ContentTree tree, Type enumeration, string member)
    {
        foreach (string file in Files(tree))
        {
            string[] lines = File.ReadAllLines(file);
            int start = Array.FindIndex(lines, line => line.Contains($"enum {enumeration.Name}"));
            if (start < 0) continue;
            int at = Array.FindIndex(lines, start, line => System.Text.RegularExpressions.Regex.IsMatch(line, $@"\b{member}\b"));
            return (Path.GetRelativePath(Path.Combine(tree.Root, ".."), file).Replace('\\', '/'), Math.Max(at, start) + 1);
        }
        return ($"{enumeration.Name}", 1);
    }
}
