/// <summary>
/// The middle of the jumper: a tap to her left or right sends her one row up and one column aside. She climbs a grid whose rows are made as
/// she goes, and falls where nothing carries her.
/// </summary>
public sealed partial class JumperControllerV2 : Component
{
    public enum JumperState { GAMEPLAY = 0, WIN = 1, FAILED = 2, GAMEOVER = 3, EXIT = 4, INROCKET = 5 }

    public delegate void MoveAction();

    private const float CAMERA_OFFSET_AFTER_JUMPING = -1.5f, GRAVITY = -8, DEFAULT_JUMP_DURATION = 1, GAME_OVER_TIME = 1, BOTTOM_BOUND = -25, SCREAM_SHARE = 0.4f;
    /// <summary>In place of a top row: the ordinary climb has none.</summary>
    private const int SPACE_TRANSITION_PLATFORM = 320;
    /// <summary>
    /// LAST_STEPS_BELOW aside, the tracks matter most here: movement clips replace one another on
    /// track 0 while the sparkles loop undisturbed on track 1.
    /// </summary>
    private const int MIDDLE_COLUMN = 3, LAST_STEPS_BELOW = 4, GUIDED_STEPS = 5, MOVEMENT_TRACK = 0, VFX_TRACK = 1;
    private const int EGG_GIFT_OFFSET = 45, LATE_GIFT_OFFSET = -25, LATE_LEVEL = 16;

    public JumperState jumperState;
    /// <summary>Climbs when nobody was chosen.</summary>
    public PrincessType princessTypeDefault;
    public JumperUIController uiController = null!;
    public JumperPresetController presetController = null!;
    public PortalData portalData = null!;
    public RewardsData rewardsData = null!;
    /// <summary>The gift of the climb that brings a star, and its picture.</summary>
    public Template starGiftTemplate = null!;
    public Sprite starGiftIcon = null!;
    public Template? portalGiftPlatformTemplate;
    public float gameOverPortalTime = 1.5f;
    /// <summary>Between these rows stands the second set of platforms.</summary>
    public Vector2 secondPlatformDistanceRange = new(5, 40);
    public Camera gameCamera = null!;
    public CameraSizeAdjuster frame = null!;
    public SkeletonRenderer skelAnim = null!;
    public Transform princess = null!, transformSky = null!, gridPlatformParent = null!;
    public MeshRenderer skyRenderer = null!;
    /// <summary>Come out where the sky gets dark.</summary>
    public SpriteRenderer? stars;
    public BeanStalkController? beanStalk;
    /// <summary>How high a gift or a coin floats above its platform.</summary>
    public float spawnableOffsetFromPlatform = 0.5f;
    [NotData] public IReadOnlyList<BackgroundChunk> chunkList = [];

    /// <summary>To the left and to the right.</summary>
    public ClipReference jumpLeft = null!, jumpRight = null!, fallLeft = null!, fallRight = null!;
    /// <summary>Sparkles about her, and her face when she has the gift.</summary>
    public ClipReference vfx = null!, joy = null!;
    public List<ClipReference> idleAnimationIDs = [];

    /// <summary>
    /// Local positions of the current leap. RepositionUpdate shifts both ends with her, or a leap
    /// in progress would jump to the old height.
    /// </summary>
    private Vector3 jumpStart, jumpEnd, vel;
    private float jumpTimer, jumperY, camHeight, camWidth, previousAspect, velocityFall;
    /// <summary>
    /// princessY is lowered by a grid height whenever the world is moved down, while
    /// totalCurrentHeightReached keeps counting, so use the latter for progress. queuedInput is -1
    /// for left, 1 for right and 0 for nothing waiting.
    /// </summary>
    private int princessX = MIDDLE_COLUMN, princessY, totalCurrentHeightReached, queuedInput, jumperLevel, coinsCollected;
    private bool isJumping, hasJumped, fell, retry, isGiftCollected, isPortalSettled;
    private JumperPlatformV2? currentPlatform;
    private double startTime;

    /// <summary>The first jump of a run.</summary>
    public static event MoveAction? OnMoved
    {
        // The event is static, but its handlers are kept in the per-run state rather than in a
        // static field of this class.
        add => state.Value.OnMoved += value;
        remove => state.Value.OnMoved -= value;
    }

