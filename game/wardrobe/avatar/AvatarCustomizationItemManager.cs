/// <summary>What the avatar is made of while the child designs her.</summary>
public sealed class AvatarCustomizationItemManager : PrincessItemsManagerBase<AvatarCustomizationItemType, CustomizationItemDataBase<AvatarCustomizationItemType>, AvatarSkinsCacheManager>
{
    protected override AvatarSkinsManager SkinsManager => AvatarSkinsManager.Instance;

    public void LoadItemsData() => LoadItemsData(PrincessType.avatar);
    public override void SelectedItemsUpdated() => PlayerDataManager.Instance.SetAvatarPrincessCustomizationData(SelectedItems, save: false);
    public override void SaveSkinData() => PlayerDataManager.Instance.SetAvatarPrincessCustomizationData(SelectedItems, save: true);

    /// <summary>Her costume is one of her clothes: whatever was noted here, that is the one she wears.</summary>
    public void NoteCostume(PrincessClothesManager clothes)
    {
        if (clothes.CurrentItems.TryGetValue(ClothType.Costume, out string? costume)) RegisterAnEmptyItem(AvatarCustomizationItemType.Costumes, costume);
        else UnRegisterAnItem(AvatarCustomizationItemType.Costumes);
    }

    protected override Dictionary<AvatarCustomizationItemType, string> LoadData() => new(PlayerDataManager.Instance.GetAvatarPrincessCustomizations);
}
