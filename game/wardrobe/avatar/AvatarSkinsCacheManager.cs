/// <summary>The skins of the avatar's eyes, brows and hair, and the lists from which she is put together.</summary>
public sealed class AvatarSkinsCacheManager : ItemSkinsCacheManagerBase<AvatarCustomizationItemType>
{
    private static readonly PerRun<AvatarSkinsCacheManager> instance = new();

    public static AvatarSkinsCacheManager Instance => instance.Value;

    /// <summary>Her colour is her body, and costumes are clothes.</summary>
    protected override bool InitializeItemsFilter(AvatarCustomizationItemType type) => type is not (AvatarCustomizationItemType.Skin or AvatarCustomizationItemType.Costumes);

    public IReadOnlyList<CustomizationItemDataBase<AvatarCustomizationItemType>> LoadCustomizationItemsByTypes(IReadOnlyList<AvatarCustomizationItemType> types) =>
        [.. types.SelectMany(static type => AssetBundleLoader.Instance!.LoadAssetsContainingTextFromBundle<CustomizationItemDataBase<AvatarCustomizationItemType>>(AssetBundleType.avatarcustomizations, $"/{type}/") ?? [])];

    public AvatarSkinData? TryLoadSkinItemDataByName(string name) => Load<AvatarSkinData>(AvatarCustomizationItemType.Skin, name);
    public AvatarCustomizationItemData? TryLoadItemDataByName(string name, AvatarCustomizationItemType type) => Load<AvatarCustomizationItemData>(type, name);
    public AvatarCostumeData? TryLoadCostumeItemDataByName(string name) => Load<AvatarCostumeData>(AvatarCustomizationItemType.Costumes, name);

    private static T? Load<T>(AvatarCustomizationItemType type, string name) where T : Asset =>
        AssetBundleLoader.Instance.OrNone?.LoadAssetFromBundle<T>($"{type}/{name}", AssetBundleType.avatarcustomizations);
}
