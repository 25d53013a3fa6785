/// <summary>A toy with several seats that moves while everybody is there.</summary>
public sealed class PlainShowToy : MultipleSeatsToy
{
    public SkeletonRenderer figure = null!;
    /// <summary>How it begins, how it goes on, and how it is while nobody uses it.</summary>
    public ClipReference begin = null!, goOn = null!, free = null!;
    public float showTime = 8;

    private float timeLeft;

    protected override void HandleToyAnimations()
    {
        timeLeft = showTime;
        figure.Tracks.Loop((int)AnimationTrack.Special, begin, goOn);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (CurrentState == MultipleSeatToyState.StartAnimating && (timeLeft -= Clock.FrameTime) <= 0) EndToyAnimations();
    }

    protected override void EndToyAnimations()
    {
        base.EndToyAnimations();
        figure.Tracks.Loop((int)AnimationTrack.Special, free);
    }
}
