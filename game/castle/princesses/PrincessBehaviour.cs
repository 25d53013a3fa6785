using CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A grown-up princess who lives in a room: strolls, talks, gets hungry, and lets herself be carried about.</summary>
public sealed partial class PrincessBehaviour : CreatureBehaviour<PrincessBehaviour>
{
    /// <summary>Seconds from one hunger to the next.</summary>
    private const float MIN_ADULT_EAT_TIME = 90, MAX_ADULT_EAT_TIME = 180;
    private const float HUNGRY_STATE_DURATION = 8;
    /// <summary>A unicorn changes between walking and flying in a third of all cases.</summary>
    private const float FLY_MOVE_THRESHOLD = 0.65f;
    private const float BALL_INTEREST_DISTANCE = 4, WALL_DISTANCE = 2;
    private const float STROLL = 6.5f, SHORTEST_WALK = 1, SOCIABLE = 0.6f;
    /// <summary>Few ways lead from behind a toy: she looks longer before she comes straight through it.</summary>
    private const int TRIES_FOR_FREE_PLACE = 20, TRIES_FOR_ANY_PLACE = 100;
    /// <summary>So many others fit beside her into the player's view.</summary>
    private const int COMPANY = 5;

    private static readonly CreatureStates idlingStates = new(CreatureState.Walking, CreatureState.Waiting);
    /// <summary>Whatever else a unicorn does, or a party has her do, she has left her cloud for it.</summary>
    private static readonly CreatureStates strollingStates = new(CreatureState.Walking, CreatureState.Waiting, CreatureState.TransitioningWalkState, CreatureState.AwaitMoveToToyState);

    public PrincessAnimationsList animList = null!;
    public MindBubble mindBubble = null!;

    private readonly PrincessInitState princessInitState = new();
    private readonly CreatureGetBackUpState<PrincessBehaviour> princessGetBackUpState = new();
    private readonly PrincessStopForFoodState princessStopForFoodState = new();
    private readonly PrincessWaitingForFoodState princessWaitingForFoodState = new();
    private readonly PrincessShowAffectionState princessShowAffectionState = new();
    private readonly PrincessTalkingState princessTalkingState = new();
    private readonly PrincessWalkingState princessWalkingState = new();
    private readonly PrincessTransitioningWalkState princessTransitioningWalkState = new();
    private readonly PrincessWaitingState princessWaitingState = new();
    private readonly PrincessDraggingState princessDraggingState = new();
    private readonly PrincessEatingState princessEatingState = new();
    private readonly CreatureInToyState<PrincessBehaviour> princessInToyState = new();
    private readonly PrincessInPodState princessInPodState = new();
    private readonly PrincessInBedState princessInBedState = new();
    private readonly PrincessTeleportedState princessTeleportedState = new();
    private readonly PrincessPettingState princessPettingState = new();
    private readonly PrincessMovingToToyState princesMovingToToyState = new();
    private readonly PrincessAwaitMoveToToyState princessAwaitMoveToToyState = new();
    private readonly PrincessHorseRidingState princessHorseRidingState = new();

    private float adultHungerTime, adultHungerTimer;

    public PrincessType PrincessType { get; private set; }
    public override string KindName => PrincessType.ToString();
    public PrincessAnimationsData AnimationsData => animList.AnimationsData;
    public WalkTypes WalkingType { get; set; }
    /// <summary>Seconds for which she stands about.</summary>
    public float WaitTime { get; set; }
    /// <summary>Seconds by which this hunger lasts longer than the shortest one.</summary>
    public float HungerDisplayTime { get; private set; }
    /// <summary>A ball that may catch her eye.</summary>
    public Transform? Ball { get; set; }

    /// <summary>She begins to live as this princess.</summary>
    public void Init(PrincessType princess)
    {
        currentStateBehaviour = princessInitState;
        princessInitState.OnStateEnter(this, princess);
        adultHungerTime = Chance.Range(MIN_ADULT_EAT_TIME, MAX_ADULT_EAT_TIME);
    }

    internal void BecomeKind(PrincessType princess)
    {
        PrincessType = princess;
        SetPrincessSkin();
        SpineAnimationsController = animList.Init();
    }

    // ---- states

    protected override void OnStateChange(CreatureState newState)
    {
        animList.TrackMovement.TimeScale = 1;
        if (!Enabled || !strollingStates.Contains(newState)) WalkingType = WalkTypes.Walk;
        if (newState != CreatureState.GetBackUp) SoundPlays.Hush(ref cheer); // she has landed, was caught or fell on a toy
        base.OnStateChange(newState);
        RoomBase.Current.OrNone?.shopController.OrNone?.UpdatePrincessTeleportStatus(PrincessType);
    }

    protected override ICreatureStateBehaviour<PrincessBehaviour>? BehaviourOf(CreatureState state) => state switch
    {
        CreatureState.Walking => princessWalkingState,
        CreatureState.Waiting => princessWaitingState,
        CreatureState.Dragging => princessDraggingState,
        CreatureState.GetBackUp => princessGetBackUpState,
        CreatureState.Talking => princessTalkingState,
        CreatureState.InToy => princessInToyState,
        CreatureState.Eating => princessEatingState,
        CreatureState.InPod => princessInPodState,
        CreatureState.ShowAffection => princessShowAffectionState,
        CreatureState.InBed => princessInBedState,
        CreatureState.WaitingForFood => princessWaitingForFoodState,
        CreatureState.StopForFood => princessStopForFoodState,
        CreatureState.Teleported => princessTeleportedState,
        CreatureState.TransitioningWalkState => princessTransitioningWalkState,
        CreatureState.Petting => princessPettingState,
        CreatureState.MovingToToy => princesMovingToToyState,
        CreatureState.AwaitMoveToToyState => princessAwaitMoveToToyState,
        CreatureState.HorseRiding => princessHorseRidingState,
        _ => null, // she goes on with what she does
    };

