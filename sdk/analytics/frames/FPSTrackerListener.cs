using System.Globalization;

namespace KamoKIDS.KamoPulsePackage;

/// <summary>Reports the frame rate at those times of play that the event service asks for.</summary>
public sealed class FPSTrackerListener : IFPSTrackerListener
{
    private int currently_tracked_index;
    /// <summary>Seconds of play. None before the service has said them.</summary>
    private List<int>? tracked_on;

    private FPSTrackerListener()
    {
        if (KamoPulseWrapper.IsInitialized) ReadTimes();
        else KamoPulseWrapper.OnInitialized += ReadTimes;
    }

    /// <summary>When the program is loaded.</summary>
    public static void Init() => FPSTrackerController.SetFpsTracker(new FPSTrackerListener());

    public bool CanSendEvent() => currently_tracked_index < tracked_on?.Count;

    public void Track(int second, int totalFps, int minuteFps)
    {
        if (second < tracked_on![currently_tracked_index]) return;
        currently_tracked_index++;
        DefaultEvents.TrackFPS(second, totalFps, minuteFps);
    }

    private void ReadTimes()
    {
        KamoPulseWrapper.OnInitialized -= ReadTimes;
        if (KamoPulseWrapper.GetConfigForEvent(DefaultEvents.EVENT_NAME_FPS)?.GetString("tracked_on", null) is not { } text) return;
        tracked_on = [];
        foreach (string part in text.Split(';'))
            if (int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out int seconds)) tracked_on.Add(seconds);
    }
}
