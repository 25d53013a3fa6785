/// <summary>Keeps what was read from the scenes' bundles until the scene that needs it has started.</summary>
public sealed class AssetBundleDataHolder : GenericComponentSingleton<AssetBundleDataHolder>
{
    public PlaceData? RunnerData { get; private set; }
    public PlaceData? JumperNormalPresetData { get; private set; }
    public PlaceData? JumperPortalPresetData { get; private set; }
    public PlaceData? MainRoomAssetBundleSO { get; private set; }

    public void SetRunnerData(PlaceData? data) => RunnerData = data;
    public void SetMainRoomRoomData(PlaceData? data) => MainRoomAssetBundleSO = data;

    /// <summary>
    /// A preset type other than these two changes nothing.
    /// </summary>
    public void SetJumperData(JumperPresetTypes _jumperPresetTypes, PlaceData? data)
    {
        if (_jumperPresetTypes == JumperPresetTypes.Portal) JumperPortalPresetData = data;
        else if (_jumperPresetTypes == JumperPresetTypes.Normal) JumperNormalPresetData = data;
    }

    /// <summary>
    /// Does the same as RemoveSpecificReference; a scene whose slot is already empty is no error.
    /// </summary>
    public void TryRemoveReference(Scenes _scene) => RemoveSpecificReference(_scene);

    public void RemoveSpecificReference(Scenes _scene)
    {
        // The two jumper scenes have a slot each, so leaving Jumper keeps what was read for
        // PortalJumper. A scene without a case here leaves all slots as they are.
        switch (_scene)
        {
            case Scenes.MainRoom: MainRoomAssetBundleSO = null; break;
            case Scenes.Jumper: JumperNormalPresetData = null; break;
            case Scenes.PortalJumper: JumperPortalPresetData = null; break;
            case Scenes.Runner: RunnerData = null; break;
        }
    }

    /// <summary>
    /// Empties every slot whatever the scene. Only the references held here go; no bundle is
    /// unloaded by this, and whoever still holds the data keeps it.
    /// </summary>
    public void RemoveReferences()
    {
        RunnerData = null;
        JumperNormalPresetData = JumperPortalPresetData = null;
        MainRoomAssetBundleSO = null;
    }
}
