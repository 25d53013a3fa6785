namespace Engine;

/// <summary>
/// Lets a prop or a part of the interface be in one of its named states and plays that state's clip. Switched off it leaves everything
/// as it is; when its object comes back it begins anew.
/// </summary>
public sealed class Animator : Component
{
    public AnimatorStates states = null!;
    /// <summary>What the events of its clips do, by their names.</summary>
    public Dictionary<string, Signal> events = [];

    private readonly Dictionary<AnimatorState, List<(AnimatedNumber Number, Curve Curve)>> tracks = new(ReferenceEqualityComparer.Instance);
    private readonly HashSet<string> triggers = [];
    private AnimatorState? current;
    private float time, heardUntil;
    private long enteredIn;

    /// <summary>The name of the state it is in.</summary>
    public string State { get; private set; } = "";
    /// <summary>The clip of its state has played to its end.</summary>
    public bool IsOver { get; private set; }

    public bool IsIn(string state) => State == state;

    /// <summary>Goes to a state at once and plays its clip from the start.</summary>
    public void Play(string state)
    {
        if (!states.States.TryGetValue(state, out AnimatorState? next))
        {
            Log.Error($"There is no state '{state}' in {states}", this);
            return;
        }
        (current, State, enteredIn) = (next, state, Clock.Frame);
        (time, heardUntil, IsOver) = (0, -1, false);
        if (!tracks.ContainsKey(next)) tracks[next] = FindTracks(next);
    }

    /// <summary>Finds now what its clips move, not when each of them is first played.</summary>
    public void Prepare()
    {
        foreach (AnimatorState state in states.States.Values) tracks.TryAdd(state, FindTracks(state));
    }

    /// <summary>Waits until a state answers it, and is used up by that.</summary>
    public void SetTrigger(string name) => triggers.Add(name);

    public override void OnEnabled()
    {
        Animators.Join(this);
        if (current is null) Play(states.Start ?? states.States.Keys.First());
    }

    public override void OnDisabled()
    {
        Animators.Leave(this);
        if (!Object.ActiveInHierarchy) current = null;
    }

    /// <summary>Its state began in this frame.</summary>
    internal bool IsNew => enteredIn == Clock.Frame;

    internal void Step()
    {
        if (current is null) return;
        if ((Answer(current.On) ?? Answer(states.Always)) is { } next && next != State) Play(next);
        if (!IsOver) GoOn(IsNew ? 0 : Clock.FrameTime * current.Speed);
    }

    private void GoOn(float seconds)
    {
        AnimatorState playing = current!;
        float length = playing.Length, beyond = time + seconds - length;
        time += seconds;
        if (beyond >= 0 && playing.Loops && length > 0)
        {
            Raise(playing, length);
            (time, heardUntil) = (beyond % length, -1);
        }
        else if (beyond >= 0 && !playing.Loops) (time, IsOver) = (length, true);

        foreach ((AnimatedNumber number, Curve curve) in tracks[playing]) number.Set(curve.At(time));
        Raise(playing, time);
        if (!IsOver || playing.Then is not { } following || !ReferenceEquals(current, playing)) return;
        Play(following);
        time = beyond; // what the frame had left belongs to the next state
    }

    /// <summary>Where the first trigger that is set leads to.</summary>
    private string? Answer(Dictionary<string, string> ways)
    {
        foreach ((string name, string state) in ways)
            if (triggers.Remove(name)) return state;
        return null;
    }

    /// <summary>Tells what happens in the clip up to this time and was not told yet. It may lead to another state.</summary>
    private void Raise(AnimatorState playing, float until)
    {
        float after = heardUntil;
        heardUntil = until;
        foreach (AnimatorEvent happening in playing.Events)
        {
            if (happening.At <= after || happening.At > until || !ReferenceEquals(current, playing)) continue;
            if (events.TryGetValue(happening.Name, out Signal? signal)) signal.Raise();
            else Log.Warning($"Nothing answers the event '{happening.Name}' of {states}", this);
        }
    }

    private List<(AnimatedNumber, Curve)> FindTracks(AnimatorState state)
    {
        List<(AnimatedNumber, Curve)> found = [];
        foreach ((string path, Curve curve) in state.Keys)
        {
            try { found.Add((AnimatedNumber.Find(Object, path), curve)); }
            catch (ContentError error) { Log.Error($"{states}: {error.Message}", this); }
        }
        return found;
    }
}

/// <summary>Steps all animators after the tweens.</summary>
internal static class Animators
{
    private sealed class State : IFrameSystem
    {
        public readonly List<Animator> All = [], Stepping = [];

        public State() => GameLoop.AddMotion(this);

        public int Order => 100;

        public void Step() => Step(onlyNew: false);
        public void ShowNew() => Step(onlyNew: true);

        private void Step(bool onlyNew)
        {
            Stepping.Clear();
            Stepping.AddRange(All); // events may switch others
            foreach (Animator animator in Stepping)
            {
                if (!animator.IsEffective || onlyNew && !animator.IsNew) continue;
                try { animator.Step(); }
                catch (Exception exception) { Log.Exception(exception, animator); }
            }
        }
    }

    private static readonly PerRun<State> state = new();

    public static void Join(Animator animator) => state.Value.All.Add(animator);
    public static void Leave(Animator animator) => state.Value.All.Remove(animator);
}
