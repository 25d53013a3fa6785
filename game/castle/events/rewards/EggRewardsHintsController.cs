/// <summary>Tells what a locked egg still needs, and leads to the games where it is won.</summary>
public sealed class EggRewardsHintsController : PopupController
{
    public Image stickerIcon = null!, labelImage = null!;
    public Button foodMiniGameButton = null!, runnerButton = null!;

    public Signal OnFoodMiniGameButtonClick => foodMiniGameButton.Clicked;
    public Signal OnRunnerButtonClick => runnerButton.Clicked;

    public void SetPopup(Sprite label, Sprite sticker)
    {
        (labelImage.Sprite, stickerIcon.Sprite) = (label, sticker);
        bool hasTable = foodMiniGameButton.Object.Active = ActivityManager.Instance.IsAlive; // it stands in the great room
        Transform runner = runnerButton.Transform;
        runner.LocalPosition = runner.LocalPosition with { X = hasTable ? -foodMiniGameButton.Transform.LocalPosition.X : 0 };
    }
}
