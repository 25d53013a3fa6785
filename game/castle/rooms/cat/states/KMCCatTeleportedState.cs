namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>The cat has been brought here and falls to the floor.</summary>
public sealed class KMCCatTeleportedState : CreatureGetBackUpState<KMCCatBehaviour>
{
    public override void OnStateEnter(KMCCatBehaviour cat)
    {
        base.OnStateEnter(cat);
        cat.Fall();
        cat.Loop(cat.KMCCatAnimationsData.InTheAir);
    }
}
