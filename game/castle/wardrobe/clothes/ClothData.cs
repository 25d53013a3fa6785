/// <summary>A piece of clothing, or the entry of a list that takes clothes off.</summary>
public sealed class ClothData : SkinItemDataBase<ClothType>, ICustomizationItem
{
    public CustomizationItemUnlockType UnlockType { get; init; }
    public int Price { get; init; }
    /// <summary>Never listed or shown.</summary>
    public bool Disabled { get; init; }
    /// <summary>For an outfit: whose it is.</summary>
    public PrincessType PrincessType { get; init; }
    public bool IsRemoveEntry { get; init; }
    /// <summary>Takes nothing off while one of these is worn.</summary>
    public IReadOnlyList<ClothType> BlockRemoveIfTheseItemsExist { get; init; } = [];
    /// <summary>Never listed by itself.</summary>
    public bool IsPartOfFusion { get; init; }
    /// <summary>The pieces of something that comes apart.</summary>
    public IReadOnlyList<ClothData> ClothDataUsedInFusion { get; init; } = [];
    public IReadOnlyList<RemoveClothItemPartConditions> AdditionalItemsToRemoveOnEquip { get; init; } = [];
    public Sprite? Icon { get; init; }
    public Sprite? FrontIcon { get; init; }
    public Sprite? BackIcon { get; init; }
    public CustomizationItemButtonType ItemButtonType { get; init; }
    public float IconXOffset { get; init; }
    public float IconYOffset { get; init; }
    public float NotificationX { get; init; } = 110;
    public float NotificationY { get; init; } = 60;
    public int Order { get; init; }
    /// <summary>It snows when it is chosen.</summary>
    public bool IsChristmasParticlesEnabled { get; init; }

    public IReadOnlyList<ClothData> GetClothData() => ClothDataUsedInFusion;
}

/// <summary>While something of this type is worn, it leaves the look, and these types come off with it.</summary>
public sealed record RemoveClothItemPartConditions(ClothType ConditionType, IReadOnlyList<ClothType> RemoveList);
