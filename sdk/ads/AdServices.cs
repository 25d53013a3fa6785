namespace KamoKIDS;

/// <summary>What an ad is to be shown with.</summary>
public sealed class AdShowParameters;

/// <summary>Shows ads, one at a time. Without a network, as the game comes, the services stay disabled and offer nothing.</summary>
public static class AdServices
{
    public const int STATE_DISABLED = 0, STATE_LOADING_CONFIG = 1, STATE_WAITING_FOR_PRIVACY_SETTINGS = 2, STATE_ENABLED = 3, STATE_SHOWING_AD = 4;

    /// <param name="_success">The ad was watched to its reward.</param>
    public delegate void OnAdFinished(bool _success);

    private sealed class State
    {
        public int InternalState, TotalShown;
        public IAdNetwork? Network;
        public Action<int>? OnStateChange;
        public Action? OnAdImpression;
    }

    private static readonly PerRun<State> current = new();

    public static event Action<int> OnStateChange
    {
        add => current.Value.OnStateChange += value;
        remove => current.Value.OnStateChange -= value;
    }

    public static event Action OnAdImpression
    {
        add => current.Value.OnAdImpression += value;
        remove => current.Value.OnAdImpression -= value;
    }

    public static int state
    {
        get => current.Value.InternalState;
        set
        {
            if (current.Value.InternalState == value) return;
            current.Value.InternalState = value;
            current.Value.OnStateChange?.Invoke(value);
        }
    }

    /// <summary>Who shows the ads. Switches the services on and off.</summary>
    public static IAdNetwork? Network
    {
        get => current.Value.Network;
        set
        {
            current.Value.Network = value;
            state = value is null ? STATE_DISABLED : STATE_ENABLED;
        }
    }

    /// <summary>Ads of this session that covered the game.</summary>
    public static int total_shown => current.Value.TotalShown;

    public static void Init() { }
    public static void Update() { }
    public static void OnApllicationPause(bool _paused) { }

    /// <summary>Whether an ad could be shown there now.</summary>
    public static bool CanShowAd(AdLocationKeyword _location, bool _skipNoFill) => state == STATE_ENABLED && Network!.HasAd(_location);

    /// <summary>Shows an ad if it can; only then the callback is called, once, when it has ended.</summary>
    public static bool ShowAd(AdLocationKeyword _location, OnAdFinished? _onAdFinishedCallback, AdShowParameters? _parameters = null)
    {
        if (!CanShowAd(_location, false)) return false;
        bool hasEnded = false;
        state = STATE_SHOWING_AD;
        current.Value.TotalShown++;
        try { Network!.Show(_location, End); }
        catch
        {
            hasEnded = true;
            Free();
            throw;
        }
        return true;

        void End(bool success)
        {
            if (hasEnded) return;
            hasEnded = true;
            Free();
            _onAdFinishedCallback?.Invoke(success);
        }

        static void Free()
        {
            if (state == STATE_SHOWING_AD) state = STATE_ENABLED;
        }
    }

    public static bool RewardedAdsEnabled() => state is STATE_ENABLED or STATE_SHOWING_AD;

    internal static void InvokeImpressionEvent() => current.Value.OnAdImpression?.Invoke();
}
