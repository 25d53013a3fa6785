/// <summary>Tells what a locked egg still needs.</summary>
public sealed class EggRewardsHintsController : PopupController
{
    public Image stickerIcon = null!, labelImage = null!;

    public void SetPopup(Sprite label, Sprite sticker) => (labelImage.Sprite, stickerIcon.Sprite) = (label, sticker);
}
