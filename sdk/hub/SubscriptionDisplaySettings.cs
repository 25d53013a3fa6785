/*
 * Keeps the hub's settings for look and behaviour as static properties over private State objects,
 * which also hold the signals behind the events. A setter that announces compares first, stores
 * the value and only then raises its signal, so a listener that reads the property finds the new
 * value, and setting an equal value is silent. Properties without an event take effect when they
 * are next read; SubscriptionRoot reads the one for the close button on every frame. Changing the
 * grouping of the buttons also resets the side from which the privacy seal slides in.
 */
namespace KamoKIDS.Subscription;

/// <summary>The side from which something slides in.</summary>
public enum AnimationAppearSide { Top = 0, Bottom = 1, Left = 2, Right = 3 }

/// <summary>How the hub looks in this game.</summary>
public static class SubscriptionDisplaySettings
{
    /// <summary>
    /// It is compared with a squared distance, so it stands for a distance of 0.00001.
    /// </summary>
    private const float SAME_PLACE = 1e-10f;

    /// <summary>
    /// The initial values here hold until a setter is called. Both places of the seal start at (0,
    /// 0).
    /// </summary>
    private sealed class State
    {
        public bool ShowNavigationBarVisual = true, GroupButtonsOutsideNavBar, DisplaySignInIntroButton = true, DisplayGamePrivoAssets;
        public bool DisplayNavigationBarCloseButton = true, NewAccountCreationDesign = true, NewParentsTab = true, GamesTabAllGamesOneSectionDisplay = true;
        public int KamojamNavigationButtonDisplay = -1;
        public Vector2 PrivoCustomPositionNarrow, PrivoCustomPositionWide;
        public AnimationAppearSide PrivoSide = AnimationAppearSide.Top;
        public readonly Signal<bool> VisualChanged = new(), GroupingChanged = new(), SignInChanged = new(), PrivoChanged = new();
        public readonly Signal<int> KamojamChanged = new();
        public readonly Signal<AnimationAppearSide> PrivoSideChanged = new();
        public readonly Signal PrivoPositionChanged = new();
    }

    private static readonly PerRun<State> state = new();

    /// <summary>
    /// The events keep no handlers of their own: adding and removing go to the signal in the
    /// current State.
    /// </summary>
    public static event Action<bool> NavigationBarVisualChanged { add => state.Value.VisualChanged.Add(value); remove => state.Value.VisualChanged.Remove(value); }
    public static event Action<bool> ButtonGroupingOutsideNavBarChanged { add => state.Value.GroupingChanged.Add(value); remove => state.Value.GroupingChanged.Remove(value); }
    public static event Action<int> KamojamNavigationButtonDisplayChanged { add => state.Value.KamojamChanged.Add(value); remove => state.Value.KamojamChanged.Remove(value); }
    public static event Action<bool> DisplaySignInIntroButtonChanged { add => state.Value.SignInChanged.Add(value); remove => state.Value.SignInChanged.Remove(value); }
    public static event Action<bool> PrivoDisplayChanged { add => state.Value.PrivoChanged.Add(value); remove => state.Value.PrivoChanged.Remove(value); }
    public static event Action PrivoCustomPositionChanged { add => state.Value.PrivoPositionChanged.Add(value); remove => state.Value.PrivoPositionChanged.Remove(value); }
    public static event Action<AnimationAppearSide> PrivoCustomAnimationAppearChanged { add => state.Value.PrivoSideChanged.Add(value); remove => state.Value.PrivoSideChanged.Remove(value); }

    public static bool ShowNavigationBarVisual
    {
        get => state.Value.ShowNavigationBarVisual;
        set { if (Set(ref state.Value.ShowNavigationBarVisual, value)) state.Value.VisualChanged.Raise(value); }
    }

    /// <summary>What stands beside the bar gathers at the lower left instead of the upper left.</summary>
    public static bool GroupButtonsOutsideNavBar
    {
        get => state.Value.GroupButtonsOutsideNavBar;
        set
        {
            if (!Set(ref state.Value.GroupButtonsOutsideNavBar, value)) return;
            // Written straight to the field, so PrivoSideChanged stays silent, and before the
            // raise, so that listeners of the grouping find the new side. It replaces a side set
            // earlier: after Right, switching the grouping on gives Left, and switching it off
            // gives Top, not Right again.
            state.Value.PrivoSide = value ? AnimationAppearSide.Left : AnimationAppearSide.Top; // the listeners read it again
            state.Value.GroupingChanged.Raise(value);
        }
    }

