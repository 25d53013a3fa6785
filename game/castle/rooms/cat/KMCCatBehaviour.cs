using CreatureStateMachine.CreatureStateBehaviour;

/// <summary>The club's cat. It goes where it likes, plays with whomever it meets, and sleeps in its house.</summary>
public sealed class KMCCatBehaviour : CreatureBehaviour<KMCCatBehaviour>
{
    private const float DROP_HEIGHT = 3, DROP_DEPTH = -1, LOWEST_START = -2;

    public KMCCatAnimationsData catAnimationsData = null!;
    /// <summary>Seconds after a play with a princess, and between meows.</summary>
    public float minPettingCooldown = 12, maxPettingCooldown = 25, minMeowCooldown = 15, maxMeowCooldown = 40;
    /// <summary>Whoever is met between these angles is only bumped into. Usually nobody.</summary>
    public float minCommunicateAngle = float.MaxValue, maxCommunicateAngle = float.MinValue;

    private readonly KMCCatWaitingState waitingState = new();
    private readonly KMCCatWalkingState walkingState = new();
    private readonly KMCCatDraggingState draggingState = new();
    private readonly CreatureGetBackUpState<KMCCatBehaviour> getBackUpState = new();
    private readonly KMCCatTeleportedState teleportedState = new();
    private readonly KMCCatPettingState pettingState = new();
    private readonly KMCCatSleepingState sleepingState = new();

    private float interactionCooldown, meowCooldown;
    /// <summary>As the saved game has them.</summary>
    private string? sleepStartTime, sleepEndTime;

    public KMCCatAnimationsData KMCCatAnimationsData => catAnimationsData;
    /// <summary>Whom it plays with, or played with last.</summary>
    public PrincessBehaviour? PrincessInteractionBehaviour { get; private set; }
    public SubscriptionCatHouseObject? House { get; private set; }
    public override string KindName => "cat";
    public override bool HasHoverFeedback => false;
    public override bool CanInteract => State is not (CreatureState.Talking or CreatureState.Sleeping or CreatureState.PhysicsTakeOver or CreatureState.MidAir);
    public override bool IsFreeToMeet => CanInteract && State is not (CreatureState.Petting or CreatureState.Dragging);
    public bool CanMeow => State != CreatureState.Sleeping;
    public KMCCatSaveState SaveState => new() { x = Position.X, y = Position.Y, z = Position.Z, SleepStartTime = sleepStartTime, SleepEndTime = sleepEndTime };

    public override void OnCreated()
    {
        base.OnCreated();
        ResetMeowCooldown();
    }

    /// <param name="saveState">How it was when the room was left.</param>
    public void Init(KMCCatSaveState saveState, SubscriptionCatHouseObject? house)
    {
        SpineAnimationsController = new SpineAnimationsController(skeletonAnimation.Skeleton);
        Loop(catAnimationsData.Vfx);
        (House, sleepStartTime, sleepEndTime) = (house, saveState.SleepStartTime, saveState.SleepEndTime);
        SelectRandomDirection();
        RoomBase room = RoomBase.Instance;
        float x = Math.Clamp(saveState.x, -room.RoomWidthLeft, room.RoomWidthRight);
        if (house.IsAlive && SavedDataHelper.TryGetUnfixedDateTime(sleepEndTime, out DateTime end) && PlayerClock.Now < end)
        {
            Position = new Vector3(x, saveState.y, saveState.z);
            SetSleepingState(house, (float)(end - PlayerClock.Now).TotalSeconds);
            return;
        }
        // Whoever was in the house when the room was left has come out since.
        Position = RoomBase.OnFloor(x, MathF.Min(RoomBase.GetZFromY(Math.Clamp(saveState.y, LOWEST_START, 0)), room.GetDepthBeforeToys(x)));
        SetState(CreatureState.Waiting);
    }

    // ---- states

    protected override ICreatureStateBehaviour<KMCCatBehaviour>? BehaviourOf(CreatureState state) => state switch
    {
        CreatureState.Walking => walkingState,
        CreatureState.Waiting => waitingState,
        CreatureState.Dragging => draggingState,
        CreatureState.GetBackUp => getBackUpState,
        CreatureState.Teleported => teleportedState,
        CreatureState.Petting => pettingState,
        CreatureState.Sleeping => sleepingState,
        _ => null, // it goes on with what it does
    };

    public override void OnFrame()
    {
        interactionCooldown -= Clock.FrameTime;
        if (CanMeow && (meowCooldown -= Clock.FrameTime) <= 0)
        {
            ResetMeowCooldown();
            Say(KMCCatSounds.Meow);
        }
        base.OnFrame();
    }

