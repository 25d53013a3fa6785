/// <summary>A princess's egg: it waits for its time, then for the wand that opens its locks, then for the taps that crack it.</summary>
public sealed partial class AnimalBabyBehaviour : Touchable
{
    /// <summary>
    /// Has a meaning only while EggState is LockLocked. Sleeping turns to CanBeUnlocked when the
    /// cooldown ends, and UnlockAllLocks sets BeingUnlocked; CareForLocks then leads on to the taps
    /// or back to Sleeping.
    /// </summary>
    private enum LockState { Sleeping = 0, CanBeUnlocked = 1, BeingUnlocked = 2 }

    private const int OVERWRITE_LOCK_COUNTER_AMOUNT = 2;
    private const float UNLOCK_ALL_LOCKS_DELAY = 1;
    /// <summary>Seconds in which a new player gets no further before the first egg shows what it needs.</summary>
    private const float PATIENCE = 6;

    /// <summary>Nobody is sold a speed-up for less.</summary>
    private static readonly TimeSpan shortestSpeedUp = TimeSpan.FromMinutes(1);

    public PrincessType princessType = PrincessType.None;
    /// <summary>Until the wand can come.</summary>
    public Timer timer = null!;
    public Transform eggCenterTransform = null!;
    public SkeletonRenderer eggSpine = null!;
    public Template prefabFXEgg = null!, eggAllLockUnlockBuildUpParticles = null!, fxGlassBurstPrefab = null!;
    public MindBubble mindBubble = null!;
    public int tapToBreakCount = 4;
    /// <summary>Seconds before the locks glow for the wand, and those in which they fall.</summary>
    public float minLockUnlockingCooldown = 0.5f, maxLockUnlockingCooldown = 1.5f, afterLockFallDelay = 3.4f;
    public Collider2 circleCollider = null!;
    /// <summary>By the number of locks.</summary>
    public List<SpineAni> eggIdleWithLocks = [];
    /// <summary>The last one falls first.</summary>
    public List<SpineAni> eggLockFalling = [];
    public List<SpineAni> eggCracking = [], eggIdleCracked = [];
    /// <summary>It glows and shakes its locks.</summary>
    public SpineAni eggReady = null!;
    /// <summary>It falls into the room, answers a finger, and its shell flies apart.</summary>
    public SpineAni eggLanding = null!, eggJump = null!, eggOpening = null!;
    /// <summary>Where each lock hangs.</summary>
    public List<Transform> lockPositions = [];
    public Label princessNameTMP = null!;
    /// <summary>Taps the first egg of all until the player does.</summary>
    public SceneObject hand = null!;

    private SpineAnimationsController animations = null!;
    private LockState eggLockState;
    private float lockUnlockingCooldown, afterLockFallCooldown, patience = PATIENCE;
    private int tapToBreakCounter, lockCounter;

    public int SpawnId { get; private set; }
    public PrincessLifeType LifeType { get; private set; } = PrincessLifeType.None;
    public PrincessEggState EggState { get; private set; }
    public Collider2 CircleCollider => circleCollider;
    public Action<AnimalBabyBehaviour>? OnPrincessDestroy { get; set; }

    public override bool CameraMovementAllowed => false;
    private bool IsWaiting => EggState == PrincessEggState.TimerLocked && !timer.OverTargetTime;

    private static PrincessDataManager Household => PrincessDataManager.Instance;

    /// <summary>Whose egg it is. Comes before its first frame.</summary>
    public void SetPrincessData(PrincessData data) => (princessType, SpawnId) = (data.Type, data.SpawnId);

    public override void OnEnabled() => timer.OnTouched += OnTouchedWhileWaiting;

    public override void OnDisabled()
    {
        timer.OnTouched -= OnTouchedWhileWaiting;
        // Arrive hides the skeleton until the room is in sight. If the egg is switched off during
        // that wait, the skeleton is shown again here, as CareForLocks counts only while it is
        // enabled.
        if (eggSpine.IsAlive) eggSpine.Enabled = true; // it was still to fall
    }

