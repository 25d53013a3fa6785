/*
 * Checks the wrappers around the outside ad networks without the networks themselves. Each nested
 * library takes the callbacks that its wrapper passes to Init and keeps them, so that a test can
 * report events in the network's name, or it notes what it is told. Use registers a wrapper,
 * enters its network and one place in the configuration and sends AdServices back to loading it.
 * The wrapper is started only in the steps that follow, so a test has to let the game run before
 * it shows an ad or reports an event. Statistics stands at the far end and writes down which views
 * were counted.
 */
using KamoKIDS;
using KamoKIDS.InGameAds;

namespace Tests;

public sealed class OutsideNetworkTests
{
    private sealed class Kidoz : IKidozSDK
    {
        /// <summary>
        /// Empty until the wrapper has called Init; an event reported earlier fails with a null
        /// reference.
        /// </summary>
        public Action<string, KidozEvent, string> Report = null!;

        public void Init(string developerID, string securityToken, Action<string, KidozEvent, string> report) => Report = report;
        /// <summary>
        /// The answer comes within the call, so the wrapper must cope with an ad that is loaded
        /// before Load returns.
        /// </summary>
        public void Load(string type) => Report(type, KidozEvent.Loaded, "");
        public bool IsLoaded(string type) => true;
        public void Show(string type) { }
    }

    private sealed class SuperAwesome : ISuperAwesomeSDK
    {
        public Action<string, int, SAEvent> Report = null!;

        public void Init(bool isPortrait, bool canSkip, Action<string, int, SAEvent> report) => Report = report;
        /// <summary>
        /// The placement goes back with the event as it came, since this network names an ad by
        /// type and number.
        /// </summary>
        public void Load(string type, int placementId) => Report(type, placementId, SAEvent.adLoaded);
        public bool HasAdAvailable(string type, int placementId) => true;
        public void Play(string type, int placementId) { }
    }

    private sealed class LevelPlay : ILevelPlaySDK
    {
        /// <summary>
        /// Settings and the start share one list, which is what lets a test compare their order.
        /// Methods with an empty body leave no trace in it.
        /// </summary>
        public readonly List<string> Calls = [];
        public Action<string, LevelPlayEvent, int> Report = null!;
        public Action<ImpressionData> Paid = null!;

        public void SetMetaData(string key, string value) => Calls.Add($"{key} {value}");
        /// <summary>
        /// All consents shrink to one word: True as soon as one of them is given, so "consent
        /// False" says that nobody has any.
        /// </summary>
        public void SetGDPRConsents(IReadOnlyDictionary<string, bool> consents) => Calls.Add($"consent {consents.Values.Any(static one => one)}");
        public void SetCCPA(bool isSaleForbidden) => Calls.Add($"ccpa {isSaleForbidden}");
        public void SetCOPPA(bool isChild) => Calls.Add($"coppa {isChild}");
        public void SetSegment(long userCreationDate, IReadOnlyDictionary<string, string> custom) { }
        public void ValidateIntegration() { }
        public void LaunchTestSuite() { }
        /// <summary>
        /// LoadAd reports nothing here; an ad counts as ready because this says so whenever it is
        /// asked.
        /// </summary>
        public bool IsAdReady(string type) => true;
        public void LoadAd(string type, string adUnitId, string placement, AdPreferences preferences) { }
        public void ShowAd(string type, string placement) { }
        public void HideBanner() { }

        public void Init(string appKey, Action<string?> done, Action<string, LevelPlayEvent, int> report, Action<ImpressionData> paid)
        {
            // Noted before done is called, so whatever the wrapper does in answer to the start
            // stands behind "init" in the list. The callbacks are kept before that too, and null
            // tells the wrapper that there was no error.
            Calls.Add("init");
            (Report, Paid) = (report, paid);
            done(null);
        }
    }

    /// <summary>
    /// Library and placement in one object: Place returns the library itself, so camera and taps
    /// can be read in one spot.
    /// </summary>
    private sealed class Gadsme : IGadsmeSDK, IGadsmePlacement
    {
        public Camera? Camera;
        public int Taps;

        public bool IsActive { get; set; }
        public void SetGdprConsent(bool hasConsented) { }
        public void SetCoppa(bool isChild) { }
        public void SetAllowConsentDialog(bool isAllowed) { }
        public void SetMainCamera(Camera? camera) => Camera = camera;
        public void Init(Action displayed) { }
        public IGadsmePlacement Place(string template, InGameAdUnit unit) => this;
        public void Interact() => Taps++;
        public void Remove() { }
    }

    private sealed class Statistics : IOnTrackAdImpressionEvent
    {
        public readonly List<string> Told = [];

