/*
 * Shows the ad counters and the wait for the next forced ad, written anew in OnFrame while the
 * configuration is loaded and the ads are enabled; at other times the labels keep their last text.
 * The button switches between short timers with test ads and a return to the configured state.
 */
using System.Globalization;

namespace KamoKIDS;

/// <summary>The ads of this session, and how long until the next may come by itself.</summary>
public sealed class ContentStats : Component
{
    private const int SHORT_DELAY = 1, SHORT_TIMEOUT = 5; // seconds

    public Label text_forced_ads_timeout = null!, text_interstitial_show_counter = null!, text_interstitial_video_show_counter = null!,
        text_rewarded_show_counter = null!, text_total_ads_shown_counter = null!, shortened_timers_text = null!;
    public ScrollView scroll_rect = null!;

    private bool shortened_timers;

    public override void OnEnabled() => scroll_rect.NormalizedPosition = scroll_rect.NormalizedPosition with { X = 0 };

    public override void OnFrame()
    {
        if (AppConfig.state != AppConfig.STATE_LOADED || AdServices.state != AdServices.STATE_ENABLED) return;
        if (AdServices.forced_ads_timeout > 0)
        {
            Span<char> text = stackalloc char[60];
            // The format drops a leading zero and shows at most two decimals: 0.5 becomes ".5" and
            // 12 stays "12".
            text.TryWrite(CultureInfo.InvariantCulture, $"Forced Ads Timeout: {AdServices.forced_ads_timeout:.##}", out int length);
            text_forced_ads_timeout.SetText(text[..length]);
        }
        else text_forced_ads_timeout.Text = "Forced Ads Timeout: Ready To Show";
        Count(text_interstitial_show_counter, "Interstitials Shown: ", AdServices.interstitials_shown);
        Count(text_interstitial_video_show_counter, "Interstitial Videos Shown: ", AdServices.interstitial_videos_shown);
        Count(text_rewarded_show_counter, "Rewarded Videos Shown: ", AdServices.rewarded_videos_shown);
        Count(text_total_ads_shown_counter, "Total Ads Shown: ", AdServices.total_shown);
    }

    private static void Count(Label label, string title, int count)
    {
        // Written on the stack, so that counting in each frame builds no string. The longest title
        // has 27 characters and an int at most 11, so 60 are enough; a longer title must be
        // checked against this.
        Span<char> text = stackalloc char[60];
        text.TryWrite(CultureInfo.InvariantCulture, $"{title}{count}", out int length);
        label.SetText(text[..length]);
    }

    /// <summary>The button: ads from the test network, one after the other, until it is pressed again.</summary>
    public void SetInterstitialTimer()
    {
        shortened_timers = !shortened_timers;
        shortened_timers_text.Text = shortened_timers ? "Restore Timers" : "Shorten Timers";
        if (!shortened_timers)
        {
            // The old delays are not written back here. The state goes back to loading the
            // configuration, and OnFrame rests until the ads are enabled again.
            AdServices.state = AdServices.STATE_LOADING_CONFIG;
            return;
        }
        (AdServices.next_ad_delay, AdServices.forced_ads_timeout) = (SHORT_DELAY, SHORT_TIMEOUT);
        AdServices.SetupTestAds();
    }
}
