namespace KamoKIDS;

/// <summary>One ad of one network: empty, on its way or ready to be shown.</summary>
public sealed class AdData(int _ad_network_id, string _key, string _key_no_comp, string _type, AdLocation _location)
{
    public const int DEFAULT_TIMEOUT_LENGHT = 3;
    public const int STATE_EMPTY = 0, STATE_LOADING = 1, STATE_LOADED = 2;
    public const string TYPE_INTERSTITIAL = "interstitial", TYPE_INTERSTITIAL_VIDEO = "interstitial_video", TYPE_STATIC = "static", TYPE_VIDEO = "video",
        TYPE_BANNER = "banner", TYPE_MORE_APPS = "more_apps", TYPE_PANEL = "panel", TYPE_PLAYABLE = "playable", TYPE_IN_GAME = "in_game";
    /// <summary>Seconds that a network has for an ad.</summary>
    private const int LOAD_TIMEOUT = 10;

    /// <summary>The place that it serves now.</summary>
    public AdLocation ad_location = _location;
    public AdService? ad_service;
    public readonly int ad_network_id = _ad_network_id;
    public readonly string key = _key, key_no_comp = _key_no_comp, type = _type;
    public int state;
    public bool is_ad_cached;
    /// <summary>Seconds until it is asked for again, or until nobody waits for the answer any more.</summary>
    public double preload_timeout;
    /// <summary>Milliseconds that the last try took.</summary>
    public int load_time;
    /// <summary>Failures in a row that are allowed; below 0 there is no limit.</summary>
    public int max_attempts = -1;
    /// <summary>Failures in a row; -1 after a success.</summary>
    public int attempt;
    public double load_start;

    public int LoadTimeInMS => load_time;
    public bool IsReady => (state == STATE_LOADED || is_ad_cached) && ad_service is { state: AdService.STATE_ENABLED };

    public void SetAdService(AdService service)
    {
        ad_service = service;
        SetMaxAttempts();
    }

    public void SetMaxAttempts() => max_attempts = type switch
    {
        TYPE_INTERSTITIAL => ad_service!.max_interstitial_attempts,
        TYPE_INTERSTITIAL_VIDEO => ad_service!.max_interstitial_video_attempts,
        TYPE_VIDEO => ad_service!.max_rewarded_video_attempts,
        TYPE_PANEL => ad_service!.max_panel_attempts,
        TYPE_BANNER => ad_service!.max_banner_attempts,
        TYPE_IN_GAME => ad_service!.max_in_game_attempts,
        _ => -1,
    };

    public void SetStartedLoading() => (state, preload_timeout, load_start) = (STATE_LOADING, LOAD_TIMEOUT, Clock.RealTime);

    public void SetLoaded()
    {
        (state, attempt) = (STATE_LOADED, -1);
        MeasureLoad();
    }

    public void SetCached() => is_ad_cached = true;

    /// <summary>After a failure, and when it is shown: then the next one may come at once.</summary>
    public void SetEmpty()
    {
        state = STATE_EMPTY;
        preload_timeout = GetTimeoutLenght(++attempt);
        MeasureLoad();
    }

    public void SetFailedToLoad() => SetEmpty();

    /// <summary>Seconds to wait after so many failures: twice as long each time.</summary>
    public static int GetTimeoutLenght(int iteration) => iteration < 1 ? 0 : DEFAULT_TIMEOUT_LENGHT << Math.Min(iteration - 1, 28);

    public bool CanLoadAd() => max_attempts < 0 || attempt < max_attempts;
    public void UpdateAdLocation(AdLocation location) => ad_location = location;

    private void MeasureLoad() => load_time = (int)((Clock.RealTime - load_start) * 1000);
}
