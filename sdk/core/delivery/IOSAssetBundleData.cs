namespace KamoKIDS.AssetDeliveryPackage;

/// <summary>A bundle that came with the program, opened when it is first used. Others would be resources on demand, which a desktop does not have.</summary>
public sealed class IOSAssetBundleData : IAssetBundleData
{
    private string name = "", installTimeAsset = "";
    private Bundle? bundle;
    private bool loaded;

    public event Action<bool>? OnLoad;

    public Bundle? LoadedBundle => bundle ??= loaded ? Bundle.Load(installTimeAsset) : null;
    public float DownloadProgress => loaded ? 1 : 0;
    public bool IsLoaded => loaded;

    public void Init(string name) => (this.name, installTimeAsset) = (name, Bundle.PathOf(name));

    public void Preload()
    {
        loaded = File.Exists(installTimeAsset);
        if (!loaded) KamoLogger.LogError($"Could not load on demand asset bundle\n{name} did not come with the program");
        OnLoad?.Invoke(loaded);
    }

    public void CheckIfAvailableLocally(Action<bool>? callback) => callback?.Invoke(File.Exists(installTimeAsset));

    public void Dispose()
    {
        bundle?.Unload();
        bundle = null;
        loaded = false;
    }
}
