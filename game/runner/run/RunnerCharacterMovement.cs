/// <summary>What a jump is at.</summary>
public enum JumpState { None = -1, StartOfJump = 1, MiddleOfJump = 2, EndOfJump = 3 }

/// <summary>What she is doing.</summary>
public enum RunnerMove
{
    /// <summary>For the first press.</summary>
    Waiting,
    Running, Jumping, Falling,
    /// <summary>On the ground or in the air, as long as the button is held.</summary>
    Sliding,
    /// <summary>The button was let go, but under something low or after a mere tap: she gets up a little later.</summary>
    Ducking,
    /// <summary>Over an obstacle.</summary>
    Lying,
    /// <summary>Before the chest.</summary>
    Cheering,
    /// <summary>To the portal, by herself.</summary>
    Leaving,
    /// <summary>In the portal.</summary>
    Gone,
}

/// <summary>
/// The running princess. She rides along and by herself only rises and falls: she jumps, jumps once more in the air and slides. Just after
/// an edge and just before landing a jump counts too, and who runs off an edge can still jump in the air. With a force of 450 and a gravity scale of 1.6 she rises 2.5 units and is 1.1 seconds
/// in the air; a short press makes her heavier and the jump lower.
/// </summary>
public sealed class RunnerCharacterMovement : GenericComponentSingleton<RunnerCharacterMovement>
{
    private const float POWER_UP_EFFECTS_SLIDE_OFFSET_X = -0.22f, POWER_UP_EFFECTS_SLIDE_OFFSET_Y = -1.02f,
        MIN_TIME_BETWEEN_JUMPS = 0.5f, JUMP_ANIMATION_TIME_OFFSET = 0.5f, JOY_TIME = 2, DRAWING_TIME = 0.6f, DRAWING_HOP = 0.5f, LANDING_SPEED = 0.5f, LONGEST_STEP = 1;
    /// <summary>Small children tap where others hold: a tap, too, leads under what is in her way.</summary>
    private const float SHORTEST_SLIDE = 0.5f;
    /// <summary>World units that are free before her when she goes on: a finger must first come back from the popup.</summary>
    private const float FREE_WAY = 12;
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
    private Vector3 originalPowerUpEffectsPosition;
    private SpineAnimationsController figure = null!;
    private PrincessAnimationsData clips = null!;
    private RunnerMove move;
    private float originalCharacterGravity;
    /// <summary>None as long as the button carries a jump.</summary>
    private float addedWeight;
    private double timeLeftGrounded = NEVER, lastJumpPressed = NEVER, timeLastJumpOccured = NEVER, timeSlideBegan = NEVER;
    private int jumpCount, groundLayers;
    private bool isJumpButtonDown;
    private PlayedSound? slideAudioSource;

    /// <summary>The slide button holds the slide.</summary>
    public bool IsSliding => move == RunnerMove.Sliding;
    public bool IsSlideButtonHeld => IsSliding;
    public bool IsInputEnabled { get; set; } = true;
    public bool IsGrounded { get; private set; } = true;
    public SceneObject AdditionalPowerUpCollider => additionalPowerUpCollider;

    /// <summary>The first jump or slide.</summary>
    public event Action? OnLevelStartAction;

    private bool IsRunOn => runnerController.CurrentRunnerState == RunnerState.InGameplay;
    private bool IsLow => slideCollider.Enabled;
    private bool HasBoost => activePowerUpList.Contains(PowerUpType.Boost);
    private bool HasMagnet => activePowerUpList.Contains(PowerUpType.Magnet);

