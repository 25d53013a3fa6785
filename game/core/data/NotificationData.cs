/// <summary>What a new release brings: everything here gets a badge until the player has looked at it.</summary>
public sealed class NotificationData : Asset
{
    public required string notifName;
    /// <summary>Some of it are princesses.</summary>
    public bool NewPrincessesAdded { get; init; }
    public IReadOnlyList<PrincessType> ShopPrincessNotifications { get; init; } = [];
    public IReadOnlyList<GamesList> GamesPanelNotifications { get; init; } = [];
    public IReadOnlyList<string> DressupCategoryNotifications { get; init; } = [];
    public IReadOnlyList<string> DressupItemNotifications { get; init; } = [];
    public IReadOnlyList<string> DressupSetNotifications { get; init; } = [];
    public IReadOnlyList<string> AvatarCategoryNotifications { get; init; } = [];
    public IReadOnlyList<string> AvatarItemNotifications { get; init; } = [];
}
