/*
 * Keeps rectangles clear of notches and of the hub's bar. ReactToNotch, DynamicContainer and
 * DisplaySettingsRectAdjuster listen to SafeAreaHelper while enabled, and also recompute on
 * enabling, since they miss what changes in between. The first and the last reckon from a place
 * stored on creation, so repeated events do not add up; DynamicContainer derives its offsets from
 * the present state alone. OnRectDimensionsChanged instead compares sizes late in each frame and
 * raises a signal.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>Moves something out of the way of a notch.</summary>
public abstract class ReactToNotch : Component
{
    private Vector2 initialAnchoredPosition;

    public RectTransform target = null!;

    protected Canvas? Canvas => Canvases.Of(target);
    protected abstract float Height { get; }

    /// <summary>
    /// Every move starts from this place, so a position that other code sets later is lost at the
    /// next one.
    /// </summary>
    public override void OnCreated() => initialAnchoredPosition = target.AnchoredPosition;

    public override void OnEnabled()
    {
        SafeAreaHelper.OnSafeAreaChanged += Move;
        Move();
    }

    public override void OnDisabled() => SafeAreaHelper.OnSafeAreaChanged -= Move;

    private void Move() => target.AnchoredPosition = initialAnchoredPosition + new Vector2(0, Height);
}

/// <summary>Moves something away from a notch at the upper edge.</summary>
public sealed class ReactToTopNotch : ReactToNotch
{
    public bool down = true;

    /// <summary>
    /// With a notch of 60, a target that began at -20 goes to -80, or to 40 when down is off.
    /// </summary>
    protected override float Height => down ? -SafeAreaHelper.TopNotchSize(Canvas) : SafeAreaHelper.TopNotchSize(Canvas);
}

/// <summary>Moves something half out of the way of a notch at the lower edge.</summary>
public sealed class ReactToBottomNotch : ReactToNotch
{
    private const float PART = 0.5f;

    public bool up = true;

    protected override float Height => SafeAreaHelper.BottomNotchSize(Canvas) * (up ? PART : -PART);
}

/// <summary>Fills its parent up to the notches and the hub's bar.</summary>
public sealed class DynamicContainer : Component
{
    public bool leftNotch, topNotch, rightNotch, bottomNotch;
    /// <summary>It keeps clear of the hub's bar, too.</summary>
    public bool subscriptionSidebar;
    /// <summary>The bar counts only while it is there.</summary>
    public bool checkIfSubscriptionBarIsOpen;
    public Canvas? canvas;

    public override void OnEnabled()
    {
        // Looks for a canvas only where none is set or the one set is gone.
        canvas = canvas.OrNone ?? Canvases.Of(Transform);
        BaseNavigationBar.OnSizeChange += Fit;
        SafeAreaHelper.OnSafeAreaChanged += Fit;
        SubscriptionDisplaySettings.NavigationBarVisualChanged += FitAnew;
        Fit();
    }

    public override void OnDisabled()
    {
        BaseNavigationBar.OnSizeChange -= Fit;
        SafeAreaHelper.OnSafeAreaChanged -= Fit;
        SubscriptionDisplaySettings.NavigationBarVisualChanged -= FitAnew;
    }

    public void ForceUpdateOffsets() => Fit();

    /// <summary>
    /// Matches the event's signature; the argument is not needed, because Fit reads the settings
    /// itself.
    /// </summary>
    private void FitAnew(bool showsBar) => Fit();

    private void Fit()
    {
        bool mindsBar = subscriptionSidebar && SubscriptionDisplaySettings.ShowNavigationBarVisual, isUpright = SubscriptionRoot.PortraitMode;
        // The bar takes room below on an upright screen and at the right on any other. Upright, it
        // counts only while the hub is open; checkIfSubscriptionBarIsOpen matters only for the
        // other case.
        float barBelow = mindsBar && isUpright && SubscriptionRoot.IsOpen ? BaseNavigationBar.Size : 0;
        float barRight = mindsBar && !isUpright && (!checkIfSubscriptionBarIsOpen || SubscriptionRoot.IsOpen) ? BaseNavigationBar.Size : 0;
        RectTransform rect = (RectTransform)Transform;
        rect.OffsetMin = new Vector2(leftNotch ? SafeAreaHelper.LeftNotchSize(canvas) : 0, (bottomNotch ? SafeAreaHelper.BottomNotchSize(canvas) : 0) + barBelow);
        // Insets from the upper right corner are negative: a notch of 30 and a bar of 100 at the
        // right give -130.
        rect.OffsetMax = -new Vector2((rightNotch ? SafeAreaHelper.RightNotchSize(canvas) : 0) + barRight, topNotch ? SafeAreaHelper.TopNotchSize(canvas) : 0);
    }
}

/// <summary>Makes room at the lower left for what the display settings add there.</summary>
public sealed class DisplaySettingsRectAdjuster : Component
{
    private Vector2 startingOffset;

    public RectTransform holder = null!;
    public Vector2 adjustToOffsets;
    public bool accountWithSafeArea, adjustX, adjustY;
    /// <summary>Only while the bar has its close button.</summary>
    public bool displayNavigationBarCloseButton;

    private bool IsNeeded => !displayNavigationBarCloseButton || SubscriptionDisplaySettings.DisplayNavigationBarCloseButton;

    public override void OnCreated()
    {
        if (IsNeeded) startingOffset = holder.OffsetMin;
    }

    public override void OnEnabled()
    {
        if (!IsNeeded) return;
        SafeAreaHelper.OnSafeAreaChanged += Adjust;
        Adjust();
    }

    /// <summary>
    /// Needs no look at IsNeeded: removing a handler that was never added does nothing.
    /// </summary>
    public override void OnDisabled() => SafeAreaHelper.OnSafeAreaChanged -= Adjust;

    private void Adjust() => holder.OffsetMin = new Vector2(
        Adjusted(adjustX, startingOffset.X, adjustToOffsets.X, SafeAreaHelper.LeftNotchSize(Canvases.Of(holder))),
        Adjusted(adjustY, startingOffset.Y, adjustToOffsets.Y, SafeAreaHelper.TopNotchSize(Canvases.Of(holder))));

    /// <summary>
    /// The wanted offset counts from the screen's edge if the safe area is minded, so the notch is
    /// taken off, but never below the start. With a start of 10 and a notch of 50, a wanted 80
    /// gives 30, and a wanted 55 stays at 10.
    /// </summary>
    private float Adjusted(bool isAsked, float start, float wanted, float notch) => !isAsked ? start : !accountWithSafeArea ? wanted : wanted > notch + start ? wanted - notch : start;
}

/// <summary>Says when its rectangle has another size.</summary>
public sealed class OnRectDimensionsChanged : Component
{
    private Vector2 last;

    [Data] public Signal onChanged { get; private set; } = new();

    /// <summary>
    /// Takes the present size as known, so neither enabling nor a change made while disabled raises
    /// the signal.
    /// </summary>
    public override void OnEnabled() => last = ((RectTransform)Transform).Size;

    public override void OnLateFrame()
    {
        Vector2 size = ((RectTransform)Transform).Size;
        if (size == last) return;
        // Stored before the signal, so that a listener which resizes the rectangle again is
        // noticed on the next late frame.
        last = size;
        onChanged.Raise();
    }
}
