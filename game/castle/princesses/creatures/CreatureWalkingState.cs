namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>It strolls to some place in the room, and gives up when it gets no nearer.</summary>
public abstract class CreatureWalkingState<T> : ICreatureStateBehaviour<T> where T : CreatureBehaviour<T>
{
    private const float GOAL_RADIUS = 0.3f, STANDING_SPEED = 0.01f, FRONT = -5, BACK = 3;

    private float runForce, walkingTime, walkingDistance;
    private bool hasSetOff;

    public T CreatureBehaviour { get; private set; } = null!;

    protected Vector2 Way => CreatureBehaviour.Destination - new Vector2(CreatureBehaviour.Position.X, CreatureBehaviour.Position.Z);
    /// <summary>How much harder than in a stroll it pushes on.</summary>
    protected virtual float Hurry => 1;

    public virtual void OnStateEnter(T creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.EnableShadow(true);
        creatureBehaviour.rigidBody.isKinematic = false;
        creatureBehaviour.Destination = ChooseDestination();
        (walkingTime, walkingDistance, hasSetOff) = (0, Way.Length(), false);
        runForce = Chance.Range(1, 1.5f) * creatureBehaviour.moveForce * Hurry;
    }

    /// <returns>x and depth.</returns>
    protected abstract Vector2 ChooseDestination();
    /// <summary>Moves its feet as fast as it goes.</summary>
    protected abstract void KeepStep(float speed);
    protected virtual void Arrive() => CreatureBehaviour.SetState(CreatureState.Waiting);

    public virtual void UpdateState()
    {
        float speed = CreatureBehaviour.rigidBody.Velocity.Length();
        KeepStep(speed);
        if (Way.Length() <= GOAL_RADIUS || hasSetOff && speed <= STANDING_SPEED || IsStuck()) Arrive();
    }

    /// <summary>It has hardly come nearer to its goal for a while.</summary>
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
            // The floor rises: without this it would come ever further forward on its way, and into what it means to pass.
            CreatureBehaviour.rigidBody.AddForce(new Vector3(0, RoomBase.GetYFromZ(way.Y), RoomBase.GetYFromZ(-World3.Gravity.Y)));
        }
        Vector3 place = CreatureBehaviour.Position;
        CreatureBehaviour.Position = place with { Z = Math.Clamp(place.Z, FRONT, BACK) };
    }

    public virtual void OnStateExit(CreatureState creatureState) { }
}
