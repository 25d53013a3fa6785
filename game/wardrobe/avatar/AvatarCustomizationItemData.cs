/// <summary>Eyes, brows or hair of the avatar.</summary>
public sealed class AvatarCustomizationItemData : CustomizationItemDataBase<AvatarCustomizationItemType>;

/// <summary>A skin colour of the avatar. Its name says nothing about the colour.</summary>
public sealed class AvatarSkinData : CustomizationItemDataBase<AvatarCustomizationItemType>
{
    public required SkinColorType Skin { get; init; }
}

/// <summary>A costume of the avatar. She wears it among her clothes.</summary>
public sealed class AvatarCostumeData : CustomizationItemDataBase<AvatarCustomizationItemType>
{
    public ClothType ClothType { get; init; } = ClothType.Costume;
    /// <summary>What she puts on, in this order.</summary>
    public IReadOnlyList<ClothData> ClothDataUsedInFusion { get; init; } = [];
    /// <summary>Clothes that come off before.</summary>
    public IReadOnlyList<ClothType> ClothesToRemoveOnEquip { get; init; } = [];
    public IReadOnlyList<RemoveClothItemPartConditions> AdditionalItemsToRemoveOnEquip { get; init; } = [];

    public IReadOnlyList<ClothData> GetClothData() => ClothDataUsedInFusion;
}