    private sealed class State
    {
        public MoveAction? OnMoved;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>
    /// Setting the state here also writes the change to the event log; assigning the public field
    /// jumperState directly would skip that.
    /// </summary>
    public JumperState CurrentState
    {
        get => jumperState;
        private set
        {
            EventLog.Write("state", ("object", Object), ("from", jumperState.ToString()), ("to", value.ToString()));
            jumperState = value;
        }
    }

    public int CoinsCollected { get => coinsCollected; set => coinsCollected = value; }
    /// <summary>
    /// Measured on a timer that runs at JumpSpeed, so a duration of 1 at speed 2 takes half a
    /// second. OnJumpEnd puts the default back, so another value lasts for one landing.
    /// </summary>
    public float ActiveJumpDuration { get; set; } = DEFAULT_JUMP_DURATION;
    public int Score => gridTopIndex - scoreModif;
    public int LevelTopRow => levelTopRow;
    /// <summary>Rows that she has climbed in this run.</summary>
    public int Height => totalCurrentHeightReached;
    public bool IsJumping => isJumping;
    /// <summary>Where she is in the grid, or is bound for.</summary>
    public int Column => princessX;
    public int Row => princessY;

    private JumperPresetData Preset => presetController.CurrentPreset;
    private bool IsPortal => presetController.PresetType == JumperPresetTypes.Portal;
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public override void OnCreated()
    {
        startTime = Clock.RealTime;
        uiController.Init();
        uiController.WatchAdPopup.Initialize(OnAdFinished, rewardsData.RewindCost);
        // Must run before BeginSky, which derives the sky's offset from camHeight.
        UpdateCamHeightAndWidth(gameCamera.Aspect);
        InGameAd.EnabledClick = false;
    }

    /// <summary>
    /// Each subscription here has its counterpart in OnDisabled; add or remove them in pairs, or a
    /// disabled controller would still be called.
    /// </summary>
    public override void OnEnabled()
    {
        uiController.OnRestart += OnLevelRestart;
        uiController.OnBack += OnLevelExit;
        uiController.OnLeftButtonPress += OnLeftButtonClick;
        uiController.OnRightButtonPress += OnRightButtonClick;
        uiController.OnWatchAdPopupClose += GameLost;
        SceneTransitionController.instance.OnLeavingByBackKey.Add(SettlePortal);
    }

    public override void OnDisabled()
    {
        uiController.OnRestart -= OnLevelRestart;
        uiController.OnBack -= OnLevelExit;
        uiController.OnLeftButtonPress -= OnLeftButtonClick;
        uiController.OnRightButtonPress -= OnRightButtonClick;
        uiController.OnWatchAdPopupClose -= GameLost;
        SceneTransitionController.instance.OnLeavingByBackKey.Remove(SettlePortal);
        KeepRecord();
        InGameAd.EnabledClick = true;
    }

    public override void OnQuitting() => KeepRecord();

    public override void OnStarted()
    {
        JumperPresetTypes preset = presetController.PresetType;
        AssetBundleDataHolder bundles = AssetBundleDataHolder.Instance;
        // Bundle data takes the place of the preset's own before CurrentPreset is tested below, so
        // a live bundle can supply what the scene lacks. A missing or destroyed one is passed
        // over.
        if ((IsPortal ? bundles.JumperPortalPresetData : bundles.JumperNormalPresetData) is JumperPresetData { IsDestroyed: false } data) presetController.UpdatePresetsData(preset, data);
        if (!presetController.CurrentPreset.IsAlive)
        {
            Log.Error("The jumper has no platforms", this);
            Object.Active = false; // nothing of it starts
            SceneTransitionController.instance.StartSceneLoad(Scenes.MainRoom, Scenes.None);
            return;
        }
        SoundController.Instance.OrNone?.ClearPools();
        // Fills chunkList, which the next call walks to find the highest chunk index; swapped,
        // that call would see an empty list.
        UpdateAssets();
        CalculateBiggestChunkIndex();
        uiController.SetRetryButtonState(!IsPortal || Player.PortalState == PortalStates.SpawnCoins);
        CurrentState = JumperState.GAMEPLAY;
        MusicController.Instance.OrNone?.PlayMusic(IsPortal ? Track.PortalJumper : Track.Jumper);
        uiController.CoinsBar.SetCoins(Player.Coins);

        jumperLevel = Player.GetCurrentPresetJumperLevel(preset);
        // Reads jumperLevel, so the level has to be fetched first. ShowWay further down looks
        // platforms up and therefore has to wait for CreateGrid.
        ChooseTop();
        princess.LocalPosition = princess.LocalPosition with { X = GetXPosInGrid(MIDDLE_COLUMN), Y = Preset.FirstOffset };
        jumpEnd = princess.LocalPosition;
        CreateGrid();
        ShowWay();
        BeginSky();
        StartRoutine(Reveal());
    }

