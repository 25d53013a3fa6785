/*
 * Checks the game as a whole against rules for its publisher, its packages, its ad places and its
 * Android version. Each class replaces TestIntegration entirely, so the four steps of the base
 * class do not run here. Most read the build's switches through IsSettingEnabled and compare them
 * with AppConfig.account. Where a report has several lines, the first sums up those after it, and
 * whoever shows the report takes its title and colour from that line.
 */
using static KamoKIDS.IntegrationTestResult;

namespace KamoKIDS;

/// <summary>Some ad networks and services are only for games of certain publishers.</summary>
public sealed class CompliantIntegrationTest : IntegrationTest
{
    public override List<IntegrationTestResult> TestIntegration()
    {
        // IsSettingEnabled is false for every setting while integration_data is null, so nothing
        // is then forbidden and the test passes.
        bool isKamoKids = AppConfig.account == AppConfig.ACCOUNT_KAMOKIDS, isMintwhistle = AppConfig.account == AppConfig.ACCOUNT_MINTWHISTLE, hasMediation = IsSettingEnabled("ironsource_mediation");
        List<IntegrationTestResult> faults = [];
        Forbid(hasMediation && !isMintwhistle, "ironsource_mediation_pangle", "Make sure IS Pangle is only allowed on Mintwhistle games and KamoKIDS games for iOS");
        Forbid(hasMediation && isKamoKids, "ironsource_mediation_inmobi", "IS inMobi is only allowed on non KamoKIDS");
        Forbid(hasMediation && !isMintwhistle, "ironsource_mediation_facebook", "Make sure IS Facebook is only enabled on Mintwhistle games");
        Forbid(hasMediation && !isMintwhistle, "ironsource_mediation_applovin", "Make sure IS AppLovin is only enabled on Mintwhistle games");
        Forbid(isKamoKids, "sfbx_consent", "SFBX Consent should not be added to KamoKIDS games");
        return [faults.Count == 0 ? new("Compliant test passed", Result.Succeeded) : new("Compliant test failed", Result.Failed), .. faults];

        // Adds a line only when the rule applies and the setting is on, so faults holds nothing
        // but failures and its being empty means a pass.
        void Forbid(bool isForbidden, string setting, string message)
        {
            if (isForbidden && IsSettingEnabled(setting)) faults.Add(new(message, Result.Failed));
        }
    }
}

/// <summary>What every game of the maker should have.</summary>
public sealed class DefaultPackagesIntegrationTest : IntegrationTest
{
    public DefaultPackagesIntegrationTest() => name = "Default Packages Test";

    public override List<IntegrationTestResult> TestIntegration()
    {
        List<IntegrationTestResult> lines =
        [
            Expect("singular", "Singular package is added", "Singular package is not added"),
            Expect("firebase_analytics", "Firebase Analytics is added", "Firebase Analytics package is not added"),
        ];
        // The switch is optional: off, it adds no line. On, the account decides between success
        // and the only failure that this test can give.
        if (IsSettingEnabled("gamehost_analytics"))
            lines.Add(AppConfig.account == AppConfig.ACCOUNT_MINTWHISTLE
                ? new("Gamehost Analytics is added for mintwhistle on a kids' game", Result.Succeeded)
                : new("Gamehost Analytics is enabled on a non-mintwhistle account for a kids' game", Result.Failed));
        lines.Add(Expect("kamo_pulse", "KamoPulse is added", "KamoPulse is not added"));
        // The worst line decides. A missing singular alone gives Warning and the header "Missing
        // some default packages".
        Result all = GetGlobalResult(lines);
        string header = all == Result.Failed ? "Missing required packages" : all == Result.Warning ? "Missing some default packages" : "All default packages are added";
        return [new(header, all), .. lines];
    }

    /// <summary>
    /// A missing package is only a warning here, never a failure.
    /// </summary>
    private IntegrationTestResult Expect(string setting, string there, string missing) => IsSettingEnabled(setting) ? new(there, Result.Succeeded) : new(missing, Result.Warning);
}

/// <summary>Every place for ads has some.</summary>
public sealed class AdServicesIntegrationTest : IntegrationTest
{
    /// <summary>These can do without.</summary>
    private static readonly IReadOnlyList<string> WARNING_LOCATIONS = ["in_game", "scene_banner"];

