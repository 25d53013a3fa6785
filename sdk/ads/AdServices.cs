/*
 * Drives a small state machine that Update advances: the configuration is read, ads are preloaded
 * while none is showing, and a shown ad is watched until it ends. Networks come in through
 * Register; ReadAppConfig starts the permitted ones, builds the ads with their places and binds
 * each ad to its service. ShowAd records the active service and the callback and switches to the
 * showing state, after which Update notices that the service has finished and EndAd delivers the
 * result. Init only asks for the reading, so nothing is loaded until Update runs. All of this
 * shares the one State object behind current.
 */
using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>May hold the ads back at the start.</summary>
public interface IAdServiceInitBlocker
{
    /// <summary>
    /// Asked again in every Update for as long as a configuration waits to be read, later readings
    /// included. One yes is enough to wait another frame, and the blockers after it are then not
    /// asked.
    /// </summary>
    bool ShouldBlock();
}

/// <summary>
/// Between the game and the ad networks: keeps ads ready, shows one at a time, silences the game meanwhile and tells whoever asked
/// for it exactly once how it ended. Which networks there are says the configuration; as the game comes, it has none and the
/// services stay disabled. Started with <c>--set ads=test</c> it has the test network, with <c>ads=house</c> the maker's own games.
/// </summary>
public static partial class AdServices
{
    public const int STATE_DISABLED = 0, STATE_LOADING_CONFIG = 1, STATE_WAITING_FOR_PRIVACY_SETTINGS = 2, STATE_ENABLED = 3, STATE_SHOWING_AD = 4;
    private const int DEFAULT_NEXT_AD_DELAY = 90;
    /// <summary>Seconds that an ad may cover the game.</summary>
    private const float LONGEST_AD = 60;

    /// <param name="_success">The ad was watched to its reward.</param>
    public delegate void OnAdFinished(bool _success);

    /// <summary>
    /// Everything that changes lives here, the event subscribers too. A new State therefore has no
    /// listeners and no networks, and InternalState 0 means disabled.
    /// </summary>
    private sealed class State
    {
        public int InternalState, NextAdDelay = DEFAULT_NEXT_AD_DELAY;
        public int InterstitialsShown, InterstitialVideosShown, RewardedVideosShown, PlayablesShown, InGameAdsShown, TotalShown;
        public readonly List<AdData> UniqueAds = [];
        /// <summary>
        /// UninitializedServices keeps each registered service even after it has been started,
        /// because Start looks them up there at every reading. Services holds those whose Init went
        /// through; a new reading does not empty it, so a network is not started twice.
        /// </summary>
        public readonly List<AdService> UninitializedServices = [], Services = [];
        public readonly List<AdLocation> Locations = [];
        public readonly HashSet<InGameAdUnit> InGameUnits = [];
        public readonly Dictionary<string, List<int>> Priorities = [];
        public readonly HashSet<string> Misconfigured = [];
        public readonly List<IAdServiceInitBlocker> Blockers = [];
        public AdPreferences? LoadPreferences;
        public AdService? ActiveService;
        public OnAdFinished? FinishedCallback;
        /// <summary>
        /// Negative infinity makes RewardedAdsKnownFor infinite until the first change, so the
        /// starting answer counts as long known.
        /// </summary>
        public double ForcedAdsTimeout, RewardsKnownSince = double.NegativeInfinity;
        public float ShowingTimer;
        public AppConfigSettings? Read;
        public bool HasRewardedAds, AdCompleted, IsInitialized, UsesTestNetwork = Settings.Text("ads") == "test";
        public readonly bool UsesHouseAds = Settings.Text("ads") == "house";
        public AdOffset PanelOffset;
        public Camera? Camera;
        public Action<int>? StateChanged;
        public Action? Impression, RewardedAdsChanged;
        public Action<InGameAdUnit>? UnitAdded, UnitRemoved;
        public Action<Camera>? CameraChanged;
    }

    private static readonly PerRun<State> current = new();

    public static event Action<int> OnStateChange
    {
        add => current.Value.StateChanged += value;
        remove => current.Value.StateChanged -= value;
    }

    public static event Action OnAdImpression
    {
        add => current.Value.Impression += value;
        remove => current.Value.Impression -= value;
    }

