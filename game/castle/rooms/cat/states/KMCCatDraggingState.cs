namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A finger carries the cat by the scruff.</summary>
public sealed class KMCCatDraggingState : CreatureDraggingState<KMCCatBehaviour>
{
    protected override float Grip => 0.5f;

    public override void OnStateEnter(KMCCatBehaviour creatureBehaviour)
    {
        creatureBehaviour.Say(KMCCatSounds.PickUps);
        base.OnStateEnter(creatureBehaviour);
    }
}
