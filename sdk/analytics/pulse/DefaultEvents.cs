/*
 * Builds the parameters of the events and hands them to KamoPulseWrapper.TryTrackEvent, which gets
 * the name, the dictionary and the event type. Most methods describe their parameters as key and
 * value pairs and go through Track, which has Fill write them into one reused dictionary. Custom
 * events take their own path, where texts are shortened and empty fields dropped before the
 * hand-over. Since the dictionary is shared, it must be filled and handed over before another
 * event is begun. Numbers are written with the invariant culture, so the player's language doesn't
 * change them.
 */
using System.Globalization;
using KamoKIDS.Utils;

namespace KamoKIDS.KamoPulsePackage;

/// <summary>An event of the game. Without a name there is none.</summary>
public sealed record CustomEventData(string eventName, string? category = null, string? action = null, string? label = null, double? value = null, Action<SendResult>? callback = null);

/// <summary>The words in which the service is told what happens: names and keys are its own, and so is their order.</summary>
public static class DefaultEvents
{
    /// <summary>
    /// The names for ping and session start are also used by DefaultEventsTracker to look up their
    /// rules, so changing one changes both what is sent and which rule is found.
    /// </summary>
    public const string EVENT_NAME_FIRST_OPEN = "first_open", EVENT_NAME_APP_OPEN = "app_open", EVENT_NAME_SESSION_START = "session_start",
        EVENT_NAME_GAMEPLAY_TIME = "gameplay_time", EVENT_NAME_PING = "ping", EVENT_NAME_AD_IMPRESSION = "ad_impression", EVENT_NAME_AD_REVENUE = "ad_revenue",
        EVENT_NAME_AD_LOADED = "ad_load", EVENT_NAME_AD_FINISHED = "ad_finished", EVENT_NAME_AD_CLICK = "ad_click", EVENT_NAME_AD_MISCONFIGURATION = "ad_misconfiguration",
        EVENT_NAME_CONFIG_LOADED = "app_config", EVENT_NAME_KAMOPULSE_CONFIG = "kamopulse_config", EVENT_NAME_KAMOCLUB_CONFIG = "kamoclub_config",
        EVENT_NAME_FPS = "fps", EVENT_NAME_FPS_LOCATION = "fps_location", EVENT_NAME_PAGE_VIEW = "page_view", EVENT_NAME_TRACK_INSTALL = "crosspromo_install",
        EVENT_NAME_KAMO_CLUB = "kmc", EVENT_NAME_KAMO_CLUB_A = "kmc_a", EVENT_NAME_KAMOCLUB_AGE_FEEDBACK = "kamoclub_age_feedback",
        EVENT_NAME_KAMO_JAM = "kamojam", EVENT_NAME_KAMOJAM_OPEN = "kmj_open", EVENT_NAME_KAMOJAM_CLOSE = "kmj_close";

    private sealed class State
    {
        /// <summary>
        /// Starts at 0, so the first page measured here gets the whole time since the zero of
        /// KamoPulseWrapper.RealtimeSinceStartup.
        /// </summary>
        public float LastPageViewEventTime;
        public readonly Dictionary<string, string?> ReusedDictionary = new(16);
    }

    private static readonly PerRun<State> state = new();

    /// <summary>
    /// The cast drops the fraction and doesn't round: 59.9 seconds are sent as "59".
    /// </summary>
    private static string TotalTime => Text((int)TimeUtils.TotalPlaytime);
    private static string SessionTime => Text((int)TimeUtils.SessionPlaytime);

    // ---- the program

