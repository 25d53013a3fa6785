/*
 * Fills five groups of games and scrolls to the one whose shortcut was tapped. The base class
 * finds the groups and forwards taps on games; this class adds the taps on more games, on
 * shortcuts and on the search. A shortcut's button raises its type, the shortcuts group passes it
 * on, and GoTo looks for a visible group of that type and scrolls to it. That movement is one
 * shared tween, which a touch or another shortcut stops.
 */
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>Rows of games, ways to each of them and to the search.</summary>
public sealed class GamesTabMainView : GamesTabPage
{
    /// <summary>
    /// Up to this way the time grows in proportion, beyond it the time stays the same: 250 takes
    /// 0.25, and both 500 and 2000 take 0.5.
    /// </summary>
    private const float LONGEST_WAY = 500, LONGEST_TIME = 0.5f;

    private Tween scrolling;

    /// <summary>What stays free above a group that a shortcut led to.</summary>
    public float margin = 40;
    public GameShortcutsGroup shortcutsGroup = null!;
    public TopGamesGroup topGamesGroup = null!;
    public NewGamesGroup newGamesGroup = null!;
    public RecommendedGamesGroup recommendedGamesGroup = null!;
    public NewContentGameGroup newContentGameGroup = null!;
    public AllGamesGroup allGamesGroup = null!;
    public BasicButton searchButton = null!;

    public Signal<BaseGamesGroup> MoreGamesButtonClicked { get; } = new();
    public Signal SearchButtonClicked { get; } = new();

    protected override BaseGamesGroup[] FindGroups() => [allGamesGroup, newContentGameGroup, newGamesGroup, topGamesGroup, recommendedGamesGroup];

    public override void OnCreated()
    {
        // Has to come first, because it fills Groups, which the loop below runs through.
        base.OnCreated();
        foreach (BaseGamesGroup group in Groups) group.MoreGamesClicked.Add(MoreGamesButtonClicked.Raise);
        // The finger wins: without this the tween would keep pulling the content against it.
        rootScrollRect.Touched.Add(() => scrolling.Cancel());
        shortcutsGroup.ShortcutClicked.Add(GoTo);
        searchButton.OnClick.Add(_ =>
        {
            SubscriptionKamoPulseAnalytics.GamesTabSimple("search_clicked");
            SearchButtonClicked.Raise();
        });
    }

    public override void Setup(GamesTabAssets assets)
    {
        Fill(topGamesGroup, "top_games_header");
        Fill(newGamesGroup, "new_games_header");
        Fill(recommendedGamesGroup, "recommended_games_header");
        Fill(allGamesGroup, "all_games_header");
        Fill(newContentGameGroup, "new_content_games_header");

        void Fill(BaseGamesGroup group, string header) =>
            group.Setup(assets.GetGamesFromIDs(assets.GetGameIDsForGroupType(group.type, fullList: false)), SubscriptionLocalizationManager.GetUIValue(header));
    }

    /// <summary>
    /// The choice is reported even if no visible group has the type; the page then stays where it
    /// is.
    /// </summary>
    private void GoTo(GamesTabGroupType type)
    {
        SubscriptionKamoPulseAnalytics.CategorySelected(type.ToString());
        foreach (BaseGamesGroup group in Groups)
            if (group.type == type && group.Object.Active)
            {
                ScrollTo(group.RootRectTransform);
                return;
            }
    }

    private void ScrollTo(RectTransform group)
    {
        RectTransform content = rootScrollRect.Content!;
        // How far the group's upper edge lies below that of the content, and the furthest the
        // content can scroll. With the content's top at 0, a group at -900 whose own top is 100
        // above its pivot gives 800. Content shorter than the window gives 0, as Math.Clamp would
        // throw for a negative bound.
        float below = content.Rect.Max.Y - group.LocalPosition.Y - group.Rect.Max.Y, last = MathF.Max(0, content.Size.Y - rootScrollRect.RectTransform.Size.Y);
        // With 800 from above and a margin of 40 the target is 760, unless the end of the content
        // comes sooner.
        float target = Math.Clamp(below - margin, 0, last), way = MathF.Abs(target - content.AnchoredPosition.Y);
        scrolling.Cancel();
        // The view's own motion has to end too, or it would work against the tween.
        rootScrollRect.Stop();
        // A group already in place needs no tween.
        if (way > 0) scrolling = Tween.AnchoredPosition(content, content.AnchoredPosition with { Y = target }, MathF.Min(way / LONGEST_WAY, 1) * LONGEST_TIME).With(Ease.InOutCubic);
    }
}

/// <summary>A way to each group of the main page.</summary>
public sealed class GameShortcutsGroup : Component
{
    public List<GamesGroupShortcutButton> shortcutButtons = [];

    public Signal<GamesTabGroupType> ShortcutClicked { get; } = new();

    /// <summary>
    /// Listens once to the buttons listed by then; one added to the list later would not be heard.
    /// </summary>
    public override void OnCreated()
    {
        foreach (GamesGroupShortcutButton button in shortcutButtons) button.OnClick.Add(clicked => ShortcutClicked.Raise(clicked.type));
    }
}

/// <summary>
/// Steers its scale animation by press and release and reports only the completed click, so a press
/// that ends without one leads nowhere.
/// </summary>
public sealed class GamesGroupShortcutButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>The group it leads to.</summary>
    public GamesTabGroupType type;
    public ClickScaleAnimation clickScaleAnimation = null!;

    public Signal<GamesGroupShortcutButton> OnClick { get; } = new();

    public void OnPointerDown(Pointer pointer) => clickScaleAnimation.isClicked = true;
    public void OnPointerUp(Pointer pointer) => clickScaleAnimation.isClicked = false;

    public void OnPointerClick(Pointer pointer)
    {
        OnClick.Raise(this);
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
    }
}