    private IEnumerator<Wait> Reveal()
    {
        yield return Wait.Breath;
        Prepare();
        SceneTransitionController.instance.HideLoadingScreen(0, true);
    }

    /// <summary>Once every toy is won, the ordinary climb has no end. The portal's egg and the star are always within reach.</summary>
    private void ChooseTop()
    {
        PortalStates portal = Player.PortalState;
        TempDataManager journey = TempDataManager.Instance;
        if (journey.JumperToysCount == 0) journey.JumperToysCount = Assets.PathsOf<JumperUnlockableToyData>().Count(); // nobody came through the room
        // The portal climb is endless while it gives coins. The ordinary one is endless from two
        // levels short of the toy count, unless a star is due: with 20 toys, level 18 is the first
        // without an end.
        if (IsPortal ? portal == PortalStates.SpawnCoins : portal != PortalStates.SpawnStar && jumperLevel >= journey.JumperToysCount - 2)
        {
            levelTopRow = IsPortal ? 0 : SPACE_TRANSITION_PLATFORM;
            uiController.DisableProgressUI();
            return;
        }
        // Levels past the end of the list reuse its last distance: with 3 entries, level 7 reads
        // index 2. The list needs at least one entry, because an empty one would give index -1.
        levelTopRow = Preset.LevelDistances[Math.Min(jumperLevel, Preset.LevelDistances.Count - 1)];
        // In the portal the egg shifts the offset by 45 and other gifts by 0. In the ordinary
        // climb levels up to 15 get 0, and level 16 onwards gets -25.
        int offset = IsPortal ? portal == PortalStates.SpawnEgg ? EGG_GIFT_OFFSET : 0 : jumperLevel < LATE_LEVEL ? 0 : LATE_GIFT_OFFSET;
        uiController.SetUpProgressUI(levelTopRow, presetController.LastLevelDistance, offset);
    }

    /// <summary>
    /// The order counts: the view is sized first, the world is moved down next, and after that she
    /// moves and the camera follows. Falling goes on after a failure, while jumps, taps and the
    /// camera need GAMEPLAY.
    /// </summary>
    public override void OnFrame()
    {
        FrameColumns();
        if (gameCamera.Aspect != previousAspect || 2 * gameCamera.size != camHeight) UpdateCamHeightAndWidth(gameCamera.Aspect);
        RepositionUpdate();
        if (CurrentState is JumperState.FAILED or JumperState.GAMEOVER) Fall();
        if (CurrentState != JumperState.GAMEPLAY) return;
        if (isJumping) Jump();
        if (CurrentState != JumperState.GAMEPLAY) return; // this jump was her last one
        // Runs after Jump, so a remembered tap starts its leap in the very frame of the landing.
        // It is cleared even if it pointed off the grid and led to no leap.
        if (!isJumping && queuedInput != 0)
        {
            GoInADirection(Math.Sign(queuedInput));
            queuedInput = 0;
        }
        FollowFingers();
        float target = princess.LocalPosition.Y + Preset.JumperCamOffset + (hasJumped ? CAMERA_OFFSET_AFTER_JUMPING : 0);
        // The maximum keeps the camera from sinking. When the first jump lowers the target by 1.5,
        // the view holds still until she has risen 1.5 above her start, and follows from there.
        jumperY = MathF.Max(jumperY, target);
        Vector3 seen = gameCamera.Position;
        gameCamera.Position = Smooth.Follow(seen, new Vector3(0, jumperY, seen.Z), ref vel, Preset.CameraMovementSmoothTime);
    }

    // ---- fingers

    public void OnLeftButtonClick()
    {
        if (CurrentState == JumperState.GAMEPLAY) GoInADirection(-1);
    }

    public void OnRightButtonClick()
    {
        if (CurrentState == JumperState.GAMEPLAY) GoInADirection(1);
    }

