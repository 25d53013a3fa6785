using System.Text;
using System.Text.Json;
using KamoKIDS.Utils;

namespace KamoKIDS;

public static partial class SavedData
{
    private const string SAVED_DATA_FILE = "saved_data.json";
    private const string SAVED_DATA_FILE_TEMP = "saved_data_temp.json";
    private const string SAVED_DATA_FILE_BACKUP = "saved_data_backup.json";
    /// <summary>Characters. A file of constant size is rewritten in place and never runs out of room.</summary>
    private const int FILE_SIZE = 100_000;
    private const int ERROR_LIMIT = 5;
    /// <summary>Seconds until a write that failed is tried again.</summary>
    private const double RETRY_PAUSE = 5;
    private const string PATH_KEY = "android_persistentDataPath";
    private const string HAS_BACKUP_KEY = "PlayerPref_has_backup";
    private const string LAST_VERSION_KEY = "last_launch_version_code";

    private sealed class SavedDataParserPairs
    {
        public List<SavedDataParserPair>? pairs { get; init; }
    }

    private sealed class SavedDataParserPair
    {
        public string? k { get; init; }
        public string? v { get; init; }
    }

    /// <summary>Reads the store from its file, or from the mirror when the file is lost, or makes a new one.</summary>
    public static void Init(bool _force)
    {
        State now = state.Value;
        if (now.Initialized && !_force) return;
        now.PendingSaves.Drop();
        now.Pairs = [];
        (now.PlayerId, now.FirstRun, now.HasModifications, now.SessionNum, now.ErrorCounter) = ("", false, false, 1, 0);
        (now.TotalPlayTime, now.FirstLaunchTimestamp, now.FirstLaunchVersionCode, now.LastLaunchVersionCode) = (0, 0, 0, 0);

        string folder = Device.FilesFolder, main = Path.Combine(folder, SAVED_DATA_FILE);
        Preferences.Set(PATH_KEY, folder); // a folder that was moved brings its files along
        if (File.Exists(main))
            foreach (SavedDataParserPair pair in GetSavedData().pairs ?? [])
                if (pair.k is not null) now.Pairs[pair.k] = pair.v ?? "";

        int version = SystemUtils.ConvertVersionStringToCode(Device.AppVersion);
        bool isMirrored = Preferences.Get(HAS_BACKUP_KEY, "0") != "0";
        if (now.Pairs.Count > 0 || isMirrored)
        {
            if (now.Pairs.Count == 0) FirebaseWrapper.TrackEvent("saved_data_recovered", "error_cause", File.Exists(main) ? "file_parse_failed" : "file_does_not_exist");
            now.PlayerId = GetString("player_id", null) ?? MakePlayerId();
            now.SessionNum = GetInt("session_num", 0) + 1;
            now.TotalPlayTime = GetInt("total_play_time", 0);
            now.FirstLaunchTimestamp = GetDouble("first_launch_timestamp", 0);
            now.FirstLaunchVersionCode = GetInt("first_launch_version_code", 0);
            now.LastLaunchVersionCode = GetInt(LAST_VERSION_KEY, 0);
            if (!isMirrored)
                foreach ((string key, string value) in now.Pairs) Preferences.Set(key, value);
        }
        else
        {
            KamoLogger.Log("SavedData doesn't exist, creating new.");
            now.FirstRun = true;
            now.FirstLaunchTimestamp = new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds();
            now.FirstLaunchVersionCode = now.LastLaunchVersionCode = version;
            now.PlayerId = MakePlayerId();
        }
        SetInt(LAST_VERSION_KEY, version);
        Save();
        Preferences.Set(HAS_BACKUP_KEY, "1");
        now.Initialized = true;
    }

    /// <summary>Forgets everything: the files, all stored preferences and the values in memory.</summary>
    public static void Clear()
    {
        state.Value.PendingSaves.Drop();
        foreach (string name in (string[])[SAVED_DATA_FILE, SAVED_DATA_FILE_TEMP, SAVED_DATA_FILE_BACKUP])
        {
            string path = Path.Combine(Device.FilesFolder, name);
            if (!File.Exists(path)) continue;
            KamoLogger.Log($"Data cleared from {name}");
            File.Delete(path);
        }
        Preferences.DeleteAll();
        state.Value.Pairs?.Clear();
    }

    /// <summary>Writes everything before it returns: for work that reads the file at once.</summary>
    internal static void SaveNow()
    {
        SetSaveParameters(null);
        state.Value.PendingSaves.Drop();
        Write(GenerateJSON(state.Value.Pairs ?? []), Device.FilesFolder);
        Preferences.Save();
        state.Value.HasModifications = false;
    }

    /// <summary>Whether a folder holds a store that can be read.</summary>
    internal static bool IsIn(string folder) => IsJsonFileValid(Path.Combine(folder, SAVED_DATA_FILE));

