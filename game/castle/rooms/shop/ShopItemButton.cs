/// <summary>A princess in the egg shop: her egg with its price, or she herself once she lives here. A tap on those who do brings them into view.</summary>
public sealed class ShopItemButton : Component
{
    private const float MARKER_BEAT = 1.1f, MARKER_BEAT_TIME = 1.5f, MARKER_REST_TIME = 0.5f, POINT_TIME = 0.2f, POINT_SIZE = 1.15f, KEY_TURN = 10;
    private const string AVATAR_NAME = "My Princess";

    /// <summary>The egg, or she herself.</summary>
    public Button button = null!;
    public Image picture = null!;
    public Sprite catPicture = null!;
    /// <summary>Of the princess whom the player made there is no picture: she is seen herself.</summary>
    public SceneObject avatarWindow = null!;
    public SkeletonGraphic avatar = null!;
    /// <summary>The card once more, over her: made pale like a picture, she would show the hair behind her face.</summary>
    public Image avatarVeil = null!;
    public Button priceButton = null!;
    /// <summary>Locked while the player cannot pay.</summary>
    public CanvasGroup priceGroup = null!;
    public Label priceLabel = null!;
    public LerpScale pricePulse = null!;
    public Image coin = null!;
    public Sprite activeCoin = null!, inactiveCoin = null!;
    public Color activeColor = Color.White, inactiveColor = new(0.75f, 0.7f, 0.8f);
    /// <summary>She comes with a key, or from the kitchen.</summary>
    public Transform keyMarker = null!, chefHatIcon = null!;
    public Image keyImage = null!, shadowImage = null!;
    /// <summary>What she is doing while she cannot be fetched.</summary>
    public Image busySign = null!;
    public Sprite asleepSign = null!, cuddlingSign = null!, playingSign = null!;
    public NotificationController notification = null!;
    public SceneObject princessNameContainer = null!;
    public Label princessName = null!;

    private Color iconColor = Color.White;
    private Quaternion keyStartRotation = Quaternion.Identity;
    private Tween keyRotationTween;

    public Signal OnClick => button.Clicked;
    public EntitySpawnData? EntityData { get; private set; }
    public NotificationController Notification => notification;

    private bool IsCat => EntityData!.EntityType == EntityType.Cat;
    private static KMCCatBehaviour? Cat => RoomBase.InstanceExists ? RoomBase.Instance.KMCCat.OrNone : null;
    private PrincessType Princess => EntityData!.PrincessType;

    public override void OnEnabled()
    {
        priceButton.Clicked.Add(OnPriceButtonClick);
        foreach (Transform marker in (ReadOnlySpan<Transform>)[keyMarker, chefHatIcon]) Tween.Scale(marker, MARKER_BEAT, MARKER_BEAT_TIME).PingPong();
    }

    public override void OnDisabled()
    {
        priceButton.Clicked.Remove(OnPriceButtonClick);
        if (keyRotationTween.IsRunning) keyMarker.LocalRotation = keyStartRotation; // or it would stay as crooked as it is
        foreach (Transform marker in (ReadOnlySpan<Transform>)[keyMarker, chefHatIcon])
        {
            Tween.CancelAll(marker);
            if (marker.LocalScale != Vector3.One) Tween.Scale(marker, 1, MARKER_REST_TIME);
        }
    }

    /// <param name="_isPurchasable">She can be bought with coins.</param>
    public void SetPrincessData(EntitySpawnData _entity, bool _isPurchasable, bool _isPurchased, bool _showKey, bool _showHat, bool _hideName)
    {
        EntityData = _entity;
        PrincessLifeType life = PrincessDataManager.Instance.GetPrincessLifeType(Princess);
        bool isOwned = IsCat ? Cat.IsAlive : _isPurchased || PrincessDataManager.Instance.PrincessExists(Princess), isAdult = life == PrincessLifeType.Adult;

        keyMarker.Object.Active = _showKey && !isAdult;
        chefHatIcon.Object.Active = _showHat && !isOwned;
        priceButton.Object.Active = !isOwned && _isPurchasable;
        picture.Sprite = IsCat ? catPicture : isAdult ? EntitySpawnData.FaceOf(Princess) : _entity.Egg;
        bool isAvatar = isAdult && Princess == PrincessType.avatar;
        (picture.Enabled, avatarWindow.Active) = (!isAvatar, isAvatar);
        if (isAvatar) PrincessLooks.Show(Princess, avatar);

        princessNameContainer.Active = isOwned && !_hideName;
        princessName.Text = Princess == PrincessType.avatar ? AVATAR_NAME : _entity.Name;
        if (priceButton.Object.Active) ShowPrice(_entity.Price);
        OnClick.Remove(BringIntoView);
        if (isOwned) OnClick.Add(BringIntoView);
        if (isOwned) iconColor = Color.White;
        Tint(iconColor);
        notification.InitNotification(GetNotificationKey(), NotificationType.Misc, true);
        UpdateTeleportStatus();
    }

