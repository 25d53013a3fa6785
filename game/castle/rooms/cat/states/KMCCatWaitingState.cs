/*
 * Plays one idle animation picked at random, with a sound for some of them, and hands over to the
 * walk state once that idle is done. Entering picks the idle and keeps its track and sound; each
 * update checks the track, and leaving stops the sound.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>The cat sits, washes or stretches, then it walks on.</summary>
public sealed class KMCCatWaitingState : ICreatureStateBehaviour<KMCCatBehaviour>
{
    private const int QUIET_IDLES = 2, FIRST_WITH_SOUND = 3;

    private TrackEntry? idle;
    private PlayedSound? idleAudioSource;
    private bool firstIdleAnimPlayed;

    public KMCCatBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(KMCCatBehaviour cat)
    {
        CreatureBehaviour = cat;
        cat.rigidBody.isKinematic = true;
        // The first pick is only 0 or 1, which have no sound. The flag outlives the state's exit,
        // so later entries draw from the whole list.
        int which = Chance.Range(0, firstIdleAnimPlayed ? cat.KMCCatAnimationsData.Idles.Count : QUIET_IDLES);
        firstIdleAnimPlayed = true;
        idle = cat.PlayAnimation(cat.KMCCatAnimationsData.Idles[which], loop: true);
        KMCCatSounds sound = which switch { FIRST_WITH_SOUND => KMCCatSounds.Idle3, FIRST_WITH_SOUND + 1 => KMCCatSounds.Idle4, FIRST_WITH_SOUND + 2 => KMCCatSounds.Idle5, _ => KMCCatSounds.None };
        idleAudioSource = sound == KMCCatSounds.None ? null : cat.Say(sound);
    }

    public void UpdateState()
    {
        if (idle!.IsDone) CreatureBehaviour.SetWalkState();
    }

    public void OnStateExit(CreatureState creatureState) => SoundController.Instance.OrNone?.StopAudioSource(idleAudioSource);
}
