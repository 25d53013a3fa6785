/*
 * Follows the program from start to quit and reports its stages through DefaultEvents. OnStarted
 * handles the first-open and app-open events, then reads the ping and session rules, at once or
 * when KamoPulseWrapper is initialised. From then on OnFrame checks whether the session counts as
 * started and whether a ping is due. The first-open status and the time of the last ping are kept
 * in SavedData, so both carry over to the next start.
 */
using System.Globalization;
using KamoKIDS.Utils;

namespace KamoKIDS.KamoPulsePackage;

/// <summary>Tells of the program's own life: opened for the first time, opened, really played with, and still played with.</summary>
public sealed class DefaultEventsTracker : Component
{
    private const char SEPARATOR = '-';
    private const string SAVED_DATA_PING_KEY = "kamopulse_ping_last_timestamp", SAVED_DATA_FIRST_OPEN_KEY = "kamopulse_first_open_event_sent";
    private const int FEWEST_CLICKS = 3;
    private const float SHORTEST_SESSION = 5; // seconds

    /// <summary>
    /// Stored as numbers, so they must keep their values. Disabled is also what is read when
    /// nothing was saved: such a player isn't asked for a first-open event unless this is the first
    /// run.
    /// </summary>
    private enum FirstOpenEventStatusEnum { Disabled = 0, MarkedToSend = 1, EventSent = 2 }

    private int clickCount;
    private bool sessionStartTracked;
    private EventConfig? pingConfig, sessionConfig;
    /// <summary>
    /// Below 0 means not yet read from SavedData; TryPing loads it on first use.
    /// </summary>
    private double lastEventTime = -1;
    /// <summary>From and to how many seconds of play it is told every so many.</summary>
    private (int From, int To, int Interval)[] pings = [];

    /// <summary>Once the first scene is there.</summary>
    public static void Init()
    {
        SceneObject tracker = new("[KAMOPULSE DEFAULT EVENTS]");
        tracker.SurviveScenes();
        tracker.AddComponent<DefaultEventsTracker>();
    }

    public override void OnStarted()
    {
        if (SavedData.first_run) SetFirstOpen(FirstOpenEventStatusEnum.MarkedToSend);
        // The mark stays until a send succeeds, so a failed first-open event is tried again at the
        // next start.
        if (SavedData.GetInt(SAVED_DATA_FIRST_OPEN_KEY, 0) == (int)FirstOpenEventStatusEnum.MarkedToSend)
            DefaultEvents.TrackFirstOpen(static result =>
            {
                if (result == SendResult.Success) SetFirstOpen(FirstOpenEventStatusEnum.EventSent);
            });
        DefaultEvents.TrackAppOpen();
        if (KamoPulseWrapper.IsInitialized) ReadRules();
        else KamoPulseWrapper.OnInitialized += ReadRules;

        static void SetFirstOpen(FirstOpenEventStatusEnum status) => SavedData.SetInt(SAVED_DATA_FIRST_OPEN_KEY, (int)status);
    }

    /// <summary>
    /// Without this the wrapper's event would keep the destroyed tracker alive and call it.
    /// Removing a handler that was never added does nothing.
    /// </summary>
    public override void OnDestroyed() => KamoPulseWrapper.OnInitialized -= ReadRules;

    public override void OnFrame()
    {
        if (!sessionStartTracked) TryStartSession();
        if (pingConfig is not null) TryPing();
    }

    public override void OnPaused(bool isPaused)
    {
        if (isPaused) DefaultEvents.TrackGameplayTime(TimeUtils.SessionPlaytime);
    }

    /// <summary>Here a window is closed without being minimised first.</summary>
    public override void OnQuitting()
    {
        if (!GameLoop.IsMinimised) DefaultEvents.TrackGameplayTime(TimeUtils.SessionPlaytime);
    }

    private void ReadRules()
    {
        pingConfig = KamoPulseWrapper.GetConfigForEvent(DefaultEvents.EVENT_NAME_PING);
        sessionConfig = KamoPulseWrapper.GetConfigForEvent(DefaultEvents.EVENT_NAME_SESSION_START);
        // A range with key "0-300" and value "30" becomes (0, 300, 30). One that can't be read
        // becomes the default with interval 0 and is filtered out, as are intervals of 0 or less,
        // so the remainder in TryPing never divides by 0.
        pings = [.. (pingConfig?.pr ?? []).Select(static range => range.k.Split(SEPARATOR, 2) is [var from, var to] && TryRead(from, out int first) && TryRead(to, out int last) && TryRead(range.v, out int interval)
            ? (first, last, interval) : default).Where(static range => range.interval > 0)];

        static bool TryRead(string text, out int number) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);
    }

    private void TryStartSession()
    {
        // Touches are counted even before the rules have come, so early ones aren't lost.
        foreach (Touch touch in Touches.All)
            if (touch.Phase == TouchPhase.Began) clickCount++;
        if (sessionConfig is null || clickCount < sessionConfig.GetInt("minClicks", FEWEST_CLICKS) || TimeUtils.SessionPlaytime < sessionConfig.GetFloat("minSessionLength", SHORTEST_SESSION)) return;
        DefaultEvents.TrackSessionStart();
        sessionStartTracked = true;
    }

    private void TryPing()
    {
        double total = TimeUtils.TotalPlaytime;
        if (lastEventTime < 0) lastEventTime = SavedData.GetDouble(SAVED_DATA_PING_KEY, 0);
        int interval = GetPingInterval(total);
        // Example with interval 30 and the last ping at 30.6: at 60.4 it is too early, at 60.7 a
        // ping goes out, since 60 is a multiple of 30. If no frame falls into the rest of that
        // second, the ping waits for the next multiple.
        if (interval < 1 || total <= lastEventTime + interval || (int)total % interval != 0) return;
        SavedData.SetDouble(SAVED_DATA_PING_KEY, lastEventTime = total);
        DefaultEvents.TrackPingEvent(TimeUtils.SessionPlaytime);
    }

    /// <summary>
    /// The range is compared with the total less one interval, both ends excluded: (0, 300, 30)
    /// applies above 30 and below 330 seconds. The first match wins; -1 means no ping.
    /// </summary>
    private int GetPingInterval(double total)
    {
        foreach ((int from, int to, int interval) in pings)
            if (from < total - interval && total - interval < to) return interval;
        return -1;
    }
}
