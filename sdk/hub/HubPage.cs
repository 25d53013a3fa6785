namespace KamoKIDS.Subscription;

/// <summary>A view or a popup of the hub. The back key is that of the one in front.</summary>
public abstract class HubPage : Component
{
    private Tween closing;

    public Canvas rootCanvas = null!;
    public RectTransform? holder;
    public CanvasGroup? rootCanvasGroup;

    public bool IsClosing { get; protected set; }
    /// <summary>No other of its kind lies over it.</summary>
    protected abstract bool IsInFront { get; }
    /// <summary>Once, when it goes away.</summary>
    [Data] public Signal OnClosed { get; private protected set; } = new();

    public override void OnDisabled()
    {
        Signal told = OnClosed;
        OnClosed = new Signal();
        told.Raise();
    }

    public override void OnFrame()
    {
        if (IsInFront && Touches.TakeBack()) OnClickClose();
    }

    /// <summary>Its own close button.</summary>
    public virtual void OnClickClose() => Close();

    public virtual void Close()
    {
        if (closing.IsRunning || !rootCanvasGroup.IsAlive) return;
        IsClosing = true;
        closing = Sliding.FadeAway(rootCanvasGroup, Object);
    }
}
