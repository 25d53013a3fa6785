using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>A grid of games, each on a card of its own colour that leads straight to the shop.</summary>
public sealed class SingleSelectionGroup : DownloadGamesGroup
{
    private const int UPRIGHT_COLUMNS = 3, TABLET_COLUMNS = 4;

    public GridLayout elementGridLayout = null!;

    public override void Setup(List<GamesTabGame> games, string headerText)
    {
        base.Setup(games, headerText);
        if (SubscriptionRoot.PortraitMode) elementGridLayout.Columns = SubscriptionRoot.TabletMode ? TABLET_COLUMNS : UPRIGHT_COLUMNS;
    }
}
