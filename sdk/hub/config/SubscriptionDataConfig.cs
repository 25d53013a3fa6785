/*
 * Chooses the hub configuration and spreads its values over the hub. The first living component
 * registers itself and starts a download, which waits for the A/B test to be decided because the
 * test's numbers go into the request. With or without an answer, Apply compares the embedded,
 * cached and downloaded copies by version, publishes the winner through the static state, passes
 * on its texts and sign-in settings and raises onLoad last. ReloadConfig and InitData go through
 * the same Apply without a call.
 */
using System.Text.Json;
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription;

/// <summary>
/// Holds the hub configuration: the best of what the program brings along, what an earlier run downloaded and what the maker's service
/// sends now. An answer that cannot be read counts as none; the next one who needs it asks again.
/// </summary>
public sealed class SubscriptionDataConfig : Component
{
    public const string CONFIG_FILE_NAME = "games_data.json";
    private const string EMBEDDED_CONFIG = "subscription_games_data", CUSTOM_TRANSLATIONS_KEY = "subscription_custom_kmc_translations_id";
    private const float TIME_OUT = 30;

    private sealed class State
    {
        public SubscriptionDataConfig? Instance;
        public readonly Signal OnLoad = new();
        public string Country = "";
        public AppInfo? AppInfo;
        public SubscriptionSettings? Settings;
        /// <summary>
        /// IsLoaded is true with a copy from anywhere, IsLoadedFromServer only after a readable
        /// answer, which also bars further downloads. IsCurrentlyLoading covers the wait for the
        /// A/B test as well as the call itself.
        /// </summary>
        public bool IsLoaded, IsLoadedFromServer, IsCurrentlyLoading;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>What testers see of it in their console.</summary>
    public Template? subscriptionTab;

    public static SubscriptionDataConfig? instance => state.Value.Instance;
    public static string country => state.Value.Country;
    // None before the first configuration is in use.
    public static AppInfo? appInfo => state.Value.AppInfo;
    public static SubscriptionSettings? settings => state.Value.Settings;
    public static bool isLoaded => state.Value.IsLoaded;
    /// <summary>The maker's service has answered in this run.</summary>
    public static bool isLoadedFromServer => state.Value.IsLoadedFromServer;
    public static bool isCurrentlyLoading => state.Value.IsCurrentlyLoading;
    public static bool showPromoPanel => true;

    /// <summary>A configuration has been taken into use.</summary>
    public static event Action onLoad { add => state.Value.OnLoad.Add(value); remove => state.Value.OnLoad.Remove(value); }

    public override void OnCreated()
    {
        // While one component lives, a newcomer removes itself before it touches the shared state
        // or starts a second load.
        if (instance.IsAlive)
        {
            Object.DestroyNow();
            return;
        }
        Transform.SetParent(null);
        Object.SurviveScenes();
        // Must come before TryLoadingConfig, which reaches LoadConfig only through the registered
        // instance.
        state.Value.Instance = this;
        if (subscriptionTab.IsAlive) DebugConsole.AddTab("Subscription", subscriptionTab);
        SubscriptionAssetLoader.ClearUnfinished();
        TryLoadingConfig();
        SDKDebug.InitDebugService(SDKDebug.ServiceName.Subscription);
    }

    /// <summary>
    /// Does nothing without a living instance, during a load or once the service has answered.
    /// After a failed attempt it asks again.
    /// </summary>
    public static void TryLoadingConfig() => instance.OrNone?.LoadConfig();

    /// <summary>Chooses and applies again, without asking the service.</summary>
    public static void ReloadConfig()
    {
        // No text is passed, so only the embedded and the cached copy compete; the service's
        // answer takes part through the file that Apply kept.
        if (instance.IsAlive && isLoadedFromServer) InitData(null);
    }

    private void LoadConfig()
    {
        if (isCurrentlyLoading || isLoadedFromServer) return;
        // Set before the wait below and not just before the call: otherwise a second request
        // during the wait would add another Send, and with it a second download.
        state.Value.IsCurrentlyLoading = true;
        if (ABTesting.state != ABTesting.STATE_INITIALIZING)
        {
            _ = Download();
            return;
        }
        KamoLogger.Log("Waiting for ab test change...");
        ABTesting.OnStateChanged += Send;

        static void Send(int news)
        {
            // Leaves at the first change, whatever the new state is, so that later changes start
            // no further download.
            ABTesting.OnStateChanged -= Send;
            _ = Download();
        }
    }

