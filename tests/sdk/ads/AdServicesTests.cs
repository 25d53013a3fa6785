/*
 * Checks when ads may be shown, what answer the asker gets and how the game goes on when an ad, a
 * network or the configuration fails or changes. Some tests play the test ads and tap their
 * buttons; others register a StandInNetwork and end its ads through AdCompleted. Ask starts an ad,
 * and its result lands in answers later. Setting AdServices.state to STATE_LOADING_CONFIG has the
 * configuration read again in the next steps, so changes to AppConfig must come before that.
 */
using KamoKIDS;

namespace Tests;

/// <summary>What parent and child can rely on when ads are switched on.</summary>
public sealed class AdServicesTests
{
    private static readonly Dictionary<string, string> withTestAds = new() { ["ads"] = "test" };

    private readonly List<bool> answers = [];

    /// <summary>
    /// Returns at once whether an ad is shown; whether it earned the reward comes later, as an
    /// entry in answers.
    /// </summary>
    private bool Ask(AdLocationKeyword? place = null) => AdServices.ShowAd(place ?? AdLocation.KEYWORD_TOOL_UNLOCK, answers.Add);

    [Fact]
    public void An_ad_brings_its_reward_when_enough_of_it_was_seen_and_the_game_is_silent_meanwhile()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups", settings: withTestAds);
        play.Wait(1);
        AppConfig.settings!.ad_reward_time = 5;
        // With the reward due at 5 seconds, breaking off after 2 earns nothing and after 6 it
        // does, while watching to the end counts even after 1 second.
        foreach ((float seconds, string end, bool isRewarded) in new[] { (2f, "BreakOff", false), (6f, "BreakOff", true), (1f, "WatchToTheEnd", true) })
        {
            answers.Clear();
            Assert.True(Ask());
            play.Wait(seconds);
            Assert.Equal((0, 0), (AudioMixer.Main.ListenerVolume, answers.Count));
            play.Tap(end);
            play.Step(2);
            Assert.Equal((1, AdServices.STATE_ENABLED), (AudioMixer.Main.ListenerVolume, AdServices.state));
            play.Wait(1);
            Assert.Equal([isRewarded], answers);
        }
    }

    [Fact]
    public void Ads_still_end_with_their_buttons_after_a_tester_shortened_and_restored_the_timers()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups", settings: withTestAds);
        play.Wait(1);
        ContentStats tab = Assets.Load<Template>("devtools/console/AdCounts")!.Copy().GetComponent<ContentStats>()!;
        tab.SetInterstitialTimer();
        Assert.Equal((1, 5, "Restore Timers"), (AdServices.next_ad_delay, AdServices.forced_ads_timeout, tab.shortened_timers_text.Text));
        // The same method works both ways: the first call shortened the timers, this one restores
        // them.
        tab.SetInterstitialTimer();
        tab.Object.Destroy();
        play.Wait(1);
        Assert.True(Ask());
        play.Wait(1);
        play.Tap("WatchToTheEnd");
        play.Wait(1);
        Assert.Equal([true], answers);
    }

    [Fact]
    public void An_ad_that_never_ends_gives_the_game_back_after_a_minute_with_one_answer()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups", settings: withTestAds);
        play.Wait(1);
        Ask();
        // No answer may come by 59 seconds, and by 61 there must be exactly one, which grants the
        // reward. The ad is then gone and a new one can start.
        play.Wait(59);
        Assert.Empty(answers);
        play.Wait(2);
        Assert.Equal([true], answers);
        Assert.Null(SceneObject.FindFirst<TestAdsReferences>());
        Assert.True(Ask());
    }

    /// <summary>
    /// The pause doubles from 3 seconds: 3, 6, 12 and 24 add up to 3, 9, 21 and 45, and the next
    /// try, at 93, lies beyond the 60 seconds played. Silence adds its ten seconds each time: 10 +
    /// 3 = 13, 13 + 10 + 6 = 29 and 29 + 10 + 12 = 51.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 3, 9, 21, 45)]
    [InlineData(true, 0, 13, 29, 51)] // ten seconds for an answer, and then the pause
    public void A_network_without_ads_is_asked_less_and_less_often(bool isSilent, params int[] seconds)
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups", framesPerSecond: 20);
        StandInNetwork network = new() { IsEmpty = !isSilent, IsSilent = isSilent };
        network.Start(play);
        play.Wait(60);
        Assert.Equal(seconds, network.AskedAt.Select(time => time - network.AskedAt[0]));
    }

    [Fact]
    public void Ads_that_nobody_asked_for_keep_their_distance()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups", framesPerSecond: 20);
        (AppConfig.settings!.first_ad_delay, AppConfig.settings.next_ad_delay) = (60, 30);
        StandInNetwork network = new();
        AdServices.Register(network);
        AdServices.UsesTestNetwork = true;
        play.Step(2);
        AppConfig.settings.first_ad_delay = 20;
        AdServices.state = AdServices.STATE_LOADING_CONFIG; // a newer configuration has another pause
        play.Wait(19);
        Assert.False(Ask(AdLocation.KEYWORD_BRANCH_START_END));
        // An ad the player asks for is not bound by the pause, but its end starts a new one of 30
        // seconds: the unasked ad is refused after 29 and allowed after 31.
        Assert.True(Ask());
        play.Wait(2);
        network.AdCompleted(true);
        play.Step(2);
        AdServices.state = AdServices.STATE_LOADING_CONFIG; // one that comes late does not shorten the pause after an ad
        play.Wait(29);
        Assert.False(Ask(AdLocation.KEYWORD_BRANCH_START_END));
        play.Wait(2);
        Assert.True(Ask(AdLocation.KEYWORD_BRANCH_START_END));
    }

    [Fact]
    public void Reading_the_configuration_again_leaves_one_of_each_ad_and_ends_the_one_on_the_screen()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        StandInNetwork network = new();
        network.Start(play);
        int ads = network.ads.Count, places = AdServices.AdLocations.Count;
        Ask();
        AdServices.state = AdServices.STATE_LOADING_CONFIG;
        play.Step(2);
        // The ad on the screen ends with one answer and no reward. The counts are as before, so
        // reading again replaces the ads and places instead of adding to them.
        Assert.Equal([false], answers);
        Assert.Equal((ads, places, 1), (network.ads.Count, AdServices.AdLocations.Count, AdServices.ad_services.Count));
        AdServices.UsesTestNetwork = false;
        play.Step(2);
        Assert.Equal((AdServices.STATE_DISABLED, false), (AdServices.state, AdServices.RewardedAdsEnabled()));
    }

    [Fact]
    public void A_network_that_a_newer_configuration_switches_off_shows_nothing_more()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        new StandInNetwork().Start(play);
        Assert.True(AdServices.CanShowAd(AdLocation.KEYWORD_TOOL_UNLOCK, false));
        AppConfig.ad_networks!.ForEach(static network => network.settings.enabled = false);
        AdServices.state = AdServices.STATE_LOADING_CONFIG;
        play.Step(2);
        Assert.Equal((AdServices.STATE_DISABLED, false), (AdServices.state, AdServices.CanShowAd(AdLocation.KEYWORD_TOOL_UNLOCK, false)));
    }

    [Fact]
    public void A_network_that_comes_first_gets_one_turn_and_then_the_places_own_order_counts()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        // For videos network 5 stands before 100, so its ad "a" gets the first turn in spite of
        // its priority 2. After that the lower number wins, and "b" follows twice.
        AppConfig.settings!.ad_priorities.Add(new AppConfigAdPriorities { type = "video", ad_networks = [17, 5] });
        AppConfig.ads!.Add(new AppConfigLocation
        {
            keyword = "start",
            ad = [new() { ad_network_id = 5, key = "a", type = "video", enabled = true, priority = 2 }, new() { ad_network_id = 100, key = "b", type = "video", enabled = true, priority = 1 }],
        });
        AppConfig.ad_networks!.Add(new AppConfigAdNetwork { ad_network_id = 5, settings = new() { enabled = true } });
        AdServices.Register(new StandInNetwork { service_id = 5 });
        new StandInNetwork().Start(play);
        Assert.Equal(["a", "b", "b"], Enumerable.Range(0, 3).Select(static _ => AdServices.SelectLocations("start")[0].ad.key));
    }

    [Fact]
    public void The_ads_of_a_new_player_are_counted_over_all_sessions()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        // Each session shows one ad between branches and two for tools, so the third number goes
        // from 1 to 2 and the fourth from 2 to 4.
        foreach (string counts in new[] { "1|0|1|2|0", "1|0|2|4|0" })
        {
            using (GamePlay play = GamePlay.Start(scene: "GalleryPopups", data: data))
            {
                StandInNetwork network = new();
                network.Start(play);
                foreach (AdLocationKeyword place in new[] { AdLocation.KEYWORD_BRANCH_START_END, AdLocation.KEYWORD_TOOL_UNLOCK, AdLocation.KEYWORD_TOOL_UNLOCK })
                {
                    Assert.True(Ask(place));
                    network.AdCompleted(true);
                    play.Step(2);
                }
            }
            // Read in a new session, after the first play is disposed, so the counts must have
            // reached the saved data in the shared folder.
            using (GamePlay play = GamePlay.Start(scene: "GalleryPopups", data: data)) Assert.Equal(counts, SavedData.GetString(AdsPerMinuteTracker.ADS_OVER_TIME_SAVEDATA_KEY, null));
        }
        Directory.Delete(data, recursive: true);
    }
}
