/// <summary>
/// The game's only door to statistics. Events of groups that are switched off stay in the house. One component lives as long as the
/// game and reports every five minutes of play.
/// </summary>
public sealed class AnalyticsWrapper : Component
{
    private const int MINUTES_TRACK_INTERVAL = 5;
    private const string MILESTONES_STRING = "milestones", BALANCE_EVENT_GROUP_NAME = "balance", MAP_EVENT_GROUP_NAME = "map",
        KMC_EVENT_GROUP_NAME = "kmc_objects", AD_EVENT_GROUP_NAME = "ads";
    /// <summary>Games first started before this version joined the parts of their once-only keys without separators.</summary>
    private const int VERSION_WITH_SEPARATORS = 2005000;

    /// <summary>
    /// Shared by the static methods and the component: the methods set and clear the page, and the
    /// component's OnFrame adds the seconds.
    /// </summary>
    private sealed class State
    {
        public AnalyticsWrapper? Instance;
        /// <summary>
        /// Null means that no page is being timed, and then Seconds stays at 0.
        /// </summary>
        public string? TrackedPageView;
        public float Seconds;
        /// <summary>
        /// A group that is missing here and one that is false both stop an event, but TryTrackEvent
        /// logs a warning just for the missing one.
        /// </summary>
        public readonly Dictionary<AnalyticsEventGroups, bool> EventGroups = Enum.GetValues<AnalyticsEventGroups>()
            .Where(static group => group != AnalyticsEventGroups.None).ToDictionary(static group => group, static _ => true);
    }

    private static readonly PerRun<State> state = new();

    /// <summary>
    /// The last five-minute mark reached, in minutes and a multiple of the interval.
    /// </summary>
    private int last_minutes_tracked;

    /// <summary>
    /// In seconds, hence the divisions by 60 wherever minutes are needed.
    /// </summary>
    private static double PlayTime => SavedData.total_play_time;
    private static string Session => Named(SavedData.session_num);

    public override void OnStarted()
    {
        // A second component removes itself, as two of them would add each frame to the page's
        // time twice.
        if (state.Value.Instance.IsAlive)
        {
            Object.DestroyNow();
            return;
        }
        state.Value.Instance = this;
        Object.SurviveScenes();
        // Rounds the saved play time down to a mark, so that a restart does not report old marks
        // again: 1000 seconds are 16.7 minutes, the cast leaves 3 intervals, the mark is 15 and
        // the next report comes at 20.
        last_minutes_tracked = (int)(PlayTime / 60 / MINUTES_TRACK_INTERVAL) * MINUTES_TRACK_INTERVAL;
    }

    public override void OnFrame()
    {
        if (PlayTime / 60 >= last_minutes_tracked + MINUTES_TRACK_INTERVAL)
        {
            // Moved on before the name is built, so that the event carries the mark just reached:
            // from 15 it becomes played_for_20_minutes. One frame moves it by one mark, and later
            // frames catch up if play time has jumped further.
            last_minutes_tracked += MINUTES_TRACK_INTERVAL;
            TryTrackEvent(AnalyticsEventGroups.Balance, BALANCE_EVENT_GROUP_NAME, "time_played", $"played_for_{last_minutes_tracked}_minutes", "current_coin_sum", PlayerDataManager.Instance.Coins);
        }
        if (state.Value.TrackedPageView is not null) state.Value.Seconds += Clock.FrameTime;
    }

    // ---- any event

    public static void TryTrackEvent(AnalyticsEventGroups _group, string _event, string _category, string? _action = null, string? _label = null, double? _value = null)
    {
        if (!state.Value.EventGroups.TryGetValue(_group, out bool isOn))
        {
            Log.Warning($"Could not find chosen analytics event group {_group} for event: {_event}, category: {_category}");
            return;
        }
        if (!isOn) return;
        // Halves go to the even digit, so 0.125 becomes 0.12. The log and the service both get the
        // rounded value.
        if (_value is { } value) _value = Math.Round(value, 2, MidpointRounding.ToEven);
        EventLog.Write("event", ("group", _group), ("name", _event), ("category", _category), ("action", _action), ("label", _label), ("value", _value));
        KamoPulse.TrackEvent(_event, _category, _action, _label, _value);
    }

