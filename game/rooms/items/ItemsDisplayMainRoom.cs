/// <summary>The toys of the main room.</summary>
public sealed class ItemsDisplayMainRoom : ItemsDisplayBase
{
    public override void DisplayItems()
    {
        for (int place = 0; place < toyData.Count; place++)
            if (!itemsMap.ContainsKey(place) && IsItemSavedAsUnlocked(UnlockedItemTypesKeys.SortedItemUnlocked, place, useOldKeyForCheck: true)) LoadMinigameUnlockableItem(place);
        base.DisplayItems();
    }

    /// <summary>As if the boxes that come with the first princess had been opened.</summary>
    public static void UnlockFirstToys()
    {
        for (int toy = 0; toy < RoomBase.FIRST_TOYS; toy++) SavedData.SetInt($"{UnlockedItemTypesKeys.SortedItemUnlocked}{toy}", 1);
    }

    /// <summary>The toy stands in the room.</summary>
    public bool IsJumperToyDataUnlocked(UnlockableItemType type) =>
        itemsMap.TryGetValue(toyData.FindIndex(data => data is JumperUnlockableToyData toy && toy.ToyType == type), out UnlockableItem? item) && item.IsAlive;

    protected override void LoadMinigameUnlockableItem(int index)
    {
        SavedData.SetInt($"{UnlockedItemTypesKeys.SortedItemUnlocked}{index}", 1);
        itemsMap[index] = LoadItem(toyData[index]);
    }
}
