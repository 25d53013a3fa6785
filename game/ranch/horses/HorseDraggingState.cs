/*
 * Adds a horse's voice to the shared dragging: a glad sound when it is lifted, another when it is
 * let go. Movement stays with the base class, which gets its Grip from here.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A finger carries it by the back.</summary>
public sealed class HorseDraggingState : CreatureDraggingState<HorseBehaviour>
{
    protected override float Grip => 1.6f;

    public override void OnStateEnter(HorseBehaviour creatureBehaviour)
    {
        base.OnStateEnter(creatureBehaviour);
        SoundController.Instance.OrNone?.PlayMainHorseSound(HorseRanchSoundType.ReactionHappy);
    }

    public override void OnStateExit(CreatureState creatureState) => SoundController.Instance.OrNone?.PlayMainHorseSound(HorseRanchSoundType.HoverToIdle);
}