    public static void TrackFirstOpen(Action<SendResult> callback) => KamoPulseWrapper.TryTrackEvent(EVENT_NAME_FIRST_OPEN, null, EventType.defaultEvent, callback, mandatory: true);
    public static void TrackAppOpen() => Track(EVENT_NAME_APP_OPEN);
    public static void TrackSessionStart() => Track(EVENT_NAME_SESSION_START);
    public static void TrackGameplayTime(double currentSessionTime) => Track(EVENT_NAME_GAMEPLAY_TIME, ("t", TotalTime), ("c", Text((int)currentSessionTime)));
    public static void TrackPingEvent(double currentSessionTime) => Track(EVENT_NAME_PING, ("t", TotalTime), ("c", Text((int)currentSessionTime)));
    public static void TrackConfigLoaded(string source, int loadTime) => Track(EVENT_NAME_CONFIG_LOADED, ("u", source), ("t", Text(loadTime)));
    public static void TrackKamopulseConfigLoaded(string url, int time) => Track(EVENT_NAME_KAMOPULSE_CONFIG, ("u", url), ("t", Text(time)));
    public static void TrackKamoclubConfigLoaded(string url, int time) => Track(EVENT_NAME_KAMOCLUB_CONFIG, ("u", url), ("t", Text(time)));
    public static void TrackFPS(int seconds, int fps_total, int fps_minute) => Track(EVENT_NAME_FPS, ("t", Text(seconds)), ("sf", Text(fps_total)), ("mf", Text(fps_minute)));
    public static void TrackLocationFPS(string source, int fps) => Track(EVENT_NAME_FPS_LOCATION, ("n", source), ("f", Text(fps)));

    /// <param name="timeSpent">Seconds; without them those since the last page that was measured here.</param>
    public static void TrackPageView(string label, int? timeSpent)
    {
        // A time given by the caller leaves the mark where it is. Example: a page measured at 30
        // sets the mark to 30, a page at 50 brings its own 10 seconds, and the next one measured
        // at 70 reports 40, not 20.
        if (timeSpent is null)
        {
            float now = KamoPulseWrapper.RealtimeSinceStartup;
            timeSpent = (int)(now - state.Value.LastPageViewEventTime);
            state.Value.LastPageViewEventTime = now;
        }
        Track(EVENT_NAME_PAGE_VIEW, ("l", label), ("t", Text(timeSpent.Value)));
    }

    /// <summary>Another of the maker's games sent the player here.</summary>
    public static void TrackInstall(InstallTrackerData data)
    {
        // This is the shared dictionary itself, so the optional keys below have to be added before
        // TryTrackEvent is called and no other event may be built in between.
        Dictionary<string, string?> parameters = Fill(("t", data.timestamp.ToString(CultureInfo.InvariantCulture)), ("k", data.keyword), ("sa", data.SourceBundleId), ("ta", data.target), ("r", data.referrer));
        // An id or version of 0 counts as absent and its key is left out. That differs from the
        // pairs given to Fill, whose keys stay even when the value is null.
        if (data.SourceABTestId != 0) parameters["sabid"] = Text(data.SourceABTestId);
        if (data.SourceABTestVariantId != 0) parameters["sabv"] = Text(data.SourceABTestVariantId);
        if (data.SourceVersion != 0) parameters["sv"] = Text(data.SourceVersion);
        KamoPulseWrapper.TryTrackEvent(EVENT_NAME_TRACK_INSTALL, parameters, EventType.defaultEvent);
    }

    // ---- ads

    public static void TrackAdImpression(string adNetwork, string? adSource, string adFormat, int impressionInSession, string? impressionLifetime, string location, double impressionRevenue, string? currency) =>
        TrackPaidAd(EVENT_NAME_AD_IMPRESSION, adNetwork, adSource, adFormat, impressionInSession, impressionLifetime, location, impressionRevenue, currency);

    /// <summary>
    /// The form for an impression without revenue data: same event name and otherwise the same keys
    /// as TrackPaidAd, but no "s", "r" or "c".
    /// </summary>
    public static void TrackAdImpression(string adNetwork, string adFormat, int impressionInSession, string? impressionLifetime, string location) =>
        Track(EVENT_NAME_AD_IMPRESSION, ("n", adNetwork), ("f", adFormat), ("i", Text(impressionInSession)), ("t", impressionLifetime), ("st", SessionTime), ("tt", TotalTime), ("l", location));

    public static void TrackAdRevenue(string adNetwork, string? adSource, string adFormat, int impressionInSession, string? impressionLifetime, string location, double impressionRevenue, string? currency) =>
        TrackPaidAd(EVENT_NAME_AD_REVENUE, adNetwork, adSource, adFormat, impressionInSession, impressionLifetime, location, impressionRevenue, currency);

