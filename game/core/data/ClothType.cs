/// <summary>Where and how a piece of clothing is worn. Members' names are part of saved games.</summary>
public enum ClothType
{
    HeadAccessories = 0, Glasses = 1, Top = 2, SkirtMedium = 3, SkirtNarrow = 4, SkirtPuffyLong = 5, SkirtPuffyShort = 6, SkirtTrapeze = 7, Pants = 8,
    NightWearDress = 9, NightWear = 10, Shoes = 11, Wings = 12, WingsBird = 13, Outfit = 14, Skirt = 15, Dresses = 16, Gloves = 17, SkirtNarrowShort = 18,
    Hat = 19, TopBase = 20, Crown1 = 21, ChristmasSet = 22, Costume = 23, Earrings = 24, Crown2 = 25, Crown3 = 26, Crown4 = 27, Necklace = 28, Hat2 = 29,
    ModifiedTop = 30, ModifiedPants = 31, NightwearHead = 32,
}

public static class ClothLayers
{
    extension(ClothType type)
    {
        /// <summary>Whole outfits lie under costumes, and both under single things: who puts on glasses keeps her dress. Shoes go over the feet of pyjamas.</summary>
        public int Layer => type switch { ClothType.Outfit => 0, ClothType.Costume or ClothType.ChristmasSet => 1, ClothType.Shoes => 3, _ => 2 };
    }
}
