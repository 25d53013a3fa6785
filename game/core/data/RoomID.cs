/// <summary>The places where princesses live. Saved games hold these numbers.</summary>
public enum RoomID { Main = 0, HorseRanch = 1, SecondRoom = 2 }
