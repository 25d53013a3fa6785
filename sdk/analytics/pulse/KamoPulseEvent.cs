namespace KamoKIDS.KamoPulsePackage;

public enum DeviceType { phone = 0, tablet = 1, desktop = 2 }

/// <summary>One event on its way to the service.</summary>
public sealed class KamoPulseEvent
{
    /// <summary>Unix milliseconds.</summary>
    public long timeStamp;
    public string? installTimeStamp, appID, country, installSourceName, installSourceMedium, installSourceSource, deviceID, eventName, eventParametersJson;
    /// <summary>When it was made, in seconds since the configuration came.</summary>
    public float realtimeSinceStartup;
    public long userID;
    public int sessionNumber, appVersionCode, platform, majorVersion, minorVersion, eventParametersCount;
    public int? abTestId, abTestVariantId;
    public DeviceType deviceType;
    public EventType eventType;
    /// <summary>It is kept on the device until the service has accepted it.</summary>
    public bool mandatoryEvent;
    /// <summary>A parameter was too long.</summary>
    public bool isTrimmed;

    /// <summary>It has passed the gate and bears all common fields: nothing of it changes any more.</summary>
    internal bool IsStamped;
    /// <summary>Once written, here or in an earlier session, it stays so: without a service it is sent again and again.</summary>
    internal string? Kept;

    public event Action<SendResult>? SendResultAction;

    public void SetEventParameters(IReadOnlyDictionary<string, string?>? parameters)
    {
        eventParametersCount = parameters?.Count ?? 0;
        eventParametersJson = eventParametersCount == 0 ? null : StaticJsonBuilder.CreateFromDictionary(parameters!);
    }

    public void SetInstallSourceData(InstallRefererData? source) => (installSourceName, installSourceMedium, installSourceSource) = (source?.name, source?.medium, source?.source);

    public void InvokeResultAction(SendResult result) => SendResultAction?.Invoke(result == SendResult.Success && isTrimmed ? SendResult.SuccessTrimmed : result);
    public void RemoveEvents() => SendResultAction = null;

    /// <summary>Empties it for its next use.</summary>
    public void Dispose()
    {
        (timeStamp, userID, realtimeSinceStartup) = (0, 0, 0);
        (installTimeStamp, appID, country, installSourceName, installSourceMedium, installSourceSource, deviceID) = (null, null, null, null, null, null, null);
        (eventName, eventParametersJson, Kept) = (null, null, null);
        (sessionNumber, appVersionCode, platform, majorVersion, minorVersion, eventParametersCount) = (0, 0, 0, 0, 0, 0);
        (abTestId, abTestVariantId, deviceType, eventType) = (null, null, DeviceType.phone, EventType.defaultEvent);
        (mandatoryEvent, isTrimmed, IsStamped) = (false, false, false);
        RemoveEvents();
    }

    /// <summary>The names and their order are the service's.</summary>
    public string ToJson()
    {
        if (Kept is not null) return Kept;
        StaticJsonBuilder.Reset();
        StaticJsonBuilder.AddObjectStart();
        StaticJsonBuilder.AddKeyValuePair("ev", eventName);
        StaticJsonBuilder.AddKeyValuePair("t", timeStamp);
        StaticJsonBuilder.AddKeyValuePair("it", installTimeStamp);
        StaticJsonBuilder.AddKeyValuePair("uid", userID);
        StaticJsonBuilder.AddKeyValuePair("sn", sessionNumber);
        StaticJsonBuilder.AddKeyValuePair("aid", appID);
        StaticJsonBuilder.AddKeyValuePair("av", appVersionCode);
        StaticJsonBuilder.AddKeyValuePair("c", country);
        StaticJsonBuilder.AddKeyValuePair("p", platform);
        StaticJsonBuilder.AddKeyValuePair("did", deviceID);
        StaticJsonBuilder.AddKeyValuePair("tpmaj", majorVersion);
        StaticJsonBuilder.AddKeyValuePair("tpmin", minorVersion);
        StaticJsonBuilder.AddKeyValuePair("istn", installSourceName);
        StaticJsonBuilder.AddKeyValuePair("istm", installSourceMedium);
        StaticJsonBuilder.AddKeyValuePair("ists", installSourceSource);
        StaticJsonBuilder.AddKeyValuePair("abid", abTestId);
        StaticJsonBuilder.AddKeyValuePair("abv", abTestVariantId);
        StaticJsonBuilder.AddKeyValuePair("dt", deviceType switch { DeviceType.phone => "phone", DeviceType.tablet => "tablet", _ => "desktop" });
        StaticJsonBuilder.AddJsonString("ep", eventParametersJson);
        StaticJsonBuilder.AddObjectEnd();
        return Kept = StaticJsonBuilder.GetJsonString();
    }
}