    public override void OnStarted()
    {
        groundLayers = 1 << (int)RunnerLayer.Ground;
        Responses.Set(RunnerLayer.Princess, RunnerLayer.End, Response.Report);
        foreach (RunnerLayer other in new[] { RunnerLayer.Thing, RunnerLayer.Ground, RunnerLayer.End }) Responses.Set(RunnerLayer.Thing, other, Response.Ignore);
        originalCharacterGravity = rigidBody2D.gravityScale;
        addedWeight = jumpEndedEarlyInitialGravityModifier;
        originalPowerUpEffectsPosition = powerUpEffectsGO.Transform.LocalPosition;
        clips = princessAnimationsList.AnimationsData;
        figure = princessAnimationsList.Init();
        princessAnimationsList.skeletonAnimation.Tracks.Happened += HearFoot;
        figure.Loop(clips.MapIdleDirectional2.Right);
        figure.Loop(clips.Neutral);
        figure.Loop(clips.VFX);
    }

    public override void OnFrame()
    {
        if (move == RunnerMove.Leaving) Transform.Move(new Vector3(MathF.Min(Clock.FrameTime * runnerController.GameSpeed, LONGEST_STEP), 0, 0));
        if (!IsRunOn) return;
        FeelGround();
        HandleJump();
        HandleGravity();
        if (move == RunnerMove.Ducking) TryGetUp();
    }

    private void HearFoot(string moment)
    {
        if (moment == "step" && IsRunOn && move == RunnerMove.Running && IsGrounded) MinigameSounds.RunnerFootsteps.Play();
    }

    public Vector3 GetCurrentPlayerPosition() => Position + new Vector3(0, 1, 0);
    public void StopRunParticles() => runParticles.Stop();

    // ---- fingers

    public void HandleJumpPointerDown()
    {
        Begin();
        (isJumpButtonDown, lastJumpPressed) = (true, Clock.ExactGameTime);
        ReleaseSlide(); // a hand that rests on the other half does not hold her down
    }

    public void HandleJumpPointerUp() => isJumpButtonDown = false;

    public void SetSlide(bool state)
    {
        Begin();
        if (!IsRunOn) return;
        if (!state) ReleaseSlide();
        else if (IsInputEnabled) StartSlide();
    }

    private void Begin()
    {
        if (runnerController.CurrentRunnerState != RunnerState.Intro) return;
        Run();
        runnerController.HandleLevelStart();
        OnLevelStartAction?.Invoke();
    }

    // ---- ground and ceiling

    private void FeelGround()
    {
        bool isOnGround = Feels(-1);
        if (IsGrounded && !isOnGround) timeLeftGrounded = Clock.ExactGameTime;
        IsGrounded = isOnGround;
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
        bool isLate = isJumpButtonDown && !IsGrounded && now < timeLeftGrounded + coyoteTimeThreshold;
        bool isDue = IsGrounded && now < lastJumpPressed + jumpBuffer;
        if (jumpCount < 1 && (isLate || isDue))
        {
            timeLastJumpOccured = now;
            runParticles.Stop();
            Jump(MinigameSounds.RunnerFirstJump, JumpState.StartOfJump);
        }
        else if (jumpCount <= 1 && !IsGrounded && isJumpButtonDown && lastJumpPressed > timeLeftGrounded && now > timeLastJumpOccured + MIN_TIME_BETWEEN_JUMPS)
        {
            jumpParticles.Play();
            Jump(MinigameSounds.RunnerSecondJump, JumpState.MiddleOfJump);
        }
        if (IsGrounded) return;
        if (!isJumpButtonDown && addedWeight == 0 && rigidBody2D.Velocity.Y > 0) addedWeight = jumpEndedEarlyInitialGravityModifier;
        if (move != RunnerMove.Falling && rigidBody2D.Velocity.Y < 0 && now > timeLastJumpOccured + JUMP_ANIMATION_TIME_OFFSET) Fall();
    }

    private void Jump(MinigameSounds sound, JumpState state)
    {
        PrincessSounds.RunnerJumpEmotions.Play();
        sound.Play();
        addedWeight = 0;
        PlayJumpAnimations(state);
        rigidBody2D.Velocity = default;
        rigidBody2D.AddForce(new Vector2(0, jumpForce));
        (timeLeftGrounded, lastJumpPressed) = (NEVER, NEVER);
        jumpCount++;
    }

