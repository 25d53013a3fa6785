namespace Engine;

/// <summary>Assets that the game can find, and the built files in which they are: those that are always there, or those of a bundle.</summary>
internal sealed class AssetStore
{
    private readonly string folder;
    private readonly ILookup<string, AssetEntry> byPath;
    private readonly Dictionary<string, AssetFile> files = [];

    /// <param name="index">A line for each asset: its type, its path, and the file in which it is.</param>
    private AssetStore(string index, string folder)
    {
        this.folder = folder;
        List<AssetEntry> entries = [];
        foreach (ReadOnlySpan<char> line in index.AsSpan().EnumerateLines())
        {
            if (line.IsEmpty) continue;
            int first = line.IndexOf('\t'), second = line.LastIndexOf('\t');
            string name = line[(second + 1)..].ToString();
            if (!files.TryGetValue(name, out AssetFile? file)) files.Add(name, file = new AssetFile(this, name));
            entries.Add(new AssetEntry(line[..first].ToString(), line[(first + 1)..second].ToString(), file));
        }
        Entries = entries;
        byPath = entries.ToLookup(static entry => entry.Path);
    }

    public IReadOnlyDictionary<string, AssetFile> Files => files;
    /// <summary>In the order of their paths.</summary>
    public IReadOnlyList<AssetEntry> Entries { get; }

    /// <summary>Some of the files in the folder of built content.</summary>
    public static AssetStore InFolder(string index) => new(index, Assets.Folder);

    public IEnumerable<AssetEntry> At(string path) => byPath[path];
    public byte[] Read(string file) => File.ReadAllBytes(PathOf(file));
    public string PathOf(string file) => Path.Combine(folder, file);
}

/// <summary>An asset that could be loaded.</summary>
internal sealed class AssetEntry(string typeName, string path, AssetFile file)
{
    private Type? type;

    public string Path => path;
    public AssetFile File => file;
    public bool IsScene => file.Name.EndsWith(".scene", StringComparison.Ordinal);
    /// <summary>Its type; plain <see cref="Asset"/> when the program no longer has that.</summary>
    public Type Type => type ??= Type.GetType(typeName) ?? typeof(Asset);
}

/// <summary>A built file. What was read from it is remembered for as long as somebody uses it.</summary>
internal sealed class AssetFile(AssetStore store, string name)
{
    private readonly WeakReference<Asset> living = new(null!);
    private DateTime written;
    private bool isLoading;

    public string Name => name;

    public Asset Load(string path, Type type)
    {
        lock (living)
        {
            if (!living.TryGetTarget(out Asset? whole) || !whole.IsAlive)
            {
                if (isLoading) throw new InvalidDataException("it refers to itself, directly or through others");
                isLoading = true;
                written = Written;
                try { living.SetTarget(whole = AssetReaders.Read(name, () => store.Read(name))); }
                catch (Exception damage) when (damage is not (IOException or InvalidDataException or UnauthorizedAccessException)) { throw new InvalidDataException(damage.Message, damage); }
                finally { isLoading = false; }
            }
            if (whole.Parts?.TryGetValue(path, out Asset? part) == true && type.IsInstanceOfType(part)) return part;
            return whole.Path == path ? whole : throw new InvalidDataException($"{name} has no {path} any more: run the content build");
        }
    }

    /// <summary>Releases everything that was read from it.</summary>
    public void Release()
    {
        if (!living.TryGetTarget(out Asset? whole)) return;
        if (whole.Parts is not null)
            foreach (Asset part in whole.Parts.Values) part.Release();
        whole.Release();
    }

    /// <summary>It was read, and has been written anew since.</summary>
    public bool IsOutdated => written != default && written != Written;

    /// <summary>Keeps what was read from the same file before its list was renewed.</summary>
    public void TakeOver(AssetFile before)
    {
        written = before.written;
        if (before.living.TryGetTarget(out Asset? whole)) living.SetTarget(whole);
    }

    private DateTime Written => File.Exists(store.PathOf(name)) ? File.GetLastWriteTimeUtc(store.PathOf(name)) : default;
}
