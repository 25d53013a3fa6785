/// <summary>Lets a figure rest where nobody sees it. Not for those whose movements others wait for.</summary>
public sealed class SpineObjectOptimiser : SceneObjectOptimiserBase
{
    /// <summary>The share of a change between two movements that is over when it is seen again.</summary>
    private const float MIXED = 0.95f;
    /// <summary>It wakes up so far before it comes into view.</summary>
    private const float EARLY = 1;

    public SkeletonRenderer skeleton = null!;

    /// <summary>Those who jump onto it ask for its seats before anybody has seen it.</summary>
    public override void OnStarted()
    {
        skeleton.Advance(0);
        Rect shown = skeleton.ShownArea;
        (leftEnd, rightEnd) = (shown.Min.X - EARLY, shown.Max.X + EARLY);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (InCameraView && !skeleton.Enabled) skeleton.Advance(skeleton.data.Mix * MIXED);
        skeleton.Enabled = InCameraView;
    }
}