    public override void OnDestroyed() => OnPrincessDestroy?.Invoke(this);

    public override void OnStarted()
    {
        // In that case animations stays null and LifeType stays None, and OnFrame and OnTouch
        // return at once because of the latter.
        if (!RoomBase.InstanceExists || !Household.PrincessExists(princessType)) return; // a gallery shows it
        PrincessData data = Household.GetPrincessData(princessType)!;
        animations = new SpineAnimationsController(eggSpine.Skeleton);
        eggSpine.Wear(eggSpine.data.FindSkin(princessType.ToString()));
        (tapToBreakCounter, lockCounter, LifeType) = (data.TapToBreakCounter, data.LockCounter, data.LifeType);
        Appear(data);
    }

    private void Appear(PrincessData data)
    {
        princessNameTMP.Text = PlayerDataManager.Instance.princessesEntityData.OrNone?.GetPrincessSpawnDataByType(princessType)?.Name ?? "";
        // The argument is read before StartCountdown sets IsEggPlaced. With the two swapped, a new
        // egg would be taken for a placed one and would not fall into the room.
        StartRoutine(Arrive(isNew: !data.IsEggPlaced));
        if (lockCounter == 0) AwaitTaps();
        else StartCountdown(data);
        // Comes last so that the times and IsEggPlaced, which StartCountdown writes into data, are
        // there to be saved.
        Household.SavePrincessData(princessType);
    }

    /// <summary>A new egg falls into the room as soon as somebody can see it.</summary>
    private IEnumerator<Wait> Arrive(bool isNew)
    {
        animations.Loop(IdleAnimation());
        if (isNew)
        {
            // While this is off CareForLocks does not count either, so the wand is not called for
            // an egg that has yet to fall.
            eggSpine.Enabled = false;
            princessNameTMP.Transform.LocalScale = timer.Transform.LocalScale = default;
            yield return Wait.Until(static () => RoomBase.IsInSight);
            eggSpine.Enabled = true;
            PlayOnce(eggLanding);
            ShowSignsAfter(eggLanding.RefAni.Duration);
        }
        SpawnEffect(prefabFXEgg, eggCenterTransform.WorldPosition);
        PrincessSounds.AnimalEggAppear.Play();
    }

    /// <summary>Its name and its clock pop up once it lies there.</summary>
    private void ShowSignsAfter(float seconds)
    {
        const float TIME = 0.3f;
        Tween.Scale(princessNameTMP.Transform, 1, TIME).After(seconds).With(Ease.OutBack);
        Tween.Scale(timer.Transform, 1, TIME).After(seconds).With(Ease.OutBack);
    }

    private void PlayOnce(SpineAni animation)
    {
        animations.PlayAnimation(animation, loop: false);
        // An egg that glows for the wand goes back to glowing afterwards, and any other to the
        // idle pose that fits its locks and cracks.
        animations.AddToPlaySequence(CanUnlockSingleLock() ? eggReady : IdleAnimation(), loop: true);
    }

    /// <summary>
    /// A full tap counter means no crack yet, so the number of locks picks the pose. With 4 taps
    /// needed and 3 left the index is 4 - 1 - 3 = 0, the same cracked pose that Crack queued.
    /// Neither list may be empty, because Math.Clamp throws when its upper bound is below the
    /// lower.
    /// </summary>
    private SpineAni IdleAnimation() => tapToBreakCounter >= tapToBreakCount
        ? eggIdleWithLocks[Math.Clamp(lockCounter, 0, eggIdleWithLocks.Count - 1)]
        : eggIdleCracked[Math.Clamp(tapToBreakCount - 1 - tapToBreakCounter, 0, eggIdleCracked.Count - 1)];

    // ---- its time

