namespace KamoKIDS.Utils;

/// <summary>Frame times that a long stall cannot blow up, and how long the child has played.</summary>
public static class TimeUtils
{
    public const float DEFAULT_UNSCALED_DELTA_TIME_CAP = 5;

    private sealed class State
    {
        public double SessionPlaytime;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>At most what the game itself ever moves on by.</summary>
    public static float CappedUnscaledDeltaTime => Math.Clamp(Clock.UnscaledFrameTime, float.Epsilon, Clock.LONGEST_FRAME);
    /// <summary>At most what the configuration allows.</summary>
    public static float UnscaledDeltaTime =>
        Math.Clamp(Clock.UnscaledFrameTime, float.Epsilon, Math.Max(float.Epsilon, AppConfig.settings?.unscaled_delta_time_cap ?? DEFAULT_UNSCALED_DELTA_TIME_CAP));
    /// <summary>As the last frame alone would have it.</summary>
    public static int FramesPerSecond => (int)(1 / Clock.UnscaledFrameTime + 0.01f); // a sixtieth is no exact number
    public static double TotalPlaytime => SavedData.total_play_time;
    public static double SessionPlaytime => state.Value.SessionPlaytime;

    /// <summary>Once a frame, by the SDK's root.</summary>
    internal static void Update() => state.Value.SessionPlaytime += CappedUnscaledDeltaTime;
}
