/// <summary>A decoration of random size that swells and shrinks when asked to, once each time.</summary>
public sealed class AnimateUIParticle : Component
{
    private const float RANDOM_MAX_SCALE = 1.2f, RANDOM_MIN_SCALE = 0.4f, SCALE_STEP_DURATION = 2;
    /// <summary>Nobody would see a swell that is shorter.</summary>
    private const float LEAST_SWELL = 0.2f;

    public Image Particle = null!;

    private bool _scaleUp;
    private Tween swell;

    private float Target => _scaleUp ? RANDOM_MAX_SCALE : RANDOM_MIN_SCALE;

    public override void OnCreated()
    {
        _scaleUp = Chance.Value >= 0.5f;
        Transform.LocalScale = new Vector3(Chance.Range(RANDOM_MIN_SCALE, RANDOM_MAX_SCALE));
    }

    /// <summary>Whoever asks every two seconds may be a frame early, and the end of a wait cuts a swell short: that one goes on the next time.</summary>
    public void AnimateParticle()
    {
        swell.Cancel();
        if (MathF.Abs(Transform.LocalScale.X - Target) < LEAST_SWELL) _scaleUp = !_scaleUp;
        swell = Tween.Scale(Transform, Target, SCALE_STEP_DURATION).With(Ease.InOutSine);
    }
}
