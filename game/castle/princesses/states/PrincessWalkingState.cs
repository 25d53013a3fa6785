/*
 * Adds to the shared walk a princess's own destinations, animations and pace. The base class
 * drives the movement and calls back for these.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She strolls to some place in the room.</summary>
public sealed class PrincessWalkingState : CreatureWalkingState<PrincessBehaviour>
{
    /// <summary>The speed at which her feet do not slide.</summary>
    private const float STRIDE_SPEED = 1.06f;
    private const float RUN = 2.5f;

    protected override float Hurry => CreatureBehaviour.IsThrownAway ? RUN : 1;

    public override void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        base.OnStateEnter(creatureBehaviour);
        // Cleared only after the base entry, so Hurry gives 2.5 while that runs and 1 from here
        // on.
        creatureBehaviour.IsThrownAway = false;
        creatureBehaviour.PlayWalkingAnimation(Way);
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.Neutral);
    }

    protected override Vector2 ChooseDestination() => CreatureBehaviour.NewDestinationForPrincess();

    public override void UpdateState()
    {
        // Stops once it is below zero, so it does not run on downwards during long walks.
        if (CreatureBehaviour.IgnoreCollisionTimer >= 0) CreatureBehaviour.IgnoreCollisionTimer -= Clock.FrameTime;
        base.UpdateState();
    }

    protected override void KeepStep(float speed)
    {
        // At speed 2.12 the steps play twice as fast; a flying princess has no feet to match and
        // keeps her time scale.
        if (CreatureBehaviour.WalkingType == WalkTypes.Walk) CreatureBehaviour.animList.TrackMovement.TimeScale = speed / STRIDE_SPEED;
    }
}
