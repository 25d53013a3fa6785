/*
 * Lets a parent change mail consents, copy the account's id and delete the account. Deletion runs
 * as a chain: the question, the parental gate, RequestToken, then either the password popup or the
 * sign-in provider, TokenCallback, the matching delete call and OnDeleted. The steps after the
 * question are static, because its popup is already closed when they run. AuthenticationData is
 * the shared state that decides which route is taken, and the loading popup covers the waiting
 * between steps.
 */
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription.Popups;

/// <summary>What the maker may write to the parent about.</summary>
public sealed class EmailConsentPopup : SubscriptionPopup
{
    public Toggle promotionsToggle = null!, newsletterToggle = null!;

    public static void Open() => AccountPages.OpenPopup<EmailConsentPopup>();

    public override void OnEnabled()
    {
        base.OnEnabled();
        // Both toggles are set from the known consents at each enabling, so choices that were not
        // saved earlier do not linger.
        promotionsToggle.SetQuietly(AuthenticationData.promotions_consent);
        newsletterToggle.SetQuietly(AuthenticationData.newsletter_consent);
    }

    /// <summary>Nobody waits for the service; if it refuses, what it knows is shown again.</summary>
    public void OnSaveClicked()
    {
        (bool Promotions, bool Newsletter) wanted = (promotionsToggle.IsOn, newsletterToggle.IsOn), known = (AuthenticationData.promotions_consent, AuthenticationData.newsletter_consent);
        // Equal pairs send nothing. Otherwise the new values are taken over locally without
        // waiting for the answer.
        if (wanted != known)
        {
            // Remembered because the answer may come after another account has signed in; its
            // consents must not be overwritten with those of this one.
            string account = AuthenticationData.pseudo_id;
            DatabaseConnector.UpdateOmnisedContact(wanted.Promotions, wanted.Newsletter, isSaved =>
            {
                if (isSaved || AuthenticationData.pseudo_id != account) return;
                (AuthenticationData.promotions_consent, AuthenticationData.newsletter_consent) = known;
                WarningHeaderPopup.Open(AccountPages.Say("something_went_wrong"), enabledDynamicContainer: true);
            });
            (AuthenticationData.promotions_consent, AuthenticationData.newsletter_consent) = wanted;
        }
        Close();
    }
}

/// <summary>The account's own name, for letters to the maker.</summary>
public sealed class ProfileUserIdPopup : SubscriptionPopup
{
    public Label userIdText = null!;

    public static void Open() => AccountPages.OpenPopup<ProfileUserIdPopup>();

    public override void OnEnabled()
    {
        base.OnEnabled();
        AuthenticationData.OnPseudoIdChanged += ShowId;
        // The event reports only later changes, so the current id has to be shown by hand.
        ShowId(AuthenticationData.pseudo_id);
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        // The event belongs to a static class and would otherwise go on calling a popup that is no
        // longer shown.
        AuthenticationData.OnPseudoIdChanged -= ShowId;
    }

    public void OnClickUserIdCopy()
    {
        Device.Clipboard = AuthenticationData.pseudo_id;
        ToastSystem.Show(AccountPages.Say("toast_id_copy"));
    }

    private void ShowId(string id)
    {
        // The label is hidden when there is no id or nobody is signed in.
        userIdText.Object.Active = id.Length > 0 && AuthenticationData.signed_in;
        userIdText.Text = id;
    }
}

/// <summary>Deletes the account: after this question come the gate and a proof that it is the parent's own.</summary>
public sealed class DeleteAccountPopup : SubscriptionPopup
{
    public SceneObject imageVisual = null!;
    public Label confirmBtnText = null!;

    public static void Open() => AccountPages.OpenPopup<DeleteAccountPopup>();

    public override void OnEnabled()
    {
        base.OnEnabled();
        imageVisual.Active = true;
        // With an e-mail account the password is still to be asked, so the button says continue;
        // for the others it says delete.
        confirmBtnText.Text = AccountPages.Say(AuthenticationData.signed_in_using_email ? "delete_account_popup_continue_button" : "delete_account_popup_delete_button");
    }

