/*
 * Makes up the parents' page: account or invitation, footer buttons, account details and game
 * settings. The components that follow the sign-in state subscribe in OnEnabled and then show the
 * current state once, because changes made while they were disabled went unheard; OnDisabled
 * removes the same handlers, or they would pile up with every enabling. ProfileTabContentTabs
 * picks the view and passes its choice to ProfileTabFooterGroupTest, which has no subscription of
 * its own and depends on that call. The settings group works on the controllers of
 * IndicatorManager instead.
 */
using KamoKIDS.Indicators;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription;

public enum ProfileTabName { NoAccount, Account }

/// <summary>The parents' own page in the hub, behind the gate.</summary>
public sealed class ProfileTab : Component
{
    public SimpleVerticalLayout? verticalLayout;
    public float phoneTopPadding, phoneSpacing, tabletTopPadding, tabletSpacing;

    public override void OnEnabled()
    {
        // Read anew at each enabling, so a changed screen mode takes effect when the page is next
        // shown. The layout is optional.
        if (verticalLayout.IsAlive) (verticalLayout.spacing, verticalLayout.topPadding) = SubscriptionRoot.TabletMode ? (tabletSpacing, tabletTopPadding) : (phoneSpacing, phoneTopPadding);
        // Heard only while the page is enabled; a deletion that ends later brings up no popup from
        // here.
        Authentication.OnUserAccountDeletion += TellDeletion;
    }

    public override void OnDisabled() => Authentication.OnUserAccountDeletion -= TellDeletion;

    public void OnClickQuestions() => QuestionsView.Open();

    private static void TellDeletion(bool isDeleted) => WarningHeaderPopup.Open(isDeleted ? TabHeader.AccSuccess : TabHeader.AccFail, enabledDynamicContainer: true);
}

/// <summary>Shows what an account is good for, or the account.</summary>
public sealed class ProfileTabContentTabs : Component
{
    public SceneObject noAccountView = null!, accountView = null!;
    public ProfileTabFooterGroupTest footer = null!;

    /// <summary>
    /// The tab last shown, which can be Account without anyone signed in, since OnAccountTabClick
    /// doesn't check.
    /// </summary>
    public ProfileTabName currentTab { get; private set; }

    public override void OnEnabled()
    {
        AuthenticationData.OnSignedInStateChanged += UpdateUIEvent;
        AuthenticationData.OnAnonymousUserValueChanged += UpdateUIEvent;
        UpdateUI();
    }

    public override void OnDisabled()
    {
        AuthenticationData.OnSignedInStateChanged -= UpdateUIEvent;
        AuthenticationData.OnAnonymousUserValueChanged -= UpdateUIEvent;
    }

    /// <summary>
    /// Goes by signed_in alone, so an anonymous user who counts as signed in gets the account view
    /// too. A tab chosen by hand lasts until the next sign-in event or enabling.
    /// </summary>
    public void UpdateUI() => Show(AuthenticationData.signed_in ? ProfileTabName.Account : ProfileTabName.NoAccount);
    public void UpdateUIEvent(bool value) => UpdateUI();
    public void OnAccountTabClick() => Show(ProfileTabName.Account);

    /// <summary>
    /// The one place where the tab changes, which keeps currentTab, the two views and the footer in
    /// step. Exactly one view is active afterwards.
    /// </summary>
    private void Show(ProfileTabName tab)
    {
        currentTab = tab;
        accountView.Active = tab == ProfileTabName.Account;
        noAccountView.Active = tab == ProfileTabName.NoAccount;
        footer.UpdateUI(tab);
    }
}

/// <summary>The buttons under the account.</summary>
public sealed class ProfileTabFooterGroupTest : Component
{
    public SceneObject signIn = null!, signOut = null!, deleteAccount = null!;
    public SceneObject? termsAndprivacy;

