// Older forms of the game wrote moments in the device's own date format. Read back, day and month may be exchanged.
public sealed partial class PlayerDataManager
{
    /// <summary>From this day of a month on, day and month cannot have been taken for each other.</summary>
    private const int MONTHS_TO_DAYS_THRESHOLD = 13;

    /// <summary>When the game was last closed or the last box of coins came, in seconds since 1970.</summary>
    private const string APP_EXIT_TIME_STRING = "appExitTime";

    private const double MOST_SECONDS = 200e9;

    private readonly HashSet<string> fixedDataKeysInThisSession = [];

    /// <summary>How long nobody played before this visit.</summary>
    public long SecondsAway => Now - (long)SavedData.GetDouble(APP_EXIT_TIME_STRING, Now);

    /// <summary>A clock ahead of the device's may pass the year 2038.</summary>
    private static long Now => (long)(PlayerClock.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    public void SaveAppExitTime() => SavedData.SetDouble(APP_EXIT_TIME_STRING, Now);

    /// <param name="_maxSeconds">How long the portal stays closed.</param>
    public void LoadAndTryFixPortalCooldownTimes(int _maxSeconds)
    {
        if (!LoadAndFixDate(nameof(SavedDataKeys.PortalCooldownStartTime), nameof(SavedDataKeys.PortalCooldownTime), _maxSeconds, out DateTime start, out DateTime end)) return;
        PortalCooldownTime = end;
        PortalCooldownStartTime = start;
    }

    /// <summary>Reads when something began and ends, once a run.</summary>
    /// <param name="_maxSeconds">It never lasts longer.</param>
    public bool LoadAndFixDate(string _startKey, string _endKey, int _maxSeconds, out DateTime _start, out DateTime _end)
    {
        (_start, _end) = (DateTime.MinValue, DateTime.MaxValue);
        if (!fixedDataKeysInThisSession.Add(_startKey)) return false;
        bool isSound = SavedDataHelper.TryGetUnfixedDateTimeByKey(_endKey, out _end) & SavedDataHelper.TryGetUnfixedDateTimeByKey(_startKey, out _start);
        if (!isSound) TryFixDate(ref _end, ref _start, lastTime, (_maxSeconds + 59) / 60);
        PlayerClock.WasAt(_start);
        return true;
    }

    private void LoadLastTime()
    {
        if (SavedDataHelper.TryGetUnfixedDateTimeByKey(nameof(SavedDataKeys.LastTime), out lastTime))
        {
            PlayerClock.GoOnFrom(lastTime);
            double exit = SavedData.GetDouble(APP_EXIT_TIME_STRING, 0);
            if (exit is >= 0 and < MOST_SECONDS) PlayerClock.GoOnFrom(DateTime.UnixEpoch.AddSeconds(exit) + Clock.Now.Offset);
            else SavedData.SetAside(APP_EXIT_TIME_STRING, "it is no moment");
            // A game that was ended from outside could not say when: it was last seen then.
            double seen = (lastTime - DateTime.UnixEpoch - Clock.Now.Offset).TotalSeconds;
            if (seen > exit && Int(SavedDataKeys.AnimalId) > 0) SavedData.SetDouble(APP_EXIT_TIME_STRING, Math.Floor(seen));
            return;
        }
        DateTime now = PlayerClock.Now;
        if (lastTime.Day < MONTHS_TO_DAYS_THRESHOLD && new DateTime(lastTime.Year, lastTime.Day, lastTime.Month) is var exchanged && lastTime < exchanged && exchanged < now)
            lastTime = exchanged;
        if (lastTime > now) lastTime = now;
    }

    private static void TryFixDate(ref DateTime endTime, ref DateTime startTime, DateTime lastTime, int maxMinutes)
    {
        if (startTime.Day >= MONTHS_TO_DAYS_THRESHOLD || endTime.Day >= MONTHS_TO_DAYS_THRESHOLD) return;
        DateTime exchangedEnd = Exchange(endTime), exchangedStart = Exchange(startTime);
        bool isExchanged = startTime > PlayerClock.Now || lastTime.Date < startTime.Date || (endTime - startTime).TotalMinutes > maxMinutes
            || exchangedEnd < endTime && (exchangedEnd - exchangedStart).TotalHours <= maxMinutes; // hours against minutes: in doubt it has ended already
        if (isExchanged) (endTime, startTime) = (exchangedEnd, exchangedStart);

        static DateTime Exchange(DateTime time) => new(time.Year, time.Day, time.Month, time.Hour, time.Minute, time.Second);
    }
}
