/// <summary>What a cell of a list is drawn with. It is understood without reading: picture, price, lock, new, chosen.</summary>
public sealed class ItemCell : Component
{
    public Button button = null!;
    public RectTransform backgroundRectTransform = null!;
    public Image background = null!;
    public Sprite plainBackground = null!, chosenBackground = null!;
    public SceneObject chosenMark = null!;
    public Image itemImage = null!;
    /// <summary>A mannequin that wears a whole outfit.</summary>
    public SceneObject outfitObject = null!;
    public Image outfitFrontImage = null!, outfitBackImage = null!;
    /// <summary>Scaled when the cells come in.</summary>
    public Transform contentParentTransform = null!;
    public RectTransform buttonHolderTransform = null!;
    public Label coinButtonPriceText = null!;
    public Button coinButton = null!, adButton = null!;
    public SceneObject lockMark = null!;
    public NotificationController notification = null!;

    private Vector2 iconSize;

    public override void OnCreated() => iconSize = ((RectTransform)itemImage.Transform).SizeDelta;

    /// <summary>The chosen one stands in light and is not pressed again.</summary>
    public void ShowChosen(bool isChosen)
    {
        background.Sprite = isChosen ? chosenBackground : plainBackground;
        chosenMark.Active = isChosen;
    }

    public void ShowPicture(ICustomizationItem item)
    {
        bool isOutfit = item.FrontIcon.IsAlive;
        outfitObject.Active = isOutfit;
        itemImage.Object.Active = !isOutfit;
        if (isOutfit)
        {
            outfitFrontImage.Sprite = item.FrontIcon;
            outfitBackImage.Sprite = item.BackIcon;
            outfitBackImage.Enabled = item.BackIcon.IsAlive;
            return;
        }
        itemImage.Sprite = item.Icon;
        RectTransform icon = (RectTransform)itemImage.Transform;
        icon.SizeDelta = item.IconCustomMaxSize == Vector2.Zero ? iconSize : item.IconCustomMaxSize;
        icon.AnchoredPosition = new Vector2(item.IconXOffset, item.IconYOffset);
    }

    /// <param name="coins">None hides the price.</param>
    public void ShowLock(bool isLocked, int? coins, bool hasAd)
    {
        lockMark.Active = isLocked;
        coinButton.Object.Active = coins is not null;
        if (coins is { } price) coinButtonPriceText.SetNumber(price);
        adButton.Object.Active = hasAd;
    }
}
