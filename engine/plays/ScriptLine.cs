using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Something in a play was not as its script says.</summary>
public sealed class PlayFailed(string sentence) : Exception(sentence);

/// <summary>One command of a script, taken apart into words.</summary>
public sealed class ScriptLine
{
    private readonly List<string> words;

    private ScriptLine(string text, List<string> words, int first)
    {
        Text = text;
        this.words = words;
        First = first;
    }

    /// <summary>As it was written.</summary>
    public string Text { get; }
    /// <summary>How many words the command itself has.</summary>
    internal int First { get; }
    /// <summary>How many words follow the command.</summary>
    public int Count => words.Count - First;
    /// <summary>A word after the command.</summary>
    public string this[int index] => index < Count ? words[First + index] : throw new PlayFailed("something is missing at the end of the line");
    /// <summary>All that follows the command from this word on, with single blanks.</summary>
    public string Rest(int from = 0) => string.Join(' ', words.Skip(First + from));

    public bool IsNumber(int index) => index < Count && float.TryParse(this[index], NumberStyles.Float, CultureInfo.InvariantCulture, out _);
    public float Number(int index) => IsNumber(index)
        ? float.Parse(this[index], CultureInfo.InvariantCulture)
        : throw new PlayFailed($"there should be a number instead of '{this[index]}'");

    /// <summary>The number after a word such as <c>within</c>.</summary>
    public float NumberAfter(string word, float otherwise)
    {
        int at = words.LastIndexOf(word);
        return at < First ? otherwise : Number(at - First + 1);
    }

    internal ScriptLine Skip(int count) => new(Text, words, First + count);

    /// <summary>Takes a line apart; none if it is empty or a comment. Names with blanks stand in double quotes.</summary>
    internal static ScriptLine? Read(string text)
    {
        List<string> words = [];
        StringBuilder word = new();
        bool isQuoted = false, hasWord = false;
        for (int i = 0; i <= text.Length; i++)
        {
            char c = i < text.Length ? text[i] : '\n';
            if (c == '"') (isQuoted, hasWord) = (!isQuoted, true);
            else if (isQuoted && c == '\\' && i + 1 < text.Length && text[i + 1] is '"' or '\\') word.Append(text[++i]);
            else if (c == '\n' || (!isQuoted && (char.IsWhiteSpace(c) || (c == '#' && !hasWord))))
            {
                if (hasWord) words.Add(word.ToString());
                word.Clear();
                hasWord = false;
                if (c == '#') break;
            }
            else
            {
                word.Append(c);
                hasWord = true;
            }
        }
        if (isQuoted) throw new PlayFailed("a double quote is missing");
        return words.Count == 0 ? null : new ScriptLine(text.Trim(), words, 0);
    }

    public override string ToString() => Text;
}
