using System.Globalization;

/// <summary>
/// The time by which eggs, beds and pauses are counted. It follows the device's clock, but goes on where that is set back: nothing
/// then takes longer than it should, and what was ready stays ready. The calendar's days are told by <see cref="Clock"/>.
/// </summary>
public static class PlayerClock
{
    private const string AHEAD_KEY = "PlayerClockAhead";

    private sealed class State
    {
        /// <summary>By how much the device's clock was set back in all.</summary>
        public TimeSpan Ahead = TimeSpan.FromSeconds(Math.Max(0, SavedData.GetDouble(AHEAD_KEY, 0)));
        public DateTime Latest;
    }

    private static readonly PerRun<State> state = new();

    public static DateTime Now
    {
        get
        {
            State now = state.Value;
            WasAt(now.Latest);
            DateTime time = Clock.Now.DateTime + now.Ahead;
            if (time > now.Latest) now.Latest = time;
            return now.Latest;
        }
    }

    public static DateTime UtcNow => Now - Clock.Now.Offset;

    /// <summary>Something that was saved began or ended then, so that moment has passed.</summary>
    public static void WasAt(DateTime moment)
    {
        State now = state.Value;
        TimeSpan behind = moment - (Clock.Now.DateTime + now.Ahead);
        if (behind.TotalSeconds < 1 || moment.Year == DateTime.MaxValue.Year) return; // the system corrects its clock by less
        now.Ahead += behind;
        SavedData.SetString(AHEAD_KEY, now.Ahead.TotalSeconds.ToString("F0", CultureInfo.InvariantCulture));
    }
}
