/*
 * Checks the self-checks that a game runs on its own SDK packages and shows in a console tab. Some
 * tests put a list of checks into the assets, let IntegrationTestController run it over time, and
 * read the coloured reports. Others call TestIntegration on a single check directly and compare
 * its lines and results. For those, the configuration must be in place before the call, as the
 * same check answers differently once AppConfig or the registered services change.
 */
using KamoKIDS;
using KamoKIDS.Subscription;
using static KamoKIDS.IntegrationTestResult;

namespace Tests;

public sealed class SelfCheckTests
{
    /// <summary>
    /// The list and whatever "begin" prepares must be there before the controller is added, so that
    /// its first run finds them. With null no list is given, for tests that build their checks
    /// themselves. The console is shown at the end because the reports land in one of its tabs.
    /// </summary>
    private static GamePlay Start(string? data, Action? begin = null)
    {
        GamePlay play = GamePlay.Start(begin: () =>
        {
            if (data is not null) Assets.Give("devtools/integration_tests", new TextAsset(data));
            foreach (string name in (string[])["core/Services", "core/Tools"]) Assets.Load<Template>(name)!.Copy();
            begin?.Invoke();
            new SceneObject("SelfChecks").AddComponent<IntegrationTestController>();
        });
        DebugConsole.instance!.Show();
        return play;
    }

    /// <summary>
    /// The doubled dollar sign lets single braces stand as JSON, so only the name in double braces
    /// is filled in.
    /// </summary>
    private static string DataOf(string check) => $$"""{"data": [{"argument": "some", "test_class": "{{check}}", "enabled": true}]}""";

    /// <summary>
    /// Asks for inactive entries too, so the reports can be read without opening the tab.
    /// </summary>
    private static string[] ReportsOf(GamePlay play) => [.. play.Object("Tab-Integration tests/List/Lines").GetComponentsInChildren<IntegrationTestEntry>(withInactive: true).Select(static entry => entry.text.Text)];

    private static ContentIntegrationTest Tab => DebugConsole.instance!.console.content_integration_tests;

    /// <summary>
    /// The runs come after pauses of 5, 10 and 20 seconds, at about 5, 15 and 35. DummyTest throws
    /// at the first, fails at the second and passes at the third, which covers the three ways a
    /// check can end.
    /// </summary>
    [Fact]
    public void Checks_run_in_ever_longer_pauses_until_none_fails()
    {
        using GamePlay play = Start(DataOf("KamoKIDS.DummyTest"));
        ConsoleButton button = DebugConsole.instance!.console.GetButtonForTab("Integration tests")!;
        play.Wait(4.8f);
        Assert.Empty(ReportsOf(play));
        play.Wait(0.4f);
        Assert.Contains("<color=#FF0000FF>Dummy Test</color>", ReportsOf(play)); // it breaks at first
        Assert.True(button is { WarningEnabled: true, HasError: true });
        play.Wait(10);
        Assert.Contains("<color=#FF0000FF>Dummy Test</color>", ReportsOf(play)); // then it fails
        // At 15.2 seconds the second run is 0.2 old, so 19.8 of the 20 seconds are left.
        Assert.StartsWith("Time till next attempt: 19.", Tab.status.Text);
        play.Wait(20);
        Assert.Contains("<color=#00FF00FF>Dummy Test</color>", ReportsOf(play));
        Assert.Equal(("All integration tests passed", false), (Tab.status.Text, button.WarningEnabled));
    }

    /// <summary>
    /// A class that cannot be found is reported under its own name, and a list that cannot be used
    /// under "Self-checks". Neither may look like a list in which nothing failed.
    /// </summary>
    [Theory]
    [InlineData("""{"data": [{"argument": "some", "test_class": "KamoKIDS.Nobody", "enabled": true}]}""", "KamoKIDS.Nobody")]
    [InlineData("no data", "Self-checks")]
    [InlineData("", "Self-checks")]
    [InlineData("null", "Self-checks")]
    [InlineData("""{"date": []}""", "Self-checks")]
    public void A_wrong_list_of_checks_never_passes(string data, string name)
    {
        using GamePlay play = Start(data);
        // Sixteen seconds take in the second run at about 15, so the fault must still be there
        // after a repeat.
        play.Wait(16);
        Assert.Contains($"<color=#FF0000FF>{name}</color>", ReportsOf(play));
        Assert.StartsWith("Time till next attempt", Tab.status.Text);
    }

    [Theory, InlineData(true, "00FF00FF"), InlineData(false, "FF0000FF")]
    public void A_package_whose_configuration_was_taken_away_is_red(bool hasConfiguration, string color)
    {
        using GamePlay play = Start(DataOf("KamoKIDS.KamoKidsSubscriptionTest"), () =>
        {
            // An empty asset under the same name takes the configuration away. It has to be given
            // before SubscriptionDataConfig is added, just as in a package without its data.
            if (!hasConfiguration) Assets.Give("hub/subscription_games_data", new TextAsset(""));
            new SceneObject("Hub").AddComponent<SubscriptionDataConfig>();
        });
        play.Wait(6);
        Assert.Contains($"<color=#{color}>Subscription</color>", ReportsOf(play));
    }

