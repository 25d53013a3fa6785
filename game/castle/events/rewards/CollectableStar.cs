/// <summary>A star that hides in the room until somebody taps it.</summary>
public sealed class CollectableStar : Touchable
{
    private const float DIM_TIME = 1, TURN_TIME = 3, SHRINK_TIME = 2.5f, SMALL = 0.8f, TILT = 45, FADE_TIME = 0.5f;
    /// <summary>It stirs once in so many seconds.</summary>
    private const float WOBBLE_PAUSE = 6, TILT_TIME = 0.25f, SWING_TIME = 0.5f;

    public SpriteRenderer star = null!, glow = null!;
    /// <summary>Behind it while it flies.</summary>
    public SpriteRenderer trail = null!;
    public Collider2 area = null!;
    public Template fxPrefab = null!;

    /// <summary>
    /// Turns false at the first tap and is not set back, so a star is reported once.
    /// </summary>
    private bool isInteractable = true;
    private Routine? wobble;

    public Action? OnTouched { get; set; }
    public override bool CameraMovementAllowed => false;
    public override bool ComesFirst => true;

    public override void OnCreated() => ShowFlight(null);

    /// <summary>It has arrived and waits to be found.</summary>
    public void EnableAnimations()
    {
        ShowFlight(null);
        // Swings the glow between its present alpha and 0, while the next two tweens turn and
        // shrink it at other speeds, so the three drift apart.
        FadeGlow(DIM_TIME).PingPong();
        Tween.Angle(glow.Transform, TILT, TURN_TIME).PingPong();
        Tween.Scale(glow.Transform, SMALL, SHRINK_TIME).PingPong();
        Sparkle();
        wobble = StartRoutine(Wobble());
    }

    private Tween FadeGlow(float seconds) => Tween.Change(glow, 0, seconds, static glow => glow.Alpha, static (glow, now) => glow.Alpha = now);

    private void Sparkle() => fxPrefab.Copy(Transform.WorldPosition, Quaternion.Identity, Transform.Parent);

    private IEnumerator<Wait> Wobble()
    {
        // A random start of up to six seconds keeps stars that were made together from stirring in
        // step.
        yield return Wait.Seconds(Chance.Range(0, WOBBLE_PAUSE));
        while (true)
        {
            Sparkle();
            yield return Wait.For(Tween.Angle(star.Transform, TILT, TILT_TIME).With(Ease.OutCubic));
            yield return Wait.For(Tween.Angle(star.Transform, -TILT, SWING_TIME).With(Ease.InOutBounce).PingPong(2));
            yield return Wait.For(Tween.Angle(star.Transform, 0, TILT_TIME).With(Ease.OutCubic));
            // What is left of the six seconds after the movements: 6 - 2 * (0.25 + 0.5) = 4.5
            // seconds.
            yield return Wait.Seconds(WOBBLE_PAUSE - 2 * (TILT_TIME + SWING_TIME));
        }
    }

    /// <param name="way">Where to; none once it is there.</param>
    public void ShowFlight(Vector2? way)
    {
        // The trail and the touch area exclude each other: a star in flight cannot be tapped, and
        // it becomes tappable when this is called with none.
        trail.Object.Active = way is not null;
        area.Enabled = way is null;
        // Atan2 gives radians, turned into degrees here: straight up (0, 1) becomes 90, to the
        // left (-1, 0) becomes 180.
        if (way is { } direction) trail.Transform.LocalAngles = new Vector3(0, 0, MathF.Atan2(direction.Y, direction.X) * (180 / MathF.PI));
    }

    public override void OnTouch(KamoTouch touch)
    {
        if (!isInteractable) return;
        isInteractable = false;
        PrincessSounds.AnimalEggAppear.Play();
        Sparkle();
        // The routine is none if the star was never set to wait. It is stopped before the tweens
        // are cancelled, or it could go on to start new ones.
        wobble?.Stop();
        Tween.CancelAll(star);
        Tween.CancelAll(glow);
        // Started after the cancelling, which would otherwise end this fade as well.
        FadeGlow(FADE_TIME);
        OnTouched?.Invoke();
    }
}
