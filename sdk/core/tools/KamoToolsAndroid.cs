/*
 * Passes the game's requests on to the class registered under BRIDGE_CLASS, which NativeClasses
 * makes on the first lookup. Init has to come first: until it has filled nativeBridge, calls
 * through that field do nothing and queries give their fallback. Asynchronous requests return
 * nothing themselves; their answers come as JSON through SendToGamehost, which queues them with
 * MainThreadExecutor, so that KamoTools.OnReceiveNativeEvent runs on the main thread.
 */
namespace KamoKIDS.Tools;

/// <summary>Speaks with the tools library by the names of its methods. Without the library every question has its plain answer.</summary>
public sealed class KamoToolsAndroid : IKamoToolsNativeBridge
{
    public const string BRIDGE_CLASS = "com.kamokids.tools.gamehost.GamehostBridge";
    private const int WATCHDOG_TIMEOUT = 3000;

    private NativeClass? nativeBridge;

    public void Init(string _event_object_name)
    {
        nativeBridge ??= NativeClasses.Find(BRIDGE_CLASS);
        nativeBridge?.Call("setEventObjectName", _event_object_name);
        // Set before init, so that an event raised during init already has a receiver.
        // ToolsLibrary casts the argument back to Action<string>, so the delegate must have
        // exactly this type.
        nativeBridge?.Call("setEventDispatcherListener", (Action<string>)SendToGamehost);
        nativeBridge?.Call("init");
        nativeBridge?.Call("initAnrWatchdog", WATCHDOG_TIMEOUT);
    }

    /// <summary>The library calls this on its own thread.</summary>
    private static void SendToGamehost(string data) => MainThreadExecutor.Execute(() => KamoTools.OnReceiveNativeEvent(data));

    public void SetDebugMode(bool _enabled) => nativeBridge?.Call("setDebugMode", _enabled);
    public void SetValue(string key, string value) => nativeBridge?.Call("setValue", key, value);
    /// <summary>
    /// An empty answer counts as missing: with "" stored and "en" as default, the result is "en".
    /// </summary>
    public string? GetValue(string key, string? _default_value) =>
        nativeBridge?.Call<string>("getValue", key, _default_value) is { Length: > 0 } value ? value : _default_value;
    public void RemoveValue(string _key) => nativeBridge?.Call("removeValue", _key);
    public bool ContainsDataInPackage(string _data) => nativeBridge?.Call<bool>("containsDataInPackage", _data) ?? false;
    /// <summary>
    /// Looks the class up itself instead of using nativeBridge, so it also works before Init. This
    /// may load the library, and Init then gets the same instance.
    /// </summary>
    public string GetDeviceLanguage() => NativeClasses.Find(BRIDGE_CLASS)?.Call<string>("getDeviceLanguage") ?? "";
    public void RequestDeviceId() => nativeBridge?.Call("requestDeviceId");
    public void RequestInstallReferer() => nativeBridge?.Call("requestInstallReferer");
    public void TrackSubscriptionInstall(string _tracking_url) => nativeBridge?.Call("trackSubscriptionInstall", _tracking_url);
    public void TrackSubscriptionClick(string _ad_bundle_id, string _referrer) => nativeBridge?.Call("trackSubscriptionClick", _ad_bundle_id, _referrer);
    public void SetProductionAppId(string _production_app_id) => nativeBridge?.Call("setProductionAppId", _production_app_id);
    public void SetPlatformName(string _platform_name) => nativeBridge?.Call("setPlatformName", _platform_name);
    public void GetValueAsync(string _key, string? _default_value) => nativeBridge?.Call("getValueAsync", _key, _default_value);
    /// <summary>
    /// The answer is a receivedAsyncValue event with the stored text, or with an empty one when the
    /// file could not be written.
    /// </summary>
    public void SetValueAsync(string _key, string _value) => nativeBridge?.Call("setValueAsync", _key, _value);
    public void RemoveValueAsync(string _key) => nativeBridge?.Call("removeValueAsync", _key);
    public string? GetSharedStoragePath() => null;
    public string encryptAES256(string _data) => "";
    public string decryptAES256(string _data) => "";
    public string? GetInstalledAppsString() => nativeBridge?.Call<string>("getInstalledAppsString") ?? "";
    /// <summary>
    /// Call unboxes the result, so the library must return exactly an int; a boxed long would throw
    /// InvalidCastException. Without a bridge the answer is -1.
    /// </summary>
    public int GetCurrentlyUsedMemory() => nativeBridge?.Call<int>("getCurrentlyUsedMemory") ?? -1;
    public int GetTotalAvailableMemory() => nativeBridge?.Call<int>("getTotalAvailableMemory") ?? -1;
    public string? GetSharedPrefsValue(string _key) => null;
    /// <summary>
    /// Null means that there is no bridge; a library without a matching record answers "[]".
    /// </summary>
    public string? GetInstallTrackerByTarget(string _target) => nativeBridge?.Call<string>("getInstallTrackerByTarget", _target);
    public void SaveInstallTracker(InstallTrackerData _data) => nativeBridge?.Call("saveInstallTrackerData", _data.ToJson());
    public void RemoveInstallTackerByTarget(string _target) => nativeBridge?.Call("removeInstallTrackerByTarget", _target);
    public void RemoveInstallTackerBySource(string _source) => nativeBridge?.Call("removeInstallTrackerBySource", _source);
    public void RemoveInstallTackerOlderThan(long _time) => nativeBridge?.Call("removeInstallTrackerOlderThan", _time);
}