    private void HandleGravity()
    {
        if (IsGrounded) addedWeight = MathF.Min(addedWeight, jumpEndedEarlyInitialGravityModifier);
        else if (addedWeight > 0) addedWeight += gravityModifierIterator * Clock.FrameTime;
        rigidBody2D.gravityScale = IsGrounded ? originalCharacterGravity : MathF.Min(originalCharacterGravity + addedWeight, jumpEndedEarlyMaxGravityModifier);
    }

    // ---- slides

    private void StartSlide()
    {
        if (IsSliding) return;
        move = RunnerMove.Sliding;
        timeSlideBegan = Clock.ExactGameTime;
        powerUpEffectsGO.Transform.LocalPosition = originalPowerUpEffectsPosition + new Vector3(POWER_UP_EFFECTS_SLIDE_OFFSET_X, POWER_UP_EFFECTS_SLIDE_OFFSET_Y, 0);
        slideParticles.Play();
        runParticles.Stop();
        MinigameSounds.RunnerSlideStart.Play();
        figure.Loop(SlideClip);
        SetLow(true);
        if (!(slideAudioSource?.Source).IsAlive)
            slideAudioSource = SoundController.Instance.OrNone?.PlayLoopingMinigameSounds(MinigameSounds.RunnerSlideActive, runnerController.SpatialSoundsTransform, _isLooping: false);
    }

    private void ReleaseSlide()
    {
        if (!IsSliding) return;
        move = RunnerMove.Ducking;
        TryGetUp();
    }

    /// <summary>Whoever wants to jump does not wait for the end of a short slide.</summary>
    private void TryGetUp()
    {
        bool isShort = Clock.ExactGameTime < timeSlideBegan + SHORTEST_SLIDE && lastJumpPressed < timeSlideBegan;
        if (isShort || Feels(1)) return;
        EndSlide();
        if (!IsGrounded)
        {
            Fall();
            return;
        }
        move = RunnerMove.Running;
        runParticles.Play();
        figure.PlayAnimation(ByPower(clips.RunnerCrouch, clips.RunnerPowerUpSlideRightMagnet, clips.RunnerPowerUpSlideRightCloud, clips.RunnerPowerUpCrouchRightCloudMagnet), false);
        figure.ThenLoop(RunClip);
    }

    private void EndSlide()
    {
        StopSlideSound();
        MinigameSounds.RunnerSlideEnd.Play();
        StandUp();
    }

    private void StandUp()
    {
        powerUpEffectsGO.Transform.LocalPosition = originalPowerUpEffectsPosition;
        slideParticles.Stop();
        SetLow(false);
    }

    private void SetLow(bool isLow)
    {
        slideCollider.Enabled = isLow;
        fullCollider.Enabled = !isLow;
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
        if (contact.Other.Tag == endPortalTag && move == RunnerMove.Leaving) StartRoutine(EnterPortal(contact.Other.Object.GetComponent<RunnerPortal>()!.inside));
        if (!IsRunOn) return;
        if (contact.Other.Tag == endChestTag) ReachChest();
        else if (contact.Other.Object.Layer == (int)RunnerLayer.Ground && contact.Normal.Y > 0 && rigidBody2D.Velocity.Y <= LANDING_SPEED && Clock.ExactGameTime > timeLastJumpOccured + Clock.FIXED_STEP) Land();
    }

    private void Land()
    {
        jumpCount = 0;
        if (move is RunnerMove.Jumping or RunnerMove.Falling) Run();
    }

    private void ReachChest()
    {
        MinigameSounds.JumperSparkle.Play();
        if (IsLow) EndSlide();
        StartRoutine(Celebrate());
        runnerController.HandleLevelEndTransition();
    }

    private IEnumerator<Wait> Celebrate()
    {
        move = RunnerMove.Cheering;
        runParticles.Stop();
        figure.PlayAnimation(clips.InLove, false);
        figure.Loop(clips.MapIdleDirectional.Right);
        yield return Wait.Seconds(JOY_TIME);
        move = RunnerMove.Leaving;
        runParticles.Play();
        figure.Loop(clips.RunnerRunRight);
    }

