using System.Diagnostics.CodeAnalysis;

/// <summary>Decides which toys stand in the room, creates them and remembers which are the player's.</summary>
public abstract class ItemsDisplayBase : Component
{
    /// <summary>Under these names and a number the toys of the mini-games are saved.</summary>
    public enum UnlockedItemTypesKeys { SortedItemUnlocked = 0, MergeUnlockedItem = 1, ItemUnlocked = 2 }

    protected const string ROOM_LABEL = "main_room";

    /// <summary>The toys of the mini-games, in the order in which they come.</summary>
    public List<ToyDataBase> toyData = [];
    /// <summary>Those that come once enough princesses are grown up.</summary>
    public List<ToyUnlockableByPrincessData> animalUnlockableToyData = [];
    public List<SpecialUnlockableToyData> specialUnlockableToyData = [];

    /// <summary>What the background has standing about.</summary>
    public List<DecorativeItemLoader> DecorativeItemsInScene { get; } = [];

    protected readonly Dictionary<int, UnlockableItem> itemsMap = [];
    private readonly Dictionary<ToyTypesUnlockedByPrincesses, UnlockableItem> princessItemsMap = [];
    private readonly Dictionary<SpecialUnlockableItems, UnlockableItem> specialItemsMap = [];

    public Machine? MatchingMachine => princessItemsMap.GetValueOrDefault(ToyTypesUnlockedByPrincesses.MatchingMachine) as Machine;

    protected abstract void LoadMinigameUnlockableItem(int index);

    /// <summary>Creates whatever is the player's and does not stand there yet.</summary>
    public void DisplayItems()
    {
        using IEnumerator<Wait> items = DisplayOneByOne();
        while (items.MoveNext()) { }
    }

    /// <summary>The same with a breath after each.</summary>
    public virtual IEnumerator<Wait> DisplayOneByOne()
    {
        foreach (ToyUnlockableByPrincessData data in animalUnlockableToyData)
        {
            if (!SavedDataHelper.GetBool(data.ToyType, false) || princessItemsMap.ContainsKey(data.ToyType)) continue;
            LoadUnlockableItem(data);
            yield return Wait.Breath;
        }
        foreach (SpecialUnlockableToyData data in specialUnlockableToyData)
        {
            if (specialItemsMap.ContainsKey(data.ToyType) || !RoomBase.Instance.ShouldLoadSpecialItem(data)) continue;
            UnlockSpecialItem(data.ToyType);
            yield return Wait.Breath;
        }
    }

    /// <summary>Whoever slept when the room was left is put back to bed.</summary>
    public void TryInitBeds()
    {
        foreach (UnlockableItem item in RoomBase.Instance.Items)
            if (item.OrNone is BedBehaviour bed) bed.TryInitBedWithPrincess();
    }

    /// <summary>Some things answer to certain princesses.</summary>
    public virtual void OnPrincessHatched(PrincessBehaviour princess) { }