    /// <summary>
    /// Filled on the first run that finds AppConfig.ads and used again by later runs, so the places
    /// are counted once for each test object. While the configuration is null nothing is kept, and
    /// the next run tries again.
    /// </summary>
    private List<IntegrationTestResult>? cachedLocationsResults;

    public AdServicesIntegrationTest() => name = "Ad Services Test";

    public override List<IntegrationTestResult> TestIntegration()
    {
        // The disabled state is asked first, so switched-off services give a warning even if the
        // configuration is missing.
        List<IntegrationTestResult> lines = AdServices.state == AdServices.STATE_DISABLED ? [new("Ad Services Disabled", Result.Warning)]
            : AppConfig.ads is { } ads ? cachedLocationsResults ??= [.. AdLocation.all_locations.Select(place => Check(place.keyword, ads))]
            : [new("Ads not initialized disabled", Result.Failed)];
        // Warnings do not reach the header: if in_game has no enabled ad but all other places do,
        // its line is a warning and the header still says Succeeded.
        return [new(name, GetGlobalResult(lines) == Result.Failed ? Result.Failed : Result.Succeeded), .. lines];
    }

    private static IntegrationTestResult Check(string keyword, List<AppConfigLocation> locations)
    {
        // A place that the configuration does not name counts as one with no ads, giving "Total: 0
        // Enabled: 0".
        List<AppConfigAd> ads = locations.Find(location => location.keyword == keyword)?.ad ?? [];
        int enabled = ads.Count(static ad => ad.enabled);
        // One enabled ad is enough. With three ads and none enabled, scene_banner gets a warning
        // and a place outside WARNING_LOCATIONS a failure.
        return new($"Total: {ads.Count} Enabled: {enabled}, Keyword: {keyword}", enabled > 0 ? Result.Succeeded : WARNING_LOCATIONS.Contains(keyword) ? Result.Warning : Result.Failed);
    }
}

/// <summary>Only one publisher's games may know the device's advertising identifier.</summary>
public sealed class AdvertisingIDIntegrationTest : IntegrationTest
{
    public override List<IntegrationTestResult> TestIntegration()
    {
        // The build's setting and the manifest's permission are judged separately, so one can be
        // right while the other is wrong.
        List<IntegrationTestResult> results =
        [
            Check(IsSettingEnabled("advertising_id"), "Advertising ID setting is set correctly in Generator settings",
                "It is recommended to enable Advertising ID in Generator settings for Mintwhistle games", "Advertising ID setting should be disabled in Generator settings"),
            Check(KamoTools.ContainsDataInPackage("com.google.android.gms.permission.AD_ID"), "AD_ID permission is set correctly in Android Manifest settings",
                "It is recommended to add AD_ID permission in Android Manifest for Mintwhistle games", "AD_ID permission should not be present in Android Manifest"),
        ];
        return [new(name, GetGlobalResult(results)), .. results];
    }

    private static IntegrationTestResult Check(bool hasIdentifier, string right, string missing, string forbidden)
    {
        bool mayHave = AppConfig.account == AppConfig.ACCOUNT_MINTWHISTLE;
        // Having the identifier exactly when the account may is right. Lacking it where it is
        // allowed is only a warning; having it where it is not allowed is a failure.
        return hasIdentifier == mayHave ? new(right, Result.Succeeded) : mayHave ? new(missing, Result.Warning) : new(forbidden, Result.Failed);
    }
}

/// <summary>The store takes only programs for certain versions of the system.</summary>
public sealed class AndroidApiLevelTest : IntegrationTest
{
    /// <summary>
    /// Compared as text with GeneratorConstants.ANDROID_SDK_VERSION, so a build for another level
    /// passes only once that level is listed here too.
    /// </summary>
    private static readonly IReadOnlyList<string> ALLOWED_VERSIONS = ["35"];

    public override List<IntegrationTestResult> TestIntegration() => [ALLOWED_VERSIONS.Contains(GeneratorConstants.ANDROID_SDK_VERSION)
        ? new($"Android API Level {GeneratorConstants.ANDROID_SDK_VERSION}", Result.Succeeded)
        : new($"Android SDK API (Current: {GeneratorConstants.ANDROID_SDK_VERSION}) must be one of these: {string.Join(", ", ALLOWED_VERSIONS)}", Result.Failed)];
}
