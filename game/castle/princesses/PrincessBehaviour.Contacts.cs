/// <summary>What happens when she lands, runs into a wall or meets somebody.</summary>
public sealed partial class PrincessBehaviour
{
    /// <summary>Seconds of walking in which she minds neither walls nor others.</summary>
    public const float IGNORE_COLLISION_TIME = 10;
    /// <summary>Between two starts at being bumped into.</summary>
    private const float MIN_COLLISION_ANIM_TIMEOUT = 0.5f;

    private static readonly CreatureStates fallingStates = new(CreatureState.Teleported, CreatureState.GetBackUp);

    private float minCollisionTimer, multipleSeatsToyCommunicationCooldown;
    private readonly PrincessDialog dialog = new();

    /// <summary>Seconds left in which she minds neither walls nor others. They run down while she walks.</summary>
    public float IgnoreCollisionTimer { get; set; } = IGNORE_COLLISION_TIME;
    /// <summary>She was let go with such a swing that the player lost sight of her: she runs back.</summary>
    public bool IsThrownAway { get; set; }
    /// <summary>She may start or join a talk.</summary>
    public bool CanCommunicate => CanInteract && multipleSeatsToyCommunicationCooldown <= 0;

    private bool IsInView => Camera.Main is { } eye && eye.IsBetweenEdges(Position);

    /// <summary>For so many seconds she talks to nobody.</summary>
    public void SetMultipleSeatsInteractionCooldownForCommunication(float value) => multipleSeatsToyCommunicationCooldown = value;

    public override void OnContactBegun(Contact contact)
    {
        SceneObject hit = contact.Other.Object;
        if (State == CreatureState.MovingToToy) return;
        if (fallingStates.Contains(State) && hit.Tag == TAG_FILTER) ShowPoof();
        if (State == CreatureState.MidAir && hit.Tag == COL_BOTTOM_TAG)
        {
            Land();
            return;
        }
        if (IgnoreCollisionTimer > 0 || State == CreatureState.PhysicsTakeOver) return;
        if (hit.Tag == COL_BOUNDS_TAG && State == CreatureState.Walking) SetWalkState();
        else if (hit.Tag == TAG_FILTER && hit.GetComponent<PrincessBehaviour>() is { } other) Meet(other);
    }

    private void Meet(PrincessBehaviour other)
    {
        if (!idlingStates.Contains(other.State) || !IsInView || !other.IsInView) return; // nobody would see it
        if (idlingStates.Contains(State)) BeginCommunication(other);
        else if (State == CreatureState.Dragging)
        {
            PrincessCollision();
            other.PrincessCollision();
        }
    }

    private void BeginCommunication(PrincessBehaviour other)
    {
        if (CanCommunicate && other.CanCommunicate) dialog.Begin(this, other);
    }

    /// <summary>She starts at being bumped into, and forgets it.</summary>
    public void PrincessCollision()
    {
        if (minCollisionTimer > 0) return;
        minCollisionTimer = MIN_COLLISION_ANIM_TIMEOUT;
        SpineAnimationsController.Loop(Chance.Pick(animList.ActionOnCollisionEmotions), AnimationsData.Neutral);
    }

    public override void Land()
    {
        IsThrownAway = !IsInView;
        base.Land();
    }

    public override void OnDisabled() => dialog.End(); // the other one goes on

    // Places where nobody should stand about.

    public override void OnTriggerEntered(Collider3 other)
    {
        if (other.Tag == COL_NO_STANDING_TAG) IgnoreCollisionTimer = IGNORE_COLLISION_TIME / 2;
    }

    public override void OnTriggerStayed(Collider3 other)
    {
        if (other.Tag != COL_NO_STANDING_TAG || State != CreatureState.Waiting) return;
        IgnoreCollisionTimer = IGNORE_COLLISION_TIME / 2;
        SetWalkState();
    }

    public override void OnTriggerLeft(Collider3 other)
    {
        if (other.Tag == COL_NO_STANDING_TAG) IgnoreCollisionTimer = 0;
    }
}
