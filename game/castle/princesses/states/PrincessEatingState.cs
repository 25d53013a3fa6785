/*
 * Plays a single meal animation and sends her walking once it is over. Entering keeps the
 * animation's track entry, UpdateState asks it each frame whether it is done, and leaving clears
 * it. The body is kinematic only in between, so physics does not push her while she eats.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She eats or drinks what she was given.</summary>
public sealed class PrincessEatingState : ICreatureStateBehaviour<PrincessBehaviour>
{
    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.mindBubble.Show(MindBubbleState.Happy);
        creatureBehaviour.ResetTrack(AnimationTrack.Emotion);
        creatureBehaviour.ResetTrack(AnimationTrack.Movement);
        // Only Drink has its own animation; every other type uses EatStart.
        SpineAni meal = creatureBehaviour.FoodType == ItemType.Drink ? creatureBehaviour.AnimationsData.Drink : creatureBehaviour.AnimationsData.EatStart;
        creatureBehaviour.SpineAnimationsController.TrackableEntry = creatureBehaviour.PlayAnimation(meal, loop: false);
        creatureBehaviour.rigidBody.isKinematic = true;
    }

    public void UpdateState()
    {
        // A missing entry counts as finished, so she cannot get stuck here without an animation.
        if (CreatureBehaviour.SpineAnimationsController.TrackableEntry is not { IsDone: false }) CreatureBehaviour.SetState(CreatureState.Walking);
    }

    public void OnStateExit(CreatureState creatureState)
    {
        CreatureBehaviour.ResetTrack(AnimationTrack.Eat);
        CreatureBehaviour.SpineAnimationsController.TrackableEntry = null;
        CreatureBehaviour.rigidBody.isKinematic = false;
    }
}