    /// <summary>Once in the life of a household.</summary>
    /// <returns>False when it was sent before.</returns>
    public static bool TryTrackEventOnce(AnalyticsEventGroups _group, string _event, string _category, bool shouldUseActionForKey, string? _action = null, string? _label = null, double? _value = null)
    {
        // With shouldUseActionForKey false, the action is sent but does not count for the key: the
        // same event and category with another action is then a repeat.
        string key = CreateTrackedKey(_event, _category, shouldUseActionForKey ? _action : null);
        if (SavedData.GetInt(key, 0) >= 1) return false;
        TryTrackEvent(_group, _event, _category, _action, _label, _value);
        // The mark is set even if the group is switched off, so true means the first time and not
        // that something was sent.
        SavedData.SetInt(key, 1);
        return true;
    }

    public static string CreateTrackedKey(string _event, string _category, string? _action)
    {
        // Old households must keep this form, such as tracked_milestonesunlocked_map, or their
        // saved marks would no longer be found and the events would go out again. The action is
        // not part of it.
        if (SavedData.first_launch_version_code < VERSION_WITH_SEPARATORS) return $"tracked_{_event}{_category}";
        return _action is null ? $"tracked_{_event}_{_category}" : $"tracked_{_event}_{_category}_{_action}";
    }

    // ---- what the game reports

    /// <returns>False when the activity was entered before; then <see cref="TryTrackEntry"/> follows.</returns>
    public static bool TryTrackFirstEntry(string _activity, ActivityEntryType _entryType) =>
        TryTrackEventOnce(AnalyticsEventGroups.Milestones, MILESTONES_STRING, $"first_entry_to_{_activity}", false, _entryType.ToString(), null, PlayTime);

    /// <summary>
    /// Goes out under the activity's own group and name, whereas the first entry is a milestone.
    /// </summary>
    public static void TryTrackEntry(AnalyticsEventGroups _group, string _activity, ActivityEntryType _entryType) =>
        TryTrackEvent(_group, _activity, "entry", _entryType.ToString(), null, PlayTime);

    public static void TryTrackActivityUnlock(string _unlockedActivity) =>
        TryTrackEventOnce(AnalyticsEventGroups.Milestones, MILESTONES_STRING, $"unlocked_{_unlockedActivity}", false, null, null, PlayTime);

    public static void TryTrackRoomItemUnlocked(string _room, string _item) => TrackBalance("unlocked_room_items", _room, _item, PlayTime);
    public static void TrackCoinsEarnedPerSession(string _location, int _session, int _coinsCount) => TrackBalance("coins_earned", _location, Named(_session), _coinsCount);

    /// <summary>
    /// The princess and how she came are joined into the action, such as hatched_ or unlocked_
    /// before her name, and the value is the play time in seconds.
    /// </summary>
    public static void TrackNewPrincess(PrincessType _princess, bool _isTrackedAsHatched) =>
        TrackBalance("princess_collecting", (_isTrackedAsHatched ? "hatched_" : "unlocked_") + _princess, null, PlayTime);

    /// <summary>What a stay in a scene brought.</summary>
    /// <param name="_time">Seconds.</param>
    public static void TrackSceneCoinsAndTime(string _sceneName, int _coins, float _time)
    {
        // The number of unlocked games becomes part of the category, so 4 games give scenes|4, and
        // 0 stands in if none was saved.
        string scenes = $"scenes|{SavedData.GetInt(TrackingManager.UNLOCKED_GAMES_COUNT_KEY, 0)}";
        TrackBalance(scenes, _sceneName, "coins", _coins);
        // Cut to whole seconds, while the rate below uses the exact time: 30 coins in 45 seconds
        // are 40 a minute and go out as 4000. A time of zero gives a rate of 0 instead of a
        // division by zero.
        TrackBalance(scenes, _sceneName, "time", (int)_time);
        // in hundreds, as the service has always had it
        TrackBalance("coins_per_minute", _sceneName, null, _time > 0 ? (int)(_coins / (_time / 60)) * 100 : 0);
    }

    public static void TryTrackAreaMove(Scenes _sceneMovedFrom, Scenes _sceneMovedTo, PrincessType _princessMoved) =>
        TryTrackEvent(AnalyticsEventGroups.Map, MAP_EVENT_GROUP_NAME, $"{_sceneMovedFrom}_to_{_sceneMovedTo}", _princessMoved.ToString(), null, PlayTime);

