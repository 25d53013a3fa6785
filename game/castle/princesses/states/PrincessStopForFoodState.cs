/*
 * Holds a princess still in her idle and neutral loops until her WaitTime has passed, then lets
 * her walk.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>Something good is held over her: she stops and looks.</summary>
public sealed class PrincessStopForFoodState : ICreatureStateBehaviour<PrincessBehaviour>
{
    private float timer;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        timer = 0;
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.Idle);
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.Neutral);
        creatureBehaviour.rigidBody.isKinematic = true;
    }

    public void UpdateState()
    {
        timer += Clock.FrameTime;
        // WaitTime is read anew in each frame and not set here; PrincessWaitingState also writes
        // it, so it may hold an older value.
        if (timer >= CreatureBehaviour.WaitTime) CreatureBehaviour.SetWalkState();
    }
}
