using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Plays the game frame by frame, for a person or a script, until it ends.</summary>
[OutsideGame]
public static class Player
{
    private const string TITLE = "Crownlings";
    private const int FAILED = 1;
    /// <summary>The last frame, and the wait for files that are being written.</summary>
    private static readonly TimeSpan LONGEST_END = TimeSpan.FromSeconds(10);

    /// <summary>A whole run of the program. The answer is its exit code.</summary>
    /// <param name="begin">Fills the world once the run has begun.</param>
    /// <param name="firstScenes">They are read while the window opens, so that the first picture comes sooner. The last of them is seen.</param>
    public static int Play(StartOptions options, Action begin, params string[] firstScenes)
    {
        RunOptions run = options.Run;
        bool isWatched = run.HasWindow && !run.IsStepped && options.Script is null;
        if (Assets.Missing is { } trouble)
        {
            Log.Say(trouble);
            if (isWatched) WindowEvents.Tell(TITLE, trouble);
            return FAILED;
        }
        using DataClaim? claim = run.IsStepped ? null : DataClaim.Take(run.DataFolder, run.Link ?? "");
        if (claim is null && !run.IsStepped) return 0;
        using WindowHost? window = run.HasWindow ? new WindowHost(TITLE, run.Width, run.Height, run.IsStepped) : null;
        if (isWatched && WindowEvents.IsScreenMissing)
        {
            Log.Say("There is no screen to play on.");
            return FAILED;
        }
        using StreamWriter output = new(Console.OpenStandardOutput()) { AutoFlush = true };
        BeginHeard(options);
        ManualResetEventSlim ended = new();
        using PosixSignalRegistration interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using PosixSignalRegistration end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        using PosixSignalRegistration closed = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Stop); // the terminal from which it was started
        using LiveContent? news = run.IsStepped ? null : LiveContent.Follow();
        LinkPipe? links = run.IsStepped ? null : LinkPipe.Open(run.DataFolder);
        ScriptPlayer? script = options.Script is { } file ? new ScriptPlayer(file == "-" ? StandardInput() : File.ReadLines(file)) : null;
        TimeSpan shift = run.Start - DateTimeOffset.Now;

        SceneOperation[] early = window is null || run.IsStepped ? [] : [.. firstScenes.Select(name => SceneLoader.ReadAhead(name, isSeen: name == firstScenes[^1]))];
        if (early.Length > 0) _ = MainThread.RunBeside(AnimatedNumber.Prepare);
        if (window is not null) window.Play(begin, PlayNext, isWatched);
        else PlayWithoutWindow(begin, PlayNext, run.IsStepped);
        links?.Dispose(); // who starts the game now gets a new one
        GameLoop.Finish();
        EventLog.Close();
        ended.Set();
        if (script?.Failure is not { } failure) return GameLoop.HasFailed ? FAILED : 0;
        Log.Say(failure);
        return FAILED;

        bool PlayNext(double seconds)
        {
            if (script?.GoOn() == false) GameLoop.Quit();
            else if (run.IsStepped) PlayFrame(1d / options.FramesPerSecond);
            else
            {
                PlayFrame(seconds, DateTimeOffset.Now + shift);
                CodeAhead.Begin();
            }
            early = []; // the scenes are there and hold what they need
            if (GameLoop.IsRestarting) PlayAnew();
            return !GameLoop.IsQuitting;
        }

        void PlayAnew()
        {
            GameLoop.Finish();
            EventLog.Close();
            BeginHeard(options with { Log = null, Run = run with { Link = null } }); // both belong to the first run
            begin();
        }

        void BeginHeard(StartOptions options)
        {
            Begin(options);
            Log.Written += static line => Log.Say($"{line.Level}: {line.Text}{(line.Context is { } about ? $" [{about}]" : "")}{(line.Exception is { } why ? $"\n{why}" : "")}");
            Script.Printed += output.WriteLine;
        }

        void Stop(PosixSignalContext signal)
        {
            signal.Cancel = true;
            GameLoop.Quit(); // at once: while the game stands still, its queue does too
            ended.Wait(LONGEST_END); // some systems end the program as soon as this returns
        }
    }

    /// <summary>A new run in which nothing lives yet, ready to be played from outside.</summary>
    internal static void Begin(StartOptions options)
    {
        Run.Begin(options.Run);
        ScriptLines.AddAll();
        if (options.Log is { } log) EventLog.Open(File.Create(log));
    }

    /// <param name="seconds">Real seconds since the last frame.</param>
    /// <param name="wall">The system's time, in a live run.</param>
    internal static void PlayFrame(double seconds, DateTimeOffset? wall = null)
    {
        FrameStats.Begin();
        GameLoop.Step(seconds, wall);
        FrameStats.BeginDrawing();
        if (!GameLoop.IsMinimised) Drawing.DrawFrame();
        FrameStats.EndDrawing();
        GameLoop.End();
        FrameStats.End();
    }

    private static void PlayWithoutWindow(Action begin, Func<double, bool> playFrame, bool isStepped)
    {
        const double FRAME = 1d / 60;
        begin();
        long last = Stopwatch.GetTimestamp();
        while (true)
        {
            double seconds = Stopwatch.GetElapsedTime(last).TotalSeconds;
            if (!isStepped && seconds < FRAME)
            {
                Thread.Sleep(TimeSpan.FromSeconds(FRAME - seconds));
                continue;
            }
            last = Stopwatch.GetTimestamp();
            if (!playFrame(seconds)) return;
        }
    }

    private static IEnumerable<string> StandardInput()
    {
        while (Console.In.ReadLine() is { } line) yield return line;
    }
}
