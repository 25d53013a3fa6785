using System.Globalization;
using System.Text.RegularExpressions;

namespace ContentBuild.Sound;

/// <summary>Note names and their numbers: c4 is 60, each half step 1.</summary>
public static partial class Pitch
{
    private const string STEPS = "c d ef g a b";

    public static double Frequency(double number) => 440 * Math.Pow(2, (number - 69) / 12);
    /// <summary>Reads "c4", "f#5" or "bb3" (b flat); none when the text is no note.</summary>
    public static int? TryRead(string text)
    {
        Match match = NotePattern().Match(text);
        if (!match.Success) return null;

        int octave = int.Parse(match.Groups["octave"].Value, CultureInfo.InvariantCulture);
        return ReadClass(match.Groups["step"].Value) + 12 * (octave + 1);
    }

    /// <summary>Half steps of "C", "F#" or "Bb" above c.</summary>
    public static int ReadClass(string name)
    {
        int sharpened = name[1..] switch { "#" => 1, "b" => -1, _ => 0 };
        return STEPS.IndexOf(char.ToLowerInvariant(name[0])) + sharpened;
    }

    [GeneratedRegex("^(?<step>[a-g][#b]?)(?<octave>[0-8])$")]
    private static partial Regex NotePattern();
}
