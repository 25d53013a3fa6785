/// <summary>The middle of the runner: how far and how fast she is, what touches her, and how a run ends.</summary>
[StepOrder(-50)] // her own step sees where she is in this frame
public sealed class RunnerController : GenericComponentSingleton<RunnerController>
{
    private const float LOSE_INPUT_END_OFF_LEVEL_OFFSET = 10, BOOST_SPEED_MODIFIER = 2, BOOST_ACTIVATION_DEACTIVATION_TIME = 1, DEFAULT_GAME_SPEED = 8,
        INFREQUENT_UPDATES_TIMER = 0.5f, FAIL_TIME = 1.5f, LONGEST_STEP = 1;
    private const int LEVEL_FINISHED_STOP_SPAWNING_GAMEITEMS_OFFSET = 30, TRACKED_LEVELS = 39, TRACKED_AFTERWARDS = 5;
    private const string RUNNER_EVENT_GROUP_NAME = "runner", SKIN_NAME = "runnerSkin", SCENE_NAME = "Runner", ROOM_NAME = "MainRoom";

    public RewardsData rewardsData = null!;
    public Transform spatialSoundsTransform = null!;
    /// <summary>Runs when nobody was chosen.</summary>
    public PrincessType defaultPrincessType;
    public SkeletonRenderer skeletonAnimation = null!;
    /// <summary>Comes with the bundle unless set.</summary>
    public RunnerLevelGeneratorDataSO? runnerData;
    /// <summary>She and the camera ride on it.</summary>
    public Transform alwaysMovingGOTransform = null!;
    public RunnerUIController runnerUIController = null!;
    public RunnerRewardUnlockData runnerRewardUnlockData = null!;
    public RunnerRewardHandler runnerRewardHandler = null!;
    public RunnerCharacterMovement runnerCharacterMovement = null!;
    public RunnerPowerUpAnimator runnerPowerUpAnimator = null!;
    public RunnerLevelGenerator runnerLevelGenerator = null!;
    public RunnerChunkGenerator runnerChunkGenerator = null!;
    public RunnerBackdrop backdrop = null!;

    private readonly Dictionary<PowerUpType, float> powerUpTypeToDuration = [];
    /// <summary>
    /// Holds a power once at most, because HandlePowerUp turns a second one of the same kind away.
    /// </summary>
    private readonly List<PowerUpType> activePowerUps = [];
    /// <summary>
    /// Written only by the setter of CurrentRunnerState, so that no change goes unannounced.
    /// </summary>
    private RunnerState currentRunnerState;
    private RunnerProgress progress;
    private Routine? speedRamp;
    /// <summary>
    /// clampedTotalLevel is the index into the level lengths and also sets the score factor; it
    /// stays that of the level being played even after progress has moved on.
    /// </summary>
    private int commonCollectiblesAmount, collectedCoins, currentLevelDistance, clampedTotalLevel;
    private float accumulatedDistance, accumulatedInfrequentUpdatesTimer;
    private double startTime;
    private bool shouldRetry, isPrincessRewardsUnlocked, hasWon;

    public event Action? OnRunnerStateChangeAction;

    public float GameSpeed { get; private set; } = DEFAULT_GAME_SPEED;
    public ActType CurrentAct => CurrentLevelChunkData.ActType;
    /// <summary>What ended the run.</summary>
    public RunnerSingleObstacle? LastSingleObstacleHit { get; private set; }
    public RunnerActChunkDataSO CurrentLevelChunkData { get; private set; } = null!;
    public SpawnData CurrentSpawnData { get; private set; } = null!;
    /// <summary>A shield or a boost protects her.</summary>
    public bool IsInvulnerable { get; private set; }
    public RunnerLevelGeneratorDataSO RunnerData => runnerData!;
    public RunnerRewardUnlockData RunnerPrincessUnlockData => runnerRewardUnlockData;
    public Transform SpatialSoundsTransform => spatialSoundsTransform;
    public int CurrentTotalLevel => progress.TotalLevel;
    /// <summary>Later levels are all alike to the statistics.</summary>
    public bool ShouldTrackRunnerLevel => CurrentTotalLevel <= TRACKED_LEVELS || CurrentTotalLevel % TRACKED_AFTERWARDS == 0;

