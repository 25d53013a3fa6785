/*
 * Decides for each kind of list which games have enough texts to be shown, and adds what some
 * lists need beyond the shared row. BaseGamesGroup.Setup asks GameAssetsValid to drop unfit games
 * and then fills views, so the Setup overrides here call it first and work on views afterwards.
 * DownloadGamesGroup also colours its cards and passes their button presses on.
 */
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

public sealed class TopGamesGroup : BaseGamesGroup
{
    public override bool GameAssetsValid(GamesTabGame game) => Has(game.title, game.large_icon, game.top_games_image);
}

public sealed class NewGamesGroup : BaseGamesGroup
{
    public override bool GameAssetsValid(GamesTabGame game) => Has(game.title, game.large_icon, game.new_games_image);
}

public sealed class RecommendedGamesGroup : BaseGamesGroup
{
    public override bool GameAssetsValid(GamesTabGame game) => Has(game.title, game.large_icon);
}

public sealed class NewContentGameGroup : BaseGamesGroup
{
    public override bool GameAssetsValid(GamesTabGame game) => Has(game.title, game.large_icon, game.new_content_title, game.new_content_description_short, game.new_content_image);
}

/// <summary>Every game there is, in two columns.</summary>
public sealed class AllGamesGroup : BaseGamesGroup
{
    public GridLayout layoutGroup = null!;

    public override void Setup(List<GamesTabGame> games, string headerText)
    {
        base.Setup(games, headerText);
        // Counts the cards left after the filter, not the games passed in: three games of which
        // one is valid give one column.
        layoutGroup.Columns = views.Count < 2 ? 1 : 2;
    }

    public override bool GameAssetsValid(GamesTabGame game) => Has(game.title, game.large_icon);
}

/// <summary>Games whose cards have a button of their own, each card in its colour.</summary>
public abstract class DownloadGamesGroup : BaseGamesGroup
{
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
            // Colours repeat in a long list: with the eight above, the card at index 8 looks like
            // the one at 0. The list must not be empty, or the remainder throws.
            card.SetBackgroundColor(cardColors[i % cardColors.Count]);
            card.ClickedDownload.Add(Download);
        }
    }

    public override void Dispose()
    {
        // Has to run before the base method, which empties views. A card returned to the pool
        // would otherwise keep this listener when it is used again.
        foreach (BaseGameView view in views) ((OneSelectionGameView)view).ClickedDownload.Remove(Download);
        base.Dispose();
    }

    public override bool GameAssetsValid(GamesTabGame game) => Has(game.title, game.large_icon);

    private void Download(BaseGameView card)
    {
        StopAnimation();
        DownloadClicked.Raise(card);
    }
}

/// <summary>The row of games that are on this device.</summary>
public sealed class InstalledGamesGroup : DownloadGamesGroup;
