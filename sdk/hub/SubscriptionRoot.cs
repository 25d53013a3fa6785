using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription;

/// <summary>
/// The parents' hub, which is also the game's title menu: it lies over the game on a canvas of its own, with a bar of tabs and what
/// stands beside it. There is one for the whole run.
/// </summary>
[StepOrder(-690)] // the back key is its own after that of its dialogs, and before that of the scene behind it
public sealed class SubscriptionRoot : Component
{
    public const float NARROWEST_SUPPORTED_ASPECT = 1.24886f, WIDEST_SUPPORTED_ASPECT = 2.72596f, TABLET_THRESHOLD_ASPECT = 1.5f;
    /// <summary>Milliseconds between two looks whether a tab is ready, and until nobody waits any longer.</summary>
    private const int LOOK_TIME = 100, LONGEST_WAIT = 7000;
    private const float PAPER_FADE_TIME = 0.25f;

    private sealed class State
    {
        public SubscriptionRoot? Instance;
        public bool UsesOverlay = true, KamoJamTabDisabled, GamesTabDisabled, PortraitMode;
        public TabUnavailableView? TabUnavailableView;
        public ContentTabType LoadingTab = ContentTabType.Play;
        /// <summary>How often somebody wanted another tab than before.</summary>
        public int Wishes;
        public readonly Signal PlayButtonClicked = new(), OnClosed = new(), TabEnabledUpdated = new();
        public readonly Signal<ContentTabType> TabOpened = new();
        public readonly Signal<bool> OverlayStateChanged = new();
    }

    private static readonly PerRun<State> state = new();

    private readonly Dictionary<ContentTabType, SceneObject> contentTabs = [];

    public BaseNavigationBar navigationBar = null!;
    public SubscriptionAudioButtonGroup? audioButtonGroup;
    public SubscriptionPolicyGroup? policyGroup;
    public SubscriptionSignInGroup? signInGroup;
    public PrivoMarkIntro? privoMark;
    public CanvasGroup backgroundOverlay = null!;
    /// <summary>Lies behind an open tab, under the bar, too.</summary>
    public CanvasGroup tabPaper = null!;
    public Button backgroundOverlayButton = null!;
    public LoadingIndicatorController loadingIndicator = null!;
    public NavigationBarCloseButton closeButton = null!;
    public RectTransform contentTabHolder = null!, mainCanvasTransform = null!;

    // ---- what the game knows

    /// <summary>The child wants to play. The hub has closed by then.</summary>
    public static event Action PlayButtonClicked { add => state.Value.PlayButtonClicked.Add(value); remove => state.Value.PlayButtonClicked.Remove(value); }
    public static event Action OnClosed { add => state.Value.OnClosed.Add(value); remove => state.Value.OnClosed.Remove(value); }
    /// <summary>A tab is about to be shown.</summary>
    public static event Action<ContentTabType> TabOpened { add => state.Value.TabOpened.Add(value); remove => state.Value.TabOpened.Remove(value); }
    public static event Action<bool> OverlayStateChanged { add => state.Value.OverlayStateChanged.Add(value); remove => state.Value.OverlayStateChanged.Remove(value); }
    public static event Action TabEnabledUpdated { add => state.Value.TabEnabledUpdated.Add(value); remove => state.Value.TabEnabledUpdated.Remove(value); }

    /// <summary>The tab last asked for; <see cref="ContentTabType.Play"/> while the hub is closed.</summary>
    public static ContentTabType LoadingTab
    {
        get => state.Value.LoadingTab;
        private set
        {
            if (LoadingTab != value) state.Value.Wishes++;
            state.Value.LoadingTab = value;
        }
    }

