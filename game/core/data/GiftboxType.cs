/// <summary>What waits in a gift box. Saved games hold these numbers.</summary>
public enum GiftboxType : byte { Coins = 0, ItemLevel = 1, MatchingMachine = 2, ClothesRack = 3, Wardrobe = 4, MakeUpMirror = 5, Kitchen = 6, NailStand = 7 }