    /// <summary>
    /// Nobody awaits it, so exceptions end here in the log, and the finally block opens the way for
    /// another attempt. A missing address, a failed call and an unreadable answer all leave
    /// downloaded null; Apply still runs then, and the hub gets its embedded or cached copy.
    /// </summary>
    private static async Task Download()
    {
        try
        {
            string? address = GetAddress();
            WebCall? call = address is null ? null : await WebCall.Get(address, TIME_OUT).Send();
            SubscriptionData? downloaded = call is { Result: WebResult.Success } ? Read(call.Text, SubscriptionDataType.Downloaded) : null;
            if (downloaded is not null) KamoPulseListener.TrackKamoclubConfigLoaded(address!, (int)(Clock.RealTime * 1000));
            // The address is logged only up to the question mark, without the values of the query.
            KamoLogger.Log($"Subscription config download success: {downloaded is not null} urlLink: {address?.Split('?')[0]} ");
            // Set before Apply, because listeners of onLoad may ask for it.
            state.Value.IsLoadedFromServer = downloaded is not null;
            Apply(downloaded, call?.Text);
            // The install tracking and the silent sign-in follow only a readable answer, and only
            // after Apply has put the link and the sign-in addresses in place.
            if (downloaded is null) return;
            if (settings is { } now) KamoTools.TrackSubscriptionInstall(now.install_tracker_link);
            Authentication.SignInSilently();
        }
        catch (Exception exception) { KamoLogger.LogException(exception); }
        finally { state.Value.IsCurrentlyLoading = false; }
    }

    /// <summary>
    /// Null when the hub service has no address; Download then makes no call. The query carries the
    /// A/B test's number and variant, the reason why LoadConfig waits for them.
    /// </summary>
    private static string? GetAddress()
    {
        if (ServiceAddress.Of("hub") is not { } service) return null;
        string path = SDKDebug.IsServiceInTestMode(SDKDebug.ServiceName.Subscription) ? "api/v2/get_data_test" : "api/v2/get_data";
        string address = $"{service}{path}?bundle_id={Uri.EscapeDataString(SystemUtils.GetBundleID())}&app_version={Uri.EscapeDataString(Device.AppVersion)}"
            + $"&platform={AppConfig.PLATFORM_NAME_ANDROID}&device_language={Uri.EscapeDataString(SystemUtils.GetSystemLanguageISOCode())}"
            + $"&cl={Uri.EscapeDataString(SystemUtils.GetSystemLanguageBCPCode())}&abid={ABTesting.test_id}&abv={ABTesting.variant_id}";
        // An unset key reads as -1 and adds nothing, nor does 0; a saved 7 adds
        // "&translationsid=7".
        int translations = SavedData.GetInt(CUSTOM_TRANSLATIONS_KEY, -1);
        return translations > 0 ? $"{address}&translationsid={translations}" : address;
    }

    /// <summary>Chooses a configuration and takes it into use.</summary>
    /// <param name="downloadedConfigText">What the service sent, if anything.</param>
    public static bool InitData(string? downloadedConfigText)
    {
        Apply(Read(downloadedConfigText, SubscriptionDataType.Downloaded), downloadedConfigText);
        return true;
    }

    private static void Apply(SubscriptionData? downloaded, string? text)
    {
        SubscriptionData? embedded = Read(HubContent.Load<TextAsset>(EMBEDDED_CONFIG).OrNone?.Text, SubscriptionDataType.Embedded), cached = Read(FileWrapper.ReadKept(CacheFile), SubscriptionDataType.Cached);
        KamoLogger.Log($"Embedded config version: {embedded?.version ?? "None"}");
        KamoLogger.Log($"Cached config version: {cached?.version ?? "None"}");
        KamoLogger.Log($"Downloaded config version: {downloaded?.version ?? "None"}");
        // Keeps the text as it was sent, so testers' overrides do not reach the file. An answer of
        // equal version replaces the cached copy, an older one does not. The text cannot be null
        // here, since Read gives no data for an empty one.
        if (downloaded is not null && text!.StartsWith('{') && (cached is null || cached.Rank <= downloaded.Rank)) FileWrapper.WriteFileAsync(CacheFile, text, null);

        // The version decides, the source only between equals: of embedded 1.4, cached 1.5 and
        // downloaded 1.5 the downloaded copy is taken, but an embedded 1.6 would beat both. A
        // version that does not parse, such as "3" without a dot, ranks as 0.0 and can still win
        // when nothing better is there.
        SubscriptionData? chosen = ((SubscriptionData?[])[embedded, cached, downloaded]).OfType<SubscriptionData>().OrderBy(static data => data.Rank)
            .ThenBy(static data => data.Source).LastOrDefault();
        // What was in use before stays, and onLoad is not raised.
        if (chosen is null)
        {
            KamoLogger.LogError("There is no hub configuration at all");
            return;
        }
        State now = state.Value;
        (now.Country, now.AppInfo, now.Settings, now.IsLoaded) = (chosen.country, chosen.app_info, chosen.settings, true);
        // Changes the chosen copy in place; AppInfo and Settings are the same objects, so the
        // overrides show there too. It has to precede SubscriptionAssets.Init, which is handed
        // asset_loading_disabled with this copy.
        OverrideForTesters(chosen);
        if (chosen.translations is { } translations) SubscriptionLocalizationManager.SetUIBindings(translations);
        // Needs a fresh answer, though the copy handed over may be the embedded or cached one.
        // ReloadConfig therefore does not repeat it.
        if (downloaded is not null) SubscriptionAssets.Init(chosen);
        MoveEndpoints(chosen.firebase_endpoints);
        KamoLogger.Log($"Subscription IDs set: {chosen.app_info.bundle}");
        AuthenticationConfig.google_api_web_client_id = chosen.app_info.google_api_web_client_id;
        AuthenticationConfig.google_api_account = chosen.app_info.google_api_account;
        AuthenticationConfig.google_api_project_id = chosen.app_info.google_api_project_id;
        // Comes last, so that listeners find the state, texts and sign-in settings in place.
        now.OnLoad.Raise();
    }

