/// <summary>Waits for the bundles of its scene.</summary>
public interface IAssetBundleLoader
{
    void OnBundlesLoaded(bool success);
}
