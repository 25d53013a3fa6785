/// <summary>The jelly does not want to stay in her mouth.</summary>
public sealed class MonsterJelly_EatingActivityItem : EatingActivityBaseItem
{
    private const float SPLASH_TIME = 2;

    public List<ParticleSystem> splashes = [];

    protected override IEnumerator<Wait> TellShow()
    {
        yield return Wait.Seconds(Eat() - SPLASH_TIME);
        Emit(splashes, true);
        yield return Wait.Seconds(SPLASH_TIME);
        Emit(splashes, false);
    }

    protected override void Rest() => Emit(splashes, false, vanish: true);
}
