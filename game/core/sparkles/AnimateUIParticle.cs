/// <summary>A decoration of random size that swells and shrinks when asked to, once each time.</summary>
public sealed class AnimateUIParticle : Component
{
    private const float RANDOM_MAX_SCALE = 1.2f, RANDOM_MIN_SCALE = 0.4f, SCALE_STEP_DURATION = 2;

    public Image Particle = null!;

    private bool _scaleUp;
    private Tween swell;

    public override void OnCreated()
    {
        _scaleUp = Chance.Value >= 0.5f;
        Transform.LocalScale = new Vector3(Chance.Range(RANDOM_MIN_SCALE, RANDOM_MAX_SCALE));
    }

    public void AnimateParticle()
    {
        swell.Cancel(); // whoever asks every two seconds may be a frame early
        swell = Tween.Scale(Transform, _scaleUp ? RANDOM_MAX_SCALE : RANDOM_MIN_SCALE, SCALE_STEP_DURATION).With(Ease.InOutSine);
        _scaleUp = !_scaleUp;
    }
}
