/// <summary>What washes and dries a horse. Saved games hold these numbers.</summary>
public enum HorseWashToolType { None = 0, Dryer = 1, Towel = 2, Sponge0 = 3, Sponge1 = 4, Sponge2 = 5 }
