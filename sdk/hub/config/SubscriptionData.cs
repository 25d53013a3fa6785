namespace KamoKIDS.Subscription;

/// <summary>From where a copy of the hub configuration came. Of equal versions the later one here holds.</summary>
public enum SubscriptionDataType { Embedded = 0, Cached = 1, Downloaded = 2 }

/// <summary>The hub configuration as the maker's service sends it.</summary>
public sealed class SubscriptionData
{
    public string version = "", country = "";
    public AppInfo app_info = new();
    public SubscriptionSettings settings = new();
    /// <summary>None when it brings no texts.</summary>
    public Translations? translations;
    public FirebaseEndpoints firebase_endpoints = new();
    public MediaFiles media_files = new();
    public string R2_url_endpoint = "";
    public string[] screenshot_files = [];

    [System.Text.Json.Serialization.JsonIgnore] public SubscriptionDataType Source { get; set; }

    /// <summary>By which copies are compared; one that says none loses.</summary>
    public Version Rank => Version.TryParse(version, out Version? rank) ? rank : new Version();
}

public sealed class AppInfo
{
    public string google_api_web_client_id = "", google_api_account = "", google_api_project_id = "";
    /// <summary>The program it was made for.</summary>
    public string bundle = "";
    /// <summary>Neither media nor screenshots are fetched.</summary>
    public bool asset_loading_disabled;
}

public sealed class SubscriptionSettings
{
    public string install_tracker_link = "";
    /// <summary>The KamoJam tab has something to show.</summary>
    public bool kamojam_enabled;
    public bool show_privo_visuals;
    /// <summary>The catalogue lists this game, too.</summary>
    public bool show_current_game_in_games_tab;
    public bool game_details_view_large_screenshots_enabled;
}

/// <summary>Addresses of the account service's functions; a missing one leaves the built-in address, an empty one switches the function off.</summary>
public sealed class FirebaseEndpoints
{
    public string? add_device, get_all_devices, remove_device, refresh_google_token, link_accounts, sign_in_with_google,
        delete_google_user, sign_in_with_apple, delete_apple_user, sign_in_with_amazon, delete_amazon_user,
        sign_in_with_email_pass, delete_email_pass_user, silent_sign_in, get_nonce, aws_authentication,
        add_feedback_email, set_contact_by_email_consent, update_omnisend_contact;
}

public sealed class MediaFiles
{
    public string app_assets = "";
}
