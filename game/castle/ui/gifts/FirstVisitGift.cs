/// <summary>Where coins pay for everything, a child finds some to begin with.</summary>
public static class FirstVisitGift
{
    /// <summary>They wait in the room, once for each place.</summary>
    /// <param name="key">Under which it is saved that this place was visited.</param>
    public static void TryGive(string key, int coins)
    {
        if (AdServices.RewardedAdsEnabled() || !SavedDataHelper.GetBool(key, true)) return;
        GiftsDataManager.Instance.AddOrIncreaseCoinsGift(coins).SaveGifts();
        SavedDataHelper.SetBool(key, false);
    }
}
