/// <summary>It rains strawberries and ribbons.</summary>
public sealed class StrawberryDesert_EatingActivityItem : EatingActivityBaseItem
{
    public List<ParticleSystem> rain = [];

    protected override IEnumerator<Wait> TellShow()
    {
        Emit(rain, true);
        // Eat is called once the rain has begun, and the seconds it returns are how long it rains.
        yield return Wait.Seconds(Eat());
        Emit(rain, false);
    }

    protected override void Rest() => Emit(rain, false, vanish: true);
}
