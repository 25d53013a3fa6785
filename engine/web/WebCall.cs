using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Engine;

public enum WebResult { Open, Success, ConnectionError, ProtocolError }

/// <summary>
/// A question to a web service, and its answer. The game asks each frame whether it is done, waits for it in a routine or
/// awaits <see cref="Send"/>.
/// </summary>
public sealed class WebCall : IOperation
{
    /// <summary>Bytes of what a service says, such as a configuration or a page. Whoever asks for files allows more by <see cref="Within"/>.</summary>
    public const int LARGEST_ANSWER = 4 * 1024 * 1024;
    private const int MOST_REDIRECTS = 5;
    private const string BUILT_IN = "builtin:";

    private static readonly HttpClient client = new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(20), AllowAutoRedirect = false })
    {
        Timeout = Timeout.InfiniteTimeSpan, // the game's clock decides
    };

    private HttpRequestMessage message;
    private WebAllowance allowance = new(LARGEST_ANSWER);
    private readonly CancellationTokenSource cancel = new();
    private readonly string? file;
    private bool isTimedAnew;
    private long arrived;
    private Dictionary<string, string> replyHeaders = [];

    private WebCall(HttpMethod method, string address, HttpContent? content = null, string? file = null)
    {
        Address = address;
        message = new HttpRequestMessage(method, (Uri?)null) { Content = content };
        this.file = file;
    }

    public string Address { get; }
    /// <summary>Seconds after which it counts as failed; the system's patience is 100.</summary>
    public float TimeOut { get; init; } = 100;
    public WebResult Result { get; private set; }
    public bool IsDone => Result != WebResult.Open;
    /// <summary>The service's answer in numbers, such as 200; 0 without one.</summary>
    public int Status { get; private set; }
    /// <summary>Why it failed, as a sentence; empty otherwise.</summary>
    public string Error { get; private set; } = "";
    public byte[] Bytes { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Bytes);
    /// <summary>A header of the answer; none if the service did not send it.</summary>
    public string? ReplyHeader(string name) => replyHeaders.GetValueOrDefault(name.ToLowerInvariant());

    /// <summary>The address of a file that came with the game, for <see cref="Get"/>.</summary>
    /// <param name="path">Below the built content.</param>
    public static string BuiltIn(string path) => BUILT_IN + path;

    public static WebCall Get(string address, float timeOut = 100) => new(HttpMethod.Get, address) { TimeOut = timeOut };

    public static WebCall Post(string address, string body, string contentType = "application/json", float timeOut = 100)
    {
        ByteArrayContent content = new(Encoding.UTF8.GetBytes(body));
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        return new WebCall(HttpMethod.Post, address, content) { TimeOut = timeOut };
    }

    /// <summary>Sends the fields of a form, and a file with them.</summary>
    public static WebCall PostForm(string address, IEnumerable<KeyValuePair<string, string>> fields, string? fileField = null, string? fileName = null, byte[]? data = null,
        string fileType = "application/octet-stream", float timeOut = 100)
    {
        MultipartFormDataContent form = [];
        foreach ((string name, string value) in fields) form.Add(new StringContent(value), name);
        if (fileField is not null)
        {
            ByteArrayContent content = new(data ?? []);
            content.Headers.ContentType = MediaTypeHeaderValue.Parse(fileType);
            form.Add(content, fileField, fileName ?? fileField);
        }
        return new WebCall(HttpMethod.Post, address, form) { TimeOut = timeOut };
    }

    /// <summary>Saves the answer straight to a file, which appears only once it is complete.</summary>
    public static WebCall Download(string address, string file, float timeOut = 100) => new(HttpMethod.Get, address, file: file) { TimeOut = timeOut };

    public WebCall WithHeader(string name, string value)
    {
        if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);
        return this;
    }

    /// <summary>Its time-out begins anew while something arrives: a large file may take as long as it needs, silence may not.</summary>
    public WebCall WhileItArrives()
    {
        isTimedAnew = true;
        return this;
    }

    /// <summary>The answer may take as much as this allows, together with others that share it.</summary>
    public WebCall Within(WebAllowance allowed)
    {
        allowance = allowed;
        return this;
    }

    /// <summary>Begins. The answer is there in a later frame.</summary>
    public async Task<WebCall> Send()
    {
        if (!Device.IsOnline && !Address.StartsWith(BUILT_IN, StringComparison.Ordinal))
        {
            await MainThread.NextFrame();
            return Finish(WebResult.ConnectionError, "There is no network");
        }
        Task<Answer> answer = MainThread.RunBeside(Ask, isPatient: false);
        long heard;
        do
        {
            heard = Interlocked.Read(ref arrived);
            await Task.WhenAny(answer, MainThread.Delay(TimeOut, cancel.Token));
        }
        while (isTimedAnew && !IsDone && !answer.IsCompleted && Interlocked.Read(ref arrived) > heard);
        if (IsDone) return this; // given up meanwhile
        if (!answer.IsCompleted)
        {
            cancel.Cancel();
            return Finish(WebResult.ConnectionError, "Nobody answered in time");
        }
        cancel.Cancel(); // the delay is not needed any more
        if (answer.Exception?.InnerException is { } failure) return Finish(WebResult.ConnectionError, failure.Message);
        (Status, Bytes, replyHeaders) = await answer;
        return Status is >= 200 and < 300 ? Finish(WebResult.Success, "") : Finish(WebResult.ProtocolError, $"The service answered {Status}");
    }

    /// <summary>Gives up.</summary>
    public void Abort()
    {
        if (IsDone) return;
        cancel.Cancel();
        Finish(WebResult.ConnectionError, "Given up");
    }

    private WebCall Finish(WebResult result, string error)
    {
        (Result, Error) = (result, error);
        // Questions may carry names and keys behind the question mark.
        EventLog.Write("request", ("method", message.Method.Method), ("address", Address.Split('?')[0]), ("status", Status));
        message.Dispose();
        return this;
    }

    private readonly record struct Answer(int Status, byte[] Bytes, Dictionary<string, string> Headers);

    private Answer Ask()
    {
        if (Address.StartsWith(BUILT_IN, StringComparison.Ordinal)) return ReadBuiltIn();
        message.RequestUri = new Uri(Address);
        if (!IsWeb(message.RequestUri)) throw new NotSupportedException($"{message.RequestUri.Scheme} is no web address");
        using HttpResponseMessage reply = SendAndFollow();
        Dictionary<string, string> headers = [];
        foreach ((string name, IEnumerable<string> values) in reply.Headers.Concat(reply.Content.Headers)) headers[name.ToLowerInvariant()] = string.Join(", ", values);
        using Stream arriving = reply.Content.ReadAsStream(cancel.Token);
        if (file is null || !reply.IsSuccessStatusCode)
        {
            using MemoryStream kept = new();
            Copy(arriving, kept, reply.Content.Headers.ContentLength);
            return new Answer((int)reply.StatusCode, kept.ToArray(), headers);
        }
        string folder = Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!).FullName;
        if ((reply.Content.Headers.ContentLength ?? 1) > SafeFile.RoomIn(folder)) throw new IOException("The disk has no room for it");
        string unfinished = file + ".part";
        try
        {
            using (FileStream kept = File.Create(unfinished)) Copy(arriving, kept, reply.Content.Headers.ContentLength);
            File.Move(unfinished, file, overwrite: true);
        }
        finally { File.Delete(unfinished); }
        return new Answer((int)reply.StatusCode, [], headers);
    }

    /// <summary>Where a service sends the game on, it goes; but what a parent has written, and any key, stays with the host it was meant for.</summary>
    private HttpResponseMessage SendAndFollow()
    {
        bool isPlain = message.Method == HttpMethod.Get && !message.Headers.Any();
        for (int redirects = 0; ; redirects++)
        {
            Uri from = message.RequestUri!;
            HttpResponseMessage reply = client.Send(message, HttpCompletionOption.ResponseHeadersRead, cancel.Token);
            if ((int)reply.StatusCode is not (301 or 302 or 303 or 307 or 308) || reply.Headers.Location is not { } place) return reply;
            reply.Dispose();
            Uri to = new(from, place);
            if (redirects == MOST_REDIRECTS) throw new IOException("The service sends the game round in circles");
            if (!IsWeb(to) || (from.Scheme == "https" && to.Scheme != "https") || (!isPlain && to.Authority != from.Authority))
                throw new IOException($"The service sends the game on to {to.Scheme}://{to.Authority}, where this question must not go");
            bool isSame = message.Method == HttpMethod.Get || (int)reply.StatusCode is 307 or 308;
            HttpRequestMessage next = new(isSame ? message.Method : HttpMethod.Get, to) { Content = isSame ? message.Content : null };
            foreach ((string name, IEnumerable<string> values) in message.Headers) next.Headers.TryAddWithoutValidation(name, values);
            message = next;
        }
    }

    private static bool IsWeb(Uri address) => address.Scheme is "https" or "http";

    private void Copy(Stream from, Stream to, long? whole)
    {
        if (whole > allowance.Left) throw new IOException("The answer is too large");
        byte[] part = new byte[65536];
        long done = 0;
        int count;
        while ((count = from.Read(part)) > 0)
        {
            cancel.Token.ThrowIfCancellationRequested();
            done += count;
            Interlocked.Exchange(ref arrived, done);
            if (!allowance.Take(count)) throw new IOException("The answer is too large");
            to.Write(part, 0, count);
        }
        if (whole > done) throw new IOException("The answer ended too early");
    }

    private Answer ReadBuiltIn()
    {
        string root = Path.GetFullPath(Assets.Folder) + Path.DirectorySeparatorChar, path = Path.GetFullPath(Path.Combine(root, Address[BUILT_IN.Length..]));
        bool isThere = path.StartsWith(root, StringComparison.Ordinal) && File.Exists(path);
        return new Answer(isThere ? (int)HttpStatusCode.OK : (int)HttpStatusCode.NotFound, isThere ? File.ReadAllBytes(path) : [], []);
    }
}

/// <summary>How many bytes may come from outside, for one question or several together.</summary>
public sealed class WebAllowance(long bytes)
{
    private long left = bytes;

    internal long Left => Interlocked.Read(ref left);
    internal bool Take(int count) => Interlocked.Add(ref left, -count) >= 0;
}
