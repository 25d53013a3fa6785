/*
 * Gathers text keys by regular expression and compares them with
 * SubscriptionLocalizationManager.element_binding_keys. Unknown does the comparing for code, with
 * the pattern Asked, and for scenes and templates, with Key; both patterns must keep the name in
 * group 1. Objects below hub/ are also searched for literal words, of which those with an @ pass.
 */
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
        return tree.Code.SelectMany(file => Unknown(file.Name, file.Text, Asked())).Concat(tree.Objects.SelectMany(file =>
        {
            string text = tree.ReadText(file);
            IEnumerable<Gap> unknown = Unknown($"content/{file}", text, Key());
            // The two lists are joined one after the other, so they are sorted to run down the
            // file by line.
            return !file.StartsWith(PAGES, StringComparison.Ordinal) ? unknown : unknown.Concat(Words().Matches(text).Where(static words => !words.Value.Contains('@'))
                .Select(words => new Gap($"content/{file}", text, words.Index, $"'{words.Groups[1].Value}' stays as it is in every language: give it a key of the hub's texts"))).OrderBy(static gap => gap.Line);
        }));

        IEnumerable<Gap> Unknown(string file, string text, Regex naming) => naming.Matches(text).Where(match => !keys.Contains(match.Groups[1].Value))
            .Select(match => new Gap(file, text, match.Index, $"The hub has no text '{match.Groups[1].Value}'.{Nearest.Hint(match.Groups[1].Value, keys)}"));
    }

    [GeneratedRegex("""\["(?:Text|TextColor|ImageColor)", *"([^"]+)"\]""")] private static partial Regex Key();
    [GeneratedRegex("(?:GetUIValue|AccountPages\\.Say)\\(\"([^\"]+)\"")] private static partial Regex Asked();
    /// <summary>
    /// Two letters in a row make it words: "Play" is caught, "12:30" and "x 2" are not.
    /// </summary>
    [GeneratedRegex("\"Text\": *\"([^\"]*\\p{L}{2}[^\"]*)\"")] private static partial Regex Words();
}
