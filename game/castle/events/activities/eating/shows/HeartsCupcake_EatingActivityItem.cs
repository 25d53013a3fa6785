/// <summary>A ribbon of love winds round her, and hearts rise on both sides.</summary>
public sealed class HeartsCupcake_EatingActivityItem : EatingActivityBaseItem
{
    private const float COME_TIME = 2, GO_TIME = 1;

    public List<ParticleSystem> hearts = [];
    public List<SpriteRenderer> trails = [];

    protected override IEnumerator<Wait> TellShow()
    {
        AnimateSpritesOpacityChange(trails, 1, COME_TIME);
        Emit(hearts, true);
        yield return Wait.Seconds(Eat());
        AnimateSpritesOpacityChange(trails, 0, GO_TIME);
        Emit(hearts, false);
    }

    protected override void Rest()
    {
        Emit(hearts, false, vanish: true);
        SetSpriteOpacity(trails, 0);
    }
}
