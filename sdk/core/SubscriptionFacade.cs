namespace KamoKIDS;

/// <summary>What the parents' hub answers the rest of the service layer.</summary>
public interface ISubscriptionListener
{
    bool ConfigIsLoaded { get; }
    bool InterstitialAdsEnabled { get; }
    bool PromoAdsEnabled { get; }
    string ConfigFileName { get; }
    void AddConfigLoadedListener(Action action);
    void RemoveConfigLoadedListener(Action action);
}

/// <summary>The way to the parents' hub for packages that do not know it. It answers for a program without a hub, too.</summary>
public static class SubscriptionFacade
{
    private sealed class State
    {
        public ISubscriptionListener? Listener;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>The hub announces itself when the program is loaded.</summary>
    public static void SetListener(ISubscriptionListener? listener) => state.Value.Listener = listener;

    public static bool ConfigIsLoaded => state.Value.Listener?.ConfigIsLoaded ?? false;
    public static bool InterstitialAdsEnabled => state.Value.Listener?.InterstitialAdsEnabled ?? true;
    public static bool PromoAdsEnabled => state.Value.Listener?.PromoAdsEnabled ?? true;
    /// <summary>The file in which the hub keeps its configuration.</summary>
    public static string ConfigFileName => state.Value.Listener?.ConfigFileName ?? "games_data.json";

    public static void AddConfigLoadedListener(Action action) => state.Value.Listener?.AddConfigLoadedListener(action);
    public static void RemoveConfigLoadedListener(Action action) => state.Value.Listener?.RemoveConfigLoadedListener(action);
}
