/// <summary>What princesses, horses and the cat have in common: a body, a state, and a finger that may carry them.</summary>
public abstract class CreatureBehaviourBase : Touchable, IDragableCreature
{
    /// <summary>Damping of a creature that stands and waits, on the ground or not.</summary>
    private const float STANDING_DRAG = 25;
    private const float GROUND_REACH = 0.02f;
    private const int MOST_BELOW = 4;
    /// <summary>How much flatter it is at first where it lands.</summary>
    public const float LANDING = 0.16f;
    private const float POOF_TIME = 0.5f;
    private const int CARRIED_ORDER = 20;

    public const string COL_NO_STANDING_TAG = "NoStanding", COL_BOTTOM_TAG = "Bottom", COL_BOUNDS_TAG = "Bounds";
    public const string TAG_FILTER = "Animal", TAG_FILTER_HORSE = "Horse", TAG_FILTER_CAT = "Cat";

    public CreatureType creatureType;
    public SkeletonRenderer skeletonAnimation = null!;
    /// <summary>Damping of its body on the ground.</summary>
    public float moveDrag = 25;
    /// <summary>Nobody is thrown faster than this.</summary>
    public float maxThrowVelocity = 12;
    /// <summary>What it walks with. On the ground, its speed is about a fiftieth of it.</summary>
    public float moveForce = 60;
    /// <summary>Who has come less far towards her goal after so many seconds gives up.</summary>
    public float walkStuckSpeedThreshold = 0.2f, walkStuckTimeout = 1;

    /// <summary>The layers of objects on which it stands where no room tells it, one bit each.</summary>
    public int groundMask = 1;

    public Body3 rigidBody = null!;
    public SphereCollider sphereCollider = null!;
    /// <summary>Where a finger touches it.</summary>
    public Collider2 collideableCollider = null!;
    public CoolDownTimer coolDownTimer = null!;
    public Shadow shadow = null!;
    /// <summary>Draws it as one figure.</summary>
    public SortingGroup sortingGroup = null!;

    private readonly Collider3[] below = new Collider3[MOST_BELOW];

    public CreatureState State { get; private set; }
    /// <summary>The finger that carries it.</summary>
    public KamoTouch? Touch { get; set; }
    public InteractionTypes InteractType { get; set; }
    /// <summary>The side it faces.</summary>
    public Direction CurrentDirection { get; protected set; } = Direction.Left;
    public bool IsGrounded { get; private set; }
    /// <summary>Where it goes: x and depth.</summary>
    public Vector2 Destination { get; set; }
    /// <summary>Where it stands, or will stand after its walk.</summary>
    public float PlaceToBe => State == CreatureState.Walking ? Destination.X : Position.X;
    /// <summary>How far to the right of its middle its face is.</summary>
    public virtual float FaceOffset => 0;
    /// <summary>The toy for several creatures that has it.</summary>
    public MultipurposeToyBase? MultipurposeToyBase { get; set; }
    /// <summary>Which princess or horse it is, as events and saved games call her or it.</summary>
    public abstract string KindName { get; }
    /// <summary>Hops into toys and out of them.</summary>
    public AnimateFromToHandler AnimateFromToHandler { get; private set; } = null!;
    /// <summary>Everything it shows goes through this one.</summary>
    public SpineAnimationsController SpineAnimationsController { get; protected set; } = null!;
    /// <summary>Who is in the middle of something with it and wants to know when that is broken off.</summary>
    public List<Action> RunningInteractionHandlers { get; } = [];

    public CoolDownTimer CoolDownTimer => coolDownTimer;
    /// <summary>Touching a creature never pans the room.</summary>
    public override bool CameraMovementAllowed => false;
    public virtual bool CanInteract => false;
    /// <summary>Who is dropped on it, or on whom it is dropped, can begin something with it.</summary>
    public virtual bool IsFreeToMeet => CanInteract;
    public virtual bool HasHoverFeedback => true;

    public override void OnCreated()
    {
        AnimateFromToHandler = new AnimateFromToHandler(Transform, this, freezeRotation: false);
        skeletonAnimation.Tracks.Happened += HearDeed;
        Responses.Set(CreatureLayer.Creature, CreatureLayer.Creature, Response.Report);
    }

    public bool CanUseObject(SceneObject obj, bool ignoreCooldown) => ignoreCooldown || CoolDownTimer.IsCooldownCompleteForObject(obj);
    public abstract void OnDragEnd(bool checkIfShouldEquip);

