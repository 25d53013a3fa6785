using Analytics;

/// <summary>The game's only door to ads. Whoever asks for one gets exactly one answer.</summary>
public sealed class AdViewer : ComponentSingleton<AdViewer>
{
    private sealed class State
    {
        public Action<bool>? OnAdCompleted;
        public string CachedAction = "", CachedLabel = "";
    }

    private static readonly PerRun<State> state = new();

    protected override void ValidAwake()
    {
        Transform.SetParent(null);
        Object.SurviveScenes();
    }

    /// <summary>Shows an ad that brings a reward once it was watched to its end.</summary>
    /// <param name="_callback">Told whether it was.</param>
    /// <param name="_action">What the ad is watched for, and below for which item: for the statistics.</param>
    public static void TryPlayAdRewarded(AdLocationKeyword _location, Action<bool>? _callback, string _action, string _label = "Not defined")
    {
        State now = state.Value;
        (Action<bool>? OnAdCompleted, string CachedAction, string CachedLabel) before = (now.OnAdCompleted, now.CachedAction, now.CachedLabel);
        (now.OnAdCompleted, now.CachedAction, now.CachedLabel) = (_callback, _action, _label); // an ad may end inside the call that shows it
        if (TryShow(_location, HandleAdFinished))
        {
            before.OnAdCompleted?.Invoke(false);
            return;
        }
        (now.OnAdCompleted, now.CachedAction, now.CachedLabel) = before;
        GlobalMessage.Instance.OrNone?.Show(GlobalMessage.AD_NOT_AVAILABLE_MESSAGE);
        _callback?.Invoke(false);
    }

    /// <summary>Shows an ad between two scenes, if there is one.</summary>
    /// <param name="_onComplete">Goes on to the next scene.</param>
    /// <param name="_track">The statistics count it.</param>
    public static void TryPlayAdInterstitial(Action? _onComplete, string _fromScene, string _toScene, bool _track = true)
    {
        Log.Info("Trying to show interstitial...");
        if (!TryShow(AdLocation.KEYWORD_BRANCH_START_END, null))
        {
            Log.Info("Interstitial was NOT shown because of AD SERVICES");
            _onComplete?.Invoke();
            return;
        }
        string direction = $"from {_fromScene} to {_toScene}";
        Log.Info($"Interstitial should be appearing now. {direction}");
        if (_track)
        {
            AnalyticsTrackerPersistentData.AddWatchedInterstitialAd(direction);
            AnalyticsWrapper.TrackAdInterstitial(direction);
        }
        if (Instance is { } viewer) viewer.StartRoutine(ShowInterstitial(_onComplete));
        else _onComplete?.Invoke();
    }

    private static bool TryShow(AdLocationKeyword location, AdServices.OnAdFinished? finished)
    {
        try { return AdServices.ShowAd(location, finished); }
        catch (Exception exception)
        {
            Log.Error($"The ad services cannot show an ad: {exception.Message}");
            return false;
        }
    }

    private static void HandleAdFinished(bool _success)
    {
        State now = state.Value;
        if (_success)
        {
            AnalyticsTrackerPersistentData.AddWatchedRewardedAd(now.CachedAction);
            AnalyticsWrapper.TrackAdRewarded(now.CachedAction, now.CachedLabel);
        }
        Action<bool>? waiting = now.OnAdCompleted;
        now.OnAdCompleted = null; // whoever is told may ask for the next ad
        waiting?.Invoke(_success);
    }

    private static IEnumerator<Wait> ShowInterstitial(Action? onComplete)
    {
        do yield return Wait.NextFrame;
        while (AdServices.state == AdServices.STATE_SHOWING_AD);
        onComplete?.Invoke();
    }
}
