using System.Text.Json;

namespace KamoKIDS.KamoPulsePackage;

// One batch is on its way at a time: what is made meanwhile waits for the next, and so everything arrives in its order.
public sealed partial class KamoPulseWrapper
{
    /// <summary>Most events of a batch. Of more that wait the newest are sent.</summary>
    private const int CACHE_ELEMENTS_LIMIT = 100;
    /// <summary>Most events that wait for the configuration.</summary>
    private const int MOST_WAITING = 1000;
    private const string KEPT_EVENTS_KEY = "kamo_pulse_kept_events";

    /// <param name="json">The parameters. They are read here, so the dictionary can be used again.</param>
    /// <param name="callback">Told once what became of it.</param>
    /// <param name="addToCacheOnly">It waits for <see cref="TrySendCachedEvents"/>.</param>
    public static void TryTrackEvent(string eventName, IReadOnlyDictionary<string, string?>? json, EventType eventType, Action<SendResult>? callback = null,
        bool trimmed = false, bool mandatory = false, bool addToCacheOnly = false)
    {
        State now = state.Value;
        if (now.IsHopeless) return;
        KamoPulseEvent item = now.EventObjectsPool.Get();
        (item.eventName, item.eventType, item.realtimeSinceStartup, item.isTrimmed, item.mandatoryEvent) = (eventName, eventType, RealtimeSinceStartup, trimmed, mandatory);
        item.SetEventParameters(json);
        if (callback is not null) item.SendResultAction += callback;
        if (IsInitialized && !addToCacheOnly)
        {
            SendEvent(item);
            return;
        }
        if (now.CachedEvents.Count >= MOST_WAITING) now.CachedEvents.RemoveAt(0);
        now.CachedEvents.Add(item);
    }

    private static void SendEvent(KamoPulseEvent item)
    {
        if (!CanSendEvent(item))
        {
            state.Value.EventObjectsPool.Release(item);
            return;
        }
        PopulateEvent(item);
        state.Value.CachedEvents.Add(item);
        SendMultipleEvents();
    }

    /// <summary>Sends all that waits and is wanted. Where only so many are, the newest count.</summary>
    public static void TrySendCachedEvents()
    {
        List<KamoPulseEvent> cached = state.Value.CachedEvents;
        for (int i = cached.Count - 1; i >= 0; i--)
        {
            if (cached[i].IsStamped) continue;
            if (CanSendEvent(cached[i])) PopulateEvent(cached[i]);
            else cached.RemoveAt(i);
        }
        Logger.LogInfo("{0}::{1}() - sending {2} events", nameof(KamoPulseWrapper), nameof(TrySendCachedEvents), cached.Count);
        SendMultipleEvents();
    }

    /// <summary>A record with all common fields, for whoever tells the service of the player in another way. None before the configuration is there.</summary>
    public static KamoPulseEvent? GetEmptyEvent()
    {
        if (!IsInitialized) return null;
        KamoPulseEvent item = new();
        PopulateEvent(item);
        return item;
    }

    private static void PopulateEvent(KamoPulseEvent item)
    {
        State now = state.Value;
        item.SetInstallSourceData(now.InstallSource);
        (item.installTimeStamp, item.appID, item.appVersionCode) = (now.InstallTimestamp, AppConfig.app_id, now.AppVersion);
        item.sessionNumber = item.eventName == DefaultEvents.EVENT_NAME_FIRST_OPEN ? 1 : SavedData.session_num;
        (item.country, item.platform) = (now.Config!.country, now.Config.platformId);
        (item.majorVersion, item.minorVersion, item.userID, item.deviceID) = (now.MajorVersion, now.MinorVersion, now.UserId, now.DeviceId);
        (item.abTestId, item.abTestVariantId, item.deviceType) = (now.AbTestId, now.AbTestVariantId, DeviceInfo.GetDeviceType());
        item.timeStamp = now.Config.timestamp + (long)(item.realtimeSinceStartup * 1000);
        item.IsStamped = true;
    }

    private static void SendMultipleEvents()
    {
        State now = state.Value;
        List<KamoPulseEvent> cached = now.CachedEvents;
        if (cached.Count == 0 || now.Sending is not null || now.IsQuitting) return;
        KamoPulseEvent[] batch = [.. cached.Skip(cached.Count - CACHE_ELEMENTS_LIMIT)];
        cached.Clear();
        string body = GeneratePostParam(batch);
        Logger.LogRequest("{0}::{1}(String)\n{2}", nameof(KamoPulseWrapper), nameof(RequestAsync), body);
        WebCall call = WebCall.Post(now.Config!.trackingEndpoint, body);
        now.Sending = (call, batch);
        _ = RequestAsync(call, batch);
    }

