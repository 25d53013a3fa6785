/*
 * Gives the functions of the account service their addresses and keeps three Google texts beside
 * them. Reading an address goes through AddressOf, which prefers one that was set and otherwise
 * builds it from the service's base address. Writing goes through Move, which only edits the table
 * of set addresses, so a change shows at the next read. DatabaseConnector reads an address when it
 * is called, and asks nothing where it is empty.
 */
using System.Diagnostics.CodeAnalysis;

namespace KamoKIDS.Subscription;

/// <summary>Where the functions of the account service are, and what Google calls it. The hub configuration brings newer addresses.</summary>
public static class AuthenticationConfig
{
    private sealed class State
    {
        /// <summary>
        /// Holds only addresses that were set, by function name. A missing name means the built-in
        /// address, while an empty text counts as set and is returned as it is, because ?? passes
        /// over null only.
        /// </summary>
        public readonly Dictionary<string, string> Addresses = [];
        /// <summary>
        /// Empty until set: unlike the addresses, these have no built-in value to fall back on.
        /// </summary>
        public string WebClientId = "", Account = "", ProjectId = "";
    }

    private static readonly PerRun<State> state = new();

    public static string google_api_web_client_id { get => state.Value.WebClientId; set => state.Value.WebClientId = value; }
    public static string google_api_account { get => state.Value.Account; set => state.Value.Account = value; }
    public static string google_api_project_id { get => state.Value.ProjectId; set => state.Value.ProjectId = value; }

    /// <summary>
    /// The name is both the key in the table and the end of the built-in address, so getter and
    /// setter must use the same one. A base of "base/" gives "base/v2/refreshGoogleToken"; no slash
    /// is put in between, so the base has to bring its own. Null may be set but is never returned.
    /// </summary>
    [AllowNull] public static string google_api_refresh_access_token_url { get => AddressOf("refreshGoogleToken"); set => Move("refreshGoogleToken", value); }
    [AllowNull] public static string google_api_sign_in_url { get => AddressOf("signInWithGoogle"); set => Move("signInWithGoogle", value); }
    [AllowNull] public static string google_delete_account_url { get => AddressOf("deleteGoogleUser"); set => Move("deleteGoogleUser", value); }
    [AllowNull] public static string apple_sign_in_url { get => AddressOf("signInWithApple"); set => Move("signInWithApple", value); }
    [AllowNull] public static string apple_delete_account_url { get => AddressOf("deleteAppleUser"); set => Move("deleteAppleUser", value); }
    [AllowNull] public static string amazon_sign_in_url { get => AddressOf("signInWithAmazon"); set => Move("signInWithAmazon", value); }
    [AllowNull] public static string amazon_delete_account_url { get => AddressOf("deleteAmazonUser"); set => Move("deleteAmazonUser", value); }
    [AllowNull] public static string email_pass_sign_in_url { get => AddressOf("signInWithEmailPass"); set => Move("signInWithEmailPass", value); }
    [AllowNull] public static string email_pass_delete_account_url { get => AddressOf("deleteEmailPassUser"); set => Move("deleteEmailPassUser", value); }
    [AllowNull] public static string db_connector_link_accounts { get => AddressOf("linkAccounts"); set => Move("linkAccounts", value); }
    [AllowNull] public static string db_connector_add_device_url { get => AddressOf("addDevice"); set => Move("addDevice", value); }
    [AllowNull] public static string db_connector_get_all_devices_url { get => AddressOf("getAllDevices"); set => Move("getAllDevices", value); }
    [AllowNull] public static string db_connector_remove_device_url { get => AddressOf("removeDevice"); set => Move("removeDevice", value); }
    [AllowNull] public static string set_contact_by_email_consent { get => AddressOf("setContactByEmailConsent"); set => Move("setContactByEmailConsent", value); }
    /// <summary>
    /// DatabaseConnector also looks this address up to tell whether a silent sign-in is running.
    /// </summary>
    [AllowNull] public static string db_connector_silent_sign_in { get => AddressOf("silentSignIn"); set => Move("silentSignIn", value); }
    [AllowNull] public static string db_connector_add_feedback_email { get => AddressOf("addFeedbackEmail"); set => Move("addFeedbackEmail", value); }
    [AllowNull] public static string db_connector_get_nonce { get => AddressOf("getNonce"); set => Move("getNonce", value); }
    [AllowNull] public static string db_connector_aws_authentication { get => AddressOf("awsAuthentication"); set => Move("awsAuthentication", value); }
    [AllowNull] public static string db_connector_update_omnisend_contact { get => AddressOf("updateOmnisendContact"); set => Move("updateOmnisendContact", value); }

    /// <summary>Empty where there is no such function now.</summary>
    private static string AddressOf(string function) =>
        state.Value.Addresses.GetValueOrDefault(function) ?? (ServiceAddress.Of("accounts") is { } service ? $"{service}v2/{function}" : "");

    /// <summary>None leads back to the built-in address, an empty one switches the function off.</summary>
    private static void Move(string function, string? address)
    {
        if (address is null) state.Value.Addresses.Remove(function);
        else state.Value.Addresses[function] = address;
    }
}
