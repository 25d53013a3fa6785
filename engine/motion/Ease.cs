namespace Engine;

/// <summary>How a movement spreads over its time: In starts gently, Out ends gently, InOut does both.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
    /// <summary>Shoots past the end and swings in.</summary>
    Spring,
}

public static class Easing
{
    /// <summary>How far the Back curves shoot past the end: 10 %.</summary>
    public const float OVERSHOOT = 1.70158f;

    extension(Ease ease)
    {
        /// <summary>The part of the way that is done after this part of the time (0 to 1).</summary>
        public float At(float time, float overshoot = OVERSHOOT)
        {
            time = Math.Clamp(time, 0, 1);
            if (ease == Ease.Linear || time is 0 or 1) return time;
            if (ease == Ease.Spring) return Swing(time);
            Ease shape = ease - ((int)ease - 1) % 3; // its In form; the other two are made of it
            return (ease - shape) switch
            {
                0 => In(shape, time, overshoot, 0.3f),
                1 => 1 - In(shape, 1 - time, overshoot, 0.3f),
                _ when time < 0.5f => In(shape, 2 * time, overshoot * 1.525f, 0.45f) / 2,
                _ => 1 - In(shape, 2 - 2 * time, overshoot * 1.525f, 0.45f) / 2,
            };
        }
    }

    private static float In(Ease shape, float t, float overshoot, float period) => shape switch
    {
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => MathF.Pow(2, 10 * (t - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
        Ease.InBack => t * t * ((overshoot + 1) * t - overshoot),
        Ease.InElastic => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * MathF.Tau / period),
        Ease.InBounce => 1 - Bounce(1 - t),
        _ => t,
    };

    /// <summary>A ball that drops to 1 and bounces three times.</summary>
    private static float Bounce(float t)
    {
        const float STRENGTH = 7.5625f, LENGTH = 2.75f;
        if (t < 1 / LENGTH) return STRENGTH * t * t;
        (float middle, float height) = t < 2 / LENGTH ? (1.5f, 0.75f) : t < 2.5f / LENGTH ? (2.25f, 0.9375f) : (2.625f, 0.984375f);
        t -= middle / LENGTH;
        return STRENGTH * t * t + height;
    }

    private static float Swing(float t) =>
        (MathF.Sin(t * MathF.PI * (0.2f + 2.5f * t * t * t)) * MathF.Pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t));
}
