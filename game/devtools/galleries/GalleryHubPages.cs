using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.Views;

/// <summary>A page as those of the account are.</summary>
public sealed class GalleryHubPage : SubscriptionView
{
    public static void Open() => GalleryPages.Make<GalleryHubPage>("HubPage").Show();
    public void ShowDialog() => GalleryHubDialog.Open();
}

/// <summary>A popup as those of the account are.</summary>
public sealed class GalleryHubDialog : SubscriptionPopup
{
    public static void Open() => GalleryPages.Make<GalleryHubDialog>("HubDialog").Show();
    public void ShowNext() => Open();
}

file static class GalleryPages
{
    public static T Make<T>(string name) where T : Component =>
        Assets.Load<Template>("galleries/" + (SubscriptionRoot.PortraitMode ? "Upright" : "") + name)!.Copy().GetComponent<T>()!;
}