    /// <summary>
    /// Impression and revenue events share this one list of keys, so a key changed here changes
    /// both. A missing source or currency keeps its key with a null value. The revenue is formatted
    /// with the wrapper's own double format.
    /// </summary>
    private static void TrackPaidAd(string name, string network, string? source, string format, int inSession, string? lifetime, string location, double revenue, string? currency) =>
        Track(name, ("n", network), ("s", source), ("f", format), ("i", Text(inSession)), ("t", lifetime), ("st", SessionTime), ("tt", TotalTime), ("l", location),
            ("r", revenue.ToString(KamoPulseWrapper.DOUBLE_FORMAT_TEXT, CultureInfo.InvariantCulture)), ("c", currency));

    /// <summary>
    /// Keys have meaning only within their event: "t" is the load time here but the lifetime count
    /// in an ad impression, and "s" is success here but the ad source there.
    /// </summary>
    public static void TrackAdLoaded(int adLoadTime, bool adLoadSuccess, string? loadFailReason, int loadAttempt, string adNetworkName, string adFormat) =>
        Track(EVENT_NAME_AD_LOADED, ("t", Text(adLoadTime)), ("s", adLoadSuccess ? "1" : "0"), ("e", loadFailReason), ("a", Text(loadAttempt)), ("n", adNetworkName), ("f", adFormat));

    public static void TrackAdFinishedEvent(string network, string? source, string format, string location) =>
        Track(EVENT_NAME_AD_FINISHED, ("n", network), ("s", source), ("f", format), ("l", location));
    public static void TrackAdClickEvent(string network, string? source, string format, string location) =>
        Track(EVENT_NAME_AD_CLICK, ("n", network), ("s", source), ("f", format), ("l", location));

    /// <summary>
    /// Lists the campaign ids, each closed by a semicolon, and counts all entries including the
    /// null ones. Example: ids 12, null, 7, null give "12;hasNullCampaign;7;" and a count of 4. An
    /// empty list gives a count of 0 and a null "acd".
    /// </summary>
    public static void TrackAdMisconfigurationEvent(string location, IReadOnlyList<AppConfigAd?> locationAds)
    {
        string campaigns = "";
        bool hasNull = false;
        foreach (AppConfigAd? ad in locationAds)
        {
            // The marker for null entries is written once, at the place of the first; hasNull
            // keeps later ones from repeating it.
            if (ad is not null) campaigns += $"{Text(ad.campaign_id)};";
            else if (!hasNull) (campaigns, hasNull) = (campaigns + "hasNullCampaign;", true);
        }
        Track(EVENT_NAME_AD_MISCONFIGURATION, ("l", location), ("ta", Text(locationAds.Count)), ("acd", campaigns.Length == 0 ? null : campaigns));
    }

    // ---- the hub

    public static void TrackKamoClubEvent(string? placement, string? subPlacement, string? panelLocation, string? action, string? category, string? label) =>
        TrackHub(EVENT_NAME_KAMO_CLUB, placement, subPlacement, panelLocation, action, category, label);
    public static void TrackKamoClubEventA(string? placement, string? subPlacement, string? panelLocation, string? action, string? category, string? label) =>
        TrackHub(EVENT_NAME_KAMO_CLUB_A, placement, subPlacement, panelLocation, action, category, label);
    /// <summary>
    /// Both hub events have the same six keys and differ in name alone. Null arguments keep their
    /// keys.
    /// </summary>
    private static void TrackHub(string name, string? placement, string? subPlacement, string? panelLocation, string? action, string? category, string? label) =>
        Track(name, ("p", placement), ("sp", subPlacement), ("pl", panelLocation), ("a", action), ("c", category), ("l", label));

    public static void TrackKamoClubAgeFeedback(string ageGroup, int answeredOnShowedCount) => Track(EVENT_NAME_KAMOCLUB_AGE_FEEDBACK, ("ag", ageGroup), ("sc", Text(answeredOnShowedCount)));
    public static void TrackKamoJamEvent(string action, string? value) => Track(EVENT_NAME_KAMO_JAM, ("a", action), ("v", value));
    public static void TrackKamoKamoJamOpenEvent() => Track(EVENT_NAME_KAMOJAM_OPEN);
    public static void TrackKamoKamoJamCloseEvent(int timeSpent, int visitCount) => Track(EVENT_NAME_KAMOJAM_CLOSE, ("ts", Text(timeSpent)), ("vs", Text(visitCount)));

