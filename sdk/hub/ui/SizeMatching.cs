/*
 * Derives the size of one rectangle from others, with a component for each rule. The MatchSide
 * classes and RotatedRTFitter react to being enabled and to the safe area events of
 * SafeAreaHelper, while MatchWidestTarget, MinMaxRectSizeBasedOnTargets and FitRemainingSpace
 * measure anew every frame. MatchSizeDelta waits for a call of Execute. SizeLeftObjectPicker
 * changes no sizes but chooses which object to show, and chooses again when a SimpleVerticalLayout
 * it watches reports a new length. RotateZ only turns its target.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>Takes a size from something else: when it appears and when the safe area changes, and from then on every frame.</summary>
public abstract class MatchSide : Component
{
    public RectTransform? referenceRect;
    /// <summary>Its own rectangle if none is given.</summary>
    public RectTransform? localRT;
    /// <summary>
    /// Follow turns it on and MatchSide does not turn it off again. Set beforehand, it makes the
    /// component match every frame from the start.
    /// </summary>
    public bool updateNextFrame;

    public override void OnEnabled()
    {
        localRT = localRT.OrNone ?? (RectTransform)Transform;
        SafeAreaHelper.OnSafeAreaChanged += Follow;
        Execute();
    }

    public override void OnDisabled() => SafeAreaHelper.OnSafeAreaChanged -= Follow;
    public override void OnStarted() => Execute();

    public override void OnFrame()
    {
        if (updateNextFrame) Execute();
    }

    public void Execute()
    {
        // Either rectangle may be missing or destroyed; then nothing is changed.
        if (referenceRect.IsAlive && localRT.IsAlive) Match(localRT, referenceRect);
    }

    protected abstract void Match(RectTransform own, RectTransform reference);

    private void Follow()
    {
        Execute();
        updateNextFrame = true;
    }
}

public sealed class MatchHeight : MatchSide
{
    /// <summary>
    /// The scale of the reference is included, its own is not: a reference 100 high at scale 0.5
    /// gives 50.
    /// </summary>
    protected override void Match(RectTransform own, RectTransform reference) => own.SetSize(1, reference.Size.Y * reference.LocalScale.Y);
}

public sealed class MatchWidth : MatchSide
{
    protected override void Match(RectTransform own, RectTransform reference) =>
        own.SetSize(0, reference.Size.X / own.LocalScale.X / (own.Parent.OrNone?.LocalScale.X ?? 1) / reference.LocalScale.X);
}

/// <summary>Takes both sides of another rectangle when told to.</summary>
public sealed class MatchSizeDelta : Component
{
    public RectTransform? target, reference;

    public void Execute()
    {
        if (!target.IsAlive || !reference.IsAlive) return;
        // Read before the first write, so both sides come from the same measurement even if
        // resizing the target also changes the reference.
        Vector2 size = reference.Size;
        target.SetSize(0, size.X);
        target.SetSize(1, size.Y);
    }
}

/// <summary>As wide as the widest of some others.</summary>
public sealed class MatchWidestTarget : Component
{
    public RectTransform? local;
    public List<RectTransform> targets = [];

    public override void OnFrame()
    {
        if (!local.IsAlive) return;
        // With no living targets the width becomes 0.
        float widest = 0;
        foreach (RectTransform target in targets)
            if (target.IsAlive) widest = MathF.Max(widest, target.Size.X);
        if (local.Size.X != widest) local.SetSize(0, widest);
    }
}

/// <summary>As large as some others together, within limits.</summary>
public sealed class MinMaxRectSizeBasedOnTargets : Component
{
    /// <summary>It tells the layout around it how much room it wants, instead of taking it.</summary>
    public bool isLayoutElement;
    public bool height = true, width;
    /// <summary>Hidden ones do not count.</summary>
    public bool checkIfActiveRT;
    public RectTransform? local;
    public LayoutElement? layoutElement;
    public List<RectTransform> targets = [];
    public float minHeight = 200, maxHeight = 750, minWidth = 200, maxWidth = 200, widthPadding, heightPadding;

    public void AddTargetRect(RectTransform rectangle)
    {
        // A rectangle listed twice would be added twice to the sum in OnFrame.
        if (!targets.Contains(rectangle)) targets.Add(rectangle);
    }

    public void RemoveTargetRect(RectTransform rectangle) => targets.Remove(rectangle);

    public override void OnFrame()
    {
        // Only the receiver that the chosen mode writes to has to exist, which is what allows the
        // ! marks further down.
        if (isLayoutElement ? !layoutElement.IsAlive : !local.IsAlive) return;
        Vector2 sum = default;
        foreach (RectTransform target in targets)
            if (target.IsAlive && (!checkIfActiveRT || target.Object.Active)) sum += target.Size * target.LocalScale.Y;
        // Heights of 300 and 500 with a padding of 20 make 820, which the default limits cut to
        // 750. Both axes are clamped even if only one is used, and Math.Clamp throws when a
        // minimum is above its maximum, so both pairs have to be in order.
        Vector2 size = new(Math.Clamp(sum.X + widthPadding, minWidth, maxWidth), Math.Clamp(sum.Y + heightPadding, minHeight, maxHeight));
        if (isLayoutElement)
        {
            if (width) layoutElement!.PreferredWidth = size.X;
            if (height) layoutElement!.PreferredHeight = size.Y;
        }
        else local!.SizeDelta = new Vector2(width ? size.X : local.SizeDelta.X, height ? size.Y : local.SizeDelta.Y);
    }
}

/// <summary>Takes what something else leaves free in its parent.</summary>
public sealed class FitRemainingSpace : Component
{
    public RectTransform? local, target, targetParent;
    public bool height = true, width, setMinSizes;
    public float minHeight = 200, minWidth = 200;

    public override void OnFrame()
    {
        if (!local.IsAlive || !target.IsAlive || !targetParent.IsAlive) return;
        Vector2 free = targetParent.Size - target.Size;
        // In a parent 1000 high, a target of 700 leaves 300, which is kept; a target of 900 leaves
        // 100, which the default minimum raises to 200.
        if (setMinSizes) free = Vector2.Max(free, new Vector2(minWidth, minHeight));
        if (height && local.Size.Y != free.Y) local.SetSize(1, free.Y);
        if (width && local.Size.X != free.X) local.SetSize(0, free.X);
    }
}

/// <summary>Shows the first of some things that the room left over is high enough for, or else the last.</summary>
public sealed class SizeLeftObjectPicker : Component
{
    /// <param name="RectHolder">Is shown or hidden.</param>
    /// <param name="RectFit">Is measured.</param>
    public sealed record ObjectToShow(RectTransform RectHolder, RectTransform RectFit);

    /// <summary>
    /// The layouts that Pick has subscribed to, kept so that none is subscribed twice and
    /// OnDestroyed can undo each of them.
    /// </summary>
    private readonly List<SimpleVerticalLayout> watched = [];

    public RectTransform holder = null!;
    public bool adjustSizeUsingScale;
    public float additionalRemoveSize;
    public List<RectTransform> usedItems = [];
    /// <summary>
    /// The order is the order of preference. Pick takes the first that fits, so larger ones belong
    /// before smaller ones.
    /// </summary>
    public List<ObjectToShow> objectToShows = [];

    public override void OnEnabled() => Pick();

    public override void OnDestroyed()
    {
        foreach (SimpleVerticalLayout layout in watched) layout.OnSizeChanged.Remove(Pick);
    }

    private void Pick()
    {
        float left = holder.Size.Y - additionalRemoveSize;
        foreach (RectTransform item in usedItems)
        {
            left -= item.Size.Y * (adjustSizeUsingScale ? item.LocalScale.Y : 1);
            // Pick runs again on each signal from these layouts, so without the Contains test the
            // subscriptions would pile up.
            if (item.Object.GetComponent<SimpleVerticalLayout>() is not { } layout || watched.Contains(layout)) continue;
            watched.Add(layout);
            layout.OnSizeChanged.Add(Pick);
        }
        // With a holder of 1000, 100 to remove and 300 used, 600 are left: of heights 700, 500 and
        // 300 the second is chosen. The height must be below what is left, not equal to it. An
        // empty list gives null, and nothing is shown.
        ObjectToShow? chosen = objectToShows.Find(shown => left > HeightOf(shown)) ?? objectToShows.LastOrDefault();
        // Records compare by their contents, so two entries with the same pair of rectangles would
        // be shown together.
        foreach (ObjectToShow shown in objectToShows) shown.RectHolder.Object.Active = shown == chosen;
    }

    /// <summary>
    /// With an AspectFitter on the holder the height is worked out from the width: 400 wide at a
    /// ratio of 2 counts as 200, before the scale.
    /// </summary>
    private static float HeightOf(ObjectToShow shown) =>
        (shown.RectHolder.Object.GetComponent<AspectFitter>() is { } fitter ? shown.RectFit.Size.X / fitter.ratio : shown.RectFit.Size.Y) * shown.RectFit.LocalScale.Y;
}

/// <summary>Fills the canvas with something that lies on its side.</summary>
public sealed class RotatedRTFitter : Component
{
    public RectTransform? localRT, rootCanvasRT;

    public override void OnEnabled()
    {
        localRT = localRT.OrNone ?? (RectTransform)Transform;
        // Looked up only while none is known, so a canvas that is set beforehand is kept.
        rootCanvasRT = rootCanvasRT.OrNone ?? Canvases.Of(Transform).OrNone?.RectTransform;
        SafeAreaHelper.OnSafeAreaChanged += Fit;
        Fit();
    }

    public override void OnDisabled() => SafeAreaHelper.OnSafeAreaChanged -= Fit;

    private void Fit()
    {
        if (!localRT.IsAlive || !rootCanvasRT.IsAlive) return;
        // The sides are swapped: on a canvas of 800 by 1200 the rectangle becomes 1200 wide and
        // 800 high. The turning itself is not done here.
        localRT.SetSize(0, rootCanvasRT.Size.Y);
        localRT.SetSize(1, rootCanvasRT.Size.X);
    }
}

public sealed class RotateZ : Component
{
    public Transform? target;
    public float anglesPerSecond = 1;

    public override void OnFrame()
    {
        // Multiplied by the frame time, so the speed does not depend on the frame rate: 90 per
        // second adds 1.8 in a frame of 0.02 seconds.
        if (target.IsAlive) target.LocalAngles += new Vector3(0, 0, anglesPerSecond * Clock.FrameTime);
    }
}
