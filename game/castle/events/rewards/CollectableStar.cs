/// <summary>A star that hides in the room until somebody taps it.</summary>
public sealed class CollectableStar : Touchable
{
    private const float PULSE = 1.15f, PULSE_TIME = 0.8f, HALO_ROUND = 12;

    public SpriteRenderer star = null!, halo = null!;
    /// <summary>Behind it while it flies.</summary>
    public SpriteRenderer trail = null!;
    public Collider2 area = null!;

    public Action? OnTouched { get; set; }
    public override bool CameraMovementAllowed => false;
    public override bool ComesFirst => true;

    public override void OnCreated() => ShowFlight(null);

    /// <summary>It has arrived and waits to be found.</summary>
    public void EnableAnimations()
    {
        ShowFlight(null);
        Tween.Scale(star.Transform, PULSE, PULSE_TIME).With(Ease.InOutSine).PingPong();
        Tween.Turn(halo.Transform, 360, HALO_ROUND).Repeat();
    }

    /// <param name="way">Where to; none once it is there.</param>
    public void ShowFlight(Vector2? way)
    {
        trail.Object.Active = way is not null;
        area.Enabled = way is null;
        if (way is { } direction) trail.Transform.LocalAngles = new Vector3(0, 0, MathF.Atan2(direction.Y, direction.X) * (180 / MathF.PI));
    }

    public override void OnTouch(KamoTouch touch) => OnTouched?.Invoke();
}
