/*
 * Settles which configuration a run goes by and hands it out through static properties. Init reads
 * the kept download, or the embedded text where no kept one can be read, and then asks the first
 * host. Update watches the one running request each frame, and TryNext moves on when it fails. A
 * good answer, or the known data after the last host, goes through Apply, which puts it in place,
 * lets ABTesting and PrivacySettings use it and then tells the listeners. Data can therefore be
 * present while state is still STATE_LOADING.
 */
using System.Security;
using System.Text.Json;
using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>
/// The settings that the maker's service gives this program: downloaded at each start from one of two hosts. Until one answers, the
/// last download holds, else what the program brings along. The game never waits for them.
/// </summary>
public static class AppConfig
{
    public const string PLATFORM_NAME_ANDROID = "android";
    public const string BUNDLE_ID_POSTFIX_FREE = ".free", BUNDLE_ID_POSTFIX_FULL = ".full";
    public const int ACCOUNT_KAMOKIDS = 0, ACCOUNT_HOLLOW_PINE = 1, ACCOUNT_QUARRYTOYS = 2, ACCOUNT_MINTWHISTLE = 3;
    public const int STATE_LOADING = 0, STATE_LOADED = 1, STATE_FAILED = 2, STATE_DISABLED = 3;
    private const string CONFIG_FILE_NAME_JSON = "app_config.json", CONFIG_FILE_NAME_XML = "app_config.xml";
    private const string CONFIG_FILE_NAME_ANDROID = "core/app_config.android";
    private const string UNKNOWN_COUNTRY = "XX";
    /// <summary>Seconds for one host, and between two rounds of trying.</summary>
    private const double CONFIG_LOAD_TIMEOUT = 30, RETRY_PAUSE = 30;

    /// <summary>Games of the last account that carry the first one's name.</summary>
    private static readonly string[] mintwhistleGames = ["com.kamokids.app.hoblinkeeper", "com.kamokids.app.snugglepuffs", "com.kamokids.app.plumkinsranch"];

    private sealed class State
    {
        public AppConfigData? Data;
        public string PlatformName = PLATFORM_NAME_ANDROID, ProductionAppId = GeneratorConstants.PRODUCTION_APP_ID, BundleIdPostfix = BUNDLE_ID_POSTFIX_FREE;
        public int Account, Phase = STATE_LOADING, UrlIndex;
        public bool UsesEmbedded, IsApplying;
        public double LoadTime, RetryTimeout, LoadStart;
        /// <summary>
        /// Set only while a request is being watched; Update clears it before it applies an answer
        /// or goes to the next host.
        /// </summary>
        public WebCall? Loader;
        public List<string> Urls = [];
        public Action<int>? OnStateChanged;
        public Action? OnConfigInitialized;
    }

    private static readonly PerRun<State> current = new();

    // There from the start, before any host has answered; none only where all that was kept or brought along is damaged.
    public static AppConfigInfo? info => current.Value.Data?.info;
    public static List<AppConfigLocation>? ads => current.Value.Data?.ads;
    public static AppConfigSettings? settings => current.Value.Data?.settings;
    public static List<AppConfigAdNetwork>? ad_networks => current.Value.Data?.ad_networks;

    public static string platform_name => current.Value.PlatformName;
    /// <summary>
    /// The built-in number until Apply replaces it with the one in the configuration; UseLastKnown
    /// alone does not change it.
    /// </summary>
    public static string production_app_id => current.Value.ProductionAppId;
    /// <summary>What the maker's other services call this program.</summary>
    public static string app_id => GeneratorConstants.APP_ID;
    public static string bundle_id_postfix => current.Value.BundleIdPostfix;
    /// <summary>The publisher for whom this program is built.</summary>
    public static int account => current.Value.Account;
    public static bool using_embedded_config => current.Value.UsesEmbedded;
    public static bool initializing_app_config_data => current.Value.IsApplying;

    /// <summary>Loaded once it is settled which configuration this start goes by.</summary>
    public static int state
    {
        get => current.Value.Phase;
        private set
        {
            // Phase begins as STATE_LOADING, so the first request of a run raises no event.
            if (current.Value.Phase == value) return;
            current.Value.Phase = value;
            Tell(current.Value.OnStateChanged, value);
        }
    }

    public static event Action<int> OnStateChanged
    {
        add => current.Value.OnStateChanged += value;
        remove => current.Value.OnStateChanged -= value;
    }

    /// <summary>A configuration has been taken into use.</summary>
    public static event Action OnConfigInitialized
    {
        add => current.Value.OnConfigInitialized += value;
        remove => current.Value.OnConfigInitialized -= value;
    }