    private void FollowFingers()
    {
        // A touch that hit the interface is left to the button events; handling it here too would
        // make one press count twice.
        if (InputManager.Instance is { UIWasHitThisFrame: true }) return;
        for (int i = 0; i < Touches.All.Count; i++)
        {
            if (Touches.All[i].Phase != TouchPhase.Began || Pointers.Get(Touches.All[i].Id) is { IsStray: true }) continue;
            float x = gameCamera.ScreenToWorld(Touches.All[i].Position, 0).X;
            // Compared with the column she is bound for, not with where she is in mid-air, so a
            // tap during a leap is judged from her landing place. A tap exactly on the column's
            // middle counts as left.
            GoInADirection(x > GetXPosInGrid(princessX) ? 1 : -1);
        }
    }

    // ---- jumps

    /// <summary>In the second half of a jump the next one is remembered.</summary>
    private void GoInADirection(int direction)
    {
        if (isJumping)
        {
            // With a duration of 1, a tap at 0.4 is dropped and one at 0.6 is kept. A later tap in
            // the same leap replaces the earlier one.
            if (jumpTimer > ActiveJumpDuration * 0.5f) queuedInput = direction;
            return;
        }
        int column = princessX + direction;
        // A tap towards the outside at the edge does nothing: she neither leaps nor falls.
        if (column < 0 || column >= Preset.GridWidth) return;
        // The leap onto the top row ends in the middle column whichever side was tapped: with the
        // top at 50, this applies when she stands at 49. The edge test above still comes first.
        princessX = HasTop && levelTopRow == totalCurrentHeightReached + 1 ? MIDDLE_COLUMN : column;
        StartJump();
    }

    /// <summary>A new player is led up the first steps: one wrong tap ends the climb.</summary>
    private void ShowWay()
    {
        // Points left if the platform up and to the left is on the correct path, and right in
        // every other case.
        if (jumperLevel == 0 && totalCurrentHeightReached < GUIDED_STEPS) uiController.PointAt(isLeft: GetPlatform(princessY + 1, princessX - 1) is { IsCorrectPath: true });
    }

    private void StartJump()
    {
        uiController.TryRemoveStartText();
        if (currentPlatform.IsAlive) currentPlatform.HasAnimal = false;
        // The row is raised before LeapFrom, which takes the landing height from princessY;
        // princessX was set by GoInADirection for the same reason.
        princessY++;
        totalCurrentHeightReached++;
        LeapFrom(princess.LocalPosition);
        GenerateRow();
        PlayLeap();
        if (Chance.Happens(SCREAM_SHARE)) MinigameSounds.JumperPrincessJump.Play();
    }

    /// <summary>Begins the way to the cell that she is bound for.</summary>
    private void LeapFrom(Vector3 start)
    {
        jumpTimer = 0;
        isJumping = true;
        jumpStart = start;
        jumpEnd = new Vector3(GetXPosInGrid(princessX), GetYPosInGrid(princessY), start.Z);
        // A leap straight up, possible from the middle column to the top row, has equal ends and
        // uses the right-hand clip.
        ClipReference clip = jumpStart.X > jumpEnd.X ? jumpLeft : jumpRight;
        // A clip of 0.8 seconds at JumpSpeed 2 gets scale 1.6 and ends after 0.5 seconds, just as
        // the leap does. This match holds for a jump duration of 1.
        skelAnim.Tracks.Set(MOVEMENT_TRACK, clip, isLoop: true).TimeScale = clip.Duration * Preset.JumpSpeed; // once from start to landing
    }

    private void PlayLeap() => SoundController.Instance.OrNone?.PlayAudioClip(Chance.Pick(Preset.JumpSounds));

    private void Jump()
    {
        uiController.UpdatePrincessPosUI(gridTopIndex, scoreModif, presetController.LastLevelDistance);
        jumpTimer += Clock.FrameTime * Preset.JumpSpeed;
        // The share is held to 0..1, so a long frame that overshoots the duration still draws her
        // at jumpEnd and not beyond.
        princess.LocalPosition = MathHelper.Parabola(jumpStart, jumpEnd, Preset.JumpHeight, Math.Clamp(jumpTimer / ActiveJumpDuration, 0, 1));
        // hasJumped is set after the call, so listeners hear the first jump and not those that
        // follow it.
        if (!hasJumped) state.Value.OnMoved?.Invoke();
        hasJumped = true;
        if (jumpTimer >= ActiveJumpDuration) OnJumpEnd();
    }

