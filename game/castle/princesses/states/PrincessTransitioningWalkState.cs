/*
 * Switches a princess between walking and flying and passes her straight on to Walking, all within
 * the entry.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A unicorn sits up on the air or comes down from it, and is on her way meanwhile.</summary>
public sealed class PrincessTransitioningWalkState : ICreatureStateBehaviour<PrincessBehaviour>
{
    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.rigidBody.isKinematic = false;
        // Read before WalkingType is flipped, as both the animation and the new type depend on the
        // old one: Fly gives SitEnd and Walk, anything else SitStart and Fly.
        bool isLanding = creatureBehaviour.WalkingType == WalkTypes.Fly;
        PrincessDirectionalAnimationData change = isLanding ? creatureBehaviour.AnimationsData.SitEndDirectional : creatureBehaviour.AnimationsData.SitStartDirectional;
        creatureBehaviour.WalkingType = isLanding ? WalkTypes.Walk : WalkTypes.Fly;
        creatureBehaviour.ChangeGait(change.GetDirectionAnimation(creatureBehaviour.CurrentDirection));
        creatureBehaviour.SetState(CreatureState.Walking);
    }
}
