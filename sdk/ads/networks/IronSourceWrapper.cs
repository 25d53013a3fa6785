/*
 * Serves interstitials, rewarded videos and banners through the LevelPlay library. SetData stores
 * the keys, Init hands over test, privacy and segment data before it starts the library, and
 * OnInitialized enables the service once the library reports success. The library's callbacks are
 * moved to the main thread, where OnEvent turns them into ad states, rewards and statistics. An
 * ad's impression may be reported by OnPaid, with earnings, or by TrackWithoutData after a wait;
 * the set unreported, filled by ShowAd, lets only the first of them through.
 */
using System.Globalization;

namespace KamoKIDS;

/// <summary>
/// OnEvent builds log lines from these names, so renaming one changes the log.
/// </summary>
public enum LevelPlayEvent { Loaded, LoadFailed, Displayed, DisplayFailed, Rewarded, Clicked, Closed }

/// <summary>What the program asks of the LevelPlay library, which has other networks behind it. Types are "interstitial", "video" and "banner".</summary>
public interface ILevelPlaySDK
{
    void SetMetaData(string key, string value);
    void SetGDPRConsents(IReadOnlyDictionary<string, bool> consents);
    void SetCCPA(bool isSaleForbidden);
    void SetCOPPA(bool isChild);
    void SetSegment(long userCreationDate, IReadOnlyDictionary<string, string> custom);
    void ValidateIntegration();
    void LaunchTestSuite();
    /// <param name="done">Told what went wrong, or nothing.</param>
    /// <param name="report">An ad's type, what became of it, and the code of an error.</param>
    /// <param name="paid">What an ad has earned, in US dollars.</param>
    void Init(string appKey, Action<string?> done, Action<string, LevelPlayEvent, int> report, Action<ImpressionData> paid);
    bool IsAdReady(string type);
    /// <summary>A banner takes the place of the one before.</summary>
    void LoadAd(string type, string adUnitId, string placement, AdPreferences preferences);
    void ShowAd(string type, string placement);
    void HideBanner();
}

public sealed class IronSourceWrapper : OutsideAdService
{
    /// <summary>Seconds that a report of an ad waits for what the ad has earned.</summary>
    private const float IMPRESSION_WAIT_TIME = 1;
    /// <summary>
    /// How much of the app key the log may show.
    /// </summary>
    private const int KEPT_LETTERS = 4;

    /// <summary>
    /// Each of these gets the same answer in SetPrivacyMetaData; a network that is not listed gets
    /// none through SetGDPRConsents.
    /// </summary>
    private static readonly IReadOnlyList<string> consentNetworks = ["GamehostAds", "SuperAwesome", "InMobi", "Vungle", "AdMob", "AppLovin", "Chartboost"];

    private readonly ILevelPlaySDK library;
    private string appKey = "", interstitalAdUnitKey = "", rewardedAdUnitKey = "";
    /// <summary>
    /// The latest earnings reported, whatever the type of ad, and null before the first. Clicks and
    /// finishes of ads are tracked with it.
    /// </summary>
    private ImpressionData? impressionData;
    /// <summary>Types of ads that were shown and not yet reported.</summary>
    private readonly HashSet<string> unreported = [];
    private bool hasBanner;

    public IronSourceWrapper(ILevelPlaySDK library) : base(SDKDebug.ServiceName.IronSourceMediation) => (this.library, service_id) = (library, SERVICE_IRONSOURCE);

    private static bool IsTested => SDKDebug.IsServiceInTestMode(SDKDebug.ServiceName.IronSourceMediation);

    public override void SetData(AppConfigAdNetwork data)
    {
        base.SetData(data);
        appKey = KeyFor(data.settings.key1, data.settings.key1_no_comp);
        interstitalAdUnitKey = KeyFor(data.settings.key2, data.settings.key2_no_comp);
        rewardedAdUnitKey = KeyFor(data.settings.key3, data.settings.key3_no_comp);
    }

