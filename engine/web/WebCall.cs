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
    private const int LARGEST_ANSWER = 256 * 1024 * 1024;
    private const string BUILT_IN = "builtin:";

    private static readonly HttpClient client = new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(20) })
    {
        Timeout = Timeout.InfiniteTimeSpan, // the game's clock decides
        MaxResponseContentBufferSize = LARGEST_ANSWER,
    };

    private readonly HttpRequestMessage message;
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
        if (message.RequestUri.Scheme is not ("https" or "http")) throw new NotSupportedException($"{message.RequestUri.Scheme} is no web address");
        using HttpResponseMessage reply = client.Send(message, HttpCompletionOption.ResponseHeadersRead, cancel.Token);
        Dictionary<string, string> headers = [];
        foreach ((string name, IEnumerable<string> values) in reply.Headers.Concat(reply.Content.Headers)) headers[name.ToLowerInvariant()] = string.Join(", ", values);
        using Stream arriving = reply.Content.ReadAsStream(cancel.Token);
        if (file is null || !reply.IsSuccessStatusCode)
        {
            using MemoryStream kept = new();
            Copy(arriving, kept, reply.Content.Headers.ContentLength);
            return new Answer((int)reply.StatusCode, kept.ToArray(), headers);
        }
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        string unfinished = file + ".part";
        try
        {
            using (FileStream kept = File.Create(unfinished)) Copy(arriving, kept, reply.Content.Headers.ContentLength);
            File.Move(unfinished, file, overwrite: true);
        }
        finally { File.Delete(unfinished); }
        return new Answer((int)reply.StatusCode, [], headers);
    }

    private void Copy(Stream from, Stream to, long? whole)
    {
        byte[] part = new byte[65536];
        long done = 0;
        int count;
        while ((count = from.Read(part)) > 0)
        {
            cancel.Token.ThrowIfCancellationRequested();
            done += count;
            Interlocked.Exchange(ref arrived, done);
            if (done > LARGEST_ANSWER) throw new IOException("The answer is too large");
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
