using System.Security.Cryptography;
using System.Text.Json;
using KamoKIDS.Cryptography;
using KamoKIDS.Tools;
using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>The only door to the maker's tools library: the device, the store's referrer, and the values that the maker's games share.</summary>
[StepOrder(-900)]
public sealed class KamoTools : Component
{
    private const string EVENT_ON_RECEIVED_DEVICE_APP_SET_ID = "receivedDeviceAppSetId", EVENT_ON_RECEIVED_INSTALL_REFERER = "receivedInstallReferer",
        EVENT_ON_RECEIVED_VALUE_ASYNC = "receivedAsyncValue", EVENT_ON_RECEIVED_ANR = "receivedANR";
    private const int INSTALL_RECORD_LIFETIME = 72 * 3600; // seconds

    private sealed class State
    {
        public readonly IKamoToolsNativeBridge Tools = new KamoToolsAndroid();
        public readonly AES Aes = new();
        public KamoTools? Instance;
        public bool IsInitialized;
        public Action<string>? OnReceivedDeviceAppSetId, OnReceivedANR;
        public Action<InstallRefererData>? OnReceivedInstallReferer;
        /// <summary>The last piece of work on each shared value.</summary>
        public readonly Dictionary<string, Task> PendingOperations = [];
        /// <summary>Who waits for the library's answer, by operation and encrypted key.</summary>
        public readonly Dictionary<(string? Operation, string? Key), TaskCompletionSource<string>> Awaited = [];
    }

    private static readonly PerRun<State> state = new();

    private static IKamoToolsNativeBridge Tools => state.Value.Tools;

    public static KamoTools? instance => state.Value.Instance;

    public static event Action<string> onReceivedDeviceAppSetId
    {
        add => state.Value.OnReceivedDeviceAppSetId += value;
        remove => state.Value.OnReceivedDeviceAppSetId -= value;
    }

    /// <summary>The library found that the program stopped answering.</summary>
    public static event Action<string> onReceivedANR
    {
        add => state.Value.OnReceivedANR += value;
        remove => state.Value.OnReceivedANR -= value;
    }

    public static event Action<InstallRefererData> onReceivedInstallReferer
    {
        add => state.Value.OnReceivedInstallReferer += value;
        remove => state.Value.OnReceivedInstallReferer -= value;
    }

    public override void OnCreated()
    {
        if (instance.IsAlive)
        {
            if (instance.Object != Object) Object.Destroy();
            return;
        }
        state.Value.Instance = this;
        if (!state.Value.IsInitialized)
        {
            Tools.Init(Name);
            Tools.SetPlatformName(PlatformUtils.GetCurrentPlatformName(AppConfig.PLATFORM_NAME_ANDROID));
            Tools.SetProductionAppId(AppConfig.production_app_id);
            state.Value.IsInitialized = true;
        }
        ReportInstall();
        Transform.SetParent(null);
        Object.SurviveScenes();
    }

    public override void OnStarted()
    {
        SDKDebug.InitDebugService(SDKDebug.ServiceName.KamoTools);
        if (SDKDebug.IsServiceInTestMode(SDKDebug.ServiceName.KamoTools)) SetDebugMode(true);
    }

    // ---- the device

    public static void SetDebugMode(bool _enabled) => Tools.SetDebugMode(_enabled);
    public static void RequestDeviceId() => Tools.RequestDeviceId();
    public static string GetDeviceLanguage() => Tools.GetDeviceLanguage();
    /// <summary>In megabytes, -1 when nobody knows.</summary>
    public static int GetCurrentlyUsedMemory() => Tools.GetCurrentlyUsedMemory();
    public static int GetTotalAvailableMemory() => Tools.GetTotalAvailableMemory();
    public static string? GetSharedStoragePath() => Tools.GetSharedStoragePath();
    /// <summary>Whether the program's package holds this text, such as the name of a permission.</summary>
    public static bool ContainsDataInPackage(string _data) => Tools.ContainsDataInPackage(_data);
    public static string? GetInstalledAppsString() => Tools.GetInstalledAppsString();
    public static void TrackSubscriptionInstall(string _tracking_url) => Tools.TrackSubscriptionInstall(_tracking_url);
    public static void TrackSubscriptionClick(string _ad_bundle_id, string _referrer) => Tools.TrackSubscriptionClick(_ad_bundle_id, _referrer);

    /// <summary>Answers at once when the store said it in an earlier run.</summary>
    public static void RequestInstallReferer()
    {
        if (InstallRefererData.TryGetFromSavedData(out InstallRefererData? known)) state.Value.OnReceivedInstallReferer?.Invoke(known!);
        else Tools.RequestInstallReferer();
    }

    // ---- values that the maker's games share

    public static void SetValue(string key, string value) => Tools.SetValue(state.Value.Aes.Encrypt(key), state.Value.Aes.Encrypt(value));

    public static string GetValue(string key, string _default_value) =>
        Tools.GetValue(state.Value.Aes.Encrypt(key), null) is { } cipher ? Decrypt(cipher, _default_value) : _default_value;

    public static void RemoveValue(string _key) => Tools.RemoveValue(state.Value.Aes.Encrypt(_key));

