/// <summary>The wardrobes: each has clothes of its own.</summary>
public enum PrincessDressUpType { None = 0, MainRoomRegular = 1, Ranch = 2, MainRoomYear2000 = 3 }
