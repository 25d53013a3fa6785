/// <summary>The toys of the second room. They stand there from the first visit on.</summary>
public sealed class ItemsDisplaySecondRoom : ItemsDisplayBase
{
    private const string SECOND_ROOM_LABEL = "second_room";
    /// <summary>The bath opens the room as far as this.</summary>
    private const float BATH_EXTENSION = 66;

    public override IEnumerator<Wait> DisplayOneByOne()
    {
        for (int place = 0; place < toyData.Count; place++)
        {
            // A toy that already stands is passed over, so running through the list again makes no
            // second copy.
            if (IsMergeGameUnlockableItemUnlocked(TypeOf(place))) continue;
            // Both ways load the toy and save its flag, but the second also reports it as
            // unlocked. Since the flag is 1 from then on, the next visit takes the first way and
            // the report is not repeated.
            if (IsItemSavedAsUnlocked(UnlockedItemTypesKeys.MergeUnlockedItem, (int)TypeOf(place), useOldKeyForCheck: false)) LoadMinigameUnlockableItem(place);
            else UnlockMinigameUnlockableItem(place);
            yield return Wait.Breath;
        }
        using IEnumerator<Wait> others = base.DisplayOneByOne();
        while (others.MoveNext()) yield return others.Current;
    }

    /// <summary>The toy stands in the room.</summary>
    public bool IsMergeGameUnlockableItemUnlocked(SecondRoomUnlockableItemType type) => itemsMap.GetValueOrDefault((int)type).IsAlive;

    private SecondRoomUnlockableItemType TypeOf(int place) => ((MatchingGameUnlockableToyData)toyData[place]).ToyType;

    protected override void LoadMinigameUnlockableItem(int index)
    {
        // Flag and map go by the toy's type number, not its place in the list: a toy at place 0
        // with type 3 is saved as MergeUnlockedItem3 and kept in itemsMap[3].
        int type = (int)TypeOf(index);
        SavedData.SetInt($"{UnlockedItemTypesKeys.MergeUnlockedItem}{type}", 1);
        itemsMap[type] = LoadItem(toyData[index]);
        if (TypeOf(index) == SecondRoomUnlockableItemType.Bath) RoomBase.Instance.CreatePermanentExtension(BATH_EXTENSION);
    }

    public override UnlockableItem? UnlockMinigameUnlockableItem(int level)
    {
        // A level is a place in toyData; one outside the list unlocks nothing.
        if (level < 0 || level >= toyData.Count) return null;
        LoadMinigameUnlockableItem(level);
        AnalyticsWrapper.TryTrackRoomItemUnlocked(SECOND_ROOM_LABEL, TypeOf(level).ToString());
        return itemsMap[(int)TypeOf(level)];
    }
}
