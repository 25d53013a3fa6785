public enum CreatureType { None = 0, Princess = 1, Horse = 2, Cat = 3 }

/// <summary>How a creature came to rest after a finger carried it.</summary>
public enum InteractionTypes { None = 0, StrongSwipe = 1, Drop = 2 }
