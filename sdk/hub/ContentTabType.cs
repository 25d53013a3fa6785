namespace KamoKIDS.Subscription;

/// <summary>What the hub can show beside its bar.</summary>
public enum ContentTabType
{
    /// <summary>No hub: the game is being played.</summary>
    Play = 0,
    Profile = 1,
    KamoJam = 2,
    Games = 3,
    /// <summary>The bar alone.</summary>
    None = 999,
}
