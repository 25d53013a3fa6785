/// <summary>The tables of what is new. A member's name is part of a saved key.</summary>
public enum NotificationType { Misc = 0, Clothes = 1, Masks = 2, AvatarCustomizations = 3 }

/// <summary>Where something new waits. Saved keys begin with these names.</summary>
public enum NotificationLocation
{
    Mask = 0, MaskSticker = 1, GamesPanel = 2, ShopPrincess = 3, Wardrobe = 4, ClothesTypes = 5, ClothesItems = 6, ClothesSets = 7, PrincessShopButton = 9,
    GamesPanelButton = 10, AvatarCustomizationTypes = 11, AvatarCustomizationItems = 12, AvatarMachine = 13,
}
