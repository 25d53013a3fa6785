/*
 * Checks the house ads down to the calls that would reach their native library. Library takes the
 * place of that library under the name of the bridge class, notes its calls as text and answers a
 * few questions. Start registers it in a running game, leaves one rewarded place in the
 * configuration and has AdServices load that configuration again. Tell plays the other direction
 * and sends the game the messages a library would send. The tests compare the notes, the answers
 * to ShowAd and what the tester's tab shows.
 */
using KamoKIDS;
using KamoKIDS.Ads;
using KamoKIDS.Tools;

namespace Tests;

/// <summary>The maker's own ads over a library that writes down what it is asked.</summary>
public sealed class HouseAdTests
{
    private sealed class Library : NativeClass
    {
        /// <summary>
        /// One text for each noted call, the name and then the arguments with spaces between.
        /// Trimming leaves a call without arguments as its bare name, such as "init".
        /// </summary>
        public readonly List<string> Calls = [];

        public Library()
        {
            List<string> filters = [];
            // The names come from the public methods of KamoAds with a small first letter, so
            // ShowCachedRewardedVideo is noted as showCachedRewardedVideo. A method added there is
            // covered without a change here; the names in the list are added by hand.
            foreach (string name in typeof(KamoAds).GetMethods().Select(static method => char.ToLowerInvariant(method.Name[0]) + method.Name[1..])
                .Concat(["setStaticEvents", "setVideoInterstitialEvents", "setVideoEvents", "setPlayableEvents", "setPanelEvents", "setProductionAppIdRequest", "setConversionModelUpdate", "setLoggedMessageEvent", "setInstallAppTracking"]))
                Add(name, arguments => Calls.Add($"{name} {string.Join(' ', arguments)}".Trim()));
            // Handlers that must do or return something stand after the loop, whose handlers only
            // take notes.
            Add("addFilter", arguments => filters.Add((string)arguments[0]!));
            Add("getFilters", _ => filters.ToArray());
            Add("getTargetAdCampaign", static _ => null);
            Add("getConversionModelJson", static _ => """{"name":"m","keyword":"k","ad_type":"video","levels":[{"keyword":"a","link":"https://b/?c&d"}],"more":1}""");
        }
    }

    private readonly Library library = new();

    private GamePlay Start()
    {
        GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        // The factory hands out the same object each time, so all calls end in one list.
        NativeClasses.Register(KamoAds.ANDROID_NATIVE_BRIDGE_CLASS, () => library);
        AppConfigSettings settings = AppConfig.settings!;
        (settings.ads_enabled, settings.rewarded_ads_enabled, settings.ad_reward_time, settings.kamo_ads_installed_apps_tracking_enabled) = (true, true, 10, true);
        AppConfig.ads!.Clear();
        AppConfig.ads!.Add(new AppConfigLocation { keyword = "increase_status", ad = [new() { ad_network_id = 17, key = "a", type = "video", enabled = true }] });
        // Going back to this state makes AdServices read the changed configuration, and the three
        // steps give it time to do so and to start the library.
        AdServices.state = AdServices.STATE_LOADING_CONFIG;
        play.Step(3);
        return play;
    }

    /// <summary>
    /// The name is the middle of the callback: "RewardedVideoLoaded" becomes
    /// OnRewardedVideoLoadedCallback. The two steps let the game act on one message before the next
    /// comes.
    /// </summary>
    private static void Tell(GamePlay play, string name, string text = "")
    {
        KamoAds.SendMessage($"On{name}Callback", text);
        play.Step(2);
    }

    [Fact]
    public void The_library_learns_all_settings_in_their_order_after_it_has_started()
    {
        using GamePlay play = Start();
        // The first word after the call is the object that receives the messages, then come its
        // callbacks in the order the library expects. The index counts all calls from the start,
        // so an additional call further ahead moves it.
        Assert.Equal("setPanelEvents KamoKIDS OnPanelLoadedCallback OnPanelShowCallback OnPanelClickCallback OnPanelNoFillCallback OnPanelErrorCallback", library.Calls[4]);
        List<string> settings = library.Calls[(library.Calls.IndexOf("init") + 1)..^1]; // the last one loads the first ad
        Assert.Equal((37, "setDebugMode False", "setVastUrl", "setCampaignInRowCappingState False", "setInstallAppTracking True"), (settings.Count, settings[0], settings[5], settings[21], settings[36]));
    }

