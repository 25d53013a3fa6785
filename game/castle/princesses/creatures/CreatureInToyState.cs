namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A toy has it and does with it what it does. A swipe takes it out, if the toy lets it go.</summary>
public sealed class CreatureInToyState<T> : ICreatureStateBehaviour<T> where T : CreatureBehaviour<T>
{
    /// <summary>Pulled further than a princess is wide, it is meant to come off, however slowly.</summary>
    private const float PULL = 1.5f;

    public T CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(T creatureBehaviour) => CreatureBehaviour = creatureBehaviour;

    public void UpdateState()
    {
        if (CreatureBehaviour.Touch is not { } finger) return;
        bool isPulled = finger.Gesture == TouchGesture.Swipe || Vector3.Distance(finger.Pos, finger.StartPos) > PULL;
        if (!finger.Active || isPulled && CreatureBehaviour.TryLeaveToy()) CreatureBehaviour.Touch = null;
    }

    /// <summary>What the finger did here is nothing to the next toy.</summary>
    public void OnStateExit(CreatureState creatureState) => CreatureBehaviour.Touch = null;
}