        public AnalyticsHelper.Trackers GetTracker() => AnalyticsHelper.Trackers.kamopulse;
        /// <summary>
        /// A view with known earnings becomes type, platform, source, currency and value, one
        /// without them the type and "unknown". The invariant form keeps the point in 0.5 whatever
        /// language the machine has.
        /// </summary>
        public void TrackAdImpressionEvent(string ad_network_title, string ad_type, string ad_impression_count, string keyword, ImpressionData? impression_data) =>
            Told.Add(impression_data is { } paid ? FormattableString.Invariant($"{ad_type} {paid.ad_platform} {paid.ad_source} {paid.currency} {paid.value}") : $"{ad_type} unknown");
    }

    /// <summary>From now on the network has an ad for a place.</summary>
    private static void Use(AdService network, string keyword = "increase_status", string type = "video")
    {
        // The wrapper has to be registered before AdServices reads the configuration, which names
        // the network only by its number.
        AdServices.Register(network);
        AppConfig.settings!.ads_enabled = AppConfig.settings.rewarded_ads_enabled = true;
        AppConfig.ad_networks!.Add(new AppConfigAdNetwork { ad_network_id = network.service_id, title = "Network", settings = new() { enabled = true, key1 = "id", key2 = "token" } });
        AppConfig.ads!.Add(new AppConfigLocation { keyword = keyword, ad = [new() { ad_network_id = network.service_id, key = "a", type = type, enabled = true }] });
        // Nothing happens in this call yet; the configuration is read in the next steps of the
        // game.
        AdServices.state = AdServices.STATE_LOADING_CONFIG;
    }

