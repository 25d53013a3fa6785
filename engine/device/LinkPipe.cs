using System.IO.Pipes;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Where a running game hears of a second start with the same data folder: it comes to the front, and takes the link if there is
/// one. Only the same user's programs get in, and nothing but one short link at a time.
/// </summary>
[OutsideGame]
internal sealed class LinkPipe : IDisposable
{
    private const int MAXIMUM_LENGTH = 2048; // bytes
    private const int PAUSE = 50; // milliseconds
    private const byte END = (byte)'\n', TAKEN = 1;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1);
    private readonly CancellationTokenSource closing = new();
    private readonly NamedPipeServerStream pipe;
    private readonly Task listening;

    private LinkPipe(NamedPipeServerStream pipe)
    {
        this.pipe = pipe;
        listening = Task.Run(Listen);
    }

    /// <summary>The game plays on without if the system has no place for it.</summary>
    public static LinkPipe? Open(string dataFolder)
    {
        try
        {
            return new LinkPipe(new NamedPipeServerStream(Name(dataFolder), PipeDirection.InOut, 1, PipeTransmissionMode.Byte,
                PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or SocketException or ArgumentException)
        {
            Log.Warning($"Links cannot reach the running game: {exception.Message}");
            return null;
        }
    }

    /// <summary>Calls the game that runs with this data folder to the front. Answers false if there is none, or if it does not take the link.</summary>
    /// <param name="link">May be empty.</param>
    public static bool TryHandOver(string dataFolder, string link)
    {
        if (!IsCall(link)) return false;
        try
        {
            using NamedPipeClientStream pipe = new(".", Name(dataFolder), PipeDirection.InOut, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            pipe.Connect(0);
            using CancellationTokenSource limit = new(patience);
            pipe.WriteAsync(Encoding.UTF8.GetBytes(link + (char)END), limit.Token).AsTask().GetAwaiter().GetResult();
            byte[] answer = new byte[1];
            return pipe.ReadAsync(answer, limit.Token).AsTask().GetAwaiter().GetResult() == 1 && answer[0] == TAKEN;
        }
        catch (Exception exception) when (exception is IOException or TimeoutException or UnauthorizedAccessException or OperationCanceledException or ArgumentException)
        {
            return false;
        }
    }

    public void Dispose()
    {
        closing.Cancel();
        listening.Wait(patience);
        pipe.Dispose();
        closing.Dispose();
    }

    private async Task Listen()
    {
        byte[] text = new byte[MAXIMUM_LENGTH + 1];
        while (!closing.IsCancellationRequested)
        {
            try
            {
                await pipe.WaitForConnectionAsync(closing.Token);
                using CancellationTokenSource limit = CancellationTokenSource.CreateLinkedTokenSource(closing.Token);
                limit.CancelAfter(patience);
                if (await ReadLink(text, limit.Token) is not { } link) continue;
                WindowEvents.ComeToFront();
                if (link.Length > 0) MainThread.Post(() => Device.OpenLink(link));
                await pipe.WriteAsync(new[] { TAKEN }, limit.Token);
            }
            catch (Exception exception) when (exception is IOException or OperationCanceledException or UnauthorizedAccessException or SocketException)
            {
                await Task.Delay(PAUSE); // whoever knocked has gone or says nothing; should the system let nobody in, the game needs the processor
            }
            finally
            {
                try { pipe.Disconnect(); } // also from somebody who left without his answer: the pipe would take nobody else
                catch (InvalidOperationException) { } // nobody had come
            }
        }
    }

    private async Task<string?> ReadLink(byte[] text, CancellationToken token)
    {
        int length = 0;
        while (length < text.Length)
        {
            int count = await pipe.ReadAsync(text.AsMemory(length), token);
            if (count == 0) return null;
            length += count;
            if (text[length - 1] != END) continue;
            string link = Encoding.UTF8.GetString(text, 0, length - 1);
            return IsCall(link) ? link : null;
        }
        return null;
    }

    private static bool IsCall(string text) => text.Length == 0 || IsLink(text);
    private static bool IsLink(string text) => Encoding.UTF8.GetByteCount(text) <= MAXIMUM_LENGTH && !text.Any(char.IsControl)
        && text.Contains("://", StringComparison.Ordinal) && Uri.TryCreate(text, UriKind.Absolute, out Uri? link) && !link.IsFile;

    /// <summary>Short, as some systems allow no long names.</summary>
    internal static string Name(string dataFolder) =>
        $"Crownlings-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(RealPath(Path.TrimEndingDirectorySeparator(Path.GetFullPath(dataFolder))))), 0, 8)}";

    /// <summary>A folder has one, by whatever links somebody gets there.</summary>
    private static string RealPath(string folder)
    {
        if (Path.GetDirectoryName(folder) is not { } parent) return folder;
        string here = Path.Combine(RealPath(parent), Path.GetFileName(folder));
        return Directory.ResolveLinkTarget(here, returnFinalTarget: false) is { } target ? RealPath(target.FullName) : here;
    }
}
