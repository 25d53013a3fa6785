/*
 * Checks that an ad requested through AdViewer is answered once, whether or not an ad can be
 * shown, and that an ad broken off earns nothing. Two tests put a StandInNetwork behind the
 * viewer, and one of them ends its ads by calling AdCompleted itself. Two more tap through the
 * popups of a gallery scene and end the ad by tapping "BreakOff" or "WatchToTheEnd". The last one
 * runs three sessions on the same data folder to see which counts survive a restart. What is
 * counted is read back from AnalyticsTrackerPersistentData.
 */
using Analytics;
using KamoKIDS;

namespace Tests;

public sealed class AdViewerTests
{
    /// <summary>
    /// Holds the answers in the order in which they arrive, so the comparisons check order as well
    /// as number. xUnit makes a new instance for each test, so it starts empty.
    /// </summary>
    private readonly List<string> answers = [];

    /// <summary>
    /// The name serves twice: it labels the answer, and as last argument it becomes the key under
    /// which a watched ad is counted, as "first" is below.
    /// </summary>
    private void Ask(string name) => AdViewer.TryPlayAdRewarded(AdLocation.KEYWORD_MOVIE_THEATER, isWatched => answers.Add($"{name} {isWatched}"), name);
    /// <summary>
    /// The two names end up in the key of the interstitial count: "Jumper" and "MainRoom" give
    /// "from Jumper to MainRoom".
    /// </summary>
    private void Leave(string name) => AdViewer.TryPlayAdInterstitial(() => answers.Add($"{name} left"), name, "MainRoom");

    [Fact]
    public void Without_an_ad_everybody_is_answered_at_once()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        play.Wait(0.2f);
        // No network has been started yet. No step is played between the requests and the check,
        // so both callbacks have to run inside the calls themselves.
        Ask("dress");
        Leave("MakeUp");
        Assert.Equal(["dress False", "MakeUp left"], answers);
        Assert.True(GlobalMessage.IsActive());

