/// <summary>How a horse wears mane and tail. Saved games hold these numbers.</summary>
public enum HorseHairType
{
    Default = 0, Braids = 1, Curly = 2, Straight = 3, Wavy = 4,
    ActivityDefault = 5, ActivityBraids = 6, ActivityCurly = 7, ActivityStraight = 8, ActivityWavy = 9,
}
