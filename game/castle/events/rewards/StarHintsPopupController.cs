/// <summary>Tells where stars are left: somewhere in the room, or in a game.</summary>
public sealed class StarHintsPopupController : PopupController
{
    public Button miniGameHintsButton = null!, mapHintsButton = null!;
    /// <summary>Shown while the star of that game is still to be found.</summary>
    public SceneObject jumperStarSticker = null!, drawingStarSticker = null!;

    public Signal OnMapHintClick => mapHintsButton.Clicked;
    public Signal OnMiniGameHintClick => miniGameHintsButton.Clicked;
    public void ToggleMapButton(bool shown) => mapHintsButton.Object.Active = shown;
    public void ToggleMiniGamesButton(bool shown) => miniGameHintsButton.Object.Active = shown;
}
