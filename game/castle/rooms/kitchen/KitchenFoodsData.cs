/// <summary>What the kitchen cooks.</summary>
public sealed class KitchenFoodsData : Asset
{
    public required IReadOnlyList<KitchenFoodTypeData> Foods { get; init; }
    /// <summary>
    /// Empty unless set, so it can be looped over without a null check.
    /// </summary>
    public IReadOnlyList<KitchenFoodTypeData> SpecialFoods { get; init; } = [];
}

/// <summary>
/// Being a record, two entries count as equal only if every property matches: the same FoodType
/// with another Price is a different entry.
/// </summary>
public sealed record KitchenFoodTypeData
{
    /// <summary>
    /// Required, since a forgotten type would otherwise pass as Burger, whose number is 0.
    /// </summary>
    public required KitchenFoodType FoodType { get; init; }
    /// <summary>
    /// Optional: left out, the tier is Basic, and likewise the reaction is None, LockedWithAd false
    /// and Price 0.
    /// </summary>
    public KitchenFoodTier FoodTier { get; init; }
    public KitchenFoodReactionType ReactionType { get; init; }
    public required Template ItemTemplate { get; init; }
    /// <summary>How it looks in a thought.</summary>
    public required Sprite MindBubbleSprite { get; init; }
    public Color MainFoodColor { get; init; }
    public Color SecondaryFoodColor { get; init; }
    public bool LockedWithAd { get; init; }
    public int Price { get; init; }
}

public enum KitchenFoodReactionType { None = 0, Hot = 1, Cold = 2, Sour = 3, Tasty = 4 }

public enum KitchenFoodTier { Basic = 0, Average = 1, Special = 2 }

public enum KitchenFoodType
{
    Burger = 0, Hotdog = 1, Taco = 2, Pizza = 3, Pancake = 4, Pasta = 5, Salad = 6, Cake = 7, MainCourse = 8, Eggs = 9, Sushi = 10, Ham = 11, Gummy = 12,
    Donut = 13, Waffles = 14, Gingerbread = 15, Corn = 16, Fries = 17, IceCream = 18, Vegetables = 19, ChocolateCandy = 20, HeartCandy = 21, Sweets = 22,
    WrappedCandy = 23, Fruits = 24, Cheese = 25, Pie = 26, Jello = 27, Onion = 28, ChristmasCandy = 29,
}
