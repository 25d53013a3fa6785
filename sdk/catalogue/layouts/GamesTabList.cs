using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>A layout of the catalogue's tab with one list of games, each with its own way to the shop. It reports how much of the list a parent has seen.</summary>
public abstract class GamesTabList : GamesTabLayout
{
    private static readonly (float Above, string Amount)[] steps = [(25, "25"), (50, "50"), (75, "75"), (95, "95")];

    private float scrolledThisSessionPercentage;
    private int reachedScrollEvent;

    public override void OnCreated()
    {
        base.OnCreated();
        ((GamesTabListPage)Page).DownloadClicked.Add(static game => GameShop.Open(game, game.IsInstalled));
    }

    public override void OnFrame()
    {
        scrolledThisSessionPercentage = MathF.Max(scrolledThisSessionPercentage, (1 - Page.rootScrollRect.NormalizedPosition.Y) * 100); // not when it is drawn over its upper end
        if (reachedScrollEvent < steps.Length && scrolledThisSessionPercentage > steps[reachedScrollEvent].Above)
            SubscriptionKamoPulseAnalytics.TabScrolled(ContentTabType.Games, steps[reachedScrollEvent++].Amount);
    }
}

/// <summary>Fetches the pictures of its list itself, and releases them when it is cleared.</summary>
public abstract class GamesTabListPage : GamesTabPage
{
    private GamesTabAssets? filled;

    /// <summary>Its type says which games the page lists.</summary>
    public SingleSelectionGroup singleSelectionGroup = null!;

    public Signal<GamesTabGame> DownloadClicked { get; } = new();

    protected abstract void Fill(List<GamesTabGame> games);

    public override void OnCreated()
    {
        base.OnCreated();
        foreach (BaseGamesGroup group in Groups) ((DownloadGamesGroup)group).DownloadClicked.Add(card => DownloadClicked.Raise(card.Game!));
    }

    public sealed override async void Setup(GamesTabAssets assets)
    {
        GameShop.ReportNewInstalls();
        Release();
        filled = assets;
        GamesTabGroupType type = singleSelectionGroup.type;
        await assets.LoadMoreGamesViewAssets(type);
        if (this.IsAlive && filled == assets) Fill(assets.GetGamesFromIDs(assets.GetGameIDsForGroupType(type, fullList: true)));
    }

    public override void Dispose()
    {
        base.Dispose();
        Release();
    }

    private void Release()
    {
        filled?.UnloadMoreGamesViewAssets(singleSelectionGroup.type);
        filled = null;
    }
}

/// <summary>Games that are missing on this device, and those that are there.</summary>
public sealed class GamesTabInstalledGames : GamesTabList
{
    public GamesTabInstalledGamesMainView mainView = null!;

    protected override GamesTabPage Page => mainView;
}

public sealed class GamesTabInstalledGamesMainView : GamesTabListPage
{
    public InstalledGamesGroup installedGamesGroup = null!;

    protected override BaseGamesGroup[] FindGroups() => [installedGamesGroup, singleSelectionGroup];

    protected override void Fill(List<GamesTabGame> games)
    {
        IReadOnlySet<string>? installed = GameShop.ReadInstalled();
        ILookup<bool, GamesTabGame> sorted = games.ToLookup(game => installed?.Contains(game.bundle_id) == true);
        if (installed is not null) GameShop.RememberMissing(sorted[false]);
        singleSelectionGroup.Setup([.. sorted[false]], "New Games");
        installedGamesGroup.Setup([.. sorted[true]], "Installed Games");
    }
}

/// <summary>One list of games, wherever they are.</summary>
public sealed class GamesTabOneSelection : GamesTabList
{
    public GamesTabOneSelectionMainView mainView = null!;

    protected override GamesTabPage Page => mainView;
}

public sealed class GamesTabOneSelectionMainView : GamesTabListPage
{
    protected override BaseGamesGroup[] FindGroups() => [singleSelectionGroup];

    protected override void Fill(List<GamesTabGame> games) =>
        singleSelectionGroup.Setup(games.FindAll(game => GamesTab.GameAssetsValid(game, singleSelectionGroup.type)), SubscriptionLocalizationManager.GetUIValue("games_tab_single_header"));
}
