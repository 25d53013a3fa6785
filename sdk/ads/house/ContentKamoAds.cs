/*
 * Lets a tester steer the house ads and see which are cached. The toggles and the cached ad
 * buttons go straight to KamoAds, while the filter and campaign buttons write an answer in
 * action_message and then read the current value back into its label. Reading back waits for
 * KamoAds.Init, so those labels fill only once it has run. OnFrame colours the cached ad buttons
 * from AdServices.unique_ads.
 */
using KamoKIDS.Ads;

namespace KamoKIDS;

/// <summary>The maker's own ads in the testers' console: what may be advertised, and which ads wait on the device.</summary>
public sealed class ContentKamoAds : Component
{
    private const string EMPTY_FILTER = "Ad Filter cannot be empty.";
    private static readonly Color successful_message_color = new(0, 1, 0), error_message_color = new(1, 0, 0);

    public Toggle campaign_capping_toggle = null!, creative_capping_toggle = null!, game_capping_toggle = null!;
    public TextInput input_ad_filter = null!, input_target_campaign = null!;
    public Label ad_filters_list_text = null!, target_campaign_text = null!, action_message = null!;
    public Image cached_interstitial_button_image = null!, cached_interstitial_video_button_image = null!, cached_rewarded_video_button_image = null!,
        cached_playable_button_image = null!;

    public override void OnCreated()
    {
        // Without settings the patterns below fail on null, so the three toggles start switched
        // off.
        AppConfigSettings? settings = AppConfig.settings;
        campaign_capping_toggle.SetQuietly(settings is { kamo_ads_capping_campaign_capping_enabled: true });
        creative_capping_toggle.SetQuietly(settings is { kamo_ads_capping_creative_capping_enabled: true });
        game_capping_toggle.SetQuietly(settings is { kamo_ads_capping_game_capping_enabled: true });
        // Neither task is awaited, so OnCreated returns at once even when KamoAds.Init is still to
        // come.
        _ = ShowCampaign();
        _ = ShowFilters();
    }

    public override void OnFrame()
    {
        if (!AdServices.ad_services_initialized) return;
        foreach (AdData ad in AdServices.unique_ads)
        {
            if (ad.ad_service is not { service_id: AdService.SERVICE_KAMOADS }) continue; // a test ad may stand in their places
            // White is set as well as green, so a button loses its green once its ad is no longer
            // cached.
            Color color = ad.is_ad_cached ? successful_message_color : Color.White;
            // Either film type colours both buttons, as KamoAdsWrapper marks the two as cached
            // together. When both are in the list, the later one decides.
            if (ad.type is AdData.TYPE_INTERSTITIAL_VIDEO or AdData.TYPE_VIDEO) cached_interstitial_video_button_image.Color = cached_rewarded_video_button_image.Color = color;
            else if (ad.type == AdData.TYPE_INTERSTITIAL) cached_interstitial_button_image.Color = color;
            else if (ad.type == AdData.TYPE_PLAYABLE) cached_playable_button_image.Color = color;
        }
    }

    /// <summary>
    /// The choice goes to the library and not into AppConfig.settings, so a later
    /// KamoAdsWrapper.PassSettings sends the configured value over it.
    /// </summary>
    public void OnToggleCampaignCapping(bool enabled) => KamoAds.SetCampaignCappingState(enabled);
    public void OnToggleCreativeCapping(bool enabled) => KamoAds.SetCreativeCappingState(enabled);
    public void OnToggleGameCapping(bool enabled) => KamoAds.SetGameCappingState(enabled);
    public void OnClickCachedInterstitialButton() => KamoAds.ShowCachedInterstitial();
    public void OnClickCachedInterstitialVideoButton() => KamoAds.ShowCachedInterstitialVideo();
    public void OnClickCachedRewardedVideoButton() => KamoAds.ShowCachedRewardedVideo();
    public void OnClickCachedPlayableButton() => KamoAds.ShowCachedPlayable();

    public void OnAddFilter()
    {
        if (ValidateInput(input_ad_filter.Text, "Successfully added filter.", EMPTY_FILTER)) KamoAds.AddFilter(input_ad_filter.Text);
        // Runs after a refused input too. Once KamoAds is initialised, the filter has already been
        // handed over by now, so the list is read after the change.
        _ = ShowFilters();
    }

    public void OnRemoveFilter()
    {
        if (ValidateInput(input_ad_filter.Text, "Successfully removed filter.", EMPTY_FILTER)) KamoAds.RemoveFilter(input_ad_filter.Text);
        _ = ShowFilters();
    }

    public void OnSetTargetCampaign()
    {
        if (ValidateInput(input_target_campaign.Text, "Successfully set the target campaign.", "Ad Campaign cannot be empty.")) KamoAds.SetTargetAdCampaign(input_target_campaign.Text);
        _ = ShowCampaign();
    }

    public void OnClearTargetCampaign()
    {
        KamoAds.SetTargetAdCampaign("");
        Answer("Cleared target ad campaign.", successful_message_color);
        _ = ShowCampaign();
    }

    /// <summary>
    /// The success message appears before the library is called: it means that the input was not
    /// blank, not that the library has answered.
    /// </summary>
    private bool ValidateInput(string input, string success_message, string failed_message)
    {
        bool isThere = !string.IsNullOrWhiteSpace(input);
        Answer(isThere ? success_message : failed_message, isThere ? successful_message_color : error_message_color);
        return isThere;
    }

    private void Answer(string text, Color color) => (action_message.Text, action_message.Color) = (text, color);
    private async Task ShowFilters() => UpdateText(ad_filters_list_text, await KamoAds.GetFilters());
    private async Task ShowCampaign() => UpdateText(target_campaign_text, [await KamoAds.GetTargetAdCampaign()]);

    private static void UpdateText(Label label, IReadOnlyList<string> lines)
    {
        // The label may be gone by the time the awaited answer comes. Filters "a" and "b" are
        // shown as two lines, each with its own line break.
        if (label.IsAlive) label.Text = string.Concat(lines.Select(static line => $"{line}\n"));
    }
}
