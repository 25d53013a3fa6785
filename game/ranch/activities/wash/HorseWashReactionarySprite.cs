/// <summary>A soap bubble or a drop of water on the horse. It fades in when it is shown, and can be blown or wiped away.</summary>
public sealed class HorseWashReactionarySprite : Component
{
    private const float OPACITY_CHANGE_TIME = 0.5f, DESTRUCTION_TIMER = 1;

    public SpriteRenderer spriteRenderer = null!;

    private bool isGoing;

    /// <summary>The sponge that made it; none for water.</summary>
    public HorseWashToolType HorseWashToolType { get; private set; }

    public void SetToolType(HorseWashToolType type) => HorseWashToolType = type;

    public override void OnEnabled()
    {
        spriteRenderer.Alpha = 0;
        FadeIn();
    }

    /// <summary>It is there again, even if it was just going.</summary>
    public void Show()
    {
        if (!isGoing)
        {
            Object.Active = true;
            return;
        }
        Tween.CancelAll(Object);
        isGoing = false;
        FadeIn();
    }

    private void FadeIn() => Fade(1, OPACITY_CHANGE_TIME);

    /// <summary>It bursts. What is going already goes at its own time.</summary>
    public void TryQueueDestroy(float after = DESTRUCTION_TIMER) => Go(after, static sprite => sprite.Object.Destroy());

    /// <summary>It dries up, and can be shown again.</summary>
    public void TryQueueDisable() => Go(OPACITY_CHANGE_TIME, static sprite => sprite.Object.Active = false);

    private void Go(float after, Action<HorseWashReactionarySprite> end)
    {
        if (isGoing) return;
        isGoing = true;
        Tween.CancelAll(Object);
        Fade(0, after).OnComplete(() =>
        {
            isGoing = false;
            end(this);
        });
    }

    private Tween Fade(float to, float seconds) => Tween.Change(spriteRenderer, to, seconds, static picture => picture.Alpha, static (picture, alpha) => picture.Alpha = alpha);
}
