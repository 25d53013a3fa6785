using KamoKIDS.Utils;

namespace KamoKIDS;

public enum FileTaskCode { NotCompleted = 0, Success = 1, FileNotFound = 2, Error = 3 }

/// <summary>Reads and writes whole text files beside the game. Work on one file runs in the order asked for; answers come on the main thread.</summary>
public static class FileWrapper
{
    private sealed class State
    {
        /// <summary>The last piece of work for each file that has any.</summary>
        public readonly Dictionary<string, Task> PendingOperations = [];
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Makes no folder: in a missing one it is an error.</summary>
    public static void WriteFileAsync(string? _path, string _contents, Action<FileTaskCode>? _callback) =>
        Start(_path, path => Write(path, _contents), (code, _) => _callback?.Invoke(code));

    public static void AppendFileAsync(string? _path, string _contents, Action<FileTaskCode>? _callback) =>
        Start(_path, path => { File.AppendAllText(path, _contents); return ""; }, (code, _) => _callback?.Invoke(code));

    /// <summary>The callback gets an empty text with any code but success.</summary>
    public static void ReadFileAsync(string? _path, Action<FileTaskCode, string> _callback) => Start(_path, Read, _callback);

    /// <summary>What a service sent earlier, at once. None when it cannot be read or is larger than any answer may be.</summary>
    public static string? ReadKept(string path)
    {
        try { return new FileInfo(path) is { Exists: true, Length: <= WebCall.LARGEST_ANSWER } ? File.ReadAllText(path) : null; }
        catch (Exception exception) when (SafeFile.IsTrouble(exception)) { return null; }
    }

    /// <summary>Writes a record as JSON.</summary>
    public static void Serialize(string _path, object _obj, Action<FileTaskCode>? _callback) =>
        Start(_path, path => Write(path, FieldJson.Write(_obj)), (code, _) => _callback?.Invoke(code));

    /// <summary>Reads a record from JSON; none when that fails.</summary>
    public static void Deserialize<T>(string _path, Action<T?> _callback) where T : class
    {
        T? record = null;
        Start(_path, path => { record = FieldJson.Read<T>(File.ReadAllText(path)); return ""; }, (_, _) => _callback(record));
    }

    private static string Read(string path) => File.Exists(path) ? File.ReadAllText(path) : throw new FileNotFoundException();

    private static string Write(string path, string text)
    {
        if (!Directory.Exists(Path.GetDirectoryName(path))) throw new DirectoryNotFoundException();
        SafeFile.Write(path, text);
        return "";
    }

    private static void Start(string? path, Func<string, string> work, Action<FileTaskCode, string> answer)
    {
        if (string.IsNullOrEmpty(path))
        {
            answer(FileTaskCode.FileNotFound, "");
            return;
        }
        Dictionary<string, Task> pending = state.Value.PendingOperations;
        Task before = pending.GetValueOrDefault(path, Task.CompletedTask);
        pending[path] = Run(before, path, work, answer);
    }

    private static async Task Run(Task before, string path, Func<string, string> work, Action<FileTaskCode, string> answer)
    {
        await before;
        (FileTaskCode code, string text) = await MainThread.RunBeside(() =>
        {
            try { return (FileTaskCode.Success, work(path)); }
            catch (FileNotFoundException) { return (FileTaskCode.FileNotFound, ""); }
            catch (Exception exception) when (exception is System.Text.Json.JsonException || SafeFile.IsTrouble(exception)) { return (FileTaskCode.Error, ""); }
            catch (Exception exception) // such as a record that cannot be JSON: the work after it goes on
            {
                KamoLogger.LogException(exception);
                return (FileTaskCode.Error, "");
            }
        });
        try { answer(code, text); }
        catch (Exception exception) { KamoLogger.LogException(exception); }
    }
}
