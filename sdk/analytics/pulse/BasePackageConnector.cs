/*
 * Passes calls from the service layer's listener interface, and from the ad helper's impression
 * and revenue hooks, on to DefaultEvents, which names the events and fills in their parameters.
 * Each of the two classes has an Init that creates one instance and registers it with the side
 * that will call it. Neither class keeps state of its own, so once registered their methods don't
 * depend on the order in which they are called.
 */
namespace KamoKIDS.KamoPulsePackage;

/// <summary>Turns what the service layer and the game report into events of the maker's service.</summary>
public sealed class BasePackageConnector : IKamoPulseBaseListener
{
    /// <summary>When the program is loaded.</summary>
    public static void Init() => KamoPulseListener.SetListener(new BasePackageConnector());

    public void TrackConfigLoaded(string source, int loadTime) => DefaultEvents.TrackConfigLoaded(source, loadTime);
    public void TrackFPS(int seconds, int fps_total, int fps_minute) => DefaultEvents.TrackFPS(seconds, fps_total, fps_minute);
    public void TrackLocationFPS(string source, int fps) => DefaultEvents.TrackLocationFPS(source, fps);
    /// <summary>
    /// The listener's callback takes a plain int, so the SendResult is cast on its way back:
    /// SuccessTrimmed arrives as 1, FailedServerError as 10. Renumbering SendResult therefore
    /// changes what these callers receive. A null callback stays null, because a wrapper around it
    /// would throw when the result came.
    /// </summary>
    public void TrackCustomEvent(string eventName, string? category, string? action, string? label, double? value, Action<int>? onEventSent) =>
        DefaultEvents.TrackCustomEvent(eventName, category, action, label, value, onEventSent is null ? null : result => onEventSent((int)result));
    public void TrackPageView(string label, int? timeSpent) => DefaultEvents.TrackPageView(label, timeSpent);
    public void TrackAdLoaded(int adLoadTime, bool adLoadSuccess, string? loadFailReason, int loadAttempt, string adNetworkName, string adFormat) =>
        DefaultEvents.TrackAdLoaded(adLoadTime, adLoadSuccess, loadFailReason, loadAttempt, adNetworkName, adFormat);
    public void TrackKamoclubConfigLoaded(string url, int time) => DefaultEvents.TrackKamoclubConfigLoaded(url, time);
    public void TrackInstall(InstallTrackerData data) => DefaultEvents.TrackInstall(data);
    public void TrackAdFinished(string network, string? source, string format, string location) => DefaultEvents.TrackAdFinishedEvent(network, source, format, location);
    public void TrackAdClick(string network, string? source, string format, string location) => DefaultEvents.TrackAdClickEvent(network, source, format, location);
    public void TrackAdMisconfiguration(string location, IReadOnlyList<AppConfigAd> locationAds) => DefaultEvents.TrackAdMisconfigurationEvent(location, locationAds);
}

/// <summary>Tells the maker's service of every ad that was shown or paid for.</summary>
public sealed class KamoPulseAdTracker : IOnTrackAdImpressionEvent, IOnTrackAdRevenueEvent
{
    /// <summary>When the program is loaded.</summary>
    public static void Init()
    {
        KamoPulseAdTracker tracker = new();
        AnalyticsHelper.onTrackAdImpressionEvents.Add(tracker);
        AnalyticsHelper.onTrackAdRevenueEvents.Add(tracker);
    }

    public AnalyticsHelper.Trackers GetTracker() => AnalyticsHelper.Trackers.kamopulse;

    public void TrackAdImpressionEvent(string ad_network_title, string ad_type, string ad_impression_count, string keyword, ImpressionData? impression_data)
    {
        // Both branches send the same event name. Without impression data the shorter overload
        // leaves out the source, revenue and currency keys altogether, rather than reporting a
        // revenue of 0.
        if (impression_data is { } data) DefaultEvents.TrackAdImpression(ad_network_title, data.ad_source, ad_type, AdServices.total_shown, ad_impression_count, keyword, data.value, data.currency);
        else DefaultEvents.TrackAdImpression(ad_network_title, ad_type, AdServices.total_shown, ad_impression_count, keyword);
    }

    /// <summary>
    /// Here the data is required, since the amount is the point of the event. The running count is
    /// read from AdServices.total_shown at the moment of the call.
    /// </summary>
    public void TrackAdRevenueEvent(string ad_network_title, string ad_type, string? ad_impression_count, string keyword, ImpressionData data) =>
        DefaultEvents.TrackAdRevenue(ad_network_title, data.ad_source, ad_type, AdServices.total_shown, ad_impression_count, keyword, data.value, data.currency);
}
