namespace Engine;

/// <summary>The game's only clock. Nothing in engine, sdk or game asks the system for the time.</summary>
public static class Clock
{
    /// <summary>Seconds between two fixed steps.</summary>
    public const float FIXED_STEP = 0.02f;
    private const double EXACT_STEP = 0.02;
    /// <summary>However long a frame took, the game never moves on by more.</summary>
    public const float LONGEST_FRAME = 1f / 3;

    private sealed class State
    {
        public float TimeScale = 1, FrameTime, UnscaledFrameTime;
        public double GameTime, RealTime, Unspent, Still, AllStill;
        public long Frame;
        public DateTimeOffset Wall = Run.Options.Start;
        public TimeSpan Shift;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Seconds since the last frame, scaled and capped.</summary>
    public static float FrameTime => state.Value.FrameTime;
    /// <summary>Seconds since the last frame as they really passed.</summary>
    public static float UnscaledFrameTime => state.Value.UnscaledFrameTime;
    /// <summary>Seconds the game has lived: the sum of all frame times.</summary>
    public static float GameTime => (float)state.Value.GameTime;
    public static double ExactGameTime => state.Value.GameTime;
    /// <summary>Seconds since the run began, pauses of the game included.</summary>
    public static double RealTime => state.Value.RealTime;
    /// <summary>Real seconds in which the game stood still.</summary>
    internal static double StillTime => state.Value.AllStill;
    public static long Frame => state.Value.Frame;
    /// <summary>The game time that no fixed step has used yet, for drawing bodies between two steps.</summary>
    public static float Unspent => (float)state.Value.Unspent;

    public static float TimeScale
    {
        get => state.Value.TimeScale;
        set => state.Value.TimeScale = Math.Clamp(value, 0.25f, 5);
    }

    /// <summary>The wall clock, in the player's time zone.</summary>
    public static DateTimeOffset Now => state.Value.Wall + state.Value.Shift;
    public static DateTime UtcNow => Now.UtcDateTime;

    /// <summary>Moves the wall clock, as a player does who changes it.</summary>
    public static void MoveWall(TimeSpan by) => state.Value.Shift += by;

    /// <summary>Real time goes on while the game does not; the next frame learns how long it was.</summary>
    internal static void StandStill(double seconds, DateTimeOffset? wall)
    {
        State now = state.Value;
        now.RealTime += seconds;
        now.Wall = wall ?? now.Wall.AddSeconds(seconds);
        now.Still += seconds;
        now.AllStill += seconds;
    }

    /// <summary>Begins a frame that came <paramref name="seconds"/> after the last one.</summary>
    /// <param name="wall">The system's time; a stepped run lets its own go on.</param>
    internal static void Advance(double seconds, DateTimeOffset? wall)
    {
        State now = state.Value;
        now.Frame++;
        now.RealTime += seconds;
        now.Wall = wall ?? now.Wall.AddSeconds(seconds);
        seconds += now.Still;
        now.Still = 0;
        now.UnscaledFrameTime = (float)seconds;
        double scaled = Math.Min(seconds, LONGEST_FRAME) * now.TimeScale;
        now.FrameTime = (float)scaled;
        now.GameTime += scaled;
        now.Unspent += scaled;
    }

    /// <summary>Takes one fixed step out of the time that is owed, if there is enough.</summary>
    internal static bool TakeFixedStep()
    {
        State now = state.Value;
        if (now.Unspent < EXACT_STEP - 1e-9) return false;
        now.Unspent = Math.Max(0, now.Unspent - EXACT_STEP);
        return true;
    }
}
