/// <summary>How something to wear or to eat is obtained.</summary>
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
