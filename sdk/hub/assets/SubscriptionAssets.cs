/*
 * Compares the version number in the archive's link with the numbers in the names of the folders
 * unpacked under GamesPath, then reads the catalogue already there or downloads, unpacks and reads
 * a new one. Init starts this through Update, and TryLoadingMedia repeats it with the remembered
 * address while gamesTab is null. Update leaves a download to Fetch, and both reach gamesTab
 * through BuildCatalogue. The name helpers serve this version check as well as callers that look
 * for single files in a folder.
 */
using System.Globalization;
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription.Assets;

/// <summary>
/// Keeps what the hub's tabs show: one archive with the games catalogue and its pictures, fetched only when there is a newer one.
/// An older copy goes only after the new one is there whole.
/// </summary>
public static class SubscriptionAssets
{
    private const string CATALOGUE = "config.json", SHARED_ARCHIVE = "subscription_assets.zip";

    private sealed class State
    {
        /// <summary>Archives that are being fetched or unpacked.</summary>
        public readonly HashSet<string> DownloadingMedia = [];
        /// <summary>
        /// Kept from the last Init that got past the disabled check, so that TryLoadingMedia can
        /// ask again; empty until then.
        /// </summary>
        public string Address = "";
        public GamesTabAssets? GamesTab;
        public GameScreenshotAssets? GameScreenshotAssets;
    }

    private static readonly PerRun<State> state = new();

    public static string SubscriptionFilesPath => SafeFile.MakeFolder(Path.Combine(Device.FilesFolder, "subscription"));
    public static string GamesPath => SafeFile.MakeFolder(Path.Combine(SubscriptionFilesPath, "games"));
    public static string GameScreenshotsPath => SafeFile.MakeFolder(Path.Combine(SubscriptionFilesPath, "screenshots"));

    /// <summary>None before any media have arrived.</summary>
    public static GamesTabAssets? gamesTab { get => state.Value.GamesTab; set => state.Value.GamesTab = value; }
    public static GameScreenshotAssets? gameScreenshotAssets => state.Value.GameScreenshotAssets;

    /// <summary>
    /// Expects the archive's file name with its extension, as GetFileNameFromLink gives it, not the
    /// whole address.
    /// </summary>
    public static bool IsMediaFileDownloadInProgress(string mediaFileName) => state.Value.DownloadingMedia.Contains(mediaFileName);

    /// <summary>After each downloaded configuration.</summary>
    public static void Init(SubscriptionData data)
    {
        // Leaves before any state is touched: a cached catalogue is not loaded either, and an
        // address from an earlier Init stays.
        if (SubscriptionDataConfig.appInfo is { asset_loading_disabled: true })
        {
            KamoLogger.Log("[SUBSCRIPTION ASSETS] Asset loading disabled. Aborting...");
            return;
        }
        // Must be set before Update starts, because BuildCatalogue passes it on to the catalogue.
        state.Value.GameScreenshotAssets = new GameScreenshotAssets(GameScreenshotsPath, data.R2_url_endpoint, data.screenshot_files);
        state.Value.Address = data.media_files.app_assets;
        // The task can be dropped because Update catches and logs its own exceptions.
        _ = Update(state.Value.Address);
    }

    /// <summary>Asks again for media that did not come.</summary>
    public static void TryLoadingMedia()
    {
        if (gamesTab is null && state.Value.Address.Length > 0) _ = Update(state.Value.Address);
    }

    // ---- names

    /// <summary>The first number in a name like games_media_12; -1 without one.</summary>
    public static int GetFileVersion(string fileName)
    {
        // The extension goes first, since "12.zip" would not parse. A part counts only when all of
        // it is a number, so "v2_7.png" gives 7. A part "-1" is passed over, as that value means
        // no version.
        foreach (string part in Path.GetFileNameWithoutExtension(fileName).Split('_'))
            if (int.TryParse(part, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int version) && version != -1) return version;
        return -1;
    }

