/*
 * Waits for a store pack and opens the bundle inside it. Preload starts the routine LoadFromPack,
 * which ends by raising OnLoad. Dispose does not stop that routine but sets isDisposed, which is
 * checked after each wait.
 */
namespace KamoKIDS.AssetDeliveryPackage;

/// <summary>A bundle that the store delivers in a pack of the same name.</summary>
public sealed class AndroidAssetBundleData : IAssetBundleData
{
    private string name = "";
    private AssetPackRequest? request;
    private Bundle? bundle;
    private bool isDisposed;

    public event Action<bool>? OnLoad;

    public Bundle? LoadedBundle => bundle;
    public float DownloadProgress => IsLoaded ? 1 : request?.Progress ?? 0;
    public bool IsLoaded => bundle is not null;

    public void Init(string name) => this.name = name;
    public void Preload() => Routines.Start(LoadFromPack());
    public void CheckIfAvailableLocally(Action<bool>? callback) => callback?.Invoke(AssetPacks.IsDownloaded(name));

    public void Dispose()
    {
        isDisposed = true;
        request = null;
        bundle?.Unload();
        bundle = null;
    }

    private IEnumerator<Wait> LoadFromPack()
    {
        AssetPackRequest arriving = request = AssetPacks.Retrieve(name);
        yield return Wait.For(arriving);
        // Whether the pack is on the device decides, not the outcome of the request; without it
        // the bundle stays null.
        if (!isDisposed && AssetPacks.IsDownloaded(name))
        {
            BundleOperation opening = Bundle.LoadBeside(Bundle.PathOf(name));
            yield return Wait.For(opening);
            if (isDisposed) opening.Bundle?.Unload();
            else bundle = opening.Bundle;
        }
        // Reached after failure or disposal too, and then tells false, so no caller is left
        // waiting.
        OnLoad?.Invoke(IsLoaded);
    }
}
