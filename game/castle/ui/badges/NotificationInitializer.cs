/// <summary>Puts badges on what a release brought, and on clothes and looks that the player is given.</summary>
public sealed class NotificationInitializer : Component
{
    /// <summary>The release whose news are in <see cref="activeNotifications"/>.</summary>
    private const int NOTIFICATION_ITERATION = 3;
    private const string INIT_KEY_PREFIX = "Notifications_initialized_", REGULAR_DRESS_UP = "RegularDressup_";
    private const string CLOTHES_TABS = "wardrobe/ClothesTabs", AVATAR_TABS = "styling/glass-egg/Tabs";
    /// <summary>Part of the keys of the tabs from which the avatar is made.</summary>
    public const string AVATAR = "AvatarCustomizations_";
    /// <summary>So many grown-up princesses live here before clothes and looks are worth a badge.</summary>
    private const int PRINCESSES_FOR_CLOTHES = 3;

    private static readonly Current<NotificationInitializer> current = new();

    /// <summary>
    /// Belongs to the release in NOTIFICATION_ITERATION, so both change together: when the number
    /// goes from 3 to 4, what stands here moves to index 3 of the old ones, because there the index
    /// is read as the release.
    /// </summary>
    public NotificationData activeNotifications = null!;
    /// <summary>The news of earlier releases, the first one first.</summary>
    public List<NotificationData> oldNotifications = [];

    public static NotificationInitializer? Instance => current.Value;

