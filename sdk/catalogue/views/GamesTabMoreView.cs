/*
 * Shows a whole group as a grid of cards, made in Setup and destroyed in Dispose. The caller
 * brings the card template, which may differ from group to group, so cards are not kept for reuse.
 * Hiding the page reaches Dispose through the base class. A tapped card is first reported with the
 * group's type and then raised as GameClicked.
 */
using System.Globalization;
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>All games of one group.</summary>
[StepOrder(-697)] // the back key closes what lies on top
public sealed class GamesTabMoreView : GamesTabSubView
{
    private readonly List<BaseGameView> views = [];
    private SceneObject? iconView;
    private GamesTabGroupType gamesTabGroupType;

    public ScrollView scrollRect = null!;
    public GridLayout gridLayoutGroup = null!;
    public RectTransform iconViewHolder = null!;
    public Label header = null!;

    public Signal<GamesTabGame> GameClicked { get; } = new();
    protected override string ClosedFrom => "more_view";

    public void Setup(List<GamesTabGame> games, Template gameTemplate, Template? iconViewTemplate, string headerText, GamesTabGroupType type)
    {
        if (views.Count > 0) Dispose(); // its button was tapped twice
        Object.Active = games.Count > 0;
        if (games.Count == 0) return;
        foreach (GamesTabGame game in games)
        {
            BaseGameView view = gameTemplate.Copy(scrollRect.Content).GetComponent<BaseGameView>()!;
            view.Setup(game);
            view.Clicked.Add(Click);
            views.Add(view);
        }
        // Measured once a card has its game; one card is enough, since they are copies of one
        // template.
        gridLayoutGroup.CellSize = views[0].PreferredSize();
        // Without a template the holder stays empty.
        if (!iconView.IsAlive && iconViewTemplate.IsAlive) iconView = iconViewTemplate.Copy(iconViewHolder);
        (header.Text, gamesTabGroupType) = (headerText, type);
    }

    public override void Dispose()
    {
        scrollRect.Stop();
        scrollRect.Content!.AnchoredPosition = Vector2.Zero;
        foreach (BaseGameView view in views) view.Object.Destroy();
        views.Clear();
        iconView.OrNone?.Destroy();
        iconView = null;
        base.Dispose();
    }

    private void Click(BaseGameView view)
    {
        // The invariant culture keeps the number's form in reports independent of the device's
        // language.
        SubscriptionKamoPulseAnalytics.OpenedGameCard(view.Game!.app_id.ToString(CultureInfo.InvariantCulture), gamesTabGroupType.ToString());
        GameClicked.Raise(view.Game);
    }
}
