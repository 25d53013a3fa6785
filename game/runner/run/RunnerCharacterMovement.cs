/// <summary>What a jump is at.</summary>
public enum JumpState { None = -1, StartOfJump = 1, MiddleOfJump = 2, EndOfJump = 3 }

/// <summary>
/// The running princess. She rides along and by herself only rises and falls: she jumps, jumps once more in the air and slides. Just after
/// an edge and just before landing a jump counts too. With a force of 450 and a gravity scale of 1.6 she rises 2.5 units and is 1.1 seconds
/// in the air; a short press makes her heavier and the jump lower.
/// </summary>
public sealed class RunnerCharacterMovement : GenericComponentSingleton<RunnerCharacterMovement>
{
    private const float FOOTSTEP_SOUND_CYCLE_TIME = 0.5f, POWER_UP_EFFECTS_SLIDE_OFFSET_X = -0.22f, POWER_UP_EFFECTS_SLIDE_OFFSET_Y = -1.02f,
        OFFSET_VISUALS_BY_WHEN_CROUCHING = -0.35f, MIN_TIME_BETWEEN_JUMPS = 0.5f, JUMP_ANIMATION_TIME_OFFSET = 0.5f, JOY_TIME = 2, LANDING_SPEED = 0.5f, LONGEST_STEP = 1;
    private const double NEVER = double.MinValue;

    public RunnerController runnerController = null!;
    public Transform characterVisualsTransform = null!;
    public SceneObject powerUpEffectsGO = null!;
    public PrincessAnimationsList princessAnimationsList = null!;
    /// <summary>Larger than she is: breaks what is in her way while a power protects her.</summary>
    public SceneObject additionalPowerUpCollider = null!;
    public string endChestTag = "EndChest", endPortalTag = "EndPortal";
    public Body2 rigidBody2D = null!;
    public PolygonCollider fullCollider = null!;
    public RectCollider slideCollider = null!;
    /// <summary>How far from her sides she feels for ground and ceiling, and how far up and down.</summary>
    public float rayBuffer = 0.1f, detectionRayLength = 0.2f;
    public float jumpForce = 450, coyoteTimeThreshold = 0.1f, jumpBuffer = 0.1f;
    /// <summary>What a jump that was let go early adds to her weight: at once, in each second, and at most.</summary>
    public float jumpEndedEarlyInitialGravityModifier = 0.4f, gravityModifierIterator = 0.1f, jumpEndedEarlyMaxGravityModifier = 2;
    public ParticleSystem jumpParticles = null!, runParticles = null!, slideParticles = null!;

    private readonly List<PowerUpType> activePowerUpList = [];
    private Vector3 initialCharactersVisualsPosition, originalPowerUpEffectsPosition;
    private SpineAnimationsController figure = null!;
    private PrincessAnimationsData clips = null!;
    private float originalCharacterGravity, currentGravityModifier, timeTillFootstepSound;
    private double timeLeftGrounded = NEVER, lastJumpPressed = NEVER, timeLastJumpOccured = NEVER;
    private int jumpCount, groundLayers;
    private bool isFirstInputReceived, isJumpButtonDown, isJumpButtonUp, hasHadPointerUpEventBetweenJumps, isCoyoteJumpEnabled, endedJumpEarly = true, hasAnimatedEndOfJump;
    private bool isCollisionWithGround = true, isTouchingObstacleCeiling, hasSlideEnded = true, playerGrounded, isCurrentlyRunning, isAutomaticPlayerMovement;
    private bool hasPlayedGameOverAnimations, hasHandledEndChestLogic, hasHandledEndPortalLogic;
    private PlayedSound? slideAudioSource;

    /// <summary>The slide button holds the slide.</summary>
    public bool IsSliding { get; private set; }
    public bool IsSlideButtonHeld { get; private set; }
    public bool IsInputEnabled { get; set; } = true;
    public bool IsGrounded => isCollisionWithGround;
    public SceneObject AdditionalPowerUpCollider => additionalPowerUpCollider;

    /// <summary>The first jump or slide.</summary>
    public event Action? OnLevelStartAction;

