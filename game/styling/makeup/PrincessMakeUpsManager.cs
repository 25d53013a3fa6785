/// <summary>The make-up of a princess who is being made up.</summary>
public sealed class PrincessMakeUpsManager : PrincessItemsManagerBase<MakeUpType, MakeUpToolData, MakeUpSkinsCacheManager>
{
    public SkeletonRenderer princessSkeleton = null!;

    /// <summary>
    /// Filled on the first read of MakeUpAreas and then kept, so that Finish and WipeOff release
    /// the same area objects that ApplyMakeUpSkin bound.
    /// </summary>
    private Dictionary<MakeUpType, MakeUpPaintArea[]>? areas;

    protected override MakeUpSkinsManager SkinsManager => MakeUpSkinsManager.Instance;

    /// <summary>Where each type is painted, one area after the other.</summary>
    public IReadOnlyDictionary<MakeUpType, MakeUpPaintArea[]> MakeUpAreas => areas ??= new()
    {
        [MakeUpType.Eyelids] = Both("eyeshadow", MakeUpApplyMode.Paint),
        [MakeUpType.Eyelash] = Both("lashes", MakeUpApplyMode.EyelashesPaint),
        [MakeUpType.Blush] = Both("cheek", MakeUpApplyMode.BlushPaint),
        [MakeUpType.Facepaint] = [new MakeUpPaintArea(princessSkeleton, "front/paint", FaceDirection.Front, MakeUpApplyMode.Paint)],
        [MakeUpType.Lips] = [new MakeUpPaintArea(princessSkeleton, "front/lips", FaceDirection.Front, MakeUpApplyMode.FadeIn)],
    };

    /// <summary>It is written when she goes home.</summary>
    public override void SelectedItemsUpdated() { }
    /// <summary>
    /// SelectedItemsUpdated does nothing, so within this class a changed choice reaches the
    /// player's data only through this call.
    /// </summary>
    public override void SaveSkinData() => PlayerDataManager.Instance.SetPrincessMakeUp(Princess, SelectedItems);

    protected override Dictionary<MakeUpType, string> LoadData()
    {
        // Goes before the read below, so that anything it stores for her is already in what is
        // read.
        SkinsManager.TryInitPrincessFullMakeUp(Princess);
        // A copy, so adding or removing entries here leaves the dictionary it was read from as it
        // is.
        return new(PlayerDataManager.Instance.GetPrincessMakeUp(Princess));
    }

    /// <summary>The tool becomes her make-up of its type, and is to be painted on.</summary>
    public void ApplyMakeUpSkin(MakeUpToolData tool)
    {
        RegisterAnItem(tool);
        SkinsManager.ShowOwnFace(Princess, tool.Type);
        // The tool's name is also the skin's: a tool called Lips_3 needs a skin "items/Lips_3".
        // The second skin starts empty under the plain tool name. Each area is bound to both
        // before the empty one is handed to the skins manager.
        Skin whole = PrincessSkinsManager.Instance.SkeletonData.FindSkin("items/" + tool.Name)!, painted = new(tool.Name);
        foreach (MakeUpPaintArea area in MakeUpAreas[tool.Type]) area.Bind(whole, painted);
        PrincessSkinsManager.Instance.SetAttachmentsToCustomizationSkin(Princess, painted);
        PrincessSkinsManager.Instance.TrySetAttachmentsToCustomSkin(Princess, painted);
    }

    /// <summary>She wears it wholly.</summary>
    public void Finish(MakeUpToolData tool)
    {
        AddItem(tool);
        // Undoes the Bind of ApplyMakeUpSkin for each area of this type, once the tool has been
        // added as a worn item.
        foreach (MakeUpPaintArea area in MakeUpAreas[tool.Type]) area.Release();
    }

    /// <summary>Wipes make-up of one type off.</summary>
    public void WipeOff(MakeUpType type)
    {
        TryRemoveItem(type, ignoreCache: false);
        SkinsManager.ShowOwnFace(Princess, type);
        foreach (MakeUpPaintArea area in MakeUpAreas[type]) area.Release();
    }

    /// <summary>
    /// Both("cheek", mode) gives "front/cheekL" and then "front/cheekR". The left side comes first,
    /// and MakeUpAreas keeps that order for whoever paints area by area.
    /// </summary>
    private MakeUpPaintArea[] Both(string slot, MakeUpApplyMode mode) =>
        [new(princessSkeleton, $"front/{slot}L", FaceDirection.Left, mode), new(princessSkeleton, $"front/{slot}R", FaceDirection.Right, mode)];
}