    public RunnerState CurrentRunnerState
    {
        get => currentRunnerState;
        private set
        {
            // Setting the same state again is silent, so listeners hear real changes only.
            if (currentRunnerState == value) return;
            EventLog.Write("state", ("object", Object), ("from", currentRunnerState.ToString()), ("to", value.ToString()));
            // Stored before the event, because listeners such as the chunk generator read the
            // state back from here.
            currentRunnerState = value;
            OnRunnerStateChangeAction?.Invoke();
        }
    }

    /// <summary>Every princess of the runner is won. Whoever knows it sets it, and the way is laid out.</summary>
    public bool IsPrincessRewardsUnlocked
    {
        get => isPrincessRewardsUnlocked;
        // Initialize reads CurrentSpawnData and lays the first items, so this may be set only
        // after OnStarted has chosen the level.
        set => runnerLevelGenerator.Initialize(isPrincessRewardsUnlocked = value);
    }

    public override void OnCreated()
    {
        base.OnCreated();
        // The cast gives null for an asset of another kind, which then ends in the same way back
        // to the main room as a missing one.
        runnerData = runnerData.OrNone ?? AssetBundleDataHolder.Instance.RunnerData as RunnerLevelGeneratorDataSO;
        if (runnerData.IsAlive) return;
        Log.Error("The runner has no levels", this);
        Object.Active = false; // nothing of it starts
        SceneTransitionController.instance.StartSceneLoad(Scenes.MainRoom, Scenes.None);
    }

    public override void OnEnabled()
    {
        runnerUIController.OnRestart += OnLevelRestart;
        runnerUIController.OnBack += OnLevelExit;
        runnerUIController.OnWatchAdPopupClose += GameLost;
        // Leaving by the back key does not pass through TryShowInterstitialAd, which saves on the
        // other ways out, so the save is hooked in here as well.
        SceneTransitionController.instance.OnLeavingByBackKey.Add(runnerRewardHandler.SaveDataAfterLevel);
    }

    public override void OnDisabled()
    {
        runnerUIController.OnRestart -= OnLevelRestart;
        runnerUIController.OnBack -= OnLevelExit;
        runnerUIController.OnWatchAdPopupClose -= GameLost;
        SceneTransitionController.instance.OnLeavingByBackKey.Remove(runnerRewardHandler.SaveDataAfterLevel);
    }

    public override void OnStarted()
    {
        startTime = Clock.RealTime;
        SoundController.Instance.OrNone?.ClearPools();
        // Assigned by index, so a kind listed twice takes its last duration instead of throwing.
        foreach (PowerUpDurationData data in RunnerData.PowerUpDurationData) powerUpTypeToDuration[data.PowerUpType] = data.Duration;

        progress = RunnerProgress.Load(RunnerData);
        int[] lengths = RunnerData.LevelDataSO.LevelLengths;
        // Levels beyond the table keep the last length: with 10 entries, levels 9 and 25 both use
        // index 9.
        clampedTotalLevel = Math.Min(progress.TotalLevel, lengths.Length - 1);
        currentLevelDistance = lengths[clampedTotalLevel];
        // Items stop 30 units before the end, so a level of 300 gives a limit of 270.
        runnerLevelGenerator.UpdateCurrentLevelDistances(currentLevelDistance, currentLevelDistance - LEVEL_FINISHED_STOP_SPAWNING_GAMEITEMS_OFFSET);
        runnerUIController.TotalLevelDistance = currentLevelDistance;

        EndlessLevelSetData endless = RunnerData.EndlessLevelSetData;
        // SetIndex counts in a different list once the story is finished. The endless part changes
        // its ground by it but keeps the spawn table of its first set.
        CurrentLevelChunkData = progress.IsStoryFinished ? endless.EndlessChunks[progress.SetIndex] : RunnerData.StoryLevelSets[progress.SetIndex].ChunkDataSO;
        CurrentSpawnData = progress.IsStoryFinished ? endless.EndlessLevelSets[0].SpawnData : RunnerData.StoryLevelSets[progress.SetIndex].SpawnData;
        // CurrentAct reads CurrentLevelChunkData, so this cannot come before the level data is
        // chosen.
        runnerUIController.UpdateDistanceBarArt(CurrentAct);

        Dress();
        TrackEntry();
        runnerUIController.WatchAdPopup.Initialize(OnAdFinished, rewardsData.RewindCost);
        MusicController.Instance.OrNone?.PlayMusic(Track.Runner);
        // Started last, because laying the ground needs the level data chosen above.
        StartRoutine(Reveal());
    }

