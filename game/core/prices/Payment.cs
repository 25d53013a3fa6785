/// <summary>What opens something that is locked.</summary>
public enum Payment { None, Coins, Film }

public static class Payments
{
    /// <summary>Of whatever is to be had for a film: where there are none to watch, coins do.</summary>
    public static Payment FilmOrCoins => AdServices.RewardedAdsEnabled() ? Payment.Film : Payment.Coins;

    extension(CustomizationItemUnlockType way)
    {
        public Payment Payment => way switch
        {
            CustomizationItemUnlockType.Coins => Payment.Coins,
            CustomizationItemUnlockType.Ad => FilmOrCoins,
            _ => Payment.None,
        };
    }
}
