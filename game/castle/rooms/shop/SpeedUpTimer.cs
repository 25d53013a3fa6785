/// <summary>Shows how long an egg still takes, and how long it would take after a speed-up.</summary>
public sealed class SpeedUpTimer : Component
{
    public RewardsData rewardsData = null!;
    public TimerCanvas timer = null!, timerSpeedUp = null!;

    public void Init(Timer _timer)
    {
        // The timer's time already includes minutes skipped before, so this adds one more speed-up
        // to them.
        DateTime now = _timer.GetCurrentTimerTime(), then = now.AddMinutes(rewardsData.SkipEggMinutes);
        TimeSpan whole = _timer.TargetTime - _timer.StartTime;
        Show(timer, now);
        // With 20 minutes left and a skip of 30, the egg would be done: zero time and a full bar.
        if (_timer.TargetTime > then) Show(timerSpeedUp, then);
        else
        {
            timerSpeedUp.ShowTime(TimeSpan.Zero);
            timerSpeedUp.ShowProgress(1);
        }

        void Show(TimerCanvas display, DateTime at)
        {
            display.ShowTime(_timer.TargetTime - at);
            // An empty span would mean dividing by zero, so the bar is left alone.
            if (whole > TimeSpan.Zero) display.ShowProgress((float)((at - _timer.StartTime) / whole));
        }
    }
}
