using System.Text;
using System.Text.Json;
using KamoKIDS.Utils;

namespace KamoKIDS;

public static partial class SavedData
{
    private const string SAVED_DATA_FILE = "saved_data.json";
    private const string SAVED_DATA_FILE_TEMP = "saved_data_temp.json";
    private const string SAVED_DATA_FILE_BACKUP = "saved_data_backup.json";
    /// <summary>Characters. On a full disk a new text fits where an older one of the same size stood.</summary>
    private const int FILE_SIZE = 100_000;
    private const int ERROR_LIMIT = 5;
    /// <summary>Seconds until a write that failed is tried again.</summary>
    private const double RETRY_PAUSE = 5;
    private const string PATH_KEY = "android_persistentDataPath";
    private const string HAS_BACKUP_KEY = "PlayerPref_has_backup";
    private const string PLAYER_KEY = "player_id";
    private const string LAST_VERSION_KEY = "last_launch_version_code";
    /// <summary>Under this key every copy of the store says how many saves it has seen: the newest is known by it.</summary>
    private const string SAVES_KEY = "saved_data_saves";

    private sealed class SavedDataParserPairs
    {
        public List<SavedDataParserPair>? pairs { get; init; }
    }

    private sealed class SavedDataParserPair
    {
        public string? k { get; init; }
        public string? v { get; init; }
    }

