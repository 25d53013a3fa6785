/// <summary>A picture on the wall that waits to be coloured. Some have to be opened first.</summary>
public sealed class DrawingSelectButton : Component, ILockedButton
{
    public Button button = null!;
    /// <summary>Over a picture that an ad opens, and over one that coins open.</summary>
    public SceneObject adLockIcon = null!, adCoinsIcon = null!, shade = null!;
    public Label price = null!;
    public Image drawingImage = null!, frameImage = null!, starImage = null!;

    public int DrawingIndex { get; private set; }
    /// <summary>
    /// True until SetData has read what the player owns, so a tap before that asks for unlocking
    /// and does not open the picture.
    /// </summary>
    public bool IsLocked { get; private set; } = true;
    public Image Star => starImage;

    /// <summary>
    /// Both carry DrawingIndex, and a tap raises one of them, chosen by IsLocked at that moment.
    /// Asking changes nothing here: the button stays locked until Unlock or SetData is called.
    /// </summary>
    public event Action<int>? OnDrawingOpen, OnDrawingUnlock;

    public override void OnEnabled()
    {
        button.Clicked.Add(OnClick);
        // The event is static and would keep calling a disabled button, so OnDisabled has to take
        // the same handler off again.
        AdServices.OnRewardedAdsChange += ShowPayment;
    }

    public override void OnDisabled()
    {
        button.Clicked.Remove(OnClick);
        AdServices.OnRewardedAdsChange -= ShowPayment;
    }

    public void SetData(DrawingData data, int unlockPrice)
    {
        DrawingIndex = data.PaintingIndex;
        Object.Name = data.PrefabName;
        (drawingImage.Sprite, frameImage.Sprite) = (data.DrawingSprite, data.FrameSprite);
        ((RectTransform)Transform).AnchoredPosition = data.PositionOffset;
        PlayerDataManager player = PlayerDataManager.Instance;
        // A lock still stored for a picture that is open by default is cleared here, before
        // ShowLock reads the stored state below.
        if (!data.IsLockedByDefault && player.GetPictureLock(DrawingIndex)) player.SetPictureLock(DrawingIndex, false);
        price.SetNumber(unlockPrice);
        ShowLock(player.GetPictureLock(DrawingIndex));
    }

    public void Unlock()
    {
        // The player's data is written as well as the look, so that a later SetData finds the
        // picture open.
        PlayerDataManager.Instance.SetPictureLock(DrawingIndex, false);
        ShowLock(false);
    }

    public void SetLockButtonVisibility(bool vis)
    {
        // The shade lies over a locked picture whatever the payment, while at most one of the two
        // icons shows, by what Payments.FilmOrCoins says now.
        shade.Active = vis && IsLocked;
        adLockIcon.Active = vis && IsLocked && Payments.FilmOrCoins == Payment.Film;
        adCoinsIcon.Active = vis && IsLocked && Payments.FilmOrCoins == Payment.Coins;
    }

    private void ShowPayment() => SetLockButtonVisibility(true);

    private void ShowLock(bool isLocked)
    {
        IsLocked = isLocked;
        ShowPayment();
    }

    private void OnClick()
    {
        UISounds.ButtonClick.Play();
        (IsLocked ? OnDrawingUnlock : OnDrawingOpen)?.Invoke(DrawingIndex);
    }
}