    /// <summary>The last part of an address's path.</summary>
    public static string GetFileNameFromLink(string assetLink)
    {
        // Query and fragment are left out either way. Unescaping comes before the cut, so an
        // encoded slash separates too. A path that ends in a slash gives an empty name, which
        // Update refuses.
        string path = Uri.TryCreate(assetLink, UriKind.Absolute, out Uri? address) ? Uri.UnescapeDataString(address.AbsolutePath) : assetLink.Split('?', '#')[0];
        return path[(path.LastIndexOfAny(['/', '\\']) + 1)..];
    }

    /// <summary>
    /// Cuts out the first place where the version's digits stand: "games_media_12.zip" becomes
    /// "games_media_.zip". A name without a version is searched for "-1" and comes back unchanged
    /// if that is not in it.
    /// </summary>
    public static string GetFileNameWithoutVersion(string fileName)
    {
        string version = GetFileVersion(fileName).ToString(CultureInfo.InvariantCulture);
        int place = fileName.IndexOf(version, StringComparison.Ordinal);
        return place < 0 ? fileName : fileName.Remove(place, version.Length);
    }

    /// <summary>The lowest number there is when the folder has no version of the file.</summary>
    public static int GetHighestLocalFileVersion(string folder, string fileName)
    {
        string wanted = Path.GetFileNameWithoutExtension(GetFileNameWithoutVersion(fileName));
        return HighestVersion(FilesIn(folder).Where(file => Path.GetFileNameWithoutExtension(GetFileNameWithoutVersion(file)) == wanted));
    }

    /// <summary>
    /// Matches by beginning, so another version or extension will do: "pic_12.png" finds a file
    /// that starts with "pic_". If several fit, the folder's listing order decides; null if none
    /// does.
    /// </summary>
    public static string? GetLocalFileName(string folder, string fileName)
    {
        string start = Path.GetFileNameWithoutExtension(GetFileNameWithoutVersion(fileName));
        return FilesIn(folder).FirstOrDefault(file => file.StartsWith(start, StringComparison.Ordinal));
    }

    /// <summary>Where the newest copy of a file lies that may have another version than the link says.</summary>
    public static string GetHighestVersionFilePath(string assetLink, string folder)
    {
        string name = GetFileNameFromLink(assetLink);
        // With pic_14.png in the folder, a link to pic_12.png leads to pic_14.png. Existence is
        // not checked: with no local version the name holds int.MinValue, so callers must expect
        // that no file is there.
        return Path.Combine(folder, name.Replace($"{GetFileVersion(name)}", $"{GetHighestLocalFileVersion(folder, name)}", StringComparison.Ordinal));
    }

    /// <summary>Hands the archive on to the maker's other games on this device.</summary>
    public static void SaveDataToSharedStorage(byte[] bytes)
    {
        if (KamoTools.GetSharedStoragePath() is { Length: > 0 } folder) SafeFile.Write(Path.Combine(folder, SHARED_ARCHIVE), bytes);
    }

    private static IEnumerable<string> FilesIn(string folder) => Directory.Exists(folder) ? Directory.EnumerateFiles(folder).Select(static file => Path.GetFileName(file)) : [];
    /// <summary>
    /// int.MinValue lies below the -1 of an unnumbered name, so with nothing stored even an archive
    /// without a version counts as newer.
    /// </summary>
    private static int HighestVersion(IEnumerable<string> names) => names.Select(GetFileVersion).DefaultIfEmpty(int.MinValue).Max();

    // ---- the archive