    /// <summary>Boxes with toys for which there are enough princesses now.</summary>
    public void TryGivePrincessItems()
    {
        int adults = PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Adult);
        bool hasGiven = false;
        foreach (ToyUnlockableByPrincessData data in animalUnlockableToyData)
            if (!princessItemsMap.ContainsKey(data.ToyType) && data.UnlockRequirement <= adults) hasGiven |= RoomBase.Instance.giftsManager.OrNone?.TrySpawnGift(data.GiftboxType, data) == true;
        if (hasGiven) GiftsDataManager.Instance.SaveGifts();
        DisplayItems();
        RoomBase.Instance.ExtendRoom(true);
    }

    /// <returns>What has just come into the room, if anything has.</returns>
    public UnlockableItem? UnlockPrincessItem(GiftboxType type)
    {
        if (animalUnlockableToyData.Find(data => data.GiftboxType == type) is not { } toy || princessItemsMap.ContainsKey(toy.ToyType)) return null;
        AnalyticsWrapper.TryTrackRoomItemUnlocked(ROOM_LABEL, toy.ToyType.ToString());
        return LoadUnlockableItem(toy);
    }

    /// <summary>The toy stands in the room.</summary>
    public bool IsToyUnlockedByPrincessAmountUnlocked(ToyTypesUnlockedByPrincesses type) => princessItemsMap.GetValueOrDefault(type).IsAlive;

    /// <returns>What has just come into the room, if anything has.</returns>
    public UnlockableItem? UnlockSpecialItem(SpecialUnlockableItems type)
    {
        if (specialItemsMap.ContainsKey(type) || specialUnlockableToyData.Find(data => data.ToyType == type) is not { } toy) return null;
        UnlockableItem item = specialItemsMap[type] = LoadItem(toy);
        SavedDataHelper.SetBool(type, true);
        return item;
    }

    protected SpecialUnlockableToyData GetSpecialItemData(SpecialUnlockableItems type) => specialUnlockableToyData.Find(data => data.ToyType == type)!;

    protected UnlockableItem? GetSpecialItem(SpecialUnlockableItems type) => specialItemsMap.GetValueOrDefault(type).OrNone;

    /// <summary>The toy of that place in the order has been won.</summary>
    /// <returns>It, if it has just come into the room.</returns>
    public abstract UnlockableItem? UnlockMinigameUnlockableItem(int level);

    /// <summary>The glass with the toy that can be won next, in rooms that tell.</summary>
    public virtual JumperGiftBoxPreview? Preview => null;
    /// <summary>Shows which toy can be won next, in rooms that tell.</summary>
    /// <param name="isWatched">The player has just opened a present: the glass grows once its toy has landed.</param>
    public virtual void TryInitJumperPreviewBox(bool isWatched = false) { }

    private UnlockableItem LoadUnlockableItem(ToyUnlockableByPrincessData data)
    {
        SavedDataHelper.SetBool(data.ToyType, true);
        return princessItemsMap[data.ToyType] = LoadItem(data);
    }

    protected UnlockableItem LoadItem(ToyDataBase data) => Place(Assets.Load<Template>(data.LoadPath)!, data);

    protected UnlockableItem Place(Template template, ToyDataBase data)
    {
        UnlockableItem item = template.Copy(data.ToyPosition, Quaternion.Identity, Transform).GetComponent<UnlockableItem>()!;
        RoomBase.Instance.AddItem(item);
        return item;
    }

    // ---- what is still in its box

    public bool TryGetLockedUnlockableItemData(int type, [NotNullWhen(true)] out ToyDataBase? data)
    {
        data = type >= 0 && type < toyData.Count && !itemsMap.ContainsKey(type) ? toyData[type] : null;
        return data.IsAlive;
    }

    public bool TryGetLockedPrincessItemData(ToyTypesUnlockedByPrincesses type, [NotNullWhen(true)] out ToyDataBase? data)
    {
        data = princessItemsMap.ContainsKey(type) ? null : animalUnlockableToyData.Find(one => one.ToyType == type);
        return data.IsAlive;
    }

    public bool TryGetLockedSpecialItemData(SpecialUnlockableItems type, [NotNullWhen(true)] out ToyDataBase? data)
    {
        data = specialItemsMap.ContainsKey(type) ? null : specialUnlockableToyData.Find(one => one.ToyType == type);
        return data.IsAlive;
    }

    /// <summary>The toy in a gift box; none if the player has it already.</summary>
    public ToyDataBase? FindLockedToy(GiftData gift)
    {
        ToyDataBase? toy = null;
        _ = gift.Type switch
        {
            GiftboxType.ItemLevel => TryGetLockedUnlockableItemData(gift.giftIndex, out toy),
            GiftboxType.ClothesRack => TryGetLockedSpecialItemData(SpecialUnlockableItems.DemaskingMachine, out toy),
            GiftboxType.MatchingMachine => TryGetLockedPrincessItemData(ToyTypesUnlockedByPrincesses.MatchingMachine, out toy),
            GiftboxType.Wardrobe => TryGetLockedPrincessItemData(ToyTypesUnlockedByPrincesses.WardrobeUnlocked, out toy),
            GiftboxType.MakeUpMirror => TryGetLockedPrincessItemData(ToyTypesUnlockedByPrincesses.MakeUpUnlocked, out toy),
            GiftboxType.NailStand => TryGetLockedPrincessItemData(ToyTypesUnlockedByPrincesses.NailStandUnlocked, out toy),
            _ => false,
        };
        return toy;
    }

    /// <summary>The things that stand between two places.</summary>
    public IEnumerable<Transform> GetItemsInBounds(Vector2 bounds, bool getDecorationsInBounds) =>
        princessItemsMap.Values.Concat(itemsMap.Values).Concat(specialItemsMap.Values).Concat<Component>(getDecorationsInBounds ? DecorativeItemsInScene : [])
            .Where(item => item.IsAlive && bounds.X < item.Position.X && item.Position.X < bounds.Y).Select(static item => item.Transform);

    public int GetUnlockedItemCount() => princessItemsMap.Count + specialItemsMap.Count + itemsMap.Count;

    public T? GetUnlockedItemByType<T>() where T : UnlockableItem => itemsMap.Values.OfType<T>().FirstOrDefault();
    public T? GetSpecialItem<T>(SpecialUnlockableItems type) where T : UnlockableItem => specialItemsMap.GetValueOrDefault(type) as T;

    protected static bool IsItemSavedAsUnlocked(UnlockedItemTypesKeys key, int itemType, bool useOldKeyForCheck) =>
        SavedData.GetInt($"{key}{itemType}", 0) > 0 || useOldKeyForCheck && SavedData.GetInt($"{UnlockedItemTypesKeys.ItemUnlocked}{itemType}", 0) > 0;
}
