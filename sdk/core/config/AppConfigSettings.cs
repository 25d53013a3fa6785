/*
 * Holds plain values and computes nothing. AppConfig.Read fills a new instance as part of
 * AppConfigData, and the game reaches it through AppConfig.settings, which is null while no
 * configuration could be read. A field that the answer leaves out keeps its starting value: false,
 * 0 or an empty string, save where an initialiser gives another. Renaming a field cuts it off from
 * its key. Each configuration read brings a new instance, so a reference kept from before Apply
 * goes on showing the older values.
 */
namespace KamoKIDS;

/// <summary>All switches and numbers that the maker's configuration service can set. The names are the keys of its answer; many belong to packages that this program does not carry.</summary>
public sealed class AppConfigSettings
{
    // ---- ads, general

    public List<AppConfigAdPriorities> ad_priorities = new();
    /// <summary>
    /// ABTesting.AssignTest reads the list inside during a first run. Its order matters there,
    /// because the shares are added up from the first test on; an empty list means that nobody is
    /// placed.
    /// </summary>
    public AppConfigABTests ab_tests = new();
    /// <summary>
    /// One entry for each ad network, each with its own rates by country. Empty until a
    /// configuration brings some, so a reader has to expect no entry for a network.
    /// </summary>
    public AppConfigSettingsAdImpressionRateByNetwork[] ad_rates_by_ad_network = [];
    public string adjust_app_token = "";

    // ---- the maker's own ad network

    public bool kamo_ads_debug_enabled;
    public int kamo_ads_cache_idle_timeout, kamo_ads_cache_failed_timeout, kamo_ads_cache_handle_timeout, kamo_ads_connection_timeout;
    public string kamo_ads_vast_url = "", kamo_ads_get_vast_url = "";
    public int kamo_ads_cache_static_limit, kamo_ads_cache_video_limit, kamo_ads_cache_panel_limit;
    public bool kamo_ads_auto_cache_static_enabled, kamo_ads_auto_cache_video_enabled, kamo_ads_auto_cache_panel_enabled;
    public string kamo_ads_install_tracking_url = "";
    public bool kamo_ads_closable_video_enabled;
    public int kamo_ads_video_interstitial_duration;
    /// <summary>
    /// These switches start false and the limits below start at 0. An answer that sends a switch
    /// without its number therefore leaves that limit at 0.
    /// </summary>
    public bool kamo_ads_capping_campaign_capping_enabled, kamo_ads_capping_creative_capping_enabled, kamo_ads_capping_game_capping_enabled,
        kamo_ads_campaigns_in_a_row_capping_enabled, kamo_ads_capping_creative_in_a_row_capping_enabled,
        kamo_ads_capping_game_in_a_row_capping_enabled, kamo_ads_capping_max_campaigns_per_session_capping_enabled,
        kamo_ads_capping_max_creatives_per_session_capping_enabled, kamo_ads_capping_max_game_per_session_capping_enabled,
        kamo_ads_capping_campaigns_capped_by_ad_type, kamo_ads_capping_creatives_capped_by_ad_type, kamo_ads_capping_games_by_ad_type;
    public int kamo_ads_capping_limit_campaigns_in_a_row, kamo_ads_capping_limit_creatives_in_a_row, kamo_ads_capping_limit_games_in_row,
        kamo_ads_capping_by_campaign_limit, kamo_ads_capping_by_creative_limit, kamo_ads_capping_by_game_limit;
    public string kamo_ads_shared_data_suite_name = "";
    public bool kamo_ads_singular_enabled, kamo_ads_queue_enabled;
    public int kamo_ads_queue_limit;

    // ---- ads and trackers

    public bool ads_enabled, ad_tracker_enabled;
    public string ad_tracker_link = "";
    public int branch_lock_with_video_ad_timeout;
    public bool branch_tracker_enabled;
    public int branch_video_ad_count;
    public bool disable_external_ads;
    public int first_ad_delay, first_banner_delay, forced_video_ad_interval;
    public string gift_box_item_frequent = "", gift_box_item_infrequent = "", gift_box_item_special = "", gift_box_item_very_rare = "";
    public string kidoz_app_token = "";
    public bool kidoz_enabled;
    public int kidoz_publisher_id;
    public bool more_apps_enabled;
    public int next_ad_delay, next_banner_delay, ownership;
    public bool players_tracker_enabled;
    public string privacy_policy_link = "";
    public bool promo_tracker_enabled;
    public int rate_dialog_interval, rewarded_video_reward;
    public bool show_privacy_policy;
    public int show_rate_us;
    public bool stats_tracker_enabled;
    public string target_age = "", target_gender = "";
    public bool tracker_enabled;
    public string tracker_link = "";
    public int unlock_all_video_ad_count;

    // ---- keys of outside services

    public string app_key = "", flurry_app_key = "", flurry_id = "", ga_id = "";
    /// <summary>
    /// Starts at 1, not 0: an answer without this key leaves the full amount.
    /// </summary>
    public double ga_track_amount = 1;
    public string global_ga_id = "", push_notifications = "";

    // ---- privacy overrides

    public bool override_privacy_comp, override_data_settings, override_age_settings;

    // ---- ad switches

    public bool rewarded_ads_enabled, interstitial_ads_enabled;

    // ---- hub configuration service

    public string subscription_data_url = "", subscription_test_data_url = "", subscription_data_url_v2 = "", subscription_test_data_url_v2 = "";
    public int subscription_device_limit;

    // ---- more

    public bool ad_requests_tracker_enabled;
    public string singular_api_key = "", singular_api_secret = "", soomla_app_key = "";
    public bool super_awesome_skipable_ads;
    public string fb_app_id = "", fb_client_token = "", app_version_live = "", update_image_live = "";
    /// <summary>
    /// An answer of 15 replaces the 10; an answer without the key leaves it.
    /// </summary>
    public float ad_reward_time = 10;
    public int sk_ad_network_controller_type, sk_ad_network_controller_measurement_period;
    /// <summary>
    /// Starts at 5, so there is a usable cap even when the answer names none. A 0 that is sent does
    /// replace it.
    /// </summary>
    public float unscaled_delta_time_cap = 5;
    public string iron_source_analytics_app_key = "", mintegral_api_key = "", mintegral_interstitial_placement_id = "",
        mintegral_rewarded_placement_id = "", kamo_pulse_config_endpoint = "";
    public bool ga_disabled;
    public string ga_disabled_countries = "", ump_enabled_countries = "", terms_of_use_link = "", sfbx_app_key = "";
    public bool allow_webview_navigation;
    /// <summary>
    /// Handed on as one string; neither AppConfig nor this class looks inside, so whoever uses it
    /// must cope with an empty or malformed text.
    /// </summary>
    public string custom_game_settings = "";
    /// <summary>
    /// The only switch here that starts true: an answer has to say false to turn it off, and
    /// leaving the key out keeps it on.
    /// </summary>
    public bool kamo_ads_installed_apps_tracking_enabled = true;
    public bool scheduled_notifications_enabled;
    public string scheduled_notifications_data = "";
}
