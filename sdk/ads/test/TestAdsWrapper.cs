/*
 * Stands in for a real network, so that ads can be tried without a library. LoadAd delivers after
 * a fixed delay; ShowAd only notes the wish, and Update has the TestAdsController draw the screen
 * once the location is known. A button comes back through EventAdClosed and completes the ad. If
 * state leaves STATE_SHOWING_AD in another way, the next Update removes the screen.
 */
namespace KamoKIDS;

/// <summary>A network that always has an ad, half a second after it was asked: a screen that says what it stands for, with a button for either end.</summary>
public sealed class TestAdsWrapper : AdService
{
    private const int TRIES_LIMIT = 5;
    private const float RandomLoadTime = 0.5f; // seconds
    private const string UNDEFINED = "undefined";

    private int tries_counter;
    private bool try_show_ad;

    public TestAdsWrapper() => service_id = SERVICE_TEST_ADS;

    public static AppConfigAdNetwork GetAdnetworkParameters() => new()
    {
        ad_network_id = SERVICE_TEST_ADS, keyword = "testads", title = "Test Ads", settings = new AppConfigAdNetworkSettings { enabled = true, allow_no_comp = true },
    };

    public override void Init()
    {
        // Needed throws if no controller exists yet, so one has to be created before Init.
        TestAdsController.Needed.SetCloseCallback(EventAdClosed);
        state = STATE_ENABLED;
        max_interstitial_attempts = max_interstitial_video_attempts = max_rewarded_video_attempts = max_panel_attempts = max_banner_attempts = max_in_game_attempts = -1;
        test_mode = false;
    }

    public override bool LoadAd(AdData ad, AdPreferences preferences)
    {
        if (ad.state != AdData.STATE_EMPTY) return false;
        ad.SetStartedLoading();
        if (!CoversGame(ad) && ad.type != AdData.TYPE_PANEL) return false;
        _ = Deliver(ad);
        return true;
    }

    private async Task Deliver(AdData ad)
    {
        await MainThread.Delay(RandomLoadTime);
        SetAdLoaded(null, ad.type);
        // Success is read from the ad after SetAdLoaded, so an ad that was not turned to loaded by
        // it is reported as failed.
        KamoPulseListener.TrackAdLoaded(ad.load_time, ad.state == AdData.STATE_LOADED, null, ad.attempt, title ?? "", ad.type);
    }

    private static bool CoversGame(AdData ad) => ad.type is AdData.TYPE_INTERSTITIAL or AdData.TYPE_INTERSTITIAL_VIDEO or AdData.TYPE_VIDEO;

    public override bool ShowAd(AdData ad)
    {
        base.ShowAd(ad);
        if (!CoversGame(ad))
        {
            if (ad.type != AdData.TYPE_PANEL) return false;
            TestAdsController.Needed.ShowPanelAd();
            return true;
        }
        TestAdsController.Needed.SetCloseCallback(EventAdClosed); // another test network may have begun since
        state = STATE_SHOWING_AD;
        (try_show_ad, tries_counter) = (true, 0);
        // Lets the next ad be loaded while this one is on the screen.
        ad.SetEmpty();
        UpdateSessionAdStats(EVENT_SHOW, ad.type);
        return true;
    }

    /// <summary>
    /// Without a controller there is no panel to hide, so nothing happens. The animation flag has
    /// no effect.
    /// </summary>
    public override void HidePanelAd(bool show_animation) => TestAdsController.instance.OrNone?.HidePanelAd();

    /// <summary>An ad stays until a button closes it or the game has waited long enough.</summary>
    public override void Update()
    {
        if (try_show_ad) TryShowAd();
        else if (state != STATE_SHOWING_AD) TestAdsController.instance.OrNone?.RemoveAd(this);
    }

    private void TryShowAd()
    {
        // Without a location the first five updates only wait, and the sixth goes on and labels
        // the ad "undefined".
        if (location_showing is null && ++tries_counter <= TRIES_LIMIT) return;
        try_show_ad = false;
        // The ad may have ended during the wait, and then no screen is opened.
        if (state == STATE_SHOWING_AD) TestAdsController.Needed.ShowAd(location_showing?.ad.type ?? UNDEFINED, location_showing?.keyword.keyword ?? UNDEFINED, this);
    }

    private void EventAdClosed(bool completed)
    {
        // A press that comes after the ad has already ended is ignored.
        if (state == STATE_SHOWING_AD) AdCompleted(completed);
    }
}
