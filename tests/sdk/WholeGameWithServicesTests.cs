/*
 * Runs the game against local services that are told, path by path, how to fail. Failures are set
 * before a game starts, because some requests go out while it starts. The tests look at what the
 * game shows, logs and keeps on disk, and at the requests the services received. Services and
 * folder come from WithServices and last for one test, so several games within a test can share
 * them.
 */
using Analytics;
using KamoKIDS;
using KamoKIDS.SavedDataManager;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Views;
using Services;

namespace Tests;

/// <summary>The whole game beside services that answer, fail or say nothing.</summary>
public sealed class WholeGameWithServicesTests : WithServices
{
    /// <summary>
    /// The data folder is the same at each call, so a second game in one test goes on with what the
    /// first one saved.
    /// </summary>
    private GamePlay Start(bool hasSilentServices = false, string ads = "") => GamePlay.Start("MainRoom", data: Path.Combine(Folder, "player"), services: Services.Address, hasSilentServices: hasSilentServices,
        settings: new Dictionary<string, string> { ["ads"] = ads });

    /// <summary>
    /// No service has the path "/nothing", so that row shows the healthy case, in which no line is
    /// red. With "/events" failing, just one line may be.
    /// </summary>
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
        // Set before the start, so that "/config" already gets no answer while the game comes up.
        // The other rows ask for something once it runs.
        Services.Failures.Set(request, Failure.Silence);
        using (GamePlay play = Start(hasSilentServices: true, ads: "test"))
        {
            PlayerDataManager.Instance.Coins = 321;
            if (request == "/hub") SubscriptionRoot.Open(ContentTabType.Games);
            if (request == "/accounts") SignIn(play);
            if (request == "ad") Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_TOOL_UNLOCK, static _ => { }));
            // Half a second lets the request go out, then the using ends the game while the answer
            // is still awaited.
            play.Wait(0.5f);
        }
        Services.Failures.Clear();
        using GamePlay later = Start(ads: "test");
        // The value can only come from the folder, as this is another game: what was set just
        // before the end has to have been saved.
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
        // Two taps are made, one before and one after an ad is set, and the sum below must be 1,
        // so this first one must not count.
        surface.Interact(); // the castle's own poster
        surface.SetShowing(new StandInNetwork());
        surface.Interact();
        Assert.Equal(1, AnalyticsTrackerPersistentData.LoadedData.GetInGameAdsClicked().Values.Sum());
    }

    /// <summary>
    /// Each is tried on each of the seven services below, which makes 42 games.
    /// </summary>
    private static readonly Failure[] hostile = [Failure.Elsewhere, Failure.Huge, Failure.Endless, Failure.Slow, Failure.Deep, Failure.Packed];

    [Fact]
    public void No_answer_of_any_service_harms_the_game_its_disk_or_a_parents_secrets()
    {
        // Names a zip under "/hub/media", so that the game has a reason to ask that service, which
        // the loop below demands.
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Services.Folder, "hub")).FullName, "games_data.json"),
            $$"""{"version": "9.0", "media_files": {"app_assets": "{{Services.Address}}hub/media/media_4.zip"} }""");
        // A service without an action is asked by the game on its own. The others are asked only
        // when a parent does something, so the action stands in for that.
        foreach ((string service, Action<GamePlay>? ask) in new (string, Action<GamePlay>?)[]
        {
            ("/config", null),
            ("/hub/api", null),
            ("/hub/media", null),
            ("/events", null),
            ("/pages", static _ => PrivacyPolicyController.Show()),
            ("/accounts", SignIn),
            ("/snapshots", static play => GameSnapshotController.Authenticate("tester", "secret")),
        })
            foreach (Failure failure in hostile)
            {
                Services.Failures.Clear();
                Services.Failures.Set(service, failure);
                // The pair names its own data folder, such as "-hub-api Huge", so nothing cached
                // from one failure can spare the next game its request.
                string what = $"{service} {failure}", player = Path.Combine(Folder, what.Replace('/', '-'));
                using (GamePlay play = GamePlay.Start("Meadow", data: player, services: Services.Address, hasSilentServices: failure == Failure.Slow))
                {
                    play.Wait(1);
                    ask?.Invoke(play);
                    play.Wait(2);
                    // Without this, a case in which the service was never asked would pass and
                    // prove nothing.
                    Assert.True(Services.Requests.Any(request => request.Fails == failure && request.Path.StartsWith(service, StringComparison.Ordinal)), $"{what}: nobody asked");
                    Assert.DoesNotContain(play.Messages, static line => line.Level == LogLevel.Exception);
                }
                // Measured after the game has ended and before its folder goes: all files together
                // must stay below ten million bytes.
                Assert.True(Directory.EnumerateFiles(player, "*", SearchOption.AllDirectories).Sum(static file => new FileInfo(file).Length) < 10_000_000, $"{what}: the disk fills");
                Directory.Delete(player, recursive: true);
            }
        // Makes sure that a request was in fact led elsewhere, because Assert.All passes on an
        // empty list.
        Assert.Contains(Services.Requests, static request => request.Path.StartsWith("/elsewhere/config", StringComparison.Ordinal));
        // Only plain GET requests may follow to another place, and none for snapshots, so that
        // nothing a parent typed is carried along in a body.
        Assert.All(Services.Requests.Where(static request => request.Path.StartsWith("/elsewhere", StringComparison.Ordinal)),
            static request => Assert.True(request.Method == "GET" && !request.Path.Contains("snapshots"), $"{request.Method} {request.Path} left its host"));
    }

    /// <summary>
    /// Only opens the page, fills it in and taps the button. It does not wait for an answer, so
    /// callers choose how long to wait or whether to end the game before it comes.
    /// </summary>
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
