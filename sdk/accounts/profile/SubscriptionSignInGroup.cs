/*
 * Slides an invitation to sign in into a corner beside the title menu. OnGrouped chooses the side
 * and UpdateAnimation stores it with the matching anchor; the two positions are then derived from
 * that side. Two conditions govern it: the display setting turns the whole object on or off, while
 * MayShow weighs loaded data, a sign-in service and the state of the account.
 */
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription.UI;

/// <summary>Invites parents without an account, beside the title menu. The gate stands before the sign-in.</summary>
public sealed class SubscriptionSignInGroup : SlidingGroup
{
    private AnimationAppearSide animationSide;

    // Each twice, for the narrowest and the widest screen.
    public float hiddenHolderYPos_narrow, hiddenHolderYPos_wide;
    public Vector2 positionOffset_narrow, positionOffset_wide, holderSize_narrow, holderSize_wide;

    /// <summary>Where no service keeps accounts, nobody is asked for an address.</summary>
    protected override bool MayShow => SubscriptionDataConfig.isLoaded && AuthenticationConfig.email_pass_sign_in_url.Length > 0
        && (!AuthenticationData.signed_in || AuthenticationData.anonymous_user);
    protected override Vector2 WantedSize => Dynamic(holderSize_narrow, holderSize_wide);
    private bool IsAtBottom => animationSide == AnimationAppearSide.Bottom;

    protected override Vector2 AppearedPosition
    {
        get
        {
            Vector2 place = root.Size / 2 + Dynamic(positionOffset_narrow, positionOffset_wide);
            place.X += SubscriptionRoot.PortraitMode ? SpareWidth : FreeCorner;
            // Positive Y leads up from the lower edge. At the top the anchor is the upper edge, so
            // Y is negated to lead down into the screen.
            return IsAtBottom ? place : place with { Y = -place.Y };
        }
    }

    protected override Vector2 DisappearedPosition
    {
        get
        {
            float away = root.Size.Y / 2 + Dynamic(hiddenHolderYPos_narrow, hiddenHolderYPos_wide);
            // Keeps the X of the resting place, so the group moves only vertically. With a height
            // of 80 and a hidden offset of 20, away is 60; at the bottom with a notch of 10, Y
            // becomes -50.
            return AppearedPosition with { Y = IsAtBottom ? SafeAreaHelper.BottomNotchSize(canvas) - away : away - SafeAreaHelper.TopNotchSize(canvas) };
        }
    }

    public override void OnCreated()
    {
        base.OnCreated();
        // Kept until destruction, since UpdateVisibility turns off the group's own object and must
        // still be reached to turn it on.
        SubscriptionDisplaySettings.DisplaySignInIntroButtonChanged += UpdateVisibility;
        UpdateVisibility(SubscriptionDisplaySettings.DisplaySignInIntroButton);
    }

    public override void OnDestroyed() => SubscriptionDisplaySettings.DisplaySignInIntroButtonChanged -= UpdateVisibility;

    public void UpdateAnimation(AnimationAppearSide side)
    {
        animationSide = side;
        root.AnchorMin = root.AnchorMax = side switch
        {
            AnimationAppearSide.Top => new Vector2(0, 1),
            AnimationAppearSide.Right => new Vector2(1, 0),
            _ => Vector2.Zero,
        };
    }

    public void OnClickSignIn() => SubscriptionParentalGatePopup.Open(static hasPassed =>
    {
        if (hasPassed) SignInKamoclubView.Open();
    });

    /// <summary>
    /// In portrait it takes the side set for the privacy seal. Otherwise it stands at the bottom
    /// when grouping is enabled and at the top when it isn't.
    /// </summary>
    protected override void OnGrouped() => UpdateAnimation(SubscriptionRoot.PortraitMode ? SubscriptionDisplaySettings.PrivoCustomAnimationAppearType
        : IsGroupingEnabled ? AnimationAppearSide.Bottom : AnimationAppearSide.Top);

    private void UpdateVisibility(bool isShown) => Object.Active = isShown;
}
