/// <summary>Counts what the player does in a session, so that the counts survive a sudden end.</summary>
[StepOrder(-800)] // after the player's data
public sealed class TrackingManager : Component
{
    public enum TrackingActions
    {
        FirstTimeEggSkip = 0, SessionWithNewTracking = 1, SkipEggTimeCounts = 2, AverageSkipsPerEgg = 3, ForcedAds = 4, RewardedAds = 5,
        FirstRewardedAd = 6, FirstForcedAd = 7,
    }

    /// <summary>Under this key stands how many games the player has unlocked.</summary>
    public const string UNLOCKED_GAMES_COUNT_KEY = "unlocked_games_count";
    private const string TELEPORT_CATEGORY_KEY = "teleport", TRACKING_DATA_SAVE_KEY = "TrackingDataSaved", MONETIZATION_TRACKING_KEY = "monetization",
        PRINCESS_CATEGORY_KEY = "princess_collecting";

    private static readonly Current<TrackingManager> current = new();

    private readonly Dictionary<RoomID, int> teleportUsesMap = [];

    public static TrackingManager? instance => current.Value;

    public override void OnCreated()
    {
        if (instance.IsAlive)
        {
            Object.DestroyNow();
            return;
        }
        current.Value = this;
        // Households that had grown-up princesses before sessions were tracked never get the mark.
        if (SavedData.GetInt(nameof(TrackingActions.SessionWithNewTracking), 0) < 1 && PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Adult) == 0)
            SavedData.SetInt(nameof(TrackingActions.SessionWithNewTracking), 1);
        Object.SurviveScenes();
        if (SavedData.GetInt(TRACKING_DATA_SAVE_KEY, 0) != 0) SavedData.SetInt(TRACKING_DATA_SAVE_KEY, 0);
    }

    public override void OnFocused(bool hasFocus)
    {
        if (!hasFocus) SaveSessionTrackingData();
    }

    /// <summary>The counts of a session that ended well are of no use to the next.</summary>
    public override void OnQuitting()
    {
        if (ReferenceEquals(instance, this)) SavedData.SetInt(TRACKING_DATA_SAVE_KEY, 0);
    }

    /// <summary>A princess was sent into this room.</summary>
    public void TrackTeleportUsage(RoomID _room) => teleportUsesMap[_room] = teleportUsesMap.GetValueOrDefault(_room) + 1;

    public void TrackSceneCoinsAndTime(string _sceneName, int _coins, float _time) => AnalyticsWrapper.TrackSceneCoinsAndTime(_sceneName, _coins, _time);

    public void SaveSessionTrackingData()
    {
        // Skipped egg times and ads are counted elsewhere; readers of the saved data still expect their places.
        SavedData.SetInt(nameof(TrackingActions.SkipEggTimeCounts), 0);
        foreach (TrackingActions counted in (TrackingActions[])[TrackingActions.AverageSkipsPerEgg, TrackingActions.ForcedAds, TrackingActions.RewardedAds])
            SavedDataHelper.SetAsJson(counted.ToString(), new Dictionary<string, int>());
        SavedDataHelper.SetAsJson(TELEPORT_CATEGORY_KEY, teleportUsesMap);
        SavedData.SetInt(TRACKING_DATA_SAVE_KEY, 1);
    }

    /// <param name="isTrackedAsHatched">She came out of an egg; otherwise she was unlocked.</param>
    public static void TrackNewPrincess(PrincessType princess, bool isTrackedAsHatched)
    {
        if (!isTrackedAsHatched) FirebaseWrapper.TrackEvent(PRINCESS_CATEGORY_KEY, princess.ToString(), "unlocked at time", SavedData.total_play_time);
        AnalyticsWrapper.TrackNewPrincess(princess, isTrackedAsHatched);
    }

    public static void TrackEvent(TrackingActions action, int value, string label) =>
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.AlwaysOn, "global", MONETIZATION_TRACKING_KEY, action.ToString(), label, value);
}
