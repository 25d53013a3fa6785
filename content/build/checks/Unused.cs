using System.Text.RegularExpressions;
using Engine;

namespace ContentBuild.Checks;

/// <summary>
/// Finds assets that no scene, template or table refers to and whose path the program does not mention. It takes the tables of a bundle all
/// at once, and stills are painted of figures that it need not know.
/// </summary>
internal static partial class Unused
{
    /// <summary>Must go wherever the font goes.</summary>
    private const string FONT_LICENCE = "-OFL.txt";

    public static IEnumerable<string> Find(ContentTree tree, IReadOnlyList<BuiltFile> built)
    {
        HashSet<string> referred = [];
        foreach (BuiltFile file in built)
        {
            if (!file.Output.EndsWith(".scene", StringComparison.Ordinal) && !file.Output.EndsWith(".template", StringComparison.Ordinal) && !file.Output.EndsWith(".data", StringComparison.Ordinal)) continue;
            foreach ((_, string path) in new BuiltData(File.ReadAllBytes(Path.Combine(tree.Built, file.Output))).References) referred.Add(path);
            // An object that begins as a template has become part of the file: only its source still names it.
            foreach (Match match in Text().Matches(tree.ReadText(file.Output))) referred.Add(match.Groups[1].Value);
        }
        foreach (string file in tree.WithEnding(".stills"))
            foreach (Match match in Text().Matches(tree.ReadText(file))) referred.Add(match.Groups[1].Value);
        string[] bundled = [.. tree.WithEnding(Bundle.ENDING).SelectMany(file => Text().Matches(tree.ReadText(file))).Select(static match => match.Groups[1].Value)];
        string[] mentioned = [.. tree.Code.SelectMany(static file => Text().Matches(file.Text).Select(static match => match.Groups[1].Value))
            .Where(static text => text.Length > 2 && text.Contains('/')).Distinct()];
        return built.Where(file => !file.Output.EndsWith(".scene", StringComparison.Ordinal) && !file.Output.EndsWith(FONT_LICENCE, StringComparison.Ordinal)
                && !(file.Output.EndsWith(".data", StringComparison.Ordinal) && bundled.Any(start => file.Output.StartsWith(start, StringComparison.Ordinal))))
            .Where(file => file.Assets is { Count: > 0 } assets && !assets.Any(asset => referred.Contains(asset.Path) || mentioned.Any(start => asset.Path.StartsWith(start, StringComparison.Ordinal))))
            .Select(static file => file.Output);
    }

    /// <summary>What stands in quotes, up to the first gap that is filled in while the game runs.</summary>
    [GeneratedRegex("\"([^\"{\\n]+)")]
    private static partial Regex Text();
}
