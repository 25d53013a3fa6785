/*
 * Sends the game's events to an analytics library that is plugged in from outside, and decides
 * whether they may go out. Initialize checks the library, waits for the configuration, asks
 * GoogleAnalytics for permission and then replays what was held back. The Track methods all end in
 * the private LogEvent, which sends, holds or drops an event according to the shared state.
 * FirebaseAdTrackingListener joins this to AnalyticsHelper: for a shown ad it calls the static
 * methods of FirebaseWrapper, which use AdMilestones to name extra events at certain counts.
 */
using System.Globalization;

namespace KamoKIDS;

/// <summary>What the program asks of the second analytics service's library. Values are texts and doubles.</summary>
public interface IFirebaseAnalytics
{
    /// <summary>The library's status by name; "Available" when it can be used.</summary>
    Task<string> CheckAndFixDependencies();
    void SetAnalyticsCollectionEnabled(bool isEnabled);
    void LogEvent(string name, params IReadOnlyList<KeyValuePair<string, object>> parameters);
}

/// <summary>
/// The door to the second analytics service. Nothing goes through it unless the configuration allows collecting in the player's
/// country; without the service's library nothing is kept for it either.
/// </summary>
public sealed class FirebaseWrapper : Component
{
    private const string CUSTOM_EVENT_NAME = "custom_event", DEFAULT_CURRENCY = "USD", AVAILABLE = "Available";
    private const float TASK_DELAY_TIME = 1; // seconds
    /// <summary>
    /// The limit of the waiting list; events that come after it is full are dropped, and the
    /// earliest ones are kept.
    /// </summary>
    private const int MOST_WAITING = 200;

    private sealed class State
    {
        public IFirebaseAnalytics? Library;
        public bool AnalyticsEnabled, FirebaseInitialized;
        public readonly List<(string Name, KeyValuePair<string, object>[] Parameters)> Waiting = [];
    }

    private static readonly PerRun<State> state = new();

    /// <summary>None on this system, unless somebody brings one before the first scene.</summary>
    public static IFirebaseAnalytics? Library { get => state.Value.Library; set => state.Value.Library = value; }
    public static bool is_initialized => state.Value.FirebaseInitialized;

    public override void OnStarted()
    {
        Transform.SetParent(null);
        Object.SurviveScenes();
        // Not awaited, so OnStarted returns while the check and the wait for the configuration go
        // on. A library set after this point is not initialized by this component.
        if (Library is { } library) _ = Initialize(library);
    }

    private static async Task Initialize(IFirebaseAnalytics library)
    {
        KamoLogger.Log("Initializing Firebase Analytics");
        string status = await library.CheckAndFixDependencies();
        if (status != AVAILABLE)
        {
            // With the library taken away, LogEvent drops later events at its first check, and
            // those already waiting are cleared because nothing will replay them.
            KamoLogger.LogError($"Could not resolve all Firebase dependencies: {status}");
            (Library, state.Value.FirebaseInitialized) = (null, false);
            state.Value.Waiting.Clear();
            return;
        }
        while (AppConfig.state != AppConfig.STATE_LOADED) await MainThread.Delay(TASK_DELAY_TIME);
        State now = state.Value;
        // Asked after the wait above because the answer comes from the loaded settings. It is kept
        // for the rest of the run, so a later change of settings does not alter it here.
        now.AnalyticsEnabled = GoogleAnalytics.CanSendEvent();
        library.SetAnalyticsCollectionEnabled(now.AnalyticsEnabled);
        KamoLogger.Log("Firebase Analytics initialized");
        // Must be set before the replay: LogEvent would otherwise put the events back into the
        // list that the loop is walking, and the loop would throw. If collecting is not allowed,
        // the replay drops them.
        now.FirebaseInitialized = true;
        foreach ((string name, KeyValuePair<string, object>[] parameters) in now.Waiting) LogEvent(name, parameters);
        now.Waiting.Clear();
    }