    private static string GeneratePostParam(KamoPulseEvent[] batch)
    {
        System.Text.StringBuilder body = state.Value.Body.Clear().Append('{');
        if (Config!.value_schema is { Length: > 0 } schema)
        {
            body.Append("\"value_schema\": ");
            StaticJsonBuilder.AppendText(body, schema);
            body.Append(',');
        }
        body.Append("\"records\": [");
        for (int i = 0; i < batch.Length; i++)
            body.Append(i == 0 ? "{\"value\":" : ",{\"value\":").Append(batch[i].mandatoryEvent ? EventCache.TryGetCachedEvent(batch[i]) : batch[i].ToJson()).Append('}');
        return body.Append("]}").ToString();
    }

    private static async Task RequestAsync(WebCall call, KamoPulseEvent[] batch)
    {
        await call.Send();
        State now = state.Value;
        if (now.IsQuitting) return; // they are kept
        Logger.LogInfo("{0}::{1}(String) Response:\n{2}", nameof(KamoPulseWrapper), nameof(RequestAsync), call.Text);
        now.Sending = null;
        bool isSuccessful = call.Result == WebResult.Success, hasNew = now.CachedEvents.Exists(static item => item.IsStamped);
        int failed = 0;
        foreach (KamoPulseEvent item in batch)
        {
            if (item.mandatoryEvent && isSuccessful && !item.isTrimmed) EventCache.Forget(item);
            item.InvokeResultAction(isSuccessful ? SendResult.Success : SendResult.FailedServerError);
            if (isSuccessful || !now.Config!.sessionEventCachingEnabled) now.EventObjectsPool.Release(item);
            else
            {
                if (!item.mandatoryEvent) item.RemoveEvents(); // whoever must know that it was accepted hears that, too
                now.CachedEvents.Insert(failed++, item);
            }
        }
        if (hasNew) SendMultipleEvents();
    }

    // ---- from one session to the next

    /// <summary>Nothing is sent any more: no answer would be heard.</summary>
    public override void OnQuitting()
    {
        if (!ReferenceEquals(state.Value.Instance, this)) return;
        state.Value.IsQuitting = true;
        state.Value.Sending?.Call.Abort();
    }

    /// <summary>When everybody has said the last word of this session, it keeps for the next one what the service has not confirmed.</summary>
    [StepOrder(int.MaxValue - 1)]
    private sealed class LastWords : Component
    {
        public override void OnQuitting()
        {
            State now = state.Value;
            KamoPulseEvent[] left = [.. (now.Sending?.Events ?? []).Concat(now.CachedEvents).Where(static item => item.IsStamped && !item.mandatoryEvent).TakeLast(CACHE_ELEMENTS_LIMIT)];
            if (left.Length > 0) SavedData.SetJSON(KEPT_EVENTS_KEY, $"[{string.Join(',', left.Select(static item => item.ToJson()))}]");
        }
    }

    private static void TakeKeptEvents()
    {
        if (SavedData.GetJSON(KEPT_EVENTS_KEY, null) is not { } text) return;
        SavedData.DeleteKey(KEPT_EVENTS_KEY);
        try
        {
            int count = 0;
            foreach (JsonElement item in JsonElement.Parse(text).EnumerateArray())
                state.Value.CachedEvents.Insert(count++, new KamoPulseEvent { Kept = item.GetRawText(), IsStamped = true });
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException) { KamoLogger.LogWarning($"Events of the last session are lost: {exception.Message}"); }
    }
}

/// <summary>Keeps an event that must arrive until it has: its first form is sent again in later sessions.</summary>
internal static class EventCache
{
    private const string KEY = "kamo_pulse_cached_event_";

    public static string TryGetCachedEvent(KamoPulseEvent item)
    {
        if (SavedData.GetJSON(KEY + item.eventName, null) is { Length: > 0 } first) return first;
        string json = item.ToJson();
        SavedData.SetJSON(KEY + item.eventName, json);
        return json;
    }

    public static void Forget(KamoPulseEvent accepted) => SavedData.DeleteKey(KEY + accepted.eventName);
}
