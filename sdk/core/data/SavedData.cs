using System.Globalization;
using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>
/// Everything the game remembers: texts under keys, held in memory, mirrored at once into the stored preferences and written to
/// a file about a second after the first change.
/// </summary>
public static partial class SavedData
{
    private const int PLAYER_ID_RANDOM_LENGTH = 13;
    private const string PLAYER_ID_SIGNS = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    private const string DAMAGED = "damaged_";

    private sealed class State
    {
        /// <summary>None before the store was read.</summary>
        public Dictionary<string, string>? Pairs;
        public string PlayerId = "";
        public bool FirstRun, Initialized, HasModifications, IsSealed, AutosaveEnabled = true;
        public int SessionNum = 1, FirstLaunchVersionCode, LastLaunchVersionCode, ErrorCounter, Saves;
        public double TotalPlayTime, FirstLaunchTimestamp, AutosaveTimeout = 1, TimeSinceFirstModification;
        public readonly BackgroundQueue PendingSaves = new();
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Sixteen digits and capital letters, made at the first launch.</summary>
    public static string player_id => state.Value.PlayerId;
    /// <summary>Nothing was saved before this run.</summary>
    public static bool first_run => state.Value.FirstRun;
    /// <summary>1 at the first launch, one more at each later one.</summary>
    public static int session_num => state.Value.SessionNum;
    /// <summary>Seconds over all sessions.</summary>
    public static double total_play_time => state.Value.TotalPlayTime;
    /// <summary>Unix seconds.</summary>
    public static double first_launch_timestamp => state.Value.FirstLaunchTimestamp;
    public static int first_launch_version_code => state.Value.FirstLaunchVersionCode;
    /// <summary>Of the launch before this one.</summary>
    public static int last_launch_version_code => state.Value.LastLaunchVersionCode;
    public static bool initialized => state.Value.Initialized;

    public static string? GetString(string key, string? default_val) =>
        state.Value.Pairs?.GetValueOrDefault(key) ?? Preferences.Get(key) ?? default_val;

    public static int GetInt(string key, int default_val)
    {
        if (GetString(key, null) is not { } text) return default_val;
        if (int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value)) return value;
        SetAside(key, "it is no whole number");
        return default_val;
    }

    public static double GetDouble(string key, double default_val)
    {
        if (GetString(key, null) is not { } text) return default_val;
        double value = MathUtils.ParseDouble(text, double.NaN);
        if (double.IsFinite(value)) return value;
        SetAside(key, "it is no number");
        return default_val;
    }

    /// <summary>The text that <see cref="SetJSON"/> was given.</summary>
    public static string? GetJSON(string key, string? default_val) => GetString(key, default_val) is { } text ? ToPlain(text) : null;

    public static void SetString(string key, string? val)
    {
        if (state.Value.Pairs is not { } pairs) return;
        pairs[key] = val ?? "";
        Preferences.Set(key, val ?? "");
        EventLog.Write("saved", ("key", key), ("value", val));
        MarkModified();
    }

    public static void SetInt(string key, int val) => SetString(key, val.ToString(CultureInfo.InvariantCulture));
    public static void SetDouble(string key, double val) => SetString(key, val.ToString("G15", CultureInfo.InvariantCulture));
    public static void SetJSON(string key, string? val) => SetString(key, val?.Replace("\"", "\\\""));

    public static bool HasKey(string key)
    {
        Init(false);
        return state.Value.Pairs!.ContainsKey(key) || Preferences.Has(key);
    }

    public static void DeleteKey(string key)
    {
        state.Value.Pairs?.Remove(key);
        Preferences.Delete(key);
        MarkModified();
    }

    /// <summary>Makes room for a value where a damaged one stands. Its text stays under another key, so that nothing is lost for good.</summary>
    public static void SetAside(string key, string reason)
    {
        if (state.Value.Pairs is null || GetString(key, null) is not { } text) return;
        KamoLogger.LogError($"SavedData: the value of {key} cannot be read and is kept under {DAMAGED}{key}: {reason}");
        SetString(DAMAGED + key, text);
        DeleteKey(key);
    }

