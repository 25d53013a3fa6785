/*
 * Shows one game's title and subtitle on a coloured card and turns a press of its download button
 * into a ClickedDownload signal that carries the card itself. DownloadGamesGroup picks the colour
 * and passes the signal on.
 */
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>A card with a button that leads straight to the game in the shop.</summary>
public sealed class OneSelectionGameView : BaseGameView
{
    public Label title = null!, subtitle = null!;
    public Image background = null!;
    public BasicButton downloadButton = null!;
    public Label downloadButtonText = null!;
    public Image downloadButtonImage = null!;

    public Signal<BaseGameView> ClickedDownload { get; } = new();

    public override void OnEnabled()
    {
        base.OnEnabled();
        // Paired with the removal in OnDisabled, as the groups switch pooled cards off and on
        // again between lists.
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
        (title.Text, subtitle.Text) = (game.title, game.subtitle);
        GameShop.Label(game, downloadButtonText, downloadButtonImage);
    }

    public void SetBackgroundColor(Color color) => background.Color = color;

    private void Download(BasicButton button) => ClickedDownload.Raise(this);
}
