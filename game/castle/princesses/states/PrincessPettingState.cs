namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She pets a horse or the cat, which says when it has had enough.</summary>
public sealed class PrincessPettingState : ICreatureStateBehaviour<PrincessBehaviour>
{
    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.rigidBody.isKinematic = true;
    }
}
