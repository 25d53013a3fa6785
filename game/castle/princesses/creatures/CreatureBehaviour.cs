using CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A creature that keeps one object for each of its states and is led by the one of its present state.</summary>
public abstract class CreatureBehaviour<T> : CreatureBehaviourBase where T : CreatureBehaviour<T>
{
    /// <summary>Whoever falls below it is out of the world.</summary>
    private const float LOWEST_PLACE = -100;

    private static readonly CreatureStates carriedStates = new(CreatureState.Dragging, CreatureState.GetBackUp, CreatureState.InToy);

    /// <summary>In these, a finger can pick it up.</summary>
    private static readonly CreatureStates dragableStates = new(CreatureState.Walking, CreatureState.Waiting, CreatureState.GetBackUp, CreatureState.Talking,
        CreatureState.InPod, CreatureState.WaitingForFood, CreatureState.Hungry);

    /// <summary>In these, something swung by a finger can knock it away: then it falls like one that was thrown.</summary>
    private static readonly CreatureStates knockableStates = new(CreatureState.Walking, CreatureState.Waiting, CreatureState.GetBackUp);

    protected ICreatureStateBehaviour<T>? currentStateBehaviour;
    private CreatureState previousState;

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

    protected sealed override void OnStateStart(CreatureState newState)
    {
        if (newState == previousState) return;
        if (EventLog.IsOpen) EventLog.Write("state", ("object", Object.Name), ("from", previousState), ("to", newState));
        previousState = newState; // first, for a state may lead on to another at once, even back to the one before
        OnStateChange(newState);
    }

    protected virtual void OnStateChange(CreatureState newState)
    {
        if (!carriedStates.Contains(newState)) ShowInFront(false);
        currentStateBehaviour?.OnStateExit(newState);
        currentStateBehaviour = BehaviourOf(newState) ?? currentStateBehaviour;
        currentStateBehaviour?.OnStateEnter((T)this);
    }

    /// <returns>None where it goes on with what it does.</returns>
    protected abstract ICreatureStateBehaviour<T>? BehaviourOf(CreatureState state);

    public override void OnFrame()
    {
        if (Position.Y < LOWEST_PLACE)
        {
            Position = RoomBase.OnFloor(0, 1);
            rigidBody.Velocity = default;
        }
        currentStateBehaviour?.UpdateState();
        if (State == CreatureState.Dragging && Touch is not { Active: true }) OnDragEnd(checkIfShouldEquip: true);
    }

    public override void OnFixedStep()
    {
        CheckGround();
        if (knockableStates.Contains(State) && rigidBody.Velocity.Length() > maxThrowVelocity)
        {
            Fall();
            SetState(CreatureState.GetBackUp);
        }
        if (State != CreatureState.HorseRiding) currentStateBehaviour?.FixedUpdateState();
    }

    public void SelectRandomState(params ReadOnlySpan<CreatureState> states) => SetState(states[Chance.Range(0, states.Length)]);
    public void SelectRandomDirection() => ChangeDirection(Chance.Happens(0.5f) ? Direction.Right : Direction.Left);
}
