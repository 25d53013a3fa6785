using System.Runtime.CompilerServices;
using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>A network that has ads. Its adapter loads and shows them and says here what became of them.</summary>
public abstract class AdService
{
    public const int STATE_DISABLED = 0, STATE_ENABLED = 1, STATE_SHOWING_AD = 2;
    public const float AD_FAILED_TIMEOUT_ANDROID = 5;
    public const string EVENT_INITIALIZED = "initialized", EVENT_REQUEST = "request", EVENT_LOADED = "load", EVENT_SHOW = "show", EVENT_REVENUE = "revenue",
        EVENT_CLICK = "click", EVENT_FINISHED = "finished";
    /// <summary>The networks that this program can talk to, by their numbers in the configuration.</summary>
    public const int SERVICE_SUPER_AWESOME = 3, SERVICE_KIDOZ = 4, SERVICE_IRONSOURCE = 7, SERVICE_KAMOADS = 17, SERVICE_GADSME = 52, SERVICE_TEST_ADS = 100;

    public int state, service_id;
    public string? title;
    public readonly List<AdData> ads = [];
    public AdLocation? location_showing;
    public AdData? ad_showing;
    /// <summary>What the network said of the last ad, and how that ended.</summary>
    public bool ad_started, ad_completed;
    /// <summary>Seconds until an ad of which nothing is heard counts as over.</summary>
    public float ad_failed_timeout = AD_FAILED_TIMEOUT_ANDROID;
    public int max_interstitial_attempts, max_interstitial_video_attempts, max_rewarded_video_attempts, max_panel_attempts, max_banner_attempts, max_in_game_attempts;
    public bool test_mode;
    public DateTime ad_show_start;
    private AppConfigAdImpressionRate? ad_impression_rate;

    // ---- what networks do in their own way

    public virtual void SetData(AppConfigAdNetwork data)
    {
        AppConfigAdNetworkSettings settings = data.settings;
        title = data.title;
        max_interstitial_attempts = settings.max_interstitial_attempts;
        max_interstitial_video_attempts = settings.max_interstitial_video_attempts;
        max_rewarded_video_attempts = settings.max_rewarded_video_attempts;
        max_panel_attempts = settings.max_panel_attempts;
        max_banner_attempts = settings.max_banner_attempts;
        max_in_game_attempts = settings.max_in_game_attempts;
        test_mode = settings.test_mode > 0;
    }

    public virtual void LogSDKVersions() { }
    public virtual void OnApplicationPause(bool paused) { }
    public virtual string[] GetVersions() => [];
    public virtual void Init() { }
    public virtual bool LoadAd(AdData ad, AdPreferences preferences) => true;
    public virtual void HidePanelAd(bool show_animation) { }
    public virtual void HideBannerAd() { }

    /// <returns>Whether an ad covers the game now.</returns>
    public virtual bool ShowAd(AdData ad)
    {
        ad_failed_timeout = AD_FAILED_TIMEOUT_ANDROID;
        ad_showing = ad;
        ad_show_start = Clock.UtcNow;
        location_showing = ad.ad_location;
        return true;
    }

    /// <summary>A library that throws has no ad.</summary>
    protected static bool Failed(string network, Exception exception, [CallerMemberName] string step = "")
    {
        KamoLogger.Log($"{network} {step} exception: {exception.Message}");
        return false;
    }

    public virtual bool ShowInGameAd(AdData ad, AdShowParameters parameters)
    {
        ShowAd(ad);
        return true;
    }

    public virtual void OnAddInGameAdUnit(InGameAdUnit unit) { }
    public virtual void OnRemoveInGameAdUnit(InGameAdUnit unit) { }

    /// <summary>Every frame. An ad of which nothing is heard for long enough was watched.</summary>
    public virtual void Update()
    {
        if (state == STATE_SHOWING_AD && (ad_failed_timeout -= TimeUtils.CappedUnscaledDeltaTime) <= 0) AdCompleted(true);
    }

    // ---- what networks report. Without a key all their ads of the type are meant.

