namespace KamoKIDS.Subscription;

/// <summary>Where the functions of the account service are, and what Google calls it. The hub configuration brings newer addresses.</summary>
public static class AuthenticationConfig
{
    private sealed class State
    {
        public readonly Dictionary<string, string> Addresses = [];
        public string WebClientId = "", Account = "", ProjectId = "";
    }

    private static readonly PerRun<State> state = new();

    public static string google_api_web_client_id { get => state.Value.WebClientId; set => state.Value.WebClientId = value; }
    public static string google_api_account { get => state.Value.Account; set => state.Value.Account = value; }
    public static string google_api_project_id { get => state.Value.ProjectId; set => state.Value.ProjectId = value; }

    public static string google_api_refresh_access_token_url { get => AddressOf("refreshGoogleToken"); set => Move("refreshGoogleToken", value); }
    public static string google_api_sign_in_url { get => AddressOf("signInWithGoogle"); set => Move("signInWithGoogle", value); }
    public static string google_delete_account_url { get => AddressOf("deleteGoogleUser"); set => Move("deleteGoogleUser", value); }
    public static string apple_sign_in_url { get => AddressOf("signInWithApple"); set => Move("signInWithApple", value); }
    public static string apple_delete_account_url { get => AddressOf("deleteAppleUser"); set => Move("deleteAppleUser", value); }
    public static string amazon_sign_in_url { get => AddressOf("signInWithAmazon"); set => Move("signInWithAmazon", value); }
    public static string amazon_delete_account_url { get => AddressOf("deleteAmazonUser"); set => Move("deleteAmazonUser", value); }
    public static string email_pass_sign_in_url { get => AddressOf("signInWithEmailPass"); set => Move("signInWithEmailPass", value); }
    public static string email_pass_delete_account_url { get => AddressOf("deleteEmailPassUser"); set => Move("deleteEmailPassUser", value); }
    public static string db_connector_link_accounts { get => AddressOf("linkAccounts"); set => Move("linkAccounts", value); }
    public static string db_connector_add_device_url { get => AddressOf("addDevice"); set => Move("addDevice", value); }
    public static string db_connector_get_all_devices_url { get => AddressOf("getAllDevices"); set => Move("getAllDevices", value); }
    public static string db_connector_remove_device_url { get => AddressOf("removeDevice"); set => Move("removeDevice", value); }
    public static string set_contact_by_email_consent { get => AddressOf("setContactByEmailConsent"); set => Move("setContactByEmailConsent", value); }
    public static string db_connector_silent_sign_in { get => AddressOf("silentSignIn"); set => Move("silentSignIn", value); }
    public static string db_connector_add_feedback_email { get => AddressOf("addFeedbackEmail"); set => Move("addFeedbackEmail", value); }
    public static string db_connector_get_nonce { get => AddressOf("getNonce"); set => Move("getNonce", value); }
    public static string db_connector_aws_authentication { get => AddressOf("awsAuthentication"); set => Move("awsAuthentication", value); }
    public static string db_connector_update_omnisend_contact { get => AddressOf("updateOmnisendContact"); set => Move("updateOmnisendContact", value); }

    private static string AddressOf(string function) => state.Value.Addresses.GetValueOrDefault(function) ?? $"{ServiceAddress.Of("accounts")}v2/{function}";

    /// <summary>An empty address changes nothing.</summary>
    private static void Move(string function, string address)
    {
        if (address.Length > 0) state.Value.Addresses[function] = address;
    }
}
