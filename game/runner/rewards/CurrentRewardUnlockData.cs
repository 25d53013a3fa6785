/// <summary>What a full bar brings.</summary>
public enum ProgressBarType { None = -1, Princess = 0, Coin = 1 }

/// <summary>How full the bar is that is shown in this run.</summary>
public sealed class CurrentRewardUnlockData
{
    public ProgressBarType progressBarType = ProgressBarType.None;
    public int startingPointAmount = 1, collectedPoints = 1, pointsLeftToUnlockReward = 1;
    /// <summary>The egg of the princess who was won in this run.</summary>
    public Sprite? princessEgg;
}
