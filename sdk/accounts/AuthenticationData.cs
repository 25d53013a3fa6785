/*
 * Keeps the state of the account as separate values, each with its own key and change signal. The
 * static properties and events pass on to these value objects, which save a changed value, hand it
 * to the other games when those can be reached, and raise the signal. The objects are made when
 * the state is first touched, and each then starts a routine that asks the other games for its
 * text. Clear goes through the same setters, so its changes are saved and announced like others.
 */
namespace KamoKIDS.Subscription;

/// <summary>What is known of the parent's account. The maker's other games on the device know it, too.</summary>
public static class AuthenticationData
{
    /// <summary>
    /// Each text is the key under which a value is both saved and shared. Changing one would leave
    /// the saved value behind and cut this game off from others that use the old key.
    /// </summary>
    public const string SUBSCRIPTION_SIGNED_IN = "subscription_signed_in", SUBSCRIPTION_ANONYMOUS_USER = "subscription_anonymous_user",
        SUBSCRIPTION_EMAIL_ADDED = "subscription_email_added", SUBSCRIPTION_SIGNED_IN_USING_EMAIL = "subscription_signed_in_with_email",
        SUBSCRIPTION_PROMOTIONS_CONSENT = "subscription_promotions_consent", SUBSCRIPTION_NEWSLETTER_CONSENT = "subscription_newsletter_consent",
        SUBSCRIPTION_PSEUDO_ID = "subscription_pseudo_id", SUBSCRIPTION_DISPLAY_EMAIL = "subscription_display_email";

    private sealed class State
    {
        /// <summary>
        /// Kept as the texts "1" and "0"; with nothing saved they start as "0", which reads as
        /// false.
        /// </summary>
        public readonly AuthenticationDataBoolValue SignedIn = new(SUBSCRIPTION_SIGNED_IN), AnonymousUser = new(SUBSCRIPTION_ANONYMOUS_USER), EmailAdded = new(SUBSCRIPTION_EMAIL_ADDED),
            SignedInUsingEmail = new(SUBSCRIPTION_SIGNED_IN_USING_EMAIL), PromotionsConsent = new(SUBSCRIPTION_PROMOTIONS_CONSENT), NewsletterConsent = new(SUBSCRIPTION_NEWSLETTER_CONSENT);
        public readonly AuthenticationDataStringValue PseudoId = new(SUBSCRIPTION_PSEUDO_ID, ""), DisplayEmail = new(SUBSCRIPTION_DISPLAY_EMAIL, "");
    }

    private static readonly PerRun<State> state = new();

    /// <summary>
    /// Setting true over a kept "0" writes "1", saves it and then raises the signal. Setting true
    /// once more finds the same text and does nothing.
    /// </summary>
    public static bool signed_in { get => state.Value.SignedIn.Value; set => state.Value.SignedIn.Value = value; }
    /// <summary>Signed in without a name: the parent can still make a real account.</summary>
    public static bool anonymous_user { get => state.Value.AnonymousUser.Value; set => state.Value.AnonymousUser.Value = value; }
    /// <summary>The maker has an address to write to.</summary>
    public static bool email_added { get => state.Value.EmailAdded.Value; set => state.Value.EmailAdded.Value = value; }
    public static bool signed_in_using_email { get => state.Value.SignedInUsingEmail.Value; set => state.Value.SignedInUsingEmail.Value = value; }
    public static bool promotions_consent { get => state.Value.PromotionsConsent.Value; set => state.Value.PromotionsConsent.Value = value; }
    public static bool newsletter_consent { get => state.Value.NewsletterConsent.Value; set => state.Value.NewsletterConsent.Value = value; }
    /// <summary>What the account is called where no name is to be known.</summary>
    public static string pseudo_id { get => state.Value.PseudoId.Value; set => state.Value.PseudoId.Value = value; }
    /// <summary>Empty unless the parent signed in with an address.</summary>
    public static string display_email { get => state.Value.DisplayEmail.Value; set => state.Value.DisplayEmail.Value = value; }
    /// <summary>
    /// Not kept here but read from Authentication at each call; it may be null.
    /// </summary>
    public static string? device_id => Authentication.DeviceID;

    /// <summary>
    /// Raised by the setter and also when an answer from the other games is taken over, so a
    /// handler must expect calls that no setter caused.
    /// </summary>
    public static event Action<bool> OnSignedInStateChanged { add => state.Value.SignedIn.OnValueChanged.Add(value); remove => state.Value.SignedIn.OnValueChanged.Remove(value); }
    public static event Action<bool> OnAnonymousUserValueChanged { add => state.Value.AnonymousUser.OnValueChanged.Add(value); remove => state.Value.AnonymousUser.OnValueChanged.Remove(value); }
    public static event Action<bool> OnEmailAddedValueChanged { add => state.Value.EmailAdded.OnValueChanged.Add(value); remove => state.Value.EmailAdded.OnValueChanged.Remove(value); }
    public static event Action<bool> OnSignedInUsingEmailValueChanged { add => state.Value.SignedInUsingEmail.OnValueChanged.Add(value); remove => state.Value.SignedInUsingEmail.OnValueChanged.Remove(value); }
    public static event Action<string> OnPseudoIdChanged { add => state.Value.PseudoId.OnValueChanged.Add(value); remove => state.Value.PseudoId.OnValueChanged.Remove(value); }
    public static event Action<string> OnEmailAddressChanged { add => state.Value.DisplayEmail.OnValueChanged.Add(value); remove => state.Value.DisplayEmail.OnValueChanged.Remove(value); }

    /// <summary>When the program is loaded: begins to ask the other games.</summary>
    public static void Init() => _ = state.Value;

    public static void Clear()
    {
        // A chain assigns from right to left, so signed_in is set last, when the other flags are
        // already false but the two texts below still hold their old values.
        signed_in = anonymous_user = email_added = signed_in_using_email = promotions_consent = newsletter_consent = false;
        pseudo_id = display_email = "";
    }
}
