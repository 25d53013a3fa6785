/// <summary>Saved games know the toys of the main room by their places in the order in which they come.</summary>
public static class ToyOrder
{
    private const string WON = "SortedItemUnlocked", WON_LONG_AGO = "ItemUnlocked", IS_CONVERTED = "IsToyOrderConverted";
    /// <summary>The laid table came as late as the walker does now.</summary>
    private const int TABLE = 5, WALKER_BEFORE = 7, WALKER = 15;

    public static bool IsWon(int toy) => SavedData.GetInt($"{WON}{toy}", 0) > 0;
    public static void SetWon(int toy) => SavedData.SetInt($"{WON}{toy}", 1);

    /// <summary>Once for each saved game: everybody keeps her toys. Whoever had later ones than the table finds it in a present, and counts as having won it.</summary>
    public static void Convert()
    {
        if (SavedDataHelper.GetBool(IS_CONVERTED, false)) return;
        SavedDataHelper.SetBool(IS_CONVERTED, true);
        List<int> won = [];
        for (int toy = TABLE; toy <= WALKER; toy++)
        {
            if (IsWon(toy) || SavedData.GetInt($"{WON_LONG_AGO}{toy}", 0) > 0) won.Add(toy);
            SavedData.DeleteKey($"{WON}{toy}");
            SavedData.DeleteKey($"{WON_LONG_AGO}{toy}");
        }
        foreach (int toy in won) SetWon(PlaceNow(toy));

        GiftsDataManager gifts = GiftsDataManager.Instance;
        foreach (GiftData gift in gifts.Gifts.Where(static gift => gift.IsMainRoomToy)) gift.giftIndex = (byte)PlaceNow(gift.giftIndex);
        if (gifts.LevelGiftIndex is > TABLE and <= WALKER)
        {
            gifts.AddGift(new GiftData(0, 0, GiftboxType.ItemLevel, 0, TABLE, (int)RoomID.Main));
            string level = nameof(PlayerDataManager.SavedDataKeys.MinigameLevel);
            SavedData.SetInt(level, SavedData.GetInt(level, 0) + 1);
        }
        if (gifts.Gifts.Count > 0) gifts.SaveGifts();
    }

    private static int PlaceNow(int before) => before switch
    {
        WALKER => TABLE,
        WALKER_BEFORE => WALKER,
        >= TABLE and < WALKER_BEFORE => before + 1,
        _ => before,
    };
}
