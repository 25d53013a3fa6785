/// <summary>Something to wear that lists offer.</summary>
public abstract class CustomizationItemDataBase<T> : SkinItemDataBase<T>, ICustomizationItem where T : struct, Enum
{
    public CustomizationItemUnlockType UnlockType { get; init; }
    /// <summary>
    /// Goes through ContentError.Least with 0 as the lower bound, so 0 is a valid price.
    /// </summary>
    public int Price { get; init => field = ContentError.Least(0, value, "price"); }
    public bool IsRemoveEntry { get; init; }
    public Sprite? Icon { get; init; }
    /// <summary>
    /// Once this is alive, ItemCell.ShowPicture draws the outfit pair and returns before it reads
    /// Icon, IconCustomMaxSize or the icon offsets.
    /// </summary>
    public Sprite? FrontIcon { get; init; }
    public Sprite? BackIcon { get; init; }
    public Vector2 IconCustomMaxSize { get; init; }
    public float IconXOffset { get; init; }
    public float IconYOffset { get; init; }
    public float ButtonOffsetY { get; init; }
    public float NotificationX { get; init; } = 110;
    public float NotificationY { get; init; } = 60;
    public CustomizationItemButtonType ItemButtonType { get; init; }
    public int Order { get; init; }
}
