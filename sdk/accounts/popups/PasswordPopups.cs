/*
 * Replaces a forgotten password in two steps. ForgotPasswordPopup has a code sent to an address
 * and, on success, opens ResetPasswordPopup with that address, which sends it back with the code
 * and the new password. The second popup has two ways to submit: the plain one names one problem
 * at a time, while the new flow marks fields and rules through PasswordChecksManager. Answers
 * arrive later, so both check IsDestroyed before touching their own fields.
 */
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription.Popups;

/// <summary>Sends a code to a parent who has forgotten the password.</summary>
public sealed class ForgotPasswordPopup : SubscriptionPopup
{
    public TextInput emailAdress = null!;
    public ErrorMessage errorMessage = null!;

    public static ForgotPasswordPopup Open() => AccountPages.OpenPopup<ForgotPasswordPopup>();

    public void OnClickSubmit()
    {
        // Kept in a variable, so the next popup gets the address the code was sent to, even if the
        // field is edited while waiting.
        string email = emailAdress.Text;
        if (!SubscriptionUtils.IsEmailValid(email))
        {
            ShowError(AccountPages.Say("email_is_not_valid"), "Invalid email");
            return;
        }
        LoadingPopup.Open();
        CognitoManager.ForgotPassword(email, answer =>
        {
            LoadingPopup.Disable();
            // A popup closed while waiting neither shows an error nor leads on to the next step.
            if (IsDestroyed) return;
            if (answer.Successfull)
            {
                ResetPasswordPopup.Open(email);
                Close();
            }
            else ShowError(AccountPages.Say("something_went_wrong"), $"{answer.status} {answer.error}");
        });
    }

    public void ShowError(string message, string error)
    {
        errorMessage.Hide();
        // The message is for the parent and the error for the log. An empty error just takes the
        // old message away.
        if (error.Length == 0) return;
        errorMessage.ShowError(message);
        KamoLogger.Log("Request failed with exception: " + error);
    }
}

/// <summary>Takes the code and a new password.</summary>
public sealed class ResetPasswordPopup : SubscriptionPopup
{
    public TextInput codeInput = null!, newPasswordInput = null!, newPasswordConfirmInput = null!;
    public Label descriptionText = null!;
    public ErrorMessage errorMessage = null!;
    public PasswordChecksManager passwordChecks = null!;
    public InputOnFocusUpdate passwordInputFocus = null!, confirmPasswordInputFocus = null!;

    public string Email { get; private set; } = "";

    public static ResetPasswordPopup Open(string email)
    {
        ResetPasswordPopup popup = AccountPages.OpenPopup<ResetPasswordPopup>();
        popup.Email = email;
        popup.descriptionText.Text = AccountPages.Say("reset_password_popup_description").Replace("{email}", email, StringComparison.Ordinal);
        return popup;
    }

    public override void OnEnabled()
    {
        base.OnEnabled();
        // The repetition field's failure drives the message: each flip of its flag shows or hides
        // it.
        confirmPasswordInputFocus.OnFailedChanged.Add(UpdateErrorMessage);
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        confirmPasswordInputFocus.OnFailedChanged.Remove(UpdateErrorMessage);
    }

    public void OnClickResetPassword()
    {
        // Stops at the first problem, mismatch before rules. A refusal by the service is only
        // logged on this way, as tellsFailure is false.
        if (newPasswordInput.Text != newPasswordConfirmInput.Text) errorMessage.ShowError(AccountPages.Say("passwords_do_not_match"));
        else if (!SubscriptionUtils.IsPasswordValid(newPasswordInput.Text, out _)) errorMessage.ShowError(AccountPages.Say("password_is_not_valid"));
        else Send(tellsFailure: false);
    }

    public void OnClickResetPasswordNewFlow()
    {
        // Run first and kept, so that the rule marks are updated even when the passwords differ.
        bool isGood = passwordChecks.ConfirmPasswordPassability();
        if (!passwordChecks.DoPasswordsMatch())
        {
            passwordInputFocus.SetFailedVisual();
            // DoPasswordsMatch has marked only the first field; the repetition must be marked too,
            // because the message is taken from it.
            confirmPasswordInputFocus.SetFailedVisual();
        }
        else if (isGood)
        {
            Send(tellsFailure: true);
            return;
        }
        // Reached after either kind of mistake. If the passwords match but break a rule, this
        // marks the rule as failed and the repetition as completed, so the next call hides the
        // message and the marks alone tell what is wrong.
        passwordChecks.EnableFailingVisuals("");
        // Called directly as well, since a field that had already failed raises no signal and a
        // message hidden before would not return.
        UpdateErrorMessage();
    }

    public void UpdateErrorMessage()
    {
        string error = confirmPasswordInputFocus.GetFailedMessage();
        if (error.Length > 0) errorMessage.ShowError(error);
        else errorMessage.Hide();
    }

    private void Send(bool tellsFailure)
    {
        LoadingPopup.Open();
        CognitoManager.ConfirmForgotPassword(Email, newPasswordInput.Text, codeInput.Text, answer =>
        {
            LoadingPopup.Disable();
            if (answer.Successfull)
            {
                WarningHeaderPopup.Open(HeaderVisual.Success, AccountPages.Say("password_change"), "", null, showClose: true, enabledDynamicContainer: true);
                if (!IsDestroyed) Close();
                return;
            }
            // The pattern joins both codes before && applies, so the check for a destroyed popup
            // covers each of them.
            if (answer.error is ErrorCodes.CodeMismatchException or ErrorCodes.ExpiredCodeException && !IsDestroyed) codeInput.Text = ""; // its boxes are full: nothing else could be typed
            if (tellsFailure && !IsDestroyed) WarningHeaderPopup.Tell(this, HeaderVisual.Fail, AccountPages.Explain(answer.error, "fsp_enable_invalid_code"));
            KamoLogger.LogError(answer.error);
        });
    }
}
