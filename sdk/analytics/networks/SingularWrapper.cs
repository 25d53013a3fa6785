/*
 * Starts an attribution library once the configuration is there, and reports app openings and ads
 * to it. AddInitEvent subscribes to the configuration, OnConfig passes the keys to Init, and Init
 * either stops the library or sets it up and marks it initialized. The event methods do nothing
 * until that mark is set, and nothing is queued for later. The component's frame loop adds a
 * delayed "first_open" on the first run, and SingularAdTracking brings in the ads from
 * AnalyticsHelper.
 */
using System.Globalization;

namespace KamoKIDS;

/// <summary>What the program asks of the attribution service's library, in its form for children's programs.</summary>
public interface ISingularSDK
{
    bool IsAllTrackingStopped { get; }
    void StopAllTracking();
    void ResumeAllTracking();
    void SetSessionTimeout(int seconds);
    void SetGlobalProperty(string name, string value, bool overrideExisting);
    void LimitDataSharing(bool isLimited);
    void TrackingUnder13();
    void Initialize(string key, string secret);
    void Event(string name, params IReadOnlyList<KeyValuePair<string, string>> arguments);
    /// <summary>Texts of the impression that are empty are not known.</summary>
    void AdRevenue(ImpressionData data);
    void SetCustomUserId(string id);
    void UnsetCustomUserId();
}

/// <summary>
/// Tells the attribution service that the game was opened and which ads were seen, as of a child under 13. It stays silent without a key,
/// and wherever collecting is not allowed.
/// </summary>
public sealed class SingularWrapper : Component
{
    /// <summary>
    /// In seconds, as SetSessionTimeout takes them: 43200 / 3600 = 12 hours.
    /// </summary>
    private const int SESSION_TIMEOUT = 43200;
    private const double FIRST_OPEN_DELAY = 5; // seconds
    private const float GIGABYTE = 1024; // megabytes

    private sealed class State
    {
        public ISingularSDK? Library;
        /// <summary>
        /// Initialized opens the way for all events; FirstOpenTracked keeps OnFrame from sending
        /// "first_open" again.
        /// </summary>
        public bool Initialized, FirstOpenTracked;
    }

    private static readonly PerRun<State> state = new();

    private double first_open_timeout = FIRST_OPEN_DELAY;

    /// <summary>None on this system, unless somebody brings one before the first configuration.</summary>
    public static ISingularSDK? Library { get => state.Value.Library; set => state.Value.Library = value; }
    public static bool is_initialized => state.Value.Initialized;

    /// <summary>When the program is loaded.</summary>
    public static void AddInitEvent() => AppConfig.OnConfigInitialized += OnConfig;

    private static void OnConfig()
    {
        // Unsubscribes first, so that a later configuration event does not run the setup again.
        AppConfig.OnConfigInitialized -= OnConfig;
        Init(AppConfig.settings!.singular_api_key, AppConfig.settings.singular_api_secret);
    }

    public static void Init(string key, string secret)
    {
        // Calling again after success changes nothing, so new keys have no effect once the library
        // is initialized.
        if (is_initialized || Library is not { } library) return;
        if (key.Length == 0 || secret.Length == 0 || !GoogleAnalytics.CanSendEvent())
        {
            // Initialized stays false on this path, so besides the stopped library the methods of
            // this class keep silent as well.
            library.StopAllTracking();
            return;
        }
        library.SetSessionTimeout(SESSION_TIMEOUT);
        // Lifts an earlier stop, such as the one made in the branch above, before the library is
        // set up.
        if (library.IsAllTrackingStopped) library.ResumeAllTracking();
        // GetMemory rounds to whole gigabytes and gives at least 1: 3500 megabytes are 3.42 and
        // give "3", 400 are 0.39 and give "1", and 2560 are exactly 2.5 and give the even "2".
        library.SetGlobalProperty("ram", GetMemory(Device.Memory), overrideExisting: true);
        // The limit on sharing and the under-13 mark are set before Initialize, so that they are
        // in place when the library starts. Keep that order.
        library.LimitDataSharing(true);
        library.TrackingUnder13();
        library.Initialize(key, secret);
        // Has to precede AppOpenEvent, because TrackEvent drops the event while this is false.
        state.Value.Initialized = true;
        Log.Info("Singular initialized");
        AppOpenEvent();
    }