    /// <summary>Reads the newest whole copy of the store, its files or the mirror in the stored preferences, or makes a new one.</summary>
    public static void Init(bool _force)
    {
        State now = state.Value;
        if (now.Initialized && !_force) return;
        now.PendingSaves.Drop();
        (now.PlayerId, now.FirstRun, now.HasModifications, now.SessionNum, now.ErrorCounter) = ("", false, false, 1, 0);
        (now.TotalPlayTime, now.FirstLaunchTimestamp, now.FirstLaunchVersionCode, now.LastLaunchVersionCode) = (0, 0, 0, 0);

        if (Preferences.Get(PATH_KEY, Device.FilesFolder) != Device.FilesFolder) TellRecovery("data_path_changed");
        Preferences.Set(PATH_KEY, Device.FilesFolder); // a folder that was moved brings its files along
        bool isMirrored = Preferences.Get(HAS_BACKUP_KEY, "0") != "0" || Preferences.Has(SAVES_KEY);
        now.Pairs = ReadNewest(isMirrored, out bool isRecovered);
        now.Saves = now.Pairs.Remove(SAVES_KEY, out string? saves) ? SavesOf(saves) : 0;

        int version = SystemUtils.ConvertVersionStringToCode(Device.AppVersion);
        if (now.Pairs.Count > 0)
        {
            if (isRecovered) TellRecovery(File.Exists(PathOf(SAVED_DATA_FILE)) ? "file_parse_failed" : "file_does_not_exist");
            now.PlayerId = GetString(PLAYER_KEY, null) ?? MakePlayerId();
            now.SessionNum = GetInt("session_num", 0) + 1;
            now.TotalPlayTime = GetInt("total_play_time", 0);
            now.FirstLaunchTimestamp = GetDouble("first_launch_timestamp", 0);
            now.FirstLaunchVersionCode = GetInt("first_launch_version_code", 0);
            now.LastLaunchVersionCode = GetInt(LAST_VERSION_KEY, 0);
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

    private static void TellRecovery(string cause) => FirebaseWrapper.TrackEvent("saved_data_recovered", "error_cause", cause);

    /// <summary>All values come from one moment: copies of different age are never mixed.</summary>
    /// <param name="isRecovered">The mirror stands in for a lost file.</param>
    private static Dictionary<string, string> ReadNewest(bool isMirrored, out bool isRecovered)
    {
        // Half of a new text is no damage: the main file stands.
        Dictionary<string, string>? main = ReadCopy(SAVED_DATA_FILE), temp = ReadCopy(SAVED_DATA_FILE_TEMP, isQuiet: main is not null), stored = main;
        // A new text that did not get into its place any more is newer.
        if (temp is not null && (main is null || SavesOf(temp) > SavesOf(main))) stored = temp;
        Dictionary<string, string> mirror = isMirrored ? new(Preferences.All) : [];
        foreach (string own in (string[])[PATH_KEY, HAS_BACKUP_KEY]) mirror.Remove(own);
        if (stored is null && ReadCopy(SAVED_DATA_FILE_BACKUP) is { } backup && (!isMirrored || SavesOf(backup) > SavesOf(mirror))) stored = backup;

        // Files that were brought from another device hold another player, however many saves the one here has seen.
        bool isSamePlayer = !mirror.TryGetValue(PLAYER_KEY, out string? player) || stored?.GetValueOrDefault(PLAYER_KEY, player) == player;
        int mirrored = isMirrored && isSamePlayer ? SavesOf(mirror) : -1;

        // Beside a damaged file its own new text is as good as the mirror. A backup is not: some games did not count their saves.
        bool hasFile = main is not null || (stored == temp && File.Exists(PathOf(SAVED_DATA_FILE)));
        isRecovered = false;
        if (isMirrored && (stored is null || mirrored > SavesOf(stored) || (!hasFile && mirrored == SavesOf(stored))))
        {
            isRecovered = main is null;
            return mirror;
        }
        stored ??= [];
        if (mirrored == SavesOf(stored))
            foreach ((string key, string value) in mirror) stored.TryAdd(key, value); // of the same moment: some games kept values only there
        else
            foreach (string key in mirror.Keys.Where(key => !stored.ContainsKey(key))) Preferences.Delete(key);
        foreach ((string key, string value) in stored) Preferences.Set(key, value);
        return stored;
    }

    private static int SavesOf(Dictionary<string, string> copy) => SavesOf(copy.GetValueOrDefault(SAVES_KEY));
    private static int SavesOf(string? text) => int.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out int saves) ? saves : 0;
    private static string PathOf(string name) => Path.Combine(Device.FilesFolder, name);

    /// <summary>Forgets everything: the files, all stored preferences and the values in memory.</summary>
    public static void Clear()
    {
        state.Value.PendingSaves.Drop();
        foreach (string name in (string[])[SAVED_DATA_FILE, SAVED_DATA_FILE_TEMP, SAVED_DATA_FILE_BACKUP])
        {
            string path = PathOf(name);
            if (!File.Exists(path)) continue;
            KamoLogger.Log($"Data cleared from {name}");
            File.Delete(path);
        }
        Preferences.DeleteAll();
        state.Value.Pairs?.Clear();
    }

    /// <summary>Forgets everything for good: what the game still says until it ends is not kept either.</summary>
    public static void Erase()
    {
        Clear();
        Preferences.Save();
        state.Value.IsSealed = true;
    }

    /// <summary>Another game lies in the store. A new run begins with it, and nobody who remembers the old one can write over it.</summary>
    public static void PlayAnew()
    {
        SaveNow();
        state.Value.IsSealed = true;
        GameLoop.Restart();
    }

    /// <summary>Writes everything before it returns: for work that reads the file at once.</summary>
    internal static void SaveNow()
    {
        SetSaveParameters(null);
        state.Value.PendingSaves.Drop();
        Write(GenerateJSON(Count(state.Value.Pairs ?? [])), Device.FilesFolder);
        Preferences.Save();
        state.Value.HasModifications = false;
    }

    /// <summary>Whether a folder holds a store that can be read.</summary>
    internal static bool IsIn(string folder) => IsJsonFileValid(Path.Combine(folder, SAVED_DATA_FILE));

    /// <summary>Writes a copy of the store into a folder below the data folder.</summary>
    public static void Export(string _sub_folder) => SaveToFile(state.Value.Pairs ?? [], _sub_folder);

    private static void SaveToFile(IReadOnlyDictionary<string, string> pairs, string subFolder)
    {
        KeyValuePair<string, string>[] copy = [.. subFolder.Length == 0 ? Count(pairs) : pairs];
        string folder = Path.Combine(Device.FilesFolder, subFolder);
        state.Value.PendingSaves.Add(() => Write(GenerateJSON(copy), folder), static failure =>
        {
            KamoLogger.LogError($"The saved data could not be written: {failure.Message}");
            MarkModified();
            state.Value.TimeSinceFirstModification = state.Value.AutosaveTimeout - RETRY_PAUSE;
        });
    }

    /// <summary>One more save: file and mirror say its number.</summary>
    private static IEnumerable<KeyValuePair<string, string>> Count(IReadOnlyDictionary<string, string> pairs)
    {
        string saves = (++state.Value.Saves).ToString(System.Globalization.CultureInfo.InvariantCulture);
        Preferences.Set(SAVES_KEY, saves);
        return pairs.Where(static pair => pair.Key != SAVES_KEY).Append(new KeyValuePair<string, string>(SAVES_KEY, saves));
    }

    private static void Write(string text, string folder)
    {
        string main = Path.Combine(folder, SAVED_DATA_FILE), temp = Path.Combine(folder, SAVED_DATA_FILE_TEMP), backup = Path.Combine(folder, SAVED_DATA_FILE_BACKUP);
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        bool isFull = false;
        try { SafeFile.Prepare(temp, bytes); }
        catch (IOException) when (File.Exists(main))
        {
            isFull = true;
            string worse = IsJsonFileValid(main) ? backup : main; // never the only good one
            if (!File.Exists(worse)) throw;
            File.Move(worse, temp, overwrite: true);
            SafeFile.WriteOver(temp, bytes);
        }
        if (!IsJsonFileValid(temp)) throw new IOException("the new file does not read back");
        if (File.Exists(main)) File.Replace(temp, main, backup);
        else if (isFull) File.Move(temp, main);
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
            catch (Exception exception) when (exception is JsonException || SafeFile.IsTrouble(exception)) { problem = exception.Message; }
        }
        Report($"SavedData::IsJsonFileValid: {problem}");
        return false;
    }

    /// <param name="isQuiet">A damaged one is nothing to speak of.</param>
    private static Dictionary<string, string>? ReadCopy(string name, bool isQuiet = false)
    {
        string path = PathOf(name);
        if (!File.Exists(path)) return null;
        try
        {
            Dictionary<string, string> pairs = [];
            foreach (SavedDataParserPair pair in Read(path).pairs ?? [])
                if (pair?.k is not null) pairs[pair.k] = pair.v ?? "";
            return pairs.Count > 0 ? pairs : null;
        }
        catch (Exception exception) when (exception is JsonException || SafeFile.IsTrouble(exception))
        {
            if (isQuiet) return null;
            Report($"SavedData::GetSavedData: Failed To read {path} {exception.Message}");
            SafeFile.SetAside(path);
            return null;
        }
    }

    private static SavedDataParserPairs Read(string path) =>
        JsonSerializer.Deserialize<SavedDataParserPairs>(File.ReadAllBytes(path)) ?? throw new JsonException("The file holds nothing");

    /// <summary>Files are told by their own names: on a desktop the folders above them often hold a person's.</summary>
    private static void Report(string message)
    {
        message = message.Replace(Device.FilesFolder + Path.DirectorySeparatorChar, "", StringComparison.Ordinal);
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
