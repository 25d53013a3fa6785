/*
 * Counts frames over a stretch of ten seconds and reports the average rate for the scene or a
 * named location. StartMeasuring starts a routine that waits, looks for the location's save key
 * and, if there is none, sets measuringInProgress; OnFrame then counts until the time is up and
 * calls StopMeasuring, which leads to Report. Report sends the figure and writes the key that
 * keeps the location from being measured again. With the debug console open it shows the figure on
 * screen instead and writes no key.
 */
using System.Globalization;
using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>Measures once in the life of an install how smoothly a scene runs, a few seconds after it began.</summary>
public sealed class SceneFPSTracker : Component
{
    private const float DEFAULT_DELAY = 5, DEFAULT_MEASURE_DURATION = 10, DEFAULT_TEXT_SHOW_DURATION = 10;
    private const string DEFAULT_LOCATION = "default", SAVE_KEY = "tracked FPS_";

    private sealed class State
    {
        public SceneFPSTracker? Instance;
    }

    private static readonly PerRun<State> state = new();

    private int framesElapsed;
    private float measureTime;
    private bool measuringInProgress;
    private string debugText = "";
    private double hidesDebugTextAt;

    public bool autoStart = true;
    /// <summary>"default" stands for the scene's own name.</summary>
    public string locationName = DEFAULT_LOCATION;

    public event Action<int>? FpsTracked;

    /// <summary>
    /// Blanks and case are ignored in the comparison, so " Default " also gives the scene's name.
    /// It is worked out on each use, so the save key follows a change of active scene.
    /// </summary>
    private string GetTrackingLocation => locationName.Trim().Equals(DEFAULT_LOCATION, StringComparison.OrdinalIgnoreCase) ? SceneTree.Active.Name : locationName;
    private string GetFormattedSaveKey => SAVE_KEY + GetTrackingLocation;
    private bool IsAlreadyTracked => SavedData.HasKey(GetFormattedSaveKey);

    public override void OnCreated()
    {
        if (state.Value.Instance.IsAlive)
        {
            KamoLogger.LogWarning("Found another SceneFPSTracker instance, destroying this script...");
            Destroy();
            return;
        }
        state.Value.Instance = this;
    }

    public override void OnDestroyed()
    {
        // A duplicate destroyed by OnCreated also comes through here, and must not clear the place
        // held by the first instance.
        if (ReferenceEquals(state.Value.Instance, this)) state.Value.Instance = null;
    }

    public override void OnStarted()
    {
        if (autoStart) StartMeasuring();
    }

    public void StartMeasuring() => StartMeasuring(DEFAULT_DELAY);

    public void StartMeasuring(float customDelay, string customLocation)
    {
        // Set before the routine starts, as the routine reads the name after its wait to find the
        // save key.
        locationName = customLocation;
        StartMeasuring(customDelay);
    }

    public void StartMeasuring(float customDelay) => StartRoutine(BeginMeasuring(customDelay));

    private IEnumerator<Wait> BeginMeasuring(float after)
    {
        yield return Wait.Seconds(after);
        if (IsAlreadyTracked)
        {
            KamoLogger.Log($"FPS already tracked in '{GetTrackingLocation}'");
            yield break;
        }
        KamoLogger.Log($"Started measuring FPS for '{GetTrackingLocation}'");
        measuringInProgress = true;
    }

    public void StopMeasuring(bool shouldTrack)
    {
        if (!measuringInProgress) return;
        // Has to come before the reset, since Report divides the two counters that the next line
        // clears.
        if (shouldTrack) Report();
        (measuringInProgress, framesElapsed, measureTime) = (false, 0, 0);
    }

    public override void OnFrame()
    {
        if (Clock.RealTime < hidesDebugTextAt) Sketch.Label(debugText, Screen.Size * new Vector2(0.5f, 0.8f), Color.White, Screen.Width / 60f, Color.Black);
        if (!measuringInProgress) return;
        if (measureTime >= DEFAULT_MEASURE_DURATION) StopMeasuring(shouldTrack: true);
        framesElapsed++;
        measureTime += TimeUtils.CappedUnscaledDeltaTime;
    }

    private void Report()
    {
        // For example, 593 frames in 10.01 seconds are 59.24 and give 59; an exact half goes to
        // the even number, so 58.5 gives 58.
        int average = (int)MathF.Round(framesElapsed / measureTime, MidpointRounding.ToEven);
        // Raised ahead of the checks below, so subscribers hear the figure even when it is not
        // sent.
        FpsTracked?.Invoke(average);
        if (DebugConsole.console_open) // a tester's game says nothing about players'
        {
            debugText = string.Create(CultureInfo.InvariantCulture, $"'{GetTrackingLocation}' average FPS: {average}. Measure duration: {DEFAULT_MEASURE_DURATION}s.");
            hidesDebugTextAt = Clock.RealTime + DEFAULT_TEXT_SHOW_DURATION;
            KamoLogger.Log(debugText);
            return;
        }
        // The location is worked out anew here, so a name or scene changed since BeginMeasuring
        // can lead to a key that is already saved.
        if (IsAlreadyTracked)
        {
            KamoLogger.Log($"FPS already tracked in '{GetTrackingLocation}'. This should never happen.");
            return;
        }
        KamoPulseListener.TrackLocationFPS(GetTrackingLocation, average);
        SavedData.SetInt(GetFormattedSaveKey, 1);
        KamoLogger.Log($"FPS tracked successfully for '{GetTrackingLocation}'");
    }
}
