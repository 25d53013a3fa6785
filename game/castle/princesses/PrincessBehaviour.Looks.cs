/// <summary>What she wears, from the saved data.</summary>
public sealed partial class PrincessBehaviour
{
    private readonly List<(ClothType Type, string Name)> hiddenClothTypeItems = [];

    /// <summary>She wears something of the wardrobe.</summary>
    public bool HasClothes { get; private set; }

    public void SetPrincessSkin()
    {
        PlayerDataManager player = PlayerDataManager.Instance;
        PrincessSkinsManager skins = PrincessSkinsManager.Instance;
        IReadOnlyDictionary<ClothType, string> clothing = player.GetPrincessClothing(PrincessType);
        bool wantsDefaults = PrincessType != PrincessType.avatar && player.GetShouldHaveDefaultClothes(PrincessType, true);
        if (wantsDefaults) skins.TryRemoveAllPossibleAttachments(PrincessType);
        HasClothes = clothing.Count > 0;
        skins.SetCustomizationSkin(PrincessType, skeletonAnimation);
        if (clothing.TryGetValue(ClothType.Outfit, out string? outfit) && FindKind(outfit) is var kind and not PrincessType.None) AddCustomDefaultClothes(kind, force: true);
        else if (wantsDefaults && outfit is null) AddDefaultClothes(force: true);
    }

    /// <summary>An outfit is named after the kind to which it belongs.</summary>
    private static PrincessType FindKind(string outfit)
    {
        foreach (PrincessType kind in Enum.GetValues<PrincessType>())
            if (string.Equals(PrincessData.ToStringAssetBundle(kind), outfit, StringComparison.OrdinalIgnoreCase)) return kind;
        return PrincessType.None;
    }

    /// <summary>Wears again what belongs to her in every room.</summary>
    public void TryInitSkin() => PrincessSkinsManager.Instance.SetCustomizationSkin(PrincessType, skeletonAnimation);

    public void AddDefaultClothes(bool force) => PrincessSkinsManager.Instance.TryAddDefaultClothes(PrincessType, force);
    public void AddCustomDefaultClothes(PrincessType customPrincessClothes, bool force) =>
        PrincessSkinsManager.Instance.TryAddCustomDefaultClothes(PrincessType, customPrincessClothes, force);
    public void RemoveDefaultClothes() => PrincessSkinsManager.Instance.FakeRemoveClothes(PrincessType);

    /// <summary>Takes off what she wears of a type, until it is shown again.</summary>
    /// <returns>There was something.</returns>
    public bool HideClothType(ClothType type)
    {
        IReadOnlyList<(ClothType, string)> items = ClothSkinsManager.Instance.RemoveAndGetSlotItems(PrincessType, type);
        hiddenClothTypeItems.AddRange(items);
        return items.Count > 0;
    }

    public void ShowHiddenClothType(ClothType type)
    {
        foreach ((ClothType hidden, string name) in hiddenClothTypeItems)
            if (hidden == type && skeletonAnimation.Skeleton.Skin is { } skin) ClothSkinsManager.Instance.TryAddClothToCustomSkinFromCache(skin, name);
        hiddenClothTypeItems.RemoveAll(item => item.Type == type);
    }

    /// <summary>For the bath. What belongs to her stays as it is; she only does not show it.</summary>
    public void HideAllClothes() => skeletonAnimation.Wear(PrincessSkinsManager.Instance.CreateNakedSkin(PrincessType));

    public void ShowAllHiddenClothes() => TryInitSkin();
}
