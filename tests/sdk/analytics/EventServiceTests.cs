/*
 * Sends events through the whole way from KamoPulse to a service on this machine and reads there
 * what has arrived. Start builds only the objects that events need, on a folder that stays the
 * same within a test, so a second Start is a restart of the same game with its saved data.
 * SetRules lays down what the service wants to hear and Services.Failures makes it fail for a
 * while. Sending happens while the game runs, so tests track, step and only then look at Posts and
 * Records.
 */
using System.Text.Json;
using KamoKIDS;
using KamoKIDS.KamoPulsePackage;
using Services;

namespace Tests;

public sealed class EventServiceTests : WithServices
{
    /// <summary>
    /// Another address than that of the service can be given, to play while it is out of reach.
    /// </summary>
    private GamePlay Start(string? services = null) => GamePlay.Start(data: Path.Combine(Folder, "game"), services: services ?? Services.Address, begin: static () =>
    {
        BasePackageConnector.Init();
        new SceneObject("KamoKIDS").AddComponent<SdkRoot>();
        MainThreadExecutor.Init();
        new SceneObject("KamoTools").AddComponent<KamoTools>();
        new SceneObject("EventService").AddComponent<KamoPulseWrapper>();
    });

    /// <summary>
    /// Has to be called before Start, because the game asks for these rules as its first request to
    /// the service.
    /// </summary>
    private void SetRules(string json)
    {
        string file = Path.Combine(Services.Folder, "events", "config.json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, json);
    }

    /// <summary>
    /// Read anew from the log at each use. It holds failed attempts too; whoever wants only what
    /// the service took must keep those where Fails is null.
    /// </summary>
    private LoggedRequest[] Posts => [.. Services.Requests.Where(static request => request.Path == "/events/api/v1/records")];
    private static IEnumerable<JsonElement> Records(LoggedRequest post) => JsonElement.Parse(post.Body).GetProperty("records").EnumerateArray().Select(static record => record.GetProperty("value"));
    /// <summary>Names and actions of all events that the service has taken.</summary>
    private string[] Arrived => [.. Posts.Where(static post => post.Fails is null).SelectMany(Records).Where(static record => record.GetProperty("ev").GetString() == "balance")
        .Select(static record => record.GetProperty("ep").GetProperty("a").GetString()!)];

    [Fact]
    public void The_service_is_asked_what_it_wants_and_told_in_its_own_form()
    {
        using GamePlay play = Start();
        DefaultEventsTracker.Init();
        // Time enough to fetch the configuration and to send what has waited for it.
        play.Step(40);
        LoggedRequest asked = Services.Requests.First(static request => request.Path.StartsWith("/events", StringComparison.Ordinal));
        Assert.Equal(("GET", "/events/api/v1/config"), (asked.Method, asked.Path));
        Assert.Equal([("bundle_id", "com.kamokids.app.crownlings"), ("app_id", "983"), ("platform", "android"), ("cl", "en-US")], asked.Query.Select(static pair => (pair.Key, pair.Value)));
        // The text is compared as it is, blanks included, up to the time, which differs from run
        // to run. The word about the configuration must be the first record of all.
        Assert.StartsWith("""{"records": [{"value":{"ev":"kamopulse_config","t":""", Posts[0].Body);
        // Single fails if the event was sent twice as well as if it is missing.
        JsonElement first = Posts.SelectMany(Records).Single(static record => record.GetProperty("ev").GetString() == "first_open");
        // Numbers travel as text, and an event without parameters has no "ep" at all instead of an
        // empty one.
        Assert.Equal(("1", "desktop", false), (first.GetProperty("sn").GetString(), first.GetProperty("dt").GetString(), first.TryGetProperty("ep", out _)));
        Assert.Equal("2", SavedData.GetString("kamopulse_first_open_event_sent", null));
        Assert.False(SavedData.HasKey("kamo_pulse_cached_event_first_open"));
    }

    [Fact]
    public void Every_event_arrives_once_and_in_order_through_failures_and_a_restart()
    {
        // Both runs count on with the same number, so a gap, a repeat or a wrong order shows in
        // the list of arrivals.
        int number = 0;
        using (GamePlay play = Start())
        {
            for (int i = 0; i < 130; i++) Track(); // before it is known what is wanted: the newest hundred count
            play.Step(40);
            // One of the hundred places goes to the configuration event, so 99 of the 130 remain:
            // 31 are dropped and 32 to 130 arrive.
            Assert.Equal(Enumerable.Range(32, 99).Select(static one => $"{one}"), Arrived); // and word of the configuration
            Services.Failures.Set("/events", Failure.Error);
            Track();
            play.Step(3);
            Services.Failures.Clear();
            Track();
            play.Step(3);
            // The failed 131 was kept and goes out together with 132, ahead of it.
            Assert.Equal(["131", "132"], Records(Posts[^1]).Select(static record => record.GetProperty("ep").GetProperty("a").GetString()));
            Services.Failures.Set("/events", Failure.Half);
            // Quotes and a backslash test whether the text survives being saved and read again,
            // since 133 and 134 are still unsent when the game ends.
            Track("a \"quoted\" \\ word");
            Track();
            play.Step(5);
        }
        Services.Failures.Clear();
        using (GamePlay play = Start())
        {
            play.Step(40);
            // Number 135 must line up behind those left over from the first run.
            Track();
            play.Step(5);
        }
        // 104 numbers from 32 on end with 135, so nothing was lost or accepted twice.
        Assert.Equal(Enumerable.Range(32, 104).Select(static one => $"{one}"), Arrived);
        Assert.Contains(Posts.Where(static post => post.Fails is null).SelectMany(Records), static record => record.TryGetProperty("ep", out JsonElement about) && about.TryGetProperty("l", out JsonElement label) && label.GetString() == "a \"quoted\" \\ word");

        void Track(string? label = null) => KamoPulse.TrackEvent("balance", null, $"{++number}", label);
    }

    [Fact]
    public void Whoever_reports_an_event_hears_once_what_became_of_it()
    {
        // As the answers below show, "mts" limits how often an event may be sent and "mp" how many
        // parameters it may have, with -1 for no limit. "p" is the share of players who send it: 1
        // takes everyone, -1 no one.
        SetRules("""
            {"defaultEventsEnabled": false, "eventThrottlingEnabled": true, "eventThrottlingWindow": 10, "eventThrottlingThreshold": 5, "maxSessionLength": 30, "customEvents": [
              {"ev": "fine", "en": true, "mts": -1, "mp": -1, "p": 1}, {"ev": "often", "en": true, "mts": -1, "mp": -1, "p": 1}, {"ev": "off", "en": false, "mts": -1, "mp": -1, "p": 1},
              {"ev": "few", "en": true, "mts": -1, "mp": -1, "p": -1}, {"ev": "once", "en": true, "mts": 1, "mp": -1, "p": 1}, {"ev": "bare", "en": true, "mts": -1, "mp": 0, "p": 1}]}
            """);
        using GamePlay play = Start();
        play.Step(40);
        Assert.Equal([SendResult.Success], Track("fine"));
        Assert.Equal([SendResult.SuccessTrimmed], Track("fine", value: 1234.123456789));
        // Seven decimals are kept and the rest is cut off, not rounded, which would have given
        // 1234.1234568.
        Assert.Equal("1234.1234567", Records(Posts[^1]).Single().GetProperty("ep").GetProperty("v").GetString());
        Assert.Equal([SendResult.FailedEventConfigDoesNotExist], Track("unknown"));
        Assert.Equal([SendResult.FailedEventDisabled], Track("off"));
        Assert.Equal([SendResult.FailedEventPercentage], Track("few"));
        Assert.Equal([SendResult.Success, SendResult.FailedEventTrackLimitsReached], [.. Track("once"), .. Track("once")]);
        Assert.Equal([SendResult.FailedParameterCountExceeded], Track("bare", value: 1));
        // The threshold is 5 within a window of 10, so the sixth in a row is held back.
        Assert.Equal([.. Enumerable.Repeat(SendResult.Success, 5), SendResult.FailedThrottleLimitsReached], Enumerable.Range(0, 6).SelectMany(_ => Track("often")));
        List<SendResult> first = [];
        DefaultEvents.TrackFirstOpen(first.Add);
        Assert.Equal([SendResult.FailedEventTypeDisabled], first);
        Services.Failures.Set("/events", Failure.Error);
        Assert.Equal([SendResult.FailedServerError], Track("fine"));
        // One second more than the longest session allowed. The service still fails at this point,
        // so the new answer shows that the event is turned down before anything is sent.
        play.Wait(31);
        Assert.Equal([SendResult.FailedSessionTooLong], Track("fine"));

        // Returns all answers that came within three steps. A callback called twice would give two
        // entries and a silent one none.
        List<SendResult> Track(string name, double? value = null)
        {
            List<SendResult> results = [];
            KamoPulse.TrackEvent(name, null, null, null, value, result => results.Add((SendResult)result));
            play.Step(3);
            return results;
        }
    }

    [Fact]
    public void A_first_open_that_arrives_at_the_second_try_is_not_told_again()
    {
        // Only the records fail; the configuration still arrives, so the event is really sent and
        // refused.
        Services.Failures.Set("/events/api/v1/records", Failure.Error);
        using (GamePlay play = Start())
        {
            DefaultEventsTracker.Init();
            play.Step(40);
            Services.Failures.Clear();
            // Another event sets off the next sending, which takes the waiting first open along.
            DefaultEvents.TrackAppOpen();
            play.Step(5);
        }
        using (GamePlay play = Start())
        {
            DefaultEventsTracker.Init();
            play.Step(40);
        }
        // Failed attempts are left out. The second run calls Init again and must not add another
        // one.
        Assert.Single(Posts.Where(static post => post.Fails is null).SelectMany(Records), static record => record.GetProperty("ev").GetString() == "first_open");
    }

    [Fact]
    public void A_session_is_told_to_its_end()
    {
        using (GamePlay play = Start())
        {
            DefaultEventsTracker.Init();
            play.Wait(7.5f);
            // Tracked just before the game ends, with no step left to send it, so it has to be
            // saved and delivered by the next run.
            new StandInNetwork { title = "Net" }.TrackEvent(AdService.EVENT_CLICK, new AdLocation { keyword = AdLocation.KEYWORD_START }, AdData.TYPE_VIDEO, null, track_to_third_parties: true);
        }
        using (GamePlay play = Start()) play.Step(40);
        // The 7.5 seconds are told as 7, whole seconds cut off. The raw text is compared, so the
        // order of the parameters counts too.
        Assert.Equal(["""{"n":"Net","f":"video","l":"start"}""", """{"t":"7","c":"7"}"""], Posts.Where(static post => post.Fails is null).SelectMany(Records)
            .Where(static record => record.GetProperty("ev").GetString() is "ad_click" or "gameplay_time").Select(static record => record.GetProperty("ep").GetRawText())
            .Distinct()); // what was on its way when the game ended may come twice
    }

    [Fact]
    public void The_frame_rate_is_told_at_the_wanted_minutes_and_once_for_each_place_that_no_tester_looks_at()
    {
        // The places in "tracked_on" are seconds of play. The x between them is no number and must
        // be passed over without losing the 120 behind it.
        SetRules("""
            {"defaultEvents": [
              {"ev": "fps", "en": true, "mts": -1, "mp": -1, "p": 1, "pr": [{"k": "tracked_on", "v": "60; x; 120"}]}, {"ev": "fps_location", "en": true, "mts": -1, "mp": -1, "p": 1}]}
            """);
        using GamePlay play = Start();
        FPSTrackerListener.Init();
        SceneFPSTracker room = new SceneObject("Room").AddComponent<SceneFPSTracker>();
        room.locationName = "Room";
        // While the console is open a measurement must not be reported, or the place would count
        // as done before a player has seen it.
        DebugConsole.console_open = true;
        play.Wait(16);
        DebugConsole.console_open = false;
        // Measured twice, yet the place may appear only once in the list below.
        for (int i = 0; i < 2; i++)
        {
            room.StartMeasuring();
            play.Wait(16);
        }
        // Together with the three times 16 seconds this makes 188, enough to pass both 60 and 120.
        play.Wait(140);
        Assert.Equal(["fps_location Room 60", "fps 60 60 60", "fps 120 60 60"], Posts.SelectMany(Records).Where(static record => record.GetProperty("ev").GetString()!.StartsWith("fps", StringComparison.Ordinal))
            .Select(static record => $"{record.GetProperty("ev")} {string.Join(' ', record.GetProperty("ep").EnumerateObject().Select(static part => part.Value))}"));
    }

    [Fact]
    public void Events_that_are_sent_again_and_again_do_not_fill_the_memory()
    {
        using GamePlay play = Start();
        play.Step(40);
        Services.Failures.Set("/events", Failure.Error);
        // Each failed event stays and is sent again with the next, so the texts grow from round to
        // round and would swell a log that kept them all.
        for (int i = 0; i < 150; i++)
        {
            KamoPulse.TrackEvent("balance", "coins_earned", "MainRoom", null);
            play.Step(2);
        }
        // The lower bound shows that the sending is logged at all, without which the upper one
        // would prove nothing.
        Assert.InRange(SDKDebug.logQueue.Sum(static line => line.Message.Length), 100_000, 1_100_000);
    }

    [Fact]
    public void A_game_keeps_its_number_for_sampling_while_the_service_is_away()
    {
        double known;
        using (GamePlay play = Start())
        {
            play.Step(40);
            // Read while the game still runs, after the configuration has come.
            known = KamoPulseWrapper.UserPercentage;
        }
        // There is no service at this address, so the number can only come from what the first run
        // has saved.
        using (GamePlay play = Start("none"))
        {
            play.Step(5);
            // Compared without tolerance: saving and reading must not change the number in its
            // last digits, or a player could fall on the other side of a share.
            Assert.Equal(known, KamoPulseWrapper.UserPercentage);
        }
    }

    /// <summary>
    /// The sides are 60 and 80 pixels per inch at a density of 100, so the diagonal comes out as
    /// the given inches: 7 gives 420 by 560 and 700 across. A tablet thus begins above 6.5 and at 7
    /// at the latest. The model of the first row and a device that is not held in the hand are
    /// desktops whatever their size.
    /// </summary>
    [Theory]
    [InlineData("sdk_gphone", 5, DeviceType.desktop)]
    [InlineData("Lantern 7", 7, DeviceType.tablet)]
    [InlineData("Lantern 7", 6.5, DeviceType.phone)]
    [InlineData("Desktop computer", 7, DeviceType.desktop, false)]
    public void The_kind_of_device_follows_from_its_size(string model, float inches, DeviceType expected, bool isHandheld = true) =>
        Assert.Equal(expected, DeviceInfo.GetDeviceType(model, inches * 60, inches * 80, 100, isHandheld));
}
