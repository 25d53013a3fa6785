/*
 * Copies a bundle shipped with the program into a file and loads it from there. Init must come
 * before Preload: it sets the path and starts the copy when the saved version differs from the
 * running one. Preload loads at once or, during a copy, waits for OnFileCached; OnLoad then tells
 * the result.
 */
namespace KamoKIDS.AssetDeliveryPackage;

/// <summary>A bundle that came with the program and is copied into its data folder, once for each version of the program.</summary>
public sealed class AmazonStreamingAssetsBundleData : IAssetBundleData
{
    private string name = "", bundlePath = "";
    private Bundle? bundle;
    private bool cacheInProgress, isDisposed;

    public event Action<bool>? OnLoad;
    private event Action? OnFileCached;

    public Bundle? LoadedBundle => bundle;
    public float DownloadProgress => IsLoaded ? 1 : 0;
    public bool IsLoaded => bundle is not null;

    public void Init(string name)
    {
        this.name = name;
        bundlePath = Path.Combine(Device.FilesFolder, "AssetBundles", name);
        TryUpdateBundleCache();
    }

    public void Preload()
    {
        if (cacheInProgress) OnFileCached += Load;
        else Load();
    }

    public void CheckIfAvailableLocally(Action<bool>? callback) => callback?.Invoke(File.Exists(bundlePath));

    public void Dispose()
    {
        isDisposed = true;
        bundle?.Unload();
        bundle = null;
    }

    /// <summary>
    /// A bundle that arrives after Dispose is unloaded here, since no field will hold it. OnLoad is
    /// still raised, with false, so that a waiting caller gets its answer.
    /// </summary>
    private void Load() => Bundle.LoadBeside(bundlePath).Completed += opening =>
    {
        if (isDisposed) opening.Bundle?.Unload();
        else bundle = opening.Bundle;
        OnLoad?.Invoke(IsLoaded);
    };

    private async void TryUpdateBundleCache()
    {
        string key = $"asset_delivery_{name}_version";
        // With 1.0 saved and 1.1 running, the copy is made again. When both match, this returns
        // with cacheInProgress still false, so Preload loads directly.
        if (SavedData.GetString(key, "") == Device.AppVersion) return;
        cacheInProgress = true;
        WebCall copying = await WebCall.Get(WebCall.BuiltIn($"{Bundle.FOLDER}/{name}{Bundle.ENDING}")).Send();
        string failure = copying.Error;
        if (copying.Result == WebResult.Success)
        {
            try
            {
                await MainThread.RunBeside(() => SafeFile.Write(bundlePath, copying.Bytes));
                // Saved only after the write succeeded, so a failed copy is tried again at the
                // next Init.
                SavedData.SetString(key, Device.AppVersion);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { failure = exception.Message; }
        }
        if (failure.Length > 0) KamoLogger.LogError($"AssetDelivery: Failed to cache '{name}' bundle\n{failure}");
        cacheInProgress = false;
        OnFileCached?.Invoke(); // an older copy is better than none
    }
}
