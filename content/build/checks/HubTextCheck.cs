using System.Text.RegularExpressions;
using Engine;
using KamoKIDS.Subscription;

namespace ContentBuild.Checks;

/// <summary>What the parents' pages say comes from their one record of texts, which the maker's service can replace: no template has words of its own, and every key is in the record.</summary>
internal sealed partial class HubTextCheck : IContentCheck
{
    private const string PAGES = "hub/";

    public IEnumerable<Gap> Find(ContentTree tree)
    {
        string[] keys = SubscriptionLocalizationManager.element_binding_keys;
        foreach (string file in Code.Files(tree))
        {
            string[] lines = File.ReadAllLines(file);
            for (int i = 0; i < lines.Length; i++)
                foreach (string key in Asked().Matches(lines[i]).Select(static match => match.Groups[1].Value).Except(keys))
                    yield return new Gap(Path.GetRelativePath(Path.Combine(tree.Root, ".."), file).Replace('\\', '/'), i + 1, $"The hub has no text '{key}'.{Nearest.Hint(key, keys)}");
        }
        foreach (string file in tree.WithEnding(".scene").Concat(tree.WithEnding(".template")))
        {
            string[] lines = tree.ReadText(file).Split('\n');
            for (int i = 0; i < lines.Length; i++)
            {
                foreach (string key in Key().Matches(lines[i]).Select(static match => match.Groups[1].Value).Except(keys))
                    yield return new Gap($"content/{file}", i + 1, $"The hub has no text '{key}'.{Nearest.Hint(key, keys)}");
                if (!file.StartsWith(PAGES, StringComparison.Ordinal)) continue;
                foreach (string words in Words().Matches(lines[i]).Select(static match => match.Groups[1].Value).Where(static words => !words.Contains('@')))
                    yield return new Gap($"content/{file}", i + 1, $"'{words}' stays as it is in every language: give it a key of the hub's texts");
            }
        }
    }

    [GeneratedRegex("""\["(?:Text|TextColor|ImageColor)", *"([^"]+)"\]""")] private static partial Regex Key();
    [GeneratedRegex("(?:GetUIValue|AccountPages\\.Say)\\(\"([^\"]+)\"")] private static partial Regex Asked();
    [GeneratedRegex("\"Text\": *\"([^\"]*\\p{L}{2}[^\"]*)\"")] private static partial Regex Words();
}