    public static int state
    {
        get => current.Value.InternalState;
        // The value is stored before the listeners run, so they read the new state. They run
        // inside the assignment, in the middle of Update or ShowAd, and setting the same value
        // again tells nobody.
        set
        {
            if (current.Value.InternalState == value) return;
            current.Value.InternalState = value;
            current.Value.StateChanged?.Invoke(value);
        }
    }

    /// <summary>All ads of the networks in use, each once however many places it serves.</summary>
    public static IReadOnlyList<AdData> unique_ads => current.Value.UniqueAds;
    public static IReadOnlyList<AdService> ad_services => current.Value.Services;
    public static IReadOnlyList<AdLocation> AdLocations => current.Value.Locations;
    /// <summary>The configuration has been read.</summary>
    public static bool ad_services_initialized => current.Value.IsInitialized;
    public static AdService? active_service { get => current.Value.ActiveService; set => current.Value.ActiveService = value; }
    /// <summary>Seconds until an ad may come that nobody asked for. They may when it is below 0.</summary>
    public static double forced_ads_timeout { get => current.Value.ForcedAdsTimeout; set => current.Value.ForcedAdsTimeout = value; }
    public static int next_ad_delay { get => current.Value.NextAdDelay; set => current.Value.NextAdDelay = value; }

    // Ads of this session.
    public static int interstitials_shown => current.Value.InterstitialsShown;
    public static int interstitial_videos_shown => current.Value.InterstitialVideosShown;
    public static int rewarded_videos_shown => current.Value.RewardedVideosShown;
    public static int playables_shown => current.Value.PlayablesShown;
    public static int in_game_ads_shown => current.Value.InGameAdsShown;
    /// <summary>Those that covered the game.</summary>
    public static int total_shown => current.Value.TotalShown;

    // ---- networks

    /// <summary>When the program is loaded, for each network that it can talk to.</summary>
    public static void Register(AdService service)
    {
        current.Value.UninitializedServices.Add(service);
        Connect(service);
    }

    /// <summary>The program can talk to this network.</summary>
    public static bool IsRegistered(int service_id) => current.Value.UninitializedServices.Exists(service => service.service_id == service_id);

    /// <summary>
    /// Each call subscribes the service once more, so a service connected twice would hear of every
    /// in-game unit twice. Units added earlier are not announced to it.
    /// </summary>
    private static void Connect(AdService service)
    {
        service.LogSDKVersions();
        OnAddInGameAdUnit += service.OnAddInGameAdUnit;
        OnRemoveInGameAdUnit += service.OnRemoveInGameAdUnit;
    }

    public static void AddInitBlocker(IAdServiceInitBlocker blocker) => current.Value.Blockers.Add(blocker);
    public static void SetAdLoadPreferences(AdPreferences preferences) => current.Value.LoadPreferences = preferences;

    // ---- the configuration

    public static void Init()
    {
        (forced_ads_timeout, next_ad_delay) = (0, DEFAULT_NEXT_AD_DELAY);
        RegisterTestNetwork();
        // Waiting for the privacy settings is left alone, since Update leads from there to the
        // same reading once they are collected. Going to the loading state here would skip that
        // check.
        if (state != STATE_WAITING_FOR_PRIVACY_SETTINGS) state = STATE_LOADING_CONFIG;
    }

    /// <summary>The test network serves every place, whatever the configuration allows. Takes effect with the next frame.</summary>
    public static bool UsesTestNetwork
    {
        get => current.Value.UsesTestNetwork;
        // Only the loading state is set here. The next Update that finds settings and no blocker
        // calls ReadAppConfig, which first ends an ad on the screen and then rebuilds networks,
        // ads and places.
        set
        {
            if (current.Value.UsesTestNetwork == value) return;
            current.Value.UsesTestNetwork = value;
            RegisterTestNetwork();
            state = STATE_LOADING_CONFIG;
        }
    }

    /// <summary>There are ads, whatever the configuration allows.</summary>
    private static bool AreAdsSwitchedOn => current.Value.UsesHouseAds || UsesTestNetwork;

    private static void RegisterTestNetwork()
    {
        // Both Init and the UsesTestNetwork setter come here, so the search by service_id keeps a
        // second wrapper from being registered.
        if (UsesTestNetwork && !current.Value.UninitializedServices.Exists(static service => service.service_id == AdService.SERVICE_TEST_ADS)) Register(new TestAdsWrapper());
    }

