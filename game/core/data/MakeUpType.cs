/// <summary>Where make-up goes. Members' names are part of saved games.</summary>
public enum MakeUpType { Eyelids = 0, Eyelash = 1, Blush = 2, Facepaint = 3, Lips = 4 }
