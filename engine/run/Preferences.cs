using System.Text.Json;

namespace Engine;

/// <summary>Small texts that the system keeps for the program, outside its data folder for files.</summary>
public static class Preferences
{
    private sealed class State
    {
        public readonly Dictionary<string, string> Values = Read();
        public readonly Lock Gate = new();
        public int Version, Written;
        public bool IsChanged;
    }

    private static readonly PerRun<State> state = new();

    private static string File => Path.Combine(Run.Options.DataFolder, "preferences.json");

    public static bool Has(string key) => state.Value.Values.ContainsKey(key);
    public static string? Get(string key, string? otherwise = null) => state.Value.Values.GetValueOrDefault(key) ?? otherwise;

    public static void Set(string key, string value)
    {
        State now = state.Value;
        if (now.Values.TryGetValue(key, out string? before) && before == value) return;
        now.Values[key] = value;
        now.IsChanged = true;
    }

    public static void Delete(string key) => state.Value.IsChanged |= state.Value.Values.Remove(key);

    public static void DeleteAll()
    {
        state.Value.IsChanged |= state.Value.Values.Count > 0;
        state.Value.Values.Clear();
    }

    /// <summary>Writes them to disk beside the game. The file is replaced whole, so that it is never half written.</summary>
    public static void Save()
    {
        State now = state.Value;
        if (!now.IsChanged) return;
        now.IsChanged = false;
        int version = ++now.Version;
        KeyValuePair<string, string>[] copy = [.. now.Values];
        string file = File;
        _ = MainThread.RunBeside(() =>
        {
            lock (now.Gate)
            {
                if (version <= now.Written) return; // a later save was quicker
                Directory.CreateDirectory(Path.GetDirectoryName(file)!);
                using (FileStream stream = System.IO.File.Create(file + ".new"))
                    JsonSerializer.Serialize(stream, new Dictionary<string, string>(copy));
                System.IO.File.Move(file + ".new", file, overwrite: true);
                now.Written = version;
            }
        }).ContinueWith(static (task, about) =>
        {
            if (task.Exception is not { } failure) return;
            Log.Error($"The stored preferences could not be written: {failure.InnerException!.Message}");
            ((State)about!).IsChanged = true;
        }, now, TaskScheduler.Default);
    }

    /// <summary>Keeps a copy of a damaged file before the game writes a new one: somebody may still get things out of it.</summary>
    public static void SetAside(string file)
    {
        string copy = file + ".damaged";
        try { System.IO.File.Copy(file, copy, overwrite: true); }
        catch (IOException) { return; } // then the disk itself is ill
        Log.Warning($"A damaged file is kept as {Path.GetFileName(copy)}");
    }

    private static Dictionary<string, string> Read()
    {
        try
        {
            if (System.IO.File.Exists(File))
                return JsonSerializer.Deserialize<Dictionary<string, string>>(System.IO.File.ReadAllText(File)) ?? [];
        }
        catch (Exception exception) when (exception is JsonException or IOException)
        {
            Log.Error($"The stored preferences could not be read: {exception.Message}");
            SetAside(File);
        }
        return [];
    }
}
