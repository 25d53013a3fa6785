/// <summary>What princesses leave lying about.</summary>
public enum TrashType { Cupcake = 0, CandyWrapper = 1, Ribbon = 2, Coin = 3, Paper = 4, Cup = 5, Rose = 6, Apple = 7, Feather = 8 }

/// <summary>A piece of litter, as saved games hold it.</summary>
public sealed class TrashData
{
    public float x, z, y;
    public byte type, coinAmount;
}

public sealed class TrashList
{
    public List<TrashData> list = [];
}