    private IEnumerator<Wait> Reveal()
    {
        // All of this happens behind the loading screen, which goes only at the end; the waits
        // between the steps split up the work.
        runnerChunkGenerator.HandleInitialDataSetup();
        yield return Wait.Breath;
        runnerRewardHandler.Begin();
        backdrop.Show(CurrentLevelChunkData, currentLevelDistance);
        yield return Wait.Breath;
        yield return Wait.For(SkeletonPages.Arrive());
        SceneTransitionController.instance.HideLoadingScreen(0, true);
    }

    public override void OnFrame()
    {
        if (CurrentRunnerState != RunnerState.InGameplay) return;
        // A slow frame moves her by 1 at most: 0.2 seconds at speed 8 would be 1.6. The item
        // generator goes on by one unit a call at most, so longer steps would let her catch up
        // with it.
        float time = Clock.FrameTime, way = MathF.Min(time * GameSpeed, LONGEST_STEP);
        accumulatedDistance += way;
        // With a level of 300 she can no longer be steered beyond 310.
        if (accumulatedDistance > currentLevelDistance + LOSE_INPUT_END_OFF_LEVEL_OFFSET) runnerCharacterMovement.IsInputEnabled = false;
        runnerUIController.DistanceTraveled = accumulatedDistance;
        alwaysMovingGOTransform.Move(new Vector3(way, 0, 0));
        // Read after the move, so both generators work with her place in this frame.
        float x = alwaysMovingGOTransform.WorldPosition.X;
        runnerChunkGenerator.HandleGameLoopChunkSpawning(time, x);
        runnerLevelGenerator.HandleGameLoopItemSpawning(time, x);

        accumulatedInfrequentUpdatesTimer += time;
        // Going through the pools twice a second is enough, as the limits lie well behind her; at
        // boost speed they lag by about 8 units.
        if (accumulatedInfrequentUpdatesTimer > INFREQUENT_UPDATES_TIMER)
        {
            accumulatedInfrequentUpdatesTimer = 0;
            runnerLevelGenerator.UpdateDisableAfterPosition(x);
            runnerChunkGenerator.UpdateDisableAfterPosition(x);
        }
        // Done each frame, because the things have to follow a target that moves itself.
        if (activePowerUps.Contains(PowerUpType.Magnet)) runnerLevelGenerator.HandleMagnet();
    }

    public void HandleLevelStart() => CurrentRunnerState = RunnerState.InGameplay;

    // ---- what she touches

    public void HandleCollectibleCollision(RunnerSingleCollectible collectible, int rewardAmount)
    {
        // With a magnet the reward is booked at once; otherwise it goes through the delayed call,
        // which is given the thing itself.
        bool isDrawn = activePowerUps.Contains(PowerUpType.Magnet);
        switch (collectible.Type)
        {
            case CollectibleType.CommonCollectible:
                AddToCommonRewardAmount(rewardAmount);
                if (isDrawn) runnerRewardHandler.AddPointsInstantly(rewardAmount, true);
                else runnerRewardHandler.AddPointsDelayed(collectible, rewardAmount, true);
                break;
            case CollectibleType.RareCollectible:
                collectedCoins += rewardAmount;
                if (isDrawn) runnerRewardHandler.AddCoinsInstantly(rewardAmount, true);
                else runnerRewardHandler.AddCoinsDelayed(collectible, rewardAmount, true);
                break;
            // A power of kind None matches no case, so touching it does nothing.
            case CollectibleType.PowerUpCollectible when collectible.PowerUp != PowerUpType.None:
                SoundController.Instance.OrNone?.PlayInteractionSound(InteractionSounds.PowerUpPickup, _customPitch: 2);
                HandlePowerUp(collectible.PowerUp);
                // Called even if HandlePowerUp turned the power away as already active. A kind
                // without an entry gets a duration of 0.
                runnerPowerUpAnimator.AnimatePowerUp(collectible.PowerUp, powerUpTypeToDuration.GetValueOrDefault(collectible.PowerUp));
                break;
        }
    }

