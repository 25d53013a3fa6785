/*
 * Runs the event client as one surviving component, over a State that the static members share.
 * OnCreated claims the single instance and starts LoadConfig, while OnStarted asks for the install
 * referrer and the device id. OnConfigLoaded stores the configuration, waits for the A/B test and
 * both answers, then sets Initialized, tells the listeners and sends what has waited. New events
 * must pass CanSendEvent before they go out. A wrong bundle id, a missing service address or a
 * configuration that cannot be had or used ends in GiveUp, after which new events are dropped.
 */
using System.Globalization;
using System.Text;
using KamoKIDS.Utils;

namespace KamoKIDS.KamoPulsePackage;

/// <summary>
/// The client of the maker's event service. It asks once a session which events are wanted, lets only those through, and sends them
/// in the order in which they were made. Without a service nothing is kept.
/// </summary>
[StepOrder(-700)] // after what it asks of the device
public sealed partial class KamoPulseWrapper : Component
{
    public const int EVENT_FIELDS_LENGTH_LIMIT = 80, MAXIMUM_ALLOWED_DOUBLE_CHARACTERS = 12;
    /// <summary>
    /// Up to ten decimals, and none that are not needed: a half is written as 0.5. A share from 0
    /// to 1 therefore takes at most twelve characters.
    /// </summary>
    public const string DOUBLE_FORMAT_TEXT = "0.##########";
    private const string CONFIG_PATH = "api/v1/config", PSEUDO_ID_LONG_SAVE_KEY = "kamo_pulse_pseudo_id_long", PERCENTAGE_KEY = "kamo_pulse_percentage",
        INSTALL_TIMESTAMP_LONG_SAVE_KEY = "kamo_pulse_install_timestamp", INSTALL_TIMESTAMP_INIT_SAVE_KEY = "kamo_pulse_install_timestamp_init";
    private const float PAUSE = 0.1f; // seconds between two looks at what others still have to answer
    private const int OBJECT_POOL_MAX_SIZE = 100;

    /// <summary>
    /// Where GetInstallTimestamp takes the time from: the first launch noted on the device, the
    /// configuration that is about to come, or the value saved earlier. Device is 0 and so holds
    /// until OnCreated chooses another.
    /// </summary>
    private enum InstallTimestampState { Device = 0, WaitingForConfig = 1, Cached = 2 }

    private sealed class State
    {
        public KamoPulseConfig? Config;
        public KamoPulseWrapper? Instance;
        /// <summary>
        /// Releasing an event disposes it, so its callback has to be invoked before it goes back to
        /// the pool.
        /// </summary>
        public readonly ObjectPool<KamoPulseEvent> EventObjectsPool = new(static () => new KamoPulseEvent(), _onRelease: static one => one.Dispose(), _maxCount: OBJECT_POOL_MAX_SIZE);
        /// <summary>Made, but not sent yet, in their order.</summary>
        public readonly List<KamoPulseEvent> CachedEvents = [];
        public readonly StringBuilder Body = new();
        /// <summary>
        /// Initialized comes later than Config: in between the rules can be read, but events still
        /// wait. IsHopeless makes TryTrackEvent return at once.
        /// </summary>
        public bool InstallSourceLoaded, DeviceIdLoaded, Initialized, IsHopeless, IsQuitting;
        public long UserId;
        public int AppVersion, MajorVersion, MinorVersion;
        public int? AbTestId, AbTestVariantId;
        public InstallRefererData? InstallSource;
        /// <summary>
        /// The clock's reading when the configuration was accepted, and 0 until then.
        /// RealtimeSinceStartup subtracts it.
        /// </summary>
        public float RealtimeOffset;
        public string InstallTimestamp = "", DeviceId = "";
        public InstallTimestampState InstallTimestampState;
        /// <summary>The batch that is on its way.</summary>
        public (WebCall Call, KamoPulseEvent[] Events)? Sending;
        public Action? OnInitialized;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Its page in the testers' console.</summary>
    public Template? consoleTab;

    public static bool IsInitialized => state.Value.Initialized;
    internal static KamoPulseConfig? Config => state.Value.Config;

    public static event Action OnInitialized { add => state.Value.OnInitialized += value; remove => state.Value.OnInitialized -= value; }

