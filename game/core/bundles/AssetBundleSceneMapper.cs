/// <summary>Says which bundles are always there, and which ones a scene needs besides.</summary>
public sealed class AssetBundleSceneMapper : Asset
{
    /// <summary>The bundles of one scene.</summary>
    public sealed class SceneAssetBundles
    {
        public Scenes scene;
        public List<AssetBundleType> usedBundles = [], christmasEventBundles = [];

        public Scenes Scene => scene;
        public List<AssetBundleType> UsedBundles => ChristmasEventDataManager.Instance.IsChristmasEventEnabled ? [.. usedBundles, .. christmasEventBundles] : usedBundles;
    }

    public List<AssetBundleType> alwaysLoadedBundles = [];
    public List<SceneAssetBundles> assetBundleUsageData = [];

    private IReadOnlyDictionary<Scenes, SceneAssetBundles>? usageMap;

    public List<AssetBundleType> AlwaysLoadedBundles => alwaysLoadedBundles;
    public IReadOnlyDictionary<Scenes, SceneAssetBundles> UsageMap => usageMap ??= assetBundleUsageData.ToDictionary(static usage => usage.scene);
}
