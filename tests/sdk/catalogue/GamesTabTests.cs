/*
 * Opens the games tab in a running game and handles it as a parent would, with drags, taps,
 * resizes and the back command. Start launches the game and calls Open, which some tests call
 * again after closing the tab in the same game. Results are read from the live views, or from the
 * log once the game has ended. The test of scroll reports starts its game itself because it needs
 * another layout of the tab.
 */
using System.Text.Json;
using KamoKIDS;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.UI;

namespace Tests;

/// <summary>A parent looks at the maker's other games.</summary>
public sealed class GamesTabTests : WithServices
{
    private string Log => Path.Combine(Folder, "log");

    private GamePlay Start()
    {
        GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"), log: Log);
        play.Wait(1);
        Open(play);
        return play;
    }

    /// <summary>
    /// The column can exist before the page has settled, hence two more seconds after it is found.
    /// Needs a running game.
    /// </summary>
    private static void Open(GamePlay play)
    {
        SubscriptionRoot.Open(ContentTabType.Games);
        play.Until("object Column/Top");
        play.Wait(2);
    }

    /// <summary>
    /// X falls as the row is dragged to the left, and Y grows as the page is dragged upwards.
    /// </summary>
    private static Vector2 PlaceOf(GamePlay play, string content) => play.Find<RectTransform>(content).AnchoredPosition;

    [Fact]
    public void A_drag_moves_the_row_or_the_page_whatever_it_does_later()
    {
        using GamePlay play = Start();
        // 300 sideways against 30 upwards: the row takes the whole drag, and the page must stay at
        // exactly 0.
        play.Do("drag 900 250 to 600 220 in 0.3");
        Assert.True(PlaceOf(play, "Top/Window/Cards").X < -100);
        Assert.Equal(0, PlaceOf(play, "Main/Window/Column").Y);
        // Lets the row come to rest, so that the exact comparison below measures the second drag
        // alone.
        play.Wait(1);
        float row = PlaceOf(play, "Top/Window/Cards").X;
        // 240 upwards against 40 sideways, so this time the page moves and the row keeps its
        // place.
        play.Do("drag 600 300 to 640 60 in 0.3");
        Assert.True(PlaceOf(play, "Main/Window/Column").Y > 100);
        Assert.Equal(row, PlaceOf(play, "Top/Window/Cards").X);
    }

    [Fact]
    public void The_way_to_a_game_in_the_shop_is_remembered()
    {
        using (GamePlay play = Start())
        {
            // Taken before the tap, since the install is looked up below by this game's bundle_id.
            GamesTabGame game = play.Find<TopGameView>().Game!;
            play.Tap("Top/Window/Cards/BannerCard");
            play.Wait(1);
            play.Tap("Sheet/DownloadButton");
            InstallTrackerData install = Assert.Single(KamoTools.GetInstallTrackerByTarget(game.bundle_id)!);
            // The whole text is compared, so the order of the keys matters, and both test ids
            // stand in it as bare numbers.
            Assert.Equal($$"""{"t":"games_tab","s":"Top","ab_test_id":{{ABTesting.test_id}},"ab_test_variant_id":{{ABTesting.variant_id}}}""", install.referrer);
            play.Do("back");
            play.Wait(0.2f);
            Assert.True(play.Find<GamesTabMainView>().Object.Active);
        }
        string told = File.ReadAllText(Log);
        Assert.Contains("clicked_download", told);
        Assert.Contains("https://kamokids.example/games/", told);
    }

    [Fact]
    public void A_large_screenshot_fits_whatever_becomes_of_the_window()
    {
        using GamePlay play = Start();
        play.Tap("Top/Window/Cards/BannerCard");
        play.Wait(1);
        // Single also demands that exactly one still picture is loaded; views with the film sign
        // are left out because they lead to a video.
        GameScreenshotView other = SceneObject.FindAll<GameScreenshotView>().Single(static view => view.Screenshot.IsAlive && !view.filmSign.Active);
        // Raising the event directly works wherever the picture lies, even where a tap could not
        // reach it.
        other.Clicked.Raise(other);
        // The shapes run from nearly square, 1280 to 1000, to very wide, 1680 to 720.
        foreach (string size in (string[])["1024x768", "1680x720", "1280x1000"])
        {
            play.Do($"resize {size}");
            play.Step();
            // The picture in the middle of the carousel is recognised by its scale, the largest of
            // all.
            Rect picture = Canvases.PixelsOf(SceneObject.FindAll<ImageCarouselChildView>().MaxBy(static view => view.Root.LocalScale.X)!.Root);
            Rect room = Canvases.PixelsOf(play.Find<GamesTabImageCarouselView>().dynamicContainer);
            // The centre may be off by one pixel, and the picture must be narrower than its room;
            // the size is passed along to name the failing window.
            Assert.Equal(room.Center.X, picture.Center.X, 1f);
            Assert.True(picture.Width < room.Width, size);
        }
    }

