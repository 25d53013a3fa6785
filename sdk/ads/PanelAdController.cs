/*
 * Keeps asking for the start panel until it can be shown, then leaves it up until Hide. Show moves
 * the state to waiting, and OnFrame calls it again each frame while the config, the promo setting
 * or AdServices.CanShowAd still refuses. Hide ends the waiting too.
 */
namespace KamoKIDS;

/// <summary>Shows the panel with the maker's other games on the scene that it stands in, as soon as there is one.</summary>
public sealed class PanelAdController : Component
{
    public const int STATE_DISABLED = 0, STATE_WAITING = 1, STATE_SHOWING = 2;

    public bool animationOnClose, autoShow = true, autoClose = true;

    private bool printLogs;

    public int state { get; private set; }

    public override void OnStarted()
    {
        if (autoShow && state == STATE_DISABLED) Show();
        printLogs = SDKDebug.IsServiceInTestMode(SDKDebug.ServiceName.KamoAds);
    }

    public override void OnFrame()
    {
        if (state == STATE_WAITING) Show();
    }

    /// <summary>
    /// While the panel is showing, this asks for no second one; after Hide it starts the waiting
    /// anew.
    /// </summary>
    public void Show()
    {
        if (state != STATE_SHOWING) state = STATE_WAITING;
        if (!SubscriptionFacade.ConfigIsLoaded || !SubscriptionFacade.PromoAdsEnabled) return;
        if (printLogs) KamoLogger.Log("PanelAdController.Show");
        if (state == STATE_SHOWING || !AdServices.CanShowAd(AdLocation.KEYWORD_START_PANEL, false)) return;
        AdServices.ShowAd(AdLocation.KEYWORD_START_PANEL, null);
        state = STATE_SHOWING;
    }

    public void Hide()
    {
        if (printLogs) KamoLogger.Log("PanelAdController.Hide");
        AdServices.HidePanelAd(animationOnClose);
        state = STATE_DISABLED;
    }

    public override void OnDestroyed()
    {
        // Hide runs even when no panel ever came up.
        if (autoClose) Hide();
    }
}
