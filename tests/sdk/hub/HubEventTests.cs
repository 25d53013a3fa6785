/*
 * Checks that analytics events carry the place from which the hub was opened, and that they lose
 * it once the hub is closed. The test opens the hub with a placement, sends events, ends the game
 * and then reads them back from the log.
 */
using System.Text.Json;
using KamoKIDS;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Assets;

namespace Tests;

public sealed class HubEventTests
{
    [Fact]
    public void Events_tell_from_where_the_hub_was_opened_until_it_closes()
    {
        string log = Path.GetTempFileName();
        // The block ends the game before its log is read and deleted.
        using (GamePlay play = GamePlay.Start(scene: "Meadow", log: log))
        {
            play.Step(2);
            SubscriptionRoot.Open(ContentTabType.None, SubscriptionButtonPlacement.intro, "rootButton");
            play.Wait(1);
            GamesTabGame game = new() { app_id = 12, bundle_id = "com.example.bears" };
            SubscriptionKamoPulseAnalytics.ClickedDownload(game, isStoreLink: true, isPlayButton: false);
            SubscriptionKamoPulseAnalytics.OpenedGameCard("12", "Top");
            SubscriptionKamoPulseAnalytics.ClickedDownload(game, isStoreLink: false, isPlayButton: true);
            SubscriptionRoot.Close(null, sendPlayButtonEvent: false);
            SubscriptionKamoPulseAnalytics.KamojamTabSimple("shown");
            // Both downloads leave a tracker for the same bundle. The first came before a game
            // card was opened and has an empty "s", the second carries the card's "Top". Sorting
            // makes their order irrelevant.
            Assert.Equal(["", "Top"], KamoTools.GetInstallTrackerByTarget("com.example.bears")!
                .Select(static tracker => JsonDocument.Parse(tracker.referrer!).RootElement.GetProperty("s").GetString()).Order());
        }
        // A key that is missing or null becomes "-", which keeps it apart from a value that was
        // sent empty.
        string[][] told = [.. File.ReadLines(log).Where(static line => line.Contains("\"kmc\"", StringComparison.Ordinal)).Select(static line => JsonDocument.Parse(line).RootElement)
            .Select(static told => new[] { "action", "label", "placement", "subPlacement" }.Select(key => told.TryGetProperty(key, out JsonElement value) ? value.GetString() ?? "-" : "-").ToArray())];
        File.Delete(log);
        Assert.Contains(["clicked_download", "store_link", "intro", "rootButton"], told);
        Assert.Contains(["play_button_click", "ios_native", "intro", "rootButton"], told);
        // After closing, the placement is "none" and the sub-placement is not sent at all.
        Assert.Equal(["shown", "", "none", "-"], told[^1]);
    }
}
