/*
 * Seats a princess in a machine pod with her wand drawn, and on leaving takes her out and lets the
 * machine know if the pod still counts her as its own.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She sits in a pod of the matching machine, wand in hand.</summary>
public sealed class PrincessInPodState : ICreatureStateBehaviour<PrincessBehaviour>
{
    private MachinePod? pod;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        // Kept in a field because OnStateExit needs the pod after LeavePod has run, whatever
        // MachinePod holds by then.
        pod = creatureBehaviour.MachinePod;
        creatureBehaviour.EnableShadow(false);
        creatureBehaviour.ResetTrack(AnimationTrack.Movement);
        creatureBehaviour.ResetTrack(AnimationTrack.Emotion);
        Direction side = pod.OrNone?.direction == Direction.Right ? Direction.Left : Direction.Right; // she looks at the other pod
        creatureBehaviour.PlayAnimation(creatureBehaviour.AnimationsData.WandPullOut.GetDirectionAnimation(side), loop: false);
        creatureBehaviour.AddToPlaySequence(creatureBehaviour.AnimationsData.WandIle.GetDirectionAnimation(side), loop: true);
    }

    public void OnStateExit(CreatureState creatureState)
    {
        CreatureBehaviour.LeavePod();
        // Asked after LeavePod: a pod that is gone, or that names another princess or none, causes
        // no reset.
        if (pod.IsAlive && ReferenceEquals(pod.Princess, CreatureBehaviour)) pod.machine.ResetMachineOnPrincessDraggedOut(pod);
    }
}
