/// <summary>What one play of a mini-game brought.</summary>
public sealed class RewardData
{
    public int score, highscore;
    /// <summary>Picked up on the way.</summary>
    public int coinsCollected;
    /// <summary>Who played.</summary>
    public PrincessType skinName;
}
