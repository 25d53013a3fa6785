/// <summary>Something that a list offers: to wear, or to take off what is worn.</summary>
public interface ICustomizationItem
{
    string Name { get; }
    CustomizationItemUnlockType UnlockType { get; }
    /// <summary>In coins.</summary>
    int Price { get; }
    bool IsRemoveEntry { get; }
    Sprite? Icon { get; }
    /// <summary>A whole outfit on its mannequin, in place of the icon: what is seen before it, and what behind.</summary>
    Sprite? FrontIcon { get; }
    Sprite? BackIcon { get; }
    /// <summary>Zero keeps the size of the layout.</summary>
    Vector2 IconCustomMaxSize { get; }
    float IconXOffset { get; }
    float IconYOffset { get; }
    float ButtonOffsetY { get; }
    /// <summary>Where its badge sits.</summary>
    float NotificationX { get; }
    float NotificationY { get; }
    CustomizationItemButtonType ItemButtonType { get; }
    int Order { get; }
}

/// <summary>How something to wear is obtained.</summary>
public enum CustomizationItemUnlockType
{
    Unlocked = 0,
    Coins = 1,
    /// <summary>For watching an advertisement.</summary>
    Ad = 2,
    /// <summary>Given elsewhere in the game.</summary>
    Gift = 3,
    /// <summary>Like a gift, and not even listed before.</summary>
    Special = 4,
}