    private static bool IsAnyBlockerBlocking()
    {
        foreach (IAdServiceInitBlocker blocker in current.Value.Blockers)
            if (blocker.ShouldBlock()) return true;
        return false;
    }

    /// <summary>Whatever was there before goes: a second reading leaves one of each ad.</summary>
    private static void ReadAppConfig()
    {
        State now = current.Value;
        // Comes before the lists are emptied, so that a waiting callback gets its answer. The
        // state is not enabled yet, so a ShowAd from that callback returns false.
        EndAd();
        now.IsInitialized = true;
        KamoLogger.Log($"Initializing AdServices with age over {PrivacySettings.age_over_kids_protection_limit}, age {PrivacySettings.user_age}, data {PrivacySettings.consent_to_collect_data}");
        // Goes through all started services, also those that the new configuration leaves out, so
        // none of them holds on to an ad of the previous reading.
        foreach (AdService service in now.Services) service.ads.Clear();
        now.UniqueAds.Clear();
        now.Locations.Clear();
        now.Priorities.Clear();
        now.Misconfigured.Clear();
        // Read is set before the early return below. Otherwise Update would find different
        // settings in each disabled frame and read them again and again.
        AppConfigSettings settings = now.Read = AppConfig.settings!;
        if (!settings.ads_enabled && !AreAdsSwitchedOn)
        {
            state = STATE_DISABLED;
            return;
        }
        // The networks are copied into a new list because SelectLocations removes a network from
        // it once it has had its turn; the configuration itself must stay whole. A later entry for
        // the same type replaces the earlier one.
        foreach (AppConfigAdPriorities entry in settings.ad_priorities) now.Priorities[entry.type] = [.. entry.ad_networks];
        Dictionary<int, AdService> networks = []; // fewer than have ever been started, where a newer configuration has switched one off
        foreach (AppConfigAdNetwork network in AppConfig.ad_networks!)
            if (Start(network) is { } service) networks[network.ad_network_id] = service;
        ReadLocations();
        foreach (AdData ad in now.UniqueAds)
            if (networks.TryGetValue(ad.ad_network_id, out AdService? service)) Bind(ad, service);
        // An ad without a service belongs to a network that Start refused or that is not
        // configured. It has to leave both lists, since Preload and ShowAd use ad_service without
        // a null check.
        now.UniqueAds.RemoveAll(static ad => ad.ad_service is null);
        now.Locations.RemoveAll(static location => location.ad.ad_service is null);
        (forced_ads_timeout, next_ad_delay) = (Math.Max(now.TotalShown > 0 ? forced_ads_timeout : 0, settings.first_ad_delay), settings.next_ad_delay); // the pause after an ad goes on
        now.LoadPreferences ??= AdPreferences.DefaultSettings;
        // One started service and one bound ad are the least that is needed. When disabled, Update
        // waits for another settings object before it reads again.
        state = now.Services.Count > 0 && now.UniqueAds.Count > 0 ? STATE_ENABLED : STATE_DISABLED;
    }

    /// <returns>None for a network that shows nothing by this configuration.</returns>
    private static AdService? Start(AppConfigAdNetwork network)
    {
        State now = current.Value;
        if (UsesTestNetwork && network.ad_network_id == AdService.SERVICE_KAMOADS) return null; // a test ad stands in each of its places
        AdService? service = now.UninitializedServices.Find(service => service.service_id == network.ad_network_id);
        // Three things keep a network out: it is switched off, no service is registered for it, or
        // the age setting is on and the network does not allow no_comp.
        if (!network.settings.enabled || service is null || (PrivacySettings.age_over_kids_protection_limit && !network.settings.allow_no_comp)) return null;
        service.SetData(network);
        service.SetAdImpressionRate(GetAdImpressionRate(AppConfig.info!.country, network.ad_network_id));
        // A running service gets the new data and rate above but no second Init.
        if (now.Services.Contains(service)) return service;
        try
        {
            service.Init();
            // Added only after Init has returned. A network that threw stays out of Services, so
            // the next reading tries it again.
            now.Services.Add(service);
            return service;
        }
        catch (Exception exception)
        {
            KamoLogger.Log($"Failed to add ad service ID: {network.title} with error: {exception.Message}");
            for (Exception? inner = exception.InnerException; inner is not null; inner = inner.InnerException) KamoLogger.Log($"Inner Exception: {inner.Message}");
            return null;
        }
    }

