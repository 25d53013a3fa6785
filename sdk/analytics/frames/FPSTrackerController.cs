using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>Who wants to hear of each minute's frame rate.</summary>
public interface IFPSTrackerListener
{
    bool CanSendEvent();
    void Track(int second, int totalFps, int minuteFps);
}

/// <summary>Measures the frame rate of each minute and of the whole run.</summary>
public static class FPSTrackerController
{
    private const double SECONDS_IN_MINUTE = 60;

    private sealed class State
    {
        public Action<long, int, int>? FpsTracked;
        public int LastMinuteFps, LastTotalFps;
        public long MinutesPassed, TotalFrames, LastMinuteFrames;
        public double TotalTime, LastMinuteTime;
        public IFPSTrackerListener? Tracker;
    }

    private static readonly PerRun<State> state = new();

    public static int LastMinuteFps => state.Value.LastMinuteFps;
    public static int LastTotalFps => state.Value.LastTotalFps;
    public static long MinutesPassed => state.Value.MinutesPassed;

    /// <summary>After each minute of play: the minutes so far, the frame rate of the run and that of the minute.</summary>
    public static event Action<long, int, int> FpsTracked { add => state.Value.FpsTracked += value; remove => state.Value.FpsTracked -= value; }

    /// <summary>The first one stays.</summary>
    public static void SetFpsTracker(IFPSTrackerListener tracker) => state.Value.Tracker ??= tracker;

    public static void Init()
    {
        State now = state.Value;
        (now.TotalTime, now.LastMinuteTime, now.TotalFrames, now.LastMinuteFrames) = (0, 0, 0, 0);
    }

    /// <summary>Once a frame, by the SDK's root.</summary>
    public static void Update()
    {
        State now = state.Value;
        double passed = TimeUtils.UnscaledDeltaTime;
        now.TotalTime += passed;
        now.LastMinuteTime += passed;
        now.TotalFrames++;
        now.LastMinuteFrames++;
        if (now.TotalTime < (now.MinutesPassed + 1) * SECONDS_IN_MINUTE) return;
        now.MinutesPassed++;
        now.LastTotalFps = (int)Math.Round(now.TotalFrames / now.TotalTime, MidpointRounding.ToEven);
        now.LastMinuteFps = (int)Math.Round(now.LastMinuteFrames / now.LastMinuteTime, MidpointRounding.ToEven);
        (now.LastMinuteTime, now.LastMinuteFrames) = (0, 0);
        now.FpsTracked?.Invoke(now.MinutesPassed, now.LastTotalFps, now.LastMinuteFps);
        if (now.Tracker?.CanSendEvent() == true) now.Tracker.Track((int)(now.MinutesPassed * SECONDS_IN_MINUTE), now.LastTotalFps, now.LastMinuteFps);
    }
}
