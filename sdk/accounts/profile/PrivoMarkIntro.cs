/*
 * Works out where the privacy seal rests and where it hides for the side it slides in from.
 * ComeFrom stores the side and calls SetPositions, which sets the matching anchor and offsets;
 * AppearedPosition and DisappearedPosition then derive their points from these through Place.
 * Sign-in changes move the seal, because the invitation to sign in may need the room. The side
 * must be set before the positions are read, as anchor and signs belong together.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>Carries the privacy seal beside the title menu.</summary>
public sealed class PrivoMarkIntro : SlidingGroup
{
    private AnimationAppearSide animationSide;
    private Vector2 animationPositionOffset_narrow, animationPositionOffset_wide;

    // Each twice, for the narrowest and the widest screen.
    public float hiddenHolderYPos_narrow, hiddenHolderYPos_wide, signIn_height_narrow, signIn_height_wide;
    public Vector2 holderSize_narrow, holderSize_wide, positionOffset_narrow, positionOffset_wide, positionOffset_grouped_narrow, positionOffset_grouped_wide;

    protected override Vector2 WantedSize => Dynamic(holderSize_narrow, holderSize_wide);

    private Vector2 Place
    {
        get
        {
            // Measured from the anchored corner inwards, with both parts positive. A seal of 100
            // by 40 with an offset of (10, 5) gives (60, 25); the callers flip the signs to suit
            // the corner.
            Vector2 place = root.Size / 2 + Dynamic(animationPositionOffset_narrow, animationPositionOffset_wide);
            if (animationSide == AnimationAppearSide.Top) place.X += SubscriptionRoot.PortraitMode ? SpareWidth : FreeCorner; // with those beside it
            return place;
        }
    }

    protected override Vector2 AppearedPosition
    {
        get
        {
            Vector2 place = Place;
            bool isLifted = !AuthenticationData.signed_in || AuthenticationData.anonymous_user && MayInvite;
            return animationSide switch
            {
                AnimationAppearSide.Top => new Vector2(place.X, -(place.Y + SignInHeight(isLifted))),
                AnimationAppearSide.Left => new Vector2(place.X, place.Y + SignInHeight(isLifted)),
                AnimationAppearSide.Right => place with { X = -place.X },
                _ => place,
            };
        }
    }

    protected override Vector2 DisappearedPosition
    {
        // Top and Bottom leave vertically and keep X, while Left and Right leave sideways. Top
        // hides at a positive Y since its anchor is the upper edge, Bottom at a negative one.
        get
        {
            Vector2 place = Place;
            float away = root.Size.Y / 2 + Dynamic(hiddenHolderYPos_narrow, hiddenHolderYPos_wide), lift = SignInHeight(!AuthenticationData.signed_in && MayInvite);
            return animationSide switch
            {
                AnimationAppearSide.Top => place with { Y = lift + away - SafeAreaHelper.TopNotchSize(canvas) },
                AnimationAppearSide.Bottom => place with { Y = SafeAreaHelper.BottomNotchSize(canvas) - away },
                AnimationAppearSide.Left => new Vector2(-(place.X + SafeAreaHelper.LeftNotchSize(canvas)), place.Y + lift),
                _ => place with { X = place.X + SafeAreaHelper.RightNotchSize(canvas) },
            };
        }
    }

    /// <summary>The invitation to sign in may stand in the same corner.</summary>
    private static bool MayInvite => SubscriptionDataConfig.isLoaded && SubscriptionDisplaySettings.DisplaySignInIntroButton
        && SubscriptionDisplaySettings.PrivoCustomPositionNarrow == Vector2.Zero && SubscriptionDisplaySettings.PrivoCustomPositionWide == Vector2.Zero;

    public override void OnEnabled()
    {
        AuthenticationData.OnSignedInStateChanged += MakeRoom;
        AuthenticationData.OnAnonymousUserValueChanged += MakeRoom;
        SubscriptionDisplaySettings.PrivoCustomPositionChanged += SetPositions;
        SubscriptionDisplaySettings.PrivoCustomAnimationAppearChanged += ComeFrom;
        // Sets side, anchor and offsets before the base class does its own enabling, and catches
        // up with a side that changed while the seal was disabled.
        ComeFrom(SubscriptionDisplaySettings.PrivoCustomAnimationAppearType);
        base.OnEnabled();
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        AuthenticationData.OnSignedInStateChanged -= MakeRoom;
        AuthenticationData.OnAnonymousUserValueChanged -= MakeRoom;
        SubscriptionDisplaySettings.PrivoCustomPositionChanged -= SetPositions;
        SubscriptionDisplaySettings.PrivoCustomAnimationAppearChanged -= ComeFrom;
    }

    public void SetPositions()
    {
        // Equal minimum and maximum pin the seal to one corner: Top to the upper left, Right to
        // the lower right, the others to the lower left.
        root.AnchorMin = root.AnchorMax = animationSide switch
        {
            AnimationAppearSide.Top => new Vector2(0, 1),
            AnimationAppearSide.Right => new Vector2(1, 0),
            _ => Vector2.Zero,
        };
        bool isAtTop = animationSide == AnimationAppearSide.Top;
        (Vector2 narrow, Vector2 wide) = (SubscriptionDisplaySettings.PrivoCustomPositionNarrow, SubscriptionDisplaySettings.PrivoCustomPositionWide);
        // A zero vector means that no custom position is set, and narrow and wide are judged
        // apart. With narrow (0, 0), wide (30, 20) and side Left, narrow falls back to
        // positionOffset_grouped_narrow while wide stays (30, 20).
        animationPositionOffset_narrow = narrow != Vector2.Zero ? narrow : isAtTop ? positionOffset_narrow : positionOffset_grouped_narrow;
        animationPositionOffset_wide = wide != Vector2.Zero ? wide : isAtTop ? positionOffset_wide : positionOffset_grouped_wide;
    }

    protected override void OnGrouped()
    {
        // In portrait a regrouping leaves side and anchor as they are.
        if (!SubscriptionRoot.PortraitMode) ComeFrom(SubscriptionDisplaySettings.PrivoCustomAnimationAppearType);
    }

    private void ComeFrom(AnimationAppearSide side)
    {
        animationSide = side;
        SetPositions();
    }

    /// <summary>
    /// The flag is ignored, because the positions read the sign-in state themselves.
    /// </summary>
    private void MakeRoom(bool value) => UpdatePos();
    private float SignInHeight(bool isInvited) => isInvited ? Dynamic(signIn_height_narrow, signIn_height_wide) : 0;
}