    /// <summary>The number by which the service knows this install; nothing else is told of the player.</summary>
    public static long UserID
    {
        get
        {
            // The number is drawn once and saved, so later sessions find the same one. It can be
            // negative, hence the leading sign. A saved text that does not parse counts as none
            // and is replaced by a new number.
            if (long.TryParse(SavedData.GetString(PSEUDO_ID_LONG_SAVE_KEY, null), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long known)) return known;
            long made = BitConverter.ToInt64(Chance.Secret(sizeof(long)));
            SavedData.SetString(PSEUDO_ID_LONG_SAVE_KEY, made.ToString(CultureInfo.InvariantCulture));
            return made;
        }
    }

    /// <summary>From 0 to 1: events that only a share of players send are sent by those whose number is small.</summary>
    public static double UserPercentage
    {
        get
        {
            // A share set by a tester lies under the same key and is therefore returned here
            // instead of a drawn one.
            if (SavedData.HasKey(PERCENTAGE_KEY)) return SavedData.GetDouble(PERCENTAGE_KEY, 0);
            // Not from the game's dice: what a play brings must not depend on the service.
            double made = BitConverter.ToUInt32(Chance.Secret(sizeof(uint))) / (uint.MaxValue + 1d);
            // The divisor is one more than the largest uint, so the share can be 0 but stays below
            // 1: 2147483648 gives 0.5. Saving it keeps the player on the same side of a rule's
            // limit in later sessions.
            SavedData.SetDouble(PERCENTAGE_KEY, made);
            return made;
        }
    }

    public static string UserPercentageString => UserPercentage.ToString(DOUBLE_FORMAT_TEXT, CultureInfo.InvariantCulture);
    /// <summary>Seconds since the configuration came; before that, since the program began.</summary>
    public static float RealtimeSinceStartup => (float)Clock.RealTime - state.Value.RealtimeOffset;

    /// <summary>
    /// Default rules are searched first, so a custom rule of the same name is not reached. The
    /// result is null for an unknown name and before the configuration is there.
    /// </summary>
    public static EventConfig? GetConfigForEvent(string eventName) =>
        Config?.defaultEvents?.Find(rule => rule.ev == eventName) ?? Config?.customEvents.Find(rule => rule.ev == eventName);

    /// <summary>For testers.</summary>
    public static void SetUserEventsPercentage(double percentage) => SavedData.SetDouble(PERCENTAGE_KEY, Math.Clamp((float)percentage, 0, 1));

    public override void OnCreated()
    {
        State now = state.Value;
        // A second copy, for instance from a scene that is loaded again, removes itself before it
        // can ask for another configuration.
        if (now.Instance.IsAlive)
        {
            Object.Destroy();
            return;
        }
        now.Instance = this;
        // Added here, after the check, so that only the instance that stays saves the unconfirmed
        // events when the program quits.
        AddComponent<LastWords>();
        Transform.SetParent(null);
        Object.SurviveScenes();
        // The mark "1" stays until GetInstallTimestamp has the service's time. If the first run
        // gets no configuration, the second still finds the mark and takes the time from its own.
        if (SavedData.first_run || SavedData.GetString(INSTALL_TIMESTAMP_INIT_SAVE_KEY, null) == "1")
        {
            now.InstallTimestampState = InstallTimestampState.WaitingForConfig;
            SavedData.SetString(INSTALL_TIMESTAMP_INIT_SAVE_KEY, "1");
        }
        else if (SavedData.HasKey(INSTALL_TIMESTAMP_LONG_SAVE_KEY)) now.InstallTimestampState = InstallTimestampState.Cached;

        if (SystemUtils.IsBundleIdValid()) _ = LoadConfig();
        else
        {
            Logger.LogError("Bundle id is wrong\n{0}\n{1}", Device.AppId, GeneratorConstants.BUNDLE_ID);
            GiveUp();
        }
    }

    /// <summary>
    /// Each handler is attached before its request is made, so that an answer given at once is not
    /// missed. OnConfigLoaded waits for the flags that both handlers set.
    /// </summary>
    public override void OnStarted()
    {
        SDKDebug.InitDebugService(SDKDebug.ServiceName.KamoPulse);
        if (consoleTab.IsAlive) DebugConsole.AddTab("KamoPulse", consoleTab);
        KamoTools.onReceivedInstallReferer += OnInstallReferer;
        KamoTools.RequestInstallReferer();
        KamoTools.onReceivedDeviceAppSetId += OnDeviceId;
        KamoTools.RequestDeviceId();
    }

