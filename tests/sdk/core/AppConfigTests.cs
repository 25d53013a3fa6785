/*
 * Starts the program against a configuration service that answers, fails or stays silent, and
 * checks which configuration it ends up with. Start reuses one data folder within a test, so a
 * second start sees what the first one kept. Failures and answer files are set before the start
 * they are meant for. The static state of AppConfig, AdServices and ABTesting is then compared
 * with the expected source: the service, the last download or the embedded configuration.
 */
using KamoKIDS;
using Services;

namespace Tests;

public sealed class AppConfigTests : WithServices
{
    /// <summary>
    /// Holds the value after each change event, so it shows both how often the event came and what
    /// it said.
    /// </summary>
    private readonly List<bool> rewards = [];
    private int configurations;

    /// <summary>One start of the program, in the same data folder.</summary>
    private GamePlay Start(string language = "en-US", bool hasSilentServices = false) => GamePlay.Start(data: Path.Combine(Folder, "game"), services: Services.Address, language: language, hasSilentServices: hasSilentServices, begin: () =>
    {
        // Both records begin anew with each start, so a count of 1 means once in this run. The
        // handlers are attached before SdkRoot exists, so that no early event is missed.
        configurations = 0;
        rewards.Clear();
        AdServices.Register(new StandInNetwork());
        AdServices.OnRewardedAdsChange += () => rewards.Add(AdServices.RewardedAdsEnabled());
        AppConfig.OnConfigInitialized += () => configurations++;
        new SceneObject("KamoKIDS").AddComponent<SdkRoot>();
    });

    /// <summary>The file that the service answers with, once there is one.</summary>
    private string Answer => Path.Combine(Directory.CreateDirectory(Path.Combine(Services.Folder, "config")).FullName, "com.kamokids.app.crownlings.android.json");

    [Fact]
    public void The_configuration_comes_from_the_service_and_is_kept_for_the_next_start()
    {
        using (GamePlay play = Start())
        {
            play.Step(10);
            LoggedRequest asked = Services.Requests.First();
            Assert.Equal("/config/com.kamokids.app.crownlings.android.json", asked.Path);
            // "lang" carries only the part of "en-US" before the hyphen, while "cl" carries all of
            // it.
            Assert.Equal([("lang", "en"), ("cl", "en-US"), ("production_app_id", "1632")], asked.Query.Select(static pair => (pair.Key, pair.Value)));
            Assert.Equal((AppConfig.STATE_LOADED, 1, false, "US"), (AppConfig.state, configurations, AppConfig.using_embedded_config, AppConfig.info!.country));
        }
        Assert.Equal("<?xml version=\"1.0\" encoding=\"utf-8\"?><data><settings><production_app_id>1632</production_app_id></settings></data>",
            File.ReadAllText(Path.Combine(Folder, "game", "files", "app_config.xml")));

        Services.Failures.Set("/config", Failure.Error);
        using GamePlay later = Start();
        later.Step(20);
        // Country US and no embedded configuration, although the service now fails: the answer
        // kept by the first start was used.
        Assert.Equal((AppConfig.STATE_LOADED, 1, false, "US"), (AppConfig.state, configurations, AppConfig.using_embedded_config, AppConfig.info!.country));
    }

    /// <summary>
    /// Silence needs 65 seconds because the program has to give up waiting by itself; the other
    /// failures show at once.
    /// </summary>
    [Theory]
    [InlineData(Failure.Error, 1)]
    [InlineData(Failure.Silence, 65)]
    [InlineData(Failure.Page, 1)]
    [InlineData(Failure.BrokenText, 1)]
    [InlineData(Failure.Half, 1)]
    public void Without_an_answer_the_program_uses_what_it_brings_along(Failure failure, float seconds)
    {
        Services.Failures.Set("/config", failure);
        using GamePlay play = Start(hasSilentServices: failure == Failure.Silence);
        play.Wait(seconds);
        // Cuts each path at its last slash, which leaves the folder: the second one is asked after
        // the first, and each just once.
        Assert.Equal(["/config", "/config2"], Services.Requests.Select(static request => request.Path[..request.Path.LastIndexOf('/')]));
        // XX is the country of the embedded configuration, which tells it apart from the service's
        // US.
        Assert.Equal((AppConfig.STATE_LOADED, 1, true, "XX"), (AppConfig.state, configurations, AppConfig.using_embedded_config, AppConfig.info!.country));
        Assert.False(File.Exists(Path.Combine(Folder, "game", "files", "app_config.json")));
    }

