/*
 * Sets up a princess for a given type and at once passes her on, so she spends no frame update
 * here. Entry needs the overload with the type. A type that the household already has unlocked
 * goes to Waiting; another is first recorded as having appeared and goes to ShowAffection.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>Her first moment in a room: she becomes who she is.</summary>
public sealed class PrincessInitState : ICreatureStateBehaviour<PrincessBehaviour>
{
    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    /// <summary>
    /// Only logs: CreatureBehaviour stays unset and she gets neither kind nor next state.
    /// </summary>
    public void OnStateEnter(PrincessBehaviour creatureBehaviour) => Log.Error("Called the wrong OnStateEnter(), use the one with two parameters", creatureBehaviour);

    public void OnStateEnter(PrincessBehaviour princessBehaviour, PrincessType princessType)
    {
        CreatureBehaviour = princessBehaviour;
        princessBehaviour.BecomeKind(princessType);
        princessBehaviour.Loop(princessBehaviour.AnimationsData.Idle);
        princessBehaviour.Loop(princessBehaviour.AnimationsData.Neutral);
        princessBehaviour.Loop(princessBehaviour.AnimationsData.VFX);
        PrincessDataManager household = PrincessDataManager.Instance;
        if (household.PrincessExistsAndIsUnlocked(princessType))
        {
            princessBehaviour.SetState(CreatureState.Waiting);
            return;
        }
        household.SetIfAdultHasAppeared(princessType, true);
        princessBehaviour.SetState(CreatureState.ShowAffection);
    }
}
