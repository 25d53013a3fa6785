/*
 * Keeps pairs of strings in memory for one run and stores them as JSON in that run's data folder.
 * The first access in a run reads the file; after that, lookups and changes touch only the
 * dictionary, and nothing reaches the disk until Save is called. Save copies the values first and
 * writes the copy beside the game.
 */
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

    /// <summary>Everything that is kept.</summary>
    public static IReadOnlyDictionary<string, string> All => state.Value.Values;

    public static void Set(string key, string value)
    {
        State now = state.Value;
        // An equal value leaves IsChanged alone, so it gives Save nothing to write.
        if (now.Values.TryGetValue(key, out string? before) && before == value) return;
        now.Values[key] = value;
        now.IsChanged = true;
    }

    public static void Delete(string key) => state.Value.IsChanged |= state.Value.Values.Remove(key);

    public static void DeleteAll()
    {
        // Counted before clearing: afterwards the count is 0 and Save would skip the deletion.
        state.Value.IsChanged |= state.Value.Values.Count > 0;
        state.Value.Values.Clear();
    }

    /// <summary>Writes them to disk beside the game.</summary>
    public static void Save()
    {
        State now = state.Value;
        if (!now.IsChanged) return;
        now.IsChanged = false;
        int version = ++now.Version;
        KeyValuePair<string, string>[] copy = [.. now.Values];
        // Worked out now, because Run.Options may belong to a later run when the write starts.
        string file = File;
        _ = MainThread.RunBeside(() =>
        {
            lock (now.Gate)
            {
                // If save 2 gets the gate before save 1, Written is 2 and save 1 stops here, so
                // older values never replace newer ones.
                if (version <= now.Written) return; // a later save was quicker
                SafeFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(new Dictionary<string, string>(copy)));
                now.Written = version;
            }
        }).ContinueWith(static (task, about) =>
        {
            // After a failure IsChanged is set again, so that the next Save tries once more.
            if (task.Exception is not { } failure) return;
            Log.Error($"The stored preferences could not be written: {failure.InnerException!.Message}");
            ((State)about!).IsChanged = true;
        }, now, TaskScheduler.Default);
    }

    private static Dictionary<string, string> Read()
    {
        try
        {
            // Entries whose value is null are dropped, and a file holding only null counts as
            // empty.
            if (System.IO.File.Exists(File))
                return new((JsonSerializer.Deserialize<Dictionary<string, string?>>(System.IO.File.ReadAllText(File)) ?? []).Where(static pair => pair.Value is not null)!);
        }
        catch (Exception exception) when (exception is JsonException || SafeFile.IsTrouble(exception))
        {
            Log.Error($"The stored preferences could not be read: {exception.Message}");
            SafeFile.SetAside(File);
        }
        return [];
    }
}