    public void ResetInteractionCooldown() => interactionCooldown = Chance.Range(minPettingCooldown, maxPettingCooldown);
    public void ResetMeowCooldown() => meowCooldown = Chance.Range(minMeowCooldown, maxMeowCooldown);

    internal PlayedSound? Say(KMCCatSounds sound, float delay = 0, bool isLooping = false) => SoundController.Instance.OrNone?.PlayCatSound(sound, 1, true, Position.X, delay, _isLooping: isLooping);

    // ---- meeting somebody

    public override void OnContactBegun(Contact contact)
    {
        if (contact.Other.Object is not { Tag: TAG_FILTER } other || other.GetComponent<PrincessBehaviour>() is not { IsIdling: true } princess || Camera.Main is not { } eye
            || !eye.IsBetweenEdges(Position) || !eye.IsBetweenEdges(princess.Position)) return; // nobody would see it
        if (State is CreatureState.Walking or CreatureState.Waiting or CreatureState.GetBackUp) TryBeginPlay(princess, forced: false);
        else if (State == CreatureState.Dragging) princess.PrincessCollision();
    }

    public override void LoopInTheAir() => Loop(catAnimationsData.InTheAir);

    protected override void HearDeed(string moment)
    {
        if (moment == "step") Say(KMCCatSounds.Footsteps);
    }

    public override void PlayLanding() => Say(KMCCatSounds.Land);

    public override void TryEquipItem(Collideable collideable)
    {
        if (collideable.Touchable is SubscriptionCatHouseObject house) SetSleepingState(house);
    }

    /// <summary>The player has brought them together.</summary>
    public override bool TryBeginPrincessInteraction(PrincessBehaviour princess, bool isHerIdea) => TryBeginPlay(princess, forced: true);

    /// <summary>It plays with one at a time.</summary>
    /// <param name="forced">Even if it has had enough for now.</param>
    public bool TryBeginPlay(PrincessBehaviour princess, bool forced)
    {
        if (interactionCooldown > 0 && !forced || !IsFreeToMeet || !princess.IsFreeToMeet) return false;
        Vector3 way = princess.Position - Position;
        float angle = way == default ? 0 : MathF.Acos(Math.Clamp(way.X / way.Length(), -1, 1)) * 180 / MathF.PI;
        if (minCommunicateAngle <= angle && angle <= maxCommunicateAngle)
        {
            princess.PrincessCollision();
            return false;
        }
        SetPrincessInteractionBehaviour(princess);
        princess.SetState(CreatureState.Petting);
        SetState(CreatureState.Petting);
        return true;
    }

    public void SetPrincessInteractionBehaviour(PrincessBehaviour princess) => PrincessInteractionBehaviour = princess;

    /// <summary>Whoever petted it goes on with her day.</summary>
    internal void LetPrincessGo()
    {
        if (PrincessInteractionBehaviour is not { IsDestroyed: false, State: CreatureState.Petting } princess) return;
        princess.rigidBody.isKinematic = false;
        princess.SetWalkState();
    }

    // ---- being brought somewhere

    /// <summary>Brings it to where the player looks.</summary>
    public bool MoveCatOnScreen()
    {
        House.OrNone?.Release(this);
        MoveCatToPos(RoomBase.Instance.GameCamera.Position.X, RoomBase.GetYFromZ(DROP_DEPTH) + DROP_HEIGHT, DROP_DEPTH, playParticles: true, soundsEnabled: true);
        return true;
    }

    public void MoveCatToPos(float x, float y, float z, bool playParticles, bool soundsEnabled)
    {
        RoomBase room = RoomBase.Instance;
        Position = new Vector3(Math.Clamp(x, -room.RoomWidthLeftWithoutExt, room.RoomWidthRightWithoutExt), y, z);
        ChangeDirection(CurrentDirection, forceDirectionChange: true);
        SetState(CreatureState.Teleported);
        if (!playParticles) return;
        room.StarFXPrefab.Copy(Position, Quaternion.Identity, room.GameParent);
        if (soundsEnabled) InteractionSounds.PrincessTeleported.Play();
    }

    /// <summary>Goes into its house. If somebody is in there already it walks on.</summary>
    /// <param name="asleepFor">So many seconds it still sleeps there since the room was left.</param>
    public void SetSleepingState(SubscriptionCatHouseObject house, float asleepFor = 0)
    {
        Transform.LocalAngles = default;
        rigidBody.Velocity = default;
        SetState(CreatureState.Sleeping);
        if (!house.EquipHouse(this, asleepFor)) SetWalkState();
    }
}
