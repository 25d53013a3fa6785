namespace KamoKIDS.Subscription.Views;

/// <summary>Stands where a tab would be that cannot be reached now.</summary>
public sealed class TabUnavailableView : SubscriptionView
{
    protected override bool NeedsRoom => false;

    public static TabUnavailableView Open() => AccountPages.OpenView<TabUnavailableView>();
}
