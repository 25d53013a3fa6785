/*
 * Holds the buttons and labels around signing in: the store's provider, the name of the account,
 * the way to the account and the group that vanishes once somebody has an own account. What
 * depends on the sign-in state is read from AuthenticationData whenever an event or an enabling
 * calls for it. The buttons answer a press with an animation and open their view on release or
 * click.
 */
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription;

/// <summary>Names the provider of the store for which the program was built.</summary>
public sealed class SignInWithThirdPartyButton : Component
{
    public SceneObject googleSignInButton = null!, appleSignInButton = null!, amazonSignInButton = null!;
    public Label googleSignInText = null!, appleSignInText = null!, amazonSignInText = null!;

    public override void OnEnabled() => Authentication.ExcecuteOnPlatform(() => Show(googleSignInButton, googleSignInText, "Google"), () => Show(appleSignInButton, appleSignInText, "Apple"),
        () => Show(amazonSignInButton, amazonSignInText, "Amazon"));

    /// <summary>
    /// Hides all three buttons before showing its own, so exactly one is left whichever was active
    /// before.
    /// </summary>
    private void Show(SceneObject button, Label label, string provider)
    {
        label.Text = $"{AccountPages.Say("sign_in_view_sign_in_with_text")} {provider}";
        googleSignInButton.Active = appleSignInButton.Active = amazonSignInButton.Active = false;
        button.Active = true;
    }
}

/// <summary>Whose account it is: a letter in a circle and the address.</summary>
public sealed class DisplayNameContent : Component
{
    public Label imageLetterText = null!;
    public Label? emailText;

    public override void OnEnabled()
    {
        AuthenticationData.OnSignedInStateChanged += Show;
        AuthenticationData.OnAnonymousUserValueChanged += Show;
        AuthenticationData.OnEmailAddressChanged += ShowName;
        // The empty string is only a filler for the event's parameter; ShowName ignores it and
        // reads the stored address.
        ShowName("");
    }

    public override void OnDisabled()
    {
        AuthenticationData.OnSignedInStateChanged -= Show;
        AuthenticationData.OnAnonymousUserValueChanged -= Show;
        AuthenticationData.OnEmailAddressChanged -= ShowName;
    }

    private void Show(bool value) => ShowName("");

    private void ShowName(string email)
    {
        // Needs an address that isn't empty and a signed-in user, else it takes the anonymous
        // title. Letter and text come from this one value and so always agree.
        string name = AuthenticationData.display_email is { Length: > 0 } address && AuthenticationData.signed_in ? address : AccountPages.Say("profile_tab_anonymous_title");
        // A name "anna" gives "A". The length is checked because cutting one character from an
        // empty text would throw.
        imageLetterText.Text = name.Length > 0 ? name[..1].ToUpperInvariant() : "";
        if (emailText.IsAlive) emailText.Text = name;
    }
}

/// <summary>Leads to the account, or to the sign-in where there is none.</summary>
public sealed class ManageAccountButton : Component, IPointerDown, IPointerUp
{
    public ClickScaleAnimation clickScaleAnimation = null!;
    public Label buttonText = null!;

    public override void OnEnabled()
    {
        AuthenticationData.OnSignedInStateChanged += Show;
        Show(AuthenticationData.signed_in);
    }

    public override void OnDisabled() => AuthenticationData.OnSignedInStateChanged -= Show;

    public void OnPointerDown(Pointer pointer) => clickScaleAnimation.isClicked = true;

    public void OnPointerUp(Pointer pointer)
    {
        // Reset before the check for a canceled pointer, or the button would stay pressed after an
        // aborted tap.
        clickScaleAnimation.isClicked = false;
        if (pointer.IsCanceled) return;
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        // Asked at the moment of the tap, so it doesn't rely on the text the button shows.
        if (AuthenticationData.signed_in) ManageAccountView.Open();
        else SignInKamoclubView.Open();
    }

    private void Show(bool isSignedIn) => buttonText.Text = AccountPages.Say(isSignedIn ? "profile_tab_manage_account_button" : "profile_tab_sign_in_button");
}

/// <summary>Opens the sign-in from anywhere in the hub.</summary>
public sealed class SignInButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    public ClickScaleAnimation clickScaleAnimation = null!;

    public void OnPointerDown(Pointer pointer) => clickScaleAnimation.isClicked = true;
    /// <summary>
    /// Press and release drive only the animation; opening is left to the click.
    /// </summary>
    public void OnPointerUp(Pointer pointer) => clickScaleAnimation.isClicked = false;

    public void OnPointerClick(Pointer pointer)
    {
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        SignInKamoclubView.Open();
    }
}

/// <summary>Seen only while nobody is signed in with an account of their own.</summary>
public sealed class SignInGroup : Component
{
    public override void OnCreated()
    {
        // Listens for its whole life, because Show turns off the group's own object. Unsubscribing
        // when disabled would leave it unable to return after a sign-out.
        AuthenticationData.OnSignedInStateChanged += Show;
        AuthenticationData.OnAnonymousUserValueChanged += Show;
    }

    public override void OnDestroyed()
    {
        AuthenticationData.OnSignedInStateChanged -= Show;
        AuthenticationData.OnAnonymousUserValueChanged -= Show;
    }

    /// <summary>
    /// If something else enables the group while a parent has an own account, it turns itself off
    /// again.
    /// </summary>
    public override void OnEnabled() => Show(true);

    /// <summary>
    /// Signed in anonymously it stays visible, signed in with an own account it goes. The event's
    /// flag alone couldn't tell these apart.
    /// </summary>
    private void Show(bool value) => Object.Active = !AuthenticationData.signed_in || AuthenticationData.anonymous_user;
}
