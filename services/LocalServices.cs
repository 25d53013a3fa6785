using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Services.Accounts;
using Services.Config;
using Services.Events;
using Services.Hub;
using Services.Pages;
using Services.Snapshots;

namespace Services;

/// <summary>A request as it came in. <see cref="Fails"/> says how it was answered wrongly, if it was.</summary>
public sealed record LoggedRequest(string Method, string Path, IReadOnlyDictionary<string, string> Query, string Body, Failure? Fails);

/// <summary>What a parent would get by e-mail.</summary>
public sealed record Mail(string To, string Subject, string Text);

/// <summary>A person who may use the snapshot service.</summary>
public sealed record Tester(string Name, string Password);

/// <summary>
/// Stands in for the maker's web services on this machine. Each lies below its own name; all keep their things in one folder, log
/// every request and fail when told to.
/// </summary>
public sealed partial class LocalServices : IAsyncDisposable
{
    private const int LONGEST_LOGGED_BODY = 1024 * 1024;

    private readonly WebApplication app;
    private readonly ConcurrentQueue<LoggedRequest> requests = new();
    private readonly ConcurrentQueue<Mail> mails = new();

    private LocalServices(int port, string folder, string? tester)
    {
        Folder = Directory.CreateDirectory(folder).FullName;
        Tester = tester?.Split(':', 2) is [var name, var password] ? new Tester(name, password) : new Tester("tester", RandomNumberGenerator.GetHexString(12));
        WebApplicationBuilder builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.WebHost.ConfigureKestrel(server => server.Listen(IPAddress.Loopback, port));
        builder.Services.ConfigureHttpJsonOptions(static json => json.SerializerOptions.PropertyNamingPolicy = null); // keys as they are written here
        app = builder.Build();

        app.MapGet("/log", () => Results.Text(string.Join('\n', requests.Select(static request => JsonSerializer.Serialize(request)))));
        app.MapPost("/fail", (string at, string how) =>
        {
            if (!Enum.TryParse(how, ignoreCase: true, out Failure failure)) return Results.BadRequest($"how: {string.Join(", ", Enum.GetNames<Failure>())}");
            Failures.Set(at, failure);
            return Results.Ok();
        });
        app.MapPost("/heal", Failures.Clear);

        app.Use(Answer);
        app.MapConfig(this);
        app.MapHub(this);
        app.MapJam();
        app.MapEvents(this);
        app.MapSnapshots(this);
        app.MapPages();
        app.MapAccounts(this);
    }

    /// <summary>Ends in "/".</summary>
    public string Address => app.Urls.First().TrimEnd('/') + "/";
    /// <summary>What the services keep, each in a folder with its name.</summary>
    public string Folder { get; }
    public Tester Tester { get; }
    public Failures Failures { get; } = new();
    public IReadOnlyCollection<LoggedRequest> Requests => requests;
    public event Action<LoggedRequest>? Logged;
    public IReadOnlyCollection<Mail> Mails => mails;
    public event Action<Mail>? MailSent;
    public Task Ended => app.WaitForShutdownAsync();

    /// <param name="port">0 for any free one.</param>
    public static async Task<LocalServices> Start(int port, string folder, string? tester = null)
    {
        LocalServices services = new(port, folder, tester);
        await services.app.StartAsync();
        return services;
    }

    public ValueTask DisposeAsync() => app.DisposeAsync();

    /// <summary>A file in a folder; an empty text when the name leads anywhere else.</summary>
    public static string Inside(string folder, string name) =>
        name.Length > 0 && name is not ("." or "..") && name.IndexOfAny(['/', '\\', '\0']) < 0 ? Path.Combine(folder, name) : "";

    /// <summary>Where a player with this language tag lives, as in de-AT.</summary>
    public static string CountryOf(string? language) => language?.Split('-') is [.., { Length: 2 } country] and { Length: > 1 } ? country : "US";

    internal void SendMail(Mail mail)
    {
        mails.Enqueue(mail);
        MailSent?.Invoke(mail);
    }

    private async Task Answer(HttpContext context, RequestDelegate next)
    {
        string path = context.Request.Path;
        if (path is "/log" or "/fail" or "/heal")
        {
            await next(context);
            return;
        }
        Failure? failure = Failures.At(path);
        LoggedRequest request = new(context.Request.Method, path,
            // A name without value is a session's key, which belongs in no log.
            context.Request.Query.Where(static pair => !string.IsNullOrEmpty(pair.Value)).ToDictionary(static pair => pair.Key, static pair => pair.Value.ToString()),
            await ReadBody(context.Request), failure);
        requests.Enqueue(request);
        Logged?.Invoke(request);
        await Failures.Answer(failure, context, next);
    }

    private static async Task<string> ReadBody(HttpRequest request)
    {
        if (request.ContentLength is null or 0 or > LONGEST_LOGGED_BODY || request.HasFormContentType && !request.ContentType!.Contains("urlencoded", StringComparison.Ordinal)) return "";
        request.EnableBuffering();
        using StreamReader reader = new(request.Body, Encoding.UTF8, leaveOpen: true);
        string body = await reader.ReadToEndAsync();
        request.Body.Position = 0;
        return Secrets().Replace(body, "$1...");
    }

    /// <summary>Passwords and keys to accounts in a form, also where a field of it is an object in JSON.</summary>
    [GeneratedRegex("""((?:^|&)(?:token|code)=|%22(?:Password|PASSWORD|PreviousPassword|ProposedPassword|AccessToken)%22%3A\+%22)(?:%5C%..|%5C.|(?!%22)[^&])*""")]
    private static partial Regex Secrets();
}
