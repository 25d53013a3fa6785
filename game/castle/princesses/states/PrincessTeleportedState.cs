/*
 * Clears what a princess was doing before she was moved, then starts her fall on top of the shared
 * get-up behaviour.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She has been brought here from elsewhere and falls to the floor.</summary>
public sealed class PrincessTeleportedState : CreatureGetBackUpState<PrincessBehaviour>
{
    public override void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        base.OnStateEnter(creatureBehaviour);
        creatureBehaviour.SpineAnimationsController.TrackableEntry = null;
        creatureBehaviour.ResetTrack(AnimationTrack.Eat);
        creatureBehaviour.mindBubble.Hide();
        creatureBehaviour.Fall();
        creatureBehaviour.LoopInTheAir();
    }

    public override void OnStateExit(CreatureState creatureState)
    {
        // Her toy field may still be set after the move; a living toy is told to stop its
        // animations.
        if (CreatureBehaviour.toy.IsAlive) CreatureBehaviour.toy.CancelAnimations();
    }
}