    /// <summary>
    /// Nobody signed in: only signIn shows, on either tab. Signed in anonymously with the Account
    /// tab open: only signOut. Signed in with an own account there: signOut and deleteAccount. The
    /// legal links join in on the NoAccount tab.
    /// </summary>
    public void UpdateUI(ProfileTabName openedTab)
    {
        (bool isSignedIn, bool isAnonymous, bool isAccount) = (AuthenticationData.signed_in, AuthenticationData.anonymous_user, openedTab == ProfileTabName.Account);
        signIn.Active = !isSignedIn && !isAnonymous;
        signOut.Active = isAccount && (isSignedIn || isAnonymous);
        // An anonymous user can sign out but is offered no deletion.
        deleteAccount.Active = isAccount && isSignedIn && !isAnonymous;
        if (termsAndprivacy.IsAlive) termsAndprivacy.Active = !isAccount;
    }

    /// <summary>
    /// The origin is set on the view that Open returns, so it is known only after the view has been
    /// opened.
    /// </summary>
    public void OnSignInClick() => SignInKamoclubView.Open().FromParentsTab = true;

    public void OnCreateAccountClick()
    {
        CreateKamoClubAccountView.Open().FromParentsTab = true;
        SubscriptionKamoPulseAnalytics.CreateAccountTabEnter();
    }

    public void OnSignOutClick() => Authentication.SignOut(_called_from_init: false);
    public void OnDeleteAccountClick() => DeleteAccountPopup.Open();
}

/// <summary>The ways out of the tab: what the law wants to be found, and the way to write to the maker until an address is known.</summary>
public sealed class ProfileTabFooterGroup : Component
{
    /// <summary>Each stands in what can be tapped.</summary>
    public Label parentTalkText = null!;
    public Label? manageConsentText;

    public override void OnEnabled()
    {
        AuthenticationData.OnEmailAddedValueChanged += SetParentsButtonState;
        AuthenticationData.OnSignedInUsingEmailValueChanged += SetManageConsentVisible;
        SetParentsButtonState(AuthenticationData.email_added);
        SetManageConsentVisible(AuthenticationData.signed_in_using_email);
    }

    public override void OnDisabled()
    {
        AuthenticationData.OnEmailAddedValueChanged -= SetParentsButtonState;
        AuthenticationData.OnSignedInUsingEmailValueChanged -= SetManageConsentVisible;
    }

    /// <summary>
    /// Switches the parent of the label, so that the whole button goes and not just its words. The
    /// label must therefore have a parent.
    /// </summary>
    public void SetParentsButtonState(bool emailAdded) => parentTalkText.Transform.Parent!.Object.Active = !emailAdded;

    public void SetManageConsentVisible(bool isVisible)
    {
        if (manageConsentText.IsAlive) manageConsentText.Object.Active = isVisible;
    }

    public void OnPrivacyPolicyClick() => PrivacyPolicyController.Show();
    public void OnTermsAndConditionsClick() => TermsController.OpenTermsOfServicePage();
    public void OnParentTalkClick() => FeedbackEmailPopup.Open();
    public void OnManageConsentClick() => EmailConsentPopup.Open();
}

/// <summary>The account of a parent who is signed in.</summary>
public sealed class ProfileTabAccountTab : Component
{
    public SimpleVerticalLayout left = null!, right = null!;
    public SceneObject password = null!, emailObject = null!, manageConsent = null!, tapToCopy = null!;
    public Label userIdText = null!, emailText = null!;

    public override void OnEnabled()
    {
        AuthenticationData.OnSignedInUsingEmailValueChanged += OnSignedInUsingEmailChanged;
        AuthenticationData.OnSignedInStateChanged += ShowAll;
        AuthenticationData.OnAnonymousUserValueChanged += ShowAll;
        AuthenticationData.OnEmailAddressChanged += ShowEmail;
        AuthenticationData.OnPseudoIdChanged += ShowId;
        OnSignedInUsingEmailChanged(AuthenticationData.signed_in_using_email);
        // The argument has no meaning here; ShowAll reads address and id afresh and takes a bool
        // only to fit the events.
        ShowAll(true);
    }

    public override void OnDisabled()
    {
        AuthenticationData.OnSignedInUsingEmailValueChanged -= OnSignedInUsingEmailChanged;
        AuthenticationData.OnSignedInStateChanged -= ShowAll;
        AuthenticationData.OnAnonymousUserValueChanged -= ShowAll;
        AuthenticationData.OnEmailAddressChanged -= ShowEmail;
        AuthenticationData.OnPseudoIdChanged -= ShowId;
    }

