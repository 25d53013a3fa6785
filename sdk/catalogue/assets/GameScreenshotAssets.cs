using System.Globalization;
using System.Text.Json;
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription.Assets;

/// <summary>What the service says when a game's screenshots are asked for.</summary>
public sealed class GameZipGETResponse
{
    public bool success;
    public string url = "";
    public int duration;

    public override string ToString() => $"Success: {success}, URL: {url}, Duration: {duration}";
}

/// <summary>
/// Keeps the screenshots of each game in a folder with its number and version, as in 12_3. A newer archive is fetched when somebody
/// looks at the game, and takes the place of the older one only when it is there whole.
/// </summary>
public sealed class GameScreenshotAssets(string screenshotsPath, string urlGeneratorLink, IEnumerable<string> gameScreenshotData)
{
    /// <summary>The newest archives there are.</summary>
    private readonly string[] gameScreenshotData = [.. gameScreenshotData];

    public string ScreenshotsPath => screenshotsPath;

    /// <summary>Returns at once; the game tells when they have come.</summary>
    public async void LoadScreenshotZipFile(GamesTabGame game)
    {
        if (game.ScreenshotZipLoading || GetDownloadedZipData(game.id) is not { } newest || GetZipDataVersion(GetSavedZipData(game.id)) >= GetZipDataVersion(newest)) return;
        game.ScreenshotZipLoading = true;
        try { await Fetch(game.id, newest); }
        catch (Exception exception) { KamoLogger.LogException(exception); }
        finally { game.ScreenshotZipLoading = false; }
    }

    /// <summary>In the order in which the folder lists them.</summary>
    public List<string> GetScreenshotAssetPaths(GamesTabGame game) =>
        GetSavedZipData(game.id) is { } saved ? [.. Directory.EnumerateFiles(ScreenshotsZipPath(saved))] : [];

    public string? GetDownloadedZipData(int gameID) => Array.Find(gameScreenshotData, name => IsOf(name, gameID));

    /// <summary>The folder with a game's newest screenshots on this device.</summary>
    public string? GetSavedZipData(int gameID) => FoldersOf(gameID).MaxBy(GetZipDataVersion);

    public string ScreenshotsZipPath(string name) => Path.Combine(screenshotsPath, name);
    public string FormZipFileGetRequestURL(string name) => $"{urlGeneratorLink}?method=screenshots&file={name}";

    public void DeleteOldZipVersions(int gameID)
    {
        string? newest = GetSavedZipData(gameID);
        foreach (string old in FoldersOf(gameID).Where(name => name != newest)) Directory.Delete(ScreenshotsZipPath(old), recursive: true);
    }

    /// <summary>The number behind the only underscore; -1 without one.</summary>
    public static int GetZipDataVersion(string? name) =>
        name?.Split('_') is [_, var version] && int.TryParse(version, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : -1;

    private string[] FoldersOf(int gameID) =>
        Directory.Exists(screenshotsPath) ? [.. Directory.EnumerateDirectories(screenshotsPath).Select(static path => Path.GetFileName(path)).Where(name => IsOf(name, gameID))] : [];

    private static bool IsOf(string name, int gameID) => name.StartsWith(string.Create(CultureInfo.InvariantCulture, $"{gameID}_"), StringComparison.Ordinal);

    private async Task Fetch(int gameID, string name)
    {
        string address = FormZipFileGetRequestURL(name);
        WebCall link = await WebCall.Get(address, SubscriptionAssetLoader.LONGEST_SILENCE).Send();
        if (link.Result != WebResult.Success)
        {
            KamoLogger.LogWarning($"[SCREENSHOT ASSETS] Game screenshot GET method failed from url: '{address}'...");
            if (link.Error.Length > 0) KamoLogger.LogError(link.Error);
            return;
        }
        if (ReadAnswer(link.Text) is not { success: true, url: var from } || string.IsNullOrWhiteSpace(from)) return;
        WebCall archive = await WebCall.Get(from, SubscriptionAssetLoader.LONGEST_SILENCE).Within(new WebAllowance(ZipUtils.LARGEST)).WhileItArrives().Send();
        if (archive.Result != WebResult.Success)
        {
            KamoLogger.LogWarning($"[SCREENSHOT ASSETS] Failed downloading games screenshot zip file from '{from}'...");
            if (archive.Error.Length > 0) KamoLogger.LogError(archive.Error);
            return;
        }
        if ((await SubscriptionAssetLoader.ExtractMediaFromMemoryStream(name, screenshotsPath, archive.Bytes)).IsUnpacked) DeleteOldZipVersions(gameID);
    }

    private static GameZipGETResponse? ReadAnswer(string text)
    {
        try { return FieldJson.Read<GameZipGETResponse>(text); }
        catch (JsonException) { return null; }
    }
}