    public static void SetAutosaveTimeout(double _seconds) => state.Value.AutosaveTimeout = _seconds;
    public static void SetAutosaveState(bool enabled) => state.Value.AutosaveEnabled = enabled;

    /// <summary>Once a frame, by the SDK's root: counts the play time and saves what changed.</summary>
    internal static void Update()
    {
        State now = state.Value;
        double passed = TimeUtils.CappedUnscaledDeltaTime;
        now.TotalPlayTime += passed;
        if (!now.HasModifications) return;
        now.TimeSinceFirstModification += passed;
        if (now.AutosaveEnabled && now.TimeSinceFirstModification >= now.AutosaveTimeout) Save();
    }

    /// <summary>Writes everything now, beside the game.</summary>
    /// <param name="_pairs">Another store to write in place of this one; its session values are taken over.</param>
    public static bool Save(IReadOnlyDictionary<string, string>? _pairs = null)
    {
        if (state.Value.IsSealed) return true;
        if (!SetSaveParameters(_pairs))
        {
            KamoLogger.LogError("Failed saving data.");
            return false;
        }
        SaveToFile(_pairs ?? state.Value.Pairs ?? [], "");
        Preferences.Save();
        state.Value.HasModifications = false;
        return true;
    }

    private static bool SetSaveParameters(IReadOnlyDictionary<string, string>? pairs)
    {
        State now = state.Value;
        if (pairs is not null)
        {
            if (!pairs.TryGetValue(PLAYER_KEY, out string? id)
                || !Whole("session_num", out int session) || !Whole("total_play_time", out int playTime) || !Whole("first_launch_version_code", out int version)
                || !pairs.TryGetValue("first_launch_timestamp", out string? launch) || double.IsNaN(MathUtils.ParseDouble(launch, double.NaN)))
            {
                KamoLogger.LogError("Failed parsing save parameters");
                return false;
            }
            (now.PlayerId, now.SessionNum, now.TotalPlayTime, now.FirstLaunchVersionCode) = (id, session, playTime, version);
            now.FirstLaunchTimestamp = MathUtils.ParseDouble(launch, 0);
        }
        SetString(PLAYER_KEY, now.PlayerId);
        SetInt("session_num", now.SessionNum);
        SetInt("total_play_time", (int)Math.Round(now.TotalPlayTime, MidpointRounding.ToEven));
        SetDouble("first_launch_timestamp", now.FirstLaunchTimestamp);
        SetInt("first_launch_version_code", now.FirstLaunchVersionCode);
        return true;

        bool Whole(string key, out int value)
        {
            value = 0;
            return pairs.TryGetValue(key, out string? text) && int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);
        }
    }

    private static void MarkModified()
    {
        State now = state.Value;
        if (now.HasModifications) return;
        now.HasModifications = true;
        now.TimeSinceFirstModification = 0;
    }

    /// <summary>Three digits of the clock, so that two devices with one seed differ, and thirteen random signs.</summary>
    private static string MakePlayerId()
    {
        char[] signs = new char[PLAYER_ID_RANDOM_LENGTH];
        for (int i = 0; i < signs.Length; i++) signs[i] = PLAYER_ID_SIGNS[Chance.Range(0, PLAYER_ID_SIGNS.Length)];
        return $"{Clock.UtcNow.Millisecond:000}{new string(signs)}";
    }

    /// <summary>
    /// Texts stored with <see cref="SetJSON"/> have a backslash before every quote; the same text read from the file has none.
    /// </summary>
    private static string ToPlain(string value)
    {
        int quote = value.IndexOf('"');
        return quote > 0 && value[quote - 1] == '\\' ? value.Replace("\\\"", "\"") : value;
    }
}
