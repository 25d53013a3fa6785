/// <summary>What one horse wears. Every change is saved at once and seen on every figure of the horse.</summary>
public sealed class HorseItemsManager : Component
{
    private Dictionary<HorseDressUpCustomizationItemType, string> selectedItems = [];

    public HorseType Horse { get; private set; }
    public IReadOnlyDictionary<HorseDressUpCustomizationItemType, string> SelectedItems => selectedItems;

    public void LoadItemsData(HorseType horse) => (Horse, selectedItems) = (horse, new(PlayerDataManager.Instance.GetHorseClothing(horse)));

    /// <summary>It takes the place of what was worn there.</summary>
    public void AddItem(HorseSingleClothData item)
    {
        foreach (HorseDressUpCustomizationItemType type in item.ItemsToRemoveOnEquip) selectedItems.Remove(type);
        selectedItems[item.Type] = item.Name;
        SelectedItemsUpdated();
    }

    public void TryRemoveItems(IReadOnlyList<HorseDressUpCustomizationItemType> types)
    {
        foreach (HorseDressUpCustomizationItemType type in types) selectedItems.Remove(type);
        SelectedItemsUpdated();
    }

    private void SelectedItemsUpdated()
    {
        PlayerDataManager.Instance.SetHorseClothing(Horse, selectedItems, _save: true);
        HorseSkinsManager.Instance.RefreshCustomizationSkin(Horse);
    }
}
