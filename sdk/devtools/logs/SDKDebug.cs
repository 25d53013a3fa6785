namespace KamoKIDS;

/// <summary>The debug log of the SDK's services, and which of them a tester has put into test mode.</summary>
public static class SDKDebug
{
    /// <summary>The names are part of saved keys.</summary>
    public enum ServiceName
    {
        KamoAds = 0, Chartboost = 1, SuperAwesome = 2, Kidoz = 3, IronSourceMediation = 4, AdMobMediation = 5, StatsTracker = 6, HuaweiAds = 7,
        Subscription = 8, KamoTools = 9, GamehostMediation = 11, IronSourceAnalytics = 12, DeepLinking = 13, GraviteMediation = 14,
        GamehostAnalytics = 15, Mintegral = 16, OdeeoPlayOn = 17, Playwire = 18, KamoPulse = 19, Adverty = 20, Gadsme = 21, MetaMediation = 22,
    }

    /// <summary>One line. A formatted one becomes text only when it is shown.</summary>
    public sealed class SDKLog
    {
        public required ServiceName service_name;
        public string? message;
        public (string Format, object?[] Arguments)? formattedMessage;
        public required DateTime date;

        public string Message => message ?? (formattedMessage is var (format, arguments)
            ? string.Format(System.Globalization.CultureInfo.InvariantCulture, format, arguments) : "");

        /// <summary>How many letters it keeps in memory, more or less.</summary>
        internal int Letters => message?.Length ?? formattedMessage?.Arguments.Sum(static argument => (argument as string)?.Length ?? 0) ?? 0;
    }

    /// <summary>More than this nobody reads; the oldest go. Some lines hold whole requests.</summary>
    private const int MOST_LINES = 2000, MOST_LETTERS = 1_000_000;

    private sealed class State
    {
        public readonly Queue<SDKLog> LogQueue = [];
        public int Letters;
        public readonly List<ServiceName> Services = [];
        public Action<ServiceName>? Registered;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Lines not shown yet, oldest first.</summary>
    public static IReadOnlyCollection<SDKLog> logQueue => state.Value.LogQueue;
    public static IReadOnlyList<ServiceName> activated_debug_services => state.Value.Services;

    /// <summary>Raised for each service that registers, so that an open console can add its switch.</summary>
    public static event Action<ServiceName> Registered
    {
        add => state.Value.Registered += value;
        remove => state.Value.Registered -= value;
    }

    public static void InitDebugService(ServiceName _service_name)
    {
        state.Value.Services.Add(_service_name);
        state.Value.Registered?.Invoke(_service_name);
    }

    public static void Log(ServiceName _service_name, string _message) =>
        Add(new SDKLog { service_name = _service_name, message = _message, date = Clock.Now.DateTime });

    public static void LogFormattedString(ServiceName _service_name, string _format, params object?[] _arguments) =>
        Add(new SDKLog { service_name = _service_name, formattedMessage = (_format, _arguments), date = Clock.Now.DateTime });

    private static void Add(SDKLog line)
    {
        State now = state.Value;
        now.LogQueue.Enqueue(line);
        now.Letters += line.Letters;
        while (now.LogQueue.Count > MOST_LINES || now.Letters > MOST_LETTERS) Take();
    }

    private static SDKLog Take()
    {
        SDKLog line = state.Value.LogQueue.Dequeue();
        state.Value.Letters -= line.Letters;
        return line;
    }

    /// <summary>The lines that wait, oldest first. They wait no longer.</summary>
    public static IEnumerable<SDKLog> TakeLogs()
    {
        while (logQueue.Count > 0) yield return Take();
    }

    public static bool IsServiceInTestMode(ServiceName _service_name) => SavedData.GetInt(KeyOf(_service_name), 0) == 1;
    public static void SetServiceInTestMode(ServiceName _service_name, bool _enabled) => SavedData.SetInt(KeyOf(_service_name), _enabled ? 1 : 0);
    private static string KeyOf(ServiceName service) => $"SDKDebugging_{service}_enabled";
}
