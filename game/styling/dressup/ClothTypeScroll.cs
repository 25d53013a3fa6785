/// <summary>A tab of the wardrobe.</summary>
public sealed class DressUpItemTypeButton : CustomizationItemTypeButton<ClothType>
{
    protected override string BadgeKey(CustomizationTypeButtonData<ClothType> data, string typeId) => $"{NotificationLocation.ClothesTypes}{typeId}_{data.Id}";
    protected override NotificationType BadgeType => NotificationType.Clothes;
}

/// <summary>The tabs of the wardrobe: kinds of clothes, and whole looks.</summary>
public sealed class ClothTypeScroll : CustomizationTypeScroll<ClothType, DressUpItemTypeButton>
{
    public ClothesPanelController controller = null!;
    public ClothTypeButtonDataHolder buttonDataHolder = null!;

    private List<CustomizationTypeButtonData<ClothType>>? tabs;

    /// <summary>A tab with nothing in it would be a dead end.</summary>
    protected override IReadOnlyList<CustomizationTypeButtonData<ClothType>> Tabs => tabs ??= [.. buttonDataHolder.ButtonData.Where(tab => controller.HasItems(tab.Types))];
    protected override string TypeId => controller.dressUpController.DressUpSceneId;

    protected override bool IsOpen(IReadOnlyList<ClothType> types) => types == controller.CurrentTypes;
    protected override void OnTypeClick(IReadOnlyList<ClothType> types) => controller.OnClothTypeClick(types);
}