    /// <summary>
    /// Settles what the landing cell holds: no platform or a fake one ends in Failed, and a real
    /// one gives up its gift or coin and becomes currentPlatform. OnFrame checks the state again
    /// afterwards because of the failures.
    /// </summary>
    private void OnJumpEnd()
    {
        uiController.SetScoreText(Score);
        UpdateSkyPosition();
        (isJumping, jumpTimer, ActiveJumpDuration) = (false, 0, DEFAULT_JUMP_DURATION);
        princess.LocalPosition = jumpEnd;
        JumperPlatformV2? platform = GetPlatform(princessY, princessX);
        if (!platform.IsAlive)
        {
            // The second argument is true when the leap went left.
            Failed(true, jumpStart.X > jumpEnd.X);
            return;
        }
        if (platform.IsPlatformFake)
        {
            Shatter(platform);
            Failed(true, false);
            return;
        }
        // The gift is looked at first, so a platform that held both would yield its gift and keep
        // its coin on this landing.
        if (platform.Gift is { } gift)
        {
            gift.Destroy();
            TakeGift();
            skelAnim.Tracks.Loop(joy);
            PrincessSounds.AnimalHappy.Play();
            SoundController.Instance.OrNone?.PlayAudioClip(Preset.GiftCollectedSound, _isSpatial: true, _positionX: platform.Position.X);
        }
        else if (platform.Coin is { } coin)
        {
            InteractionSounds.CoinPickUp.Play();
            Retire(coin);
            // Cleared because the coin has been retired; a reference left here would let it be
            // collected again.
            platform.Coin = null;
            AddCoin();
        }
        currentPlatform = platform;
        platform.HasAnimal = true;
        skelAnim.Tracks.Loop(MOVEMENT_TRACK, Chance.Pick(idleAnimationIDs));
        // With a tap waiting she leaps on at once, so a hint for this cell would be out of date.
        if (queuedInput == 0) ShowWay();
    }

    private void Shatter(JumperPlatformV2 platform)
    {
        MinigameSounds.GroundBreak.Play();
        if (JumperParticleController.Instance is { } particles && platform.Object.GetComponentInChildren<SpriteRenderer>() is { } picture)
            particles.SpawnGoDownParticles(picture.Position, gridPlatformParent, picture, false, Color.White);
        // Empties the cell she landed on, so the grid no longer refers to a retired platform. It
        // goes by her row and column, so the platform passed in must be the one beneath her.
        gridPlatforms[SlotOf(princessY)][princessX] = null;
        Retire(platform);
    }

    private void Fall()
    {
        if (!fell || princess.LocalPosition.Y <= BOTTOM_BOUND) return;
        // Speed builds up frame by frame: after one second velocityFall is about -8, which
        // FallSpeed then scales. Movement stops once her local height is -25 or less.
        velocityFall += GRAVITY * Clock.FrameTime;
        princess.Move(new Vector3(0, velocityFall * Preset.FallSpeed * Clock.FrameTime, 0));
    }

    // ---- the world stays near its origin

    private void RepositionUpdate()
    {
        float distance = Preset.RepositionDistance;
        // Both the camera's height and her row must be far enough up. With a grid height of 10,
        // row 12 becomes 2 and row 9 becomes -1, so row numbers can dip just below zero.
        if (jumperY < distance || princessY < Preset.GridHeight - 1) return;
        Vector3 down = new(0, -distance, 0);
        jumperY -= distance;
        // Camera, princess, leap ends and platforms drop by the same distance in one frame, so
        // nothing seems to move. Anything new that is placed by height has to be shifted here too.
        gameCamera.Position += down;
        princess.LocalPosition += down;
        jumpStart += down;
        jumpEnd += down;
        for (int i = 0; i < gridPlatformParent.ChildCount; i++) gridPlatformParent[i].LocalPosition += down;
        beanStalk.OrNone?.Reposition(distance);
        // Row numbers fall by GridHeight while positions fall by RepositionDistance, so these two
        // preset values must stand for the same height. gridTopIndex is left alone, which keeps
        // Score unchanged.
        gridIndex -= Preset.GridHeight;
        princessY -= Preset.GridHeight;
        AdvanceScenery();
    }
}
