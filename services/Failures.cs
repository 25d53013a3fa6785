using System.Collections.Concurrent;
using System.IO.Compression;
using System.Text;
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
    /// <summary>It sends whoever asks on to another host.</summary>
    Elsewhere,
    /// <summary>It announces far more than anybody wants.</summary>
    Huge,
    /// <summary>It never ends.</summary>
    Endless,
    /// <summary>A few signs come now and then.</summary>
    Slow,
    /// <summary>As data and as a page, it lies a hundred thousand levels deep.</summary>
    Deep,
    /// <summary>A small archive that unpacks to far more than a disk should lose.</summary>
    Packed,
    /// <summary>Nobody is there.</summary>
    Away,
}

/// <summary>What is to go wrong, by the beginning of the path.</summary>
public sealed class Failures
{
    private const int MEGABYTE = 1024 * 1024;
    private static readonly byte[] opening = Encoding.UTF8.GetBytes("{\"<div>\":");
    private static readonly Lazy<byte[]> packed = new(Pack);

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
            case Failure.Away:
                context.Abort();
                break;
            case Failure.BrokenText or Failure.Half:
                byte[] whole = await Catch(context, next);
                response.ContentLength = failure == Failure.Half ? whole.Length : whole.Length / 2;
                await response.Body.WriteAsync(whole.AsMemory(0, whole.Length / 2));
                await response.Body.FlushAsync();
                if (failure == Failure.Half) context.Abort();
                break;
            case Failure.Elsewhere:
                response.StatusCode = StatusCodes.Status307TemporaryRedirect; // with all that was sent
                response.Headers.Location = $"http://localhost:{context.Request.Host.Port}/elsewhere{context.Request.Path}";
                break;
            case Failure.Huge or Failure.Endless or Failure.Slow:
                if (failure == Failure.Huge) response.ContentLength = 300L * MEGABYTE;
                try { await GoOn(response, failure == Failure.Slow ? opening : new byte[MEGABYTE], failure == Failure.Slow ? 200 : 0, context.RequestAborted); }
                catch (OperationCanceledException) { }
                break;
            case Failure.Deep:
                for (int i = 0; i < 100_000; i++) await response.Body.WriteAsync(opening);
                break;
            case Failure.Packed:
                await response.Body.WriteAsync(packed.Value);
                break;
        }
    }

    /// <param name="pause">Milliseconds.</param>
    private static async Task GoOn(HttpResponse response, byte[] part, int pause, CancellationToken end)
    {
        for (long left = response.ContentLength ?? long.MaxValue; left >= part.Length; left -= part.Length)
        {
            await response.Body.WriteAsync(part, end);
            if (pause > 0) await Task.Delay(pause, end);
        }
    }

    private static byte[] Pack()
    {
        using MemoryStream archive = new();
        using (ZipArchive zip = new(archive, ZipArchiveMode.Create, leaveOpen: true))
        {
            using Stream entry = zip.CreateEntry("config.json", CompressionLevel.Fastest).Open();
            byte[] part = new byte[MEGABYTE];
            for (int i = 0; i < 300; i++) entry.Write(part);
        }
        return archive.ToArray();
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
