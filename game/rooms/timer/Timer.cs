/// <summary>Counts down to the moment when an egg hatches, a bed wakes or the portal opens. It goes on while the game is closed.</summary>
public class Timer : Touchable
{
    public DateTime StartTime { get; private set; }
    public DateTime TargetTime { get; private set; }
    /// <summary>How much sooner it ends than it would by itself.</summary>
    public int SkipMinutes { get; private set; }

    public override bool CameraMovementAllowed => false;

    public DateTime GetCurrentTimerTime() => Clock.Now.DateTime.AddMinutes(SkipMinutes);

    public void SetTime(DateTime targetTime, DateTime startTime) => (TargetTime, StartTime) = (targetTime, startTime);
    public void SetSkipMinutes(int skipMinutes) => SkipMinutes = skipMinutes;
    public void AddToSkipMinutes(int _addTime) => SkipMinutes += _addTime;
}
