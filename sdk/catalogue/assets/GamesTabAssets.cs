using System.Text.Json.Serialization;
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription.Assets;

/// <summary>The games catalogue as it was last unpacked: all games, and which of them each group shows.</summary>
public sealed partial class GamesTabAssets
{
    public List<GamesTabGame> apps = [];
    // Games by their numbers: some for the main page, and all that belong to the group.
    public int[] top_games_short = [], top_games_full = [], new_games_short = [], new_games_full = [], recommended_for_you_short = [], recommended_for_you_full = [],
        new_content = [], all_kamoclub_games_short = [], all_kamoclub_games_full = [];

    /// <summary>The folder that the catalogue and its pictures lie in.</summary>
    [JsonIgnore] public string DataRootPath { get; private set; } = "";
    [JsonIgnore] public GameScreenshotAssets? ScreenshotAssets { get; private set; }

    /// <exception cref="System.Text.Json.JsonException">The text is no catalogue.</exception>
    public static GamesTabAssets ManualConstructor(string rootDataPath, string rawConfigText, GameScreenshotAssets? screenshotAssets)
    {
        GamesTabAssets catalogue = FieldJson.ReadWhatFits<GamesTabAssets>(rawConfigText) ?? new GamesTabAssets();
        (catalogue.DataRootPath, catalogue.ScreenshotAssets) = (rootDataPath, screenshotAssets);
        if (SubscriptionDataConfig.settings is not { show_current_game_in_games_tab: true } && catalogue.apps.FindLastIndex(static game => game.bundle_id == SystemUtils.GetBundleID()) is >= 0 and int own)
            catalogue.apps.RemoveAt(own);
        return catalogue;
    }

    public GamesTabGame? GetGameByID(int id) => apps.Find(game => game.id == id);
    public GamesTabGame? GetGameByAppID(int appId) => apps.Find(game => game.app_id == appId);

    /// <summary>In the order of the numbers, without those that no game has.</summary>
    public List<GamesTabGame> GetGamesFromIDs(IEnumerable<int> ids) => [.. ids.Select(GetGameByID).OfType<GamesTabGame>()];

    public IReadOnlyList<int> GetGameIDsForGroupType(GamesTabGroupType type, bool fullList) => type switch
    {
        GamesTabGroupType.All => fullList ? all_kamoclub_games_full : all_kamoclub_games_short,
        GamesTabGroupType.Top => fullList ? top_games_full : top_games_short,
        GamesTabGroupType.New => fullList ? new_games_full : new_games_short,
        GamesTabGroupType.Recommended => fullList ? recommended_for_you_full : recommended_for_you_short,
        GamesTabGroupType.Updated => new_content,
        _ => [],
    };
}
