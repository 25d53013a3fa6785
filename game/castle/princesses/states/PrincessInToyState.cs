namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A toy has her and does with her what it does. A swipe takes her out, if the toy lets her go.</summary>
public sealed class PrincessInToyState : ICreatureStateBehaviour<PrincessBehaviour>
{
    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour) => CreatureBehaviour = creatureBehaviour;

    public void UpdateState()
    {
        if (CreatureBehaviour.Touch is not { } finger) return;
        if (finger.Gesture == TouchGesture.Swipe && CreatureBehaviour.toy is { IsDestroyed: false, PrincessCanBeRemovedManually: true } toy)
        {
            CreatureBehaviour.Touch = null;
            toy.jump = false;
            toy.BeginRemove();
        }
        else if (!finger.Active) CreatureBehaviour.Touch = null; // a swipe that has ended is nothing to the next toy
    }
}