    private static string CacheFile => Path.Combine(Device.FilesFolder, CONFIG_FILE_NAME);

    /// <summary>
    /// Null stands for a missing text as well as an unreadable one, so Apply treats both alike.
    /// Only JsonException is caught; other errors go on to the caller.
    /// </summary>
    private static SubscriptionData? Read(string? text, SubscriptionDataType source)
    {
        if (string.IsNullOrWhiteSpace(text)) return null;
        try
        {
            SubscriptionData? data = FieldJson.ReadWhatFits<SubscriptionData>(text.TrimStart('\uFEFF')); // some editors mark a file's beginning
            // The JSON does not carry the source; without this line each copy would count as
            // Embedded, the enum's zero value.
            data?.Source = source;
            return data;
        }
        catch (JsonException exception)
        {
            KamoLogger.LogWarning($"The {source} hub configuration cannot be read: {exception.Message}");
            return null;
        }
    }

    /// <summary>A tester's saved choices come before the service's.</summary>
    private static void OverrideForTesters(SubscriptionData data)
    {
        // Once the override is on, a choice that was never saved counts as off and does not fall
        // back to the service's value: with "subscription_override" alone set to 1, all three
        // flags below become false.
        if (!IsSet("subscription_override")) return;
        data.settings.kamojam_enabled = IsSet("subscription_kamojam_enabled");
        data.app_info.asset_loading_disabled = IsSet("subscription_asset_loading_disabled");
        data.settings.show_current_game_in_games_tab = IsSet("subscription_show_current_game_in_games_tab");

        static bool IsSet(string key) => SavedData.GetInt(key, 0) == 1;
    }

    /// <summary>
    /// The names differ on the two sides, so the pairs are matched by hand; a new endpoint needs
    /// its field and a line here. A missing address is passed on as null.
    /// </summary>
    private static void MoveEndpoints(FirebaseEndpoints to)
    {
        AuthenticationConfig.db_connector_add_device_url = to.add_device;
        AuthenticationConfig.db_connector_get_all_devices_url = to.get_all_devices;
        AuthenticationConfig.db_connector_remove_device_url = to.remove_device;
        AuthenticationConfig.google_api_refresh_access_token_url = to.refresh_google_token;
        AuthenticationConfig.db_connector_link_accounts = to.link_accounts;
        AuthenticationConfig.google_api_sign_in_url = to.sign_in_with_google;
        AuthenticationConfig.google_delete_account_url = to.delete_google_user;
        AuthenticationConfig.apple_sign_in_url = to.sign_in_with_apple;
        AuthenticationConfig.apple_delete_account_url = to.delete_apple_user;
        AuthenticationConfig.amazon_sign_in_url = to.sign_in_with_amazon;
        AuthenticationConfig.amazon_delete_account_url = to.delete_amazon_user;
        AuthenticationConfig.email_pass_sign_in_url = to.sign_in_with_email_pass;
        AuthenticationConfig.email_pass_delete_account_url = to.delete_email_pass_user;
        AuthenticationConfig.db_connector_silent_sign_in = to.silent_sign_in;
        AuthenticationConfig.db_connector_get_nonce = to.get_nonce;
        AuthenticationConfig.db_connector_aws_authentication = to.aws_authentication;
        AuthenticationConfig.db_connector_add_feedback_email = to.add_feedback_email;
        AuthenticationConfig.set_contact_by_email_consent = to.set_contact_by_email_consent;
        AuthenticationConfig.db_connector_update_omnisend_contact = to.update_omnisend_contact;
    }
}
