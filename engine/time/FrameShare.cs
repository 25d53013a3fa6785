using System.Diagnostics;

namespace Engine;

/// <summary>
/// What a frame may spend on bringing pictures to the graphics card while more of them wait: some milliseconds, and in a
/// stepped run, which knows no real time, some pixels.
/// </summary>
[OutsideGame]
internal sealed class FrameShare
{
    private const double MILLISECONDS = 6;
    private const int PIXELS = 1 << 21;

    private long began;
    private int pixels;

    public FrameShare() => Begin();

    public bool IsUsedUp => Run.Options.IsStepped ? pixels >= PIXELS : Stopwatch.GetElapsedTime(began).TotalMilliseconds >= MILLISECONDS;

    /// <summary>Another frame.</summary>
    public void Begin()
    {
        began = Stopwatch.GetTimestamp();
        pixels = 0;
    }

    public void Use(int more) => pixels += more;
}
