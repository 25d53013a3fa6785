/*
 * Shows the state of each ad for a tester. ContentAds asks every frame whether the configuration
 * and the ad services are ready, and tells meanwhile what it waits for. Once both are, it makes
 * one line for each ad and stops asking. From then on each AdServiceData reads its own ad every
 * frame, while the privacy text changes only when PrivacySettings raises its event.
 */
using System.Globalization;

namespace KamoKIDS;

/// <summary>Every ad that the program can show, how far each is, and what the networks may know of the player.</summary>
public sealed class ContentAds : Component
{
    public Template lineTemplate = null!, textTemplate = null!;
    public RectTransform scroll_panel = null!;
    public ScrollView scroll_rect = null!;
    public Label lastAdInfoText = null!, consentAgeInfo = null!;

    private Label loadingAppConfigText = null!;
    private bool waitingForAppConfig = true;

    public override void OnCreated()
    {
        loadingAppConfigText = textTemplate.Copy(scroll_panel).GetComponent<Label>()!;
        PrivacySettings.Changed += UpdateInfo;
    }

    /// <summary>
    /// PrivacySettings' event is static, so without this it would go on calling a tab that is gone.
    /// </summary>
    public override void OnDestroyed() => PrivacySettings.Changed -= UpdateInfo;

    /// <summary>
    /// Goes back to the left edge each time the tab opens, and keeps the height to which it was
    /// scrolled.
    /// </summary>
    public override void OnEnabled() => scroll_rect.NormalizedPosition = scroll_rect.NormalizedPosition with { X = 0 };

    public override void OnFrame()
    {
        if (!waitingForAppConfig) return;
        // The last case also covers a loaded configuration whose ad services are not enabled yet.
        if (AppConfig.state == AppConfig.STATE_LOADED && AdServices.state == AdServices.STATE_ENABLED) ShowAds();
        else loadingAppConfigText.Text = AppConfig.state switch
        {
            AppConfig.STATE_LOADING => "Loading AppConfig...",
            AppConfig.STATE_FAILED => "Failed to load AppConfig.",
            AppConfig.STATE_DISABLED => "AppConfig is disabled.",
            _ => AdServices.state == AdServices.STATE_DISABLED ? "Ad services are disabled." : "Loading ad services",
        };
    }

    /// <summary>
    /// Runs once. The flag is cleared first, because OnFrame must not write to the waiting label
    /// after it is destroyed. The privacy text is filled here, as its event comes only with a
    /// change.
    /// </summary>
    private void ShowAds()
    {
        waitingForAppConfig = false;
        loadingAppConfigText.Object.Destroy();
        UpdateInfo();
        foreach (AdData ad in AdServices.unique_ads) lineTemplate.Copy(scroll_panel).GetComponent<AdServiceData>()!.Init(ad);
    }

    public void UpdateInfo() =>
        consentAgeInfo.Text = $"Age over kids protection limit: {PrivacySettings.age_over_kids_protection_limit}\nConsent to collect data: {PrivacySettings.consent_to_collect_data}";

    public void UpdateLastAdInfo(string text) => lastAdInfoText.Text = text;
}

/// <summary>One ad: a button that shows it and one that switches its network off.</summary>
public sealed class AdServiceData : Component
{
    private static readonly Color yellow = new(1, 0.92156863f, 0.015686275f), green = new(0, 1, 0), red = new(1, 0, 0);

    public Label title_text = null!, ad_state_button_text = null!, disable_button_text = null!;
    public Image ad_state_button_image = null!, disable_button_image = null!;

    private readonly char[] title = new char[300];
    private AdData ad_data = null!;

    public void Init(AdData ad)
    {
        ad_data = ad;
        // Fills the line at once, so that it does not show the template's texts until its first
        // frame.
        OnFrame();
    }

    public override void OnFrame()
    {
        ShowTitle();
        (ad_state_button_text.Text, ad_state_button_image.Color) = ad_data.state switch
        {
            AdData.STATE_LOADING => ("Loading", yellow),
            AdData.STATE_LOADED => ("Loaded", green),
            _ => ("Empty", Color.White),
        };
        (disable_button_text.Text, disable_button_image.Color) = ad_data.ad_service is { state: AdService.STATE_ENABLED } ? ("Disable", Color.White) : ("Enable", red);
    }

    private void ShowTitle()
    {
        // The text is built anew each frame, so it is put together in buffers and makes no
        // strings. A part that does not fit its buffer gets length 0 and is left out whole.
        Span<char> attempts = stackalloc char[100], next = stackalloc char[32];
        // A negative maximum means no limit. With a maximum of 5 and attempt 2 there are 3 loads
        // left, and a negative attempt counts as 0, which leaves all 5.
        int most = ad_data.max_attempts, attemptsLength, nextLength;
        if (most < 0) attempts.TryWrite($"max load attempts: unlimited, loads left: unlimited", out attemptsLength);
        else attempts.TryWrite(CultureInfo.InvariantCulture, $"max load attempts: {most}, loads left: {most - Math.Max(ad_data.attempt, 0)}", out attemptsLength);
        // Only an empty ad has a load ahead of it: after its timeout, such as 2.5s, if it may
        // still load, and otherwise not before the next session.
        if (ad_data.state != AdData.STATE_EMPTY) next.TryWrite($"0.00s", out nextLength);
        else if (ad_data.CanLoadAd()) next.TryWrite(CultureInfo.InvariantCulture, $"{ad_data.preload_timeout:0.##}s", out nextLength);
        else next.TryWrite($"next session", out nextLength);
        title.AsSpan().TryWrite($"{ad_data.ad_service!.title}, type: {ad_data.type}, {attempts[..attemptsLength]}, next load: {next[..nextLength]}.", out int length);
        title_text.SetText(title.AsSpan(0, length));
    }

    /// <summary>Past the rules of the game's places. A network shows one ad at a time.</summary>
    public void ShowAd()
    {
        AdService service = ad_data.ad_service!;
        // The order matters: the service is asked to show the ad only if the ad is loaded and no
        // other is showing. If it refuses, the active service and its location stay as they were.
        if (ad_data.state != AdData.STATE_LOADED || service.state == AdService.STATE_SHOWING_AD || !service.ShowAd(ad_data)) return;
        AdServices.active_service = service;
        service.location_showing = ad_data.ad_location;
    }

    public void TogleAdService()
    {
        AdService service = ad_data.ad_service!;
        // Tests the same state as the button's text in OnFrame. The two must change together, or
        // the button no longer does what it says.
        service.state = service.state == AdService.STATE_ENABLED ? AdService.STATE_DISABLED : AdService.STATE_ENABLED;
    }

    /// <summary>A place for an ad that no place of the game asked for.</summary>
    public static AdLocation GenerateDebugAdLocation(AdData ad) => new() { keyword = AdLocation.KEYWORD_DEBUG_CONSOLE, ad = ad };
}
