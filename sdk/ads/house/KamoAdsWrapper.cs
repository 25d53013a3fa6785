/*
 * Fits the house ads into the common AdService scheme. Init starts KamoAds and passes the
 * settings; LoadAd and ShowAd look up the ad's Kind and call its delegates, and their outcome
 * arrives later as events. OnEvent splits an event's name into kind and step, and OnAdEvent turns
 * the step into ad states, completion and tracking. The kinds table ties both directions together,
 * so a new sort of ad needs a row there. Between calls the class remembers the ad last loaded for
 * each type and whether the one being shown counts as completed.
 */
using KamoKIDS.Ads;

namespace KamoKIDS;

/// <summary>The maker's own ads as a network.</summary>
public sealed class KamoAdsWrapper : AdService
{
    private const string TIMEOUT_ERROR = "TIMEOUT_ERROR", TAB = "KamoAds", TAB_PATH = "devtools/console/KamoAds";

    /// <summary>One kind of ad. Interstitial videos and rewarded videos are the same films: what is there for one is there for both.</summary>
    private sealed record Kind(string Label, string Type, string[] Types, bool CompletesWhenOpened, Action Load, Action Show, Action ShowCached);

    /// <summary>
    /// The order matters, because OnEvent takes the first prefix that fits.
    /// INTERSTITIAL_VIDEO_LOADED begins with both INTERSTITIAL_VIDEO_ and INTERSTITIAL_; with the
    /// shorter one first, the step would be read as VIDEO_LOADED, which OnAdEvent does not know.
    /// </summary>
    private static readonly IReadOnlyList<(string Prefix, Kind Kind)> kinds =
    [
        ("INTERSTITIAL_VIDEO_", new("interstitial video", AdData.TYPE_INTERSTITIAL_VIDEO, [AdData.TYPE_VIDEO, AdData.TYPE_INTERSTITIAL_VIDEO], false, KamoAds.LoadInterstitialVideo, KamoAds.ShowInterstitialVideo, KamoAds.ShowCachedInterstitialVideo)),
        ("INTERSTITIAL_", new("interstitial", AdData.TYPE_INTERSTITIAL, [AdData.TYPE_INTERSTITIAL], true, KamoAds.LoadInterstitial, KamoAds.ShowInterstitial, KamoAds.ShowCachedInterstitial)),
        ("REWARDED_VIDEO_", new("video", AdData.TYPE_VIDEO, [AdData.TYPE_VIDEO, AdData.TYPE_INTERSTITIAL_VIDEO], false, KamoAds.LoadRewardedVideo, KamoAds.ShowRewardedVideo, KamoAds.ShowCachedRewardedVideo)),
        ("PLAYABLE_", new("playable", AdData.TYPE_PLAYABLE, [AdData.TYPE_PLAYABLE], false, KamoAds.LoadPlayable, KamoAds.ShowPlayable, KamoAds.ShowCachedPlayable)),
        ("PANEL_", new("panel", AdData.TYPE_PANEL, [AdData.TYPE_PANEL], false, KamoAds.LoadPanel, static () => KamoAds.ShowPanel(true), static () => KamoAds.ShowPanel(true))),
    ];

    private sealed class State
    {
        public Action<ConversionModel?>? ConversionModelUpdated;
    }

    private static readonly PerRun<State> current = new();

    /// <summary>
    /// The ad last given to LoadAd for each type. Library events carry no AdData, so
    /// TrackKamopulseAdLoadEvent finds the attempt and load time here.
    /// </summary>
    private readonly Dictionary<string, AdData> lastAdData = [];
    /// <summary>
    /// Cleared by ShowAd, set by OnAdEvent on OPENED or COMPLETED, and handed to AdCompleted on
    /// CLOSED.
    /// </summary>
    private bool completed;

    public KamoAdsWrapper()
    {
        service_id = SERVICE_KAMOADS;
        KamoAds.Received += OnEvent; // once, however often the library is started
    }

    /// <summary>The library's conversion model has changed.</summary>
    public static event Action<ConversionModel?> ConversionModelUpdatedEvent
    {
        add => current.Value.ConversionModelUpdated += value;
        remove => current.Value.ConversionModelUpdated -= value;
    }

