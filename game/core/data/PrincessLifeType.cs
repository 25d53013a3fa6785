/// <summary>How far a princess has grown. Saved games hold these numbers.</summary>
public enum PrincessLifeType { None = -1, Egg = 0, Adult = 3 }
