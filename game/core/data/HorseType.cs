/// <summary>The horses of the ranch. A member's name is part of saved keys and of asset names.</summary>
public enum HorseType { None = 0, mint = 1, purple = 2, rainbow = 3 }
