/// <summary>A tab beside a list: a category of things to wear, and what belongs in it.</summary>
/// <param name="Id">Part of the key of its badge.</param>
/// <param name="Types">None for the tab of whole looks.</param>
public sealed record CustomizationTypeButtonData<T>(string Name, int Id, IReadOnlyList<T> Types, Sprite? ButtonSprite = null) where T : struct, Enum;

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
