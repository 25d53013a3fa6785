/// <summary>Toys that come once enough princesses live in the castle.</summary>
public enum ToyTypesUnlockedByPrincesses { WardrobeUnlocked = 0, MakeUpUnlocked = 1, MatchingMachine = 2, NailStandUnlocked = 3 }
