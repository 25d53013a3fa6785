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
