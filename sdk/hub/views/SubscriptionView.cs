namespace KamoKIDS.Subscription.Views;

/// <summary>A page of the hub that fills the screen: it slides in from the left, and goes when another tab opens or the hub closes.</summary>
[StepOrder(-695)] // after the hub's dialogs, before the hub: the back key closes what lies on top
public abstract class SubscriptionView : Component, IHubPage
{
    private sealed class State
    {
        /// <summary>In the order in which they lie over each other.</summary>
        public readonly List<SubscriptionView> Open = [];
    }

    private static readonly PerRun<State> state = new();

    private Tween closing;

    public Canvas rootCanvas = null!;
    public RectTransform? holder;
    public CanvasGroup? rootCanvasGroup;

    public static bool IsAnyOpen => state.Value.Open.Count > 0;
    public bool IsClosing { get; private set; }
    /// <summary>Over the title menu it lies where the great Play button would cover it.</summary>
    protected virtual bool NeedsRoom => true;
    private bool IsInFront => state.Value.Open.FindLast(static view => !view.IsClosing) == this;
    /// <summary>Once, when it goes away.</summary>
    [Data] public Signal OnClosed { get; private set; } = new();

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
        Signal told = OnClosed;
        OnClosed = new Signal();
        told.Raise();
    }

    public override void OnFrame()
    {
        if (IsInFront && Touches.TakeBack()) OnClickClose();
    }

    public virtual void Show() => Sliding.In(holder, new Vector2(-1, 0));

    /// <summary>Its own close button.</summary>
    public virtual void OnClickClose() => Close();

    public virtual void Close()
    {
        if (closing.IsRunning || !rootCanvasGroup.IsAlive) return;
        IsClosing = true;
        closing = Sliding.FadeAway(rootCanvasGroup, Object);
    }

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
