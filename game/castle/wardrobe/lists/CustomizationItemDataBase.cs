/// <summary>Something an avatar or a horse can wear. Its name is the key of its unlock record, its badge and its pictures.</summary>
public abstract class CustomizationItemDataBase<T> : Asset, ICustomizationItem where T : struct, Enum
{
    public required T Type { get; init; }
    public CustomizationItemUnlockType UnlockType { get; init; }
    public int Price { get; init; }
    public bool IsRemoveEntry { get; init; }
    public Sprite? Icon { get; init; }
    /// <summary>With it, the icon is worn by a mannequin.</summary>
    public Sprite? IconBack { get; init; }
    public Sprite? FrontIcon => IconBack.IsAlive ? Icon : null;
    public Sprite? BackIcon => IconBack;
    public Vector2 IconCustomMaxSize { get; init; }
    public float IconXOffset { get; init; }
    public float IconYOffset { get; init; }
    public float ButtonOffsetY { get; init; }
    public float NotificationX { get; init; } = 110;
    public float NotificationY { get; init; } = 60;
    public CustomizationItemButtonType ItemButtonType { get; init; }
    public int Order { get; init; }
}
