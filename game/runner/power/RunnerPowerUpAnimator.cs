/// <summary>
/// Times the powers and shows them: an aura that beats faster towards its end, and the shield's bubble, which rocks and fades. Of several
/// auras the one that ends first is seen.
/// </summary>
public sealed class RunnerPowerUpAnimator : GenericComponentSingleton<RunnerPowerUpAnimator>
{
    /// <summary>From this share of its time on a power is about to end.</summary>
    private const float LATE = 0.7f;
    /// <summary>
    /// Seconds in a loop. Beat and Rock compare whole seconds passed with a number of loops, which
    /// agrees only while this is 1.
    /// </summary>
    private const float LOOP_TIME = 1;

    /// <summary>A power's aura and what runs for it now.</summary>
    private sealed class Aura(SpriteRenderer picture, MinigameSounds sound)
    {
        public readonly SpriteRenderer Picture = picture;
        public readonly MinigameSounds Sound = sound;
        /// <summary>
        /// Seconds left, or -1 while the power is not running; ShowLowestAura passes over -1.
        /// </summary>
        public float TimeLeft = -1;
        public Routine? Beating;
        public PlayedSound? Playing;
    }

    public PowerUpDataSO powerUpDataSO = null!;
    public RunnerController runnerController = null!;
    public RunnerCharacterMovement runnerCharacterMovement = null!;
    public SceneObject powerUpEffectsVisualsGO = null!;
    public SpriteRenderer characterBoostAuraSpriteRenderer = null!, characterShieldAuraSpriteRenderer = null!, characterMagnetAuraSpriteRenderer = null!;
    /// <summary>The bubble.</summary>
    public SkeletonRenderer shieldSpriteRenderer = null!;
    public float characterAuraStartScale = 1.2f, characterAuraEndScale = 0.4f;
    /// <summary>In degrees.</summary>
    public float shieldStartRotation = -3, shieldEndRotation = 3;

    private readonly Dictionary<PowerUpType, Aura> auras = [];
    private Routine? rocking;

    public SceneObject PowerUpEffectsVisuals => powerUpEffectsVisualsGO;

    public override void OnCreated()
    {
        base.OnCreated();
        auras[PowerUpType.Boost] = new Aura(characterBoostAuraSpriteRenderer, MinigameSounds.RunnerBoostActive);
        auras[PowerUpType.Shield] = new Aura(characterShieldAuraSpriteRenderer, MinigameSounds.None);
        auras[PowerUpType.Magnet] = new Aura(characterMagnetAuraSpriteRenderer, MinigameSounds.RunnerMagnetActive);
        // The lookup throws for a type without an entry, so the asset may name only the three
        // powers entered above, and they must be entered first.
        foreach (AuraData data in powerUpDataSO.AuraData) auras[data.PowerUpType].Picture.sprite = data.AuraSprite;
        ShowLowestAura();
        shieldSpriteRenderer.Object.Active = false;
    }

    public override void OnStarted() => shieldSpriteRenderer.Prepare();

    /// <summary>A power begins, or begins anew.</summary>
    public void AnimatePowerUp(PowerUpType powerUpType, float duration)
    {
        Aura aura = auras[powerUpType];
        // Left running, the older routine would reach its end first and take the renewed power
        // away.
        aura.Beating?.Stop();
        aura.TimeLeft = duration;
        if (powerUpType == PowerUpType.Shield)
        {
            rocking?.Stop();
            rocking = StartRoutine(Rock((int)duration));
        }
        else runnerCharacterMovement.AddActivePowerUp(powerUpType);
        // Needs the new TimeLeft. With 3 seconds of magnet left, a boost of 8 stays hidden until
        // the magnet ends.
        ShowLowestAura();
        // The cast drops fractions: 7.5 seconds run as 7 loops.
        aura.Beating = StartRoutine(Beat(powerUpType, aura, (int)duration));
    }

    public void HandleSoundEffectsEnd(PowerUpType type)
    {
        SoundController.Instance.OrNone?.StopAudioSource(auras[type].Playing);
        auras[type].Playing = null;
    }

    private IEnumerator<Wait> Beat(PowerUpType type, Aura aura, int loops)
    {
        // Loops before the hurry, rounded down: of 8 loops, 5 beat once a second and the last 3
        // twice.
        int late = (int)(loops * LATE);
        for (float passed = 0; passed < loops * LOOP_TIME; passed += Clock.FrameTime)
        {
            int beats = (int)passed < late ? 1 : 2;
            float share = passed * beats % 1;
            // The last argument climbs from 0 to 1 at half a beat and falls back, so with the
            // default scales the aura shrinks from 1.2 to 0.4 and grows again; at a quarter beat
            // it is 0.8.
            float size = float.Lerp(characterAuraStartScale, characterAuraEndScale, 1 - MathF.Abs(share * 2 - 1));
            aura.Picture.Transform.LocalScale = new Vector3(size, size, 1);
            // Serves only to compare auras; the loop itself ends by the time passed.
            aura.TimeLeft -= Clock.FrameTime;
            // Only the sound stops outside gameplay, the power's time runs on. Back in gameplay
            // the next frame finds no living source and starts the sound again.
            if (runnerController.CurrentRunnerState != RunnerState.InGameplay) HandleSoundEffectsEnd(type); // she lies there, or has arrived
            else if (type != PowerUpType.Shield && !(aura.Playing?.Source).IsAlive)
                aura.Playing = SoundController.Instance.OrNone?.PlayLoopingMinigameSounds(aura.Sound, runnerController.SpatialSoundsTransform, 4, _isLooping: true);
            yield return Wait.NextFrame;
        }
        // Must come before ShowLowestAura below, or the ended aura could be chosen again.
        aura.TimeLeft = -1;
        runnerCharacterMovement.RemoveActivePowerUp(type);
        runnerController.HandlePowerUpEnd(type);
        HandleSoundEffectsEnd(type);
        ShowLowestAura();
    }

    private IEnumerator<Wait> Rock(int loops)
    {
        shieldSpriteRenderer.Object.Active = true;
        shieldSpriteRenderer.Alpha = 1;
        int late = (int)(loops * LATE);
        for (float passed = 0; passed < loops * LOOP_TIME; passed += Clock.FrameTime)
        {
            float share = passed % 1;
            shieldSpriteRenderer.Transform.LocalAngles = new Vector3(0, 0, float.Lerp(shieldStartRotation, shieldEndRotation, 1 - MathF.Abs(share * 2 - 1)));
            // Fades in steps at the middle of each late second. With 8 loops late is 5: alpha is 1
            // at 5.2, about 0.67 from 5.5, 0.33 from 6.5 and 0 from 7.5. The divisor stays above
            // zero, as late is less than any positive number of loops.
            if (passed >= late) shieldSpriteRenderer.Alpha = 1 - MathF.Min(((int)passed - late + (share < 0.5f ? 0f : 1)) / (loops - late), 1);
            yield return Wait.NextFrame;
        }
        shieldSpriteRenderer.Object.Active = false;
    }

    /// <summary>
    /// Hides every aura, then shows the running one with the least time; on a tie the first one
    /// found stays. Calling it when a power begins or ends is enough, because running auras lose
    /// the same time each frame and keep their order.
    /// </summary>
    private void ShowLowestAura()
    {
        Aura? lowest = null;
        foreach (Aura aura in auras.Values)
        {
            aura.Picture.Object.Active = false;
            if (aura.TimeLeft != -1 && (lowest is null || aura.TimeLeft < lowest.TimeLeft)) lowest = aura;
        }
        if (lowest is not null) lowest.Picture.Object.Active = true;
    }
}
