namespace KamoKIDS.Subscription.UI;

/// <summary>A game of the maker's catalogue.</summary>
public sealed class GamesTabGame
{
    public string title = "";
    /// <summary>Its icon's file, from the catalogue's folder.</summary>
    public string large_icon = "";
}

/// <summary>A titled row or grid of cards, one for each game. Cards that are not needed wait for the next list.</summary>
public abstract class BaseGamesGroup : Component
{
    private const float PREVIEW_TIME = 1.7f;

    private readonly Stack<BaseGameView> pooled = [];
    private Tween preview;
    private bool hasPreviewed;

    public ScrollView scrollRect = null!;
    public Label? header;
    public Template gameViewTemplate = null!;
    /// <summary>How far the cards roll in when the group comes into sight, to show that there are more.</summary>
    public float animationPreviewSize = 500;

    public Signal<BaseGameView> GameClicked { get; } = new();
    /// <summary>In the order of the games.</summary>
    protected List<BaseGameView> views { get; } = [];

    private RectTransform Content => scrollRect.Content!;

    public override void OnEnabled() => hasPreviewed = false;

    public override void OnFrame()
    {
        int along = scrollRect.isHorizontal ? 0 : 1;
        if (hasPreviewed || Content.Size[along] < scrollRect.RectTransform.Size[along] + animationPreviewSize) return;
        hasPreviewed = true;
        Vector2 place = Content.AnchoredPosition;
        Content.AnchoredPosition = place + (scrollRect.isHorizontal ? -Vector2.UnitX : Vector2.UnitY) * animationPreviewSize;
        preview = Tween.AnchoredPosition(Content, place, PREVIEW_TIME).With(Ease.InOutQuad);
    }

    public override void OnDisabled()
    {
        StopAnimation();
        Content.AnchoredPosition = Vector2.Zero;
    }

    public void StopAnimation() => preview.Cancel();

    /// <summary>Shows those of the games that it can show; without any it hides.</summary>
    public virtual void Setup(List<GamesTabGame> games, string headerText)
    {
        Dispose();
        games.RemoveAll(game => !GameAssetsValid(game));
        Object.Active = games.Count > 0;
        if (header.IsAlive) header.Text = headerText;
        foreach (GamesTabGame game in games)
        {
            BaseGameView view = pooled.TryPop(out BaseGameView? kept) ? kept : gameViewTemplate.Copy(Content).GetComponent<BaseGameView>()!;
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
            view.Clicked.Remove(Click);
            view.Object.Active = false;
            pooled.Push(view);
        }
        views.Clear();
    }

    protected virtual bool GameAssetsValid(GamesTabGame game) => true;

    private void Click(BaseGameView view)
    {
        StopAnimation();
        GameClicked.Raise(view);
    }
}

/// <summary>Shows one game of the catalogue.</summary>
public abstract class BaseGameView : Component
{
    public BasicButton basicButton = null!;

    public GamesTabGame? Game { get; private set; }
    public Signal<BaseGameView> Clicked { get; } = new();

    public override void OnEnabled() => basicButton.OnClick.Add(Click);
    public override void OnDisabled() => basicButton.OnClick.Remove(Click);

    public virtual void Setup(GamesTabGame game) => Game = game;

    private void Click(BasicButton button) => Clicked.Raise(this);
}
