using KamoKIDS.Subscription;

/// <summary>The hub's bar without a hub: every tap selects its button, whether there is a page for it or not.</summary>
public sealed class GalleryBar : Component
{
    public Template wideBar = null!, uprightBar = null!;

    private BaseNavigationBar bar = null!;

    public override void OnStarted()
    {
        if (SubscriptionRoot.PortraitMode) GetComponent<Canvas>()!.referenceSize = new Vector2(1536, 2731);
        bar = (SubscriptionRoot.PortraitMode ? uprightBar : wideBar).Copy(Transform).GetComponent<BaseNavigationBar>()!;
        bar.OnButtonClicked.Add(bar.SwitchToButton);
        bar.ShouldClose = false;
    }
}
