/// <summary>What princesses, horses and the cat have in common: a body, a state, and a finger that may carry them.</summary>
public abstract class CreatureBehaviourBase : Touchable, IDragableCreature
{
    /// <summary>Damping of a creature that stands and waits, on the ground or not.</summary>
    private const float STANDING_DRAG = 25;
    private const float GROUND_REACH = 0.02f;
    private const int MOST_BELOW = 4;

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

    private readonly Collider3[] below = new Collider3[MOST_BELOW];

    public CreatureState State { get; private set; }
    /// <summary>The finger that carries it.</summary>
    public KamoTouch? Touch { get; set; }
    public InteractionTypes InteractType { get; set; }
    /// <summary>The side it faces.</summary>
    public Direction CurrentDirection { get; protected set; } = Direction.Left;
    public bool IsGrounded { get; private set; }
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
    public virtual bool HasHoverFeedback => true;

    public override void OnCreated()
    {
        AnimateFromToHandler = new AnimateFromToHandler(Transform, this, freezeRotation: false);
        Responses.Set(CreatureLayer.Creature, CreatureLayer.Creature, Response.Report);
    }

    public virtual bool CanUseObject(SceneObject obj, bool ignoreCooldown) => false;
    public abstract void OnDragEnd(bool checkIfShouldEquip);

    public virtual void SetState(CreatureState state)
    {
        if (state == CreatureState.None) Log.Error("Do not set state None", this);
        State = state;
        OnStateStart(state);
    }

    public virtual void SetWalkState() => SetState(CreatureState.Walking);
    protected abstract void OnStateStart(CreatureState newState);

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

    public void EnableShadow(bool state) => shadow.Enable(state);

    /// <summary>Its body falls, bumps and can be thrown.</summary>
    public void EnableRagdoll()
    {
        rigidBody.isKinematic = false;
        rigidBody.detectsCollisions = true;
        rigidBody.usesGravity = true;
    }

    public void DisableRagdoll() => rigidBody.isUpright = true;

    public void SetAllColliders(bool active) => sphereCollider.Enabled = collideableCollider.Enabled = active;

    /// <summary>Breaks off whatever is going on with it.</summary>
    public void TryInvokeRunningInteractionCancellationHandlers()
    {
        foreach (Action handler in RunningInteractionHandlers) handler();
        RunningInteractionHandlers.Clear();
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
