/// <summary>Offers coins for watching an ad.</summary>
public sealed class WatchAdPopup : AdPopupBase
{
    public RewardsData _rewardsData = null!;
    public Label _rewardText = null!;

    /// <summary>The player tapped the coins: she is offered some for an ad, if there are ads.</summary>
    public static void Offer()
    {
        if (PopupsManager.Instance is not { } popups || !popups.TryGetPopupOfType(Popups.WatchAdGetCoins, out WatchAdPopup? offer) || !offer.TryShow()) return;
        popups.ShowPopup(Popups.WatchAdGetCoins);
        UISounds.ButtonClick.Play();
    }

    /// <summary>Opens it, unless there are no ads.</summary>
    public bool TryShow()
    {
        if (!AdServices.RewardedAdsEnabled()) return false;
        _rewardText.SetNumber(_rewardsData.WatchAdCoins);
        Object.Active = true;
        return true;
    }

    protected override void OnAdShowed() => AddCoins(_rewardsData.WatchAdCoins);
    protected override void OnAdFailed() { }
}
