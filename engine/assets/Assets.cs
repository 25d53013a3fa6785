namespace Engine;

/// <summary>
/// Everything the game loads by name from the built content. Assets are held weakly: what nobody refers to goes when
/// <see cref="ReleaseUnused"/> is asked for.
/// </summary>
public static class Assets
{
    private sealed class State
    {
        public readonly Lock Gate = new();
        public readonly List<AssetStore> Bundles = [];
        public readonly Dictionary<string, Asset> Given = [];
        public readonly List<(WeakReference<Asset> Owner, IDisposable Held)> Held = [];
        public AssetStore? Folder;
        public bool IsCovered, IsOwed;
    }

    private static readonly PerRun<State> state = new();
    private static readonly string[] needed = [".scene", ".template", ".data"];

    /// <summary>The folder with the built content: beside the program, or in the project it was built from.</summary>
    public static string Folder => FindFolder() ?? throw new DirectoryNotFoundException(Missing);
    internal static bool HasFolder => FindFolder() is not null;

    /// <summary>What to do about it when there is no built content, for whoever builds the game or got it without. None when there is some.</summary>
    internal static string? Missing => HasFolder ? null
        : FindAbove("build") is not null ? "There is no built content. Run: dotnet run --project content/build -- build"
        : "The game's pictures and sounds are missing: copy its whole folder, with everything in it.";

    /// <summary>A folder without its list of assets was copied or built in part.</summary>
    private static string? FindFolder() => Run.Options.ContentFolder ?? Path.GetDirectoryName(FindAbove($"built/{INDEX}"));

    private static string? FindAbove(string name)
    {
        for (string? at = AppContext.BaseDirectory; at is not null; at = Path.GetDirectoryName(at))
            if (Path.Combine(at, "content", name) is var place && Path.Exists(place)) return place;
        return null;
    }

    /// <summary>The asset at this path, or none.</summary>
    public static T? Load<T>(string path) where T : Asset => (T?)Load(typeof(T), path);

    public static Asset? Load(Type type, string path)
    {
        if (state.Value.Given.TryGetValue(path, out Asset? given) && type.IsInstanceOfType(given) && given.IsAlive) return given;
        foreach (AssetStore store in Stores)
            foreach (AssetEntry entry in store.At(path))
                if (type.IsAssignableFrom(entry.Type)) return Load(entry);
        return null;
    }

    /// <summary>Everything of a type whose path begins with this folder, in the order of the paths.</summary>
    public static List<T> LoadAll<T>(string folder) where T : Asset
    {
        string start = folder.Length == 0 || folder.EndsWith('/') ? folder : folder + "/";
        return [.. Stores.SelectMany(static store => store.Entries)
            .Where(entry => entry.Path.StartsWith(start, StringComparison.Ordinal) && typeof(T).IsAssignableFrom(entry.Type))
            .OrderBy(static entry => entry.Path, StringComparer.Ordinal).Select(Load).OfType<T>()];
    }

    /// <summary>The paths of everything of a type, without loading it.</summary>
    public static IEnumerable<string> PathsOf<T>() where T : Asset => Stores.SelectMany(static store => store.Entries)
        .Where(static entry => typeof(T).IsAssignableFrom(entry.Type)).Select(static entry => entry.Path);

    /// <summary>Reads and decodes beside the running game.</summary>
    public static Task<T?> LoadBeside<T>(string path) where T : Asset => MainThread.RunBeside(() => Load<T>(path));

    /// <summary>An asset made by code takes its place at a path for this run, before what the content has there.</summary>
    public static void Give(string path, Asset asset)
    {
        asset.Path = path;
        asset.Name = path[(path.LastIndexOf('/') + 1)..];
        state.Value.Given[path] = asset;
    }

