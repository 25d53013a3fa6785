/// <summary>How a climb ends, what it brings, and the ways on from there.</summary>
public sealed partial class JumperControllerV2
{
    private const string JUMPER_EVENT_GROUP_NAME = "jumper", PORTAL_JUMPER_EVENT_GROUP_NAME = "jumper_portal", ROOM_NAME = "MainRoom";
    /// <summary>
    /// Each level up to 39 is reported, and after that only multiples of five: 40 and 45 are, 41 is
    /// not.
    /// </summary>
    private const int TRACKED_LEVELS = 39, TRACKED_AFTERWARDS = 5, ROWS_OF_A_STRETCH = 10;
    /// <summary>From how far below she comes back.</summary>
    private const float RETURN_DEPTH = 3;

    private string SceneName => IsPortal ? "PortalJumper" : "Jumper";
    private string GroupName => IsPortal ? PORTAL_JUMPER_EVENT_GROUP_NAME : JUMPER_EVENT_GROUP_NAME;
    private AnalyticsEventGroups Group => IsPortal ? AnalyticsEventGroups.PortalJumper : AnalyticsEventGroups.JumperMinigame;

    /// <param name="isFalling">Otherwise she has the gift.</param>
    private void Failed(bool isFalling, bool fallingLeft)
    {
        // A second call while the end is already waiting would start another ShowEnd, so only the
        // first one counts.
        if (CurrentState == JumperState.FAILED) return;
        uiController.SetJumpButtonStatus(false);
        uiController.SetBackButtonState(false);
        if (isFalling)
        {
            fell = true;
            skelAnim.Tracks.Set(MOVEMENT_TRACK, fallingLeft ? fallLeft : fallRight);
            MinigameSounds.JumperFallDown.Play();
            MinigameSounds.JumperPrincessFall.Play();
        }
        CurrentState = JumperState.FAILED;
        // A fall in a portal that is not yet at SpawnCoins gets no offer of an ad, as ShowEnd
        // decides by the same condition, and has its own delay.
        StartRoutine(ShowEnd(IsPortal && isFalling && Player.PortalState != PortalStates.SpawnCoins ? gameOverPortalTime : GAME_OVER_TIME));
    }

    private IEnumerator<Wait> ShowEnd(float delay)
    {
        yield return Wait.Seconds(delay);
        // She may have left during the delay; Leave has then set EXIT, and no popup may open over
        // the departure.
        if (CurrentState != JumperState.FAILED) yield break;
        // Both endings pass through FAILED, and only fell tells them apart. After a fall the ad is
        // offered where it is allowed; if its popup does not open, the climb is lost at once.
        if (!fell) GameWon();
        else if ((!IsPortal || Player.PortalState == PortalStates.SpawnCoins) && uiController.WatchAdPopup.TryShow()) uiController.EnablePopupCamera(true, PopupAnimState.WatchAd);
        else GameLost();
    }

    private void GameWon()
    {
        MinigameSounds.JumperWin.Play();
        MinigameSounds.MinigamePrincessHappy.Play();
        uiController.EnablePopupCamera(true, PopupAnimState.Win);
        uiController.OnGameWin(CreateRewardData());
        CurrentState = JumperState.WIN;
        // The popup and the state are settled above, so this return leaves out nothing but the
        // report.
        if (jumperLevel > TRACKED_LEVELS && jumperLevel % TRACKED_AFTERWARDS != 0) return;
        if (IsPortal) AnalyticsWrapper.TryTrackEvent(Group, GroupName, "completed_portal_jumper");
        else AnalyticsWrapper.TryTrackEvent(Group, GroupName, "total_completed_level", $"level_{jumperLevel}", "coins_collected", CoinsCollected);
    }

    private void GameLost()
    {
        // OnAdFinished and ShowEnd both lead here, and the check lets the loss be counted once.
        if (CurrentState != JumperState.FAILED) return;
        MinigameSounds.MinigamePrincessSad.Play();
        CurrentState = JumperState.GAMEOVER;
        uiController.OnGameLost(CreateRewardData());
    }

    private RewardData CreateRewardData()
    {
        // The record is raised before it is read below, so the high score shown is never less than
        // the score just made. The call also reports coins and time, so it belongs to a final end,
        // not to a fall that may still be continued.
        KeepRecord();
        TrackingManager.instance.OrNone?.TrackSceneCoinsAndTime(SceneName, CoinsCollected, (float)(Clock.RealTime - startTime));
        return new RewardData { score = Score, highscore = Player.JumperHighScore, coinsCollected = CoinsCollected };
    }