    public void OnClickCancel() => Close();

    public void OnClickDelete()
    {
        Close();
        SubscriptionParentalGatePopup.Open(RequestToken);
    }

    public static void RequestToken(bool parentalGateSuccess)
    {
        if (!parentalGateSuccess) return;
        // The same flag is read again in TokenCallback, so the token is used with the kind of
        // account it was requested for.
        if (AuthenticationData.signed_in_using_email)
        {
            DeleteAccountPasswordPopup.Open(TokenCallback);
            return;
        }
        LoadingPopup.Open(); // the provider's own questions lie over it
        // The three actions stand in the order Google, Apple, Amazon, as they do in TokenCallback.
        // Keep both lists alike, or a token would go to another provider's delete call.
        Authentication.ExcecuteOnPlatform(static () => GoogleSignInWrapper.RequestToken(TokenCallback), static () => SignInWithAppleWrapper.RequestToken(TokenCallback),
            static () => LoginWithAmazonWrapper.RequestToken(TokenCallback));
    }

    public static void TokenCallback(string? accessToken)
    {
        // A missing token ends the deletion. The loading popup has to go here, since OnDeleted
        // will not run.
        if (string.IsNullOrEmpty(accessToken))
        {
            LoadingPopup.Disable();
            WarningHeaderPopup.Open(AccountPages.Say("delete_account_failed"), enabledDynamicContainer: true);
            return;
        }
        LoadingPopup.Open();
        if (AuthenticationData.signed_in_using_email) DatabaseConnector.DeleteEmailPassAccount(accessToken, OnDeleted);
        else Authentication.ExcecuteOnPlatform(() => DatabaseConnector.DeleteGoogleAccount(accessToken, OnDeleted), () => DatabaseConnector.DeleteAppleAccount(accessToken, OnDeleted),
            () => DatabaseConnector.DeleteAmazonAccount(accessToken, OnDeleted));
    }

    public static void OnDeleted(bool deleted)
    {
        LoadingPopup.Disable();
        // The sign-out happens only after a successful deletion and before the outcome is passed
        // on, so whoever hears of success finds the account already signed out.
        if (deleted) Authentication.SignOut(_called_from_init: false);
        Authentication.UserAccountDeletionCallback(deleted);
    }
}

/// <summary>Proves with the password that the account is the parent's own.</summary>
public sealed class DeleteAccountPasswordPopup : SubscriptionPopup
{
    /// <summary>
    /// Set by Open once the popup exists. It is called only with a usable token; a wrong password
    /// leaves the popup open for another try.
    /// </summary>
    private Action<string?>? callback;

    public ErrorMessage errorMessage = null!;
    public TextInput passwordInput = null!;
    public SceneObject headerDescription = null!;

    /// <param name="onTokenReceived">Gets a key to the account. A popup that is closed before tells nobody.</param>
    public static void Open(Action<string?>? onTokenReceived) => AccountPages.OpenPopup<DeleteAccountPasswordPopup>().callback = onTokenReceived;

    public override void OnEnabled()
    {
        base.OnEnabled();
        headerDescription.Active = true;
    }

    public void OnClickedActivate()
    {
        errorMessage.Hide();
        LoadingPopup.Open();
        AWSCognitoWrapper.RequestToken(AuthenticationData.display_email, passwordInput.Text, OnTokenReceived);
    }

    public void OnTokenReceived(string? token, string? error)
    {
        if (!string.IsNullOrEmpty(token))
        {
            // The loading popup is not closed here, as the callback goes on working under it. The
            // popup may have been closed in the meantime, hence the check before Close.
            callback?.Invoke(token);
            if (!IsDestroyed) Close();
            return;
        }
        LoadingPopup.Disable();
        KamoLogger.Log("Error While getting token: " + error);
        if (!IsDestroyed) errorMessage.ShowError(AccountPages.Explain(error, "could_not_authenticate"));
    }
}
