using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription.Popups;

/// <summary>Waits with the parent until the address of a new account is confirmed.</summary>
public abstract class RegistrationPopup : SubscriptionPopup
{
    protected string email = "", password = "";

    public void SetEmailPassword(string newEmail, string newPassword) => (email, password) = (newEmail, newPassword);

    public void OnClickContinue()
    {
        LoadingPopup.Open();
        AWSCognitoWrapper.Login(email, password, isSignedIn =>
        {
            LoadingPopup.Disable();
            if (!IsDestroyed) OnAnswered(isSignedIn);
        });
    }

    public void OnClickResendCode()
    {
        LoadingPopup.Open();
        CognitoManager.ResendConfirmationCode(email, static _ => LoadingPopup.Disable());
    }

    protected abstract void OnAnswered(bool isSignedIn);

    protected void Finish()
    {
        SubscriptionKamoPulseAnalytics.AccountBasicEvent("registration_finished");
        password = "";
        Close();
    }
}

/// <summary>A new account has been made.</summary>
public sealed class SuccessfulRegistrationPopup : RegistrationPopup
{
    public bool FromParentsTab { get; set; }

    public static SuccessfulRegistrationPopup Open() => AccountPages.OpenPopup<SuccessfulRegistrationPopup>();

    protected override void OnAnswered(bool isSignedIn)
    {
        if (!isSignedIn) FailedRegistrationPopup.Open().SetEmailPassword(email, password);
        if (FromParentsTab) SubscriptionKamoPulseAnalytics.CreateAccountEmailConfirmation();
        Finish();
    }
}

/// <summary>The address is not confirmed yet. It stays until it is.</summary>
public sealed class FailedRegistrationPopup : RegistrationPopup
{
    public static FailedRegistrationPopup Open() => AccountPages.OpenPopup<FailedRegistrationPopup>();

    protected override void OnAnswered(bool isSignedIn)
    {
        if (isSignedIn) Finish();
    }
}

/// <summary>What was changed has been saved.</summary>
public sealed class ChangesSavedPopup : SubscriptionPopup
{
    public static void Open() => AccountPages.OpenPopup<ChangesSavedPopup>();
}
