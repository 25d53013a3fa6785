namespace KamoKIDS.Subscription.Views;

/// <summary>A page of the hub that fills the screen: it slides in from the left, and goes when another tab opens or the hub closes.</summary>
[StepOrder(-695)] // after the hub's dialogs, before the hub: the back key closes what lies on top
public abstract class SubscriptionView : HubPage
{
    private sealed class State
    {
        /// <summary>In the order in which they lie over each other.</summary>
        public readonly List<SubscriptionView> Open = [];
    }

    private static readonly PerRun<State> state = new();

    public static bool IsAnyOpen => state.Value.Open.Count > 0;
    /// <summary>A page that has the screen to itself, not just a message over the title menu.</summary>
    public static bool IsPageOpen => state.Value.Open.Exists(static view => view.NeedsRoom);
    /// <summary>Over the title menu it lies where the great Play button would cover it.</summary>
    protected virtual bool NeedsRoom => true;
    protected sealed override bool IsInFront => state.Value.Open.FindLast(static view => !view.IsClosing) == this;

    public override void OnEnabled()
    {
        rootCanvas.Order = SubscriptionUtils.CANVAS_VIEWS_ORDER;
        state.Value.Open.Add(this);
        SubscriptionRoot.OnClosed += Close;
        SubscriptionRoot.TabOpened += CloseForTab;
        MakeRoom();
    }

    public override void OnDisabled()
    {
        SubscriptionRoot.OnClosed -= Close;
        SubscriptionRoot.TabOpened -= CloseForTab;
        state.Value.Open.Remove(this);
        MakeRoom();
        base.OnDisabled();
    }

    public virtual void Show() => Sliding.In(holder, new Vector2(-1, 0));

    /// <summary>Another view takes its place: whoever waits for this one to close waits for that one now.</summary>
    public void MoveEventsToView(SubscriptionView otherView)
    {
        Signal handlers = OnClosed;
        OnClosed = new Signal();
        otherView.OnClosed.Add(handlers.Raise);
    }

    /// <summary>The name of a view's template for the screen's shape.</summary>
    public static string GetViewName(string prefabName) => (SubscriptionRoot.PortraitMode ? "Portrait/" : "Landscape/") + prefabName;

    private static void MakeRoom() => SubscriptionRoot.MakeRoom(state.Value.Open.Exists(static view => view.NeedsRoom && !view.IsClosing));
    private void CloseForTab(ContentTabType tab) => Close();
}
