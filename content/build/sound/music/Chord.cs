using System.Text.RegularExpressions;

namespace ContentBuild.Sound;

/// <summary>A chord such as "F", "Gm7" or "C/E".</summary>
public sealed partial class Chord
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7"] = [0, 3, 7, 10],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6],
        ["m7b5"] = [0, 3, 6, 10],
        ["aug"] = [0, 4, 8],
        ["add9"] = [0, 4, 7, 14],
        ["9"] = [0, 4, 7, 10, 14],
    };

    private readonly int[] intervals;

    private Chord(string name, int root, int bass, int[] intervals)
    {
        Name = name;
        Root = root;
        Bass = bass;
        this.intervals = intervals;
    }

    public string Name { get; }
    /// <summary>Half steps above c, 0 to 11; so is <see cref="Bass"/>, the lowest note.</summary>
    public int Root { get; }
    public int Bass { get; }

    public static Chord Read(string text)
    {
        Match match = ChordPattern().Match(text);
        if (!match.Success || !Kinds.TryGetValue(match.Groups["kind"].Value, out int[]? intervals))
            throw new FormatException($"'{text}' is no chord");

        int root = Wrap(Pitch.ReadClass(match.Groups["root"].Value));
        Group bass = match.Groups["bass"];
        return new Chord(text, root, bass.Success ? Wrap(Pitch.ReadClass(bass.Value)) : root, intervals);
    }

    public bool Contains(int note) => intervals.Any(interval => Wrap(Root + interval - note) == 0) || Wrap(Bass - note) == 0;
    /// <summary>
    /// Half steps from the root to a step counted as musicians do: 1 root, 3 third, 5 fifth, 7 seventh
    /// (the root above when the chord has none), 8 the root above, 10 the third above it, and so on.
    /// </summary>
    public int Interval(int step)
    {
        int octave = (step - 1) / 7 * 12;
        return octave + ((step - 1) % 7) switch
        {
            0 => 0,
            2 => intervals[1],
            4 => intervals[2],
            6 => intervals.Length > 3 && intervals[3] < 12 ? intervals[3] : 12,
            _ => throw new FormatException($"a chord has no step {step}; use 1, 3, 5, 7, 8, 10, 12 and so on"),
        };
    }

    /// <summary>
    /// The chord's notes close together at or above <paramref name="lowest"/>, in the order of notes that moves
    /// least from <paramref name="previous"/>. The fifth is left out when there are more notes than voices.
    /// </summary>
    public int[] Voice(int lowest, int voices, int[]? previous)
    {
        var classes = intervals.Select(interval => Wrap(Root + interval)).ToList();
        if (classes.Count > voices) classes.RemoveAt(2);

        IEnumerable<int[]> choices = classes.Select((_, first) =>
        {
            int[] notes = new int[Math.Min(voices, classes.Count)];
            int above = lowest;
            for (int i = 0; i < notes.Length; i++)
            {
                notes[i] = above + Wrap(classes[(first + i) % classes.Count] - above);
                above = notes[i] + 1;
            }

            return notes;
        });
        return choices.MinBy(notes => previous is null
            ? notes[^1] - notes[0]
            : notes.Select((note, i) => Math.Abs(note - previous[Math.Min(i, previous.Length - 1)])).Sum())!;
    }

    private static int Wrap(int note) => ((note % 12) + 12) % 12;

    [GeneratedRegex("^(?<root>[A-G][#b]?)(?<kind>[a-z0-9]*)(/(?<bass>[A-G][#b]?))?$")]
    private static partial Regex ChordPattern();
}