    private bool IsRunOn => runnerController.CurrentRunnerState == RunnerState.InGameplay;
    private bool IsLow => IsSliding || !hasSlideEnded;
    private bool HasBoost => activePowerUpList.Contains(PowerUpType.Boost);
    private bool HasMagnet => activePowerUpList.Contains(PowerUpType.Magnet);

    public override void OnStarted()
    {
        groundLayers = 1 << (int)RunnerLayer.Ground;
        Responses.Set(RunnerLayer.Princess, RunnerLayer.End, Response.Report);
        foreach (RunnerLayer other in new[] { RunnerLayer.Thing, RunnerLayer.Ground, RunnerLayer.End }) Responses.Set(RunnerLayer.Thing, other, Response.Ignore);
        originalCharacterGravity = rigidBody2D.gravityScale;
        currentGravityModifier = originalCharacterGravity + jumpEndedEarlyInitialGravityModifier;
        initialCharactersVisualsPosition = characterVisualsTransform.LocalPosition;
        originalPowerUpEffectsPosition = powerUpEffectsGO.Transform.LocalPosition;
        clips = princessAnimationsList.AnimationsData;
        figure = princessAnimationsList.Init();
        figure.Loop(clips.MapIdleDirectional2.Right);
        figure.Loop(clips.Neutral);
        figure.Loop(clips.VFX);
    }

    public override void OnFrame()
    {
        if (IsRunOn)
        {
            DetectCollisions();
            HandleJump();
            HandleGravity();
            if (!hasSlideEnded && !isTouchingObstacleCeiling && !IsSlideButtonHeld)
            {
                EndSlide();
                PlayRunningAnimations();
            }
        }
        if (isAutomaticPlayerMovement) Transform.Move(new Vector3(MathF.Min(Clock.FrameTime * runnerController.GameSpeed, LONGEST_STEP), 0, 0));
        timeTillFootstepSound += Clock.FrameTime;
        if (timeTillFootstepSound <= FOOTSTEP_SOUND_CYCLE_TIME || IsLow || !isCollisionWithGround || !IsRunOn) return;
        Play(MinigameSounds.RunnerFootsteps);
        timeTillFootstepSound = 0;
    }

    public Vector3 GetCurrentPlayerPosition() => Position + new Vector3(0, 1, 0);
    public void StopRunParticles() => runParticles.Stop();

    // ---- fingers

    public void HandleJumpPointerDown()
    {
        Begin();
        (isJumpButtonDown, isJumpButtonUp, lastJumpPressed) = (true, false, Clock.ExactGameTime);
    }

    public void HandleJumpPointerUp()
    {
        hasHadPointerUpEventBetweenJumps = isJumpButtonUp = true;
        isJumpButtonDown = false;
    }

    public void SetSlide(bool state)
    {
        Begin();
        if (!IsRunOn) return;
        if (!state) ReleaseSlide();
        else if (IsInputEnabled) StartSlide();
    }

    private void Begin()
    {
        if (isFirstInputReceived || runnerController.CurrentRunnerState != RunnerState.Intro) return;
        isFirstInputReceived = true;
        PlayRunningAnimations();
        runnerController.HandleLevelStart();
        OnLevelStartAction?.Invoke();
    }

    // ---- ground and ceiling

    private void DetectCollisions()
    {
        bool isOnGround = Feels(-1);
        isTouchingObstacleCeiling = Feels(1);
        if (isCollisionWithGround && !isOnGround) timeLeftGrounded = Clock.ExactGameTime;
        else if (!isCollisionWithGround && isOnGround) isCoyoteJumpEnabled = true;
        isCollisionWithGround = isOnGround;
    }

    /// <summary>Two short rays, from both ends of her lower or upper edge.</summary>
    private bool Feels(int side)
    {
        Rect body = IsLow ? slideCollider.Bounds : fullCollider.Bounds;
        float y = side < 0 ? body.Min.Y : body.Max.Y;
        Vector2 way = new(0, side * detectionRayLength);
        return World2.CastRay(new Vector2(body.Min.X + rayBuffer, y), way, groundLayers, out _).IsAlive
            || World2.CastRay(new Vector2(body.Max.X - rayBuffer, y), way, groundLayers, out _).IsAlive;
    }