        StandInNetwork network = new();
        network.Start(play);
        // First pass: the network has nothing to show and its ads are marked empty. Second pass:
        // the ads claim to be loaded, but the network is broken. Either way the player must get
        // her answer within the call.
        foreach (bool isEmpty in new[] { true, false })
        {
            answers.Clear();
            (network.IsEmpty, network.IsBroken) = (isEmpty, !isEmpty);
            foreach (AdData ad in network.ads) ad.state = network.IsEmpty ? AdData.STATE_EMPTY : AdData.STATE_LOADED;
            Leave("DressUp");
            Ask("shoes");
            Assert.Equal(["DressUp left", "shoes False"], answers);
            // A failed ad must not switch the ad service off for the requests that follow.
            Assert.Equal(AdServices.STATE_ENABLED, AdServices.state);
        }
    }

    [Fact]
    public void Every_request_gets_one_answer_also_those_made_while_an_ad_plays_or_in_an_answer()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        play.Wait(0.2f);
        StandInNetwork network = new();
        network.Start(play);
        // Its callback records nothing under "first" but asks for the next ad from inside the
        // answer, so the viewer must be ready for a new request by the time it answers.
        AdViewer.TryPlayAdRewarded(AdLocation.KEYWORD_MOVIE_THEATER, _ => Ask("second"), "first");
        // The first ad is still playing, so these two cannot have one and are answered on the
        // spot, ahead of the first.
        Ask("meanwhile");
        Leave("Runner");
        Assert.Equal(["meanwhile False", "Runner left"], answers);

        // Ends the first ad. The step lets its answer run, which starts the ad for "second", and
        // the later AdCompleted(false) breaks that one off.
        network.AdCompleted(true);
        network.AdCompleted(true); // says it twice
        play.Step();
        network.AdCompleted(false);
        play.Step();
        // With this value the request from "Jumper" does get an ad: during the second that follows
        // no fourth answer arrives, and it comes after AdCompleted.
        AdServices.forced_ads_timeout = -1;
        Leave("Jumper");
        play.Wait(1);
        // Index 2 because "meanwhile" and "Runner" came first and "first" adds no line of its own.
        // A count of 3 also shows that the doubled report did not bring a second answer.
        Assert.Equal("second False", answers[2]);
        Assert.Equal(3, answers.Count);
        network.AdCompleted(true);
        play.Step(2);
        Assert.Equal("Jumper left", answers[3]);
        // "first" was reported as completed twice but may count once.
        Assert.Equal((1, 1), (AnalyticsTrackerPersistentData.LoadedData.GetRewardedAdsWatched()["first"], AnalyticsTrackerPersistentData.LoadedData.GetInterstitialAdsWatched()["from Jumper to MainRoom"]));
    }

    [Fact]
    public void A_broken_off_ad_leaves_its_popup_open_and_a_watched_one_pays()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        play.Wait(0.2f);
        play.Tap("Ads");
        play.Tap("CoinsBar/More");
        play.Wait(1); // the next ad is ready
        // The check at the top of the second pass is the one that proves the popup stayed open
        // after the broken-off ad. Swapping the two ends would leave nothing to tap in the second
        // pass.
        foreach (string end in new[] { "BreakOff", "WatchToTheEnd" })
        {
            Assert.True(play.Find<GalleryPopups>().watchAdPopup.IsOpen);
            Vector2 button = Canvases.PixelsOf((RectTransform)play.Object("WatchAdPopup/Content/WatchButton").Transform).Center;
            // Both fingers are down before either is lifted, so two clicks can reach the same
            // button almost together.
            foreach (int finger in new[] { 1, 2 }) Touches.Press(finger, button);
            play.Step();
            foreach (int finger in new[] { 1, 2 }) Touches.Release(finger, button);
            play.Wait(0.2f);
            // A request that gets no ad brings up the global message, as the first test shows. Its
            // absence means that the second click was swallowed before it became a request.
            Assert.False(GlobalMessage.IsActive()); // the second finger asked for no other ad
            play.Do("back"); // nobody leaves what lies behind an ad
            play.Tap(end);
            play.Wait(1); // the next ad is ready, the coins have landed
        }
        Assert.False(play.Find<GalleryPopups>().watchAdPopup.IsOpen);
        Assert.Equal("50", play.Find<CoinsBar>().text.Text);
    }

    [Fact]
    public void An_egg_counts_the_ads_that_were_watched_for_it_to_the_end()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryPopups");
        play.Wait(0.2f);
        play.Tap("Ads");
        GalleryPopups gallery = play.Find<GalleryPopups>();
        // Rose gets three ads, one of them broken off, and unicorn gets one, which makes the
        // expected counts 2 and 1. Unicorn stands between the others so that a count kept for the
        // wrong egg would show.
        foreach ((PrincessType kind, string end) in new[] { (PrincessType.rose, "BreakOff"), (PrincessType.rose, "WatchToTheEnd"), (PrincessType.unicorn, "WatchToTheEnd"), (PrincessType.rose, "WatchToTheEnd") })
        {
            gallery.egg.princessType = kind;
            gallery.egg.timer.SetSkipMinutes(0); // an ad brings hours, and nobody is offered one for an egg that hatches
            play.Wait(0.6f); // the next ad is ready
            gallery.ShowSkipEgg();
            play.Wait(0.5f);
            play.Tap("SkipEggTimePopup/Content/WatchButton");
            play.Wait(0.2f);
            play.Do("back"); // nobody leaves what lies behind an ad
            play.Tap(end);
            play.Wait(0.5f);
        }
        Assert.Equal((2, 1), (AnalyticsTrackerPersistentData.GetWatchedAdsCountForEggHatching(PrincessType.rose), AnalyticsTrackerPersistentData.GetWatchedAdsCountForEggHatching(PrincessType.unicorn)));
        // Resetting rose must leave the count of unicorn alone.
        AnalyticsTrackerPersistentData.ResetAdsWatchCountForEgg(PrincessType.rose);
        Assert.Equal((0, 1), (AnalyticsTrackerPersistentData.GetWatchedAdsCountForEggHatching(PrincessType.rose), AnalyticsTrackerPersistentData.GetWatchedAdsCountForEggHatching(PrincessType.unicorn)));
    }

    [Fact]
    public void The_next_session_reports_what_was_watched_and_keeps_what_was_watched_for_eggs()
    {
        // The folder carries the saved data from one session to the next. Both later sessions log
        // to the same path, so the last check holds only if a session begins its log anew.
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName, log = Path.Combine(folder, "log");
        using (GamePlay play = GamePlay.Start(scene: "GalleryPopups", data: folder))
        {
            play.Wait(0.2f);
            AnalyticsTrackerPersistentData.AddWatchedRewardedAd("dress_up");
            AnalyticsTrackerPersistentData.AddWatchedRewardedAd("dress_up");
            AnalyticsTrackerPersistentData.AddWatchedAdForEggHatching(PrincessType.rose);
            // Two ads under the same name add up to 2, and groups in which nothing happened are
            // stored as null. The test calls no save itself: adding must already have written the
            // data.
            Assert.Equal("""{"CoinsEarned":null,"EggAdsWatchedCount":{"rose":1},"RewardedAdsWatched":{"dress_up":2},"InterstitialAdsWatched":null,"InGameAdsClicked":null}""",
                SavedData.GetJSON(AnalyticsTrackerPersistentData.SAVED_DATA_KEY, null));
        }
        using (GamePlay play = GamePlay.Start(data: folder, log: log))
        {
            play.Wait(0.2f); // nobody has earned or watched anything yet
            // The second session reports what the first one counted, in a single line.
            Assert.Single(Log(), static line => line.Contains("rewarded_ads_per_session") && line.Contains("session_1"));
        }
        using (GamePlay play = GamePlay.Start(data: folder, log: log))
        {
            play.Wait(0.2f);
            Assert.DoesNotContain(Log(), static line => line.Contains("rewarded_ads_per_session"));
            Assert.Equal(1, AnalyticsTrackerPersistentData.GetWatchedAdsCountForEggHatching(PrincessType.rose));
            // The report has used up the rewarded counts, whereas the egg count lives on until it
            // is reset for that egg.
            Assert.Empty(AnalyticsTrackerPersistentData.LoadedData.GetRewardedAdsWatched());
        }
        Directory.Delete(folder, recursive: true);

        // Closes the event log before the file is read, so that its lines are there. The method
        // has no yield, so the closing happens at the call, although File.ReadLines reads lazily.
        IEnumerable<string> Log()
        {
            EventLog.Close();
            return File.ReadLines(log);
        }
    }
}
