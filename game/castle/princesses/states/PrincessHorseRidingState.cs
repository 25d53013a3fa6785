/*
 * Keeps a princess passive on a horse's back: her body is kinematic, her shadow is off, and a
 * random happy animation plays about once a second. Leaving gives back shadow and colliders but
 * not the body, which stays kinematic for whatever state comes next.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She sits on a horse, which carries her about. Now and then she shows how she likes it.</summary>
public sealed class PrincessHorseRidingState : ICreatureStateBehaviour<PrincessBehaviour>
{
    private const float TIME_PASSED_THRESHOLD = 1;

    private float timePassed;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.rigidBody.isKinematic = true;
        creatureBehaviour.EnableShadow(false);
        timePassed = 0;
    }

    public void UpdateState()
    {
        timePassed += Clock.FrameTime;
        if (timePassed < TIME_PASSED_THRESHOLD) return;
        // What ran over the threshold is dropped: after a frame that ends at 1.3 the next
        // animation still needs a full second.
        timePassed = 0;
        CreatureBehaviour.PlayAnimation(CreatureBehaviour.animList.GetRandomHappyInteractionEmotionAnim(), loop: false);
    }

    public void OnStateExit(CreatureState creatureState)
    {
        CreatureBehaviour.SetAllColliders(true);
        CreatureBehaviour.EnableShadow(true);
    }
}
