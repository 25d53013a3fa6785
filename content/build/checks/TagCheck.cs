/*
 * Collects the tags in scenes and templates with their positions, splits them by whether the
 * game's code has them in quotes, and reports an unknown tag only if Nearest finds a known one
 * close to it.
 */
using System.Text.RegularExpressions;
using Engine;

namespace ContentBuild.Checks;

/// <summary>No tag is a slip of one that the game asks for. Others are marks for people.</summary>
internal sealed partial class TagCheck : IContentCheck
{
    public IEnumerable<Gap> Find(ContentTree tree)
    {
        (string File, string Text, Match Tag)[] all = [.. tree.Objects.Select(file => (file, Text: tree.ReadText(file))).SelectMany(static one => Tag().Matches(one.Text).Select(tag => (one.file, one.Text, tag)))];
        // Under true stand the tags that the code quotes, under false the rest. A lookup gives an
        // empty sequence for an absent key, so both can be read even if one side has no tags.
        ILookup<bool, string> names = all.Select(static one => one.Tag.Groups[1].Value).Distinct().ToLookup(tag => tree.Code.Any(code => code.Text.Contains($"\"{tag}\"", StringComparison.Ordinal)));
        foreach ((string file, string text, Match tag) in all)
            if (names[false].Contains(tag.Groups[1].Value) && Nearest.Hint(tag.Groups[1].Value, names[true]) is { Length: > 0 } hint)
                yield return new Gap($"content/{file}", text, tag.Index, $"there is no tag '{tag.Groups[1].Value}'.{hint}");
    }

    [GeneratedRegex("\"tag\": *\"([^\"]+)\"")] private static partial Regex Tag();
}
