using KamoKIDS.IABrowser;
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription.KamoJam;

/// <summary>Songs, stories and things to make, on a page of the maker's; as long as there is none, what it will bring.</summary>
public sealed class KamojamTab : Component
{
    private const string EVENT_OPEN = "open", EVENT_CLOSE = "close";

    private TabUnavailableView? tabUnavailableView;
    private double openTime;

    public SceneObject uiWebView = null!, comingSoonView = null!;

    public override void OnEnabled()
    {
        openTime = Clock.RealTime;
        bool hasPage = SubscriptionDataConfig.settings is { kamojam_enabled: true };
        uiWebView.Active = hasPage;
        comingSoonView.Active = !hasPage;
        if (!hasPage) return;
        SubscriptionKamoPulseAnalytics.KamojamTabSimple(EVENT_OPEN);
        KamoInAppBrowser.instance.BrowserFinishedLoadingEvent += StopListening;
        KamoInAppBrowser.instance.BrowserFinishedLoadingWithErrorEvent += ShowFailure;
    }

    public override void OnDisabled()
    {
        SubscriptionKamoPulseAnalytics.KamojamTabSimple(EVENT_CLOSE, (int)MathF.Round((float)(Clock.RealTime - openTime)));
        tabUnavailableView.OrNone?.Close();
        tabUnavailableView = null;
        StopListening("");
    }

    private void ShowFailure(string address, string error)
    {
        if (!UrlOpener.IsLostConnection(error) || tabUnavailableView.IsAlive) return;
        uiWebView.Active = false; // it would lie over the view
        tabUnavailableView = TabUnavailableView.Open();
        tabUnavailableView.OnClosed.Add(() =>
        {
            if (this.IsAlive && IsEffective) uiWebView.Active = true; // the page offers to try again
        });
    }

    /// <summary>Once the page has been there, it says itself what goes wrong.</summary>
    private void StopListening(string address)
    {
        KamoInAppBrowser.instance.BrowserFinishedLoadingEvent -= StopListening;
        KamoInAppBrowser.instance.BrowserFinishedLoadingWithErrorEvent -= ShowFailure;
    }
}

/// <summary>Leads to the other games.</summary>
public sealed class KamoJamCheckAllGamesButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    public ClickScaleAnimation clickScaleAnimation = null!;

    public void OnPointerDown(Pointer pointer) => clickScaleAnimation.isClicked = true;
    public void OnPointerUp(Pointer pointer) => clickScaleAnimation.isClicked = false;

    public void OnPointerClick(Pointer pointer)
    {
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        SubscriptionRoot.Open(ContentTabType.Games);
    }
}
