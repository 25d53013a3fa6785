namespace KamoKIDS.Subscription.UI;

/// <summary>Something beside the hub's bar that slides in with the title menu, and out when a tab opens or the child plays.</summary>
public abstract class SlidingGroup : Component
{
    private const float CORNER = 180;

    private float openCloseTimer;
    protected Canvas? canvas;
    private CanvasGroup group = null!;

    public RectTransform root = null!, holder = null!;
    public float openTime = 0.5f, closeTime = 0.25f;

    /// <summary>The hub says so every frame.</summary>
    public bool ShouldClose { get; set; } = true;
    public bool IsClosed => openCloseTimer <= 0;
    protected bool IsGroupingEnabled { get; private set; }

    /// <summary>Over a room the corner stays free: there the finger is that called the menu.</summary>
    protected static float FreeCorner => SubscriptionRoot.BackgroundOverlayEnabled ? CORNER : 0;
    /// <summary>What a nearly square upright window has more than others: there the places at the right edge lie so much farther from the left one.</summary>
    protected float SpareWidth => canvas.OrNone?.Root is { } hub ? hub.RectTransform.Size.X - hub.SmallestSize.X : 0;

    /// <summary>There is a reason to be seen at all.</summary>
    protected virtual bool MayShow => true;
    protected abstract Vector2 AppearedPosition { get; }
    protected abstract Vector2 DisappearedPosition { get; }
    protected abstract Vector2 WantedSize { get; }
    /// <summary>It comes into sight.</summary>
    protected virtual void OnAppearing() { }
    /// <param name="share">The part of the time that is done.</param>
    protected virtual void OnSlid(float share) { }
    protected virtual void OnGrouped() { }

    public override void OnCreated()
    {
        group = GetComponent<CanvasGroup>().OrNone ?? Object.AddComponent<CanvasGroup>();
        Group(SubscriptionDisplaySettings.GroupButtonsOutsideNavBar);
        holder.Object.Active = false;
    }

    public override void OnEnabled()
    {
        SafeAreaHelper.OnSafeAreaChanged += UpdatePos;
        SubscriptionDisplaySettings.ButtonGroupingOutsideNavBarChanged += Group;
        openCloseTimer = 0;
        canvas = Canvases.Of(root);
        root.AnchoredPosition = DisappearedPosition;
    }

    public override void OnDisabled()
    {
        SafeAreaHelper.OnSafeAreaChanged -= UpdatePos;
        SubscriptionDisplaySettings.ButtonGroupingOutsideNavBarChanged -= Group;
    }

    public override void OnFrame()
    {
        float whole = ShouldClose ? closeTime : openTime;
        openCloseTimer = Math.Clamp(openCloseTimer + (ShouldClose ? -Clock.FrameTime : Clock.FrameTime), 0, whole);
        bool isShown = !IsClosed && MayShow;
        if (holder.Object.Active != isShown)
        {
            holder.Object.Active = isShown;
            if (isShown) OnAppearing();
        }
        if (IsClosed) return;
        Vector2 size = WantedSize;
        root.SetSize(0, size.X);
        root.SetSize(1, size.Y);
        float share = openCloseTimer / whole;
        group.answers = share >= 1; // the finger that opened the menu may still be tapping there
        root.AnchoredPosition = Vector2.Lerp(DisappearedPosition, AppearedPosition, Ease.OutSine.At(share));
        OnSlid(share);
    }

    protected static float Dynamic(float narrow, float wide) => SubscriptionRoot.GetDynamicSize(narrow, wide);
    protected static Vector2 Dynamic(Vector2 narrow, Vector2 wide) => new(Dynamic(narrow.X, wide.X), Dynamic(narrow.Y, wide.Y));

    /// <summary>At once.</summary>
    public void UpdatePos() => root.AnchoredPosition = AppearedPosition;

    private void Group(bool isGrouped)
    {
        IsGroupingEnabled = isGrouped;
        OnGrouped();
    }
}
