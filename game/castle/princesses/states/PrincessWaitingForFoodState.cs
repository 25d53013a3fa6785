/*
 * Holds a hungry princess still for a limited time and then sends her walking. The wait counts
 * down from a sum taken once on entry. Leaving by any way hides her bubble and frees her body.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She is hungry, stands still and hopes that somebody feeds her.</summary>
public sealed class PrincessWaitingForFoodState : ICreatureStateBehaviour<PrincessBehaviour>
{
    public const float HUNGRY_WAIT_TIME = 5;

    private float hungryWaitTimer;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.Idle);
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.Neutral);
        // With a HungerDisplayTime of 3 she waits 8 seconds; a later change of it does not alter a
        // wait that has begun.
        hungryWaitTimer = HUNGRY_WAIT_TIME + creatureBehaviour.HungerDisplayTime;
        creatureBehaviour.rigidBody.isKinematic = true;
    }

    public void UpdateState()
    {
        hungryWaitTimer -= Clock.FrameTime;
        if (hungryWaitTimer <= 0) CreatureBehaviour.SetWalkState();
    }

    public void OnStateExit(CreatureState creatureState)
    {
        CreatureBehaviour.mindBubble.Hide();
        CreatureBehaviour.rigidBody.isKinematic = false;
    }
}
