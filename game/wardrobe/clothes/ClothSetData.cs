/// <summary>A look that is ready to be put on, or the entry that takes everything off.</summary>
public sealed class ClothSetData : Asset, ICustomizationItem
{
    public IReadOnlyList<ClothData> SetParts { get; init; } = [];
    public bool IsRemoveEntry { get; init; }
    public Sprite? Sprite { get; init; }
    public float NotificationY { get; init; } = 60;
    /// <summary>The picture is made to fit this height.</summary>
    public float MaxIconSize { get; init; }
    public int Order { get; init; }
    public CustomizationItemButtonType ItemButtonType { get; init; } = CustomizationItemButtonType.OutfitButton;

    /// <summary>What those of its pieces cost that the player does not have yet.</summary>
    public int Price
    {
        get
        {
            int price = 0;
            foreach (ClothData part in SetParts)
                if (part.UnlockType != CustomizationItemUnlockType.Unlocked && !PlayerDataManager.Instance.IsClothUnlocked(part.Type, part.Name)) price += part.Price;
            return price;
        }
    }

    public CustomizationItemUnlockType UnlockType => Price > 0 ? CustomizationItemUnlockType.Coins : CustomizationItemUnlockType.Unlocked;
    public Sprite? Icon => Sprite;
    /// <summary>Wings are wider than a cell.</summary>
    public Vector2 IconCustomMaxSize => new(MaxIconSize * 0.8f, MaxIconSize);
    Sprite? ICustomizationItem.FrontIcon => null;
    Sprite? ICustomizationItem.BackIcon => null;
    float ICustomizationItem.IconXOffset => 0;
    float ICustomizationItem.IconYOffset => 0;
    float ICustomizationItem.ButtonOffsetY => 0;
    float ICustomizationItem.NotificationX => 110;

    /// <summary>The entry of a list of looks that does what this piece of clothing does.</summary>
    public static ClothSetData InitFromClothData(ClothData cloth) =>
        new() { Sprite = cloth.Icon, MaxIconSize = cloth.IconCustomMaxSize.Y, NotificationY = cloth.NotificationY, Order = cloth.Order, IsRemoveEntry = cloth.IsRemoveEntry, ItemButtonType = cloth.ItemButtonType };
}
