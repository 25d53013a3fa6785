/// <summary>She sips until the pearls come out of her nose, nearly.</summary>
public sealed class BubbleTea_EatingActivityItem : EatingActivityBaseItem
{
    private const float SIP_TIME = 6, PEARL_TIME = 2.5f;

    public List<ParticleSystem> bubbleParticles = [];

    protected override IEnumerator<Wait> TellShow()
    {
        Eat();
        yield return Wait.Seconds(SIP_TIME);
        Emit(bubbleParticles, true);
        yield return Wait.Seconds(PEARL_TIME);
        Emit(bubbleParticles, false);
    }

    protected override void Rest() => Emit(bubbleParticles, false, vanish: true);
}
