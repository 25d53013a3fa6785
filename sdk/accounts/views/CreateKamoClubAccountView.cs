/*
 * Collects an address, a password and the consents, checks them and registers the account, or
 * starts a sign-in with a third party instead. The two create buttons differ in how they report
 * mistakes: one builds a single text, the other marks the fields and gathers their messages. Both
 * end in SignUp, which shows the loading popup until the answer comes and then opens the success
 * popup or an error. Third-party sign-in is answered through the Authentication events, which are
 * listened to only while the page is enabled, and isSigningIn tells its failures from those of
 * others.
 */
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription.Views;

/// <summary>Makes an account of an address and a password.</summary>
public sealed class CreateKamoClubAccountView : SubscriptionView
{
    /// <summary>Seconds of each half of the sign that the terms have not been accepted.</summary>
    private const float ANIM_TIME = 0.1f;

    private Tween shaking;
    /// <summary>
    /// True from the click on third-party sign-in until its answer. While it is false, OnFailed
    /// ignores failures and OnDisabled leaves the loading popup alone.
    /// </summary>
    private bool isSigningIn;

    public TextInput emailInput = null!, passwordInputField = null!, confirmPasswordInputField = null!;
    public ErrorMessage errorMessage = null!, errorMessageForTerms = null!;
    /// <summary>Makes room for what is wrong.</summary>
    public SceneObject? explanation;
    public Label termsText = null!;
    public Toggle termsAndConditionsToggle = null!, promotionsConsentToggle = null!, newsletterConsentToggle = null!;
    /// <summary>Fields are looked at as they are left.</summary>
    public bool newFlow;
    public PasswordChecksManager passwordChecks = null!;
    public InputOnFocusUpdate emailInputFocus = null!, passwordInputFocus = null!, confirmPasswordInputFocus = null!;

    public bool InvokeEventsOnSignIn { get; set; }
    public bool FromSignInPopup { get; set; }
    public bool FromParentsTab { get; set; }

    private Graphic TermsBox => termsAndConditionsToggle.GetComponent<Graphic>()!;

    public static CreateKamoClubAccountView Open() => AccountPages.OpenView<CreateKamoClubAccountView>();

    /// <summary>Terms and policy can be read from here, also where the sentence came without its links.</summary>
    public override void OnCreated()
    {
        string sentence = AccountPages.Say("create_account_view_terms");
        if (!sentence.Contains("<link=", StringComparison.Ordinal))
            sentence = Link(Link(sentence, "terms", "profile_tab_footer_terms_button"), "privacy", "profile_tab_footer_privacy_policy_button");
        termsText.Text = sentence;

        static string Link(string sentence, string id, string key)
        {
            string name = AccountPages.Say(key);
            int at = sentence.IndexOf(name, StringComparison.OrdinalIgnoreCase);
            if (at < 0) (sentence, at) = ($"{sentence} {name}", sentence.Length + 1);
            // The name is cut out of the sentence and not taken from the key's text, which keeps
            // its capitals as they stand there.
            return $"{sentence[..at]}<link={id}><color=#6D3FAE>{sentence.AsSpan(at, name.Length)}</color></link>{sentence[(at + name.Length)..]}";
        }
    }

    public override void OnEnabled()
    {
        base.OnEnabled();
        Authentication.UserSignedInSuccessfully += OnSignedIn;
        Authentication.UserSignedInFailed += OnFailed;
        termsAndConditionsToggle.Changed.Add(OnTermsChanged);
        emailInputFocus.OnFailedChanged.Add(UpdateErrorMessage);
        confirmPasswordInputFocus.OnFailedChanged.Add(UpdateErrorMessage);
        if (newFlow) errorMessageForTerms.Hide();
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        Authentication.UserSignedInSuccessfully -= OnSignedIn;
        Authentication.UserSignedInFailed -= OnFailed;
        termsAndConditionsToggle.Changed.Remove(OnTermsChanged);
        emailInputFocus.OnFailedChanged.Remove(UpdateErrorMessage);
        confirmPasswordInputFocus.OnFailedChanged.Remove(UpdateErrorMessage);
        if (isSigningIn) LoadingPopup.Disable(); // nobody is left to do it when the answer comes
    }