    [Fact]
    public void In_an_upright_window_the_list_lies_above_the_menu_whatever_became_of_the_window_during_play()
    {
        using GamePlay play = Start();
        play.Do("resize 600x1000");
        play.Wait(1);
        SubscriptionRoot.Close(null, sendPlayButtonEvent: true);
        play.Wait(1);
        // The width changes while the tab is closed, so the reopened tab has to place itself by
        // the present window and not by what it last knew.
        play.Do("resize 620x1000");
        Open(play);
        Assert.Equal(BaseNavigationBar.Size, play.Find<RectTransform>("SubscriptionRoot/Tabs").OffsetMin.Y);
    }

    [Fact]
    public void A_list_reports_how_far_down_a_parent_came()
    {
        // The setting chooses the layout with one long list, whose objects differ from those Open
        // waits for.
        using (GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"), log: Log,
            settings: new Dictionary<string, string> { ["hub.games"] = nameof(GamesTabOneSelection) }))
        {
            play.Wait(1);
            SubscriptionRoot.Open(ContentTabType.Games);
            play.Until("object ShopGrid/Window/Cards/GameCard");
            play.Wait(1);
            play.Do("drag 500 150 to 500 700 in 0.3"); // over the upper end
            play.Wait(1);
            // Zero is the lower end, reached in one jump, so all four marks are passed at once.
            play.Find<GamesTabOneSelectionMainView>().rootScrollRect.NormalizedPosition = Vector2.Zero;
            play.Wait(1);
        }
        JsonElement[] told = [.. File.ReadLines(Log).Where(static line => line.Contains("tab_scrolled", StringComparison.Ordinal)).Select(static line => JsonDocument.Parse(line).RootElement)];
        Assert.Equal(["25", "50", "75", "95"], told.Select(static step => step.GetProperty("label").GetString()));
        // One report a frame: four marks lie three frames apart from first to last, for example
        // 100 and 103.
        Assert.Equal(3, told[3].GetProperty("frame").GetInt64() - told[0].GetProperty("frame").GetInt64());
    }

    [Fact]
    public void Every_page_gives_its_pictures_back()
    {
        using GamePlay play = Start();
        GamesTabAssets catalogue = SubscriptionAssets.gamesTab!;
        // The first round also visits the film and then closes everything at once; the later two
        // go back page by page before closing.
        for (int i = 0; i < 3; i++)
        {
            TopGamesGroup top = play.Find<TopGamesGroup>();
            // A doubled tap must not fill the page twice, or the count below would exceed
            // top_games_full.
            for (int taps = 0; taps < 2; taps++) top.MoreGamesClicked.Raise(top);
            play.Wait(0.5f);
            Assert.Equal(catalogue.top_games_full.Length, play.Find<GamesTabMoreView>().GetComponentsInChildren<TopGameView>().Count());
            play.Tap("Column/BannerCard");
            play.Wait(1);
            if (i == 0)
            {
                play.Tap("Strip/Screenshot"); // the first one leads to the film
                play.Wait(2);
                Assert.True(play.Find<FullscreenVideoPopup>().videoPlayer.IsPlaying);
                play.Do("back");
                play.Wait(1);
            }
            GameScreenshotView other = SceneObject.FindAll<GameScreenshotView>().Single(static view => view.Screenshot.IsAlive && !view.filmSign.Active);
            other.Clicked.Raise(other);
            play.Wait(0.7f);
            if (i > 0) // one page after the other, or all at once
                for (int pages = 0; pages < 3; pages++) play.Do("back");
            SubscriptionRoot.Close(null, sendPlayButtonEvent: true);
            play.Wait(0.5f);
            // Checked for all apps, since a single picture still held by some page would stay
            // alive here.
            Assert.All(catalogue.apps, static game => Assert.False(game.IconTexture.IsAlive || game.TopGamesTexture.IsAlive || game.NewGamesTexture.IsAlive || game.NewContentTexture.IsAlive));
            Open(play);
        }
    }
}
