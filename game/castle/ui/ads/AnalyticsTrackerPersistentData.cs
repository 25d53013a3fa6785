/*
 * Keeps running counts in one shared object and writes all of it to saved data after every change.
 * The first read of LoadedData, whether from ValidAwake or from a static call, loads what was
 * saved. From the second session on, that load also reports the old counts under the previous
 * session's number and empties them, so new counts start from zero.
 */
namespace Analytics;

/// <summary>Counts coins and ads of a session. The next session reports them, so that nothing is lost when the game is closed.</summary>
public sealed class AnalyticsTrackerPersistentData : ComponentSingleton<AnalyticsTrackerPersistentData>
{
    public const string SAVED_DATA_KEY = "AnalyticsTrackerPersistentData";

    private sealed class State
    {
        public AnalyticsSavedData? LoadedData;
    }

    private static readonly PerRun<State> state = new();

    public static AnalyticsSavedData LoadedData => state.Value.LoadedData ?? Initialize();
    public static int PreviousSessionNumber => SavedData.session_num - 1;

    protected override void ValidAwake()
    {
        Object.SurviveScenes();
        // Read only for its effect: loading and reporting happen now, even if nothing is counted
        // in this session.
        _ = LoadedData;
    }

    public static void AddEarnedCoins(string _location, int _count) => Add(LoadedData.GetCoinsEarned(), _location, _count);
    public static void AddWatchedRewardedAd(string _actionName) => Add(LoadedData.GetRewardedAdsWatched(), _actionName);
    public static void AddWatchedInterstitialAd(string _direction) => Add(LoadedData.GetInterstitialAdsWatched(), _direction);
    public static void AddWatchedAdForEggHatching(PrincessType _type) => Add(LoadedData.GetCharacterEggAdsWatched(), _type);
    public static void AddClickedInGameAd(string _location) => Add(LoadedData.GetInGameAdsClicked(), _location);

    public static int GetWatchedAdsCountForEggHatching(PrincessType _type) => LoadedData.GetCharacterEggAdsWatched().GetValueOrDefault(_type);

    public static void ResetAdsWatchCountForEgg(PrincessType _type)
    {
        LoadedData.GetCharacterEggAdsWatched().Remove(_type);
        Save();
    }

    private static void Add<T>(Dictionary<T, int> counts, T what, int count = 1) where T : notnull
    {
        // A missing key counts as 0: adding 3 to a new place stores 3, and 2 more make 5.
        counts[what] = counts.GetValueOrDefault(what) + count;
        Save();
    }

    private static void Save() => SavedDataHelper.SetAsJson(SAVED_DATA_KEY, LoadedData);

    private static AnalyticsSavedData Initialize()
    {
        // The field must be set before the report, because Save reads LoadedData; were it still
        // null, that would load and report again without end.
        AnalyticsSavedData data = state.Value.LoadedData = SavedDataHelper.GetFromJson<AnalyticsSavedData>(SAVED_DATA_KEY);
        // In session 1 there is no earlier session to report.
        if (SavedData.session_num > 1) ReportPreviousSession(data);
        return data;
    }

    private static void ReportPreviousSession(AnalyticsSavedData data)
    {
        Report(data.GetCoinsEarned(), AnalyticsWrapper.TrackCoinsEarnedPerSession);
        Report(data.GetRewardedAdsWatched(), AnalyticsWrapper.TrackRewardedAdsCountPerSession);
        Report(data.GetInterstitialAdsWatched(), AnalyticsWrapper.TrackAverageInterstitialAdsCount);
        Report(data.GetInGameAdsClicked(), AnalyticsWrapper.TrackAverageInGameAdsClickedCount);
        // Stores the emptied counts, or the next start would report them again.
        Save();

        static void Report(Dictionary<string, int> counts, Action<string, int, int> track)
        {
            foreach ((string what, int count) in counts) track(what, PreviousSessionNumber, count);
            counts.Clear();
        }
    }
}
