/*
 * Builds a Score in one pass over the text: the first word of a line sets a value, adds a part,
 * opens a section or names the line of bars to fill in the open section. Sections hold bars as
 * plain text until a form line plays them, which adds their chords and has a NoteWriter turn each
 * bar into notes. Parts, beats and sections therefore have to stand before the form that uses
 * them. Mistakes travel as FormatException up to the reading entry point, which adds file and
 * line.
 */
using System.Globalization;
using Engine;

namespace ContentBuild.Sound;

/// <summary>Reads a score's text. Whatever does not add up, such as a bar with a beat too many, is an error with its line.</summary>
public sealed class ScoreReader
{
    private readonly string file;
    private readonly Func<string, string> readText;
    private readonly Score score = new();
    private readonly Dictionary<string, Section> sections = [];
    private Section? section;
    /// <summary>
    /// Counted from 1. While a form is played it points at the header of the section being played,
    /// so that a mistake in a bar is reported there.
    /// </summary>
    private int lineNumber;

    private ScoreReader(string file, Func<string, string> readText)
    {
        this.file = file;
        this.readText = readText;
    }

    /// <param name="readText">Answers the text of a score: this one and the one it is a layer of.</param>
    public static Score Read(string file, Func<string, string> readText)
    {
        ScoreReader reader = new(file, readText);
        try
        {
            return reader.ReadLines(readText(file));
        }
        catch (FormatException mistake)
        {
            throw new ContentError(file, reader.lineNumber, mistake.Message);
        }
    }

    /// <summary>The score that this one is a layer of: "over room".</summary>
    public static string? FindUnder(string file, string text) =>
        text.Split('\n').Select(Settings.WordsOf).FirstOrDefault(static words => words is ["over", _]) is { } words ? NextTo(file, words[1]) : null;

    private static string NextTo(string file, string name) => $"{Path.GetDirectoryName(file)}/{name}.score";

    private Score ReadLines(string text)
    {
        foreach (string line in text.Split('\n'))
        {
            // Counts before blank lines are skipped, so the number agrees with the text.
            lineNumber++;
            string[] words = Settings.WordsOf(line);
            if (words.Length > 0) ReadLine(words[0], words[1..]);
        }

        return score;
    }

    private void ReadLine(string word, string[] rest)
    {
        // The word itself is not counted: this guarantees rest[0] for every case below and rest[1]
        // for part and section.
        if (rest.Length < (word is "part" or "section" ? 2 : 1)) throw new FormatException($"'{word}' needs more words");

        switch (word)
        {
            case "title": score.Title = string.Join(' ', rest); break;
            case "tempo": score.Tempo = Number(rest[0]); break;
            case "beats": score.BeatsPerBar = (int)Number(rest[0]); break;
            case "swing": score.Swing = Number(rest[0]); break;
            case "level": score.Level = Number(rest[0]); break;
            case "room": score.Room = Number(rest[0]); break;
            case "loop": score.Loops = rest[0] == "yes"; break;
            // The other score is read to its end by a reader of its own, with its own sections and
            // line count.
            case "over": PlayOver(Read(NextTo(file, rest[0]), readText)); break;
            case "part": AddPart(rest); break;
            case "section": AddSection(rest); break;
            case "form": Perform(rest); break;
            // Any other word is taken for a part or "chords", so a misspelt setting is reported
            // from there.
            default: AddBars(word, string.Join(' ', rest)); break;
        }
    }

    /// <summary>"over room": this piece is a layer of another and keeps its time.</summary>
    private void PlayOver(Score other)
    {
        // The values are copied now; a tempo, beats or swing line further down still replaces
        // them.
        score.Under = other;
        (score.Tempo, score.BeatsPerBar, score.Swing) = (other.Tempo, other.BeatsPerBar, other.Swing);
    }

    private void AddPart(string[] words)
    {
        Settings settings = new(words[2..]);
        // Building the part asks the settings for each option it knows, so the check for unknown
        // ones has to follow.
        score.Parts.Add(new Part(words[0], words[1], settings));
        settings.RejectUnknown();
    }

    /// <summary>"section A 8" begins eight bars; "section A2 8 like A" begins with a copy of A, of which single bars are then replaced.</summary>
    private void AddSection(string[] words)
    {
        section = new Section((int)Number(words[1]), lineNumber);
        if (words.Length == 4 && words[2] == "like")
        {
            // The bars go into a new array, so later replacements leave the copied section as it
            // was. Lengths may differ: four bars copied into eight play twice, eight into four
            // keep the first four.
            foreach ((string? name, string[]? bars) in FindSection(words[3]).Lines)
                section.Lines[name] = [.. Enumerable.Range(0, section.Bars).Select(bar => bars[bar % bars.Length])];
        }

        // Stored only after the copy, so "like" finds an earlier section of the same name, not
        // this one. Bars that follow still reach it, as both references share one object.
        sections[words[0]] = section;
    }

