using System.Text.RegularExpressions;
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
public sealed record Gap(string File, int Line, string Sentence)
{
    /// <param name="at">Where it is asked for in the file's text.</param>
    public Gap(string file, string text, int at, string sentence) : this(file, 1 + text.AsSpan(0, at).Count('\n'), sentence) { }
}

/// <summary>A rule that the objects of each scene and template keep, whatever the others are like.</summary>
public interface IObjectCheck
{
    /// <summary>Whether objects with such a component are looked at.</summary>
    bool Concerns(Type component);
    /// <param name="file">The scene or template, below <c>content</c>, as it was written.</param>
    IEnumerable<Gap> Find(string file, string text, IEnumerable<SceneObject> objects);
}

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

/// <summary>Finds lines in the game's own code.</summary>
public static class Code
{
    /// <summary>Where an enumeration names a member.</summary>
    public static (string File, int Line) Find(ContentTree tree, Type enumeration, string member)
    {
        (string file, string text) = tree.Code.FirstOrDefault(one => one.Text.Contains($"enum {enumeration.Name}", StringComparison.Ordinal));
        if (file is null) return (enumeration.Name, 1);
        string[] lines = text.Split('\n');
        int start = Array.FindIndex(lines, line => line.Contains($"enum {enumeration.Name}", StringComparison.Ordinal));
        return (file, Math.Max(start, Array.FindIndex(lines, start, line => Regex.IsMatch(line, $@"\b{member}\b"))) + 1);
    }
}