    /// <summary>In whole gigabytes.</summary>
    internal static string GetMemory(int megabytes) => Math.Max(1, (int)MathF.Round(megabytes / GIGABYTE, MidpointRounding.ToEven)).ToString(CultureInfo.InvariantCulture);

    public override void OnCreated()
    {
        Transform.SetParent(null);
        Object.SurviveScenes();
    }

    public override void OnFrame()
    {
        // The countdown stands still until the library is initialized, so the delay runs from then
        // and not from the start of the program.
        if (!is_initialized || state.Value.FirstOpenTracked || !SavedData.first_run) return;
        // Counts down from 5 seconds and sends in the first frame that finds the rest below zero,
        // not at exactly zero.
        if (first_open_timeout < 0) FirstAppOpenEvent();
        else first_open_timeout -= Clock.FrameTime;
    }

    public static void OnConversionValueUpdated(int value) => Log.Info($"Singular updated conversion value to {value}");

    public static void AppOpenEvent() => TrackEvent("app_open");

    public static void FirstAppOpenEvent()
    {
        TrackEvent("first_open");
        // Before initialization TrackEvent has dropped the event, so it is then not marked as sent
        // and OnFrame can still send it.
        state.Value.FirstOpenTracked = is_initialized;
    }

    /// <summary>The account's own name, which tells nobody who the parent is.</summary>
    public static void SetCustomUserId(string id)
    {
        // The mark is set only in Init with a library at hand, which is what the "!" relies on
        // here and below. Setting Library to null after that would make these calls throw.
        if (is_initialized) Library!.SetCustomUserId(id);
    }

    public static void UnsetCustomUserId()
    {
        if (is_initialized) Library!.UnsetCustomUserId();
    }

    public static void TrackEvent(string name)
    {
        if (is_initialized) Library!.Event(name);
    }

    public static void TrackAdImpressionEvent(string ad_network, string ad_type, string count)
    {
        // Needs a check of its own, as the next line uses the library directly and not through
        // TrackEvent.
        if (!is_initialized) return;
        Library!.Event("ad_finished", new("ad_network", ad_network), new("ad_type", ad_type), new("finished_count", count));
        TrackAdImpressionMilestoneEvents(count);
    }

    internal static void TrackAdRevenue(ImpressionData data)
    {
        if (is_initialized) Library!.AdRevenue(data);
    }

    public static void TrackAdImpressionMilestoneEvents(string count)
    {
        if (AdMilestones.OfLife(count) is { } milestone) TrackEvent(milestone);
    }

    public static void TrackAdFirst24hImpressions(int days_since_install, string ad_impression_count)
    {
        // Shares its steps with the other analytics service through AdMilestones, so a change
        // there alters the event names of both.
        if (AdMilestones.OfFirstDay(days_since_install, ad_impression_count) is { } milestone) TrackEvent(milestone);
    }
}

/// <summary>Tells the attribution service of every ad that was shown.</summary>
public sealed class SingularAdTracking : IOnTrackAdImpressionEvent, IOnTrackAdDayImpressionEvents
{
    /// <summary>When the program is loaded.</summary>
    public static void Init()
    {
        // Meant to be called once, since each call adds one more listener to both lists and with
        // it one more report per ad.
        SingularAdTracking listener = new();
        AnalyticsHelper.onTrackAdDayImpressionEvents.Add(listener);
        AnalyticsHelper.onTrackAdImpressionEvents.Add(listener);
    }

    public AnalyticsHelper.Trackers GetTracker() => AnalyticsHelper.Trackers.singular;

    /// <summary>
    /// Passes on the day just to find first-day milestones; no event is sent for the day itself.
    /// </summary>
    public void TrackAdDayImpressionEvents(int days_since_install, string ad_network_title, string ad_type, string ad_impression_count) =>
        SingularWrapper.TrackAdFirst24hImpressions(days_since_install, ad_impression_count);

    public void TrackAdImpressionEvent(string ad_network_title, string ad_type, string ad_impression_count, string keyword, ImpressionData? impression_data)
    {
        // The count is reported for every ad that arrives here, the revenue only when the network
        // supplied impression data.
        SingularWrapper.TrackAdImpressionEvent(ad_network_title, ad_type, ad_impression_count);
        if (impression_data is not null) SingularWrapper.TrackAdRevenue(impression_data);
    }
}
