/// <summary>The masks that can be put on.</summary>
public sealed class MasksData : Asset
{
    public required IReadOnlyList<MaskData> Masks { get; init; }
}

/// <summary>The stickers that can be stuck on.</summary>
public sealed class StickersData : Asset
{
    public required IReadOnlyList<StickerData> Stickers { get; init; }
}

/// <summary>Something to choose from a list of pictures.</summary>
public abstract record MaskItemData
{
    public required int Id { get; init; }
    public required Sprite ObjectSprite { get; init; }
    public bool IsLockedWithAd { get; init; }
    public int Price { get; init; }
    // Its place and size in the list.
    public float YOffset { get; init; }
    public float ScaleMultiplier { get; init; } = 1;
    [NotData] public bool IsUnlocked;
}

public sealed record MaskData : MaskItemData;

public sealed record StickerData : MaskItemData
{
    /// <summary>Its size where it sticks.</summary>
    public float ScaleMultInScene { get; init; } = 0.75f;
    [NotData] public bool Flipped;
}
