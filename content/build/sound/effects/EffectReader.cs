using Engine;

namespace ContentBuild.Sound;

/// <summary>
/// Reads recipes: a line <c>sound NAME settings</c>, then its layers, one a line. <c>block NAME</c> begins a
/// building block instead, which every recipe may use as a layer of that name. <c>table NAME</c> says which of the
/// game's sound tables the file fills.
/// </summary>
public static class EffectReader
{
    public static RecipeFile Read(string file, string text)
    {
        List<Effect> effects = [];
        string? table = null;
        int line = 0;
        foreach (string written in text.Split('\n'))
        {
            line++;
            string[] words = Settings.WordsOf(written);
            if (words.Length == 0) continue;
            if (words[0] is "sound" or "block") effects.Add(ReadHeader(file, words, line));
            else if (words[0] == "table" && words.Length == 2) table = words[1];
            else if (effects.Count > 0) effects[^1].Layers.Add(new Layer(words[0], words[1..], line));
            else throw new ContentError(file, line, $"'{words[0]}' stands before the first sound");
        }
        return new RecipeFile(file, table, effects);
    }

    private static Effect ReadHeader(string file, string[] words, int line)
    {
        if (words.Length < 2) throw new ContentError(file, line, "the sound has no name");
        try
        {
            Settings settings = new(words[2..]);
            Effect effect = new(words[1], file)
            {
                IsBlock = words[0] == "block",
                Takes = (int)settings.Number("variants", 1),
                Level = settings.Number("level", -20),
                Room = settings.Number("room", 0.08),
                Loop = settings.Number("loop", 0),
                Line = line,
            };
            settings.RejectUnknown();
            return effect;
        }
        catch (FormatException mistake)
        {
            throw new ContentError(file, line, mistake.Message);
        }
    }
}
