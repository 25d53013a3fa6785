namespace KamoKIDS.Subscription.UI;

/// <summary>One of the pages that lie over each other in the catalogue's tab.</summary>
public abstract class GamesTabView : Component
{
    private const float APPEAR_TIME = 0.25f, APPEAR_WAY = 120;

    private Tween appearing;

    public CanvasGroup canvasGroup = null!;

    public Signal EnabledStateChaged { get; } = new();
    /// <summary>The side it comes from: 1 for the right, as the next page does, -1 for the left, as one to which the way leads back.</summary>
    protected virtual float Side => -1;

    public override void OnEnabled()
    {
        Appear(Side);
        EnabledStateChaged.Raise();
    }

    public override void OnDisabled() => EnabledStateChaged.Raise();

    protected void Appear(float side)
    {
        appearing.Cancel();
        Show(0);
        appearing = Tween.Value(0, 1, APPEAR_TIME, Show, this).With(Ease.OutCubic);

        void Show(float share)
        {
            canvasGroup.alpha = share;
            ((RectTransform)Transform).AnchoredPosition = new Vector2(side * APPEAR_WAY * (1 - share), 0);
        }
    }

    protected void Vanish()
    {
        appearing.Cancel();
        canvasGroup.alpha = 0;
    }
}

/// <summary>A page that opens over the main one and has a way back. It is empty while it is hidden.</summary>
public abstract class GamesTabSubView : GamesTabView
{
    private bool isCovered;

    public BasicButton backButton = null!;

    protected override float Side => 1;
    /// <summary>What lies below it stays in sight.</summary>
    public virtual bool IsSeenThrough => false;
    public bool IsCovered
    {
        set
        {
            canvasGroup.blocksInput = canvasGroup.interactable = !value;
            if (value) Vanish();
            else if (isCovered) Appear(-1);
            isCovered = value;
        }
    }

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
