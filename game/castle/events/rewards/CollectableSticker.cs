/// <summary>A sticker for a princess whose egg is locked. It glows until a tap sends it off, and then it is the player's.</summary>
public sealed class CollectableSticker : Component, IPointerClick
{
    private const float COME_TIME = 0.75f, WAY_TIME = 0.9f, GLOW_ROUND = 9, SWELL_TIME = 0.3f, FLIGHT_TIME = 0.8f;

    public Image sticker = null!, glowEffect1 = null!, glowEffect2 = null!;
    /// <summary>Follows it on its way out.</summary>
    public TrailRenderer trail = null!;
    public Template fxTemplate = null!;
    public float glowEffectScale = 1.15f, stickerExitScale = 0.45f;
    /// <summary>Pixels below it where the stars burst.</summary>
    public float explodeEffectYOffset = 20;

    private Vector3 home;
    private Transform exit = null!;
    private bool isInteractable, isTaken;

    /// <summary>It was taken and has flown out, or the player leaves while it flies.</summary>
    public event Action<CollectableSticker>? OnStickerClick;

    public int Index { get; private set; }

    public override void OnCreated() => home = Transform.LocalPosition;

    /// <param name="from">Where on the screen it comes from.</param>
    /// <param name="exit">Where it flies to when it is taken.</param>
    public void Init(Sprite icon, int stickerIndex, Vector3 from, Transform exit)
    {
        (sticker.Sprite, Index, this.exit, isInteractable) = (icon, stickerIndex, exit, false);
        Object.Active = true;
        trail.Object.Active = false;
        Tween.CancelAll(this);
        Transform.WorldPosition = from;
        Transform.LocalScale = Vector3.Zero;
        Tween.LocalPosition(Transform, home, WAY_TIME).With(Ease.OutSine);
        Tween.Scale(Transform, 1, COME_TIME).With(Ease.OutElastic).OnComplete(() => isInteractable = true);
        Glow(glowEffect1, 0.85f, 360, 1, 0);
        Glow(glowEffect2, 0.5f, -360, 2, 0.5f);
    }

    private void Glow(Image glow, float size, float turn, float time, float delay)
    {
        Tween.CancelAll(glow);
        glow.Transform.LocalScale = new Vector3(size);
        Tween.Turn(glow.Transform, turn, GLOW_ROUND).Repeat();
        Tween.Scale(glow.Transform, glowEffectScale, time).PingPong().After(delay);
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (!isInteractable) return;
        (isInteractable, isTaken) = (false, true);
        Burst();
        PrincessSounds.AnimalEggAppear.Play();
        trail.Object.Active = true;
        Tween.Scale(Transform, glowEffectScale, SWELL_TIME).With(Ease.InBounce).OnComplete(() => Tween.Scale(Transform, stickerExitScale, FLIGHT_TIME - SWELL_TIME));
        Tween.Position(Transform, exit.WorldPosition, FLIGHT_TIME).With(Ease.OutSine).OnComplete(() =>
        {
            Burst();
            Object.Active = false;
        });
    }

    public override void OnDisabled()
    {
        if (!isTaken) return;
        isTaken = false;
        OnStickerClick?.Invoke(this);
    }

    public override void OnQuitting() => OnDisabled();

    private void Burst() => fxTemplate.Copy(Transform.WorldPosition - new Vector3(0, explodeEffectYOffset, 0), Quaternion.Identity, Transform.Parent);
}
