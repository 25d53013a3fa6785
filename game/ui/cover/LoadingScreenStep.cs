/// <summary>A picture in a row of loading pictures that can make room for the next.</summary>
public sealed class LoadingScreenStep : Component
{
    private const float FADE_TIME = 0.5f;

    public Image stepImage = null!;
    public LoadingScreenStep? last, next;

    public void StartFadeOut() => Tween.Value(stepImage.Alpha, 0, FADE_TIME, alpha => stepImage.Color = Color.White.WithAlpha(alpha), this).With(Ease.Linear);
}