    private static void Write(string text) => SDKDebug.Log(SDKDebug.ServiceName.KamoAds, text);

    public override void Init()
    {
        SDKDebug.InitDebugService(SDKDebug.ServiceName.KamoAds);
        // The bridge comes first, as KamoAds.Init would otherwise call init on no library and
        // still count as initialised.
        KamoAds.InitNativeBridge();
        KamoAds.Init();
        PassSettings();
        Write("KamoAds: Initialization sucessful");
        if (Assets.Load<Template>(TAB_PATH) is { } tab)
        {
            // Taking the old tab away first keeps a repeated Init from adding a second one.
            DebugConsole.RemoveTab(TAB);
            DebugConsole.AddTab(TAB, tab);
        }
        // Set last: while the state is still STATE_DISABLED, SetData only stores its data and
        // leaves the settings to Init.
        state = STATE_ENABLED;
    }

    /// <summary>Comes again when a host has answered after the start.</summary>
    public override void SetData(AppConfigAdNetwork data)
    {
        base.SetData(data);
        if (state != STATE_DISABLED) PassSettings();
    }

    /// <summary>
    /// AppConfig.settings must be there by now; the exclamation mark only quiets the compiler, and
    /// null would throw on the first read.
    /// </summary>
    private static void PassSettings()
    {
        AppConfigSettings settings = AppConfig.settings!;
        // Either source is enough: the service's test mode switches debugging on even when the
        // config has it off.
        KamoAds.SetDebugMode(SDKDebug.IsServiceInTestMode(SDKDebug.ServiceName.KamoAds) || settings.kamo_ads_debug_enabled);
        KamoAds.SetCacheIdleTimeout(settings.kamo_ads_cache_idle_timeout);
        KamoAds.SetCacheFailedTimeout(settings.kamo_ads_cache_failed_timeout);
        KamoAds.SetCacheHandleTimeout(settings.kamo_ads_cache_handle_timeout);
        KamoAds.SetConnectionTimeout(settings.kamo_ads_connection_timeout);
        KamoAds.SetVastUrl(settings.kamo_ads_get_vast_url);
        KamoAds.SetCacheStaticLimit(settings.kamo_ads_cache_static_limit);
        KamoAds.SetCacheVideoLimit(settings.kamo_ads_cache_video_limit);
        KamoAds.SetCachePanelLimit(settings.kamo_ads_cache_panel_limit);
        KamoAds.SetCachedAdsQueueLimit(settings.kamo_ads_queue_limit);
        KamoAds.SetAutoCacheStaticState(settings.kamo_ads_auto_cache_static_enabled);
        KamoAds.SetAutoCacheVideoState(settings.kamo_ads_auto_cache_video_enabled);
        KamoAds.SetAutoCachePanelState(settings.kamo_ads_auto_cache_panel_enabled);
        KamoAds.SetCachedAdsQueueState(settings.kamo_ads_queue_enabled);
        KamoAds.SetInstallTrackingUrl(settings.kamo_ads_install_tracking_url);
        KamoAds.SetCloseableVideo(settings.kamo_ads_closable_video_enabled);
        KamoAds.InterstitialVideoDuration(settings.kamo_ads_video_interstitial_duration);
        KamoAds.SetSingularEnabled(settings.kamo_ads_singular_enabled);
        KamoAds.SetCampaignCappingState(settings.kamo_ads_capping_campaign_capping_enabled);
        KamoAds.SetCreativeCappingState(settings.kamo_ads_capping_creative_capping_enabled);
        KamoAds.SetGameCappingState(settings.kamo_ads_capping_game_capping_enabled);
        KamoAds.SetCampaignInRowCappingState(settings.kamo_ads_campaigns_in_a_row_capping_enabled);
        KamoAds.SetCreativeInRowCappingState(settings.kamo_ads_capping_creative_in_a_row_capping_enabled);
        KamoAds.SetGameInRowCappingState(settings.kamo_ads_capping_game_in_a_row_capping_enabled);
        KamoAds.SetCampaignMaxLoadsCappingState(settings.kamo_ads_capping_max_campaigns_per_session_capping_enabled);
        KamoAds.SetCreativeMaxLoadsCappingState(settings.kamo_ads_capping_max_creatives_per_session_capping_enabled);
        KamoAds.SetGameMaxLoadsCappingState(settings.kamo_ads_capping_max_game_per_session_capping_enabled);
        KamoAds.SetCampaignsCappedByAdType(settings.kamo_ads_capping_campaigns_capped_by_ad_type);
        KamoAds.SetCreativeCappedByAdType(settings.kamo_ads_capping_creatives_capped_by_ad_type);
        KamoAds.SetGamesCappedByAdType(settings.kamo_ads_capping_games_by_ad_type);
        KamoAds.SetCampaignsInRowLimit(settings.kamo_ads_capping_limit_campaigns_in_a_row);
        KamoAds.SetCreativeInRowLimit(settings.kamo_ads_capping_limit_creatives_in_a_row);
        KamoAds.SetGameInRowLimit(settings.kamo_ads_capping_limit_games_in_row);
        KamoAds.SetCappingPerCampaign(settings.kamo_ads_capping_by_campaign_limit);
        KamoAds.SetCappingPerCreative(settings.kamo_ads_capping_by_creative_limit);
        KamoAds.SetCappingPerGame(settings.kamo_ads_capping_by_game_limit);
        KamoAds.SetInstalledAppTracking(settings.kamo_ads_installed_apps_tracking_enabled);
    }

