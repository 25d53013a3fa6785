/// <summary>The finger that picks her up, carries her and lets her go, and what she falls on.</summary>
public sealed partial class PrincessBehaviour
{
    /// <summary>Let go at this speed or more she cheers, if she also flies for so many seconds.</summary>
    private const float THROW = 8, FLIGHT = 0.4f;

    /// <summary>Caught in these, she also forgets which toys she has just left.</summary>
    private static readonly CreatureStates caughtStates = new(CreatureState.MidAir, CreatureState.TransitioningWalkState);
    private static readonly CreatureStates busyStates = new(CreatureState.Talking, CreatureState.InToy, CreatureState.InPod, CreatureState.PhysicsTakeOver,
        CreatureState.MidAir, CreatureState.InBed);

    private PlayedSound? cheer;

    public override bool CanInteract => IsEffective && !mindBubble.IsShowing && !busyStates.Contains(State);
    public override bool IsFreeToMeet => CanInteract && State is not (CreatureState.Petting or CreatureState.HorseRiding or CreatureState.Dragging);

    public override void OnTouch(KamoTouch touch)
    {
        if (IsMachineWorking()) return;
        if (mindBubble.IsShowing && mindBubble.CanGrowUp)
        {
            mindBubble.Hide();
            return;
        }
        if (State == CreatureState.InToy) Touch = touch;
        if (State is CreatureState.InToy or CreatureState.InBed && toy.IsAlive && toy.CanTransferPrincessTouchToToy) toy.OnTouch(touch);
        CreatureState before = State;
        if (caughtStates.Contains(before))
        {
            CoolDownTimer.Reset();
            BeginDrag(touch);
        }
        else base.OnTouch(touch);
        if (State != CreatureState.Dragging || before == CreatureState.Dragging) return;
        mindBubble.Hide(); // while it shows, no toy would take her
        PrincessBalancer.Instance.UpdatePrincessUse(PrincessType);
    }

    public override void OnDragEnd(bool checkIfShouldEquip)
    {
        bool isCarried = State == CreatureState.Dragging;
        base.OnDragEnd(checkIfShouldEquip);
        float height = Position.Y - RoomBase.GetYFromZ(Position.Z), rise = (rigidBody.Velocity.Y + World3.Gravity.Y / 2 * FLIGHT) * FLIGHT;
        if (isCarried && State == CreatureState.GetBackUp && rigidBody.Velocity.Length() > THROW && height + rise > 0)
            cheer = SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalThrown, _isSpatial: true, _positionX: Position.X);
    }

    public override void TryEquipItem(Collideable collideable)
    {
        if (collideable.Touchable is ToyBase below) below.EquipToy(this, equippedByDraggingPrincess: true);
        else if (collideable.GetComponent<MachinePod>() is { } pod) pod.machine.TryPutPrincessInPod(this, pod);
        else base.TryEquipItem(collideable);
    }

    protected override ReadOnlySpan<CreatureType> Friends => [CreatureType.Horse, CreatureType.Cat];

    /// <summary>She pets the animal on which she was dropped, or mounts it.</summary>
    protected override bool TryMeet(CreatureBehaviourBase friend) => friend.TryBeginPrincessInteraction(this, isHerIdea: true);
}
