/// <summary>The way out of a level. It whirls when she steps in.</summary>
public sealed class RunnerPortal : Component
{
    public SkeletonRenderer skeletonAnimation = null!;
    public RunnerCollisionDetector portalCollision = null!;
    /// <summary>Where whoever steps in is drawn to.</summary>
    public Transform inside = null!;
    public ClipReference idleAnimation = null!, inAnimation = null!, portalRotationAnimation = null!;

    /// <summary>
    /// The entering animations get a track of their own, so setting them does not replace the idle
    /// loop started in OnCreated.
    /// </summary>
    private const int IDLE_TRACK = 0, IN_TRACK = 1;

    public override void OnCreated()
    {
        portalCollision.EnableAnyCollision();
        skeletonAnimation.Tracks.Loop(IDLE_TRACK, idleAnimation);
    }

    /// <summary>
    /// Bound only while enabled and released in OnDisabled; without that pairing, each re-enabling
    /// would add another handler and one touch would play the sound several times.
    /// </summary>
    public override void OnEnabled() => portalCollision.OnCollisionEvent += TakeIn;
    public override void OnDisabled() => portalCollision.OnCollisionEvent -= TakeIn;

    private void TakeIn()
    {
        RunnerCharacterMovement.Instance.StopRunParticles();
        InteractionSounds.EnteringPortal.Play();
        skeletonAnimation.Tracks.Set(IN_TRACK, inAnimation);
        // Queued behind inAnimation on the same track, so the whirl follows it and then repeats.
        skeletonAnimation.Tracks.Queue(IN_TRACK, portalRotationAnimation, isLoop: true);
    }
}