    // ---- jumps

    private void HandleJump()
    {
        if (IsLow || !IsInputEnabled) return;
        double now = Clock.ExactGameTime;
        bool isLate = isJumpButtonDown && isCoyoteJumpEnabled && !isCollisionWithGround && now < timeLeftGrounded + coyoteTimeThreshold;
        bool isDue = isCollisionWithGround && now < lastJumpPressed + jumpBuffer;
        if (jumpCount < 1 && (isLate || isDue))
        {
            isCoyoteJumpEnabled = playerGrounded = false;
            timeLastJumpOccured = now;
            runParticles.Stop();
            Jump(MinigameSounds.RunnerFirstJump, JumpState.StartOfJump);
        }
        else if (now > timeLastJumpOccured + MIN_TIME_BETWEEN_JUMPS && isJumpButtonDown && hasHadPointerUpEventBetweenJumps && jumpCount == 1)
        {
            hasHadPointerUpEventBetweenJumps = false;
            jumpParticles.Play();
            Jump(MinigameSounds.RunnerSecondJump, JumpState.MiddleOfJump);
        }
        if (isCollisionWithGround) return;
        if (isJumpButtonUp && !endedJumpEarly && rigidBody2D.Velocity.Y > 0) endedJumpEarly = true;
        if (rigidBody2D.Velocity.Y < 0) PlayJumpAnimations(JumpState.EndOfJump);
    }

