/// <summary>Sells eggs of princesses for coins, and shows how the others come.</summary>
public sealed class ShopController : PopupController
{
    /// <summary>
    /// OnLockedAvatarEggClick points at those of them who are not yet adult, in this order.
    /// </summary>
    private static readonly PrincessType[] avatarLocks = [PrincessType.cleopatra, PrincessType.seamaid];

    public EntitySpawnDataHolder entityDataHolder = null!;
    public MatchingSchemeData matchingSchemeData = null!;
    public EggRewardsData eggRewardsData = null!;
    /// <summary>On the button that opens the shop.</summary>
    public NewItemNotification? newItemNotification;
    /// <summary>One for each creature of the table.</summary>
    public Template shopButtonTemplate = null!;
    public Transform content = null!;
    /// <summary>Shows inside the shop what the player can spend; the room's lies in the dark.</summary>
    public CoinsBar purse = null!;
    /// <summary>Grown up, they are keys to other places.</summary>
    public List<PrincessType> keyPrincesses = [];

    /// <summary>
    /// FindWayIntoView reckons half of BUTTON_HEIGHT above and below a button's position, so it has
    /// to match the template's real height.
    /// </summary>
    private const float SCROLL_TIME = 0.4f, POINT_TIME = 0.9f, BUTTON_HEIGHT = 500;

    /// <summary>
    /// Button i shows entry i of AllEntitySpawnData. The list only grows, and its buttons are
    /// filled anew at each refresh.
    /// </summary>
    private readonly List<ShopItemButton> shopButtons = [];
    /// <summary>
    /// Holds only those sold for coins. A princess who comes another way has no entry, so
    /// IsPurchased is false for her even when she lives here.
    /// </summary>
    private readonly Dictionary<PrincessType, ShopPrincessData> shopPrincesses = [];

    private Routine? hint;

    private sealed class ShopPrincessData(EntitySpawnData data)
    {
        public EntitySpawnData Data => data;
        public string SeenKey { get; } = NewItemNotification.SEEN_KEY + data.PrincessType;
        /// <summary>
        /// Set by Initialize, OnBuy and UpdateShopPrincess. OnBuy and FindOffer also ask
        /// IsPrincessUnlocked, so a princess who exists is not offered even if this is still false.
        /// </summary>
        public bool IsPurchased { get; set; }
    }

    public NewItemNotification? EggNotification => newItemNotification.OrNone;

    private static bool IsOnRanch => TempDataManager.Instance.CurrentRoom == RoomID.HorseRanch;

    /// <summary>Before the room shows it for the first time.</summary>
    public void Initialize()
    {
        foreach (EntitySpawnData entity in entityDataHolder.AllEntitySpawnData)
            if (IsPurchasable(entity)) shopPrincesses[entity.PrincessType] = new ShopPrincessData(entity) { IsPurchased = entity.OwnedByDefault || IsPrincessUnlocked(entity.PrincessType) };
        // More coins can bring an egg within reach, so the badge is checked again whenever some
        // are added.
        RoomBase.Instance.UiManager.CoinsBar.onCoinsAdded += TryNotifyIfCanPurchaseNewEgg;
    }

    // ---- the shop

    public void ShowShop()
    {
        // Must come before the popup opens: OnEnabled wires only the buttons that exist by then
        // and have their EntityData.
        RefreshShop();
        newItemNotification.OrNone?.HidePermanent();
        newItemNotification.OrNone?.HideNewContentNotification();
        RoomBase.Instance.PopupsManager.ShowPopup(Popups.Shop);
        UISounds.ButtonClick.Play();
    }

    public void RefreshShop()
    {
        IReadOnlyList<EntitySpawnData> all = entityDataHolder.AllEntitySpawnData;
        // Copies are made only for entries without a button: with 12 entries the first call makes
        // 12, the next none.
        while (shopButtons.Count < all.Count)
        {
            SceneObject copy = shopButtonTemplate.Copy(content);
            copy.Name = "shop_" + all[shopButtons.Count].PrincessType;
            shopButtons.Add(copy.GetComponent<ShopItemButton>()!);
        }
        for (int i = 0; i < all.Count; i++) Fill(shopButtons[i], all[i]);
    }

    private void Fill(ShopItemButton button, EntitySpawnData entity)
    {
        bool isCat = entity.EntityType == EntityType.Cat;
        // && binds before ||: a princess is always listed, the cat only while it is alive in this
        // room, and any other type is hidden.
        button.Object.Active = entity.EntityType == EntityType.Princess || isCat && RoomBase.Instance.KMCCat.IsAlive;
        // A hidden button is not filled. If it never was, its EntityData stays null, and Wire and
        // FindButton pass over it.
        if (!button.Object.Active) return;
        if (entity.LockKeySprite is { } key) button.SetKeySprite(key, _hasShadow: entity.PrincessType == PrincessType.TEMPORARY_EMPTY);
        button.SetPrincessData(entity, !isCat && IsPurchasable(entity), isCat || IsPurchased(entity), keyPrincesses.Contains(entity.PrincessType),
            eggRewardsData.LockedPrincesses.ContainsKey(entity.PrincessType), _hideName: false);
    }

