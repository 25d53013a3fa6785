namespace KamoKIDS.Subscription;

/// <summary>The parents' hub, which is also the game's title menu: it lies over the game on a canvas of its own.</summary>
public sealed class SubscriptionRoot : Component
{
    private sealed class State
    {
        public SubscriptionRoot? Instance;
        public bool UsesOverlay = true;
        public ContentTabType LoadingTab = ContentTabType.Play;
        public Action? PlayButtonClicked, OnClosed;
        public Action<bool>? OverlayStateChanged;
    }

    private static readonly PerRun<State> state = new();

    public Button playButton = null!;

    /// <summary>The tab last asked for; <see cref="ContentTabType.Play"/> while the hub is closed.</summary>
    public static ContentTabType LoadingTab => state.Value.LoadingTab;
    public static bool IsOpen => LoadingTab != ContentTabType.Play;

    /// <summary>The game behind the hub is darkened.</summary>
    public static bool BackgroundOverlayEnabled
    {
        get => state.Value.UsesOverlay;
        set
        {
            if (state.Value.UsesOverlay == value) return;
            state.Value.UsesOverlay = value;
            state.Value.OverlayStateChanged?.Invoke(value);
        }
    }

    /// <summary>The child wants to play. The hub has closed by then.</summary>
    public static event Action PlayButtonClicked
    {
        add => state.Value.PlayButtonClicked += value;
        remove => state.Value.PlayButtonClicked -= value;
    }

    public static event Action OnClosed
    {
        add => state.Value.OnClosed += value;
        remove => state.Value.OnClosed -= value;
    }

    public static event Action<bool> OverlayStateChanged
    {
        add => state.Value.OverlayStateChanged += value;
        remove => state.Value.OverlayStateChanged -= value;
    }

    public static void Open(ContentTabType type, SubscriptionButtonPlacement _placement, string? _subPlacement)
    {
        SubscriptionPlacement.SetPlacements(_placement, _subPlacement);
        Open(type);
    }

    public static void Open(ContentTabType type)
    {
        Init();
        state.Value.LoadingTab = type;
        state.Value.Instance!.Object.Active = IsOpen;
    }

    public static void Close(string? closedFrom, bool sendPlayButtonEvent)
    {
        if (!state.Value.Instance.IsAlive) return;
        state.Value.LoadingTab = ContentTabType.Play;
        state.Value.Instance.Object.Active = false;
        SubscriptionPlacement.ClearPlacements();
        state.Value.OnClosed?.Invoke();
        if (sendPlayButtonEvent) state.Value.PlayButtonClicked?.Invoke();
    }

    private static void Init()
    {
        if (state.Value.Instance.IsAlive) return;
        SceneObject root = Assets.Load<Template>("hub/Prefabs/Landscape/SubscriptionRoot")!.Copy();
        root.Name = "SubscriptionRoot";
        root.SurviveScenes();
        state.Value.Instance = root.GetComponent<SubscriptionRoot>();
    }

    public override void OnCreated() => playButton.Clicked.Add(static () => Close("play_button", sendPlayButtonEvent: true));
}
