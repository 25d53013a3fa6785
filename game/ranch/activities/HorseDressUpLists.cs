/// <summary>A thing in the list of the horse dress-up.</summary>
public sealed class HorseDressUpCustomizationItemButton : CustomizationItemButton<HorseSingleClothData>;

/// <summary>A tab of the horse dress-up.</summary>
public sealed class HorseDressUpCustomizationItemTypeButton : CustomizationItemTypeButton<HorseDressUpCustomizationItemType>;

/// <summary>The things of the open tab.</summary>
public sealed class HorseDressUpCustomizationItemScroll : CustomizationItemScroll<HorseSingleClothData, HorseDressUpCustomizationItemButton>
{
    public HorseDressUpCustomizationPanel panelController = null!;

    protected override bool IsUnlocked(HorseSingleClothData item) => item.UnlockType == CustomizationItemUnlockType.Unlocked || PlayerDataManager.Instance.IsHorseClothesUnlocked(item.Type, item.Name);
    protected override void OnItemClick(HorseSingleClothData item, bool isUnlocked) => panelController.OnClothClick(item, isUnlocked);

    /// <summary>The chosen one stands in light.</summary>
    public void Choose(string? name)
    {
        SetItemName(name);
        foreach (HorseDressUpCustomizationItemButton button in Buttons) button.Interactable = button.Data.OrNone?.Name != name;
    }
}

public sealed class HorseDressUpCustomizationItemTypeScroll : CustomizationTypeScroll<HorseDressUpCustomizationItemType, HorseDressUpCustomizationItemTypeButton>
{
    public HorseDressUpCustomizationPanel controller = null!;
    public HorseDressUpCustomizationTypeButtonDataHolder buttonDataHolder = null!;

    public HorseDressUpCustomizationTypeButtonDataHolder DataHolder => buttonDataHolder;
    protected override IReadOnlyList<CustomizationTypeButtonData<HorseDressUpCustomizationItemType>> Tabs => buttonDataHolder.ButtonData;
    protected override bool IsOpen(IReadOnlyList<HorseDressUpCustomizationItemType> types) => types == controller.CurrentTypes;
    protected override void OnTypeClick(IReadOnlyList<HorseDressUpCustomizationItemType> types) => controller.OnClothTypeClick(types);
}
