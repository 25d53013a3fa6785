/// <summary>Lets mane, fringe and tail give way under a brush, whatever else the horse does.</summary>
public sealed class HorseSalonHairAnimationHandler : Component
{
    private const float BRUSH_SPEED = 2, RESET_DURATION = 0.5f;
    private static readonly Vector2 brushScaleModifier = new(0.1f, 0.05f), brushPositionModifier = new(4, 4);
    private static readonly IReadOnlyList<string> boneNames = ["hair main brush", "hair tail brush", "hair top left brush"];

    public SkeletonRenderer horseSkeleton = null!;

    /// <summary>
    /// Indices of the bones that the skeleton really has. Names it does not know give a negative
    /// index and are dropped, so the loops below need no check.
    /// </summary>
    private int[] bones = [];
    private float brushAnimationTime, resetProgress, randomXSign = 1;
    private bool isResetting;

    public override void OnStarted() => bones = [.. boneNames.Select(horseSkeleton.data.Bone).Where(static bone => bone >= 0)];

    /// <summary>A brush was taken: the hair lies still until it is touched.</summary>
    public void HandleToolClick()
    {
        // The side to which the hair is pushed is drawn once here and kept while brushing, or it
        // would jump from step to step.
        randomXSign = Chance.Happens(0.5f) ? 1 : -1;
        brushAnimationTime = 0;
        // Stops a glide that is still running, which would otherwise pull against the brush.
        isResetting = false;
        foreach (int bone in bones) horseSkeleton.Skeleton[bone] = BoneValues.Rest;
    }

    /// <summary>The hair glides back.</summary>
    public void HandleToolRelease() => (isResetting, resetProgress) = (true, 0);

    /// <summary>One fixed step under the brush.</summary>
    public void BrushHair()
    {
        brushAnimationTime += BRUSH_SPEED * Clock.FIXED_STEP;
        // Rises and falls evenly between 0 and 1: a time of 0.5 gives 0.5, 1 gives 1, 1.5 gives
        // 0.5 and 2 gives 0 again. At BRUSH_SPEED 2 one swing there and back takes a second.
        float way = 1 - MathF.Abs(brushAnimationTime % 2 - 1);
        foreach (int bone in bones)
            horseSkeleton.Skeleton[bone] = BoneValues.Rest with { Move = brushPositionModifier * new Vector2(randomXSign, 1) * way, Scale = Vector2.One + brushScaleModifier * way };
    }

    public override void OnFrame()
    {
        if (!isResetting) return;
        resetProgress = MathF.Min(resetProgress + Clock.FrameTime / RESET_DURATION, 1);
        foreach (int bone in bones)
        {
            BoneValues now = horseSkeleton.Skeleton[bone];
            // Blends from the present value, not from that at release, so the glide is quicker
            // than a straight one: progress 0.2 leaves 80 percent, and 0.4 in the next frame
            // leaves 48. Progress 1 lands exactly at rest.
            horseSkeleton.Skeleton[bone] = now with { Move = Vector2.Lerp(now.Move, default, resetProgress), Scale = Vector2.Lerp(now.Scale, Vector2.One, resetProgress) };
        }
        isResetting = resetProgress < 1;
    }
}
