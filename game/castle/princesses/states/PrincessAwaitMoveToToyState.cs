namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A toy has chosen her and will call her; she waits for it, but not for ever.</summary>
public sealed class PrincessAwaitMoveToToyState : ICreatureStateBehaviour<PrincessBehaviour>
{
    private float timer;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.rigidBody.isKinematic = true;
        creatureBehaviour.mindBubble.Hide(); // while it shows, no toy would take her
        timer = 0;
        creatureBehaviour.WaitTime = Chance.Range(4f, 8);
        creatureBehaviour.StandAbout();
    }

    public void UpdateState()
    {
        timer += Clock.FrameTime;
        if (timer >= CreatureBehaviour.WaitTime) CreatureBehaviour.SetWalkState();
    }

    public void OnStateExit(CreatureState creatureState) => CreatureBehaviour.ResetTrack(AnimationTrack.Movement);
}
