/// <summary>Something a horse can wear, or the entry of a list that takes things off. Its skin has its name.</summary>
public sealed class HorseSingleClothData : CustomizationItemDataBase<HorseDressUpCustomizationItemType>;

/// <summary>The tabs beside the list of horse things.</summary>
public sealed class HorseDressUpCustomizationTypeButtonDataHolder : Asset
{
    public required IReadOnlyList<CustomizationTypeButtonData<HorseDressUpCustomizationItemType>> ButtonData { get; init; }
}