    /// <summary>
    /// Turns each enabled entry into its own AdLocation, while entries with equal network, key and
    /// type share one AdData. Two places that both name network 3, key "a" and the same type give
    /// two locations and one ad, which is loaded once for both.
    /// </summary>
    private static void ReadLocations()
    {
        State now = current.Value;
        foreach (AppConfigLocation place in AppConfig.ads!)
            foreach (AppConfigAd entry in place.ad)
            {
                if (!entry.enabled) continue;
                AdLocation location = new()
                {
                    keyword = new AdLocationKeyword(place.keyword), location_id = place.location_id, campaign_id = entry.campaign_id, ad_id = entry.ad_id,
                    fill_rate = entry.fill_rate, priority = entry.priority,
                };
                AdData? ad = now.UniqueAds.Find(ad => ad.ad_network_id == entry.ad_network_id && ad.key == entry.key && ad.type == entry.type);
                if (ad is null) now.UniqueAds.Add(ad = new AdData(entry.ad_network_id, entry.key, entry.key_no_comp, entry.type, location));
                // With several places the last one read stays set on the ad; ShowAd sets the place
                // again just before showing.
                ad.UpdateAdLocation(location);
                location.ad = ad;
                now.Locations.Add(location);
            }
    }

    private static void Bind(AdData ad, AdService service)
    {
        ad.SetAdService(service);
        service.ads.Add(ad);
    }

    /// <summary>From now on the test network serves every type of ad.</summary>
    public static void SetupTestAds()
    {
        State now = current.Value;
        EndAd();
        now.UniqueAds.Clear();
        TestAdsWrapper service = new() { title = "Test ads" };
        Connect(service);
        service.Init();
        now.Services.Add(service);
        ReadLocations();
        HashSet<string> types = [];
        // Add returns false for a type already seen, so the first ad of each type stays and the
        // others go.
        now.UniqueAds.RemoveAll(ad => !types.Add(ad.type));
        foreach (AdData ad in now.UniqueAds) Bind(ad, service);
        now.LoadPreferences ??= AdPreferences.DefaultSettings;
    }

    /// <summary>What ads of a network earn in a country, or everywhere else.</summary>
    public static AppConfigAdImpressionRate? GetAdImpressionRate(string country, int ad_service_id)
    {
        // The result is null without settings or without a matching rate. A rate that names the
        // country wins over "all" wherever it stands: with "PL;DE" and "all", "de" takes the first
        // and "FR" the second. Spaces around a semicolon are not trimmed.
        AppConfigAdImpressionRate[] rates =
            [.. (AppConfig.settings?.ad_rates_by_ad_network ?? []).Where(network => network.ad_service_id == ad_service_id).SelectMany(static network => network.rates_by_country)];
        return Array.Find(rates, rate => rate.country.Split(';').Contains(country, StringComparer.OrdinalIgnoreCase))
            ?? Array.Find(rates, static rate => rate.country.Equals("all", StringComparison.OrdinalIgnoreCase));
    }

    // ---- every frame

    public static void Update()
    {
        State now = current.Value;
        float passed = TimeUtils.CappedUnscaledDeltaTime;
        now.ForcedAdsTimeout -= passed;
        // Derived anew in each frame from the service's own state, so the sound returns however
        // the ad ended and no separate step has to restore it.
        AudioMixer.Main.ListenerVolume = now.ActiveService is { state: AdService.STATE_SHOWING_AD } ? 0 : 1;
        if (state is not (STATE_DISABLED or STATE_LOADING_CONFIG))
            foreach (AdService service in now.Services) service.Update();
        // The timer is refilled in each frame without an ad, so every ad starts with the full 60
        // seconds. When they are used up the service is told to complete without reward, and the
        // switch below ends the ad once its state has changed.
        if (state != STATE_SHOWING_AD) now.ShowingTimer = LONGEST_AD;
        else if ((now.ShowingTimer -= passed) <= 0 && now.ActiveService is { state: AdService.STATE_SHOWING_AD } stuck) stuck.AdCompleted(false);

        // The comparison is by reference, so a new settings object counts as new even with equal
        // contents. Other states are left alone, which lets an ad on the screen finish first.
        if (state is STATE_DISABLED or STATE_ENABLED && !ReferenceEquals(now.Read, AppConfig.settings)) state = STATE_LOADING_CONFIG; // a host has answered
        switch (state)
        {
            case STATE_DISABLED: EndAd(); break;
            case STATE_LOADING_CONFIG:
                if (AppConfig.settings is not null && !IsAnyBlockerBlocking()) ReadAppConfig();
                break;
            case STATE_WAITING_FOR_PRIVACY_SETTINGS:
                if (!PrivacySettings.is_privacy_init_locked && AppConfig.settings is not null && PrivacySettings.is_privacy_settings_collected && !IsAnyBlockerBlocking()) ReadAppConfig();
                break;
            case STATE_ENABLED: Preload(passed); break;
            case STATE_SHOWING_AD:
                if (now.ActiveService is { state: AdService.STATE_SHOWING_AD }) break;
                // Enabled comes before EndAd because the callback may call ShowAd at once. That
                // needs the enabled state and sets the showing state, which an assignment
                // afterwards would overwrite.
                state = STATE_ENABLED;
                EndAd();
                break;
        }
        // Last, so that a change of state made above reaches the reward prices in the same frame.
        FindOutAboutRewards();
    }