    public override void OnFrame()
    {
        base.OnFrame();
        // Worked out anew each frame, so the code that shows or hides a message need not care
        // about this object.
        if (explanation.IsAlive) explanation.Active = !errorMessage.IsShown && !errorMessageForTerms.IsShown;
    }

    // ---- its buttons

    public void OnClickCreateAccountButton()
    {
        errorMessage.Hide();
        (string email, string password) = (emailInput.Text, passwordInputField.Text);
        bool isValid = SubscriptionUtils.IsEmailValid(email);
        string error = isValid ? "" : AccountPages.Say("email_is_not_valid") + "\n";
        // Only one complaint about the password is made, a mismatch before a weak one, but it can
        // follow the one about the address: a bad address and two different passwords give two
        // lines. In the new flow the strength is not tested here.
        if (password != confirmPasswordInputField.Text) (isValid, error) = (false, error + AccountPages.Say("passwords_do_not_match") + "\n");
        else if (!newFlow && !SubscriptionUtils.IsPasswordValid(password, out _)) (isValid, error) = (false, error + AccountPages.Say("password_is_not_valid") + "\n");
        if (termsAndConditionsToggle.IsOn && isValid)
        {
            if (FromParentsTab) SubscriptionKamoPulseAnalytics.CreateAccountStart();
            SignUp(email, password, popup => popup.FromParentsTab = FromParentsTab);
            return;
        }
        if (!termsAndConditionsToggle.IsOn) ShakeTerms();
        // Empty when only the terms are missing; then the shaking box is the whole answer.
        if (error.Length > 0) errorMessage.ShowError(error);
    }

    public void OnClickCreateAccountButtonNewFlow()
    {
        bool isValid = passwordChecks.ConfirmPasswordPassability() & SubscriptionUtils.IsEmailValid(emailInput.Text);
        if (!passwordChecks.DoPasswordsMatch())
        {
            passwordInputFocus.SetFailedVisual();
            confirmPasswordInputFocus.SetFailedVisual();
            isValid = false;
        }
        if (termsAndConditionsToggle.IsOn && isValid)
        {
            // Called only after the account has been made, so no event is counted for a failed
            // try.
            SignUp(emailInput.Text, passwordInputField.Text, popup =>
            {
                if (promotionsConsentToggle.IsOn) SubscriptionKamoPulseAnalytics.AccountBasicEvent("created_with_promotions");
                if (newsletterConsentToggle.IsOn) SubscriptionKamoPulseAnalytics.AccountBasicEvent("created_with_newsletter");
                SubscriptionKamoPulseAnalytics.AccountBasicEvent("created");
            });
            return;
        }
        if (!termsAndConditionsToggle.IsOn) ShakeTerms();
        passwordChecks.EnableFailingVisuals("");
        // Comes after the marking, since the text is made of what the fields report at that
        // moment.
        UpdateErrorMessage(checkTerms: true);
        if (emailInput.Text.Length == 0) emailInput.Focus(); // an empty field is no mistake, but what comes next
    }

    public void OnClickLoginWithThirdPartyButton()
    {
        // Set before SignIn, as an answer may come at once and OnFailed drops failures while this
        // is false.
        isSigningIn = true;
        LoadingPopup.Open();
        Authentication.SignIn();
    }

    public void OnClickSignIn()
    {
        SignInKamoclubView view = SignInKamoclubView.Open();
        (view.InvokeEventsOnCreateAccount, view.FromParentsTab) = (InvokeEventsOnSignIn, FromParentsTab);
        // Before Close, so that whoever waits for this page to close goes on waiting for the
        // sign-in page.
        if (InvokeEventsOnSignIn) MoveEventsToView(view);
        Close();
    }

