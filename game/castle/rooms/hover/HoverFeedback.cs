/// <summary>The tags of the creatures that toys can take.</summary>
public enum CreatureTag { Animal = 0, Horse = 1 }

/// <summary>Lets a toy, seat or bed swell a little while somebody who could use it is carried over it, or while a finger rests on it.</summary>
public sealed class HoverFeedback : Component
{
    /// <summary>From rest to full size in a quarter of a second.</summary>
    private const float SPEED = 4;
    private const float SMOOTH_TIME = 0.02f;
    /// <summary>How far on the way it begins to swell at a finger.</summary>
    private const float TAP = 0.6f;
    private const float TAP_VOLUME = 0.5f;
    /// <summary>How far a finger may slip, in pixels, and still tap.</summary>
    private const float SLIP = 30;

    public List<CreatureTag> creatureTag = [global::CreatureTag.Animal];
    public ScaleByZ scaleByZ = null!;
    /// <summary>How much larger it becomes.</summary>
    public float scaleStrength = 0.1f;

    private KamoTouch? hoverTouch;
    private Vector2 touchedPixel;
    private float animationTime, smoothScale, scaleVelocity, startZScale;
    private bool hovering;

    /// <summary>A creature that could use it was carried over it (true) or away from it (false).</summary>
    public event Action<bool>? OnHoveredCreature;

    /// <summary>False while it is in use.</summary>
    public bool CanHover { get; set; } = true;

    /// <summary>Switched on, it takes over the swelling from others at the same thing.</summary>
    public bool Hovering
    {
        get => hovering;
        set
        {
            if (value) scaleByZ.activeFeedback = this;
            if (hovering != value && hoverTouch is null) OnHoveredCreature?.Invoke(value);
            hovering = value;
        }
    }

    /// <summary>Swells for as long as this finger stays down. Even the shortest tap is seen.</summary>
    public void HoverFor(KamoTouch touch)
    {
        animationTime = MathF.Max(animationTime, TAP);
        (hoverTouch, touchedPixel) = (touch, touch.ScreenPos);
        Hovering = true;
    }

    public bool Likes(IDragableCreature creature)
    {
        foreach (CreatureTag each in creatureTag)
            if (creature.Transform.Object.Tag == (each == global::CreatureTag.Horse ? nameof(global::CreatureTag.Horse) : nameof(global::CreatureTag.Animal))) return true;
        return false;
    }

    public override void OnCreated() => startZScale = scaleByZ.scaleMultiplier;

    public override void OnFrame()
    {
        if (hoverTouch is { Active: false })
        {
            if (Vector2.Distance(hoverTouch.ScreenPos, touchedPixel) < SLIP) SoundController.Instance.OrNone?.PlayUISound(UISounds.Pop, TAP_VOLUME, true, Transform.WorldPosition.X);
            hovering = false;
            hoverTouch = null;
        }
        if (!scaleByZ.activeFeedback.IsAlive) return;
        bool isLeading = ReferenceEquals(scaleByZ.activeFeedback, this), isSwelling = hovering && CanHover;
        animationTime = isLeading ? Math.Clamp(animationTime + (isSwelling ? SPEED : -SPEED) * Clock.FrameTime, 0, 1) : scaleByZ.activeFeedback.animationTime;
        Curve? curve = HoverFeedbackController.Instance.OrNone?.AnimationCurve;
        float target = curve is null ? animationTime : isSwelling ? curve.At(animationTime) : 1 - curve.At(1 - animationTime);
        smoothScale = Smooth.Follow(smoothScale, target, ref scaleVelocity, SMOOTH_TIME);
        if (isLeading) scaleByZ.scaleMultiplier = startZScale * (1 + scaleStrength * smoothScale);
    }
}