    public static bool IsOpen => LoadingTab != ContentTabType.Play;
    public static ContentTabType CurrentlyOpenTab => state.Value.Instance.OrNone?.FindOpenTab() ?? ContentTabType.None;
    public static SceneObject? GetOpenTab => state.Value.Instance.OrNone?.contentTabs.GetValueOrDefault(CurrentlyOpenTab);
    public static bool PortraitMode => state.Value.PortraitMode;
    public static bool TabletMode => ScreenAspectRatio <= TABLET_THRESHOLD_ASPECT;
    /// <summary>The long side of the screen to its short side.</summary>
    public static float ScreenAspectRatio => PortraitMode ? 1 / Screen.Aspect : Screen.Aspect;
    public static RectTransform? MainCanvasTransform => state.Value.Instance.OrNone?.mainCanvasTransform;

    /// <summary>The game behind the hub is darkened.</summary>
    public static bool BackgroundOverlayEnabled
    {
        get => state.Value.UsesOverlay;
        set
        {
            if (state.Value.UsesOverlay == value) return;
            state.Value.UsesOverlay = value;
            state.Value.OverlayStateChanged.Raise(value);
        }
    }

    public static bool KamoJamTabDisabled { get => state.Value.KamoJamTabDisabled; set => Disable(ref state.Value.KamoJamTabDisabled, value); }
    public static bool GamesTabDisabled { get => state.Value.GamesTabDisabled; set => Disable(ref state.Value.GamesTabDisabled, value); }

    private static void Disable(ref bool tab, bool value)
    {
        if (tab == value) return;
        tab = value;
        state.Value.TabEnabledUpdated.Raise();
    }

    /// <summary>A size between the one for the narrowest screen and the one for the widest.</summary>
    public static float GetDynamicSize(float narrow, float wide)
    {
        float share = Math.Clamp((WIDEST_SUPPORTED_ASPECT - ScreenAspectRatio) / (WIDEST_SUPPORTED_ASPECT - NARROWEST_SUPPORTED_ASPECT), 0, 1);
        return PortraitMode ? float.Lerp(narrow, wide, share) : float.Lerp(wide, narrow, share);
    }

    /// <summary>When the program is loaded.</summary>
    public static void AutoInit()
    {
        Init();
        SceneLoader.Loaded += static (_, isAdditive) =>
        {
            if (!isAdditive) state.Value.Instance.OrNone?.ForgetClosedTabs();
        };
    }

    /// <summary>Opens the hub and remembers from where, for its events.</summary>
    public static void Open(ContentTabType type, SubscriptionButtonPlacement _placement, string? _subPlacement)
    {
        SubscriptionPlacement.SetPlacements(_placement, _subPlacement);
        Open(type);
    }

    public static void Open(ContentTabType type) => Routines.Start(OpenOnRequest(type));

    /// <summary>Opens the catalogue at one of its games.</summary>
    public static void OpenSpecificGameInGamesTab(SubscriptionButtonPlacement placement, string? subPlacement, int appId)
    {
        Init();
        SubscriptionPlacement.SetPlacements(placement, subPlacement);
        Routines.Start(OpenGame(appId));
    }

    /// <param name="closedFrom">What closed it, for its events.</param>
    /// <param name="sendPlayButtonEvent">It closes because the child wants to play.</param>
    public static void Close(string? closedFrom, bool sendPlayButtonEvent)
    {
        if (!state.Value.Instance.IsAlive) return;
        state.Value.Instance.CloseAllTabs(closedFrom);
        LoadingTab = ContentTabType.Play;
        if (sendPlayButtonEvent) state.Value.PlayButtonClicked.Raise();
    }

    /// <summary>Closes the hub and takes it away.</summary>
    public static new void Destroy()
    {
        if (!state.Value.Instance.IsAlive) return;
        Close(null, sendPlayButtonEvent: false);
        state.Value.Instance.Object.DestroyNow();
    }

    public static void ChangeBackgroundBlurColor(Color color) => state.Value.Instance.OrNone?.navigationBar.ChangeBackgroundBlurColor(color);

    private static void Init()
    {
        if (state.Value.Instance.IsAlive) return;
        State now = state.Value;
        now.PortraitMode = Screen.Height > Screen.Width;
        SceneObject root = HubContent.Make(TemplateOf(nameof(SubscriptionRoot)))!;
        root.Name = nameof(SubscriptionRoot);
        root.SurviveScenes();
        now.Instance = root.GetComponent<SubscriptionRoot>();
    }

