/// <summary>Puts the avatar together from what the child chose.</summary>
public sealed class AvatarSkinsManager : ItemSkinsManagerBase<AvatarCustomizationItemType, AvatarSkinsCacheManager>
{
    private static readonly PerRun<AvatarSkinsManager> instance = new();

    public static AvatarSkinsManager Instance => instance.Value;

    public override AvatarSkinsCacheManager CacheManager => AvatarSkinsCacheManager.Instance;

    protected override IReadOnlyDictionary<PrincessType, IReadOnlyDictionary<AvatarCustomizationItemType, string>> GetItemsData() =>
        new Dictionary<PrincessType, IReadOnlyDictionary<AvatarCustomizationItemType, string>> { [PrincessType.avatar] = GetPrincessItemsData(PrincessType.avatar) };

    protected override IReadOnlyDictionary<AvatarCustomizationItemType, string> GetPrincessItemsData(PrincessType princess) =>
        princess == PrincessType.avatar ? PlayerDataManager.Instance.GetAvatarPrincessCustomizations : new Dictionary<AvatarCustomizationItemType, string>();

    /// <summary>The colour that was chosen, or the usual one.</summary>
    public SkinColorType SavedColor => GetPrincessItemsData(PrincessType.avatar).TryGetValue(AvatarCustomizationItemType.Skin, out string? name)
        && CacheManager.TryLoadSkinItemDataByName(name) is { } skin ? skin.Skin : SkinColorType.Medium2;

    /// <summary>Lays what she is made of over a skin of hers, but no costume.</summary>
    public void AddFace(Skin skin)
    {
        foreach ((AvatarCustomizationItemType type, string name) in GetPrincessItemsData(PrincessType.avatar))
            if (type is not (AvatarCustomizationItemType.Skin or AvatarCustomizationItemType.Costumes)) CacheManager.AddClothToCustomSkin(skin, name);
    }

    /// <summary>Face and hair over her body, which was put back or coloured anew.</summary>
    public void RefreshCustomizationSkin(IReadOnlyDictionary<AvatarCustomizationItemType, string> items) => CacheManager.TryInitPrincessItemSkins(PrincessType.avatar, items);
}
