using System.Text;
using Engine;

namespace ContentBuild.Sound;

/// <summary>Writes the game's sound tables from the recipes, as data that the build then checks like any other.</summary>
internal static class SoundTables
{
    /// <summary>Texts of the tables by their paths. Each entry stands on the line of its recipe, so that a mistake leads there.</summary>
    public static IEnumerable<KeyValuePair<string, WrittenText>> Write(string content)
    {
        foreach (string path in ContentTree.FilesBelow(content).Where(static path => path.EndsWith(".sounds", StringComparison.Ordinal)))
        {
            RecipeFile file;
            try { file = EffectReader.Read(path, File.ReadAllText(Path.Combine(content, path))); }
            catch (ContentError) { continue; } // the maker of the sounds names it
            if (file.Table is not null) yield return new(file.Folder + ".data", new(Write(file)));
        }
    }

    private static string Write(RecipeFile file)
    {
        StringBuilder text = new($"{{\"{file.Table}\": {{\"soundList\": [");
        int line = 1;
        string comma = "";
        foreach (Effect effect in file.Effects.Where(static effect => !effect.IsBlock))
        {
            text.Append(comma).Append('\n', effect.Line - line);
            line = effect.Line;
            IEnumerable<string> clips = Enumerable.Range(1, effect.Takes).Select(take => $"\"{file.Folder}/{effect.Name}-{take}\"");
            string entry = $"{{\"name\": \"{effect.Name}\", \"type\": \"{effect.Name}\", \"clips\": [{string.Join(", ", clips)}]}}";
            text.Append(entry);
            comma = ",";
        }
        return text.Append("]}}").ToString();
    }
}
