namespace Analytics;

/// <summary>What was earned, watched and clicked since the last report. Names and order are those of saved games.</summary>
public sealed class AnalyticsSavedData
{
    /// <summary>Coins by place.</summary>
    public Dictionary<string, int>? CoinsEarned { get; set; }
    /// <summary>Ads watched for the egg of a princess. They are never reported, and stay until she hatches.</summary>
    public Dictionary<PrincessType, int>? EggAdsWatchedCount { get; set; }
    public Dictionary<string, int>? RewardedAdsWatched { get; set; }
    /// <summary>Ads between scenes, by the way taken.</summary>
    public Dictionary<string, int>? InterstitialAdsWatched { get; set; }
    public Dictionary<string, int>? InGameAdsClicked { get; set; }

    public Dictionary<string, int> GetCoinsEarned() => CoinsEarned ??= [];
    public Dictionary<PrincessType, int> GetCharacterEggAdsWatched() => EggAdsWatchedCount ??= [];
    public Dictionary<string, int> GetRewardedAdsWatched() => RewardedAdsWatched ??= [];
    public Dictionary<string, int> GetInterstitialAdsWatched() => InterstitialAdsWatched ??= [];
    public Dictionary<string, int> GetInGameAdsClicked() => InGameAdsClicked ??= [];
}
