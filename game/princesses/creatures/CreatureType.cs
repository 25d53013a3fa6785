public enum CreatureType { None = 0, Princess = 1, Horse = 2, Cat = 3 }

/// <summary>How a creature came to rest after a finger carried it.</summary>
public enum InteractionTypes { None = 0, StrongSwipe = 1, Drop = 2 }

/// <summary>How far a toy with several uses has come with a creature.</summary>
public enum AnimationHandlerState { Undefined = 0, First = 1, Second = 2, Third = 3, Fourth = 4, Fifth = 5 }
