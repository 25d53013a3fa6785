using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>What a command does. It gets the whole line, the command's own word included.</summary>
public delegate void CommandCallback(string _command_line);

public sealed record DebugConsoleCommand(string command, string description, CommandCallback commandCallback);

/// <summary>
/// The testers' console. Taps in a hidden place and a code open it over any scene; it stays open over later starts until it is closed.
/// </summary>
[StepOrder(-850)] // the back key closes it before anything behind it hears of it
public sealed class DebugConsole : Component
{
    public const string KEY_SAVED_STATE = "debug_console_enabled";
    public const int CLICK_THRESHOLD = 7;
    /// <summary>Seconds.</summary>
    public const int INPUT_ACTIVATION_LIMIT = 15;
    private const int MOST_HASH_KEYS = 5;
    /// <summary>Players never open the console, so that nobody would empty the queue.</summary>
    private const int MOST_LOGS = 2000;

    private sealed class State
    {
        public DebugConsole? Instance;
        public Action? Shown, Hidden;
        public bool IsOpen, IsTakingLog;
        public readonly List<string> HashKeys = Settings.Text("debug_console_key") is { Length: > 0 } key ? [key] : [];
        public readonly Queue<DebugLog> LogsQueue = [];
    }

    private static readonly PerRun<State> state = new();

    public Console console = null!;
    public Input input = null!;
    public TextInput input_field = null!;
    public SceneObject consoleContainer = null!;
    public Label txtGameInfo = null!;
    public Template adsTab = null!, versionsTab = null!, logsTab = null!, statsTab = null!, sdkDebuggingTab = null!, sdkDebuggingLogsTab = null!,
        integrationTestsTab = null!, savedDataTab = null!, generalTab = null!, abTab = null!;

    private readonly OrderedDictionary<string, DebugConsoleCommand> command_list = [], locked_command_list = [];
    private readonly char[] gameInfo = new char[400];
    private string application_text = "";
    private bool input_active, isSubmitted;
    private double input_timeout;

    public static DebugConsole? instance => state.Value.Instance.OrNone;

    /// <summary>A tester reads it now.</summary>
    public static bool console_open { get => state.Value.IsOpen; set => state.Value.IsOpen = value; }

    public static event Action OnShow
    {
        add => state.Value.Shown += value;
        remove => state.Value.Shown -= value;
    }

    public static event Action OnHide
    {
        add => state.Value.Hidden += value;
        remove => state.Value.Hidden -= value;
    }

    // ---- what packages and the game bring

    /// <param name="_enable_on_locked_console">It can be typed without the code, too.</param>
    public static void AddCommand(string _name, string _description, CommandCallback _callback, bool _enable_on_locked_console)
    {
        if (instance is not { } console) return;
        DebugConsoleCommand command = new(_name, _description, _callback);
        console.command_list[_name] = command;
        if (_enable_on_locked_console) console.locked_command_list[_name] = command;
    }

    public static SceneObject? AddTab(string _name, Template _tab) => instance.OrNone?.console.AddTab(_name, _tab);
    public static void RemoveTab(string _name) => instance.OrNone?.console.RemoveTab(_name);

    public static void AddSDKVersion(IEnumerable<PackageVersion>? _package_versions)
    {
        if (_package_versions is not null) instance.OrNone?.console.LogVersion(string.Concat(_package_versions.Select(static version => $"{version}\n")));
    }

    /// <summary>Another code opens the console.</summary>
    /// <param name="_hash_key">The code's SHA-512 in lower-case hexadecimal digits.</param>
    public static void AddHashKey(string _hash_key)
    {
        if (state.Value.HashKeys.Count < MOST_HASH_KEYS) state.Value.HashKeys.Add(_hash_key);
        else KamoLogger.LogWarning("Can`t add more than 5 hashKeys");
    }

    /// <summary>The script lines <c>console</c>, which opens it, and <c>run COMMAND</c>, for which it needn't be open.</summary>
    public static void AddScriptLines()
    {
        Script.Add("console", static _ => Needed.Open());
        Script.Add("run", static line =>
        {
            if (!Needed.command_list.TryGetValue(line[0], out DebugConsoleCommand? command))
                throw new PlayFailed($"the console has no command '{line[0]}'. There are: {string.Join(", ", Needed.command_list.Keys)}");
            command.commandCallback(line.Rest());
        });
    }

    private static DebugConsole Needed => instance.OrNone ?? throw new PlayFailed("there is no console yet");

    // ---- the program's log

    public static void RegisterLogs() => Log.Written += static line => HandleLogs(line.Text, DebugLog.TraceOf(line), DebugLog.KindOf(line.Level));

    public static void HandleLogs(string _message, string _stack_trace, LogKind _type)
    {
        State now = state.Value;
        DebugLog log = new(_message, _stack_trace, _type);
        if (now is { IsOpen: true, IsTakingLog: false } && instance is { } console)
        {
            console.Take(log);
            return;
        }
        if (now.LogsQueue.Count == MOST_LOGS) now.LogsQueue.Dequeue();
        now.LogsQueue.Enqueue(log);
    }

    /// <summary>What goes wrong while a line is shown waits for the next opening: it would be shown for ever.</summary>
    private void Take(DebugLog log)
    {
        State now = state.Value;
        now.IsTakingLog = true;
        try { console.HandleLog(log); }
        finally { now.IsTakingLog = false; }
    }

