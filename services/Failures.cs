using System.Collections.Concurrent;
using System.Text.Json.Serialization;

namespace Services;

/// <summary>How a service goes wrong.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<Failure>))]
public enum Failure
{
    /// <summary>It says 500.</summary>
    Error,
    /// <summary>It never answers.</summary>
    Silence,
    /// <summary>A page of some hotel's network comes in place of the answer.</summary>
    Page,
    /// <summary>The answer's text breaks off, though the answer is complete.</summary>
    BrokenText,
    /// <summary>The connection ends in the middle of the answer.</summary>
    Half,
}

/// <summary>What is to go wrong, by the beginning of the path.</summary>
public sealed class Failures
{
    private readonly ConcurrentDictionary<string, Failure> wanted = new();

    public void Set(string path, Failure failure) => wanted[path] = failure;
    public void Clear() => wanted.Clear();

    internal Failure? At(string path) => wanted.Where(pair => path.StartsWith(pair.Key, StringComparison.Ordinal))
        .OrderByDescending(static pair => pair.Key.Length).Select(static pair => (Failure?)pair.Value).FirstOrDefault();

    internal static async Task Answer(Failure? failure, HttpContext context, RequestDelegate next)
    {
        HttpResponse response = context.Response;
        switch (failure)
        {
            case null:
                await next(context);
                break;
            case Failure.Error:
                response.StatusCode = StatusCodes.Status500InternalServerError;
                break;
            case Failure.Silence:
                try { await Task.Delay(Timeout.Infinite, context.RequestAborted); }
                catch (OperationCanceledException) { }
                break;
            case Failure.Page:
                response.ContentType = "text/html";
                await response.WriteAsync("<!DOCTYPE html><html><title>Welcome</title><body>Please sign in to use this network.</body></html>");
                break;
            case Failure.BrokenText or Failure.Half:
                byte[] whole = await Catch(context, next);
                response.ContentLength = failure == Failure.Half ? whole.Length : whole.Length / 2;
                await response.Body.WriteAsync(whole.AsMemory(0, whole.Length / 2));
                await response.Body.FlushAsync();
                if (failure == Failure.Half) context.Abort();
                break;
        }
    }

    private static async Task<byte[]> Catch(HttpContext context, RequestDelegate next)
    {
        Stream line = context.Response.Body;
        using MemoryStream caught = new();
        context.Response.Body = caught;
        try { await next(context); }
        finally { context.Response.Body = line; }
        return caught.ToArray();
    }
}
