namespace KamoKIDS;

/// <summary>The whole answer of the configuration service. Field names are its keys.</summary>
public sealed class AppConfigData
{
    public AppConfigInfo info = new();
    public List<AppConfigLocation> ads = [];
    public AppConfigSettings settings = new();
    public List<AppConfigAdNetwork> ad_networks = [];
}

public sealed class AppConfigInfo
{
    public string bundle_id = "", title = "", updated = "", updated_readable = "", production_app_id = "", app_id = "", app_version = "", platform = "";
    /// <summary>Where the player is, as the service sees it; "XX" with the built-in configuration.</summary>
    public string country = "";
}

/// <summary>A place in the game with the ads that may be shown there.</summary>
public sealed class AppConfigLocation
{
    public string keyword = "";
    public int location_id;
    public List<AppConfigAd> ad = [];
}

public sealed class AppConfigAd
{
    public int campaign_id, ad_id, ad_network_id, fill_rate, priority;
    public bool enabled;
    public string key = "", key_no_comp = "", type = "";
}

public sealed class AppConfigAdNetwork
{
    public int ad_network_id;
    public string keyword = "", title = "";
    public AppConfigAdNetworkSettings settings = new();
}

public sealed class AppConfigAdNetworkSettings
{
    public bool enabled, allow_no_comp;
    public string key1 = "", key2 = "", key3 = "", key1_no_comp = "", key2_no_comp = "", key3_no_comp = "";
    public int test_mode;
    /// <summary>-1 is no limit.</summary>
    public int max_interstitial_attempts = -1, max_interstitial_video_attempts = -1, max_rewarded_video_attempts = -1,
        max_panel_attempts = -1, max_banner_attempts = -1, max_in_game_attempts = -1;
}

/// <summary>In which order the networks are asked for one type of ad.</summary>
public sealed class AppConfigAdPriorities
{
    public string type = "", campaign_title = "";
    public int campaign_id, campaign_priority;
    public List<int> ad_networks = [];
}

public sealed class AppConfigSettingsAdImpressionRateByNetwork
{
    public int ad_service_id = -1;
    public AppConfigAdImpressionRate[] rates_by_country = [];
}

public sealed class AppConfigAdImpressionRate
{
    public string country = "";
    public double interstitial, interstitial_video, @static, video, banner, more_apps, panel, playable;
}

public sealed class AppConfigABTests
{
    public string enabled_countries = "";
    public List<AppConfigABTest> tests = [];
}

public sealed class AppConfigABTest
{
    public int test_id;
    /// <summary>The share of new players, from 0 to 1.</summary>
    public double percentage;
    /// <summary>"ALL", or country codes with ";" between them.</summary>
    public string enabled_countries = "";
    public List<AppConfigABTestVariant> variants = [];
}

public sealed class AppConfigABTestVariant
{
    public int variant_id;
    public string parameters = "";
}
