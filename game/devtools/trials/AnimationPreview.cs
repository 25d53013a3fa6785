/// <summary>Plays whatever movement is set, once or over and over, at any speed. Nothing happens until <see cref="up"/> is called.</summary>
public sealed class AnimationPreview : Component
{
    private SpineAnimationsController? animations;
    private SpineTrack? track;
    private ClipReference? copyAni;
    private bool loopCopy;

    [Data] public ClipReference? refAni { get; set; }
    [Data] public bool loop { get; set; }
    [Data] public float timeScale { get; set; } = 1;

    /// <summary>Takes over what was changed.</summary>
    public void up()
    {
        if (refAni.IsAlive && refAni != copyAni || loop != loopCopy) replay();
        (copyAni, loopCopy) = (refAni, loop);
        if (track is not null) track.TimeScale = timeScale;
    }

    public void replay()
    {
        if (track is not null) animations?.ResetTrack(track);
        if (!refAni.IsAlive) return;
        animations = new SpineAnimationsController(GetComponent<SkeletonRenderer>()!.Skeleton);
        animations.PlayAnimation(new SpineAni(refAni, AnimationTrack.Special), loop);
        track = animations.GetTrackByIndex((int)AnimationTrack.Special);
    }
}
