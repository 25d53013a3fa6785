namespace KamoKIDS;

/// <summary>Runs on the main thread what other threads hand in, in the next frame and in order.</summary>
public sealed class MainThreadExecutor : Component
{
    private sealed class State
    {
        /// <summary>Work may come before the first scene has loaded: it waits here.</summary>
        public readonly Queue<Action> Actions = [];
        public MainThreadExecutor? Instance;
    }

    private static readonly PerRun<State> state = new();

    public static MainThreadExecutor? Instance => state.Value.Instance;

    /// <summary>Once, after the first scene has loaded.</summary>
    public static void Init()
    {
        SceneObject home = new("[MainThreadExecutor]");
        home.SurviveScenes();
        state.Value.Instance = home.AddComponent<MainThreadExecutor>();
    }

    /// <summary>May be called from any thread.</summary>
    public static void Execute(Action _action)
    {
        Queue<Action> actions = state.Value.Actions;
        lock (actions) actions.Enqueue(_action);
    }

    public override void OnFrame()
    {
        Queue<Action> actions = state.Value.Actions;
        while (true)
        {
            Action? next;
            lock (actions)
                if (!actions.TryDequeue(out next)) return;
            next(); // a failing one ends this frame's work; the others follow in the next
        }
    }

    public override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this)) state.Value.Instance = null;
    }
}