    public void SetAdLoaded(string? key, string type)
    {
        foreach (AdData ad in ads)
            if (Matches(ad, key, type)) ad.SetLoaded();
    }

    public void SetAdCached(string? key, string type)
    {
        foreach (AdData ad in ads)
            if (Matches(ad, key, type)) ad.SetCached();
    }

    public void SetAdEmpty(string? key, string type)
    {
        foreach (AdData ad in ads)
            if (Matches(ad, key, type)) ad.SetEmpty();
    }

    public void SetAdFailedToLoad(string? key, string type) => SetAdEmpty(key, type);
    public int GetAdState(string? key, string type) => ads.Find(ad => Matches(ad, key, type))?.state ?? -1;
    private static bool Matches(AdData ad, string? key, string type) => ad.type == type && (key is null || ad.key == key);

    public void AdStarted() => ad_started = true;

    /// <summary>The ad is over. Whoever has seen enough of it gets the reward, whatever the network says.</summary>
    public void AdCompleted(bool completed)
    {
        ad_completed = completed || (Clock.UtcNow - ad_show_start).TotalSeconds > (AppConfig.settings?.ad_reward_time ?? double.MaxValue);
        state = STATE_ENABLED;
        if (title is not null && ad_showing is { } ad) DebugConsole.instance.OrNone?.UpdateLastAdInfo(title, ad.type, ad_completed);
    }

    public bool CanShowAd(AdData ad) => state == STATE_ENABLED;

    public void TrackEvent(string? event_type, AdLocation? location, string? ad_type, ImpressionData? impression_data, bool track_to_third_parties)
    {
        if (event_type is null || ad_type is null || title is null || location is null) return;
        if (event_type == EVENT_REQUEST && AppConfig.settings is not { ad_requests_tracker_enabled: true }) return;
        UpdateSessionAdStats(event_type, ad_type);
        if (event_type == EVENT_SHOW) AnalyticsHelper.IncreaseAdImpressionCounter();
        if (track_to_third_parties) AnalyticsHelper.TrackAdImpressions(title, event_type, location, ad_type, impression_data, AnalyticsHelper.ALL_TRACKERS);
        string keyword = location.keyword.keyword;
        string? source = impression_data?.ad_source;
        switch (event_type)
        {
            case EVENT_REVENUE: AnalyticsHelper.TrackAdRevenueEvents(title, event_type, location, ad_type, impression_data, AnalyticsHelper.ALL_TRACKERS); break;
            case EVENT_CLICK: KamoPulseListener.TrackAdClick(title, source, ad_type, keyword); break;
            case EVENT_FINISHED: KamoPulseListener.TrackAdFinished(title, source, ad_type, keyword); break;
        }
    }

    public static void UpdateSessionAdStats(string event_type, string ad_type)
    {
        if (event_type == EVENT_SHOW) AdServices.CountShown(ad_type);
    }

    public void SetAdImpressionRate(AppConfigAdImpressionRate? rate) => ad_impression_rate = rate;

    /// <summary>What one ad of this type earns where the player is.</summary>
    public bool TryGetImpressionRate(string ad_type, out double rate)
    {
        double? found = ad_impression_rate is not { } rates ? null : ad_type switch
        {
            AdData.TYPE_INTERSTITIAL => rates.interstitial,
            AdData.TYPE_INTERSTITIAL_VIDEO => rates.interstitial_video,
            AdData.TYPE_STATIC => rates.@static,
            AdData.TYPE_VIDEO => rates.video,
            AdData.TYPE_BANNER => rates.banner,
            AdData.TYPE_MORE_APPS => rates.more_apps,
            AdData.TYPE_PANEL => rates.panel,
            AdData.TYPE_PLAYABLE => rates.playable,
            _ => null,
        };
        rate = found ?? 0;
        return found is not null;
    }

    /// <summary>What that means in a report; none without a known rate.</summary>
    protected ImpressionData? GetRatedImpression(string platform, string ad_type) =>
        TryGetImpressionRate(ad_type, out double rate) ? new ImpressionData { ad_platform = platform, ad_format = ad_type, currency = "USD", value = rate } : null;
}