    public void AddToCommonRewardAmount(int commonReward)
    {
        // The same sum goes into the score in KeepRecord.
        commonCollectiblesAmount += commonReward;
        runnerUIController.SetDisplayOfCommonRewardAmount(commonCollectiblesAmount);
    }

    public void HandleObstacleCollision(RunnerSingleObstacle obstacle)
    {
        // Asked before the state, so a protected hit never ends the run. Only a shield makes a
        // sound; a boost goes through silently.
        if (IsInvulnerable)
        {
            if (activePowerUps.Contains(PowerUpType.Shield)) MinigameSounds.RunnerShieldImpact.Play();
            return;
        }
        // The first hit sets Failed below, so further obstacles touched in the same fall are
        // ignored.
        if (CurrentRunnerState != RunnerState.InGameplay) return;
        PrincessSounds.RunnerFallObstacleHitEmotions.Play();
        MinigameSounds.JumperFallDown.Play();
        CurrentRunnerState = RunnerState.Failed;
        LastSingleObstacleHit = obstacle;
        runnerCharacterMovement.HandleGameOverAnimations(obstacle);
        runnerCharacterMovement.DisablePowerUpVisualAuras();
        StartRoutine(OfferToContinue());
    }

    private IEnumerator<Wait> OfferToContinue()
    {
        yield return Wait.Seconds(FAIL_TIME);
        // RevivePlayer may have run during the wait; then no offer may appear over a running game.
        if (CurrentRunnerState != RunnerState.Failed) yield break;
        // When the popup cannot be shown there is nothing to wait for, and the run is lost at
        // once.
        if (runnerUIController.WatchAdPopup.TryShow()) runnerUIController.EnablePopupCamera(true, PopupAnimState.WatchAd);
        else GameLost();
    }

    // ---- powers

    public void HandlePowerUp(PowerUpType type)
    {
        if (activePowerUps.Contains(type)) return;
        activePowerUps.Add(type);
        // A magnet changes neither her protection nor her speed.
        if (type == PowerUpType.Magnet) return;
        // The additional collider and the flag are switched together, here and in EndProtection,
        // and must not come apart.
        runnerCharacterMovement.AdditionalPowerUpCollider.Active = IsInvulnerable = true;
        if (type != PowerUpType.Boost) return;
        SoundController.Instance.OrNone?.PlayMinigameSound(MinigameSounds.RunnerBoostStart, 4);
        ChangeSpeed(increaseSpeed: true);
    }

    public void HandlePowerUpEnd(PowerUpType type)
    {
        // Removed first, because EndProtection looks at what is left in the list.
        activePowerUps.Remove(type);
        if (type == PowerUpType.Magnet) runnerLevelGenerator.DisableMagnet();
        // A boost ending during the run slows her down first, and the ramp lifts the protection
        // when it is done. At the level's end the speed has already been reset, so the protection
        // can go at once.
        if (type == PowerUpType.Boost && CurrentRunnerState is not (RunnerState.TransitionToLevelFinished or RunnerState.LevelFinished))
        {
            MinigameSounds.RunnerBoostEnd.Play();
            ChangeSpeed(increaseSpeed: false);
        }
        else EndProtection();
    }

    /// <summary>A boost protects her until she is as slow again as her jumps expect.</summary>
    private void EndProtection()
    {
        // If a shield ends while she slows down and is still at 12, nothing changes yet; the ramp
        // asks again when it has reached 8.
        if (activePowerUps.Contains(PowerUpType.Shield) || activePowerUps.Contains(PowerUpType.Boost) || GameSpeed > DEFAULT_GAME_SPEED) return;
        runnerCharacterMovement.AdditionalPowerUpCollider.Active = IsInvulnerable = false;
    }

