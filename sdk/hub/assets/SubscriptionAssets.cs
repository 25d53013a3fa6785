namespace KamoKIDS.Subscription.Assets;

/// <summary>The games catalogue as it was last unpacked.</summary>
public sealed class GamesTabAssets
{
    /// <summary>One of its pictures is still on its way.</summary>
    public bool IsLoading => false;
}

/// <summary>Keeps the pictures and lists that the hub's tabs show.</summary>
public static class SubscriptionAssets
{
    private sealed class State
    {
        public GamesTabAssets? GamesTab;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>None before any media have arrived.</summary>
    public static GamesTabAssets? gamesTab { get => state.Value.GamesTab; set => state.Value.GamesTab = value; }

    /// <summary>After each downloaded configuration.</summary>
    public static void Init(SubscriptionData data)
    {
        if (SubscriptionDataConfig.appInfo is { asset_loading_disabled: true }) KamoLogger.Log("[SUBSCRIPTION ASSETS] Asset loading disabled. Aborting...");
        else if (data.media_files.app_assets.Length > 0) KamoLogger.Log($"Hub media: {data.media_files.app_assets}");
    }
}
