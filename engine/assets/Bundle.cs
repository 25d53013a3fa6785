using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Scenes and assets of the built content that are found only while their bundle is loaded; it is unloaded as a whole. Its file lists
/// them under the paths the game asks for. What they are made of lies in the folder of built content, once for everybody.
/// </summary>
public sealed class Bundle
{
    /// <summary>Where the content's own bundles lie, below the built content.</summary>
    public const string FOLDER = "bundles", ENDING = ".bundle";
    private const string MARK = "bundle ";

    private readonly AssetStore store;

    private Bundle(string path)
    {
        string text = File.ReadAllText(path);
        int end = text.IndexOf('\n', StringComparison.Ordinal);
        if (!text.StartsWith(MARK, StringComparison.Ordinal) || end < 0 || !int.TryParse(text.AsSpan(MARK.Length, end - MARK.Length), CultureInfo.InvariantCulture, out int length)) throw new InvalidDataException($"{path} is no bundle");
        if (length != text.Length - end - 1) throw new InvalidDataException($"{path} is cut short");
        Path = path;
        store = AssetStore.InFolder(text[(end + 1)..]);
    }

    public string Path { get; }
    public bool IsLoaded { get; private set; } = true;

    /// <summary>The paths of all its assets, in order. Scenes are not among them.</summary>
    public IEnumerable<string> AssetPaths => store.Entries.Where(static entry => !entry.IsScene).Select(static entry => entry.Path);
    public IEnumerable<string> ScenePaths => store.Entries.Where(static entry => entry.IsScene).Select(static entry => entry.Path);
    /// <summary>The paths of its assets that contain a text, in small or capital letters.</summary>
    public IEnumerable<string> Find(string part) => AssetPaths.Where(path => path.Contains(part, StringComparison.OrdinalIgnoreCase));

    /// <summary>Where a bundle of the built content lies.</summary>
    public static string PathOf(string name) => System.IO.Path.Combine(Assets.Folder, FOLDER, name + ENDING);

    /// <summary>Opens a bundle; none when the file is missing or damaged.</summary>
    public static Bundle? Load(string path)
    {
        Bundle? bundle = Open(path);
        if (bundle is not null) Assets.Add(bundle.store);
        return bundle;
    }

    /// <summary>Opens a bundle beside the running game.</summary>
    public static BundleOperation LoadBeside(string path) => new(MainThread.RunBeside(() => Open(path)), static bundle => Assets.Add(bundle.store));

    /// <summary>The asset with this path or, where only the last part of it is given, with this name.</summary>
    public T? Load<T>(string pathOrName) where T : Asset
    {
        string end = "/" + pathOrName;
        AssetEntry? entry = store.At(pathOrName).FirstOrDefault(Fits) ?? store.Entries.FirstOrDefault(one => one.Path.EndsWith(end, StringComparison.Ordinal) && Fits(one));
        return entry is null ? null : (T?)Assets.Load(entry);

        static bool Fits(AssetEntry entry) => typeof(T).IsAssignableFrom(entry.Type);
    }

    /// <summary>All its assets of a type, in the order of their paths.</summary>
    public List<T> LoadAll<T>() where T : Asset =>
        [.. store.Entries.Where(static entry => !entry.IsScene && typeof(T).IsAssignableFrom(entry.Type)).Select(Assets.Load).OfType<T>()];

    /// <summary>The same, read and decoded beside the running game.</summary>
    public Task<List<T>> LoadAllBeside<T>() where T : Asset => MainThread.RunBeside(LoadAll<T>);

    /// <summary>Closes it. What was loaded from it goes too and counts as none from now on, unless it is to stay.</summary>
    public void Unload(bool withAssets = true)
    {
        if (!IsLoaded) return;
        IsLoaded = false;
        Assets.Remove(store);
        if (withAssets)
            foreach (AssetFile file in store.Entries.Select(static entry => entry.File).Distinct()) file.Release();
    }

    /// <summary>The file of a bundle with this list of assets.</summary>
    internal static byte[] Write(string index) => Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"{MARK}{index.Length}\n{index}"));

    private static Bundle? Open(string path)
    {
        try { return new Bundle(path); }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Exception(exception, path);
            return null;
        }
    }
}

/// <summary>A bundle on its way in.</summary>
public sealed class BundleOperation : IOperation
{
    internal BundleOperation(Task<Bundle?> opening, Action<Bundle> add) => Wait(opening, add);

    public bool IsDone { get; private set; }
    /// <summary>None before it is done, or when the file is missing or damaged.</summary>
    public Bundle? Bundle { get; private set; }
    public event Action<BundleOperation>? Completed;

    private async void Wait(Task<Bundle?> opening, Action<Bundle> add)
    {
        Bundle = await opening;
        if (Bundle is not null) add(Bundle);
        IsDone = true;
        Completed?.Invoke(this);
    }
}
