/// <summary>A button with a lock or a price that can be hidden, for pictures without them.</summary>
public interface ILockedButton
{
    /// <summary>The button can be pressed all the same.</summary>
    void SetLockButtonVisibility(bool visible);
}

/// <summary>A cell with something to wear. While it is locked, it tells what it costs.</summary>
public abstract class CustomizationItemButton<T> : HoldButton, IListCell, ILockedButton where T : class, ICustomizationItem
{
    /// <summary>The gap between two cells.</summary>
    private const float IMAGE_SIZE_DIFFERENCE = 20;

    private bool isUnlocked, firstInit = true;
    private float initalButtonHolderYPos;

    /// <summary>What the cell is drawn with.</summary>
    public ItemCell cell = null!;

    public T? Data { get; private set; }
    /// <summary>Tapped: the item, and whether it is unlocked.</summary>
    public Action<T, bool>? OnClick { get; set; }
    public Transform ContentParentTransform => cell.contentParentTransform;

    /// <summary>Off for what she wears already.</summary>
    public virtual bool Interactable
    {
        get => cell.button.Interactable;
        set
        {
            cell.button.Interactable = value;
            cell.ShowChosen(!value);
        }
    }

    /// <summary>Where it is remembered that this item is new. Without a key it has no badge.</summary>
    protected virtual (string Key, NotificationType Type)? Badge => null;
    protected virtual UISounds ClickSound => UISounds.Pop;

    public override void OnEnabled()
    {
        foreach (Button button in (ReadOnlySpan<Button>)[cell.button, cell.coinButton, cell.adButton]) button.Clicked.Add(OnClickButton);
        AdServices.OnRewardedAdsChange += OnPaymentChanged;
        OnPaymentChanged();
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        foreach (Button button in (ReadOnlySpan<Button>)[cell.button, cell.coinButton, cell.adButton]) button.Clicked.Remove(OnClickButton);
        AdServices.OnRewardedAdsChange -= OnPaymentChanged;
    }

    public virtual void SetData(T data, float cellSize, bool _isUnlocked)
    {
        (Data, isUnlocked) = (data, _isUnlocked);
        if (firstInit) (initalButtonHolderYPos, firstInit) = (cell.buttonHolderTransform.AnchoredPosition.Y, false);
        ((RectTransform)Transform).SetSize(1, cellSize);
        cell.backgroundRectTransform.SetSize(1, cellSize - IMAGE_SIZE_DIFFERENCE);
        cell.ShowPicture(data);
        SetUnlockButtonVisibility();
        ((RectTransform)cell.notification.Transform).AnchoredPosition = new Vector2(data.NotificationX, data.NotificationY);
        cell.notification.InitNotification(Badge?.Key, Badge?.Type ?? default, Badge is not null);
    }

    /// <summary>The list is gone; what it showed may be released.</summary>
    public virtual void ClearData() => Data = null;

    public virtual bool IsSameButton(T data) => Data is { } shown && shown == data;

    public void Unlock()
    {
        isUnlocked = true;
        SetUnlockButtonVisibility();
    }

    public void SetLockButtonVisibility(bool visible) =>
        cell.buttonHolderTransform.LocalScale = cell.lockMark.Transform.LocalScale = visible ? Vector3.One : Vector3.Zero; // also for what the cell shows next

    private void OnPaymentChanged()
    {
        if (Data is not null) SetUnlockButtonVisibility();
    }

    protected virtual void SetUnlockButtonVisibility()
    {
        cell.buttonHolderTransform.AnchoredPosition = cell.buttonHolderTransform.AnchoredPosition with { Y = initalButtonHolderYPos + Data!.ButtonOffsetY };
        Payment payment = isUnlocked ? Payment.None : Data.UnlockType.Payment;
        cell.ShowLock(!isUnlocked, payment == Payment.Coins ? Data.Price : null, payment == Payment.Film);
    }

    protected virtual void OnClickButton()
    {
        if (Data is null) return;
        cell.notification.TryRemoveNotification();
        ClickSound.Play();
        OnClick?.Invoke(Data, isUnlocked);
    }
}