    public override void OnEnabled()
    {
        base.OnEnabled();
        foreach (ShopItemButton button in shopButtons) Wire(button);
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        // This also takes off BringIntoView, which SetPrincessData adds for those who live here.
        // RefreshShop puts it back, so the shop has to be filled before each opening, as ShowShop
        // does.
        foreach (ShopItemButton button in shopButtons) button.OnClick.RemoveAll();
    }

    private void Wire(ShopItemButton button)
    {
        // The cat gets no handler here; its tap does only what SetPrincessData has added.
        if (button.EntityData is not { EntityType: EntityType.Princess } entity) return;
        button.OnClick.Add(button.Notification.TryRemoveNotification);
        if (IsOnRanch) return;
        PrincessType princess = entity.PrincessType;
        // The first case that fits wins, judged when the shop is enabled. One sold for coins gets
        // OnBuy even if she is owned, and OnBuy then returns early. The rest matter only for those
        // not here yet: the runner, the avatar's machine, or the pair who bring her.
        if (IsPurchasable(entity)) button.OnClick.Add(() => OnBuy(princess));
        else if (IsPrincessUnlocked(princess)) return;
        else if (eggRewardsData.LockedPrincesses.ContainsKey(princess)) button.OnClick.Add(GoToRunnerGame);
        else if (princess == PrincessType.avatar) button.OnClick.Add(OnLockedAvatarEggClick);
        else button.OnClick.Add(() => ShowPrincessCombinationHint(princess));
    }

    // ---- buying

    public void OnBuy(PrincessType princess)
    {
        if (!shopPrincesses.TryGetValue(princess, out ShopPrincessData? offer) || offer.IsPurchased || IsPrincessUnlocked(princess)) return;
        // Paying is the last check, so no coins go for a princess who is not sold here or has
        // already come.
        if (!purse.TryPay(offer.Data.Price)) return;
        // Has to be set before the badge is checked below, or FindOffer could still offer her.
        offer.IsPurchased = true;
        RoomBase.Instance.PrincessesManager.SpawnNewPrincess(princess, specialSpawn: false, CameraMoveTypesOnSpawn.Instant);
        RoomBase.Instance.PopupsManager.CloseActivePopup();
        TryNotifyIfCanPurchaseNewEgg();
        FindButton(princess).OrNone?.Notification.TryRemoveNotification();
    }

    /// <summary>She came, or went, another way.</summary>
    public void UpdateShopPrincess(PrincessType princess, bool isPurchased)
    {
        if (shopPrincesses.TryGetValue(princess, out ShopPrincessData? offer)) offer.IsPurchased = isPurchased;
    }

    public void UpdatePrincessTeleportStatus(PrincessType princess) => FindButton(princess).OrNone?.UpdateTeleportStatus();

    /// <summary>Lets the shop's button say that there is an egg the player can pay.</summary>
    public void TryNotifyIfCanPurchaseNewEgg()
    {
        if (newItemNotification.OrNone is not { } badge || IsOnRanch && PlayerDataManager.Instance.IsLearningToTeleport) return;
        ShopPrincessData? offer = FindOffer();
        // In any state but CanBeEnabled nothing new is shown; an Enabled badge is hidden once no
        // egg can be paid. In CanBeEnabled, an affordable egg with a picture and an unset SeenKey
        // is shown itself. Without an offer or picture, or with the key set,
        // ShowNewContentNotification is called instead.
        if (badge.State != NotificationState.CanBeEnabled)
        {
            if (offer is null && badge.State == NotificationState.Enabled) badge.Hide(instant: false);
        }
        else if (offer?.Data.Egg is { } egg && !SavedDataHelper.GetBool(offer.SeenKey, false)) badge.Show(ButtonNotificationType.NewShopItem, egg);
        else badge.ShowNewContentNotification();
    }

    // ---- who comes in other ways

    /// <summary>Points at the two who bring her. Nobody brings those who come by themselves.</summary>
    public void ShowPrincessCombinationHint(PrincessType resultPrincess)
    {
        // Leaves before CalmButtons, so without a pair an earlier hint runs on and no click is
        // heard.
        if (!matchingSchemeData.TryGetPrincessCombination(resultPrincess, out PrincessCombination? parents)) return;
        CalmButtons();
        hint = StartRoutine(PointAt([parents.Type1, parents.Type2], withKey: false));
    }

