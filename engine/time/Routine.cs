namespace Engine;

/// <summary>
/// A story told over several frames. Its first stretch runs inside the call that starts it. It ends early when its owner is
/// destroyed or its owner's object is switched off, at whatever wait it is; switching the owner off alone does not end it.
/// </summary>
public sealed class Routine : IOperation
{
    private readonly Stack<IEnumerator<Wait>> stories = new();
    private readonly Action<Exception>? onFailure;
    private Wait wait;
    private double until;
    private long breathing; // the frame in which it paused

    /// <param name="onFailure">Learns of an exception that ended it; otherwise the log does.</param>
    internal Routine(IEnumerator<Wait> story, Component? owner, Action<Exception>? onFailure = null)
    {
        stories.Push(story);
        Owner = owner;
        this.onFailure = onFailure;
    }

    internal Component? Owner { get; }
    public bool IsDone { get; private set; }
    internal bool IsAtEndOfFrame => !IsDone && wait.Reason == Wait.Kind.EndOfFrame;

    /// <summary>Ends it where it is.</summary>
    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        foreach (IEnumerator<Wait> story in stories) story.Dispose();
    }

    internal bool IsReady => wait.Reason switch
    {
        Wait.Kind.Seconds => Clock.ExactGameTime >= until - 1e-6,
        Wait.Kind.RealSeconds => Clock.RealTime >= until - 1e-6,
        Wait.Kind.Breath => Clock.Frame > breathing,
        Wait.Kind.Operation => ((IOperation)wait.What!).IsDone,
        Wait.Kind.Condition => ((Func<bool>)wait.What!)(),
        _ => true,
    };

    internal void GoOn()
    {
        while (!IsDone)
        {
            IEnumerator<Wait> story = stories.Peek();
            bool hasMore;
            try { hasMore = story.MoveNext(); }
            catch (Exception exception)
            {
                if (onFailure is not null) onFailure(exception);
                else Log.Exception(exception, Owner);
                Stop();
                return;
            }
            if (IsDone) // it stopped itself
            {
                story.Dispose();
                return;
            }
            if (!hasMore)
            {
                stories.Pop().Dispose();
                IsDone = stories.Count == 0;
                continue;
            }
            wait = story.Current;
            until = wait.Length + (wait.Reason == Wait.Kind.RealSeconds ? Clock.RealTime : Clock.ExactGameTime);
            if (wait.Reason == Wait.Kind.Breath && !(Assets.IsScreenCovered && FrameShare.IsLong)) continue;
            breathing = Clock.Frame;
            if (wait.Reason != Wait.Kind.Story) return;
            stories.Push((IEnumerator<Wait>)wait.What!);
        }
    }
}

/// <summary>Tells all running stories, in the order in which they were started.</summary>
public static class Routines
{
    private sealed class State
    {
        public readonly List<Routine> Running = [];
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Starts a story without an owner: it runs until it ends or is stopped.</summary>
    public static Routine Start(IEnumerator<Wait> story) => Start(story, null);

    internal static Routine Start(IEnumerator<Wait> story, Component? owner)
    {
        Routine routine = new(story, owner);
        if (owner is { } who && (who.IsDestroyed || !who.Object.ActiveInHierarchy))
        {
            Log.Warning("A routine cannot start on an object that is switched off or gone", owner);
            routine.Stop();
            return routine;
        }
        state.Value.Running.Add(routine);
        routine.GoOn();
        return routine;
    }

    public static void StopAll(Component owner)
    {
        List<Routine> running = state.Value.Running;
        for (int i = 0; i < running.Count; i++)
            if (ReferenceEquals(running[i].Owner, owner)) running[i].Stop();
    }

    internal static void GoOn(bool isEndOfFrame)
    {
        List<Routine> running = state.Value.Running;
        int count = running.Count; // those started meanwhile have had their stretch of this frame
        for (int i = 0; i < count; i++)
        {
            Routine routine = running[i];
            if (!routine.IsDone && routine.IsAtEndOfFrame == isEndOfFrame && IsReady(routine)) routine.GoOn();
        }
        if (isEndOfFrame) running.RemoveAll(static routine => routine.IsDone);
    }

    private static bool IsReady(Routine routine)
    {
        try { return routine.IsReady; }
        catch (Exception exception)
        {
            Log.Exception(exception, routine.Owner);
            routine.Stop();
            return false;
        }
    }
}
