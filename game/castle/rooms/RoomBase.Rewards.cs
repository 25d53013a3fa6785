/// <summary>What the room gives to the player.</summary>
public partial class RoomBase
{
    /// <summary>Tells of the runner, in the room that has a place for it.</summary>
    public RunnerPromoEgg? runnerPromoEgg;

    /// <summary>How many toys come with the first princess of a game.</summary>
    public const int FIRST_TOYS = 2;

    /// <summary>Coins fly from there, a princess has hatched.</summary>
    public void AddHatchReward(Vector3 point, float delay)
    {
        if (giftsManager.IsAlive) UiManager.CoinsBar.ShowerCoins(giftsManager.HatchReward, gameCamera.WorldToScreen(point) with { Z = 0 }, delay);
    }

    /// <summary>Drops a coin on the floor, to be picked up.</summary>
    public SceneObject? CreateCoinInstance(Vector3 position) => trashManager.OrNone?.CreateCoinTrash(position).Object;

    /// <summary>Coins fly from something in the room to the purse.</summary>
    public void AddCoinsFromWorld(int coins, Vector3 point) => UiManager.CoinsBar.AddCoins(coins, gameCamera.WorldToScreen(point) with { Z = 0 });

    /// <summary>Whoever stayed away for an hour finds a box of coins, unless one still waits.</summary>
    public void TryCreateCoinGift()
    {
        const int HOUR = 3600;
        if (PlayerDataManager.Instance.SecondsAway < HOUR || GiftsDataManager.Instance.HasCoinsGift || !giftsManager.IsAlive) return;
        giftsManager.CreateGiftWithDailyReward();
        PlayerDataManager.Instance.SaveAppExitTime();
    }

    /// <summary>Offers that this egg hatches sooner.</summary>
    public void OpenWatchAdToSpeedUpPopUp(AnimalBabyBehaviour egg)
    {
        if (!PopupsManager.TryShowPopup(Popups.AdSkipEggHatching, out SkipEggTimePopup? popup)) return;
        UISounds.ButtonClick.Play();
        popup.Init(egg);
    }

    /// <summary>The first princess of a game brings boxes with two toys.</summary>
    public void GiveFirstToys()
    {
        for (int i = 0; i < FIRST_TOYS; i++) CreateItemLevelGift(i);
        GiftsDataManager.Instance.SaveGifts();
    }

    private void CreateItemLevelGift(int toy)
    {
        if (!giftsManager.IsAlive || itemsDisplay.OrNone?.TryGetLockedUnlockableItemData(toy, out ToyDataBase? data) != true) return;
        GiftsDataManager gifts = GiftsDataManager.Instance.AddLevelItemGift(roomID, toy);
        giftsManager.CreateItemLevelGift(data!, gifts.Gifts[^1]);
    }

    /// <summary>She stands in the room for the first time, and the room answers.</summary>
    public void OnPrincessHatched(PrincessType type)
    {
        if (princessesManager.FindPrincessByType(type) is { } princess) itemsDisplay.OrNone?.OnPrincessHatched(princess);
        itemsDisplay.OrNone?.TryGivePrincessItems(); // the other way round, the chained chest would come without its sound
        runnerPromoEgg.OrNone?.TryUpdateEgg(useDelay: true);
    }
}
