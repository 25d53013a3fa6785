using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription.Views;

/// <summary>Signs a parent in, and leads to a new account or a new password.</summary>
public sealed class SignInKamoclubView : SubscriptionView
{
    private sealed class State
    {
        public bool UsingThirdParty;
    }

    private static readonly PerRun<State> state = new();

    private string email = "", password = "";
    /// <summary>Others sign in, too, such as the popup that waits over this page for the address to be confirmed.</summary>
    private bool isSigningIn;

    public TextInput emailInput = null!, passwordInputField = null!;
    public ErrorMessage? errorMessage;
    /// <summary>Mistakes are told in a strip at the edge, not in the page.</summary>
    public bool newFlow;

    /// <summary>Whoever waits for this page to close waits for the one that takes its place, too.</summary>
    public bool InvokeEventsOnCreateAccount { get; set; }
    public bool FromSignInPopup { get; set; }
    public bool FromParentsTab { get; set; }

    private static bool usingThirdParty { get => state.Value.UsingThirdParty; set => state.Value.UsingThirdParty = value; }

    public static SignInKamoclubView Open() => AccountPages.OpenView<SignInKamoclubView>();

    public override void OnEnabled()
    {
        base.OnEnabled();
        Authentication.UserSignedInSuccessfully += OnSignedIn;
        Authentication.UserSignedInFailed += OnFailed;
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        Authentication.UserSignedInSuccessfully -= OnSignedIn;
        Authentication.UserSignedInFailed -= OnFailed;
        if (isSigningIn) LoadingPopup.Disable(); // nobody is left to do it when the answer comes
    }

    // ---- its buttons

    public void OnClickSignIn()
    {
        usingThirdParty = false;
        (email, password) = (emailInput.Text, passwordInputField.Text);
        HideError();
        if (!SubscriptionUtils.IsEmailValid(email) || !SubscriptionUtils.IsPasswordValid(password, out _))
        {
            ShowError(AccountPages.Say("incorrect_email_or_password"));
            return;
        }
        isSigningIn = true;
        LoadingPopup.Open(); // first: an answer can come at once
        SubscriptionKamoPulseAnalytics.ViewBasicEvent(this, "email_sign_in");
        AWSCognitoWrapper.Login(email, password, isSignedIn =>
        {
            if (isSignedIn && FromParentsTab) SubscriptionKamoPulseAnalytics.SignInParentsTab();
        });
    }

    public void OnClickSignInWithThirdParty()
    {
        if (FromParentsTab) SubscriptionKamoPulseAnalytics.SignInThirdParty();
        Authentication.ExcecuteOnPlatform(() => SubscriptionKamoPulseAnalytics.ViewBasicEvent(this, "android_sign_in"), () => SubscriptionKamoPulseAnalytics.ViewBasicEvent(this, "ios_sign_in"),
            () => SubscriptionKamoPulseAnalytics.ViewBasicEvent(this, "amazon_sign_in"));
        usingThirdParty = isSigningIn = true;
        HideError();
        LoadingPopup.Open();
        Authentication.SignIn();
    }

    public void OnClickCreateAccount()
    {
        CreateKamoClubAccountView view = CreateKamoClubAccountView.Open();
        if (FromParentsTab) SubscriptionKamoPulseAnalytics.CreateAccountTabEnter();
        (view.InvokeEventsOnSignIn, view.FromSignInPopup, view.FromParentsTab) = (InvokeEventsOnCreateAccount, FromSignInPopup, FromParentsTab);
        if (InvokeEventsOnCreateAccount) MoveEventsToView(view);
        Close();
    }

    public void OnClickForgotPassword() => ForgotPasswordPopup.Open();

    public void OnClickWhySignIn()
    {
        SubscriptionKamoPulseAnalytics.ViewBasicEvent(this, "why_sign_in");
        SignUpExplanationView.Open().SetFromSignView();
        Close();
    }

    // ---- how it went

    private void OnSignedIn((string, UserData) news)
    {
        password = "";
        isSigningIn = false;
        if (FromSignInPopup) SubscriptionKamoPulseAnalytics.SignInPopupSignInCompleted();
        Close();
        LoadingPopup.Disable();
    }

    private void OnFailed(string message)
    {
        if (!isSigningIn) return;
        isSigningIn = false;
        if (usingThirdParty) ShowError(AccountPages.Say("sign_in_third_party_failed"));
        else if (message == ErrorCodes.UserNotConfirmedException) FailedRegistrationPopup.Open().SetEmailPassword(email, password);
        else ShowError(AccountPages.Explain(message, "incorrect_email_or_password"));
        password = "";
        LoadingPopup.Disable();
    }

    /// <summary>What was told of the last try does not hold for the next.</summary>
    private void HideError()
    {
        if (newFlow) WarningHeaderPopup.Forget(this);
        else errorMessage.OrNone?.Hide();
    }

    private void ShowError(string message)
    {
        if (newFlow) WarningHeaderPopup.Tell(this, HeaderVisual.Fail, message);
        else errorMessage.OrNone?.ShowError(message);
    }
}
