/// <summary>The face in a tree: it looks about, and is happy while somebody plays there.</summary>
public sealed class TreeFace : Component
{
    public SkeletonRenderer figure = null!;
    public List<ClipReference> faceIdleAnimations = [];
    public ClipReference faceActiveAnimation = null!;

    private bool isActive;
    private float timeTillIdleAnimChange;

    public void SetTreeStateActive(bool active)
    {
        isActive = active;
        timeTillIdleAnimChange = 0;
        if (active) figure.Tracks.Loop(faceActiveAnimation);
    }

    public override void OnFrame()
    {
        if (isActive || (timeTillIdleAnimChange -= Clock.FrameTime) > 0) return;
        ClipReference next = Chance.Pick(faceIdleAnimations);
        figure.Tracks.Loop(next);
        timeTillIdleAnimChange = next.Duration;
    }
}
