/// <summary>A dish that simply tastes good; crumbs and drops of it fly about.</summary>
public sealed class EatingActivitySimpleFoodItem : EatingActivityBaseItem
{
    /// <summary>Come with her first bite.</summary>
    public List<ParticleSystem> crumbs = [];
    /// <summary>Seconds until then.</summary>
    public float untilBite = 0.9f;

    protected override IEnumerator<Wait> TellShow()
    {
        float rest = Eat() - untilBite;
        yield return Wait.Seconds(untilBite);
        Emit(crumbs, true);
        yield return Wait.Seconds(rest);
    }

    protected override void Rest() => Emit(crumbs, false, vanish: true);
}
