/*
 * Carries calls to the native library and its reports back. InitNativeBridge finds the library and
 * registers the event names, then Init starts it and releases the calls that wait. Calls made too
 * early are treated in three ways: settings go out as soon as the library is found, ad calls are
 * dropped until Init, and filter and campaign calls are held until Init. Reports come in through
 * SendMessage, which moves to the main thread, turns the name back into an event id and raises
 * Received. The library, the flag and the handlers share one State, reached through PerRun.
 */
using KamoKIDS.Tools;

namespace KamoKIDS.Ads;

/// <summary>
/// The way to the library with the maker's own ads, which is called by the names of its methods. Without the library nothing happens,
/// and every question has its plain answer.
/// </summary>
public static class KamoAds
{
    /// <summary>
    /// The names by which the two sides find each other: InitNativeBridge looks up the class, and
    /// Register hands the object name over ahead of the event names.
    /// </summary>
    public const string ANDROID_NATIVE_BRIDGE_CLASS = "com.kamokids.gamehost.GamehostBridge", KAMO_ADS_OBJECT_NAME = "KamoKIDS";

    private sealed class State
    {
        public NativeClass? Library;
        public bool IsInitialized;
        /// <summary>
        /// Completed by Init and awaited by CallLater, so a call made before the start is held
        /// rather than lost.
        /// </summary>
        public readonly TaskCompletionSource<bool> Initialization = new();
        public Action<KamoAdsEvent>? Received;
    }

    private static readonly PerRun<State> state = new();

    public static bool is_initialized => state.Value.IsInitialized;

    /// <summary>What the library reports, on the main thread.</summary>
    public static event Action<KamoAdsEvent> Received
    {
        add => state.Value.Received += value;
        remove => state.Value.Received -= value;
    }

    // ---- start

    /// <summary>Finds the library and tells it by which names it is to report.</summary>
    public static void InitNativeBridge()
    {
        // Must come before the registrations: Call does nothing while Library is null, so names
        // sent earlier would not arrive.
        state.Value.Library = NativeClasses.Find(ANDROID_NATIVE_BRIDGE_CLASS);
        // The number counts consecutive EventId values from the given first one, so 7 takes
        // INTERSTITIAL_LOADED and the six values after it. Inserting or reordering enum members
        // therefore changes which names go out, and in which places.
        Register("setStaticEvents", KamoAdsEvent.EventId.INTERSTITIAL_LOADED, 7);
        Register("setVideoInterstitialEvents", KamoAdsEvent.EventId.INTERSTITIAL_VIDEO_LOADED, 8);
        Register("setVideoEvents", KamoAdsEvent.EventId.REWARDED_VIDEO_LOADED, 8);
        Register("setPlayableEvents", KamoAdsEvent.EventId.PLAYABLE_LOADED, 8);
        Register("setPanelEvents", KamoAdsEvent.EventId.PANEL_LOADED, 5);
        Register("setProductionAppIdRequest", KamoAdsEvent.EventId.PODUCTION_APP_ID_REQUEST, 1);
        Register("setConversionModelUpdate", KamoAdsEvent.EventId.CONVERSION_MODEL_UPDATE, 1);
        Register("setLoggedMessageEvent", KamoAdsEvent.EventId.LOGGED_MESSAGE, 1);
    }

    /// <summary>
    /// Sends the object name and then one name for each event, so a count of 5 makes six arguments.
    /// NameOf turns PANEL_LOADED into OnPanelLoadedCallback and writes NOFILL as NoFill. A value
    /// without an enum member would be named by its digits, such as On12Callback.
    /// </summary>
    private static void Register(string method, KamoAdsEvent.EventId first, int count) =>
        Call(method, [KAMO_ADS_OBJECT_NAME, .. Enumerable.Range((int)first, count).Select(static id => NameOf((KamoAdsEvent.EventId)id))]);

    /// <summary>The name under which the library sends an event.</summary>
    public static string NameOf(KamoAdsEvent.EventId id) => id switch
    {
        KamoAdsEvent.EventId.PODUCTION_APP_ID_REQUEST => "RequestProductionAppId",
        KamoAdsEvent.EventId.LOGGED_MESSAGE => "OnLoggedNativeMessageCallback",
        _ => $"On{string.Concat($"{id}".Replace("NOFILL", "NO_FILL", StringComparison.Ordinal).Split('_').Select(static word => word[0] + word[1..].ToLowerInvariant()))}Callback",
    };

