namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She strolls to some place in the room.</summary>
public sealed class PrincessWalkingState : ICreatureStateBehaviour<PrincessBehaviour>
{
    private const float GOAL_RADIUS = 0.3f, STANDING_SPEED = 0.01f;
    /// <summary>The speed at which her feet do not slide.</summary>
    private const float STRIDE_SPEED = 1.06f;
    private const float FRONT = -5, BACK = 3;
    /// <summary>How much harder than in a stroll she pushes on when she runs.</summary>
    private const float RUN = 2.5f;

    private float runForce, walkingTime, walkingDistance;
    private bool hasSetOff;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    private Vector2 Way => CreatureBehaviour.Destination - new Vector2(CreatureBehaviour.Position.X, CreatureBehaviour.Position.Z);

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.EnableShadow(true);
        creatureBehaviour.rigidBody.isKinematic = false;
        creatureBehaviour.Destination = creatureBehaviour.NewDestinationForPrincess();
        (walkingTime, walkingDistance, hasSetOff) = (0, Way.Length(), false);
        runForce = Chance.Range(1, 1.5f) * creatureBehaviour.moveForce * (creatureBehaviour.IsThrownAway ? RUN : 1);
        creatureBehaviour.IsThrownAway = false;
        creatureBehaviour.PlayWalkingAnimation(Way);
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.Neutral);
    }

    public void UpdateState()
    {
        if (CreatureBehaviour.IgnoreCollisionTimer >= 0) CreatureBehaviour.IgnoreCollisionTimer -= Clock.FrameTime;
        float speed = CreatureBehaviour.rigidBody.Velocity.Length();
        if (CreatureBehaviour.WalkingType == WalkTypes.Walk) CreatureBehaviour.animList.TrackMovement.TimeScale = speed / STRIDE_SPEED;
        if (Way.Length() <= GOAL_RADIUS || hasSetOff && speed <= STANDING_SPEED || IsStuck()) CreatureBehaviour.SetState(CreatureState.Waiting);
    }

    /// <summary>She has hardly come nearer to her goal for a while.</summary>
    private bool IsStuck()
    {
        walkingTime += Clock.FrameTime;
        if (walkingTime <= CreatureBehaviour.walkStuckTimeout) return false;
        float distance = Way.Length(), progress = walkingDistance - distance;
        (walkingTime, walkingDistance) = (0, distance);
        return progress < CreatureBehaviour.walkStuckSpeedThreshold;
    }

    public void FixedUpdateState()
    {
        hasSetOff = CreatureBehaviour.rigidBody.Velocity != default;
        Vector2 way = Way;
        if (CreatureBehaviour.IsGrounded && way.Length() > 1e-5f)
        {
            way = Vector2.Normalize(way) * runForce;
            CreatureBehaviour.rigidBody.AddForce(new Vector3(way.X, 0, way.Y));
        }
        Vector3 place = CreatureBehaviour.Position;
        CreatureBehaviour.Position = place with { Z = Math.Clamp(place.Z, FRONT, BACK) };
    }
}
