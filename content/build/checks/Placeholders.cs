namespace ContentBuild.Checks;

/// <summary>
/// What is known to be missing, and who will bring it: lines of <c>WHAT: PLACE</c> in <c>content/placeholders.txt</c>. WHAT may end with *.
/// </summary>
internal sealed class Placeholders
{
    private const string FILE = "placeholders.txt";

    private readonly List<(string What, string Place, int Line)> entries = [];
    private readonly HashSet<int> used = [];

    public Placeholders(ContentTree tree)
    {
        if (!tree.Has(FILE)) return;
        int number = 0;
        foreach (string line in tree.ReadText(FILE).Split('\n'))
        {
            number++;
            if (line.Trim() is "" or ['#', ..]) continue;
            if (line.Split(':', 2, StringSplitOptions.TrimEntries) is not [{ Length: > 0 } what, { Length: > 0 } place])
                throw new ContentError(FILE, number, "a line like 'PrincessSound.Giggle: princesses/sounds' belongs here");
            entries.Add((what, place, number));
        }
    }

    /// <summary>The place that will bring something, or none when nobody promised it.</summary>
    public string? PlaceOf(Gap gap)
    {
        foreach ((string what, string place, int line) in entries)
        {
            if (what != gap.What && !(what.EndsWith('*') && gap.What.StartsWith(what[..^1], StringComparison.Ordinal))) continue;
            used.Add(line);
            return place;
        }
        return null;
    }

    /// <summary>Entries for things that are there by now.</summary>
    public IEnumerable<ContentError> Outdated => entries.Where(entry => !used.Contains(entry.Line))
        .Select(static entry => new ContentError(FILE, entry.Line, $"'{entry.What}' is not missing any more: take the line out"));
}