    /// <summary>The library calls this, on any thread.</summary>
    public static void SendMessage(string method, string message) => MainThreadExecutor.Execute(() =>
    {
        // Finds the id by running NameOf over the whole enum, so registering and receiving follow
        // the same naming rule. A name that matches nothing raises no event, and neither does
        // RequestProductionAppId.
        foreach (KamoAdsEvent.EventId id in Enum.GetValues<KamoAdsEvent.EventId>())
            if (id != KamoAdsEvent.EventId.PODUCTION_APP_ID_REQUEST && NameOf(id) == method) state.Value.Received?.Invoke(new KamoAdsEvent(id, message));
    });

    public static void Init()
    {
        State now = state.Value;
        // A second start must stop here, because SetResult throws on a task that is already
        // completed.
        if (now.IsInitialized) return;
        Call("init");
        // Set before SetResult, since waiting calls may continue inside it and should find
        // is_initialized true. If the library's init throws, neither step is reached and Init can
        // be tried again.
        now.IsInitialized = true;
        now.Initialization.SetResult(true);
    }

    /// <summary>
    /// Without a library the call is skipped and the caller gets no sign of it.
    /// </summary>
    private static void Call(string method, params object?[] arguments) => state.Value.Library?.Call(method, arguments);

    /// <summary>
    /// An ad call before Init is lost, not kept for later as in CallLater, so the caller has to ask
    /// again.
    /// </summary>
    private static void CallForAd(string method, params object?[] arguments)
    {
        if (is_initialized) Call(method, arguments);
    }

    // ---- settings

    public static void SetDebugMode(bool _state) => Call("setDebugMode", _state);
    /// <summary>
    /// The settings do not wait for Init, but InitNativeBridge must have run or they are skipped.
    /// The quoted names are looked up at run time, so the compiler does not notice a misspelt one.
    /// </summary>
    public static void SetCacheIdleTimeout(int _limit) => Call("setCacheIdleTimeout", _limit);
    public static void SetCacheFailedTimeout(int _limit) => Call("setCacheFailedTimeout", _limit);
    public static void SetCacheHandleTimeout(int _limit) => Call("setCacheHandleTimeout", _limit);
    public static void SetConnectionTimeout(int _limit) => Call("setConnectionTimeout", _limit);
    public static void SetVastUrl(string _url) => Call("setVastUrl", _url);
    public static void SetCacheStaticLimit(int _limit) => Call("setCacheStaticLimit", _limit);
    public static void SetCacheVideoLimit(int _limit) => Call("setCacheVideoLimit", _limit);
    public static void SetCachePanelLimit(int _limit) => Call("setCachePanelLimit", _limit);
    public static void SetCachedAdsQueueLimit(int _limit) => Call("setCachedAdsQueueLimit", _limit);
    public static void SetAutoCacheStaticState(bool _state) => Call("setAutoCacheStaticState", _state);
    public static void SetAutoCacheVideoState(bool _state) => Call("setAutoCacheVideoState", _state);
    public static void SetAutoCachePanelState(bool _state) => Call("setAutoCachePanelState", _state);
    public static void SetCachedAdsQueueState(bool _state) => Call("setCachedAdsQueueState", _state);
    public static void InterstitialVideoDuration(int _duration) => Call("interstitialVideoDuration", _duration);
    public static void SetCloseableVideo(bool _state) => Call("setCloseableVideo", _state);
    public static void SetCampaignCappingState(bool _state) => Call("setCampaignCappingState", _state);
    public static void SetCreativeCappingState(bool _state) => Call("setCreativeCappingState", _state);
    public static void SetGameCappingState(bool _state) => Call("setGameCappingState", _state);
    public static void SetCampaignInRowCappingState(bool _state) => Call("setCampaignInRowCappingState", _state);
    public static void SetCreativeInRowCappingState(bool _state) => Call("setCreativeInRowCappingState", _state);
    public static void SetGameInRowCappingState(bool _state) => Call("setGameInRowCappingState", _state);
    public static void SetCampaignMaxLoadsCappingState(bool _state) => Call("setCampaignMaxLoadsCappingState", _state);
    public static void SetCreativeMaxLoadsCappingState(bool _state) => Call("setCreativeMaxLoadsCappingState", _state);
    public static void SetGameMaxLoadsCappingState(bool _state) => Call("setGameMaxLoadsCappingState", _state);
    public static void SetCampaignsCappedByAdType(bool _state) => Call("setCampaignsCappedByAdType", _state);
    public static void SetCreativeCappedByAdType(bool _state) => Call("setCreativeCappedByAdType", _state);
    public static void SetGamesCappedByAdType(bool _state) => Call("setGamesCappedByAdType", _state);
    public static void SetCampaignsInRowLimit(int _limit) => Call("setCampaignsInRowLimit", _limit);
    public static void SetCreativeInRowLimit(int _limit) => Call("setCreativeInRowLimit", _limit);
    public static void SetGameInRowLimit(int _limit) => Call("setGameInRowLimit", _limit);
    public static void SetCappingPerCampaign(int _limit) => Call("setCappingPerCampaign", _limit);
    public static void SetCappingPerCreative(int _limit) => Call("setCappingPerCreative", _limit);
    public static void SetCappingPerGame(int _limit) => Call("setCappingPerGame", _limit);
    /// <summary>
    /// The library is asked for setInstallAppTracking, which differs from the C# name; keep the
    /// string when renaming the method.
    /// </summary>
    public static void SetInstalledAppTracking(bool _value) => Call("setInstallAppTracking", _value);
    public static void SetInstallTrackingUrl(string _tracking_url) => Call("setInstallTrackingUrl", _tracking_url);
    public static void SetSingularEnabled(bool _enabled) => Call("setSingularEnabled", _enabled);

