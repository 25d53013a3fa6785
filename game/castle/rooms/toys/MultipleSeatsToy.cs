/// <summary>
/// A toy with several seats. Each can work for itself; or the first princess who is brought there has others come and fill the rest,
/// they do together what the toy is for, and leave together.
/// </summary>
public class MultipleSeatsToy : UnlockableItem
{
    protected enum MultipleSeatToyState { None = 0, MovingPrincessesToSeats = 1, StartAnimating = 3 }

    private const float ANIMATION_DELAY_TIMER = 0.5f;
    private static readonly CreatureStates busyStates = new(CreatureState.Dragging, CreatureState.GetBackUp, CreatureState.Talking, CreatureState.InToy,
        CreatureState.InPod, CreatureState.InBed, CreatureState.MidAir, CreatureState.MovingToToy, CreatureState.AwaitMoveToToyState);

    /// <summary>In the order in which they are filled.</summary>
    public List<SeatBase> seats = [];
    public bool useAutomatedSeatsWithAdditionalAnimations;
    /// <summary>Without somebody here there is no show.</summary>
    public SeatBase? seatThatMustBeFilled;
    /// <summary>So long they talk to nobody after they have left together.</summary>
    public float toyCooldown = 1;

    private readonly List<PrincessBehaviour> princessesThatAreAbleToParticipate = [];
    private readonly List<(PrincessBehaviour Princess, SeatBase Seat)> onTheirWay = [];
    private float animationDelayTimer;

    public IReadOnlyList<SeatBase> Seats => seats;
    /// <summary>Several are here together, or about to be.</summary>
    public bool IsInCompany => CurrentState != MultipleSeatToyState.None;

    protected MultipleSeatToyState CurrentState { get; private set; }

    public override void Init()
    {
        base.Init();
        foreach (SeatBase seat in seats) seat.Init();
    }

    // ---- who sits where

    /// <summary>Whether she may be brought here now. Nothing is promised to her yet.</summary>
    public virtual bool GetIfAbleToEquip(PrincessBehaviour princess)
    {
        if (IsInCompany) return false;
        princessesThatAreAbleToParticipate.Clear();
        if (!useAutomatedSeatsWithAdditionalAnimations || RoomBase.Current is not { } room) return true;
        foreach (PrincessBehaviour other in room.PrincessesManager.Princesses)
            if (!ReferenceEquals(other, princess) && IsAbleToJoin(other)) princessesThatAreAbleToParticipate.Add(other);
        return true;
    }

    private bool IsAbleToJoin(PrincessBehaviour princess) =>
        princess.IsAlive && princess.IsEffective && princess.IsGrounded && !busyStates.Contains(princess.State) && princess.CanUseObject(Object, ignoreCooldown: false);

    /// <summary>If nobody else can come, she takes the seat that matters.</summary>
    public SeatBase ChooseSeat(SeatBase wanted) =>
        useAutomatedSeatsWithAdditionalAnimations && princessesThatAreAbleToParticipate.Count == 0 && seatThatMustBeFilled.IsAlive ? seatThatMustBeFilled : wanted;

    /// <summary>The first one is on her seat's way; those who can join look up.</summary>
    public void CallOthers()
    {
        if (!useAutomatedSeatsWithAdditionalAnimations) return;
        CurrentState = MultipleSeatToyState.MovingPrincessesToSeats;
        animationDelayTimer = 0;
        foreach (PrincessBehaviour other in princessesThatAreAbleToParticipate) other.SetState(CreatureState.AwaitMoveToToyState);
    }

    public virtual void SeatEquipped()
    {
        if (princessesThatAreAbleToParticipate.Count > 0) GetRemainingPrincessesToTheToy();
    }

    /// <summary>Gives the free seats to those who wait nearest.</summary>
    private void GetRemainingPrincessesToTheToy()
    {
        int next = 0;
        foreach (PrincessBehaviour princess in princessesThatAreAbleToParticipate.OrderBy(other => MathF.Abs(other.Position.X - Position.X)).ToList())
        {
            if (!princess.IsAlive || princess.State != CreatureState.AwaitMoveToToyState) continue;
            while (next < seats.Count && seats[next].HasCreature) next++;
            if (next == seats.Count)
            {
                princess.SetWalkState();
                continue;
            }
            SeatBase seat = seats[next++];
            onTheirWay.Add((princess, seat));
            princess.toy = seat;
            princess.SetState(CreatureState.MovingToToy);
        }
        princessesThatAreAbleToParticipate.Clear();
    }

    /// <summary>She has reached the seat that she was given.</summary>
    public virtual void PutPrincessInSeat(PrincessBehaviour princess, SeatBase seat)
    {
        onTheirWay.Remove((princess, seat));
        princess.toy = null;
        if (IsInCompany && seat.EquipToy(princess, equippedByMovingPrincess: true)) return;
        princess.SetState(CreatureState.Waiting);
    }

    // ---- what they do together

    public override void OnFrame()
    {
        CheckForTouchEnd();
        if (!IsInCompany) return;
        if (!seats.Exists(static seat => seat.HasCreature)) EndToyAnimations(); // all were taken out
        else if (CurrentState == MultipleSeatToyState.MovingPrincessesToSeats && HaveAllArrived() && (animationDelayTimer += Clock.FrameTime) > ANIMATION_DELAY_TIMER)
        {
            CurrentState = MultipleSeatToyState.StartAnimating;
            HandleToyAnimations();
        }
    }

    private bool HaveAllArrived()
    {
        onTheirWay.RemoveAll(static one => !one.Princess.IsAlive || one.Princess.State != CreatureState.MovingToToy);
        return onTheirWay.Count == 0 && !seats.Exists(static seat => seat.State == EquippableMapObjectState.Equipping);
    }

    /// <summary>Everybody sits: the show can begin.</summary>
    protected virtual void HandleToyAnimations() { }

    /// <summary>The show is over, and everybody leaves.</summary>
    protected virtual void EndToyAnimations()
    {
        CurrentState = MultipleSeatToyState.None;
        foreach (SeatBase seat in seats)
        {
            if (seat.State != EquippableMapObjectState.Equipped || seat.Princess is not { } guest) continue;
            guest.SetMultipleSeatsInteractionCooldownForCommunication(toyCooldown);
            seat.BeginRemove();
        }
    }
}
