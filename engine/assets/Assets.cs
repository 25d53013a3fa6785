namespace Engine;

/// <summary>Turns the bytes of a built file into an asset. Called on any thread: what needs the graphics card is done at first use.</summary>
public delegate Asset AssetReader(string path, byte[] data);

/// <summary>Everything the game loads by name from the built content.</summary>
public static class Assets
{
    private sealed class State
    {
        public readonly Dictionary<string, AssetReader> Readers = new()
        {
            [AudioClip.EFFECT_ENDING] = AudioClip.ReadEffect,
            [AudioClip.MUSIC_ENDING] = AudioClip.ReadMusic,
            [SkeletonFile.ENDING] = SkeletonFile.ReadAsset,
        };
        public readonly Dictionary<string, WeakReference<Asset>> Loaded = [];
    }

    private static readonly PerRun<State> state = new();

    /// <summary>The folder with the built content: beside the program, or in the project it was built from.</summary>
    public static string Folder
    {
        get
        {
            for (string? at = AppContext.BaseDirectory; at is not null; at = Path.GetDirectoryName(at))
                if (Path.Combine(at, "content", "built") is var folder && Directory.Exists(folder)) return folder;
            throw new DirectoryNotFoundException("There is no built content. Run: dotnet run --project content/build -- build");
        }
    }

    /// <summary>Says how files with this ending are read, for example <c>.sprites</c>. Each kind of asset does so once a run.</summary>
    public static void Register(string ending, AssetReader reader) => state.Value.Readers[ending] = reader;

    /// <summary>The asset at this path (without ending), or none.</summary>
    public static T? Load<T>(string path) where T : Asset
    {
        State now = state.Value;
        string key = $"{typeof(T).Name}:{path}";
        if (now.Loaded.TryGetValue(key, out WeakReference<Asset>? known) && known.TryGetTarget(out Asset? living) && living.IsAlive) return (T)living;
        foreach ((string ending, AssetReader reader) in now.Readers)
        {
            string file = System.IO.Path.Combine(Folder, path + ending);
            if (!File.Exists(file) || reader(path, File.ReadAllBytes(file)) is not T asset) continue;
            asset.Path = path;
            asset.Name = System.IO.Path.GetFileName(path);
            now.Loaded[key] = new WeakReference<Asset>(asset);
            return asset;
        }
        return null;
    }
}
