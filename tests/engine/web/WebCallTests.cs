/*
 * Runs WebCall against a small HTTP service on the same machine, which the constructor starts for
 * each test and Dispose closes. Serve answers on a thread of its own with what it was asked, so a
 * test can read in the answer what was really sent. The tests send their calls within a GamePlay
 * that is told the address, and look at the results after a step or a wait on the game's clock.
 */
using System.Net;
using System.Text;

namespace Tests;

public sealed class WebCallTests : IDisposable
{
    private readonly HttpListener service = new();
    private readonly string address;

    public WebCallTests()
    {
        // Starts at a port taken from the process id, so that test runs side by side seldom meet:
        // process 45123 begins at 25123 and goes up from there.
        for (int port = 20000 + Environment.ProcessId % 20000; ; port++)
        {
            // Otherwise a port that was refused would be asked for again together with the next
            // one.
            service.Prefixes.Clear();
            service.Prefixes.Add(address = $"http://localhost:{port}/");
            try
            {
                service.Start();
                break;
            }
            catch (HttpListenerException) { } // somebody else has this port
        }
        new Thread(Serve) { IsBackground = true }.Start();
    }

    /// <summary>
    /// Closing makes the waiting GetContext throw, which is how Serve comes to its end.
    /// </summary>
    public void Dispose() => service.Close();

    /// <summary>Answers with what it was asked; never answers <c>/silence</c>; knows no <c>/nothing</c>; sends <c>/moved</c> on to <c>/new</c> and <c>/round</c> to itself.</summary>
    private void Serve()
    {
        try
        {
            while (true)
            {
                HttpListenerContext context = service.GetContext();
                HttpListenerRequest asked = context.Request;
                // The request is left open without a reply, and the thread is free for the next
                // one.
                if (asked.RawUrl == "/silence") continue;
                using StreamReader body = new(asked.InputStream);
                // What is missing leaves its space behind: without content type and body the
                // answer ends in two spaces. The part after ";" is cut off because a form's
                // boundary differs from call to call.
                string answer = $"{asked.HttpMethod} {asked.RawUrl} {asked.Headers["X-Key"]} {asked.ContentType?.Split(';')[0]} {body.ReadToEnd()}";
                // A 307 asks for the same method and body again, so what was posted to /moved
                // arrives at /new as a POST with its content.
                context.Response.StatusCode = asked.RawUrl switch { "/nothing" => 404, "/moved" or "/round" => 307, _ => 200 };
                if (context.Response.StatusCode == 307) context.Response.Headers["Location"] = asked.RawUrl == "/moved" ? "/new" : asked.RawUrl;
                context.Response.Headers["X-Reply"] = "yes";
                context.Response.Close(Encoding.UTF8.GetBytes(answer), willBlock: true);
            }
        }
        catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException) { } // the test is over
    }

    [Fact]
    public void The_game_learns_what_a_service_answers_in_the_next_frame()
    {
        using GamePlay play = GamePlay.Start(begin: static () => { }, services: address);
        string file = Path.Combine(play.DataFolder, "cache", "picture");
        WebCall get = WebCall.Get(address + "a?b=1").WithHeader("X-Key", "k"), post = WebCall.Post(address + "p", "{}"),
            form = WebCall.PostForm(address + "f", [new("name", "Ann")], "file", "a.bin", [65, 66]),
            missing = WebCall.Get(address + "nothing"), download = WebCall.Download(address + "d", file), strange = WebCall.Get("file:///etc/hosts"),
            moved = WebCall.Post(address + "moved", "{}").WithHeader("X-Key", "k"), round = WebCall.Get(address + "round"), large = WebCall.Get(address + "large").Within(new WebAllowance(5));
        WebCall[] all = [get, post, form, missing, download, strange, moved, round, large];
        foreach (WebCall request in all) _ = request.Send();
        play.Step();

        Assert.All(all, static request => Assert.True(request.IsDone));
        Assert.Equal((WebResult.Success, 200, "GET /a?b=1 k  ", "yes"), (get.Result, get.Status, get.Text, get.ReplyHeader("x-reply")));
        Assert.Equal("POST /p  application/json {}", post.Text);
        Assert.StartsWith("POST /f  multipart/form-data", form.Text);
        // The bytes 65 and 66 of the file.
        Assert.Contains("AB", form.Text);
        Assert.Equal((WebResult.ProtocolError, 404), (missing.Result, missing.Status));
        Assert.Equal("GET /d   ", File.ReadAllText(file));
        Assert.Equal("POST /new k application/json {}", moved.Text);
        // The first is no web address, the second is sent round without end, and the third gets 13
        // characters against an allowance of 5.
        Assert.All([strange, round, large], static request => Assert.Equal(WebResult.ConnectionError, request.Result));
    }

    [Fact]
    public void Who_does_not_answer_counts_as_failed_once_the_games_clock_says_so()
    {
        using GamePlay play = GamePlay.Start(begin: static () => { }, services: address, hasSilentServices: true);
        WebCall request = WebCall.Get(address + "silence", timeOut: 30);
        _ = request.Send();
        play.Wait(29);
        Assert.False(request.IsDone);
        // 29 + 1.1 s passes the limit of 30 on the game's clock.
        play.Wait(1.1f);
        Assert.Equal(WebResult.ConnectionError, request.Result);
    }
}
