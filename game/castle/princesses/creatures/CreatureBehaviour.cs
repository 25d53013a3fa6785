using CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A creature that keeps one object for each of its states and is led by the one of its present state.</summary>
public abstract class CreatureBehaviour<T> : CreatureBehaviourBase where T : CreatureBehaviour<T>
{
    /// <summary>In these, a finger can pick it up.</summary>
    private static readonly CreatureStates dragableStates = new(CreatureState.Walking, CreatureState.Waiting, CreatureState.GetBackUp, CreatureState.Talking,
        CreatureState.InPod, CreatureState.WaitingForFood, CreatureState.Hungry);

    protected ICreatureStateBehaviour<T>? currentStateBehaviour;

    public ICreatureStateBehaviour<T>? CurrentStateBehaviour => currentStateBehaviour;

    public override void OnTouch(KamoTouch touch)
    {
        if (dragableStates.Contains(State)) BeginDrag(touch);
    }

    protected void BeginDrag(KamoTouch touch)
    {
        Touch = touch;
        InteractType = InteractionTypes.None;
        SetState(CreatureState.Dragging);
        InputManager.Instance.OrNone?.OnCreatureDragStart(this);
    }

    public override void OnDragEnd(bool checkIfShouldEquip)
    {
        if (State == CreatureState.Dragging) currentStateBehaviour?.OnDragEnd(checkIfShouldEquip);
    }

    public override void OnFrame() => currentStateBehaviour?.UpdateState();

    public override void OnFixedStep()
    {
        CheckGround();
        if (State != CreatureState.HorseRiding) currentStateBehaviour?.FixedUpdateState();
    }

    public void SelectRandomState(params ReadOnlySpan<CreatureState> states) => SetState(states[Chance.Range(0, states.Length)]);
    public void SelectRandomDirection() => ChangeDirection(Chance.Happens(0.5f) ? Direction.Right : Direction.Left);
}
