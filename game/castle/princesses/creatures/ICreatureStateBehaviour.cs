namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>What a creature does in one of its states. A state writes only the steps it has.</summary>
public interface ICreatureStateBehaviour<T> where T : CreatureBehaviourBase
{
    T CreatureBehaviour { get; }

    void OnStateEnter(T creatureBehaviour);
    /// <summary>Every frame.</summary>
    void UpdateState() { }
    /// <summary>Every fixed step.</summary>
    void FixedUpdateState() { }
    /// <param name="creatureState">The state that comes next, or None where the creature does not say.</param>
    void OnStateExit(CreatureState creatureState) { }
    /// <summary>The finger that carried the creature is gone.</summary>
    /// <param name="checkIfShouldEquip">It looks for a toy below itself; otherwise it only falls.</param>
    void OnDragEnd(bool checkIfShouldEquip) { }
}
