/// <summary>A tab beside a list. The one whose things are listed cannot be pressed.</summary>
public abstract class CustomizationItemTypeButton<T> : HoldButton, IListCell where T : struct, Enum
{
    public Button button = null!;
    public Image buttonImage = null!;
    /// <summary>The tab itself: the open one reaches into the list.</summary>
    public Image tab = null!;
    public Sprite plainTab = null!, chosenTab = null!;
    public NotificationController notification = null!;

    public Action<IReadOnlyList<T>>? OnClick { get; set; }
    public IReadOnlyList<T> Types { get; private set; } = [];

    /// <summary>
    /// False marks the open tab: CustomizationTypeScroll.SetCell sets it to the opposite of IsOpen,
    /// so one value both blocks the press and picks the chosenTab picture.
    /// </summary>
    public bool Interactable
    {
        get => button.Interactable;
        set
        {
            button.Interactable = value;
            tab.Sprite = value ? plainTab : chosenTab;
        }
    }

    public override void OnEnabled() => button.Clicked.Add(OnButtonClick);

    public override void OnDisabled()
    {
        base.OnDisabled();
        // Undoes the Add of OnEnabled, so the handler is not registered once more whenever the tab
        // comes back.
        button.Clicked.Remove(OnButtonClick);
    }

    /// <summary>
    /// Runs each time a cell is filled, so what it sets must replace what the previous category
    /// left, the badge included.
    /// </summary>
    public virtual void SetData(CustomizationTypeButtonData<T> data, string typeId)
    {
        Types = data.Types;
        buttonImage.Sprite = data.ButtonSprite;
        string? badge = BadgeKey(data, typeId);
        // A null key also passes false as the last argument, so a tab without a key asks for no
        // badge.
        notification.InitNotification(badge, BadgeType, badge is not null);
    }

    /// <summary>None has no badge.</summary>
    protected virtual string? BadgeKey(CustomizationTypeButtonData<T> data, string typeId) => null;
    protected virtual NotificationType BadgeType => default;

    public void RefreshNotification() => notification.RefreshNotification();
    public void ClearNotification() => notification.TryRemoveNotification();

    protected void OnButtonClick()
    {
        UISounds.ButtonClick.Play();
        // Hands over the Types of the latest SetData, so a refilled cell reports its present
        // category.
        OnClick?.Invoke(Types);
    }
}
