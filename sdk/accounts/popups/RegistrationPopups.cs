/*
 * Holds the parent's new credentials and signs in with them once the address has been confirmed.
 * Continue starts the login: success leads to Finish, while a failure arrives through the event
 * Authentication.UserSignedInFailed. If the address is still unconfirmed,
 * SuccessfulRegistrationPopup gives way to FailedRegistrationPopup, which stays and can be tried
 * again. SetEmailPassword has to be called after opening and before either button is used.
 */
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription.Popups;

/// <summary>Waits with the parent until the address of a new account is confirmed.</summary>
public abstract class RegistrationPopup : SubscriptionPopup
{
    protected string email = "", password = "";
    /// <summary>
    /// The failure event reaches every listener, also for logins started elsewhere; this tells
    /// whether the attempt is this popup's own.
    /// </summary>
    private bool isSigningIn;

    public void SetEmailPassword(string newEmail, string newPassword) => (email, password) = (newEmail, newPassword);

    public override void OnEnabled()
    {
        base.OnEnabled();
        Authentication.UserSignedInFailed += OnFailed;
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        Authentication.UserSignedInFailed -= OnFailed;
    }

    public void OnClickContinue()
    {
        // Set before the login starts, so that even an immediate failure is recognised as its own.
        isSigningIn = true;
        WarningHeaderPopup.Forget(this);
        LoadingPopup.Open();
        AWSCognitoWrapper.Login(email, password, isSignedIn =>
        {
            if (!isSignedIn) return; // the reason is told to all who listen
            LoadingPopup.Disable();
            if (!IsDestroyed) Finish();
        });
    }

    public void OnClickResendCode()
    {
        LoadingPopup.Open();
        CognitoManager.ResendConfirmationCode(email, answer =>
        {
            LoadingPopup.Disable();
            // The loading popup is taken down in any case, but the result is told only while this
            // popup exists.
            if (IsDestroyed) return;
            if (answer.Successfull) WarningHeaderPopup.Tell(this, HeaderVisual.Success, AccountPages.Say("welcome_popup_description"));
            else WarningHeaderPopup.Tell(this, HeaderVisual.Fail, AccountPages.Say("something_went_wrong"));
        });
    }

    /// <summary>
    /// Called when the login fails because the address is not confirmed; other failures are
    /// explained in a header.
    /// </summary>
    protected abstract void OnUnconfirmed();

    private void OnFailed(string message)
    {
        if (!isSigningIn) return;
        // One attempt handles one failure; a later one from elsewhere is then ignored.
        isSigningIn = false;
        LoadingPopup.Disable();
        if (message == ErrorCodes.UserNotConfirmedException) OnUnconfirmed();
        else WarningHeaderPopup.Tell(this, HeaderVisual.Fail, AccountPages.Explain(message, "incorrect_email_or_password"));
    }

    protected virtual void Finish()
    {
        SubscriptionKamoPulseAnalytics.AccountBasicEvent("registration_finished");
        // The password is not kept longer than the sign-in needs it.
        password = "";
        Close();
    }
}

/// <summary>A new account has been made.</summary>
public sealed class SuccessfulRegistrationPopup : RegistrationPopup
{
    public bool FromParentsTab { get; set; }

    public static SuccessfulRegistrationPopup Open() => AccountPages.OpenPopup<SuccessfulRegistrationPopup>();

    protected override void OnUnconfirmed()
    {
        // The credentials must be handed over before Finish, which empties the password; the next
        // popup could not sign in otherwise.
        FailedRegistrationPopup.Open().SetEmailPassword(email, password);
        Finish();
    }

    protected override void Finish()
    {
        // Sent ahead of the general event in the base method, and only when the registration began
        // in the parents' tab.
        if (FromParentsTab) SubscriptionKamoPulseAnalytics.CreateAccountEmailConfirmation();
        base.Finish();
    }
}

/// <summary>The address is not confirmed yet. It stays until it is.</summary>
public sealed class FailedRegistrationPopup : RegistrationPopup
{
    public static FailedRegistrationPopup Open() => AccountPages.OpenPopup<FailedRegistrationPopup>();

    protected override void OnUnconfirmed() => WarningHeaderPopup.Tell(this, HeaderVisual.Fail, AccountPages.Say("signed_in_failed_popup_description"));
}

/// <summary>What was changed has been saved.</summary>
public sealed class ChangesSavedPopup : SubscriptionPopup
{
    public static void Open() => AccountPages.OpenPopup<ChangesSavedPopup>();
}
