/// <summary>Something the player can be given or buy.</summary>
public abstract record ItemSpawnData
{
    public required string Name { get; init; }
    /// <summary>Coins.</summary>
    public int Price { get; init => field = ContentError.Least(0, value, "price"); }
    public PurchaseTypes Purchase { get; init; }
    /// <summary>The player has it from the first start.</summary>
    public bool OwnedByDefault { get; init; }
}

/// <summary>How something comes to the player: it cannot be bought, it is bought in the egg shop, or a toy brings it.</summary>
public enum PurchaseTypes { NonPurchasable = 0, Shop = 1, Toy = 2 }
