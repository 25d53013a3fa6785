namespace Engine;

/// <summary>A mistake in a source of the content. It names the place, when that is known, and the remedy.</summary>
public sealed class ContentError(string sentence) : Exception(sentence)
{
    public ContentError(string file, int line, string sentence) : this($"{file}({line}): {sentence}")
    {
        File = file;
        Line = line;
    }

    /// <summary>Path below <c>content</c>.</summary>
    public string? File { get; }
    public int Line { get; }

    /// <summary>The value, unless it is a slip.</summary>
    public static int Least(int least, int value, string what) => value >= least ? value : throw new ContentError($"{what} {value} is below {least}");
}
