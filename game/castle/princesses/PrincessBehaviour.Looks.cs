/// <summary>What she wears, from the saved data.</summary>
public sealed partial class PrincessBehaviour
{
    private readonly List<(ClothType Type, string Name)> hiddenClothTypeItems = [];
    private IReadOnlyList<(ClothType Type, string Name)> hiddenClothSlotItems = [];

    /// <summary>She wears something of the wardrobe.</summary>
    public bool HasClothes { get; private set; }

    public void SetPrincessSkin()
    {
        HasClothes = PlayerDataManager.Instance.GetPrincessClothing(PrincessType).Count > 0;
        PrincessLooks.Dress(PrincessType, skeletonAnimation);
    }

    /// <summary>Wears again what belongs to her in every room.</summary>
    public void TryInitSkin() => PrincessSkinsManager.Instance.SetCustomizationSkin(PrincessType, skeletonAnimation);

    public void AddDefaultClothes(bool force) => PrincessSkinsManager.Instance.TryAddDefaultClothes(PrincessType, force);
    public void RemoveDefaultClothes() => PrincessSkinsManager.Instance.FakeRemoveClothes(PrincessType);

    /// <summary>Takes off what she wears of a type, until it is shown again.</summary>
    /// <returns>There was something.</returns>
    public bool HideClothType(ClothType type)
    {
        IReadOnlyList<(ClothType, string)> items = ClothSkinsManager.Instance.RemoveAndGetSlotItems(PrincessType, type, ignoreCache: true);
        hiddenClothTypeItems.AddRange(items);
        return items.Count > 0;
    }

    public void ShowHiddenClothType(ClothType type)
    {
        foreach ((ClothType hidden, string name) in hiddenClothTypeItems)
            if (hidden == type && skeletonAnimation.Skeleton.Skin is { } skin) ClothSkinsManager.Instance.TryAddClothToCustomSkinFromCache(skin, name);
        hiddenClothTypeItems.RemoveAll(item => item.Type == type);
    }

    /// <summary>She has something of the wardrobe for her head.</summary>
    public bool HasHeadGear => ClothSkinsManager.Instance.WearsIn(ClothingSlot.Head, PrincessType);

    /// <summary>Takes off what she has on her head, for a hat that others put there.</summary>
    public void HideHeadGear() => hiddenClothSlotItems = ClothSkinsManager.Instance.RemoveAndGetSlotItems(PrincessType, ClothingSlot.Head, ignoreCache: true);

    public void ShowHeadGear()
    {
        foreach ((_, string name) in hiddenClothSlotItems)
            if (skeletonAnimation.Skeleton.Skin is { } skin) ClothSkinsManager.Instance.TryAddClothToCustomSkinFromCache(skin, name);
        hiddenClothSlotItems = [];
    }

    public void RemoveMakeupOfType(MakeUpType type)
    {
        if (!PlayerDataManager.Instance.GetPrincessMakeUp(PrincessType).TryGetValue(type, out string? name)) return;
        MakeUpSkinsManager.Instance.TryRemoveItemFromPrincessSkin(PrincessType, type, name, ignoreCache: false);
    }

    /// <summary>For the bath. What belongs to her stays as it is; she only does not show it.</summary>
    public void HideAllClothes()
    {
        Skin naked = PrincessSkinsManager.Instance.CreateNakedSkin(PrincessType);
        if (PrincessType == PrincessType.avatar) AvatarSkinsManager.Instance.AddFace(naked);
        skeletonAnimation.Wear(naked);
    }

    public void ShowAllHiddenClothes() => TryInitSkin();
}