    /// <summary>On a lying screen the address heads the column of what can be changed, or ends the other one.</summary>
    public void OnSignedInUsingEmailChanged(bool active)
    {
        // In portrait the address keeps its place, and only the password and consent entries are
        // switched.
        if (!SubscriptionRoot.PortraitMode)
        {
            emailObject.Transform.SetParent((active ? right : left).Transform, keepsPlace: false);
            // Counted after the move, so the address is already among the children: in a left
            // column that now holds four, it gets index 3, the last. With an e-mail sign-in it
            // gets index 0 on the right.
            emailObject.Transform.SiblingIndex = active ? 0 : emailObject.Transform.Parent!.ChildCount - 1;
        }
        password.Active = manageConsent.Active = active;
    }

    /// <summary>
    /// An address is shown only if it isn't empty and somebody is signed in; otherwise the
    /// anonymous title stands in for it.
    /// </summary>
    public void SetEmail() =>
        emailText.Text = AuthenticationData.display_email is { Length: > 0 } email && AuthenticationData.signed_in ? email : AccountPages.Say("profile_tab_anonymous_title");

    public void SetPseudoId()
    {
        // Both conditions are needed, so an id left over after signing out isn't shown. Without a
        // known id the text is a dash and the hint to copy goes.
        bool isKnown = AuthenticationData.pseudo_id.Length > 0 && AuthenticationData.signed_in;
        tapToCopy.Active = isKnown;
        userIdText.Text = isKnown ? AuthenticationData.pseudo_id : "-";
    }

    public void OnClickUserId()
    {
        Device.Clipboard = AuthenticationData.pseudo_id;
        ToastSystem.Show(AccountPages.Say("toast_id_copy"));
    }

    public void OnClickChangePassword() => ChangePasswordView.Open();
    public void OnClickManageConsent() => EmailConsentPopup.Open();

    private void ShowAll(bool value)
    {
        SetEmail();
        SetPseudoId();
    }

    /// <summary>
    /// The address passed in is ignored, since SetEmail also has to weigh whether somebody is
    /// signed in.
    /// </summary>
    private void ShowEmail(string email) => SetEmail();
    private void ShowId(string id) => SetPseudoId();
}

/// <summary>Switches the game's music, sounds and notifications.</summary>
public sealed class ProfileTabSettingsGroup : Component
{
    public ToggleButton notificationsToggle = null!, soundsToggle = null!, musicToggle = null!;

    public override void OnEnabled()
    {
        // The toggles take their values before the handlers are added, so showing a setting can't
        // write it back to its controller as if the parent had switched it.
        Show(notificationsToggle, IndicatorType.Notifications);
        Show(soundsToggle, IndicatorType.Sounds);
        Show(musicToggle, IndicatorType.Music);
        notificationsToggle.OnValueChanged.Add(SwitchNotifications);
        soundsToggle.OnValueChanged.Add(SwitchSounds);
        musicToggle.OnValueChanged.Add(SwitchMusic);
    }

    public override void OnDisabled()
    {
        // Named methods rather than lambdas, so that Remove finds the very handlers that were
        // added.
        notificationsToggle.OnValueChanged.Remove(SwitchNotifications);
        soundsToggle.OnValueChanged.Remove(SwitchSounds);
        musicToggle.OnValueChanged.Remove(SwitchMusic);
    }

    /// <summary>
    /// The controller holds the setting and the toggle only mirrors it; this reads it once per
    /// enabling, so a change made elsewhere meanwhile isn't followed.
    /// </summary>
    private static void Show(ToggleButton toggle, IndicatorType type) => toggle.Value = IndicatorManager.GetController(type).Value;
    private static void SwitchNotifications(bool isOn) => IndicatorManager.GetController(IndicatorType.Notifications).Value = isOn;
    private static void SwitchSounds(bool isOn) => IndicatorManager.GetController(IndicatorType.Sounds).Value = isOn;
    private static void SwitchMusic(bool isOn) => IndicatorManager.GetController(IndicatorType.Music).Value = isOn;
}