    private static async Task Update(string address)
    {
        try
        {
            string fileName = GetFileNameFromLink(address);
            if (!SubscriptionAssetLoader.IsPlainName(Path.GetFileNameWithoutExtension(fileName)))
            {
                KamoLogger.Log("[SUBSCRIPTION ASSETS] Provided media file url is invalid. Aborting...");
                await LoadNewestCatalogue();
                return;
            }
            // Folders carry the archive's name without extension, so their names tell the stored
            // version. Local 12 against server 12 reads the disk; against server 13 it downloads.
            int local = HighestVersion(FilledFolders().Select(static folder => folder.Name)), server = GetFileVersion(fileName);
            if (local >= server)
            {
                await LoadNewestCatalogue();
                // Still null here means that no stored catalogue could be used, so the same
                // version is fetched again.
                if (gamesTab is not null)
                {
                    KamoLogger.Log($"[SUBSCRIPTION ASSETS] Local media file is up to date. Local version: {local}, server version: {server}. Aborting download...");
                    return;
                }
            }
            // A second call for the same archive ends here without waiting for the first.
            if (state.Value.DownloadingMedia.Add(fileName)) // a newer one, or what is here has been damaged
            {
                try { await Fetch(address, fileName); }
                finally { state.Value.DownloadingMedia.Remove(fileName); }
                if (gamesTab is null) await LoadNewestCatalogue(); // better an older one than none
            }
        }
        catch (Exception exception) { KamoLogger.LogException(exception); }
    }

    private static async Task Fetch(string address, string fileName)
    {
        WebCall call = await WebCall.Get(address, SubscriptionAssetLoader.LONGEST_SILENCE).Within(new WebAllowance(ZipUtils.LARGEST)).WhileItArrives().Send();
        if (call.Result != WebResult.Success)
        {
            KamoLogger.LogWarning($"[SUBSCRIPTION ASSETS] Failed downloading media file from url: '{address}'...");
            if (call.Error.Length > 0) KamoLogger.LogError(call.Error);
            return;
        }
        (bool isUnpacked, string folder) = await SubscriptionAssetLoader.ExtractMediaFromMemoryStream(fileName, GamesPath, call.Bytes, mustHold: CATALOGUE);
        if (!isUnpacked) return;
        if (!await BuildCatalogue(folder))
        {
            // The unreadable copy must go, or its folder name would pass for a stored version at
            // the next check. Older folders are still there to fall back on.
            Directory.Delete(folder, recursive: true);
            return;
        }
        // Runs only once gamesTab points to the new folder. The paths are compared as text, so
        // folder must be spelled just as FullName spells it, or the new copy would be deleted as
        // well.
        foreach (DirectoryInfo old in new DirectoryInfo(GamesPath).GetDirectories().Where(other => other.FullName != folder)) old.Delete(recursive: true);
    }

    /// <summary>
    /// Empty folders are left out, so that a bare name does not count as a stored version.
    /// </summary>
    private static IEnumerable<DirectoryInfo> FilledFolders() =>
        new DirectoryInfo(GamesPath) is { Exists: true } games ? games.EnumerateDirectories().Where(static folder => folder.EnumerateFileSystemInfos().Any()) : [];

    private static async Task LoadNewestCatalogue()
    {
        // Asks for more than the version check does: a folder without the catalogue file is
        // skipped, even if its number is higher.
        if (FilledFolders().Where(static folder => File.Exists(Path.Combine(folder.FullName, CATALOGUE))).MaxBy(static folder => GetFileVersion(folder.Name)) is { } newest) await BuildCatalogue(newest.FullName);
        else KamoLogger.Log("[SUBSCRIPTION ASSETS] No cached subscription assets exist. Cached config was not loaded...");
    }

    /// <summary>
    /// Gives false only for malformed JSON; a failed read throws and ends up in Update's catch.
    /// </summary>
    private static async Task<bool> BuildCatalogue(string folder)
    {
        string text = await MainThread.RunBeside(() => File.ReadAllText(Path.Combine(folder, CATALOGUE)));
        // The assignment happens only if the constructor succeeds, so an earlier catalogue
        // survives a broken one.
        try { gamesTab = GamesTabAssets.ManualConstructor(folder, text, gameScreenshotAssets); }
        catch (System.Text.Json.JsonException exception)
        {
            KamoLogger.LogError($"[SUBSCRIPTION ASSETS] The games catalogue cannot be read: {exception.Message}");
            return false;
        }
        return true;
    }
}
