/// <summary>Something of which the avatar is made.</summary>
public sealed class AvatarCustomizationItemButton : CustomizationItemButton<CustomizationItemDataBase<AvatarCustomizationItemType>>
{
    /// <summary>
    /// IsNew and Badge both build their key here; if the two differed, a tab could keep its badge
    /// after all its items had been seen.
    /// </summary>
    private static string KeyOf(CustomizationItemDataBase<AvatarCustomizationItemType> item) => $"{NotificationLocation.AvatarCustomizationItems}_{item.Name}";

    /// <summary>
    /// Works on the data and not on a button, so the manager can ask about each item of the open
    /// list.
    /// </summary>
    public static bool IsNew(CustomizationItemDataBase<AvatarCustomizationItemType> item) =>
        NotificationDataManager.Instance.PendingNotificationExists(KeyOf(item), NotificationType.AvatarCustomizations);

    /// <summary>
    /// Needs Data to be set, so it must not be read before the button has its item.
    /// </summary>
    protected override (string Key, NotificationType Type)? Badge => (KeyOf(Data!), NotificationType.AvatarCustomizations);
}

public sealed class AvatarCustomizationItemTypeButton : CustomizationItemTypeButton<AvatarCustomizationItemType>
{
    /// <summary>
    /// The parts after the location are joined without a separator, so type id and tab id must stay
    /// distinct when put together.
    /// </summary>
    protected override string BadgeKey(CustomizationTypeButtonData<AvatarCustomizationItemType> data, string typeId) => $"{NotificationLocation.AvatarCustomizationTypes}{typeId}{data.Id}";
    protected override NotificationType BadgeType => NotificationType.AvatarCustomizations;
}

/// <summary>The things of the open tab.</summary>
public sealed class AvatarCustomizationItemScroll : CustomizationItemScroll<CustomizationItemDataBase<AvatarCustomizationItemType>, AvatarCustomizationItemButton>
{
    public AvatarCustomizationActivityManager manager = null!;

    /// <summary>
    /// Free items count as unlocked even before they are recorded; the manager records them when
    /// they are first used.
    /// </summary>
    protected override bool IsUnlocked(CustomizationItemDataBase<AvatarCustomizationItemType> item) =>
        item.UnlockType == CustomizationItemUnlockType.Unlocked || PlayerDataManager.Instance.IsAvatarCustomizationItemUnlocked(item.Type, item.Name);
    protected override void OnItemClick(CustomizationItemDataBase<AvatarCustomizationItemType> item, bool isUnlocked) => manager.OnItemClick(item, isUnlocked);
}

public sealed class AvatarCustomizationItemTypeScroll : CustomizationTypeScroll<AvatarCustomizationItemType, AvatarCustomizationItemTypeButton>
{
    public AvatarCustomizationActivityManager manager = null!;
    public AvatarCustomizationTypeButtonDataHolder buttonDataHolder = null!;

    protected override IReadOnlyList<CustomizationTypeButtonData<AvatarCustomizationItemType>> Tabs => buttonDataHolder.ButtonData;
    protected override string TypeId => NotificationInitializer.AVATAR;
    /// <summary>
    /// Compares the list objects, as OpenTab does. This works because CurrentTypes is taken from
    /// the tabs' own lists.
    /// </summary>
    protected override bool IsOpen(IReadOnlyList<AvatarCustomizationItemType> types) => types == manager.CurrentTypes;
    protected override void OnTypeClick(IReadOnlyList<AvatarCustomizationItemType> types) => manager.OpenTab(types);
}
