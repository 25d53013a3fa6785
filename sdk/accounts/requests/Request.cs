using System.Text.Json;
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription;

/// <summary>Posts forms and tells once, on the main thread, how it went.</summary>
public static class Request
{
    /// <summary>Seconds until a parent who waits is told that it did not work.</summary>
    public const float PATIENCE = 30;

    /// <param name="callback">Gets the answer's text after a refusal, too; none if nothing was sent.</param>
    public static void Post(string? url, WebForm form, Action<bool, string?> callback, float patience = PATIENCE)
    {
        if (string.IsNullOrEmpty(url)) callback(false, null);
        else Routines.Start(Send(url, form, callback, patience));
    }

    /// <typeparam name="T">A truth for whether it worked, a text for the answer as it came, or a record to read from it.</typeparam>
    public static void Post<T>(string? url, WebForm form, Action<T?> callback, float patience = PATIENCE) =>
        Post(url, form, (isSuccess, text) => callback(Read<T>(isSuccess, text)), patience);

    private static IEnumerator<Wait> Send(string url, WebForm form, Action<bool, string?> callback, float patience)
    {
        WebCall call = WebCall.Post(url, form.Body, "application/x-www-form-urlencoded", MathF.Max(patience, 0));
        _ = call.Send();
        yield return Wait.For(call);
        string text = call.Text;
        bool isSuccess = call.Status is > 0 and < 400 && !text.TrimStart().StartsWith('<'); // a page comes from a network whose guests must sign in first
        if (!isSuccess) KamoLogger.LogWarning($"Request.Post error:\n{url}\n{text}");
        callback(isSuccess, text);
    }

    private static T? Read<T>(bool isSuccess, string? text)
    {
        if (typeof(T) == typeof(bool)) return (T)(object)isSuccess;
        if (typeof(T) == typeof(string)) return (T?)(object?)text;
        if (!isSuccess) return default;
        try { return FieldJson.Read<T>(text!); }
        catch (JsonException exception)
        {
            KamoLogger.LogException(exception);
            return default;
        }
    }
}

/// <summary>Which addresses have not answered yet.</summary>
public sealed class CurrentlyRunningRequestsList
{
    private readonly HashSet<string> currentRequests = [];
    private readonly Dictionary<string, Action<bool>?> actions = [];

    public bool Contains(string url) => currentRequests.Contains(url);

    public void Add(string url)
    {
        currentRequests.Add(url);
        actions.GetValueOrDefault(url)?.Invoke(true);
    }

    public void Remove(string url)
    {
        currentRequests.Remove(url);
        actions.GetValueOrDefault(url)?.Invoke(false);
    }

    /// <param name="callback">Told true when a request to this address begins, false when it ends.</param>
    public void AddEvent(string url, Action<bool>? callback)
    {
        if (callback is not null) actions[url] = actions.GetValueOrDefault(url) + callback;
    }

    public void RemoveEvent(string url, Action<bool>? callback)
    {
        if (callback is not null && actions.TryGetValue(url, out Action<bool>? all)) actions[url] = all - callback;
    }
}
