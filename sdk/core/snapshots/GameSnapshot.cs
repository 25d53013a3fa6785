using KamoKIDS.Utils;

namespace KamoKIDS.SavedDataManager;

public enum SnapshotStorageType { Local = 0, Online = 1 }

/// <summary>Everything that a game had saved at some time, under a name.</summary>
public sealed class GameSnapshot
{
    public SnapshotStorageType storage_type;
    public DateTime creation_date;
    public string name = "";
    /// <summary>A folder, or the address of an archive.</summary>
    public string path = "";
}

/// <summary>What the snapshot service may say.</summary>
internal static class ResponseCodes
{
    public const string STATUS_SUCCESS = "success", STATUS_FAILED = "failed", STATUS_UNAUTHENTICATED = "unauthenticated";
}

/// <summary>An answer of the snapshot service.</summary>
public class BaseResponse
{
    public string status = "";

    /// <summary>None when the text is no such answer, for example some network's own page.</summary>
    internal static T? Read<T>(string text) where T : BaseResponse
    {
        try { return text.Length == 0 ? null : FieldJson.Read<T>(text); }
        catch (System.Text.Json.JsonException exception)
        {
            KamoLogger.LogError($"The snapshot service said something unreadable: {exception.Message}");
            return null;
        }
    }
}

public sealed class LoginResponse : BaseResponse
{
    /// <summary>The session's key.</summary>
    public string SID = "";
}

public sealed class GetSnapshotsResponse : BaseResponse
{
    public sealed class File
    {
        public string creation_date = "", name = "", url = "";
    }

    public List<File> files = [];

    public List<GameSnapshot> GetGameSnapshots() =>
    [
        .. files.Select(static file => new GameSnapshot
        {
            storage_type = SnapshotStorageType.Online, creation_date = SystemUtils.DateTimeParse(file.creation_date), name = file.name, path = file.url,
        }),
    ];
}
