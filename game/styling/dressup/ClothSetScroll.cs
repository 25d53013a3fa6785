/// <summary>A whole look, in the list of the wardrobe. It costs what is still missing of it.</summary>
public sealed class ClothSetButton : CustomizationItemButton<ClothSetData>
{
    protected override (string Key, NotificationType Type)? Badge => ($"{NotificationLocation.ClothesSets}_{Data!.Name}", NotificationType.Clothes);

    /// <summary>Looks share their pieces: what was bought for one is missing in none.</summary>
    public void RefreshPrice()
    {
        if (Data!.Price == 0) Unlock();
        else SetUnlockButtonVisibility();
    }
}

/// <summary>The looks that are ready to be put on.</summary>
public sealed class ClothSetScroll : CustomizationItemScroll<ClothSetData, ClothSetButton>
{
    public ClothesPanelController controller = null!;
    /// <summary>The first entry takes everything off, as this does.</summary>
    public ClothData removeButtonData = null!;

    protected override bool IsUnlocked(ClothSetData item) => item.Price == 0;
    protected override void OnItemClick(ClothSetData item, bool isUnlocked) => controller.OnClothSetClick(item);
}