    // ---- the game

    public static void TrackCustomEvent(string eventName, string? category, string? action, string? label, double? value, Action<SendResult>? callback) =>
        TrackCustomEvent(new CustomEventData(eventName, category, action, label, value, callback), isOneOfMany: false);

    /// <summary>All in one batch.</summary>
    public static void TrackCustomEvents(IEnumerable<CustomEventData> customEvents)
    {
        // Each event is put in the cache without being sent by itself. An event without a name
        // throws out of the loop: those before it are already handed over, those after it are not,
        // and the send below is not reached.
        foreach (CustomEventData one in customEvents) TrackCustomEvent(one, isOneOfMany: true);
        // One send covers the whole batch. Before the wrapper is initialised, no send is started
        // here.
        if (KamoPulseWrapper.IsInitialized) KamoPulseWrapper.TrySendCachedEvents();
    }

    /// <summary>
    /// Shortens what is too long and notes it in isTrimmed, which both local functions share. All
    /// fields must be added before TryTrackEvent is called, because the flag is passed by value at
    /// that point.
    /// </summary>
    private static void TrackCustomEvent(CustomEventData one, bool isOneOfMany)
    {
        // Checked before Fill, so a rejected event doesn't touch the shared dictionary.
        if (string.IsNullOrEmpty(one.eventName)) throw new ArgumentException("Event name cannot be null or empty!");
        bool isTrimmed = false;
        Dictionary<string, string?> parameters = Fill();
        string? value = one.value?.ToString(KamoPulseWrapper.DOUBLE_FORMAT_TEXT, CultureInfo.InvariantCulture);
        // The number is cut as text, not rounded: with a limit of 5, "3.14159" would become
        // "3.141". It has its own limit, and Add then applies the general field limit as well.
        value = Trim("value", value, KamoPulseWrapper.MAXIMUM_ALLOWED_DOUBLE_CHARACTERS);
        Add("c", one.category);
        Add("a", one.action);
        Add("l", one.label);
        Add("v", value);
        // The flag matters to the callback: KamoPulseEvent.InvokeResultAction turns Success into
        // SuccessTrimmed for a trimmed event.
        KamoPulseWrapper.TryTrackEvent(one.eventName, parameters, EventType.customEvent, one.callback, isTrimmed, addToCacheOnly: isOneOfMany);

        void Add(string key, string? text)
        {
            // Null and empty texts get no key at all, unlike in Track, so an event without any
            // fields is handed over with an empty dictionary.
            if (!string.IsNullOrEmpty(text)) parameters[key] = Trim(key, text, KamoPulseWrapper.EVENT_FIELDS_LENGTH_LIMIT);
        }

        string? Trim(string key, string? text, int most)
        {
            // A text of exactly the allowed length passes unchanged; with a limit of 3, "abc"
            // stays and "abcd" becomes "abc".
            if (text is null || text.Length <= most) return text;
            KamoLogger.LogWarning($"{nameof(KamoPulseWrapper)}::{nameof(TrackCustomEvent)} - {one.eventName}, Name '{key}' exceeds {most} characters. Trimming...");
            isTrimmed = true;
            return text[..most];
        }
    }

    // ---- how it is said

    private static void Track(string name, params ReadOnlySpan<(string Key, string? Value)> parameters) => KamoPulseWrapper.TryTrackEvent(name, Fill(parameters), EventType.defaultEvent);

    /// <summary>The one dictionary: whoever gets it reads it at once.</summary>
    private static Dictionary<string, string?> Fill(params ReadOnlySpan<(string Key, string? Value)> parameters)
    {
        // Clearing first keeps the keys of the previous event out of this one. It also empties
        // whatever an earlier caller still holds, as it is the same object. If a key occurs twice,
        // the later value wins.
        Dictionary<string, string?> filled = state.Value.ReusedDictionary;
        filled.Clear();
        foreach ((string key, string? value) in parameters) filled[key] = value;
        return filled;
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
