/*
 * Gives BaseNavigationBar its axis and its shown and hidden positions, once for each screen
 * orientation.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>Stands at the right edge of a wide screen.</summary>
public sealed class SubscriptionLandscapeNavigationBar : BaseNavigationBar
{
    public Canvas? rootCanvas;

    protected override int Along => 1;

    public override void OnEnabled()
    {
        // Must come before the base call, because Notch reads the canvas without a null check.
        rootCanvas = rootCanvas.OrNone ?? Canvases.Of(Transform);
        base.OnEnabled();
    }

    /// <summary>
    /// Pixels right of the safe area, in canvas units: width 2400, safe edge 2280 and scale 2 give
    /// 60.
    /// </summary>
    protected override float Notch => (Screen.Width - Device.SafeArea.Max.X) / rootCanvas!.Scale;
    protected override Vector2 AppearedAnchoredPos() => new(-Notch, 0);
    protected override Vector2 DisappearedAnchoredPos() => new(HiddenDistance + SafeAreaHelper.RightNotchSize(rootCanvas), 0);
}

/// <summary>Lies at the lower edge of an upright screen.</summary>
public sealed class SubscriptionPortraitNavigationBar : BaseNavigationBar
{
    protected override int Along => 0;
    protected override Vector2 AppearedAnchoredPos() => new(0, HiddenDistance);
    protected override Vector2 DisappearedAnchoredPos() => new(0, -HiddenDistance);
}