    // ---- ads, once it is initialised

    public static void LoadInterstitial() => CallForAd("loadInterstitial");
    public static void ShowInterstitial() => CallForAd("showInterstitial");
    public static void ShowCachedInterstitial() => CallForAd("showCachedInterstitial");
    public static void LoadInterstitialVideo() => CallForAd("loadInterstitialVideo");
    public static void ShowInterstitialVideo() => CallForAd("showInterstitialVideo");
    public static void ShowCachedInterstitialVideo() => CallForAd("showCachedInterstitialVideo");
    public static void LoadRewardedVideo() => CallForAd("loadRewardedVideo");
    public static void ShowRewardedVideo() => CallForAd("showRewardedVideo");
    public static void ShowCachedRewardedVideo() => CallForAd("showCachedRewardedVideo");
    public static void LoadPlayable() => CallForAd("loadPlayable");
    public static void ShowPlayable() => CallForAd("showPlayable");
    public static void ShowCachedPlayable() => CallForAd("showCachedPlayable");
    public static void LoadPanel() => CallForAd("loadPanel");
    /// <summary>
    /// The offset is read at the moment of the call, so a later change of AdServices.panel_offset
    /// takes a new ShowPanel to reach the library.
    /// </summary>
    public static void ShowPanel(bool _animated) => CallForAd("showPanel", _animated, AdServices.panel_offset);
    public static void HidePanel(bool _animated) => CallForAd("hidePanel", _animated);

    // ---- what is advertised. These wait until the library is initialised.

    public static void AddFilter(string _filter) => _ = CallLater("addFilter", _filter);
    public static void RemoveFilter(string _filter) => _ = CallLater("removeFilter", _filter);
    public static void SetTargetAdCampaign(string _campaign_id) => _ = CallLater("setTargetAdCampaign", _campaign_id);
    /// <summary>
    /// Without a library, or when it answers null, the list is empty. The cast expects an array of
    /// strings; another type throws where the task is awaited.
    /// </summary>
    public static async Task<IReadOnlyList<string>> GetFilters() => (string[]?)await CallLater("getFilters") ?? [];
    public static async Task<string> GetTargetAdCampaign() => (string?)await CallLater("getTargetAdCampaign") ?? "";

    private static async Task<object?> CallLater(string method, params object?[] arguments)
    {
        // Once Init has run, this passes without a pause and the library is called before
        // CallLater returns, which keeps a change and the reading that follows it in order.
        // Library is read after the wait, so one found in the meantime is used.
        await state.Value.Initialization.Task;
        return state.Value.Library?.Call(method, arguments);
    }

    /// <summary>
    /// Does not wait for Init. The result is null when there is no library, and also when
    /// ConversionModel.Read cannot parse the text.
    /// </summary>
    public static ConversionModel? GetConversionModel() => ConversionModel.Read(state.Value.Library?.Call<string>("getConversionModelJson"));
}

/// <summary>The versions of the house ads' package and of what it is built on.</summary>
public sealed class KamoAdsPackageVersions : IOnPackageVersionAdd
{
    /// <summary>
    /// Only listed in the debug console; nothing here compares them with the library that
    /// InitNativeBridge finds.
    /// </summary>
    private static readonly PackageVersion[] packageVersions =
        [new("KamoKIDS KamoAds", "2.1.24", new DateOnly(2026, 4, 16)), new("Google Exoplayer SDK", "2.12.1"), new("Android GIF Drawable", "1.2.24")];

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}
