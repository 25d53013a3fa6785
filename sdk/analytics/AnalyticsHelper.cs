/*
 * Passes word of shown and paid ads to listeners that other classes add to three lists, and keeps
 * the saved count of ads. TrackAdImpressions reads that count, tells the impression listeners, and
 * then through TrackDay those that want the age of the install in days; TrackAdRevenueEvents
 * serves the third list. Both take a Trackers mask, which IsAsked matches against a listener's
 * GetTracker. Tracking does not raise the count, so IncreaseAdImpressionCounter has to run before
 * TrackAdImpressions if the new ad is to be included.
 */
namespace KamoKIDS;

/// <summary>What a network says of one ad that was shown.</summary>
public sealed class ImpressionData
{
    public string? impression_id, ad_placement, ad_platform, ad_source, ad_unit_id, ad_unit_name, ad_format, currency;
    /// <summary>What the impression earned, in <see cref="currency"/>.</summary>
    public double value;
}

public interface IOnTrackAdImpressionEvent
{
    AnalyticsHelper.Trackers GetTracker();
    void TrackAdImpressionEvent(string ad_network_title, string ad_type, string ad_impression_count, string keyword, ImpressionData? impression_data);
}

public interface IOnTrackAdDayImpressionEvents
{
    AnalyticsHelper.Trackers GetTracker();
    void TrackAdDayImpressionEvents(int days_since_install, string ad_network_title, string ad_type, string ad_impression_count);
}

/// <summary>
/// Gets impression data that is not null, as TrackAdRevenueEvents turns back without it, but a null
/// count when none is saved.
/// </summary>
public interface IOnTrackAdRevenueEvent
{
    AnalyticsHelper.Trackers GetTracker();
    void TrackAdRevenueEvent(string ad_network_title, string ad_type, string? ad_impression_count, string keyword, ImpressionData impression_data);
}

/// <summary>Tells every analytics package of each ad that was shown or paid for, and counts the ads since the install.</summary>
public static class AnalyticsHelper
{
    /// <summary>
    /// One bit each, so that values can be joined in a mask; a new one needs the next free power of
    /// two and a place in ALL_TRACKERS.
    /// </summary>
    [Flags]
    public enum Trackers { firebase = 1, singular = 2, kamopulse = 4 }

    public const Trackers ALL_TRACKERS = Trackers.firebase | Trackers.singular | Trackers.kamopulse;
    private const string TOTAL_ADS_SHOWED_SAVE_KEY = "total_ads_finished";
    private const double SECONDS_IN_DAY = 86400;

    private sealed class State
    {
        public readonly List<IOnTrackAdImpressionEvent> Impressions = [];
        public readonly List<IOnTrackAdRevenueEvent> Revenues = [];
        public readonly List<IOnTrackAdDayImpressionEvents> DayImpressions = [];
    }

    private static readonly PerRun<State> state = new();

    public static List<IOnTrackAdImpressionEvent> onTrackAdImpressionEvents => state.Value.Impressions;
    public static List<IOnTrackAdRevenueEvent> onTrackAdRevenueEvents => state.Value.Revenues;
    public static List<IOnTrackAdDayImpressionEvents> onTrackAdDayImpressionEvents => state.Value.DayImpressions;

    public static void IncreaseAdImpressionCounter() =>
        SavedData.SetInt(TOTAL_ADS_SHOWED_SAVE_KEY, SavedData.GetInt(TOTAL_ADS_SHOWED_SAVE_KEY, 0) + 1);

    /// <summary>Whether this kind of ad counts as an impression.</summary>
    public static bool CheckAdType(string ad_type) => ad_type is "interstitial" or "interstitial_video" or "video" or "playable";

    public static void TrackAdImpressions(string ad_network_title, string ad_event_type, AdLocation ad_location, string ad_type,
        ImpressionData? impression_data, Trackers trackers)
    {
        if (ad_type == "panel" || ad_event_type != "show") return;
        string count = SavedData.GetInt(TOTAL_ADS_SHOWED_SAVE_KEY, 0).ToString(System.Globalization.CultureInfo.InvariantCulture);
        // The live list is walked, so a listener that adds to it or removes from it during the
        // call makes the loop throw.
        foreach (IOnTrackAdImpressionEvent listener in onTrackAdImpressionEvents)
        {
            if (IsAsked(listener.GetTracker(), trackers))
                listener.TrackAdImpressionEvent(ad_network_title, ad_type, count, ad_location.keyword.keyword, impression_data);
            // Stands outside the IsAsked check, so a kamopulse listener sets this off for a
            // counted kind of ad even when the mask leaves it out.
            if (listener.GetTracker() == Trackers.kamopulse && CheckAdType(ad_type)) AdServices.InvokeImpressionEvent();
        }
        TrackDay(ad_network_title, ad_type, count, trackers);
    }

    public static void TrackAdRevenueEvents(string ad_network_title, string ad_event_type, AdLocation ad_location, string ad_type,
        ImpressionData? impression_data, Trackers trackers)
    {
        if (impression_data is null || ad_event_type != "revenue") return;
        string? count = SavedData.GetString(TOTAL_ADS_SHOWED_SAVE_KEY, null);
        foreach (IOnTrackAdRevenueEvent listener in onTrackAdRevenueEvents)
            if (IsAsked(listener.GetTracker(), trackers))
                listener.TrackAdRevenueEvent(ad_network_title, ad_type, count, ad_location.keyword.keyword, impression_data);
    }

    private static void TrackDay(string ad_network_title, string ad_type, string count, Trackers trackers)
    {
        if (SavedData.first_launch_timestamp <= 0) return;
        // Whole days, cut towards zero: 90000 seconds after the first launch give 1.04 and so 1,
        // while 3600 seconds before it give -0.04 and so 0.
        int days = (int)((new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds() - SavedData.first_launch_timestamp) / SECONDS_IN_DAY);
        if (days < 0) return; // a clock put back by minutes or hours still shows the first day
        foreach (IOnTrackAdDayImpressionEvents listener in onTrackAdDayImpressionEvents)
            if (IsAsked(listener.GetTracker(), trackers))
                listener.TrackAdDayImpressionEvents(days, ad_network_title, ad_type, count);
    }

    /// <summary>
    /// True when the mask holds all bits of the tracker: with firebase and kamopulse asked (5),
    /// singular leaves 2 &amp; ~5 = 2 and is passed over, while firebase leaves 0 and is told.
    /// </summary>
    private static bool IsAsked(Trackers tracker, Trackers asked) => (tracker & ~asked) == 0;
}
