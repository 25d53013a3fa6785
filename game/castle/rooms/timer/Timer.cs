/// <summary>Counts down to the moment when an egg hatches, a bed wakes or the portal opens. It goes on while the game is closed.</summary>
public class Timer : Touchable
{
    /// <summary>What is seen of it; without one it only counts.</summary>
    public TimerCanvas? display;
    /// <summary>Where a finger finds it while it shows.</summary>
    public Collider2? timerCollider;

    private bool started;
    private int shownSeconds;

    public DateTime StartTime { get; private set; }
    public DateTime TargetTime { get; private set; }
    /// <summary>How much sooner it ends than it would by itself.</summary>
    public int SkipMinutes { get; private set; }
    public bool IsShowing { get; private set; }
    public override bool CameraMovementAllowed => false;
    public bool OverTargetTime => GetCurrentTimerTime() >= TargetTime;
    public Action? OnTouched { get; set; }

    /// <summary>A begun second counts.</summary>
    private int SecondsLeft => (int)Math.Ceiling(Math.Max(0, (TargetTime - GetCurrentTimerTime()).TotalSeconds));

    public DateTime GetCurrentTimerTime() => PlayerClock.Now.AddMinutes(SkipMinutes);

    public void SetTime(DateTime targetTime, DateTime startTime)
    {
        PlayerClock.WasAt(startTime);
        (TargetTime, StartTime) = (targetTime, startTime);
        started = IsShowing = true;
        ShowTime();
        ShowProgress();
    }

    /// <summary>True once after each countdown.</summary>
    public bool IsDone()
    {
        if (!started || !OverTargetTime) return false;
        started = false;
        return true;
    }

    /// <summary>Brings it to its end.</summary>
    public void Skip() => SkipMinutes = (int)MathF.Round(MathF.Max(0, (float)(TargetTime - PlayerClock.Now).TotalMinutes)) + 1;

    public void SetSkipMinutes(int skipMinutes) => SkipMinutes = skipMinutes;
    public void AddToSkipMinutes(int _addTime) => SkipMinutes += _addTime;

    public void Show()
    {
        IsShowing = true;
        SetVisible(true);
    }

    public void HideVisualsOnly() => SetVisible(false);

    /// <param name="onlyCollider">It is still seen, but no finger finds it.</param>
    public void Hide(bool onlyCollider)
    {
        IsShowing = false;
        if (!onlyCollider) HideVisualsOnly();
    }

    public override void OnFrame()
    {
        if (TakeTap()) OnTouched?.Invoke();
        if (timerCollider.IsAlive) timerCollider.Enabled = IsShowing;
        if (SecondsLeft != shownSeconds) ShowTime();
        ShowProgress();
    }

    private void SetVisible(bool isVisible)
    {
        if (display.IsAlive) display.Object.Active = isVisible;
    }

    private void ShowTime()
    {
        shownSeconds = SecondsLeft;
        display.OrNone?.ShowTime(TimeSpan.FromSeconds(shownSeconds));
    }

    private void ShowProgress()
    {
        double whole = (TargetTime - StartTime).TotalSeconds;
        if (IsShowing && whole > 0) display.OrNone?.ShowProgress((float)Math.Clamp((GetCurrentTimerTime() - StartTime).TotalSeconds / whole, 0, 1));
    }
}