    private static string TemplateOf(string name) => $"Prefabs/{(PortraitMode ? "Portrait" : "Landscape")}/{name}";

    /// <summary>The hub has other templates for an upright window. What is open stays open.</summary>
    private static void RefreshVisuals()
    {
        ContentTabType? open = state.Value.Instance!.FindOpenTab();
        state.Value.Instance.Object.DestroyNow();
        Init();
        if (open is { } tab) state.Value.Instance.OpenTab(tab);
    }

    // ---- from a request to an open tab

    private static IEnumerator<Wait> OpenOnRequest(ContentTabType type)
    {
        Init();
        if (state.Value.Instance!.TabOpen(type))
        {
            KamoLogger.Log($"Tab type '{type}' is already open.");
            yield break;
        }
        GateAnswer gate = new(type);
        while (gate.IsOpen) yield return Wait.RealSeconds(LOOK_TIME / 1000f);
        if (!gate.HasPassed)
        {
            KamoLogger.Log("Failed to open tab parentalGateSuccess is False.");
            yield break;
        }
        LoadingTab = type;
        yield return Wait.For(OpenWhenReady(type));
    }

    private static IEnumerator<Wait> OpenAfterClick(ContentTabType type)
    {
        state.Value.TabUnavailableView.OrNone?.Close();
        state.Value.TabUnavailableView = null;
        if (state.Value.Instance!.TabOpen(type))
        {
            LoadingTab = type; // and no longer the one that is still awaited
            yield break;
        }
        GateAnswer gate = new(type);
        while (gate.IsOpen) yield return Wait.RealSeconds(LOOK_TIME / 1000f);
        if (!gate.HasPassed || !IsOpen) yield break; // Play can be pressed as soon as the gate is gone
        LoadingTab = type;
        if (type == ContentTabType.Play) Close("play_button", sendPlayButtonEvent: true);
        else yield return Wait.For(OpenWhenReady(type));
    }

    /// <summary>The last request wins: whoever finds another tab asked for meanwhile gives up, also when this one was asked for again since.</summary>
    private static IEnumerator<Wait> OpenWhenReady(ContentTabType type)
    {
        int wish = state.Value.Wishes;
        if (!TabReady(type))
        {
            SubscriptionDataConfig.TryLoadingConfig();
            if (type == ContentTabType.Games) SubscriptionAssets.TryLoadingMedia();
            bool mayCome = ServiceAddress.Of("hub") is not null; // a game for a family has no services: nobody waits for them
            for (int waited = 0; mayCome && !TabReady(type) && waited < LONGEST_WAIT; waited += LOOK_TIME) yield return Wait.RealSeconds(LOOK_TIME / 1000f);
            if (wish != state.Value.Wishes || state.Value.Instance.OrNone?.TabOpen(type) == true) yield break;
        }
        if (TabReady(type) && state.Value.Instance.OrNone?.OpenTab(type) != false) yield break;
        state.Value.TabUnavailableView = TabUnavailableView.Open();
        LoadingTab = CurrentlyOpenTab; // what was open stays
    }

    private static IEnumerator<Wait> OpenGame(int appId)
    {
        if (state.Value.Instance!.TabOpen(ContentTabType.Games)) KamoLogger.Log($"Tab type '{ContentTabType.Games}' is already open.");
        else
        {
            LoadingTab = ContentTabType.Games;
            yield return Wait.For(OpenWhenReady(ContentTabType.Games));
        }
        if (CurrentlyOpenTab == ContentTabType.Games) GetOpenTab.OrNone?.GetComponentInChildren<IGamesTab>()?.OpenGameDetailView(appId);
        else KamoLogger.Log("Couldn't find games tab");
    }

    /// <summary>Only parents see the Profile tab; everybody sees the others.</summary>
    private sealed class GateAnswer
    {
        private readonly SubscriptionParentalGatePopup? gate;
        private bool? answer;

