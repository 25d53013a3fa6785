using KamoKIDS;
using static KamoKIDS.IntegrationTestResult;

namespace Tests;

public sealed class SelfCheckTests
{
    private static GamePlay Start(string? data)
    {
        GamePlay play = GamePlay.Start(begin: () =>
        {
            if (data is not null) Assets.Give("devtools/integration_tests", new TextAsset(data));
            foreach (string name in (string[])["core/Services", "core/Tools"]) Assets.Load<Template>(name)!.Copy();
            new SceneObject("SelfChecks").AddComponent<IntegrationTestController>();
        });
        DebugConsole.instance!.Show();
        return play;
    }

    private static string DataOf(string check) => $$"""{"data": [{"argument": "some", "test_class": "{{check}}", "enabled": true}]}""";

    private static string[] ReportsOf(GamePlay play) => [.. play.Object("Tab-Integration tests/List/Lines").GetComponentsInChildren<IntegrationTestEntry>(withInactive: true).Select(static entry => entry.text.Text)];

    private static ContentIntegrationTest Tab => DebugConsole.instance!.console.content_integration_tests;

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
        Assert.StartsWith("Time till next attempt: 19.", Tab.status.Text);
        play.Wait(20);
        Assert.Contains("<color=#00FF00FF>Dummy Test</color>", ReportsOf(play));
        Assert.Equal(("All integration tests passed", false), (Tab.status.Text, button.WarningEnabled));
    }

    [Theory]
    [InlineData("""{"data": [{"argument": "some", "test_class": "KamoKIDS.Nobody", "enabled": true}]}""", "KamoKIDS.Nobody")]
    [InlineData("no data", "Self-checks")]
    [InlineData("", "Self-checks")]
    public void A_wrong_list_of_checks_never_passes(string data, string name)
    {
        using GamePlay play = Start(data);
        play.Wait(16);
        Assert.Contains($"<color=#FF0000FF>{name}</color>", ReportsOf(play));
        Assert.StartsWith("Time till next attempt", Tab.status.Text);
    }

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
        AppConfig.ads.Add(new AppConfigLocation { keyword = "start", ad = [new AppConfigAd { enabled = true }, new AppConfigAd()] });
        List<IntegrationTestResult> report = new AdServicesIntegrationTest().TestIntegration();
        Assert.Equal(new IntegrationTestResult("Total: 2 Enabled: 1, Keyword: start", Result.Succeeded), report[1]);
        Assert.Equal([Result.Failed, Result.Warning, Result.Failed], new[] { "forced", "in_game" }.Select(place => report.Find(line => line.text.EndsWith(": " + place))!.result).Append(report[0].result));
    }
}
