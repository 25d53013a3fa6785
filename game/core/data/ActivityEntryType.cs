/// <summary>How the player came to an activity.</summary>
public enum ActivityEntryType { NotSpecified = 0, NoItemUIOnly = 1, FromUI = 2, FromMainRoom = 3, FromHorseRanch = 4 }