    private void StartCountdown(PrincessData data)
    {
        // The saved EggState is not read back. An egg with locks whose time ran out earlier starts
        // here too, and OnFrame moves it on to LockLocked as soon as the timer is done.
        EggState = PrincessEggState.TimerLocked;
        timer.Show();
        if (data.IsEggPlaced)
        {
            if (Household.TryGetPrincessStartAndEndEggTimes(princessType, out DateTime start, out DateTime end, out int skipMinutes))
            {
                timer.SetSkipMinutes(skipMinutes);
                timer.SetTime(end, start);
                return;
            }
            Log.Error($"Error while trying to get egg start end hatch times. Princess type: {princessType}");
        }
        // Reached by a new egg, and by a placed one whose saved times could not be read: that one
        // waits its full time again from now.
        DateTime now = PlayerClock.Now;
        timer.SetTime(now.AddSeconds(GetHatchTime()), now);
        data.SetSavedTime(SavedDataHelper.DateToString(timer.StartTime), SavedDataHelper.DateToString(timer.TargetTime), timer.SkipMinutes);
        data.IsEggPlaced = true;
    }

    public float GetHatchTime() => TempDataManager.Instance.SkipTimesDebug ? 0 : EggSpawnTimesData.GetHatchTime(princessType, SpawnId);

    private void OnTouchedWhileWaiting()
    {
        // With exactly 60 seconds left the offer still opens; with 59 the egg only jumps.
        if (timer.TargetTime - timer.GetCurrentTimerTime() >= shortestSpeedUp) RoomBase.Instance.OpenWatchAdToSpeedUpPopUp(this);
        else Jump();
    }

    /// <summary>It answers a finger.</summary>
    private void Jump()
    {
        if (animations.GetTrackByIndex(eggJump.Ind).Track is { Clip: { } clip, IsDone: false } && clip == eggJump.RefAni.Clip) return;
        PlayOnce(eggJump);
        PrincessSounds.AnimalEggJump.PlayAt(Position.X);
    }

    public override void OnFrame()
    {
        if (LifeType != PrincessLifeType.Egg) return;
        if (EggState == PrincessEggState.TimerLocked && timer.IsDone())
        {
            timer.Hide(onlyCollider: false);
            Household.GetPrincessData(princessType)!.EggState = EggState = PrincessEggState.LockLocked;
            LetLocksSleep();
            Household.SavePrincessData(princessType);
        }
        else if (EggState == PrincessEggState.LockLocked) CareForLocks();
        // Runs out after 6 seconds without a touch that counts. HelpNewPlayer winds it up again,
        // so the help is checked anew and repeated.
        if ((patience -= Clock.FrameTime) <= 0) HelpNewPlayer();
    }

    /// <summary>Until somebody lives here there is nothing else to do: a hand taps the egg or brings the wand.</summary>
    private void HelpNewPlayer()
    {
        patience = PATIENCE;
        bool isFirst = RoomBase.Instance.PrincessesManager.SpawnedPrincessCount == 0;
        hand.Active = isFirst && EggState == PrincessEggState.CanCrack;
        if (isFirst && CanUnlockSingleLock()) RoomBase.Instance.UiManager.FoodItemsManager.OrNone?.UIWandItemBox.OrNone?.ShowWayTo(this);
    }

    // ---- its locks

    private void CareForLocks()
    {
        // The order of the conditions matters: && stops at the first false, so the cooldown falls
        // only while the locks sleep and the skeleton is shown.
        if (eggLockState == LockState.Sleeping && eggSpine.Enabled && (lockUnlockingCooldown -= Clock.FrameTime) <= 0)
        {
            eggLockState = LockState.CanBeUnlocked;
            animations.Loop(eggReady);
            RoomBase.Instance.UiManager.FoodItemsManager.OrNone?.ActivateWandUI();
            mindBubble.Show(MindBubbleState.BabyEat);
        }
        else if (eggLockState == LockState.BeingUnlocked && (afterLockFallCooldown -= Clock.FrameTime) <= 0)
        {
            // LetLocksFall has to bring lockCounter to 0 within afterLockFallDelay, or the locks
            // go back to sleep and the wand is asked for again. With the preset 3.4 seconds and 1
            // second of build-up, about 2.4 remain for the falls that count it down from 2.
            if (lockCounter == 0) AwaitTaps();
            else LetLocksSleep();
        }
    }

