using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription;

/// <summary>The way from the catalogue to the shop, and what of it is on this device already.</summary>
public static class GameShop
{
    public const char BUNDLE_ID_DELIMITER = '|';
    private const string NOT_INSTALLED = "notInstalledGames";

    private static readonly Color play = Color.Parse("#53D8BD"), download = Color.Parse("#FF5ECD");

    /// <summary>None when the device cannot tell yet.</summary>
    public static IReadOnlySet<string>? ReadInstalled() => KamoTools.GetInstalledAppsString() is { Length: > 0 } all
        ? all.Split(BUNDLE_ID_DELIMITER, StringSplitOptions.RemoveEmptyEntries).Select(static one => SystemUtils.GetBundleID(one)).ToHashSet() : null;

    /// <summary>What the button says that leads to a game, and its colour.</summary>
    public static void Label(GamesTabGame game, Label text, Image button)
    {
        text.Text = SubscriptionLocalizationManager.GetUIValue(game.IsInstalled ? "btn_play" : "btn_download");
        button.Color = game.IsInstalled ? play : download;
    }

    /// <summary>Opens the game's page in the shop, outside the game, and remembers from where the parent came.</summary>
    public static void Open(GamesTabGame game, bool isPlayButton)
    {
        SubscriptionKamoPulseAnalytics.ClickedDownload(game, isStoreLink: true, isPlayButton);
        OpenLink(game.store_url);
    }

    /// <summary>Only pages of the web.</summary>
    public static void OpenLink(string link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https") LinkOpener.TryOpen(link, forceOpenExternally: true);
        else KamoLogger.Log($"'{link}' is no address of a shop");
    }

    /// <summary>Reports games that were missing when they were last listed and are there now.</summary>
    public static void ReportNewInstalls()
    {
        string[] missing = SavedData.GetString(NOT_INSTALLED, "")!.Split(BUNDLE_ID_DELIMITER, StringSplitOptions.RemoveEmptyEntries);
        if (missing.Length == 0 || ReadInstalled() is not { } installed) return;
        foreach (string game in missing.Distinct().Where(installed.Contains))
        {
            KamoLogger.Log($"Newly installed: {game}");
            SubscriptionKamoPulseAnalytics.TrackGameInstall(game);
        }
        Remember(missing.Distinct().Where(game => !installed.Contains(game)));
    }

    public static void RememberMissing(IEnumerable<GamesTabGame> games) => Remember(games.Select(static game => game.bundle_id));

    private static void Remember(IEnumerable<string> missing) => SavedData.SetString(NOT_INSTALLED, string.Join(BUNDLE_ID_DELIMITER, missing));
}