    private void ChangeSpeed(bool increaseSpeed)
    {
        // Two ramps at once would both write GameSpeed. The new one begins at the speed the old
        // one had reached.
        speedRamp?.Stop();
        speedRamp = StartRoutine(BoostSpeedSequence(increaseSpeed));
    }

    private IEnumerator<Wait> BoostSpeedSequence(bool increaseSpeed)
    {
        // The target is 16 with a boost and 8 without.
        float start = GameSpeed, target = DEFAULT_GAME_SPEED * (increaseSpeed ? BOOST_SPEED_MODIFIER : 1);
        for (float elapsed = 0; elapsed < BOOST_ACTIVATION_DEACTIVATION_TIME; elapsed += Clock.FrameTime)
        {
            // Half a second into a boost from 8, the speed is 12.
            GameSpeed = float.Lerp(start, target, elapsed / BOOST_ACTIVATION_DEACTIVATION_TIME);
            yield return Wait.NextFrame;
        }
        // The loop leaves off a little before the target. Without the exact value she would stay
        // just above 8 after a boost, and EndProtection would never let the protection go.
        GameSpeed = target;
        // After speeding up this changes nothing, since the boost is still in the list. After
        // slowing down it ends the protection unless a shield is left.
        EndProtection();
    }

    // ---- the end of a run