    private static void Preload(float passed)
    {
        State now = current.Value;
        foreach (AdData ad in now.UniqueAds)
        {
            // A loaded ad is skipped before its timeout is counted down. For the others the
            // timeout has two uses: a load still running when it expires is given up, and an empty
            // ad may try again.
            if (ad.state == AdData.STATE_LOADED || (ad.preload_timeout -= passed) > 0) continue;
            if (ad.state == AdData.STATE_LOADING) ad.SetEmpty();
            else if (ad.CanLoadAd())
            {
                // Caught for each ad, so one failing network does not keep the rest from loading.
                try { ad.ad_service!.LoadAd(ad, now.LoadPreferences!); }
                catch (Exception exception) { KamoLogger.Log($"Failed to load ad from ad service ID: {ad.ad_service!.title} with error: {exception}"); }
            }
        }
    }

    /// <summary>Whatever ad was shown is over now, and whoever asked for it hears how that one ended.</summary>
    private static void EndAd()
    {
        State now = current.Value;
        if (now.ActiveService is { } service)
        {
            // A service still showing is made to finish first, so that ad_completed is settled
            // before it is read on the next line.
            if (service.state == AdService.STATE_SHOWING_AD) service.AdCompleted(false);
            now.AdCompleted = service.ad_completed;
            now.ActiveService = null;
            ResetForcedAdTimeout();
        }
        OnAdFinished? waiting = now.FinishedCallback;
        now.FinishedCallback = null; // whoever is told may ask for the next ad
        try { waiting?.Invoke(now.AdCompleted); }
        catch (Exception exception) { KamoLogger.LogException(exception); }
    }

    /// <summary>
    /// Can lengthen the pause but not shorten it: with a delay of 90, 20 seconds left become 90,
    /// while 120 stay 120.
    /// </summary>
    public static void ResetForcedAdTimeout() => forced_ads_timeout = Math.Max(forced_ads_timeout, next_ad_delay);

    public static void OnApllicationPause(bool _paused)
    {
        foreach (AdService service in current.Value.Services) service.OnApplicationPause(_paused);
    }

    internal static void InvokeImpressionEvent() => current.Value.Impression?.Invoke();

    internal static void CountShown(string ad_type)
    {
        State now = current.Value;
        switch (ad_type)
        {
            case AdData.TYPE_INTERSTITIAL: now.InterstitialsShown++; break;
            case AdData.TYPE_INTERSTITIAL_VIDEO: now.InterstitialVideosShown++; break;
            case AdData.TYPE_VIDEO: now.RewardedVideosShown++; break;
            case AdData.TYPE_PLAYABLE: now.PlayablesShown++; break;
            case AdData.TYPE_IN_GAME: now.InGameAdsShown++; break;
        }
        // ReadAppConfig keeps a running pause only if this is above 0. With 70 seconds left and a
        // first delay of 30 the pause stays 70; with no such ad shown it becomes 30. Playables and
        // in-game ads do not count here.
        if (ad_type is AdData.TYPE_VIDEO or AdData.TYPE_INTERSTITIAL_VIDEO or AdData.TYPE_INTERSTITIAL) now.TotalShown++;
    }
}
