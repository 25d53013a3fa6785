namespace Engine;

/// <summary>One running tween. Ended ones are used again under a new number.</summary>
internal sealed class Motion
{
    public const int ENDLESS = 0;

    public int Id;
    /// <summary>None for tweens of a plain value that belongs to nobody.</summary>
    public object? Target;
    /// <summary>The target's object.</summary>
    public SceneObject? Owner;
    /// <summary>What it follows or how it is written, where the target alone does not say so.</summary>
    public object? Aim;
    public Delegate? Read, Write;
    public Vector4 From, To;
    /// <summary>Notes where it starts from, once the delay is over.</summary>
    public Action<Motion>? Begin;
    /// <summary>Puts the target where it is after this part of the way.</summary>
    public Action<Motion, float>? Apply;

    public float Duration, Delay, Overshoot;
    public Ease Ease;
    public Curve? Curve;
    public int Rounds;
    public bool IsPingPong, HasBegun;
    public Action? Started, Stepped, Completed;

    private double elapsed;
    private long bornIn;

    public void Reset(int id, object? target, float duration)
    {
        (Id, Target, Duration) = (id, target, duration);
        Owner = target switch
        {
            SceneObject whole => whole,
            Component part => part.Object,
            _ => null,
        };
        (Delay, Ease, Overshoot, Rounds) = (0, Ease.Linear, Easing.OVERSHOOT, 1);
        IsPingPong = HasBegun = false;
        (elapsed, bornIn) = (0, Clock.Frame);
    }

    /// <summary>It was started in this frame and has not been seen yet.</summary>
    public bool IsUnseen => bornIn == Clock.Frame && !HasBegun;

    public void End()
    {
        Id = 0;
        Owner = null;
        Target = Aim = null;
        Read = Write = null;
        Begin = null;
        Apply = null;
        Curve = null;
        Started = Stepped = Completed = null;
    }

    public void Step()
    {
        if (Owner is { IsDestroyed: true } || Target is IDestroyable { IsDestroyed: true })
        {
            End();
            return;
        }
        bool isNew = bornIn == Clock.Frame; // the frame's time passed before it was there
        if (!isNew) elapsed += Clock.FrameTime;
        double time = elapsed - Delay;
        if (time < -1e-6) return;
        time = Math.Max(0, time); // a hair before its beginning would be the end of a round

        int id = Id;
        if (!HasBegun)
        {
            HasBegun = true;
            Begin?.Invoke(this);
            Started?.Invoke();
            if (Id != id) return;
        }
        double whole = Duration * (IsPingPong ? 2.0 : 1), rounds = whole > 0 ? time / whole : Rounds;
        bool isDone = Rounds != ENDLESS && rounds >= Rounds - 1e-6;
        Apply?.Invoke(this, Progress(isDone ? 1 : (float)(rounds - Math.Floor(rounds)), isDone));
        if (Id != id) return;
        Stepped?.Invoke();
        if (Id != id || !isDone || isNew) return; // so that tweens started by completions cannot go on forever within a frame
        Action? completed = Completed;
        End();
        completed?.Invoke();
    }

    private float Progress(float ofRound, bool isDone)
    {
        float time = !IsPingPong ? ofRound : isDone ? 0 : 1 - MathF.Abs(1 - 2 * ofRound);
        return Curve?.At(time) ?? Ease.At(time, Overshoot);
    }
}

/// <summary>Steps all tweens, in the order in which they were started.</summary>
internal static class Motions
{
    private sealed class State : IFrameSystem
    {
        public readonly List<Motion> Running = [];
        public readonly Stack<Motion> Spare = [];
        public int LastId;

        public State() => GameLoop.AddMotion(this);

        public int Order => 0;

        public void Step()
        {
            for (int i = 0; i < Running.Count; i++) Step(Running[i]); // those that handlers start show their first moment in this frame
            int kept = 0;
            for (int i = 0; i < Running.Count; i++)
            {
                if (Running[i].Id == 0) Spare.Push(Running[i]);
                else Running[kept++] = Running[i];
            }
            Running.RemoveRange(kept, Running.Count - kept);
        }

        public void ShowNew()
        {
            for (int i = 0; i < Running.Count; i++)
                if (Running[i].IsUnseen) Step(Running[i]);
        }

        private static void Step(Motion motion)
        {
            if (motion.Id == 0) return;
            SceneObject? owner = motion.Owner;
            try { motion.Step(); }
            catch (Exception exception)
            {
                Log.Exception(exception, owner);
                motion.End();
            }
        }
    }

    private static readonly PerRun<State> state = new();

    /// <param name="target">With it, or with its object, the tween ends.</param>
    public static Motion Start(object? target, float duration)
    {
        State now = state.Value;
        Motion motion = now.Spare.TryPop(out Motion? spare) ? spare : new Motion();
        motion.Reset(++now.LastId, target, duration);
        now.Running.Add(motion);
        return motion;
    }

    public static Motion? Find(int id)
    {
        if (id > 0)
            foreach (Motion motion in state.Value.Running)
                if (motion.Id == id) return motion;
        return null;
    }

    public static void EndAll<T>(T of, Func<Motion, T, bool> belongs)
    {
        foreach (Motion motion in state.Value.Running)
            if (motion.Id != 0 && belongs(motion, of)) motion.End();
    }
}
