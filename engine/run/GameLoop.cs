namespace Engine;

/// <summary>A part of the engine that has its own place in every frame: physics, tweens, skeletons, particles, sound.</summary>
public interface IFrameSystem
{
    /// <summary>Lower numbers come first.</summary>
    int Order { get; }
    void Step();
    /// <summary>Shows the first moment of what came up too late for the step, before it is drawn.</summary>
    void ShowNew() { }
    /// <summary>The program ends.</summary>
    void Finish() { }
}

/// <summary>
/// The order of a frame. Whoever drives the game, a window or a script, calls <see cref="Step"/> for each frame and
/// <see cref="End"/> once it is drawn.
/// </summary>
public static class GameLoop
{
    private sealed class State
    {
        public IFrameSystem[] AfterFixedStep = [], Motion = [], BeforeFrame = [], BeforeDrawing = [];
        public bool IsMinimised, HasFocus = true, IsQuitting, HasQuit, HasFailed, IsRestarting;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Nothing of the window is on the screen, and the game stands still.</summary>
    public static bool IsMinimised => state.Value.IsMinimised;
    /// <summary>Somebody asked the program to end; it does so after this frame.</summary>
    public static bool IsQuitting => state.Value.IsQuitting;

    /// <summary>It ends because it cannot go on.</summary>
    public static bool HasFailed => state.Value.HasFailed;

    /// <summary>Runs after each fixed step of the components: the physics worlds.</summary>
    public static void AddAfterFixedStep(IFrameSystem system) => Insert(ref state.Value.AfterFixedStep, system);
    /// <summary>Runs after the routines and before the late steps: tweens 0, state animators 100, skeletons 200, particles 300, sound 400.</summary>
    public static void AddMotion(IFrameSystem system) => Insert(ref state.Value.Motion, system);
    /// <summary>Runs before everything else of a frame: input.</summary>
    public static void AddBeforeFrame(IFrameSystem system) => Insert(ref state.Value.BeforeFrame, system);

    /// <summary>Runs after all steps of a frame, whether it is drawn or not: layouts.</summary>
    public static void AddBeforeDrawing(IFrameSystem system) => Insert(ref state.Value.BeforeDrawing, system);

    /// <summary>All of a frame up to its drawing.</summary>
    /// <param name="seconds">Real seconds since the last one.</param>
    /// <param name="wall">The system's wall clock; a stepped run moves its own.</param>
    public static void Step(double seconds, DateTimeOffset? wall = null)
    {
        State now = state.Value;
        FrameShare.Begin();
        Touches.BeginFrame();
        if (now.IsMinimised)
        {
            Clock.StandStill(seconds, wall);
            return;
        }
        Clock.Advance(seconds, wall);
        SceneLoader.GoOn();
        StepAll(now.BeforeFrame);
        Life.Start();
        while (Clock.TakeFixedStep())
        {
            Life.FixedStep();
            StepAll(now.AfterFixedStep);
            Life.Start();
        }
        Life.Frame();
        MainThread.CatchUp();
        Routines.GoOn(isEndOfFrame: false);
        StepAll(now.Motion);
        if (Life.Welcome()) StepAll(now.Motion, onlyNew: true);
        Life.LateFrame();
        StepAll(now.BeforeDrawing);
        Uploads.GoOn();
    }

    /// <summary>What follows the drawing.</summary>
    public static void End()
    {
        Routines.GoOn(isEndOfFrame: true);
        Life.Bury();
    }

    /// <summary>The window was minimised or came back.</summary>
    public static void SetMinimised(bool isMinimised)
    {
        if (IsMinimised == isMinimised) return;
        state.Value.IsMinimised = isMinimised;
        Touches.CancelAll();
        Life.Tell(component => component.OnPaused(isMinimised));
    }

    public static void SetFocus(bool hasFocus)
    {
        if (state.Value.HasFocus == hasFocus) return;
        state.Value.HasFocus = hasFocus;
        Touches.CancelAll();
        Life.Tell(component => component.OnFocused(hasFocus));
    }

    /// <summary>Asks the program to end after this frame.</summary>
    public static void Quit(bool hasFailed = false)
    {
        state.Value.IsQuitting = true;
        state.Value.HasFailed |= hasFailed;
    }

    /// <summary>Ends the run as <see cref="Quit"/> does, and the next one begins at once in the same window: nothing of this one is remembered.</summary>
    public static void Restart()
    {
        state.Value.IsRestarting = true;
        Quit();
    }

    /// <summary>Another run follows this one.</summary>
    public static bool IsRestarting => state.Value.IsRestarting;

    /// <summary>The quitting steps, and then a wait for files that are still being written.</summary>
    public static void Finish()
    {
        if (state.Value.HasQuit) return;
        state.Value.HasQuit = true;
        Life.Tell(static component => component.OnQuitting());
        foreach (IFrameSystem system in state.Value.Motion) system.Finish();
        MainThread.FinishBackground(TimeSpan.FromSeconds(5));
    }

    private static void StepAll(IFrameSystem[] systems, bool onlyNew = false)
    {
        foreach (IFrameSystem system in systems)
        {
            try
            {
                if (onlyNew) system.ShowNew();
                else system.Step();
            }
            catch (Exception exception) { Log.Exception(exception, system.GetType().Name); }
        }
    }

    /// <summary>Makes a new list: a system may join while the old one is being stepped.</summary>
    private static void Insert(ref IFrameSystem[] systems, IFrameSystem system)
    {
        int at = Array.FindIndex(systems, other => other.Order > system.Order);
        if (at < 0) at = systems.Length;
        systems = [.. systems[..at], system, .. systems[at..]];
    }
}
