/*
 * Rewrites the label in each frame from the current FPSLog, one coloured line per figure; without
 * a log the last text stays.
 */
using System.Globalization;

/// <summary>Writes down what <see cref="FPSLog"/> measures: green is smooth, red is not.</summary>
public sealed class FPSDisplay : Component
{
    public Label text = null!;

    public override void OnFrame()
    {
        if (FPSLog.instance is not { } log) return;
        // Colours the frame time as well, because there a smaller number is the better one.
        string now = Color(log.Fps, 50, 30);
        text.Text = $"{log.DeviceInfo}--------------------------------------- \nUsed memory: {log.UsedMem}KB \n"
            + Line(now, $"Frametime: {Number(log.Frametime * 1000)}ms")
            + Line(now, $"FPS Cur: {Number(log.Fps)}")
            + Line(Color(log.AvgFPS, 50, 30), $"FPS Avg: {Number(log.AvgFPS)}")
            + Line(Color(log.PercentLows, 30, 10), $"1% low:   {Number(log.PercentLows)}");
    }

    /// <summary>
    /// Both limits belong to the better colour: with 50 and 30, 50 is green, 30 yellow and 29.9
    /// red. NaN fails both comparisons and turns red.
    /// </summary>
    private static string Color(float value, float smooth, float bearable) => value >= smooth ? "green" : value >= bearable ? "yellow" : "red";
    private static string Line(string color, string line) => $"<color={color}>{line} \n</color>";
    /// <summary>Nothing is known in the first moments.</summary>
    private static string Number(float value) => float.IsFinite(value) ? value.ToString("F2", CultureInfo.InvariantCulture) : "–";
}
