/// <summary>How the things of a room take her and give her back.</summary>
public sealed partial class PrincessBehaviour
{
    private static readonly CreatureStates heldStates = new(CreatureState.Sleeping, CreatureState.InBed, CreatureState.InToy, CreatureState.Petting,
        CreatureState.MovingToToy, CreatureState.HorseRiding);
    /// <summary>In these she is offered things in vain.</summary>
    private static readonly CreatureStates engagedStates = new(CreatureState.InToy, CreatureState.InBed, CreatureState.InPod, CreatureState.Talking, CreatureState.Petting, CreatureState.HorseRiding);
    private static readonly CreatureStates hungryStates = new(CreatureState.Walking, CreatureState.Waiting, CreatureState.WaitingForFood, CreatureState.StopForFood);

    /// <summary>Over all that toys play, and seconds in which it takes over.</summary>
    private const int DECLINING_TRACK = 5;
    private const float DECLINING_MIX = 0.15f, HEAD_SHAKE_TIME = 1.15f;

    /// <summary>The toy that has her.</summary>
    [NotData] public ToyBase? toy;

    private ClipReference? gaitChange;

    public MachinePod? MachinePod { get; private set; }
    /// <summary>What she was last given.</summary>
    public ItemType FoodType { get; private set; }
    /// <summary>What she has done with horses that she came to.</summary>
    public InteractionHistory LastInteractions { get; } = new();

    /// <summary>She may be taken somewhere else.</summary>
    public bool CanBeTeleported => IsEffective && !heldStates.Contains(State) && toy is not { IsDestroyed: false, PrincessCanBeTeleportedOut: false }
        && MachinePod is not { IsDestroyed: false, machine.PrincessCanBeTeleportedOut: false };
    /// <summary>She may go so that another one can come. Whoever sits in the machine waits there for somebody.</summary>
    public bool CanMakePlace => CanBeTeleported && State != CreatureState.InPod;
    public bool CanInteractWithNoSeatCooldown => IsEffective && State is not (CreatureState.InToy or CreatureState.InPod or CreatureState.MovingToToy or CreatureState.InBed)
        && CanUseObject(Object, ignoreCooldown: false);

    /// <summary>A toy takes her.</summary>
    public void UseToy(ToyBase toy)
    {
        this.toy = toy;
        mindBubble.Hide();
        Transform.WorldRotation = Quaternion.Identity;
        rigidBody.usesGravity = false;
        rigidBody.Velocity = default;
        SetState(CreatureState.InToy);
    }

    public override bool TryLeaveToy()
    {
        if (!toy.IsAlive) return base.TryLeaveToy();
        if (!toy.PrincessCanBeRemovedManually) return false;
        toy.BeginRemove();
        return true;
    }

    /// <summary>Off, parts of a toy can come between hers.</summary>
    public void SetSortingGroup(bool enable) => sortingGroup.Enabled = enable;

    /// <summary>The player has chosen her for something else: whatever has her lets go at once, and nothing that she has just left keeps her waiting.</summary>
    /// <returns>False while a lesson, the working machine or a finger keeps her.</returns>
    public bool BreakOff()
    {
        if (!Enabled) RoomBase.Current.OrNone?.LetGoFromParty(this);
        if (!Enabled || IsMachineWorking() || State == CreatureState.Dragging) return false;
        if (toy.IsAlive && ReferenceEquals(toy.Princess, this)) toy.TryForceRemove();
        SetState(CreatureState.Waiting);
        CoolDownTimer.Reset();
        return true;
    }

    /// <summary>Not while a party leads her, though she stands about there.</summary>
    public bool CanEat() => IsEffective && hungryStates.Contains(State);

    /// <summary>She eats or drinks it.</summary>
    public void SetFoodItem(ItemType foodItemType) => FoodType = foodItemType;

    public bool IsEngaged => engagedStates.Contains(State);

