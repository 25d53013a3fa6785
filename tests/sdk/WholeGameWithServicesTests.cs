using Analytics;
using KamoKIDS;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Views;
using Services;

namespace Tests;

/// <summary>The whole game beside services that answer, fail or say nothing.</summary>
public sealed class WholeGameWithServicesTests : WithServices
{
    private GamePlay Start(bool hasSilentServices = false, string ads = "") => GamePlay.Start("MainRoom", data: Path.Combine(Folder, "player"), services: Services.Address, hasSilentServices: hasSilentServices,
        settings: new Dictionary<string, string> { ["ads"] = ads });

    [Theory]
    [InlineData("/nothing", "")]
    [InlineData("/events", "<color=#FF0000FF>KamoPulse</color>")]
    public void The_game_checks_itself_and_finds_what_has_no_configuration(string missing, string red)
    {
        Services.Failures.Set(missing, Failure.Error);
        using GamePlay play = Start();
        play.Wait(6);
        Assert.Equal(red, string.Join('\n', play.Object("Tab-Integration tests/List/Lines").GetComponentsInChildren<IntegrationTestEntry>(withInactive: true)
            .Select(static entry => entry.text.Text).Where(static text => text.Contains("#FF0000FF", StringComparison.Ordinal))));
    }

    [Theory]
    [InlineData("/config")] // while it starts
    [InlineData("/hub")] // while a page loads
    [InlineData("/accounts")] // while a parent signs in
    [InlineData("ad")]
    public void A_game_that_ends_in_the_middle_of_a_request_begins_again_as_if_nothing_had_been(string request)
    {
        Services.Failures.Set(request, Failure.Silence);
        using (GamePlay play = Start(hasSilentServices: true, ads: "test"))
        {
            PlayerDataManager.Instance.Coins = 321;
            if (request == "/hub") SubscriptionRoot.Open(ContentTabType.Games);
            if (request == "/accounts") SignIn(play);
            if (request == "ad") Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_TOOL_UNLOCK, static _ => { }));
            play.Wait(0.5f);
        }
        Services.Failures.Clear();
        using GamePlay later = Start(ads: "test");
        Assert.Equal(321, PlayerDataManager.Instance.Coins);
        SubscriptionRoot.Open(ContentTabType.Games);
        later.Until("object GamesTab");
        Assert.DoesNotContain(later.Messages, static line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void The_event_service_knows_the_events_of_every_place()
    {
        using GamePlay play = Start();
        play.Do("household 6");
        string[] places = ["DressUp", "Y2kDressUp", "MakeUp", "Drawing", "NailActivity", "AvatarCustomization", "Runner", "Jumper", "PortalJumper", "HorseRanch", "HorseWash", "HorseSalon", "HorseDressUp"];
        foreach (string place in places.Concat(places)) // the first visit is told in another way
        {
            play.Do($"go {place}");
            play.Until($"scene {place}", 30);
        }
        Assert.DoesNotContain(SDKDebug.logQueue, static line => line.Message.Contains("Event config is null", StringComparison.Ordinal));
    }

    [Fact]
    public void A_tap_on_a_board_counts_only_while_an_ad_is_on_it()
    {
        using GamePlay play = Start();
        play.Do("household 3");
        play.Do("toys 99");
        play.Do("go MainRoom");
        play.Until("object NurseryBoard/Surface");
        play.Wait(1);
        InGameAdUnit surface = play.Find<InGameAdUnit>("NurseryBoard/Surface");
        surface.Interact(); // the castle's own poster
        surface.SetShowing(new StandInNetwork());
        surface.Interact();
        Assert.Equal(1, AnalyticsTrackerPersistentData.LoadedData.GetInGameAdsClicked().Values.Sum());
    }

    private static void SignIn(GamePlay play)
    {
        SignInKamoclubView.Open();
        play.Wait(1);
        foreach ((string field, string text) in new[] { ("Left/Email", "jo.miller@post.example"), ("Left/Password", "Abcdefg1") })
        {
            play.Tap(field);
            play.Do($"type \"{text}\"");
        }
        play.Tap("Left/SignIn");
    }
}