    /// <summary>What marks the KamoJam button: -1 nothing, 0 an outline, 1 also "live", 2 also "new".</summary>
    public static int KamojamNavigationButtonDisplay
    {
        get => state.Value.KamojamNavigationButtonDisplay;
        set { if (Set(ref state.Value.KamojamNavigationButtonDisplay, value)) state.Value.KamojamChanged.Raise(value); }
    }

    public static bool DisplaySignInIntroButton
    {
        get => state.Value.DisplaySignInIntroButton;
        set { if (Set(ref state.Value.DisplaySignInIntroButton, value)) state.Value.SignInChanged.Raise(value); }
    }

    /// <summary>The privacy seal is shown. The hub configuration can ask for it as well.</summary>
    public static bool DisplayGamePrivoAssets
    {
        // While the configuration's settings are null, only the game's own flag counts. With
        // show_privo_visuals true the answer is true whatever the flag holds.
        get => state.Value.DisplayGamePrivoAssets || SubscriptionDataConfig.settings is { show_privo_visuals: true };
        set { if (Set(ref state.Value.DisplayGamePrivoAssets, value)) state.Value.PrivoChanged.Raise(value); }
    }

    public static Vector2 PrivoCustomPositionNarrow
    {
        get => state.Value.PrivoCustomPositionNarrow;
        // Both places share one signal that carries no value, so a listener has to read the place
        // it needs.
        set => Move(ref state.Value.PrivoCustomPositionNarrow, value);
    }

    public static Vector2 PrivoCustomPositionWide
    {
        get => state.Value.PrivoCustomPositionWide;
        set => Move(ref state.Value.PrivoCustomPositionWide, value);
    }

    public static AnimationAppearSide PrivoCustomAnimationAppearType
    {
        get => state.Value.PrivoSide;
        set { if (Set(ref state.Value.PrivoSide, value)) state.Value.PrivoSideChanged.Raise(value); }
    }

    public static bool DisplayNavigationBarCloseButton { get => state.Value.DisplayNavigationBarCloseButton; set => state.Value.DisplayNavigationBarCloseButton = value; }

    /// <summary>There is no such design for upright screens.</summary>
    public static bool NewAccountCreationDesign
    {
        // The stored wish survives an upright screen: a true reads as false in portrait mode and
        // as true again in landscape.
        get => state.Value.NewAccountCreationDesign && !SubscriptionRoot.PortraitMode;
        set => state.Value.NewAccountCreationDesign = value;
    }

    public static bool NewParentsTab { get => state.Value.NewParentsTab; set => state.Value.NewParentsTab = value; }
    public static bool GamesTabAllGamesOneSectionDisplay { get => state.Value.GamesTabAllGamesOneSectionDisplay; set => state.Value.GamesTabAllGamesOneSectionDisplay = value; }

    private static bool Set<T>(ref T setting, T value)
    {
        // An equal value ends here, so a listener that sets the same value again from within its
        // handler starts no endless round.
        if (EqualityComparer<T>.Default.Equals(setting, value)) return false;
        setting = value;
        return true;
    }

    private static void Move(ref Vector2 place, Vector2 value)
    {
        // A step that is too small is not stored either, so the next one is measured from the last
        // stored place and small steps add up. From (0, 0), a move to (0.000005, 0) gives 2.5e-11
        // and is dropped; one to (0.00002, 0) gives 4e-10 and is stored and announced.
        if (Vector2.DistanceSquared(place, value) < SAME_PLACE) return;
        place = value;
        state.Value.PrivoPositionChanged.Raise();
    }
}

/// <summary>How the hub behaves in this game.</summary>
public static class SubscriptionFunctionalitySettings
{
    private sealed class State
    {
        public bool GamesTabIOSNativeStoreDownload = true, DelayedNavigationBarCloseButton;
    }

    /// <summary>
    /// Neither setting here has a signal, so a change is noticed only by whoever reads the property
    /// afterwards.
    /// </summary>
    private static readonly PerRun<State> state = new();

    public static bool GamesTabIOSNativeStoreDownload { get => state.Value.GamesTabIOSNativeStoreDownload; set => state.Value.GamesTabIOSNativeStoreDownload = value; }
    /// <summary>The close button lets itself be seen only after a while.</summary>
    public static bool DelayedNavigationBarCloseButton { get => state.Value.DelayedNavigationBarCloseButton; set => state.Value.DelayedNavigationBarCloseButton = value; }
}
