/// <summary>Putting on and taking off.</summary>
public sealed partial class DressUpController
{
    private static PrincessSkinsManager Skins => PrincessSkinsManager.Instance;

    /// <summary>Nothing hides the dress that she came in.</summary>
    private bool IsInOwnDress => Skins.PrincessContainsDefaultClothes(CurrentPrincess) && !ClothSkinsManager.Instance.IsDressed(CurrentPrincess);

    // ---- on

    public void HandleClothChange(ClothData data)
    {
        UISounds.ClothPutOn.Play();
        if (data.PrincessType != PrincessType.None) PutOnOutfit(data);
        else
        {
            PutOn(data);
            // a top takes off a dress: her own outfit covers what is bare then
            if (ClothSkinsManager.Instance.IsDressed(CurrentPrincess)) CoverSlip(CurrentPrincess);
        }
        dressUpAnimationsController.PlayAnimationByClothType(data.Type);
        FinishLook();
    }

    /// <summary>Her own, from its stand.</summary>
    public void AddDefaultClothes(ClothData data)
    {
        HandleClothChange(data);
        clothesPanel.ShowWorn();
    }

    /// <summary>Everything else comes off first. That includes the ready-made look, so that it is worn at home too.</summary>
    public void ApplySet(ClothSetData set)
    {
        UISounds.ClothPutOn.Play();
        UndressWholly();
        foreach (ClothData part in set.SetParts) PutOn(part);
        dressUpAnimationsController.PlayAnimationByClothType(ClothType.Outfit);
        FinishLook();
    }

    /// <summary>That of another kind is noted; her own she has on whenever there is no other.</summary>
    private void PutOnOutfit(ClothData data)
    {
        TakeOffOutfit();
        MakeRoom(data.Type, Skins.CreateDefaultClothesSkin(data.PrincessType));
        Skins.TryAddCustomDefaultClothes(CurrentPrincess, data.PrincessType, force: true);
        if (data.PrincessType != CurrentPrincess) princessClothesManager.RegisterAnEmptyItem(data);
        CountAsWorn(data);
    }

    /// <param name="isCounted">The statistics hear of it.</param>
    private void PutOn(ClothData data, bool isCounted = true)
    {
        TryRemoveAdditionalItems(data);
        if (ClothSkinsCacheManager.FindSkin(data.Name) is { } look) MakeRoom(data.Type, look);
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
        foreach (ClothType gone in whole.ItemsToRemoveOnEquip) RemoveFinalCloth(gone);
        princessClothesManager.AddItem(item);
    }

    private void MakeRoom(ClothType type, Skin look)
    {
        foreach (ClothType gone in princessClothesManager.MakeRoom(type, look)) RemoveFinalCloth(gone);
    }

    // ---- off

    /// <summary>
    /// What she wears of a list comes off. Under it is her outfit; with another tap, a list of clothes takes that off too, unless other clothes
    /// hide it: crown and shoes belong to it.
    /// </summary>
    /// <param name="entries">Those of the list that take something off.</param>
    public void TakeOff(IReadOnlyList<ClothType> types, IReadOnlyList<ClothData> entries)
    {
        if (princessClothesManager.CurrentItems.Keys.Any(types.Contains))
        {
            foreach (ClothData entry in entries) RemoveCloth(entry);
            if (types.Contains(ClothType.Outfit)) Skins.TryAddDefaultClothes(CurrentPrincess, force: true);
        }
        else if (types.Any(ClothSkinsManager.Instance.IsDress) && !ClothSkinsManager.Instance.IsCovered(CurrentPrincess) && !Pointers.IsHasty) TakeOffOutfit();
        UISounds.ClothTakeOff.Play();
        FinishLook();
    }

    private void RemoveCloth(ClothData data)
    {
        foreach (ClothType blocking in data.BlockRemoveIfTheseItemsExist)
            if (princessClothesManager.GetCheckIfValueWasRegistered(blocking)) return;
        if (!TryRemoveAdditionalItems(data)) princessClothesManager.TryRemoveItems(data.ItemsToRemoveOnEquip, ignoreCache: false);
        foreach (ClothType type in data.ItemsToRemoveOnEquip) RemoveFinalCloth(type);
    }

    public void OnRemoveAllClothesClick()
    {
        UISounds.ClothTakeOff.Play();
        UndressWholly();
        FinishLook();
        clothesPanel.ShowWorn();
    }

    private void UndressWholly()
    {
        TakeOffOutfit();
        princessClothesManager.RemoveAllItems(ignoreCache: false);
        ClearFinalCloth();
    }

    private void TakeOffOutfit()
    {
        Skins.TryRemoveAllPossibleAttachments(CurrentPrincess);
        princessClothesManager.UnRegisterAnItem(ClothType.Outfit);
        RemoveFinalCloth(ClothType.Outfit);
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

    /// <summary>Lays everything that she wears over her body again, and her face over that. The look is written at once: the game may end at any time.</summary>
    private void FinishLook()
    {
        Skins.RefreshCustomizationSkin(CurrentPrincess, SkinColorType.None);
        if (Skins.GetPrincessCustomizationSkin(CurrentPrincess) is { } skin) princessClothesManager.RefreshSkinsFromCache(skin);
        if (IsAvatar)
        {
            avatarItemManager.NoteCostume(princessClothesManager); // her own machine knows of costumes too
            AvatarSkinsManager.Instance.RefreshCustomizationSkin(avatarItemManager.CurrentItems);
            avatarItemManager.SaveSkinData();
        }
        MakeUpSkinsManager.Instance.TryInitPrincessFullMakeUp(CurrentPrincess);
        princessClothesManager.SaveSkinData();
        btnRemoveAllClothes.ToggleAnimated(princessClothesManager.CurrentItems.Count > 0 || Skins.PrincessContainsDefaultClothes(CurrentPrincess));
        defaultClothesDisplay.Activate(!IsInOwnDress, changeVisual: true);
    }
}
