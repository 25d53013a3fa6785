/// <summary>The toys of the main room.</summary>
public sealed class ItemsDisplayMainRoom : ItemsDisplayBase
{
    public override void DisplayItems()
    {
        for (int place = 0; place < toyData.Count; place++)
            if (!itemsMap.ContainsKey(place) && IsItemSavedAsUnlocked(UnlockedItemTypesKeys.SortedItemUnlocked, place, useOldKeyForCheck: true)) LoadMinigameUnlockableItem(place);
        base.DisplayItems();
    }

    protected override void LoadMinigameUnlockableItem(int index)
    {
        SavedData.SetInt($"{UnlockedItemTypesKeys.SortedItemUnlocked}{index}", 1);
        itemsMap[index] = LoadItem(toyData[index]);
    }
}
