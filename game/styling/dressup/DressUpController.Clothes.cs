/// <summary>Putting on and taking off.</summary>
public sealed partial class DressUpController
{
    private static PrincessSkinsManager Skins => PrincessSkinsManager.Instance;

    // ---- on

    public void HandleClothChange(ClothData data)
    {
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ClothPutOn);
        if (data.PrincessType != PrincessType.None)
        {
            PutOnOutfitOf(data.PrincessType);
            dressUpAnimationsController.PlayAnimationByClothType(ClothType.Outfit);
            princessClothesManager.RegisterAnEmptyItem(data);
            defaultClothesDisplay.Activate(true, changeVisual: true);
            CountAsWorn(data);
        }
        else
        {
            PutOn(data);
            dressUpAnimationsController.PlayAnimationByClothType(data.Type);
        }
        FinishLook();
    }

    /// <summary>Her own, from its stand.</summary>
    public void AddDefaultClothes(ClothData data)
    {
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ClothPutOn);
        PutOnOutfitOf(CurrentPrincess);
        dressUpAnimationsController.PlayAnimationByClothType(ClothType.Outfit);
        defaultClothesDisplay.Activate(false, changeVisual: true);
        clothesPanel.UpdateClothesInteraction(null);
        CountAsWorn(data);
        FinishLook();
    }

    /// <summary>Everything else comes off first. That includes the ready-made look, so that it is worn at home too.</summary>
    public void ApplySet(ClothSetData set)
    {
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ClothPutOn);
        UndressWholly();
        foreach (ClothData part in set.SetParts) PutOn(part);
        dressUpAnimationsController.PlayAnimationByClothType(ClothType.Outfit);
        FinishLook();
    }

    private void PutOnOutfitOf(PrincessType kind)
    {
        UndressWholly();
        if (kind == CurrentPrincess) Skins.TryAddDefaultClothes(CurrentPrincess, force: true);
        else Skins.TryAddCustomDefaultClothes(CurrentPrincess, kind, force: true);
        btnRemoveAllClothes.ToggleAnimated(true);
    }

    /// <param name="isCounted">The statistics hear of it.</param>
    private void PutOn(ClothData data, bool isCounted = true)
    {
        if (princessClothesManager.GetCheckIfValueWasRegistered(ClothType.Outfit))
        {
            Skins.TryRemoveAllPossibleAttachments(CurrentPrincess);
            princessClothesManager.UnRegisterAnItem(ClothType.Outfit);
        }
        TryRemoveAdditionalItems(data);
        TryRemoveCostume();
        if (data.GetClothData().Count == 0) ChangeCloth(data, data);
        else
        {
            foreach (ClothData part in data.GetClothData()) ChangeCloth(part, data);
            // Pyjamas are their pieces; anything else that comes apart is also one thing.
            if (data.Type is not (ClothType.NightWear or ClothType.NightWearDress)) princessClothesManager.RegisterAnEmptyItem(data);
        }
        if (isCounted) CountAsWorn(data);
    }

    private void ChangeCloth(ClothData item, ClothData whole)
    {
        princessClothesManager.RegisterAnItem(item);
        princessClothesManager.TryRemoveItems(whole.ItemsToRemoveOnEquip, ignoreCache: false);
        Skins.TryRemoveDefaultClothes(CurrentPrincess, force: false);
        princessClothesManager.AddItem(item);
        Refresh();
        btnRemoveAllClothes.ToggleAnimated(true);
        defaultClothesDisplay.Activate(true, changeVisual: true);
    }

    // ---- off

    public void RemoveCloth(ClothData data)
    {
        foreach (ClothType blocking in data.BlockRemoveIfTheseItemsExist)
            if (princessClothesManager.GetCheckIfValueWasRegistered(blocking)) return;
        if (Skins.PrincessContainsDefaultClothes(CurrentPrincess))
        {
            if (data.Type != ClothType.Outfit) return;
            Skins.TryRemoveAllPossibleAttachments(CurrentPrincess);
        }
        if (!TryRemoveAdditionalItems(data)) princessClothesManager.TryRemoveItems(data.ItemsToRemoveOnEquip, ignoreCache: false);
        foreach (ClothType type in data.ItemsToRemoveOnEquip) RemoveFinalCloth(type);
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ClothTakeOff);
        Refresh();
        FinishLook();
    }

    public void OnRemoveAllClothesClick()
    {
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ClothTakeOff);
        UndressWholly();
        FinishLook();
        clothesPanel.UpdateClothesInteraction(null);
        btnRemoveAllClothes.ToggleAnimated(false);
        defaultClothesDisplay.Activate(true, changeVisual: true);
    }

    private void UndressWholly()
    {
        Skins.TryRemoveAllPossibleAttachments(CurrentPrincess);
        TryRemoveCostume();
        princessClothesManager.RemoveAllItems(ignoreCache: false);
        ClearFinalCloth();
        Refresh();
    }

    /// <summary>Some things go only together with others.</summary>
    /// <returns>There was something.</returns>
    private bool TryRemoveAdditionalItems(ClothData data)
    {
        bool any = false;
        foreach (RemoveClothItemPartConditions each in data.AdditionalItemsToRemoveOnEquip)
        {
            if (!princessClothesManager.GetCheckIfValueWasRegistered(each.ConditionType)) continue;
            RemoveFinalCloth(each.ConditionType);
            princessClothesManager.TryRemoveItemsGetModifiedList(each.RemoveList, ignoreCache: false);
            any = true;
        }
        return any;
    }

    /// <summary>What the avatar wears from her own machine covers everything.</summary>
    private void TryRemoveCostume()
    {
        if (!IsAvatar || !avatarItemManager.GetCheckIfValueWasRegistered(AvatarCustomizationItemType.Costumes)) return;
        avatarItemManager.UnRegisterAnItem(AvatarCustomizationItemType.Costumes);
        princessClothesManager.RemoveAllItems(ignoreCache: false);
    }

    /// <summary>Nobody walks about in her slip: with nothing else on, she leaves in her own outfit.</summary>
    private void TryCoverHer()
    {
        if (IsAvatar || Skins.PrincessContainsDefaultClothes(CurrentPrincess) || ClothSkinsManager.Instance.IsDressed(CurrentPrincess)) return;
        Skins.TryAddDefaultClothes(CurrentPrincess, force: true);
        if (Skins.GetPrincessCustomizationSkin(CurrentPrincess) is { } skin) princessClothesManager.RefreshSkinsFromCache(skin);
    }

    // ---- her body below

    /// <summary>Gives her body back, and puts everything that she wears on again.</summary>
    private void Refresh()
    {
        Skins.RefreshCustomizationSkin(CurrentPrincess, SkinColorType.None);
        if (Skins.GetPrincessCustomizationSkin(CurrentPrincess) is { } skin) princessClothesManager.RefreshSkinsFromCache(skin);
    }

    /// <summary>Her face comes over everything else. The look is written at once: the game may end at any time.</summary>
    private void FinishLook()
    {
        if (IsAvatar)
        {
            AvatarSkinsManager.Instance.RefreshCustomizationSkin(avatarItemManager.CurrentItems);
            avatarItemManager.SaveSkinData();
        }
        MakeUpSkinsManager.Instance.TryInitPrincessFullMakeUp(CurrentPrincess);
        princessClothesManager.SaveSkinData();
    }
}
