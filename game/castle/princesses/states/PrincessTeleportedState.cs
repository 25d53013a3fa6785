namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She has been brought here from elsewhere and falls to the floor.</summary>
public sealed class PrincessTeleportedState : ICreatureStateBehaviour<PrincessBehaviour>
{
    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.SpineAnimationsController.TrackableEntry = null;
        creatureBehaviour.ResetTrack(AnimationTrack.Eat);
        creatureBehaviour.mindBubble.Hide();
        creatureBehaviour.Fall();
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.InTheAir);
    }

    public void OnStateExit(CreatureState creatureState)
    {
        if (CreatureBehaviour.toy.IsAlive) CreatureBehaviour.toy.CancelAnimations();
    }
}