    /// <summary>
    /// True means that a load was asked for, not that an ad is there; that comes later as LOADED,
    /// NOFILL or ERROR. An ad that is not empty, or of a type without a Kind, is refused before
    /// anything changes.
    /// </summary>
    public override bool LoadAd(AdData ad, AdPreferences preferences)
    {
        try
        {
            if (ad.state != AdData.STATE_EMPTY || KindOf(ad.type) is not { } kind) return false;
            // Remembered and marked as loading before the library is called, so that an event
            // which follows finds both in place.
            lastAdData[ad.type] = ad;
            Write($"KamoAds: Load {kind.Label} ad");
            ad.SetStartedLoading();
            kind.Load();
            return true;
        }
        catch (Exception exception) { return Failed("KamoAds", exception); }
    }

    public override bool ShowAd(AdData ad)
    {
        try
        {
            base.ShowAd(ad);
            if (KindOf(ad.type) is not { } kind) return false;
            Write($"KamoAds: Show {kind.Label} ad");
            // False does not mean failure here. The panel has been asked for, but completed and
            // state stay as they were, so it does not take the place of an ad that fills the
            // screen.
            if (ad.type == AdData.TYPE_PANEL)
            {
                kind.Show();
                return false;
            }
            // Clears what the ad before it left, so a film closed early is not taken for a
            // completed one.
            completed = false;
            // An ad that is not marked as loaded is shown from the library's cache, and no ad
            // state is emptied for it.
            if (ad.state != AdData.STATE_LOADED) kind.ShowCached();
            else
            {
                // Emptied before it is shown, because LoadAd accepts only empty ads. A film
                // empties both film types: showing a rewarded video uses up the interstitial video
                // too, as LOADED had filled both.
                if (ad.type == AdData.TYPE_INTERSTITIAL) ad.SetEmpty();
                else
                    foreach (string type in kind.Types) SetAdEmpty(null, type);
                kind.Show();
            }
            state = STATE_SHOWING_AD;
            return true;
        }
        catch (Exception exception) { return Failed("KamoAds", exception); }
    }

    public override void HidePanelAd(bool show_animation)
    {
        Write("KamoAds: Hide panel ad");
        KamoAds.HidePanel(show_animation);
    }

    /// <summary>
    /// Compares the ad's own type, not the shared Types, so each film type gets its own row and
    /// delegates. Null makes LoadAd and ShowAd return false.
    /// </summary>
    private static Kind? KindOf(string type)
    {
        foreach ((_, Kind kind) in kinds)
            if (kind.Type == type) return kind;
        return null;
    }

    // ---- what the library reports

