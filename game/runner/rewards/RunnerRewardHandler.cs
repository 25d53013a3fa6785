/// <summary>Turns what she picks up into princesses, and once all are won into coins.</summary>
public sealed partial class RunnerRewardHandler : GenericComponentSingleton<RunnerRewardHandler>
{
    public RunnerController runnerController = null!;
    public RunnerUIController runnerUIController = null!;

    /// <summary>Whom the bar fills for, and who was won in this run.</summary>
    private PrincessType currentPrincess = PrincessType.None, unlockedPrincess = PrincessType.None;
    /// <summary>
    /// OnCreated builds these once. Each is handed to a flying item together with an amount, and
    /// the amount is only booked when the callback runs.
    /// </summary>
    private Action<int> countPoints = null!, countCoins = null!, countReward = null!;

    /// <summary>
    /// Begin replaces this with the state of the chosen bar. Until its type is Princess or Coin,
    /// AddPointsInstantly drops what it is given.
    /// </summary>
    public CurrentRewardUnlockData CurrentRewardData { get; private set; } = new();
    /// <summary>Coins from full bars in this run.</summary>
    public int RewardedCoins { get; private set; }

    private RunnerRewardUnlockData Data => runnerController.RunnerPrincessUnlockData;
    /// <summary>
    /// Looked up anew at each use, so it follows CurrentRewardData. Every type but Coin, None
    /// included, gives the princess bar.
    /// </summary>
    private PointProgressBar Bar => CurrentRewardData.progressBarType == ProgressBarType.Coin ? runnerUIController.CoinPointProgressBar : runnerUIController.PrincessPointProgressBar;
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public override void OnCreated()
    {
        base.OnCreated();
        countPoints = amount =>
        {
            Bar.PulsateEffect.Pulsate();
            AddPointsInstantly(amount, false);
        };
        // Silent, because AddCoinsDelayed can already play its sound at the pickup. A full bar
        // pays without a sound at the start, so countReward plays one on arrival.
        countCoins = amount => AddCoinsInstantly(amount, false);
        countReward = amount => AddCoinsInstantly(amount, true);
    }

    /// <summary>A window that is closed in the middle of a run takes nothing along.</summary>
    public override void OnQuitting() => SaveDataAfterLevel();

    /// <summary>
    /// A run can be paused and resumed many times, so saving must bear being repeated within one
    /// run.
    /// </summary>
    public override void OnPaused(bool isPaused)
    {
        if (isPaused) SaveDataAfterLevel();
    }

    /// <summary>Chooses the bar of this run.</summary>
    public void Begin()
    {
        // Runs at each start. Win turns away whoever is unlocked already, so nobody is won twice.
        foreach (PrincessUnlockData princess in Data.PrincessUnlockData)
            if (RunnerRewardUnlockData.PointsOf(princess) >= princess.PointsToUnlock) Win(princess); // older games could pass her by
        // The last princess in the list decides: if she exists, the coin bar is used without a
        // search. The list needs at least one entry. TryFindPrincess also sets currentPrincess and
        // CurrentRewardData when it succeeds.
        bool isPrincess = !PrincessDataManager.Instance.PrincessExists(Data.PrincessUnlockData[^1].PrincessType) && TryFindPrincess();
        if (!isPrincess) FillCoinState();
        runnerUIController.PrincessPointProgressBar.Object.Active = isPrincess;
        runnerUIController.CoinPointProgressBar.Object.Active = !isPrincess;
        // Must follow the choice above, since Bar depends on the type that was just filled in.
        Bar.SetupFillValues(CurrentRewardData);
        runnerController.IsPrincessRewardsUnlocked = !isPrincess;
    }

