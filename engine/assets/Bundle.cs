using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// A file that holds scenes and assets under the paths the game asks for. While it is loaded they are found like everything else;
/// it is unloaded as a whole.
/// </summary>
public sealed class Bundle
{
    /// <summary>Where the content's own bundles lie, below the built content.</summary>
    public const string FOLDER = "bundles", ENDING = ".bundle";
    private const int MARK = 0x31425743; // CWB1

    private readonly SafeFileHandle handle;
    private readonly Dictionary<string, (long Start, int Length)> files = [];
    private readonly AssetStore store;

    private Bundle(string path)
    {
        handle = File.OpenHandle(path, options: FileOptions.RandomAccess);
        try
        {
            byte[] start = Read(0, sizeof(int) * 2);
            if (BitConverter.ToInt32(start) != MARK) throw new InvalidDataException($"{path} is no bundle");
            int length = BitConverter.ToInt32(start, sizeof(int));
            using BinaryReader table = new(new MemoryStream(Read(start.Length, length)), Encoding.UTF8);
            string index = table.ReadString();
            long at = start.Length + length;
            for (int count = table.ReadInt32(); count > 0; count--)
            {
                string name = table.ReadString();
                int size = table.ReadInt32();
                files.Add(name, (at, size));
                at += size;
            }
            if (at > RandomAccess.GetLength(handle)) throw new InvalidDataException($"{path} is cut short");
            Path = path;
            store = new AssetStore(index, name => Read(files[name].Start, files[name].Length)) { Locate = name => files.TryGetValue(name, out (long Start, int) file) ? (path, file.Start) : null };
        }
        catch
        {
            handle.Dispose();
            throw;
        }
    }

    public string Path { get; }
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);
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
        handle.Dispose();
    }

    /// <summary>Writes a bundle: the list of its assets, then its files one after another.</summary>
    internal static byte[] Write(string index, IReadOnlyList<(string Name, byte[] Data)> files)
    {
        using MemoryStream table = new(), whole = new();
        using (BinaryWriter to = new(table, Encoding.UTF8, leaveOpen: true))
        {
            to.Write(index);
            to.Write(files.Count);
            foreach ((string name, byte[] data) in files)
            {
                to.Write(name);
                to.Write(data.Length);
            }
        }
        whole.Write(BitConverter.GetBytes(MARK));
        whole.Write(BitConverter.GetBytes((int)table.Length));
        table.WriteTo(whole);
        foreach ((_, byte[] data) in files) whole.Write(data);
        return whole.ToArray();
    }

    private static Bundle? Open(string path)
    {
        try { return new Bundle(path); }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Exception(exception, path);
            return null;
        }
    }

    private byte[] Read(long from, int length)
    {
        if (length < 0 || from + length > RandomAccess.GetLength(handle)) throw new InvalidDataException("a bundle is cut short");
        byte[] bytes = new byte[length];
        for (int done = 0; done < length;) done += RandomAccess.Read(handle, bytes.AsSpan(done), from + done);
        return bytes;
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
