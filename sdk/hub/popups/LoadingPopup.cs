using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription.Popups;

/// <summary>Tells parents that something they asked for is on its way, and keeps fingers away until then. There is one, which is used again.</summary>
public sealed class LoadingPopup : SubscriptionPopup
{
    private sealed class State
    {
        public LoadingPopup? Current;
    }

    private static readonly PerRun<State> state = new();

    private Func<bool>? isLoaded;
    private float maxLoadTime = float.MaxValue, loadTime;

    public LoadingIndicatorController loadingIndicatorController = null!;

    public static bool IsOpened => state.Value.Current is { IsDestroyed: false, Object.Active: true };

    /// <summary>Until it is told to go.</summary>
    public static void Open() => Open(null, float.MaxValue);

    /// <param name="isLoaded">Asked every frame; it goes by itself once the answer is yes.</param>
    /// <param name="maxLoadTime">Seconds after which it goes in any case.</param>
    public static void Open(Func<bool>? isLoaded, float maxLoadTime)
    {
        LoadingPopup popup = state.Value.Current.OrNone ?? HubContent.Make("Popups/LoadingPopup")!.GetComponent<LoadingPopup>()!;
        state.Value.Current = popup;
        popup.Object.Active = true;
        popup.loadingIndicatorController.Enable(); // it may be fading already
        (popup.isLoaded, popup.maxLoadTime, popup.loadTime) = (isLoaded, maxLoadTime, 0);
    }

    public static void Disable()
    {
        if (state.Value.Current is not { IsDestroyed: false } popup || popup.loadingIndicatorController.IsDisabling) return;
        popup.loadingIndicatorController.Disable(() => popup.Object.Active = false);
    }

    public static void InstantDisable()
    {
        if (state.Value.Current is not { IsDestroyed: false } popup) return;
        popup.loadingIndicatorController.InstantDisable();
        popup.Object.Active = false;
    }

    public override void OnEnabled()
    {
        base.OnEnabled();
        loadingIndicatorController.Enable();
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        Forget();
    }

    public override void OnFrame()
    {
        base.OnFrame();
        loadTime += Clock.FrameTime;
        if (isLoaded?.Invoke() != true && loadTime < maxLoadTime) return;
        Disable();
        Forget();
    }

    public override void Show() { }
    public override void Close() => Disable();

    private void Forget() => (isLoaded, maxLoadTime, loadTime) = (null, float.MaxValue, 0);
}
