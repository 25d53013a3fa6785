public enum ButtonNotificationType { NewShopItem = 0, NewGame = 1, Key = 2 }
public enum NotificationState { Disabled = 0, CanBeEnabled = 1, Enabled = 2 }

/// <summary>A picture that pops up on a button of the room: something new waits behind it. After a while it goes, rests, and may come again.</summary>
public sealed class NewItemNotification : Component
{
    /// <summary>Saved under this and the picture's name: the player has seen it.</summary>
    public const string SEEN_KEY = "notif_";
    private const float EGG_SIZE = 150, ADULT_SIZE = 115, KEY_SIZE = 100, ALMOST = 0.01f;

    public NotificationLocation notificationKey;
    /// <summary>Says without a picture that something is new.</summary>
    public NotificationController? notification;
    public Image placeholder = null!;
    public LerpScale lerpScale = null!;
    public float smoothTime = 0.2f, endScale = 1, enabledTime = 10, disabledTime = 60;

    private ButtonNotificationType notificationType;
    private Sprite? sprite;
    private float scale, velocity, enabledTimer, disabledTimer, initialPlaceholderY;

    /// <summary>In a new room it rests first: what a new game has to say comes before the next egg.</summary>
    public NotificationState State { get; private set; } = NotificationState.Disabled;
    /// <summary>It points at one thing, not just at something new.</summary>
    public bool HasPicture => sprite.IsAlive;

    public override void OnCreated()
    {
        initialPlaceholderY = placeholder.RectTransform.AnchoredPosition.Y;
        Transform.LocalScale = Vector3.Zero;
        notification.OrNone?.InitNotification(notificationKey.ToString(), NotificationType.Misc, true);
    }

    public override void OnEnabled()
    {
        if (State == NotificationState.Enabled) Hide(instant: true);
    }

    public void Show(ButtonNotificationType _notificationType, Sprite _sprite, float _offsetY = 0)
    {
        if (notification is { IsDestroyed: false, ShouldShow: true }) notification.Object.Active = false;
        notificationType = _notificationType;
        placeholder.Sprite = _sprite;
        placeholder.RectTransform.SizeDelta = new Vector2(_notificationType switch { ButtonNotificationType.NewShopItem => EGG_SIZE, ButtonNotificationType.NewGame => ADULT_SIZE, _ => KEY_SIZE });
        placeholder.RectTransform.AnchoredPosition = placeholder.RectTransform.AnchoredPosition with { Y = initialPlaceholderY + _offsetY };
        Appear(_sprite);
    }

    /// <returns>False when nothing is new.</returns>
    public bool ShowNewContentNotification()
    {
        if (notification is not { IsDestroyed: false, ShouldShow: true }) return false;
        Appear(null);
        notification.RefreshNotification();
        return true;
    }

    private void Appear(Sprite? picture)
    {
        sprite = picture;
        placeholder.Enabled = HasPicture;
        Transform.LocalScale = Vector3.Zero;
        (scale, velocity, enabledTimer, State) = (0, 0, 0, NotificationState.Enabled);
    }

    public void Hide(bool instant)
    {
        if (instant) Transform.LocalScale = new Vector3(scale = 0);
        lerpScale.EndLerp();
        (sprite, disabledTimer, State) = (null, 0, NotificationState.Disabled);
    }

    /// <summary>The player has looked; this picture never comes again.</summary>
    public void HidePermanent()
    {
        if (sprite.IsAlive) SavedData.SetInt(SEEN_KEY + sprite.Name, 1);
        Hide(instant: false);
    }

    public void HideNewContentNotification() => notification.OrNone?.TryRemoveNotification();

    public override void OnFrame()
    {
        if (State == NotificationState.Enabled) Stay();
        else if (State == NotificationState.Disabled) Rest();
    }

    private void Stay()
    {
        enabledTimer += Clock.FrameTime;
        if (enabledTimer >= enabledTime) Hide(instant: false);
        else if (scale < endScale - ALMOST) GrowTo(endScale);
        else if (lerpScale.lerpState == LerpState.Neutral) lerpScale.StartLerp();
    }

    private void Rest()
    {
        GrowTo(0);
        disabledTimer += Clock.FrameTime;
        if (disabledTimer < disabledTime) return;
        (State, disabledTimer) = (NotificationState.CanBeEnabled, 0);
        if (!RoomBase.InstanceExists) return;
        RoomBase room = RoomBase.Instance;
        if (notificationType != ButtonNotificationType.NewGame) room.shopController.OrNone?.TryNotifyIfCanPurchaseNewEgg();
        if (room.gamesManager.OrNone is { GamesNotification.State: NotificationState.CanBeEnabled } games) games.TryShowNotification();
    }

    private void GrowTo(float size) => Transform.LocalScale = new Vector3(scale = Smooth.Follow(scale, size, ref velocity, smoothTime));
}