    /// <summary>Whether the last ad brought its reward.</summary>
    public void UpdateLastAdInfo(string network, string type, bool isRewarded) =>
        console.content_ads.UpdateLastAdInfo($"Last completed ad info:\nAd network: {network}\nAd type: {type}\nReward given: {isRewarded}\n");

    // ---- life

    public override void OnCreated()
    {
        if (instance.IsAlive)
        {
            Destroy();
            return;
        }
        state.Value.Instance = this;
        AddCommand("close", "Closes console", Close, false);
        AddCommand("help", "List of all commands", ListCommands, false);
        console.content_ads = AddTab<ContentAds>("Ads", adsTab);
        console.content_versions = AddTab<ContentText>("Versions", versionsTab);
        console.content_logs = AddTab<ContentText>("Logs", logsTab);
        console.AddTab("Stats", statsTab);
        console.content_sdk_debugging = AddTab<ContentSDKDebugging>("SDK Debugging", sdkDebuggingTab);
        console.content_sdk_debugging_logs = AddTab<ContentText>("SDK Debugging Logs", sdkDebuggingLogsTab);
        console.content_integration_tests = AddTab<ContentIntegrationTest>("Integration tests", integrationTestsTab);
        console.AddTab("Saved Data", savedDataTab);
        console.content_general = AddTab<ContentGeneral>("General", generalTab);
        console.AddTab("A/B", abTab);
        console.content_general.Init();
        console.content_sdk_debugging.Init();
        PackageVersions.Init();

        T AddTab<T>(string name, Template tab) where T : Component => console.AddTab(name, tab).GetComponent<T>()!;
    }

    public override void OnStarted()
    {
        input_field.Submitted.Add(_ => isSubmitted = true);
        input_field.Ended.Add(OnInputFieldChange);
        if (SavedData.GetInt(KEY_SAVED_STATE, 0) > 0) Open();
    }

    public override void OnFrame()
    {
        if (console_open) ShowGameInfo();
        TryShow();
        if ((input_active || console_open) && Touches.TakeBack()) Close("");
        if (!input_active || console_open) return;
        input_timeout -= Clock.UnscaledFrameTime;
        if (input_timeout <= 0) Close("");
    }

    /// <summary>Enough taps in the hidden place bring the field for the code.</summary>
    public void TryShow()
    {
        if (input_active || ActionButton.ActionCounted < CLICK_THRESHOLD) return;
        ActionButton.ActionCounted = 0;
        ShowUnlockField();
        input_active = true;
        input_timeout = INPUT_ACTIVATION_LIMIT;
        input_field.Focus();
    }

    public void ShowUnlockField()
    {
        if (!input_active) input.SetActive(true);
    }

    private void Open()
    {
        Show();
        ShowUnlockField();
    }

    public void Show()
    {
        if (console_open) return;
        consoleContainer.Active = true;
        console_open = true;
        console.Object.Active = true;
        SavedData.SetInt(KEY_SAVED_STATE, 1);
        state.Value.Shown?.Invoke();
        for (int waiting = state.Value.LogsQueue.Count; waiting > 0; waiting--) Take(state.Value.LogsQueue.Dequeue());
    }

    public void Close(string _command_line)
    {
        ActionButton.ActionCounted = 0;
        input_active = console_open = false;
        consoleContainer.Active = console.Object.Active = false;
        input.SetActive(false);
        SavedData.SetInt(KEY_SAVED_STATE, 0);
        DebugErrorText.Close(); // whoever it called has been here
        state.Value.Hidden?.Invoke();
    }

    // ---- the command line

    private void OnInputFieldChange(string text)
    {
        input_field.SetQuietly("");
        if (console_open) Run(text);
        else Unlock(text);
        if (isSubmitted) input_field.Focus(); // the next command can follow at once
        isSubmitted = false;
    }

    private void Unlock(string text)
    {
        if (state.Value.HashKeys.Contains(Convert.ToHexStringLower(SHA512.HashData(Encoding.UTF8.GetBytes(text))))) Show();
        else if (locked_command_list.TryGetValue(text.Split(' ')[0], out DebugConsoleCommand? command)) command.commandCallback(text);
        else Close(text);
    }

    private void Run(string text)
    {
        string word = text.Split(' ')[0];
        if (word.Length == 0) return;
        if (command_list.TryGetValue(word, out DebugConsoleCommand? command)) command.commandCallback(text);
        else Answer($"Command '{word}' not found, use 'help' to get all commands");
    }

    private void ListCommands(string _command_line) => Answer(command_list.Values.Aggregate(new StringBuilder("List of all available commands:"),
        static (text, one) => text.Append(CultureInfo.InvariantCulture, $"\n'{one.command}' - {one.description}")).ToString());

    private void Answer(string text) => console.content_logs.AddLog(text, LogKind.Log);

    private void ShowGameInfo()
    {
        if (application_text.Length == 0) application_text = $"Game ID: {SystemUtils.GetBundleID()}, v:{Device.AppVersion}\n";
        gameInfo.AsSpan().TryWrite(CultureInfo.InvariantCulture,
            $"{application_text}Scene ID: {SceneTree.Active.Name}\nCurrent time: {Clock.Now.DateTime:yyyy-MM-dd HH:mm:ss.fff}   FPS: {TimeUtils.FramesPerSecond}", out int length);
        txtGameInfo.SetText(gameInfo.AsSpan(0, length));
    }
}
