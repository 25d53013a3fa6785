using KamoKIDS.Utils;

namespace KamoKIDS.Subscription.Assets;

/// <summary>The games catalogue as it was last unpacked.</summary>
public sealed class GamesTabAssets
{
    public List<GamesTabGame> apps = [];

    /// <summary>The folder that the catalogue and its pictures lie in.</summary>
    [System.Text.Json.Serialization.JsonIgnore] public string DataRootPath { get; private set; } = "";
    [System.Text.Json.Serialization.JsonIgnore] public GameScreenshotAssets? ScreenshotAssets { get; private set; }
    /// <summary>One of its pictures is still on its way.</summary>
    [System.Text.Json.Serialization.JsonIgnore] public bool IsLoading => false;

    /// <exception cref="System.Text.Json.JsonException">The text is no catalogue.</exception>
    public static GamesTabAssets ManualConstructor(string rootDataPath, string rawConfigText, GameScreenshotAssets? screenshotAssets)
    {
        GamesTabAssets catalogue = FieldJson.ReadWhatFits<GamesTabAssets>(rawConfigText) ?? new GamesTabAssets();
        (catalogue.DataRootPath, catalogue.ScreenshotAssets) = (rootDataPath, screenshotAssets);
        return catalogue;
    }
}

/// <summary>Where the screenshots of the games are kept, and which there are.</summary>
public sealed class GameScreenshotAssets(string screenshotsPath, string urlGeneratorLink, IEnumerable<string> gameScreenshotData)
{
    private readonly string[] gameScreenshotData = [.. gameScreenshotData];

    public string ScreenshotsPath => screenshotsPath;
    public string UrlGeneratorLink => urlGeneratorLink;
    public IReadOnlyList<string> GameScreenshotData => gameScreenshotData;
}
