/*
 * Binds one horse's looks, movements, states and meetings with princesses together. HorseManager
 * copies the template and calls Init, which must come before anything is played, because it makes
 * the animation controller. After that BehaviourOf hands each state to one lasting state object,
 * and those objects share the horse's PrincessInteractionBehaviour and its list of cancellation
 * handlers. A meeting starts in TryBeginPrincessInteraction and ends when those handlers run or
 * the rider gets off. A ride outlives its state, so OnFrame and OnLateFrame drive it while the
 * horse already walks.
 */
using CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A horse of the ranch: it walks about, lets itself be carried, and is the friend of every princess.</summary>
public sealed class HorseBehaviour : CreatureBehaviour<HorseBehaviour>
{
    private const string HORSE_RANCH_CATEGORY = "horse_ranch";
    /// <summary>
    /// MUDDY is a chance, a quarter; FACE is how far the face lies from the middle, so 1.1 to the
    /// right and -1.1 to the left.
    /// </summary>
    private const float MUDDY = 0.25f, FACE = 1.1f;
    /// <summary>
    /// Only in these states can a meeting begin; a dragged horse or one in a toy is in neither this
    /// set nor the busy one, so it can be interacted with but not met.
    /// </summary>
    private static readonly CreatureStates idlingStates = new(CreatureState.Walking, CreatureState.Waiting, CreatureState.GetBackUp);
    private static readonly CreatureStates busyStates = new(CreatureState.Talking, CreatureState.Sleeping, CreatureState.PhysicsTakeOver, CreatureState.MidAir);

    public HorseHairController horseHairController = null!;
    public HorseAnimationsList horseAnimationsList = null!;
    /// <summary>Where a princess sits on its back.</summary>
    public Transform riderPlace = null!;

    /// <summary>
    /// One object per state serves the horse for its whole life, so whatever a state keeps in
    /// fields must be set anew on entering.
    /// </summary>
    private readonly HorseWaitingState horseWaitingState = new();
    private readonly HorseWalkingState horseWalkingState = new();
    private readonly HorseDraggingState horseDraggingState = new();
    private readonly HorseGetBackUpState horseGetBackUpState = new();
    private readonly CreatureInToyState<HorseBehaviour> horseInToyState = new();
    private readonly HorsePettingState horsePettingState = new();
    private readonly HorsePrincessRidingState horsePrincessRidingState = new();
    /// <summary>
    /// This decides what the horse proposes when the meeting is its own idea; a princess who comes
    /// by herself uses her own history.
    /// </summary>
    private readonly InteractionHistory lastInteractions = new();

    private string kindName = "";
    private PlayedSound? neigh;

    public HorseType HorseType { get; private set; }
    public HorseAnimationsData AnimationsData => horseAnimationsList.HorseAnimationsData;
    /// <summary>The princess who pets or rides it.</summary>
    public PrincessBehaviour? PrincessInteractionBehaviour { get; internal set; }
    /// <summary>She came to it; otherwise it came to her.</summary>
    public bool HasPrincessInitiatedInteraction { get; private set; }
    public override string KindName => kindName;
    public override float FaceOffset => FaceOffsetTowards(CurrentDirection);
    public override bool CanInteract => !busyStates.Contains(State);
    /// <summary>
    /// The state alone is not enough: a horse with a rider walks about in the Walking state, and
    /// only the princess it still holds keeps a second one away.
    /// </summary>
    public override bool IsFreeToMeet => !PrincessInteractionBehaviour.IsAlive && idlingStates.Contains(State);

    public static float FaceOffsetTowards(Direction direction) => direction == Direction.Left ? -FACE : FACE;

    /// <summary>It begins to live as this horse.</summary>
    public void Init(HorseType type)
    {
        (HorseType, kindName) = (type, type.ToString());
        // The calls to Loop below go through this controller, so it has to exist first.
        SpineAnimationsController = new SpineAnimationsController(skeletonAnimation.Skeleton);
        HorseSkinsManager.Instance.SetCustomizationSkin(type, skeletonAnimation);
        horseHairController.Init(type, skeletonAnimation.Skeleton);
        SpineAnimationsController.Loop(AnimationsData.HairIdle);
        // Who comes from the wash is clean.
        bool isBackFromCare = SceneTransitionController.instance.OrNone?.IsBackOnRanch == true && TempDataManager.Instance.HorseSelectedForActivity == type;
        // The chance is drawn only for a horse that does not come back from its activity, so the
        // one just cared for is not muddy.
        if (!isBackFromCare && Chance.Happens(MUDDY)) SpineAnimationsController.Loop(AnimationsData.MudActive);
        SetState(CreatureState.Waiting);
        // HorseManager may turn the horse again right after Init, when it has no saved place.
        SelectRandomDirection();
    }

