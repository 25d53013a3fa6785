using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>The page that the tab opens with: groups of games, one under the other.</summary>
public abstract class GamesTabPage : GamesTabView
{
    private BaseGamesGroup[] groups = [];

    public ScrollView rootScrollRect = null!;

    public Signal<GamesTabGame> GameClicked { get; } = new();
    protected IReadOnlyList<BaseGamesGroup> Groups => groups;

    /// <summary>All groups of the page; of two with one type, shortcuts lead to the first.</summary>
    protected abstract BaseGamesGroup[] FindGroups();

    /// <summary>Fills the groups. Their pictures are there, or are fetched now.</summary>
    public abstract void Setup(GamesTabAssets assets);

    public override void OnCreated()
    {
        groups = FindGroups();
        foreach (BaseGamesGroup group in groups)
        {
            group.Object.Active = false;
            group.GameClicked.Add(card => GameClicked.Raise(card.Game!));
        }
    }

    public virtual void Dispose()
    {
        foreach (BaseGamesGroup group in groups)
        {
            group.Dispose();
            group.Object.Active = false;
        }
        rootScrollRect.Stop();
        rootScrollRect.Content!.AnchoredPosition = Vector2.Zero;
    }
}
