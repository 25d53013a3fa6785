/// <summary>A dish of the food table: how it looks there, what it costs and what happens when she eats it.</summary>
public sealed class FeedingItemData : Asset
{
    /// <summary>Saved games, statistics and films name them so.</summary>
    public enum EatingActivityFoodType
    {
        BatCake = 0, BlueberryPancakes = 1, BubbleTea = 2, ButterflyPotion = 3, CarriageCupcake = 4, FlowerPotion = 5, FroggyPotion = 6, FrostCocktail = 7, GooglyIceCream = 8,
        HeartsCupcake = 9, IceCreamFish = 10, LemonDrink = 11, MagicApple = 12, MonsterJelly = 13, Salad = 14, StrawberryDesert = 15, SweetCocktail = 16, UnicornCake = 17,
    }

    public required EatingActivityFoodType FoodType { get; init; }
    public required Sprite Sprite { get; init; }
    public Vector2 SpriteOffset { get; init; }
    public Vector2 SpriteScale { get; init; } = Vector2.One;
    public Vector3 ShadowOffset { get; init; }
    public Vector3 ShadowScale { get; init; } = Vector3.One;
    public float ShadowOpacity { get; init; } = 0.6f;
    public CustomizationItemUnlockType LockType { get; init; }
    /// <summary>In coins, for so many portions.</summary>
    public int Price { get; init => field = ContentError.Least(0, value, "price"); }
    public int AmountToGet { get; init => field = ContentError.Least(1, value, "number of portions"); } = 1;
    public required Template EatingActivityBaseItem { get; init; }
}
