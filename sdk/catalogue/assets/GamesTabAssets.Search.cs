/*
 * Finds games by the words of a search term and ranks them. Score adds points for words found in
 * title and subtitle, and games without points drop out. Equal scores are ordered by membership in
 * the full top or new lists, then by how close the title is to the whole term.
 */
using System.Text.RegularExpressions;

namespace KamoKIDS.Subscription.Assets;

public sealed partial class GamesTabAssets
{
    public const string SEARCH_REGEX_PATTERN = "[^a-zA-Z0-9]";
    /// <summary>
    /// For "cat farm", the title "Cat Farm" with the subtitle "My farm" scores 10 + 10 + 1 = 21.
    /// </summary>
    private const int SHORTEST_WORD = 3, TITLE_SCORE = 10, SUBTITLE_SCORE = 1;

    /// <summary>Games with these words in their title or the line below it, best first.</summary>
    public List<GamesTabGame> GetSearchedGameResults(string searchTerm)
    {
        if (string.IsNullOrWhiteSpace(searchTerm) || searchTerm.Length <= 1) return [];
        string term = searchTerm.ToLowerInvariant();
        // "my toy-box" leaves only "toybox". If no word is left, all scores are 0 and the result
        // is empty.
        string[] words = [.. term.Split(' ').Select(static word => OtherSigns().Replace(word, "")).Where(static word => word.Length >= SHORTEST_WORD)];
        HashSet<int> favourites = [.. top_games_full, .. new_games_full];
        return
        [
            .. apps.Select(game => (Game: game, Score: Score(game, words))).Where(static found => found.Score > 0)
                .OrderByDescending(static found => found.Score).ThenByDescending(found => favourites.Contains(found.Game.id))
                .ThenByDescending(found => CalculateStringSimilarity(found.Game.title, term)).Select(static found => found.Game),
        ];
    }

    private static int Score(GamesTabGame game, string[] words)
    {
        string title = game.title.ToLowerInvariant(), subtitle = game.subtitle.ToLowerInvariant();
        return words.Sum(word => (title.Contains(word, StringComparison.Ordinal) ? TITLE_SCORE : 0) + (subtitle.Contains(word, StringComparison.Ordinal) ? SUBTITLE_SCORE : 0));
    }

    /// <summary>1 for equal texts, 0 for those that have nothing in common.</summary>
    private static float CalculateStringSimilarity(string a, string b) =>
        a.Length + b.Length == 0 ? 1 : 1 - ComputeLevenshteinDistance(a, b) / (float)Math.Max(a.Length, b.Length);

    /// <summary>How many letters must be put in, taken out or exchanged to make one text the other.</summary>
    private static int ComputeLevenshteinDistance(string a, string b)
    {
        // Only two rows of the table are kept. The first says that an empty text needs j
        // insertions to become j letters.
        int[] before = [.. Enumerable.Range(0, b.Length + 1)], row = new int[b.Length + 1];
        for (int i = 1; i <= a.Length; i++)
        {
            row[0] = i;
            for (int j = 1; j <= b.Length; j++) row[j] = Math.Min(Math.Min(row[j - 1], before[j]) + 1, before[j - 1] + (a[i - 1] == b[j - 1] ? 0 : 1));
            (before, row) = (row, before);
        }
        // The swap has put the finished row into before. "cat" and "cart" give 1, a similarity of
        // 1 - 1/4 = 0.75.
        return before[b.Length];
    }

    [GeneratedRegex(SEARCH_REGEX_PATTERN)]
    private static partial Regex OtherSigns();
}