        public GateAnswer(ContentTabType type)
        {
            if (type == ContentTabType.Profile) gate = SubscriptionParentalGatePopup.Open(hasPassed => answer = hasPassed);
            else answer = true;
        }

        /// <summary>Nobody has answered yet, and somebody still can.</summary>
        public bool IsOpen => answer is null && gate.IsAlive;
        public bool HasPassed => answer is true;
    }

    private static bool TabReady(ContentTabType type) => type switch
    {
        ContentTabType.Profile or ContentTabType.KamoJam => SubscriptionDataConfig.isLoadedFromServer,
        ContentTabType.Games => SubscriptionAssets.gamesTab is { IsLoading: false },
        _ => true,
    };

    // ---- the tabs

    /// <summary>Shows a tab, or the bar alone. False when the tab has nothing to show yet.</summary>
    private bool OpenTab(ContentTabType type)
    {
        if (type is ContentTabType.Play or ContentTabType.None)
        {
            navigationBar.SwitchToButton(ContentTabType.Play);
            return true;
        }
        if (!contentTabs.ContainsKey(type))
        {
            string name = type switch { ContentTabType.Profile => "ProfileTab", ContentTabType.KamoJam => "KamojamTab", _ => Settings.Text("hub.games", "GamesTab") };
            if (HubContent.Make(TemplateOf(name), contentTabHolder) is not { } made) return false;
            made.Active = false;
            contentTabs.Add(type, made);
        }
        contentTabHolder.Object.GetComponent<DynamicContainer>().OrNone?.ForceUpdateOffsets(); // the window may have changed while there was no bar below
        SubscriptionKamoPulseAnalytics.TabOpened(type);
        state.Value.TabOpened.Raise(type);
        foreach ((ContentTabType other, SceneObject tab) in contentTabs) tab.Active = other == type;
        navigationBar.SwitchToButton(type);
        return true;
    }

    private bool TabOpen(ContentTabType type) => contentTabs.TryGetValue(type, out SceneObject? tab) && tab.Active;

    private bool AnyTabOpen()
    {
        foreach (SceneObject tab in contentTabs.Values)
            if (tab.Active) return true;
        return false;
    }

    private ContentTabType? FindOpenTab()
    {
        foreach ((ContentTabType type, SceneObject tab) in contentTabs)
            if (tab.ActiveInHierarchy) return type;
        return null;
    }

    private void CloseAllTabs(string? closedFrom)
    {
        ContentTabType open = ContentTabType.None;
        foreach ((ContentTabType type, SceneObject tab) in contentTabs)
        {
            if (tab.Active) open = type;
            tab.Active = false;
        }
        SubscriptionKamoPulseAnalytics.NavigationBarClosed(open, closedFrom);
        SubscriptionPlacement.ClearPlacements();
        state.Value.OnClosed.Raise();
    }

    /// <summary>The game went on to another scene: what is closed need not be kept, but for the KamoJam page, which takes long to load.</summary>
    private void ForgetClosedTabs()
    {
        foreach ((ContentTabType type, SceneObject tab) in contentTabs.ToArray())
        {
            if (tab.Active || type == ContentTabType.KamoJam && SubscriptionDataConfig.settings is { kamojam_enabled: true }) continue;
            contentTabs.Remove(type);
            tab.DestroyNow();
        }
    }

    /// <summary>The title menu's great Play button shrinks while a page lies in its place.</summary>
    internal static void MakeRoom(bool isPageOpen)
    {
        if (state.Value.Instance.OrNone is { } hub && !hub.AnyTabOpen()) hub.navigationBar.SwitchToButton(isPageOpen ? ContentTabType.Profile : ContentTabType.Play);
    }

    private void NavigationBarButtonClicked(ContentTabType type)
    {
        if (IsOpen) Routines.Start(OpenAfterClick(type)); // another finger has pressed Play meanwhile
    }

