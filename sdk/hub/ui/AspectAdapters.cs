/*
 * Fits positions, scales, sizes and fonts to the aspect of the main camera. AspectAdapter compares
 * that aspect on every frame with the last one it handled, and calls Adapt only when they differ;
 * a change of the safe area, or being disabled, clears the remembered value. AspectInterpolator
 * turns the aspect into a share between two bounds, and its subclasses blend their own pair of
 * values, or read a curve, at that share. AspectRatioObjectPicker stands apart: it compares once,
 * on start, and does not follow later changes.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>Fits something to the shape of the screen, and anew whenever that or its safe area changes.</summary>
public abstract class AspectAdapter : Component
{
    private Camera? camera;
    /// <summary>
    /// 0 means that nothing has been adapted yet: a real aspect is above 0, so the comparison in
    /// OnFrame finds a difference and Adapt runs.
    /// </summary>
    private float previousAspect;

    protected abstract bool HasTarget { get; }
    protected abstract void Adapt(float aspect);

    /// <summary>
    /// The event only marks the work as due. Adapting waits for the next OnFrame, so several events
    /// between two frames cost one Adapt.
    /// </summary>
    public override void OnEnabled() => SafeAreaHelper.OnSafeAreaChanged += Forget;

    public override void OnDisabled()
    {
        SafeAreaHelper.OnSafeAreaChanged -= Forget;
        Forget();
    }

    public override void OnFrame()
    {
        // Leaves before the aspect is remembered, so a target assigned later is still adapted on
        // its first frame. Subclasses rely on this check when they use their target in Adapt
        // without testing it.
        if (!HasTarget) return;
        if (!camera.IsAlive) camera = Camera.Main; // a page may outlive the scene it was opened in
        if (!camera.IsAlive || camera.Aspect == previousAspect) return;
        previousAspect = camera.Aspect;
        Adapt(previousAspect);
    }

    private void Forget() => previousAspect = 0;
}

/// <summary>Goes from one value on the widest (squarest) screen to another on the narrowest (longest) one.</summary>
public abstract class AspectInterpolator : AspectAdapter
{
    /// <summary>Width to height.</summary>
    public float narrowestAspect = 1, widestAspect = 1;

    /// <param name="share">0 at the widest screen, 1 at the narrowest.</param>
    protected abstract void Interpolate(float share);

    /// <summary>
    /// With bounds of 2.7 (narrowest) and 1.2 (widest), an aspect of 1.95 gives 0.75 / 1.5 = 0.5,
    /// and an aspect of 1 is held at 0. Equal bounds, as in the defaults, would divide by zero and
    /// so count as the widest screen.
    /// </summary>
    protected sealed override void Adapt(float aspect) =>
        Interpolate(narrowestAspect == widestAspect ? 0 : Math.Clamp((aspect - widestAspect) / (narrowestAspect - widestAspect), 0, 1));
}

/// <summary>Moves something along a straight line.</summary>
public class AspectPositionInterpolator : AspectInterpolator
{
    public RectTransform? targetTransform;
    public Vector2 positionAtNarrowestResolution, positionAtWidestResolution;
    public bool affectX = true, affectY = true;

    protected override bool HasTarget => targetTransform.IsAlive;

    protected override void Interpolate(float share)
    {
        // The present position is read as well, so that an axis switched off keeps whatever it has
        // now.
        Vector2 place = Vector2.Lerp(positionAtWidestResolution, positionAtNarrowestResolution, share), now = targetTransform!.AnchoredPosition;
        targetTransform.AnchoredPosition = new Vector2(affectX ? place.X : now.X, affectY ? place.Y : now.Y);
    }
}

/// <summary>Moves something along a straight line, as fast as a curve says.</summary>
public sealed class AspectPositionInterpolatorCurve : AspectPositionInterpolator
{
    public Curve ratioCurve = new((0, 1), (1, 1));

    /// <summary>
    /// Replaces the inherited bounds of 1 and 1, which are equal and would hold the share at 0.
    /// </summary>
    public AspectPositionInterpolatorCurve() => (narrowestAspect, widestAspect) = (2.7f, 1.2f);

    /// <summary>
    /// The curve turns one share into another. Clamping keeps a curve that overshoots from carrying
    /// the target beyond either end position.
    /// </summary>
    protected override void Interpolate(float share) => base.Interpolate(Math.Clamp(ratioCurve.At(share), 0, 1));
}

public abstract class AspectScaler : AspectInterpolator
{
    private Vector3 initialScale = Vector3.One;

    public Transform? targetTransform;
    /// <summary>The axes that it changes.</summary>
    public bool x = true, y = true, z = true;

    [Data] public Signal onScaleChanged { get; private set; } = new();

    protected override bool HasTarget => targetTransform.IsAlive;
    protected abstract float ScaleAt(float share);

    /// <summary>
    /// Keeps the scale from before any adapting. Axes switched off are set back to this one, not to
    /// their present scale; without a target at creation it stays at one.
    /// </summary>
    public override void OnCreated()
    {
        if (targetTransform.IsAlive) initialScale = targetTransform.LocalScale;
    }

    protected sealed override void Interpolate(float share)
    {
        float scale = ScaleAt(share);
        Vector3 newScale = new(x ? scale : initialScale.X, y ? scale : initialScale.Y, z ? scale : initialScale.Z);
        // Listeners hear only of a real change, not of a new aspect or safe area that leaves the
        // scale as it was.
        if (targetTransform!.LocalScale == newScale) return;
        targetTransform.LocalScale = newScale;
        onScaleChanged.Raise();
    }
}

/// <summary>Enlarges or reduces something evenly.</summary>
public sealed class AspectRatioScaler : AspectScaler
{
    public float scaleAtNarrowestResolution = 1, scaleAtWidestResolution = 0.6f;

    /// <summary>
    /// With the default sizes, a share of 0.5 gives a scale of 0.8.
    /// </summary>
    protected override float ScaleAt(float share) => float.Lerp(scaleAtWidestResolution, scaleAtNarrowestResolution, share);
}

/// <summary>Enlarges or reduces something as a curve says.</summary>
public sealed class AspectRatioScalerCurve : AspectScaler
{
    public Curve scaleCurve = new((0, 1), (1, 1));

    public AspectRatioScalerCurve() => (narrowestAspect, widestAspect) = (2.7f, 1.2f);

    /// <summary>
    /// The curve's value is the scale itself, so it is not clamped and may exceed 1.
    /// </summary>
    protected override float ScaleAt(float share) => scaleCurve.At(share);
}

public sealed class SizeDeltaBasedOnAspectRatio : AspectInterpolator
{
    public RectTransform? targetTransform;
    public Vector2 sizeDeltaAtNarrowestResolution, sizeDeltaAtWidestResolution;
    public bool affectWidth = true, affectHeight = true;

    protected override bool HasTarget => targetTransform.IsAlive;

    protected override void Interpolate(float share)
    {
        Vector2 size = Vector2.Lerp(sizeDeltaAtWidestResolution, sizeDeltaAtNarrowestResolution, share);
        // Axis 1 is the height and axis 0 the width. Each is compared first, and one that already
        // fits is left alone.
        if (affectHeight && targetTransform!.SizeDelta.Y != size.Y) targetTransform.SetSize(1, size.Y);
        if (affectWidth && targetTransform!.SizeDelta.X != size.X) targetTransform.SetSize(0, size.X);
    }
}

public sealed class TextFontSizeBasedOnAspectRatio : AspectAdapter
{
    public Label? targetText;
    public float narrowestSize = 100, widestSize = 100;

    protected override bool HasTarget => targetText.IsAlive;
    /// <summary>
    /// The aspect only triggers this; the size comes from SubscriptionRoot, given the two bounds.
    /// </summary>
    protected override void Adapt(float aspect) => targetText!.FontSize = SubscriptionRoot.GetDynamicSize(narrowestSize, widestSize);
}

/// <summary>Chooses one of two things once, when it appears.</summary>
public sealed class AspectRatioObjectPicker : Component
{
    public float aspectRatioBreakpoint;
    public SceneObject? lessThanBreakpointObject, moreThanBreakpointObject;

    public override void OnStarted()
    {
        // Without a main camera the screen's own aspect decides. An aspect equal to the breakpoint
        // counts as more, and either object may be left out.
        bool isLess = (Camera.Main.OrNone?.Aspect ?? Screen.Aspect) < aspectRatioBreakpoint;
        if (lessThanBreakpointObject.IsAlive) lessThanBreakpointObject.Active = isLess;
        if (moreThanBreakpointObject.IsAlive) moreThanBreakpointObject.Active = !isLess;
    }
}
