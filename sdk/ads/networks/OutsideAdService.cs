namespace KamoKIDS;

/// <summary>
/// A network of somebody else, over the calls that the program makes of its library. Whoever brings a library registers the service
/// with it; this program comes with none. While such a library shows an ad over the whole screen, the game gets no frames.
/// </summary>
public abstract class OutsideAdService(SDKDebug.ServiceName debugName) : AdService
{
    /// <summary>The ads that were last asked for, by their types.</summary>
    private readonly Dictionary<string, AdData> lastLoads = [];

    /// <summary>Whether the ad on the screen has earned its reward.</summary>
    protected bool completed;

    protected void Write(string text) => SDKDebug.Log(debugName, text);
    /// <summary>"ad failed to load" for <c>adFailedToLoad</c>.</summary>
    protected static string WordsOf(Enum news) => string.Concat($"{news}".Select(static letter => char.IsUpper(letter) ? $" {char.ToLowerInvariant(letter)}" : $"{letter}")).TrimStart();
    /// <summary>Libraries report on any thread.</summary>
    protected static void OnMainThread(Action action) => MainThreadExecutor.Execute(action);
    protected static string KeyFor(string key, string key_no_comp) => PrivacySettings.age_over_kids_protection_limit ? key_no_comp : key;
    protected static bool IsFullScreen(string type) => type is AdData.TYPE_INTERSTITIAL or AdData.TYPE_VIDEO;
    protected bool IsOnScreen(string type) => state == STATE_SHOWING_AD && ad_showing?.type == type;
    protected void Track(string name, string type, ImpressionData? impression = null) => TrackEvent(name, location_showing, type, impression, true);

    public override void Init() => SDKDebug.InitDebugService(debugName);

    public override bool ShowAd(AdData ad)
    {
        completed = false; // the ad before may have been watched
        return base.ShowAd(ad);
    }

    protected void BeginLoad(AdData ad)
    {
        lastLoads[ad.type] = ad;
        ad.SetStartedLoading();
    }

    protected void OnLoaded(string type)
    {
        SetAdLoaded(null, type);
        TrackKamopulseAdLoadEvent(type, null);
        Track(EVENT_LOADED, type);
    }

    protected void OnLoadFailed(string type, string reason)
    {
        SetAdFailedToLoad(null, type);
        TrackKamopulseAdLoadEvent(type, reason);
    }

    protected void OnShowFailed(string type)
    {
        SetAdFailedToLoad(null, type);
        if (IsOnScreen(type)) AdCompleted(false);
    }

    private void TrackKamopulseAdLoadEvent(string type, string? reason)
    {
        if (lastLoads.TryGetValue(type, out AdData? ad)) KamoPulseListener.TrackAdLoaded(ad.load_time, reason is null, reason, ad.attempt, title ?? "", type);
    }
}
