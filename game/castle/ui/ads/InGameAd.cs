using Analytics;

/// <summary>A board in the world on which an ad may be shown. Without one it shows its own poster.</summary>
public sealed class InGameAd : Component
{
    private sealed class State
    {
        public bool EnabledClick = true;
        public Action<bool>? Changed;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>The board's name for the statistics.</summary>
    public string adLocation = "";
    /// <summary>Shown around an ad.</summary>
    public List<SceneObject> decorations = [];

    private InGameAdUnit? inGameAdUnit;

    public static event Action<bool> EnabledClickStateChangedEvent
    {
        add => state.Value.Changed += value;
        remove => state.Value.Changed -= value;
    }

    /// <summary>Boards take taps. Not while a child is busy in front of one.</summary>
    public static bool EnabledClick
    {
        get => state.Value.EnabledClick;
        set
        {
            if (state.Value.EnabledClick == value) return;
            Log.Info($"EnabledClick ad click is {value}");
            state.Value.EnabledClick = value;
            state.Value.Changed?.Invoke(value);
        }
    }

    public static bool CanBeClicked => EnabledClick && Device.IsOnline;

    public void TryEnableAd() => Object.Active = true;
    public void DisableAd() => Object.Active = false;

    public override void OnCreated()
    {
        inGameAdUnit = GetComponentsInChildren<InGameAdUnit>(withInactive: true).FirstOrDefault();
        ShowDecorations(false);
        if (!inGameAdUnit.IsAlive) return;
        inGameAdUnit.InteractEvent += OnInteract;
        inGameAdUnit.OnAdDisplayed += _ => ShowDecorations(Object.ActiveInHierarchy);
    }

    public override void OnEnabled() => EnabledClickStateChangedEvent += HandleClicks;
    public override void OnDisabled() => EnabledClickStateChangedEvent -= HandleClicks;

    public override void OnStarted()
    {
        if (inGameAdUnit.IsAlive) HandleClicks(EnabledClick);
        else DisableAd();
    }

    private void HandleClicks(bool isHandled) => inGameAdUnit.OrNone?.HandleClick = isHandled;

    private void ShowDecorations(bool isShown)
    {
        foreach (SceneObject decoration in decorations) decoration.Active = isShown;
    }

    /// <summary>A tap on the board's own poster is no tap on an ad.</summary>
    private void OnInteract(InGameAdUnit unit)
    {
        if (!CanBeClicked || unit.CurrentState != InGameAdUnit.State.ShowingAd)
        {
            Log.Info($"OnInteract failed for ad {adLocation}");
            return;
        }
        Log.Info($"OnInteract successful for ad {adLocation}");
        string place = $"{SceneTree.Active.Name}_{adLocation}";
        AnalyticsTrackerPersistentData.AddClickedInGameAd(place);
        AnalyticsWrapper.TrackAdInGame(place);
    }
}
