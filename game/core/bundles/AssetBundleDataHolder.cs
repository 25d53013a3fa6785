/// <summary>Keeps what was read from the scenes' bundles until the scene that needs it has started.</summary>
public sealed class AssetBundleDataHolder : GenericComponentSingleton<AssetBundleDataHolder>
{
    public RunnerLevelGeneratorDataSO? RunnerData { get; private set; }
    public JumperPresetData? JumperNormalPresetData { get; private set; }
    public JumperPresetData? JumperPortalPresetData { get; private set; }
    public MainRoomAssetBundleSO? MainRoomAssetBundleSO { get; private set; }

    public void SetRunnerData(RunnerLevelGeneratorDataSO? data) => RunnerData = data;
    public void SetMainRoomRoomData(MainRoomAssetBundleSO? data) => MainRoomAssetBundleSO = data;

    public void SetJumperData(JumperPresetTypes _jumperPresetTypes, JumperPresetData? data)
    {
        if (_jumperPresetTypes == JumperPresetTypes.Portal) JumperPortalPresetData = data;
        else if (_jumperPresetTypes == JumperPresetTypes.Normal) JumperNormalPresetData = data;
    }

    public void TryRemoveReference(Scenes _scene) => RemoveSpecificReference(_scene);

    public void RemoveSpecificReference(Scenes _scene)
    {
        switch (_scene)
        {
            case Scenes.MainRoom: MainRoomAssetBundleSO = null; break;
            case Scenes.Jumper: JumperNormalPresetData = null; break;
            case Scenes.PortalJumper: JumperPortalPresetData = null; break;
            case Scenes.Runner: RunnerData = null; break;
        }
    }

    public void RemoveReferences()
    {
        RunnerData = null;
        JumperNormalPresetData = JumperPortalPresetData = null;
        MainRoomAssetBundleSO = null;
    }
}
