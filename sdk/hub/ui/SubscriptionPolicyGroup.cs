/*
 * Places the policy tag for SlidingGroup by supplying its size and its shown and hidden positions.
 * OnGrouped sets the anchors and picture that the landscape positions count on, so the two must
 * agree on IsGroupingEnabled.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>The way to the privacy policy, on a tag at the edge of the title menu.</summary>
public sealed class SubscriptionPolicyGroup : SlidingGroup
{
    /// <summary>Part of the tag that fingers hit, from the edge of the screen.</summary>
    private const float PRESSED_PART = 0.35f;

    public Image image = null!;
    public Image? pressArea;
    public Sprite topLocationTexture = null!, bottomLocationTexture = null!;
    // Each twice, for the narrowest and the widest screen.
    public float hiddenHolderYPos_narrow, hiddenHolderYPos_wide, positionOffset_narrow, positionOffset_wide;
    public Vector2 holderSize_narrow, holderSize_wide;

    protected override Vector2 WantedSize => Dynamic(holderSize_narrow, holderSize_wide);

    protected override Vector2 AppearedPosition
    {
        get
        {
            (Vector2 half, float offset) = (root.Size / 2, Dynamic(positionOffset_narrow, positionOffset_wide));
            // In landscape a grouped tag is measured up from the lower edge, otherwise down from
            // the upper one, hence the sign of half.Y.
            return SubscriptionRoot.PortraitMode ? -new Vector2(half.X, half.Y + offset) : new Vector2(FreeCorner + half.X + offset, IsGroupingEnabled ? half.Y : -half.Y);
        }
    }

    protected override Vector2 DisappearedPosition
    {
        get
        {
            (Vector2 half, float offset) = (root.Size / 2, Dynamic(positionOffset_narrow, positionOffset_wide));
            // Only x differs from the shown place, by one full width: a tag 200 wide goes from
            // -100 to 100.
            if (SubscriptionRoot.PortraitMode) return new Vector2(half.X, -(half.Y + offset));
            float hidden = Dynamic(hiddenHolderYPos_narrow, hiddenHolderYPos_wide);
            return new Vector2(FreeCorner + half.X + offset, IsGroupingEnabled ? -hidden : hidden - SafeAreaHelper.TopNotchSize(canvas));
        }
    }

    protected override void OnGrouped()
    {
        if (SubscriptionRoot.PortraitMode) return;
        // Both anchors meet in one point, so root.Size stays independent of the parent's size.
        root.AnchorMin = root.AnchorMax = new Vector2(0, IsGroupingEnabled ? 0 : 1);
        image.Override = IsGroupingEnabled ? bottomLocationTexture : topLocationTexture;
        if (!pressArea.IsAlive) return;
        RectTransform area = pressArea.RectTransform;
        // The pressable strip lies at the screen's edge: 0 to 0.35 when grouped, 0.65 to 1
        // otherwise.
        area.AnchorMin = new Vector2(0, IsGroupingEnabled ? 0 : 1 - PRESSED_PART);
        area.AnchorMax = new Vector2(1, IsGroupingEnabled ? PRESSED_PART : 1);
        // With no vertical offsets the anchors alone decide the strip's height; the horizontal
        // ones are kept.
        area.OffsetMin = area.OffsetMin with { Y = 0 };
        area.OffsetMax = area.OffsetMax with { Y = 0 };
    }
}
