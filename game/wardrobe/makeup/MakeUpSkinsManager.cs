/// <summary>Puts make-up on princesses and wipes it off.</summary>
public sealed class MakeUpSkinsManager : ItemSkinsManagerBase<MakeUpType, MakeUpSkinsCacheManager>
{
    /// <summary>
    /// What ShowOwnFace puts back after wiping. Eyelash is the only type with an entry, so other
    /// types are left bare.
    /// </summary>
    private static readonly IReadOnlyDictionary<MakeUpType, string> defaults = new Dictionary<MakeUpType, string> { [MakeUpType.Eyelash] = "Eyelash_Default" };
    private static readonly PerRun<MakeUpSkinsManager> instance = new();

    public static MakeUpSkinsManager Instance => instance.Value;

    public override MakeUpSkinsCacheManager CacheManager => MakeUpSkinsCacheManager.Instance;

    protected override IReadOnlyDictionary<PrincessType, IReadOnlyDictionary<MakeUpType, string>> GetItemsData() => PlayerDataManager.Instance.GetPrincessesMakeUp();
    protected override IReadOnlyDictionary<MakeUpType, string> GetPrincessItemsData(PrincessType princess) => PlayerDataManager.Instance.GetPrincessMakeUp(princess);

    /// <summary>She wears the make-up that she was given, and elsewhere her own face.</summary>
    public void TryInitPrincessFullMakeUp(PrincessType princess)
    {
        IReadOnlyDictionary<MakeUpType, string> worn = GetPrincessItemsData(princess);
        // Types without an entry in worn are wiped before the worn ones are put on. If worn is
        // empty, each type in ItemTemplatesCache is wiped and Eyelash ends with "Eyelash_Default".
        foreach (MakeUpType type in ItemTemplatesCache.Keys)
            if (!worn.ContainsKey(type)) ShowOwnFace(princess, type);
        InitializePrincessItemSkins(princess);
    }

    /// <summary>Where make-up of this type would be.</summary>
    public void ShowOwnFace(PrincessType princess, MakeUpType type)
    {
        // The type must be a key of ItemTemplatesCache, because its template is looked up here.
        CacheManager.TryRemoveItem(princess, ItemTemplatesCache[type], "", ignoreCache: true, nonRemovableSkin: false);
        // Comes after the removal, which would otherwise take the default lashes off again.
        if (type == MakeUpType.Eyelash) CacheManager.TryInitPrincessItemSkins(princess, defaults);
    }
}
