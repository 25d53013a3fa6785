namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A bed has her: it lays her down, covers her and wakes her.</summary>
public sealed class PrincessInBedState : ICreatureStateBehaviour<PrincessBehaviour>
{
    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour) => CreatureBehaviour = creatureBehaviour;
}