    /// <summary>Whichever way the climb ends.</summary>
    private void KeepRecord()
    {
        if (Score > Player.JumperHighScore) Player.JumperHighScore = Score;
    }

    // ---- going on after a fall

    private void OnAdFinished(bool isSuccess)
    {
        if (CurrentState != JumperState.FAILED) return;
        uiController.HideWatchAddPopUp();
        if (!isSuccess)
        {
            GameLost();
            return;
        }
        AnalyticsWrapper.TryTrackEvent(Group, GroupName, "watched_ad_on_level", $"level_{jumperLevel}");
        Fade.Instance.OrNone?.InstantFade(false);
        PartialRestart();
    }

    /// <summary>She comes back on the way's platform in the row of her fall, or in the next one where it holds. The gift's always does.</summary>
    private void PartialRestart()
    {
        // The search starts from where her last jump was to end, in the row princessY.
        princess.LocalPosition = jumpEnd;
        while (true)
        {
            for (int column = 0; column < Preset.GridWidth; column++)
            {
                if (GetPlatform(princessY, column) is not { IsCorrectPath: true } platform) continue;
                // The mended platform replaces the variable too, so the next check looks at the
                // new one and not at the one that gave way.
                if (platform.IsPlatformCollapsing) platform = Mend(platform, column);
                if (platform.IsPlatformFake || platform.IsPlatformBroken) continue;
                ResetToPlatform(column);
                return;
            }
            // No platform of this row would hold her, so she moves up one. A new row is made for
            // each step, as the grid must stay equally far ahead of her.
            princessY++;
            totalCurrentHeightReached++;
            GenerateRow();
        }
    }

    /// <summary>A plain platform of its set takes its place.</summary>
    private JumperPlatformV2 Mend(JumperPlatformV2 old, int column)
    {
        // The kind is the template it was copied from, so the substitute comes from the same set
        // and matches the look of its stretch.
        IReadOnlyList<Template> set = Preset.PlatformTemplates2.Contains(old.kind!) ? Preset.PlatformTemplates2 : Preset.PlatformTemplates;
        // The old one is retired only after this. Were it retired first, it could be popped from
        // the spares and come straight back as its own substitute.
        JumperPlatformV2 platform = SpawnPlatform(set[0], old.Transform.LocalPosition, SlotOf(princessY), column);
        platform.IsCorrectPath = true;
        // The coin changes hands before Retire, which would otherwise put it away with the old
        // platform.
        if (old.Coin is { } coin)
        {
            coin.Transform.SetParent(platform.Transform);
            (platform.Coin, old.Coin) = (coin, null);
        }
        Retire(old);
        return platform;
    }

    private void ResetToPlatform(int column)
    {
        currentPlatform = null;
        // ShowEnd and SettlePortal read this flag, so it must be cleared for a gift taken after
        // the return to count as a win.
        fell = false;
        velocityFall = 0;
        queuedInput = 0;
        princessX = column;
        uiController.SetBackButtonState(true);
        uiController.SetJumpButtonStatus(true);
        CurrentState = JumperState.GAMEPLAY;
        // The leap starts 3 units under the place that PartialRestart gave her, so she rises onto
        // the platform from below.
        LeapFrom(princess.LocalPosition - new Vector3(0, RETURN_DEPTH, 0));
        PlayLeap();
    }

    private bool OnPlatformCollapse(int instanceId)
    {
        // Only the platform she stands on can bring her down. One that collapses during her jump,
        // or after the climb has ended, is answered with false and changes nothing.
        if (!currentPlatform.IsAlive || currentPlatform.Object.Id != instanceId || isJumping || CurrentState != JumperState.GAMEPLAY) return false;
        Failed(true, false);
        return true;
    }

    // ---- what she wins

    public void TakeGift()
    {
        AddGift();
        uiController.SetGiftboxVisibility(false);
        MinigameSounds.JumperSparkle.Play();
        Preset.TemplateFXGiftBox.Copy(princess.WorldPosition, Quaternion.Identity);
        // A win takes this road as well: without a fall, fell stays false and ShowEnd goes on to
        // GameWon.
        Failed(false, false);
    }

