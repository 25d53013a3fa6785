/// <summary>A thing in the salon's list. The chosen one comes forward: a bottle opens, a ring leaves its box.</summary>
public sealed class NailActivityItemButton : Component, IListCell, ILockedButton
{
    private const float CHANGE_TIME = 0.25f, CHOSEN_SIZE = 1.12f, CHOSEN_RING_SIZE = 1.3f, CORK_TURN = 14;

    /// <summary>An open bottle's cork, from where it was drawn, and how far a chosen ring rises.</summary>
    private static readonly Vector2 corkOut = new Vector2(14, 51) * Image.DRAWN_PIXEL, ringUp = new Vector2(0, 22) * Image.DRAWN_PIXEL;

    public Button button = null!;
    public RectTransform content = null!;
    public Image picture = null!, cork = null!;
    /// <summary>Of a ring.</summary>
    public SceneObject box = null!, lid = null!;
    /// <summary>Behind what is chosen.</summary>
    public RectTransform glow = null!;
    /// <summary>Behind a tattoo, whose lines are dark.</summary>
    public SceneObject paper = null!;
    public SceneObject chosenMark = null!, buttonAd = null!, buttonBuy = null!;
    public Label buttonBuyPriceText = null!;

    /// <summary>Where they rest.</summary>
    private Vector2 picturePlace, corkPlace;
    private float pictureSize;

    public NailActivityItemData Data { get; private set; } = null!;
    public bool IsUnlocked { get; private set; }

    public event Action<NailActivityItemButton>? OnClick;

    public override void OnEnabled()
    {
        button.Clicked.Add(Click);
        // An ad item may switch between film and coins while its cell is on show, so the payment
        // is drawn again.
        AdServices.OnRewardedAdsChange += ShowPayment;
    }

    public override void OnDisabled()
    {
        button.Clicked.Remove(Click);
        AdServices.OnRewardedAdsChange -= ShowPayment;
    }

    /// <param name="width">Of the cell, in canvas units.</param>
    /// <param name="size">How much smaller than drawn its picture is.</param>
    public void SetData(NailActivityItemData data, bool isUnlocked, bool isActive, float width, float size, Vector2 place)
    {
        (Data, picturePlace, pictureSize) = (data, place, size);
        Object.Name = data.Name;
        ((RectTransform)Transform).SetSize(0, width);
        Show(picture, data.ButtonSprite, size);
        cork.Object.Active = data is NailColorData;
        if (data is NailColorData polish)
        {
            Sprite bottle = polish.ButtonSprite;
            // Measures from the middle of the bottle's picture, where Show puts the pivot, to its
            // cork mark, then scales that to the shown size so the two pictures meet.
            corkPlace = place + (bottle.Places["cork"] - bottle.Area.Center) * (80 * Image.DRAWN_PIXEL * size);
            Show(cork, polish.Cork, size);
            // Comes after Show, which has just set the pivot to the middle; the cork must turn
            // about its own.
            cork.RectTransform.Pivot = polish.Cork.Pivot;
        }
        box.Active = data is RingData;
        // Choose reads this to leave out a tattoo's glow, so it is set before that call.
        paper.Active = data is TattooData;
        // Needs Data, set above, for the price and the payment.
        ShowLock(isUnlocked);
        // Without animation, since a reused cell would otherwise slide over from the state of the
        // thing it showed before.
        Choose(isActive, isAtOnce: true);
    }

    private static void Show(Image image, Sprite sprite, float size)
    {
        image.Sprite = sprite;
        image.SetNativeSize();
        image.Transform.LocalScale = new Vector3(size);
        image.RectTransform.Pivot = new Vector2(0.5f);
    }

    public void ShowLock(bool isUnlocked)
    {
        IsUnlocked = isUnlocked;
        ShowPayment();
    }

    private void ShowPayment()
    {
        // Film and coins exclude each other, and a free or unlocked thing shows neither button.
        buttonAd.Active = !IsUnlocked && Data.Payment == Payment.Film;
        buttonBuy.Active = !IsUnlocked && Data.Payment == Payment.Coins;
        buttonBuyPriceText.SetNumber(Data.Price);
    }

    /// <summary>
    /// Works by scale because ShowPayment sets Active and would undo a hiding done that way.
    /// </summary>
    public void SetLockButtonVisibility(bool visible) =>
        buttonAd.Transform.LocalScale = buttonBuy.Transform.LocalScale = visible ? Vector3.One : Vector3.Zero; // also for what the cell shows next

    public void Choose(bool isChosen, bool isAtOnce = false)
    {
        float time = isAtOnce ? 0 : CHANGE_TIME;
        bool isBottle = Data is NailColorData, isRing = Data is RingData;
        // Each kind shows its choice in its own way: a bottle draws its cork, a ring rises and
        // loses its lid, the rest get the mark.
        chosenMark.Active = isChosen && !isBottle && !isRing;
        lid.Active = isRing && !isChosen;
        Vector2 place = picturePlace + (isRing && isChosen ? ringUp : Vector2.Zero);
        glow.Object.Active = isChosen && !isBottle && !paper.Active;
        glow.AnchoredPosition = place;
        // Stops what an earlier tap started, or two movements would pull at the same part.
        Tween.CancelAll(content);
        Tween.Scale(content, isChosen && !isBottle ? CHOSEN_SIZE : 1, time);
        Tween.CancelAll(picture);
        Tween.AnchoredPosition(picture.RectTransform, place, time).With(Ease.OutBack);
        // A ring shown at size 0.5 grows to 0.65; other kinds keep their size here.
        Tween.Scale(picture.Transform, pictureSize * (isRing && isChosen ? CHOSEN_RING_SIZE : 1), time).With(Ease.OutBack);
        if (!isBottle) return;
        Tween.CancelAll(cork);
        // The cork's way out shrinks with the bottle: at size 0.84 the drawn 14 by 51 becomes
        // 11.76 by 42.84, still to be multiplied by DRAWN_PIXEL.
        Tween.AnchoredPosition(cork.RectTransform, corkPlace + (isChosen ? corkOut * picture.Transform.LocalScale.X : Vector2.Zero), time).With(Ease.OutBack);
        Tween.Angle(cork.Transform, isChosen ? -CORK_TURN : 0, time);
    }

    /// <summary>
    /// Only reports the tap. The look changes when Choose is called in answer, so a locked thing
    /// does not come forward by being touched.
    /// </summary>
    private void Click()
    {
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick, _customPitch: 1.2f);
        OnClick?.Invoke(this);
    }
}