    /// <summary>
    /// The object's name is the category and so part of the key, which gives each object its own
    /// first click. The unlocked count is just the label, so its growth does not bring a second
    /// one.
    /// </summary>
    public static bool TryTrackFirstKmcObjectClick(string objectName, int unlockedIoCount) =>
        TryTrackEventOnce(AnalyticsEventGroups.KMC, KMC_EVENT_GROUP_NAME, objectName, true, "first_click", Text(unlockedIoCount), PlayTime);

    public static void TryTrackRepeatedKmcObjectClick(string objectName, int unlockedIoCount) =>
        TryTrackEvent(AnalyticsEventGroups.KMC, KMC_EVENT_GROUP_NAME, objectName, "repeated_click", Text(unlockedIoCount), PlayTime);

    public static void TrackAdInterstitial(string _direction)
    {
        // Sent once per household, with the play time as its value; the event after it goes out
        // for each advertisement, with the session number.
        TrackFirstAd("first_interstitial_ad", _direction, "time_played");
        TrackAd("interstitial_ads", _direction, Session, SavedData.session_num);
    }

    public static void TrackAdRewarded(string _action, string _label)
    {
        TrackFirstAd("first_rewarded_ad", _action, _label);
        TrackAd("rewarded_ads", _action, _label, SavedData.session_num);
    }

    public static void TrackAdInGame(string _location)
    {
        TrackFirstAd("first_in_game_ad_clicked", _location, Session);
        TrackAd("in_game_ads_clicked", _location, Session, SavedData.session_num);
    }

    /// <summary>
    /// Here the session is in the label and the value is the count, unlike the events for single
    /// advertisements above.
    /// </summary>
    public static void TrackRewardedAdsCountPerSession(string _action, int _session, int _count) => TrackAd("rewarded_ads_per_session", _action, Named(_session), _count);
    public static void TrackAverageInterstitialAdsCount(string _direction, int _session, int _count) => TrackAd("interstitial_ads_per_session", _direction, Named(_session), _count);
    public static void TrackAverageInGameAdsClickedCount(string _direction, int _session, int _count) => TrackAd("in_game_ads_per_session", _direction, Named(_session), _count);

    // ---- how long the player looks at a page

    public static void StartTrackingNewPage(string _page)
    {
        // Sends the time of the page before and sets the seconds back to 0, so that the new page
        // does not inherit them. Naming the same page again also ends one view and begins another.
        if (state.Value.TrackedPageView is not null) StopTrackingCurrentPage();
        state.Value.TrackedPageView = _page;
    }

    public static void StopTrackingCurrentPage()
    {
        State now = state.Value;
        // Without a page nothing is sent, so stopping twice does not report a view twice.
        if (now.TrackedPageView is { } page) TrackPageView(page, now.Seconds);
        (now.TrackedPageView, now.Seconds) = (null, 0);
    }

    public static void TrackPageView(string _page, float _timeSpent) => TryTrackEvent(AnalyticsEventGroups.PageViews, "page_views", _page, null, null, _timeSpent);

    /// <summary>Takes out the time for which something else lay over the page.</summary>
    public static void RemoveSecondsFromCurrentPageView(float secondsToRemove)
    {
        State now = state.Value;
        // More than has been counted is ignored, not cut to fit: with 10 seconds counted, taking
        // out 12 leaves 10. So the time does not fall below zero.
        if (now.TrackedPageView is not null && now.Seconds >= secondsToRemove) now.Seconds -= secondsToRemove;
    }

    private static void TrackBalance(string category, string? action, string? label, double value) =>
        TryTrackEvent(AnalyticsEventGroups.Balance, BALANCE_EVENT_GROUP_NAME, category, action, label, value);
    private static void TrackAd(string category, string action, string label, int value) => TryTrackEvent(AnalyticsEventGroups.Ads, AD_EVENT_GROUP_NAME, category, action, label, value);
    /// <summary>
    /// The action stays out of the key, so the first advertisement of a category counts once,
    /// whatever its direction or place.
    /// </summary>
    private static void TrackFirstAd(string category, string action, string label) =>
        TryTrackEventOnce(AnalyticsEventGroups.Ads, AD_EVENT_GROUP_NAME, category, false, action, label, PlayTime);
    private static string Named(int session) => $"session_{Text(session)}";
    /// <summary>
    /// The invariant culture keeps labels the same whatever language the device is set to.
    /// </summary>
    private static string Text(int number) => number.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
