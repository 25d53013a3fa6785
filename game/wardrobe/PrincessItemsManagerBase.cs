/// <summary>What a princess wears of a family of things while the player dresses her.</summary>
public abstract class PrincessItemsManagerBase<TItemType, TItemData, TCacheManager> : Component
    where TItemType : struct, Enum where TItemData : SkinItemDataBase<TItemType> where TCacheManager : ItemSkinsCacheManagerBase<TItemType>
{
    public PrincessType Princess { get; private set; }
    public IReadOnlyDictionary<TItemType, string> CurrentItems => SelectedItems;
    protected Dictionary<TItemType, string> SelectedItems { get; private set; } = [];

    protected abstract ItemSkinsManagerBase<TItemType, TCacheManager> SkinsManager { get; }

    /// <summary>The player data know of each change; it is written when she is ready.</summary>
    public abstract void SelectedItemsUpdated();
    public abstract void SaveSkinData();
    protected abstract Dictionary<TItemType, string> LoadData();

    /// <summary>Moves what cannot be worn with a new type from the selected items to the displaced ones.</summary>
    protected virtual void OnProcessAddNewAndRemoveOldItem(TItemType newType, Dictionary<TItemType, string> displaced) { }

    public void LoadItemsData(PrincessType princess)
    {
        Princess = princess;
        SelectedItems = LoadData();
    }

    // ---- on

    /// <summary>Shows an item on her. Register it first: that takes off what it displaces.</summary>
    public void AddItem(TItemData item)
    {
        SkinsManager.AddItemToPrincessSkin(Princess, item);
        SelectedItemsUpdated();
    }

    public void RegisterAnItem(TItemData item) => SkinsManager.RemoveItemFromPrincessSkin(Princess, item, AddNewItemAndGetRemovedItems(item.Name, item.Type));

    /// <summary>Notes a name without touching what is seen.</summary>
    public void RegisterAnEmptyItem(TItemData item) => RegisterAnEmptyItem(item.Type, item.Name);
    public void RegisterAnEmptyItem(TItemType type, string name) => SelectedItems[type] = name;

    protected IReadOnlyDictionary<TItemType, string> AddNewItemAndGetRemovedItems(string name, TItemType type)
    {
        Dictionary<TItemType, string> displaced = [];
        if (SelectedItems.TryGetValue(type, out string? old)) displaced[type] = old;
        else OnProcessAddNewAndRemoveOldItem(type, displaced);
        SelectedItems[type] = name;
        return displaced;
    }

    // ---- off

    public void UnRegisterAnItem(TItemType type) => SelectedItems.Remove(type);

    public void UnregisterItems(IReadOnlyList<TItemType> types)
    {
        foreach (TItemType type in types) SelectedItems.Remove(type);
    }

    public bool GetCheckIfValueWasRegistered(TItemType type) => SelectedItems.ContainsKey(type);

    public bool TryRemoveItem(TItemType type, bool ignoreCache, bool nonRemovableSkin = false) =>
        SelectedItems.TryGetValue(type, out string? name) && SkinsManager.TryRemoveItemFromPrincessSkin(Princess, type, name, ignoreCache, nonRemovableSkin) && SelectedItems.Remove(type);

    /// <returns>Something came off.</returns>
    public bool TryRemoveItems(IReadOnlyList<TItemType> types, bool ignoreCache) => TryRemoveItemsGetModifiedList(types, ignoreCache).Count > 0;

    /// <returns>The first type that came off, and all that follow it, worn or not.</returns>
    public IReadOnlyList<TItemType> TryRemoveItemsGetModifiedList(IReadOnlyList<TItemType> types, bool ignoreCache)
    {
        List<TItemType> modified = [];
        foreach (TItemType type in types)
            if (TryRemoveItem(type, ignoreCache) || modified.Count > 0) modified.Add(type);
        SelectedItemsUpdated();
        return modified;
    }

    /// <summary>Takes something off that is not noted as worn.</summary>
    public void TryRemoveItemsForcefully(TItemType type, bool ignoreCache, string name) => SkinsManager.TryRemoveItemFromPrincessSkin(Princess, type, name, ignoreCache);

    /// <param name="ignoreCache">She is only seen without them.</param>
    public void RemoveAllItems(bool ignoreCache)
    {
        foreach ((TItemType type, string name) in SelectedItems) SkinsManager.TryRemoveItemFromPrincessSkin(Princess, type, name, ignoreCache);
        if (!ignoreCache) SelectedItems.Clear();
        SelectedItemsUpdated();
    }

    public void ResetReferences() => SkinsManager.TryResetPrincessItemAssetRefs(Princess);

    /// <summary>Lays everything she wears over a skin again, after her bare body was put back.</summary>
    public void RefreshSkinsFromCache(Skin princessSkin) => SkinsManager.CacheManager.AddToSkin(princessSkin, SelectedItems);
}
