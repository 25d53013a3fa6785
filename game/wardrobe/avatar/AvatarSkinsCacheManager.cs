/// <summary>The skins of the avatar's eyes, brows and hair, and the lists from which she is put together.</summary>
public sealed class AvatarSkinsCacheManager : ItemSkinsCacheManagerBase<AvatarCustomizationItemType>
{
    private static readonly PerRun<AvatarSkinsCacheManager> instance = new();

    public static AvatarSkinsCacheManager Instance => instance.Value;

    /// <summary>Her colour is her body, and costumes are clothes.</summary>
    protected override bool InitializeItemsFilter(AvatarCustomizationItemType type) => type is not (AvatarCustomizationItemType.Skin or AvatarCustomizationItemType.Costumes);

    public IReadOnlyList<CustomizationItemDataBase<AvatarCustomizationItemType>> LoadCustomizationItemsByTypes(IReadOnlyList<AvatarCustomizationItemType> types) =>
        [.. types.SelectMany(static type => AssetBundleLoader.Instance!.LoadAssetsContainingTextFromBundle<CustomizationItemDataBase<AvatarCustomizationItemType>>(AssetBundleType.avatarcustomizations, $"/{type}/") ?? [])];

    public AvatarSkinData? TryLoadSkinItemDataByName(string name) =>
        Load<AvatarSkinData>(AvatarCustomizationItemType.Skin, name, "Could not TryLoadSkinItemDataByName with name: ", "No avatar skin data found with name: ");
    public AvatarCustomizationItemData? TryLoadItemDataByName(string name, AvatarCustomizationItemType type) =>
        Load<AvatarCustomizationItemData>(type, name, "Could not TryLoadItemDataByName search with name: ", $"No avatar customization item ({type}) found with name: ");
    public AvatarCostumeData? TryLoadCostumeItemDataByName(string name) =>
        Load<AvatarCostumeData>(AvatarCustomizationItemType.Costumes, name, "Could not TryLoadCostumeByName search with name: ", "No avatar costume found with name: ");

    protected override string TellMissing(PrincessType princess, string name) => $"Avatar princess item data not found: {name}. Ignoring.";

    /// <param name="nameless">What the log says when there is no name.</param>
    /// <param name="missing">What it says when there is no such thing.</param>
    private static T? Load<T>(AvatarCustomizationItemType type, string name, string nameless, string missing) where T : Asset
    {
        bool isNamed = !string.IsNullOrEmpty(name);
        T? item = isNamed ? AssetBundleLoader.Instance.OrNone?.LoadAssetFromBundle<T>($"{type}/{name}", AssetBundleType.avatarcustomizations) : null;
        if (!item.IsAlive) Log.Error((isNamed ? missing : nameless) + name);
        return item;
    }
}