    /// <summary>Sends her on her way. Unicorns now and then take off or land.</summary>
    public override void SetWalkState()
    {
        if (PrincessType == PrincessType.unicorn && Chance.Value > FLY_MOVE_THRESHOLD == (WalkingType == WalkTypes.Walk))
        {
            SetState(CreatureState.TransitioningWalkState);
            return;
        }
        if (State != CreatureState.Walking) WalkingType = WalkTypes.Walk; // on her way she goes on as she does
        SetState(CreatureState.Walking);
    }

    public void SetHungryState()
    {
        mindBubble.Show(MindBubbleState.Hungry, HUNGRY_STATE_DURATION);
        SetState(CreatureState.Hungry);
    }

    /// <summary>The next time she stands about, she does so for longer.</summary>
    public void SetPrincessWaitingStateLongerWaitTime() => princessWaitingState.UseLongerWaitTime = true;

    /// <summary>She strolls or stands about, and no party or lesson leads her.</summary>
    public bool IsIdling => IsEffective && idlingStates.Contains(State);

    /// <summary>She runs to where the player looks.</summary>
    public void ComeAlong()
    {
        IsThrownAway = true;
        StrollElsewhere();
    }

    /// <summary>Somewhere to stroll to: x and depth.</summary>
    public Vector2 NewDestinationForPrincess()
    {
        if (Ball.IsAlive && Vector3.Distance(Ball.WorldPosition, Position) < BALL_INTEREST_DISTANCE) return new Vector2(Ball.WorldPosition.X, Ball.WorldPosition.Z);
        if (RoomBase.Current is not { } room) return PlaceInView();
        (float left, float right) = room.GetStroll(this, WALL_DISTANCE);
        float middle = Math.Clamp(MiddleOfStroll(room, left, right), left, right), reach = IsThrownAway ? STROLL / 2 : STROLL, widest = -1;
        Vector2 here = new(Position.X, Position.Z), place = room.GetWayOut(here);
        for (int i = 0; i < (widest < 0 ? TRIES_FOR_ANY_PLACE : TRIES_FOR_FREE_PLACE) && widest < PrincessManager.FREE_WIDTH; i++)
        {
            if (i == TRIES_FOR_FREE_PLACE) (middle, reach) = (Math.Clamp(here.X, left, right), STROLL); // no way leads to where she would rather be
            if (!room.TryFindStroll(here, Chance.Range(MathF.Max(left, middle - reach), MathF.Min(right, middle + reach)), out Vector2 other)) continue;
            float width = MathF.Abs(other.X - here.X) > SHORTEST_WALK ? room.PrincessesManager.GetFreeWidth(other.X, this) : 0;
            if (width > widest) (place, widest) = (other, width);
        }
        return place;
    }

    /// <summary>A scene that is no room is as wide as what is seen of it.</summary>
    private static Vector2 PlaceInView()
    {
        Camera eye = Camera.Main!;
        float half = MathF.Max(eye.size * eye.Aspect - WALL_DISTANCE, 0);
        return new Vector2(eye.Position.X + Chance.Range(-half, half), Chance.Range(RoomBase.STROLL_FRONT, RoomBase.STROLL_BACK));
    }

    /// <summary>The room is wide, and a player who sees nobody is bored: who is near mostly stays where the player looks, until it is full there.</summary>
    private float MiddleOfStroll(RoomBase room, float left, float right)
    {
        float seen = room.GameCamera.Position.X, way = MathF.Abs(seen - Position.X);
        if (IsThrownAway) return seen;
        if (way >= STROLL * 2) return Position.X;
        if (room.PrincessesManager.CountAround(seen, STROLL, this) < COMPANY) return Chance.Happens(SOCIABLE) ? seen : Position.X;
        bool isRoomLeft = seen - STROLL * 2 > left, isRoomRight = seen + STROLL * 2 < right;
        if (way > STROLL || !isRoomLeft && !isRoomRight) return Position.X;
        return seen + (isRoomRight && (Position.X >= seen || !isRoomLeft) ? STROLL : -STROLL) * 2;
    }

    // ---- steps

    public override void OnFrame()
    {
        minCollisionTimer -= Clock.FrameTime;
        multipleSeatsToyCommunicationCooldown -= Clock.FrameTime;
        GetHungry();
        base.OnFrame();
        dialog.Update();
    }

    private void GetHungry()
    {
        adultHungerTimer += Clock.FrameTime;
        if (adultHungerTimer < adultHungerTime || !idlingStates.Contains(State)) return;
        HungerDisplayTime = Chance.Range(5, 10);
        mindBubble.Show(MindBubbleState.AdultEat, PrincessWaitingForFoodState.HUNGRY_WAIT_TIME + HungerDisplayTime);
        adultHungerTime = Chance.Range(MIN_ADULT_EAT_TIME, MAX_ADULT_EAT_TIME);
        adultHungerTimer = 0;
        SetState(CreatureState.WaitingForFood);
    }
}

/// <summary>Only unicorns fly.</summary>
public enum WalkTypes { Walk = 0, Fly = 1 }