    private void LetLocksSleep()
    {
        eggLockState = LockState.Sleeping;
        lockUnlockingCooldown = Chance.Range(minLockUnlockingCooldown, maxLockUnlockingCooldown);
    }

    /// <summary>The wand can open it now.</summary>
    public bool CanUnlockSingleLock() => EggState == PrincessEggState.LockLocked && eggLockState == LockState.CanBeUnlocked;

    /// <summary>
    /// Does not look at the state itself; CanUnlockSingleLock tells beforehand whether the wand may
    /// be used, and turns false here because of BeingUnlocked. One call takes off all locks,
    /// whatever number was saved.
    /// </summary>
    public void UnlockAllLocks()
    {
        PrincessSounds.EggUnlock.PlayAt(Position.X);
        (eggLockState, afterLockFallCooldown, lockCounter) = (LockState.BeingUnlocked, afterLockFallDelay, OVERWRITE_LOCK_COUNTER_AMOUNT);
        mindBubble.Hide();
        StartRoutine(LetLocksFall());
    }

    private IEnumerator<Wait> LetLocksFall()
    {
        yield return Wait.Seconds(UNLOCK_ALL_LOCKS_DELAY);
        // Falls and positions share an index, so lockPositions needs at least as many entries as
        // eggLockFalling.
        for (int i = eggLockFalling.Count - 1; i >= 0; i--)
        {
            TrackEntry falling = animations.PlayAnimation(eggLockFalling[i], loop: false);
            SpawnEffect(eggAllLockUnlockBuildUpParticles, lockPositions[i].WorldPosition);
            yield return Wait.For(falling);
            if (lockCounter > 0) lockCounter--;
        }
        // However many falls were listed, the egg ends without locks. The 0 handed to Household
        // lets Appear go straight to the taps next time.
        lockCounter = 0;
        Household.SetEggLockNumber(princessType, 0);
        animations.Loop(IdleAnimation());
    }

    // ---- its shell

    private void AwaitTaps()
    {
        EggState = PrincessEggState.CanCrack;
        timer.Hide(onlyCollider: false);
        mindBubble.Show(MindBubbleState.GrowUp);
    }

    public override void OnTouch(KamoTouch touch)
    {
        if (LifeType != PrincessLifeType.Egg || EggState == PrincessEggState.LockLocked) return; // whoever taps a locked one still needs help
        patience = PATIENCE;
        hand.Active = false;
        if (IsWaiting) timer.OnTouch(touch);
        else if (EggState == PrincessEggState.CanCrack && tapToBreakCounter > 1) Crack();
        else if (EggState == PrincessEggState.CanCrack) Hatch();
    }

    /// <summary>
    /// From 4 the counter gives cracks 0, 1 and 2 in three taps, and at 1 OnTouch calls Hatch
    /// instead. The same index picks the crack, its idle pose and its sound, so eggIdleCracked must
    /// be at least as long as eggCracking.
    /// </summary>
    private void Crack()
    {
        int crack = Math.Clamp(tapToBreakCount - tapToBreakCounter, 0, eggCracking.Count - 1);
        animations.PlayAnimation(eggCracking[crack], loop: false);
        animations.AddToPlaySequence(eggIdleCracked[crack], loop: true);
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.EggCrack, _isSpatial: true, _positionX: Position.X, _index: crack);
        SpawnEffect(prefabFXEgg, eggCenterTransform.WorldPosition);
        Household.SetTapToHatchCounter(princessType, --tapToBreakCounter);
    }

    /// <summary>
    /// Taking 1 from Z brings the effect in front of the egg. It hangs on the room and not on the
    /// egg, because Hatch destroys the egg soon after its burst.
    /// </summary>
    private static void SpawnEffect(Template effect, Vector3 position) => effect.Copy(position - Vector3.UnitZ, Quaternion.Identity, RoomBase.Instance.GameParent);
}