    /// <summary>It draws her in: she hops, and becomes smaller until she is gone.</summary>
    private IEnumerator<Wait> EnterPortal(Transform inside)
    {
        move = RunnerMove.Gone;
        figure.Loop(clips.RunnerJump1);
        Vector3 start = characterVisualsTransform.WorldPosition;
        for (float share = 0; share < 1; share += Clock.FrameTime / DRAWING_TIME)
        {
            characterVisualsTransform.WorldPosition = MathHelper.Parabola(start, inside.WorldPosition, DRAWING_HOP, share);
            characterVisualsTransform.LocalScale = new Vector3(1 - share * share);
            yield return Wait.NextFrame;
        }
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
        runnerController.runnerLevelGenerator.ClearWay(Position.X, Position.X + FREE_WAY);
        isJumpButtonDown = false;
        timeLastJumpOccured = lastJumpPressed = NEVER;
        jumpCount = 0;
        if (IsLow && Feels(1))
        {
            move = RunnerMove.Ducking;
            figure.Loop(SlideClip);
            return;
        }
        StandUp();
        Run();
    }

    public void HandleGameOverAnimations(RunnerSingleObstacle obstacle)
    {
        move = RunnerMove.Lying;
        rigidBody2D.Velocity = default; // a jump ends there
        if (obstacle.Type == ObstacleType.PoolObstacle) figure.PlayAnimation(clips.MinigameFallDirectional.Right, false);
        else figure.Loop(clips.RunnerFail1, clips.RunnerFail2);
        runParticles.Stop();
        slideParticles.Stop();
        StopSlideSound();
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
        if (IsLow) figure.Loop(SlideClip);
        else if (IsGrounded) Run();
        else Fall();
    }

    private void Run()
    {
        move = RunnerMove.Running;
        runParticles.Play();
        figure.Loop(RunClip);
    }

    private void Fall()
    {
        move = RunnerMove.Falling;
        figure.Loop(JumpClip(JumpState.EndOfJump));
    }

    private void PlayJumpAnimations(JumpState state)
    {
        move = RunnerMove.Jumping;
        SpineAni jump = JumpClip(state);
        bool crouches = state == JumpState.StartOfJump || HasBoost;
        if (crouches) figure.Loop(ByPower(clips.RunnerCrouch, clips.RunnerPowerUpCrouchRightMagnet, clips.RunnerPowerUpCrouchRightCloud, clips.RunnerPowerUpCrouchRightCloudMagnet), jump);
        else figure.Loop(jump);
    }

    private SpineAni RunClip => ByPower(clips.RunnerRunRight, clips.RunnerPowerUpRunRightMagnet, clips.RunnerPowerUpCloudRight, clips.RunnerPowerUpCloudRightMagnet);
    private SpineAni SlideClip => ByPower(clips.RunnerSlide3, clips.RunnerPowerUpSlideRightMagnet, clips.RunnerPowerUpSlideRightCloud, clips.RunnerPowerUpSlideRightCloudMagnet);

    private SpineAni JumpClip(JumpState state) => state switch
    {
        JumpState.StartOfJump => ByPower(clips.RunnerJump2, clips.RunnerPowerUpJumpMagnet2, clips.RunnerPowerUpJumpCloud, clips.RunnerPowerUpJumpCloudMagnet),
        JumpState.MiddleOfJump => ByPower(clips.RunnerJump1, clips.RunnerPowerUpJumpMagnet1, clips.RunnerPowerUpJumpCloud, clips.RunnerPowerUpJumpCloudMagnet),
        _ => ByPower(clips.RunnerJump3, clips.RunnerPowerUpJumpMagnet3, clips.RunnerPowerUpJumpCloud, clips.RunnerPowerUpJumpCloudMagnet),
    };

    private SpineAni ByPower(SpineAni none, SpineAni magnet, SpineAni boost, SpineAni both) => HasBoost ? HasMagnet ? both : boost : HasMagnet ? magnet : none;
}