    public virtual void SetState(CreatureState state)
    {
        if (state == CreatureState.None) Log.Error("Do not set state None", this);
        State = state;
        OnStateStart(state);
    }

    public virtual void SetWalkState() => SetState(CreatureState.Walking);
    protected abstract void OnStateStart(CreatureState newState);

    /// <summary>Something has come where it stands.</summary>
    public void StrollElsewhere()
    {
        SetState(CreatureState.Waiting); // whatever walk it was on is over
        SetWalkState();
    }

    /// <param name="imageFlipEnabled">Its picture turns round too; creatures whose movements have a left and a right do without.</param>
    public virtual void ChangeDirection(Direction direction, bool forceDirectionChange = false, bool imageFlipEnabled = true)
    {
        if (direction == CurrentDirection && !forceDirectionChange) return;
        CurrentDirection = direction;
        if (imageFlipEnabled) Transform.LocalScale = new Vector3(direction == Direction.Left ? 1 : -1, 1, 1); // drawn looking to the left
    }

    public TrackEntry PlayAnimation(SpineAni spineAni, bool loop) => SpineAnimationsController.PlayAnimation(spineAni, loop);
    public void Loop(SpineAni spineAni) => SpineAnimationsController.Loop(spineAni);
    public TrackEntry AddToPlaySequence(SpineAni spineAni, bool loop, float delay = 0) => SpineAnimationsController.AddToPlaySequence(spineAni, loop, delay);
    public void ResetTrack(AnimationTrack track) => SpineAnimationsController.ResetTrack((int)track);

    /// <summary>Drawn before everybody else: the player must not lose whom she carries. So it stays until it has landed or is above a toy.</summary>
    public void ShowInFront(bool isOn) => sortingGroup.sortingOrder = isOn ? CARRIED_ORDER : 0;

    public void EnableShadow(bool state) => shadow.Enable(state);

    /// <summary>Its body falls, bumps and can be thrown.</summary>
    public void EnableRagdoll()
    {
        rigidBody.isKinematic = false;
        rigidBody.detectsCollisions = true;
        rigidBody.usesGravity = true;
    }

    /// <summary>It falls with the speed it has, if that is not too high.</summary>
    public void Fall()
    {
        EnableRagdoll();
        InteractType = InteractionTypes.Drop;
        float speed = rigidBody.Velocity.Length();
        if (speed > maxThrowVelocity) rigidBody.Velocity *= maxThrowVelocity / speed;
    }

    /// <summary>It leaves the floor or its seat, carried or in a jump.</summary>
    public void TakeOff()
    {
        const float STRETCH = 0.1f;
        LoopInTheAir();
        Squash(-STRETCH);
    }

    public abstract void LoopInTheAir();

    /// <summary>What is heard of it at a moment that its clips name, such as a step: so that it fits at any speed.</summary>
    protected virtual void HearDeed(string moment) { }
    /// <summary>What is heard as it jumps off.</summary>
    public virtual void PlayLeap() { }
    /// <summary>What is heard as it comes down on a floor, a seat or a back.</summary>
    public abstract void PlayLanding();

    /// <summary>It is on the floor again and goes its way.</summary>
    public virtual void Land()
    {
        PlayLanding();
        Squash(LANDING);
        SetWalkState();
        ShowPoof();
    }

    public override void OnContactStayed(Contact contact)
    {
        if (contact.Other.Tag == COL_BOTTOM_TAG) ReachFloor();
    }

    /// <summary>It has fallen as far as it can.</summary>
    internal void ReachFloor()
    {
        if (State == CreatureState.GetBackUp) Land();
        else if (State == CreatureState.Teleported)
        {
            SetState(CreatureState.Waiting);
            ShowPoof();
        }
    }

    protected void ShowPoof() => RoomBase.Current.OrNone?.PoofFXPrefab.Copy(Position, Quaternion.Identity, RoomBase.Instance.GameParent).Destroy(POOF_TIME);

    /// <summary>Its figure gives way to a push and springs back.</summary>
    /// <param name="flat">How much flatter and wider it is at first; below 0 longer and thinner.</param>
    public void Squash(float flat)
    {
        const float TIME = 0.45f;
        Transform figure = skeletonAnimation.Transform;
        Tween.CancelAll(skeletonAnimation);
        figure.LocalScale = new Vector3(1 + flat, 1 - flat, 1);
        Tween.Scale(figure, 1, TIME).With(Ease.Spring);
    }

    public void DisableRagdoll() => rigidBody.isUpright = true;

