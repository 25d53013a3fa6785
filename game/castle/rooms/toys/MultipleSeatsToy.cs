/// <summary>
/// A toy with several seats. Each can work for itself; or the first princess who is brought there has others come and fill the rest,
/// they do together what the toy is for, and leave together.
/// </summary>
public class MultipleSeatsToy : UnlockableItem
{
    protected enum MultipleSeatToyState { None = 0, MovingPrincessesToSeats = 1, StartAnimating = 3 }

    private const float ANIMATION_DELAY_TIMER = 0.5f;

    /// <summary>In the order in which they are filled. What each does in a show fits her seat.</summary>
    public List<SeatBase> seats = [];
    public bool useAutomatedSeatsWithAdditionalAnimations;
    /// <summary>Whoever is alone belongs here, or where there is none, on the first seat.</summary>
    public SeatBase? seatThatMustBeFilled;
    /// <summary>So long they talk to nobody, from when they leave together or each sits down for herself.</summary>
    public float toyCooldown = 1;
    /// <summary>Under this name stands what princesses do here.</summary>
    public string doings = "";

    /// <summary>Those who take part in the show, in the order of their seats.</summary>
    private readonly List<PrincessBehaviour> princesses = [];
    private readonly List<PrincessBehaviour> princessesThatAreAbleToParticipate = [];
    private readonly List<(PrincessBehaviour Princess, SeatBase Seat)> onTheirWay = [];
    private float animationDelayTimer;

    public IReadOnlyList<SeatBase> Seats => seats;
    public override IEnumerable<HoverFeedback> Highlights => seats.SelectMany(static seat => seat.Highlights);
    /// <summary>Several are here together, or about to be.</summary>
    public bool IsInCompany => CurrentState != MultipleSeatToyState.None;

    protected MultipleSeatToyState CurrentState { get; private set; }
    protected ToyShow Show => field ??= new ToyShow(this);
    protected int PrincessCount => princesses.Count;
    /// <summary>What a princess can do, by the side to which she does it.</summary>
    protected PrincessAnimationsData Moves => princesses[0].AnimationsData;
    /// <summary>What she does only at this toy.</summary>
    protected IReadOnlyDictionary<string, SpineAni[]> Doings { get; private set; } = new Dictionary<string, SpineAni[]>();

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

    /// <summary>Whoever greets, eats, hopes for food, pets or is held by something stays there.</summary>
    private bool IsAbleToJoin(PrincessBehaviour princess) => princess.IsAlive && princess.IsIdling && princess.IsGrounded && princess.CanUseObject(Object, ignoreCooldown: false);

    /// <summary>If too few can come to fill all seats, she takes the nearest of those that will be filled.</summary>
    public SeatBase ChooseSeat(SeatBase wanted)
    {
        if (!useAutomatedSeatsWithAdditionalAnimations) return wanted;
        int company = princessesThatAreAbleToParticipate.Count + 1;
        if (company == 1 && seatThatMustBeFilled.IsAlive) return seatThatMustBeFilled;
        return seats.Take(company).MinBy(seat => MathF.Abs(seat.Position.X - wanted.Position.X))!;
    }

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
    private void HandleToyAnimations()
    {
        princesses.Clear();
        foreach (SeatBase seat in seats)
            if (seat.State == EquippableMapObjectState.Equipped && seat.Princess is { } guest) princesses.Add(guest);
        if (princesses.Count == 0) return;
        Doings = princesses[0].animList.toyAnimations!.Toys[doings];
        Show.Begin(PlayShow());
    }

    private IEnumerator<Wait> PlayShow()
    {
        yield return Wait.For(TellShow());
        yield return Wait.Seconds(ANIMATION_DELAY_TIMER);
        EndToyAnimations();
    }

    /// <summary>What they do together, step by step.</summary>
    protected virtual IEnumerator<Wait> TellShow()
    {
        yield break;
    }

    /// <summary>Whoever was taken out meanwhile does not take part any more.</summary>
    protected PrincessBehaviour? Find(int who) =>
        who < princesses.Count && princesses[who] is { IsDestroyed: false, State: CreatureState.InToy } guest && SeatOf(guest) is { HasCreature: true } ? guest : null;

    protected SeatBase? SeatOf(PrincessBehaviour guest) => guest.toy is SeatBase { IsDestroyed: false } seat && ReferenceEquals(seat.toy, this) ? seat : null;

    /// <summary>She does this once, and stays as it leaves her.</summary>
    protected void Play(int who, SpineAni ani) => Find(who).OrNone?.SpineAnimationsController.Play(ani);
    protected void Loop(int who, SpineAni ani) => Find(who).OrNone?.Loop(ani);
    /// <summary>When she has done what she is doing, she goes on with this.</summary>
    protected void Then(int who, SpineAni ani) => Find(who).OrNone?.SpineAnimationsController.ThenLoop(ani);

    /// <summary>The toy is as it was before they came.</summary>
    protected virtual void Rest() => Show.End();

    public override void OnDisabled() => Rest();

    /// <summary>The show is over, and everybody leaves.</summary>
    public void EndToyAnimations()
    {
        CurrentState = MultipleSeatToyState.None;
        Rest();
        foreach (SeatBase seat in seats)
        {
            if (seat.State != EquippableMapObjectState.Equipped || seat.Princess is not { } guest) continue;
            guest.SetMultipleSeatsInteractionCooldownForCommunication(toyCooldown);
            seat.BeginRemove();
        }
    }
}
