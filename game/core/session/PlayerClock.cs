using System.Globalization;

/// <summary>
/// The time by which eggs, beds and pauses are counted. It follows the device's clock, but goes on where that is set back: nothing
/// then takes longer than it should, and what was ready stays ready. The calendar's days are told by <see cref="Clock"/>.
/// </summary>
public static class PlayerClock
{
    private const string AHEAD_KEY = "PlayerClockAhead";
    /// <summary>Moments after it stand for "never", or are damaged.</summary>
    private const int LAST_YEAR = 9000;

    /// <summary>Nobody stays away for longer: a device's clock that jumps this far forward was wrong before, and is set right.</summary>
    private static readonly TimeSpan longestAbsence = TimeSpan.FromDays(365);

    private sealed class State
    {
        /// <summary>By how much the device's clock was set back in all.</summary>
        public TimeSpan Ahead = ReadAhead();
        /// <summary>Where this clock was last seen.</summary>
        public DateTime Latest;
    }

    private static readonly PerRun<State> state = new();

    public static DateTime Now
    {
        get
        {
            State now = state.Value;
            GoOnFrom(now.Latest);
            DateTime time = Clock.Now.DateTime + now.Ahead;
            if (time > now.Latest) now.Latest = time;
            return now.Latest;
        }
    }

    public static DateTime UtcNow => Now - Clock.Now.Offset;

    /// <summary>It was last seen there, in this run or an earlier one.</summary>
    public static void GoOnFrom(DateTime latest)
    {
        State now = state.Value;
        if (latest.Year > LAST_YEAR) return;
        if (latest > now.Latest) now.Latest = latest;
        TimeSpan passed = Clock.Now.DateTime + now.Ahead - now.Latest;
        if (now.Ahead > TimeSpan.Zero && now.Latest > DateTime.MinValue && passed > longestAbsence) SetAhead(now.Ahead > passed ? now.Ahead - passed : TimeSpan.Zero);
        WasAt(now.Latest);
    }

    /// <summary>Something that was saved began or ended then, so that moment has passed.</summary>
    public static void WasAt(DateTime moment)
    {
        TimeSpan ahead = moment - Clock.Now.DateTime;
        if ((ahead - state.Value.Ahead).TotalSeconds < 1 || moment.Year > LAST_YEAR) return; // the system corrects its clock by less
        SetAhead(ahead);
    }

    private static void SetAhead(TimeSpan ahead)
    {
        state.Value.Ahead = ahead;
        SavedData.SetString(AHEAD_KEY, ahead.TotalSeconds.ToString("F0", CultureInfo.InvariantCulture));
    }

    private static TimeSpan ReadAhead()
    {
        double seconds = SavedData.GetDouble(AHEAD_KEY, 0);
        if (seconds >= 0 && seconds < (new DateTime(LAST_YEAR, 1, 1) - Clock.Now.DateTime).TotalSeconds) return TimeSpan.FromSeconds(seconds);
        SavedData.SetAside(AHEAD_KEY, "no clock is that far ahead");
        return TimeSpan.Zero;
    }
}
