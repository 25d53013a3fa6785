namespace KamoKIDS.Subscription;

/// <summary>Answers the rest of the service layer for the hub.</summary>
public sealed class BasePackageConnector : ISubscriptionListener
{
    /// <summary>When the program is loaded.</summary>
    public static void Init() => SubscriptionFacade.SetListener(new BasePackageConnector());

    public bool ConfigIsLoaded => SubscriptionDataConfig.isLoadedFromServer;
    public bool InterstitialAdsEnabled => true;
    public bool PromoAdsEnabled => SubscriptionDataConfig.showPromoPanel;
    public string ConfigFileName => SubscriptionDataConfig.CONFIG_FILE_NAME;

    public void AddConfigLoadedListener(Action action) => SubscriptionDataConfig.onLoad += action;
    public void RemoveConfigLoadedListener(Action action) => SubscriptionDataConfig.onLoad -= action;
}
