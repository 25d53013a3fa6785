namespace KamoKIDS.Subscription.UI;

/// <summary>The buttons of a film, which fade while it plays.</summary>
public sealed class VideoControlsBar : Component
{
    private const float FADE_TIME = 0.35f;

    private Tween showAnimation;

    public CanvasGroup canvasGroup = null!;

    /// <summary>Some of it can still be seen.</summary>
    public bool Shown => canvasGroup.alpha > 0;

    public void Show(bool show)
    {
        showAnimation.Cancel();
        showAnimation = Tween.Alpha(canvasGroup, show ? 1 : 0, FADE_TIME).With(Ease.InOutSine);
        canvasGroup.interactable = canvasGroup.blocksInput = show;
    }
}
