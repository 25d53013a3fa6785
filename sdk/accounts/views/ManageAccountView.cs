/*
 * Offers the actions that fit the state of the account and leads to the pages and popups that
 * carry them out. While enabled it listens to three account events, which switch the buttons and
 * close the page on sign-out or when a deletion is reported. Signing out is started here directly,
 * and the page is then destroyed.
 */
using KamoKIDS.Subscription.Popups;

namespace KamoKIDS.Subscription.Views;

/// <summary>What a parent can do with their account.</summary>
public sealed class ManageAccountView : SubscriptionView
{
    public SceneObject editDetailsButton = null!, deleteAccountButton = null!, singInButton = null!, singOutButton = null!;

    public static ManageAccountView Open() => AccountPages.OpenView<ManageAccountView>();

    public override void OnEnabled()
    {
        base.OnEnabled();
        AuthenticationData.OnSignedInStateChanged += OnSignedInChanged;
        AuthenticationData.OnAnonymousUserValueChanged += OnAnonymousChanged;
        Authentication.OnUserAccountDeletion += OnDeletion;
        // The events tell only of changes, so both handlers are run once by hand for the present
        // state; a page opened without a signed-in user closes at once.
        OnSignedInChanged(AuthenticationData.signed_in);
        OnAnonymousChanged(AuthenticationData.anonymous_user);
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        AuthenticationData.OnSignedInStateChanged -= OnSignedInChanged;
        AuthenticationData.OnAnonymousUserValueChanged -= OnAnonymousChanged;
        Authentication.OnUserAccountDeletion -= OnDeletion;
    }

    public void OnClickEditDetails() => ChangePasswordView.Open();
    public void OnClickUserId() => ProfileUserIdPopup.Open();
    public void OnClickDeleteAccount() => DeleteAccountPopup.Open();

    public void OnClickSignIn()
    {
        SignInKamoclubView.Open();
        Close();
    }

    public void OnClickSignOut()
    {
        Authentication.SignOut(_called_from_init: false);
        rootCanvasGroup!.interactable = rootCanvasGroup.blocksInput = false;
        Object.Destroy();
    }

    private void OnSignedInChanged(bool isSignedIn)
    {
        // Editing means changing the password, so the button is there only for a sign-in by email.
        editDetailsButton.Active = AuthenticationData.signed_in_using_email;
        if (!isSignedIn) Close();
    }

    private void OnAnonymousChanged(bool isAnonymous)
    {
        singInButton.Active = isAnonymous;
        singOutButton.Active = deleteAccountButton.Active = !isAnonymous;
    }

    private void OnDeletion(bool isDeleted) => OnClickClose();
}
