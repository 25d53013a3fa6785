/// <summary>Stars wind up around somebody who appears, behind her and before her in turn.</summary>
public sealed class StarSwirl : Component
{
    private const int STARS = 150, TURNS = 3;
    private const float TIME = 1.3f, LAST_STAR = 1.7f;

    public ParticleSystem behind = null!, before = null!;
    /// <summary>Its half width at her feet; above her head it has closed to half of it.</summary>
    public float radius = 2.5f;
    public float height = 5.6f;

    private int shown;

    public override void OnStarted()
    {
        Tween.Value(0, 1, TIME, Wind, this);
        Tween.Call(TIME + LAST_STAR, Object.Destroy, this);
    }

    private void Wind(float way)
    {
        for (; shown < way * STARS; shown++)
        {
            float share = (float)shown / STARS;
            (float depth, float across) = MathF.SinCos(share * TURNS * MathF.Tau);
            ParticleSystem stars = depth > 0 ? behind : before;
            stars.Transform.LocalPosition = new Vector3(across * radius * (1 - share / 2), share * height + depth * 0.3f, 0);
            stars.Emit(1);
        }
    }
}
