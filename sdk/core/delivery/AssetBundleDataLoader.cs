namespace KamoKIDS.AssetDeliveryPackage;

/// <summary>One store's way of delivering bundles.</summary>
public interface IAssetDeliveryImplementation
{
    void PreloadAsset(string _name, Action<bool>? onLoaded);
    void GetAssetBundle(string _name, Action<Bundle?>? onLoaded);
    void UnloadAsset(string _name);
    bool IsLoading(string _name);
    float GetDownloadProgress(string _name);
    void CheckIfAvailableLocally(string _name, Action<bool>? callback);
}

/// <summary>A bundle on its way from the store, or arrived.</summary>
public interface IAssetBundleData
{
    /// <summary>Told once for each <see cref="Preload"/>: whether the bundle is there.</summary>
    event Action<bool> OnLoad;
    Bundle? LoadedBundle { get; }
    float DownloadProgress { get; }
    bool IsLoaded { get; }
    void Init(string name);
    void Preload();
    void Dispose();
    void CheckIfAvailableLocally(Action<bool>? callback);
}

/// <summary>Keeps one record for each bundle, so that everybody who asks for it waits for the same load.</summary>
public class AssetBundleDataLoader<T> : IAssetDeliveryImplementation where T : class, IAssetBundleData, new()
{
    private readonly Dictionary<string, T> bundles = [];

    public virtual void PreloadAsset(string _name, Action<bool>? onLoaded)
    {
        if (bundles.TryGetValue(_name, out T? bundle))
        {
            if (bundle.IsLoaded) onLoaded?.Invoke(true);
            else bundle.OnLoad += Complete;
            return;
        }
        bundle = new T();
        bundle.Init(_name);
        bundles.Add(_name, bundle);
        bundle.OnLoad += Complete;
        bundle.Preload();

        void Complete(bool success)
        {
            bundle.OnLoad -= Complete;
            // The next request starts afresh. Somebody may have begun one already.
            if (!success && bundles.TryGetValue(_name, out T? known) && ReferenceEquals(known, bundle)) UnloadAsset(_name);
            onLoaded?.Invoke(success);
        }
    }

    public virtual void GetAssetBundle(string _name, Action<Bundle?>? onLoaded)
    {
        if (string.IsNullOrEmpty(_name)) return;
        PreloadAsset(_name, success => onLoaded?.Invoke(success ? bundles.GetValueOrDefault(_name)?.LoadedBundle : null));
    }

    public virtual void UnloadAsset(string _name)
    {
        if (bundles.Remove(_name, out T? bundle)) bundle.Dispose();
    }

    public virtual bool IsLoading(string _name) => bundles.TryGetValue(_name, out T? bundle) && !bundle.IsLoaded;

    public virtual float GetDownloadProgress(string _name) => bundles.GetValueOrDefault(_name)?.DownloadProgress ?? 0;

    public virtual void CheckIfAvailableLocally(string _name, Action<bool>? callback)
    {
        if (bundles.TryGetValue(_name, out T? bundle))
        {
            callback?.Invoke(bundle.IsLoaded);
            return;
        }
        T asked = new();
        asked.Init(_name);
        asked.CheckIfAvailableLocally(callback);
    }
}