    public override void Init()
    {
        base.Init();
        // Without an app key the library is never started and the service is not enabled here.
        if (appKey.Length == 0) return;
        if (IsTested)
        {
            // Set ahead of library.Init; OnInitialized opens the suite under the same IsTested
            // check.
            library.SetMetaData("is_test_suite", "enable");
            library.ValidateIntegration();
        }
        // The library gets the privacy answers before it starts, so they already hold when it
        // does.
        SetPrivacyMetaData();
        // Both values are sent as "1" or "0". With session_num 3 under3SessionsUser is still "1",
        // with 4 it is "0".
        library.SetSegment((long)SavedData.first_launch_timestamp, new Dictionary<string, string>
        {
            ["newUser"] = SavedData.first_run ? "1" : "0", ["under3SessionsUser"] = SavedData.session_num < 4 ? "1" : "0",
        });
        // Min keeps the slice from throwing when the key is shorter than KEPT_LETTERS.
        Write($"IronSource Mediation: Initialized with app key: {appKey[..Math.Min(KEPT_LETTERS, appKey.Length)]}...");
        library.Init(appKey, error => OnMainThread(() => OnInitialized(error)), (type, news, code) => OnMainThread(() => OnEvent(type, news, code)),
            data => OnMainThread(() => OnPaid(data)));
    }

    private void SetPrivacyMetaData()
    {
        bool isChild = !PrivacySettings.age_over_kids_protection_limit, hasConsented = !isChild && PrivacySettings.consent_to_collect_data;
        library.SetGDPRConsents(consentNetworks.ToDictionary(static network => network, _ => hasConsented));
        // Sent as true for everybody, whatever the age or the consent.
        library.SetCCPA(true);
        library.SetCOPPA(isChild);
        // An opt-out is the reverse of consent: "false" for a consenting player over the age
        // limit, "true" for all others.
        library.SetMetaData("is_deviceid_optout", hasConsented ? "false" : "true");
        Flag("Google_Family_Self_Certified_SDKS", "AdMob_TFCD", "AdMob_TFUA", "Chartboost_Coppa", "AppLovin_AgeRestrictedUser");
        // Sent for children alone; for others the key is left unset rather than given another
        // rating.
        if (isChild) library.SetMetaData("AdMob_MaxContentRating", "MAX_AD_CONTENT_RATING_G");
        Flag("GamehostAds_coppa", "Vungle_coppa");
        // This key takes "1" or "0", so it can't go through Flag, which writes "true" or "false".
        library.SetMetaData("Pangle_COPPA", isChild ? "1" : "0");
        Flag("InMobi_AgeRestricted", "META_Mixed_Audience");

        void Flag(params ReadOnlySpan<string> keys)
        {
            foreach (string key in keys) library.SetMetaData(key, isChild ? "true" : "false");
        }
    }

    private void OnInitialized(string? error)
    {
        Write(error is null ? "IronSource Mediation: Initialized" : $"IronSource Mediation: InitializationFailed: {error}");
        // After an error state is left as it was, as STATE_ENABLED is set only on success.
        if (error is not null) return;
        state = STATE_ENABLED;
        if (IsTested) library.LaunchTestSuite();
    }

    public override bool LoadAd(AdData ad, AdPreferences preferences)
    {
        try
        {
            if (state == STATE_DISABLED || ad.state != AdData.STATE_EMPTY) return false;
            if (!IsFullScreen(ad.type) && ad.type != AdData.TYPE_BANNER)
            {
                // A type that this network can't serve is marked as failed, not left empty.
                ad.SetFailedToLoad();
                return false;
            }
            // The library may still hold an ad from an earlier request. It is used without a new
            // one, so BeginLoad is skipped and no load is reported.
            if (IsFullScreen(ad.type) && library.IsAdReady(ad.type))
            {
                ad.SetLoaded();
                return true;
            }
            if (ad.type == AdData.TYPE_BANNER)
            {
                WriteBanner("Load");
                hasBanner = true;
            }
            // Comes before the request, because the reports look up the ad of this type in what
            // BeginLoad has stored.
            BeginLoad(ad);
            // Video and interstitial units come with the network's data from SetData, the banner's
            // from the program's settings.
            string unit = ad.type switch { AdData.TYPE_VIDEO => rewardedAdUnitKey, AdData.TYPE_INTERSTITIAL => interstitalAdUnitKey, _ => Settings.Text("ads.levelplay_banner") };
            library.LoadAd(ad.type, unit, ad.ad_location.keyword.keyword, preferences);
            return true;
        }
        catch (Exception exception) { return Failed("IronSource", exception); }
    }