    public void OnClickTerms() => TermsController.OpenTermsOfServicePage();
    public void OnClickPrivacyPolicy() => PrivacyPolicyController.Show();

    public void OnClickWhySignIn()
    {
        SubscriptionKamoPulseAnalytics.ViewBasicEvent(this, "why_sign_in");
        SignUpExplanationView.Open();
        Close();
    }

    // ---- how it goes on

    private void SignUp(string email, string password, Action<SuccessfulRegistrationPopup> onSuccess)
    {
        LoadingPopup.Open();
        CognitoManager.SignUp(email, password, promotionsConsentToggle.IsOn, newsletterConsentToggle.IsOn, answer =>
        {
            LoadingPopup.Disable();
            if (IsDestroyed) return;
            errorMessage.Hide();
            if (answer.Successfull)
            {
                SuccessfulRegistrationPopup popup = SuccessfulRegistrationPopup.Open();
                popup.SetEmailPassword(email, password);
                onSuccess(popup);
            }
            else errorMessage.ShowError(AccountPages.Say(answer.error == ErrorCodes.UsernameExistsException ? "email_already_exists" : "create_account_failed"));
        });
    }

    private void OnSignedIn((string, UserData) news)
    {
        // A successful sign-in closes the page even if it was begun elsewhere. The flag is cleared
        // before Close so that OnDisabled does not take the popup down as well.
        isSigningIn = false;
        if (FromSignInPopup) SubscriptionKamoPulseAnalytics.SignInPopupSignInCompleted();
        Close();
        LoadingPopup.Disable();
    }

    private void OnFailed(string message)
    {
        if (!isSigningIn) return; // a new account whose address is not confirmed yet has a popup of its own
        isSigningIn = false;
        errorMessage.ShowError(AccountPages.Say("sign_in_third_party_failed"));
        LoadingPopup.Disable();
    }

    /// <summary>
    /// Handler for the fields, which leaves the message about the terms as it is; only the new
    /// flow's button has that checked.
    /// </summary>
    public void UpdateErrorMessage() => UpdateErrorMessage(checkTerms: false);

    public void UpdateErrorMessage(bool checkTerms)
    {
        if (checkTerms && termsAndConditionsToggle.IsOn) errorMessageForTerms.Hide();
        else if (checkTerms) errorMessageForTerms.ShowError(AccountPages.Say("terms_and_conditions_not_accepted_v2"));
        string error = emailInputFocus.GetFailedMessage() + confirmPasswordInputFocus.GetFailedMessage();
        if (error.Length > 0) errorMessage.ShowError(error);
        else errorMessage.Hide();
    }

    private void ShakeTerms()
    {
        // A click during a shake must not start another, because the size read then would be taken
        // for the resting one: caught at 1.1 on the way from 1 to 1.2, the box would end at 1.1
        // for good.
        if (!shaking.IsRunning)
        {
            Transform box = TermsBox.Transform;
            float size = box.LocalScale.X;
            // The second half replaces the first in the field, so IsRunning covers both, 0.2
            // seconds in all.
            shaking = Tween.Scale(box, size * 1.2f, ANIM_TIME).OnComplete(() => shaking = Tween.Scale(box, size, ANIM_TIME));
        }
        TermsBox.Color = SubscriptionDisplaySettings.NewAccountCreationDesign ? new Color(1, 59 / 255f, 129 / 255f) : new Color(1, 0, 0);
    }

    private void OnTermsChanged(bool isAccepted)
    {
        bool isNew = SubscriptionDisplaySettings.NewAccountCreationDesign;
        if (isAccepted) errorMessageForTerms.Hide();
        // Taking the acceptance back gives the same warning colour as ShakeTerms does; the design
        // setting picks the pair of colours.
        TermsBox.Color = isAccepted ? isNew ? new Color(111 / 255f, 212 / 255f, 192 / 255f) : new Color(0, 0, 0) : isNew ? new Color(1, 59 / 255f, 129 / 255f) : new Color(1, 0, 0);
    }
}
