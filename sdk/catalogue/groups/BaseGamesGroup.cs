using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>A titled row or grid of cards, one for each game. Cards that are not needed wait for the next list.</summary>
public abstract class BaseGamesGroup : Component
{
    private const float PREVIEW_TIME = 1.7f;

    private readonly Queue<BaseGameView> pooled = [];
    private Tween preview;
    private bool hasPreviewed;

    public GamesTabGroupType type;
    public ScrollView scrollRect = null!;
    public Label? header;
    /// <summary>Leads to all games of the group.</summary>
    public BasicButton? moreGamesButton;
    public Template gameViewTemplate = null!;
    /// <summary>The group's sign, for the page with all its games.</summary>
    public Template? iconViewTemplate;
    /// <summary>The cards roll in when the group comes into sight, to show that there are more.</summary>
    public bool playPreviewAnimation = true;
    public float animationPreviewSize = 500;
    /// <summary>Not again before the parent has been elsewhere in the hub. Until then the cards stay where they were left, too.</summary>
    public bool playAnimationOnce;

    public RectTransform RootRectTransform => (RectTransform)Transform;
    public Signal<BaseGamesGroup> MoreGamesClicked { get; } = new();
    public Signal<BaseGameView> GameClicked { get; } = new();
    /// <summary>In the order of the games.</summary>
    protected List<BaseGameView> views { get; } = [];

    private RectTransform Content => scrollRect.Content!;

    public override void OnCreated()
    {
        if (moreGamesButton.IsAlive) moreGamesButton.OnClick.Add(_ => MoreGamesClicked.Raise(this));
        scrollRect.Touched.Add(StopAnimation);
        SubscriptionRoot.OnClosed += StartAnew;
        SubscriptionRoot.TabOpened += StartAnew;
    }

    public override void OnDestroyed()
    {
        SubscriptionRoot.OnClosed -= StartAnew;
        SubscriptionRoot.TabOpened -= StartAnew;
    }

    public override void OnFrame()
    {
        int along = scrollRect.isHorizontal ? 0 : 1;
        float hidden = Content.Size[along] - scrollRect.RectTransform.Size[along];
        scrollRect.limit = hidden > 0 ? ScrollLimit.Elastic : ScrollLimit.Hard;
        if (!playPreviewAnimation || hasPreviewed || hidden < animationPreviewSize || !RootRectTransform.IsPartiallyVisible()) return;
        hasPreviewed = true;
        Vector2 place = Content.AnchoredPosition;
        Content.AnchoredPosition = place + (scrollRect.isHorizontal ? -Vector2.UnitX : Vector2.UnitY) * animationPreviewSize;
        preview = Tween.AnchoredPosition(Content, place, PREVIEW_TIME).With(Ease.InOutQuad);
    }

    public override void OnDisabled()
    {
        if (!playAnimationOnce) StartAnew();
        else if (preview.IsRunning) Content.AnchoredPosition = Vector2.Zero;
        StopAnimation();
    }

    public void StopAnimation() => preview.Cancel();

    /// <summary>Shows those of the games that it can show; without any it hides.</summary>
    public virtual void Setup(List<GamesTabGame> games, string headerText)
    {
        Dispose();
        games.RemoveAll(game => !GameAssetsValid(game));
        Object.Active = games.Count > 0;
        if (games.Count == 0) return;
        if (header.IsAlive) header.Text = headerText;
        IReadOnlySet<string>? installed = GameShop.ReadInstalled();
        foreach (GamesTabGame game in games)
        {
            game.IsInstalled = installed?.Contains(game.bundle_id) == true;
            BaseGameView view = pooled.TryDequeue(out BaseGameView? kept) ? kept : gameViewTemplate.Copy(Content).GetComponent<BaseGameView>()!;
            view.Object.Active = true;
            view.Transform.SiblingIndex = views.Count;
            view.Setup(game);
            view.Clicked.Add(Click);
            views.Add(view);
        }
    }

    public virtual void Dispose()
    {
        foreach (BaseGameView view in views)
        {
            view.Dispose();
            view.Clicked.Remove(Click);
            view.Object.Active = false;
            pooled.Enqueue(view);
        }
        views.Clear();
    }

    public virtual bool GameAssetsValid(GamesTabGame game) => true;

    protected static bool Has(params ReadOnlySpan<string> texts)
    {
        foreach (string text in texts)
            if (string.IsNullOrWhiteSpace(text)) return false;
        return true;
    }

    private void StartAnew(ContentTabType tab) => StartAnew();

    private void StartAnew()
    {
        hasPreviewed = false;
        StopAnimation();
        Content.AnchoredPosition = Vector2.Zero;
    }

    private void Click(BaseGameView view)
    {
        SubscriptionKamoPulseAnalytics.OpenedGameCard(view.Game!.app_id.ToString(System.Globalization.CultureInfo.InvariantCulture), type.ToString());
        StopAnimation();
        GameClicked.Raise(view);
    }
}
