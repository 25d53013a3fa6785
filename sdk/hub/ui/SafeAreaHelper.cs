/*
 * Compares the safe area and orientation of the device with the last ones seen and refits the
 * registered rectangles when either differs. State holds those last values, the rectangles and
 * both signals; AutoInit hands it to the game loop, whose Step leads to CheckSafeArea. A
 * SafeAreaHelper adds its own rectangle while it is enabled, and other code can listen to the
 * static events. Apart from that, the notch methods work out, from the current device values, how
 * much room an edge loses in canvas units.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>
/// Keeps the hub clear of notches and rounded corners. On a full-screen rectangle it fits that into the safe part of the screen.
/// </summary>
public sealed class SafeAreaHelper : Component
{
    public const float IOS_SAFE_AREA_TOP_MARGIN = 54, IOS_SAFE_AREA_BOTTOM_MARGIN = 9, IOS_SAFE_AREA_X_OFFSET = 32;

    private sealed class State : IFrameSystem
    {
        public Rect LastSafeArea;
        public ScreenOrientation LastScreenOrientation;
        public readonly List<RectTransform> SafeAreaTransforms = [];
        public readonly Signal SafeAreaChanged = new(), OrientationChanged = new();

        public int Order => 100;
        public void Step() => CheckSafeArea();
    }

    private static readonly PerRun<State> state = new();

    /// <summary>After all rectangles have been fitted anew.</summary>
    public static event Action OnSafeAreaChanged { add => state.Value.SafeAreaChanged.Add(value); remove => state.Value.SafeAreaChanged.Remove(value); }
    public static event Action OnScreenOrientationChanged { add => state.Value.OrientationChanged.Add(value); remove => state.Value.OrientationChanged.Remove(value); }

    /// <summary>When the program is loaded: from now on it looks once a frame.</summary>
    public static void AutoInit() => GameLoop.AddBeforeFrame(state.Value);

    public static void CheckSafeArea()
    {
        State now = state.Value;
        Rect area = Device.SafeArea;
        ScreenOrientation orientation = Device.Orientation;
        // Nearly every frame ends here; the work below is done only after a change.
        if (area == now.LastSafeArea && orientation == now.LastScreenOrientation) return;
        // Worked out once and used for all rectangles, so they all get the same offsets.
        Vector2 min = OffsetMin(), max = OffsetMax();
        foreach (RectTransform rect in now.SafeAreaTransforms) UpdateRect(rect, min, max);
        // On the first check the stored orientation is still the default, so learning the real one
        // does not count as a turn.
        bool hasTurned = now.LastScreenOrientation != orientation && now.LastScreenOrientation != default;
        if (hasTurned) now.OrientationChanged.Raise();
        (now.LastSafeArea, now.LastScreenOrientation) = (area, orientation);
        // Raised after the new values are stored, so a listener that calls CheckSafeArea again
        // returns at the comparison above.
        now.SafeAreaChanged.Raise();
    }

    public static Vector2 OffsetMin()
    {
        Rect area = Device.SafeArea;
        // Upright, only the lower edge is kept clear; lying, only the left one. The other axis
        // stays at 0 and reaches the edge of the screen.
        return SubscriptionRoot.PortraitMode ? new Vector2(0, area.Y) : new Vector2(area.X, 0);
    }

    public static Vector2 OffsetMax()
    {
        Rect area = Device.SafeArea;
        // The distance from the far edge, therefore 0 or negative: a screen 2000 high whose safe
        // area ends at 1900 gives -100.
        return SubscriptionRoot.PortraitMode ? new Vector2(0, area.Max.Y - Screen.Height) : new Vector2(area.Max.X - Screen.Width, 0);
    }

    public static void UpdateRect(RectTransform rectangle) => UpdateRect(rectangle, OffsetMin(), OffsetMax());
    public static void UpdateRect(RectTransform rectangle, Vector2 offsetMin, Vector2 offsetMax) => (rectangle.OffsetMin, rectangle.OffsetMax) = (offsetMin, offsetMax);

    // What notches take, in units of the canvas; 0 for the edges that the hub need not mind.
    public static float TopNotchSize(Canvas? canvas) => !SubscriptionRoot.PortraitMode ? 0 : Notch(Device.SafeArea.Max.Y - Screen.Height, ScreenOrientation.PortraitUpsideDown, canvas);
    public static float BottomNotchSize(Canvas? canvas) => !SubscriptionRoot.PortraitMode ? 0 : Notch(Device.SafeArea.Y, ScreenOrientation.Portrait, canvas);
    public static float LeftNotchSize(Canvas? canvas) => SubscriptionRoot.PortraitMode ? 0 : Notch(Device.SafeArea.X, ScreenOrientation.LandscapeRight, canvas);

    public static float RightNotchSize(Canvas? canvas)
    {
        // && binds before ||, so the result is 0 in portrait mode, and also wherever neither the
        // iOS nor the editor condition holds.
        if (SubscriptionRoot.PortraitMode || !IsIOSCondition.GetValue() && !IsEditorCondition.GetValue()) return 0;
        float inset = Screen.Width - Device.SafeArea.Max.X;
        if (Device.Orientation == ScreenOrientation.LandscapeLeft) return inset != 0 && IsIOSCondition.GetValue() ? IOS_SAFE_AREA_BOTTOM_MARGIN : 0;
        float units = inset / (canvas.OrNone?.Scale ?? 1);
        return units > IOS_SAFE_AREA_X_OFFSET ? units - IOS_SAFE_AREA_X_OFFSET : units;
    }

    private static float Notch(float inset, ScreenOrientation whereOnlyAMarginIs, Canvas? canvas)
    {
        // Turns pixels into canvas units; without a living canvas the scale counts as 1.
        inset /= canvas.OrNone?.Scale ?? 1;
        bool isIOS = IsIOSCondition.GetValue();
        if (Device.Orientation == whereOnlyAMarginIs) return isIOS && inset != 0 ? IOS_SAFE_AREA_BOTTOM_MARGIN : 0;
        // TopNotchSize passes a negative inset, hence Abs. On iOS -132 pixels at scale 2 become 66
        // units and leave 12 after the margin of 54; an inset smaller than the margin gives 0.
        return isIOS ? MathF.Max(MathF.Abs(inset) - IOS_SAFE_AREA_TOP_MARGIN, 0) : MathF.Abs(inset);
    }

    public override void OnEnabled()
    {
        RectTransform rect = (RectTransform)Transform;
        state.Value.SafeAreaTransforms.Add(rect);
        // CheckSafeArea touches the rectangles only after a change, so a newcomer must be fitted
        // at once or it would keep its old offsets until then.
        UpdateRect(rect);
    }

    public override void OnDisabled() => state.Value.SafeAreaTransforms.Remove((RectTransform)Transform);
}
