namespace Engine;

/// <summary>Takes rebuilt content into the running game: whoever works on a scene or a picture sees it as soon as it is saved and built.</summary>
internal sealed class LiveContent : IDisposable
{
    private readonly FileSystemWatcher watcher;

    private LiveContent(string folder)
    {
        watcher = new FileSystemWatcher(folder, Assets.INDEX);
        watcher.Renamed += static (_, _) => MainThread.Post(TakeIn); // the build puts a finished list in its place
        watcher.EnableRaisingEvents = true;
    }

    /// <summary>Follows the builds of the project that the program was started from; a program on its own has none.</summary>
    public static LiveContent? Follow()
    {
        string? folder = Assets.HasFolder ? Assets.Folder : null;
        try { return folder is not null && Directory.Exists(Path.Combine(folder, "..", "build")) ? new LiveContent(folder) : null; }
        catch (IOException exception) // a system watches only so many folders
        {
            Log.Warning($"New content is seen at the next start: {exception.Message}");
            return null;
        }
    }

    /// <summary>Loads the scenes again if something that was read has changed.</summary>
    public static void TakeIn()
    {
        IReadOnlyList<string> changed = Assets.Renew();
        if (changed.Count == 0 || SceneTree.Active == SceneTree.Lasting) return;
        Log.Info($"New content: {string.Join(", ", changed)}");
        Scene first = SceneTree.Active;
        Scene[] others = [.. SceneTree.Scenes.Skip(1).Where(scene => scene != first)];
        SceneLoader.Load(first.Name);
        foreach (Scene other in others) SceneLoader.LoadAdditive(other.Name);
    }

    public void Dispose() => watcher.Dispose();
}
