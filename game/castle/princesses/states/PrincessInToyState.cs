namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A toy has her and does with her what it does. A swipe takes her out, if the toy lets her go.</summary>
public sealed class PrincessInToyState : ICreatureStateBehaviour<PrincessBehaviour>
{
    /// <summary>Pulled further than she is wide, she is meant to come off, however slowly.</summary>
    private const float PULL = 1.5f;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour) => CreatureBehaviour = creatureBehaviour;

    public void UpdateState()
    {
        if (CreatureBehaviour.Touch is not { } finger) return;
        if ((finger.Gesture == TouchGesture.Swipe || Vector3.Distance(finger.Pos, finger.StartPos) > PULL) && CreatureBehaviour.toy is { IsDestroyed: false, PrincessCanBeRemovedManually: true } toy)
        {
            CreatureBehaviour.Touch = null;
            toy.BeginRemove();
        }
        else if (!finger.Active) CreatureBehaviour.Touch = null;
    }

    /// <summary>What the finger did here is nothing to the next toy.</summary>
    public void OnStateExit(CreatureState creatureState) => CreatureBehaviour.Touch = null;
}
