/// <summary>
/// Makes and keeps what princesses look like. Whoever shows a princess shows the same customization skin: what is put on there is seen
/// on her everywhere.
/// </summary>
public sealed class PrincessSkinsManager
{
    private const string DEFAULT_CLOTHES_SKIN_SUFIX = " dressup", PRINCESS_SKIN_PREFIX = "princess/", AVATAR_SKIN_PREFIX = "skins/";

    private static readonly PerRun<PrincessSkinsManager> instance = new();

    private readonly DefaultClothesSkinController defaultClothesSkinController;
    private readonly Dictionary<PrincessType, Skin> customSkins = [], princessCustomizationSkinsCache = [];
    /// <summary>Each princess in her own outfit.</summary>
    private readonly Dictionary<PrincessType, Skin> princessSkinsCache = [];
    /// <summary>Items that were put on a princess before her customization skin was made.</summary>
    private readonly Dictionary<PrincessType, Skin> princessPendingAttachmentSkins = [];
    private SkinColorType currentAvatarSkinType = SkinColorType.Medium2;
    private SkeletonData? data;

    public PrincessSkinsManager() => defaultClothesSkinController = new DefaultClothesSkinController(this);

    public static PrincessSkinsManager Instance => instance.Value;

    public SkeletonData SkeletonData => data = data.OrNone ?? Assets.Load<SkeletonData>("princesses/princess")!;

    public void TrySetDataAsset(SkeletonData skeletonData) => data = data.OrNone ?? skeletonData;

    // ---- what a skin is made of

    /// <param name="skinType">For the avatar; None stands for the colour she has.</param>
    public string GetSkinName(PrincessType princess, SkinColorType skinType = SkinColorType.None) => princess != PrincessType.avatar
        ? PRINCESS_SKIN_PREFIX + PrincessData.ToString(princess)
        : AVATAR_SKIN_PREFIX + (skinType == SkinColorType.None ? currentAvatarSkinType : skinType);

    public Skin CreateNakedSkin(PrincessType princess, SkinColorType skinType = SkinColorType.None) => CopyOf(GetSkinName(princess, skinType), princess + "_naked");

    public Skin CreateDefaultClothesSkin(PrincessType princess)
    {
        string name = GetSkinName(princess) + DEFAULT_CLOTHES_SKIN_SUFIX;
        return CopyOf(name, name + "_temp");
    }

    /// <summary>The same to look at only.</summary>
    public Skin? FindDefaultClothes(PrincessType princess) => SkeletonData.FindSkin(GetSkinName(princess) + DEFAULT_CLOTHES_SKIN_SUFIX);

    /// <summary>Her body in her own outfit.</summary>
    public Skin CreateDefaultSkin(PrincessType princess, SkinColorType skinType = SkinColorType.None)
    {
        string name = GetSkinName(princess, skinType);
        Skin skin = CopyOf(name, name);
        skin.Add(CreateDefaultClothesSkin(princess));
        return skin;
    }

    /// <summary>What is not drawn is an empty skin.</summary>
    private Skin CopyOf(string name, string newName) => SkeletonData.FindSkin(name)?.Copy(newName) ?? new Skin(newName);

    private Skin DefaultSkinOf(PrincessType princess)
    {
        if (!princessSkinsCache.TryGetValue(princess, out Skin? skin)) princessSkinsCache[princess] = skin = CreateDefaultSkin(princess);
        return skin;
    }

    // ---- what she wears

    /// <summary>Her customization skin, or what waits for it.</summary>
    public Skin? GetPrincessCustomizationSkin(PrincessType princess) =>
        princessCustomizationSkinsCache.GetValueOrDefault(princess) ?? princessPendingAttachmentSkins.GetValueOrDefault(princess);

    public bool TryGetCustomizationSkin(PrincessType princess, out Skin? skin) => princessCustomizationSkinsCache.TryGetValue(princess, out skin);

    public void SetCustomizationSkin(PrincessType princess, SkeletonRenderer skeleton)
    {
        TrySetDataAsset(skeleton.data);
        skeleton.Wear(MakeCustomizationSkin(princess));
    }

    /// <summary>What all who show her share, made for the first of them.</summary>
    public Skin MakeCustomizationSkin(PrincessType princess)
    {
        if (princessCustomizationSkinsCache.TryGetValue(princess, out Skin? skin)) return skin;
        princessCustomizationSkinsCache[princess] = skin = CopyOf(GetSkinName(princess), PrincessData.ToString(princess) + "_Customization");
        if (princessPendingAttachmentSkins.Remove(princess, out Skin? items)) skin.Add(items);
        if (PlayerDataManager.Instance.GetShouldHaveDefaultClothes(princess, true)) TryAddDefaultClothes(princess, force: false);
        return skin;
    }

    /// <summary>Puts an item on her, for all who show her.</summary>
    public void SetAttachmentsToCustomizationSkin(PrincessType princess, Skin attachmentsSkin)
    {
        if (GetPrincessCustomizationSkin(princess) is { } skin) skin.Add(attachmentsSkin);
        else princessPendingAttachmentSkins[princess] = attachmentsSkin.Copy(princess + "_temp");
    }

