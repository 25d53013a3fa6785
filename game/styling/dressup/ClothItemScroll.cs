/// <summary>Something to wear, in the list of the wardrobe.</summary>
public sealed class DressUpItemButton : CustomizationItemButton<ClothData>
{
    protected override (string Key, NotificationType Type)? Badge => ($"{NotificationLocation.ClothesItems}_{Data!.Name}", NotificationType.Clothes);
    protected override UISounds ClickSound => Data!.IsChristmasParticlesEnabled ? UISounds.MagicalPurchase : base.ClickSound;
}

/// <summary>The clothes of the open tab.</summary>
public sealed class ClothItemScroll : CustomizationItemScroll<ClothData, DressUpItemButton>
{
    public ClothesPanelController controller = null!;

    /// <summary>What any princess wears is the player's, however it was won.</summary>
    protected override bool IsUnlocked(ClothData item)
    {
        if (item.UnlockType == CustomizationItemUnlockType.Unlocked || PlayerDataManager.Instance.IsClothUnlocked(item.Type, item.Name)) return true;
        foreach (IReadOnlyDictionary<ClothType, string> worn in PlayerDataManager.Instance.GetPrincessesClothing().Values)
            if (worn.TryGetValue(item.Type, out string? name) && name == item.Name)
            {
                PlayerDataManager.Instance.UnlockCloth(item.Type, item.Name);
                return true;
            }
        return false;
    }

    protected override void OnItemClick(ClothData item, bool isUnlocked) => controller.OnClothClick(item, isUnlocked);
}
