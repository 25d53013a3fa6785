/*
 * Joins the catalogue's main page with the pages that lie over it. A game chosen in the more or
 * search page is raised through the main page's GameClicked, which the base layout answers by
 * opening the details. Those pages go through Open, which ties their pictures to the time they are
 * shown; the carousel is filled directly from the details' screenshots.
 */
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>The shop window with the maker's other games.</summary>
public sealed class GamesTab : GamesTabLayout
{
    public GamesTabMainView mainView = null!;
    public GamesTabMoreView moreView = null!;
    public GamesTabImageCarouselView imageCarouselView = null!;
    public GamesTabSearchView searchView = null!;

    protected override GamesTabPage Page => mainView;
    /// <summary>
    /// The order decides what covers what: the details come before the more and search pages, so a
    /// game opened from either lies over it and closing it leads back there.
    /// </summary>
    protected override IReadOnlyList<GamesTabSubView> SubViews => field ??= [imageCarouselView, detailsView, moreView, searchView];

    public override void OnCreated()
    {
        base.OnCreated();
        mainView.MoreGamesButtonClicked.Add(ShowMore);
        mainView.SearchButtonClicked.Add(TryOpenSearchView);
        moreView.GameClicked.Add(mainView.GameClicked.Raise);
        searchView.GameClicked.Add(mainView.GameClicked.Raise);
        detailsView.ScreenshotClicked.Add(clicked => imageCarouselView.Setup(clicked.AllScreenshots, clicked.AllScreenshots.IndexOf(clicked.ClickedScreenshot)));
    }

    /// <summary>The game has all that a list of this kind shows.</summary>
    public static bool GameAssetsValid(GamesTabGame game, GamesTabGroupType type) => type switch
    {
        GamesTabGroupType.All or GamesTabGroupType.Recommended => Has(game.title) && Has(game.large_icon),
        GamesTabGroupType.Top => Has(game.title) && Has(game.large_icon) && Has(game.top_games_image),
        GamesTabGroupType.New => Has(game.title) && Has(game.large_icon) && Has(game.new_games_image),
        _ => true,
    };

    private static bool Has(string text) => !string.IsNullOrWhiteSpace(text);

    /// <summary>
    /// The group's type is read again on unloading, so it must stay the same while the page is
    /// open, or other pictures are released than were loaded.
    /// </summary>
    private void ShowMore(BaseGamesGroup group) => Open(moreView, catalogue => catalogue.LoadMoreGamesViewAssets(group.type),
        catalogue => moreView.Setup(catalogue.GetGamesFromIDs(catalogue.GetGameIDsForGroupType(group.type, fullList: true)).FindAll(game => GameAssetsValid(game, group.type)),
            group.gameViewTemplate, group.iconViewTemplate, group.header.OrNone?.Text ?? "", group.type),
        catalogue => catalogue.UnloadMoreGamesViewAssets(group.type));

    private void TryOpenSearchView()
    {
        // The pattern also fails on null, which is what assets holds while the tab is disabled.
        if (assets is not { IsLoading: false } || searchView.Object.Active || !mainView.Object.Active) return;
        Open(searchView, static catalogue => catalogue.LoadSearchViewGameAssets(), searchView.Setup, static catalogue => catalogue.UnloadSearchViewGameAssets());
    }
}
