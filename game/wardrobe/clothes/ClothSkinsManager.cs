/// <summary>Puts single items of clothing on princesses and takes them off.</summary>
public sealed class ClothSkinsManager : ItemSkinsManagerBase<ClothType, ClothSkinsCacheManager>
{
    private static readonly PerRun<ClothSkinsManager> instance = new();

    private SlotAttachmentsData? attachmentsData;

    public static ClothSkinsManager Instance => instance.Value;

    public override ClothSkinsCacheManager CacheManager => ClothSkinsCacheManager.Instance;
    public SlotAttachmentsData AttachmentsData => attachmentsData ??= Assets.Load<SlotAttachmentsData>("wardrobe/ClothSlots")!;

    protected override IReadOnlyDictionary<PrincessType, IReadOnlyDictionary<ClothType, string>> GetItemsData() => PlayerDataManager.Instance.GetPrincessesClothing();
    protected override IReadOnlyDictionary<ClothType, string> GetPrincessItemsData(PrincessType princess) => PlayerDataManager.Instance.GetPrincessClothing(princess);

    public void TryAddClothToCustomSkinFromCache(Skin skin, string clothName) => CacheManager.TryAddClothToCustomSkinFromCache(skin, clothName);

    /// <summary>Something that she does not own: a hat for a party.</summary>
    public void AddClothToCustomSkin(Skin skin, ClothData cloth) => CacheManager.AddClothToCustomSkin(skin, cloth.Name);

    public void RemoveCustomSkinCloth(Skin skin, ClothData cloth)
    {
        if (ItemTemplatesCache[cloth.Type] is { } template) skin.Remove(template);
    }

    /// <summary>Takes off what she wears in a place. The answer is needed to put it on again; her saved clothes stay as they are.</summary>
    public IReadOnlyList<(ClothType Type, string Name)> RemoveAndGetSlotItems(PrincessType princess, ClothingSlot slot, bool ignoreCache) =>
        RemoveAndGet(princess, type => AttachmentsData.Shares(type, slot), ignoreCache);

    public IReadOnlyList<(ClothType Type, string Name)> RemoveAndGetSlotItems(PrincessType princess, ClothType slotType, bool ignoreCache) =>
        RemoveAndGet(princess, type => type == slotType, ignoreCache);

    public bool WearsIn(ClothingSlot slot, PrincessType princess) => GetPrincessItemsData(princess).Any(one => AttachmentsData.Shares(one.Key, slot));

    /// <summary>She has on more than shoes, a hat or wings.</summary>
    public bool IsDressed(PrincessType princess) => GetPrincessItemsData(princess).Keys.Any(IsDress);

    /// <summary>Neither her slip nor the dress of an outfit shows: she has something else on above and below.</summary>
    public bool IsCovered(PrincessType princess)
    {
        return Covers(ClothingSlot.TorsoShirtNoSleeves) && Covers(ClothingSlot.Legs);
        bool Covers(ClothingSlot slot) => GetPrincessItemsData(princess).Keys.Any(type => type != ClothType.Outfit && AttachmentsData.Shares(type, slot));
    }

    /// <summary>It covers her, or half of her.</summary>
    public bool IsDress(ClothType type) => AttachmentsData.Shares(type, ClothingSlot.TorsoShirtNoSleeves) || AttachmentsData.Shares(type, ClothingSlot.Legs);

    private List<(ClothType Type, string Name)> RemoveAndGet(PrincessType princess, Func<ClothType, bool> isMeant, bool ignoreCache)
    {
        List<(ClothType Type, string Name)> worn = [.. GetPrincessItemsData(princess).Where(one => isMeant(one.Key)).Select(static one => (one.Key, one.Value))];
        foreach ((ClothType type, string name) in worn) TryRemoveItemFromPrincessSkin(princess, type, name, ignoreCache);
        return worn;
    }
}