    private void OnEvent(KamoAdsEvent news)
    {
        if (news.id == KamoAdsEvent.EventId.LOGGED_MESSAGE) SDKDebug.LogFormattedString(SDKDebug.ServiceName.KamoAds, "KamoAds (native): {0}", news.data);
        else if (news.id == KamoAdsEvent.EventId.CONVERSION_MODEL_UPDATE)
        {
            Write("KamoAds: Conversion model updated");
            current.Value.ConversionModelUpdated?.Invoke(KamoAds.GetConversionModel());
        }
        else
        {
            // The enum's name is taken apart as text: REWARDED_VIDEO_LOADED gives the rewarded
            // video kind and the step LOADED. Renaming an enum member therefore changes what
            // happens here, and a name without a known prefix is ignored.
            string name = $"{news.id}";
            foreach ((string prefix, Kind kind) in kinds)
            {
                if (!name.StartsWith(prefix, StringComparison.Ordinal)) continue;
                OnAdEvent(kind, name[prefix.Length..], news.data);
                return;
            }
        }
    }

    private void OnAdEvent(Kind kind, string step, string message)
    {
        // An event names only its kind, so the type tells whether it concerns the ad being shown.
        // The two film types are kept apart here: an interstitial video event does not count for a
        // rewarded video on the screen.
        bool isOnScreen = state == STATE_SHOWING_AD && ad_showing?.type == kind.Type;
        Write($"KamoAds: Event {kind.Label} ad {(step == "NOFILL" ? "no fill" : step.ToLowerInvariant())}{(step == "ERROR" && kind.Type != AdData.TYPE_PANEL ? $" with message: {message}" : "")}");
        switch (step)
        {
            case "LOADED":
                // Comes before the tracking, which reads the ad's state to report whether it was
                // loaded.
                foreach (string type in kind.Types) SetAdLoaded(null, type);
                Track(EVENT_LOADED);
                TrackKamopulseAdLoadEvent(kind.Type, null);
                break;
            case "OPENED":
                AdStarted();
                // True for a plain interstitial, which has nothing to watch to the end; other
                // kinds start from false and need COMPLETED before CLOSED.
                completed = kind.CompletesWhenOpened;
                Track(EVENT_SHOW, GetRatedImpression("KamoAds", kind.Type));
                break;
            case "SHOW": Track(EVENT_SHOW, GetRatedImpression("KamoAds", kind.Type)); break;
            case "CLICKED" or "CLICK": Track(EVENT_CLICK); break;
            case "COMPLETED": completed = true; break;
            case "CLOSED":
                // Ends the ad only when its type is the one on the screen, but EVENT_FINISHED is
                // tracked in either case.
                if (isOnScreen) AdCompleted(completed);
                Track(EVENT_FINISHED);
                break;
            case "NOFILL":
                SetAdEmpty(null, kind.Type);
                TrackKamopulseAdLoadEvent(kind.Type, "nofill");
                break;
            case "ERROR":
                // An ad that fails to load beside the one on the screen does not end that one.
                if (isOnScreen && !message.Contains(TIMEOUT_ERROR, StringComparison.Ordinal)) AdCompleted(false);
                // Also reached for a timeout, which is reported as a failed load without ending
                // the ad on the screen. Panels report a fixed word in place of the library's
                // message.
                TrackKamopulseAdLoadEvent(kind.Type, kind.Type == AdData.TYPE_PANEL ? "error" : message);
                break;
            case "CACHED":
                // Marks both film types, which is what ContentKamoAds reads to colour its buttons.
                foreach (string type in kind.Types) SetAdCached(null, type);
                break;
        }

        void Track(string name, ImpressionData? impression = null) => TrackEvent(name, location_showing, kind.Type, impression, true);
    }

    private void TrackKamopulseAdLoadEvent(string type, string? reason)
    {
        // An ad that came without a LoadAd for its type has no entry and is not reported. The
        // reason is null after LOADED and a text after NOFILL or ERROR.
        if (lastAdData.TryGetValue(type, out AdData? ad))
            KamoPulseListener.TrackAdLoaded(ad.load_time, ad.state == AdData.STATE_LOADED, reason, ad.attempt, title ?? "", ad.type);
    }
}
