/// <summary>A look that is ready to be put on, or the entry that takes everything off.</summary>
public sealed class ClothSetData : Asset
{
    public IReadOnlyList<ClothData> SetParts { get; init; } = [];
    public bool IsRemoveEntry { get; init; }
    public Sprite? Sprite { get; init; }
    /// <summary>Of its button.</summary>
    public float CellHeight { get; init; }
    public float NotificationY { get; init; } = 60;
    /// <summary>The picture is made to fit this height.</summary>
    public float MaxIconSize { get; init; }
    public int Order { get; init; }

    /// <summary>The entry of a list of looks that does what this piece of clothing does.</summary>
    public static ClothSetData InitFromClothData(ClothData cloth, float cellHeight) =>
        new() { Sprite = cloth.Icon, CellHeight = cellHeight, NotificationY = cloth.NotificationY, Order = cloth.Order, IsRemoveEntry = cloth.IsRemoveEntry };
}
