/*
 * Fills the page of one game and passes its taps on as signals. Setup clears a game that is still
 * shown, makes the page active and hands the new game to the four groups. The handlers are added
 * once, in OnCreated, and stay while games come and go. Hiding the page leads through OnDisabled
 * of the base class to Dispose, which empties the groups and forgets the game.
 */
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>All screenshots of the page, in their order, and the one that was tapped.</summary>
public sealed record ScreenshotClickEventArgs(List<Texture> AllScreenshots, Texture ClickedScreenshot);

/// <summary>Everything about one game, and others like it.</summary>
[StepOrder(-698)]
public sealed class GamesTabDetailsView : GamesTabSubView
{
    public ScrollView rootScrollRect = null!;
    public DetailsViewDownloadGroup downloadGroup = null!;
    public DetailsViewScreenshotGroup screenshotGroup = null!;
    public DetailsViewNewContentGroup newContentGroup = null!;
    public BaseGamesGroup recommendedGamesGroup = null!;

    public GamesTabGame? Game { get; private set; }
    public Signal<GamesTabGame> GameClicked { get; } = new();
    public Signal<ScreenshotClickEventArgs> ScreenshotClicked { get; } = new();
    /// <summary>
    /// Not null, so the base class reports the way back under this name before it hides the page.
    /// </summary>
    protected override string ClosedFrom => "details_view";

    public override void OnCreated()
    {
        base.OnCreated();
        recommendedGamesGroup.GameClicked.Add(card => GameClicked.Raise(card.Game!));
        // A view raises its click only with a live texture, so Screenshot is not null here. The
        // textures in the arguments are lent: the screenshot group releases them when it is
        // cleared.
        screenshotGroup.ScreenshotClicked.Add(view => ScreenshotClicked.Raise(new ScreenshotClickEventArgs(screenshotGroup.GetCurrentScreenshots(), view.Screenshot!)));
    }

    public void Setup(GamesTabAssets assets, GamesTabGame game)
    {
        // Needed when one game follows another without the page being hidden; the screenshot group
        // would otherwise add the new pictures behind the old ones.
        if (Game is not null) Dispose();
        Game = game;
        Object.Active = true;
        List<GamesTabGame> similar = assets.GetGamesFromIDs(game.similar_games);
        // A game named among its own likes would only lead to the page that is already open.
        similar.Remove(game);
        recommendedGamesGroup.Setup(similar, SubscriptionLocalizationManager.GetUIValue("recommended_games_header"));
        // If the installed games cannot be told (null), the comparison gives false and the game
        // counts as not installed.
        game.IsInstalled = GameShop.ReadInstalled()?.Contains(game.bundle_id) == true; // no group may have shown it yet
        downloadGroup.Setup(game);
        newContentGroup.Setup(game, SubscriptionLocalizationManager.GetUIValue("new_content_games_header"));
        screenshotGroup.Setup(game, assets);
    }

    public override void Dispose()
    {
        rootScrollRect.Stop();
        rootScrollRect.Content!.AnchoredPosition = Vector2.Zero;
        downloadGroup.Dispose();
        screenshotGroup.Dispose();
        newContentGroup.Dispose();
        recommendedGamesGroup.Dispose();
        recommendedGamesGroup.scrollRect.Stop();
        recommendedGamesGroup.scrollRect.Content!.AnchoredPosition = Vector2.Zero; // the next game has others like it
        // Set before the base class raises OnDispose, so listeners find no game here, and the
        // screenshots are already released.
        Game = null;
        base.Dispose();
    }
}

/// <summary>What the game is, and the way to it.</summary>
public sealed class DetailsViewDownloadGroup : Component
{
    private GamesTabGame? game;

    public GamePicture image = null!;
    public Label title = null!, subtitle = null!, description = null!;
    public BasicButton downloadButton = null!;
    public Label downloadButtonText = null!;
    public Image downloadButtonImage = null!;

    /// <summary>
    /// Added once; it reads the field at the moment of the tap, so it follows the game shown and
    /// does nothing after Dispose.
    /// </summary>
    public override void OnCreated() => downloadButton.OnClick.Add(_ =>
    {
        if (game is not null) GameShop.Open(game, isPlayButton: false);
    });

    public void Setup(GamesTabGame shown)
    {
        game = shown;
        (image.Texture, title.Text, subtitle.Text, description.Text) = (shown.IconTexture, shown.title, shown.subtitle, shown.description);
        GameShop.Label(shown, downloadButtonText, downloadButtonImage);
    }

    /// <summary>
    /// The icon is only let go, not released, because it was taken from the game and not loaded
    /// here.
    /// </summary>
    public void Dispose() => (game, image.Texture) = (null, null);
}

/// <summary>What is new in the game.</summary>
public sealed class DetailsViewNewContentGroup : Component
{
    private GamesTabGame? game;

    public Label groupHeader = null!, eventHeader = null!, eventBody = null!;
    public GamePicture image = null!;
    public Image background = null!;
    public BasicButton tryNowButton = null!;
    public Label tryNowText = null!;

    public override void OnCreated() => tryNowButton.OnClick.Add(_ =>
    {
        if (game is not null) GameShop.OpenLink(game.store_url);
    });

    public void Setup(GamesTabGame shown, string headerText)
    {
        // Picture, title and long description are needed together: a title of blanks alone hides
        // the whole group.
        Object.Active = shown.NewContentTexture.IsAlive && !string.IsNullOrWhiteSpace(shown.new_content_title) && !string.IsNullOrWhiteSpace(shown.new_content_description_long);
        // Leaves before the game is stored, so a hidden group keeps no hold on it.
        if (!Object.Active) return;
        game = shown;
        (groupHeader.Text, image.Texture, eventHeader.Text, eventBody.Text) = (headerText, shown.NewContentTexture, shown.new_content_title, shown.new_content_description_long);
        if (Color.TryParse(shown.new_content_accent_color, out Color accent)) background.Color = tryNowText.Color = accent;
    }

    public void Dispose() => (game, image.Texture) = (null, null);
}