    /// <summary>"melody a5 | g5" fills the section, repeating itself as needed; "melody@7 …" replaces bars from the seventh on.</summary>
    private void AddBars(string target, string text)
    {
        if (section is null) throw new FormatException($"'{target}' stands before the first section");

        string name = target.Split('@')[0];
        if (name != "chords" && score.Parts.TrueForAll(part => part.Name != name)) throw new FormatException($"there is no part '{name}'");

        string[] written = text.Split('|', StringSplitOptions.TrimEntries);
        // Bars are written from 1 but kept from 0: "melody@7" gives 6. With three bars written, 6
        // + 3 exceeds a section of eight and is refused.
        int first = target.Contains('@') ? (int)Number(target.Split('@')[1]) - 1 : 0;
        if (first + written.Length > section.Bars) throw new FormatException($"{written.Length} bars are too many here");

        if (!section.Lines.TryGetValue(name, out string[]? bars))
        {
            // A line begins silent, so "melody@7" alone leaves the first six bars at "-". For
            // chords that does not do: Chord.Read refuses "-" when the form is played.
            section.Lines[name] = bars = new string[section.Bars];
            Array.Fill(bars, "-");
        }

        // Without "@" two written bars fill eight by turns, bar index 5 taking written[1]; with
        // "@" they are placed just once.
        int last = target.Contains('@') ? first + written.Length : section.Bars;
        for (int bar = first; bar < last; bar++) bars[bar] = written[(bar - first) % written.Length];
    }

    /// <summary>"form A A2 B A2" plays the sections in this order.</summary>
    private void Perform(string[] names)
    {
        int formLine = lineNumber;
        foreach (string name in names)
        {
            Section played = FindSection(name);
            lineNumber = played.Line;
            // Each section begins where the piece ended so far: after eight bars of four beats the
            // next starts at 32. A second form line would go on from there.
            double start = score.Beats;
            score.Beats += played.Bars * score.BeatsPerBar;
            if (!played.Lines.TryGetValue("chords", out string[]? chords)) throw new FormatException($"section {name} has no chords");

            // All chords of the section go in before its notes, because NoteWriter looks them up
            // by beat. Score.ChordAt takes the last match, so they must be added in order of time.
            for (int bar = 0; bar < played.Bars; bar++) AddChords(chords[bar], start + bar * score.BeatsPerBar);

            // Parts that copy another come last, when the other's notes are there.
            foreach (Part? part in score.Parts.Where(part => played.Lines.ContainsKey(part.Name))
                .OrderBy(part => played.Lines[part.Name].Any(bar => bar.StartsWith('='))))
            {
                // A fresh writer for each part and section: voicing and bass line do not remember
                // the section before. A "_" at the start still lengthens the part's last note,
                // since the notes are kept in the part.
                NoteWriter writer = new(score, part);
                for (int bar = 0; bar < played.Bars; bar++)
                {
                    try
                    {
                        writer.WriteBar(played.Lines[part.Name][bar], start + bar * score.BeatsPerBar);
                    }
                    catch (FormatException error)
                    {
                        // Stays a FormatException so that Read catches it and adds the file and
                        // line.
                        throw new FormatException($"section {name}, {part.Name}, bar {bar + 1}: {error.Message}", error);
                    }
                }
            }
        }

        lineNumber = formLine;
    }

    /// <summary>
    /// The names share the bar evenly: "F C" in a bar of four beats from beat 8 changes at 8 and
    /// 10.
    /// </summary>
    private void AddChords(string bar, double start)
    {
        string[] names = bar.Split(' ');
        for (int i = 0; i < names.Length; i++)
            score.Chords.Add(new ChordChange(start + i * score.BeatsPerBar / (double)names.Length, Chord.Read(names[i])));
    }

    private Section FindSection(string name) =>
        sections.TryGetValue(name, out Section? found) ? found : throw new FormatException($"there is no section '{name}'");

    private static double Number(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)
            ? number
            : throw new FormatException($"'{text}' is no number");

    /// <summary>
    /// Each array in Lines has exactly Bars entries, which Perform relies on when it indexes them.
    /// </summary>
    private sealed record Section(int Bars, int Line)
    {
        public Dictionary<string, string[]> Lines { get; } = [];
    }
}
