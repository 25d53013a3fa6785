/*
 * Opens an asset bundle from a local file in one blocking step: Init fixes the path, Preload loads
 * and reports, and Dispose unloads.
 */
namespace KamoKIDS.AssetDeliveryPackage;

/// <summary>A bundle that lies beside the program and is opened inside the call.</summary>
public sealed class StreamingAssetsBundleData : IAssetBundleData
{
    private string bundlePath = "";
    private Bundle? bundle;

    public event Action<bool>? OnLoad;

    public Bundle? LoadedBundle => bundle;
    public float DownloadProgress => IsLoaded ? 1 : 0;
    public bool IsLoaded => bundle is not null;

    public void Init(string name) => bundlePath = Bundle.PathOf(name);

    public void Preload()
    {
        bundle = Bundle.Load(bundlePath);
        // The event fires before Preload returns, so listeners must be attached earlier; a load
        // that gave null is reported as false.
        OnLoad?.Invoke(IsLoaded);
    }

    public void CheckIfAvailableLocally(Action<bool>? callback) => callback?.Invoke(File.Exists(bundlePath));

    public void Dispose()
    {
        bundle?.Unload();
        bundle = null;
    }
}
