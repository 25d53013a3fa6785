/*
 * Keeps a princess standing in her idle pose until her WaitTime has passed, then sends her
 * walking; entering sets the timer back to zero, and each update adds the frame's time.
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
        creatureBehaviour.PlayAnimation(creatureBehaviour.AnimationsData.Idle, loop: true);
        creatureBehaviour.PlayAnimation(creatureBehaviour.AnimationsData.Neutral, loop: true);
        // A kinematic body is not moved by forces or gravity, so she stays where she stopped.
        creatureBehaviour.rigidBody.isKinematic = true;
    }

    public void UpdateState()
    {
        timer += Clock.FrameTime;
        if (timer >= CreatureBehaviour.WaitTime) CreatureBehaviour.SetWalkState();
    }
}
