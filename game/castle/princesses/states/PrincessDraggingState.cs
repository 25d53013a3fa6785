/*
 * Adds what is particular to a princess to the shared dragging state: her own grip, a pickup sound
 * and a random looping emotion, all started before the base class enters the state.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A finger carries her by the waist.</summary>
public sealed class PrincessDraggingState : CreatureDraggingState<PrincessBehaviour>
{
    protected override float Grip => 1.6f;

    public override void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalPickup, 2);
        creatureBehaviour.SpineAnimationsController.PlayRandomAnimation(creatureBehaviour.animList.DraggedEmotions, loop: true);
        creatureBehaviour.IgnoreCollisionTimer = 0;
        base.OnStateEnter(creatureBehaviour);
    }
}
