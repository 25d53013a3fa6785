/*
 * Checks a new password locally, then has the account service replace the current one. A click
 * compares the two entries, tests the password rules and only then goes online, first for a token
 * and then for the change. Both requests report their outcome to End, which takes the loading
 * popup down and closes the page or shows the error.
 */
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription.Views;

/// <summary>Changes the password of an account that has one. It lies over the other pages.</summary>
public sealed class ChangePasswordView : SubscriptionView
{
    public TextInput currentPasswordInput = null!, newPasswordInput = null!, confirmNewPasswordInput = null!;
    public ErrorMessage errorMessage = null!;

    public static ChangePasswordView Open() => AccountPages.OpenView<ChangePasswordView>();

    public override void OnEnabled()
    {
        base.OnEnabled();
        rootCanvas.Order = SubscriptionUtils.CANVAS_VIEWS_ORDER + 1;
    }

    public void OnClickChangePassword()
    {
        errorMessage.Hide();
        (string current, string wanted) = (currentPasswordInput.Text, newPasswordInput.Text);
        if (wanted != confirmNewPasswordInput.Text)
        {
            errorMessage.ShowError(AccountPages.Say("passwords_do_not_match"));
            return;
        }
        if (!SubscriptionUtils.IsPasswordValid(wanted, out string message))
        {
            errorMessage.ShowError(message);
            return;
        }
        LoadingPopup.Open();
        // The current password is tried out here: if it earns no token, the change is never
        // requested.
        AWSCognitoWrapper.RequestToken(AuthenticationData.display_email, current, (token, error) =>
        {
            if (!string.IsNullOrEmpty(token))
            {
                CognitoManager.ChangePassword(token, current, wanted, answer => End(answer.Successfull, answer.error));
                return;
            }
            KamoLogger.Log("Error While getting token: " + error);
            End(isChanged: false, error);
        });
    }

    private void End(bool isChanged, string? error)
    {
        // Done before the check for a destroyed page, or the popup would stay up when the page is
        // gone before the answer.
        LoadingPopup.Disable();
        if (IsDestroyed) return;
        if (isChanged)
        {
            ChangesSavedPopup.Open();
            Close();
        }
        else errorMessage.ShowError(AccountPages.Explain(error, "password_change_failed"));
    }
}
