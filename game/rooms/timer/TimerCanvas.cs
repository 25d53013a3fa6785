/// <summary>Shows a countdown in a popup: digits, and a bar that slides in from the left.</summary>
public sealed class TimerCanvas : Component
{
    /// <summary>How far the bar slides.</summary>
    private const float LENGTH = 158;

    public Label timeLeft = null!;
    public RectTransform maskedProgress = null!;

    /// <param name="done">From 0 to 1; none leaves the bar where it is.</param>
    public void Show(string time, float? done)
    {
        timeLeft.Text = time;
        if (done is { } share) maskedProgress.LocalPosition = new Vector3((share - 1) * LENGTH, 0, 0);
    }
}
