/// <summary>The skins of clothes, and the lists of clothes for each place where one dresses up.</summary>
public sealed class ClothSkinsCacheManager : ItemSkinsCacheManagerBase<ClothType>
{
    private static readonly PerRun<ClothSkinsCacheManager> instance = new();

    private AssetBundleType selectedAssetBundleType = AssetBundleType.clothes;

    public static ClothSkinsCacheManager Instance => instance.Value;

    protected override int LayerOf(ClothType type) => type.Layer;

    /// <summary>An outfit belongs to a princess's body skins.</summary>
    protected override bool InitializeItemsFilter(ClothType type) => type != ClothType.Outfit;

    /// <summary>Chooses whose clothes are listed from now on.</summary>
    public void SetClothesFolder(PrincessDressUpType type) => selectedAssetBundleType = type switch
    {
        PrincessDressUpType.MainRoomRegular => AssetBundleType.clothes,
        PrincessDressUpType.Ranch => AssetBundleType.ranchprincessclothes,
        PrincessDressUpType.MainRoomYear2000 => AssetBundleType.clothesyear2000,
        _ => selectedAssetBundleType,
    };

    /// <summary>Where something lies can be told from its type and its name.</summary>
    public static AssetBundleType BundleOf(ClothType type, string name) => type == ClothType.Outfit ? AssetBundleType.outfit
        : name.Contains("Ranch") ? AssetBundleType.ranchprincessclothes : name.Contains("2000") ? AssetBundleType.clothesyear2000 : AssetBundleType.clothes;

    public static ClothData? LoadItem(ClothType type, string name) => AssetBundleLoader.Instance!.LoadAssetFromBundle<ClothData>($"{type}/{name}", BundleOf(type, name));

    public IReadOnlyList<ClothData> LoadRegularClothesByTypes(IReadOnlyList<ClothType> types) => [.. types.SelectMany(LoadItemsDataByType).Distinct()];

    public IReadOnlyList<ClothSetData> LoadRegularClothSets() => AssetBundleLoader.Instance!.LoadAllAssetsFromBundle<ClothSetData>(selectedAssetBundleType) ?? [];

    private List<ClothData> LoadItemsDataByType(ClothType type) =>
        AssetBundleLoader.Instance!.LoadAssetsContainingTextFromBundle<ClothData>(type == ClothType.Outfit ? AssetBundleType.outfit : selectedAssetBundleType, $"/{type}/") ?? [];
}
