using System.Diagnostics;

namespace Engine;

/// <summary>
/// What a frame may spend on work that can also be done in the next one, such as bringing pictures to the graphics card. All such
/// work shares it: some milliseconds, and in a stepped run, which knows no real time, some pixels. One piece is always allowed.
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
        public bool IsBegun;
    }

    private static readonly PerRun<State> state = new();

    public static bool IsUsedUp => Run.Options.IsStepped ? state.Value.Pixels >= PIXELS : state.Value.IsBegun && IsLong;

    /// <summary>The frame has taken long already, whatever it did.</summary>
    public static bool IsLong => !Run.Options.IsStepped && Stopwatch.GetElapsedTime(state.Value.Began).TotalMilliseconds >= MILLISECONDS;

    /// <summary>Another frame.</summary>
    public static void Begin() => (state.Value.Began, state.Value.Pixels, state.Value.IsBegun) = (Stopwatch.GetTimestamp(), 0, false);

    public static void Use(int pixels)
    {
        state.Value.Pixels += pixels;
        state.Value.IsBegun = true;
    }
}