    private static void OnInstallReferer(InstallRefererData source)
    {
        KamoTools.onReceivedInstallReferer -= OnInstallReferer;
        // An empty source leaves InstallSource null, but the flag below is set all the same,
        // because the wait in OnConfigLoaded has to end.
        if (source.source.Length > 0) state.Value.InstallSource = source;
        state.Value.InstallSourceLoaded = true;
    }

    private static void OnDeviceId(string id)
    {
        KamoTools.onReceivedDeviceAppSetId -= OnDeviceId;
        (state.Value.DeviceId, state.Value.DeviceIdLoaded) = (id, true);
    }

    // ---- the configuration

    private static async Task LoadConfig()
    {
        if (ServiceAddress.Of("events") is not { } service)
        {
            GiveUp();
            return;
        }
        string address = $"{service}{CONFIG_PATH}?bundle_id={SystemUtils.GetBundleID()}&app_id={AppConfig.app_id}&platform={AppConfig.PLATFORM_NAME_ANDROID}&cl={SystemUtils.GetSystemLanguageBCPCode()}";
        Logger.LogInfo("{0}::{1}(string) - Config Link\n{2}", nameof(KamoPulseWrapper), nameof(LoadConfig), address);
        WebCall call = await WebCall.Get(address).Send();
        if (call.Result != WebResult.Success)
        {
            Logger.LogError("{0}::{1}(string) - Could not download config\n{2}", nameof(KamoPulseWrapper), nameof(LoadConfig), call.Text);
            GiveUp();
            return;
        }
        try
        {
            // The task is not awaited at once. OnConfigLoaded runs up to its first wait, and by
            // then it has set Config and RealtimeOffset, so the next line can report how long
            // loading took: 2.5 seconds become 2500. A rejected configuration leaves Config null
            // and is not reported. Awaiting the task afterwards brings its exceptions into the
            // catch below.
            Task accepting = OnConfigLoaded(FieldJson.ReadWhatFits<KamoPulseConfig>(call.Text));
            if (Config is not null) DefaultEvents.TrackKamopulseConfigLoaded(address, (int)(state.Value.RealtimeOffset * 1000));
            await accepting;
        }
        catch (Exception exception)
        {
            Logger.LogError("{0}::{1}(string) - {2}", nameof(KamoPulseWrapper), nameof(LoadConfig), exception.Message);
            // An error after initialization is only logged, and the client goes on working.
            if (!IsInitialized) GiveUp();
        }
    }

    /// <summary>Nobody will ask for events in this session.</summary>
    private static void GiveUp()
    {
        state.Value.IsHopeless = true;
        state.Value.CachedEvents.Clear();
    }

    private static async Task OnConfigLoaded(KamoPulseConfig? config)
    {
        State now = state.Value;
        if (config is not { IsValid: true })
        {
            Logger.LogError("{0}::{1}(KamoPulseConfig) - Config is null", nameof(KamoPulseWrapper), nameof(OnConfigLoaded));
            GiveUp();
            return;
        }
        (now.Config, now.RealtimeOffset) = (config, (float)Clock.RealTime);
        config.UpdateEventThrottling();
        // Read once here; PopulateEvent copies this field into each event.
        now.UserId = UserID;

        while (ABTesting.state == ABTesting.STATE_INITIALIZING) await MainThread.Delay(PAUSE);
        // A test id of 0 counts as no test, and both ids stay null.
        if (ABTesting.state == ABTesting.STATE_ENABLED && ABTesting.test_id != 0) (now.AbTestId, now.AbTestVariantId) = (ABTesting.test_id, ABTesting.variant_id);
        (now.MajorVersion, now.MinorVersion) = (KamoPulsePackageVersions.GetMajorVersion(), KamoPulsePackageVersions.GetMinorVersion());
        now.AppVersion = SystemUtils.ConvertVersionStringToCode(Device.AppVersion);
        now.InstallTimestamp = GetInstallTimestamp(config).ToString(CultureInfo.InvariantCulture);
        while (!now.InstallSourceLoaded || !now.DeviceIdLoaded) await MainThread.Delay(PAUSE);

        Logger.LogInfo("{0}::{1}(KamoPulseConfig) - Package initialized", nameof(KamoPulseWrapper), nameof(OnConfigLoaded));
        // This comes after the waits because PopulateEvent copies the values gathered above. Set
        // earlier, it would let TryTrackEvent send records with missing fields.
        now.Initialized = true;
        // Listeners are called one by one, so an exception in one stops neither the others nor the
        // sending below.
        foreach (Delegate listener in now.OnInitialized?.GetInvocationList() ?? [])
        {
            try { ((Action)listener)(); }
            catch (Exception exception) { Logger.LogError("{0}::{1}(KamoPulseConfig) - OnLoad Exception\n{2}", nameof(KamoPulseWrapper), nameof(OnConfigLoaded), exception); }
        }
        // Events of the last session are put in front of those that wait, so the older go first.
        // They are already stamped, and TrySendCachedEvents therefore does not put them through
        // CanSendEvent again.
        TakeKeptEvents();
        TrySendCachedEvents();
    }