    private void OnAdFinished(bool isSuccess)
    {
        // The answer may come when she has already been revived or is leaving; then it no longer
        // counts.
        if (CurrentRunnerState != RunnerState.Failed) return;
        if (!isSuccess)
        {
            runnerUIController.HideWatchAddPopUp();
            // The popup's close event leads to GameLost too; its check of the state lets only one
            // call through.
            GameLost();
            return;
        }
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.RunnerMinigame, RUNNER_EVENT_GROUP_NAME, "watched_ad_on_level", $"level_{CurrentTotalLevel}");
        RevivePlayer(false);
    }

    /// <param name="revivedManually">Without the popup's help, which is closed therefore.</param>
    public void RevivePlayer(bool revivedManually)
    {
        CurrentRunnerState = RunnerState.InGameplay; // before the popup goes, which else would end the run
        if (revivedManually) runnerUIController.ForceCloseWatchAdPopUp();
        runnerUIController.EnablePopupCamera(false, PopupAnimState.Empty);
        runnerCharacterMovement.HandleRevival();
    }

    private void GameLost()
    {
        if (CurrentRunnerState != RunnerState.Failed) return;
        CurrentRunnerState = RunnerState.GameOver;
        MinigameSounds.MinigamePrincessSad.Play();
        runnerUIController.OnGameLost(CreateRewardData());
    }

    /// <summary>She reached the chest: the level counts, whatever happens now.</summary>
    public void HandleLevelEndTransition()
    {
        // A second call would move progress on by another level.
        if (hasWon) return;
        hasWon = true;
        runnerPowerUpAnimator.PowerUpEffectsVisuals.Active = false;
        // A ramp still running would overwrite the speed set next.
        speedRamp?.Stop();
        GameSpeed = DEFAULT_GAME_SPEED;
        CurrentRunnerState = RunnerState.TransitionToLevelFinished;
        // From here CurrentTotalLevel is the number of the next level, and the tracking in
        // HandleLevelEnd uses that number.
        progress = progress.Next(RunnerData);
        progress.Save();
    }

    public void HandleLevelEnd()
    {
        // Only the transition leads here, and the state set next keeps the tracking and the win
        // screen from coming twice.
        if (CurrentRunnerState != RunnerState.TransitionToLevelFinished) return;
        CurrentRunnerState = RunnerState.LevelFinished;
        TrackingManager.instance.OrNone?.TrackSceneCoinsAndTime(SCENE_NAME, collectedCoins, (float)(Clock.RealTime - startTime));
        if (ShouldTrackRunnerLevel)
            AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.RunnerMinigame, RUNNER_EVENT_GROUP_NAME, "total_completed_level", $"level_{CurrentTotalLevel}", "coins_collected", collectedCoins);
        MinigameSounds.MinigamePrincessHappy.Play();
        runnerUIController.SetMovementButtonStatus(false);
        runnerUIController.OnGameWin(CreateRewardData());
        runnerUIController.EnablePopupCamera(true, PopupAnimState.Win);
    }

    private RewardData CreateRewardData()
    {
        // Has to run before the highscore is read below, so that a new record already shows in
        // this data.
        int score = KeepRecord();
        return new RewardData { score = score, highscore = PlayerDataManager.Instance.RunnerHighscore, coinsCollected = runnerRewardHandler.RewardedCoins + collectedCoins, skinName = Princess };
    }

    /// <returns>What this run is worth so far.</returns>
    public int KeepRecord()
    {
        // Whole-number division: level indices 0 to 99 count once, 100 to 199 twice. At index 120,
        // 250 collected make 500.
        int score = (runnerRewardHandler.RewardedCoins + commonCollectiblesAmount + collectedCoins) * (clampedTotalLevel / 100 + 1);
        // Only ever raises the record, so it can be called several times in one run.
        if (score > PlayerDataManager.Instance.RunnerHighscore) PlayerDataManager.Instance.RunnerHighscore = score;
        return score;
    }

    // ---- leaving

    private void OnLevelRestart()
    {
        // Set only if this press began the leaving, so a restart pressed after the exit changes
        // nothing. CoverAndThen must call back later and not at once, because the callback reads
        // this flag.
        if (OnDone()) shouldRetry = true;
    }

    /// <returns>False while she is leaving already.</returns>
    public bool OnDone()
    {
        if (CurrentRunnerState == RunnerState.Exiting) return false;
        CurrentRunnerState = RunnerState.Exiting;
        UISounds.ButtonClick.Play();
        SceneTransitionController.instance.CoverAndThen(TryShowInterstitialAd);
        return true;
    }

    private void OnLevelExit() => OnDone();

    /// <summary>The doors have closed. Until then she could pick something up.</summary>
    private void TryShowInterstitialAd()
    {
        runnerRewardHandler.SaveDataAfterLevel();
        // The last name is where she goes next: this scene again for a restart, otherwise the
        // room.
        AdViewer.TryPlayAdInterstitial(OnInterstitialAdFinished, SCENE_NAME, shouldRetry ? SCENE_NAME : ROOM_NAME);
    }

    private void OnInterstitialAdFinished()
    {
        // A restart returns before the skin is dropped from the cache and the music is stopped, as
        // both belong to the way back to the room.
        if (shouldRetry)
        {
            SceneLoader.Load(SCENE_NAME);
            return;
        }
        PrincessSkinsManager.Instance.RemoveCustomSkinFromCache(Princess);
        SceneTransitionController.instance.StartSceneLoad(Scenes.MainRoom, Scenes.Runner);
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }

    // ---- who runs

    private PrincessType Princess => TempDataManager.Instance.PrincessSelectedForActivity is var chosen and not PrincessType.None ? chosen : defaultPrincessType;

    private void Dress()
    {
        PrincessSkinsManager skins = PrincessSkinsManager.Instance;
        if (Princess == PrincessType.avatar) PrincessLooks.Show(Princess, skeletonAnimation);
        else skins.SetCustomSkin(Princess, skeletonAnimation, SKIN_NAME, useCustomizationSkinAsBase: false);
        // Copies the skin she wears now, so it has to follow the dressing above.
        runnerUIController.Figures.Wear(skeletonAnimation.Skeleton.Skin);
    }

    private void TrackEntry()
    {
        TempDataManager journey = TempDataManager.Instance;
        // The first entry ever is tracked in its own way and is not counted as an ordinary one
        // too.
        if (!AnalyticsWrapper.TryTrackFirstEntry(RUNNER_EVENT_GROUP_NAME, journey.EntryTypeToActivity))
            AnalyticsWrapper.TryTrackEntry(AnalyticsEventGroups.RunnerMinigame, RUNNER_EVENT_GROUP_NAME, journey.EntryTypeToActivity);
        // Cleared after use, so that a later entry does not inherit this one's origin.
        journey.EntryTypeToActivity = ActivityEntryType.NotSpecified;
    }
}
