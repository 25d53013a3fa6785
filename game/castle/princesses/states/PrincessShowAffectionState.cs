/*
 * Plays a looping curtsy with a heart for two seconds and then sends the princess to Waiting.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>Seen grown up for the first time, she curtsies.</summary>
public sealed class PrincessShowAffectionState : ICreatureStateBehaviour<PrincessBehaviour>
{
    private const float AFFECTION_TIME = 2, HEART_TIME = 1.5f;

    private float affectionTimer;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        affectionTimer = 0;
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.BasicCourtsie);
        // Asked for 1.5 seconds, less than the 2 of the state, so the heart is due to end before
        // she moves on.
        creatureBehaviour.mindBubble.Show(MindBubbleState.Heart, HEART_TIME);
        // Not undone here: PrincessWaitingState makes the body dynamic again as it is entered.
        creatureBehaviour.rigidBody.isKinematic = true;
    }

    public void UpdateState()
    {
        affectionTimer += Clock.FrameTime;
        if (affectionTimer >= AFFECTION_TIME) CreatureBehaviour.SetState(CreatureState.Waiting);
    }
}
