/*
 * Stands between the code that reports events and the package that sends them, so that callers
 * need not know whether such a package is present. The package implements IKamoPulseBaseListener
 * and registers through SetListener; from then on the static methods of KamoPulseListener pass
 * their arguments to it unchanged. KamoPulse is a shorter way in for the game's own events and
 * page views, and ends in the same listener. Nothing is queued, so the listener has to be set
 * before the first event that matters.
 */
namespace KamoKIDS;

/// <summary>What a package that reports events to the maker's service answers to.</summary>
public interface IKamoPulseBaseListener
{
    void TrackConfigLoaded(string source, int loadTime);
    void TrackFPS(int seconds, int fps_total, int fps_minute);
    void TrackLocationFPS(string source, int fps);
    /// <summary>
    /// The callback travels with the event, and it is up to the implementer to call it; nothing
    /// between the game and this method does so.
    /// </summary>
    void TrackCustomEvent(string eventName, string? category, string? action, string? label, double? value, Action<int>? onEventSent);
    void TrackPageView(string label, int? timeSpent);
    void TrackAdLoaded(int adLoadTime, bool adLoadSuccess, string? loadFailReason, int loadAttempt, string adNetworkName, string adFormat);
    void TrackKamoclubConfigLoaded(string url, int time);
    void TrackInstall(InstallTrackerData data);
    void TrackAdFinished(string network, string? source, string format, string location);
    void TrackAdClick(string network, string? source, string format, string location);
    void TrackAdMisconfiguration(string location, IReadOnlyList<AppConfigAd> locationAds);
}

/// <summary>Hands every event meant for the maker's event service to the package that sends them; without one nothing happens.</summary>
public static class KamoPulseListener
{
    private sealed class State
    {
        public IKamoPulseBaseListener? KamoPulseListener;
    }

    /// <summary>
    /// The registered listener lives in here and not in a static field of its own, so code must
    /// reach it through state.Value at the time of the call.
    /// </summary>
    private static readonly PerRun<State> state = new();

    private static IKamoPulseBaseListener? Listener => state.Value.KamoPulseListener;

    /// <summary>
    /// One place for one listener: a second call replaces the first, and null silences the events
    /// again. Events reported before the call are lost to the new listener.
    /// </summary>
    public static void SetListener(IKamoPulseBaseListener? listener) => state.Value.KamoPulseListener = listener;

    public static void TrackConfigLoaded(string source, int loadTime) => Listener?.TrackConfigLoaded(source, loadTime);
    public static void TrackFPS(int seconds, int fps_total, int fps_minute) => Listener?.TrackFPS(seconds, fps_total, fps_minute);
    public static void TrackLocationFPS(string source, int fps) => Listener?.TrackLocationFPS(source, fps);
    /// <summary>
    /// With no listener set, onEventSent is dropped along with the event, so a caller must not wait
    /// for it to go on.
    /// </summary>
    public static void TrackCustomEvent(string eventName, string? category, string? action, string? label, double? value, Action<int>? onEventSent) =>
        Listener?.TrackCustomEvent(eventName, category, action, label, value, onEventSent);
    public static void TrackPageView(string label, int? timeSpent) => Listener?.TrackPageView(label, timeSpent);
    public static void TrackAdLoaded(int adLoadTime, bool adLoadSuccess, string? loadFailReason, int loadAttempt, string adNetworkName, string adFormat) =>
        Listener?.TrackAdLoaded(adLoadTime, adLoadSuccess, loadFailReason, loadAttempt, adNetworkName, adFormat);
    public static void TrackKamoclubConfigLoaded(string url, int time) => Listener?.TrackKamoclubConfigLoaded(url, time);
    public static void TrackInstall(InstallTrackerData data) => Listener?.TrackInstall(data);
    public static void TrackAdFinished(string network, string? source, string format, string location) =>
        Listener?.TrackAdFinished(network, source, format, location);
    public static void TrackAdClick(string network, string? source, string format, string location) =>
        Listener?.TrackAdClick(network, source, format, location);
    public static void TrackAdMisconfiguration(string location, IReadOnlyList<AppConfigAd> locationAds) =>
        Listener?.TrackAdMisconfiguration(location, locationAds);
}

/// <summary>Through here the game sends its own events.</summary>
public static class KamoPulse
{
    /// <param name="actionOnSent">Told once how the sending went.</param>
    public static void TrackEvent(string eventName, string? category, string? action, string? label, double? value = null, Action<int>? actionOnSent = null) =>
        KamoPulseListener.TrackCustomEvent(eventName, category, action, label, value, actionOnSent);

    /// <summary>
    /// Leaving out timeSpent passes null on, which keeps an unknown time apart from a time of 0.
    /// </summary>
    public static void TrackPageView(string label, int? timeSpent = null) => KamoPulseListener.TrackPageView(label, timeSpent);
}
