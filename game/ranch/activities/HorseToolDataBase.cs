/// <summary>How the player comes by a tool.</summary>
public enum UnlockType { None = 0, Unlocked = 1, Coins = 2, Ad = 3 }

/// <summary>What a brush or a tool of the wash costs, and how it is held.</summary>
public abstract class HorseToolDataBase : Asset
{
    public required UnlockType UnlockType { get; init; }
    /// <summary>In coins. Where there are no ads, they pay for what an ad would.</summary>
    public int Price { get; init => field = ContentError.Least(0, value, "price"); }
    /// <summary>How often it can be used once it is paid for.</summary>
    public int TryAmounts { get; init; }
    /// <summary>In degrees.</summary>
    public float SpriteZRotationWhenHeld { get; init; }
    /// <summary>It is used up; others are free.</summary>
    public bool IsConsumable => UnlockType != UnlockType.Unlocked;
    public Payment Payment => UnlockType == UnlockType.Ad ? Payments.FilmOrCoins : IsConsumable ? Payment.Coins : Payment.None;
}
