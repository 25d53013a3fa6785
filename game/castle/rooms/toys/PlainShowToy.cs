/// <summary>A toy with several seats that moves while everybody is there.</summary>
public sealed class PlainShowToy : MultipleSeatsToy
{
    public SkeletonRenderer figure = null!;
    /// <summary>How it moves then: clips that follow one another; with the last it goes on.</summary>
    public List<ClipReference> used = [];
    /// <summary>How it moves while nobody uses it.</summary>
    public ClipReference free = null!;
    public ToySounds sounds = new();
    public float showTime = 8;

    private float timeLeft;

    protected override void HandleToyAnimations()
    {
        timeLeft = showTime;
        figure.Tracks.LoopInTurn(used);
        sounds.Listen(figure.Tracks, Transform);
        sounds.Begin(Position.X);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (CurrentState == MultipleSeatToyState.StartAnimating && (timeLeft -= Clock.FrameTime) <= 0) EndToyAnimations();
    }

    protected override void EndToyAnimations()
    {
        if (CurrentState == MultipleSeatToyState.StartAnimating)
        {
            figure.Tracks.Loop(free.Clip.Track, free);
            sounds.Leave(Position.X);
        }
        base.EndToyAnimations();
    }

    public override void OnDisabled() => sounds.End();
}