    private void Jump(MinigameSounds sound, JumpState state)
    {
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.RunnerJumpEmotions);
        Play(sound);
        hasAnimatedEndOfJump = endedJumpEarly = false;
        PlayJumpAnimations(state);
        rigidBody2D.Velocity = default;
        rigidBody2D.AddForce(new Vector2(0, jumpForce));
        (timeLeftGrounded, lastJumpPressed) = (NEVER, NEVER);
        jumpCount++;
    }

    private void HandleGravity()
    {
        if (isCollisionWithGround || !endedJumpEarly)
        {
            currentGravityModifier = originalCharacterGravity + jumpEndedEarlyInitialGravityModifier;
            rigidBody2D.gravityScale = originalCharacterGravity;
            return;
        }
        currentGravityModifier = MathF.Min(currentGravityModifier + gravityModifierIterator * Clock.FrameTime, jumpEndedEarlyMaxGravityModifier);
        rigidBody2D.gravityScale = currentGravityModifier;
    }

    // ---- slides

    private void StartSlide()
    {
        IsSliding = true;
        powerUpEffectsGO.Transform.LocalPosition = originalPowerUpEffectsPosition + new Vector3(POWER_UP_EFFECTS_SLIDE_OFFSET_X, POWER_UP_EFFECTS_SLIDE_OFFSET_Y, 0);
        slideParticles.Play();
        runParticles.Stop();
        if (!IsSlideButtonHeld)
        {
            Play(MinigameSounds.RunnerSlideStart);
            PlaySlideAnimations(isStarting: true);
            SetLow(true);
        }
        IsSlideButtonHeld = true;
        if (!(slideAudioSource?.Source).IsAlive)
            slideAudioSource = SoundController.Instance.OrNone?.PlayLoopingMinigameSounds(MinigameSounds.RunnerSlideActive, runnerController.SpatialSoundsTransform, _isLooping: false);
    }

    private void ReleaseSlide()
    {
        if (!IsSlideButtonHeld) return;
        isTouchingObstacleCeiling = Feels(1);
        IsSliding = IsSlideButtonHeld = false;
        if (isTouchingObstacleCeiling)
        {
            hasSlideEnded = false;
            return;
        }
        EndSlide();
        if (isCollisionWithGround) PlaySlideAnimations(isStarting: false);
        else PlayJumpAnimations(JumpState.EndOfJump);
    }

    private void EndSlide()
    {
        StopSlideSound();
        Play(MinigameSounds.RunnerSlideEnd);
        StandUp();
        if (isCollisionWithGround) runParticles.Play();
    }

    private void StandUp()
    {
        IsSliding = IsSlideButtonHeld = false;
        hasSlideEnded = true;
        powerUpEffectsGO.Transform.LocalPosition = originalPowerUpEffectsPosition;
        slideParticles.Stop();
        SetLow(false);
    }

    private void SetLow(bool isLow)
    {
        slideCollider.Enabled = isLow;
        fullCollider.Enabled = !isLow;
        characterVisualsTransform.LocalPosition = initialCharactersVisualsPosition + (isLow ? new Vector3(0, OFFSET_VISUALS_BY_WHEN_CROUCHING, 0) : default);
    }

    private void StopSlideSound()
    {
        SoundController.Instance.OrNone?.StopAudioSource(slideAudioSource);
        slideAudioSource = null;
    }

    // ---- what she meets

    public override void OnContactBegun(Contact contact) => Meet(contact);
    public override void OnContactStayed(Contact contact) => Meet(contact);

    private void Meet(in Contact contact)
    {
        if (contact.Other.Tag == endChestTag) ReachChest();
        else if (contact.Other.Tag == endPortalTag) ReachPortal();
        if (!IsRunOn || contact.Other.Object.Layer != (int)RunnerLayer.Ground || contact.Normal.Y <= 0) return;
        if (!playerGrounded)
        {
            playerGrounded = true;
            runParticles.Play();
        }
        if (jumpCount == 0 && isCurrentlyRunning || rigidBody2D.Velocity.Y > LANDING_SPEED || Clock.ExactGameTime <= timeLastJumpOccured + Clock.FIXED_STEP) return;
        hasHadPointerUpEventBetweenJumps = false;
        jumpCount = 0;
        if (!IsLow) PlayRunningAnimations();
    }

    private void ReachChest()
    {
        if (hasHandledEndChestLogic) return;
        hasHandledEndChestLogic = true;
        Play(MinigameSounds.JumperSparkle);
        if (IsLow) EndSlide();
        StartRoutine(Celebrate());
        runnerController.HandleLevelEndTransition();
    }

    private IEnumerator<Wait> Celebrate()
    {
        runParticles.Stop();
        isCurrentlyRunning = false;
        figure.PlayAnimation(clips.InLove, false);
        figure.Loop(clips.MapIdleDirectional.Right);
        yield return Wait.Seconds(JOY_TIME);
        runParticles.Play();
        figure.Loop(clips.RunnerRunRight);
        isAutomaticPlayerMovement = true;
    }

    private void ReachPortal()
    {
        if (hasHandledEndPortalLogic) return;
        hasHandledEndPortalLogic = true;
        isAutomaticPlayerMovement = false;
        characterVisualsTransform.Object.Active = false;
        runnerController.HandleLevelEnd();
    }

    /// <summary>She gets up and runs on, and what she fell over is gone.</summary>
    public void HandleRevival()
    {
        powerUpEffectsGO.Active = true;
        if (runnerController.LastSingleObstacleHit.OrNone is { } obstacle)
        {
            obstacle.PlayImpact();
            obstacle.Disappear();
        }
        StopSlideSound();
        if (hasSlideEnded || IsSliding) StandUp();
        isCurrentlyRunning = hasHadPointerUpEventBetweenJumps = isJumpButtonDown = isJumpButtonUp = hasPlayedGameOverAnimations = false;
        timeLastJumpOccured = lastJumpPressed = NEVER;
        jumpCount = 0;
        PlayRunningAnimations();
    }

    public void HandleGameOverAnimations(RunnerSingleObstacle obstacle)
    {
        if (hasPlayedGameOverAnimations) return;
        hasPlayedGameOverAnimations = true;
        if (obstacle.Type == ObstacleType.PoolObstacle) figure.PlayAnimation(clips.MinigameFallDirectional.Right, false);
        else figure.Loop(clips.RunnerFail1, clips.RunnerFail2);
        isCurrentlyRunning = false;
        runParticles.Stop();
        slideParticles.Stop();
    }

    public void DisablePowerUpVisualAuras() => powerUpEffectsGO.Active = false;

    // ---- how she moves

    /// <summary>A cloud carries her, or a magnet is in her hand.</summary>
    public void AddActivePowerUp(PowerUpType type)
    {
        if (!activePowerUpList.Contains(type)) activePowerUpList.Add(type);
        RefreshAnimations();
    }

    public void RemoveActivePowerUp(PowerUpType type)
    {
        if (activePowerUpList.Remove(type)) RefreshAnimations();
    }

    private void RefreshAnimations()
    {
        if (!IsRunOn) return;
        if (IsLow) PlaySlideAnimations(isStarting: true);
        else if (isCollisionWithGround) PlayRunningAnimations();
        else
        {
            hasAnimatedEndOfJump = false;
            figure.Loop(JumpClip(JumpState.EndOfJump));
        }
    }

    private void PlayRunningAnimations()
    {
        isCurrentlyRunning = true;
        figure.Loop(ByPower(clips.RunnerRunRight, clips.RunnerPowerUpRunRightMagnet, clips.RunnerPowerUpCloudRight, clips.RunnerPowerUpCloudRightMagnet));
    }

    private void PlaySlideAnimations(bool isStarting)
    {
        if (isStarting)
        {
            figure.Loop(ByPower(clips.RunnerSlide3, clips.RunnerPowerUpSlideRightMagnet, clips.RunnerPowerUpSlideRightCloud, clips.RunnerPowerUpSlideRightCloudMagnet));
            return;
        }
        figure.PlayAnimation(ByPower(clips.RunnerCrouch, clips.RunnerPowerUpSlideRightMagnet, clips.RunnerPowerUpSlideRightCloud, clips.RunnerPowerUpCrouchRightCloudMagnet), false);
        figure.ThenLoop(ByPower(clips.RunnerRunRight, clips.RunnerPowerUpRunRightMagnet, clips.RunnerPowerUpCloudRight, clips.RunnerPowerUpCloudRightMagnet));
        isCurrentlyRunning = true;
    }

    private void PlayJumpAnimations(JumpState state)
    {
        if (state == JumpState.EndOfJump && (hasAnimatedEndOfJump || Clock.ExactGameTime <= timeLastJumpOccured + JUMP_ANIMATION_TIME_OFFSET)) return;
        hasAnimatedEndOfJump = state == JumpState.EndOfJump;
        isCurrentlyRunning = false;
        SpineAni jump = JumpClip(state);
        bool crouches = state == JumpState.StartOfJump || state == JumpState.MiddleOfJump && HasBoost;
        if (crouches) figure.Loop(ByPower(clips.RunnerCrouch, clips.RunnerPowerUpCrouchRightMagnet, clips.RunnerPowerUpCrouchRightCloud, clips.RunnerPowerUpCrouchRightCloudMagnet), jump);
        else figure.Loop(jump);
    }

    private SpineAni JumpClip(JumpState state) => state switch
    {
        JumpState.StartOfJump => ByPower(clips.RunnerJump2, clips.RunnerPowerUpJumpMagnet2, clips.RunnerPowerUpJumpCloud, clips.RunnerPowerUpJumpCloudMagnet),
        JumpState.MiddleOfJump => ByPower(clips.RunnerJump1, clips.RunnerPowerUpJumpMagnet1, clips.RunnerPowerUpJumpCloud, clips.RunnerPowerUpJumpCloudMagnet),
        _ => ByPower(clips.RunnerJump3, clips.RunnerPowerUpJumpMagnet3, clips.RunnerPowerUpJumpCloud, clips.RunnerPowerUpJumpCloudMagnet),
    };

    private SpineAni ByPower(SpineAni none, SpineAni magnet, SpineAni boost, SpineAni both) => HasBoost ? HasMagnet ? both : boost : HasMagnet ? magnet : none;

    private static void Play(MinigameSounds sound) => SoundController.Instance.OrNone?.PlayMinigameSound(sound);
}