    /// <summary>
    /// Many JSON readers would take the last value, US. Here the whole answer is refused and the
    /// embedded configuration is used.
    /// </summary>
    [Fact]
    public void An_answer_that_says_something_twice_counts_as_none()
    {
        File.WriteAllText(Answer, """{"info": {"country": null, "country": "US"}}""");
        using GamePlay play = Start();
        play.Wait(1);
        Assert.Equal((AppConfig.STATE_LOADED, 1, true), (AppConfig.state, configurations, AppConfig.using_embedded_config));
    }

    [Fact]
    public void Until_a_host_answers_the_last_download_says_whether_there_are_ads_and_before_the_first_one_there_are_none()
    {
        File.WriteAllText(Answer, """
            {"settings": {"ads_enabled": true, "rewarded_ads_enabled": true}, "ad_networks": [{"ad_network_id": 100, "settings": {"enabled": true, "allow_no_comp": true}}],
             "ads": [{"keyword": "tool_unlock", "ad": [{"ad_network_id": 100, "key": "a", "type": "video", "enabled": true}]}]}
            """);
        Services.Failures.Set("/config", Failure.Silence);
        using (GamePlay play = Start(hasSilentServices: true))
        {
            play.Wait(2);
            // Nothing has been downloaded yet, so rewarded ads stay off and no change is
            // announced.
            Assert.Empty(rewards);
        }
        Services.Failures.Clear();
        using (GamePlay play = Start())
        {
            play.Step(20);
            Assert.Equal([true], rewards);
        }
        Services.Failures.Set("/config", Failure.Silence);
        using GamePlay later = Start(hasSilentServices: true);
        // Checked without a single step: the service is still awaited, and the last download
        // already allows the ads.
        Assert.Equal((AppConfig.STATE_LOADING, true), (AppConfig.state, AdServices.RewardedAdsEnabled()));
        later.Wait(65);
        // Giving up on the service must not announce a second change.
        Assert.Equal([true], rewards);
    }

    [Theory]
    [InlineData("en-GB", 4)]
    [InlineData("de-DE", 0)]
    public void A_player_takes_part_in_a_test_of_the_own_country_and_stays_with_it_whatever_else_the_answer_holds(string language, int expected)
    {
        // The country is the last two letters of the language, so "en-GB" gives GB. Test 9 has a
        // malformed percentage, test 1 no variants and test 2 a share of 0, so only test 4 is
        // left, and that only for US and GB. The null entries and the wrong types around it must
        // not spoil it.
        File.WriteAllText(Answer, $$$$"""
            {"info": {"country": "{{{{language[^2..]}}}}"}, "ads": "none", "settings": {"ads_enabled": "sometimes", "ab_tests": {"tests": [
              null, {"test_id": 9, "percentage": "all", "enabled_countries": "ALL", "variants": [{"variant_id": 9}]},
              {"test_id": 1, "percentage": 1, "enabled_countries": "ALL", "variants": []},
              {"test_id": 2, "percentage": 0, "enabled_countries": "ALL", "variants": [{"variant_id": 3}]},
              {"test_id": 4, "percentage": 1, "enabled_countries": "US;GB", "variants": [null, {"variant_id": 5, "parameters": "a \"b\""}]}]}}}
            """);
        using (GamePlay play = Start(language))
        {
            play.Step(10);
            Assert.Equal((expected, expected == 0 ? ABTesting.STATE_DISABLED : ABTesting.STATE_ENABLED), (ABTesting.test_id, ABTesting.state));
        }
        // The next answer no longer holds the test, so its id and parameters must come from what
        // was kept.
        File.Delete(Answer);
        using GamePlay later = Start(language);
        later.Step(10);
        Assert.Equal((expected, expected == 0 ? "" : "a \"b\""), (ABTesting.test_id, ABTesting.variant_parameters));
    }

    [Fact]
    public void Silent_services_keep_nobody_from_the_title_menu()
    {
        // The time without any service is the measure. Both runs differ only in the services'
        // address, so a wait for the silent host would show as a difference above 0.1.
        double without = TimeToMenu("none");
        Services.Failures.Set("/config", Failure.Silence);
        Assert.Equal(without, TimeToMenu(Services.Address), 0.1);
        // Proves that the service was really asked; otherwise equal times would mean nothing.
        Assert.Contains(Services.Requests, static request => request.Path.StartsWith("/config/", StringComparison.Ordinal));

        static double TimeToMenu(string services)
        {
            using GamePlay play = GamePlay.Start(services: services, hasSilentServices: true);
            play.Until("scene IntroScene", 30);
            return Clock.ExactGameTime;
        }
    }
}