    /// <summary>What is reported before it is known whether that is allowed waits for the answer.</summary>
    private static void LogEvent(string name, params KeyValuePair<string, object>[] parameters)
    {
        // Three ways out: without a library the event is dropped, after initialization it is sent
        // or dropped by AnalyticsEnabled, and before that it waits while there is room.
        State now = state.Value;
        if (now.Library is not { } library) return;
        if (now.FirebaseInitialized)
        {
            if (now.AnalyticsEnabled) library.LogEvent(name, parameters);
        }
        else if (now.Waiting.Count < MOST_WAITING) now.Waiting.Add((name, parameters));
    }

    /// <summary>
    /// A null value becomes an empty text, so the parameter is still sent and the library gets no
    /// null.
    /// </summary>
    private static KeyValuePair<string, object> Pair(string key, object? value) => new(key, value ?? "");

    public static void TrackEvent(string category, string action, string label, double value) =>
        LogEvent(CUSTOM_EVENT_NAME, Pair("category", category), Pair("action", action), Pair("label", label), Pair("value", value));

    /// <summary>An event with a name of its own and one text parameter.</summary>
    public static void TrackEvent(string name, string parameter, string value) => LogEvent(name, Pair(parameter, value));

    /// <summary>How many ads of each kind somebody has seen by now.</summary>
    public static void TrackAdsWatched(string name, int rewarded, int interstitials, int playables) =>
        LogEvent(name, Pair("rewardedWatched", rewarded), Pair("interstitialWatched", interstitials), Pair("playableWatched", playables));

    public static void TrackGenericEvent(string name)
    {
        // Unlike the other events this one does not wait: before initialization it is dropped
        // instead of joining the list.
        if (is_initialized) LogEvent(name);
    }

    public static void TrackAdImpressionEvent(string ad_network, string ad_type, string count, ImpressionData? impression_data)
    {
        // Three parameters go out for an ad without impression data. With data the four from
        // Describe and the two for money are added, which makes nine.
        KeyValuePair<string, object>[] shown = [Pair("ad_network", ad_network), Pair("ad_type", ad_type), Pair("finished_count", count)];
        LogEvent("ad_finished", impression_data is null ? shown
            : [.. shown, .. Describe(impression_data), Pair("currency", DEFAULT_CURRENCY), Pair("revenue", impression_data.value)]);
        TrackAdImpressionMilestoneEvents(count);
    }

    /// <summary>
    /// A second event beside "ad_finished" for the same ad, with its currency code passed through
    /// GetFirebaseCurrency first.
    /// </summary>
    internal static void TrackAdRevenue(ImpressionData data) =>
        LogEvent("ad_impression", [.. Describe(data), Pair("currency", FirebaseAdTrackingListener.GetFirebaseCurrency(data.currency)), Pair("value", data.value)]);

    private static KeyValuePair<string, object>[] Describe(ImpressionData data) =>
        [Pair("ad_platform", data.ad_platform), Pair("ad_source", data.ad_source), Pair("ad_unit_name", data.ad_unit_name), Pair("ad_format", data.ad_format)];

    public static void TrackAdImpressionMilestoneEvents(string count)
    {
        // OfLife gives null for a count that is not a milestone, and then nothing is logged.
        if (AdMilestones.OfLife(count) is { } milestone) LogEvent(milestone);
    }

    public static void TrackAdImpressionDay(string day) => LogEvent("ad_impression_day", Pair("day", day));

    public static void TrackAdFirst24hImpressions(int days_since_install, string ad_impression_count)
    {
        if (AdMilestones.OfFirstDay(days_since_install, ad_impression_count) is { } milestone) LogEvent(milestone);
    }
}

/// <summary>Names of the events for a round number of ads.</summary>
internal static class AdMilestones
{
    /// <summary>
    /// Exact matches only: "20" gives "ad_finished_20", while "21" or a text that is no number
    /// gives null. A count that is jumped over gets no event later.
    /// </summary>
    public static string? OfLife(string count) => int.TryParse(count, CultureInfo.InvariantCulture, out int ads) && ads is 10 or 20 or 30 or 40 or 50 ? $"ad_finished_{count}" : null;

