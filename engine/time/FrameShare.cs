using System.Diagnostics;

namespace Engine;

/// <summary>
/// What a frame may spend on work that can also be done in the next one, such as bringing pictures to the graphics card. All such
/// work shares it: some milliseconds, and in a stepped run, which knows no real time, some pixels. Of two frames that take
/// long anyway, one does a piece of it.
/// </summary>
[OutsideGame]
internal static class FrameShare
{
    private const double MILLISECONDS = 8;
    private const int PIXELS = 1 << 21;

    private sealed class State
    {
        public long Began = Stopwatch.GetTimestamp();
        public int Pixels;
        public bool IsBegun, WasBegun;
    }

    private static readonly PerRun<State> state = new();

    public static bool IsUsedUp => Run.Options.IsStepped ? state.Value.Pixels >= PIXELS : IsLong && (state.Value.IsBegun || state.Value.WasBegun);

    /// <summary>The frame has taken long already, whatever it did.</summary>
    public static bool IsLong => !Run.Options.IsStepped && Stopwatch.GetElapsedTime(state.Value.Began).TotalMilliseconds >= MILLISECONDS;

    /// <summary>Another frame.</summary>
    public static void Begin()
    {
        State now = state.Value;
        (now.Began, now.Pixels, now.WasBegun, now.IsBegun) = (Stopwatch.GetTimestamp(), 0, now.IsBegun, false);
    }

    public static void Use(int pixels)
    {
        state.Value.Pixels += pixels;
        state.Value.IsBegun = true;
    }
}
