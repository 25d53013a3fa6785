/*
 * Brings a horse to rest on entry, stilled if it stands on the ground and pushed downwards if it
 * does not. It loops the idle clip and counts a random time down in UpdateState, then asks the
 * horse for its walk state.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>It stands about and looks around.</summary>
public sealed class HorseWaitingState : ICreatureStateBehaviour<HorseBehaviour>
{
    private const float DOWNWARD_FORCE = 20;

    private float timeLeft;

    public HorseBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(HorseBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.EnableShadow(true);
        Body3 body = creatureBehaviour.rigidBody;
        (body.isKinematic, body.usesGravity) = (false, true);
        if (creatureBehaviour.IsGrounded) body.Velocity = default;
        else body.AddForce(new Vector3(0, -DOWNWARD_FORCE, 0));
        AniTrackRef idle = creatureBehaviour.AnimationsData.MapIdle1;
        creatureBehaviour.Loop(idle);
        // A clip of 4 seconds gives a wait of between 4 and 8 seconds.
        timeLeft = idle.RefAni.Duration * Chance.Range(1f, 2); // horses that came together do not set off in step
    }

    public void UpdateState()
    {
        timeLeft -= Clock.FrameTime;
        if (timeLeft <= 0) CreatureBehaviour.SetWalkState();
    }
}
