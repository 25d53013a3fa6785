/// <summary>Who can be won in the runner, one after the other, and the coins that come afterwards.</summary>
public sealed class RunnerRewardUnlockData : Asset
{
    public required IReadOnlyList<PrincessUnlockData> PrincessUnlockData { get; init; }
    public required CoinUnlockData CoinUnlockData { get; init; }

    /// <summary>Her points. Who was never met before begins with some.</summary>
    public static int PointsOf(PrincessUnlockData princess)
    {
        PlayerDataManager player = PlayerDataManager.Instance;
        if (!player.RunnerPrincessPoints.ContainsKey(princess.PrincessType)) player.AddToPrincessPointDictionary(princess.PrincessType, princess.PointsToStartFrom, true);
        return player.RunnerPrincessPoints[princess.PrincessType];
    }
}

/// <param name="PointsToUnlock">Points at which she is won.</param>
/// <param name="PointsToStartFrom">Points she has at first.</param>
public sealed record PrincessUnlockData(PrincessType PrincessType, int PointsToUnlock, int PointsToStartFrom)
{
    // Looked up by name and not held, as in the table of creatures.
    public Sprite? Egg => Assets.Load<Sprite>($"princesses/egg/{PrincessType}");
}

/// <param name="PointsToUnlock">Points for each reward.</param>
/// <param name="PointsToStartFrom">Points from which the bar starts.</param>
public sealed record CoinUnlockData(int PointsToUnlock, int PointsToStartFrom, int CoinsRewardedAmount);
