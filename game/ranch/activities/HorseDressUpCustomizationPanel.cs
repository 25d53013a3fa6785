/// <summary>The list of the horse dress-up, with a tab for each kind of thing.</summary>
public sealed class HorseDressUpCustomizationPanel : HorseClothesPanel
{
    public HorseDressUpCustomizationItemTypeScroll typeScroll = null!;

    /// <summary>
    /// Holds the very list of the open tab, not a copy, because tabs are told apart by reference.
    /// </summary>
    private IReadOnlyList<HorseDressUpCustomizationItemType> currentTypes = [];

    public override IReadOnlyList<HorseDressUpCustomizationItemType> CurrentTypes => currentTypes;
    public IReadOnlyList<CustomizationTypeButtonData<HorseDressUpCustomizationItemType>> Tabs => typeScroll.DataHolder.ButtonData;

    /// <summary>Opens the first tab.</summary>
    public override void Open()
    {
        // Has to come before base.Open, which lists the things of CurrentTypes. At least one tab
        // must exist, or the index throws.
        currentTypes = Tabs[0].Types;
        typeScroll.Init();
        base.Open();
    }

    protected override void Appear()
    {
        base.Appear();
        typeScroll.ScaleButtonsIn(SCALE_IN_ITEM_COUNT);
    }

    public void OnClothTypeClick(IReadOnlyList<HorseDressUpCustomizationItemType> types)
    {
        // A tap on the tab that is already open changes nothing.
        if (types == currentTypes) return;
        currentTypes = types;
        // The open tab cannot be tapped, while the others can; the list is then loaded for the new
        // types.
        foreach (HorseDressUpCustomizationItemTypeButton tab in typeScroll.TypeButtons) tab.Interactable = tab.Types != types;
        LoadClothType();
    }
}
