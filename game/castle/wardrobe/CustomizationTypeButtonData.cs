/// <summary>A category of things to wear, and what belongs in it.</summary>
public sealed record CustomizationTypeButtonData<T>(int Id, IReadOnlyList<T> Types) where T : struct, Enum;

/// <summary>The categories of the wardrobe.</summary>
public sealed class ClothTypeButtonDataHolder : Asset
{
    public required IReadOnlyList<CustomizationTypeButtonData<ClothType>> ButtonData { get; init; }
}

/// <summary>The categories of the avatar's looks.</summary>
public sealed class AvatarCustomizationTypeButtonDataHolder : Asset
{
    public required IReadOnlyList<CustomizationTypeButtonData<AvatarCustomizationItemType>> ButtonData { get; init; }
}
