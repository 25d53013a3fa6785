/*
 * Measures the frame rate while its overlay is visible and offers the figures to FPSDisplay
 * through the static instance. The first log to be created stays across scenes, and later ones
 * destroy themselves. OnFrame collects rates in a window of 100 frames, and each full window
 * leaves one value, the average of its slowest tenth, in a short record behind PercentLows.
 * EnableConsole has to be called once before the button can be used.
 */
using System.Globalization;
using System.Text;

/// <summary>Measures how smoothly the game runs while somebody looks at the figures. A developer command shows them.</summary>
public sealed class FPSLog : Component
{
    /// <summary>Frames in a window, and windows that are remembered.</summary>
    private const int MIN_ARRAY_SIZE = 100, MIN_RECORD_SIZE = 10;
    private const float MEGABYTE = 1024;

    private static readonly Current<FPSLog> current = new();

    public Button panelButton = null!;
    public SceneObject debugOverlay = null!;

    private readonly List<float> activeMinFpsList = [], minFpsRecord = [];
    private float fpsSum;
    private int fpsIndex;

    public static FPSLog? instance => current.Value;

    /// <summary>Frames a second.</summary>
    public float Fps { get; private set; }
    /// <summary>
    /// The mean of the single frames' rates since the start or the last reset. Before the first
    /// counted frame it is 0 / 0, thus NaN, which FPSDisplay shows as a dash.
    /// </summary>
    public float AvgFPS => fpsSum / fpsIndex;
    /// <summary>What the slowest tenth of the frames reached.</summary>
    public float PercentLows => minFpsRecord.Sum() / minFpsRecord.Count;
    /// <summary>Seconds.</summary>
    public float Frametime => Clock.UnscaledFrameTime;
    /// <summary>
    /// Read once in OnCreated, so it does not follow later changes.
    /// </summary>
    public int UsedMem { get; private set; }
    public string DeviceInfo { get; private set; } = "";

    public override void OnCreated()
    {
        if (instance.IsAlive)
        {
            Object.Destroy();
            return;
        }
        current.Value = this;
        Object.SurviveScenes();
        panelButton.Object.Active = debugOverlay.Active = false;
        panelButton.Clicked.Add(ToggleOverlay);
        UsedMem = (int)(Device.UsedMemory * MEGABYTE);
        DeviceInfo = new StringBuilder()
            .Append(CultureInfo.InvariantCulture, $"App version: {Device.AppVersion}\n")
            .Append(CultureInfo.InvariantCulture, $"Screen: {Screen.Width} x {Screen.Height}\n")
            .Append(CultureInfo.InvariantCulture, $"GPU: {Device.GraphicsName}\n")
            .Append("GPU memory: –\n") // the drawing library does not tell
            .Append("Multithreaded rendering support: False\n")
            .Append(CultureInfo.InvariantCulture, $"Acive graphics API: {Device.GraphicsInterface}\n")
            .Append(CultureInfo.InvariantCulture, $"RAM size: {Device.Memory}MB\n")
            .Append(CultureInfo.InvariantCulture, $"Processor: {Device.Processor}\n")
            .Append(CultureInfo.InvariantCulture, $"Threads: {Device.ProcessorCount}\n").ToString();
    }

    public override void OnFrame()
    {
        // A hidden overlay costs no measuring and leaves gaps out of the average; a frame time of
        // 0 would make the rate infinite and spoil the sum for good.
        if (!debugOverlay.Active || Frametime <= 0) return;
        Fps = 1 / Frametime;
        fpsSum += Fps;
        fpsIndex++;
        // Checked before adding, so frame 101 closes the window of 100 and becomes the first of
        // the next.
        if (activeMinFpsList.Count == MIN_ARRAY_SIZE)
        {
            // Ascending, so the slowest come first: ten frames at 20 and ninety at 60 leave 20 in
            // the record.
            activeMinFpsList.Sort();
            // The eleventh window empties the record, and PercentLows starts again from that
            // window alone.
            if (minFpsRecord.Count == MIN_RECORD_SIZE) minFpsRecord.Clear();
            minFpsRecord.Add(activeMinFpsList.Take(MIN_ARRAY_SIZE / 10).Average());
            activeMinFpsList.Clear();
        }
        activeMinFpsList.Add(Fps);
    }

    /// <summary>From now on a button shows and hides the figures.</summary>
    public void EnableConsole()
    {
        panelButton.Object.Active = true;
        ToggleOverlay();
    }

    public void ToggleOverlay() => debugOverlay.Active = !debugOverlay.Active;

    /// <summary>
    /// Both averages are NaN again until new frames, or a full window, have come in; Fps keeps its
    /// last value.
    /// </summary>
    public void ResetLog()
    {
        (fpsSum, fpsIndex) = (0, 0);
        activeMinFpsList.Clear();
        minFpsRecord.Clear();
    }
}