    /// <summary>
    /// Takes the first in list order who is neither paid for nor present, so the order of the list
    /// is the order of winning.
    /// </summary>
    private bool TryFindPrincess()
    {
        foreach (PrincessUnlockData princess in Data.PrincessUnlockData)
        {
            int points = RunnerRewardUnlockData.PointsOf(princess);
            if (points >= princess.PointsToUnlock || PrincessDataManager.Instance.PrincessExists(princess.PrincessType)) continue; // she may have come another way
            currentPrincess = princess.PrincessType;
            // Despite its name, pointsLeftToUnlockReward holds the whole goal, not the rest. With
            // a goal of 100 and 30 points stored it is 100, and collectedPoints is 30.
            CurrentRewardData = new CurrentRewardUnlockData
            {
                progressBarType = ProgressBarType.Princess, pointsLeftToUnlockReward = princess.PointsToUnlock, startingPointAmount = points, collectedPoints = points,
            };
            return true;
        }
        return false;
    }

    private void FillCoinState()
    {
        CoinUnlockData coins = Data.CoinUnlockData;
        // Coin points are counted from PointsToStartFrom, not from zero. A stored 0 is taken as
        // nothing stored yet and begins there too.
        CurrentRewardData = new CurrentRewardUnlockData
        {
            progressBarType = ProgressBarType.Coin, pointsLeftToUnlockReward = coins.PointsToUnlock, startingPointAmount = coins.PointsToStartFrom,
            collectedPoints = Player.RunnerCoinPoints != 0 ? Player.RunnerCoinPoints : coins.PointsToStartFrom,
        };
    }

    // ---- points

    public void AddPointsInstantly(int points, bool isSoundEffectEnabled)
    {
        if (CurrentRewardData.progressBarType == ProgressBarType.None) return;
        if (isSoundEffectEnabled) UISounds.EarnCollectible.Play();
        CurrentRewardData.collectedPoints += points;
        if (CurrentRewardData.progressBarType == ProgressBarType.Coin) AddToCoinBar();
        else
        {
            Player.AddToPrincessPointDictionary(currentPrincess, points, false);
            int missing = CurrentRewardData.pointsLeftToUnlockReward - CurrentRewardData.collectedPoints;
            // True only for the points that cross the goal. With a goal of 100, going from 95 to
            // 105 leaves missing at -5, and -5 + 10 is above 0: won. The next 10 give -15 + 10,
            // below 0, so she is not won again.
            if (missing <= 0 && missing + points > 0) WinCurrentPrincess(); // these points have done it
        }
        // Set last, because a full coin bar has lowered collectedPoints by now.
        Bar.PointCollected = CurrentRewardData.collectedPoints;
        Bar.PointsLeftToUnlockReward = CurrentRewardData.pointsLeftToUnlockReward;
        UpdateInfoBar();
    }

    /// <summary>
    /// Only the sound happens at once. The points count when countPoints runs, so a total read
    /// before that lacks them.
    /// </summary>
    public void AddPointsDelayed(RunnerSingleCollectible collectible, int rewardAmount, bool isSoundEffectEnabled)
    {
        if (isSoundEffectEnabled) UISounds.EarnCollectible.Play();
        runnerUIController.HandleUIVisualObjectVisualItemMove(collectible.GetCurrentSprite(), OnScreen(collectible), Bar.Transform, countPoints, rewardAmount);
    }

    /// <summary>Every full bar pays, and what is left over begins the next one.</summary>
    private void AddToCoinBar()
    {
        CoinUnlockData coins = Data.CoinUnlockData;
        bool isPaid = false;
        // Each pass takes off one bar's span. From 20 to 100 that is 80, so 190 becomes 110, then
        // 30, and two rewards are paid. PointsToStartFrom must stay below PointsToUnlock, or the
        // loop would not end.
        while (CurrentRewardData.collectedPoints >= CurrentRewardData.pointsLeftToUnlockReward)
        {
            CurrentRewardData.collectedPoints += coins.PointsToStartFrom - CurrentRewardData.pointsLeftToUnlockReward;
            // Counted at once, while the coins bar gets its share only when countReward runs.
            RewardedCoins += coins.CoinsRewardedAmount;
            isPaid = true;
            runnerUIController.HandleUIVisualObjectVisualItemMove(
                runnerUIController.CoinSprite, runnerUIController.CoinPointProgressBar.Position, runnerUIController.CoinsBar.CenterPointTransform, countReward, coins.CoinsRewardedAmount);
        }
        // Stored at every pickup, so FillCoinState can go on from here in the next run.
        Player.RunnerCoinPoints = CurrentRewardData.collectedPoints;
        if (isPaid) Bar.SetupFillValues(CurrentRewardData);
    }