    protected override ICreatureStateBehaviour<HorseBehaviour>? BehaviourOf(CreatureState state) => state switch
    {
        CreatureState.Walking => horseWalkingState,
        CreatureState.Waiting => horseWaitingState,
        CreatureState.Dragging => horseDraggingState,
        CreatureState.GetBackUp => horseGetBackUpState,
        CreatureState.InToy => horseInToyState,
        CreatureState.Petting => horsePettingState,
        CreatureState.HorseRiding => horsePrincessRidingState,
        _ => null,
    };

    protected override void OnStateChange(CreatureState newState)
    {
        // Leaving the riding state does not end a ride, as it goes on while the horse walks. It
        // has to be cancelled here, before the base takes up the new state.
        if (newState == CreatureState.InToy) TryRemovePrincessFromHorse(); // nobody goes along
        base.OnStateChange(newState);
    }

    public void Loop(AniTrackRef animation) => SpineAnimationsController.Loop(animation);
    public TrackEntry PlayAnimation(AniTrackRef animation, bool loop) => SpineAnimationsController.PlayAnimation(animation, loop);
    public TrackEntry AddToPlaySequence(AniTrackRef animation, bool loop) => SpineAnimationsController.AddToPlaySequence(animation, loop);

    public override void LoopInTheAir() => Loop(AnimationsData.MapHover);

    public override void PlayLeap() => HorseRanchSoundType.HoverToIdle.PlayAt(Position.X);
    public override void PlayLanding() => HorseRanchSoundType.MapKick.PlayAt(Position.X);

    protected override void HearDeed(string moment)
    {
        if (moment == "land") PlayLanding();
    }

    /// <summary>It is glad, and has only one voice for that, however often it is made glad.</summary>
    public void Neigh() => HorseRanchSoundType.ReactionHappy.Say(Position.X, ref neigh);

    public override void OnTouch(KamoTouch touch)
    {
        // In a toy the touch is kept before the base sees it.
        if (State == CreatureState.InToy) Touch = touch;
        base.OnTouch(touch);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        // It runs in every state and returns at once without a rider. Were it called only in
        // HorseRiding, the count would stop after the mounting and she would never get off.
        horsePrincessRidingState.Ride();
    }

    /// <summary>The princess sits where the horse's back is in this frame.</summary>
    public override void OnLateFrame() => horsePrincessRidingState.CarryRider();

    // ---- princesses

    public override bool TryBeginPrincessInteraction(PrincessBehaviour princess, bool isHerIdea)
    {
        // Both must be free before anything changes, so a refusal leaves no trace on either of
        // them.
        if (!IsFreeToMeet || !princess.IsFreeToMeet) return false;
        (PrincessInteractionBehaviour, HasPrincessInitiatedInteraction) = (princess, isHerIdea);
        HorseInteraction interaction = (isHerIdea ? princess.LastInteractions : lastInteractions).Next();
        // Whatever is not petting becomes a ride.
        CreatureState state = interaction == HorseInteraction.Petting ? CreatureState.Petting : CreatureState.HorseRiding;
        // She changes first, because the horse's state plays movements on her when it begins and
        // these should come after her own.
        princess.SetState(state);
        SetState(state);
        string category = interaction == HorseInteraction.Petting ? "petting" : "riding";
        // The one who had the idea is named first, in the event and in its values: her petting
        // gives "princess_horse_petting", the horse's gives "horse_princess_petting".
        if (isHerIdea) AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.HorseRanch, HORSE_RANCH_CATEGORY, "princess_horse_" + category, princess.KindName, KindName);
        else AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.HorseRanch, HORSE_RANCH_CATEGORY, "horse_princess_" + category, KindName, princess.KindName);
        return true;
    }

    /// <summary>Whatever goes on between them is over now.</summary>
    public void TryRemovePrincessFromHorse()
    {
        // This runs the handler that the petting or riding state has added, End or FallOff, and
        // that handler clears the princess. Without a living princess nothing happens, so calling
        // it twice does no harm.
        if (PrincessInteractionBehaviour.IsAlive) TryInvokeRunningInteractionCancellationHandlers();
    }
}
