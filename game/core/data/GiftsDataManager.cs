using System.Text.Json;
using KamoKIDS.Utils;

/// <summary>Remembers the gift boxes that wait in the rooms.</summary>
public sealed class GiftsDataManager
{
    public const string GIFT_LIST_KEY = "GiftList";
    private const string TOY_GIFT_INDEX_KEY = "ToyGiftIndex", FIRST_MASK_KEY = "FirstMask", COIN_GIFT_ACTIVE_KEY = "CoinGiftActive";

    private static readonly PerRun<GiftsDataManager> instance = new();

    private readonly GiftList gifts = Load();
    private bool hasMaskBonus = SavedData.GetInt(FIRST_MASK_KEY, 1) == 1;

    public static GiftsDataManager Instance => instance.Value;

    public IReadOnlyList<GiftData> Gifts => gifts.list;
    /// <summary>A box of coins waits in one of the rooms.</summary>
    public bool HasCoinsGift => gifts.list.Exists(static gift => gift.Type == GiftboxType.Coins);
    /// <summary>The toy in the next gift of the main room.</summary>
    public int LevelGiftIndex { get; private set; } = SavedData.GetInt(TOY_GIFT_INDEX_KEY, 0);

    // New gifts wait in memory until SaveGifts, so that several cost one writing.

    public GiftsDataManager AddGift(GiftData _newGift)
    {
        gifts.list.Add(_newGift);
        return this;
    }

    public GiftsDataManager AddOrIncreaseCoinsGift(int _coins, bool _forceShow = false) => AddOrIncreaseCoinsGift(_coins, out _, out _, _forceShow);

    /// <summary>All coins that wait are in one box.</summary>
    public GiftsDataManager AddOrIncreaseCoinsGift(int _coins, out GiftData _newGift, out bool _isNewAdded, bool _forceShow = false)
    {
        _isNewAdded = gifts.list.Find(static gift => gift.Type == GiftboxType.Coins) is null;
        if (_isNewAdded) AddGift(new GiftData(0, 0, GiftboxType.Coins, 0, 0, (int)TempDataManager.Instance.CurrentRoom));
        _newGift = gifts.list.Find(static gift => gift.Type == GiftboxType.Coins)!;
        _newGift.coinAmount += _coins;
        return this;
    }

    /// <summary>Once in the life of a household.</summary>
    public void TryAddMaskBonusCoins(int _coins)
    {
        if (!hasMaskBonus) return;
        hasMaskBonus = false;
        SavedData.SetInt(FIRST_MASK_KEY, 0);
        AddOrIncreaseCoinsGift(_coins);
    }

    /// <summary>A box with a toy. In the main room the toys come in their order, whatever index is asked for, but none twice.</summary>
    public GiftsDataManager AddLevelItemGift(RoomID _giftRoom, int _giftIndex)
    {
        if (_giftRoom == RoomID.Main)
        {
            while (ToyOrder.IsWon(LevelGiftIndex) || gifts.list.Exists(gift => gift.IsMainRoomToy && gift.giftIndex == LevelGiftIndex)) LevelGiftIndex++;
            _giftIndex = LevelGiftIndex++;
            SavedData.SetInt(TOY_GIFT_INDEX_KEY, LevelGiftIndex);
        }
        return AddGift(new GiftData(0, 0, GiftboxType.ItemLevel, 0, (byte)_giftIndex, (int)_giftRoom));
    }

    /// <summary>Removes this gift; if only its like is saved, the one in the same room goes first.</summary>
    public void RemoveGiftAndSave(GiftData _giftData)
    {
        List<GiftData> list = gifts.list;
        int index = list.FindIndex(gift => ReferenceEquals(gift, _giftData));
        if (index < 0) index = list.FindIndex(gift => gift.Equals(_giftData) && gift.scene == _giftData.scene);
        if (index < 0) index = list.IndexOf(_giftData);
        if (index < 0) return;
        list.RemoveAt(index);
        SaveGifts();
    }

    public void SaveGifts()
    {
        SavedData.SetJSON(GIFT_LIST_KEY, FieldJson.Write(gifts));
        SavedDataHelper.SetBool(COIN_GIFT_ACTIVE_KEY, HasCoinsGift);
    }

    /// <summary>From where to where boxes stand, the room's middle included.</summary>
    public (float Min, float Max) GetGiftsMinMax()
    {
        (float min, float max) = (0, 0);
        foreach (GiftData gift in gifts.list)
            if (gift.go.IsAlive) (min, max) = (Math.Min(min, gift.go.Transform.WorldPosition.X), Math.Max(max, gift.go.Transform.WorldPosition.X));
        return (min, max);
    }

    private static GiftList Load()
    {
        // Writing the first list takes most of a frame: it is rehearsed beside the game.
        MainThread.RunBeside(static () => FieldJson.Write(new GiftList { list = [new GiftData(0, 0, GiftboxType.Coins, 0, 0, 0)] }));
        if (SavedData.GetJSON(GIFT_LIST_KEY, null) is not { Length: > 0 } text) return new GiftList();
        try
        {
            GiftList saved = FieldJson.Read<GiftList>(text) ?? new GiftList();
            saved.list.RemoveAll(static gift => gift is null);
            return saved;
        }
        catch (JsonException exception)
        {
            SavedData.SetAside(GIFT_LIST_KEY, exception.Message);
            return new GiftList();
        }
    }
}
