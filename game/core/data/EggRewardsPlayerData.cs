/// <summary>How far the player is with a princess that is won with stickers. Names and order of its members are those of saved games.</summary>
public sealed class EggRewardsPlayerData
{
    public bool IsEggUnlocked { get; set; }
    /// <summary>Her locked egg has been seen in a room.</summary>
    public bool IsEggSpawned { get; set; }
    public List<bool> CollectedStickers { get; set; } = [];
}
