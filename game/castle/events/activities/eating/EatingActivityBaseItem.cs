/// <summary>
/// What happens when a dish has reached her: she eats it, and each dish adds its own show. It can be broken off at any moment, and then
/// nothing is left of it.
/// </summary>
public abstract class EatingActivityBaseItem : Component
{
    /// <summary>Whoever drops the next dish within so many seconds did not mean this one: the portion comes back.</summary>
    private const float ITEM_REFUND_LOWER_TIME_BOUND = 2, ITEM_REFUND_UPPER_TIME_BOUND = 3;

    public ActivitySound activitySound;
    /// <summary>How she eats it.</summary>
    public SpineAni eatingAnim = null!;

    private readonly List<Tween> tweens = [];
    private PlayedSound? currentSound;
    private Routine? story;
    private float hasBeenAnimatingFor, refundTime;

    public event Action? WorkCompleted;
    /// <summary>The dish is eaten: its show is over, or was broken off when she was well under way.</summary>
    public event Action? Eaten;
    /// <summary>She had hardly begun: the portion comes back.</summary>
    public event Action? CanceledEarly;
    /// <summary>She is still eating.</summary>
    public bool IsRunning { get; private set; }

    protected PrincessBehaviour PrincessBehaviour { get; private set; } = null!;
    /// <summary>What is seen of her; it may shrink and move while she herself stays at the table.</summary>
    protected Transform PrincessVisuals => PrincessBehaviour.skeletonAnimation.Transform;

    public void StartItemAnimations(PrincessBehaviour princess)
    {
        PrincessBehaviour = princess;
        (hasBeenAnimatingFor, refundTime) = (0, Chance.Range(ITEM_REFUND_LOWER_TIME_BOUND, ITEM_REFUND_UPPER_TIME_BOUND));
        IsRunning = true;
        story = StartRoutine(Run());
    }

    private IEnumerator<Wait> Run()
    {
        yield return Wait.For(TellShow());
        IsRunning = false;
        Eaten?.Invoke();
        WorkCompleted?.Invoke();
    }

    /// <summary>The show in its order.</summary>
    protected abstract IEnumerator<Wait> TellShow();

    /// <summary>Everything of the show is gone or off the stage, at once.</summary>
    protected virtual void Rest() { }

    public override void OnCreated() => Rest();

    public override void OnFrame()
    {
        if (IsRunning) hasBeenAnimatingFor += Clock.FrameTime;
    }

    public override void OnDisabled() => Clear();

    private void Clear()
    {
        story?.Stop();
        foreach (Tween tween in tweens) tween.Cancel();
        tweens.Clear();
        SoundController.Instance.OrNone?.StopAudioSource(currentSound);
        currentSound = null;
    }

    /// <param name="canRefund">Another dish is coming; otherwise the visit is over.</param>
    public void InterruptItemConsume(bool canRefund)
    {
        Clear();
        if (PrincessBehaviour.IsAlive) (PrincessVisuals.LocalScale, PrincessVisuals.LocalPosition) = (Vector3.One, Vector3.Zero);
        Rest();
        if (!IsRunning) return;
        IsRunning = false;
        if (hasBeenAnimatingFor >= refundTime) Eaten?.Invoke();
        else if (canRefund) CanceledEarly?.Invoke();
    }

    /// <summary>The finger takes up a dish, or lets it go: what the show does under fingers waits meanwhile.</summary>
    public virtual void TrySetParticlesState(bool state) { }

    // ---- what shows are made of

    /// <summary>She eats, with the sound of the dish, which keeps time with her. It comes from her, as only such sounds can be broken off.</summary>
    /// <returns>Seconds that she takes.</returns>
    protected float Eat()
    {
        currentSound = SoundController.Instance.OrNone?.PlayActivitySound(activitySound, _isSpatial: true, _positionX: PrincessBehaviour.Position.X, _customPitch: 1);
        return Move();
    }

    /// <summary>The same movement without the sound.</summary>
    protected float Move()
    {
        PrincessBehaviour.PlayAnimation(eatingAnim, loop: false);
        return eatingAnim.RefAni.Duration;
    }

    /// <summary>Ends with the show.</summary>
    protected Tween Keep(Tween tween)
    {
        tweens.Add(tween);
        return tween;
    }

    protected static void SetSpriteOpacity(List<SpriteRenderer> renderers, float opacity)
    {
        foreach (SpriteRenderer one in renderers) one.Alpha = opacity;
    }

    protected void AnimateSpritesOpacityChange(List<SpriteRenderer> renderers, float opacity, float duration)
    {
        foreach (SpriteRenderer one in renderers) Fade(one, opacity, duration);
    }

    protected void Fade(SpriteRenderer one, float opacity, float duration) =>
        Keep(Tween.Change(one, opacity, duration, static one => one.Alpha, static (one, alpha) => one.Alpha = alpha));

    protected static void Emit(List<ParticleSystem> particles, bool isOn, bool vanish = false)
    {
        foreach (ParticleSystem one in particles)
        {
            if (isOn) one.Play();
            else one.Stop(vanishes: vanish);
        }
    }
}
