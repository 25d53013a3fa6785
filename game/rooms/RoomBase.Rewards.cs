/// <summary>What the room gives to the player.</summary>
public partial class RoomBase
{
    /// <summary>Coins fly from there, a princess has hatched.</summary>
    public void AddHatchReward(Vector3 point)
    {
        if (!giftsManager.IsAlive) return;
        UiManager.CoinsBar.AddCoins(giftsManager.HatchReward, gameCamera.WorldToScreen(point) with { Z = 0 });
    }

    /// <summary>Offers that this egg hatches sooner.</summary>
    public void OpenWatchAdToSpeedUpPopUp(AnimalBabyBehaviour egg)
    {
        if (!PopupsManager.TryShowPopup(Popups.AdSkipEggHatching, out SkipEggTimePopup? popup)) return;
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick);
        popup.Init(egg);
    }

    /// <summary>The first princess of a game brings boxes with two toys.</summary>
    public void GiveFirstToys()
    {
        const int TOYS = 2;
        for (int i = 0; i < TOYS; i++) CreateItemLevelGift(i);
        GiftsDataManager.Instance.SaveGifts();
    }

    private void CreateItemLevelGift(int toy)
    {
        if (!giftsManager.IsAlive || itemsDisplay.OrNone?.TryGetLockedUnlockableItemData(toy, out ToyDataBase? data) != true) return;
        GiftsDataManager gifts = GiftsDataManager.Instance.AddLevelItemGift(roomID, toy);
        giftsManager.CreateItemLevelGift(data!, gifts.Gifts[^1]);
    }

    /// <summary>She stands in the room for the first time, and the room answers.</summary>
    public void OnPrincessHatched() => itemsDisplay.OrNone?.TryGivePrincessItems();
}
