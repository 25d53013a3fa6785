using System.Globalization;
using System.Text;

namespace KamoKIDS;

/// <summary>A tab of lines to read, copy and save. It keeps the newest ones and stays at its end unless somebody reads further up.</summary>
public sealed class ContentText : Component
{
    private const int NO_FILTER = -1;
    private const string TIME_FORMAT = "yyyy-MM-dd HH:mm:ss.fff";
    /// <summary>From the end of the list, for which it still follows new lines.</summary>
    private const float NEAR_END = 40;
    /// <summary>A new line finds its height over a few frames.</summary>
    private const int SETTLING_FRAMES = 3;
    /// <summary>A list that nobody looks at grows no further.</summary>
    private const int MOST_HIDDEN_ROWS = 2000;

    public RectTransform list = null!;
    public Template entryTemplate = null!;
    public ScrollView scrollRect = null!;
    public Label? stop_button_text;
    /// <summary>One for each <see cref="LogKind"/>.</summary>
    public Color[] log_colors = [];
    public int rows_limit = 50;
    /// <summary>It shows what the SDK's services write.</summary>
    public bool isSDKLogs;

    private int shouldScrollDown;
    private DebugLog? lastDebugLog;
    private LogEntry? lastLogEntry;

    private static Console Window => DebugConsole.instance!.console;

    public override void OnEnabled()
    {
        if (isSDKLogs) TakeSDKLogs();
        Trim(rows_limit);
        ScrollDown();
        scrollRect.NormalizedPosition = Vector2.Zero;
        shouldScrollDown = SETTLING_FRAMES;
    }

    public override void OnFrame()
    {
        if (isSDKLogs) TakeSDKLogs();
        Trim(rows_limit);
        if (shouldScrollDown == 0) return;
        shouldScrollDown--;
        ScrollDown();
    }

    /// <param name="_filter">The number of the service whose line it is.</param>
    public LogEntry AddLog(string _text, LogKind _color, int _filter = NO_FILTER)
    {
        Trim(MOST_HIDDEN_ROWS);
        LogEntry entry = entryTemplate.Copy(list).GetComponent<LogEntry>()!;
        entry.Init(_text, log_colors[(int)_color]);
        if (_filter != NO_FILTER)
        {
            entry.is_debug_log = true;
            entry.AddComponent<SDKDebuggingLogEntry>().Init(_filter);
        }
        if (!IsEffective) return entry;
        float seen = scrollRect.RectTransform.Size.Y, height = list.Size.Y;
        if (height <= seen || !scrollRect.IsDragging && scrollRect.NormalizedPosition.Y <= NEAR_END / seen)
        {
            ScrollDown();
            shouldScrollDown = SETTLING_FRAMES;
        }
        else
        {
            entry.FitHeight();
            Layouts.LayOutNow();
            scrollRect.Shift(new Vector2(0, height - list.Size.Y)); // what somebody reads further up stays where it is
        }
        return entry;
    }

    /// <summary>The same line again only counts up.</summary>
    public void AddLog(DebugLog _log)
    {
        string text = $"{_log.logString}\n{_log.stackTrace}{_log.sceneName}\n{Write(_log.time)}\n";
        if (lastLogEntry.IsAlive && lastDebugLog?.logString == _log.logString && lastDebugLog.stackTrace == _log.stackTrace)
        {
            lastLogEntry.IncreaseCounter();
            lastLogEntry.UpdateText(text);
        }
        else lastLogEntry = AddLog(text, _log.type);
        lastDebugLog = _log;
    }

    public static void PrintLog(string _text) => Window.HandleLog(new DebugLog(_text, "", LogKind.Log));

    private void TakeSDKLogs()
    {
        foreach (SDKDebug.SDKLog line in SDKDebug.TakeLogs()) AddLog($"{line.Message}\n{Write(line.date)}\n", LogKind.Error, (int)line.service_name);
    }

    private void Trim(int limit)
    {
        while (list.ChildCount > limit)
        {
            SceneObject oldest = list[0].Object;
            oldest.GetComponent<LogEntry>()!.Leave();
            oldest.DestroyNow();
        }
    }

    private void ScrollDown()
    {
        Layouts.LayOutNow();
        scrollRect.NormalizedPosition = scrollRect.NormalizedPosition with { Y = 0 };
    }

    private static string Write(DateTime time) => time.ToString(TIME_FORMAT, CultureInfo.InvariantCulture);

    // ---- its buttons

    public void ChangePauseState()
    {
        Window.logsActive = !Window.logsActive;
        stop_button_text!.Text = Window.logsActive ? "Pause Logs" : "Continue Logs";
    }

    public void ClearWarningIndicator()
    {
        if (Window.LogsConsoleButton is { } button) button.WarningEnabled = false;
    }

    /// <param name="debug_logs">Those of the SDK's services.</param>
    public void SaveLogs(bool debug_logs)
    {
        // Windows takes no colon in a name.
        string time = Clock.Now.ToString(OperatingSystem.IsWindows() ? "HH.mm" : "HH:mm", CultureInfo.InvariantCulture);
        string path = Path.Combine(Device.FilesFolder, $"_{SystemUtils.GetBundleID()}_{time}{(debug_logs ? "_sdk_logs" : "_logs")}.txt");
        FileWrapper.WriteFileAsync(path, TextOf(debug_logs), code =>
        {
            if (code == FileTaskCode.Success) KamoLogger.Log("Logs were saved in: " + path);
            else KamoLogger.LogError("Logs could not be saved in: " + path);
        });
    }

    public void CopyLogs(bool debug_logs)
    {
        Device.Clipboard = TextOf(debug_logs);
        KamoLogger.Log("Logs were coppied");
    }

    private static string TextOf(bool debug_logs) => debug_logs ? GetContentText(true) : GetLogsText();

    public static string GetContentText(bool _debug_logs) => LogEntry.instances.Where(entry => entry.is_debug_log == _debug_logs)
        .Aggregate(new StringBuilder(), static (text, entry) => text.Append(entry.full_text).Append('\n')).ToString();

    /// <summary>With what is good to know about the ads.</summary>
    public static string GetLogsText()
    {
        if (AppConfig.settings is { } settings)
        {
            PrintLog($"AppConfig.settings.ads_enabled: {settings.ads_enabled}");
            PrintLog($"AppConfig.settings.rewarded_ads_enabled: {settings.rewarded_ads_enabled}");
            PrintLog($"AppConfig.settings.interstitial_ads_enabled: {settings.interstitial_ads_enabled}");
        }
        PrintLog($"AdServices.state: {AdServices.state}");
        return GetContentText(false);
    }
}
