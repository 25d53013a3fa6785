/*
 * Invites a parent to sign in and reports the opening and the ways out to analytics. The sign-in
 * button hands over to the parental gate, whose answer decides whether the sign-in view opens.
 */
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription.Popups;

/// <summary>Invites a parent to sign in. The gate stands before the sign-in: no child is asked for an address.</summary>
public sealed class SuggestSignInPopup : SubscriptionPopup
{
    public const string OPEN = "open", CLOSE_BUTTON = "x_button", SIGN_IN_BUTTON = "sign_in_button", BACKGROUND_CLOSE = "background_close";

    public static void Open()
    {
        SubscriptionKamoPulseAnalytics.SignInPopup(OPEN);
        AccountPages.OpenPopup<SuggestSignInPopup>();
    }

    public override void OnClickClose()
    {
        SubscriptionKamoPulseAnalytics.SignInPopup(CLOSE_BUTTON);
        Close();
    }

    public void OnClickBackgroundClose()
    {
        // Until the popup is fully open, a background tap is neither reported nor obeyed, so a
        // hasty second tap can't dismiss it.
        if (!fullyOpened) return;
        SubscriptionKamoPulseAnalytics.SignInPopup(BACKGROUND_CLOSE);
        Close();
    }

    public void SignInButtonClicked()
    {
        SubscriptionKamoPulseAnalytics.SignInPopup(SIGN_IN_BUTTON);
        // The static callback holds nothing of this popup, which closes below whatever the gate
        // answers.
        SubscriptionParentalGatePopup.Open(static hasPassed =>
        {
            if (hasPassed) SignInKamoclubView.Open().FromSignInPopup = true;
        });
        Close();
    }
}
