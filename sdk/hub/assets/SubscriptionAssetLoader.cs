using KamoKIDS.Utils;

namespace KamoKIDS.Subscription.Assets;

/// <summary>Fetches, unpacks and reads the hub's files. What is fetched or unpacked appears at its place only when it is whole.</summary>
public static class SubscriptionAssetLoader
{
    private const string LOCAL = "file://";
    /// <summary>Pixels along a side: no picture of the hub is larger.</summary>
    private const int LARGEST_PICTURE = 4096;
    private const int LARGEST_PICTURE_FILE = 20 * 1024 * 1024; // bytes
    /// <summary>Seconds without a word from the service, after which a file counts as not to be had.</summary>
    internal const float LONGEST_SILENCE = 20;
    private static readonly byte[] png = [137, 80, 78, 71, 13, 10, 26, 10], jpeg = [255, 216, 255];

    private sealed class State
    {
        /// <summary>Addresses, and files with "file://" before them.</summary>
        public readonly HashSet<string> LoadingAssets = [];
    }

    private static readonly PerRun<State> state = new();

    public static bool IsLoading(string key) => state.Value.LoadingAssets.Contains(key);

    /// <summary>Fetches a picture unless it is there.</summary>
    public static void PreloadAsset(string link, string folderPath)
    {
        string name = SubscriptionAssets.GetFileNameFromLink(link);
        if (!IsPlainName(name) || IsLoading(link)) return;
        string file = Path.Combine(folderPath, name);
        if (!IsValidImage(file)) _ = DownloadAssetAsync(link, file);
    }

    /// <summary>It begins as a PNG or a JPEG file does.</summary>
    public static bool IsValidImage(string filePath)
    {
        try
        {
            Span<byte> start = stackalloc byte[png.Length];
            using FileStream stream = File.OpenRead(filePath);
            start = start[..stream.ReadAtLeast(start, start.Length, throwOnEndOfStream: false)];
            return start.StartsWith(png) || start.StartsWith(jpeg);
        }
        catch (Exception exception) when (SafeFile.IsTrouble(exception)) { return false; }
    }

    public static async Task DownloadAssetAsync(string link, string filePath)
    {
        if (!state.Value.LoadingAssets.Add(link)) return;
        WebCall call = await WebCall.Download(link, filePath, LONGEST_SILENCE).Within(new WebAllowance(LARGEST_PICTURE_FILE)).WhileItArrives().Send();
        if (call.Result != WebResult.Success) KamoLogger.LogError(call.Error);
        state.Value.LoadingAssets.Remove(link);
    }

    /// <summary>At once; none when there is no such picture.</summary>
    public static Texture? LoadTexture(string filePath)
    {
        if (!File.Exists(filePath)) return null;
        try { return Read(filePath); }
        catch (Exception exception)
        {
            KamoLogger.Log($"[SUBSCRIPTION ASSETS] Could not read texture: {exception}");
            return null;
        }
    }

    /// <param name="callback">Gets none when there is no such picture, and at once when somebody else is reading it already.</param>
    public static void LoadTextureAsync(string filePath, Action<Texture?> callback)
    {
        if (state.Value.LoadingAssets.Add(LOCAL + filePath)) _ = ReadBeside(filePath, callback);
        else callback(null);
    }

    private static async Task ReadBeside(string filePath, Action<Texture?> callback)
    {
        Texture? texture = await MainThread.RunBeside(() =>
        {
            try { return Read(filePath); }
            catch (Exception exception) when (exception is InvalidDataException or InvalidOperationException || SafeFile.IsTrouble(exception)) { return null; }
        });
        state.Value.LoadingAssets.Remove(LOCAL + filePath);
        try { callback(texture); }
        catch (Exception exception) { KamoLogger.LogException(exception); }
    }

    private static Texture Read(string filePath) => Texture.Decode(File.ReadAllBytes(filePath), LARGEST_PICTURE, Path.GetFileName(filePath), hasSmallCopies: true);

    /// <summary>Unpacks an archive into a folder with its name.</summary>
    /// <param name="mustHold">A file without which the archive is worth nothing.</param>
    public static Task<(bool IsUnpacked, string Folder)> ExtractMediaFromMemoryStream(string mediaFileName, string mediaDirectoryPath, byte[] data, string? mustHold = null) =>
        Extract(mediaFileName, mediaDirectoryPath, into => ZipUtils.Extract(new MemoryStream(data), into), mustHold);

    public static Task<(bool IsUnpacked, string Folder)> ExtractMediaFromArchivePath(string mediaFileName, string mediaDirectoryPath, string archivePath) =>
        Extract(mediaFileName, mediaDirectoryPath, into => ZipUtils.Extract(archivePath, into), mustHold: null);

    private static async Task<(bool, string)> Extract(string fileName, string directory, Func<string, bool> unpack, string? mustHold)
    {
        string name = Path.GetFileNameWithoutExtension(fileName), folder = Path.Combine(directory, name), beside = Path.Combine(Unpacking, name);
        bool isUnpacked = false;
        try
        {
            if (!IsPlainName(name)) throw new IOException($"'{name}' is no name for a folder");
            isUnpacked = await MainThread.RunBeside(() =>
            {
                Clear(beside);
                try
                {
                    if (!unpack(beside)) return false;
                    if (mustHold is not null && !File.Exists(Path.Combine(beside, mustHold))) throw new IOException($"The archive has no {mustHold}");
                    Clear(folder);
                    Directory.CreateDirectory(directory);
                    Directory.Move(beside, folder);
                    return true;
                }
                finally { Clear(beside); }
            });
            if (isUnpacked) KamoLogger.Log($"[SUBSCRIPTION ASSETS] Successfully extracted downloaded media file '{fileName}' to '{folder}'");
        }
        catch (Exception exception) when (SafeFile.IsTrouble(exception)) { KamoLogger.LogError(exception.Message); }
        if (!isUnpacked) KamoLogger.Log($"[SUBSCRIPTION ASSETS] Failed extracting downloaded media file '{fileName}' to '{folder}'");
        return (isUnpacked, folder);
    }

    private static string Unpacking => Path.Combine(SubscriptionAssets.SubscriptionFilesPath, "unpacking");

    /// <summary>What an earlier run was unpacking when it ended takes room that the player needs.</summary>
    internal static async void ClearUnfinished()
    {
        string folder = Unpacking;
        try { await MainThread.RunBeside(() => Clear(folder)); }
        catch (Exception exception) when (SafeFile.IsTrouble(exception)) { KamoLogger.LogError(exception.Message); }
    }

    private static void Clear(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    /// <summary>A name that leads nowhere but to a file or folder of its own.</summary>
    internal static bool IsPlainName(string name) => !string.IsNullOrWhiteSpace(name) && name[0] != '.' && name.IndexOfAny(['/', '\\', ':', '\0']) < 0;
}
