using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The thread on which the game lives. Work from other threads reaches it through <see cref="Post"/>, and whatever an
/// <c>await</c> in game code continues with runs here too: once a frame, in order.
/// </summary>
public static class MainThread
{
    private sealed class State
    {
        public readonly ConcurrentQueue<(SendOrPostCallback Work, object? Argument)> Waiting = new();
        public readonly List<BackgroundWork> Background = [];
        public readonly List<(double At, TaskCompletionSource Done, CancellationToken Token)> Delays = [];
        public int Thread = Environment.CurrentManagedThreadId;
    }

    private static readonly PerRun<State> state = new();

    public static bool IsCurrent => state.Value.Thread == Environment.CurrentManagedThreadId;

    /// <summary>Runs this in the next frame, after what was handed over before.</summary>
    public static void Post(Action work)
    {
        if (BackgroundWork.Current is { } beside) beside.Tell(work);
        else state.Value.Waiting.Enqueue((static action => ((Action)action!)(), work));
    }

    /// <summary>Does work beside the game and hands its result back to the main thread.</summary>
    /// <param name="isPatient">A stepped run waits for it before the next frame. Otherwise, as for web requests, its patience has an end.</param>
    public static Task<T> RunBeside<T>(Func<T> work, bool isPatient = true)
    {
        if (!IsCurrent) throw new InvalidOperationException("Only the main thread starts work beside the game");
        BackgroundWork<T> one = new(work, isPatient);
        state.Value.Background.Add(one);
        return one.Result;
    }

    /// <summary>Does work beside the game; the task ends on the main thread.</summary>
    public static Task RunBeside(Action work, bool isPatient = true) => RunBeside<object?>(() => { work(); return null; }, isPatient);

    /// <summary>A pause for <c>await</c>, on the game's real-time clock.</summary>
    public static Task Delay(float seconds, CancellationToken token = default)
    {
        TaskCompletionSource done = new();
        state.Value.Delays.Add((Clock.RealTime + seconds, done, token));
        return done.Task;
    }

    /// <summary>A pause for <c>await</c> until the next frame.</summary>
    public static Task NextFrame() => Delay(0);

    internal static void Claim()
    {
        state.Value.Thread = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(new Context(state.Value.Waiting));
    }

    /// <summary>Once a frame: results from beside, delays that are over, then everything posted until now.</summary>
    internal static void CatchUp()
    {
        State now = state.Value;
        int count = now.Waiting.Count;
        CollectResults(now);
        int delays = now.Delays.Count; // who waits again meanwhile waits for the next frame at least
        for (int i = 0; i < delays; i++)
        {
            (double at, TaskCompletionSource done, CancellationToken token) = now.Delays[i];
            if (!token.IsCancellationRequested && at > Clock.RealTime + 1e-6) continue;
            now.Delays.RemoveAt(i--);
            delays--;
            if (token.IsCancellationRequested) done.SetCanceled(token);
            else done.SetResult();
        }
        for (; count > 0 && now.Waiting.TryDequeue(out (SendOrPostCallback Work, object? Argument) next); count--) Do(next.Work, next.Argument);
    }

    internal static void Do(SendOrPostCallback work, object? argument)
    {
        try { work(argument); }
        catch (Exception exception) { Log.Exception(exception); }
    }

    private static void CollectResults(State now)
    {
        if (now.Background.Count == 0) return;
        bool isStepped = Run.Options.IsStepped;
        BackgroundWork[] open = [.. now.Background];
        foreach (BackgroundWork work in open)
        {
            bool isReady = isStepped ? FrameStats.LeaveOut(work.WaitForIt) : work.IsReady;
            if (isReady || isStepped) now.Background.Remove(work);
            if (isStepped && !isReady) continue; // too late for this play: nobody will hear of it
            work.TellNews();
            if (isReady) work.HandOver();
        }
    }

    /// <summary>At quit: waits for everything that still runs beside the game, as for files being written.</summary>
    [OutsideGame]
    internal static void FinishBackground(TimeSpan atMost)
    {
        State now = state.Value;
        long end = Environment.TickCount64 + (long)atMost.TotalMilliseconds;
        while (now.Background.Find(static work => work.IsPatient) is { } work && Environment.TickCount64 < end)
        {
            work.Wait(TimeSpan.FromMilliseconds(Math.Max(0, end - Environment.TickCount64)));
            CatchUp();
        }
        CatchUp();
    }

    /// <summary>It belongs to one run: what goes on after that run has ended is heard by nobody.</summary>
    private sealed class Context(ConcurrentQueue<(SendOrPostCallback Work, object? Argument)> waiting) : SynchronizationContext
    {
        public override void Post(SendOrPostCallback work, object? argument) => waiting.Enqueue((work, argument));

        public override void Send(SendOrPostCallback work, object? argument)
        {
            if (IsCurrent) work(argument);
            else throw new NotSupportedException("Nothing may wait for the game from another thread");
        }

        public override SynchronizationContext CreateCopy() => this;
    }
}

/// <summary>Work that runs beside the game.</summary>
internal abstract class BackgroundWork(bool isPatient)
{
    private static readonly AsyncLocal<BackgroundWork?> current = new();
    private readonly ConcurrentQueue<Action> news = new();

    /// <summary>The work in which this code runs, or none on the main thread.</summary>
    public static BackgroundWork? Current { get => current.Value; protected set => current.Value = value; }

    public bool IsPatient => isPatient;
    public bool IsReady => Running.IsCompleted;
    protected abstract Task Running { get; }

    /// <summary>What it has to say reaches the main thread before its result, whatever else runs at the same time.</summary>
    public void Tell(Action what) => news.Enqueue(what);

    public void Wait(TimeSpan atMost) => ((IAsyncResult)Running).AsyncWaitHandle.WaitOne(atMost);

    /// <summary>Answers false if it takes longer than a stepped run has patience for.</summary>
    public bool WaitForIt()
    {
        if (!IsReady) ((IAsyncResult)Running).AsyncWaitHandle.WaitOne(isPatient ? Timeout.InfiniteTimeSpan : TimeSpan.FromSeconds(Run.Options.WebPatience));
        return IsReady;
    }

    public void TellNews()
    {
        while (news.TryDequeue(out Action? what)) MainThread.Do(static action => ((Action)action!)(), what);
    }

    public abstract void HandOver();
}

[OutsideGame]
internal sealed class BackgroundWork<T> : BackgroundWork
{
    private readonly Task<T> running;
    private readonly TaskCompletionSource<T> result = new();

    public BackgroundWork(Func<T> work, bool isPatient) : base(isPatient) => running = Task.Run(() =>
    {
        Current = this;
        return work();
    });

    public Task<T> Result => result.Task;
    protected override Task Running => running;

    public override void HandOver()
    {
        if (running.Exception is { } failure) result.SetException(failure.InnerExceptions);
        else result.SetResult(running.Result);
    }
}
