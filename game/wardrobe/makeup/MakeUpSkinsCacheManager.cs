/// <summary>The skins of make-up.</summary>
public sealed class MakeUpSkinsCacheManager : ItemSkinsCacheManagerBase<MakeUpType>
{
    /// <summary>
    /// One manager is kept here for the run, and MakeUpSkinsManager reaches it as its CacheManager.
    /// </summary>
    private static readonly PerRun<MakeUpSkinsCacheManager> instance = new();

    public static MakeUpSkinsCacheManager Instance => instance.Value;

    protected override bool AllowToRemoveWithSameName => true;
}
