/*
 * Shows the screenshots of one game and gives them back when the row is cleared. Setup either
 * fills the row at once or puts out empty places and waits for the game's loading event, after
 * which Fill turns places into pictures. Views no longer needed wait in a queue, and Take hands
 * them out before it copies the template. A view owns its texture until its Dispose releases it,
 * so whoever borrows textures from here must let go of them before then. Dispose belongs before
 * the next Setup, which does not clear the old row.
 */
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.Popups;

namespace KamoKIDS.Subscription.UI;

/// <summary>The row of a game's screenshots. While they are on their way, empty ones keep their places.</summary>
public sealed class DetailsViewScreenshotGroup : Component
{
    private const int PLACEHOLDERS = 5;
    private const string FILM = ".avi";

    private readonly List<GameScreenshotView> views = [];
    private readonly Queue<GameScreenshotView> pooled = [];
    private GamesTabGame? game;
    private GamesTabAssets? assets;

    public ScrollView scrollRect = null!;
    public Template screenshotViewTemplate = null!;

    public Signal<GameScreenshotView> ScreenshotClicked { get; } = new();

    /// <summary>
    /// Empty places hold null and fall out here, so the list can be shorter than the row.
    /// </summary>
    public List<Texture> GetCurrentScreenshots() => [.. views.Select(static view => view.Screenshot).OfType<Texture>()];

    public void Setup(GamesTabGame shown, GamesTabAssets catalogue)
    {
        (game, assets, Object.Active) = (shown, catalogue, true);
        if (!shown.ScreenshotZipLoading)
        {
            Fill(isLoading: false);
            return;
        }
        for (int i = 0; i < PLACEHOLDERS; i++) Take().Setup(null);
        shown.ScreenshotZipLoadingChanged += Fill;
    }

    public void Dispose()
    {
        scrollRect.Stop();
        scrollRect.Content!.AnchoredPosition = Vector2.Zero;
        foreach (GameScreenshotView view in views) Park(view);
        views.Clear();
        // A zip still on its way would otherwise call Fill when game and assets are already null.
        if (game is not null) game.ScreenshotZipLoadingChanged -= Fill;
        (game, assets) = (null, null);
    }

    private void Fill(bool isLoading)
    {
        if (isLoading) return;
        // One answer is enough. Straight from Setup no handler was added, and removing an absent
        // one does nothing.
        game!.ScreenshotZipLoadingChanged -= Fill;
        int count = 0;
        List<string> files = assets!.ScreenshotAssets?.GetScreenshotAssetPaths(game) ?? [];
        // Places are used up first: of 7 pictures, five go into the 5 places and two into views
        // newly taken; of 3, the last two places are parked below. Films and files that give no
        // texture take no place.
        foreach (string path in files)
            if (!path.EndsWith(FILM, StringComparison.Ordinal) && SubscriptionAssetLoader.LoadTexture(path) is { } screenshot) (count++ < views.Count ? views[count - 1] : Take()).Setup(screenshot);
        // Backwards, so that RemoveAt shifts no index still to come.
        for (int i = views.Count - 1; i >= count; i--)
        {
            Park(views[i]);
            views.RemoveAt(i);
        }
        // After the loop, because a view's Setup clears its film. With no film Find gives null,
        // which keeps the sign off.
        if (count > 0) views[0].ShowFilm(files.Find(static path => path.EndsWith(FILM, StringComparison.Ordinal)));
        Object.Active = count > 0;
    }

    private GameScreenshotView Take()
    {
        if (!pooled.TryDequeue(out GameScreenshotView? view))
        {
            view = screenshotViewTemplate.Copy(scrollRect.Content).GetComponent<GameScreenshotView>()!;
            // Only for a new copy: a parked view keeps this handler, and a second one would report
            // a tap twice.
            view.Clicked.Add(ScreenshotClicked.Raise);
        }
        view.Object.Active = true;
        // Parked views remain children of the same content, so a reused one has to be moved behind
        // those in use.
        view.Transform.SiblingIndex = views.Count;
        views.Add(view);
        return view;
    }

    private void Park(GameScreenshotView view)
    {
        view.Dispose();
        view.Object.Active = false;
        pooled.Enqueue(view);
    }
}

/// <summary>One screenshot, which it owns, or an empty place that waits for it. The first one may lead to the game's film.</summary>
public sealed class GameScreenshotView : Component
{
    private string? film;

    public RectTransform root = null!;
    public GamePicture image = null!;
    public BasicButton button = null!;
    /// <summary>Moves while the screenshot is missing.</summary>
    public SceneObject loadingAnimation = null!, filmSign = null!;
    public float defaultRootWidth = 500;

    public Texture? Screenshot { get; private set; }
    public Signal<GameScreenshotView> Clicked { get; } = new();

    public override void OnCreated() => button.OnClick.Add(_ =>
    {
        if (film is not null) FullscreenVideoPopup.Open(film);
        else if (Screenshot.IsAlive) Clicked.Raise(this);
    });

    public void Setup(Texture? screenshot)
    {
        Screenshot = image.Texture = screenshot;
        // Missing settings fail the pattern too. ShowFilm can still switch the button on
        // afterwards.
        button.Enabled = button.clickScaleAnimation.Enabled = screenshot.IsAlive && SubscriptionDataConfig.settings is { game_details_view_large_screenshots_enabled: true };
        // Comes after Screenshot is set, since PreferredSize reads it.
        root.SetSize(0, PreferredSize().X);
        loadingAnimation.Active = !screenshot.IsAlive;
        ShowFilm(null);
    }

    public void ShowFilm(string? file)
    {
        film = file;
        filmSign.Active = file is not null;
        if (file is not null) button.Enabled = button.clickScaleAnimation.Enabled = true;
    }

    /// <summary>
    /// Keeps the picture's shape at the root's height: a 1600 x 900 texture at height 270 becomes
    /// 480 wide.
    /// </summary>
    public Vector2 PreferredSize() => new(Screenshot.IsAlive ? Screenshot.Size.X / Screenshot.Size.Y * root.Size.Y : defaultRootWidth, root.Size.Y);

    public void Dispose()
    {
        image.Texture = null;
        // Parking and destruction both lead here; the second call finds null and releases nothing.
        Screenshot.OrNone?.Release();
        Screenshot = null;
    }

    public override void OnDestroyed() => Dispose();
}
