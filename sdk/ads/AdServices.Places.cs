namespace KamoKIDS;

/// <summary>Which ad is shown where.</summary>
public static partial class AdServices
{
    private const string DISPLAYED_ERROR = "Ad Services Error. Check Console!";

    /// <summary>Rewards can be had for ads. Otherwise, and until a configuration has said so, the game takes coins. The answer changes only with <see cref="OnRewardedAdsChange"/>.</summary>
    public static bool RewardedAdsEnabled() => current.Value.HasRewardedAds;

    /// <summary>Signs and prices follow at once: nobody may pay what was not shown.</summary>
    public static event Action OnRewardedAdsChange
    {
        add => current.Value.RewardedAdsChanged += value;
        remove => current.Value.RewardedAdsChanged -= value;
    }

    /// <summary>Seconds since the answer last changed. A finger that was on its way then meant what stood there before.</summary>
    public static double RewardedAdsKnownFor => Clock.RealTime - current.Value.RewardsKnownSince;

    private static void FindOutAboutRewards()
    {
        if (state is not (STATE_DISABLED or STATE_ENABLED)) return; // about to be known, or an ad is on the screen
        bool hasRewards = state == STATE_ENABLED && (AreAdsSwitchedOn || AppConfig.settings is { ads_enabled: true, rewarded_ads_enabled: true });
        if (hasRewards == RewardedAdsEnabled()) return;
        (current.Value.HasRewardedAds, current.Value.RewardsKnownSince) = (hasRewards, Clock.RealTime);
        current.Value.RewardedAdsChanged?.Invoke();
    }

    public static bool CanShowForcedAd(string keyword) => AdLocation.IsLocationForced(keyword) && forced_ads_timeout < 0;

    /// <summary>Whether an ad could be shown there now.</summary>
    /// <param name="_skipNoFill">Makes no difference.</param>
    public static bool CanShowAd(AdLocationKeyword _location, bool _skipNoFill)
    {
        string keyword = _location.keyword;
        if (state != STATE_ENABLED || (AdLocation.IsLocationForced(keyword) && !CanShowForcedAd(keyword))) return false;
        if (AppConfig.bundle_id_postfix == AppConfig.BUNDLE_ID_POSTFIX_FULL && !AdLocation.IsLocationSoft(keyword)) return false;
        AppConfigSettings settings = AppConfig.settings!;
        foreach (AdLocation location in current.Value.Locations)
        {
            bool isAllowed = location.ad.type switch
            {
                AdData.TYPE_INTERSTITIAL or AdData.TYPE_INTERSTITIAL_VIDEO or AdData.TYPE_STATIC => settings.interstitial_ads_enabled || AreAdsSwitchedOn,
                AdData.TYPE_VIDEO => settings.rewarded_ads_enabled || AreAdsSwitchedOn,
                _ => true,
            };
            if (isAllowed && location.keyword.keyword == keyword && location.ad.IsReady) return true;
        }
        CheckIfLocationIsCorrect(keyword);
        return false;
    }

    /// <summary>A place whose ads are all switched off is a mistake. It is reported once.</summary>
    private static void CheckIfLocationIsCorrect(string keyword)
    {
        foreach (AppConfigLocation place in AppConfig.ads!)
        {
            if (place.keyword != keyword) continue;
            if (place.ad.Exists(static ad => ad.enabled) || !current.Value.Misconfigured.Add(keyword)) return;
            DisplayError(keyword);
            KamoPulseListener.TrackAdMisconfiguration(keyword, place.ad);
            return;
        }
    }

    private static void DisplayError(string keyword)
    {
        KamoLogger.LogError($"App config does not contain any enabled ads for '{keyword}' keyword");
        DebugErrorText.Show(DISPLAYED_ERROR);
    }

