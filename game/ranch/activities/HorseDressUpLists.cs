/// <summary>A thing in the list of the horse dress-up.</summary>
public sealed class HorseDressUpCustomizationItemButton : CustomizationItemButton<HorseSingleClothData>;

/// <summary>A tab of the horse dress-up.</summary>
public sealed class HorseDressUpCustomizationItemTypeButton : CustomizationItemTypeButton<HorseDressUpCustomizationItemType>;

/// <summary>The things that are listed. Several slots may be listed together, so each thing is looked up.</summary>
public sealed class HorseDressUpCustomizationItemScroll : CustomizationItemScroll<HorseSingleClothData, HorseDressUpCustomizationItemButton>
{
    public HorseClothesPanel panelController = null!;

    /// <summary>
    /// Either free from the start or recorded for the player under slot and name together, so an
    /// equal name in another slot does not count.
    /// </summary>
    protected override bool IsUnlocked(HorseSingleClothData item) => item.UnlockType == CustomizationItemUnlockType.Unlocked || PlayerDataManager.Instance.IsHorseClothesUnlocked(item.Type, item.Name);
    protected override void OnItemClick(HorseSingleClothData item, bool isUnlocked) => panelController.OnClothClick(item, isUnlocked);

    public override float SetCell(IListCell cell, int index)
    {
        // The base fills the cell first, then what is worn decides whether it can be tapped.
        // ShowWorn applies the same rule after a change, but here the cell gets it as soon as it
        // is filled.
        float height = base.SetCell(cell, index);
        ((HorseDressUpCustomizationItemButton)cell).Interactable = !panelController.customizationManager.IsWorn(ButtonData[index]);
        return height;
    }
}

/// <summary>
/// The row of tabs. It keeps no choice of its own: the panel knows which types are open, and a tap
/// is handed on to it.
/// </summary>
public sealed class HorseDressUpCustomizationItemTypeScroll : CustomizationTypeScroll<HorseDressUpCustomizationItemType, HorseDressUpCustomizationItemTypeButton>
{
    public HorseDressUpCustomizationPanel controller = null!;
    public HorseDressUpCustomizationTypeButtonDataHolder buttonDataHolder = null!;

    /// <summary>
    /// The panel takes its first tab from here, so it holds the same list objects that the scroll
    /// compares against.
    /// </summary>
    public HorseDressUpCustomizationTypeButtonDataHolder DataHolder => buttonDataHolder;
    protected override IReadOnlyList<CustomizationTypeButtonData<HorseDressUpCustomizationItemType>> Tabs => buttonDataHolder.ButtonData;
    /// <summary>
    /// Compares references: two tabs with equal contents but separate lists would not both count as
    /// open.
    /// </summary>
    protected override bool IsOpen(IReadOnlyList<HorseDressUpCustomizationItemType> types) => types == controller.CurrentTypes;
    protected override void OnTypeClick(IReadOnlyList<HorseDressUpCustomizationItemType> types) => controller.OnClothTypeClick(types);
}
