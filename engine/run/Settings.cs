using System.Globalization;

namespace Engine;

/// <summary>
/// What can be set without touching code: the lines <c>area.name = value</c> of <c>settings.txt</c>, or what the program was
/// started with instead. Values may be secret, so they are never logged.
/// </summary>
public static class Settings
{
    private sealed class State
    {
        public readonly List<string> Unknown = [];
        public readonly Dictionary<string, string> Values;

        public State() => Values = Read(Unknown);
    }

    private static readonly PerRun<State> state = new();

    public static string Text(string key, string otherwise = "")
    {
        State now = state.Value;
        if (now.Unknown.Count > 0)
        {
            string names = string.Join(", ", now.Unknown);
            now.Unknown.Clear(); // whoever hears the warning may need a setting for that
            Log.Warning($"There is no such setting in settings.txt: {names}");
        }
        return now.Values.GetValueOrDefault(key, otherwise);
    }

    public static float Number(string key, float otherwise = 0)
    {
        string text = Text(key);
        if (text.Length == 0) return otherwise;
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)) return number;
        Log.Warning($"The setting {key} should be a number");
        return otherwise;
    }

    private static Dictionary<string, string> Read(List<string> unknown)
    {
        Dictionary<string, string> values = [];
        string file = Path.Combine(AppContext.BaseDirectory, "settings.txt");
        if (File.Exists(file))
        {
            foreach (string line in File.ReadLines(file))
            {
                int sign = line.IndexOf('=');
                if (sign > 0 && !line.StartsWith('#')) values[line[..sign].Trim()] = line[(sign + 1)..].Trim();
            }
        }
        foreach ((string key, string value) in Run.Options.Settings)
        {
            if (values.Count > 0 && !values.ContainsKey(key)) unknown.Add(key);
            values[key] = value;
        }
        return values;
    }
}
