/// <summary>
/// Keeps the skins of what somebody wears, one for each item whoever wears it, and counts for how many. A skin names its pictures; they
/// are on the graphics card only while somebody in the scene shows them.
/// </summary>
public abstract class ItemSkinsCacheManagerBase<TItemType> where TItemType : struct, Enum
{
    private const string ITEMS = "items/";

    private readonly Dictionary<string, SkinRef> itemSkinsCache = [];

    public IReadOnlyDictionary<string, SkinRef> ItemSkins => itemSkinsCache;

    /// <summary>An item can be displaced by itself, as fresh paint covers the old.</summary>
    protected virtual bool AllowToRemoveWithSameName => false;

    /// <summary>What lies under other things comes first.</summary>
    protected virtual int LayerOf(TItemType type) => 0;

    /// <summary>Some types are no skins of their own.</summary>
    protected virtual bool InitializeItemsFilter(TItemType type) => true;

    /// <summary>What the log says of a worn item that there is no more.</summary>
    protected virtual string TellMissing(PrincessType princess, string name) => $"Item data not found: {name}. Princess: {princess}. Ignoring.";

    // ---- putting on

    /// <summary>Dresses everybody in a room. What nobody needs any more is forgotten.</summary>
    public void TryInitPrincessesItemSkins(IEnumerable<KeyValuePair<PrincessType, IReadOnlyDictionary<TItemType, string>>> princesses)
    {
        foreach ((PrincessType princess, IReadOnlyDictionary<TItemType, string> items) in princesses) TryInitPrincessItemSkins(princess, items);
        foreach ((string name, SkinRef item) in itemSkinsCache)
            if (item.UseRefsCount <= 0) itemSkinsCache.Remove(name);
    }

    public void TryInitPrincessItemSkins(PrincessType princess, IReadOnlyDictionary<TItemType, string> items)
    {
        foreach ((TItemType type, string name) in InLayers(items))
        {
            if (!InitializeItemsFilter(type)) continue;
            if (itemSkinsCache.TryGetValue(name, out SkinRef? known))
            {
                known.UseRefsCount++;
                Show(princess, known.Skin);
            }
            else if (!AddItem(princess, name)) Log.Warning(TellMissing(princess, name), this);
        }
    }

    private IEnumerable<KeyValuePair<TItemType, string>> InLayers(IReadOnlyDictionary<TItemType, string> items) => items.OrderBy(one => LayerOf(one.Key));

    /// <returns>There is such an item.</returns>
    public bool AddItem(PrincessType princess, string name)
    {
        if (itemSkinsCache.TryGetValue(name, out SkinRef? item))
        {
            item.PrincessRefsCount++;
            item.UseRefsCount++;
        }
        else if (FindSkin(name) is { } skin) itemSkinsCache[name] = item = new SkinRef(skin);
        else return false;
        Show(princess, item.Skin);
        return true;
    }

    /// <summary>Lays an item over a skin. Nothing is counted.</summary>
    public void TryAddClothToCustomSkinFromCache(Skin skin, string name)
    {
        if (itemSkinsCache.TryGetValue(name, out SkinRef? item)) skin.Add(item.Skin);
        else Log.Warning($"ClothSkin {name} is not in Cache but should be", this);
    }

    /// <summary>The same for all that somebody wears.</summary>
    public void AddToSkin(Skin skin, IReadOnlyDictionary<TItemType, string> items)
    {
        foreach ((_, string name) in InLayers(items)) AddClothToCustomSkin(skin, name);
    }

    /// <summary>The same for something that nobody wears yet.</summary>
    public void AddClothToCustomSkin(Skin skin, string name)
    {
        if ((itemSkinsCache.GetValueOrDefault(name)?.Skin ?? FindSkin(name)) is { } item) skin.Add(item);
    }

    /// <summary>Has an item's pictures brought to the graphics card while the room is covered, so that putting it on takes no time.</summary>
    public static void Prepare(string name)
    {
        if (FindSkin(name) is { } skin) SkeletonPages.Ask(skin);
    }

    public static Skin? FindSkin(string name) => PrincessSkinsManager.Instance.SkeletonData.FindSkin(ITEMS + name);

    private static void Show(PrincessType princess, Skin item)
    {
        PrincessSkinsManager.Instance.SetAttachmentsToCustomizationSkin(princess, item);
        PrincessSkinsManager.Instance.TrySetAttachmentsToCustomSkin(princess, item);
    }

    // ---- taking off

    /// <param name="template">Everything that items of its type can cover.</param>
    /// <param name="ignoreCache">She still wears it; it is only not seen.</param>
    /// <param name="nonRemovableSkin">It stays to be seen; only the counts change.</param>
    public bool TryRemoveItem(PrincessType princess, Skin? template, string name, bool ignoreCache, bool nonRemovableSkin)
    {
        if (template is null || !PrincessSkinsManager.Instance.TryGetCustomizationSkin(princess, out _)) return false;
        if (!nonRemovableSkin) PrincessSkinsManager.Instance.GiveBodyBack(princess, template);
        if (ignoreCache || !itemSkinsCache.TryGetValue(name, out SkinRef? item)) return true;
        item.PrincessRefsCount--;
        item.UseRefsCount = item.PrincessRefsCount < 1 ? 0 : Math.Max(0, item.UseRefsCount - 1);
        return true;
    }

    /// <summary>Takes off what a new item displaces.</summary>
    public void RemoveItems(PrincessType princess, TItemType newType, string newName, IReadOnlyDictionary<TItemType, string> displaced)
    {
        foreach ((TItemType type, string name) in displaced)
        {
            if (!AllowToRemoveWithSameName && name == newName || !itemSkinsCache.TryGetValue(name, out SkinRef? item)) continue;
            if (EqualityComparer<TItemType>.Default.Equals(type, newType)) item.PrincessRefsCount = Math.Max(0, item.PrincessRefsCount - 1);
            PrincessSkinsManager.Instance.GiveBodyBack(princess, item.Skin);
            item.UseRefsCount = Math.Max(0, item.UseRefsCount - 1);
            if (AllowToRemoveWithSameName && item.PrincessRefsCount + item.UseRefsCount <= 0) itemSkinsCache.Remove(name);
        }
    }

    // ---- letting go

    public void TryResetItemAssetsRefs(string name)
    {
        if (itemSkinsCache.TryGetValue(name, out SkinRef? item)) item.UseRefsCount = 0;
    }

    /// <summary>Somebody who wears it has left the scene.</summary>
    public void TryUnloadItemAssets(string name)
    {
        if (itemSkinsCache.TryGetValue(name, out SkinRef? item)) item.UseRefsCount = item.PrincessRefsCount < 1 ? 0 : Math.Max(0, item.UseRefsCount - 1);
    }

    /// <summary>Forgets what was only tried on.</summary>
    public void CleanUnusedItemSkinsCache()
    {
        foreach ((string name, SkinRef item) in itemSkinsCache)
            if (item.PrincessRefsCount <= 0) itemSkinsCache.Remove(name);
    }
}
