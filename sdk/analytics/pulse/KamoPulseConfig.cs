using System.Globalization;

namespace KamoKIDS.KamoPulsePackage;

/// <summary>What became of an event.</summary>
public enum SendResult
{
    Success = 0, SuccessTrimmed = 1, FailedSessionTooLong = 2, FailedEventTypeDisabled = 3, FailedEventConfigDoesNotExist = 4, FailedEventDisabled = 5,
    FailedEventPercentage = 6, FailedEventTrackLimitsReached = 7, FailedThrottleLimitsReached = 8, FailedParameterCountExceeded = 9, FailedServerError = 10,
}

/// <summary>Defined by the service layer itself, or by the game.</summary>
public enum EventType { defaultEvent = 0, customEvent = 1 }

/// <summary>Which events the service takes in this session, and how. The names are the keys of its answer.</summary>
public sealed class KamoPulseConfig
{
    public string country = "", trackingEndpoint = "", value_schema = "";
    public bool defaultEventsEnabled, customEventsEnabled, eventThrottlingEnabled, sessionEventCachingEnabled = true;
    /// <summary>Seconds.</summary>
    public double maxSessionLength;
    public int platformId;
    /// <summary>The service's own time when it answered, in Unix milliseconds.</summary>
    public long timestamp;
    /// <summary>Seconds, and how many events of a name in them are too many.</summary>
    public int eventThrottlingWindow, eventThrottlingThreshold;
    /// <summary>None when the answer has none: then it is no configuration.</summary>
    public List<EventConfig>? defaultEvents;
    public List<EventConfig> customEvents = [];

    internal bool IsValid => defaultEvents is not null && trackingEndpoint.Length > 0;

    internal void UpdateEventThrottling()
    {
        if (!eventThrottlingEnabled) return;
        foreach (EventConfig rule in defaultEvents!.Concat(customEvents)) rule.SetThrottlingParameters(eventThrottlingWindow, eventThrottlingThreshold);
    }
}

/// <summary>The rule for the events of one name.</summary>
public sealed class EventConfig
{
    public sealed class KeyValue
    {
        public string k = "", v = "";
    }

    public string ev = "";
    public bool en;
    /// <summary>Most times a session and most parameters; below 0 there is no limit.</summary>
    public int mts, mp;
    /// <summary>The share of players who send it.</summary>
    public double p;
    public List<KeyValue> pr = [];

    private readonly Queue<float> lastEvents = [];
    private int leftEvents = -1, eventThrottlingThreshold;
    private double eventThrottlingWindow;
    private bool eventThrottlingEnabled, eventThrottlingReached;

    public string? GetString(string key, string? defaultReturnValue) => pr.Find(pair => pair.k == key)?.v ?? defaultReturnValue;
    public int GetInt(string key, int defaultReturnValue) =>
        int.TryParse(GetString(key, null), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value) ? value : defaultReturnValue;
    public float GetFloat(string key, float defaultReturnValue) => MathUtils.ParseFloat(GetString(key, null), defaultReturnValue);
    public bool GetBool(string key) => GetString(key, null)?.ToLowerInvariant() is "true" or "t" or "1";

    public bool CheckPercentage(double percentage) => percentage <= p;

    public bool CheckEventTrackCount()
    {
        if (mts < 0) return true;
        if (leftEvents < 0) leftEvents = mts;
        return leftEvents > 0;
    }

    public bool CanSend(double percentage, out SendResult reason)
    {
        reason = !en ? eventThrottlingReached ? SendResult.FailedThrottleLimitsReached : SendResult.FailedEventDisabled
            : !CheckPercentage(percentage) ? SendResult.FailedEventPercentage
            : !CheckEventTrackCount() ? SendResult.FailedEventTrackLimitsReached
            : SendResult.Success;
        return reason == SendResult.Success;
    }

    /// <summary>One more has passed.</summary>
    internal void UpdateStats(KamoPulseEvent passed)
    {
        if (mts >= 0) leftEvents--;
        if (eventThrottlingEnabled) UpdateThrottling(passed);
    }

    internal void SetThrottlingParameters(double window, int threshold) => (eventThrottlingEnabled, eventThrottlingWindow, eventThrottlingThreshold) = (true, window, threshold);

    private void UpdateThrottling(KamoPulseEvent passed)
    {
        lastEvents.Enqueue(passed.realtimeSinceStartup);
        while (lastEvents.TryPeek(out float first) && first + eventThrottlingWindow < KamoPulseWrapper.RealtimeSinceStartup) lastEvents.Dequeue();
        if (lastEvents.Count < eventThrottlingThreshold) return;
        (en, eventThrottlingReached) = (false, true);
        SDKDebug.Log(SDKDebug.ServiceName.KamoPulse, $"EventConfig::UpdateThrottling(KamoPulseEvent) - {passed.eventName} is banned for this session!");
    }
}