    internal static Asset? Load(AssetEntry entry)
    {
        try { return entry.File.Load(entry.Path, entry.Type); }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException or ObjectDisposedException)
        {
            string name = entry.File.Name, trouble = exception is FileNotFoundException or DirectoryNotFoundException ? "is missing" : $"cannot be read ({exception.Message})";
            Log.Error($"{name} {trouble}: install the game again, or build its content anew");
            // Without a picture or a sound the game goes on; without a scene or a table somebody would wait for ever.
            if (Array.Exists(needed, ending => name.EndsWith(ending, StringComparison.Ordinal))) GameLoop.Quit(hasFailed: true);
            return null;
        }
    }

    /// <summary>Bundles come first: what they bring may be newer.</summary>
    internal static IEnumerable<AssetStore> Stores
    {
        get
        {
            State now = state.Value;
            lock (now.Gate)
            {
                now.Folder ??= OpenFolder();
                return [.. now.Bundles, now.Folder];
            }
        }
    }

    /// <summary>The bytes of a built file from which something was loaded before. On any thread.</summary>
    internal static byte[] ReadAgain(string file) => Stores.First(store => store.Files.ContainsKey(file)).Read(file);

    internal static void Add(AssetStore bundle)
    {
        lock (state.Value.Gate) state.Value.Bundles.Insert(0, bundle);
    }

    internal static void Remove(AssetStore bundle)
    {
        lock (state.Value.Gate) state.Value.Bundles.Remove(bundle);
    }

    private static AssetStore OpenFolder()
    {
        string index = Path.Combine(Folder, INDEX);
        return AssetStore.InFolder(File.Exists(index) ? File.ReadAllText(index) : "");
    }

    /// <summary>Takes in the folder as it is now. The answer are the files that were in use and are new.</summary>
    internal static IReadOnlyList<string> Renew()
    {
        State now = state.Value;
        lock (now.Gate)
        {
            AssetStore before = now.Folder ?? OpenFolder();
            now.Folder = OpenFolder();
            foreach ((string name, AssetFile file) in now.Folder.Files)
                if (before.Files.TryGetValue(name, out AssetFile? old) && !old.IsOutdated) file.TakeOver(old);
            return [.. before.Files.Values.Where(static file => file.IsOutdated).Select(static file => file.Name)];
        }
    }

    /// <summary>The list of all assets in the built folder.</summary>
    internal const string INDEX = "index";

    // ---- letting go

    /// <summary>Nobody sees the game now: a longer frame does no harm.</summary>
    public static bool IsScreenCovered
    {
        get => state.Value.IsCovered;
        set
        {
            state.Value.IsCovered = value;
            if (value && state.Value.IsOwed) _ = Collect();
        }
    }

    /// <summary>
    /// Lets go of every asset that nothing refers to. While the player watches it only makes a note of it and keeps the promise
    /// as soon as a cover is up. What moves on the cover goes on moving meanwhile.
    /// </summary>
    public static IOperation ReleaseUnused()
    {
        if (state.Value.IsCovered) return new Release(Collect());
        state.Value.IsOwed = true;
        return new Release(Task.CompletedTask);
    }

    /// <summary>What an asset holds outside the managed memory goes when nothing refers to the asset any more.</summary>
    internal static void Hold(Asset owner, IDisposable held)
    {
        lock (state.Value.Gate) state.Value.Held.Add((new WeakReference<Asset>(owner), held));
    }

    private static async Task Collect()
    {
        State now = state.Value;
        now.IsOwed = false;
        await MainThread.NextFrame(); // until then, lists of who steps, touches and is seen still hold those who have just gone
        if (Run.Options.IsStepped) GC.Collect();
        else await MainThread.RunBeside(CollectBeside);
        lock (now.Gate)
        {
            foreach ((WeakReference<Asset> owner, IDisposable held) in now.Held)
                if (!owner.TryGetTarget(out _)) held.Dispose();
            now.Held.RemoveAll(static entry => !entry.Owner.TryGetTarget(out Asset? owner) || owner.IsDestroyed);
        }
    }

    /// <summary>The collector does most of its work while everybody else goes on, and tells only by its reports when it has finished.</summary>
    [OutsideGame]
    private static void CollectBeside()
    {
        const int MOST = 2000, STEP = 2; // milliseconds
        long before = LastReport();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        for (int waited = 0; waited < MOST && LastReport() == before; waited += STEP) Thread.Sleep(STEP);

        static long LastReport() => Math.Max(GC.GetGCMemoryInfo(GCKind.Background).Index, GC.GetGCMemoryInfo(GCKind.FullBlocking).Index);
    }

    private sealed class Release(Task work) : IOperation
    {
        private readonly long asked = Clock.Frame;
        public bool IsDone => Clock.Frame > asked && work.IsCompleted;
    }
}
