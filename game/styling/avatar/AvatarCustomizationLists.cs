/// <summary>Something of which the avatar is made.</summary>
public sealed class AvatarCustomizationItemButton : CustomizationItemButton<CustomizationItemDataBase<AvatarCustomizationItemType>>
{
    protected override (string Key, NotificationType Type)? Badge => ($"AvatarCustomizationItems_{Data!.Name}", NotificationType.AvatarCustomizations);
}

public sealed class AvatarCustomizationItemTypeButton : CustomizationItemTypeButton<AvatarCustomizationItemType>;

/// <summary>The things of the open tab.</summary>
public sealed class AvatarCustomizationItemScroll : CustomizationItemScroll<CustomizationItemDataBase<AvatarCustomizationItemType>, AvatarCustomizationItemButton>
{
    public AvatarCustomizationActivityManager manager = null!;

    protected override bool IsUnlocked(CustomizationItemDataBase<AvatarCustomizationItemType> item) =>
        item.UnlockType == CustomizationItemUnlockType.Unlocked || PlayerDataManager.Instance.IsAvatarCustomizationItemUnlocked(item.Type, item.Name);
    protected override void OnItemClick(CustomizationItemDataBase<AvatarCustomizationItemType> item, bool isUnlocked) => manager.OnItemClick(item, isUnlocked);
}

public sealed class AvatarCustomizationItemTypeScroll : CustomizationTypeScroll<AvatarCustomizationItemType, AvatarCustomizationItemTypeButton>
{
    public AvatarCustomizationActivityManager manager = null!;
    public AvatarCustomizationTypeButtonDataHolder buttonDataHolder = null!;

    protected override IReadOnlyList<CustomizationTypeButtonData<AvatarCustomizationItemType>> Tabs => buttonDataHolder.ButtonData;
    protected override bool IsOpen(IReadOnlyList<AvatarCustomizationItemType> types) => types == manager.CurrentTypes;
    protected override void OnTypeClick(IReadOnlyList<AvatarCustomizationItemType> types) => manager.OpenTab(types);
}