    public static void Init()
    {
        State now = current.Value;
        // Must come before the addresses are built, since GetConfigUrlWithParameters reads
        // platform_name.
        now.PlatformName = PlatformUtils.GetCurrentPlatformName(PLATFORM_NAME_ANDROID);
        string id = SystemUtils.GetBundleID();
        now.Account = GetCurrentAppAcount(id);
        // The postfix keeps its dot: an id ending in "app.full" gives ".full". An id without a dot
        // leaves the default, ".free".
        if (id.LastIndexOf('.') is >= 0 and int dot)
        {
            now.BundleIdPostfix = id[dot..];
            KamoLogger.Log($"Bundle ID postfix: {now.BundleIdPostfix}");
        }
        // Hosts without an address drop out. If none is left, StartRound goes straight on to the
        // known data, within Init.
        now.Urls = [.. ((string?[])[ServiceAddress.Of("config"), ServiceAddress.Of("config2")]).OfType<string>().Select(GetConfigUrlWithParameters)];
        now.LoadStart = Clock.RealTime;
        // Has to precede StartRound, which may apply Data at once when there is no host to ask.
        UseLastKnown();
        StartRound();
    }

    /// <summary>Nobody waits for a host to know whether there are ads, and what is allowed.</summary>
    private static void UseLastKnown()
    {
        State now = current.Value;
        now.Data = FileWrapper.ReadKept(Path.Combine(Device.FilesFolder, CONFIG_FILE_NAME_JSON)) is { } cached ? Read(cached) : null;
        // Also true when a kept file exists but could not be read.
        now.UsesEmbedded = now.Data is null;
        if (now.UsesEmbedded && Assets.Load<TextAsset>(CONFIG_FILE_NAME_ANDROID) is { } embedded) now.Data = Read(embedded.Text);
        PrivacySettings.ReadPrivacySettings();
    }

    /// <summary>
    /// The listed games are tested first because they too begin with "com.kamokids.app" and would
    /// otherwise count as ACCOUNT_KAMOKIDS. An id that fits nothing falls back to that account.
    /// </summary>
    public static int GetCurrentAppAcount(string _bundle_id) =>
        mintwhistleGames.Contains(_bundle_id) ? ACCOUNT_MINTWHISTLE
        : _bundle_id.StartsWith("com.kamokids.app", StringComparison.Ordinal) ? ACCOUNT_KAMOKIDS
        : _bundle_id.StartsWith("com.hollowpine", StringComparison.Ordinal) ? ACCOUNT_HOLLOW_PINE
        : _bundle_id.StartsWith("com.quarrytoys", StringComparison.Ordinal) ? ACCOUNT_QUARRYTOYS
        : _bundle_id.StartsWith("games.mintwhistle", StringComparison.Ordinal) ? ACCOUNT_MINTWHISTLE
        : ACCOUNT_KAMOKIDS;

    public static string GetConfigUrlWithParameters(string _configUrl)
    {
        string url = $"{_configUrl}{SystemUtils.GetBundleID()}.{platform_name}.json?lang={SystemUtils.GetSystemLanguageISOCode()}&cl={SystemUtils.GetSystemLanguageBCPCode()}";
        // "0" means that there is no number to send. Init builds the addresses before any Apply,
        // so they carry the built-in number for the whole run.
        return production_app_id == "0" ? url : $"{url}&production_app_id={production_app_id}";
    }

    /// <summary>Once a frame, by the SDK's root.</summary>
    internal static void Update()
    {
        State now = current.Value;
        double passed = TimeUtils.CappedUnscaledDeltaTime;
        // Only a run without any data gets here, since TryNext sets STATE_FAILED in no other case.
        // With known data, the hosts are not asked again in this run.
        if (state == STATE_FAILED && (now.RetryTimeout -= passed) <= 0) StartRound();
        if (state != STATE_LOADING || now.IsApplying || now.Loader is not { } loader) return;

        now.LoadTime += passed;
        // Looked at before the time limit, so an answer found in the very frame that reaches 30
        // seconds still counts.
        if (loader.Result == WebResult.Success)
        {
            string address = now.Urls[now.UrlIndex], text = loader.Text;
            now.Loader = null;
            // An answer that cannot be read counts as a failed host and is not written to disk, so
            // the last good copy stays.
            if (Read(text) is not { } answer) TryNext();
            else
            {
                now.UsesEmbedded = false;
                Apply(answer);
                // Comes after Apply because the XML file takes production_app_id from the state
                // that Apply has just set. The JSON file gets the host's text as it came.
                WriteConfigToFile(text);
                KamoLogger.Log($"Config loaded from: {address}");
                LogConfigInitData(address);
            }
        }
        else if (loader.IsDone || now.LoadTime >= CONFIG_LOAD_TIMEOUT || !Device.IsOnline)
        {
            // Reached on an error, after 30 seconds, or at once when the device is offline. Two
            // silent hosts thus hold up the decision for about a minute.
            loader.Abort();
            now.Loader = null;
            TryNext();
        }
    }