    /// <summary>
    /// Gives milliseconds, the unit in which PopulateEvent also reckons with the configuration's
    /// timestamp.
    /// </summary>
    private static long GetInstallTimestamp(KamoPulseConfig config)
    {
        switch (state.Value.InstallTimestampState)
        {
            case InstallTimestampState.WaitingForConfig:
                SavedData.SetString(INSTALL_TIMESTAMP_LONG_SAVE_KEY, config.timestamp.ToString(CultureInfo.InvariantCulture));
                SavedData.DeleteKey(INSTALL_TIMESTAMP_INIT_SAVE_KEY);
                return config.timestamp;
            // A saved text that is no number fails this condition and falls to the default case.
            case InstallTimestampState.Cached when long.TryParse(SavedData.GetString(INSTALL_TIMESTAMP_LONG_SAVE_KEY, null), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long known):
                return known;
            default:
                // The cast comes before the multiplication, which is thus done in 64 bits:
                // 1700000000 seconds become 1700000000000.
                return (long)SavedData.first_launch_timestamp * 1000;
        }
    }

    // ---- the gate

    /// <summary>Whether the service wants this event. Whoever made it is told why not.</summary>
    private static bool CanSendEvent(KamoPulseEvent item)
    {
        // The only refusal without a callback or a log line. Past this point Config is set,
        // because Initialized follows it.
        if (!IsInitialized) return false;
        KamoPulseConfig config = Config!;
        // The length of a session is counted from the arrival of the configuration, not from the
        // start of the program.
        if (config.maxSessionLength < RealtimeSinceStartup) return Refuse(SendResult.FailedSessionTooLong, "Session is too long!");
        if (item.eventType == EventType.defaultEvent && !config.defaultEventsEnabled) return Refuse(SendResult.FailedEventTypeDisabled, "Default events disabled!");
        if (item.eventType == EventType.customEvent && !config.customEventsEnabled) return Refuse(SendResult.FailedEventTypeDisabled, "Custom events disabled!");
        if (GetConfigForEvent(item.eventName!) is not { } rule) return Refuse(SendResult.FailedEventConfigDoesNotExist, "Cannot send event!\nEvent config is null");
        if (!rule.CanSend(UserPercentage, out SendResult reason)) return Refuse(reason, $"Cannot send event!\n{reason}");
        // A negative mp sets no limit. With an mp of 3, three parameters pass and a fourth is
        // refused.
        if (rule.mp >= 0 && rule.mp < item.eventParametersCount) return Refuse(SendResult.FailedParameterCountExceeded, "Cannot send event! Optional parameters count is higher than allowed!");
        // Only events that passed every check are counted, so this must run once for each event.
        // TrySendCachedEvents keeps to that by skipping stamped ones.
        rule.UpdateStats(item);
        return true;

        // Tells the event's callback and returns false for the caller to pass on. Taking the event
        // out of the list or releasing it is left to whoever called CanSendEvent.
        bool Refuse(SendResult result, string why)
        {
            Logger.LogError("{0}::{1}(KamoPulseEvent) - {2}, {3}", nameof(KamoPulseWrapper), nameof(CanSendEvent), item.eventName, why);
            item.InvokeResultAction(result);
            return false;
        }
    }
}
