using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>What all layouts of the catalogue's tab have: a main page, and the page of one game over it.</summary>
public abstract class GamesTabLayout : Component, IGamesTab
{
    public GamesTabDetailsView detailsView = null!;

    /// <summary>The catalogue in use while the tab is shown.</summary>
    protected GamesTabAssets? assets { get; private set; }
    protected abstract GamesTabPage Page { get; }
    /// <summary>The pages that open over the main one, the foremost first.</summary>
    protected virtual IReadOnlyList<GamesTabSubView> SubViews => field ??= [detailsView];

    public override void OnCreated()
    {
        Page.GameClicked.Add(ShowDetails);
        detailsView.GameClicked.Add(ShowDetails);
        Page.EnabledStateChaged.Add(ShowOrHidePage);
        foreach (GamesTabSubView view in SubViews)
        {
            view.Object.Active = false;
            view.EnabledStateChaged.Add(ShowOrHidePage);
        }
    }

    public override async void OnEnabled()
    {
        Page.Object.Active = true;
        if (SubscriptionAssets.gamesTab is not { } catalogue) return;
        assets = catalogue;
        await catalogue.LoadMainPageAssets();
        if (this.IsAlive && assets == catalogue) Page.Setup(catalogue);
    }

    public override void OnDisabled()
    {
        foreach (GamesTabSubView view in SubViews) view.Object.Active = false;
        Page.Dispose();
        assets?.UnloadMainPageAssets();
        assets = null;
    }

    public void OpenGameDetailView(int appId)
    {
        if (SubscriptionAssets.gamesTab?.GetGameByAppID(appId) is { } game) ShowDetails(game);
        else KamoLogger.Log($"Couldn't find game by app id '{appId}'");
    }

    /// <summary>Opens a page as soon as its pictures are there, and releases them when it is cleared.</summary>
    protected async void Open(GamesTabSubView view, Func<GamesTabAssets, Task> load, Action<GamesTabAssets> show, Action<GamesTabAssets> unload)
    {
        if (assets is not { } catalogue) return;
        await load(catalogue);
        if (!this.IsAlive || assets != catalogue) // the parent has gone elsewhere
        {
            unload(catalogue);
            return;
        }
        show(catalogue);
        if (view.Object.Active) view.OnDispose.Add(() => unload(catalogue));
        else unload(catalogue);
    }

    private void ShowDetails(GamesTabGame game) => Open(detailsView, catalogue => catalogue.LoadGameDetailsViewAssets(game),
        catalogue => detailsView.Setup(catalogue, game), catalogue => catalogue.UnloadGameDetailsViewAssets(game));

    /// <summary>Only the foremost page is seen. The others stay as they are until the way leads back to them.</summary>
    private void ShowOrHidePage()
    {
        bool isCovered = false;
        foreach (GamesTabSubView view in SubViews)
        {
            view.IsCovered = isCovered;
            isCovered |= view.Object.Active && !view.IsSeenThrough;
        }
        if (Page.Object.Active == isCovered) Page.Object.Active = !isCovered;
    }
}
