namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>It is heavy: however high it was thrown, it is soon down again.</summary>
public sealed class HorseGetBackUpState : CreatureGetBackUpState<HorseBehaviour>
{
    /// <summary>Seconds in the air until it is pulled down harder.</summary>
    private const float GROUNDED_TIMER_TO_APPLY_FORCE = 0.5f;
    private const float FALL_FORCE = 9.81f;

    private float fallsSince;

    public override void OnStateEnter(HorseBehaviour creatureBehaviour)
    {
        base.OnStateEnter(creatureBehaviour);
        fallsSince = Clock.GameTime;
    }

    public override void FixedUpdateState()
    {
        if (Clock.GameTime - fallsSince > GROUNDED_TIMER_TO_APPLY_FORCE) CreatureBehaviour.rigidBody.AddForce(new Vector3(0, -FALL_FORCE, 0), ForceKind.Acceleration);
        base.FixedUpdateState();
    }
}
