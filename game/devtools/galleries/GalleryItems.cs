/// <summary>A cell of the gallery's wardrobe.</summary>
public sealed class GalleryItemButton : CustomizationItemButton<ClothData>;

/// <summary>All clothes of the open tab. A tap buys them without coins, then chooses them.</summary>
public sealed class GalleryItemScroll : CustomizationItemScroll<ClothData, GalleryItemButton>
{
    /// <summary>
    /// Kept in memory for as long as this list lives and not emptied by ShowTypes, so clothes stay
    /// bought when the tab changes.
    /// </summary>
    private readonly HashSet<ClothData> bought = [];

    protected override bool IsUnlocked(ClothData item) => item.UnlockType == CustomizationItemUnlockType.Unlocked || bought.Contains(item);

    /// <summary>
    /// Joins both folders, keeps the wanted types and sorts by Order. The sort is stable, so with
    /// equal Order clothes come before outfits.
    /// </summary>
    public void ShowTypes(IReadOnlyList<ClothType> types) =>
        InitWithData([.. Assets.LoadAll<ClothData>("wardrobe/clothes").Concat(Assets.LoadAll<ClothData>("wardrobe/outfit")).Where(cloth => types.Contains(cloth.Type)).OrderBy(static cloth => cloth.Order)], null);

    protected override void OnItemClick(ClothData item, bool isUnlocked)
    {
        // Throws if no button shows the item, so the item must come from the current list.
        GalleryItemButton tapped = Buttons.First(button => button.IsSameButton(item));
        if (!isUnlocked)
        {
            bought.Add(item);
            tapped.Unlock();
        }
        SetItemName(item.Name);
        // The chosen button can't be tapped again, while the one chosen before it is freed.
        foreach (GalleryItemButton button in Buttons) button.Interactable = button != tapped;
    }
}

/// <summary>A tab of the gallery's wardrobe.</summary>
public sealed class GalleryItemTab : CustomizationItemTypeButton<ClothType>;

/// <summary>
/// Connects the tabs with the list of clothes: a tap on a tab remembers its types and fills the
/// list with them.
/// </summary>
public sealed class GalleryItemTabs : CustomizationTypeScroll<ClothType, GalleryItemTab>
{
    public ClothTypeButtonDataHolder buttonDataHolder = null!;
    public GalleryItemScroll items = null!;
    /// <summary>The tab that is open at first.</summary>
    public int first = 3;

    /// <summary>
    /// Compared by reference, so it must be the very list a tab holds; an equal copy would not
    /// count as open.
    /// </summary>
    private IReadOnlyList<ClothType> open = [];

    protected override IReadOnlyList<CustomizationTypeButtonData<ClothType>> Tabs => buttonDataHolder.ButtonData;
    protected override bool IsOpen(IReadOnlyList<ClothType> types) => types == open;

    public override void OnStarted()
    {
        AssetBundleLoader bundles = AssetBundleLoader.Instance!;
        // Loads one bundle after the other and builds the tabs only when both callbacks have come,
        // as ShowTypes wants clothes and outfits together.
        bundles.LoadAssetBundle(AssetBundleType.clothes, _ => bundles.LoadAssetBundle(AssetBundleType.outfit, _ =>
        {
            Init();
            // The index counts from 0, so the default of 3 opens the fourth tab and needs at least
            // four.
            OnTypeClick(Tabs[first].Types);
        }));
    }

    protected override void OnTypeClick(IReadOnlyList<ClothType> types)
    {
        open = types;
        foreach (GalleryItemTab tab in TypeButtons) tab.Interactable = tab.Types != types;
        items.ShowTypes(types);
    }
}