    /// <summary>Her stickers are found in the runner, if somebody has opened it.</summary>
    private void GoToRunnerGame()
    {
        if (RoomBase.Instance.gamesManager.OrNone is not { GamesPopup: { } games } manager || !manager.IsRunnerUnlocked()) return;
        RoomBase.Instance.PopupsManager.ShowPopup(Popups.Games);
        games.PlayRunner();
    }

    /// <summary>Points at those who still keep her machine shut, or leads to it. In a room without it the games list knows the way.</summary>
    private void OnLockedAvatarEggClick()
    {
        CalmButtons();
        // If cleopatra is adult and seamaid is not, this is [seamaid]; once both are adult it is
        // empty, and PointAt has nothing to do.
        PrincessType[] missing = [.. avatarLocks.Where(static lockPrincess => !IsPrincessHatched(lockPrincess))];
        hint = StartRoutine(PointAt(missing, withKey: true));
        // The shop stays open while somebody is missing, because the hint is shown on its buttons.
        if (missing.Length > 0) return;
        RoomBase.Instance.PopupsManager.CloseActivePopup();
        if (SceneObject.FindFirst<AvatarMachine>() is { } machine) RoomBase.Instance.CameraMovement.SetPosition(machine.Position.X, clamp: true);
        else RoomBase.Instance.gamesManager.OrNone?.ShowGames(GamesList.AvatarActivity);
    }

    /// <summary>A hint begins: the one before ends.</summary>
    private void CalmButtons()
    {
        // Stopped before the buttons are reset, or the old routine could go on to scroll and pulse
        // the next one.
        hint?.Stop();
        foreach (ShopItemButton button in shopButtons) button.ResetColorAndScale();
        UISounds.ButtonClick.Play();
    }

    /// <summary>Whoever is out of view is brought there first.</summary>
    private IEnumerator<Wait> PointAt(PrincessType[] princesses, bool withKey)
    {
        for (int i = 0; i < princesses.Length; i++)
        {
            if (FindButton(princesses[i]) is not { } button) continue;
            // Zero means the button is wholly in view, so it pulses without scrolling. Two visible
            // buttons therefore pulse together.
            if (FindWayIntoView(button) is not 0 and float way)
            {
                // Gives the button before this one time to be seen before the list scrolls on.
                if (i > 0) yield return Wait.Seconds(POINT_TIME);
                yield return Wait.For(Tween.AnchoredPosition(scrollViewContent!, scrollViewContent!.AnchoredPosition + new Vector2(0, way), SCROLL_TIME).With(Ease.InOutQuad));
            }
            button.PlayPulsateAnimation(withKey);
        }
    }

    /// <summary>How far the list has to move up.</summary>
    private float FindWayIntoView(ShopItemButton button)
    {
        Rect window = scrollView!.RectTransform.Rect;
        // Measured in the scroll view's own space, like the window, so the present scroll position
        // is already included.
        float y = scrollView.Transform.ToLocal(button.Transform.WorldPosition).Y;
        // Say the window reaches from -600 to 600. A button at -500 sticks out 150 below, giving
        // 150, and the list moves up. At 500 it sticks out 150 above, giving -150. At 0 both parts
        // are 0.
        return Math.Max(0, window.Min.Y - y + BUTTON_HEIGHT / 2) - Math.Max(0, y + BUTTON_HEIGHT / 2 - window.Max.Y);
    }

    private ShopItemButton? FindButton(PrincessType princess)
    {
        foreach (ShopItemButton button in shopButtons)
            if (button.EntityData?.PrincessType == princess) return button;
        return null;
    }

    public bool IsPurchased(EntitySpawnData entity) => shopPrincesses.TryGetValue(entity.PrincessType, out ShopPrincessData? offer) && offer.IsPurchased;
    public static bool IsPurchasable(EntitySpawnData entity) => entity.Purchase == PurchaseTypes.Shop;
    public static bool IsPrincessUnlocked(PrincessType princess) => PrincessDataManager.Instance.PrincessExists(princess);
    /// <summary>
    /// Stricter than IsPrincessUnlocked: she must have reached the Adult stage.
    /// </summary>
    public static bool IsPrincessHatched(PrincessType princess) => PrincessDataManager.Instance.PrincessExists(princess, PrincessLifeType.Adult);

    private ShopPrincessData? FindOffer()
    {
        // Takes the first one the player can pay, not the cheapest: with 300 coins and prices met
        // in the order 500, 300, 100, it returns the one for 300.
        foreach (ShopPrincessData princess in shopPrincesses.Values)
            if (!princess.IsPurchased && !IsPrincessUnlocked(princess.Data.PrincessType) && PlayerDataManager.Instance.Coins >= princess.Data.Price) return princess;
        return null;
    }

    public static Sprite? GetPrincessEggSprite(PrincessType _type) => PlayerDataManager.Instance.princessesEntityData.OrNone?.GetPrincessSpawnDataByType(_type)?.Egg;
}