    private void BackgroundOverlayClicked()
    {
        if (AnyTabOpen()) return;
        SubscriptionKamoPulseAnalytics.NavigationBarClosed(ContentTabType.None, "background");
        state.Value.OnClosed.Raise();
        LoadingTab = ContentTabType.Play;
    }

    /// <summary>The back key leads from a tab, or from waiting for one, to the menu, and from the menu over a room to the room.</summary>
    private void GoBack()
    {
        if (LoadingTab != ContentTabType.None)
        {
            foreach (SceneObject tab in contentTabs.Values) tab.Active = false;
            navigationBar.SwitchToButton(ContentTabType.Play);
            LoadingTab = ContentTabType.None;
        }
        else BackgroundOverlayClicked();
    }

    // ---- its life

    public override void OnEnabled()
    {
        OverlayStateChanged += ShowOverlay;
        navigationBar.OnButtonClicked.Add(NavigationBarButtonClicked);
        backgroundOverlayButton.Clicked.Add(BackgroundOverlayClicked);
        SubscriptionDataConfig.onLoad += ReadTexts;
        backgroundOverlay.alpha = 0;
        ShowOverlay(BackgroundOverlayEnabled);
        loadingIndicator.InstantDisable();
    }

    public override void OnDisabled()
    {
        OverlayStateChanged -= ShowOverlay;
        navigationBar.OnButtonClicked.Remove(NavigationBarButtonClicked);
        backgroundOverlayButton.Clicked.Remove(BackgroundOverlayClicked);
        SubscriptionDataConfig.onLoad -= ReadTexts;
    }

    /// <summary>The title menu is there before the service has sent its texts, and stays.</summary>
    private void ReadTexts()
    {
        foreach (SubscriptionUIBinding part in Object.GetComponentsInChildren<SubscriptionUIBinding>(withInactive: true)) part.Apply();
    }

    public override void OnFrame()
    {
        // Whoever writes on a page when the window is turned finishes there first.
        if (PortraitMode != Screen.Height > Screen.Width && !SubscriptionView.IsPageOpen && !SubscriptionPopup.IsAnyOpen)
        {
            RefreshVisuals();
            return;
        }
        if (IsOpen && (LoadingTab != ContentTabType.None || BackgroundOverlayEnabled) && Touches.TakeBack()) GoBack();
        if (backgroundOverlay.Object.Active)
        {
            backgroundOverlay.alpha = navigationBar.OpenCloseTransition;
            backgroundOverlay.interactable = backgroundOverlay.blocksInput = backgroundOverlay.alpha > 0;
        }
        if (TabReady(LoadingTab)) loadingIndicator.Disable(null);
        else loadingIndicator.Enable();
        bool isTabOpen = AnyTabOpen(), hidesMenu = !IsOpen || isTabOpen;
        tabPaper.alpha = Math.Clamp(tabPaper.alpha + (isTabOpen ? Clock.FrameTime : -Clock.FrameTime) / PAPER_FADE_TIME, 0, 1);
        tabPaper.Object.Active = tabPaper.alpha > 0;
        if (audioButtonGroup.IsAlive) audioButtonGroup.ShouldClose = hidesMenu;
        if (policyGroup.IsAlive) policyGroup.ShouldClose = hidesMenu;
        if (signInGroup.IsAlive) signInGroup.ShouldClose = hidesMenu;
        if (privoMark.IsAlive) privoMark.ShouldClose = hidesMenu;
        navigationBar.ShouldClose = !IsOpen;

        // The title menu itself has nothing to close.
        bool isCloseShown = SubscriptionDisplaySettings.DisplayNavigationBarCloseButton && (BackgroundOverlayEnabled || navigationBar.Selected != ContentTabType.Play);
        if (closeButton.Object.Active != isCloseShown) closeButton.Object.Active = isCloseShown;
    }

    private void ShowOverlay(bool isUsed) => backgroundOverlay.Object.Active = isUsed;
}

/// <summary>What the hub asks of the catalogue's tab.</summary>
public interface IGamesTab
{
    void OpenGameDetailView(int appId);
}
