/// <summary>One-shot effects that any component can play.</summary>
public static class AnimationEffects
{
    /// <summary>Wobbles an object while it shrinks to nothing, as a bubble does that was tapped.</summary>
    public static IEnumerator<Wait> SquashAndStretch(Transform of, bool enableSquash, float squashFactor, bool enableStretch, float stretchFactor, float duration)
    {
        Vector3 initial = of.LocalScale;
        for (float elapsed = 0; elapsed < duration && of.IsAlive;)
        {
            elapsed += Clock.FrameTime;
            float t = Math.Clamp(elapsed / duration, 0, 1), wave = MathF.Sin(MathF.PI * t);
            float stretch = enableStretch ? (1 - wave) * stretchFactor : 1, squash = enableSquash ? wave * squashFactor : 1;
            of.LocalScale = initial * new Vector3(stretch, squash, 1) * (1 - t * t * (3 - 2 * t));
            yield return Wait.NextFrame;
        }
    }
}