    /// <summary>Writes a copy of the store into a folder below the data folder.</summary>
    public static void Export(string _sub_folder) => SaveToFile(state.Value.Pairs ?? [], _sub_folder);

    private static void SaveToFile(IReadOnlyDictionary<string, string> pairs, string subFolder)
    {
        KeyValuePair<string, string>[] copy = [.. pairs];
        string folder = Path.Combine(Device.FilesFolder, subFolder);
        state.Value.PendingSaves.Add(() => Write(GenerateJSON(copy), folder), static failure =>
        {
            KamoLogger.LogError($"The saved data could not be written: {failure.Message}");
            MarkModified();
            state.Value.TimeSinceFirstModification = state.Value.AutosaveTimeout - RETRY_PAUSE;
        });
    }

    private static void Write(string text, string folder)
    {
        string main = Path.Combine(folder, SAVED_DATA_FILE), temp = Path.Combine(folder, SAVED_DATA_FILE_TEMP);
        Directory.CreateDirectory(folder);
        using (FileStream file = new(temp, FileMode.Create, FileAccess.Write))
        {
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true); // a power cut after the exchange must not leave an empty file
        }
        if (!IsJsonFileValid(temp)) throw new IOException("the new file does not read back");
        if (File.Exists(main)) File.Replace(temp, main, Path.Combine(folder, SAVED_DATA_FILE_BACKUP));
        else File.Copy(temp, main);
    }

    /// <summary>The file's layout is fixed to the character: other programs of the maker read it.</summary>
    internal static string GenerateJSON(IEnumerable<KeyValuePair<string, string>> pairs)
    {
        StringBuilder text = new("{\n\t\"pairs\":[", FILE_SIZE);
        bool isFirst = true;
        foreach ((string key, string value) in pairs)
        {
            text.Append(isFirst ? "\n\t\t{\n\t\t\t\"k\":\"" : ",\n\t\t{\n\t\t\t\"k\":\"");
            isFirst = false;
            AppendEscaped(text, key);
            text.Append("\",\n\t\t\t\"v\":\"");
            AppendEscaped(text, ToPlain(value));
            text.Append("\"\n\t\t}");
        }
        text.Append("\n\t]\n}");
        if (text.Length < FILE_SIZE) text.Append('\n').Append(' ', FILE_SIZE - text.Length);
        return text.ToString();
    }

    private static void AppendEscaped(StringBuilder text, string value)
    {
        foreach (char sign in value)
        {
            if (sign is '"' or '\\') text.Append('\\').Append(sign);
            else if (sign == '\n') text.Append("\\n");
            else if (sign < ' ') text.Append("\\u").Append(((int)sign).ToString("x4", System.Globalization.CultureInfo.InvariantCulture));
            else text.Append(sign);
        }
    }

    private static bool IsJsonFileValid(string path)
    {
        string problem;
        if (!File.Exists(path)) problem = "saved data doesn't exists";
        else
        {
            try
            {
                Read(path);
                return true;
            }
            catch (JsonException exception) { problem = exception.Message; }
        }
        Report($"SavedData::IsJsonFileValid: {problem}");
        return false;
    }

    /// <summary>From the first of the three files that can be read.</summary>
    private static SavedDataParserPairs GetSavedData()
    {
        foreach (string name in (string[])[SAVED_DATA_FILE, SAVED_DATA_FILE_TEMP, SAVED_DATA_FILE_BACKUP])
        {
            string path = Path.Combine(Device.FilesFolder, name);
            if (!File.Exists(path)) continue;
            try { return Read(path); }
            catch (Exception exception) when (exception is JsonException or IOException)
            {
                Report($"SavedData::GetSavedData: Failed To read {path} {exception.Message}");
                Preferences.SetAside(path);
            }
        }
        return new SavedDataParserPairs();
    }

    private static SavedDataParserPairs Read(string path) =>
        JsonSerializer.Deserialize<SavedDataParserPairs>(File.ReadAllBytes(path)) ?? throw new JsonException("The file holds nothing");

    private static void Report(string message)
    {
        KamoLogger.Log(message);
        if (MainThread.IsCurrent) SendError(message);
        else MainThread.Post(() => SendError(message));
    }

    /// <summary>Tells the maker that saved data was damaged, a few times a session at most.</summary>
    private static void SendError(string message)
    {
        if (state.Value.ErrorCounter >= ERROR_LIMIT) return;
        state.Value.ErrorCounter++;
        if (ServiceAddress.Of("events") is not { } host) return;
        _ = WebCall.Get($"{host}v3/insert/temp_event?title=test&bundle_id={Uri.EscapeDataString(SystemUtils.GetBundleID())}"
            + $"&param1=saved_data_error_v2&param2=error_message&event_data={Uri.EscapeDataString(message)}").Send();
    }
}
