namespace KamoKIDS.Subscription.UI;

/// <summary>A grid of games, each on a card of its own colour that leads straight to the shop.</summary>
public sealed class SingleSelectionGroup : BaseGamesGroup
{
    private const int UPRIGHT_COLUMNS = 3, UPRIGHT_TABLET_COLUMNS = 4;

    public GridLayout elementGridLayout = null!;
    public List<Color> cardColors =
    [
        new(0.98f, 0.92f, 1), new(0.87f, 0.95f, 0.94f), new(0.94f, 0.91f, 1), new(1, 0.95f, 0.92f),
        new(1, 0.92f, 0.95f), new(0.94f, 0.91f, 1), new(1, 0.95f, 0.92f), new(0.98f, 0.92f, 1),
    ];

    public Signal<BaseGameView> DownloadClicked { get; } = new();

    public override void Setup(List<GamesTabGame> games, string headerText)
    {
        base.Setup(games, headerText);
        for (int i = 0; i < views.Count; i++)
        {
            OneSelectionGameView card = (OneSelectionGameView)views[i];
            card.SetBackgroundColor(cardColors[i % cardColors.Count]);
            card.ClickedDownload.Add(Download);
        }
        if (SubscriptionRoot.PortraitMode) elementGridLayout.Columns = SubscriptionRoot.TabletMode ? UPRIGHT_TABLET_COLUMNS : UPRIGHT_COLUMNS;
    }

    public override void Dispose()
    {
        foreach (BaseGameView view in views) ((OneSelectionGameView)view).ClickedDownload.Remove(Download);
        base.Dispose();
    }

    protected override bool GameAssetsValid(GamesTabGame game) => !string.IsNullOrWhiteSpace(game.title) && !string.IsNullOrWhiteSpace(game.large_icon);

    private void Download(BaseGameView card)
    {
        StopAnimation();
        DownloadClicked.Raise(card);
    }
}

/// <summary>A card with a button that leads to the game in the shop.</summary>
public sealed class OneSelectionGameView : BaseGameView
{
    public Label title = null!;
    public Image background = null!;
    public BasicButton downloadButton = null!;

    public Signal<BaseGameView> ClickedDownload { get; } = new();

    public override void OnEnabled()
    {
        base.OnEnabled();
        downloadButton.OnClick.Add(Download);
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        downloadButton.OnClick.Remove(Download);
    }

    public override void Setup(GamesTabGame game)
    {
        base.Setup(game);
        title.Text = game.title;
    }

    public void SetBackgroundColor(Color color) => background.Color = color;

    private void Download(BasicButton button) => ClickedDownload.Raise(this);
}
