/// <summary>Shows how long an egg still takes, and how long it would take after a speed-up.</summary>
public sealed class SpeedUpTimer : Component
{
    /// <summary>What a speed-up takes off.</summary>
    private const int MINUTES = 20;

    public TimerCanvas timer = null!, timerSpeedUp = null!;

    public void Init(Timer _timer)
    {
        DateTime now = _timer.GetCurrentTimerTime(), then = now.AddMinutes(MINUTES);
        TimeSpan whole = _timer.TargetTime - _timer.StartTime;
        timer.Show(Format(_timer.TargetTime - now), Done(now));
        if (_timer.TargetTime > then) timerSpeedUp.Show(Format(_timer.TargetTime - then), Done(then));
        else timerSpeedUp.Show("00:00", 1);

        float? Done(DateTime at) => whole > TimeSpan.Zero ? (float)((at - _timer.StartTime) / whole) : null;
    }

    /// <summary>Begun seconds count as whole ones, and hours are left out where there are none.</summary>
    public static string Format(TimeSpan left)
    {
        int seconds = Math.Max(0, (int)Math.Ceiling(left.TotalSeconds)), minutes = seconds / 60, hours = minutes / 60;
        return hours > 0 ? $"{hours:00}:{minutes % 60:00}:{seconds % 60:00}" : $"{minutes:00}:{seconds % 60:00}";
    }
}
