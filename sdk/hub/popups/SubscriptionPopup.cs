namespace KamoKIDS.Subscription.Popups;

/// <summary>A dialog of the hub: it slides up from below, over everything that was opened before it.</summary>
[StepOrder(-700)] // the back key closes it before the hub and the scene behind it hear of it
public abstract class SubscriptionPopup : HubPage
{
    private sealed class State
    {
        public readonly Signal<SubscriptionPopup> AnyOpened = new();
        /// <summary>In the order in which they lie over each other.</summary>
        public readonly List<SubscriptionPopup> Open = [];
    }

    private static readonly PerRun<State> state = new();

    public static bool IsAnyOpen => state.Value.Open.Count > 0;
    /// <summary>Nobody can go on below it.</summary>
    protected virtual bool IsModal => true;
    protected sealed override bool IsInFront => state.Value.Open.FindLast(static popup => popup.IsModal && !popup.IsClosing) == this;
    /// <summary>It has arrived. Until then its close button does nothing.</summary>
    public bool fullyOpened { get; private set; }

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
        base.OnDisabled();
    }

    public virtual void Show() => Sliding.In(holder, new Vector2(0, -1)).OnComplete(() => fullyOpened = true);

    public override void OnClickClose()
    {
        if (fullyOpened) Close();
    }

    /// <summary>The name of a popup's template for the screen's shape.</summary>
    public static string GetPopupName(string prefabName) => SubscriptionRoot.PortraitMode ? "Portrait/" + prefabName : prefabName;
}
