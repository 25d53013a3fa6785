/*
 * Lets a princess stand for a random time before she walks on. Entry settles her body according to
 * whether she is on the floor, and draws the time, which is kept in her WaitTime. Exit restores
 * gravity.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She stands about and shows how she feels.</summary>
public sealed class PrincessWaitingState : ICreatureStateBehaviour<PrincessBehaviour>
{
    private const float DOWNWARD_FORCE = 10;

    private float timer;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;
    /// <summary>Counts for the next time only.</summary>
    public bool UseLongerWaitTime { get; set; }

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.EnableShadow(true);
        Body3 body = creatureBehaviour.rigidBody;
        (body.isKinematic, body.usesGravity) = (false, true);
        // On the floor she is stopped and gravity goes off, so nothing moves her; in the air
        // gravity stays on and a push hastens her down.
        if (creatureBehaviour.IsGrounded) (body.Velocity, body.usesGravity) = (default, false);
        else body.AddForce(new Vector3(0, -DOWNWARD_FORCE, 0));
        timer = 0;
        creatureBehaviour.WaitTime = UseLongerWaitTime ? Chance.Range(4f, 8) : Chance.Range(1f, 3);
        // Used up here, so a caller has to set it before each entry that should last 4 to 8
        // seconds instead of 1 to 3.
        UseLongerWaitTime = false;
        creatureBehaviour.StandAbout();
    }

    public void UpdateState()
    {
        timer += Clock.FrameTime;
        if (timer >= CreatureBehaviour.WaitTime) CreatureBehaviour.SetWalkState();
    }

    public void OnStateExit(CreatureState creatureState)
    {
        CreatureBehaviour.rigidBody.usesGravity = true;
        CreatureBehaviour.ResetTrack(AnimationTrack.Movement);
    }
}