    private static void StartRound()
    {
        // TryNext counts up before it looks, so -1 leads to the first host. It also keeps the
        // failure message out of the log, as nothing has been tried yet.
        current.Value.UrlIndex = -1;
        TryNext();
    }

    /// <summary>The next host; after the last one this start goes by what is known already. Where nothing is, it tries again after a pause.</summary>
    private static void TryNext()
    {
        State now = current.Value;
        if (now.UrlIndex >= 0) KamoLogger.Log("Config failed to load");
        if (++now.UrlIndex < now.Urls.Count)
        {
            state = STATE_LOADING;
            now.LoadTime = 0;
            KamoLogger.Log($"Loading config: {now.Urls[now.UrlIndex]}");
            now.Loader = WebCall.Get(now.Urls[now.UrlIndex]);
            _ = now.Loader.Send();
            return;
        }
        if (now.Data is not { } known)
        {
            // Set before the state, so that a listener told of the failure finds the pause already
            // running.
            now.RetryTimeout = RETRY_PAUSE;
            state = STATE_FAILED;
            return;
        }
        string source = now.UsesEmbedded ? "embedded" : "cached";
        // The country in the embedded text is not the player's, so it is overwritten. A kept
        // download retains the country of its last answer.
        if (now.UsesEmbedded) known.info.country = UNKNOWN_COUNTRY;
        Apply(known);
        KamoLogger.Log($"Config loaded from: {source}");
        LogConfigInitData(source);
    }

    private static AppConfigData? Read(string text)
    {
        // Turns away whatever is not a JSON object, such as an HTML error page or an empty answer,
        // without an exception. Leading blanks are refused as well.
        if (!text.StartsWith('{')) return null;
        try { return FieldJson.ReadWhatFits<AppConfigData>(text); }
        catch (JsonException exception)
        {
            KamoLogger.Log($"AppConfig: Failed to initialize AppConfig with error: {exception.Message}");
            return null;
        }
    }

    /// <summary>This start goes by it: whoever has waited for that hears it.</summary>
    private static void Apply(AppConfigData read)
    {
        State now = current.Value;
        (now.Data, now.ProductionAppId, now.IsApplying) = (read, read.info.production_app_id, true);
        try
        {
            // The data is already in place, as AssignTest reads the tests and the country through
            // AppConfig. It runs before the listeners, so they find the player's test settled.
            ABTesting.AssignTest();
            PrivacySettings.Init();
            foreach (Delegate listener in now.OnConfigInitialized?.GetInvocationList() ?? [])
            {
                // Each listener is called on its own, so one that throws is logged and the rest
                // still hear the news.
                try { ((Action)listener)(); }
                catch (Exception exception) { KamoLogger.LogException(exception); }
            }
        }
        finally { now.IsApplying = false; }
        KamoLogger.Log($"Config loaded: {read.info.bundle_id}");
        KamoLogger.Log($"App config rewarded_ads_enabled: {read.settings.rewarded_ads_enabled}");
        KamoLogger.Log($"App config interstitial_ads_enabled: {read.settings.interstitial_ads_enabled}");
        // Comes last: whoever hears STATE_LOADED finds initializing_app_config_data false again
        // and the OnConfigInitialized listeners served.
        state = STATE_LOADED;
    }

    private static void WriteConfigToFile(string data)
    {
        FileWrapper.WriteFileAsync(Path.Combine(Device.FilesFolder, CONFIG_FILE_NAME_JSON), data, null);
        FileWrapper.WriteFileAsync(Path.Combine(Device.FilesFolder, CONFIG_FILE_NAME_XML), GenerateAppConfigXML(), null);
    }

    /// <summary>For the maker's native libraries, which read the number from here.</summary>
    private static string GenerateAppConfigXML() =>
        $"<?xml version=\"1.0\" encoding=\"utf-8\"?><data><settings><production_app_id>{SecurityElement.Escape(production_app_id)}</production_app_id></settings></data>";

    /// <summary>
    /// Milliseconds since Init, with failed hosts and pauses included: 1.25 seconds are sent as
    /// 1250.
    /// </summary>
    private static void LogConfigInitData(string source) =>
        KamoPulseListener.TrackConfigLoaded(source, (int)((Clock.RealTime - current.Value.LoadStart) * 1000));

    private static void Tell(Action<int>? listeners, int news)
    {
        // A null event, with nobody listening, becomes an empty list.
        foreach (Delegate listener in listeners?.GetInvocationList() ?? [])
        {
            try { ((Action<int>)listener)(news); }
            catch (Exception exception) { KamoLogger.LogException(exception); }
        }
    }
}