    [Fact]
    public void A_network_knows_that_it_deals_with_a_child_before_it_starts_and_the_log_keeps_its_key()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        LevelPlay library = new();
        // The wrapper is driven by hand and not through Use, so the list holds nothing but what
        // its own Init causes.
        IronSourceWrapper network = new(library);
        network.SetData(new AppConfigAdNetwork { settings = new() { key1 = "secretkey" } });
        network.Init();
        Assert.Equal(["consent False", "ccpa True", "coppa True", "is_deviceid_optout true"], library.Calls[..4]);
        // From the seventh to the fourth call from the end. The two calls between these and "init"
        // are not looked at, but an additional call there would shift the range.
        Assert.Equal(["AdMob_MaxContentRating MAX_AD_CONTENT_RATING_G", "GamehostAds_coppa true", "Vungle_coppa true", "Pangle_COPPA 1"], library.Calls[^7..^3]);
        Assert.Equal("init", library.Calls[^1]);
        Assert.DoesNotContain(SDKDebug.logQueue, static line => line.Message.Contains("secretkey"));
    }

    [Fact]
    public void A_film_is_counted_once_with_what_it_earned_if_that_is_known_within_a_second()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        LevelPlay library = new();
        Statistics statistics = new();
        AnalyticsHelper.onTrackAdImpressionEvents.Add(statistics);
        Use(new IronSourceWrapper(library));
        play.Step(2);
        // In the first round the earnings come 0.2 seconds after the display and are counted with
        // it. In the second they never come, and the view is counted without them once the wait is
        // over.
        foreach (bool isKnown in new[] { true, false })
        {
            play.Step(4);
            Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_INCREASE_STATUS, null));
            library.Report("video", LevelPlayEvent.Displayed, 0);
            play.Wait(0.2f);
            // Neither platform nor currency is given, yet IronSource and USD are expected below,
            // so they are filled in on the way.
            if (isKnown) library.Paid(new ImpressionData { ad_source = "AdMob", value = 0.5 });
            play.Wait(1);
            library.Report("video", LevelPlayEvent.Closed, 0);
        }
        Assert.Equal(["video IronSource AdMob USD 0.5", "video unknown"], statistics.Told);
    }

    [Fact]
    public void A_film_that_is_followed_at_once_by_a_picture_is_counted_for_itself()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        LevelPlay library = new();
        Statistics statistics = new();
        AnalyticsHelper.onTrackAdImpressionEvents.Add(statistics);
        IronSourceWrapper network = new(library);
        Use(network);
        AppConfig.settings!.interstitial_ads_enabled = true;
        AppConfig.ads!.Add(new AppConfigLocation { keyword = "purchase_live", ad = [new() { ad_network_id = network.service_id, key = "b", type = "interstitial", enabled = true }] });
        play.Step(2);
        // Both ads are shown and closed within a few steps, well under the second for which a view
        // waits for its earnings. The film is still waiting when the picture begins, and must be
        // neither lost nor counted as a picture.
        foreach ((AdLocationKeyword place, string type) in new[] { (AdLocation.KEYWORD_INCREASE_STATUS, "video"), (AdLocation.KEYWORD_PURCHASE_LIVE, "interstitial") })
        {
            play.Step(4);
            Assert.True(AdServices.ShowAd(place, null));
            library.Report(type, LevelPlayEvent.Displayed, 0);
            library.Report(type, LevelPlayEvent.Closed, 0);
        }
        // Longer than that second, so both views are counted by now, each without earnings.
        play.Wait(1.2f);
        Assert.Equal(["video unknown", "interstitial unknown"], statistics.Told);

        Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_INCREASE_STATUS, null));
        library.Report("video", LevelPlayEvent.DisplayFailed, 0); // nobody has seen this one
        play.Step(4);
        Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_PURCHASE_LIVE, null));
        // The data does not say which ad it is for. The failed film must have left nothing
        // waiting, or this would be credited to it.
        library.Paid(new ImpressionData { ad_source = "AdMob", value = 0.5 });
        play.Step(2);
        // The first two entries are from above. One new entry proves that the film nobody saw was
        // not counted.
        Assert.Equal(["interstitial IronSource AdMob USD 0.5"], statistics.Told[2..]);
    }

    [Fact]
    public void An_ad_on_a_board_is_seen_by_the_camera_of_its_scene_and_takes_taps()
    {
        using GamePlay play = GamePlay.Start();
        Gadsme library = new();
        // The network has to be known before the room opens, because the surface on the board
        // looks for its ad there.
        Use(new GadsmeWrapper(library), "in_game", "in_game");
        play.Do("toys 99");
        play.Do("go MainRoom");
        play.Until("scene MainRoom");
        InGameAdUnit surface = play.Find<InGameAdUnit>("NurseryBoard/Surface");
        surface.Interact();
        Assert.Equal((InGameAdUnit.State.ShowingAd, 1), (surface.CurrentState, library.Taps));
        // The game began in another scene, so the library must have been given the new camera
        // after the change.
        Assert.Same(Camera.Main, library.Camera);
    }

    /// <summary>
    /// The ratio of the sides decides: 3 by 2.5 is 1.2 like 300 by 250, and 1 by 2 is 0.5 like 300
    /// by 600. A mirrored surface has a negative side whose sign does not count, so -2 by 1 is 2,
    /// nearer to 16:9 (1.78) than to 4:3 (1.33).
    /// </summary>
    [Theory]
    [InlineData(RenderType.Banner, 3, 2.5, "Prefabs/Banner_300_250")]
    [InlineData(RenderType.Banner, 1, 2, "Prefabs/Banner_300_600")]
    [InlineData(RenderType.Video, -2, 1, "Prefabs/Video_16_9")]
    [InlineData(RenderType.Video, 1, 1, "Prefabs/Video_4_3")]
    public void A_surface_gets_the_template_of_the_nearest_shape(RenderType type, float width, float height, string template) =>
        Assert.Equal(template, GadsmeWrapper.GetAdPrefab(type, width, height));

    [Fact]
    public void A_film_that_was_broken_off_does_not_inherit_the_reward_of_the_one_before()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        Kidoz kidoz = new();
        SuperAwesome superAwesome = new();
        LevelPlay levelPlay = new();
        (AdLocationKeyword, AdService, Action, Action)[] networks =
        [
            (AdLocation.KEYWORD_INCREASE_STATUS, new KidozWrapper(kidoz), () => kidoz.Report("video", KidozEvent.RewardReceived, ""), () => kidoz.Report("video", KidozEvent.Closed, "")),
            (AdLocation.KEYWORD_TOOL_UNLOCK, new SuperAwesomeWrapper(superAwesome), () => superAwesome.Report("video", 1, SAEvent.adEnded), () => superAwesome.Report("video", 1, SAEvent.adClosed)),
            (AdLocation.KEYWORD_DRESS_UP_ITEM, new IronSourceWrapper(levelPlay), () => levelPlay.Report("video", LevelPlayEvent.Rewarded, 0), () => levelPlay.Report("video", LevelPlayEvent.Closed, 0)),
        ];
        // The actions were made before any wrapper had started. That works because they read
        // Report only when they are called. Each network has a place of its own, so those
        // registered earlier do not answer for it.
        foreach ((AdLocationKeyword place, AdService network, Action reward, Action close) in networks)
        {
            Use(network, place.keyword);
            List<bool> answers = [];
            // The watched film must come first: a reward that is not cleared when the next film
            // starts would turn the second answer into true.
            foreach (bool isWatched in new[] { true, false })
            {
                play.Step(4);
                Assert.True(AdServices.ShowAd(place, answers.Add));
                if (isWatched) reward();
                close();
                play.Step(2);
            }
            Assert.Equal([true, false], answers);
        }
    }
}
