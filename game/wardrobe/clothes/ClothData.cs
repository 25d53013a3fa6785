/// <summary>A piece of clothing, or the entry of a list that takes clothes off.</summary>
public sealed class ClothData : CustomizationItemDataBase<ClothType>
{
    /// <summary>Never listed or shown.</summary>
    public bool Disabled { get; init; }
    /// <summary>For an outfit: whose it is.</summary>
    public PrincessType PrincessType { get; init; }
    /// <summary>Takes nothing off while one of these is worn.</summary>
    public IReadOnlyList<ClothType> BlockRemoveIfTheseItemsExist { get; init; } = [];
    /// <summary>Never listed by itself.</summary>
    public bool IsPartOfFusion { get; init; }
    /// <summary>The pieces of something that comes apart.</summary>
    public IReadOnlyList<ClothData> ClothDataUsedInFusion { get; init; } = [];
    public IReadOnlyList<RemoveClothItemPartConditions> AdditionalItemsToRemoveOnEquip { get; init; } = [];
    /// <summary>It snows when it is chosen.</summary>
    public bool IsChristmasParticlesEnabled { get; init; }

    public IReadOnlyList<ClothData> GetClothData() => ClothDataUsedInFusion;
}

/// <summary>While something of this type is worn, it leaves the look, and these types come off with it.</summary>
public sealed record RemoveClothItemPartConditions(ClothType ConditionType, IReadOnlyList<ClothType> RemoveList);
