namespace KamoKIDS.SavedDataManager;

/// <summary>
/// Lets testers keep the whole state of the game under a name, go back to it and share it. What is there now goes only when what
/// takes its place has been found to be whole.
/// </summary>
public static partial class GameSnapshotController
{
    private const string FOLDER_NAME_GAME_SNAPSHOTS = "game_snapshots", CACHE = "cache/";

    /// <summary>News for the tester.</summary>
    public sealed record Message(string text, Message.Type type)
    {
        public enum Type { Info = 0, Success = 1, Warning = 2, Error = 3 }

        public Color GetTextColor() => type switch
        {
            Type.Success => new Color(0, 1, 0),
            Type.Warning => new Color(1, 0.92156863f, 0.015686275f),
            Type.Error => new Color(1, 0, 0),
            _ => Color.White,
        };
    }

    private sealed class State
    {
        public string SessionToken = "";
        public Action? FailedCommunicatingWithServer;
        public Action<Message>? NotAuthenticatedAction, Message;
        public Action<GameSnapshot>? OnSnapshotDeleted;
        public Action? OnSnapshotLoaded;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>Parts of paths below the data folder that belong to the device and not to the game that is played.</summary>
    private static IReadOnlyList<string> files_exclude_paths =>
        [FOLDER_NAME_GAME_SNAPSHOTS, "app_config", SubscriptionFacade.ConfigFileName, CACHE, "GoogleService-Info", "no_backup/", ".DS_Store"];

    public static string snapshots_folder_path => Path.Combine(Device.FilesFolder, FOLDER_NAME_GAME_SNAPSHOTS);

    public static event Action FailedCommunicatingWithServerEvent
    {
        add => state.Value.FailedCommunicatingWithServer += value;
        remove => state.Value.FailedCommunicatingWithServer -= value;
    }

    public static event Action<Message> NotAuthenticatedActionEvent
    {
        add => state.Value.NotAuthenticatedAction += value;
        remove => state.Value.NotAuthenticatedAction -= value;
    }

    public static event Action<Message> MessageEvent
    {
        add => state.Value.Message += value;
        remove => state.Value.Message -= value;
    }

    public static event Action<GameSnapshot> OnSnapshotDeletedEvent
    {
        add => state.Value.OnSnapshotDeleted += value;
        remove => state.Value.OnSnapshotDeleted -= value;
    }

    /// <summary>The store holds another game now.</summary>
    public static event Action OnSnapshotLoadedEvent
    {
        add => state.Value.OnSnapshotLoaded += value;
        remove => state.Value.OnSnapshotLoaded -= value;
    }

    public static void CreateSnapshot(string _name, SnapshotStorageType _type)
    {
        if (!IsName(_name)) Tell($"'{_name}' is no name for a snapshot.", Message.Type.Error);
        else if (_type == SnapshotStorageType.Local) CreateSnapshotLocal(_name);
        else if (_type == SnapshotStorageType.Online) _ = CreateSnapshotOnline(_name);
    }

    public static void Load(GameSnapshot _snapshot)
    {
        if (_snapshot.storage_type == SnapshotStorageType.Local) LoadLocal(_snapshot);
        else _ = LoadOnline(_snapshot);
    }

    public static void RemoveSnapshot(GameSnapshot _snapshot)
    {
        if (_snapshot.storage_type == SnapshotStorageType.Local) RemoveSnapshotLocal(_snapshot);
        else _ = RemoveSnapshotOnline(_snapshot);
    }

    public static async Task<IReadOnlyList<GameSnapshot>> GetSnapshots(SnapshotStorageType _type) =>
        _type == SnapshotStorageType.Local ? GetLocalSnapshots() : await GetOnlineSnapshots();

    /// <summary>Back to a game that nobody has played. The session's own values stay in memory: a first launch needs a new start.</summary>
    public static void ResetSavedData()
    {
        SavedData.Clear();
        foreach (string path in GetCachedFiles()) File.Delete(path);
        RemoveEmptyDirectories(Device.FilesFolder); // an empty one would pass for what was once fetched into it
        Tell("Saved data resetted", Message.Type.Success);
    }

    // ---- on this device

    public static IReadOnlyList<GameSnapshot> GetLocalSnapshots()
    {
        try { return [.. Directory.GetDirectories(snapshots_folder_path).Select(static folder => GetLocalSnapshot(Path.GetFileName(folder))).OfType<GameSnapshot>()]; }
        catch (Exception exception) when (SafeFile.IsTrouble(exception)) { return []; } // nobody has kept one yet
    }

    public static GameSnapshot? GetLocalSnapshot(string _name)
    {
        DirectoryInfo folder = new(Path.Combine(snapshots_folder_path, _name));
        return folder.Exists ? new GameSnapshot { name = _name, path = folder.FullName, creation_date = folder.CreationTime } : null;
    }