    /// <summary>She cannot take now what she is offered: she shakes her head and giggles, whatever else she does. In her sleep she only stirs.</summary>
    public void Decline()
    {
        if (State == CreatureState.InBed)
        {
            toy.OrNone?.Stir();
            return;
        }
        skeletonAnimation.Tracks.Set(DECLINING_TRACK, AnimationsData.HeadShake.RefAni, mix: DECLINING_MIX).End = HEAD_SHAKE_TIME;
        skeletonAnimation.Tracks.Queue(DECLINING_TRACK, AnimationsData.Laugh.RefAni, mix: DECLINING_MIX);
        skeletonAnimation.Tracks.Queue(DECLINING_TRACK, null, mix: DECLINING_MIX);
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalLaugh, 1, true, Position.X, HEAD_SHAKE_TIME);
    }

    // ---- the matching machine

    public bool IsMachineWorking() => State == CreatureState.InPod && MachinePod is { IsDestroyed: false, machine.MatchingInProgress: true };

    public void PutInsidePod(MachinePod pod)
    {
        SetSortingGroup(false);
        MachinePod = pod;
        mindBubble.Hide();
        rigidBody.Velocity = default;
        Position = pod.podSnap.WorldPosition;
        Transform.LocalAngles = Transform.LocalAngles with { Z = 0 };
        SetState(CreatureState.InPod);
        (rigidBody.isKinematic, rigidBody.usesGravity, sphereCollider.isTrigger) = (true, false, true);
    }

    /// <summary>The machine lets her out.</summary>
    public void RemovedFromPod() => SetState(CreatureState.Walking);

    /// <summary>However she comes out, nothing of the pod stays with her.</summary>
    internal void LeavePod()
    {
        if (MachinePod.IsAlive) MachinePod.boxCol.Enabled = !MachinePod.Princess.IsAlive || ReferenceEquals(MachinePod.Princess, this);
        MachinePod = null;
        SetSortingGroup(true);
        SetAllColliders(true);
        EnableShadow(true);
        (rigidBody.isKinematic, rigidBody.usesGravity, sphereCollider.isTrigger) = (false, true, false);
    }

    /// <summary>Gets her out of her pod, to be elsewhere.</summary>
    public bool TryForceRemove()
    {
        if (MachinePod is not { IsDestroyed: false, machine.PrincessCanBeTeleportedOut: true }) return false;
        MachinePod.machine.TryForceRemove(this);
        return true;
    }

    // ---- her body

    /// <summary>Her movements have a left and a right; her picture never turns round.</summary>
    public override void ChangeDirection(Direction direction, bool forceDirectionChange = false, bool imageFlipEnabled = true) =>
        base.ChangeDirection(direction, forceDirectionChange, imageFlipEnabled: false);

    /// <summary>Stands there in some mood.</summary>
    internal void StandAbout()
    {
        if (WalkingType == WalkTypes.Walk) Loop(AnimationsData.Idle);
        SpineAnimationsController.PlayRandomAnimation(animList.ActionCommunicationEmotions, loop: true);
        IgnoreCollisionTimer = IGNORE_COLLISION_TIME / 3;
    }

    /// <param name="way">From here to where she goes.</param>
    public void PlayWalkingAnimation(Vector2 way)
    {
        ChangeDirection(way.X < 0 ? Direction.Left : Direction.Right);
        SpineAni walk = (WalkingType == WalkTypes.Walk ? AnimationsData.WalkDirectional : AnimationsData.MapFly).GetDirectionAnimation(CurrentDirection);
        if (IsChangingGait) SpineAnimationsController.ThenLoop(walk);
        else Loop(walk);
    }

    /// <summary>A unicorn first sits up on the air, or comes down.</summary>
    internal void ChangeGait(SpineAni change)
    {
        gaitChange = change.RefAni;
        Loop(change);
    }

    private bool IsChangingGait => gaitChange.IsAlive && animList.TrackMovement.Track is { IsComplete: false } now && now.Clip == gaitChange.Clip;
}
