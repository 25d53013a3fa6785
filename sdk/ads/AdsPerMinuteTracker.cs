/*
 * Compares the saved play time with a few marks and sends one event for each mark newly reached.
 * Counts are a base stored by earlier sessions plus the AdServices counters of this one. Update
 * keeps calling Init until SavedData is ready; a first run begins tracking, and later runs only go
 * on from a stored record. That record is written after each report and on quitting.
 */
using System.Globalization;

namespace KamoKIDS;

/// <summary>Reports how many ads a new player has seen after so many minutes of play, over all sessions.</summary>
public static class AdsPerMinuteTracker
{
    public const string ADS_OVER_TIME_SAVEDATA_KEY = "AdsPerMinute";
    /// <summary>
    /// Must ascend: Report stores the mark it sent, and smaller ones are skipped from then on.
    /// </summary>
    private static ReadOnlySpan<int> MinutesToTrack => [30, 60, 120, 300];

    /// <summary>The counts as they were before this session.</summary>
    private sealed record AdsPerMinuteTrackerData(bool enabled, int lastMinuteTracked, int totalInterstitials, int totalRewarded, int totalPlayable)
    {
        public int CurrentIntersitials => totalInterstitials + AdServices.interstitials_shown + AdServices.interstitial_videos_shown;
        public int CurrentRewarded => totalRewarded + AdServices.rewarded_videos_shown;
        public int CurrentPlayables => totalPlayable + AdServices.playables_shown;

        /// <returns>None for a text that is no such record.</returns>
        public static AdsPerMinuteTrackerData? Read(string text)
        {
            // A part that is no number becomes -1, and a -1 among the first five rejects the text.
            // "1|60|7|2|0" is enabled, last mark 60, then 7, 2 and 0; further parts are ignored.
            int[] parts = [.. text.Split('|').Select(static part => int.TryParse(part, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : -1)];
            return parts.Length >= 5 && parts.AsSpan(0, 5).IndexOf(-1) < 0 ? new(parts[0] == 1, parts[1], parts[2], parts[3], parts[4]) : null;
        }

        /// <summary>
        /// Writes base plus session in the order that Read expects. The base in memory stays as it
        /// was, so repeated saving counts nothing twice: with base 4, 3 ads save 7, and 5 ads later
        /// save 9.
        /// </summary>
        public override string ToString() =>
            string.Create(CultureInfo.InvariantCulture, $"{(enabled ? 1 : 0)}|{lastMinuteTracked}|{CurrentIntersitials}|{CurrentRewarded}|{CurrentPlayables}");
    }

    private sealed class State
    {
        public bool Initialized;
        public AdsPerMinuteTrackerData? Data;
    }

    private static readonly PerRun<State> state = new();

    public static bool IsEnabled => state.Value.Data is { enabled: true };

    public static void Init()
    {
        State now = state.Value;
        if (!SavedData.initialized || now.Initialized) return;
        now.Initialized = true;
        if (SavedData.first_run)
        {
            KamoLogger.Log("User first run, AdsPerMinuteTracker will be enabled.");
            now.Data = new(true, 0, 0, 0, 0);
        }
        else if (SavedData.GetJSON(ADS_OVER_TIME_SAVEDATA_KEY, null) is { Length: > 0 } stored) now.Data = AdsPerMinuteTrackerData.Read(stored);
    }

    public static void Update()
    {
        if (!state.Value.Initialized) Init();
        else if (state.Value.Data is { enabled: true } data)
        {
            foreach (int minutes in MinutesToTrack)
            {
                // One mark per call. With 30 done and 7300 seconds played, this call reports 60
                // and the next one 120.
                if (data.lastMinuteTracked >= minutes || SavedData.total_play_time < minutes * 60) continue;
                Report(minutes, data);
                return;
            }
        }
    }

    private static void Report(int minutes, AdsPerMinuteTrackerData data)
    {
        try
        {
            FirebaseWrapper.TrackAdsWatched(string.Create(CultureInfo.InvariantCulture, $"ads_in_{minutes}_mins"), data.CurrentRewarded, data.CurrentIntersitials, data.CurrentPlayables);
        }
        catch (Exception exception) { KamoLogger.Log($"Could not send event:\n{exception}"); }
        // Outside the try, so a mark whose event failed is also done and is not sent again.
        state.Value.Data = data with { lastMinuteTracked = minutes };
        SaveData();
    }

    private static void SaveData()
    {
        if (state.Value.Data is { } data) SavedData.SetJSON(ADS_OVER_TIME_SAVEDATA_KEY, $"{data}");
    }

    /// <summary>Also when the program has to wait: it may never come back.</summary>
    public static void OnApplicationQuit() => SaveData();
}