    /// <param name="_hasShadow">The picture brings its own.</param>
    public void SetKeySprite(Sprite _sprite, bool _hasShadow)
    {
        keyImage.Sprite = _sprite;
        shadowImage.Enabled = !_hasShadow;
        if (_hasShadow) return;
        shadowImage.Sprite = _sprite;
        keyStartRotation = keyMarker.LocalRotation;
    }

    public string GetNotificationKey() => $"{NotificationLocation.ShopPrincess}_{Princess}";

    /// <summary>Pale, while she cannot be fetched, with a sign that says why.</summary>
    public void UpdateTeleportStatus()
    {
        PrincessBehaviour? princess = RoomBase.Current.OrNone?.PrincessesManager.OrNone?.FindPrincessByType(Princess);
        busySign.Object.Active = princess.IsAlive && !princess.CanBeTeleported;
        if (!princess.IsAlive) return;
        Tint(iconColor = Color.White.WithAlpha(princess.CanBeTeleported ? 1 : 0.5f));
        busySign.Sprite = princess.State switch
        {
            CreatureState.InBed or CreatureState.Sleeping => asleepSign,
            CreatureState.Petting => cuddlingSign,
            _ => playingSign,
        };
    }

    public void Deactivate()
    {
        Tint(iconColor = Color.White.WithAlpha(0.5f));
        OnClick.RemoveAll();
    }

    public void ResetColorAndScale()
    {
        Tween.CancelAll(picture);
        Tint(iconColor);
        Resize(1);
    }

    /// <summary>Points at her.</summary>
    /// <param name="_animateKey">Her key wiggles too.</param>
    public void PlayPulsateAnimation(bool _animateKey)
    {
        ResetColorAndScale();
        Tween.Change(picture, iconColor.A <= 0.5f ? 1 : 0.8f, POINT_TIME, static it => it.Color.A, (_, alpha) => Tint(Color.White.WithAlpha(alpha))).PingPong(2);
        Tween.Change(picture, POINT_SIZE, POINT_TIME, static it => it.Transform.LocalScale.X, (_, size) => Resize(size)).With(Ease.OutQuad).PingPong(2);
        if (!_animateKey || !keyMarker.Object.Active) return;
        keyRotationTween.Cancel();
        keyMarker.LocalRotation = keyStartRotation;
        keyRotationTween = Tween.Turn(keyMarker, KEY_TURN, POINT_TIME).With(Ease.OutQuad).PingPong(2);
    }

    /// <summary>Only the castle sells eggs.</summary>
    private static bool IsInCastle => TempDataManager.Instance.CurrentRoom != RoomID.HorseRanch;

    private void ShowPrice(int price)
    {
        bool canPay = PlayerDataManager.Instance.Coins >= price && IsInCastle;
        priceLabel.SetNumber(price);
        priceLabel.Color = canPay ? activeColor : inactiveColor;
        coin.Sprite = canPay ? activeCoin : inactiveCoin;
        priceGroup.interactable = canPay;
        if (canPay) pricePulse.StartCustomLerp(LerpState.Lerp, 2.8f, 0, 0.2f, 0);
        else pricePulse.EndLerp();
    }

    private void OnPriceButtonClick()
    {
        if (IsInCastle) button.Click();
    }

    private void BringIntoView()
    {
        if (!RoomBase.InstanceExists) return;
        RoomBase room = RoomBase.Instance;
        bool isLearning = room.roomID == RoomID.HorseRanch && PlayerDataManager.Instance.IsLearningToTeleport;
        bool hasMoved = IsCat ? Cat is { } cat && cat.MoveCatOnScreen() : room.PrincessesManager.MovePrincessOnScreen(Princess, playParticles: true);
        if (hasMoved) TrackingManager.instance.OrNone?.TrackTeleportUsage(room.roomID);
        else if (IsCat || !isLearning)
        {
            if (room.PrincessesManager.FindEggPrincessByType(Princess).OrNone is not { } egg) return; // she is busy, or her egg stands in another room
            room.CameraMovement.SetPosition(egg.eggCenterTransform.WorldPosition.X, clamp: true);
        }
        PopupsManager.Instance.OrNone?.CloseActivePopup();
    }

    private void Tint(Color color)
    {
        picture.Color = color;
        avatarVeil.Alpha = 1 - color.A;
    }

    private void Resize(float size)
    {
        picture.Transform.LocalScale = new Vector3(size);
        avatarVeil.Transform.LocalScale = new Vector3(1 / size); // it must look like the card below, which keeps its size
    }
}
