using System.Globalization;

namespace ContentBuild.Sound;

/// <summary>
/// The <c>name=value</c> settings of one line. Each must be asked for, so that a misspelt one is reported
/// rather than silently ignored.
/// </summary>
public sealed class Settings
{
    private readonly Dictionary<string, string> values = [];
    private readonly HashSet<string> unknown;

    public Settings(IEnumerable<string> words)
    {
        foreach (string word in words)
        {
            string[] parts = word.Split('=', 2);
            if (parts.Length < 2 || !values.TryAdd(parts[0], parts[1]))
                throw new FormatException($"'{word}' should be a setting such as volume=-6, given once");
        }

        unknown = [.. values.Keys];
    }

    /// <summary>The words of one source line up to its comment, which a word beginning with # opens.</summary>
    public static string[] WordsOf(string line) =>
        [.. line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).TakeWhile(word => word[0] != '#')];

    public string Text(string name, string otherwise)
    {
        unknown.Remove(name);
        return values.GetValueOrDefault(name, otherwise);
    }

    public double Number(string name, double otherwise) => values.ContainsKey(name) ? ReadNumber(Text(name, "")) : otherwise;
    /// <summary>
    /// A value that may move: "400>900>500" passes its points evenly; "400~500" is drawn anew for every sound, and so is
    /// one of "g5|b5|d6".
    /// </summary>
    public Curve Curve(string name, string otherwise, SeededRandom random) =>
        new([.. Text(name, otherwise).Split('>').Select(point =>
        {
            string[] choices = point.Split('|'), ends = point.Split('~');
            return choices.Length > 1 ? ReadNumber(choices[(int)random.Between(0, choices.Length)])
                : ends.Length > 1 ? random.Between(ReadNumber(ends[0]), ReadNumber(ends[1])) : ReadNumber(point);
        })]);

    /// <summary>A value that is drawn once: "2~4" or plain "3".</summary>
    public double Draw(string name, double otherwise, SeededRandom random) =>
        values.ContainsKey(name) ? Curve(name, "", random).At(0) : otherwise;

    public void RejectUnknown()
    {
        if (unknown.Count > 0) throw new FormatException($"unknown setting '{unknown.First()}'");
    }

    /// <summary>Reads a number, or a note name as its frequency.</summary>
    private static double ReadNumber(string text) =>
        Pitch.TryRead(text) is { } note ? Pitch.Frequency(note)
        : double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? number
        : throw new FormatException($"'{text}' is no number");
}
