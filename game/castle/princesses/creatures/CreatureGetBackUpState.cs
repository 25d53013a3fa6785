namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>It falls, and does not stay where it hangs in the air or on a toy. On the floor it gets up.</summary>
public class CreatureGetBackUpState<T> : ICreatureStateBehaviour<T> where T : CreatureBehaviour<T>
{
    private const float KICK = 10, RESTING_SPEED = 1e-5f;

    private bool hasFallen;

    public T CreatureBehaviour { get; private set; } = null!;

    public virtual void OnStateEnter(T creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        hasFallen = false;
    }

    public virtual void FixedUpdateState()
    {
        // Let go without a swing it hangs still until its first step of falling.
        if (!hasFallen)
        {
            hasFallen = true;
            return;
        }
        if (CreatureBehaviour.rigidBody.Velocity.Length() > RESTING_SPEED) return;
        if (CreatureBehaviour.IsGrounded) CreatureBehaviour.ReachFloor(); // straight down it is at rest before the floor reports it
        else PhysicsBounce();
    }

    /// <summary>Kicks it loose from where it hangs in the air.</summary>
    private void PhysicsBounce() =>
        CreatureBehaviour.rigidBody.AddForce(new Vector3(Chance.Range(-KICK, KICK), Chance.Range(0, KICK), Chance.Range(-KICK, KICK)), ForceKind.VelocityChange);

    public virtual void OnStateExit(CreatureState creatureState) { }
}
