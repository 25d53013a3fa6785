namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>The cat has been brought here and falls to the floor.</summary>
public sealed class KMCCatTeleportedState : ICreatureStateBehaviour<KMCCatBehaviour>
{
    public KMCCatBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(KMCCatBehaviour cat)
    {
        CreatureBehaviour = cat;
        cat.Fall();
        cat.Loop(cat.KMCCatAnimationsData.InTheAir);
    }
}