    /// <summary>
    /// The first package passes alone and fails only together with the second; the consent package
    /// fails by itself. The lines are compared as a whole, so a pass may add no further remark.
    /// </summary>
    [Theory]
    [InlineData("ironsource_mediation_pangle", "", "Compliant test passed")]
    [InlineData("ironsource_mediation_pangle", "ironsource_mediation", "Compliant test failed", "Make sure IS Pangle is only allowed on Mintwhistle games and KamoKIDS games for iOS")]
    [InlineData("sfbx_consent", "", "Compliant test failed", "SFBX Consent should not be added to KamoKIDS games")]
    public void Some_packages_are_only_for_some_publishers(string first, string second, params string[] lines)
    {
        using GamePlay play = Start(null);
        CompliantIntegrationTest check = new() { integration_data = new() { data = [new() { argument = first, enabled = true }, new() { argument = second, enabled = true }] } };
        Assert.Equal(lines, check.TestIntegration().Select(static line => line.text));
    }

    [Fact]
    public void A_place_without_ads_is_a_fault_unless_it_can_do_without()
    {
        using GamePlay play = Start(null);
        AdServices.state = AdServices.STATE_ENABLED;
        AppConfig.ads!.Clear();
        // Only "start" is left, with one of its two ads enabled. The missing "forced" is a failure
        // and makes the first line, the sum of the report, fail too, while "in_game" gets no more
        // than a warning.
        AppConfig.ads.Add(new AppConfigLocation { keyword = "start", ad = [new AppConfigAd { enabled = true }, new AppConfigAd()] });
        List<IntegrationTestResult> report = new AdServicesIntegrationTest().TestIntegration();
        Assert.Equal(new IntegrationTestResult("Total: 2 Enabled: 1, Keyword: start", Result.Succeeded), report[1]);
        Assert.Equal([Result.Failed, Result.Warning, Result.Failed], new[] { "forced", "in_game" }.Select(place => report.Find(line => line.text.EndsWith(": " + place))!.result).Append(report[0].result));
    }

    /// <summary>
    /// Three keys of either kind are enough: the ordinary ones or those ending in no_comp. With
    /// neither kind the check fails and says so.
    /// </summary>
    [Theory]
    [InlineData("", "", Result.Failed, "Keys are missing from app config!")]
    [InlineData("key", "", Result.Succeeded, "App key: key")]
    [InlineData("", "other", Result.Succeeded, "App key: other")]
    public void A_mediation_needs_all_keys_of_one_kind_and_the_networks_that_are_switched_on(string key, string key_no_comp, Result result, string first)
    {
        using GamePlay play = Start(null);
        IronSourceTest check = new() { integration_data = new() { data = [new() { argument = "ironsource_mediation_vungle", enabled = true }] } };
        // The tuple is evaluated from left to right, so the check has run before its first line in
        // network_ids is read. No network is in the configuration yet, which gives a different
        // message from missing keys.
        Assert.Equal((Result.Failed, "Ad network data is missing from app config."), (check.CheckIfConfigsWereLoaded(), check.network_ids[0]));
        AppConfig.ad_networks!.Add(new() { ad_network_id = AdService.SERVICE_IRONSOURCE, settings = new() { key1 = key, key2 = key, key3 = key, key1_no_comp = key_no_comp, key2_no_comp = key_no_comp, key3_no_comp = key_no_comp } });
        Assert.Equal((result, first), (check.CheckIfConfigsWereLoaded(), check.network_ids[0]));
        Assert.Equal(Result.Succeeded, check.CheckIfScriptingSymbolsWereAdded());
        // The same symbols that satisfy one network do not cover another, so the check looks at
        // the networks its data names.
        check = new() { integration_data = new() { data = [new() { argument = "ironsource_mediation_inmobi", enabled = true }] } };
        Assert.Equal(Result.Failed, check.CheckIfScriptingSymbolsWereAdded());
    }

    [Fact]
    public void An_ad_network_passes_with_its_library_its_key_and_an_ad()
    {
        using GamePlay play = Start(null);
        KidozTest check = new();
        // With nothing set up, the first line sums up the failures and the fourth is about the
        // configuration. The missing ad at the end is only a warning.
        Assert.Equal([Result.Failed, Result.Failed, Result.Succeeded, Result.Failed, Result.Warning], check.TestIntegration().Select(static line => line.result));
        AppConfigAdNetwork network = new() { ad_network_id = AdService.SERVICE_KIDOZ, settings = new() { enabled = true, key1 = "key" } };
        AppConfig.ad_networks!.Add(network);
        AppConfig.ads![0].ad.Add(new() { ad_network_id = AdService.SERVICE_KIDOZ, enabled = true, type = AdData.TYPE_VIDEO });
        AdServices.Register(new StandInNetwork { service_id = AdService.SERVICE_KIDOZ });
        AdServices.UsesTestNetwork = true;
        // Frames are needed between registering the service and asking the check again.
        play.Step(3);
        Assert.All(check.TestIntegration(), static line => Assert.Equal(Result.Succeeded, line.result));
        // Taking away the key alone is enough to fail the configuration line, and the sum in the
        // first line goes with it.
        network.settings.key1 = "";
        Assert.Equal((Result.Failed, "Configs were not loaded"), (check.TestIntegration()[0].result, check.TestIntegration()[3].text));
    }
}