    private static void CreateSnapshotLocal(string name)
    {
        string folder = Path.Combine(snapshots_folder_path, name);
        try
        {
            using TemporaryFolder prepared = new();
            string whole = Path.Combine(prepared.Path, "whole");
            SavedData.SaveNow();
            Copy(GetCachedFiles(), Device.FilesFolder, whole);
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
            Directory.CreateDirectory(snapshots_folder_path);
            Directory.Move(whole, folder);
        }
        catch (Exception exception) when (SafeFile.IsTrouble(exception))
        {
            KamoLogger.LogError($"Failed creating snapshot '{name}'. Message: {exception.Message}");
            Tell("Failed creating snapshot. Check console for details.", Message.Type.Error);
        }
    }

    private static void LoadLocal(GameSnapshot snapshot)
    {
        if (!Directory.Exists(snapshot.path))
        {
            string missing = $"Failed loading '{snapshot.name}' snapshot. Path doesn't exist.";
            KamoLogger.LogWarning(missing);
            Tell(missing, Message.Type.Warning);
            return;
        }
        if (TakeOver(snapshot, Fill)) Tell($"Loaded '{snapshot.name}'", Message.Type.Success);

        bool Fill(string into)
        {
            Copy(Directory.EnumerateFiles(snapshot.path, "*", SearchOption.AllDirectories), snapshot.path, into);
            return true;
        }
    }

    private static void RemoveSnapshotLocal(GameSnapshot snapshot)
    {
        try
        {
            Directory.Delete(snapshot.path, recursive: true);
            state.Value.OnSnapshotDeleted?.Invoke(snapshot);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KamoLogger.Log($"GameSnapshotController:RemoveSnapshot, Failed removing snapshot directory. Reason: {exception.Message}");
            Tell("Failed removing snapshot directory. Check console for details.", Message.Type.Error);
        }
    }

    /// <summary>All files of the game that is played.</summary>
    private static List<string> GetCachedFiles() =>
    [
        .. Directory.EnumerateFiles(Device.FilesFolder, "*", SearchOption.AllDirectories).Where(static path =>
        {
            string below = Path.GetRelativePath(Device.FilesFolder, path).Replace('\\', '/');
            return !files_exclude_paths.Any(part => below.Contains(part, StringComparison.Ordinal));
        }),
    ];

    private static void RemoveEmptyDirectories(string root)
    {
        foreach (string folder in Directory.GetDirectories(root))
        {
            RemoveEmptyDirectories(folder);
            if (!Directory.EnumerateFileSystemEntries(folder).Any()) Directory.Delete(folder);
        }
    }

    private static void Copy(IEnumerable<string> files, string from, string to, bool isMoved = false)
    {
        foreach (string file in files)
        {
            string target = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            if (isMoved) File.Move(file, target, overwrite: true);
            else File.Copy(file, target, overwrite: true);
        }
    }

    /// <summary>Puts another game in the place of the present one, if it can be played. Otherwise the tester is told.</summary>
    /// <param name="fill">Brings that game into a folder; false when it cannot.</param>
    private static bool TakeOver(GameSnapshot snapshot, Func<string, bool> fill)
    {
        try
        {
            using TemporaryFolder prepared = new();
            if (fill(prepared.Path) && SavedData.IsIn(prepared.Path))
            {
                ResetSavedData();
                Copy(Directory.GetFiles(prepared.Path, "*", SearchOption.AllDirectories), prepared.Path, Device.FilesFolder, isMoved: true); // needs no more room on the disk
                SavedData.Init(true);
                state.Value.OnSnapshotLoaded?.Invoke();
                return true;
            }
        }
        catch (Exception exception) when (SafeFile.IsTrouble(exception)) { KamoLogger.LogError($"Failed loading snapshot '{snapshot.name}'. Message: {exception.Message}"); }
        Tell($"Failed to load '{snapshot.name}'", Message.Type.Error);
        return false;
    }

    /// <summary>Beside the game that is played, until it is disposed of.</summary>
    private sealed class TemporaryFolder : IDisposable
    {
        public string Path { get; } = Directory.CreateDirectory(System.IO.Path.Combine(Device.FilesFolder, CACHE, "snapshot-" + Convert.ToHexString(Chance.Secret(8)))).FullName;

        public void Dispose() => Directory.Delete(Path, recursive: true);
    }

    /// <summary>A name leads nowhere else.</summary>
    private static bool IsName(string name) => name.Trim() is not ("" or "." or "..") && name.IndexOfAny([.. Path.GetInvalidFileNameChars(), '\\']) < 0;

    private static void Tell(string text, Message.Type type) => state.Value.Message?.Invoke(new Message(text, type));
}
