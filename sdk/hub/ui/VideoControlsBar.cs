namespace KamoKIDS.Subscription.UI;

/// <summary>The buttons of a film, which fade while it plays.</summary>
public sealed class VideoControlsBar : Component
{
    private const float FADE_TIME = 0.35f;

    private Tween showAnimation;
    private float showTimer;

    public CanvasGroup canvasGroup = null!;

    /// <summary>Some of it can still be seen.</summary>
    public bool Shown => canvasGroup.alpha > 0;
    /// <summary>It is not on its way out.</summary>
    public bool IsOpen => showTimer > 0;

    public void Show(bool show)
    {
        showAnimation.Cancel();
        showAnimation = Tween.Alpha(canvasGroup, show ? 1 : 0, FADE_TIME).With(Ease.InOutSine);
        canvasGroup.interactable = canvasGroup.blocksInput = show;
    }

    /// <param name="seconds">Of a film that plays.</param>
    public void ShowFor(float seconds)
    {
        Show(true);
        showTimer = seconds;
    }

    /// <summary>Once a frame: it goes when its time is over, and comes back when the film stands still.</summary>
    public void Follow(bool isPlaying, float seconds)
    {
        if (isPlaying)
        {
            if (IsOpen && (showTimer -= Clock.FrameTime) <= 0) Show(false);
        }
        else if (!IsOpen) ShowFor(seconds);
    }
}
