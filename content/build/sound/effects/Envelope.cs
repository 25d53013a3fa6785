namespace ContentBuild.Sound;

/// <summary>Rise and fall of a sound: <c>attack</c> seconds up, <c>release</c> seconds down at the end, steady between.</summary>
internal sealed class Envelope(Settings settings, double seconds, double usualAttack)
{
    private readonly double attack = Math.Max(0.0005, settings.Number("attack", usualAttack));
    private readonly double release = settings.Number("release", seconds - settings.Number("attack", usualAttack));

    public double At(double time)
    {
        double rise = Math.Clamp(time / attack, 0, 1);
        double fall = release <= 0 ? 1 : Math.Clamp((seconds - time) / release, 0, 1);
        return Math.Sin(rise * Math.PI / 2) * fall * fall;
    }
}
