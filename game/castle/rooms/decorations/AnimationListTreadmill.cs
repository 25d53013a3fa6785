/// <summary>What a treadmill's belt can do.</summary>
public sealed class AnimationListTreadmill : AnimationListBase
{
    public SkeletonRenderer skeleton = null!;
    public SpineAni idle = null!, actionStart = null!, actionEnd = null!, action = null!;

    public SpineAni Idle => idle;
    public SpineAni ActionStart => actionStart;
    public SpineAni ActionEnd => actionEnd;
    public SpineAni Action => action;
    public SpineTrack TrackMovement { get; private set; } = null!;

    /// <summary>
    /// Builds the controller on this skeleton and takes the movement track from it. TrackMovement
    /// stays null until this has run, so call it before anything reads that property. A second call
    /// replaces both.
    /// </summary>
    public override SpineAnimationsController Init()
    {
        Actions = new SpineAnimationsController(skeleton.Skeleton);
        TrackMovement = Actions.GetTrackByIndex((int)AnimationTrack.Movement);
        return Actions;
    }
}