    /// <summary>Takes off whatever covers these places, for all who show her: there she shows herself again, or the outfit that she wears.</summary>
    public void GiveBodyBack(PrincessType princess, Skin places)
    {
        Skin? body = SkeletonData.FindSkin(GetSkinName(princess)), outfit = defaultClothesSkinController.WornBy(princess);
        foreach (Skin? skin in (ReadOnlySpan<Skin?>)[princessCustomizationSkinsCache.GetValueOrDefault(princess), customSkins.GetValueOrDefault(princess)])
            for (int i = 0; skin is not null && i < places.Count; i++)
                if ((outfit?.Get(places[i].Slot, places[i].Name) ?? body?.Get(places[i].Slot, places[i].Name)) is { } own) skin.Set(places[i].Slot, places[i].Name, own);
                else skin.Remove(places[i].Slot, places[i].Name);
    }

    /// <summary>Takes off everything but her outfit, and colours the avatar anew. Items are put on again afterwards.</summary>
    public void RefreshCustomizationSkin(PrincessType princess, SkinColorType skinType)
    {
        if (princess == PrincessType.avatar) TrySaveAvatarCustomSkin(skinType);
        if (GetPrincessCustomizationSkin(princess) is not { } skin) return;
        skin.Clear();
        skin.Add(CreateNakedSkin(princess, skinType));
        if (defaultClothesSkinController.WornBy(princess) is { } outfit) skin.Add(outfit);
    }

    /// <summary>Shows her in her own outfit, whatever she has on elsewhere.</summary>
    public void SetSkin(PrincessType princess, SkeletonRenderer skeleton)
    {
        TrySetDataAsset(skeleton.data);
        skeleton.Wear(DefaultSkinOf(princess));
    }

    /// <summary>The same for a princess on a popup.</summary>
    public void SetSkin(PrincessType princess, SkeletonGraphic skeleton)
    {
        TrySetDataAsset(skeleton.data);
        skeleton.Wear(DefaultSkinOf(princess));
    }

    // ---- skins for scenes that show her apart from the room

    /// <param name="useCustomizationSkinAsBase">She wears there what she has on, otherwise her own outfit.</param>
    public void SetCustomSkin(PrincessType princess, SkeletonRenderer skeleton, string skinName, bool useCustomizationSkinAsBase)
    {
        TrySetDataAsset(skeleton.data);
        if (!customSkins.ContainsKey(princess) && useCustomizationSkinAsBase && princessCustomizationSkinsCache.TryGetValue(princess, out Skin? worn))
            customSkins[princess] = worn.Copy(skinName);
        skeleton.Wear(CreateAndPreLoadCustomSkin(princess, skinName));
    }

    public Skin CreateAndPreLoadCustomSkin(PrincessType princess, string skinName)
    {
        if (!customSkins.TryGetValue(princess, out Skin? skin)) customSkins[princess] = skin = DefaultSkinOf(princess).Copy($"{PrincessData.ToString(princess)}_{skinName}");
        return skin;
    }

    public bool TrySetAttachmentsToCustomSkin(PrincessType princess, Skin attachmentsSkin)
    {
        if (!customSkins.TryGetValue(princess, out Skin? skin)) return false;
        skin.Add(attachmentsSkin);
        return true;
    }

    /// <summary>For the make-up mirror: her own outfit, whatever she has on elsewhere, nothing before her face, and a band in her hair.</summary>
    public void SetMakeUpCustomizationSkin(PrincessType princess, SkeletonRenderer skeleton, string headbandSkin)
    {
        RemoveCustomSkinFromCache(princess);
        Skin skin = CreateAndPreLoadCustomSkin(princess, "makeUpSkin");
        if (princess == PrincessType.avatar) AvatarSkinsManager.Instance.AddFace(skin);
        if (ClothSkinsManager.Instance.ItemTemplatesCache[ClothType.Glasses] is { } glasses) skin.Remove(glasses);
        if (SkeletonData.FindSkin(headbandSkin) is { } headband) skin.Add(headband);
        skeleton.Wear(skin);
    }

    public void RemoveCustomSkinFromCache(PrincessType princess) => customSkins.Remove(princess);

    // ---- the avatar's colour

    public void InitAvatarCustomSkin(SkinColorType skinTypeToLoad)
    {
        if (skinTypeToLoad == currentAvatarSkinType) return;
        currentAvatarSkinType = skinTypeToLoad;
        princessSkinsCache.Remove(PrincessType.avatar);
    }

    public void TrySaveAvatarCustomSkin(SkinColorType skinTypeToSave)
    {
        if (skinTypeToSave != SkinColorType.None) InitAvatarCustomSkin(skinTypeToSave);
    }

    // ---- outfits

    public bool PrincessContainsDefaultClothes(PrincessType princess) => defaultClothesSkinController.ContainsClothes(princess);
    public void TryAddDefaultClothes(PrincessType princess, bool force) => defaultClothesSkinController.TryAddDefaultClothes(princess, force);
    public void TryAddCustomDefaultClothes(PrincessType currentPrincess, PrincessType newPrincessOutfit, bool force) =>
        defaultClothesSkinController.TryAddCustomDefaultClothes(currentPrincess, newPrincessOutfit, force);
    public void TryRemoveDefaultClothes(PrincessType princess, bool force) => defaultClothesSkinController.TryRemoveDefaultClothes(princess, force);
    public void TryRemoveAllPossibleAttachments(PrincessType princess) => defaultClothesSkinController.TryRemoveAllPossibleAttachments(princess);
    public void TryRemoveAllAttachmentsWithoutChangingSkin(PrincessType princess) => defaultClothesSkinController.TryRemoveAllPossibleAttachmentsWithoutChangingSkin(princess);
    public void FakeRemoveClothes(PrincessType princess) => defaultClothesSkinController.FakeRemoveClothes(princess);
}