    /// <summary>
    /// Counted anew at each call, so the thresholds follow princesses who grow up during the
    /// session.
    /// </summary>
    private static int AdultCount => PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Adult);

    public override void OnCreated()
    {
        // This object outlives its scene, so a scene that brings another one would make two. The
        // later one destroys itself before it queues anything.
        if (Instance.IsAlive)
        {
            Destroy();
            return;
        }
        current.Value = this;
        Object.SurviveScenes();
        // Setting the flag in the first session also keeps the later sessions from queueing this
        // release's news.
        if (SavedData.session_num == 1) SavedDataHelper.SetBool(InitKey(NOTIFICATION_ITERATION), true); // to a new player everything is new
        else if (!IsInitialized(NOTIFICATION_ITERATION)) InitNotifications();
    }

    /// <summary>
    /// Queues the current release, then the earlier ones whose flag is unset. Just the current
    /// release is flagged here, and that flag alone keeps OnCreated from calling this again.
    /// </summary>
    public void InitNotifications()
    {
        QueueNotifications(activeNotifications);
        SavedDataHelper.SetBool(InitKey(NOTIFICATION_ITERATION), true);
        // Stops below the current release, which is queued already, and at the end of a shorter
        // list: with release 3 and two old entries, i is 0 and 1.
        for (int i = 0; i < Math.Min(NOTIFICATION_ITERATION, oldNotifications.Count); i++)
            if (!IsInitialized(i)) QueueNotifications(oldNotifications[i]);
    }

    /// <summary>
    /// Turns one release's lists into keys of a location and a name. What the player's princesses
    /// do not allow yet is passed over, not kept for later.
    /// </summary>
    public void QueueNotifications(NotificationData _data)
    {
        // A princess with any life type other than None gets no badge in the shop.
        foreach (PrincessType princess in _data.ShopPrincessNotifications)
            if (PrincessDataManager.Instance.GetPrincessLifeType(princess) == PrincessLifeType.None) Add($"{NotificationLocation.ShopPrincess}_{princess}", NotificationType.Misc);

        if (_data.GamesPanelNotifications.Count > 0) Add($"{NotificationLocation.GamesPanelButton}", NotificationType.Misc);
        foreach (GamesList game in _data.GamesPanelNotifications) QueueGameButtonNotification(game);

        // With two grown-up princesses the clothes are left out, while the avatar news below still
        // come through, as one is enough there.
        if (AdultCount >= PRINCESSES_FOR_CLOTHES)
        {
            if (_data.DressupItemNotifications.Count > 0) Add($"{NotificationLocation.Wardrobe}", NotificationType.Clothes);
            // Unlike the item keys, category keys have no underscore after the location; the
            // runtime methods put a prefix and a number in the same place.
            foreach (string category in _data.DressupCategoryNotifications) Add($"{NotificationLocation.ClothesTypes}{category}", NotificationType.Clothes);
            foreach (string cloth in _data.DressupItemNotifications) Add($"{NotificationLocation.ClothesItems}_{cloth}", NotificationType.Clothes);
            foreach (string set in _data.DressupSetNotifications) Add($"{NotificationLocation.ClothesSets}_{set}", NotificationType.Clothes);
        }
        if (AdultCount > 0)
        {
            if (_data.AvatarItemNotifications.Count > 0) Add($"{NotificationLocation.AvatarMachine}", NotificationType.AvatarCustomizations);
            foreach (string category in _data.AvatarCategoryNotifications) Add($"{NotificationLocation.AvatarCustomizationTypes}{category}", NotificationType.AvatarCustomizations);
            foreach (string item in _data.AvatarItemNotifications) Add($"{NotificationLocation.AvatarCustomizationItems}_{item}", NotificationType.AvatarCustomizations);
        }
        if (_data.NewPrincessesAdded) Add($"{NotificationLocation.PrincessShopButton}", NotificationType.Misc);
    }

    /// <summary>Unless it was played already.</summary>
    public static void QueueGameButtonNotification(GamesList _game)
    {
        if (!SavedDataHelper.GetBool($"{_game}_isPlayed", false)) Add($"{NotificationLocation.GamesPanel}_{_game}", NotificationType.Misc);
    }

    /// <summary>The player was given something to wear.</summary>
    public void QueueRuntimeClothesNotification(string _cloth, ClothType _type)
    {
        // Too early a gift gets no badge, and none is made up for when the third princess has
        // grown up.
        if (AdultCount < PRINCESSES_FOR_CLOTHES) return;
        Add($"{NotificationLocation.Wardrobe}", NotificationType.Clothes);
        Add($"{NotificationLocation.ClothesItems}_{_cloth}", NotificationType.Clothes);
        // The tab's number is looked up from the type, so category 2 ends in RegularDressup_2. If
        // the tabs cannot be loaded, the list is null and the number is 0.
        Add($"{NotificationLocation.ClothesTypes}{REGULAR_DRESS_UP}{CategoryOf(_type, Assets.Load<ClothTypeButtonDataHolder>(CLOTHES_TABS).OrNone?.ButtonData)}", NotificationType.Clothes);
    }

    /// <summary>The avatar can look in a new way.</summary>
    public void QueueRuntimeCustomizationItemNotification(string _item, AvatarCustomizationItemType _type)
    {
        if (AdultCount < PRINCESSES_FOR_CLOTHES) return;
        Add($"{NotificationLocation.AvatarMachine}", NotificationType.AvatarCustomizations);
        Add($"{NotificationLocation.AvatarCustomizationItems}_{_item}", NotificationType.AvatarCustomizations);
        // Built like the clothes key, but with the avatar prefix and the avatar's own tabs, so
        // equal numbers in both do not collide.
        Add($"{NotificationLocation.AvatarCustomizationTypes}{AVATAR}{CategoryOf(_type, Assets.Load<AvatarCustomizationTypeButtonDataHolder>(AVATAR_TABS).OrNone?.ButtonData)}", NotificationType.AvatarCustomizations);
    }

    /// <summary>0 for what is in no category.</summary>
    private static int CategoryOf<T>(T type, IReadOnlyList<CustomizationTypeButtonData<T>>? categories) where T : struct, Enum =>
        categories?.FirstOrDefault(category => category.Types.Contains(type))?.Id ?? 0;

    /// <summary>
    /// Every badge of this class passes through here and is handed on as pending; nothing is kept
    /// in this object.
    /// </summary>
    private static void Add(string key, NotificationType type) => NotificationDataManager.Instance.AddPendingNotification(key, type);
    private static string InitKey(int release) => $"{INIT_KEY_PREFIX}{release}";
    private static bool IsInitialized(int release) => SavedDataHelper.GetBool(InitKey(release), false);
}
