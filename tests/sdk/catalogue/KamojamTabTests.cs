/*
 * Opens the KamoJam tab, which shows a page from the service, and checks what the page asks for,
 * how it is laid out and what it may cause outside itself. Start returns as soon as the tab
 * exists, which can be before its page has come, so each test waits for what it needs. Entries
 * about the tab are read from the log after the game has ended.
 */
using KamoKIDS;
using KamoKIDS.IABrowser;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Popups;
using Services;

namespace Tests;

public sealed class KamojamTabTests : WithServices
{
    private string Log => Path.Combine(Folder, "log");

    private GamePlay Start()
    {
        GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"), log: Log);
        play.Wait(1);
        SubscriptionRoot.Open(ContentTabType.KamoJam);
        play.Until("object KamojamTab");
        return play;
    }

    /// <summary>
    /// Reads the log anew at each use and keeps only this panel's lines, in the order they were
    /// written.
    /// </summary>
    private string[] Told => [.. File.ReadLines(Log).Where(static line => line.Contains("\"panel\":\"KamoJam\"", StringComparison.Ordinal))];

    [Fact]
    public void The_page_knows_who_looks_and_leads_to_the_other_games()
    {
        using (GamePlay play = Start())
        {
            play.Wait(2.5f);
            IReadOnlyDictionary<string, string> query = Services.Requests.First(static request => request.Path == "/jam/android").Query;
            Assert.Equal(("983", "landscape"), (query["app_id"], query["orientation"]));
            // The last button among the page's parts is the one expected to lead to the games tab.
            SceneObject.FindAll<PagePart>().Last(static part => part.isButton).OnPointerClick(new Pointer());
            play.Until("object GamesTab");
        }
        Assert.Contains("\"open\"", Told[0]);
        // Going to another tab has to count as closing this one.
        Assert.Contains("\"close\"", Told[1]);
    }

    [Fact]
    public void The_page_does_not_hide_that_another_tab_is_awaited_or_cannot_be_reached()
    {
        // Set before the start so that the games tab cannot get its media and ends in the
        // unavailable view.
        Services.Failures.Set("/hub/media", Failure.Away);
        using GamePlay play = Start();
        play.Until("object Subview");
        SubscriptionRoot.Open(ContentTabType.Games);
        play.Step(5);
        // The page must be hidden both while the other tab is awaited and, below, once that has
        // failed; going back shows it again.
        Assert.False(play.Object("Subview").Active);
        play.Until("object TabUnavailableView");
        play.Step(5);
        Assert.False(play.Object("Subview").Active);
        play.Do("back");
        play.Until("object Subview");
    }

    [Fact]
    public void Pictures_that_come_behind_a_dialog_have_their_size_when_the_page_is_seen()
    {
        using GamePlay play = Start();
        // Opened before the pictures have arrived, so they load while the page is covered.
        SuggestSignInPopup.Open();
        play.Wait(2);
        play.Do("back");
        play.Wait(1);
        RawImage picture = SceneObject.FindAll<PagePart>().First(static part => part.picture.IsAlive).picture!;
        // The width on screen divided by the texture's width gives the drawn size of one pixel; a
        // picture laid out without its size would miss it.
        Assert.Equal(Image.DRAWN_PIXEL, picture.RectTransform.Size.X / picture.Texture!.Width, 0.01f);
    }

    [Fact]
    public void The_page_fills_its_place_when_the_window_was_turned_behind_a_dialog()
    {
        using GamePlay play = Start();
        play.Wait(1);
        SuggestSignInPopup.Open();
        play.Wait(1);
        // The window becomes upright while the dialog covers the page, so the page has to catch up
        // once it is seen again.
        Screen.Resize(960, 1040);
        play.Wait(1);
        play.Do("back");
        play.Wait(1);
        Rect page = Canvases.PixelsOf(play.Find<PageReader>("Subview").scroll.RectTransform), place = Canvases.PixelsOf((RectTransform)play.Find<UIWebView>().Transform);
        // Adds the distances of two opposite corners. One pixel off both ways at each corner gives
        // about 1.41 + 1.41 = 2.83, just inside the limit.
        Assert.InRange((page.Min - place.Min).Length() + (page.Max - place.Max).Length(), 0, 3); // whole pixels
    }

    /// <summary>
    /// Only open_appstore with an https address opens something. A file address, a missing address,
    /// an unknown command and text that is no JSON must all do nothing.
    /// </summary>
    [Theory]
    [InlineData("""{"command": "open_appstore", "arguments": {"url": "https://a.example/b"}}""", true), InlineData("""{"command": "open_appstore", "arguments": {"url": "file:///etc/passwd"}}""", false)]
    [InlineData("""{"command": "open_appstore"}""", false), InlineData("""{"command": "open_file", "arguments": {"url": "https://a.example/b"}}""", false), InlineData("no command", false)]
    public void Nothing_but_its_commands_gets_out_of_the_page(string message, bool opens)
    {
        using (GamePlay play = Start())
        {
            ((IKamoInAppBrowserListener)KamoInAppBrowser.instance).OnBrowserJSCallback(message);
            play.Wait(0.5f);
        }
        Assert.Equal(opens, File.ReadAllText(Log).Contains("\"outside\"", StringComparison.Ordinal));
    }

    [Fact]
    public void Without_a_page_the_tab_says_what_will_come()
    {
        // Has to be written before the game starts, since this is where the tab learns that there
        // is no page.
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Services.Folder, "hub")).FullName, "games_data.json"), """{"version": "9.0", "settings": {"kamojam_enabled": false} }""");
        using (GamePlay play = Start())
        {
            Assert.True(play.Object("KamojamTab/ComingSoon").Active);
            play.Wait(2.3f);
            play.Tap("Content/AllGames");
            // The tap only begins to load the games tab; closing at once means that this tab is
            // the one that ends.
            Assert.Equal(ContentTabType.Games, SubscriptionRoot.LoadingTab);
            SubscriptionRoot.Close(null, sendPlayButtonEvent: true);
        }
        string told = Assert.Single(Told);
        Assert.Contains("\"close\"", told);
        // The 2.3 seconds waited above appear as a whole number.
        Assert.Contains("\"2\"", told);
    }
}
