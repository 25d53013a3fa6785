namespace KamoKIDS.Subscription.Popups;

/// <summary>A dialog of the hub: it slides up from below, over everything that was opened before it.</summary>
[StepOrder(-700)] // the back key closes it before the hub and the scene behind it hear of it
public abstract class SubscriptionPopup : Component, IHubPage
{
    private sealed class State
    {
        public readonly Signal<SubscriptionPopup> AnyOpened = new();
        /// <summary>In the order in which they lie over each other.</summary>
        public readonly List<SubscriptionPopup> Open = [];
    }

    private static readonly PerRun<State> state = new();

    private Tween closing;

    public Canvas rootCanvas = null!;
    public RectTransform? holder;
    public CanvasGroup? rootCanvasGroup;

    public static bool IsAnyOpen => state.Value.Open.Count > 0;
    public bool IsClosing { get; protected set; }
    /// <summary>Nobody can go on below it.</summary>
    protected virtual bool IsModal => true;
    private bool IsInFront => state.Value.Open.FindLast(static popup => popup.IsModal && !popup.IsClosing) == this;
    /// <summary>It has arrived. Until then its close button does nothing.</summary>
    public bool fullyOpened { get; private set; }
    /// <summary>Once, when it goes away.</summary>
    [Data] public Signal OnClosed { get; private set; } = new();

    public static event Action<SubscriptionPopup> OnAnyPopupOpened { add => state.Value.AnyOpened.Add(value); remove => state.Value.AnyOpened.Remove(value); }

    public override void OnEnabled()
    {
        rootCanvas.Order = SubscriptionUtils.CanvasSortOrder++;
        state.Value.Open.Add(this);
        state.Value.AnyOpened.Raise(this);
    }

    public override void OnDisabled()
    {
        fullyOpened = false;
        state.Value.Open.Remove(this);
        Signal told = OnClosed;
        OnClosed = new Signal();
        told.Raise();
    }

    public override void OnFrame()
    {
        if (IsInFront && Touches.TakeBack()) OnClickClose();
    }

    public virtual void Show() => Sliding.In(holder, new Vector2(0, -1)).OnComplete(() => fullyOpened = true);

    /// <summary>Its own close button.</summary>
    public virtual void OnClickClose()
    {
        if (fullyOpened) Close();
    }

    public virtual void Close()
    {
        if (closing.IsRunning || !rootCanvasGroup.IsAlive) return;
        IsClosing = true;
        closing = Sliding.FadeAway(rootCanvasGroup, Object);
    }

    /// <summary>The name of a popup's template for the screen's shape.</summary>
    public static string GetPopupName(string prefabName) => SubscriptionRoot.PortraitMode ? "Portrait/" + prefabName : prefabName;
}