    /// <summary>
    /// The day counts from 0, so day 0 with "15" gives "ad_finished_24h_15" and day 1 gives null
    /// whatever the count. The steps differ from those of OfLife, so "10" on day 0 yields an event
    /// from both.
    /// </summary>
    public static string? OfFirstDay(int day, string count) =>
        day < 1 && int.TryParse(count, CultureInfo.InvariantCulture, out int ads) && ads is 2 or 4 or 6 or 8 or 10 or 15 or 20 or 25 ? $"ad_finished_24h_{count}" : null;
}

/// <summary>Tells the second analytics service of every ad that was shown.</summary>
public sealed class FirebaseAdTrackingListener : IOnTrackAdImpressionEvent, IOnTrackAdDayImpressionEvents
{
    private const string DEFAULT_CURRENCY = "USD";

    /// <summary>Those that the service knows.</summary>
    private static readonly IReadOnlySet<string> currencies = new HashSet<string>(("AED ANG ARS AUD AZN BAM BBD BDT BGN BHD BND BOB BRL BWP CAD CHF CLP CNY COP CZK DKK DOP DZD EGP EUR FJD GBP GHS GTQ HKD HNL HRK "
        + "HUF IDR ILS INR ISK JMD JOD JPY KES KRW KWD KYD KZT LBP LKR LTL MAD MDL MKD MMK MRO MUR MVR MXN MYR NAD NGN NIO NOK NPR NZD OMR PEN PGK PHP PKR PLN PYG QAR RON RSD RUB SAR SCR SEK "
        + "SGD SLL SRD THB TND TRY TTD TWD TZS UAH UGX USD UYU UZS VEF VND XAF XOF YER ZAR ZMW").Split(' '));

    /// <summary>When the program is loaded.</summary>
    public static void Init()
    {
        // One object goes into both lists. Call this once: a second call would add another
        // listener, and each ad would be reported twice.
        FirebaseAdTrackingListener listener = new();
        AnalyticsHelper.onTrackAdDayImpressionEvents.Add(listener);
        AnalyticsHelper.onTrackAdImpressionEvents.Add(listener);
    }

    public AnalyticsHelper.Trackers GetTracker() => AnalyticsHelper.Trackers.firebase;

    public void TrackAdDayImpressionEvents(int days_since_install, string ad_network_title, string ad_type, string ad_impression_count)
    {
        // The day is logged for every ad that gets this far, the milestone only when the count
        // matches.
        FirebaseWrapper.TrackAdImpressionDay(days_since_install.ToString(CultureInfo.InvariantCulture));
        FirebaseWrapper.TrackAdFirst24hImpressions(days_since_install, ad_impression_count);
    }

    public void TrackAdImpressionEvent(string ad_network_title, string ad_type, string ad_impression_count, string keyword, ImpressionData? impression_data)
    {
        // An ad with impression data leads to "ad_finished", perhaps a milestone, and then
        // "ad_impression"; without data the last is left out.
        FirebaseWrapper.TrackAdImpressionEvent(ad_network_title, ad_type, ad_impression_count, impression_data);
        if (impression_data is not null) FirebaseWrapper.TrackAdRevenue(impression_data);
    }

    /// <summary>
    /// Upper case first, because the set compares exactly: "eur" gives "EUR", while null or a code
    /// outside the set gives "USD".
    /// </summary>
    public static string GetFirebaseCurrency(string? currency) => currency?.ToUpperInvariant() is { } code && currencies.Contains(code) ? code : DEFAULT_CURRENCY;
}

/// <summary>Whether anything may be collected at all: the configuration says so, and for which countries not.</summary>
public static class GoogleAnalytics
{
    /// <summary>
    /// False while no settings are loaded, when ga_disabled is set, and also when the list of
    /// countries is empty. With "US;CA" a player in "ca" is refused, as case does not matter, and
    /// one in "FR" is allowed. SingularWrapper asks here too, so a change touches both services.
    /// </summary>
    public static bool CanSendEvent() => AppConfig.settings is { ga_disabled: false, ga_disabled_countries.Length: > 0 } settings
        && !settings.ga_disabled_countries.Split(';').Contains(AppConfig.info?.country ?? "", StringComparer.OrdinalIgnoreCase);
}