    private void AddGift()
    {
        isGiftCollected = true;
        // SpawnStar is tested first and SpawnEgg last, so one gift moves the portal a single step:
        // from egg to star, or from star to coins. The star is also given in a climb outside the
        // portal, and then takes the place of the level item and the higher level.
        if (Player.PortalState == PortalStates.SpawnStar)
        {
            Player.CollectedJumperPortalStar = true;
            Player.PortalState = PortalStates.SpawnCoins;
        }
        else if (!IsPortal)
        {
            GiftsDataManager.Instance.AddLevelItemGift(RoomID.Main, 0).SaveGifts();
            Player.MinigameLevel++;
        }
        else if (Player.PortalState == PortalStates.SpawnEgg) Player.PortalState = PortalStates.SpawnStar;
    }

    private void AddCoin()
    {
        CoinsCollected++;
        uiController.CoinsBar.AddCoins(1, gameCamera.WorldToScreen(princess.WorldPosition) with { Z = 0 });
    }

    // ---- leaving

    private void OnLevelRestart()
    {
        // Only the tap that starts the departure may choose where it leads; a restart after an
        // exit changes nothing. TryShowInterstitialAd reads retry, so it has to run after Leave
        // has returned.
        if (Leave()) retry = true;
    }

    private void OnLevelExit() => Leave();

    /// <returns>False while she is leaving already.</returns>
    private bool Leave()
    {
        if (CurrentState == JumperState.EXIT) return false;
        CurrentState = JumperState.EXIT;
        UISounds.ButtonClick.Play();
        SceneTransitionController.instance.CoverAndThen(TryShowInterstitialAd);
        return true;
    }

    private void TryShowInterstitialAd() => AdViewer.TryPlayAdInterstitial(OnInterstitialAdFinished, SceneName, retry ? SceneName : ROOM_NAME);

    private void OnInterstitialAdFinished()
    {
        // The portal is settled before either scene is loaded, so a retry counts for its level as
        // much as an exit does.
        SettlePortal();
        if (retry)
        {
            SceneLoader.Load(SceneName);
            return;
        }
        PrincessSkinsManager.Instance.RemoveCustomSkinFromCache(TempDataManager.Instance.PrincessSelectedForActivity);
        SceneTransitionController.instance.StartSceneLoad(isGiftCollected ? Scenes.MainRoom : TempDataManager.Instance.PreviousRoomScene, IsPortal ? Scenes.PortalJumper : Scenes.Jumper);
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }

    /// <summary>What the room's portal hears of the climb, whichever way she leaves it.</summary>
    private void SettlePortal()
    {
        // The level's step is added to the stored value, so a second pass would move it twice.
        if (isPortalSettled) return;
        isPortalSettled = true;
        if (IsPortal)
        {
            UpdatePortalLevel();
            TempDataManager.Instance.WonPortal = !fell;
            if (Player.PortalState != PortalStates.SpawnCoins) TempDataManager.Instance.ClosePortal = true;
        }
        else if (Player.PortalState == PortalStates.SpawnStar) UpdatePortalLevel();
    }

    private void UpdatePortalLevel()
    {
        // Without the gift the level drops, however she left, but not below 1: level 2 less 3
        // gives 1.
        int step = isGiftCollected ? portalData.JumperDifficultyIncreasePerWin : -portalData.JumperDifficultyDecreasePerLose;
        Player.PortalMinigameLevel = Math.Max(1, Player.PortalMinigameLevel + step);
    }

    // ---- for developers

    /// <summary>Wins the level at once.</summary>
    public void DebugEndLevel()
    {
        // No coins were picked up, so the expected number is credited, rounded down: a chance of
        // 0.25 over 30 rows gives 7. It replaces what she had collected.
        CoinsCollected = (int)(GetCalculatedCoinSpawnChance() * levelTopRow);
        Player.Coins += CoinsCollected;
        uiController.CoinsBar.SetCoins(Player.Coins);
        TakeGift();
    }

    /// <summary>As if she had climbed so many rows more.</summary>
    public void AddProgress(int rows)
    {
        // Only whole stretches count for the background: 25 rows make 2. The gridIndex stays, so
        // the next rows still join the ones already standing, though they are built as if they
        // were higher up.
        int stretches = rows / ROWS_OF_A_STRETCH;
        gridTopIndex += rows;
        chunkIndex += stretches;
        backgroundGradientPosition += reverseBackgroundGradient ? -stretches : stretches;
        UpdateBackgroundChunkIndex();
        // Types are unlocked by meeting an exact height, which this jump may pass over, so all are
        // opened here.
        Player.UnlockedJumperPlatformTypes = FAKE_TEMPLATE;
    }
}