    private void WinCurrentPrincess()
    {
        // First throws when nobody matches. TryFindPrincess took currentPrincess from this same
        // list, so there is a match.
        PrincessUnlockData won = Data.PrincessUnlockData.First(each => each.PrincessType == currentPrincess);
        if (!Win(won)) return;
        unlockedPrincess = currentPrincess;
        CurrentRewardData.princessEgg = won.Egg;
        UISounds.MagicalPurchase.Play();
        int level = runnerController.CurrentTotalLevel + 1;
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.RunnerMinigame, "runner", "unlocked_reward_princess_in_level", currentPrincess.ToString(), $"level_{level}", level);
    }

    /// <summary>Her egg comes out when the castle room next starts.</summary>
    /// <returns>False if that was known already.</returns>
    private static bool Win(PrincessUnlockData princess)
    {
        // Also false when she has no entry in EggRewardPrincessesData. Then nothing is unlocked,
        // and WinCurrentPrincess skips the sound, the egg and the event.
        if (!Player.EggRewardPrincessesData.ContainsKey(princess.PrincessType) || Player.IsEggRewardsStickerUnlocked(princess.PrincessType, 0)) return false; // her egg may be in the room already, locked
        Player.AddToPrincessPointDictionary(princess.PrincessType, 0, true);
        Player.SetEggRewardPrincessUnlocked(princess.PrincessType);
        Player.SetEggRewardsStickerUnlocked(princess.PrincessType, 0, 1);
        return true;
    }

    // ---- coins

    public void AddCoinsInstantly(int amount, bool isSoundEffectEnabled) => runnerUIController.CoinsBar.AddCoinsInstantly(amount, isSoundEffectEnabled);

    public void AddCoinsDelayed(RunnerSingleCollectible collectible, int rewardAmount, bool isSoundEffectEnabled)
    {
        if (isSoundEffectEnabled) UISounds.EarnCoin.Play();
        runnerUIController.HandleUIVisualObjectVisualItemMove(collectible.GetCurrentSprite(), OnScreen(collectible), runnerUIController.CoinsBar.CenterPointTransform, countCoins, rewardAmount);
    }

    /// <summary>
    /// Drops the depth, so the flight starts in the plane of the screen.
    /// </summary>
    private Vector3 OnScreen(RunnerSingleCollectible collectible) => runnerUIController.view.WorldToScreen(collectible.Position) with { Z = 0 };

    // ---- the end

    /// <summary>What still flies counts, then all is saved.</summary>
    public void SaveDataAfterLevel()
    {
        // Has to come first: landing items run their callbacks, which still change points and
        // coins.
        runnerUIController.LandAll();
        // Adds nothing to her points. In a coin run there is no current princess, and AddToCoinBar
        // has stored the points already.
        if (currentPrincess != PrincessType.None) Player.AddToPrincessPointDictionary(currentPrincess, 0, true);
        runnerController.KeepRecord();
    }

    /// <summary>For developers: wins the princess of the bar.</summary>
    public bool CheatAddPointsToUnlock()
    {
        if (CurrentRewardData.progressBarType != ProgressBarType.Princess) return false;
        // Adds exactly the rest: with 30 of 100 it gives 70, missing becomes 0, and the usual
        // check wins her.
        AddPointsInstantly(CurrentRewardData.pointsLeftToUnlockReward - CurrentRewardData.collectedPoints, false);
        return true;
    }
}
