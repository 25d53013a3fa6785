/// <summary>What is saved of one horse.</summary>
public sealed class HorseData
{
    /// <summary>Counts the horses of this player, from 0.</summary>
    public int SpawnId { get; set; }
    public HorseType Type { get; set; }
    /// <summary>It lives on the ranch.</summary>
    public bool IsUnlocked { get; set; }
}
