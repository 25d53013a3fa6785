/// <summary>Shows a countdown: digits, and a bar that slides in from the left.</summary>
public sealed class TimerCanvas : Component
{
    /// <summary>How far the bar slides.</summary>
    private const float LENGTH = 158;
    private const int LONGEST_TEXT = 16;

    public Label timeLeft = null!;
    public RectTransform maskedProgress = null!;

    /// <summary>Begun seconds count as whole ones, and hours are left out where there are none.</summary>
    public void ShowTime(TimeSpan left)
    {
        Span<char> text = stackalloc char[LONGEST_TEXT];
        timeLeft.SetText(text[..Write(left, text)]);
    }

    /// <param name="done">From 0 to 1.</param>
    public void ShowProgress(float done) => maskedProgress.LocalPosition = new Vector3((done - 1) * LENGTH, 0, 0);

    /// <returns>The length of the text.</returns>
    public static int Write(TimeSpan left, Span<char> text)
    {
        int seconds = (int)Math.Clamp(Math.Ceiling(left.TotalSeconds), 0, int.MaxValue), minutes = seconds / 60, hours = minutes / 60, length;
        if (hours > 0) text.TryWrite($"{hours:00}:{minutes % 60:00}:{seconds % 60:00}", out length);
        else text.TryWrite($"{minutes:00}:{seconds % 60:00}", out length);
        return length;
    }
}
