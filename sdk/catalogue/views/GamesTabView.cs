namespace KamoKIDS.Subscription.UI;

/// <summary>One of the pages that lie over each other in the catalogue's tab.</summary>
public abstract class GamesTabView : Component
{
    public Signal EnabledStateChaged { get; } = new();

    public override void OnEnabled() => EnabledStateChaged.Raise();
    public override void OnDisabled() => EnabledStateChaged.Raise();
}

/// <summary>A page that opens over the main one and has a way back. It is empty while it is hidden.</summary>
public abstract class GamesTabSubView : GamesTabView
{
    public BasicButton backButton = null!;

    public CanvasGroup canvasGroup = null!;

    /// <summary>What lies below it stays in sight.</summary>
    public virtual bool IsSeenThrough => false;
    public bool IsCovered { set => (canvasGroup.alpha, canvasGroup.blocksInput, canvasGroup.interactable) = (value ? 0 : 1, !value, !value); }

    /// <summary>Once, when it is cleared: for whoever lent it pictures.</summary>
    public Signal OnDispose { get; private set; } = new();

    /// <summary>What its way back is called in reports; none for a page whose way back is not reported.</summary>
    protected virtual string? ClosedFrom => null;

    public override void OnCreated() => backButton.OnClick.Add(_ => Close());

    public override void OnFrame()
    {
        if (Touches.TakeBack()) Close();
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        Dispose();
    }

    public virtual void Dispose()
    {
        Signal told = OnDispose;
        OnDispose = new Signal();
        told.Raise();
    }

    private void Close()
    {
        if (ClosedFrom is not null) SubscriptionKamoPulseAnalytics.CloesGameView(ClosedFrom);
        Object.Active = false;
    }
}