    [Fact]
    public void Only_what_happens_to_the_film_on_the_screen_decides_on_its_reward()
    {
        using GamePlay play = Start();
        List<bool> answers = [];
        // Closing alone earns nothing, completing and then closing earns the reward once, and an
        // error without text ends the film without reward.
        foreach (string[] steps in new string[][] { ["Closed"], ["Completed", "Closed"], ["Error"] })
        {
            Tell(play, "RewardedVideoLoaded");
            Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_INCREASE_STATUS, answers.Add));
            Tell(play, "RewardedVideoOpened");
            Tell(play, "InterstitialError", "no connection");
            // The same callback as the "Error" step, but its text speaks of a timeout while
            // loading, so the film on the screen goes on.
            Tell(play, "RewardedVideoError", "TIMEOUT_ERROR: slow");
            Assert.Equal(AdServices.STATE_SHOWING_AD, AdServices.state);
            foreach (string step in steps) Tell(play, $"RewardedVideo{step}");
        }
        Assert.Equal([false, true, false], answers);
    }

    [Fact]
    public void What_a_host_has_changed_reaches_the_library_at_once()
    {
        using GamePlay play = Start();
        AppConfig.settings!.kamo_ads_closable_video_enabled = true;
        AdServices.state = AdServices.STATE_LOADING_CONFIG;
        play.Step(2);
        // The library must not be started a second time. The last call counts, because the start
        // has already sent this setting once.
        Assert.Equal((1, "setCloseableVideo True"), (library.Calls.Count(static call => call == "init"), library.Calls.FindLast(static call => call.StartsWith("setCloseableVideo", StringComparison.Ordinal))));
    }

    [Fact]
    public void A_tester_chooses_what_is_advertised()
    {
        using GamePlay play = Start();
        play.Do("console");
        ContentKamoAds tab = SceneObject.FindAll<ContentKamoAds>(withInactive: true).Single();
        // Blanks alone are refused, but blanks around a word are kept as typed. The list shows a
        // line for each filter, so the first row leaves it empty.
        foreach ((string text, string answer, string filters) in new[] { ("  ", "Ad Filter cannot be empty.", ""), (" cats ", "Successfully added filter.", " cats \n") })
        {
            tab.input_ad_filter.SetQuietly(text);
            tab.OnAddFilter();
            play.Step(2);
            Assert.Equal((answer, filters), (tab.action_message.Text, tab.ad_filters_list_text.Text));
        }
    }

    [Fact]
    public void A_tester_sees_of_which_kind_an_ad_is_cached()
    {
        using GamePlay play = Start();
        play.Do("console");
        ContentKamoAds tab = SceneObject.FindAll<ContentKamoAds>(withInactive: true).Single();
        DebugConsole.instance!.console.ShowCustomTab(tab.Object);
        Tell(play, "RewardedVideoLoaded");
        // Loaded alone leaves the button white; only the cached message turns it green.
        Assert.Equal(Color.White, tab.cached_rewarded_video_button_image.Color);
        Tell(play, "RewardedVideoCached");
        Assert.Equal(new Color(0, 1, 0), tab.cached_rewarded_video_button_image.Color);
    }

    [Fact]
    public void Whoever_listens_gets_the_conversion_model_when_it_changes()
    {
        using GamePlay play = Start();
        ConversionModel? model = null;
        KamoAdsWrapper.ConversionModelUpdatedEvent += changed => model = changed;
        // The message carries no text; the model itself is fetched from getConversionModelJson,
        // whose answer also holds a field "more" that must do no harm.
        Tell(play, "ConversionModelUpdate");
        Assert.Equal("https://b/?c&d", model!.levels![0].link);
        Assert.Contains("\n      \"link\": \"https://b/?c&d\"", $"{model}", StringComparison.Ordinal);
    }
}
