/*
 * Holds a princess in place for a dialog that is run from elsewhere, and frees her body when she
 * leaves.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She talks with another one; their dialog says who does what.</summary>
public sealed class PrincessTalkingState : ICreatureStateBehaviour<PrincessBehaviour>
{
    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.rigidBody.isKinematic = true;
        creatureBehaviour.IgnoreCollisionTimer = PrincessBehaviour.IGNORE_COLLISION_TIME;
    }

    public void OnStateExit(CreatureState creatureState)
    {
        CreatureBehaviour.rigidBody.isKinematic = false;
        // Set a second time so that the full span starts as the talk ends; PrincessWalkingState
        // counts it down, this state does not.
        CreatureBehaviour.IgnoreCollisionTimer = PrincessBehaviour.IGNORE_COLLISION_TIME;
    }
}
