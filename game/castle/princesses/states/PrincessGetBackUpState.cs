namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She has been let go and falls. On the floor she gets up.</summary>
public sealed class PrincessGetBackUpState : ICreatureStateBehaviour<PrincessBehaviour>
{
    private const float KICK = 10, RESTING_SPEED = 1e-5f;

    private bool hasFallen;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        hasFallen = false;
    }

    public void FixedUpdateState()
    {
        // Let go without a swing she hangs still until her first step of falling.
        if (!hasFallen)
        {
            hasFallen = true;
            return;
        }
        if (CreatureBehaviour.rigidBody.Velocity.Length() > RESTING_SPEED) return;
        if (CreatureBehaviour.IsGrounded) CreatureBehaviour.Land(); // straight down she is at rest before the floor reports her
        else PhysicsBounce();
    }

    /// <summary>Kicks her loose from where she hangs in the air.</summary>
    private void PhysicsBounce() =>
        CreatureBehaviour.rigidBody.AddForce(new Vector3(Chance.Range(-KICK, KICK), Chance.Range(0, KICK), Chance.Range(-KICK, KICK)), ForceKind.VelocityChange);
}
