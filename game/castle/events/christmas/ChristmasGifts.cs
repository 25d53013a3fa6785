public enum ChristmasGiftType { ChristmasTree = 0, Coins = 1, Decoration = 2, Cloth = 3, Egg = 4 }

/// <summary>What is behind a door of the advent calendar.</summary>
public abstract class ChristmasGiftDataBase : Asset
{
    public abstract ChristmasGiftType Type { get; }
    public string GiftName { get; init; } = "";
    /// <summary>Its door, from 0 and without gaps.</summary>
    public int DayIndex { get; init; }
    public Sprite? Icon { get; init; }
}

public sealed class ChristmasCoinsGiftData : ChristmasGiftDataBase
{
    public override ChristmasGiftType Type => ChristmasGiftType.Coins;
    public int Amount { get; init; }
}

public sealed class ChristmasClothGiftData : ChristmasGiftDataBase
{
    public override ChristmasGiftType Type => ChristmasGiftType.Cloth;
    public ClothType ClothingType { get; init; }
    public string ClothName { get; init; } = "";
}

/// <summary>Something for the room, for the tree, or the tree itself.</summary>
public sealed class ChristmasDecorationGiftData : ChristmasGiftDataBase
{
    public override ChristmasGiftType Type => GiftType == ChristmasGiftType.ChristmasTree ? ChristmasGiftType.ChristmasTree : ChristmasGiftType.Decoration;
    public ChristmasGiftType GiftType { get; init; } = ChristmasGiftType.Decoration;
    public string TemplateName { get; init; } = "";
    public bool IsTreeDecoration { get; init; }
    /// <summary>With it, it becomes winter before the windows.</summary>
    public bool HasCustomBackground { get; init; }
}

public sealed class ChristmasEggGiftData : ChristmasGiftDataBase
{
    public override ChristmasGiftType Type => ChristmasGiftType.Egg;
    public PrincessType UnlockedAnimal { get; init; }
}