    /// <summary>Shows an ad if it can; only then the callback is called, once, when it has ended.</summary>
    public static bool ShowAd(AdLocationKeyword _location, OnAdFinished? _onAdFinishedCallback, AdShowParameters? _parameters = null)
    {
        if (!CanShowAd(_location, false)) return false;
        foreach (AdLocation candidate in SelectLocations(_location.keyword))
        {
            AdData ad = candidate.ad;
            AdService service = ad.ad_service!;
            ad.UpdateAdLocation(candidate);
            try
            {
                if (_parameters is not null && _parameters.in_game_ad_unit.IsAlive)
                {
                    if (service.ShowInGameAd(ad, _parameters)) return true;
                    continue;
                }
                if (!service.ShowAd(ad)) continue;
            }
            catch (Exception exception)
            {
                KamoLogger.Log($"Failed to show ad from ad service ID: {service.title} with error: {exception.Message}");
                if (service.state == AdService.STATE_SHOWING_AD) service.state = AdService.STATE_ENABLED; // it said so too early
                continue;
            }
            KamoLogger.Log($"AdServices.ShowAd, service: {service.service_id}, no_comp: {PrivacySettings.age_over_kids_protection_limit}, data: {PrivacySettings.consent_to_collect_data}");
            (current.Value.ActiveService, current.Value.FinishedCallback) = (service, _onAdFinishedCallback);
            state = STATE_SHOWING_AD;
            return true;
        }
        return false;
    }

    /// <summary>The ads that are ready for a place, the one to be shown first. A network that the configuration puts first gets one turn for that.</summary>
    public static List<AdLocation> SelectLocations(string location_keyword)
    {
        List<AdLocation> candidates = [.. current.Value.Locations.Where(location => location.keyword.keyword == location_keyword && location.ad.IsReady).OrderBy(static location => location.priority)];
        if (candidates.Count < 2 || !current.Value.Priorities.TryGetValue(candidates[0].ad.type, out List<int>? networks)) return candidates;
        foreach (int network in networks)
        {
            int chosen = candidates.FindIndex(location => location.ad.ad_network_id == network);
            if (chosen < 0) continue;
            networks.Remove(network);
            (candidates[0], candidates[chosen]) = (candidates[chosen], candidates[0]);
            break;
        }
        return candidates;
    }

    // ---- ads that do not cover the game

    public static event Action<InGameAdUnit> OnAddInGameAdUnit
    {
        add => current.Value.UnitAdded += value;
        remove => current.Value.UnitAdded -= value;
    }

    public static event Action<InGameAdUnit> OnRemoveInGameAdUnit
    {
        add => current.Value.UnitRemoved += value;
        remove => current.Value.UnitRemoved -= value;
    }

    public static event Action<Camera> OnCameraChange
    {
        add => current.Value.CameraChanged += value;
        remove => current.Value.CameraChanged -= value;
    }

    /// <summary>Sees the surfaces in the game.</summary>
    public static Camera? MainCamera
    {
        get => current.Value.Camera.OrNone ?? Camera.Main;
        set
        {
            current.Value.Camera = value;
            if (value.OrNone is { } camera) current.Value.CameraChanged?.Invoke(camera);
        }
    }

    public static void AddInGameAdUnit(InGameAdUnit unit)
    {
        if (current.Value.InGameUnits.Add(unit)) current.Value.UnitAdded?.Invoke(unit);
    }

    public static void RemoveInGameAdUnit(InGameAdUnit unit)
    {
        if (current.Value.InGameUnits.Remove(unit)) current.Value.UnitRemoved?.Invoke(unit);
    }

    public static IReadOnlySet<InGameAdUnit> GetInGameAdUnits() => current.Value.InGameUnits;

    /// <summary>Where a panel lies, from its usual place.</summary>
    public static AdOffset panel_offset => current.Value.PanelOffset;
    public static void SetPanelAdOffset(AdOffset offset) => current.Value.PanelOffset = offset;
    public static AdOffset GetPanelAdOffset() => panel_offset;

    public static void HidePanelAd(bool show_animation)
    {
        foreach (AdService service in current.Value.Services) service.HidePanelAd(show_animation);
    }

    public static void HideBannerAd()
    {
        foreach (AdService service in current.Value.Services) service.HideBannerAd();
    }
}
