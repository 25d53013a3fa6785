/// <summary>What the nail stand offers. Members' names are part of saved games.</summary>
public enum NailActivitySelectableItemType { None = 0, Nails = 1, Rings = 2, Tattoos = 3, NailColors = 4, NailPatterns = 5, NailGems = 6 }
