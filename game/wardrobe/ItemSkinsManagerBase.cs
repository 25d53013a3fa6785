/// <summary>Puts a family of things on princesses: it knows what each of them wears, and what things of a type can cover.</summary>
public abstract class ItemSkinsManagerBase<TItemType, TCacheManager> where TItemType : struct, Enum where TCacheManager : ItemSkinsCacheManagerBase<TItemType>
{
    private const string TYPES = "types/";

    /// <summary>What the avatar's face is made of does not come off.</summary>
    private const string AVATAR_LIPS = "lips";

    private IReadOnlyDictionary<TItemType, Skin?>? templates;

    public abstract TCacheManager CacheManager { get; }
    /// <summary>For each type, all that things of this type can cover.</summary>
    public IReadOnlyDictionary<TItemType, Skin?> ItemTemplatesCache =>
        templates ??= Enum.GetValues<TItemType>().ToDictionary(static type => type, static type => PrincessSkinsManager.Instance.SkeletonData.FindSkin(TYPES + type));

    protected abstract IReadOnlyDictionary<PrincessType, IReadOnlyDictionary<TItemType, string>> GetItemsData();
    protected abstract IReadOnlyDictionary<TItemType, string> GetPrincessItemsData(PrincessType princess);

    /// <summary>Dresses those who will be in a room.</summary>
    public void InitializePrincessesItemSkins(IReadOnlyCollection<PrincessType> princessesInRoom) =>
        CacheManager.TryInitPrincessesItemSkins(GetItemsData().Where(one => princessesInRoom.Contains(one.Key)));

    public void InitializePrincessItemSkins(PrincessType princess) => CacheManager.TryInitPrincessItemSkins(princess, GetPrincessItemsData(princess));

    public void AddItemToPrincessSkin(PrincessType princess, SkinItemDataBase<TItemType> item) => CacheManager.AddItem(princess, item.Name);

    public void RemoveItemFromPrincessSkin(PrincessType princess, SkinItemDataBase<TItemType> item, IReadOnlyDictionary<TItemType, string> displaced) =>
        CacheManager.RemoveItems(princess, item.Type, item.Name, displaced);

    public bool TryRemoveItemFromPrincessSkin(PrincessType princess, TItemType type, string name, bool ignoreCache, bool nonRemovableSkin = false) =>
        (princess != PrincessType.avatar || !name.Contains(AVATAR_LIPS)) && CacheManager.TryRemoveItem(princess, ItemTemplatesCache[type], name, ignoreCache, nonRemovableSkin);

    /// <summary>She leaves the scene.</summary>
    public void TryUnloadAllPrincessItemAssets(PrincessType princess)
    {
        foreach (string name in GetPrincessItemsData(princess).Values) CacheManager.TryUnloadItemAssets(name);
    }

    public void TryResetPrincessItemAssetRefs(PrincessType princess)
    {
        foreach (string name in GetPrincessItemsData(princess).Values) CacheManager.TryResetItemAssetsRefs(name);
    }
}
