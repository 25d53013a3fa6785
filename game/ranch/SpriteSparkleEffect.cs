/// <summary>A sparkle that grows and shrinks again and again.</summary>
public sealed class SpriteSparkleEffect : Component
{
    private const float MIN_SCALE = 0.1f, MAX_SCALE = 0.6f, SCALE_SPEED = 1, SCALE_DISTANCE = 0.01f;

    private Vector3 targetScale;
    private bool scalingUp = true;

    /// <summary>Each begins in a size of its own, so that several do not twinkle in step.</summary>
    public override void OnEnabled()
    {
        Transform.LocalScale = new Vector3(Chance.Range(MIN_SCALE, MAX_SCALE));
        targetScale = new Vector3(MAX_SCALE);
    }

    public override void OnFrame()
    {
        Vector3 scale = Vector3.Lerp(Transform.LocalScale, targetScale, Math.Clamp(Clock.FrameTime * SCALE_SPEED, 0, 1));
        Transform.LocalScale = scale;
        if (Vector3.Distance(scale, targetScale) >= SCALE_DISTANCE) return;
        scalingUp = !scalingUp;
        targetScale = new Vector3(scalingUp ? MAX_SCALE : MIN_SCALE);
    }
}
