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
    public static void Post(Action work) => state.Value.Waiting.Enqueue((static action => ((Action)action!)(), work));

    /// <summary>Does work beside the game and hands its result back to the main thread.</summary>
    /// <param name="isPatient">A stepped run waits for it before the next frame. Otherwise, as for web requests, it waits one real second at most.</param>
    public static Task<T> RunBeside<T>(Func<T> work, bool isPatient = true)
    {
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
        SynchronizationContext.SetSynchronizationContext(new Context());
    }

    /// <summary>Once a frame: results from beside, delays that are over, then everything posted until now.</summary>
    internal static void CatchUp()
    {
        State now = state.Value;
        int count = now.Waiting.Count;
        CollectResults(now);
        for (int i = 0; i < now.Delays.Count; i++)
        {
            (double at, TaskCompletionSource done, CancellationToken token) = now.Delays[i];
            if (!token.IsCancellationRequested && at > Clock.RealTime + 1e-6) continue;
            now.Delays.RemoveAt(i--);
            if (token.IsCancellationRequested) done.SetCanceled(token);
            else done.SetResult();
        }
        for (; count > 0 && now.Waiting.TryDequeue(out (SendOrPostCallback Work, object? Argument) next); count--)
        {
            try { next.Work(next.Argument); }
            catch (Exception exception) { Log.Exception(exception); }
        }
    }

    private static void CollectResults(State now)
    {
        if (now.Background.Count == 0) return;
        bool isStepped = Run.Options.IsStepped;
        BackgroundWork[] open = [.. now.Background];
        foreach (BackgroundWork work in open)
        {
            if (isStepped) work.WaitForIt();
            if (!work.IsReady) continue;
            now.Background.Remove(work);
            work.HandOver();
        }
    }

    /// <summary>At quit: waits for everything that still runs beside the game, as for files being written.</summary>
    internal static void FinishBackground(TimeSpan atMost)
    {
        State now = state.Value;
        long end = Environment.TickCount64 + (long)atMost.TotalMilliseconds;
        while (now.Background.Count > 0 && Environment.TickCount64 < end)
        {
            now.Background[0].Wait(TimeSpan.FromMilliseconds(Math.Max(0, end - Environment.TickCount64)));
            CatchUp();
        }
    }

    private sealed class Context : SynchronizationContext
    {
        public override void Post(SendOrPostCallback work, object? argument) => MainThread.state.Value.Waiting.Enqueue((work, argument));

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
    private const int IMPATIENT_WAIT = 1000; // milliseconds

    private bool isGivenUp;
    protected abstract Task Running { get; }

    public bool IsReady => Running.IsCompleted;

    public void Wait(TimeSpan atMost) => ((IAsyncResult)Running).AsyncWaitHandle.WaitOne(atMost);

    public void WaitForIt()
    {
        if (IsReady || isGivenUp) return;
        WaitHandle handle = ((IAsyncResult)Running).AsyncWaitHandle;
        if (isPatient) handle.WaitOne();
        else isGivenUp = !handle.WaitOne(IMPATIENT_WAIT);
    }

    public abstract void HandOver();
}

internal sealed class BackgroundWork<T>(Func<T> work, bool isPatient) : BackgroundWork(isPatient)
{
    private readonly Task<T> running = Task.Run(work);
    private readonly TaskCompletionSource<T> result = new();

    public Task<T> Result => result.Task;
    protected override Task Running => running;

    public override void HandOver()
    {
        if (running.Exception is { } failure) result.SetException(failure.InnerExceptions);
        else result.SetResult(running.Result);
    }
}
