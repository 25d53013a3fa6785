namespace KamoKIDS.Tools;

/// <summary>One piece of news from the tools library: its name, and a text that may be JSON itself.</summary>
public sealed class KamoToolsEventData
{
    public string? key, value;
}

/// <summary>The library's answer to a request for a shared value. Key and value are encrypted.</summary>
public sealed class KamoToolsAsyncData
{
    public const string EVENT_GET = "get", EVENT_SET = "set", EVENT_REMOVE = "remove";

    public string? operation, key, value;
}

/// <summary>What a tools library can do, whichever system it is made for.</summary>
public interface IKamoToolsNativeBridge
{
    void Init(string _event_object_name);
    void SetDebugMode(bool _enabled);
    void SetValue(string key, string value);
    string? GetValue(string key, string? _default_value);
    void RemoveValue(string _key);
    bool ContainsDataInPackage(string _data);
    string GetDeviceLanguage();
    void RequestDeviceId();
    void RequestInstallReferer();
    void TrackSubscriptionInstall(string _tracking_url);
    void TrackSubscriptionClick(string _ad_bundle_id, string _referrer);
    void SetProductionAppId(string _production_app_id);
    void SetPlatformName(string _platform_name);
    void GetValueAsync(string _key, string? _default_value);
    void SetValueAsync(string _key, string _value);
    void RemoveValueAsync(string _key);
    string? GetSharedStoragePath();
    string encryptAES256(string _data);
    string decryptAES256(string _data);
    string? GetInstalledAppsString();
    /// <summary>Megabytes; -1 when nobody knows.</summary>
    int GetCurrentlyUsedMemory();
    int GetTotalAvailableMemory();
    string? GetSharedPrefsValue(string _key);
    string? GetInstallTrackerByTarget(string _target);
    void SaveInstallTracker(InstallTrackerData _data);
    void RemoveInstallTackerByTarget(string _target);
    void RemoveInstallTackerBySource(string _source);
    void RemoveInstallTackerOlderThan(long _time);
}