    /// <summary>Work on one key runs in the order asked for.</summary>
    public static void GetValueAsync(string _key, Action<string> _callback, string _default_value) => Queue(_key, async key =>
    {
        string cipher = await Ask(KamoToolsAsyncData.EVENT_GET, key, () => Tools.GetValueAsync(key, null));
        _callback(cipher.Length == 0 ? _default_value : await MainThread.RunBeside(() => Decrypt(cipher, _default_value)));
    });

    /// <param name="_callback">Told true once the library has stored it, false when it could not.</param>
    public static void SetValueAsync(string _key, string _value, Action<bool>? _callback = null) => Queue(_key, async key =>
    {
        AES aes = state.Value.Aes;
        string value = await MainThread.RunBeside(() => aes.Encrypt(_value));
        string stored = await Ask(KamoToolsAsyncData.EVENT_SET, key, () => Tools.SetValueAsync(key, value));
        _callback?.Invoke(stored == value);
    });

    private static void Queue(string key, Func<string, Task> work)
    {
        Dictionary<string, Task> pending = state.Value.PendingOperations;
        pending[key] = Work(pending.GetValueOrDefault(key, Task.CompletedTask));

        async Task Work(Task before)
        {
            await before;
            AES aes = state.Value.Aes;
            try { await work(await MainThread.RunBeside(() => aes.Encrypt(key))); }
            catch (Exception exception) { KamoLogger.LogException(exception); }
        }
    }

    private static Task<string> Ask(string operation, string key, Action request)
    {
        TaskCompletionSource<string> answer = state.Value.Awaited[(operation, key)] = new();
        request();
        return answer.Task;
    }

    private static string Decrypt(string cipher, string otherwise)
    {
        try { return state.Value.Aes.Decrypt(cipher); }
        catch (Exception exception) when (exception is FormatException or CryptographicException) { return otherwise; }
    }

    // ---- install records

    public static void SaveInstallTracker(InstallTrackerData _data) => Tools.SaveInstallTracker(_data);

    public static List<InstallTrackerData>? GetInstallTrackerByTarget(string _target) =>
        Tools.GetInstallTrackerByTarget(_target) is { Length: > 0 } text ? FieldJson.Read<List<InstallTrackerData>>(text) : null;

    public static void RemoveInstallTackerByTarget(string _target) => Tools.RemoveInstallTackerByTarget(_target);
    public static void RemoveInstallTackerBySource(string _source) => Tools.RemoveInstallTackerBySource(_source);
    public static void RemoveInstallTackerOlderThan(long _time) => Tools.RemoveInstallTackerOlderThan(_time);

    /// <summary>In the very first run: tells from which of the maker's games the player came.</summary>
    private static void ReportInstall()
    {
        if (!SavedData.first_run) return;
        RemoveInstallTackerOlderThan(new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds() - INSTALL_RECORD_LIFETIME);
        if (GetInstallTrackerByTarget(SystemUtils.GetBundleID()) is [InstallTrackerData first, ..]) KamoPulseListener.TrackInstall(first);
        RemoveInstallTackerByTarget(SystemUtils.GetBundleID());
    }

    // ---- news from the library

    /// <summary>On the main thread: one piece of news as JSON.</summary>
    public static void OnReceiveNativeEvent(string? _key_value_pair)
    {
        if (string.IsNullOrEmpty(_key_value_pair)) return;
        KamoToolsEventData? news;
        try { news = FieldJson.Read<KamoToolsEventData>(_key_value_pair); }
        catch (JsonException exception)
        {
            KamoLogger.LogError($"The tools library said something unreadable: {exception.Message}");
            return;
        }
        if (news?.key is { } key) TryInvokeEvent(key, news.value);
    }

    public static void TryInvokeEvent(string _event_key, string? _event_value)
    {
        State now = state.Value;
        try
        {
            switch (_event_key)
            {
                case EVENT_ON_RECEIVED_DEVICE_APP_SET_ID:
                    now.OnReceivedDeviceAppSetId?.Invoke(_event_value ?? "");
                    break;
                case EVENT_ON_RECEIVED_INSTALL_REFERER:
                    InstallRefererData referer = new(_event_value);
                    now.OnReceivedInstallReferer?.Invoke(referer);
                    break;
                case EVENT_ON_RECEIVED_VALUE_ASYNC:
                    KamoToolsAsyncData? answer = FieldJson.Read<KamoToolsAsyncData>(_event_value ?? "{}");
                    if (now.Awaited.Remove((answer?.operation, answer?.key), out TaskCompletionSource<string>? awaited)) awaited.SetResult(answer!.value ?? "");
                    break;
                case EVENT_ON_RECEIVED_ANR:
                    now.OnReceivedANR?.Invoke(_event_value ?? "");
                    break;
                default:
                    KamoLogger.LogWarning($"Event not registered. Received Key = {_event_key}, Values = {_event_value}.");
                    break;
            }
        }
        catch (ArgumentOutOfRangeException) { KamoLogger.LogError($"Failed invoking '{_event_key}' event. Too few event arguments provided."); }
    }
}