    public override bool ShowAd(AdData ad)
    {
        base.ShowAd(ad);
        string placement = ad.ad_location.keyword.keyword;
        if (ad.type == AdData.TYPE_BANNER)
        {
            WriteBanner("Show");
            library.ShowAd(ad.type, placement);
        }
        if (!IsFullScreen(ad.type)) return false;
        // An ad that was ready when loaded may be gone by now. Emptying it lets LoadAd accept it
        // again.
        if (!library.IsAdReady(ad.type))
        {
            Write($"IronSource Mediation: {(ad.type == AdData.TYPE_VIDEO ? "Rewarded" : "Interstitial")} ad is no longer available!");
            ad.SetEmpty();
            return false;
        }
        library.ShowAd(ad.type, placement);
        // From here the type waits for its one impression report. The next step counts an
        // interstitial as completed from the start, while a video has to wait for Rewarded.
        unreported.Add(ad.type);
        (completed, state) = (ad.type == AdData.TYPE_INTERSTITIAL, STATE_SHOWING_AD);
        return true;
    }

    public override void HideBannerAd()
    {
        WriteBanner("Hide"); // it is asked for
        if (!hasBanner) return;
        WriteBanner("Hide"); // and done
        library.HideBanner();
    }

    private void WriteBanner(string step) => Write($"IronSource Mediation: {step} banner ad");

    private void OnEvent(string type, LevelPlayEvent news, int code)
    {
        // An interstitial that fails to load with code 12 logs "Interstitial ad event
        // OnLoadFailed" with 12 on the next line, and its reason becomes "failedToLoad_code_12".
        string handler = news is LevelPlayEvent.Loaded or LevelPlayEvent.LoadFailed or LevelPlayEvent.Rewarded ? $"On{news}" : $"OnAd{news}";
        string line = type switch { AdData.TYPE_BANNER => $"banner OnAd{news}Event event", AdData.TYPE_VIDEO => $"Rewarded video Event {handler}", _ => $"Interstitial ad event {handler}" };
        Write($"IronSource Mediation: {line}{(news is LevelPlayEvent.LoadFailed or LevelPlayEvent.DisplayFailed ? $"\n{code}" : "")}");
        // Banners don't cover the game, so they have no reward and no completion: loading and
        // clicks are acted on, and other news is only logged.
        if (type == AdData.TYPE_BANNER)
        {
            if (news == LevelPlayEvent.Loaded) SetAdLoaded(null, type);
            else if (news == LevelPlayEvent.LoadFailed) SetAdFailedToLoad(null, type);
            else if (news == LevelPlayEvent.Clicked) Track(EVENT_CLICK, type, impressionData);
            return;
        }
        switch (news)
        {
            case LevelPlayEvent.Loaded: OnLoaded(type); break;
            case LevelPlayEvent.LoadFailed: OnLoadFailed(type, string.Create(CultureInfo.InvariantCulture, $"failedToLoad_code_{code}")); break;
            // Not awaited: the wait runs on while further events are handled.
            case LevelPlayEvent.Displayed: _ = TrackWithoutData(type); break;
            case LevelPlayEvent.DisplayFailed:
                unreported.Remove(type); // nobody has seen it
                OnShowFailed(type);
                break;
            case LevelPlayEvent.Rewarded: completed = true; break;
            case LevelPlayEvent.Clicked: Track(EVENT_CLICK, type, impressionData); break;
            case LevelPlayEvent.Closed:
                // Completion is told only for the ad that is on the screen, while the finish is
                // tracked and the ad emptied in either case.
                if (IsOnScreen(type)) AdCompleted(completed);
                Track(EVENT_FINISHED, type, impressionData);
                SetAdEmpty(null, type);
                break;
        }
    }

    private async Task TrackWithoutData(string type)
    {
        await MainThread.Delay(IMPRESSION_WAIT_TIME);
        // Does nothing if OnPaid came during the wait, since the type has then left unreported.
        TrackImpression(type, null);
    }

    private void OnPaid(ImpressionData data)
    {
        (data.ad_platform, data.currency) = ("IronSource", "USD");
        impressionData = data;
        // TrackImpression takes types out of the set, so the loop goes over a copy.
        foreach (string type in unreported.ToArray()) TrackImpression(type, data);
    }

    /// <summary>Each ad is reported once: with what it earned, if that is known in time.</summary>
    private void TrackImpression(string type, ImpressionData? data)
    {
        // Remove is true only for the first caller. With earnings 0.4 seconds after the display,
        // OnPaid reports them, and the call at 1 second ends here.
        if (!unreported.Remove(type)) return;
        Write($"IronSource Mediation: AdImplementation tracking impression event for {type}, Impression Data is null: {data is null}");
        Track(EVENT_SHOW, type, data);
    }
}
