using System.Diagnostics;

namespace Engine;

/// <summary>
/// What a frame may spend on work that can also be done in the next one, such as bringing pictures to the graphics card. All such
/// work shares some milliseconds, fewer while the player sees the scene; of two frames that take long anyway, one does a little of it.
/// A stepped run knows no real time and does all of it at once.
/// </summary>
[OutsideGame]
internal static class FrameShare
{
    /// <summary>Milliseconds since a frame began: from when on it counts as long, and how far such work may fill it behind the cover.</summary>
    private const double LONG_FRAME = 8, FULL_FRAME = 11;
    /// <summary>Milliseconds of such work: what a frame that begins with it does at least, however long it takes, and at most while the player sees the scene.</summary>
    private const double LEAST_WORK = 2, MOST_WORK_IN_VIEW = 3;

    private sealed class State
    {
        public long Began = Stopwatch.GetTimestamp(), BeganWork;
        public bool IsBegun, WasBegun;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>What is left waits for the next frame.</summary>
    public static bool IsUsedUp
    {
        get
        {
            State now = state.Value;
            if (!IsBegun) return IsLong && now.WasBegun;
            double spent = Since(now.BeganWork);
            return Assets.IsScreenCovered ? spent >= LEAST_WORK && Since(now.Began) >= FULL_FRAME
                : spent >= (IsLong ? LEAST_WORK : MOST_WORK_IN_VIEW);
        }
    }

    /// <summary>Whether there is time for a piece that takes long and cannot be split. While the player sees the scene, a frame does nothing before it.</summary>
    public static bool HasTimeForLongPiece => !IsBegun || Assets.IsScreenCovered && !IsLong;

    /// <summary>The frame has done some of it. A stepped run does not count.</summary>
    private static bool IsBegun => state.Value.IsBegun && !Run.Options.IsStepped;

    /// <summary>The frame has taken long already, whatever it did.</summary>
    public static bool IsLong => !Run.Options.IsStepped && Since(state.Value.Began) >= LONG_FRAME;

    /// <summary>Another frame.</summary>
    public static void Begin()
    {
        State now = state.Value;
        (now.Began, now.WasBegun, now.IsBegun) = (Stopwatch.GetTimestamp(), now.IsBegun, false);
    }

    /// <summary>A piece of such work follows.</summary>
    public static void Use()
    {
        State now = state.Value;
        if (!now.IsBegun) (now.IsBegun, now.BeganWork) = (true, Stopwatch.GetTimestamp());
    }

    private static double Since(long timestamp) => Stopwatch.GetElapsedTime(timestamp).TotalMilliseconds;
}
