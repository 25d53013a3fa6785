/*
 * Requests bundles by their enum names and keeps those that arrive in one dictionary, from which
 * all asset lookups are served. On waking it requests the permanent bundles; when the last has
 * answered, InitComplete is set and onInitComplete raised. Until then every lookup gives nothing,
 * even from a bundle that has already come. Scenes request their further bundles through
 * LoadBundlesForScene and should look things up only after its callback, which tells whether all
 * of them came.
 */
using KamoKIDS.AssetDeliveryPackage;
using Utility;

/// <summary>Keeps the bundles with music, clothes and make-up, and finds things in them. The permanent ones start loading as soon as it exists.</summary>
public sealed class AssetBundleLoader : Singleton<AssetBundleLoader>
{
    public AssetBundleSceneMapper assetBundleMap = null!;

    /// <summary>
    /// Holds only bundles that came. One that failed has no entry, so a later request tries it
    /// again.
    /// </summary>
    private readonly Dictionary<AssetBundleType, Bundle> loadedBundles = [];
    private double begun;

    /// <summary>Raised once, when every permanent bundle has come or turned out not to come.</summary>
    [NotData] public Action? onInitComplete;

    public bool InitComplete { get; private set; }
    /// <summary>
    /// A scene whose name is no member of Scenes counts as None.
    /// </summary>
    public Scenes ActiveScene => Enum.TryParse(SceneTree.Active.Name, out Scenes active) ? active : Scenes.None;

    protected override void ValidAwake()
    {
        Object.SurviveScenes();
        begun = Clock.RealTime;
        LoadAll(assetBundleMap.AlwaysLoadedBundles, CompleteInit);
    }

    /// <param name="_onComplete">Hears whether the bundle is there; inside the call if it was already.</param>
    public void LoadAssetBundle(AssetBundleType _bundleName, Action<bool>? _onComplete)
    {
        if (loadedBundles.ContainsKey(_bundleName))
        {
            _onComplete?.Invoke(true);
            return;
        }
        // A second request made before the first has answered also gets here; TryAdd then keeps
        // the bundle that came first.
        AssetDelivery.GetAssetBundle(_bundleName.ToString(), bundle =>
        {
            if (bundle is not null) loadedBundles.TryAdd(_bundleName, bundle);
            else Log.Error($"Failed to load {_bundleName} bundle");
            _onComplete?.Invoke(bundle is not null);
        });
    }

    public static void LoadBundlesForScene(IAssetBundleLoader loader) => Instance!.LoadBundlesForScene(loader.OnBundlesLoaded);

    /// <summary>What the active scene uses.</summary>
    public void LoadBundlesForScene(Action<bool>? _onComplete) =>
        LoadAll(assetBundleMap.UsageMap.GetValueOrDefault(ActiveScene)?.UsedBundles ?? [], success => _onComplete?.Invoke(success));

    /// <summary>Permanent ones stay.</summary>
    public void UnloadAssetBundle(AssetBundleType _bundleName)
    {
        // The permanent check stands first, so such a bundle is not taken out of the dictionary.
        // Remove is false for one that is not loaded, and then nothing is released.
        if (assetBundleMap.AlwaysLoadedBundles.Contains(_bundleName) || !loadedBundles.Remove(_bundleName)) return;
        AssetDelivery.UnloadAsset(_bundleName.ToString());
    }

    public void TryUnloadAllBundles()
    {
        // Walks a copy of the keys, because each call may take an entry out of the dictionary.
        foreach (AssetBundleType bundle in loadedBundles.Keys.ToArray()) UnloadAssetBundle(bundle);
    }

    public T? LoadAssetFromBundle<T>(string _assetName, AssetBundleType _bundle) where T : Asset
    {
        if (Find(_bundle) is not { } bundle) return null;
        T? asset = bundle.Load<T>(_assetName);
        if (!asset.IsAlive) Log.Warning($"Asset {_assetName} not found in {_bundle}");
        return asset;
    }

    public List<T>? LoadAllAssetsFromBundle<T>(AssetBundleType _bundle) where T : Asset => Find(_bundle)?.LoadAll<T>();

    /// <summary>Reads all of a type beside the running game.</summary>
    public Task<List<T>> LoadAllBeside<T>(AssetBundleType _bundle) where T : Asset => Find(_bundle)?.LoadAllBeside<T>() ?? Task.FromResult<List<T>>([]);

    /// <summary>Those whose path contains a text, in small or capital letters.</summary>
    public List<T>? LoadAssetsContainingTextFromBundle<T>(AssetBundleType _bundle, string _searchText) where T : Asset =>
        Find(_bundle) is { } bundle ? [.. bundle.Find(_searchText).Select(bundle.Load<T>).OfType<T>()] : null;

    private static void LoadAll(IReadOnlyList<AssetBundleType> bundles, Action<bool> onComplete)
    {
        // Counts all bundles before the first request, since an answer may come inside the call.
        // With three bundles, two of them loaded, it goes from 3 to 1 at once, and onComplete
        // waits for the third.
        int left = bundles.Count;
        bool success = true;
        // With an empty list no answer would ever count down to 0, so success is reported here.
        if (left == 0) onComplete(true);
        foreach (AssetBundleType bundle in bundles)
            Instance!.LoadAssetBundle(bundle, isLoaded =>
            {
                // One failure makes the whole result false, but the others are still waited for.
                success &= isLoaded;
                if (--left == 0) onComplete(success);
            });
    }

    private void CompleteInit(bool success)
    {
        // Set before the event is raised, so that listeners can already look up assets. A failed
        // bundle does not hold this back.
        InitComplete = true;
        int took = (int)((Clock.RealTime - begun) * 1000);
        onInitComplete?.Invoke();
        Log.Info($"Default bundle loading took {took} ms");
    }

    private Bundle? Find(AssetBundleType name)
    {
        if (!InitComplete) Log.Warning("Tried loading bundle asset before loader init (ignore if using device simulator android device)");
        else if (loadedBundles.TryGetValue(name, out Bundle? bundle)) return bundle;
        else Log.Error($"Bundle {name} is not loaded or does not exist.");
        return null;
    }
}
