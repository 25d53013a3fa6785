/// <summary>A picture in a row of loading pictures. It fades to make room for the next, which appears behind it.</summary>
public sealed class LoadingScreenStep : Component
{
    private const float FADE_TIME = 0.5f;

    public Image stepImage = null!;
    public LoadingScreenStep? last, next;

    /// <summary>With its first picture the whole row begins anew.</summary>
    public override void OnEnabled()
    {
        stepImage.Color = Color.White;
        if (last.IsAlive) return;
        for (LoadingScreenStep? step = next; step.IsAlive; step = step.next) step.Object.Active = false;
    }

    public void StartFadeOut()
    {
        if (next.IsAlive) next.Object.Active = true;
        Tween.Value(stepImage.Alpha, 0, FADE_TIME, alpha => stepImage.Color = Color.White.WithAlpha(alpha), this).With(Ease.Linear);
    }
}
