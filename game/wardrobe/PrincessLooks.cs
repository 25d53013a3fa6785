/// <summary>Dresses princesses as the player left them, wherever they are seen.</summary>
public static class PrincessLooks
{
    /// <summary>Puts everything on her that is saved.</summary>
    public static void Dress(PrincessType princess, SkeletonRenderer figure)
    {
        Dress(princess);
        PrincessSkinsManager.Instance.SetCustomizationSkin(princess, figure);
    }

    private static void Dress(PrincessType princess)
    {
        PrincessSkinsManager skins = PrincessSkinsManager.Instance;
        bool isAvatar = princess == PrincessType.avatar;
        if (isAvatar) skins.InitAvatarCustomSkin(AvatarSkinsManager.Instance.SavedColor);
        // the game may have ended while she was being dressed and stood in her slip
        bool wantsDefaults = PlayerDataManager.Instance.GetShouldHaveDefaultClothes(princess, true) || !ClothSkinsManager.Instance.IsCovered(princess);
        if (wantsDefaults) skins.TryRemoveAllPossibleAttachments(princess);
        skins.MakeCustomizationSkin(princess);
        PutOutfitOn(princess, wantsDefaults);
        if (isAvatar) AvatarSkinsManager.Instance.InitializePrincessItemSkins(princess);
        ClothSkinsManager.Instance.InitializePrincessItemSkins(princess);
        MakeUpSkinsManager.Instance.TryInitPrincessFullMakeUp(princess);
    }

    /// <summary>Puts on the outfit of another kind that she wears, or else her own.</summary>
    /// <param name="wantsDefaults">She wears her own if there is no other.</param>
    private static void PutOutfitOn(PrincessType princess, bool wantsDefaults)
    {
        PlayerDataManager.Instance.GetPrincessClothing(princess).TryGetValue(ClothType.Outfit, out string? outfit);
        if (outfit is not null && FindKind(outfit) is var kind and not PrincessType.None) PrincessSkinsManager.Instance.TryAddCustomDefaultClothes(princess, kind, force: true);
        else if (wantsDefaults || outfit is not null) PrincessSkinsManager.Instance.TryAddDefaultClothes(princess, force: true);
    }

    /// <summary>Has her pictures brought and her face made up while she is still in her egg: at the last crack everything is at hand.</summary>
    public static void Prepare(PrincessType princess)
    {
        SkeletonPages.Ask(PrincessSkinsManager.Instance.CreateDefaultSkin(princess));
        MakeUpSkinsManager.Instance.TryInitPrincessFullMakeUp(princess);
    }

    /// <summary>Shows her in an activity of her own, dressed as in the room from which she comes.</summary>
    public static void Show(PrincessType princess, SkeletonRenderer figure)
    {
        if (PrincessSkinsManager.Instance.TryGetCustomizationSkin(princess, out _)) PrincessSkinsManager.Instance.SetCustomizationSkin(princess, figure);
        else Dress(princess, figure);
    }

    /// <summary>The same on a popup.</summary>
    public static void Show(PrincessType princess, SkeletonGraphic figure)
    {
        if (!PrincessSkinsManager.Instance.TryGetCustomizationSkin(princess, out _)) Dress(princess);
        figure.Wear(PrincessSkinsManager.Instance.MakeCustomizationSkin(princess));
    }

    /// <summary>The colour of her hands.</summary>
    public static SkinColorType SkinColorOf(PrincessType princess)
    {
        if (princess == PrincessType.avatar) return AvatarSkinsManager.Instance.SavedColor;
        SkinColorType skin = PlayerDataManager.Instance.princessesEntityData.OrNone?.GetPrincessSpawnDataByType(princess)?.SkinColorType ?? SkinColorType.None;
        return skin == SkinColorType.None ? SkinColorType.Medium2 : skin;
    }

    /// <summary>An outfit is named after the kind to which it belongs.</summary>
    private static PrincessType FindKind(string outfit)
    {
        foreach (PrincessType kind in Enum.GetValues<PrincessType>())
            if (string.Equals(PrincessData.ToStringAssetBundle(kind), outfit, StringComparison.OrdinalIgnoreCase)) return kind;
        return PrincessType.None;
    }
}