    public void SetAllColliders(bool active) => sphereCollider.Enabled = collideableCollider.Enabled = active;

    // ---- what it is dropped on

    /// <summary>Gives it to the friend on whom it was dropped, to the thing that swells for it, or else to whatever lies under the finger that has just let it go.</summary>
    public void OnRelease(bool checkEquip)
    {
        if (!CanInteract || Touch is null || InputManager.Instance is not { } input) return;
        if (checkEquip)
        {
            if (HoverFeedbackController.Instance.OrNone?.FindFriend(this).OrNone is { } friend && TryMeet(friend)) return;
            SceneObject? below = HoverFeedbackController.Instance.OrNone?.FindFor(this).OrNone?.Object;
            if (below.IsAlive) CoolDownTimer.Reset(); // it has promised to take it
            else
            {
                collideableCollider.Enabled = false;
                below = input.GetCollisionObject(Touch.Pos.X, Touch.Pos.Y);
                collideableCollider.Enabled = true;
            }
            if (below.IsAlive && below.GetComponent<Collideable>() is { } thing) TryEquipItem(thing);
        }
        if (State == CreatureState.GetBackUp && FindNearestFriend().OrNone is { } nearest) TryMeet(nearest);
    }

    public virtual void TryEquipItem(Collideable collideable)
    {
        if (collideable.Touchable is MultipurposeToyBase below) below.EquipToy(this);
    }

    /// <summary>With whom it begins something when it is dropped on her or them.</summary>
    protected virtual ReadOnlySpan<CreatureType> Friends => [CreatureType.Princess];

    public bool Likes(CreatureBehaviourBase other) => other.IsFreeToMeet && Friends.Contains(other.creatureType);

    protected virtual bool TryMeet(CreatureBehaviourBase friend) => friend is PrincessBehaviour princess && TryBeginPrincessInteraction(princess, isHerIdea: false);

    /// <summary>The nearest friend beside whom it fell.</summary>
    private CreatureBehaviourBase? FindNearestFriend()
    {
        const float LOWER = 3, HIGHER = 1;
        float nearest = 1.8f;
        CreatureBehaviourBase? friend = null;
        if (RoomBase.Current is not { } room) return null;
        foreach (CreatureType kind in Friends)
            foreach (CreatureBehaviourBase other in room.GetCreaturesAbleToParticipate(kind))
            {
                float distance = MathF.Abs(other.Position.X - Position.X), height = other.Position.Y - Position.Y;
                if (distance < nearest && height is > -LOWER and < HIGHER) (friend, nearest) = (other, distance);
            }
        return friend;
    }

    /// <summary>An animal lets itself be petted or ridden by a princess.</summary>
    /// <param name="isHerIdea">She was dropped on it, not it on her.</param>
    public virtual bool TryBeginPrincessInteraction(PrincessBehaviour princess, bool isHerIdea) => false;

    /// <summary>A finger swipes it out of its toy.</summary>
    /// <returns>False when the toy holds on to it.</returns>
    public virtual bool TryLeaveToy()
    {
        if (MultipurposeToyBase is not { IsDestroyed: false, canBeRemovedManually: true } toy) return false;
        toy.BeginRemove();
        return true;
    }

    /// <summary>Breaks off whatever is going on with it.</summary>
    public void TryInvokeRunningInteractionCancellationHandlers()
    {
        Action[] handlers = [.. RunningInteractionHandlers];
        RunningInteractionHandlers.Clear(); // one that is broken off may break off others in turn
        foreach (Action handler in handlers) handler();
    }

    /// <summary>Feels for the ground and brakes the body: on the ground it stops at once, in the air it flies.</summary>
    protected void CheckGround()
    {
        float scale = MathF.Abs(Transform.LocalScale.X);
        int layers = (RoomBase.Current.OrNone?.GroundMask ?? groundMask) & ~(1 << (int)CreatureLayer.Creature);
        int count = World3.QuerySphere(Position + sphereCollider.Center * scale - new Vector3(0, GROUND_REACH, 0), sphereCollider.Radius * scale, layers, below);
        IsGrounded = false;
        foreach (Collider3 thing in below.AsSpan(0, count)) IsGrounded |= thing.Tag == COL_BOTTOM_TAG; // walls hold nobody
        if (State == CreatureState.HorseRiding) return;
        rigidBody.damping = State == CreatureState.Waiting ? STANDING_DRAG : IsGrounded ? moveDrag : 0;
    }
}
